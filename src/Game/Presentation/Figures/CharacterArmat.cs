namespace Velda;

/// <summary>A figure: a body and up to three accessories that are played, coloured, sorted and dressed as one.</summary>
public class CharacterArmat : CachableSceneComponent
{
    public const int SUB_ORDER_BODY = 5, SUB_ORDER_ACC_HEAD = 6, SUB_ORDER_ACC_BACK = 3, SUB_ORDER_ACC_HIP = 4;

    const string ShadowBone = "shadow";

    /// <summary>More than three flashes a second can bring on seizures: one that follows the last within this time is faint.</summary>
    const float SecondsBetweenFlashes = 0.35f, FaintFlash = 0.22f;

    readonly Dictionary<ARMAT_PARTS_TYPE, ArmatControllerSkeleton> mArmatPartsTable = [];
    Action? mKillFunc;
    int mSortOrder;
    Material? mChangeMaterial;
    double mLastFlash = double.NegativeInfinity;

    /// <summary>Tells the motion that has just ended from one that its callback started.</summary>
    int mMotionNumber;

    public Transform? ShadowBoneTrans { get; set; }
    public string SortingLayer { get; private set; } = "Default";
    public int SortOrder => Body?.SortOrder ?? 0;
    public int BaseSortOrder => Body?.BaseSortOrder ?? 0;
    public float EndMotionTime => Body?.GetEndTime() ?? 0f;
    public bool IsChangeMaterial => mChangeMaterial != null;

    public bool IsReady
    {
        get
        {
            foreach (var part in mArmatPartsTable.Values)
                if (part.IsRedy) return true;
            return false;
        }
    }

    public ArmatControllerSkeleton? Body => PartOf(ARMAT_PARTS_TYPE.BODY);

    public static int GetSubSortOrder(ARMAT_PARTS_TYPE type) => type switch
    {
        ARMAT_PARTS_TYPE.BODY => SUB_ORDER_BODY,
        ARMAT_PARTS_TYPE.ACC_HEAD => SUB_ORDER_ACC_HEAD,
        ARMAT_PARTS_TYPE.ACC_BACK => SUB_ORDER_ACC_BACK,
        ARMAT_PARTS_TYPE.ACC_HIP => SUB_ORDER_ACC_HIP,
        _ => 0,
    };

    public bool IsArmatParts(ARMAT_PARTS_TYPE type) => mArmatPartsTable.ContainsKey(type);

    /// <summary>A type keeps its first part.</summary>
    public void AddParts(ARMAT_PARTS_TYPE type, ArmatControllerSkeleton? parts)
    {
        if (parts == null || !mArmatPartsTable.TryAdd(type, parts)) return;
        parts.Transform.SetParent(Transform, keepWorld: false);
        parts.SetSortingLayerName(SortingLayer);
        parts.SetSortOrder(mSortOrder, GetSubSortOrder(type));
    }

    public SkeletonAnimation? GetMainSkeleton() => Body?.Animation;

    public void SetSortOrder(string sortingLayer) => SetSortOrder(mSortOrder, sortingLayer);

    public void SetSortOrder(int sortOder) => SetSortOrder(sortOder, SortingLayer);

    public void SetSortOrder(int sortOder, string sortingLayer)
    {
        (mSortOrder, SortingLayer) = (sortOder, sortingLayer);
        UpdateSortOrder();
    }

    public void UpdateSortOrder()
    {
        foreach (var part in mArmatPartsTable.Values)
        {
            part.SetSortingLayerName(SortingLayer);
            part.SetBaseSortOrder(mSortOrder);
        }
    }

    public void SetBaseOrderRate(int rate) => ForAll(rate, static (part, value) => part.BaseOrderRate = value);

    public void StopSwitch(bool flg) => ForAll(flg, static (part, stops) => part.AnimationSwitch(!stops));

    public void SetRenderer(bool flg) => ForAll(flg, static (part, shows) => part.SetActive(shows));

    public void SetTimeScale(float scale) => ForAll(scale, static (part, value) => part.SetTimeScale(value));

    public void SetWorldTimeScale(float scale) => ForAll(scale, static (part, value) => part.SetWorldTimeScale(value));

    public void AddShadowBoneFollower() => ShadowBoneTrans = AddBoneFollower(ShadowBone);

    public Transform AddBoneFollower(string slotName) => Body?.AddBoneFollower(slotName) ?? Transform;

    /// <param name="onCompleted">At the end of the motion; of a loop, at the end of each round.</param>
    /// <param name="onKilled">Once: after the motion's first end, or when another takes its place.</param>
    public void PlayBody(string name, bool isLoop, Action? onCompleted = null, Action? onKilled = null)
    {
        if (Body is not { } body) return;
        CallKilled();
        var number = ++mMotionNumber;
        mKillFunc = onKilled;
        body.Play(name, isLoop, lerp: true, null, () =>
        {
            onCompleted.Call();
            if (number == mMotionNumber) CallKilled();
        });
    }

    /// <summary>How a motion takes over from the last is written in the motion: the flag changes nothing.</summary>
    public void PlayBody(string name, bool isLoop, bool isLerp, Action? onCompleted = null, Action? onKilled = null) =>
        PlayBody(name, isLoop, onCompleted, onKilled);

    /// <summary>Goes over into another motion without losing step.</summary>
    public void ContinuePlayBody(string name, bool isLoop, Action? onCompleted = null, Action? onKilled = null)
    {
        if (Body is not { } body) return;
        var time = body.GetPlayTime();
        PlayBody(name, isLoop, onCompleted, onKilled);
        body.SetPlayTime(time);
    }

    public void CallKilled()
    {
        var killed = mKillFunc;
        mKillFunc = null;
        killed.Call();
    }

    public void RegistEventTrigger(string eventName, Action<MotionEvent> eventAction, Func<bool>? isExecFunc = null) =>
        Body?.SetEventTrigger(eventName, eventAction, isExecFunc);

    public void RemoveEventTrigger(string eventName) => Body?.RemoveEventTrigger(eventName);

    public void SetOnBecamVisibleFunc(Action<bool>? onBecamVisibleFunc) => Body?.SetOnBecamVisibleFunc(onBecamVisibleFunc);

    public void ChangeColor(ARMAT_PARTS_TYPE parts, Color col) => PartOf(parts)?.ChangeColor(col);

    /// <summary>All of the figure.</summary>
    public void ChangeColor(Color col) => ForAll(col, static (part, value) => part.ChangeColor(value));

    public void ChangeFillColor(ARMAT_PARTS_TYPE parts, Color col) => PartOf(parts)?.ChangeFillColor(col);

    public void SetFlash(ARMAT_PARTS_TYPE parts, bool enable) =>
        ChangeFillColor(parts, Color.White with { A = enable ? 0.65f * BeginFlash() : 0f });

    /// <summary>How bright the flash that begins now may be, from 0 to 1.</summary>
    public float BeginFlash()
    {
        var isAlone = Clock.RealNow - mLastFlash > SecondsBetweenFlashes;
        mLastFlash = Clock.RealNow;
        return isAlone ? 1f : FaintFlash;
    }

    public void ChangeSprite(ARMAT_PARTS_TYPE parts, string slot, Sprite? sprite) => PartOf(parts)?.ChangeSprite(sprite, slot);

    public void ResetSprite(ARMAT_PARTS_TYPE parts, string slot) => PartOf(parts)?.ResetSprite(slot);

    public void ChangeSkin(ARMAT_PARTS_TYPE parts, string skinName) => PartOf(parts)?.ChangeSkin(skinName);

    /// <summary>Gives a figure that is ready a material of its own, so that it can change while others of its kind don't.</summary>
    public void SetupChangeCostume()
    {
        if (!IsReady || IsChangeMaterial || Body is not { } body) return;
        mChangeMaterial = new Material(body.GetRendererMaterial());
        body.ChangeOriginalMaterial(body.GetBaseMaterialKey(), mChangeMaterial);
    }

    public void SetupChangeShader() => SetupChangeCostume();

    /// <param name="tex">None is the figure's own look.</param>
    public void ChangeCostume(Texture? tex) => mChangeMaterial?.MainTexture = tex ?? Body!.GetBaseMaterialKey().MainTexture;

    public void ChangeDefaultCostume() => ChangeCostume(null);

    public void ChangeShader(string shaderName)
    {
        if (Shader.Find(shaderName) is { } shader) mChangeMaterial?.Shader = shader;
    }

    protected override void OnDestroyed()
    {
        mArmatPartsTable.Clear();
        (mKillFunc, mChangeMaterial) = (null, null);
    }

    ArmatControllerSkeleton? PartOf(ARMAT_PARTS_TYPE type) => mArmatPartsTable.GetValueOrDefault(type);

    void ForAll<T>(T value, Action<ArmatControllerSkeleton, T> change)
    {
        foreach (var part in mArmatPartsTable.Values) change(part, value);
    }
}
