/*
 * Handles gifts to characters, their profile and album pages, and the touch game. A gift is taken
 * from the player's items, raises experience and mind, and counts towards the profile. The touch
 * game takes two requests: StartTouchSkinship notes the character in Player.Room and settles the
 * price, then UpdateTouchSkinship accepts a result for that character alone, and FinishTouch gives
 * the rewards. In its tutorial step the game is free and its rewards are fixed.
 */
namespace Velda.Server;

// In the slayer room: gifts, the profile that they open, and the touch game.
partial class GameRequests
{
    protected override void GetGiftList(RecvGetGiftList request, AnswerWriter answer)
    {
        var gifts = Player.Items[TAB_TYPE.GIFT];
        answer.ItemListNotify([new((uint)TAB_TYPE.GIFT, [.. gifts])]);
        // Add is true only for an id not yet in the set, so this filter picks the new gifts and
        // marks them as seen in one go. Asking again gives an empty list.
        answer.NewItemListNotify([.. gifts.Select(static gift => gift.item_id).Where(Player.SeenGifts.Add)]);
        answer.GetGiftListR();
    }

    protected override void UpdateGiftChara(RecvUpdateGiftChara request, AnswerWriter answer)
    {
        var (character, details) = (Holdings.Change(CharacterOf(request.chara_id)), DetailsOf(request.chara_id));
        var gift = Tables.Gifts.TryGetValue(request.item_id, out var row) ? row : throw Refuse(RESULT_CODE.ERROR_ITEM_NOT_FOUND);
        // An empty CharaId means that the gift can go to anyone; otherwise the character must be
        // named there.
        Require(request.amount > 0 && (gift.CharaId is [] || gift.CharaId.Contains(character.chara_id)), RESULT_CODE.ERROR_DATA_MISMATCH);
        Holdings.TakeItem(TAB_TYPE.GIFT, gift.ItemId, request.amount);

        var taste = RoomRules.TasteFor(Tables, character.chara_id, gift);
        // The effects scale with the amount: three gifts worth 50 each bring 150 experience, and
        // count as three deeds.
        CharacterRules.AddExperience(Tables, character, CharacterRules.GiftExperience(gift, taste) * request.amount);
        CharacterRules.TipMind(character, gift.MindScaleType, (uint)gift.ItemEffectNum * request.amount);
        RoomRules.CountGifts(Tables, Player, details, gift, request.amount);
        Count(Deed.GiveGift, request.amount);
        Holdings.Tell(answer);
        answer.CharaProfileUpdateNotify(details.chara_profile_data);
        answer.UpdateGiftCharaR();
    }

    protected override void GetCharaProfileData(RecvGetCharaProfileData request, AnswerWriter answer)
    {
        answer.CharaProfileListNotify(DetailsOf(request.chara_id).chara_profile_data);
        answer.GetCharaProfileDataR();
    }

    protected override void UpdateCharaProfile(RecvUpdateCharaProfile request, AnswerWriter answer)
    {
        var profile = DetailsOf(request.chara_id).chara_profile_data;
        // Copies the open flag instead of setting 1, so an entry that is still closed stays unread
        // until it has opened.
        foreach (var entry in profile) entry.is_read_flag = entry.is_open_flag;
        answer.CharaProfileUpdateNotify(profile);
        answer.UpdateCharaProfileR();
    }

    protected override void UpdateCardAlbum(RecvUpdateCardAlbum request, AnswerWriter answer)
    {
        // Searched through all characters, because the request names only the card. If there is no
        // such page, an empty list is told.
        var pages = Player.Details.SelectMany(details => details.card_album_data).Where(page => page.card_id == request.card_id).ToArray();
        foreach (var page in pages) page.is_read_flag = 1;
        answer.CardAlbumNotify(pages);
        answer.UpdateCardAlbumR();
    }

    bool IsInTouchTutorial => TutorialStep == TUTORIAL_ID.TOUCH_SKINSHIP;

    protected override void StartTouchSkinship(RecvStartTouchSkinship request, AnswerWriter answer)
    {
        // Player.Room keeps this character until the result comes; starting another game replaces
        // it.
        var character = Holdings.Change(CharacterOf(request.chara_id));
        (Player.Room, character.last_skinship_time) = (character.chara_id, Now);

        // The tutorial's game uses up nothing, and one that is paid for doesn't put off the next free one.
        if (!IsInTouchTutorial)
        {
            if (RoomRules.IsTouchFree(Tables, Player.Profile, Now)) Holdings.Change(Player.Profile).last_skinship_time = Now;
            else PayAction(BILLING_ACTION_TYPE.TOUCH_SKINSHIP, request.force_flag);
        }
        Holdings.Tell(answer);
        answer.StartTouchSkinshipR();
    }

    protected override void UpdateTouchSkinship(RecvUpdateTouchSkinship request, AnswerWriter answer)
    {
        const int Modes = 3;
        var (mode, most) = (request.touch_skinship_mode, Tables.Number(ConfigKey.TOUCHSKINSHIP_GAUGEMAX));
        // More than the gauge holds is cut down to its maximum, and only the capped value is used
        // from here on.
        var experience = Math.Min(request.dokidoki_exp, most);
        Require(Player.Room == request.chara_id, RESULT_CODE.ERROR_ALREADY_TOUCH_SKINSHIP_TODAY);
        // The gauge is split into three equal parts, and each mode needs its part to be reached:
        // with a maximum of 300, mode 2 needs 200, mode 1 needs 100 and mode 0 nothing.
        Require(mode is >= 0 and < Modes && experience >= mode * (most / Modes), RESULT_CODE.ERROR_DATA_MISMATCH);
        // Cleared even when the player left early, so each started game is settled once, and a
        // repeated result no longer matches the room.
        Player.Room = 0;

        // A player who left early gets nothing.
        var rewards = experience == 0 ? [] : FinishTouch(CharacterOf(request.chara_id), (TOUCH_SKINSHIP_MODE)mode, experience);
        Holdings.Tell(answer);
        answer.TouchSkinshipRewardListNotify(rewards);
        answer.UpdateTouchSkinshipR(Holdings.ToPresentBox);
    }

    RewardData[] FinishTouch(CharaData character, TOUCH_SKINSHIP_MODE mode, uint experience)
    {
        CharacterRules.AddExperience(Tables, Holdings.Change(character), experience);
        character.touch_skinship_count++;
        // A visit also lifts the condition that TakeToll may have set after a race, so that a
        // later race can set one again.
        character.chara_condition = 0;
        Count(Deed.VisitRoom);

        var rewards = IsInTouchTutorial
            ? RoomRules.TutorialRewards
            : RoomRules.TouchRewards(mode, EventRules.PercentOf(Tables, EVENT_TYPE.FEVER_TOUCH_SKINSHIP_TREASURE, ServerTime), Dice.Shared);
        Holdings.Give(rewards);
        return rewards;
    }
}
