/*
 * Searches the master tables for the courses and expeditions that field an enemy or give a thing.
 * An enemy is followed in two steps, to its rows and from each row to the courses that list it.
 * Recipes have a table of their own, while other things are sought among the drops and rewards of
 * each course. When nothing matches, the result is empty, not null.
 */
namespace Velda;

/// <summary>Where enemies are met and things are won, by the design tables. Ids come in the order of their rows.</summary>
public static class TransitionSearch
{
    /// <summary>A course comes once for each of its rows that fields the enemy.</summary>
    public static uint[] SearchCourseFromEnemy(uint enemyId) =>
    [
        .. CourseEnemyMstTable.Instance.Where(row => row.EnemyId == enemyId)
            .SelectMany(static row => GetCourseListFromCourseEnemy(row.CourseEnemyId)),
    ];

    /// <summary>Only courses that count for challenges.</summary>
    public static List<uint> GetCourseListFromCourseEnemy(uint courseEnemyId) =>
    [
        .. CourseMstTable.Instance
            .Where(course => course.ChallengeBoolean == 1)
            .Where(course => course.CourseEnemyIdList.Contains(courseEnemyId) || course.BossEnemyIdList.Contains(courseEnemyId))
            .Select(static course => course.CourseId),
    ];

    /// <summary>
    /// For other things than recipes, Except takes out the tutorial courses and, as a set
    /// operation, repeated ids too.
    /// </summary>
    public static uint[] SearchCourseFromItem(REWARD_TYPE rewardType, uint detailId) => rewardType == REWARD_TYPE.RECIPE
        ? [.. CourseRecipeMstTable.Instance.Where(row => Drops(row, detailId)).Select(static row => row.CourseId)]
        : [.. CourseMstTable.Instance.Select(static course => course.CourseId)
            .Except(TutorialRaceMstTable.Instance.Select(static race => race.CourseId))
            .Where(courseId => Yields(new(new CourseData { course_id = courseId }), rewardType, detailId))];

    /// <summary>
    /// An expedition with two matching rows comes twice.
    /// </summary>
    public static uint[] SearchExpeditionFromItem(REWARD_TYPE rewardType, uint detailId) =>
    [
        .. ExpeditionRewardMstTable.Instance.Where(row => row.RewardType == rewardType && row.DetailId == detailId)
            .Select(static row => row.ExpeditionId),
    ];

    /// <summary>
    /// The lot stands at the same index as the recipe. With ids 7 and 9 and lots 0 and 50, recipe 9
    /// drops and 7 does not. A recipe that is not listed has index -1, for which ElementAtOrDefault
    /// gives 0.
    /// </summary>
    static bool Drops(CourseRecipeMst row, uint recipeId) => row.DropLot.ElementAtOrDefault(Array.IndexOf(row.RecipeIdList, recipeId)) != 0;

    static bool Yields(CourseDataWithMst course, REWARD_TYPE rewardType, uint detailId) =>
        course.DropItemList.Any(row => row.DropRewardType == rewardType && row.DropDetailId == detailId)
        || course.CourseRewardList.Any(row => row.CourseRewardType == rewardType && row.CourseRewardDetailId == detailId);
}
