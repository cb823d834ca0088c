/*
 * Opens and closes the story's menu and holds its buttons for others to wire up. The menu button
 * and the menu's items take turns: Open shows the items and slides them out, Close slides them in
 * and then brings the button back. In auto mode Open raises mOnAutoEnded instead. The nested
 * classes hold the parts: MenuUIInfo moves the items, and SkipUIInfo turns the skip buttons into
 * events.
 */
namespace Velda;

/// <summary>The menu of a story, which slides out its buttons. While texts go on by themselves, its own button ends that instead.</summary>
public class AdvUITopController : SceneComponent
{
    [SceneField] UIButtonEvent mMenuButton = null!;
    [SceneField] SpriteWidget mMenuButtonText = null!;
    [SceneField] UIButtonEvent mCloseButton = null!;
    /// <summary>
    /// A copy of the auto setting, written in SetAutoButton, so whoever changes the setting must
    /// call that.
    /// </summary>
    bool m_isAuto;

    public event Action? mOnAutoEnded;

    [SceneField] public MenuUIInfo MenuInfo { get; private set; } = new();

    protected override void OnWake()
    {
        mMenuButton.OnClick(Open);
        mCloseButton.OnClick(Close);
        MenuInfo.SkipInfo.Initialize();
    }

    public void Open()
    {
        if (m_isAuto)
        {
            // The flag isn't cleared here. The listener has to answer with SetAutoButton(false),
            // or the next press would end up here again.
            mOnAutoEnded.Call();
            return;
        }
        // The items are made active before they slide, so that the movement can be seen.
        ShowItems(true);
        MenuInfo.Show(null);
    }

    /// <summary>
    /// The items stay active until the slide is over, and the menu button returns at that moment.
    /// </summary>
    public void Close() => MenuInfo.Hide(() => ShowItems(false));

    public void SetAutoButton(bool isAuto)
    {
        m_isAuto = isAuto;
        mMenuButton.SetSpriteName(isAuto ? "common_button_3_on" : "common_button_3");
        mMenuButtonText.SetSpriteName(isAuto ? "menu_btn_text_auto_on" : "menu_btn_text_menu");
    }

    void ShowItems(bool isShown)
    {
        MenuInfo.MenuItems.SetActive(isShown);
        mMenuButton.SetActive(!isShown);
    }

    public class MenuUIInfo
    {
        /// <summary>The first is the slowest.</summary>
        [SceneField] PositionTween[] m_slides = [];

        /// <summary>Covers the buttons while they move.</summary>
        [SceneField] SceneNode m_BtnGard = null!;

        [SceneField] public SceneNode MenuItems { get; private set; } = null!;
        [SceneField] public SkipUIInfo SkipInfo { get; private set; } = new();
        [SceneField] public UIButtonEvent AutoButton { get; private set; } = null!;
        [SceneField] public UIButtonEvent HideFrameButton { get; private set; } = null!;

        public void Show(Action? onComplete) => Slide(isOut: true, onComplete);

        public void Hide(Action? onComplete) => Slide(isOut: false, onComplete);

        void Slide(bool isOut, Action? onComplete)
        {
            // Blocks the buttons until the slide ends, so that no second press cuts into it.
            m_BtnGard.SetActive(true);
            // The first slide stands for them all. Were another one slower, the guard would lift
            // while that one still moved. At least one slide must be set, since an empty array
            // throws here.
            m_slides[0].Finished.Set(() =>
            {
                m_BtnGard.SetActive(false);
                onComplete.Call();
            });
            foreach (var slide in m_slides) slide.Play(isOut);
        }
    }

    /// <summary>The skip button, and a window that could ask whether the player is sure. Stories skip at once, without it.</summary>
    public class SkipUIInfo
    {
        [SceneField] UIButtonEvent mSkipButton = null!;
        [SceneField] SceneNode mSkipOnSprite = null!;
        [SceneField] ScaleTween mWindowScale = null!;
        [SceneField] SceneNode mButtonList = null!;
        [SceneField] UIButtonEvent mYesButton = null!;
        [SceneField] UIButtonEvent mNoButton = null!;

        /// <summary>Takes the touches beside the window.</summary>
        [SceneField] SceneNode mCollisionFilter = null!;

        public event Action? mOnOpenCheckUI;
        public event Action? mOnCloseCheckUI;
        public event Action? mOnPushedYes;

        public void Initialize()
        {
            // Keeps the window's tween from running until Play is called on it.
            mWindowScale.Enabled = false;
            mWindowScale.Finished.Add(OnScaleFinished);
            mSkipButton.OnClick(OnOpenCheckUI);
            mYesButton.OnClick(() => mOnPushedYes.Call());
            mNoButton.OnClick(() =>
            {
                mSkipOnSprite.SetActive(false);
                OnCloseCheckUI();
            });
        }

        /// <summary>
        /// Raises the event and leaves the window alone; what a press on skip does is up to the
        /// listener.
        /// </summary>
        public void OnOpenCheckUI() => mOnOpenCheckUI.Call();

        public void OnCloseCheckUI()
        {
            // Listeners hear of the closing before the window scales back and its buttons and
            // touch filter go.
            mOnCloseCheckUI.Call();
            mWindowScale.Play(false);
            mButtonList.SetActive(false);
            mCollisionFilter.SetActive(false);
        }

        public void OnScaleFinished() => mButtonList.SetActive(true);
    }
}
