/*
 * Sends characters on journeys and brings them back with their rewards. A place in
 * Player.Expeditions is filled and set to DOING by SetStartExpedition, becomes RESULT when
 * Expeditions() finds the time has passed, and is emptied through Free by a result or a retreat.
 * The chance worked out at the start waits in Player.ExpeditionChances under the position id until
 * Free removes it with the journey. Handlers that change a place then send the whole list from
 * Expeditions(), which brings flags and partners up to date first.
 */
namespace Velda.Server;

// Sending characters away and welcoming them home.
partial class GameRequests
{
    protected override void GetExpeditionInfo(RecvGetExpeditionInfo request, AnswerWriter answer)
    {
        TellExpeditions(answer);
        answer.GetExpeditionInfoR();
    }

    void TellExpeditions(AnswerWriter answer)
    {
        answer.ExpeditionFieldListNotify(ExpeditionRules.Fields(Tables, Player));
        answer.ExpeditionListNotify(Expeditions());
    }

    /// <summary>Who has been away for long enough waits with the result. A clock that was ahead may have said so too soon.</summary>
    ExpeditionData[] Expeditions()
    {
        // A journey is called off when the content no longer has it, or has nobody to show on it.
        Player.Expeditions.FindAll(place => place.expedition_id != 0
            && !(Tables.Expeditions.ContainsKey(place.expedition_id) && Tables.Characters.ContainsKey(place.chara_id))).ForEach(Free);
        // This has to follow the clearing above, because the lookup by expedition_id throws for a
        // journey that the content has lost. FindAll returned a list of its own there, so Free
        // could replace entries of Player.Expeditions meanwhile.
        foreach (var place in Player.Expeditions.Where(place => place.expedition_flag != (int)EXPEDITION_FLAG.NONE))
            place.expedition_flag = (int)(ExpeditionRules.IsBack(place, Tables.Expeditions[place.expedition_id], Now)
                ? EXPEDITION_FLAG.RESULT
                : EXPEDITION_FLAG.DOING);
        Player.Expeditions.ForEach(UpdatePartner);
        return [.. Player.Expeditions];
    }

    /// <summary>The partner may have become a friend on the way, or have stopped being one.</summary>
    void UpdatePartner(ExpeditionData place)
    {
        // The place holds a copy of the partner made at the start, so the status in it goes stale
        // unless it is looked up again before use.
        foreach (var partner in place.friend_expedition_data) partner.friend_status = (int)Friends.StatusOf(partner.user_id);
    }

    /// <summary>Whoever the player knows, and the neighbours.</summary>
    IEnumerable<ulong> PartnerIds() => Friends.All.Select(static relation => relation.Other).Union(Residents.NeighbourIds);

    /// <summary>
    /// The id must be one that Friends.Find knows, as its result is used without a null check.
    /// Callers take it from PartnerIds or check it against them.
    /// </summary>
    FriendExpeditionData PartnerOf(ulong id) => Friends.Find(id)!.ToPartner(Friends.StatusOf(id));

    ExpeditionData PlaceOf(uint id) =>
        Player.Expeditions.Find(place => place.position_id == id) ?? throw Refuse(RESULT_CODE.ERROR_NOT_OPEN_EXPEDITION);

    /// <summary>
    /// The checks come before the place is filled. Time saved is booked by dating the start back:
    /// with Now at 10000 and 600 seconds saved, the stored start is 9400.
    /// </summary>
    protected override void SetStartExpedition(RecvSetStartExpedition request, AnswerWriter answer)
    {
        var (place, character) = (PlaceOf(request.position_id), CharacterOf(request.chara_id));
        // Being in the tables is not enough: the expedition must be among the fields that
        // ExpeditionRules gives for this player.
        Require(ExpeditionRules.Fields(Tables, Player)
            .Any(field => field.expedition_id == request.expedition_id), RESULT_CODE.ERROR_NOT_OPEN_EXPEDITION);
        Require(place.expedition_flag == (int)EXPEDITION_FLAG.NONE, RESULT_CODE.ERROR_NOT_EMPTY_EXPEDITION);
        RequireAtHome(character);
        Require(!Player.Teams.Exists(team => TeamRules.MembersOf(team).Contains(character.chara_id)), RESULT_CODE.ERROR_CHARA_BUSY);
        Require(character.release_flag == (byte)IS_RELEASE_FLAG.NONE, RESULT_CODE.ERROR_CHARA_NOT_FOUND);
        Require(character.chara_condition == 0, RESULT_CODE.ERROR_CHARA_BAD_CONDITION);
        // An id of 0 means travelling without a partner. Any other has to be in PartnerIds, which
        // PartnerOf below relies on.
        Require(request.friend_user_id == 0 || PartnerIds().Contains(request.friend_user_id), RESULT_CODE.ERROR_FRIEND_NOT_FOUND);

        var row = Tables.Expeditions[request.expedition_id];
        var partner = request.friend_user_id == 0 ? null : PartnerOf(request.friend_user_id);
        place.friend_expedition_data = partner == null ? [] : [partner];
        // The chance is fixed with the character and partner as they are at departure.
        // ResultExpedition reads it back by position id, so a character who grows in the meantime
        // does not change it.
        Player.ExpeditionChances[place.position_id] = ExpeditionRules.Chance(row, character, partner);
        (place.chara_id, place.expedition_id, place.expedition_start_time, place.expedition_flag) =
            (character.chara_id, row.ExpeditionId, Now - ExpeditionRules.SecondsSaved(Tables, Player, character, row),
                (int)EXPEDITION_FLAG.DOING);
        // Luck is copied from the card that the character carries now, and is 0 when the player
        // has no such card.
        place.luck = Player.Cards.Find(card => card.card_uniqid == character.card_uniqid)?.card_luck ?? 0;
        Count(Deed.SendExpedition);
        answer.ExpeditionListNotify(Expeditions());
        answer.SetStartExpeditionR();
    }

    protected override void ResultExpedition(RecvResultExpedition request, AnswerWriter answer)
    {
        var place = PlaceOf(request.position_id);
        // An empty place is refused, but DOING and RESULT both pass: the stored flag may be out of
        // date, so IsBack judges the time afresh below.
        Require(place.expedition_flag != (int)EXPEDITION_FLAG.NONE, RESULT_CODE.ERROR_NOT_END_EXPEDITION);
        var row = Tables.Expeditions[place.expedition_id];
        if (!ExpeditionRules.IsBack(place, row, Now))
        {
            // Before the time is up the client must ask for force, and PayAction then settles the
            // price for it.
            Require(request.force_flag != (int)FORCE_FLAG.NONE, RESULT_CODE.ERROR_NOT_END_EXPEDITION);
            PayAction(BILLING_ACTION_TYPE.FORCE_EXPEDITION, request.force_flag);
        }
        UpdatePartner(place);
        foreach (var partner in place.friend_expedition_data) Friends.CountJourney(partner.user_id);
        // A place without a stored chance counts as 100.
        var result = ExpeditionRules.Result(Tables, place, Player.ExpeditionChances.GetValueOrDefault(place.position_id, 100), Dice.Shared);
        CharacterRules.AddExperience(Tables, Holdings.Change(CharacterOf(place.chara_id)), result.reward_love_exp);
        Holdings.Give(REWARD_TYPE.MONEY, 0, result.reward_money + result.reward_friend_bonus_money);
        Holdings.Give(result.reward_data);
        // Freeing comes after the last use of the place and its chance, since it drops both, and
        // before Expeditions(), so that the list shows the place empty.
        Free(place);
        Holdings.Tell(answer);
        answer.ExpeditionResultNotify(result);
        answer.ExpeditionListNotify(Expeditions());
        answer.ResultExpeditionR(Holdings.ToPresentBox);
    }

    protected override void RetireExpedition(RecvRetireExpedition request, AnswerWriter answer)
    {
        // The journey ends without a reward. Retreating from a place that is already empty merely
        // puts another blank one there.
        Free(PlaceOf(request.position_id));
        answer.ExpeditionListNotify(Expeditions());
        answer.RetireExpeditionR();
    }

    /// <summary>The client hears of the emptied place: it would keep one that is left out.</summary>
    void Free(ExpeditionData place)
    {
        // The blank place takes the same index and position id, so the number and order of places
        // stay as they were.
        Player.Expeditions[Player.Expeditions.IndexOf(place)] = new ExpeditionData { position_id = place.position_id };
        Player.ExpeditionChances.Remove(place.position_id);
    }

    protected override void GetExpeditionFriendList(RecvGetExpeditionFriendList request, AnswerWriter answer)
    {
        Friends.CatchUp();
        answer.ExpeditionFriendNotify([.. PartnerIds().Select(PartnerOf)]);
        answer.GetExpeditionFriendListR();
    }
}
