namespace Velda;

public enum SpiritMenuType
{
    TOP = 0,
    LIST = 1,
    EQUIP = 2,
    COMBINE = 3,
    AWAKE = 4,
    SELL = 5,

    /// <summary>Out of the menu.</summary>
    END = 6,
}

/// <summary>
/// A screen of the spirit menu, made of panels of which one is in front. It never shows another screen: it asks the menu to.
/// </summary>
public abstract class SpiritMenuScreen : CachableSceneComponent
{
    [SceneField] PageTitleKey mTitle;

    SpiritMenuType mBackMenu;
    (SpiritPanel Panel, Action OnBack) m_front;

    protected BackButton BackButton { get; private set; } = null!;
    protected Action<SpiritMenuType> OnReleased { get; private set; } = null!;
    protected SpiritMenuType BackMenu => mBackMenu;

    public void Init(BackButton backButton, Action<SpiritMenuType> onReleased) => (BackButton, OnReleased) = (backButton, onReleased);

    /// <summary>Fills the screen from the stores, and shows it from its beginning.</summary>
    public abstract void SetUI();

    public virtual void SetSelectedCard(CardDataWithMst? cardData) { }

    /// <summary>Holds until the screen has been left once.</summary>
    public void SetBackMenu(SpiritMenuType backMenu) => mBackMenu = backMenu;

    public void SetTitle() => HeaderFooterManager.Instance.SetPageTitle(mTitle);

    public void OnBackButton() => m_front.Panel.Hide(m_front.OnBack);

    protected static void ShowError(SystemTextKey message, Action? onClosed = null) =>
        Dialog.Tell(SystemTextKey.Dialog_Title_Error, message, onClosed);

    /// <summary>Brings a panel in front, once the last one has gone.</summary>
    protected void Show(SpiritPanel panel, Action<Action>? fill, Action onBack, Action? onShown = null)
    {
        m_front = (panel, onBack);
        panel.Show(fill, onShown);
    }

    protected void Leave()
    {
        var target = mBackMenu;
        mBackMenu = SpiritMenuType.TOP;
        OnReleased(target);
    }

    /// <summary>All that surrounds the screen gives way to a production.</summary>
    protected void SetSurroundingsActive(bool isActive)
    {
        BackButton.Enable = isActive;
        BackButton.SetActive(isActive);
        BgMovie.SetActive(isActive);
        HeaderFooterManager.Instance.SetActive(isActive);
    }
}
