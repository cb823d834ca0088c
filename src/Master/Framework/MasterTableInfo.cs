namespace MasterCreator;

/// <summary>One of the design tables, for code that treats them all alike.</summary>
public sealed record MasterTableInfo(
    string AssetPath, string Folder, string Name, bool IsKeyed, bool RepeatsKeys, bool IsPackaged,
    Action<Action?> LoadAssetBundle, Action<byte[], Action?> Deseriaize, Func<MasterData, byte[]> Pack, Func<MasterColumn[]> Columns);

/// <summary>A column of a design table. The target is the table whose keys it holds, or the column whose kind of reward decides the table.</summary>
public sealed record MasterColumn(string Name, Type Type, bool IsArray, string Target);
