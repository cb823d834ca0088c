using System.Diagnostics.CodeAnalysis;

namespace Velda.Server;

/// <summary>
/// Serves one request. The other files of this class hold a family of requests each; what they change of the player and of
/// the session is kept when the request succeeds. A rule that is broken ends the request with <see cref="Refuse"/>.
/// </summary>
sealed partial class GameRequests(ContentFiles content, Database database, Session session, Seal seal, TimeProvider clock) : RequestHandler
{
    Account? m_account;
    Player? m_player;
    Holdings? m_holdings;
    Openings? m_openings;
    CharaData[] m_recovered = [];

    GameTables Tables => content.Tables;

    /// <summary>The player who logged in.</summary>
    Player Player
    {
        get
        {
            if (m_player == null) EnterAgain();
            return m_player;
        }
    }

    Account Account
    {
        get
        {
            if (m_account == null) EnterAgain();
            return m_account;
        }
    }

    /// <summary>What the player owns; it tells the client what changed of it.</summary>
    Holdings Holdings => m_holdings ??= new Holdings(Player, Tables, Now);

    Residents Residents => new(Tables, Now);

    /// <summary>The server's time in seconds, as the protocol counts it.</summary>
    uint Now => (uint)clock.GetUtcNow().ToUnixTimeSeconds();

    [MemberNotNull(nameof(m_account), nameof(m_player))]
    void EnterAgain()
    {
        Enter(database.FindAccount(session.PlayerId) ?? throw Refuse(RESULT_CODE.ERROR_SESSION));
        // Another device has taken over: what this one still shows is out of date, and must not be played on with.
        Require(m_player.Session == session.Id, RESULT_CODE.ERROR_SESSION);
    }

    [MemberNotNull(nameof(m_account), nameof(m_player))]
    void Enter(Account account, Player? player = null)
    {
        (m_account, m_player) = (account, player ?? account.Read() ?? throw Refuse(RESULT_CODE.ERROR_PLAYER_NOT_FOUND));
        AsideRules.CatchUp(Tables, m_player, Holdings);
        PlayerRules.ForgetFuture(m_player, Now);
        PlayerRules.Recover(m_player.Profile, Tables.Number(ConfigKey.STAMINA_RECOVER_TERM), Now);
        EventRules.RefillTowerRuns(m_player.Profile, ServerTime);
        ShopRules.BeginMonth(m_player, ServerTime);
        EventRules.CatchUp(Tables, m_player, ServerTime);
        m_recovered = CharacterRules.Recover(Tables, m_player.Characters, Now);
        TeamRules.Complete(m_player);
        ChallengeRules.Complete(Tables, m_player);
        TitleRules.Give(Tables, m_player, Holdings);
        m_openings = new Openings(Tables, m_player);
    }

    protected override void Conclude(AnswerWriter answer)
    {
        if (m_openings == null) return;
        if (m_recovered.Length > 0) answer.CharaUpdateNotify(m_recovered);
        m_openings.Tell((FUNCTIONS)Form.Rpc, answer);
        if (answer.Messages.Exists(ChangesGains)) TellGains(answer);
    }

    /// <summary>Stores what has changed. To be called when the request has succeeded.</summary>
    public void Save()
    {
        if (m_player == null) return;
        session.PlayerId = m_account!.Id;
        var state = m_player.ToText();
        if (state != m_account.State) database.Save(m_account with { State = state });
    }

    static RefusedException Refuse(RESULT_CODE result) => new(result);

    static void Require(bool isMet, RESULT_CODE otherwise)
    {
        if (!isMet) throw Refuse(otherwise);
    }
}
