namespace Velda;

/// <summary>Shows a page of the news on arrival. With the box ticked, the page stays away for the rest of the day.</summary>
public class HomeNoticeDialog : WebViewDialog
{
    [SceneField] UIButtonEvent m_CheckBox = null!;
    [SceneField] SceneNode m_CheckMark = null!;

    public bool GetCheckBox => m_CheckMark.ActiveSelf;

    public void SetCheckBoc(bool isTicked) => m_CheckMark.SetActive(isTicked);

    /// <summary>The news make way when something goes wrong.</summary>
    protected override void DoUpdate()
    {
        if (ErrorDialogManager.Instance.IsOpened()) Close();
    }

    protected override void SetUp()
    {
        base.SetUp();
        m_CheckBox.OnClick(() => SetCheckBoc(!GetCheckBox));
    }
}
