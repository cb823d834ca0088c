/*
 * Lays out the tabs that filter a list by equipment type and weapon kind, and reports the player's
 * choice. One index ties everything together: a Tab value, its entry in s_tabMap and its button in
 * m_Buttons share the same position. Setup picks a consecutive run of tabs for the group, spreads
 * it over the bar and marks the default; later clicks move the mark and call the stored callback.
 */
namespace Workshop;

/// <summary>The tabs over a list of equipment or recipes. Those of one group show, and share the width of the bar.</summary>
public class WorkshopEquipMenuTab : SceneComponent
{
    /// <summary>
    /// The values serve as indexes and each group is a consecutive run, so a new tab must be placed
    /// with s_tabMap, m_Buttons and the ranges in Setup in mind.
    /// </summary>
    public enum Tab
    {
        Weapon,
        Armor,
        Accessory,
        Weapon_Sword,
        Weapon_Axe,
        Weapon_Spear,
        Weapon_Claw,
        Weapon_Bow,
        Weapon_Cane,
    }

    /// <summary>By their initials: weapons, armour, accessories. The weapons alone are split by their kinds.</summary>
    public enum TabGroup
    {
        WAA,
        W,
        WA,
        AA,
    }

    /// <summary>
    /// Taken off each button's width but not off the spacing, which leaves this much room between
    /// neighbours.
    /// </summary>
    const int Gap = 2;

    /// <summary>By <see cref="Tab"/>.</summary>
    static readonly (EQUIP_TYPE EquipType, WEAPON_TYPE WeaponType)[] s_tabMap =
    [
        (EQUIP_TYPE.WEAPON, WEAPON_TYPE.NONE), (EQUIP_TYPE.ARMOR, WEAPON_TYPE.NONE), (EQUIP_TYPE.ACCESSORY, WEAPON_TYPE.NONE),
        (EQUIP_TYPE.WEAPON, WEAPON_TYPE.SWORD), (EQUIP_TYPE.WEAPON, WEAPON_TYPE.AXE), (EQUIP_TYPE.WEAPON, WEAPON_TYPE.SPEAR),
        (EQUIP_TYPE.WEAPON, WEAPON_TYPE.CLAW), (EQUIP_TYPE.WEAPON, WEAPON_TYPE.BOW), (EQUIP_TYPE.WEAPON, WEAPON_TYPE.CANE),
    ];

    /// <summary>By <see cref="Tab"/>.</summary>
    [SceneField] UITabButton[] m_Buttons = [];
    [SceneField] int m_Width;

    Action<EQUIP_TYPE, WEAPON_TYPE>? m_OnChange;

    public static string NameOf(TabGroup group, EQUIP_TYPE equipType, WEAPON_TYPE weaponType) =>
        group == TabGroup.W ? weaponType.ToName() : equipType.ToName();

    /// <param name="onChange">Told of the player's choices only.</param>
    public void Setup(EQUIP_TYPE defaultEquipType, WEAPON_TYPE defaultWeaponType, TabGroup tabGroup,
        Action<EQUIP_TYPE, WEAPON_TYPE> onChange)
    {
        Node.SetActive(true);
        m_OnChange = onChange;
        var (first, count) = tabGroup switch
        {
            TabGroup.W => (Tab.Weapon_Sword, 6),
            TabGroup.WA => (Tab.Weapon, 2),
            TabGroup.AA => (Tab.Armor, 2),
            _ => (Tab.Weapon, 3),
        };
        // Whole-number division: a bar of 500 with three tabs gives 166 each.
        var width = m_Width / count;
        for (var i = 0; i < m_Buttons.Length; i++)
        {
            // The place within the group; a tab outside it falls below 0 or reaches count and is
            // hidden. For AA armour gets 0, accessories 1 and weapons -1.
            var place = i - (int)first;
            m_Buttons[i].SetActive(place >= 0 && place < count);
            m_Buttons[i].SetWidth(width - Gap);
            // Centres the run on the bar's origin. With a width of 600 and six tabs, each takes
            // 100 and the places run from -250 to 250.
            m_Buttons[i].Transform.LocalPosition = new((place - (count - 1) / 2f) * width, 0f, 0f);
        }
        // A pair that isn't in the map, such as armour with a sword, gives -1 and leaves no tab
        // marked.
        UpdateButtonFocus(Array.IndexOf(s_tabMap, (defaultEquipType, defaultWeaponType)));
    }

    public void Hide() => Node.SetActive(false);

    protected override void OnWake()
    {
        // Hooked up once on waking; the callback is read at click time, so a later Setup can
        // replace it without touching the buttons.
        foreach (var (tab, button) in m_Buttons.Index())
            button.OnClickEvent(() =>
            {
                UpdateButtonFocus(tab);
                m_OnChange?.Invoke(s_tabMap[tab].EquipType, s_tabMap[tab].WeaponType);
            });
    }

    void UpdateButtonFocus(int tab)
    {
        for (var i = 0; i < m_Buttons.Length; i++) m_Buttons[i].SetTab(i == tab);
    }
}
