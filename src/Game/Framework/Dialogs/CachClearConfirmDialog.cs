namespace Velda;

/// <summary>Asks before the cache is cleared, and then shows that it is being done.</summary>
public class CachClearConfirmDialog : StandardDialog
{
    public enum RESULT_TYPE
    {
        NONE = 0,
        OK = 1,
        CANCEL = 2,
    }

    [SceneField] UIButtonEvent m_OK_ButtonEvent = null!;
    [SceneField] UIButtonEvent m_NG_ButtonEvent = null!;
    RESULT_TYPE m_Result;
    Action<bool>? m_CloseResultAct;
    Action<Action>? m_CacheClearAct;

    /// <param name="cachaClearAct">Clears the cache, and calls what it is given when that is done.</param>
    /// <param name="closeResultAct">Told whether the cache has been cleared.</param>
    public void Open(Action<Action>? cachaClearAct, Action<bool>? closeResultAct)
    {
        (m_CacheClearAct, m_CloseResultAct, m_Result) = (cachaClearAct, closeResultAct, RESULT_TYPE.NONE);
        mClosedOnce = Finish;
        Open();
    }

    protected override void SetUp()
    {
        m_OK_ButtonEvent.OnClick(() => Answer(RESULT_TYPE.OK));
        m_NG_ButtonEvent.OnClick(() => Answer(RESULT_TYPE.CANCEL));
    }

    protected override void DoDestroy()
    {
        m_CloseResultAct = null;
        m_CacheClearAct = null;
    }

    void Answer(RESULT_TYPE result)
    {
        m_Result = result;
        Close();
    }

    void Finish()
    {
        if (m_Result != RESULT_TYPE.OK)
        {
            m_CloseResultAct.Call(false);
            return;
        }
        if (Dialog.CreateNonButtonDialog(LocalTextKey.CacheClearNowTitle.ToText(),
            LocalTextKey.CacheClearNow.ToText(), isFade: true) is not { } progress)
            return;
        progress.CannotCloseByAndroidBackKey = true;
        progress.mClosedOnce = () => m_CloseResultAct.Call(true);
        progress.mOpenedOnce = () => m_CacheClearAct.Call(() =>
        {
            progress.Close();
            progress.CannotCloseByAndroidBackKey = false;
        });
        progress.Open();
    }
}
