namespace Velda.Race;

/// <summary>An offset that changes over time.</summary>
public abstract class OffsetTweenSettings : DataAsset
{
    [SceneField] public Vector2 From { get; set; }
    [SceneField] public Vector2 To { get; set; }
    [SceneField] public float TimeSec { get; set; }
    [SceneField] public Ease Easetype { get; set; } = Ease.Linear;

    public Vector2 At(float share) => Vector2.Lerp(From, To, Math.Clamp(share, 0f, 1f));

    public Tween Play(SceneObject owner, Action<float> onStep) => Tween.Value(0f, 1f, TimeSec, onStep).With(Easetype).OwnedBy(owner);
}

/// <summary>The way of a flying skill.</summary>
public sealed class ActiveSkillObjectSettings : OffsetTweenSettings;

/// <summary>A jolt of the camera.</summary>
public sealed class ActiveSkillCameraSettings : OffsetTweenSettings;

/// <summary>The body of a skill: it flies and strikes whom it passes first, or it is the stage of a special skill.</summary>
public sealed class ActiveSkillObject : ActiveSkillVisual
{
    [SceneField] ActiveSkillObjectSettings? mSettings;
    Tween? mTweener;
    Vector2 mStartPos;

    [SceneField] public ActiveSkillCameraSettings? HitCameraSettings { get; private set; }
    public ActiveSkillAnimator? Animator { get; private set; }
    public uint LaneId { get; set; }

    /// <summary>It strikes enemies; else runners.</summary>
    public bool IsEnemyTargetType { get; set; }

    public override void Init(uint effectId)
    {
        base.Init(effectId);
        Animator = GetComponent<ActiveSkillAnimator>();
    }

    public void PlayMove(Vector2 startPos)
    {
        if (mSettings is not { } way) return;
        mStartPos = startPos + way.From;
        this.SetLocalPosition(mStartPos);
        Node.SetActive(true);
        mTweener = way.Play(this, share => this.SetLocalPosition(mStartPos + way.At(share))).OnComplete(Deactivate);
    }

    public override void SetTimeScale(float timeScale)
    {
        base.SetTimeScale(timeScale);
        mTweener?.TimeScale = timeScale;
    }

    public void Deactivate()
    {
        mTweener?.Kill();
        mTweener = null;
        Node.SetActive(false);
    }

    /// <summary>Whether it has passed this place since it set out.</summary>
    public bool IsBetween(float targetPosX) => (targetPosX - mStartPos.X) * (targetPosX - Transform.LocalPosition.X) <= 0f;
}

/// <summary>The pool of the bodies of skills.</summary>
public sealed class ActiveSkillObjectManager : ActiveSkillPool<ActiveSkillObject>
{
    public void GetActiveSkillObject(ActiveSkillMst skill, uint effectId, int uniqueId, uint laneId, Action<ActiveSkillObject?> onLoaded) =>
        Get(effectId, body =>
        {
            if (body != null)
                (body.ActiveSkillId, body.UniqueId, body.LaneId, body.IsEnemyTargetType) =
                    (skill.ActiveSkillId, uniqueId, laneId, skill.IsEnemyTargetType);
            onLoaded(body);
        });

    public void PlayCommonSkill(ActiveSkillMst skill, SkillCast cast, Action<ActiveSkillObject> onLaunched) =>
        GetActiveSkillObject(skill, skill.MainEffectId, cast.UniqueId, cast.LaneId, body =>
        {
            if (body == null) return;
            body.SetSortOrder(cast.SortingLayerName, cast.SortOrder);
            body.PlayMove(cast.StartPos);
            onLaunched(body);
        });
}
