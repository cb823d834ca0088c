/*
 * Wraps the record of the race about to start. Apart from Data the properties store nothing and
 * read the current record, so after Set the same object answers for the new one, while arrays
 * fetched earlier still belong to the old.
 */
namespace Common;

/// <summary>What waits on the course that is about to be raced.</summary>
public sealed class RaceStartDataWithMst(RaceStartData data)
{
    public RaceStartData Data { get; private set; } = data;

    public void Set(RaceStartData data) => Data = data;

    public uint CourseId => Data.course_id;
    public bool IsCrimsonRush => Data.is_crimson_flag != 0;
    public CourseEnemyData[] CourseEnemyDatas => Data.course_enemy_data;
    public CourseEnemyData[] CourseBossDatas => Data.boss_enemy_data;
    public CourseRivalData[] CourseRivalDatas => Data.course_rival_data;
    public ItemBoxData[] ItemBoxDatas => Data.item_box_data;
    public uint[] BuffEventIds => Data.buff_event_id_list;

    /// <summary>
    /// Looks only among CourseEnemyDatas, not among the bosses; of equal ids the first is found.
    /// </summary>
    public CourseEnemyData? GetEnemyData(uint enemyId) => Array.Find(CourseEnemyDatas, enemy => enemy.enemy_id == enemyId);
    public CourseRivalData? GetRivalData(uint charaId) => Array.Find(CourseRivalDatas, rival => rival.chara_id == charaId);
}
