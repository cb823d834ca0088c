namespace Velda.Race;

/// <summary>
/// The button of one skill: dark while it refills, pulsing when it is ready, grey when it may not be used, under a lid when there is none.
/// </summary>
public sealed class SkillButtonUI : SceneComponent
{
    /// <summary>Less than this would show as a hair.</summary>
    const float LeastShade = 0.005f;
    const float RecoveryPause = 0.2f;

    /// <summary>Effects are made to the measure of the world.</summary>
    const float WorldUnit = 100f;

    [SceneField] UIButtonEvent mSkillExecuteButton = null!;

    /// <summary>All that shows of a skill.</summary>
    [SceneField] SceneNode mFace = null!;
    [SceneField] SceneNode mLidSkillUI = null!;
    [SceneField] Label mSkillName = null!;
    [SceneField] SpriteWidget mIconOn = null!;
    [SceneField] SpriteWidget mIconOff = null!;
    [SceneField] SpriteWidget mIconLight = null!;
    [SceneField] SpriteWidget mAttributeIcon = null!;

    /// <summary>The ring round a special skill.</summary>
    [SceneField] SceneNode mSpecialMark = null!;
    [SceneField] SceneNode mDisableButton = null!;
    [SceneField] Animator mAnimator = null!;
    Func<bool>? mSkillExecuteCallBack;
    double mLastRecovery = double.NegativeInfinity;
    float mLastUpdateRate;
    bool mIsEnable = true;
    bool mIsUse = true;

    /// <summary>At every tap, also on a grey button.</summary>
    public event Action? mButtonTapEvent;

    /// <summary>After a tap that set the skill off.</summary>
    public Action? mReleased { get; set; }
    public bool IsStopRecastSE { get; set; }

    bool IsGrayout => mDisableButton.ActiveSelf;
    bool HasLid => mLidSkillUI.ActiveSelf;

    /// <param name="execute">Answers whether the skill has begun.</param>
    public void SetExecuteEvent(Func<bool>? execute) => mSkillExecuteCallBack = execute;

    public void SetSkillIcons(ActiveSkillMst skill)
    {
        SetLitSkillIcon(false);
        mSkillName.Text = skill.ActiveSkillName;
        mIconOn.SetSpriteName(skill.SkillIconSpriteName + "_on");
        mIconOff.SetSpriteName(skill.SkillIconSpriteName + "_off");
        mIconLight.SetSpriteName(skill.SkillIconSpriteName + "_light");
        mAttributeIcon.SetSpriteName(skill.AttributeType.ToSpriteName());
        mAttributeIcon.SetActive(skill.AttributeType != ATTRIBUTE_TYPE.NONE);
        mSpecialMark.SetActive(skill.IsSpecialSkill);
    }

    public void SetLitSkillIcon(bool hasLid)
    {
        mLidSkillUI.SetActive(hasLid);
        mFace.SetActive(!hasLid);
        mSkillExecuteButton.SetEnableCollider(!hasLid);
        SetEnable(mIsEnable);
    }

    public void SetEnable(bool isEnable)
    {
        mIsEnable = isEnable;
        mDisableButton.SetActive(!(mIsUse && isEnable));
        UpdateRecastTime(mLastUpdateRate);
    }

    /// <summary>Whether the skill is allowed in this battle at all.</summary>
    public void SetUseEnable(bool isUse)
    {
        mIsUse = isUse;
        SetEnable(mIsEnable);
    }

    /// <summary>Lets taps through or not, without a change of look.</summary>
    public void ChangeCollider(bool isEnable) => mSkillExecuteButton.SetEnableCollider(isEnable && mIsUse && !HasLid);

    /// <param name="rate">What is still to wait: 1 just after use, 0 when ready.</param>
    public void UpdateRecastTime(float rate)
    {
        mLastUpdateRate = rate;
        mIconOff.FillAmount = rate > LeastShade ? rate : 0f;
        mIconLight.SetActive(rate <= 0f && !IsGrayout);
    }

    public void OnRecastCompleated()
    {
        if (!IsStopRecastSE) SoundDataKey.SE1062.Play();
        UpdateRecastTime(0f);
        mAnimator.Play("Ready");
    }

    public void SetFullRecastTime() => UpdateRecastTime(1f);

    /// <summary>A stone has flown in.</summary>
    /// <param name="color">0 red, 1 green, 2 blue.</param>
    public void StartRecovery(int color)
    {
        if (HasLid || Clock.Now - mLastRecovery < RecoveryPause) return;
        mLastRecovery = Clock.Now;
        mAnimator.Play("SkillButton_Recover_Out");
        SoundDataKey.SE1061.Play();

        var (settings, pool) = (RaceSettings.Current, EffectManager.Instance);
        var id = color switch { 1 => settings.SkillBallEffectId_2, 2 => settings.SkillBallEffectId_3, _ => settings.SkillBallEffectId_1 };
        pool?.DelayGetPoolEffectObject(id, effect =>
        {
            if (effect == null || this == null) return;
            effect.SetLayerRecursively(RaceLayers.Interface);
            effect.Transform.SetParent(mFace.Transform, keepWorld: false);
            (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, new Vector3(WorldUnit, WorldUnit, 1f));
            effect.Play(Vector3.Zero, null, () => pool.RemoveTempList(effect));
            effect.SetSortingLayer(1, "Default");
            pool.AddTempList(effect);
        });
    }

    protected override void OnWake() => mSkillExecuteButton.OnClick(() =>
    {
        mButtonTapEvent.Call();
        if (IsGrayout || mSkillExecuteCallBack?.Invoke() != true) return;
        SetFullRecastTime();
        mReleased.Call();
    });

    protected override void OnUpdate()
    {
        if (mIconLight.Node.ActiveSelf) mIconLight.Alpha = 1f - MathF.Abs((float)(Clock.Now * 2d % 2d) - 1f);
    }
}
