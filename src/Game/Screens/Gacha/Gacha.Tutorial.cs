/*
 * Leads a new player through the tutorial draw and closes the tutorial after it. DoStartTutorial
 * sets m_IsTutorial and points the guide at the button; the rest of the class then skips the
 * confirmation, and CloseProduction calls EndTutorial instead of restoring the menu directly.
 */
using static Velda.NaviTextKey;

namespace Gacha;

// The last step of the tutorial: a free draw, and the guide's farewell.
public partial class Gacha
{
    /// <summary>Seconds between the two help dialogs.</summary>
    [SceneField] float m_TutorialDialogIntervalTime;

    bool m_IsTutorial;
    bool m_BlocksInput;

    /// <summary>
    /// Asked by the buttons through the hook set in DoAwake; it is false just during the pause
    /// between the two help dialogs.
    /// </summary>
    bool CanInput() => !m_BlocksInput;

    /// <summary>
    /// Does nothing for another tutorial step or when the menu has no tutorial button.
    /// OnDrawRefused relies on this, as it calls here after ordinary draws too.
    /// </summary>
    protected override void DoStartTutorial(TUTORIAL_ID tutorialId)
    {
        if (tutorialId != TUTORIAL_ID.GACHA || m_Menu.GetTutorialGachaButton() is not { } button) return;
        m_IsTutorial = true;
        NavigationUI.Begin(button, static () => NavigationUI.SkipEnd(), [Gacha0001, Gacha0002, Gacha0003, Gacha0004]);
    }

    /// <summary>Whoever is new is led to the button again.</summary>
    void OnDrawRefused() => DoStartTutorial(MngTutorialData.TutorialId);

    void EndTutorial(GachaProduction production) => new SingleTask
    {
        ended => ShowHelp(SystemTextKey.Gacha_Tutorial_Dialog_CharaRelease_Message_1, ended),
        () => m_BlocksInput = true,
        ended => RoutineUtils.CallWaitForSecondsSkipZero(m_TutorialDialogIntervalTime, ended),
        () => m_BlocksInput = false,
        ended => ShowHelp(SystemTextKey.Gacha_Tutorial_Dialog_CharaRelease_Message_2, ended),
        () => Restore(production, synchronizesData: false),
        ended => NavigationUI.BeginMessage(
            [Gacha0005, Gacha0006, Gacha0007, Gacha0008, Gacha0009, Gacha0010, Gacha0011, Gacha0012], ended,
            fadeStartDelay: 1f, fadeDuration: 1f, null),
        () => NavigationUI.End(),
    }.Play(MngTutorialData.StartNextTutorial);

    static void ShowHelp(SystemTextKey message, Action onClosed) => Dialog.Tell(SystemTextKey.Dlg_Help_Title, message, onClosed);
}
