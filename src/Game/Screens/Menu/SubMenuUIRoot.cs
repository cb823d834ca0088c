/*
 * Moves the player between the entries, the panels behind them and the scenes laid over them. GoTo
 * closes the entries and opens a panel, which m_Screen remembers for the back button. OpenOver
 * closes the entries too, but creates a scene that brings its own way back, so m_Screen stays
 * empty. Both ways return through ShowEntries, which restores the back button, the entries and the
 * page title.
 */
namespace Velda;

/// <summary>The sub menu: its entries, and the screens behind them.</summary>
public class SubMenuUIRoot : SceneBase
{
    /// <summary>
    /// The values are indexes into m_BtnList, so they must match the order of the buttons set in
    /// the scene. Shop = 8 means that the array needs at least nine entries.
    /// </summary>
    public enum BtnType
    {
        Option = 0,
        Q3 = 1,
        Profile = 2,
        Friend = 3,
        Serialcode = 4,
        Collection = 5,
        Help = 6,
        Title = 7,
        Shop = 8,
    }

    [SceneField] SubMenuMain m_MainObj = null!;
    [SceneField] SubMenuOption m_OptionObj = null!;
    [SceneField] SubMenuProfile m_ProfileObj = null!;
    [SceneField] SubMenuSerialCode m_SerialCodeObj = null!;
    [SceneField] SubMenuShop m_ShopObj = null!;

    /// <summary>By <see cref="BtnType"/>.</summary>
    [SceneField] UIButtonEvent[] m_BtnList = [];
    [SceneField] BackButton m_BackButton = null!;

    /// <summary>Marks the collection while it has something new.</summary>
    [SceneField] SceneNode m_CollectionNewIcon = null!;

    /// <summary>None while the entries show.</summary>
    SubMenuScreenBase? m_Screen;

    protected override void DoAwake()
    {
        Bind(BtnType.Option, () => GoTo(m_OptionObj, PageTitleKey.SubMenu_Option));
        Bind(BtnType.Profile, () => GoTo(m_ProfileObj, PageTitleKey.SubMenu_Profile));
        Bind(BtnType.Shop, () => GoTo(m_ShopObj, PageTitleKey.SubMenu));
        Bind(BtnType.Serialcode, () => GoTo(m_SerialCodeObj, PageTitleKey.SubMenu_Secret));
        Bind(BtnType.Friend, OpenFriends);
        Bind(BtnType.Collection, () => OpenOver<SubMenuCollectionMain>(SubMenuCollectionMain.CreateSceneAdditive, OnBackFromCollection));
        Bind(BtnType.Help, static () => Dialog.OpenHelp(SystemTextKey.Html_Help_FileName.ToText(), null));
        Bind(BtnType.Q3, static () => AskForTitle(SystemTextKey.DialogQ3LinkConfirm));
        Bind(BtnType.Title, static () => AskForTitle(SystemTextKey.DlgBackTitle));
        // The grid closes the gaps.
        m_BtnList[(int)BtnType.Q3].SetActive(MngLogInInfo.GetFlag(IS_APP_TYPE.IS_Q3ID_ON) && !Q3IDManager.Instance.IsLinkedAccount);
        m_BtnList[(int)BtnType.Serialcode].SetActive(MngLogInInfo.GetFlag(IS_APP_TYPE.IS_SERIAL_CODE));
        m_BackButton.OnClick(GoBack);
        // When either screen turns out to be unavailable, m_Screen already holds it, so GoBack
        // closes it and shows the entries instead of leaving for Home.
        m_SerialCodeObj.OnUnavailable = m_ShopObj.OnUnavailable = GoBack;
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        ShowCollectionMark();
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.SubMenu);
        // The entries open only when the fade has ended, so their opening tween can be seen.
        SceneLoader.LoadEndScene(onFadeWaitEnd: () =>
        {
            m_MainObj.Open();
            onCompleted();
        });
    }

    void Bind(BtnType type, Action onClick) => m_BtnList[(int)type].OnClick(onClick);

    void GoTo(SubMenuScreenBase screen, PageTitleKey title)
    {
        // Set at once, while the panel opens only after the entries are hidden. A GoBack in
        // between finds a panel that isn't open yet, and its Close does nothing.
        m_Screen = screen;
        m_MainObj.Close(() =>
        {
            screen.Open();
            HeaderFooterManager.Instance.SetPageTitle(title);
        });
    }

    void OpenFriends()
    {
        // SubMenuMain.Open reads this when the entries return, and then leaves the friend mark off
        // even if the notice still stands.
        m_MainObj.IsAlreadyFriendNotified = true;
        OpenOver<FriendUI>(FriendUI.CreateSceneAdditive, OnBackFromFriend);
    }

    /// <summary>The scene has a way back of its own.</summary>
    void OpenOver<T>(Action<Action<T>> create, Action onBack) where T : SubMenuScene<T> => m_MainObj.Close(() => create(scene =>
    {
        // Hidden so that only the scene's own way back remains; ShowEntries turns the button on
        // again.
        m_BackButton.SetActive(false);
        scene.OnBack = onBack;
    }));

    void OnBackFromFriend() => FriendUI.DestroyScene(ShowEntries);

    void OnBackFromCollection()
    {
        // The flags are updated before the mark is worked out again, and both happen before the
        // entries reappear.
        SubMenuCollectionMain.UpdateNewFlag();
        ShowCollectionMark();
        SubMenuCollectionMain.DestroyScene(ShowEntries);
    }

    void ShowCollectionMark() =>
        m_CollectionNewIcon.SetActive(SaveDataManager.Instance.OptionSaveData.m_CloudData!.m_NewCollectionIdList.Count > 0);

    void GoBack()
    {
        // With no panel open the entries are showing, so back leaves the sub menu altogether.
        if (m_Screen == null) SceneLoader.LoadScene(SceneName.Home);
        else m_Screen.Close(ShowEntries);
    }

    void ShowEntries()
    {
        // Has to be cleared, or the next back would try to close the hidden panel, whose Close
        // neither acts nor calls back, and the player couldn't get Home.
        m_Screen = null;
        m_BackButton.SetActive(true);
        m_MainObj.Open();
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.SubMenu);
    }

    static void AskForTitle(SystemTextKey question) =>
        Dialog.Ask("", question.ToText(), static () => SceneLoader.LoadScene(SceneName.Title));
}
