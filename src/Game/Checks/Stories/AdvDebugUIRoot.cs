/*
 * Switches between the story and a posing mode with the debug button. Opening stops the script,
 * remembers the camera and who was active, and loads the two test figures; closing puts camera and
 * characters back. mCameraInfo is also the mark of the mode: it is null while closed. In the mode,
 * m_show places the figures, and the run button plays the chosen motion and face on those that
 * m_target names.
 */
namespace Adv.Debug;

/// <summary>Halts a story and poses two figures on its stage, so that places, motions and faces can be looked at.</summary>
public class AdvDebugUIRoot : SceneComponent
{
    const string TEST_CHARACTER_NAME1 = "テスト1", TEST_CHARACTER_NAME2 = "テスト2";
    const int MotionPriority = 3, OwnFade = -1;

    /// <summary>
    /// Who was active at the opening, by character; Close restores from it.
    /// </summary>
    readonly Dictionary<AdvCharacter, bool> mOriginalActiveDatas = [];

    [SceneField] UIButtonEvent m_debugButton = null!;
    [SceneField] UIButtonEvent m_runButton = null!;
    [SceneField] SceneNode mDebugUIList = null!;
    [SceneField] DebugChoice m_show = null!;
    [SceneField] DebugChoice m_target = null!;
    [SceneField] DebugChoice m_motion = null!;
    [SceneField] DebugChoice m_expression = null!;
    AdvCameraController.CameraInfo? mCameraInfo;

    static AdvCharacterManager Characters => AdvManager.CharacterManager;

    public void OnPressedDebugButton()
    {
        // Must be read first, since Open and Close change mCameraInfo.
        var opens = mCameraInfo == null;
        mDebugUIList.SetActive(opens);
        AdvManager.SetActive(isActiveScript: !opens, isActivePuppet2D: true);
        if (opens) Open();
        else Close();
    }

    public void OnChangeShowUI()
    {
        // "左" hides the first figure and puts the second on the left; "中央" puts the first in the
        // centre and hides the second.
        Place(TEST_CHARACTER_NAME1, m_show.Text switch { "左右" or "右" => "RIGHT", "中央" => "CENTER", _ => null });
        Place(TEST_CHARACTER_NAME2, m_show.Text is "左右" or "左" ? "LEFT" : null);
    }

    public void OnPressedRunButton()
    {
        if (m_target.Text is "左右" or "右・中央") Run(TEST_CHARACTER_NAME1);
        if (m_target.Text is "左右" or "左") Run(TEST_CHARACTER_NAME2);
    }

    protected override void OnWake()
    {
        m_debugButton.OnClick(OnPressedDebugButton);
        m_runButton.OnClick(OnPressedRunButton);
        m_show.Changed += OnChangeShowUI;
    }

    void Open()
    {
        // The camera must be read before it is switched, or Close would bring back the two-person
        // view.
        mCameraInfo = AdvManager.CameraController.GetCurrentCharacterCameraInfo();
        AdvManager.CameraController.SetCharacterCameraWithId(AdvCameraController.TWO_PERSONS_ID);
        mOriginalActiveDatas.Clear();
        foreach (var character in Characters.Characters.Values) mOriginalActiveDatas.Add(character, character.Node.ActiveSelf);
        // Those of the story give way only when the two are there: who is seen is never unloaded to make room.
        MultiTask.Play(new[] { TEST_CHARACTER_NAME1,
            TEST_CHARACTER_NAME2 }.SelectTask(static name => ended => Characters.Load(name, _ => ended())), () =>
        {
            // Loading can end after the mode was closed again; the story's characters must then
            // stay visible.
            if (mCameraInfo == null) return;
            foreach (var character in Characters.Characters.Values) character.Node.SetActive(false);
            OnChangeShowUI();
        });
    }

    void Close()
    {
        AdvManager.CameraController.SetCharacterCamera(mCameraInfo!);
        mCameraInfo = null;
        // A character missing from the record, such as a test figure loaded since the opening,
        // gets false and is hidden.
        foreach (var character in Characters.Characters.Values) character.Node.SetActive(mOriginalActiveDatas.GetValueOrDefault(character));
    }

    /// <param name="place">Null hides the figure.</param>
    static void Place(string name, string? place)
    {
        // The figure may not be loaded yet; Open places it again once loading has ended.
        if (Characters.Characters.GetValueOrDefault(name) is not { } figure) return;
        if (place == null) figure.Node.SetActive(false);
        else Characters.Show(figure, Characters.PositionList[place]);
    }

    void Run(string name)
    {
        if (Characters.GetPuppet2DModel(name)?.Controller is not { } model) return;
        model.StartMotion(GetFileMotionName(), 0, MotionPriority, OwnFade, OwnFade);
        model.SetExpression(GetFileExpressionName(), OwnFade, OwnFade);
    }

    string GetFileMotionName() => FileName(m_motion, Puppet2DConst.Motion_Idle);

    string GetFileExpressionName() => FileName(m_expression, Puppet2DConst.Expression_Base);

    /// <summary>
    /// "基本" stands for the usual file and "なし" for an empty name; any other word is itself the file
    /// name.
    /// </summary>
    static string FileName(DebugChoice choice, string usual) => choice.Text switch { "基本" => usual, "なし" => "", var name => name };
}
