/*
 * Turns shares of the course into places on its bar. Normal enemies get a copied icon filed under
 * their spawn id, through which later moves and removal find it; the boss has one fixed icon
 * outside that list.
 */
namespace Velda.Race;

/// <summary>Marks on the course's bar where the enemies of the player's lane wait, and the boss.</summary>
public sealed class EnemyPositionUI : CachableSceneComponent
{
    readonly Dictionary<int, SceneNode> mNormalIconList = [];

    [SceneField] SceneNode mNormalIconBase = null!;
    [SceneField] SceneNode mBossIcon = null!;

    public enum ENEMY_TYPE { NORMAL, BOSS }

    public void CreateEnemyPositions(int spawnId, ENEMY_TYPE type, int id, float ratePos)
    {
        var icon = mBossIcon;
        if (type == ENEMY_TYPE.NORMAL)
        {
            icon = mNormalIconList[spawnId] = Instantiate(mNormalIconBase, Transform);
            icon.Name = $"normal_{id}";
        }
        icon.SetLocalPositionX(CourseBar.X(ratePos));
        icon.SetActive(true);
    }

    /// <summary>
    /// An id that is not in the list, such as the boss's, is ignored.
    /// </summary>
    public void UpdateEnemyPosition(int spawnId, float rate) =>
        mNormalIconList.GetValueOrDefault(spawnId)?.SetLocalPositionX(CourseBar.X(rate));

    /// <summary>
    /// Hides the icon but keeps its entry.
    /// </summary>
    public void RemoveEnemyPosition(int spawnId) => mNormalIconList.GetValueOrDefault(spawnId)?.SetActive(false);
}
