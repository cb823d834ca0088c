/*
 * Pauses the race behind a menu and lets it run on when the menu closes. OpenRaceMenu fills in the
 * course and the skills, stops clock and sounds, and opens; ClosedEvent undoes the stop however
 * the menu was closed. The option dialog, the skill dialog and the question about giving up hide
 * the body while they are up, and bring it back when they are closed or cancelled. Giving up is
 * handed to mGiveupClose, and the menu stays open behind it.
 */
namespace Velda.Race;

/// <summary>
/// The race's menu: the course's missions, the team's skills, the options and giving up. The race waits while it is open.
/// </summary>
public class MenuDialogUI : StandardDialog
{
    const string MissionDone = "race_icon_mission_on", MissionOpen = "race_icon_mission_off";
    const int TeamSize = 3;

    public Action? mGiveupClose;

    [SceneField] Label mCourseNameUI = null!;
    [SceneField] SpriteWidget[] mMissionIconUIs = [];
    [SceneField] Label[] mMissionDetailUIs = [];
    [SceneField] UIButtonEvent mSkillButton = null!;
    [SceneField] UIButtonEvent mOptionButton = null!;
    [SceneField] UIButtonEvent mRestartButton = null!;
    [SceneField] UIButtonEvent mGiveupButton = null!;
    [SceneField] OptionDialog mOptionDialog = null!;
    [SceneField] SkillDialog mSkillDialog = null!;

    /// <summary>Hidden while another dialog lies over the menu.</summary>
    [SceneField] SceneNode mBody = null!;

    public void OpenRaceMenu(Action? onClosed)
    {
        if (MngQuestData.GetSelectCourseData() is { } course) ShowCourse(course);
        var team = RaceConfigDataManager.Instance.PlayerConfigureArray;
        // All three slots are written, so a team of two leaves the third with no card and
        // character id 0 instead of an earlier entry.
        for (var slot = 0; slot < TeamSize; slot++)
            mSkillDialog.SetSkillItems(slot, team.ElementAtOrDefault(slot)?.CardDataWithMst, team.ElementAtOrDefault(slot)?.CharaId ?? 0);
        RaceTimeManager.Instance.Pause();
        MwSoundManager.PauseAllSE_Voice();
        // Added rather than assigned, so that a caller waiting in CloseRaceMenu is told of the
        // same closing.
        mClosedOnce += onClosed;
        Open();
    }

    /// <summary>A judgment can only be resumed.</summary>
    public void OpenJudgmentMenu(Action? onClosed)
    {
        // The buttons are barred before the menu opens, and nothing here frees them again. The
        // restart button, which just closes the menu, is left alone.
        foreach (var button in (UIButtonEvent[])[mOptionButton, mSkillButton, mGiveupButton]) Bar(button);
        OpenRaceMenu(onClosed);
    }

    /// <summary>Calls back when the menu is closed, also when it was not open.</summary>
    public void CloseRaceMenu(Action onClosed)
    {
        if (!IsShown)
        {
            onClosed();
            return;
        }
        mClosedOnce += onClosed;
        // A menu that is shown but still on its way in cannot be closed yet, so the closing is put
        // off until it has opened.
        if (IsOpening) Close();
        else mOpenedOnce += () => Close();
    }

    public void ChangeNotGiveupMode() => Bar(mGiveupButton);
    public void ShowBody(bool flg) => mBody.SetActive(flg);

    /// <summary>
    /// While the body is hidden another dialog has the screen, and the back key must not close the
    /// menu beneath it.
    /// </summary>
    public override bool CloseByAndroidBackKey() => mBody.ActiveSelf && base.CloseByAndroidBackKey();

    protected override void SetUp()
    {
        mOptionDialog.StartWindow();
        mOptionDialog.SetCloseEvent(() => ShowBody(true));
        mSkillDialog.SetCloseEvent(() => ShowBody(true));
        OpensOver(mOptionButton, () => mOptionDialog.OpenWindow(null));
        OpensOver(mSkillButton, () => mSkillDialog.OpenWindow(null));
        mGiveupButton.OnClick(() =>
        {
            // The race may have been decided while the menu was open, and then there is nothing
            // left to give up.
            if (ProductionManager.IsGameEndCondition) return;
            ShowBody(false);
            AskToGiveUp();
        });
        mRestartButton.OnClick(() => Close());
    }

    /// <summary>
    /// The counterpart of the pause in OpenRaceMenu. Each opening needs this one resume, or the
    /// race would stay still.
    /// </summary>
    protected override void ClosedEvent()
    {
        RaceTimeManager.Instance.Resume();
        MwSoundManager.ResumeAllSE_Voice();
    }

    void OpensOver(UIButtonEvent button, Action open) => button.OnClick(() =>
    {
        ShowBody(false);
        open();
    });

    static void Bar(UIButtonEvent button) => button.SetGrayoutInChildren(true, isColliderEnable: false);

    void AskToGiveUp() => Dialog.CreateDialog(
        SystemTextKey.DialogGiveupTitle.ToText(), SystemTextKey.DialogGiveupConfirm.ToText(),
        LocalTextKey.Cancel.ToText(), () => ShowBody(true), LocalTextKey.Ok.ToText(), GiveUp, isFade: false)?.Open();

    /// <summary>The menu stays open, unseen, until the scene is left: closing it would let the race run on.</summary>
    void GiveUp()
    {
        // The menu's own fade would lie over the game over that follows. The back key is shut off
        // because closing the menu would resume the clock.
        Frame?.Fade.SetActive(false);
        CannotCloseByAndroidBackKey = true;
        mGiveupClose.Call();
    }

    /// <summary>On a floor of the tower whose missions are all done, its challenges take their place.</summary>
    void ShowCourse(CourseDataWithMst course)
    {
        mCourseNameUI.SetText(course.CourseName);
        var floor = TowerEventUtil.FloorOf(course);
        string[] texts = floor != null && course.IsCompMission
            ? [.. floor.ChallengeBonusIdList.Select(TowerEventUtil.ChallengeBonusMissionDetail)]
            : [.. course.MissonList.Select(static mission => mission?.MissionDetail ?? "")];
        for (var row = 0; row < mMissionIconUIs.Length; row++)
        {
            mMissionIconUIs[row].SetActive(row < texts.Length);
            // The done mark needs a course outside the tower. On a tower floor each row shows the
            // open mark, even for a finished mission.
            mMissionIconUIs[row].SetSpriteName(floor == null && course.RaceMission.ElementAtOrDefault(row) ? MissionDone : MissionOpen);
            mMissionDetailUIs[row].SetText(texts.ElementAtOrDefault(row) ?? "");
        }
    }
}
