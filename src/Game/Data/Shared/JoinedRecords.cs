using MasterCreator;

namespace Common;

/// <summary>Joins records of the server with the design rows that they name. What names a row that doesn't exist is left out.</summary>
static class JoinedRecords
{
    public static List<TRecord> JoinAll<TData, TRecord>(this IEnumerable<TData> datas, Func<TData, TRecord> join) where TRecord : class =>
        [.. datas.Select(data => Join(data, join)).NotNull()];

    /// <summary>Null, with a line in the log, for a record that is left out.</summary>
    public static TRecord? Join<TData, TRecord>(TData data, Func<TData, TRecord> join) where TRecord : class
    {
        try
        {
            return join(data);
        }
        catch (MissingRowException missing)
        {
            Log.Warning($"A record is left out: {missing.Message}");
            return null;
        }
    }
}
