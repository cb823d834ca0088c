/*
 * Builds the scrolling tower and keeps track of the selected floor. The rows run from the top
 * down: first the empty segments, then the floors in the order of the list given. A tap on a row
 * leads to Select, which fills all existing rows again, so that the old selection loses its mark,
 * and then reports the floor through OnTapCourse. That callback must be set before CreateScrollUI,
 * which calls Select at once.
 */
namespace Velda;

/// <summary>The tower as a list of floors, of which one is chosen. Above the last it goes on into the clouds.</summary>
public class TowerEventCourseList : SceneComponent
{
    /// <summary>
    /// Rows above the highest floor. The floor at position i of the list stands in row i + 2.
    /// </summary>
    const int EmptySegments = 2;

    public class ScrollUI : MultilineScrollUI<TowerEventCourseItem>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] TowerEventScrollManager mScrollMgr = null!;
    [SceneField] TowerEventSettings mSettings = new();

    List<TowerData> mFloors = [];

    public Action<TowerData?> OnTapCourse { get; set; } = null!;
    public TowerData? Selected { get; private set; }
    public bool IsCompCreateCourseList => mScrollUI.List.Count > 0;

    /// <summary>The first time it moves to the chosen floor; later it stays where it is.</summary>
    public void CreateScrollUI(List<TowerData> floors, TowerData? chosen, Action onComp)
    {
        mFloors = floors;
        Select(chosen);
        // Select has already filled the existing rows from the new list. Their number stays as it
        // was first created.
        if (IsCompCreateCourseList)
        {
            onComp();
            return;
        }
        mScrollUI.mInitializedItem = data => Fill(data.mValue, data.mIndex);
        mScrollUI.ClearAndCreate(floors.Count + EmptySegments, () =>
        {
            // Row of the chosen floor, less the floors to be seen above it. With position 4 and
            // FloorsAbove at 2 this is 4 + 2 - 2 = 4, while the floor itself is in row 6.
            mScrollUI.MoveToRow(floors.IndexOf(chosen!) + EmptySegments - mSettings.FloorsAbove);
            // Follow adds a handler to the view on each call, so it belongs to the first creation
            // only. It also needs the finished view and item size, hence its place in the
            // callback.
            mScrollMgr.Follow(mScrollUI.UIScrollView!, floors.Count + EmptySegments, mScrollUI.ItemSize, mSettings.BgScrollSpeed);
            onComp();
        });
    }

    void Select(TowerData? floor)
    {
        Selected = floor;
        foreach (var item in mScrollUI.List) Fill(item, item.Index);
        OnTapCourse(floor);
    }

    void Fill(TowerEventCourseItem item, int index)
    {
        // Rows 0 and 1 give a negative position, for which ElementAtOrDefault returns null. They
        // become empty, and only row 0 gets the clouds.
        if (mFloors.ElementAtOrDefault(index - EmptySegments) is { } floor) item.SetUI(floor, floor == Selected, Select);
        else item.SetEmpty(isMaxFloor: index == 0);
    }
}

/// <summary>How the tower stands and moves.</summary>
public class TowerEventSettings
{
    /// <summary>So many show above the floor at which it opens.</summary>
    [SceneField] public int FloorsAbove = 2;

    /// <summary>The share of the tower's movement by which the sky follows.</summary>
    [SceneField] public float BgScrollSpeed = 0.35f;
}

/// <summary>A storey of the tower.</summary>
public class TowerEventCourseItem : ScrollItemBehaviour
{
    const uint Looks = 3;

    static readonly Color s_closed = ConvertUtils.ToRGBA(0x77749AFF);

    [SceneField] SpriteWidget mImage = null!;
    [SceneField] SceneNode mSelectedObj = null!;
    [SceneField] SceneNode mTopCloudObj = null!;
    [SceneField] SceneNode mFloorObj = null!;
    [SceneField] SceneNode mNewIcon = null!;
    [SceneField] SceneNode mClearIcon = null!;
    [SceneField] SceneNode mLockIcon = null!;
    [SceneField] Label mFloorText = null!;
    [SceneField] UIButtonEvent mButton = null!;

    Action? mOnTap;

    public void SetUI(TowerData floor, bool isSelected, Action<TowerData> onTap)
    {
        mOnTap = () => onTap(floor);
        // The ground floor has a picture of its own; the others take turns. Floors 2, 3, 4 and 5
        // get the numbers 0, 1, 2 and 0.
        var look = floor.Number == 1 ? "tower_base" : $"tower_floor_{(floor.Number + 1) % Looks}";
        // A closed floor is lit as well while it is selected, but keeps its lock.
        Show(isSelected ? $"{look}_selected" : look, floor.IsOpen || isSelected, isFloor: true, hasClouds: false);
        mSelectedObj.SetActive(isSelected);
        mNewIcon.SetActive(floor.IsOpen && floor.CourseData.QuestStatus == QUEST_STATUS.NEW_RACE);
        mClearIcon.SetActive(floor.IsOpen && floor.IsComplete);
        mLockIcon.SetActive(!floor.IsOpen);
        mFloorText.SetText($"{floor.Number}F");
    }

    public void SetEmpty(bool isMaxFloor) => Show("tower_floor_2", isLit: false, isFloor: false, isMaxFloor);

    protected override void OnWake() => mButton.OnClick(() => mOnTap.Call());

    void Show(string spriteName, bool isLit, bool isFloor, bool hasClouds)
    {
        mImage.SetSpriteName(spriteName);
        mImage.Color = isLit ? Color.White : s_closed;
        mFloorObj.SetActive(isFloor);
        mTopCloudObj.SetActive(hasClouds);
    }
}
