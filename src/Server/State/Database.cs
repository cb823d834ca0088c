using System.Buffers.Binary;
using System.Text.Json;
using Microsoft.Data.Sqlite;
using Velda.Engine;

namespace Velda.Server;

/// <summary>The players and sessions in one file. Nothing is written outside of a transaction.</summary>
sealed class Database : IDisposable
{
    const string Schema = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
        CREATE TABLE IF NOT EXISTS player (
            id INTEGER PRIMARY KEY, device_key TEXT NOT NULL, game_key TEXT NOT NULL UNIQUE, code TEXT NOT NULL UNIQUE,
            state TEXT NOT NULL, used INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS player_of_device ON player (device_key);
        CREATE TABLE IF NOT EXISTS deleted_player (id INTEGER PRIMARY KEY);
        CREATE TABLE IF NOT EXISTS linked_device (device_key TEXT PRIMARY KEY) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS chosen_player (device_key TEXT PRIMARY KEY, game_key TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS device_login (device_key TEXT PRIMARY KEY, nonce TEXT NOT NULL, time INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS spare_key (device_key TEXT PRIMARY KEY, game_key TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS cloud_save (key TEXT PRIMARY KEY, data TEXT NOT NULL, time INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS receipt (id TEXT PRIMARY KEY, player INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS relation (
            player INTEGER NOT NULL, other INTEGER NOT NULL, status INTEGER NOT NULL, since INTEGER NOT NULL, seen INTEGER NOT NULL,
            journeys INTEGER NOT NULL, UNIQUE (player, other));
        CREATE TABLE IF NOT EXISTS session (
            id TEXT PRIMARY KEY, player INTEGER NOT NULL, request BLOB NOT NULL, answer BLOB NOT NULL, used INTEGER NOT NULL) WITHOUT ROWID;
        """;

    const int Corrupt = 11, NoDatabase = 26;

    /// <summary>The first bytes of a log; the last bit tells the order of the others.</summary>
    const uint LogMark = 0x377F0682;

    static readonly TimeSpan SessionLife = TimeSpan.FromDays(30);

    readonly SqliteConnection m_connection;

    public Database(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        KeepToOwner(file);
        if (IsNoise(file + "-wal")) SafeFile.SetAside(file + "-wal");
        m_connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            Open();
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is Corrupt or NoDatabase)
        {
            // Closing would throw away the log, which may be all that is left.
            SafeFile.SetAside(file + "-wal");
            m_connection.Close();
            SafeFile.SetAside(file);
            KeepToOwner(file);
            Open();
        }
        catch (SqliteException fault)
        {
            m_connection.Dispose();
            throw new IOException(
                $"The players in {file} cannot be opened. Is the disk full, or the file write-protected? ({fault.Message})", fault);
        }
    }

    /// <summary>Nobody else may read the players' keys. A new log takes the mode of the file.</summary>
    static void KeepToOwner(string file)
    {
        SafeFile.KeepToOwner(file);
        foreach (var log in (string[])[file + "-wal", file + "-shm"])
            if (File.Exists(log)) SafeFile.KeepToOwner(log);
    }

    /// <summary>The library would begin such a log anew without a word.</summary>
    static bool IsNoise(string log)
    {
        if (!File.Exists(log)) return false;
        Span<byte> mark = stackalloc byte[sizeof(uint)];
        using var stream = File.Open(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        return stream.ReadAtLeast(mark, mark.Length, throwOnEndOfStream: false) == mark.Length
            && (BinaryPrimitives.ReadUInt32BigEndian(mark) | 1) != (LogMark | 1);
    }

    void Open()
    {
        m_connection.Open();
        Run(Schema);
        // What the game had no time to write when it was last closed: from now on it no longer hangs on the log.
        Run("PRAGMA wal_checkpoint");
        Run("DELETE FROM session WHERE used < $limit", ("$limit", Now - (long)SessionLife.TotalSeconds));
    }

    /// <summary>
    /// Leaves an empty log. Whoever copies the folder over another one replaces with it what that one's game had no time to write, which
    /// would change the copied players.
    /// </summary>
    public void Dispose()
    {
        m_connection.Dispose();
        SafeFile.KeepToOwner(m_connection.DataSource + "-wal");
    }

    public SqliteTransaction Begin() => m_connection.BeginTransaction();

    static long Now => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public Session? FindSession(string? id)
    {
        using var row = Query("SELECT player, request, answer FROM session WHERE id = $id", ("$id", id ?? ""));
        return row.Read()
            ? new Session
            {
                Id = id!,
                PlayerId = (ulong)row.GetInt64(0),
                Request = row.GetFieldValue<byte[]>(1),
                Answer = row.GetFieldValue<byte[]>(2),
            }
            : null;
    }

    public void Save(Session session) => Run(
        "INSERT OR REPLACE INTO session VALUES ($id, $player, $request, $answer, $used)",
        ("$id", session.Id), ("$player", (long)session.PlayerId), ("$request", session.Request), ("$answer", session.Answer),
        ("$used", Now));

    public Account? FindAccount(ulong id) => Accounts("id = $value", (long)id).FirstOrDefault();
    public Account? FindAccount(string gameKey) => Accounts("game_key = $value", gameKey).FirstOrDefault();
    public Account? FindAccountByCode(string code) => Accounts("code = $value", code).FirstOrDefault();

    /// <summary>
    /// The player chosen for a device. As long as there is none, all of its person's: the one that was used last comes first.
    /// </summary>
    public List<Account> AccountsOf(string deviceKey)
    {
        var chosen = Accounts("game_key = (SELECT game_key FROM chosen_player WHERE device_key = $value)", deviceKey);
        return chosen.Count > 0 ? chosen : LinkedAccountsOf(deviceKey);
    }

    /// <summary>The players made on all devices that are linked, this one among them.</summary>
    public List<Account> LinkedAccountsOf(string deviceKey) => Accounts(
        "device_key = $value "
        + "OR (device_key IN (SELECT device_key FROM linked_device) AND $value IN (SELECT device_key FROM linked_device))", deviceKey);

    public bool IsLinked(string deviceKey)
    {
        using var row = Query("SELECT 1 FROM linked_device WHERE device_key = $key", ("$key", deviceKey));
        return row.Read();
    }

    public void Link(string deviceKey) => Run("INSERT OR IGNORE INTO linked_device VALUES ($key)", ("$key", deviceKey));

    /// <param name="except">The player who may have the name: his own.</param>
    public bool IsNameTaken(string name, ulong except)
    {
        using var row = Query(
            "SELECT 1 FROM player WHERE iif(json_valid(state), state ->> '$.Profile.user_name', '') = $name AND id <> $id",
            ("$name", name), ("$id", (long)except));
        return row.Read();
    }

    /// <summary>When a device last logged in to the id service; without a nonce, never.</summary>
    public (string Nonce, long Time) FindLogin(string deviceKey)
    {
        using var row = Query("SELECT nonce, time FROM device_login WHERE device_key = $key", ("$key", deviceKey));
        return row.Read() ? (row.GetString(0), row.GetInt64(1)) : ("", 0);
    }

    public void SaveLogin(string deviceKey, string nonce, long time) =>
        Run("INSERT OR REPLACE INTO device_login VALUES ($key, $nonce, $time)", ("$key", deviceKey), ("$nonce", nonce), ("$time", time));

    /// <summary>A game key that was made ahead of its player.</summary>
    public string? FindSpareKey(string deviceKey)
    {
        using var row = Query("SELECT game_key FROM spare_key WHERE device_key = $key", ("$key", deviceKey));
        return row.Read() ? row.GetString(0) : null;
    }

    public void SaveSpareKey(string deviceKey, string gameKey) =>
        Run("INSERT OR REPLACE INTO spare_key VALUES ($device, $game)", ("$device", deviceKey), ("$game", gameKey));

    public void DeleteSpareKey(string gameKey) => Run("DELETE FROM spare_key WHERE game_key = $game", ("$game", gameKey));

    /// <summary>The text that the id service keeps for a device key or a game key.</summary>
    public (string Data, long Time)? FindCloudSave(string key)
    {
        using var row = Query("SELECT data, time FROM cloud_save WHERE key = $key", ("$key", key));
        return row.Read() ? (row.GetString(0), row.GetInt64(1)) : null;
    }

    public void SaveCloudSave(string key, string data, long time) =>
        Run("INSERT OR REPLACE INTO cloud_save VALUES ($key, $data, $time)", ("$key", key), ("$data", data), ("$time", time));

    /// <summary>From now on every device has only the player that was made on it.</summary>
    public void UnlinkAll() => Run("""
        DELETE FROM linked_device;
        DELETE FROM chosen_player;
        INSERT OR REPLACE INTO chosen_player SELECT device_key, game_key FROM player;
        """);

    public void Choose(string deviceKey, string gameKey) =>
        Run("INSERT OR REPLACE INTO chosen_player VALUES ($device, $game)", ("$device", deviceKey), ("$game", gameKey));

    /// <summary>The player stays, but belongs to no device any more.</summary>
    public void Release(string gameKey) => Run(
        "UPDATE player SET device_key = '' WHERE game_key = $game; DELETE FROM chosen_player WHERE game_key = $game", ("$game", gameKey));

    /// <summary>No device stays logged in to the player, and nobody gets his id again.</summary>
    public void DeleteAccount(ulong id) => Run("""
        DELETE FROM player WHERE id = $id;
        DELETE FROM relation WHERE $id IN (player, other);
        DELETE FROM session WHERE player = $id;
        INSERT INTO deleted_player VALUES ($id);
        """, ("$id", (long)id));

    /// <summary>In the order in which they began.</summary>
    public List<Relation> RelationsOf(ulong player)
    {
        using var row =
            Query("SELECT other, status, since, seen, journeys FROM relation WHERE player = $id ORDER BY rowid", ("$id", (long)player));
        var relations = new List<Relation>();
        while (row.Read())
            relations.Add(new(player, (ulong)row.GetInt64(0), (FRIEND_STATUS)row.GetInt32(1),
                (uint)row.GetInt64(2), row.GetBoolean(3), (uint)row.GetInt64(4)));
        return relations;
    }

    public void Save(Relation relation) => Run("""
        INSERT INTO relation VALUES ($player, $other, $status, $since, $seen, $journeys)
        ON CONFLICT DO UPDATE SET status = $status, since = $since, seen = $seen, journeys = $journeys
        """,
        ("$player", (long)relation.Player), ("$other", (long)relation.Other), ("$status", (int)relation.Status), ("$since", relation.Since),
        ("$seen", relation.IsSeen), ("$journeys", relation.Journeys));

    /// <summary>Both of those between two players.</summary>
    public void DeleteRelations(ulong one, ulong other) =>
        Run("DELETE FROM relation WHERE (player, other) IN (VALUES ($one, $other), ($other, $one))",
            ("$one", (long)one), ("$other", (long)other));

    List<Account> Accounts(string condition, object value)
    {
        using var row = Query($"SELECT id, device_key, game_key, code, state FROM player WHERE {condition} ORDER BY used DESC, id DESC",
            ("$value", value));
        var accounts = new List<Account>();
        while (row.Read())
            accounts.Add(new((ulong)row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4)));
        return accounts;
    }

    public void Save(Account account) => Run(
        "INSERT OR REPLACE INTO player VALUES ($id, $device, $game, $code, $state, $now)",
        ("$id", (long)account.Id), ("$device", account.DeviceKey), ("$game", account.GameKey), ("$code", account.Code),
        ("$state", account.State), ("$now", Now));

    /// <summary>False when the receipt has been used before.</summary>
    public bool AddReceipt(string id, ulong player) =>
        Run("INSERT OR IGNORE INTO receipt VALUES ($id, $player)", ("$id", id), ("$player", (long)player)) == 1;

    public ulong NextPlayerId()
    {
        using var row = Query("SELECT COALESCE(MAX(id), 10000000) + 1 FROM (SELECT id FROM player UNION SELECT id FROM deleted_player)");
        row.Read();
        return (ulong)row.GetInt64(0);
    }

    int Run(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The reader takes its command with it when it is disposed.</summary>
    SqliteDataReader Query(string sql, params ReadOnlySpan<(string Name, object Value)> values) => Command(sql, values).ExecuteReader();

    SqliteCommand Command(string sql, ReadOnlySpan<(string Name, object Value)> values)
    {
        var command = m_connection.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value);
        return command;
    }
}

/// <summary>A player as stored: who may log in as them, and their state as text.</summary>
sealed record Account(ulong Id, string DeviceKey, string GameKey, string Code, string State)
{
    /// <summary>Null when the state is damaged.</summary>
    public Player? Read()
    {
        try
        {
            return Player.FromText(State);
        }
        catch (JsonException fault)
        {
            Log.Handled(fault);
            return null;
        }
    }

    /// <summary>Of a damaged player the id is left: that is enough to delete him, and to begin anew.</summary>
    public PlayerData Profile => Read()?.Profile ?? new PlayerData { user_id = Id };
}
