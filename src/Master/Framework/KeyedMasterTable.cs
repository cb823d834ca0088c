/*
 * Rows live in mTable in stored order, while keyed lookups use m_index, the dictionary that mTable
 * builds from them on the first question. The static lookups go through Instance, so a table has
 * to be published before they are called. Decode in MasterTable fills a new object through Read,
 * and Pack fills one through Fill and then calls Write. The two views differ when keys repeat:
 * walks and searches see each stored row, keyed lookups just the first of a key.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using Velda.Engine;

namespace MasterCreator;

/// <summary>A design table whose rows have a key.</summary>
public abstract class KeyedMasterTable<TTable, TKey, TRecord, TDictionary, TPair> : MasterTable<TTable, TRecord>
    where TTable : KeyedMasterTable<TTable, TKey, TRecord, TDictionary, TPair>, new()
    where TKey : notnull
    where TRecord : class, IMasterRecord<TRecord>
    where TDictionary : MasterDictionary<TKey, TRecord, TPair>, new()
    where TPair : MasterKeyValuePair<TKey, TRecord>, new()
{
    TDictionary mTable = new();
    /// <summary>
    /// The very dictionary that mTable.Table returned, so it must be dropped whenever mTable is
    /// replaced, as Set does.
    /// </summary>
    Dictionary<TKey, TRecord>? m_index;
    HashSet<TKey>? m_missing;

    /// <summary>
    /// Counts distinct keys: rows with the keys 5, 7, 5 give 2, though Foreach visits 3.
    /// </summary>
    public override int Count => Index.Count;
    public TRecord this[TKey key] { [MethodImpl(MethodImplOptions.AggressiveInlining)] get => Index[key]; }

    /// <summary>Kept here as well: lookups are too many for a detour.</summary>
    Dictionary<TKey, TRecord> Index => m_index ??= mTable.Table;

    /// <summary>The row of an id that came from outside: null, and a line in the log, when there is none.</summary>
    public static TRecord? Get(TKey key)
    {
        var table = Instance;
        if (table.Index.TryGetValue(key, out var row)) return row;
        // Add is true only the first time, so a key asked for repeatedly logs one warning per
        // table object.
        if ((table.m_missing ??= []).Add(key)) Log.Warning($"{typeof(TTable).Name} has no row {key}.");
        return null;
    }

    /// <summary>The row of an optional reference: null when there is none.</summary>
    public static TRecord? FindRow(TKey key) => Instance.Index.GetValueOrDefault(key);

    /// <summary>The row that something cannot do without.</summary>
    public static TRecord Require(TKey key) => FindRow(key) ?? throw new MissingRowException(typeof(TTable), key);

    public bool ContainsKey(TKey key) => Index.ContainsKey(key);
    public bool ContainsValue(TRecord value) => Index.ContainsValue(value);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TRecord value) => Index.TryGetValue(key, out value);
    public override void Foreach(Action<TRecord> action) => mTable.Foreach(action);
    public override TRecord? Find(Predicate<TRecord> match) => mTable.Find(match);
    public override List<TRecord> FindAll(Predicate<TRecord> match) => mTable.FindAll(match);
    public override IEnumerator<TRecord> GetEnumerator() => mTable.GetEnumerator();
    public void Set(TDictionary data) => (mTable, m_index) = (data, null);
    public override void InportXml(MasterData masterData) { }

    protected abstract TKey KeyOf(TRecord row);

    /// <summary>
    /// Collects into a new dictionary first, so the present rows stay if converting a row throws
    /// midway.
    /// </summary>
    internal override void Fill(IEnumerable<TRecord> rows)
    {
        var data = new TDictionary();
        foreach (var row in rows) data.Add(KeyOf(row), row);
        Set(data);
    }

    /// <summary>
    /// Writes {"mTable":{"mList":[{"Key":…,"Value":…}]}}, the nesting that Read expects. It goes
    /// through the stored pairs, so repeated keys survive.
    /// </summary>
    internal override void Write(Utf8JsonWriter json)
    {
        json.WriteStartObject();
        json.WriteStartObject("mTable"u8);
        json.WriteStartArray("mList"u8);
        foreach (var pair in mTable.Pairs)
        {
            json.WriteStartObject();
            json.Key("Key"u8, pair.Key);
            json.WritePropertyName("Value"u8);
            pair.Value.Write(json);
            json.WriteEndObject();
        }
        json.WriteEndArray();
        json.WriteEndObject();
        json.WriteEndObject();
    }

    /// <summary>
    /// Leaves m_index alone, so it needs a table whose index hasn't been asked for yet, such as the
    /// new one from Decode. Without either member the table ends up empty.
    /// </summary>
    internal override void Read(ref Utf8JsonReader json)
    {
        var pairs = new List<TPair>();
        if (json.EnterMember("mTable"u8) && json.EnterMember("mList"u8))
            for (json.EnterArray(); json.TokenType != JsonTokenType.EndArray;) pairs.Add(ReadPair(ref json));
        mTable.Set(pairs);
    }

    static TPair ReadPair(ref Utf8JsonReader json)
    {
        var pair = new TPair();
        json.EnterObject();
        while (json.TokenType == JsonTokenType.PropertyName)
        {
            // IsAt moves to the value only when the name matches, so the next test still stands at
            // the name.
            if (json.IsAt("Key"u8)) pair.Key = json.TakeKey<TKey>();
            else if (json.IsAt("Value"u8)) pair.Value = TRecord.Read(ref json);
            else json.SkipMember();
        }
        // Steps over the end of the pair, onto the next pair or the end of the array, where the
        // loop in Read stops.
        json.Read();
        return pair;
    }
}
