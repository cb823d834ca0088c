/*
 * Runs the download screen from its waking to its destruction. OnWake claims the static instance,
 * waits for the start of the game, then applies the mode through Setting and lets EntryEvent
 * switch on the updates. From then on OnUpdate copies the download count into the current bar,
 * whose complete event leads to Complete and, directly or by the start button, to ExitScene. The
 * static fields are shared with the callers and outlive the scene, so OnDestroyed has to reset
 * them.
 */
namespace Velda;

// The screen itself, while it is open.
public partial class DataDownLoadUIRoot
{
    protected override void OnWake()
    {
        // A second copy removes itself; OnDestroyed then sees the other instance and leaves the
        // shared state alone.
        if (m_Instance != null)
        {
            Destroy(Node);
            return;
        }
        (m_Instance, m_AnchorOffset) = (this, m_Anchor.Offset);
        Node.SurviveSceneChange();
        var onSetUp = m_SceneLoadEndCallBack;
        new SingleTask
        {
            ended => Global.InitializeStream.Subscribe(_ => ended()).AddTo(this),
            Setting,
            EntryEvent,
            ended =>
            {
                if (isShowScreen) FadeManager.FadeIn(ended);
                else ended();
            },
        }.Play(() =>
        {
            // CallScene may have put in a new callback during the set-up; that one is kept, and
            // only the one taken at the start is cleared and called.
            if (m_SceneLoadEndCallBack == onSetUp) m_SceneLoadEndCallBack = null;
            onSetUp.Call();
        });
    }

    /// <summary>The small bar turns with a film that lies on its side.</summary>
    public void SimpleLoadingRotate(bool isLandscape)
    {
        m_Anchor.Side = isLandscape ? Pivot.BottomLeft : Pivot.BottomRight;
        // Worked out from the offset saved in OnWake, so repeated turns do not add up: (10, 20)
        // becomes (20, -10).
        m_Anchor.Offset = isLandscape ? new Vector2(m_AnchorOffset.Y, -m_AnchorOffset.X) : m_AnchorOffset;
        m_Anchor.Transform.LocalEulerAngles = new Vector3(0f, 0f, isLandscape ? -90f : 0f);
        m_Anchor.Place();
    }

    /// <summary>Takes on the look of the present mode. The bar keeps its place.</summary>
    void Setting(Action ended)
    {
        var last = m_CurrentDownLoadDialog;
        // Read before Reset, so that a change of mode carries the progress over. On first use, 10
        // files added to both counts and 40 in the download start the bar at 10 of 50.
        var (now, max) = last != null
            ? (last.m_ProgressNow, last.m_ProgressMax)
            : (m_AddNowProgress, DataDownLoadUtil.DownLoadMax + m_AddMaxProgress);
        if (last != null) last.Reset();
        m_DownLoadDialog.SetActive(false);
        m_SimpleDownLoadDialog.SetActive(false);
        m_CurrentDownLoadDialog = m_CurrentDlType == DL_TYPE.SIMPLE ? m_SimpleDownLoadDialog : m_DownLoadDialog;
        m_CurrentDownLoadDialog.SetCompleteEvent(Complete);
        m_CurrentDownLoadDialog.UpdateProgress(now, max);
        ShowParts();
        if (m_CurrentDlType == DL_TYPE.FIRST) m_DownLoadUiPanel.Load(ended);
        else ended();
    }

    void ShowParts()
    {
        m_BackGround.SetActive(isShowScreen && m_UseBlackBackground);
        m_DownLoadUiPanel.SetActive(isShowScreen && m_CurrentDlType == DL_TYPE.FIRST);
        // The bar gives way to the start button, and after a first download it is hidden even
        // before the button appears.
        var isOver = m_StartBtn.Node.ActiveSelf || isComplete && m_CurrentDlType == DL_TYPE.FIRST;
        m_CurrentDownLoadDialog.SetActive((isShowScreen || _isForceShowDownLoadBar) && !isOver);
        if (isShowScreen && m_CurrentDlType == DL_TYPE.NORMAL) m_TipsBox.StartTips(TIPS_DISP_TYPE.HOME);
        else m_TipsBox.EndTips();
    }

    void EntryEvent()
    {
        IsStartBtnActive = false;
        m_StartBtn.SetActive(false);
        m_StartBtn.OnClick(ExitScene);
        m_StartBtn.GetComponent<BackButton>()?.SetTutorialEnable(true);
        isActive = true;
    }

    protected override void OnUpdate()
    {
        if (!isActive || m_CurrentDownLoadDialog is not { } dialog) return;
        // IsStartBtnActive is only a wish until this point; the parts are refreshed because the
        // bar depends on the button.
        if (m_StartBtn.Node.ActiveSelf != IsStartBtnActive)
        {
            m_StartBtn.SetActive(IsStartBtnActive);
            ShowParts();
        }
        if (dialog.m_ProgressMax == 0) return;
        dialog.UpdateProgress(DataDownLoadUtil.DownLoadCount + m_AddNowProgress, dialog.m_ProgressMax);
        dialog.Refresh();
    }

    /// <summary>After the first download the player decides when to go on.</summary>
    void Complete()
    {
        isComplete = true;
        ShowParts();
        // While the bar is forced into sight, the button is held back and the screen stays open.
        if (m_CurrentDlType != DL_TYPE.FIRST) ExitScene();
        else if (!_isForceShowDownLoadBar) IsStartBtnActive = true;
    }

    void ExitScene()
    {
        if (!isActive) return;
        // Cleared before the fade, so a second tap cannot start another exit and OnUpdate stops.
        isActive = false;
        if (isShowScreen && m_UseBlackBackground) FadeManager.FadeOut(Close);
        else Close();

        static void Close()
        {
            CallOnce(ref m_CompleteCallBack);
            DestroyScene();
        }
    }

    protected override void OnDestroyed()
    {
        // DestroyScene clears the instance beforehand, so null is the usual case here and the
        // reset goes ahead.
        if (m_Instance != null && m_Instance != this) return;
        m_Instance = null;
        (m_CompleteCallBack, m_SceneLoadEndCallBack) = (null, null);
        (_isForceShowDownLoadBar, isActive, isComplete) = (false, false, true);
        (m_UseBlackBackground, IsStartBtnActive) = (true, false);
        (m_AddNowProgress, m_AddMaxProgress) = (0, 0);
    }
}
