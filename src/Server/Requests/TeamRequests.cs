namespace Velda.Server;

// Teams, their main cards and equipment, and the support deck.
partial class GameRequests
{
    CharaData CharacterOf(uint id) =>
        Player.Characters.Find(character => character.chara_id == id) ?? throw Refuse(RESULT_CODE.ERROR_CHARA_NOT_FOUND);
    CharaTeamData TeamOf(uint id) => Player.Teams.Find(team => team.team_id == id) ?? throw Refuse(RESULT_CODE.ERROR_SETTING_TEAM);
    bool IsMainCard(ulong card) => Player.Characters.Exists(character => character.card_uniqid == card);
    bool IsSupportCard(ulong card) => Player.SupportDeck.Exists(place => place.card_uniqid == card);

    protected override void GetCharaTeam(RecvGetCharaTeam request, AnswerWriter answer)
    {
        TellTeams(answer);
        answer.GetCharaTeamR();
    }

    protected override void UpdateCharaTeam(RecvUpdateCharaTeam request, AnswerWriter answer)
    {
        foreach (var team in request.chara_team_data)
            SetTeam(TeamOf(team.team_id), [.. team.chara_postion_data.OrderBy(place => place.position_id).Select(place => place.chara_id)]);
        TellTeams(answer);
        answer.UpdateCharaTeamR();
    }

    protected override void UpdateMainParty(RecvUpdateMainParty request, AnswerWriter answer)
    {
        var main = TeamOf(request.team_id);
        foreach (var team in Player.Teams) team.is_main_party = team == main ? (byte)1 : (byte)0;
        TellTeams(answer);
        answer.UpdateMainPartyR();
    }

    protected override void UpdateRecommendTeam(RecvUpdateRecommendTeam request, AnswerWriter answer)
    {
        foreach (var team in request.recommend_team_data)
        {
            Require(team.card_uniqid.Length == team.chara_id.Length, RESULT_CODE.ERROR_SETTING_TEAM);
            SetTeam(TeamOf(team.team_id), team.chara_id);
            // A card may pass from one member to another: first all are free.
            foreach (var id in team.chara_id) CharacterOf(id).card_uniqid = 0;
            foreach (var (character, card) in team.chara_id.Zip(team.card_uniqid)) SetMainCard(CharacterOf(character), card);
            foreach (var piece in team.recommend_chara_equip_data) Wear(piece.chara_id, PieceOf(piece.equip_uniqid));
            SetSupportDeck(team.support_card_uniqid);
        }
        Holdings.Tell(answer);
        TellTeams(answer);
        answer.SupportCardDeckNotify([.. Player.SupportDeck]);
        answer.UpdateRecommendTeamR();
    }

    /// <summary>A list of teams makes the client forget what friendship adds to them: that follows at once.</summary>
    void TellTeams(AnswerWriter answer)
    {
        answer.CharaTeamNotify([.. Player.Teams]);
        answer.TeamUpStatusUpdateNotify([.. Player.Teams.Select(team => new CharaTeamFriendshipUpData { team_id = team.team_id })]);
    }

    void SetTeam(CharaTeamData team, uint[] members)
    {
        var places = team.chara_postion_data;
        var present = members.Where(id => id != 0).ToArray();
        Require(members.Length <= places.Length && present.Distinct().Count() == present.Length, RESULT_CODE.ERROR_SETTING_TEAM);
        Require(present.Length > 0 || team.is_main_party == 0, RESULT_CODE.ERROR_SETTING_TEAM);
        foreach (var id in present) CharacterOf(id);
        for (var i = 0; i < places.Length; i++) places[i].chara_id = members.ElementAtOrDefault(i);
    }

    protected override void UpdateMainCard(RecvUpdateMainCard request, AnswerWriter answer)
    {
        var character = CharacterOf(request.chara_id);
        SetMainCard(character, request.card_uniqid);
        Holdings.Tell(answer);
        answer.UpdateMainCardR(character);
    }

    void SetMainCard(CharaData character, ulong id)
    {
        var card = CardOf(id);
        Require(Tables.Cards[card.card_id].CharaId.Contains(character.chara_id), RESULT_CODE.ERROR_NOT_SELECT_MAIN_CARD);
        Require(character.card_uniqid == id || !IsMainCard(id), RESULT_CODE.ERROR_SETTING_MAIN_CARD);
        Holdings.Change(character).card_uniqid = id;
    }

    protected override void GetSupportCard(RecvGetSupportCard request, AnswerWriter answer)
    {
        answer.SupportCardDeckNotify([.. Player.SupportDeck]);
        answer.GetSupportCardR();
    }

    protected override void UpdateSupportCard(RecvUpdateSupportCard request, AnswerWriter answer)
    {
        SetSupportDeck([.. request.support_card_deck_data.OrderBy(place => place.position_id).Select(place => place.card_uniqid)]);
        answer.SupportCardDeckNotify([.. Player.SupportDeck]);
        answer.UpdateSupportCardR();
    }

    void SetSupportDeck(ulong[] cards)
    {
        var present = cards.Where(id => id != 0).ToArray();
        Require(cards.Length <= Player.SupportDeck.Count && present.Distinct().Count() == present.Length, RESULT_CODE.ERROR_DECK_NOT_FOUND);
        foreach (var id in present) Require(!IsMainCard(CardOf(id).card_uniqid), RESULT_CODE.ERROR_SETTING_MAIN_CARD);
        for (var i = 0; i < Player.SupportDeck.Count; i++) Player.SupportDeck[i].card_uniqid = cards.ElementAtOrDefault(i);
    }
}
