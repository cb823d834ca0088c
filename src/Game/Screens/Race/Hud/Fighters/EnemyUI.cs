namespace Velda.Race;

/// <summary>
/// The small bar above a fighter. An enemy's shows throughout a battle; a runner's pops up, and stays while something is wrong.
/// </summary>
public sealed class EnemyUI : SceneComponent
{
    public const string PLAYER_HP_1 = "gauge_green";
    public const string PLAYER_HP_2 = "gauge_amber";
    public const string ENEMY_HP = "gauge_red";

    // The icons stand in the order of their keys.
    const int ResistKeys = 0, SpiritBurstKey = 100, AbnormalKeys = 200, BuffKeys = 300;

    [SceneField] HpGaugeUI mHpGaugeUI = null!;
    [SceneField] BuffIconManager mIcons = null!;
    [SceneField] Animator mAnimator = null!;
    bool mIsPlayer;
    bool mIsAlert;

    /// <summary>An ailment or a buff shows.</summary>
    public bool IsStatusView => mIcons.Keys.Any(static key => key >= AbnormalKeys);

    public void SetHp(float rate, bool isAnimated) => mHpGaugeUI.SetGauge(rate, isAnimated);

    public void SetHpColor(bool isPlayer)
    {
        mIsPlayer = isPlayer;
        mHpGaugeUI.SetGaugeSpriteName(isPlayer ? PLAYER_HP_1 : ENEMY_HP);
    }

    public void SetAttributeIcon(ATTRIBUTE_TYPE attribute, WEAPON_TYPE weapon) => mHpGaugeUI.SetAttributeIcon(attribute, weapon);

    public void SetHpActive(bool isShown)
    {
        if (!mIsPlayer) Node.SetActive(isShown);
    }

    public void SetAllHpActive(bool isShown)
    {
        if (mIsPlayer && isShown) SetConditionHpActive();
        else Node.SetActive(isShown);
    }

    public void ChangeHpAlert(bool isAlert)
    {
        if (!mIsPlayer) return;
        mIsAlert = isAlert;
        mHpGaugeUI.SetGaugeSpriteName(isAlert ? PLAYER_HP_2 : PLAYER_HP_1);
        if (isAlert) Node.SetActive(true);
        TellAnimator();
    }

    public void PlayPopupHp()
    {
        if (!mIsPlayer) return;
        Node.SetActive(true);
        mAnimator.SetTrigger("Popup");
        TellAnimator();
    }

    /// <summary>Called by the clip in which the bar fades.</summary>
    public void EndPopupHp() => Node.SetActive(false);

    /// <summary>Shows a runner's bar if there is a reason to, and lets it go if there is none.</summary>
    public void SetConditionHpActive()
    {
        if (!mIsPlayer) return;
        if (mIsAlert || IsStatusView) Node.SetActive(true);
        TellAnimator();
    }

    public void AddResistAttributeIcon(ATTRIBUTE_TYPE attribute) =>
        mIcons.AddBuffIcon(ResistKeys + (int)attribute, StatusIcons.Of(attribute));

    public void SetSpiritBurstIcon(bool isShown) => SetIcon(SpiritBurstKey, StatusIcons.SpiritBurst, isShown);

    public void SetAbnormalIcon(ABNORMAL_STATUS ailment, bool isShown)
    {
        if (ailment != ABNORMAL_STATUS.NONE) SetIcon(AbnormalKeys + (int)ailment, StatusIcons.Of(ailment), isShown);
    }

    public void SetBuffIcon(TARGET_STATUS_TYPE status, bool isUp, bool isShown)
    {
        if (status != TARGET_STATUS_TYPE.NONE) SetIcon(BuffKeys + (int)status, StatusIcons.Of(status, isUp), isShown);
    }

    void SetIcon(int key, string spriteName, bool isShown)
    {
        if (isShown) mIcons.AddBuffIcon(key, spriteName);
        else mIcons.RemoveIcon(key);
    }

    void TellAnimator()
    {
        mAnimator.SetBool("Player", true);
        mAnimator.SetBool("Alert", mIsAlert);
        mAnimator.SetBool("Wait", IsStatusView);
    }
}
