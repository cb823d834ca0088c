namespace Velda.SkillManagerTest;

/// <summary>Names a place on the stage of the skill test, for figures and for the skills' targets.</summary>
public enum UNIQUE_ID { None, Slayer, Rival1, Rival2, Rival3, Enemy1, Enemy2 }

/// <summary>A place on the stage, and who stands there.</summary>
public class CharaArmatSetting
{
    [SceneField] public UNIQUE_ID mUniqueId;
    [SceneField] public uint mLaneId;
    [SceneField] public int mSortOrder;

    /// <summary>A character's or an enemy's.</summary>
    [SceneField] public uint mCharaId;
    [SceneField] public Vector2 mStartPos;
    [SceneField] public bool mIsEnemy;
}

/// <summary>A figure on the stage.</summary>
public sealed record SkillCheckCharaArmatData(CharacterArmat Armat)
{
    public Transform Transform => Armat.Transform;
    public bool IsNullAnim => string.IsNullOrWhiteSpace(Motion);
    public bool IsWait => Motion == CheckFigures.Idle;

    string? Motion => Armat.GetMainSkeleton()?.MotionName;

    public void DestroySceneNode() => SceneObject.Destroy(Armat.Node);
}

/// <summary>Builds the figures of the skill test and moves them. What is asked of a place without a figure isn't done.</summary>
public class SkillCheckCharaArmatDataMgr : CachableSceneComponent
{
    readonly Dictionary<UNIQUE_ID, SkillCheckCharaArmatData> mArmatTable = [];

    [SceneField("scale")] float ARMAT_SCALE = 0.4f;
    [SceneField] CharacterArmatManager mArmatManager = null!;

    /// <summary>Lifts the figures above the shade of a special skill.</summary>
    [SceneField] int mAddSortOrder = 2100;

    public void Create(IEnumerable<CharaArmatSetting> settings, Action onCompleted)
    {
        var steps = new SingleTask();
        foreach (var setting in settings) steps.Add(ended => Create(setting, ended));
        steps.Play(onCompleted);
    }

    /// <summary>Only the slayer and the first enemy can be replaced.</summary>
    public void Create(CharaArmatSetting setting, Action onCompleted)
    {
        var id = setting.mUniqueId;
        if (id is UNIQUE_ID.Slayer or UNIQUE_ID.Enemy1 && mArmatTable.Remove(id, out var old)) old.DestroySceneNode();
        if (mArmatTable.ContainsKey(id)) onCompleted();
        else mArmatManager.Stand(setting.mCharaId, setting.mIsEnemy, setting.mSortOrder, figure =>
        {
            figure.Node.Name = $"{(int)id}";
            figure.Transform.LocalPosition = new(setting.mStartPos, 0f);
            figure.Transform.LocalScale *= ARMAT_SCALE * ScreenSize.ASPECT_OFFSET;
            mArmatTable[id] = new(figure);
            onCompleted();
        });
    }

    public bool IsWait(UNIQUE_ID id) => mArmatTable.GetValueOrDefault(id) is { IsWait: true };
    public bool IsNullAnim(UNIQUE_ID id) => mArmatTable.GetValueOrDefault(id) is { IsNullAnim: true };
    public Transform GetTransform(UNIQUE_ID id) => mArmatTable[id].Transform;
    public int GetSortOrder(UNIQUE_ID id) => mArmatTable[id].Armat.SortOrder;
    public Vector2 GetCharaPos(UNIQUE_ID id) => GetTransform(id).LocalPosition.AsVector2();
    public Vector2 GetCharaShadowPos(UNIQUE_ID id) => Of(id)!.ShadowBoneTrans?.Position.AsVector2() ?? GetCharaPos(id);

    public void SetSortOrder(UNIQUE_ID id, int amount)
    {
        if (Of(id) is { } figure) figure.SetSortOrder(figure.BaseSortOrder + amount);
    }

    public void SetCutInSortOrder() => Lift(mAddSortOrder, "Front");
    public void RevertSortOrder() => Lift(-mAddSortOrder, "Character");

    /// <summary>Any skill can be given to anybody: a motion that the figure lacks is over at once.</summary>
    public void PlayMotion(UNIQUE_ID id, string name, bool isLoop, Action? onCompleted)
    {
        if (string.IsNullOrWhiteSpace(name)) return;
        if (Of(id) is { } figure && figure.GetMainSkeleton()!.HasMotion(name)) figure.PlayBody(name, isLoop, onCompleted);
        else onCompleted.Call();
    }

    public void PlayIdleMotion(UNIQUE_ID id) => PlayMotion(id, CheckFigures.Idle, isLoop: true, null);
    public void PlayDamageMotion(UNIQUE_ID id) => React(id, "damage01");
    public void PlayDamage3Motion(UNIQUE_ID id) => React(id, "damage03");
    public void PlayDeathMotion(UNIQUE_ID id) => React(id, "death");

    public void RegisterEvent(UNIQUE_ID id, string eventName, Action action) => Of(id)?.RegistEventTrigger(eventName, _ => action());
    public void RemoveEvent(UNIQUE_ID id, string eventName) => Of(id)?.RemoveEventTrigger(eventName);
    public void SetTimeScale(UNIQUE_ID id, float scale) => Of(id)?.SetTimeScale(scale);

    /// <summary>One that is hidden still moves: its motions set off its skills.</summary>
    public void SetActive(UNIQUE_ID id, bool isActive) => Of(id)?.ChangeColor(isActive ? Color.White : default);

    /// <summary>Freezes all but one.</summary>
    public void Pause(UNIQUE_ID moving)
    {
        foreach (var (id, data) in mArmatTable) data.Armat.StopSwitch(id != moving);
    }

    public void Resume(UNIQUE_ID id) => Of(id)?.StopSwitch(false);
    public void ResumeAll() => mArmatTable.Keys.ForEach(Resume);

    CharacterArmat? Of(UNIQUE_ID id) => mArmatTable.GetValueOrDefault(id)?.Armat;

    void React(UNIQUE_ID id, string motion) => PlayMotion(id, motion, isLoop: false, () => PlayIdleMotion(id));

    void Lift(int amount, string sortingLayer)
    {
        foreach (var (id, data) in mArmatTable)
        {
            SetSortOrder(id, amount);
            data.Armat.SetSortOrder(sortingLayer);
        }
    }
}
