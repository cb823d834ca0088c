namespace Velda;

/// <summary>What the player has besides cards and equipment, to use it or to sell it. Lies over the screen that opens it.</summary>
public class ItemListUI : SceneBase
{
    public enum ItemCategoryType
    {
        NONE = 0,
        USEITEM = 1,
        SELLITEM = 2,
    }

    public enum Tab
    {
        Use = 0,
        Equip = 1,
        Evo = 2,
        Gift = 3,
    }

    public class ScrollUI : MultilineScrollUI<ItemListElm>;

    static ItemListUI? s_instance;

    /// <summary>By <see cref="Tab"/>.</summary>
    [SceneField] UITabButton[] m_Tabs = [];
    [SceneField] UIButtonEvent m_SortBtn = null!;
    [SceneField] BackButton m_BackButton = null!;
    [SceneField] ScrollUI m_ScrollUI = new();

    /// <summary>Says how many kinds of things there are; hidden when there are none.</summary>
    [SceneField] SceneNode m_Posession = null!;
    [SceneField] Label m_Posession_Num = null!;
    [SceneField] Label m_NoItem_Label = null!;
    [SceneField] SortDialog m_SortDialog = null!;
    [SceneField] ItemListDetailDialog m_ItemDetailDialog = null!;
    [SceneField] ItemListSellDialog m_ItemSellDialog = null!;
    [SceneField] MenuTweenManager m_MenuTweenManager = null!;

    Tab m_SelectedTab;
    IItemData[] m_Items = [];

    /// <summary>Where the player goes from here; called when the screen has left.</summary>
    public Action? OnBack { get; set; }

    /// <summary>What the player has come for.</summary>
    public static ItemCategoryType ItemCategory { get; private set; }

    static bool IsSale => ItemCategory == ItemCategoryType.SELLITEM;

    /// <summary>One order for all tabs, but another one for selling.</summary>
    static string SortRuleName => IsSale ? "ItemSell" : "ItemUse";

    static ListMenuSaveData SortRules => SaveDataManager.Instance.ListMenuSaveData;

    /// <summary>There is one such screen at a time; it waits until it is opened.</summary>
    public static void CreateSceneAdditive(ItemCategoryType itemType, Action<ItemListUI> onAwake)
    {
        ItemCategory = itemType;
        if (s_instance != null) onAwake(s_instance);
        else SceneLoader.LoadOver(SceneName.Item, () => onAwake(s_instance!));
    }

    public static void DestroyScene() => LevelLoader.UnLoad(SceneName.Item, null);

    public void Open(Action? onComplete)
    {
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.ItemList);
        Node.SetActive(true);
        SelectTab(Tab.Use);
        m_Items = [];
        m_ScrollUI.Clear(() => Refresh(onComplete));
        m_MenuTweenManager.ShowUndisturbed(null);
    }

    public void Close() => Node.SetActive(false);

    protected override void DoAwake()
    {
        s_instance = this;
        m_MenuTweenManager.WaitToShow();
        HomeBottomMenuButton.OnClickHome = GoBack;
        m_BackButton.OnClick(GoBack);
        m_SortBtn.OnClick(Sort);
        for (var i = 0; i < m_Tabs.Length; i++)
        {
            var tab = (Tab)i;
            m_Tabs[i].OnClickEvent(() =>
            {
                SelectTab(tab);
                ShowItems(staysInPlace: false);
            });
        }
        m_ScrollUI.mInitializedItem = data => Fill(data.mValue);
        m_ItemDetailDialog.OnUsed = m_ItemSellDialog.OnSold = () => Refresh(null);
        MngUserData.UpdatePlayerDataEvent += OnPlayerChanged;
    }

    protected override void DoOnDestroy()
    {
        MngUserData.UpdatePlayerDataEvent -= OnPlayerChanged;
        HomeBottomMenuButton.OnClickHome = null;
        (s_instance, OnBack) = (null, null);
    }

    void GoBack() => m_MenuTweenManager.HideUndisturbed(OnBack);

    /// <summary>Even after a refusal there is something to show: what the player was known to have.</summary>
    void Refresh(Action? onComplete) => MngInventoryData.SendGetItem(_ =>
    {
        ShowItems(staysInPlace: true);
        onComplete.Call();
    });

    /// <summary>What heals stamina can be used over this screen, too.</summary>
    void OnPlayerChanged(PlayerData _)
    {
        if (Node.ActiveInHierarchy && m_Items.Length > 0) ShowItems(staysInPlace: true);
    }

    void SelectTab(Tab tab)
    {
        m_SelectedTab = tab;
        for (var i = 0; i < m_Tabs.Length; i++) m_Tabs[i].SetTab(i == (int)tab);
        m_NoItem_Label.SetActive(false);
        m_Posession.SetActive(false);
    }

    /// <param name="staysInPlace">The list begins anew only when there are more or fewer things than before.</param>
    void ShowItems(bool staysInPlace)
    {
        var before = m_Items.Length;
        var held = FindItems(m_SelectedTab).Where(static item => item.Amount > 0);
        m_Items = ItemSortUtil.CreateSortedItemList(held, SortRules.LoadSortRule(SortRuleName).IsAscending);
        m_NoItem_Label.SetActive(m_Items.Length == 0);
        m_Posession.SetActive(m_Items.Length > 0);
        m_Posession_Num.SetText(m_Items.Length);
        if (!staysInPlace || m_Items.Length != before) m_ScrollUI.ClearAndCreate(m_Items.Length);
        else m_ScrollUI.Refill();
    }

    static IEnumerable<IItemData> FindItems(Tab tab) => tab switch
    {
        Tab.Equip => MngInventoryData.EquipMaterialDataList,
        Tab.Evo => MngInventoryData.EvolveMaterialDataList,
        Tab.Gift => MngInventoryData.GiftDataList,
        _ when IsSale => MngInventoryData.ItemDataList.Where(static item => item.ItemType == ITEM_TYPE.SUPPORT),
        _ => [.. MngInventoryData.ItemDataList, .. MngInventoryData.VoiceQuartzDataList.Select(ToMaterial)],
    };

    static MaterialDataWithMst ToMaterial(VoiceQuartzDataWithMst quartz) =>
        new(new ItemData { item_id = quartz.VoiceQuartzId, amount = quartz.Amount });

    /// <summary>When things are sold, a long press still explains them. What nobody buys doesn't answer to a tap.</summary>
    void Fill(ItemListElm cell)
    {
        var item = m_Items[cell.Index];
        if (IsSale) cell.SetUI(item, item.SellPrice > 0 ? () => m_ItemSellDialog.Open(item) : null, () => m_ItemDetailDialog.Open(item));
        else cell.SetUI(item, () => m_ItemDetailDialog.Open(item), null);
    }

    void Sort() => m_SortDialog.Open(SortRules.LoadSortRule(SortRuleName), rule =>
    {
        if (m_Items.Length == 0) return;
        SortRules.SaveSortRule(SortRuleName, rule);
        ShowItems(staysInPlace: false);
    }, []);
}
