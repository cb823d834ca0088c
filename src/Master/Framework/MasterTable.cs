using Velda.Engine;

namespace MasterCreator;

/// <summary>A design table and its one live object.</summary>
public abstract class MasterTable<TTable, TRecord> : MasterTableBase<TRecord>
    where TTable : MasterTable<TTable, TRecord>, new()
    where TRecord : class, IMasterRecord<TRecord>
{
    /// <summary>The live table: null before its first load, replaced by every later one.</summary>
    public static TTable Instance { get; private set; } = null!;

    public static TRecord First(Func<TRecord, bool> func) =>
        FirstOrDefault(func) ?? throw new InvalidOperationException($"{typeof(TTable).Name} has no such row.");

    public static TRecord? FirstOrDefault(Func<TRecord, bool> func) => Instance.Find(func.Invoke);

    public static bool Any(Func<TRecord, bool> func) => FirstOrDefault(func) != null;

    /// <summary>Decodes a table file at once and makes it the live table.</summary>
    public static void Deseriaize(byte[] serilizedBytes, Action? onCompleted) => Publish(Decode(serilizedBytes), onCompleted);

    /// <summary>The table file that holds these rows.</summary>
    public static byte[] Pack(MasterData rows)
    {
        var table = new TTable();
        table.Fill(rows.mList.Select(TRecord.FromRow));
        return MasterFile.Pack(MasterJson.ToBytes(table.Write));
    }

    /// <summary>A table of the application itself: read once, at once.</summary>
    protected static void LoadPackaged(string path, Action? onCompleted)
    {
        if (Instance is null) Deseriaize(MasterFiles.ReadPackaged(path), onCompleted);
        else onCompleted?.Invoke();
    }

    /// <summary>A downloaded table: read anew each time, and decoded on another thread.</summary>
    protected static void LoadDownloaded(string path, Action? onCompleted) =>
        MasterFiles.LoadDownloaded(path, file => MainThread.RunAside(() => Decode(file), table => Publish(table, onCompleted)));

    /// <summary>Reads a table file into a table of its own; the live one stays.</summary>
    public static TTable Decode(byte[] file)
    {
        var table = new TTable();
        MasterJson.Read(MasterFile.Unpack(file), table.Read);
        return table;
    }

    static void Publish(TTable table, Action? onCompleted)
    {
        Instance = table;
        onCompleted?.Invoke();
    }
}
