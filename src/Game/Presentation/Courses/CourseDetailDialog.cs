/*
 * Shows a course's missions, rewards and enemies, and leads from there to further details. Open
 * prepares both lists before the dialog opens; OpenedEvent creates the cells from their counts,
 * and ClosedEvent removes them. The cells look up their entry by index at the time they are
 * filled. A tapped reward opens its detail directly, while a tapped enemy goes back through
 * OpenEnemy to a dialog held by this one.
 */
namespace Velda;

/// <summary>
/// What a course holds: its missions, what can be won there, and its enemies. Rewards and enemies open details of their own.
/// </summary>
public class CourseDetailDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/Course/CourseDetailDialog.blueprint";

    /// <summary>
    /// Added to this dialog's sorting order for reward details, so that they lie in front: a panel
    /// at 20 opens them at 30.
    /// </summary>
    const int OrderAbove = 10;

    public class DropItemScroll : MultilineScrollUI<CourseDetailDialogDropItem>;
    public class EnemyScroll : MultilineScrollUI<CourseDetailDialogEnemy>;

    [SceneField] QuestResultUIMission[] m_QuestMissons = [];
    [SceneField] DropItemScroll m_DropItemScroll = new();
    [SceneField] EnemyScroll m_EnemyScroll = new();
    [SceneField] UIButtonEvent m_CloseButton = null!;

    readonly LazyDialog<EnemyDetailDialog> m_EnemyDetailDialog = new(EnemyDetailDialog.DefaultBlueprintPath);
    List<(REWARD_TYPE Type, uint Id)> m_DropItemDataList = [];
    List<EnemyMst> m_EnemyDataList = [];

    /// <summary>The rewards of a clear, the enemies' drops and the recipes, each once. Gold goes without saying.</summary>
    public static List<(REWARD_TYPE Type, uint Id)> ListRewards(CourseDataWithMst course) =>
    [
        .. course.CourseRewardList.Select(static row => (Type: row.CourseRewardType, Id: row.CourseRewardDetailId))
            .Union(course.DropItemList.Select(static row => (Type: row.DropRewardType, Id: row.DropDetailId)))
            .Where(static reward => reward.Type != REWARD_TYPE.MONEY),
        .. course.RecipeList.Select(static row => (REWARD_TYPE.RECIPE, row.RecipeId)).Distinct(),
    ];

    public void Open(CourseDataWithMst? data)
    {
        if (data == null) return;
        // Both lists must be ready before Open, because OpenedEvent takes the number of cells from
        // them.
        m_DropItemDataList = ListRewards(data);
        // An enemy that occurs several times is listed once, at its first place: ids 5, 8, 5 give
        // 5, 8.
        m_EnemyDataList = [.. data.EnemyList.DistinctBy(static enemy => enemy.EnemyId)];
        Title = data.CourseName;
        Open();
        foreach (var (index, row) in m_QuestMissons.Index())
        {
            // A row needs both a mission and its reward at the same index. With three missions and
            // two rewards, the third row is hidden.
            row.SetActive(data.MissonList.ElementAtOrDefault(index) != null && data.MissonRewardList.ElementAtOrDefault(index) != null);
            row.Init(data, index);
        }
    }

    protected override void SetUp()
    {
        m_CloseButton.OnClick(() => Close());
        // The handlers read the list fields when a cell is filled, so wiring them once serves each
        // later course. The sorting order is also read then, not during set-up.
        m_DropItemScroll.mInitializedItem = data => data.mValue.Setup(m_DropItemDataList[data.mIndex], GetPanel!.SortingOrder + OrderAbove);
        m_EnemyScroll.mInitializedItem = data => data.mValue.Setup(m_EnemyDataList[data.mIndex], OpenEnemy);
    }

    protected override void OpenedEvent()
    {
        m_DropItemScroll.ClearAndCreate(m_DropItemDataList.Count);
        m_EnemyScroll.ClearAndCreate(m_EnemyDataList.Count);
    }

    protected override void ClosedEvent()
    {
        // The cells go when the dialog closes, and the next opening builds them from its own
        // lists.
        m_DropItemScroll.Clear(null);
        m_EnemyScroll.Clear(null);
    }

    void OpenEnemy(EnemyMst enemy) => m_EnemyDetailDialog.Use(this, dialog => dialog.Open(enemy));
}

/// <summary>Something that can be won on a course.</summary>
public class CourseDetailDialogDropItem : ScrollItemBehaviour
{
    [SceneField] RewardIcon m_Icon = null!;

    /// <param name="detailOrder">The sorting order of the detail that a tap opens.</param>
    public void Setup((REWARD_TYPE Type, uint Id) reward, int detailOrder) =>
        m_Icon.SetIcon(reward.Type, reward.Id, 0, () => DetailDialog.OpenSmartly(reward.Type, reward.Id, 0, null, detailOrder), null, null);
}

/// <summary>An enemy of a course.</summary>
public class CourseDetailDialogEnemy : ScrollItemBehaviour
{
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    Action? m_OnClick;

    public void Setup(EnemyMst mst, Action<EnemyMst> onClick)
    {
        // Only the stored action changes with the enemy. The button is wired once in OnWake and
        // calls whichever action is current.
        m_OnClick = () => onClick(mst);
        // Hidden until the new sprite is set, so that a reused cell does not show the former enemy
        // meanwhile.
        m_Icon.SetActive(false);
        m_Icon.SetAtlasSprite(mst.IconAtlasName, mst.IconSpriteName, snap: false, () => m_Icon.SetActive(true));
    }

    protected override void OnWake() => m_Button.OnClick(() => m_OnClick.Call());
}
