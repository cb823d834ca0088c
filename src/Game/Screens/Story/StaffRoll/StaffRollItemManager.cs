/*
 * Turns the staff roll's commands into items on the screen. A Begin method waits through After,
 * takes an object from the pool, fills it and hands it to the scroll manager, then calls onNext so
 * that the next command can run. Begin must come first, since nothing appears while mIsActive is
 * false. After Stop the calls still go through, only without pauses or items, so the list of
 * commands runs to its end.
 */
using static Velda.StaffRollSettings;

namespace Velda;

/// <summary>
/// Sets the items of the staff roll on their way, each after a pause. Once it is stopped, it shows nothing and waits for nothing.
/// </summary>
public class StaffRollItemManager : CSingletonSceneComponent<StaffRollItemManager>
{
    /// <summary>
    /// The values serve as pool keys and as indexes into mItems, so a new type needs its template
    /// at the same place: Title is 0, Sprite is 4.
    /// </summary>
    public enum ITEM_TYPE
    {
        Title, GroupName, Name, Line, Sprite, CloseBtn,
    }

    [SceneField] StaffRollSettings mSettings = null!;
    [SceneField] StaffRollScrollManager mScrollMgr = null!;

    /// <summary>A template for each type, in their order.</summary>
    [SceneField] SceneNode[] mItems = [];
    PoolSystem<StaffRollItemBase> mPoolSystem = null!;
    bool mIsActive;

    public Action? OnTapCloseBtn { get; set; }

    public void Begin() => mIsActive = true;

    public void Stop()
    {
        mScrollMgr.Stop();
        // A pause already running isn't cut short; when it ends, Send finds the flag down and only
        // calls onNext.
        mIsActive = false;
    }

    public void BeginTitle(float delayTime, Action onNext) =>
        Send<StaffRollItemTitle>(ITEM_TYPE.Title, delayTime, item => item.SetUI(mSettings.GetTextSetting(TEXT_TYPE.Title), null), onNext);

    public void BeginGroupName(float delayTime, uint groupId, Action onNext)
    {
        var name = GroupNameMstTable.FirstOrDefault(row => row.GroupId == groupId)?.Name ?? "";
        Send<StaffRollItemTitle>(ITEM_TYPE.GroupName, delayTime,
            item => item.SetUI(mSettings.GetTextSetting(TEXT_TYPE.GroupName), name), onNext);
    }

    public void BeginGroup(float delayTime, uint groupId, uint subGroupId, Action onNext)
    {
        var names = StaffNameMstTable.Instance.FindAll(row => row.GroupId == groupId && row.SubGroupId == subGroupId);
        var job = SubGroupNameMstTable.FirstOrDefault(row => row.GroupId == groupId && row.SubGroupId == subGroupId)?.JobTitle ?? "";
        var jobStyle = mSettings.GetTextSetting(TEXT_TYPE.JobName, groupId, subGroupId);
        var nameStyle = mSettings.GetTextSetting(TEXT_TYPE.Name, groupId, subGroupId);
        var steps = new SingleTask { ended => After(delayTime, ended) };
        foreach (var (index, row) in names.Index())
        {
            // The pause depends on the name before. For "A", "B\nC", "D" the waits after delayTime
            // are NameDelayTime, NameDelayTime and TwoLineNameDelayTime.
            var delay = index > 0 && names[index - 1].Name.Contains('\n') ? mSettings.TwoLineNameDelayTime : mSettings.NameDelayTime;
            steps.Add(ended => Send<StaffRollItemName>(ITEM_TYPE.Name, delay,
                item => item.SetUI(jobStyle, index == 0 ? job : "", nameStyle, row.Name), ended));
        }
        // A group without names still waits delayTime and goes on, but its job title isn't shown,
        // as that comes with the first name.
        steps.Play(onNext);
    }

    public void BeginLine(float delayTime, Action onNext) => Send<StaffRollItemBase>(ITEM_TYPE.Line, delayTime, null, onNext);

    public void BeginSprite(SpriteData data)
    {
        // Sprites have no pause before them and aren't registered with the scroll manager.
        if (mIsActive) GetPoolObject<StaffRollItemSprite>(ITEM_TYPE.Sprite).Begin(data);
    }

    /// <summary>
    /// OnTapCloseBtn is read when the button is filled, so it must be set by then. The stepTime
    /// pause follows the button's appearance and holds back only onNext.
    /// </summary>
    public void BeginCloseBtn(float delayTime, float stepTime, Action onNext) =>
        Send<StaffRollItemCloseBtn>(ITEM_TYPE.CloseBtn, delayTime, item => item.OnTap = OnTapCloseBtn, () => After(stepTime, onNext));

    protected override void OnWake()
    {
        base.OnWake();
        mPoolSystem = new(mScrollMgr.Transform);
        foreach (var (key, template) in mItems.Index()) mPoolSystem.RegistBaseObj(key, template);
    }

    void After(float seconds, Action next) => RoutineUtils.CallWaitForSeconds(this, mIsActive ? seconds : 0f, next);

    void Send<T>(ITEM_TYPE type, float delayTime, Action<T>? fill, Action onNext) where T : StaffRollItemBase => After(delayTime, () =>
    {
        // Checked again because Stop may have come during the pause. onNext is called in either
        // case, or the commands would hang.
        if (mIsActive)
        {
            var item = GetPoolObject<T>(type);
            fill?.Invoke(item);
            mScrollMgr.Regist(item.Transform);
        }
        onNext();
    });

    T GetPoolObject<T>(ITEM_TYPE type) where T : StaffRollItemBase
    {
        // The cast needs T to fit the template registered for the type. Scale and position are set
        // on each use, as a pooled object may still carry those of its last one.
        var item = (T)mPoolSystem.GetPoolObject((int)type)!;
        (item.Transform.LocalScale, item.Transform.LocalPosition) = (Vector3.One, new Vector3(mSettings.BeginPos, 0f));
        return item;
    }
}
