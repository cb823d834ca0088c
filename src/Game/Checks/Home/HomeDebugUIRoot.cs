/*
 * Lets a developer hide the button row, switch between the slayer's picture and the living model,
 * or leave for the title or a race. OnStart first looks up the two nodes and then wires the
 * buttons. GoToRace makes the requests that a race needs before its scene is loaded.
 */
using Common;

namespace Velda;

/// <summary>A row of buttons for developers, in a home scene that was built for testing.</summary>
public class HomeDebugUIRoot : SceneComponent
{
    const uint World = 1, Stage = 1, Race = 101010, Course = 1010101;

    [SceneField] UIButtonEvent mShowAndHideButton = null!;
    [SceneField] SceneNode mButtonList = null!;
    [SceneField] UIButtonEvent mToTitleButtonEvent = null!;
    [SceneField] UIButtonEvent mToRaceButtonEvent = null!;
    [SceneField] UIButtonEvent mChangeDisplayButtonEvent = null!;

    // A scene may lack either.
    SceneNode? mPuppet2DUIRoot;
    SceneNode? mOnePictureCharacter;

    protected override void OnStart()
    {
        FindObjects();
        EntryEvents();
    }

    /// <summary>
    /// The nodes are found by name, so renaming one in the scene stops the switching. The model is
    /// hidden here, which leaves the picture as the first display.
    /// </summary>
    void FindObjects()
    {
        (mPuppet2DUIRoot, mOnePictureCharacter) = (Scene.FindNode("Puppet2DUIRoot"), Scene.FindNode("Character"));
        if (mPuppet2DUIRoot != null) mPuppet2DUIRoot.SetActive(false);
    }

    void EntryEvents()
    {
        mShowAndHideButton.OnClick(() => mButtonList.SetActive(!mButtonList.ActiveSelf));
        mChangeDisplayButtonEvent.OnClick(ChangeDisplay);
        mToTitleButtonEvent.OnClick(static () => SceneLoader.LoadScene(SceneName.Title));
        mToRaceButtonEvent.OnClick(GoToRace);
    }

    void ChangeDisplay()
    {
        // With one node absent, switching could leave nothing to see.
        if (mPuppet2DUIRoot == null || mOnePictureCharacter == null) return;
        // The picture takes the model's present state before the model is flipped, so one of them
        // is active afterwards. At first the model is off: the picture goes off, then the model
        // on. In the other order both would end up alike.
        mOnePictureCharacter.SetActive(mPuppet2DUIRoot.ActiveSelf);
        mPuppet2DUIRoot.SetActive(!mPuppet2DUIRoot.ActiveSelf);
    }

    /// <summary>The race's scene runs what the server has started.</summary>
    static void GoToRace()
    {
        // Without the player's data no request is sent, and the dialog asks for a login from the
        // title.
        if (!MngTutorialData.IsSynchronized)
        {
            Dialog.Tell("", "レースを始めるには、\nタイトルからログインしてください。");
            return;
        }
        // The steps lean on their order: the stage and race lists are fetched before the course is
        // set, and the scene is loaded once the race's start has reported its end.
        new SingleTask
        {
            static ended => MngQuestData.SendGetStageList(World, ended),
            static ended => MngQuestData.SendGetRaceList(World, Stage, QUEST_RANK.NORMAL, ended),
            static () => StageSelectSceneData.Instance.SetFromCourse(Course),
            static ended => MngQuestData.SendRaceStart(World, Stage, Race, Course, MngTeamData.SelectedTeamId, null, ended),
        }.Play(static () => SceneLoader.LoadScene(SceneName.Race));
    }
}
