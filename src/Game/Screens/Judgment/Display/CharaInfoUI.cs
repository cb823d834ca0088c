/*
 * Connects the player's panel to the battle through callbacks, so it never calls the battle
 * manager itself. SetUI fills health, skill slots, auto switch and burst gauge, and needs
 * mGetPlayer set beforehand. Skill taps go out by slot number, and health and recast values come
 * back through the setters. The manual mode lives in MngJudgmentData, and a skill button works
 * only while that mode is on and mIsNotUseSkill is off.
 */
using Velda.Race;

namespace Velda.Judgment;

/// <summary>The player's controls: health, three skills, the switch to auto play, and the burst that was saved from the race.</summary>
public sealed class CharaInfoUI : CachableSceneComponent
{
    const uint FullEnergy = 10000;

    public Func<PlayerCharacter?>? mGetPlayer;
    public Func<int, bool>? mCanExecuteSkill;
    public Action<int>? mReleasedSkill;
    public Action? mReleasedAutoButton;

    [SceneField] PlayerUI mPlayerUI = null!;
    [SceneField] SkillButtonUI[] mSkillButtonUIs = [];
    [SceneField] SceneNode mDamageEffectObj = null!;
    [SceneField] UIButtonEvent mAutoButton = null!;

    /// <summary>The button's looks by hand and on auto.</summary>
    [SceneField] SceneNode[] mAutoButtonUIs = [];
    [SceneField] BarrageEvent mInputEvent = null!;
    [SceneField] UIButtonEvent mSpiritBurstButtonUI = null!;
    [SceneField] SpriteWidget mSpiritBurstGaugeUI = null!, mSpiritBurstTapUI = null!;

    /// <summary>The foe's skill bars the player's.</summary>
    bool mIsNotUseSkill;

    /// <summary>
    /// Read from the saved gauge in InitSpiritBurst and set to 0 by Burst. The scene saves what is
    /// left when it sends the result.
    /// </summary>
    public uint SpiritBurstEnergy { get; private set; }

    bool IsFull => SpiritBurstEnergy >= FullEnergy;

    public void PreLoad(Action onCompleted) => mPlayerUI.LoadSpiritBurstEffect(onCompleted);

    public void SetUI(CardDataWithMst? card)
    {
        // The player must exist by now, since the burst button and its effects are bound to this
        // very object.
        var player = mGetPlayer!()!;
        mPlayerUI.SetCharacterInfo(player);
        // A missing card gives an empty list, and a slot beyond the end of the list is set up with
        // no skill.
        var skills = (card?.ActiveSkillIdsSV ?? []).Select(ActiveSkillMstTable.FindRow).NotNull().ToArray();
        foreach (var (slot, button) in mSkillButtonUIs.Index()) SetSkill(button, slot, skills.ElementAtOrDefault(slot));
        mAutoButton.OnClick(ToggleAuto);
        SetAutoButtonSprite(MngJudgmentData.IsManual);
        InitSpiritBurst(player);
    }

    public void SetHpGauge(int hp, int maxHp, float rate)
    {
        // The effect shows from the exhaustion rate downwards, the rate itself included, and goes
        // again once health rises above it.
        mDamageEffectObj.SetActive(rate <= RaceSettings.Current.CalcPlayerExhaustionRate);
        mPlayerUI.UpdateHpGauge(hp, maxHp, rate, isAnimated: true, isHurt: false);
    }

    public void SetRecastTime(int slot, float rate) => mSkillButtonUIs[slot].UpdateRecastTime(rate);
    public void SetReadySkill(int slot) => mSkillButtonUIs[slot].OnRecastCompleated();
    public void RecoverSkill(int slot, DropSkillBall.COLOR_TYPE color) => mSkillButtonUIs[slot].StartRecovery((int)color);
    public void SetRecastSEMuteOn() => mSkillButtonUIs.ForEach(static button => button.IsStopRecastSE = true);
    public void SetRecastSEMuteOff() => mSkillButtonUIs.ForEach(static button => button.IsStopRecastSE = false);
    public void DisableAllSkillButton() => ChangeForcellSkillButton(enable: false, isManual: false);
    public void DisableDamageEffect() => mDamageEffectObj.SetActive(false);
    public void ResetSpiritBurstEffect() => mPlayerUI.ResetSpiritBurstMode();

    public void ChangeForcellSkillButton(bool enable, bool isManual)
    {
        // The bar is remembered apart from the mode. If the player switches to manual while the
        // foe casts, SetAutoButtonSprite passes the bar on and the buttons stay off.
        mIsNotUseSkill = !enable;
        foreach (var button in mSkillButtonUIs) button.SetEnable(enable && isManual);
    }

    /// <param name="onTap">Hears of every tap on the field or a skill, before that does anything.</param>
    public void SetTapCancel(Action onTap)
    {
        // Handlers add up, so a second call with the same action would make it run twice for each
        // tap.
        mInputEvent.OnPreClickEvent += onTap;
        foreach (var button in mSkillButtonUIs) button.mButtonTapEvent += onTap;
    }

    public void OnTapReleaseAuto()
    {
        // In manual mode nothing happens, so a tap can end auto play but never start it.
        if (!MngJudgmentData.IsManual) ToggleAuto();
    }

    void SetSkill(SkillButtonUI button, int slot, ActiveSkillMst? skill)
    {
        // With no skill the comparison is null against 1, which is false, so an empty slot cannot
        // be used.
        button.SetUseEnable(skill?.EnabledJudgmentBattle == 1);
        if (skill == null)
        {
            button.SetLitSkillIcon(true);
            return;
        }
        button.SetSkillIcons(skill);
        // The callback is looked up at the time of asking, and a missing one counts as no.
        button.SetExecuteEvent(() => mCanExecuteSkill?.Invoke(slot) == true);
        button.mReleased = () => mReleasedSkill?.Invoke(slot);
    }

    void ToggleAuto()
    {
        // The mode flips first, because the looks, the saved option and the listener all depend on
        // the new value.
        MngJudgmentData.IsManual = !MngJudgmentData.IsManual;
        SetAutoButtonSprite(MngJudgmentData.IsManual);
        var options = SaveDataManager.Instance.OptionSaveData;
        // The option stores auto, the opposite of IsManual.
        options.m_RaceAutoFlg = !MngJudgmentData.IsManual;
        options.Save();
        mReleasedAutoButton.Call();
    }

    void SetAutoButtonSprite(bool isManual)
    {
        mAutoButtonUIs[0].SetActive(isManual);
        mAutoButtonUIs[1].SetActive(!isManual);
        ChangeForcellSkillButton(!mIsNotUseSkill, isManual);
    }

    void InitSpiritBurst(PlayerCharacter player)
    {
        SpiritBurstEnergy = MngProofData.GetSpiritBurstGaugeData();
        ShowEnergy(player);
        mSpiritBurstButtonUI.OnClick(() => Burst(player));
        // The same refresh runs for both callbacks, as ChangeSpiritBurstMode works from the player
        // it is handed.
        player.SetSpiritBurstEffectCallback(ShowMode, ShowMode);

        void ShowMode() => mPlayerUI.ChangeSpiritBurstMode(player);
    }

    void Burst(PlayerCharacter player)
    {
        // A tap here ends auto play even when the burst itself is then turned down.
        OnTapReleaseAuto();
        // The energy is spent only past this check, so a tap at the wrong moment costs nothing.
        if (!IsFull || player is not { ActionMode: CHARACTER_MODE.BATTLE, IsBattleTarget: true, IsExecuteSpiritBurst: true }) return;
        player.ForceExecuteSpiritBurst();
        SpiritBurstEnergy = 0;
        ShowEnergy(player);
    }

    void ShowEnergy(PlayerCharacter player)
    {
        // The cast keeps the division from being done in whole numbers: 2500 of 10000 fills 0.25
        // of the gauge, and anything above full is held at 1.
        mSpiritBurstGaugeUI.FillAmount = Math.Min((float)SpiritBurstEnergy / FullEnergy, 1f);
        mSpiritBurstTapUI.SetActive(IsFull);
        mPlayerUI.SetSpiritBurstCharaEffect(player.GetCharaID, IsFull);
    }
}
