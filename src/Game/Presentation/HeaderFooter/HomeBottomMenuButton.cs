/*
 * Turns a press on one of six footer buttons into a change of scene. Press runs the button's side
 * effects in OnStepScene and calls SceneChange, which loads at once, or first lets the shown
 * screen finish its work or question the player. Screens register that work, the question and
 * their button handlers in static members, so these belong to no single footer object. Work takes
 * precedence over the question, and when only a question is set the side effects wait for a yes.
 */
namespace Velda;

/// <summary>
/// The footer: six buttons that lead to the main places. The shown screen may finish its work, or ask the player, before it is left.
/// </summary>
public class HomeBottomMenuButton : FooterMenu
{
    /// <summary>The screens behind the buttons, in their order.</summary>
    static readonly string[] m_ScenePaths =
        [SceneName.Home, SceneName.CharaDeck, SceneName.SlayerRoom, SceneName.Gacha, SceneName.Workshop, SceneName.Episode];

    /// <summary>
    /// Indexed by the Button value, as are m_ScenePaths and m_Buttons, so all three must keep the
    /// same order. It has to stay below m_ScenePaths: static initializers run from top to bottom,
    /// and the length is read here.
    /// </summary>
    static readonly Action?[] ms_OnClick = new Action?[m_ScenePaths.Length];
    /// <summary>
    /// Each handler is given the step that goes on to the next scene and has to call it when its
    /// work is done; if none does, the scene doesn't change.
    /// </summary>
    static Action<Action>? m_OnChangeTask;

    [SceneField] UIButtonEvent m_HomeButton = null!;
    [SceneField] UIButtonEvent m_FormationButton = null!;
    [SceneField] UIButtonEvent m_SlayerButton = null!;
    [SceneField] UIButtonEvent m_SummonsButton = null!;
    [SceneField] UIButtonEvent m_StudioButton = null!;
    [SceneField] UIButtonEvent m_EpisodeButton = null!;

    /// <summary>Lies over the locked buttons.</summary>
    [SceneField] SceneNode m_TouchFilter = null!;

    UIButtonEvent[] m_Buttons = [];
    /// <summary>
    /// Remembered because the answer to the question comes after Press has returned.
    /// </summary>
    Button m_SelectedBtn = Button.None;

    // What the shown screen does when its own button is pressed.
    public static Action? OnClickHome { set => ms_OnClick[(int)Button.Home] = value; }
    public static Action? OnClickFormation { set => ms_OnClick[(int)Button.Formation] = value; }
    public static Action? OnClickSlayerRoom { set => ms_OnClick[(int)Button.SlayerRoom] = value; }
    public static Action? OnClickGacha { set => ms_OnClick[(int)Button.Gacha] = value; }
    public static Action? OnClickWorkshop { set => ms_OnClick[(int)Button.Workshop] = value; }
    public static Action? OnClickEpisode { set => ms_OnClick[(int)Button.Episode] = value; }

    /// <summary>Work of the shown screen that has to end before it is left.</summary>
    public static event Action<Action> OnChangeEvent { add => m_OnChangeTask += value; remove => m_OnChangeTask -= value; }

    public static bool IsExistChangeEvent => m_OnChangeTask != null;

    /// <summary>Asks the player whether the shown screen may be left.</summary>
    public static Action<Action<bool>>? OnChangeConfirmTask { get; set; }

    protected override void OnWake() =>
        m_Buttons = [m_HomeButton, m_FormationButton, m_SlayerButton, m_SummonsButton, m_StudioButton, m_EpisodeButton];

    protected override void OnStart()
    {
        for (var i = 0; i < m_Buttons.Length; i++)
        {
            // A copy for each round: the lambda would otherwise share i, which is 6 once the loop
            // has ended.
            var button = (Button)i;
            // Asked at the time of a click, so presses are refused while scenes are still loading.
            m_Buttons[i].mAskIfCanClick = static () => SceneBase.IsLoadedAll;
            m_Buttons[i].OnClick(() => Press(button));
        }
    }

    protected override void OnDestroyed() => m_OnChangeTask = null;

    /// <summary>
    /// A value outside the six gives null.
    /// </summary>
    public override UIButtonEvent? GetButton(Button button) => m_Buttons.ElementAtOrDefault((int)button);

    /// <param name="sceneName">Any other than the six marks none.</param>
    public override void SetActiveButtonSprite(string? sceneName)
    {
        for (var i = 0; i < m_Buttons.Length; i++) m_Buttons[i].UISprite.SetButtonActiveSprite(m_ScenePaths[i] == sceneName);
    }

    public override void SetTouchEnable(bool isEnable)
    {
        foreach (var button in m_Buttons) button.SetGrayoutInChildren(!isEnable);
        SetTouchEnableWithOutGrayOut(isEnable);
    }

    public override void SetTouchEnableWithOutGrayOut(bool isEnable)
    {
        foreach (var button in m_Buttons) button.SetEnableCollider(isEnable);
        // The filter is the reverse of the buttons: shown while they are locked.
        m_TouchFilter.SetActive(!isEnable);
    }

    public void SceneChange(string scenePathName, Action? onLoaded)
    {
        var isElsewhere = SceneLoader.CurrentSceneName != SceneLoader.GetSceneName(scenePathName);
        if (isElsewhere) MwSoundManager.StopAllVoice(fadeout: false);
        // With neither work nor question, even the current scene is loaded again. Otherwise a
        // request for the current scene at DeepCount 0 ends here without calling onLoaded. After
        // that, work is finished if there is any, and only without it is the player asked.
        if (m_OnChangeTask == null && OnChangeConfirmTask == null) Load(scenePathName, onLoaded);
        else if (!isElsewhere && SceneLoader.DeepCount == 0) return;
        else if (m_OnChangeTask != null) FinishWork(() => Load(scenePathName, onLoaded));
        else Ask(() => Load(scenePathName, onLoaded));
    }

    void Press(Button button)
    {
        var path = m_ScenePaths[(int)button];
        m_SelectedBtn = button;
        // Work that has to end takes the question's place.
        if (m_OnChangeTask != null || OnChangeConfirmTask == null) OnStepScene(button);
        SceneChange(path, onLoaded: null);
    }

    static void OnStepScene(Button button)
    {
        if (button == Button.None) return;
        // The workshop has music of its own and the other buttons share one track. The slayer room
        // leaves the music alone until the tutorial has ended.
        if (button == Button.Workshop) SoundDataKey.BGM_MENU02.PlayBgm();
        else if (button != Button.SlayerRoom || MngTutorialData.IsEnd) SoundDataKey.BGM_MENU.PlayBgm();
        // Comes before the button's handler, which therefore meets the data after the reset.
        if (button == Button.SlayerRoom) SlayerRoomDataManager.Reset(keepsCharacter: IsInSlayerRoom);
        // The handler for Home runs only when Home is already shown. The others run wherever the
        // player is, if one is set.
        if (button != Button.Home || SceneLoader.CurrentScenePath == SceneName.Home) ms_OnClick[(int)button].Call();
        if (button == Button.Workshop) WorkshopSetting.Instance.ClearEquipMakeTemplateSetting();
    }

    /// <summary>The details of a character belong to the room when it has opened them.</summary>
    static bool IsInSlayerRoom => SceneLoader.CurrentScenePath == SceneName.SlayerRoom
        || (SceneLoader.CurrentScenePath, SlayerRoomDataManager.PrevSceneType)
            is (SceneName.CharaDetailScene, SlayerRoomDataManager.PREV_SCENE_TYPE.CharaDetail);

    static void FinishWork(Action next) => m_OnChangeTask!(MultiTask.Once(() =>
    {
        // Cleared before going on, so that the next screen doesn't wait for work of the one just
        // left.
        m_OnChangeTask = null;
        next();
    }));

    void Ask(Action next) => OnChangeConfirmTask!(isConfirmed =>
    {
        // A no leaves the question registered, so the next press asks again.
        if (!isConfirmed) return;
        OnChangeConfirmTask = null;
        // Makes up for the step that Press skipped, so the side effects happen only if the player
        // really leaves.
        OnStepScene(m_SelectedBtn);
        next();
    });

    void Load(string scenePathName, Action? onLoaded)
    {
        // The mark moves before loading starts. A path outside the six clears it from all buttons.
        SetActiveButtonSprite(scenePathName);
        SceneLoader.LoadScene(scenePathName, onLoaded);
    }
}

public static class HomeBottomMenuButtonExtensions
{
    public static void SetButtonActiveSprite(this SpriteWidget? self, bool isActive) =>
        self.SetSpriteName(isActive ? AtlasConst.CommonUI.home_btn_menu_on : AtlasConst.CommonUI.home_btn_menu_off);
}
