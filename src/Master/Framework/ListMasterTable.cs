/*
 * Rows sit in one list, and position, count, search and walk all come straight from it. The table
 * is filled either by Read from a table file or by Fill from converted design rows, and Write
 * gives the form {"mList":[…]} that Read takes.
 */
using System.Text.Json;

namespace MasterCreator;

/// <summary>A design table whose rows are reached by position.</summary>
public abstract class ListMasterTable<TTable, TRecord> : MasterTable<TTable, TRecord>
    where TTable : ListMasterTable<TTable, TRecord>, new()
    where TRecord : class, IMasterRecord<TRecord>
{
    List<TRecord> mList = [];

    public override int Count => mList.Count;
    public TRecord this[int index] => mList[index];
    public override void Foreach(Action<TRecord> action) => mList.ForEach(action);
    public override TRecord? Find(Predicate<TRecord> match) => mList.Find(match);
    public override List<TRecord> FindAll(Predicate<TRecord> match) => mList.FindAll(match);
    public override IEnumerator<TRecord> GetEnumerator() => mList.GetEnumerator();
    /// <summary>
    /// Keeps the caller's list itself, not a copy.
    /// </summary>
    public void Set(List<TRecord> data) => mList = data;
    public override void InportXml(MasterData masterData) => Fill(masterData.mList.Select(TRecord.FromRow));

    /// <summary>
    /// The new list is complete before it replaces the old, so a row that fails to convert leaves
    /// the table unchanged.
    /// </summary>
    internal override void Fill(IEnumerable<TRecord> rows) => mList = [.. rows];

    internal override void Write(Utf8JsonWriter json)
    {
        json.WriteStartObject();
        json.WriteStartArray("mList"u8);
        foreach (var row in mList) row.Write(json);
        json.WriteEndArray();
        json.WriteEndObject();
    }

    /// <summary>
    /// Appends to mList, so it needs an empty table.
    /// </summary>
    internal override void Read(ref Utf8JsonReader json)
    {
        if (!json.EnterMember("mList"u8)) return;
        for (json.EnterArray(); json.TokenType != JsonTokenType.EndArray;) mList.Add(TRecord.Read(ref json));
    }
}
