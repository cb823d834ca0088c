/*
 * Fills the panel that describes one floor of the tower. SetUI is the way in: the floor list calls
 * it each time a floor is selected, and null hides the whole panel. It passes the floor on to
 * helpers for rewards, conditions and boss icon. The course is kept in mCourseData, which the
 * detail button reads only when clicked and which the boss icon's callback compares with its own
 * course.
 */
namespace Velda;

/// <summary>What a floor asks and gives. Once it is completed, the day's challenges take the place of its conditions.</summary>
public class TowerEventCourseInfo : SceneComponent
{
    [SceneField] RewardIcon[] mClearRewardIcon = [];
    [SceneField] SceneNode mGetRewardIcon = null!;
    [SceneField] SpriteWidget mConditionImage = null!;
    [SceneField] SpriteWidget mRecommendAttribute = null!;
    [SceneField] SpriteWidget mBossIcon = null!;
    [SceneField] Label[] mCondition = [];
    [SceneField] Label mFloor = null!;
    [SceneField] Label mPhantomPoint = null!;
    [SceneField] Label mEnemyLv = null!;
    [SceneField] Label mStaminaCost = null!;
    [SceneField] UIButtonEvent mDetailButton = null!;

    readonly LazyDialog<CourseDetailDialog> mCourseDetailDialog = new(CourseDetailDialog.DefaultBlueprintPath);
    /// <summary>
    /// Keeps the last floor's course when SetUI gets null, because that path returns before the
    /// assignment.
    /// </summary>
    CourseDataWithMst? mCourseData;

    public void SetUI(TowerData? floor)
    {
        Node.SetActive(floor != null);
        if (floor == null) return;
        var course = mCourseData = floor.CourseData;
        mFloor.SetText($"{floor.Number}F");
        mPhantomPoint.SetText(floor.Detail.PhantomPoint);
        mEnemyLv.SetText(course.EnemyAverageLevel);
        mStaminaCost.SetText(course.Cost);
        mRecommendAttribute.SetSpriteName(course.AdvAttributeType.ToSpriteName());
        SetClearRewardIcon(course, floor.IsComplete);
        SetCondition(floor);
        SetBossIcon(course);
    }

    protected override void OnWake() => mDetailButton.OnClick(() => mCourseDetailDialog.Use(this, dialog => dialog.Open(mCourseData)));

    void SetClearRewardIcon(CourseDataWithMst course, bool isClear)
    {
        mGetRewardIcon.SetActive(isClear);
        // The icons set the pace, not the rewards: an icon without a reward is hidden, and rewards
        // beyond the last icon are not shown.
        foreach (var (index, icon) in mClearRewardIcon.Index())
        {
            var reward = course.MissonRewardList.ElementAtOrDefault(index);
            icon.Node.SetActive(reward != null);
            if (reward == null) continue;
            var (type, id) = (reward.CourseRewardType, reward.CourseRewardDetailId);
            icon.SetIcon(type, id, reward.CourseRewardAmount, () => DetailDialog.OpenSmartly(type, id, 1), null, () =>
            {
                icon.SetGrayout(isClear);
                icon.SetRarityEffect(icon.GetRarity(), !isClear);
            });
        }
    }

    void SetCondition(TowerData floor)
    {
        mConditionImage.SetSpriteName(floor.IsComplete ? "event_tower_info_challenge" : "event_tower_info_condition");
        string?[] lines = floor.IsComplete
            ? [.. floor.Detail.ChallengeBonusIdList.Select(TowerEventUtil.ChallengeBonusMissionDetail)]
            : [.. floor.CourseData.MissonList.Select(static mission => mission?.MissionDetail)];
        // Lines and labels are paired by position. With two lines and three labels, the third
        // label gets null.
        foreach (var (index, label) in mCondition.Index())
        {
            label.SetText(lines.ElementAtOrDefault(index));
            label.SetActive(label.Text != "");
        }
    }

    void SetBossIcon(CourseDataWithMst course)
    {
        // Hidden at first, so that a floor without a boss, or without a usable icon, doesn't keep
        // the icon of the floor before.
        mBossIcon.SetActive(false);
        if (!course.StayBoss) return;
        // The course's own symbol is tried first, then its enemies from the last to the first.
        // Enemies A, B, A give the order symbol, B, A. The first with both names wins; if there is
        // none, the default tuple leaves atlas null.
        var (atlas, sprite) = course.EnemyList.Distinct().Reverse()
            .Select(static enemy => (Atlas: enemy.IconAtlasName, Sprite: enemy.IconSpriteName))
            .Prepend((Atlas: course.SymbolImageAtlasName, Sprite: course.SymbolImageSpriteName))
            .FirstOrDefault(static icon => icon.Atlas != "" && icon.Sprite != "");
        // The callback may run after another floor has been chosen. The comparison then keeps this
        // floor's boss from appearing on the other.
        if (atlas != null) mBossIcon.SetAtlasSprite(atlas, sprite, snap: false, () => mBossIcon.SetActive(course == mCourseData));
    }
}
