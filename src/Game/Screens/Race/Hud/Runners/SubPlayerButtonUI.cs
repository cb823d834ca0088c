/*
 * Adapts the runner's panel to a button on the bench. Health updates decide whether the runner is
 * dead, and that flag then limits what the enabling methods can do. A tap raises the event and
 * then hands the button and its runner's id to the callback, while OnUpdate turns through the
 * bonus icons.
 */
namespace Velda.Race;

/// <summary>A runner on the bench, who is sent in with a tap.</summary>
public sealed class SubPlayerButtonUI : PlayerUI
{
    /// <summary>Its event bonuses share one icon, and take turns.</summary>
    public const float CHANGE_WAIT_TIME = 2f;

    [SceneField] UIButtonEvent mCharaChangeButton = null!;
    [SceneField] SceneNode mDisableFilter = null!;
    Action<SubPlayerButtonUI, int>? mCharacterChangeCallBack;
    string[] mBonusIcons = [];
    bool mIsDead;

    public event Action? mButtonTapEvent;

    /// <param name="callback">Gets the button, and the unique id of its runner.</param>
    public void SetCharacterChangeCallback(Action<SubPlayerButtonUI, int>? callback) => mCharacterChangeCallBack = callback;

    public void SetEnable(bool isEnable) => mDisableFilter.SetActive(!isEnable);

    public void SetSystemEnable(bool isEnable)
    {
        // A dead runner loses its collider and keeps the filter as it is; for a living one only
        // the filter changes.
        if (mIsDead) ChangeCollider(false);
        else SetEnable(isEnable);
    }

    /// <summary>
    /// Death wins over a request to enable.
    /// </summary>
    public void ChangeCollider(bool isEnable) => mCharaChangeButton.SetEnableCollider(isEnable && !mIsDead);

    public override void UpdateHpGauge(int curHp, int maxHp, float rate, bool isAnimated, bool isHurt)
    {
        base.UpdateHpGauge(curHp, maxHp, rate, isAnimated, isHurt);
        mIsDead = curHp < 1;
        SetEnable(!mIsDead);
    }

    protected override void OnWake() => mCharaChangeButton.OnClick(() =>
    {
        mButtonTapEvent.Call();
        // The id is read at the tap, so it is that of the runner shown by then.
        mCharacterChangeCallBack?.Invoke(this, UniqueId);
    });

    protected override void OnUpdate()
    {
        // The turn comes from the clock, not from a counter: with three bonuses, at 5 s, 5 / 2
        // cuts to 2 and the third shows. A single bonus stays as the base class drew it.
        if (mBonusIcons.Length > 1)
            mEventEffectIcons[0].SetSpriteName(mBonusIcons[(int)(Clock.Now / CHANGE_WAIT_TIME) % mBonusIcons.Length]);
    }

    /// <summary>
    /// The bench shows no maximum.
    /// </summary>
    protected override string GetHpText(int curHp, int maxHp, bool isHurt) => curHp.ToString();

    protected override void UpdateEventEffectIcon(TARGET_STATUS_TYPE[] bonuses)
    {
        base.UpdateEventEffectIcon(bonuses);
        mBonusIcons = [.. bonuses.Select(StatusIcons.EventBonus)];
    }
}
