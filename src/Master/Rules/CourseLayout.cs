namespace Velda;

/// <summary>How many waves and boxes the server sends for a course. The course's sheet has a place for each.</summary>
public static class CourseLayout
{
    public const int GoalWaves = 6, BossWaves = 4, Boxes = 2;

    /// <param name="enemyKinds">The length of the course's list of enemies.</param>
    public static (int Waves, int Boxes) Of(int enemyKinds, bool hasBoss, bool isTutorial) =>
        isTutorial || enemyKinds == 0 ? (enemyKinds, 0) : (hasBoss ? BossWaves : GoalWaves, Boxes);
}
