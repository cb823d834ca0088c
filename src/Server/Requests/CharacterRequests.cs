namespace Velda.Server;

// Time with the characters: gifts, touch, voices, looks.
partial class GameRequests
{
    protected override void GetCharaDetailInfo(RecvGetCharaDetailInfo request, AnswerWriter answer)
    {
        answer.CharaDetailListNotify([.. Player.Details]);
        answer.GetCharaDetailInfoR(card_version: 1);
    }

    protected override void GetCharaInfo(RecvGetCharaInfo request, AnswerWriter answer)
    {
        answer.CharaListNotify([.. Player.Characters]);
        answer.GetCharaInfoR();
    }

    protected override void GetCharaChallengeGroupInfo(RecvGetCharaChallengeGroupInfo request, AnswerWriter answer)
    {
        answer.CharaChallengeGroupInfoNotify(DetailsOf(request.chara_id).chara_challenge_group_data);
        answer.GetCharaChallengeGroupInfoR();
    }

    protected override void GetCharaProfileData(RecvGetCharaProfileData request, AnswerWriter answer)
    {
        answer.CharaProfileListNotify(DetailsOf(request.chara_id).chara_profile_data);
        answer.GetCharaProfileDataR();
    }

    CharaDetailData DetailsOf(uint id) =>
        Player.Details.Find(details => details.chara_id == id) ?? throw Refuse(RESULT_CODE.ERROR_CHARA_NOT_FOUND);

    protected override void UpdateCharaProfile(RecvUpdateCharaProfile request, AnswerWriter answer)
    {
        var profile = DetailsOf(request.chara_id).chara_profile_data;
        foreach (var entry in profile) entry.is_read_flag = 1;
        answer.CharaProfileUpdateNotify(profile);
        answer.UpdateCharaProfileR();
    }

    protected override void UpdateGiftChara(RecvUpdateGiftChara request, AnswerWriter answer)
    {
        var character = Holdings.Change(CharacterOf(request.chara_id));
        var gift = Tables.Gifts.TryGetValue(request.item_id, out var row) ? row : throw Refuse(RESULT_CODE.ERROR_ITEM_NOT_FOUND);
        Require(request.amount > 0, RESULT_CODE.ERROR_DATA_MISMATCH);
        Holdings.TakeItem(TAB_TYPE.GIFT, gift.ItemId, request.amount);
        var taste = Tables.Tastes.Find(taste => taste.CharaId == character.chara_id && taste.ItemId == gift.ItemId)?.TasteType
            ?? TASTE_TYPE.USUALLY;
        CharacterRules.AddExperience(Tables, character, CharacterRules.GiftExperience(gift, taste) * request.amount);
        CharacterRules.TipMind(character, gift.MindScaleType, (uint)gift.ItemEffectNum * request.amount);
        Count(Deed.GiveGift, request.amount);
        Holdings.Tell(answer);
        answer.UpdateGiftCharaR();
    }

    protected override void StartTouchSkinship(RecvStartTouchSkinship request, AnswerWriter answer)
    {
        var character = Holdings.Change(CharacterOf(request.chara_id));
        // Once in a while it costs nothing.
        if (character.last_skinship_time + Tables.Number(ConfigKey.TOUCH_SKINSHIP_CYCLE_TIME) > Now)
            PayAction(BILLING_ACTION_TYPE.TOUCH_SKINSHIP, request.force_flag);
        character.last_skinship_time = Now;
        Player.Room = character.chara_id;
        Holdings.Tell(answer);
        answer.StartTouchSkinshipR();
    }

    protected override void UpdateTouchSkinship(RecvUpdateTouchSkinship request, AnswerWriter answer)
    {
        Require(Player.Room == request.chara_id, RESULT_CODE.ERROR_ALREADY_TOUCH_SKINSHIP_TODAY);
        Player.Room = 0;
        var character = Holdings.Change(CharacterOf(request.chara_id));
        var experience = Math.Min(request.dokidoki_exp, Tables.Number(ConfigKey.TOUCHSKINSHIP_GAUGEMAX));
        // A player who left early gets nothing.
        RewardData[] rewards = experience == 0 ? [] : [CharacterRules.TouchReward((TOUCH_SKINSHIP_MODE)request.touch_skinship_mode)];
        CharacterRules.AddExperience(Tables, character, experience);
        character.touch_skinship_count++;
        if (experience > 0) character.chara_condition = 0;
        Holdings.Give(rewards);
        Count(Deed.VisitRoom);
        Holdings.Tell(answer);
        answer.TouchSkinshipRewardListNotify(rewards);
        answer.UpdateTouchSkinshipR(Holdings.ToPresentBox);
    }

    protected override void UpdateVoiceOpen(RecvUpdateVoiceOpen request, AnswerWriter answer)
    {
        var details = DetailsOf(request.chara_id);
        var voice = Tables.Voices.TryGetValue(request.voice_id, out var row) && row.CharaId == request.chara_id
            ? row
            : throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
        Require(details.chara_voice_data.All(open => open.voice_id != voice.VoiceId), RESULT_CODE.ERROR_ALREADY_OPEN);
        foreach (var need in Tables.VoiceMaterials.Where(need => need.VoiceId == voice.VoiceId))
            Holdings.TakeQuartz(need.MaterialId, need.NeedNum);
        var open = new CharaVoiceData(request.chara_id, voice.VoiceId, voice.VoiceDetailId, 0);
        details.chara_voice_data = [.. details.chara_voice_data, open];
        Holdings.Tell(answer);
        answer.CharaVoiceUpdateNotify([open]);
        answer.UpdateVoiceOpenR();
    }

    protected override void UpdateFavoriteChara(RecvUpdateFavoriteChara request, AnswerWriter answer)
    {
        foreach (var choice in request.favorite_chara_data)
            Holdings.Change(CharacterOf(choice.chara_id)).favorite_flag = Math.Min(choice.favorite_flag, 1);
        Holdings.Tell(answer);
        answer.UpdateFavoriteCharaR();
    }

    protected override void UpdateCharaViewEquip(RecvUpdateCharaViewEquip request, AnswerWriter answer)
    {
        Holdings.Change(CharacterOf(request.chara_id)).view_equip_flag = Flag(request.view_equip_flag);
        Holdings.Tell(answer);
        answer.UpdateCharaViewEquipR();
    }

    protected override void UpdateCharaViewCostume(RecvUpdateCharaViewCostume request, AnswerWriter answer)
    {
        Require(DetailsOf(request.chara_id).chara_costume_data
            .Any(costume => costume.chara_costume_id == request.chara_costume_id), RESULT_CODE.ERROR_DATA_MISMATCH);
        Holdings.Change(CharacterOf(request.chara_id)).chara_costume_id = request.chara_costume_id;
        Holdings.Tell(answer);
        answer.UpdateCharaViewCostumeR();
    }

    protected override void GetCollectionList(RecvGetCollectionList request, AnswerWriter answer)
    {
        answer.CollectionDataListNotify([.. Player.Collection]);
        answer.GetCollectionListR();
    }
}
