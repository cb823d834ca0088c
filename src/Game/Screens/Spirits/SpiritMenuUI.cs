namespace Velda;

/// <summary>The hub of all work with spirit cards: six screens, one at a time, over the screen that opened it.</summary>
public class SpiritMenuUI : SceneBase
{
    [SceneField] SpiritTopUI mSpiritTopUI = null!;
    [SceneField] SpiritListUI mSpiritListUI = null!;
    [SceneField] SpiritEquipUI mSpiritEquipUI = null!;
    [SceneField] SpiritCombineUI mSpiritCombineUI = null!;
    [SceneField] SpiritAwakeUI mSpiritAwakeUI = null!;
    [SceneField] SpiritSellUI mSpiritSellUI = null!;
    [SceneField] BackButton mBackBtn = null!;

    /// <summary>The cards that the player had when a list opened: they are no longer new when the menu closes.</summary>
    readonly HashSet<ulong> ReadList = [];

    /// <summary>By <see cref="SpiritMenuType"/>.</summary>
    SpiritMenuScreen[] mUITable = [];
    SpiritMenuScreen? m_current;

    public static SpiritMenuUI? Instance { get; private set; }

    public Action? OnEnded { get; set; }

    /// <summary>A menu that is open already keeps its own end.</summary>
    public static void CreateSceneAdditive(Action<SpiritMenuUI> onAwake, Action? onFinished)
    {
        if (Instance != null) onAwake(Instance);
        else SceneLoader.LoadOver(SceneName.SpiritMenu, () =>
        {
            Instance!.OnEnded = onFinished;
            onAwake(Instance);
        });
    }

    public static void DestroyScene(Action? onComp)
    {
        onComp.Call();
        if (Instance != null) LevelLoader.UnLoad(SceneName.SpiritMenu, null);
        Instance = null;
    }

    /// <summary>Leaves the menu by the way back of the screen that shows.</summary>
    public static void OnBack()
    {
        if (Instance == null || Instance.m_current is not { } screen) return;
        screen.SetBackMenu(SpiritMenuType.END);
        screen.OnBackButton();
    }

    /// <param name="cardData">For the equip screen: the card whose wearer is to get another.</param>
    /// <param name="onCompCreateEquipUI">Called when the cards for that wearer can be seen.</param>
    public void SetUI(SpiritMenuType type, SpiritMenuType backMenu, CardDataWithMst? cardData = null, Action? onCompCreateEquipUI = null)
    {
        mSpiritEquipUI.OnCompCreateUI = onCompCreateEquipUI;
        mUITable[(int)type].SetBackMenu(backMenu);
        mUITable[(int)type].SetSelectedCard(cardData);
        HeaderFooterManager.Instance.SetActive(true);
        Switch(type);
    }

    public void StartEquipTutorial() => mSpiritEquipUI.StartTutorial();

    protected override void DoAwake()
    {
        Instance = this;
        mUITable = [mSpiritTopUI, mSpiritListUI, mSpiritEquipUI, mSpiritCombineUI, mSpiritAwakeUI, mSpiritSellUI];
        foreach (var screen in mUITable) screen.Init(mBackBtn, Switch);
        mBackBtn.OnClick(() => m_current!.OnBackButton());
        mSpiritListUI.OnSpiritListToEquip = card =>
        {
            mSpiritEquipUI.SetDefAfterCard(card);
            SetUI(SpiritMenuType.EQUIP, SpiritMenuType.LIST, card.ToCharaData()?.ToCardData());
        };
    }

    protected override void DoOnDestroy()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
        MngCardData.ProcessReadCard([.. ReadList]);
        DetailDialog.Destroy();
    }

    void Switch(SpiritMenuType type)
    {
        mBackBtn.Enable = type != SpiritMenuType.END;
        if (type == SpiritMenuType.END)
        {
            OnEnded.Call();
            return;
        }
        if (type != SpiritMenuType.TOP) ReadList.UnionWith(MngCardData.List.Select(static card => card.CardUniqueId));
        m_current = mUITable[(int)type];
        foreach (var screen in mUITable) screen.Node.SetActive(screen == m_current);
        m_current.SetTitle();
        m_current.SetUI();
    }
}
