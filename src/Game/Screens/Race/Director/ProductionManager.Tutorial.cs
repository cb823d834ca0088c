/*
 * Fits the race to the tutorial and to the single lessons of later races. PreSetupTutorial and
 * ChangeTutorialMode act in the tutorial itself, whereas ChangeSubTutorialMode acts outside it and
 * shows a lesson's picture while the race is held. RevertSubTutorialMode takes back the auto
 * button setting that two of the lessons make.
 */
namespace Velda.Race;

// The two races of the tutorial, and the pictures with which later races teach one thing more.
partial class ProductionManager
{
    public const uint TUTORIAL_ADD_SUPPORT_ITEM = 4101001;

    /// <summary>
    /// Searched from the front, so the first lesson that applies is the one shown.
    /// </summary>
    static readonly SUB_TUTORIAL_ID[] Lessons =
        [SUB_TUTORIAL_ID.RACE_ITEM, SUB_TUTORIAL_ID.RACE_1, SUB_TUTORIAL_ID.RACE_2, SUB_TUTORIAL_ID.SKILL];

    [SceneField] RaceTutorial mTutorial = null!;

    /// <summary>The lesson needs the player's own taps.</summary>
    static bool IsManualLesson => Config.IsSubTutorial(SUB_TUTORIAL_ID.RACE_1) || Config.IsSubTutorial(SUB_TUTORIAL_ID.RACE_2);

    public void PreSetupTutorial(TUTORIAL_ID tutorialId)
    {
        if (!mCollectionSystem.IsTutorial) return;
        // The first race is given a support item, so there is one to use in the lesson.
        if (tutorialId == TUTORIAL_ID.RACE1) Player.Items.AddSupportItem(TUTORIAL_ADD_SUPPORT_ITEM);
        mMenuDialogUI.ChangeNotGiveupMode();
    }

    /// <summary>Takes away the controls that the tutorial has not taught yet.</summary>
    public void ChangeTutorialMode(TUTORIAL_ID tutorialId)
    {
        if (!mCollectionSystem.IsTutorial) return;
        if (tutorialId == TUTORIAL_ID.RACE1) mTutorial.ChangeTutorialState_1();
        else mTutorial.ChangeTutorialState_2();
        Player.EnableImmortality(true);
        NavigationUI.SetAutoUnLoad(false);
    }

    public void TutorialSeq(EventSettingData step, Action onCompleted) => mTutorial.TutorialDetailSeq(step, onCompleted);

    /// <summary>The tutorial's boss stands until the player has seen a burst.</summary>
    public void CheckTutorialContribution(BattleCharacter target)
    {
        // Called again after the burst, this lifts the protection, since the flag is the reverse
        // of IsSpiritBurstTutorialEnd.
        if (mCollectionSystem.IsTutorial) target.EnableSystemImmortality(!Player.IsSpiritBurstTutorialEnd, 0);
    }

    public void ChangeSubTutorialMode(Action? onCompleted = null)
    {
        var index = Array.FindIndex(Lessons, Config.IsSubTutorial);
        // With no lesson to show the callback runs at once, so a waiting caller is not left
        // hanging.
        if (index < 0 || mCollectionSystem.IsTutorial)
        {
            onCompleted.Call();
            return;
        }
        if (Lessons[index] is SUB_TUTORIAL_ID.RACE_1 or SUB_TUTORIAL_ID.RACE_2) Player.SetSubTutorialAutoButtonEnable(true);
        ShowTutorialNaviTexture(Lessons[index], onCompleted);
    }

    public void RevertSubTutorialMode()
    {
        if (IsManualLesson) Player.SetSubTutorialAutoButtonEnable(false);
    }

    static void ShowTutorialNaviTexture(SUB_TUTORIAL_ID lesson, Action? onCompleted)
    {
        if (SubTutorialTextureMstTable.Instance.Find(row => row.SubTutorialId == lesson) is not { } picture)
        {
            onCompleted.Call();
            return;
        }
        NavigationUI.SetAutoUnLoad(false);
        // Held until the picture is closed. Meanwhile the back key and a system suspend open no
        // menu, as both check IsEventPause.
        RaceClock.EventPause();
        NavigationUI.SetDispTexture(picture.NaviTextureKey, () =>
        {
            RaceClock.EventResume();
            onCompleted.Call();
        });
    }
}
