namespace Velda.Race;

/// <summary>One use of a skill: by whom, aimed along which lane, from where, and drawn at which depth.</summary>
/// <param name="CharaId">A character's or an enemy's, for the voice.</param>
public readonly record struct SkillCast(
    uint CharaId, int UniqueId, uint LaneId, uint ActiveSkillId, string SortingLayerName, int SortOrder, Vector2 StartPos)
{
    public ActiveSkillMst Skill => ActiveSkillMstTable.Require(ActiveSkillId);
}

/// <summary>
/// Turns skills into what happens on the field. It knows fighters only by their ids, and acts on them through its events.
/// </summary>
public sealed partial class ActiveSkillManager : CachableSceneComponent
{
    [SceneField] string mSortingLayerName = "Default";
    [SceneField] ActiveSkillObjectManager mObjectManager = null!;
    [SceneField] ActiveSkillEffectManager mEffectManager = null!;
    [SceneField] ActiveSkillCameraManager mCameraManager = null!;
    [SceneField] ActiveSkillCollisionManager mCollisionManager = null!;
    [SceneField] ActiveSkillCutIn? mCutIn;

    /// <summary>The special skill that has the stage; 0 for none.</summary>
    uint mCutInActiveSkillId;
    float mTimeScale = 1f;

    public delegate void SkillHit(int uniqueId, int targetUniqueId, SkillEffectData effect, bool isLast);

    /// <summary>A fighter is to play a motion.</summary>
    public event Action<int, string>? mChangedMotion;
    public event Action<float>? mChangedTimeScale;

    /// <summary>A special skill is over: its user, and its id.</summary>
    public event Action<int, uint>? mCompleted;

    /// <summary>A special skill has chosen its targets.</summary>
    public event Action<int[]>? mHitTarget;
    public event SkillHit? mHit;

    /// <summary>A user pays for his skill with health.</summary>
    public event Action<int, SkillEffectData, bool>? mOnSelfDamage;

    /// <summary>Against a boss, skills reach at any distance.</summary>
    public bool IsBossMode { get; private set; }

    public void ChangeActiveSkillMode(bool isBossMode) => IsBossMode = isBossMode;

    public void PreLoad(IEnumerable<CardDataWithMst> cards, Action onCompleted) => new MultiTask
    {
        ended => PreLoad(cards.SelectMany(static card => card.ActiveSkillIdsSV), ended),
        mEffectManager.PreLoad,
        mCutIn == null ? [] : cards.SelectTask(card => ended => mCutIn.PreLoad(card, ended)),
    }.Play(onCompleted);

    public void PreLoad(IEnumerable<uint> activeSkillIds, Action onCompleted)
    {
        var loads = new MultiTask();
        foreach (var skill in activeSkillIds.Distinct().Select(ActiveSkillMstTable.FindRow).OfType<ActiveSkillMst>())
        {
            loads.Add(ended => mObjectManager.PreLoad(skill.IsSpecialSkill ? skill.SubEffectId : skill.MainEffectId, ended));
            foreach (var id in (uint[])[skill.IsSpecialSkill ? 0 : skill.SubEffectId, skill.HitEffectId, skill.TargetEffectId])
                loads.Add(ended => mEffectManager.PreLoad(id, ended));
        }
        loads.Play(onCompleted);
    }

    public void RegisterTarget(int uniqueId, uint laneId, Transform transform, CHARA_SIZE_TYPE sizeType, bool isEnemy) =>
        mCollisionManager.AddTarget(uniqueId, laneId, transform, sizeType, isEnemy);

    public void RemoveTarget(int uniqueId) => mCollisionManager.RemoveTarget(uniqueId);

    /// <summary>A common skill winds up; its motion says when <see cref="PlaySkill"/> is due.</summary>
    public void ReadySkill(SkillCast cast, float scale)
    {
        var skill = cast.Skill;
        mEffectManager.PlayAttributeEffect(skill, skill.AttributeType, cast);
        mEffectManager.PlayEffect(cast.UniqueId, cast.ActiveSkillId, skill.SubEffectId, cast.SortOrder, cast.StartPos, scale);
        if (string.IsNullOrWhiteSpace(skill.CommonMotionName)) PlaySkill(cast);
        mChangedMotion?.Invoke(cast.UniqueId, skill.CommonMotionName);
        PlayCharaSound(cast.CharaId, isForce: false, skill.CueNames);
        PlayActiveSkillSe(skill.SeCueName.FirstOrDefault());
        SoundDataKey.SE1072.Play();
    }

    public void PlaySkill(SkillCast cast, ArmatMotionEventType step = ArmatMotionEventType.MainSkill)
    {
        var skill = cast.Skill;
        if (step == ArmatMotionEventType.SubSkill) OnForceHit(cast, skill.GetSubSkillEffectDatas(), isIgnoreRange: false);
        else if (skill.GetFirstSkillEffectData(null) is not { } first) return;
        else if (!first.IsAllTargetType && (first.EffectType == EFFECT_TYPE.ATTACK || skill.MainEffectId != 0)) Launch(cast, first);
        else OnForceHit(cast, skill.SkillEffectDatas, IsBossMode);
    }

    /// <summary>The rivals whom an item would strike.</summary>
    public SkillTargetData[] GetRaceItemTarget(BattleParameter battleParam, SkillCast cast) =>
        cast.Skill.GetFirstSkillEffectData(battleParam) is { } effect && IsAimedAtRivals(cast, effect)
            ? Search(cast, effect, isIgnoreRange: false) : [];

    public void PlayRaceItemSkill(SkillCast cast) =>
        OnForceHit(cast, cast.Skill.SkillEffectDatas.Where(effect => IsAimedAtRivals(cast, effect)), isIgnoreRange: false);

    public void Pause()
    {
        mObjectManager.Pause();
        mEffectManager.Pause();
        mCameraManager.Pause();
        mCutIn?.Pause();
    }

    /// <summary>While a special skill plays, everything else stays frozen.</summary>
    public void Resume()
    {
        SetTimeScale();
        mCameraManager.Resume();
        mCutIn?.Resume();
    }

    /// <summary>Ends the effects that belong to a fighter.</summary>
    public void Stop(int uniqueId) => mEffectManager.Stop(uniqueId);

    protected override void OnWake()
    {
        mEffectManager.SetSortingLayerName(mSortingLayerName);
        mCollisionManager.mCollisionEnter = OnCollision;
    }

    static void PlayCharaSound(uint charaId, bool isForce, string[] cueNames)
    {
        var prefix = CharaMstTable.FindRow(charaId)?.SoundPrefixName ?? EnemyMstTable.FindRow(charaId)?.SoundPrefixName;
        if (cueNames.Length > 0 && !string.IsNullOrEmpty(prefix))
            MwSoundManager.PlayCharaSound(prefix, RandomUtils.Random(cueNames), isLoop: false, isForce);
    }

    static void PlayActiveSkillSe(string? cueName)
    {
        if (!string.IsNullOrEmpty(cueName)) MwSoundManager.PlaySound(cueName);
    }

    void SetTimeScale()
    {
        mObjectManager.Resume(mTimeScale, mCutInActiveSkillId);
        mEffectManager.Resume(mTimeScale, mCutInActiveSkillId);
    }

    bool IsAimedAtRivals(SkillCast cast, SkillEffectData effect) => effect.IsRivalTarget && !mCollisionManager.IsEnemyAttack(cast.UniqueId);

    SkillTargetData[] Search(SkillCast cast, SkillEffectData effect, bool isIgnoreRange) =>
        mCollisionManager.GetTargetDatas(cast.UniqueId, cast.LaneId, effect, cast.StartPos, isIgnoreRange);

    /// <summary>What a runner aims at a rival appears where the rival is.</summary>
    void Launch(SkillCast cast, SkillEffectData effect)
    {
        if (IsAimedAtRivals(cast, effect))
        {
            if (Search(cast, effect, isIgnoreRange: false) is not [var rival, ..]) return;
            cast = cast with { LaneId = rival.LaneId, StartPos = rival.Position };
        }
        mObjectManager.PlayCommonSkill(cast.Skill, cast, mCollisionManager.RegisterActiveSkillObject);
    }

    void OnCollision(ActiveSkillObject body, SkillTargetData target)
    {
        var skill = ActiveSkillMstTable.Require(body.ActiveSkillId);
        mEffectManager.PlayHitEffect(target, skill, isLast: true);
        foreach (var effect in skill.SkillEffectDatas) mHit?.Invoke(body.UniqueId, target.UniqueId, effect, isLast: true);
        body.Deactivate();
        if (skill.IsSpecialSkill) mCameraManager.PlayHitMove(body.HitCameraSettings);
    }

    /// <summary>Strikes at once all whom each effect reaches.</summary>
    void OnForceHit(SkillCast cast, IEnumerable<SkillEffectData> effects, bool isIgnoreRange, bool isPlayHitEffect = true)
    {
        foreach (var effect in effects)
            foreach (var target in Search(cast, effect, isIgnoreRange)) OnHit(cast, target, effect, isLast: true, isPlayHitEffect);
    }

    void OnHit(SkillCast cast, SkillTargetData target, SkillEffectData effect, bool isLast, bool isPlayHitEffect)
    {
        if (!target.Exists) return;
        if (isPlayHitEffect) mEffectManager.PlayHitEffect(target, cast.Skill, isLast);
        mHit?.Invoke(cast.UniqueId, target.UniqueId, effect, isLast);
    }
}
