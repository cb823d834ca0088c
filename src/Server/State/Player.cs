using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velda.Server;

/// <summary>All that the server knows of a player. Most of it are the records that the client gets, as it gets them.</summary>
sealed class Player
{
    /// <summary>Unique ids of everything that a player owns rise: the client takes the highest one for the newest thing.</summary>
    public ulong LastUniqueId { get; set; }

    /// <summary>The session of the device on which the player has logged in last.</summary>
    public string Session { get; set; } = "";
    public PlayerData Profile { get; set; } = new();
    public LocalSaveData Saves { get; set; } = new();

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
    public List<CollectionData> Collection { get; set; } = [];
    public List<uint> Recipes { get; set; } = [];
    public List<IconData> Icons { get; set; } = [];
    public List<TitleData> Titles { get; set; } = [];
    public List<PresentBox> Presents { get; set; } = [];

    public Aside Aside { get; set; } = new();

    /// <summary>Icons and titles that the home screen has yet to announce.</summary>
    public List<uint> NewIcons { get; set; } = [];
    public List<uint> NewTitles { get; set; } = [];
    public List<uint> NewStatuses { get; set; } = [];

    /// <summary>The journeys of which the home screen has told.</summary>
    public HashSet<uint> ToldExpeditions { get; set; } = [];

    /// <summary>Ids of all cards, pieces of equipment and items that the player has ever owned.</summary>
    public Dictionary<REWARD_TYPE, HashSet<uint>> Known { get; set; } = [];

    /// <summary>By subject, what the client has been told is open.</summary>
    public Dictionary<string, HashSet<uint>> Opened { get; set; } = [];

    /// <summary>The episodes that are open, and whether they have been read.</summary>
    public Dictionary<uint, bool> Episodes { get; set; } = [];
    public List<ExpeditionData> Expeditions { get; set; } = [];

    /// <summary>By place, the chance in percent with which its character left.</summary>
    public Dictionary<uint, int> ExpeditionChances { get; set; } = [];

    /// <summary>The residents who ask every newcomer to be their friend have done so.</summary>
    public bool IsGreeted { get; set; }
    public Dictionary<uint, CourseRecord> Courses { get; set; } = [];

    /// <summary>By stage, the fame that has been won there.</summary>
    public Dictionary<uint, uint> Fame { get; set; } = [];

    /// <summary>The team that the player has joined, by gift event.</summary>
    public Dictionary<uint, uint> EventTeams { get; set; } = [];
    public Dictionary<uint, EventRun> EventRuns { get; set; } = [];

    /// <summary>What characters wish for; fulfilled ones have an amount of 0.</summary>
    public List<CharaRequestData> Wishes { get; set; } = [];

    /// <summary>The race that the player is running, and who runs it.</summary>
    public RaceStartData? Race { get; set; }

    /// <summary>The group of each support item that was used in that race.</summary>
    public List<RACE_USE_GROUP_TYPE> SupportItemsUsed { get; set; } = [];
    public uint[] RaceTeam { get; set; } = [];

    /// <summary>All of that team had fallen, and were paid to stand up again.</summary>
    public bool HasContinuedRace { get; set; }

    /// <summary>Finished races since the last crimson rush, and those that could have had a judgment since the last of these.</summary>
    public int RacesSinceRush { get; set; }

    public int RacesSinceJudgment { get; set; }

    /// <summary>Feathers were spent at its start, to call a judgment.</summary>
    public bool RaceCallsJudgment { get; set; }

    /// <summary>The character with whom the player spends time in the slayer room.</summary>
    public uint Room { get; set; }

    /// <summary>The gifts that the room has shown: they are no longer new.</summary>
    public HashSet<uint> SeenGifts { get; set; } = [];

    /// <summary>The last race, for its result screens.</summary>
    public RaceReport? LastRace { get; set; }

    public Dictionary<uint, LoginBonusRecord> LoginBonuses { get; set; } = [];
    public Dictionary<uint, MissionRecord> Missions { get; set; } = [];

    /// <summary>How often the player ran each gacha, and bought each line-up.</summary>
    public Dictionary<uint, uint> GachaRuns { get; set; } = [];
    public Dictionary<uint, uint> Purchases { get; set; } = [];

    /// <summary>By gacha, the runs since its last one with better chances.</summary>
    public Dictionary<uint, uint> RunsSinceChance { get; set; } = [];

    /// <summary>The codes that the player has used.</summary>
    public HashSet<string> SerialCodes { get; set; } = [];

    /// <summary>What the player paid for orbs, and in which month.</summary>
    public uint MonthlyPayment { get; set; }
    public uint PaymentMonth { get; set; }

    /// <summary>The rank among those who support the game, and what counts towards the next.</summary>
    public uint Status { get; set; } = 1;
    public uint StatusPoints { get; set; }

    public ulong NextUniqueId() => ++LastUniqueId;

    // The serializer's own ways with texts leave a pooled megabyte with each thread that has served a player with full boxes.
    public string ToText()
    {
        using var bytes = new MemoryStream();
        JsonSerializer.Serialize(bytes, this, PlayerText.Default.Player);
        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    public static Player FromText(string text) => JsonSerializer.Deserialize(Encoding.UTF8.GetBytes(text), PlayerText.Default.Player)!;
}

/// <summary>A course that the player has finished at least once.</summary>
/// <param name="Missions">A 1 for each mission that has been achieved, a 0 for the others.</param>
/// <param name="Place">The best one.</param>
/// <param name="Time">The best one, in milliseconds.</param>
sealed record CourseRecord(string Missions, byte Place, uint Time);

/// <param name="Day">The day, counted from 1970 in Japan, on which the bonus was taken last.</param>
sealed record LoginBonusRecord(uint Count, int Day);

/// <param name="Day">The day to which the count belongs; 0 for missions that stay.</param>
/// <param name="IsTold">The home screen has told of it.</param>
sealed record MissionRecord(uint Count, int Day, bool IsRewarded, bool IsRead, bool IsTold = false);

[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(Player))]
sealed partial class PlayerText : JsonSerializerContext;
