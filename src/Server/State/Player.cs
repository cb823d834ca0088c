using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velda.Server;

/// <summary>All that the server knows of a player. Most of it are the records that the client gets, as it gets them.</summary>
sealed class Player
{
    /// <summary>Unique ids of everything that a player owns rise: the client takes the highest one for the newest thing.</summary>
    public ulong LastUniqueId { get; set; }
    public PlayerData Profile { get; set; } = new();
    public LocalSaveData Saves { get; set; } = new();
    public uint MonthlyPayment { get; set; }

    public List<CharaData> Characters { get; set; } = [];
    public List<CharaDetailData> Details { get; set; } = [];
    public List<CardData> Cards { get; set; } = [];
    public List<CharaEquipData> Equipment { get; set; } = [];
    public List<CharaTeamData> Teams { get; set; } = [];
    public List<SupportCardDeckData> SupportDeck { get; set; } = [];

    /// <summary>Items, materials and gifts by the tab of the inventory that shows them.</summary>
    public Dictionary<TAB_TYPE, List<ItemData>> Items { get; set; } = [];
    public List<VoiceQuartzData> Quartz { get; set; } = [];
    public Dictionary<INVENTORY_TYPE, uint> Capacities { get; set; } = [];
    public List<ProofData> Proofs { get; set; } = [];
    public List<ExpeditionData> Expeditions { get; set; } = [];
    public List<IconData> Icons { get; set; } = [];
    public List<TitleData> Titles { get; set; } = [];
    public List<PresentBox> Presents { get; set; } = [];

    /// <summary>The episodes that are open, and whether they have been read.</summary>
    public Dictionary<uint, bool> Episodes { get; set; } = [];

    public ulong NextUniqueId() => ++LastUniqueId;

    public string ToText() => JsonSerializer.Serialize(this, PlayerText.Default.Player);
    public static Player FromText(string text) => JsonSerializer.Deserialize(text, PlayerText.Default.Player)!;
}

[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(Player))]
sealed partial class PlayerText : JsonSerializerContext;
