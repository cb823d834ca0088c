namespace Velda;

/// <summary>Explains what linking an account is good for.</summary>
public class Q3IDLinkageInfoDialog : StandardDialog
{
    public enum RESULT_TYPE
    {
        NONE = 0,
        OK = 1,
    }

    [SceneField] UIButtonEvent m_ButtonEvent = null!;

    /// <summary>None when the back key closed it.</summary>
    public RESULT_TYPE Result { get; private set; }

    public void Open(Action closeAct)
    {
        (mClosedOnce, Result) = (closeAct, RESULT_TYPE.NONE);
        Open();
    }

    protected override void SetUp() => m_ButtonEvent.OnClick(() =>
    {
        Result = RESULT_TYPE.OK;
        Close();
    });
}

/// <summary>Asks a new player whether he has an account from another device.</summary>
public class Q3IDLinkageAskWindow : StandardDialog
{
    public enum AskResult
    {
        NONE = 0,
        YES = 1,
        NO = 2,
    }

    [SceneField] UIButtonEvent m_YesButton = null!;
    [SceneField] UIButtonEvent m_NoButton = null!;

    public AskResult Result { get; private set; }

    protected override void SetUp()
    {
        m_YesButton.OnClick(() => Answer(AskResult.YES));
        m_NoButton.OnClick(() => Answer(AskResult.NO));
    }

    protected override void OpenEvent() => Result = AskResult.NONE;

    void Answer(AskResult result)
    {
        Result = result;
        Close();
    }
}

/// <summary>Lets the player make an id account or link this device to one.</summary>
public class Q3IDLinkageSelectWindow : StandardDialog
{
    public enum SelectResult
    {
        NONE = 0,
        CREATE = 1,
        LINKAGE = 2,
    }

    [SceneField] UIButtonEvent m_CreateButton = null!;
    [SceneField] UIButtonEvent m_LinkageButton = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    public SelectResult Result { get; private set; }

    protected override void SetUp()
    {
        m_CreateButton.OnClick(() => Answer(SelectResult.CREATE));
        m_LinkageButton.OnClick(() => Answer(SelectResult.LINKAGE));
        m_CloseButton.OnClick(() => Close());
    }

    protected override void OpenEvent() => Result = SelectResult.NONE;

    void Answer(SelectResult result)
    {
        Result = result;
        Close();
    }
}

/// <summary>Shows one game account, to take note of or to agree to.</summary>
public class Q3IDLinkageConfirmWindow : StandardDialog
{
    public enum ConfirmResult
    {
        NONE = 0,
        YES = 1,
        NO = 2,
    }

    public enum WindowType
    {
        OK = 0,
        YES_NO = 1,
    }

    [SceneField] UIButtonEvent m_OkButton = null!;
    [SceneField] UIButtonEvent m_YesButton = null!;
    [SceneField] UIButtonEvent m_NoButton = null!;
    [SceneField] Q3IDLinkageListItem m_Item = null!;

    public GDKeySelectUserData? TargetData { get; set; }

    /// <summary>None when the back key closed it: an earlier yes must not count for another account.</summary>
    public ConfirmResult Result { get; private set; }

    public void Open(WindowType type)
    {
        (m_Item.UserData, Result) = (TargetData, ConfirmResult.NONE);
        m_OkButton.SetActive(type == WindowType.OK);
        m_YesButton.SetActive(type == WindowType.YES_NO);
        m_NoButton.SetActive(type == WindowType.YES_NO);
        Open();
    }

    protected override void SetUp()
    {
        m_OkButton.OnClick(() => Answer(ConfirmResult.YES));
        m_YesButton.OnClick(() => Answer(ConfirmResult.YES));
        m_NoButton.OnClick(() => Answer(ConfirmResult.NO));
    }

    void Answer(ConfirmResult result)
    {
        Result = result;
        Close();
    }
}
