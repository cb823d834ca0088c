/*
 * Times how long the client takes to put a large load answer into its stores, in milliseconds and
 * as a multiple of merely dispatching the same text. Measure points DataFolder at a temporary
 * folder, loads the master tables, sets up the stores and their notify handlers, and builds the
 * answer once. Best then runs both ways over that text. The order matters: MakeAnswer picks its
 * ids from the tables that LoadTables has filled.
 */
using System.Runtime.CompilerServices;
using Common;
using Fibra;
using Velda.Engine;
using Velda.Sources;

namespace Velda.Bench;

/// <summary>
/// The answer to a full load of a large player, with the cards and the equipment of 300 characters and 2,000 items, into the
/// stores. It must fit into a frame. Beside it stands what reading the same answer takes when nobody keeps anything.
/// </summary>
sealed class LoadBench : Benchmark
{
    const int Characters = 300, CardsEach = 5, PiecesEach = 3, Items = 2_000;
    const double Frame = 1000.0 / 30, MostOfReading = 4;

    /// <summary>
    /// Its overrides register no callbacks and it adds no notify handlers, so dispatch here reads
    /// the answer without filling a store.
    /// </summary>
    sealed class Reader : CGameClientProtocol
    {
        public override CGameClientProtocol OnErrorEvent(Action<int, string> callback) => this;
        public override CGameClientProtocol OnCompletedEvent(Action<int> callback) => this;
    }

    public override IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("velda-bench-");
        DataFolder.Path = folder.FullName;
        LoadTables(Path.Combine(folder.FullName, "cipher"));
        MngUserData.Init();
        MngLoadInfo.RegisterNotify();
        var text = MakeAnswer().Text.ToArray();
        var reader = new Reader();
        var best = Best(
            50,
            () =>
            {
                // This is timed together with the dispatch. The check after the rounds expects the
                // counts of one answer, 1,500 cards and 2,000 items, not a sum over the rounds.
                MngLoadInfo.InitProtocolData();
                Protocol.ClientProtocol.dispatch(text, (int)FUNCTIONS.LOAD, null);
            },
            () => reader.dispatch(text, (int)FUNCTIONS.LOAD, null));
        if ((MngCardData.Count, MngInventoryData.TotalCount) != (Characters * CardsEach, Items))
            throw new InvalidOperationException("The stores are not full.");
        folder.Delete(recursive: true);
        yield return new("load: milliseconds to fill the stores", best[0], Frame);
        yield return new("load: times as long as reading alone", best[0] / best[1], MostOfReading);
    }

    /// <summary>
    /// The compiler fills in here with the path of this source file, so the tables are found
    /// whatever the working directory is; callers must leave that argument out.
    /// </summary>
    static void LoadTables(string cipher, [CallerFilePath] string here = "")
    {
        CipherTexts.ReadOrCreate(cipher);
        var sources = new MasterSources(
            Path.Combine(Path.GetDirectoryName(here)!, "../../content/tables"),
            static (place, fault) => throw new InvalidDataException($"{place}: {fault}"));
        foreach (var table in MasterTables.All) table.Deseriaize(sources.Pack(table), null);
    }

    static AnswerWriter MakeAnswer()
    {
        var answer = new AnswerWriter();
        answer.PlayerInfoNotify(new PlayerData { user_name = "ミラ" });
        answer.CharaListNotify([.. CharaImageMstTable.Instance
            .Select(static row => new CharaData { chara_id = row.CharaId, slayer_rank = 1 })]);
        answer.CardListNotify(Many(CardMstTable.Instance, Characters * CardsEach, static (row, id) => new CardData
        {
            card_uniqid = id,
            card_id = row.CardId,
            chara_id = row.CharaId.FirstOrDefault(),
            card_rarity = (uint)row.Rarity,
            card_level = 1,
            active_skill = row.ActiveSkill,
        }));
        answer.EquipListNotify(Many(EquipMstTable.Instance, Characters * PiecesEach, static (row, id) => new CharaEquipData
        {
            equip_uniqid = id,
            equip_id = row.EquipId,
            equip_rarity = (uint)row.Rarity,
            equip_attack = row.EquipAttack,
        }));
        answer.ItemListNotify([new((uint)TAB_TYPE.ITEM,
            Many(ItemMstTable.Instance, Items, static (row, id) => new ItemData(id, row.ItemId, 1, 0)))]);
        answer.LoadR();
        return answer;
    }

    /// <summary>
    /// Goes round the table as often as needed: with 400 rows, record 400 takes row 0 again but has
    /// an id of its own, 70,000,000,400, which is too large for 32 bits. The table must have rows,
    /// or the remainder divides by zero.
    /// </summary>
    static TData[] Many<TRow, TData>(IEnumerable<TRow> table, int count, Func<TRow, ulong, TData> make)
    {
        var rows = table.ToArray();
        return [.. Enumerable.Range(0, count).Select(i => make(rows[i % rows.Length], 70_000_000_000UL + (ulong)i))];
    }
}
