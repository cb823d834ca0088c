namespace Velda.Race;

/// <summary>An effect in the service of a skill; it switches itself off when it has played.</summary>
public sealed class ActiveSkilEffect : ActiveSkillVisual
{
    public void PlayStart() => GetOrAddComponent<EffectObject>().Play(Vector3.Zero, null);

    public void Stop() => Node.SetActive(false);
}

/// <summary>Plays the auras of those who use a skill, and the marks and bursts on those whom it strikes.</summary>
public sealed class ActiveSkillEffectManager : ActiveSkillPool<ActiveSkilEffect>
{
    const uint BuffEffectId = 22000007, DebuffEffectId = 22000008;

    /// <summary>The aura of each attribute.</summary>
    [SceneField] uint[] mAttributeEffectids = [22000001, 22000002, 22000003, 22000004, 22000005, 22000006];

    /// <summary>The highest that a skill has had: hits show in front of all users.</summary>
    int mHitEffectSortOrder;
    string mSortingLayerName = "Default";

    public static int CalcHitEffectSortOrder(int sortOrder, int laneId) => sortOrder + 1 - laneId;

    public void SetSortingLayerName(string layerName) => mSortingLayerName = layerName;

    public void SetSortOrder(int sortOrder) => mHitEffectSortOrder = Math.Max(mHitEffectSortOrder, sortOrder);

    public void PreLoad(Action onCompleted) =>
        MultiTask.Play(
            mAttributeEffectids.Concat([BuffEffectId, DebuffEffectId]).SelectTask(id => ended => PreLoad(id, ended)), onCompleted);

    public void PlayEffect(int uniqueId, uint activeSkillId, uint effectId, int sortOrder, Vector2 startPos, float scale)
    {
        SetSortOrder(sortOrder);
        Play(effectId, new SkillCast(0, uniqueId, 0, activeSkillId, mSortingLayerName, sortOrder, startPos), scale);
    }

    /// <param name="isLast">The blows before it follow each other quickly: at full size they would flicker.</param>
    public void PlayHitEffect(SkillTargetData target, ActiveSkillMst skill, bool isLast) =>
        PlayOn(target, skill.ActiveSkillId, skill.HitEffectId, isLast ? 1f : 0.6f);

    public void PlayTargetEffect(SkillTargetData target, ActiveSkillMst skill) =>
        PlayOn(target, skill.ActiveSkillId, skill.TargetEffectId, 1f);

    public void PlayAttributeEffect(ActiveSkillMst skill, ATTRIBUTE_TYPE attribute, SkillCast cast)
    {
        if (!skill.EnableAttributeEffect) return;
        var effectId = skill.GetAttributeEffectData()?.EffectType switch
        {
            EFFECT_TYPE.HEAL or EFFECT_TYPE.BUFF => BuffEffectId,
            EFFECT_TYPE.DEBUFF => DebuffEffectId,
            _ => mAttributeEffectids.ElementAtOrDefault((int)attribute),
        };
        Play(effectId, cast, 1f);
    }

    /// <summary>All that belongs to one fighter.</summary>
    public void Stop(int uniqueId)
    {
        foreach (var effect in mList)
            if (effect.UniqueId == uniqueId) effect.Stop();
    }

    void PlayOn(SkillTargetData target, uint activeSkillId, uint effectId, float scale) =>
        PlayEffect(
            target.UniqueId, activeSkillId, effectId, CalcHitEffectSortOrder(mHitEffectSortOrder, (int)target.LaneId),
            target.Position, scale);

    void Play(uint effectId, SkillCast cast, float scale) => Get(effectId, effect =>
    {
        if (effect == null) return;
        (effect.UniqueId, effect.ActiveSkillId) = (cast.UniqueId, cast.ActiveSkillId);
        effect.SetLocalPosition(cast.StartPos);
        effect.Transform.LocalScale = new Vector3(scale, scale, 1f);
        effect.SetSortOrder(cast.SortingLayerName, cast.SortOrder);
        effect.PlayStart();
    });
}

/// <summary>Keeps a part of an effect at one size on the screen while the camera zooms.</summary>
public sealed class ActiveSkillEffectSizeAdjust : CachableSceneComponent
{
    /// <summary>The size of the camera at which it has its own.</summary>
    [SceneField] float mDefaultSize = 5f;
    Camera? mCamera;

    protected override void OnEnabled() => mCamera = Camera.ThatShows(RaceLayers.Fighters);

    protected override void OnUpdate()
    {
        if (mCamera != null) Transform.LocalScale = new Vector3(new Vector2(mCamera.Size / mDefaultSize), 1f);
    }

    protected override void OnDisabled() => Transform.LocalScale = Vector3.One;
}
