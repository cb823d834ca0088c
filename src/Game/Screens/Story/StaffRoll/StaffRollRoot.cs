/*
 * Plays the staff roll as a scene: DoAwake wires the close button, the menu and the back key, Play
 * loads the script, and OnBeginScript starts the items and the script once the lines are there.
 * The end of the script stops the items but doesn't leave the scene; that takes OnTapCloseBtn,
 * which fades out and then calls Finish. SceneType decides whether the menu is shown and the back
 * key obeyed, and m_isClosing keeps the scene from closing twice.
 */
namespace Velda;

/// <summary>Runs the script of the staff roll.</summary>
public class StaffRollScriptController : ScriptRunner
{
    protected override Vocabulary Vocabulary => Vocabulary.StaffRoll;

    /// <param name="onEnded">Told when the last line has ended.</param>
    /// <param name="onComp">Told when the lines are there.</param>
    public void Initialize(string scriptName, Action onEnded, Action onComp)
    {
        // Combined delegates run in order, so the items are stopped before StopScript is called.
        CommandController.mEnded += onEnded + StopScript;
        CommandUtils.Load(scriptName, this, lines =>
        {
            CommandList = lines;
            onComp();
        });
    }
}

/// <summary>The credits, which scroll until their close button stands still.</summary>
public class StaffRollRoot : ClosingScene<StaffRollRoot>, IClosingScene
{
    [SceneField] StaffRollScriptController mScriptController = null!;
    [SceneField] StaffRollItemManager m_items = null!;
    [SceneField] AdvUITopController mMenuBtn = null!;
    bool m_isClosing;

    public static string ScenePath => SceneName.StaffRoll;

    static bool IsOverLibrary => SceneType == TYPE.Episode;

    protected override void DoAwake()
    {
        m_items.OnTapCloseBtn = OnTapCloseBtn;
        mMenuBtn.Node.SetActive(IsOverLibrary);
        mMenuBtn.MenuInfo.SkipInfo.mOnOpenCheckUI += OnTapCloseBtn;
        mMenuBtn.MenuInfo.AutoButton.SetGrayoutInChildren(true, isColliderEnable: false);
        mMenuBtn.MenuInfo.HideFrameButton.SetGrayoutInChildren(true, isColliderEnable: false);
        AndroidBackKey.Instance.PushBackButtonEvent(OnBackKey);
    }

    protected override void Play()
    {
        if (!IsOverLibrary) LocalSoundDataKey.BGM_MAIN.PlayBgm();
        mScriptController.Initialize(ScriptPaths.STAFF_ROLL_PATH, m_items.Stop, OnBeginScript);
    }

    protected override void LeadOn() => EpilogueRootUI.LoadScene(EpilogueRootUI.TYPE.Normal, null, null);

    protected override void DoOnDestroy()
    {
        if (AndroidBackKey.IsInstanceExist) AndroidBackKey.Instance.PopBackButtonEvent(OnBackKey);
    }

    void OnBeginScript()
    {
        if (mScriptController.CommandList.Length == 0) OnTapCloseBtn();
        // True after an empty script, and also when the player closed the scene while the lines
        // were loading; without this check the roll would start during the fade.
        if (m_isClosing) return;
        m_items.Begin();
        mScriptController.SetController();
        mScriptController.StarScript();
    }

    void OnBackKey()
    {
        if (IsOverLibrary) OnTapCloseBtn();
    }

    void OnTapCloseBtn()
    {
        if (m_isClosing) return;
        m_isClosing = true;
        m_items.Stop();
        FadeManager.FadeOut(Finish);
    }
}
