namespace MasterCreator;

/// <summary>Data names a row that its design table doesn't have.</summary>
public sealed class MissingRowException(Type table, object key) : Exception($"{table.Name} has no row {key}.");
