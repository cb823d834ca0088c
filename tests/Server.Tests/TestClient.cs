/*
 * Runs the server's dispatcher in the test's own process, on a database in a temporary folder, and
 * plays one client against it. Ask builds a form with the next sequence number, AskAgain hands it
 * to the dispatcher and keeps the session cookie, and TestAnswer splits the reply into its
 * messages. Enter creates a player, logs him in and takes him past the tutorial. Stored and Change
 * go round the requests and work on the saved account of the current User. Time stands still on
 * TestClock until a test moves it.
 */
using System.Text;
using Microsoft.Data.Sqlite;
using Velda.Engine;

namespace Velda.Server.Tests;

/// <summary>A game without a network around it, and one client of it.</summary>
sealed class TestClient : IDisposable
{
    readonly string m_folder;
    Database m_database;
    Dispatcher m_dispatcher;
    int m_seq;
    /// <summary>
    /// Counts the players made by this client, which gives each of them a different name.
    /// </summary>
    int m_players;

    public TestClock Clock { get; } = new();
    public Seal Seal { get; }
    public LocalIdService Id { get; }
    public string? Cookie { get; set; }
    public UserData User { get; set; } = new();
    /// <summary>
    /// The last form built by Ask, kept so that a test can send the very same bytes again.
    /// </summary>
    public byte[] LastForm { get; private set; } = [];

    public TestClient()
    {
        // The folder comes first, since the seal, the database and the id service all keep their
        // files in it. Open also needs the seal.
        m_folder = Directory.CreateTempSubdirectory("velda-server-").FullName;
        Seal = new Seal(GameServer.SealFile(m_folder));
        (m_database, m_dispatcher) = Open();
        Id = new LocalIdService(m_folder);
    }

    (Database, Dispatcher) Open(ContentFiles? content = null)
    {
        var database = new Database(GameServer.DatabaseFile(m_folder));
        return (database, new Dispatcher(database, content ?? new TestContent(), Seal, Clock));
    }

    /// <summary>
    /// Closes the database and opens the same file under a new dispatcher. Folder, seal, clock and
    /// cookie stay, so whatever the server still knows afterwards comes from disk or from the
    /// client.
    /// </summary>
    public void Restart(ContentFiles? content = null)
    {
        m_database.Dispose();
        (m_database, m_dispatcher) = Open(content);
    }

    public void Dispose()
    {
        // Database and id service are closed before the folder goes, because Windows doesn't
        // delete files that are open.
        m_database.Dispose();
        Id.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    /// <summary>Puts something into the player's bags.</summary>
    public void Give(REWARD_TYPE type, uint id, uint amount) =>
        Change(player => new Holdings(player, new TestContent().Tables, (uint)Clock.Now.ToUnixTimeSeconds()).Give(type, id, amount));

    /// <summary>
    /// Finds the account by the current User, so a player must have been created or assigned before
    /// this is used.
    /// </summary>
    Account StoredAccount => m_database.FindAccount(User.user_id)!;

    /// <summary>The player as the server has him now.</summary>
    public Player Stored => Player.FromText(StoredAccount.State);

    /// <summary>Changes the stored player, as if he had played.</summary>
    public void Change(Action<Player> change)
    {
        // Each read of Stored parses the saved text anew. The action gets its own copy, which
        // counts only once it is saved below; a Player read earlier doesn't follow.
        var player = Stored;
        change(player);
        m_database.Save(StoredAccount with { State = player.ToText() });
    }

    /// <summary>Does to the file what happens to files.</summary>
    public void ChangeDatabase(string sql)
    {
        // Uses a connection of its own beside the server's. Without pooling it lets go of the file
        // when it is disposed.
        using var connection = new SqliteConnection($"Data Source={GameServer.DatabaseFile(m_folder)};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// Builds the form fields as a client sends them: version, function number, sequence number,
    /// and the record as JSON in Base64.
    /// </summary>
    public static byte[] Form(FUNCTIONS request, int seq, IProtocolRecord? fields)
    {
        var form = new WebForm();
        form.Add("rver", "1");
        form.Add("rpc", $"{(int)request}");
        form.Add("seq", $"{seq}");
        form.Add("param", fields == null ? "e30=" : Convert.ToBase64String(RecordWriter.ToJson(fields)));
        return form.ToBytes();
    }

    /// <summary>
    /// Sequence numbers run from 1 to 1000 and then start again: 0 gives 1, 999 gives 1000, and
    /// 1000 gives 1.
    /// </summary>
    public TestAnswer Ask(FUNCTIONS request, IProtocolRecord? fields = null) =>
        AskAgain(LastForm = Form(request, m_seq = m_seq % 1000 + 1, fields));

    /// <summary>
    /// Sends the form as it is, with its old sequence number, and leaves LastForm alone.
    /// </summary>
    public TestAnswer AskAgain(byte[] form)
    {
        var answer = m_dispatcher.Answer(Cookie, form);
        // An answer without a new session keeps the cookie that the client already has.
        Cookie = answer.NewSession ?? Cookie;
        return new TestAnswer(answer.Text);
    }

    public int AccountsOf(string device) => m_database.AccountsOf(device).Count;

    /// <summary>Makes a player who is past the tutorial, on a new device, and logs in.</summary>
    public TestClient Enter()
    {
        // The login comes first; the tutorial is then skipped directly in the stored player.
        EnterAsNew().Change(player =>
        {
            Starter.SkipTutorial(player, new TestContent().Tables, (uint)Clock.Now.ToUnixTimeSeconds());
            player.IsGreeted = true;
        });
        return this;
    }

    /// <summary>
    /// Creates the account on a device without a key, takes the user data from the answer, and logs
    /// in with the key found in it.
    /// </summary>
    public TestClient EnterAsNew()
    {
        LogInDevice("");
        User = Create($"ミラ{++m_players}", "ミラ").Get<RecvGetUserNotify>(FUNCTIONS.GET_USER_NOTIFY).user_data;
        return LogIn();
    }

    /// <summary>
    /// Only creates: neither User nor the login changes, so a test can repeat this request by
    /// itself.
    /// </summary>
    public TestAnswer Create(string name, string nickname) => Ask(FUNCTIONS.CREATE_SAVE_DATA, NewPlayer(Id, name, nickname));

    public static RecvCreateSaveData NewPlayer(LocalIdService id, string name, string nickname) => new()
    {
        user_name = name,
        user_nickname = nickname,
        udkey = id.GetUdkey(-1),
        signature = id.GetUdkeySignature(-1),
        sign_nonce = id.GetUdkeySignNonce(-1),
        sign_timestamp = (ulong)id.GetUdkeySignTimeStamp(-1),
    };

    /// <summary>
    /// Logs in as whoever User is, so a test can change players by setting User first.
    /// </summary>
    public TestClient LogIn()
    {
        LogInDevice(User.udkey);
        Ask(FUNCTIONS.LOGIN, new RecvLogin { auth_q3id = Keys }).Check();
        return this;
    }

    /// <summary>Empty for a new device.</summary>
    public void LogInDevice(string key)
    {
        Id.SetUdkey(key);
        Id.Login();
    }

    /// <summary>What the title sends to log in.</summary>
    public AuthQ3id Keys => new()
    {
        udkey = Id.GetUdkey(-1),
        signature = Id.GetUdkeySignature(-1),
        gdkey = Id.GetGdkey(0, -1),
        gdkey_signature = Id.GetGdkeySignature(0, -1),
        sign_nonce = Id.GetUdkeySignNonce(-1),
        sign_timestamp = (ulong)Id.GetUdkeySignTimeStamp(-1),
    };
}

/// <summary>The messages of an answer.</summary>
sealed class TestAnswer(byte[] text)
{
    /// <summary>
    /// Messages are separated by '#', and each is a function number, a ';' and JSON in Base64. The
    /// order is kept, as the response is told from the notifies by standing last.
    /// </summary>
    readonly List<(FUNCTIONS Function, byte[] Json)> m_messages = [.. Encoding.ASCII.GetString(text).Split('#')
        .Select(item => item.Split(';'))
        .Select(item => ((FUNCTIONS)int.Parse(item[0]), Convert.FromBase64String(item[1])))];

    public byte[] Text => text;
    public FUNCTIONS[] Functions => [.. m_messages.Select(message => message.Function)];

    /// <summary>The result of the response, which stands last.</summary>
    public RESULT_CODE Result => RecordReader.FromJson<RecvLoginR>(m_messages[^1].Json).ResultCode;

    /// <summary>
    /// Throws if the message is missing or comes more than once, so a test also learns of a notify
    /// sent twice.
    /// </summary>
    public T Get<T>(FUNCTIONS function) where T : IProtocolRecord, new() =>
        RecordReader.FromJson<T>(m_messages.Single(message => message.Function == function).Json);

    /// <summary>Of a notify that may come more than once, the one that counts.</summary>
    public T Last<T>(FUNCTIONS function) where T : IProtocolRecord, new() =>
        RecordReader.FromJson<T>(m_messages.Last(message => message.Function == function).Json);

    public bool Has(FUNCTIONS function) => m_messages.Exists(message => message.Function == function);

    /// <summary>
    /// Returns the answer itself so that calls can be chained, and otherwise throws with the name
    /// of the function and its result.
    /// </summary>
    public TestAnswer Check() => Result == RESULT_CODE.SUCCESS ? this : throw new InvalidOperationException($"{Functions[^1]}: {Result}");
}

sealed class TestClock : TimeProvider
{
    /// <summary>
    /// Starts at the real time and then changes only when it is set.
    /// </summary>
    public DateTimeOffset Now { get; set; } = DateTimeOffset.UtcNow;
    public override DateTimeOffset GetUtcNow() => Now;
}
