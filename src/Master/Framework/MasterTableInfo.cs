namespace MasterCreator;

/// <summary>One of the design tables, for code that treats them all alike.</summary>
public sealed record MasterTableInfo(
    string AssetPath, string Folder, string Name, bool IsKeyed, bool RepeatsKeys, bool IsPackaged,
    Action<Action?> LoadAssetBundle, Action<byte[], Action?> Deseriaize, Func<MasterData, byte[]> Pack, Func<MasterColumn[]> Columns);

/// <summary>A column of a design table, and what its values must be found in.</summary>
public sealed record MasterColumn(string Name, Type Type, bool IsArray)
{
    /// <summary>The table whose keys the column holds.</summary>
    public string? Table { get; init; }

    /// <summary>The column whose kind of reward decides the table.</summary>
    public string? KindColumn { get; init; }

    /// <summary>The enumeration whose members the column names.</summary>
    public Type? Names { get; init; }
}
