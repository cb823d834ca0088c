/*
 * Changes who runs in a team, which card each character wears and which cards support. Handlers
 * find the stored records with TeamOf and CharacterOf, which end the request by throwing when the
 * player has no such record, and pass the new values to SetTeam, SetMainCard and SetSupportDeck,
 * which check the rules before they write. After that the handlers send the notifications, and the
 * R answer last. A request that sets a main card or the support deck must not leave one card in
 * both roles.
 */
namespace Velda.Server;

// Teams, their main cards and equipment, and the support deck.
partial class GameRequests
{
    /// <summary>
    /// Gives the player's own record, so what a caller writes to it changes the stored state.
    /// </summary>
    CharaData CharacterOf(uint id) =>
        Player.Characters.Find(character => character.chara_id == id) ?? throw Refuse(RESULT_CODE.ERROR_CHARA_NOT_FOUND);
    CharaTeamData TeamOf(uint id) => Player.Teams.Find(team => team.team_id == id) ?? throw Refuse(RESULT_CODE.ERROR_SETTING_TEAM);
    bool IsMainCard(ulong card) => Player.Characters.Exists(character => character.card_uniqid == card);
    /// <summary>
    /// Empty places hold 0, so 0 counts as a support card while any place is free.
    /// </summary>
    bool IsSupportCard(ulong card) => Player.SupportDeck.Exists(place => place.card_uniqid == card);

    protected override void GetCharaTeam(RecvGetCharaTeam request, AnswerWriter answer)
    {
        TellTeams(answer);
        answer.GetCharaTeamR();
    }

    protected override void UpdateCharaTeam(RecvUpdateCharaTeam request, AnswerWriter answer)
    {
        // Members follow position_id, not the order in which the client lists them: places sent as
        // 3, 1, 2 are stored as 1, 2, 3.
        foreach (var team in request.chara_team_data)
            SetTeam(TeamOf(team.team_id), [.. team.chara_postion_data.OrderBy(place => place.position_id).Select(place => place.chara_id)]);
        // One full team is enough, whichever it is. FinishStep does nothing outside that step, so
        // later updates pass through unharmed; it comes before Holdings.Tell because it may give
        // rewards.
        if (Player.Teams.Exists(team => team.chara_postion_data.Length == CMaxValue.IN_TEAM_CHARA_MAX)) FinishStep(TUTORIAL_ID.CHARA_TEAM);
        Holdings.Tell(answer);
        TellTeams(answer);
        answer.UpdateCharaTeamR();
    }

    protected override void UpdateMainParty(RecvUpdateMainParty request, AnswerWriter answer)
    {
        var main = TeamOf(request.team_id);
        // Every team is written, so the former main party loses its flag. The lookup above has
        // already refused an unknown id before any flag changes.
        foreach (var team in Player.Teams) team.is_main_party = team == main ? (byte)1 : (byte)0;
        TellTeams(answer);
        answer.UpdateMainPartyR();
    }

    protected override void UpdateRecommendTeam(RecvUpdateRecommendTeam request, AnswerWriter answer)
    {
        foreach (var team in request.recommend_team_data)
        {
            // Zip below stops at the shorter list, so lists of unequal length would leave members
            // without a card and raise no error.
            Require(team.card_uniqid.Length == team.chara_id.Length, RESULT_CODE.ERROR_SETTING_TEAM);
            SetTeam(TeamOf(team.team_id), team.chara_id);
            // A card may pass from one member to another: first all are free.
            foreach (var id in team.chara_id) CharacterOf(id).card_uniqid = 0;
            // Two members who swap cards 7 and 8 both pass, as neither holds one any more. A card
            // worn by somebody outside the team is still refused by SetMainCard.
            foreach (var (character, card) in team.chara_id.Zip(team.card_uniqid)) SetMainCard(CharacterOf(character), card);
            foreach (var piece in team.recommend_chara_equip_data) Wear(piece.chara_id, PieceOf(piece.equip_uniqid));
            // The client names all cards that could support, the best first.
            SetSupportDeck(
                [.. team.support_card_uniqid.Where(id => id == 0 || !IsMaterialCard(CardOf(id))).Take(CMaxValue.SUPPORT_CARD_MAX)]);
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
        answer.TeamUpStatusUpdateNotify(TeamGains());
    }

    static bool ChangesGains(FUNCTIONS message) =>
        message is FUNCTIONS.CHARA_UPDATE_NOTIFY or FUNCTIONS.CARD_UPDATE_NOTIFY or FUNCTIONS.EQUIP_UPDATE_NOTIFY;

    void TellGains(AnswerWriter answer)
    {
        answer.CharaUpStatusUpdateNotify(CharacterGains());
        // TellTeams has already added the team gains if this request told the teams, so they are
        // not sent twice.
        if (!answer.Messages.Contains(FUNCTIONS.TEAM_UP_STATUS_UPDATE_NOTIFY)) answer.TeamUpStatusUpdateNotify(TeamGains());
    }

    CharaUpStatusData[] CharacterGains() => [.. Player.Characters.Select(character => TeamRules.Gains(Tables, Player, character))];

    CharaTeamFriendshipUpData[] TeamGains() => [.. Player.Teams.Select(team => TeamRules.Gains(Tables, Player, team))];

    /// <summary>
    /// Zeros are empty places and are dropped: [5, 0, 9] gives the members 5 and 9. A team of
    /// nobody, one that is too large or one that names somebody twice is refused.
    /// </summary>
    void SetTeam(CharaTeamData team, uint[] members)
    {
        var present = Array.FindAll(members, id => id != 0);
        Require(present.Length is > 0 and <= CMaxValue.IN_TEAM_CHARA_MAX && present.Distinct().Count() == present.Length,
            RESULT_CODE.ERROR_SETTING_TEAM);
        // Only newcomers must be at home; who is in the team already may stay in it during an
        // expedition. This has to run before SetMembers, while the team still holds its old
        // members.
        foreach (var id in present.Except(TeamRules.MembersOf(team))) RequireAtHome(CharacterOf(id));
        TeamRules.SetMembers(team, present);
    }

    void RequireAtHome(CharaData character) =>
        Require(!Player.Expeditions.Exists(place => place.chara_id == character.chara_id), RESULT_CODE.ERROR_CHARA_BUSY);

    protected override void UpdateMainCard(RecvUpdateMainCard request, AnswerWriter answer)
    {
        var character = CharacterOf(request.chara_id);
        RequireAtHome(character);
        // This check stands here and not in SetMainCard, because UpdateRecommendTeam sets the main
        // cards first and replaces the deck afterwards, so there a card may pass from the deck to
        // a character.
        Require(!IsSupportCard(request.card_uniqid), RESULT_CODE.ERROR_NOT_SELECT_MAIN_CARD);
        SetMainCard(character, request.card_uniqid);
        FinishStep(TUTORIAL_ID.CARD_UPDATE);
        Holdings.Tell(answer);
        answer.UpdateMainCardR(character);
    }

    void SetMainCard(CharaData character, ulong id)
    {
        var row = Tables.Cards[CardOf(id).card_id];
        // The card's own row decides who may wear it, and material cards are worn by nobody.
        Require(row.CombineMaterialFlag == 0 && row.CharaId.Contains(character.chara_id), RESULT_CODE.ERROR_NOT_SELECT_MAIN_CARD);
        // Setting the card that the character wears already is allowed, though IsMainCard finds it
        // too.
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
        // Only the order of the positions counts: cards sent for positions 1 and 3 alone fill the
        // first two places. A gap must be sent as a place with card 0.
        SetSupportDeck([.. request.support_card_deck_data.OrderBy(place => place.position_id).Select(place => place.card_uniqid)]);
        answer.SupportCardDeckNotify([.. Player.SupportDeck]);
        answer.UpdateSupportCardR();
    }

    /// <summary>
    /// Replaces the whole deck. All checks come before the first write, so a refused list leaves
    /// the deck as it was.
    /// </summary>
    void SetSupportDeck(ulong[] cards)
    {
        var present = cards.Where(id => id != 0).ToArray();
        // Zeros may repeat, as they are empty places, but a card may stand in the deck only once.
        Require(cards.Length <= Player.SupportDeck.Count && present.Distinct().Count() == present.Length, RESULT_CODE.ERROR_DECK_NOT_FOUND);
        foreach (var id in present) Require(!IsMainCard(CardOf(id).card_uniqid), RESULT_CODE.ERROR_SETTING_MAIN_CARD);
        Require(!present.Select(CardOf).Any(IsMaterialCard), RESULT_CODE.ERROR_DATA_MISMATCH);
        // ElementAtOrDefault gives 0 past the end of the list, so a list of two cards empties
        // every place from the third on. The number of places stays the same.
        for (var i = 0; i < Player.SupportDeck.Count; i++) Player.SupportDeck[i].card_uniqid = cards.ElementAtOrDefault(i);
    }
}
