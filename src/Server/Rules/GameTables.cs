/*
 * Decodes the design tables once, while the object is being built, and then serves them to the
 * rules as read-only properties. The function passed in turns a table's asset path into bytes, and
 * the table type's own Decode turns those into rows. Because the initializers run in order during
 * construction, a table that can't be read or decoded stops the whole object from coming into
 * being, rather than failing later in the middle of a request. Rules look rows up by id or filter
 * them by column, and some of them rely on the order of the rows. Single settings are reached
 * through Setting and Number, which work on Config.
 */
namespace Velda.Server;

/// <summary>
/// The design tables that give the rules. They are the server's own copy: a client in the same program loads its tables
/// when it has downloaded them.
/// </summary>
sealed class GameTables(Func<string, byte[]> read)
{
    /// <summary>
    /// The first entry of CharaId names the slayer of a card. A CombineMaterialFlag of 0 marks the
    /// cards that bring this slayer along and that a character can wear as their own; Holdings
    /// depends on both columns.
    /// </summary>
    public CardMstTable Cards { get; } = CardMstTable.Decode(read(CardMstTable.ASSET_PATH));
    public AutoSkillMstTable AutoSkills { get; } = AutoSkillMstTable.Decode(read(AutoSkillMstTable.ASSET_PATH));
    public CharaMstTable Characters { get; } = CharaMstTable.Decode(read(CharaMstTable.ASSET_PATH));
    /// <summary>
    /// A character who can be given needs at least one row here with IsDefault 1:
    /// Holdings.AddCharacter hands over those rows and puts the first of them on the newcomer.
    /// </summary>
    public CharaCostumeMstTable Costumes { get; } = CharaCostumeMstTable.Decode(read(CharaCostumeMstTable.ASSET_PATH));
    public ProfileOpenMstTable ProfileConditions { get; } = ProfileOpenMstTable.Decode(read(ProfileOpenMstTable.ASSET_PATH));
    public CharaProfileMstTable Profiles { get; } = CharaProfileMstTable.Decode(read(CharaProfileMstTable.ASSET_PATH));
    public CardEvoMaterialMstTable CardEvolutions { get; } = CardEvoMaterialMstTable.Decode(read(CardEvoMaterialMstTable.ASSET_PATH));
    public CardEvoCrimsonMstTable CardEvolutionPrices { get; } = CardEvoCrimsonMstTable.Decode(read(CardEvoCrimsonMstTable.ASSET_PATH));
    public CardLimitBreakMstTable CardLimits { get; } = CardLimitBreakMstTable.Decode(read(CardLimitBreakMstTable.ASSET_PATH));
    public LevelupCardMstTable CardLevels { get; } = LevelupCardMstTable.Decode(read(LevelupCardMstTable.ASSET_PATH));
    public CardMaxStatusMstTable CardStatus { get; } = CardMaxStatusMstTable.Decode(read(CardMaxStatusMstTable.ASSET_PATH));
    public LevelupCharaMstTable CharacterLevels { get; } = LevelupCharaMstTable.Decode(read(LevelupCharaMstTable.ASSET_PATH));
    public CharaChallengeMstTable Challenges { get; } = CharaChallengeMstTable.Decode(read(CharaChallengeMstTable.ASSET_PATH));
    public CharaChallengeGroupMstTable ChallengeGroups { get; } =
        CharaChallengeGroupMstTable.Decode(read(CharaChallengeGroupMstTable.ASSET_PATH));
    /// <summary>
    /// Keyed by the id of the keepsake; the row tells which character it belongs to.
    /// </summary>
    public CollectionMstTable Collection { get; } = CollectionMstTable.Decode(read(CollectionMstTable.ASSET_PATH));
    /// <summary>
    /// Keyed by the text of a ConfigKey, with values kept as text. Read it through Setting or
    /// Number, which also settle what a missing row means.
    /// </summary>
    public ConfigMstTable Config { get; } = ConfigMstTable.Decode(read(ConfigMstTable.ASSET_PATH));
    public CourseEnemyMstTable CourseEnemies { get; } = CourseEnemyMstTable.Decode(read(CourseEnemyMstTable.ASSET_PATH));
    public CharaConditionMstTable Conditions { get; } = CharaConditionMstTable.Decode(read(CharaConditionMstTable.ASSET_PATH));
    public CourseRecipeMstTable CourseRecipes { get; } = CourseRecipeMstTable.Decode(read(CourseRecipeMstTable.ASSET_PATH));
    public CourseRewardGroupMstTable CourseRewardGroups { get; } =
        CourseRewardGroupMstTable.Decode(read(CourseRewardGroupMstTable.ASSET_PATH));
    public CourseRewardMstTable CourseRewards { get; } = CourseRewardMstTable.Decode(read(CourseRewardMstTable.ASSET_PATH));
    /// <summary>
    /// Rank multiplies the fame of a race in FameRules: at rank 3, a winner earns 45 and another
    /// finisher 30.
    /// </summary>
    public CourseMstTable Courses { get; } = CourseMstTable.Decode(read(CourseMstTable.ASSET_PATH));
    public TutorialRaceMstTable TutorialRaces { get; } = TutorialRaceMstTable.Decode(read(TutorialRaceMstTable.ASSET_PATH));
    public DropItemMstTable Drops { get; } = DropItemMstTable.Decode(read(DropItemMstTable.ASSET_PATH));
    public UnlockEpisodeMstTable EpisodeKeys { get; } = UnlockEpisodeMstTable.Decode(read(UnlockEpisodeMstTable.ASSET_PATH));
    /// <summary>
    /// For kingdom episodes, the first OpenCondition is the total of fame that completes the level.
    /// FameRules takes the last matching row as the ceiling of a stage, so these rows must stand in
    /// rising order.
    /// </summary>
    public EpisodeMstTable Episodes { get; } = EpisodeMstTable.Decode(read(EpisodeMstTable.ASSET_PATH));
    /// <summary>
    /// A new piece copies its starting values from here, so pieces already owned keep theirs when a
    /// row changes. Expeditions are the exception: they read EquipSpeed from the row itself, not
    /// from the piece.
    /// </summary>
    public EquipMstTable Equipment { get; } = EquipMstTable.Decode(read(EquipMstTable.ASSET_PATH));
    public LevelupEquipMstTable EquipmentLevels { get; } = LevelupEquipMstTable.Decode(read(LevelupEquipMstTable.ASSET_PATH));
    public EquipSetMstTable EquipmentSets { get; } = EquipSetMstTable.Decode(read(EquipSetMstTable.ASSET_PATH));
    public EquipMaxStatusMstTable EquipmentStatus { get; } = EquipMaxStatusMstTable.Decode(read(EquipMaxStatusMstTable.ASSET_PATH));
    public EventRankingRewardMstTable EventBands { get; } = EventRankingRewardMstTable.Decode(read(EventRankingRewardMstTable.ASSET_PATH));
    public EventBonusMstTable EventBonuses { get; } = EventBonusMstTable.Decode(read(EventBonusMstTable.ASSET_PATH));
    public EventRewardMstTable EventRewards { get; } = EventRewardMstTable.Decode(read(EventRewardMstTable.ASSET_PATH));
    /// <summary>
    /// A step is measured by team points when its AchieveType is TEAM, otherwise by the amount of a
    /// gift when EventItemId is set, and else by the player's own points; SumPoint is the mark to
    /// reach.
    /// </summary>
    public EventPointRewardMstTable EventSteps { get; } = EventPointRewardMstTable.Decode(read(EventPointRewardMstTable.ASSET_PATH));
    /// <summary>
    /// The order of an event's rows matters: residents are dealt to the teams by their position, so
    /// moving a row moves residents and their points to another team.
    /// </summary>
    public EventTeamMstTable EventTeams { get; } = EventTeamMstTable.Decode(read(EventTeamMstTable.ASSET_PATH));
    public EventMstTable Events { get; } = EventMstTable.Decode(read(EventMstTable.ASSET_PATH));
    /// <summary>
    /// Lot is a weight relative to the other rewards of the same expedition, not a percentage, and
    /// both MinAmount and MaxAmount can be drawn.
    /// </summary>
    public ExpeditionRewardMstTable ExpeditionRewards { get; } = ExpeditionRewardMstTable.Decode(read(ExpeditionRewardMstTable.ASSET_PATH));
    /// <summary>
    /// CourseId names the course that must be finished before the journey opens. GetMoney and
    /// GetExp are what an ordinary success pays; a miss brings 30 percent of them and a great
    /// success 200.
    /// </summary>
    public ExpeditionMstTable Expeditions { get; } = ExpeditionMstTable.Decode(read(ExpeditionMstTable.ASSET_PATH));
    public LevelupCharaFriendshipMstTable FriendshipLevels { get; } =
        LevelupCharaFriendshipMstTable.Decode(read(LevelupCharaFriendshipMstTable.ASSET_PATH));
    public FriendshipAutoSkillMstTable FriendshipSkills { get; } =
        FriendshipAutoSkillMstTable.Decode(read(FriendshipAutoSkillMstTable.ASSET_PATH));
    /// <summary>
    /// The first number in DropNum counts the draws of a promised rarity, and the others add up to
    /// the ordinary ones: 1 and 9 give nine ordinary prizes, then one promised.
    /// </summary>
    public GachaMstTable Gachas { get; } = GachaMstTable.Decode(read(GachaMstTable.ASSET_PATH));
    /// <summary>
    /// An EventId other than 0 makes a gift count as points of that event: it goes to the event
    /// tab, has a ceiling of its own and doesn't pass through the present box.
    /// </summary>
    public GiftMstTable Gifts { get; } = GiftMstTable.Decode(read(GiftMstTable.ASSET_PATH));
    public PlayerGrowthMstTable Growth { get; } = PlayerGrowthMstTable.Decode(read(PlayerGrowthMstTable.ASSET_PATH));
    /// <summary>
    /// Holdings finds the icon of a new character by the name of its sprite, chara_icon_ followed
    /// by the character's id, so renaming a sprite here breaks that link without an error.
    /// </summary>
    public PlayerIconMstTable Icons { get; } = PlayerIconMstTable.Decode(read(PlayerIconMstTable.ASSET_PATH));
    public ItemMstTable Items { get; } = ItemMstTable.Decode(read(ItemMstTable.ASSET_PATH));
    public JudgmentEnemyMstTable JudgmentEnemies { get; } = JudgmentEnemyMstTable.Decode(read(JudgmentEnemyMstTable.ASSET_PATH));
    public JudgmentLotMstTable JudgmentLots { get; } = JudgmentLotMstTable.Decode(read(JudgmentLotMstTable.ASSET_PATH));
    public SubTutorialRewardMstTable LessonRewards { get; } = SubTutorialRewardMstTable.Decode(read(SubTutorialRewardMstTable.ASSET_PATH));
    public LoginBonusMstTable LoginBonuses { get; } = LoginBonusMstTable.Decode(read(LoginBonusMstTable.ASSET_PATH));
    public LoginBonusRewardMstTable LoginBonusRewards { get; } = LoginBonusRewardMstTable.Decode(read(LoginBonusRewardMstTable.ASSET_PATH));
    public LoginBonusRewardDetailMstTable LoginBonusDetails { get; } =
        LoginBonusRewardDetailMstTable.Decode(read(LoginBonusRewardDetailMstTable.ASSET_PATH));
    public WorldMapStageMstTable MapStages { get; } = WorldMapStageMstTable.Decode(read(WorldMapStageMstTable.ASSET_PATH));
    /// <summary>
    /// MaterialType decides where a material is kept: voice quartz in a list of its own, evolution
    /// material in one tab and the remaining types in another.
    /// </summary>
    public MaterialMstTable Materials { get; } = MaterialMstTable.Decode(read(MaterialMstTable.ASSET_PATH));
    public PlayerMissionMstTable Missions { get; } = PlayerMissionMstTable.Decode(read(PlayerMissionMstTable.ASSET_PATH));
    public BillingActionMstTable PaidActions { get; } = BillingActionMstTable.Decode(read(BillingActionMstTable.ASSET_PATH));
    public ShopLineupBillingMstTable PaidLineups { get; } = ShopLineupBillingMstTable.Decode(read(ShopLineupBillingMstTable.ASSET_PATH));
    public LevelupPlayerMstTable PlayerLevels { get; } = LevelupPlayerMstTable.Decode(read(LevelupPlayerMstTable.ASSET_PATH));
    public PlayerLevelupRewardMstTable PlayerLevelRewards { get; } =
        PlayerLevelupRewardMstTable.Decode(read(PlayerLevelupRewardMstTable.ASSET_PATH));
    public RaceBuffItemEffectMstTable Tickets { get; } = RaceBuffItemEffectMstTable.Decode(read(RaceBuffItemEffectMstTable.ASSET_PATH));
    public RaceBuffEventTalkMstTable TicketTalks { get; } = RaceBuffEventTalkMstTable.Decode(read(RaceBuffEventTalkMstTable.ASSET_PATH));
    public ChallengeBonusMissionMstTable TowerChallenges { get; } =
        ChallengeBonusMissionMstTable.Decode(read(ChallengeBonusMissionMstTable.ASSET_PATH));
    public EventCourseDetailMstTable TowerFloors { get; } = EventCourseDetailMstTable.Decode(read(EventCourseDetailMstTable.ASSET_PATH));
    public RaceCutinMstTable RaceCutins { get; } = RaceCutinMstTable.Decode(read(RaceCutinMstTable.ASSET_PATH));
    public RaceMstTable Races { get; } = RaceMstTable.Decode(read(RaceMstTable.ASSET_PATH));
    public RecipeMaterialMstTable RecipeMaterials { get; } = RecipeMaterialMstTable.Decode(read(RecipeMaterialMstTable.ASSET_PATH));
    public RecipeMstTable Recipes { get; } = RecipeMstTable.Decode(read(RecipeMstTable.ASSET_PATH));
    public ShopLineupMstTable ShopLineups { get; } = ShopLineupMstTable.Decode(read(ShopLineupMstTable.ASSET_PATH));
    public ShopMstTable Shops { get; } = ShopMstTable.Decode(read(ShopMstTable.ASSET_PATH));
    public Q3idStatusMstTable Statuses { get; } = Q3idStatusMstTable.Decode(read(Q3idStatusMstTable.ASSET_PATH));
    public StageMstTable Stages { get; } = StageMstTable.Decode(read(StageMstTable.ASSET_PATH));
    public GiftCharaTasteMstTable Tastes { get; } = GiftCharaTasteMstTable.Decode(read(GiftCharaTasteMstTable.ASSET_PATH));
    public PlayerTitleMstTable Titles { get; } = PlayerTitleMstTable.Decode(read(PlayerTitleMstTable.ASSET_PATH));
    public TutorialRewardMstTable TutorialRewards { get; } = TutorialRewardMstTable.Decode(read(TutorialRewardMstTable.ASSET_PATH));
    public VoiceMaterialMstTable VoiceMaterials { get; } = VoiceMaterialMstTable.Decode(read(VoiceMaterialMstTable.ASSET_PATH));
    /// <summary>
    /// Keyed by voice id. The row also names the character, who must have been met before the voice
    /// can be opened.
    /// </summary>
    public VoiceMstTable Voices { get; } = VoiceMstTable.Decode(read(VoiceMstTable.ASSET_PATH));
    public WorldMstTable Worlds { get; } = WorldMstTable.Decode(read(WorldMstTable.ASSET_PATH));

    /// <summary>The text of a setting; empty when it is missing.</summary>
    public string Setting(ConfigKey key) => Config.TryGetValue(key.toString(), out var row) ? row.Value : "";

    /// <summary>A setting that counts something: 0 when it is missing.</summary>
    public uint Number(ConfigKey key) => uint.TryParse(Setting(key), out var number) ? number : 0;
}
