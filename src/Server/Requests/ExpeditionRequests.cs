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

    /// <summary>Who has been away for long enough waits with the result.</summary>
    ExpeditionData[] Expeditions()
    {
        foreach (var place in Player.Expeditions.Where(place => place.expedition_flag == (int)EXPEDITION_FLAG.DOING))
            if (ExpeditionRules.IsBack(place, Tables.Expeditions[place.expedition_id], Now))
                place.expedition_flag = (int)EXPEDITION_FLAG.RESULT;
        return [.. Player.Expeditions];
    }

    ExpeditionData PlaceOf(uint id) =>
        Player.Expeditions.Find(place => place.position_id == id) ?? throw Refuse(RESULT_CODE.ERROR_NOT_OPEN_EXPEDITION);

    protected override void SetStartExpedition(RecvSetStartExpedition request, AnswerWriter answer)
    {
        var (place, character) = (PlaceOf(request.position_id), CharacterOf(request.chara_id));
        Require(ExpeditionRules.Fields(Tables, Player)
            .Any(field => field.expedition_id == request.expedition_id), RESULT_CODE.ERROR_NOT_OPEN_EXPEDITION);
        Require(place.expedition_flag == (int)EXPEDITION_FLAG.NONE, RESULT_CODE.ERROR_NOT_EMPTY_EXPEDITION);
        Require(!Player.Expeditions.Exists(other => other.chara_id == character.chara_id), RESULT_CODE.ERROR_CHARA_BUSY);
        Require(character.chara_condition == 0, RESULT_CODE.ERROR_CHARA_BAD_CONDITION);
        (place.chara_id, place.expedition_id, place.expedition_start_time, place.expedition_flag) =
            (character.chara_id, request.expedition_id, Now, (int)EXPEDITION_FLAG.DOING);
        place.luck = Player.Cards.Find(card => card.card_uniqid == character.card_uniqid)?.card_luck ?? 0;
        Count(Deed.SendExpedition);
        answer.ExpeditionListNotify(Expeditions());
        answer.SetStartExpeditionR();
    }

    protected override void ResultExpedition(RecvResultExpedition request, AnswerWriter answer)
    {
        var place = PlaceOf(request.position_id);
        Require(place.expedition_flag != (int)EXPEDITION_FLAG.NONE, RESULT_CODE.ERROR_NOT_END_EXPEDITION);
        var row = Tables.Expeditions[place.expedition_id];
        if (!ExpeditionRules.IsBack(place, row, Now))
        {
            Require(request.force_flag != (int)FORCE_FLAG.NONE, RESULT_CODE.ERROR_NOT_END_EXPEDITION);
            PayAction(BILLING_ACTION_TYPE.FORCE_EXPEDITION, request.force_flag);
        }
        var result = ExpeditionRules.Result(Tables, place, row, Dice.Shared);
        CharacterRules.AddExperience(Tables, Holdings.Change(CharacterOf(place.chara_id)), result.reward_love_exp);
        Holdings.Give(REWARD_TYPE.MONEY, 0, result.reward_money);
        Holdings.Give(result.reward_data);
        Free(place);
        Holdings.Tell(answer);
        answer.ExpeditionResultNotify(result);
        answer.ExpeditionListNotify(Expeditions());
        answer.ResultExpeditionR(Holdings.ToPresentBox);
    }

    protected override void RetireExpedition(RecvRetireExpedition request, AnswerWriter answer)
    {
        Free(PlaceOf(request.position_id));
        answer.ExpeditionListNotify(Expeditions());
        answer.RetireExpeditionR();
    }

    /// <summary>The client hears of the emptied place: it would keep one that is left out.</summary>
    static void Free(ExpeditionData place) =>
        (place.chara_id, place.expedition_id, place.expedition_start_time, place.expedition_flag, place.luck) =
            (0, 0, 0, (int)EXPEDITION_FLAG.NONE, 0);

    protected override void GetExpeditionFriendList(RecvGetExpeditionFriendList request, AnswerWriter answer)
    {
        answer.ExpeditionFriendNotify([]);
        answer.GetExpeditionFriendListR();
    }
}
