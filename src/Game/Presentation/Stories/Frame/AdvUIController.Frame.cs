/*
 * Runs the log, auto mode and the hiding of the frame. IntializeUIs ties the buttons to these
 * actions, and ShowFrame is the one way back from both the log and hiding. The state of mLogRoot
 * tells whether the log is open, and the script stands still for as long as it is. Texts gather in
 * m_LogList, from which the scroll rows are filled by index.
 */
namespace Velda;

/// <summary>One text of the log.</summary>
public class AdvUIScrollLogItem : ScrollItemBehaviour
{
    [SceneField] Label m_Name = null!;
    [SceneField] Label m_Text = null!;

    public void SetItem(string name, string text) => (m_Name.Text, m_Text.Text) = (name, text);
}

// What the buttons of the frame do: auto mode, hiding the frame, and the log.
public partial class AdvUIController
{
    readonly List<(string Name, string Text)> m_LogList = [];

    [SceneField] SceneNode mLogRoot = null!;

    /// <summary>The texts, which scroll too, and everything around them.</summary>
    [SceneField] UIButtonEvent[] m_LogAreas = [];
    [SceneField] ScrollUI mScrollUI = new();

    /// <summary>Texts go on by themselves; in the next story too.</summary>
    public bool IsAutoTextDisplay
    {
        // The saved option is the one source here; the setter also writes it to disk and tells the
        // top menu, which keeps its own copy.
        get => SaveDataManager.Instance.OptionSaveData.m_AdvAutoFlg;
        set
        {
            var options = SaveDataManager.Instance.OptionSaveData;
            options.m_AdvAutoFlg = value;
            options.Save();
            UITopController.SetAutoButton(value);
        }
    }

    public bool IsLogOpen => mLogRoot.ActiveSelf;

    public void AddLog(string name, string text) => m_LogList.Add((name, text));

    public void ClearLog() => m_LogList.Clear();

    /// <summary>Brings the frame back from behind the log, or from hiding.</summary>
    public void ShowFrame()
    {
        UIManager.MainUI.SetActive(true);
        // After mere hiding the script was not halted, so there is nothing more to restore.
        if (!IsLogOpen) return;
        mLogRoot.SetActive(false);
        AdvManager.SetActive(isActiveScript: true, isActivePuppet2D: true);
    }

    void IntializeUIs()
    {
        var menu = UITopController.MenuInfo;
        UITopController.SetAutoButton(IsAutoTextDisplay);
        // The menu only reports the wish to end auto mode; this setter then sends false back
        // through SetAutoButton. Running this method twice would add the handler twice.
        UITopController.mOnAutoEnded += () => IsAutoTextDisplay = false;
        menu.AutoButton.OnClick(() =>
        {
            IsAutoTextDisplay = !IsAutoTextDisplay;
            UITopController.Close();
        });
        menu.HideFrameButton.OnClick(() => UIManager.MainUI.SetActive(false));
        UIBottomController.LogButton.OnClick(OpenLog);
        UIBottomController.SetWindow(false);
        foreach (var area in m_LogAreas) area.OnClick(ShowFrame);
        mScrollUI.mInitializedItem = row => row.mValue.SetItem(m_LogList[row.mIndex].Name, m_LogList[row.mIndex].Text);
    }

    protected override void OnLateUpdate()
    {
        // Brings a hidden frame back at the next touch. With the log open touches are left to its
        // areas, or scrolling would close it.
        if (Input.HasNewTouch && UIManager != null && !IsLogOpen) ShowFrame();
    }

    void OpenLog()
    {
        // Halts the script but leaves the characters active behind the log.
        AdvManager.SetActive(isActiveScript: false, isActivePuppet2D: true);
        UIManager.MainUI.SetActive(false);
        mLogRoot.SetActive(true);
        // The rows stay invisible until they are created and moved into place.
        mScrollUI.SetAlpha(0f);
        mScrollUI.SetLimit(m_LogList.Count);
        mScrollUI.ClearAndCreate(() =>
        {
            // Scrolls to the newest text. With 20 rows of 100 in a view of 600 it moves by 1400; 3
            // rows would give -300, so Max keeps them at the top.
            mScrollUI.MoveRelativeY(MathF.Max(0f, m_LogList.Count * mScrollUI.ItemSize - mScrollUI.ViewSize.Y));
            mScrollUI.WrapContentToCenter();
            mScrollUI.SetAlpha(1f);
        });
    }

    public class ScrollUI : MultilineScrollUI<AdvUIScrollLogItem>;
}
