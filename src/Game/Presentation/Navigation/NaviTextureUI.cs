/*
 * Shows explanation pictures in a dialog that the player pages through and closes. Init must run
 * first, as it hooks up the button and the dialog's events. SetDisp then loads the pictures, waits
 * half a second, and Show fills the pager and opens the window. Page changes go to SetBtnLabel,
 * which decides whether closing is allowed; OnClosed empties the pager and runs the caller's
 * callback.
 */
namespace Velda;

/// <summary>The pages of an explanation. Only who has come to the last one can close them.</summary>
public class NaviTextureUI : CachableSceneComponent
{
    const float m_NaveTextureWaitTime = 0.5f;

    [SceneField] UIButtonEvent m_UIButton = null!;
    [SceneField] DialogBehaviour mDialogUI = null!;
    [SceneField] bool mIsAutoUnLoad = true;

    /// <summary>Shows once the window is open.</summary>
    [SceneField] SceneNode mArrowObj = null!;
    [SceneField] PagingUI m_pagingUI = null!;

    readonly SerialDisposable m_load = new();
    /// <summary>
    /// Index of the last page, not the number of pictures: three pictures give 2, one or none gives
    /// 0.
    /// </summary>
    int m_TextureCount;
    bool m_IsInit;
    bool m_IsEnd;
    Action? m_OnClick;

    public void Init()
    {
        Node.SetActive(false);
        // A later call only hides the node; adding the handlers again would run OnClosed twice for
        // one close.
        if (m_IsInit) return;
        m_IsInit = true;
        mArrowObj.SetActive(false);
        m_UIButton.OnClick(() => mDialogUI.Close());
        mDialogUI.mOnOpened += () => mArrowObj.SetActive(true);
        mDialogUI.mOnClose += () => m_UIButton.SetActive(false);
        mDialogUI.mOnClosed += OnClosed;
    }

    /// <summary>Fetches the pictures and opens the window.</summary>
    /// <param name="onTap">Runs when the player has closed it.</param>
    public void SetDisp(NaviTextureKey key, Action? onTap)
    {
        m_pagingUI.SetActive(false);
        m_UIButton.SetActive(false);
        m_load.Disposable = TextureLoader.LoadNaviTexture(key)
            .Subscribe(pictures => RoutineUtils.CallWaitForSeconds(this, m_NaveTextureWaitTime, () => Show(pictures, onTap)));
    }

    public void SetAutoUnLoad(bool flg) => mIsAutoUnLoad = flg;

    /// <summary>The player has come to a page.</summary>
    public void SetBtnLabel(int index)
    {
        // Stays true once the last page was reached, so paging back keeps the close button.
        m_IsEnd |= index == m_TextureCount;
        m_UIButton.SetActive(m_IsEnd);
        mDialogUI.CannotCloseByAndroidBackKey = !m_IsEnd;
    }

    protected override void OnDestroyed()
    {
        m_load.Dispose();
        m_OnClick = null;
    }

    void Show(Texture?[] pictures, Action? onTap)
    {
        (m_IsEnd, m_TextureCount, m_OnClick) = (false, Math.Max(0, pictures.Length - 1), onTap);
        Node.SetActive(true);
        m_pagingUI.SetActive(true);
        m_pagingUI.Init(pictures);
        m_pagingUI.OnChangeIndex(SetBtnLabel);
        SetBtnLabel(m_pagingUI.CurrentIndex);
        mDialogUI.Open();
    }

    void OnClosed()
    {
        // Taken out before the call, so that one callback can't run for two closes.
        var onClick = m_OnClick;
        m_OnClick = null;
        m_pagingUI.Clear();
        if (mIsAutoUnLoad) m_pagingUI.UnLoadTexture();
        onClick.Call();
    }
}
