/*
 * Shows the player's recipes by tab and reports the one that is tapped. Show either redraws the
 * present list or has SetupScroll filter and sort a new one into m_CurrentDataList, from which
 * Fill sets up each row by its index. Weapons and armour have a scroll each, of which one is
 * visible at a time, and a row of faces goes with the weapon tabs. SendRecipe carries the tapped
 * recipe out.
 */
namespace Workshop;

/// <summary>The player's recipes under their tabs, the rarest first.</summary>
public class WorkshopMakeSelectMenu : WorkshopMenu
{
    public class Scroll : MultilineScrollUI<WorkshopMakeSelectMenuItem>;

    /// <summary>For weapons: it leaves room for those who wield them.</summary>
    [SceneField("weaponScroll")] Scroll m_Scroll_W = new();
    [SceneField("armorScroll")] Scroll m_Scroll_AA = new();
    [SceneField] WorkshopEquipMenuTab m_Tab = null!;
    [SceneField] WorkshopMakeSelectMenuChara m_Chara = null!;
    [SceneField] Label m_TextNoItem = null!;

    IReadOnlyList<RecipeDataWithMst> m_DataList = [];
    RecipeDataWithMst[] m_CurrentDataList = [];
    EQUIP_TYPE m_EquipType;
    WEAPON_TYPE m_WeaponType;

    public Action<RecipeDataWithMst>? SendRecipe { get; set; }

    bool IsWeapon => m_EquipType == EQUIP_TYPE.WEAPON;
    Scroll CurrentScroll => IsWeapon ? m_Scroll_W : m_Scroll_AA;
    WorkshopEquipMenuTab.TabGroup TabGroup => IsWeapon ? WorkshopEquipMenuTab.TabGroup.W : WorkshopEquipMenuTab.TabGroup.AA;

    /// <summary>A player who comes back finds the list where he left it.</summary>
    public void Show(IReadOnlyList<RecipeDataWithMst> dataList, EQUIP_TYPE equipType, WEAPON_TYPE weaponType,
        bool isForward, Action onComplete) =>
        Appear(isForward, ended =>
        {
            // Lists are compared by reference, so a caller has to pass the same list object to
            // keep the player's place; an equal copy is built anew. The test must come before
            // m_DataList is overwritten.
            var updateOnly = !isForward && dataList == m_DataList && (equipType, weaponType) == (m_EquipType, m_WeaponType);
            m_DataList = dataList;
            if (updateOnly) Refresh(ended);
            else SetupScroll(equipType, weaponType, ended);
            // Comes after SetupScroll because TabGroup depends on m_EquipType, which is set there.
            m_Tab.Setup(equipType, weaponType, TabGroup, (kind, weapon) => SetupScroll(kind, weapon, null));
        }, onComplete);

    /// <summary>
    /// Needs a list that has been created with at least one recipe.
    /// </summary>
    public UIButtonEvent GetButtonForTutorial() => CurrentScroll.List[0].Button;

    /// <summary>
    /// Both scrolls share Fill, which reads m_CurrentDataList. That list belongs to the visible
    /// scroll, so the hidden one mustn't be refilled.
    /// </summary>
    protected override void OnWake() => m_Scroll_W.mInitializedItem = m_Scroll_AA.mInitializedItem = data => Fill(data.mValue);

    void SetupScroll(EQUIP_TYPE equipType, WEAPON_TYPE weaponType, Action? onComplete)
    {
        (m_EquipType, m_WeaponType) = (equipType, weaponType);
        // A recipe without Equip matches no tab. WeaponType has to match exactly: NONE doesn't
        // mean all here, as it does in the equipment list. Recipes of equal rarity keep their
        // order from m_DataList.
        m_CurrentDataList = [.. m_DataList.Where(recipe => recipe.Equip?.EquipType == equipType && recipe.Equip.WeaponType == weaponType)
            .OrderByDescending(static recipe => recipe.Rarity)];
        m_TextNoItem.SetText(SystemTextKey.EquipMenu_NoItem_EquipMake, WorkshopEquipMenuTab.NameOf(TabGroup, equipType, weaponType));
        m_TextNoItem.SetActive(m_CurrentDataList.Length == 0);
        m_Chara.Setup(weaponType);
        m_Scroll_W.SetActive(IsWeapon);
        m_Scroll_AA.SetActive(!IsWeapon);
        CurrentScroll.ClearAndCreate(m_CurrentDataList.Length, onComplete);
    }

    void Refresh(Action onComplete)
    {
        // Rows are filled again from the same array, so the new and ready marks catch up with what
        // has changed while scroll and order stay.
        CurrentScroll.Refill();
        onComplete();
    }

    void Fill(WorkshopMakeSelectMenuItem item)
    {
        var recipe = m_CurrentDataList[item.Index];
        item.Setup(recipe, () => SendRecipe.Call(recipe));
    }
}

/// <summary>A recipe in the list.</summary>
public class WorkshopMakeSelectMenuItem : ScrollItemBehaviour
{
    [SceneField] UIEquipDetail m_Detail = null!;
    [SceneField] SceneNode m_NewMark = null!;
    [SceneField] SceneNode m_ReadyMark = null!;
    [SceneField] SceneNode m_ParamRoot = null!;

    public UIButtonEvent Button => m_Detail.GetComponent<UIButtonEvent>()!;

    TapActions Actions => field ??= new(Button);

    public void Setup(RecipeDataWithMst recipe, Action onClick)
    {
        Actions.Set(onClick, null);
        // In the lesson the icon lets all touches through to the row.
        if (SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock()) m_Detail.Setup(recipe.Equip, null, onClick, () => DetailDialog.Open(recipe.Equip));
        else m_Detail.Setup(recipe.Equip);
        m_NewMark.SetActive(recipe.IsNew);
        m_ReadyMark.SetActive(recipe.IsReady());
        // Equip can't be null here, since SetupScroll lists only recipes that have one.
        m_ParamRoot.SetActive(recipe.Equip!.HasRank);
    }
}

/// <summary>The faces of the player's slayers who wield a kind of weapon.</summary>
public class WorkshopMakeSelectMenuChara : SceneComponent
{
    [SceneField] Grid m_Grid = null!;
    [SceneField] SpriteWidget m_Icon = null!;

    /// <summary>
    /// Icons are added as needed and kept for later. After five wielders, a weapon with two shows
    /// two icons and hides three.
    /// </summary>
    readonly List<SpriteWidget> m_IconList = [];

    public void Setup(WEAPON_TYPE weaponType)
    {
        Node.SetActive(weaponType != WEAPON_TYPE.NONE);
        var wielders = MngCharaData.List.Where(chara => chara.WeaponType == weaponType).ToList();
        while (m_IconList.Count < wielders.Count) m_IconList.Add(Instantiate(m_Icon, m_Grid.Transform));
        foreach (var (i, icon) in m_IconList.Index())
        {
            icon.SetActive(i < wielders.Count);
            if (i < wielders.Count)
                icon.SetAtlasSprite(wielders[i].RaceSubImageIconAtlasName, wielders[i].RaceSubImageIconSpriteName, snap: false, null);
        }
        // Asked for last, when it is settled which icons are visible.
        m_Grid.RequestReposition();
    }
}
