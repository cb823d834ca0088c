/*
 * Answers lookups by id and works out which sounds, effects, skills and cards a race needs. The
 * lists are derived from the player, rival, enemy and box arrays, so those have to be filled
 * before anything is collected. Skills feed into effects: the effect list asks for the skill list
 * and adds what those skills show. Effect and skill ids pass through one filter at the end,
 * whereas cue sheet names are returned unfiltered and may repeat or be empty.
 */
namespace Velda.Race;

// Rows of the tables, null where there is none, and what has to be loaded before the start.
partial class RaceConfigDataManager
{
    /// <summary>
    /// These lookups need no instance, only the tables, so they also work while the manager is
    /// still being set up; the constructor of EnemySpawnData relies on that for a boss.
    /// </summary>
    public static CharaMst? GetCharaMst(uint id) => CharaMstTable.FindRow(id);
    public static EnemyMst? GetEnemyMst(uint id) => EnemyMstTable.FindRow(id);
    public static CharaCostumeMst? GetCostumeMst(uint id) => CharaCostumeMstTable.FindRow(id);
    public static CourseEnemyMst? GetCourseEnemyMst(uint id) => CourseEnemyMstTable.FindRow(id);
    public static EnemyAiMst? GetEnemyAiMst(uint id) => EnemyAiMstTable.FindRow(id);
    public static ArmatMst? GetArmatMst(uint id) => ArmatMstTable.FindRow(id);
    public static ActiveSkillMst? GetSkillMst(uint id) => ActiveSkillMstTable.FindRow(id);
    public static SkillEffectMst? GetSkillEffectMst(uint id) => SkillEffectMstTable.FindRow(id);
    public static EquipMst? GetEquipMst(uint id) => EquipMstTable.FindRow(id);
    public static WeaponCategoryMst? GetWeaponCategoryMst(WEAPON_TYPE type) => WeaponCategoryMstTable.FindRow(type);

    /// <summary>The item in a box of the course; 0 for none.</summary>
    public static uint GetBoxItemId(ItemBoxData box) =>
        DropItemMstTable.FindRow(box.drop_id) is { DropRewardType: REWARD_TYPE.ITEM } drop ? drop.DropDetailId : 0;

    /// <summary>
    /// Evaluated anew on each use, so it follows the current EnemySpawnArray. Several spawns of one
    /// enemy give a single row.
    /// </summary>
    IEnumerable<EnemyMst> Enemies => EnemySpawnArray.Select(static spawn => spawn.EnemyMst).Distinct();
    IEnumerable<EnemyAiMst> EnemyActions => Enemies.SelectMany(static enemy => enemy.ActionAiList).Select(GetEnemyAiMst).NotNull();

    /// <summary>
    /// The player's team comes first, then the rivals. Those without a character row are left out,
    /// so the count can be smaller than that of the two arrays.
    /// </summary>
    public IEnumerable<CharaMst> Runners => PlayerConfigureArray.Select(static player => player.CharaMst)
        .Concat(RivalConfigureArray.Select(static rival => rival.CharaMst)).NotNull();

    /// <summary>The sounds of a race, the voices of all who take part, and the music of a boss.</summary>
    public string[] GetUseCueSheets() =>
    [
        .. Runners.Select(static runner => runner.SoundPrefixName), .. Enemies.Select(static enemy => enemy.SoundPrefixName),
        "se_race", IsBossRace ? SoundDataKey.BGM_BOSS01.toString() : "",
    ];

    /// <summary>
    /// Sources may offer 0 for an effect that is not set, or the same id twice, since Existing
    /// removes both. Ailments are taken from the whole table, whoever takes part.
    /// </summary>
    public uint[] GetUseEffectList() => Existing(
    [
        mSettings.EnemyDeathEffectId, IsBossRace ? mSettings.BossDeathEffectId : 0,
        .. mSettings.GetPreLoadEffectArray(), .. mSettings.GetCommonEffectArray(),
        .. Runners.SelectMany(static runner => runner.AttackEffectId),
        .. Enemies.SelectMany(static IEnumerable<uint> (enemy) =>
            [.. enemy.AttackEffectId, .. enemy.AccompanyEffectId, enemy.WaitEffectId, enemy.DeadEffectId]),
        .. EnemyActions.Select(static action => action.ChargeEffectId),
        .. GetUseSkillList().SelectMany(static id => GetSkillMst(id)?.SkillProductionEffectId ?? []),
        .. AbnormalMstTable.Instance.SelectMany(static IEnumerable<uint> (ailment) => [ailment.HitEffectId, ailment.LoopEffectId]),
    ]);

    /// <summary>The skills beside those of the team's cards.</summary>
    public uint[] GetUseSkillList() => Existing(
    [
        .. EnemyActions.Select(static action => action.ExecutionSkillId),
        .. ItemBoxArray.Select(static box => ItemMstTable.FindRow(GetBoxItemId(box))?.ActiveSkillId ?? 0),
        .. RivalConfigureArray.SelectMany(static IEnumerable<uint> (rival) =>
            [rival.UseAttackSkillId, rival.UseSupportSkillId_1, rival.UseSupportSkillId_2]),
    ]);

    /// <summary>
    /// Runners without a card are skipped, so an index here need not match one in
    /// PlayerConfigureArray.
    /// </summary>
    public CardDataWithMst[] GetUseCardDataList() => [.. PlayerConfigureArray.Select(static player => player.CardDataWithMst).NotNull()];

    /// <summary>
    /// Id 0 means none and is dropped, then repeats are removed: 0, 7, 7, 9 becomes 7, 9.
    /// </summary>
    static uint[] Existing(uint[] ids) => [.. ids.Where(static id => id != 0).Distinct()];
}
