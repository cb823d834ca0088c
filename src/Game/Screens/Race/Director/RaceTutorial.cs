/*
 * Plays the lessons of the tutorial races as routines laid over a running race. A
 * ChangeTutorialState method first takes controls away; TutorialDetailSeq then plays one step,
 * which gives back the control it teaches. Play freezes the race, waits for the routine that
 * belongs to the step's state, unfreezes and reports the end. Where the race must go on within a
 * lesson, the step lets it run itself and polls each frame for the outcome. The locks are set on
 * the player controller and outlast a step, so later steps build on what earlier ones released.
 */
using System.Collections;

namespace Velda.Race;

/// <summary>The steps of the two tutorial races. Each stops the race, explains a control and lets the player try it.</summary>
public class RaceTutorial : CachableSceneComponent
{
    const float DialogDelay = 0.5f;
    const float FadeTime = 0.5f;

    [SceneField] UIButtonEvent mSkillButton = null!;
    [SceneField] UIButtonEvent mItemButton = null!;
    [SceneField] UIButtonEvent mChangeButton = null!;

    // In the dialog of the support items.
    [SceneField] UIButtonEvent mFirstItemButton = null!;
    [SceneField] UIButtonEvent mUseButton = null!;
    [SceneField] UIButtonEvent mCloseButton = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;

    static PlayerController Player => ProductionManager.CharacterManager.PlayerCtrl;

    /// <summary>
    /// TeachAttack, TeachSkill and TeachItem give back input, skills and items in turn. No step
    /// here returns auto play, and the burst comes back only in TeachBurst.
    /// </summary>
    public void ChangeTutorialState_1()
    {
        Player.EnableInputManager(false, isForce: false);
        Player.SetEnableAutoCommand(false);
        EnableItems(false);
        EnableSkills(false);
        EnableSpiritBurst(false);
    }

    public void ChangeTutorialState_2()
    {
        Player.SetEnableAutoCommand(false);
        Player.SetEnableChange(false);
        EnableSpiritBurst(false);
    }

    /// <summary>
    /// Returns at once; onCompleted is called at the end of the routine, when the race already runs
    /// again.
    /// </summary>
    public void TutorialDetailSeq(EventSettingData step, Action onCompleted) => StartRoutine(Play(step, onCompleted));

    IEnumerator Play(EventSettingData step, Action onCompleted)
    {
        Freeze(true);
        // A state without a lesson yields null: the race stands for a frame, then the step
        // completes like the others, so the caller still gets its callback.
        yield return step.TutorialState switch
        {
            RACE_TUTORIAL_STATE.STATE_1_1 => TeachAttack(step),
            RACE_TUTORIAL_STATE.STATE_1_2 => TeachSkill(step),
            RACE_TUTORIAL_STATE.STATE_1_3 => TeachItem(step),
            RACE_TUTORIAL_STATE.STATE_2_1 => TeachChange(),
            RACE_TUTORIAL_STATE.STATE_2_2 => TeachBurst(step),
            _ => null,
        };
        // TeachAttack comes back with the race already running, TeachBurst with it frozen; this
        // makes both end alike.
        Freeze(false);
        onCompleted();
    }

    static IEnumerator TeachAttack(EventSettingData step)
    {
        Player.EnableInputManager(true, isForce: false);
        NavigationUI.BeginFadeOnly();
        yield return RaceWait.For(ended => NavigationUI.SetDispTextureOnly(step.NaviTextureKey, ended));
        yield return Wait.Seconds(DialogDelay);
        NavigationUI.End(0f, FadeTime, null);
        yield return RaceWait.For(static ended => Dialog.CreateDialog(
            SystemTextKey.Tutorial_Help_Title.ToText(), SystemTextKey.Tutorial_Help_Confirm.ToText(),
            LocalTextKey.Ok.ToText(), ended, null, null, isFade: true)?.Open());

        // The loop below waits for a kill, which can't happen while race time stands still. If
        // KillCount is already 1, the loop ends at once.
        Freeze(false);
        while (Player.KillCount <= 0) yield return null;
        // Whatever the weapon, the next step finds the runner short of its enemy.
        Player.CurPlayer!.SetSearchRange(WeaponCategoryMstTable.Require(WEAPON_TYPE.SPEAR).SearchRange);
    }

    IEnumerator TeachSkill(EventSettingData step)
    {
        yield return Say(step.NaviTextKey, NaviTextKey.Race0002);
        EnableSkills(true);
        yield return Focus(mSkillButton);
        yield return RaceWait.For(NavigationUI.End);
        // Replaces the spear's range that TeachAttack left on the runner.
        Player.CurPlayer!.SetSearchRange();
    }

    IEnumerator TeachItem(EventSettingData step)
    {
        var dialog = Player.Items.SupportItemDialog;
        yield return Say(step.NaviTextKey);
        EnableItems(true);
        // Lifts only the menu flag. The time scale stays 0, so the race stands still while the
        // player works through the item dialog; Freeze(false) would set it going.
        ProductionManager.Instance.IsMenu = false;
        yield return Focus(mItemButton);
        NavigationUI.SkipEnd();
        // Both ways out are barred before the dialog can open, so the player can't leave by them
        // while the first item is pointed out. Close returns after that focus, cancel after the
        // one on the use button.
        Bar(mCloseButton, true);
        Bar(mCancelButton, true);

        while (!dialog.IsWindowOpen) yield return null;
        yield return RaceWait.For(ended => NavigationUI.BeginFocusWithoutFade(mFirstItemButton, ended));
        Bar(mCloseButton, false);
        while (!dialog.IsUseWindowOpen) yield return null;
        yield return RaceWait.For(ended => NavigationUI.BeginFocusWithoutFade(mUseButton, ended));
        Bar(mCancelButton, false);
        NavigationUI.End();
    }

    IEnumerator TeachChange()
    {
        Player.SetEnableChange(true);
        yield return Say(NaviTextKey.Race0004, NaviTextKey.Race0005);
        // A team of one has nobody to change to.
        if (mChangeButton.Node.ActiveInHierarchy) yield return Focus(mChangeButton);
        NavigationUI.End();
    }

    /// <summary>
    /// Alternates between frozen talk and running race: up to the boss, then up to the end of the
    /// burst lesson. It returns frozen and leaves the last release to Play.
    /// </summary>
    static IEnumerator TeachBurst(EventSettingData step)
    {
        yield return Say(NaviTextKey.Race0006);
        yield return RaceWait.For(NavigationUI.End);
        Freeze(false);
        while (!Player.IsBossBattle) yield return null;

        Freeze(true);
        yield return Say(NaviTextKey.Race0007, NaviTextKey.Race0008);
        yield return Show(step.NaviTextureKey);
        // The commands are released while the race still stands, so they are ready in its first
        // moving frame.
        Player.SetEnableRaceCommand(true, isAuto: false);
        Player.SetBossUseSkillButtonEnable();
        EnableSpiritBurst(true);
        Freeze(false);
        while (!Player.IsSpiritBurstTutorialEnd) yield return null;

        Freeze(true);
        yield return Say(NaviTextKey.Race0009, NaviTextKey.Race0010);
        yield return Show(NaviTextureKey.TutorialRace0007);
    }

    /// <summary>
    /// Sets a state and doesn't count calls: one Freeze(false) ends the freeze however many
    /// Freeze(true) came before.
    /// </summary>
    static void Freeze(bool isFrozen)
    {
        ProductionManager.Instance.IsMenu = isFrozen;
        RaceTimeManager.Instance.SetEventTimeScale(isFrozen ? 0f : 1f);
    }

    static IEnumerator Say(params NaviTextKey[] keys) => RaceWait.For(ended => NavigationUI.BeginMessage(keys, ended));
    static IEnumerator Focus(UIButtonEvent button) => RaceWait.For(ended => NavigationUI.BeginFocus(button, ended, 0f, 0f, null));

    static IEnumerator Show(NaviTextureKey picture)
    {
        yield return RaceWait.For(NavigationUI.ClearMessage);
        yield return RaceWait.For(ended => NavigationUI.SetDispTexture(picture, ended));
    }

    static void Bar(UIButtonEvent button, bool isBarred) => button.SetGrayoutInChildren(isBarred, isColliderEnable: !isBarred);

    static void EnableSkills(bool enable)
    {
        Player.SetEnableSkillCommand(enable, isForce: false);
        Player.SetEnableSkillCollider(enable);
    }

    static void EnableItems(bool enable)
    {
        Player.SetEnableItemCommand(enable, isForce: false);
        Player.SetEnableItemCollider(enable);
    }

    /// <summary>
    /// Covers the whole team and not just the current runner, so a change of runner doesn't get
    /// round the lock.
    /// </summary>
    static void EnableSpiritBurst(bool enable) => Player.GetPlayerList().ForEach(member => member.EnableSpiritBurst(enable));
}
