using MasterCreator;

namespace Velda.Server;

/// <summary>
/// The design tables that give the rules. They are the server's own copy: a client in the same program loads its tables
/// when it has downloaded them.
/// </summary>
sealed class GameTables(Func<string, byte[]> read)
{
    public CardMstTable Cards { get; } = CardMstTable.Decode(read(CardMstTable.ASSET_PATH));
    public CharaMstTable Characters { get; } = CharaMstTable.Decode(read(CharaMstTable.ASSET_PATH));
    public CharaCostumeMstTable Costumes { get; } = CharaCostumeMstTable.Decode(read(CharaCostumeMstTable.ASSET_PATH));
    public CharaProfileMstTable Profiles { get; } = CharaProfileMstTable.Decode(read(CharaProfileMstTable.ASSET_PATH));
    public ConfigMstTable Config { get; } = ConfigMstTable.Decode(read(ConfigMstTable.ASSET_PATH));
    public EpisodeMstTable Episodes { get; } = EpisodeMstTable.Decode(read(EpisodeMstTable.ASSET_PATH));
    public EquipMstTable Equipment { get; } = EquipMstTable.Decode(read(EquipMstTable.ASSET_PATH));
    public EventMstTable Events { get; } = EventMstTable.Decode(read(EventMstTable.ASSET_PATH));
    public ExpeditionMstTable Expeditions { get; } = ExpeditionMstTable.Decode(read(ExpeditionMstTable.ASSET_PATH));
    public MaterialMstTable Materials { get; } = MaterialMstTable.Decode(read(MaterialMstTable.ASSET_PATH));
    public PlayerGrowthMstTable Growth { get; } = PlayerGrowthMstTable.Decode(read(PlayerGrowthMstTable.ASSET_PATH));
    public TutorialRewardMstTable TutorialRewards { get; } = TutorialRewardMstTable.Decode(read(TutorialRewardMstTable.ASSET_PATH));

    /// <summary>The text of a setting; empty when it is missing.</summary>
    public string Setting(ConfigKey key) => Config.TryGetValue(key.toString(), out var row) ? row.Value : "";
}
