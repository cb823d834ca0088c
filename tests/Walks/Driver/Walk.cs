using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using Velda.App;

namespace Velda.Walks;

/// <summary>Plays the real game against the real server, on a stepped clock and with seeded chance. An error in the log fails it.</summary>
abstract partial class Walk
{
    const string Content = "build/content";

    /// <summary>What the engine says when it draws a placeholder.</summary>
    static readonly string[] s_missingPicture = [" has no sprite ", "There is no Sprite ", "There is no Texture "];

    readonly List<string> m_errors = [];
    readonly List<string> m_expectedErrors = [];
    string m_device = "";
    WalkClock m_clock = null!;
    Peers m_peers = null!;
    Database m_database = null!;

    /// <summary>Runs only when it is asked for by its whole name.</summary>
    public virtual bool IsLong => false;

    /// <summary>Nothing has been downloaded yet.</summary>
    public virtual bool HasEmptyDevice => false;

    /// <summary>It uses <see cref="Kill"/>: a process that was killed is no failure.</summary>
    public virtual bool IsKilled => false;

    protected virtual Who Player => Who.Graduate;

    /// <summary>A scene to play by itself, without title and player, as with "./play --scene".</summary>
    protected virtual string? FirstScene => null;

    /// <summary>As with "./play --dev".</summary>
    protected virtual bool IsDeveloper => false;

    protected virtual int Seed => 1;

    /// <summary>Whether the guides that explain a screen once have all been seen.</summary>
    protected virtual bool KnowsGuides => Player != Who.Nobody;

    /// <summary>How often the game has been restarted.</summary>
    protected int Visit { get; private set; }

    protected GameTables Tables => Server.Content.Tables;

    protected GameServer Server => m_peers.Server!;

    /// <summary>The player as the server has stored him at this moment.</summary>
    protected Player Stored => Velda.Server.Player.FromText(Account.State);

    /// <summary>The same as a text; none while this device has no player.</summary>
    protected string? StoredText => UserSaveData.Load() is { m_Gdkey: { } key } ? m_database.FindAccount(key)?.State : null;

    protected List<Relation> StoredRelations => m_database.RelationsOf(Account.Id);

    protected DateTimeOffset ServerTime => m_clock.GetUtcNow().ToOffset(WalkClock.Beginning.Offset);

    Account Account => m_database.FindAccount(UserSaveData.Load()!.m_Gdkey)!;

    uint Now => (uint)ServerTime.ToUnixTimeSeconds();

    /// <summary>A player as an earlier walk has left him, to go on with in place of <see cref="Player"/>.</summary>
    protected virtual Player? KeptPlayer => null;

    double SecondsBefore => KeptPlayer is { } kept ? kept.Profile.stamina_last_recover_time - WalkClock.Beginning.ToUnixTimeSeconds() : 0;

    /// <summary>Changes the player before his first log-in.</summary>
    protected virtual void Prepare(Player player, Holdings holdings) { }

    /// <summary>Goes from the start of the program to where <see cref="Play"/> begins: home, for whoever has an account.</summary>
    protected virtual void Arrive()
    {
        if (FirstScene != null) Wait(1);
        else if (Player != Who.Nobody) EnterHome();
    }

    protected abstract void Play();

    public void Run(string device, int visit, Sights? sights)
    {
        (m_device, Visit, m_sights) = (device, visit, sights);
        m_clock = new WalkClock(Recall("time") is { } time ? double.Parse(time, CultureInfo.InvariantCulture) : SecondsBefore);
        Start();
        try
        {
            Arrive();
            if (IsHasty) PlayInHaste();
            else Play();
            Step();
            Assert.True(!MissingStops.Any(), $"Never came to: {string.Join(", ", MissingStops)}");
            Assert.True(m_expectedErrors.Count == 0, $"Never logged: {string.Join(", ", m_expectedErrors)}");
            if (LooksAtAll) Console.WriteLine($"drawn: {string.Join(' ', m_drawn)}");
        }
        catch (Exception fault) when (fault is not (RestartWish or SeenEnough))
        {
            Console.WriteLine(Surroundings());
            if (m_lastWhims.Count > 0) Console.WriteLine($"last: {string.Join(", ", m_lastWhims)}");
            if (m_sights != null) Photograph().SavePng(Album.NextFile(GetType().Name, "FAILED"));
            throw;
        }
    }

    void Start()
    {
        var application = new Application(new Options { Content = Content, Data = m_device, Scene = FirstScene, Dev = IsDeveloper });
        application.ReadyGame();
        Log.Written += Notice;
        Chance.Seed(Seed);
        Dice.Shared = new Random(Seed + Visit);
        m_peers = application.StartPeers(m_clock);
        m_database = new Database(GameServer.DatabaseFile(m_device));
        if (Visit == 0 && KeptPlayer is { } kept) Players.MoveIn(m_database, kept);
        else if (Visit == 0 && Player != Who.Nobody && FirstScene == null) MoveIn();
        var fineness = LooksAtAll ? 1 : 2;
        if (m_sights != null) Window.Open("walk", (Screen.ReferenceWidth * fineness, Screen.ReferenceHeight * fineness), isHidden: true);
        application.Begin(m_peers);
    }

    void MoveIn()
    {
        var player = Players.Create(Player, Tables, m_database.NextPlayerId(), Now);
        Prepare(player, new Holdings(player, Tables, Now));
        Players.MoveIn(m_database, player);
    }

    /// <summary>Takes the id that the next new player would get.</summary>
    protected void RegisterSomebodyElse()
    {
        var other = Players.Create(Who.Graduate, Tables, m_database.NextPlayerId(), Now);
        m_database.Save(new Account(other.Profile.user_id, DeviceKey: "other", GameKey: "other", Code: "WXYZ6789", other.ToText()));
    }

    void Notice(LogEntry entry)
    {
        // The game goes on without a picture, but the player sees a magenta square.
        var isMissingPicture = s_missingPicture.Any(entry.Text.Contains);
        if (entry.Kind is LogKind.Info or LogKind.Warning && !isMissingPicture) return;
        if (m_expectedErrors.FindIndex(entry.Text.Contains) is var index and >= 0) m_expectedErrors.RemoveAt(index);
        else m_errors.Add(entry.Kind == LogKind.Error ? $"{entry.Text}\n{entry.Stack}" : entry.Text);
    }

    /// <summary>An error with these words is to be logged once.</summary>
    protected void ExpectError(string words) => m_expectedErrors.Add(words);

    /// <summary>Changes the stored player behind the client's back.</summary>
    protected void ChangeStored(Action<Player, Holdings> change)
    {
        var player = Stored;
        change(player, new Holdings(player, Tables, Now));
        m_database.Save(Account with { State = player.ToText() });
    }

    /// <summary>Leaves of the stored player no more than a disk fault might.</summary>
    protected void DamageStored() => m_database.Save(Account with { State = Account.State[..1000] });

    /// <summary>The server will refuse the next request of a kind.</summary>
    protected void RefuseNext(FUNCTIONS request, RESULT_CODE result = RESULT_CODE.ERROR_GENERIC) => Server.Mishaps.Refuse(request, result);

    /// <summary>The server will serve the next request of a kind, but its answer won't arrive.</summary>
    protected void LoseNextAnswer(FUNCTIONS request) => Server.Mishaps.LoseAnswer(request);

    /// <summary>Kills the game here and now. <see cref="Play"/> runs again in a new process, with <see cref="Visit"/> one higher.</summary>
    [DoesNotReturn]
    protected void Restart(TimeSpan after = default)
    {
        RememberTime(after);
        throw new RestartWish();
    }

    /// <summary>The same by force, some real time from now: whatever game and server are doing then stays half done.</summary>
    protected void Kill(TimeSpan delay)
    {
        RememberTime(TimeSpan.FromMinutes(1));
        new Thread(() =>
        {
            Thread.Sleep(delay);
            Process.GetCurrentProcess().Kill();
        }).Start();
    }

    void RememberTime(TimeSpan after) => Remember("time", (m_clock.Passed + after.TotalSeconds + 1).ToString(CultureInfo.InvariantCulture));

    /// <summary>Keeps a text for the visits after a restart.</summary>
    protected void Remember(string name, string text) =>
        SafeFile.Write(Path.Combine(m_device, $"{name}.note"), Encoding.UTF8.GetBytes(text));

    protected string? Recall(string name) =>
        Path.Combine(m_device, $"{name}.note") is var file && File.Exists(file) ? File.ReadAllText(file) : null;
}
