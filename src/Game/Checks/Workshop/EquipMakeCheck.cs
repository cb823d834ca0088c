/*
 * Lists recipes by the kind of equipment and plays the crafting of the one that is tapped. The
 * scene loads the menu and gives it the action for a tap; the menu passes that on to each row.
 * Choosing a tab rebuilds the recipe array and then the scroll, whose rows look up their recipe by
 * index.
 */
using UI;
using Workshop;

namespace Velda.Check.Production;

/// <summary>A screen for developers, which lists all recipes and plays the crafting of any of them.</summary>
public class EquipMakeCheck : CheckScene
{
    [SceneField] SceneNode m_screen = null!;

    /// <summary>The menu is made of the workshop's parts, and comes with the bundles.</summary>
    protected override void Show(Action onCompleted) => GoLoader.Load<EquipMakeCheckMenu>("UI/Checks/EquipMakeCheckMenu", m_screen, menu =>
    {
        // The two callbacks hide the list while the crafting plays and bring it back afterwards.
        menu!.Open(recipe => EquipMake.Begin(new(recipe.EquipId), () => m_screen.SetActive(false), () => m_screen.SetActive(true)));
        onCompleted();
    });

    protected override void DoOnDestroy() => EquipMake.DestroyScene();
}

/// <summary>The recipes, under the tabs of both kinds of crafting.</summary>
public class EquipMakeCheckMenu : SceneComponent
{
    public class Scroll : MultilineScrollUI<EquipMakeCheckMenuItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] WorkshopEquipMenuTab m_WeaponTabs = null!;
    [SceneField] WorkshopEquipMenuTab m_ArmorTabs = null!;

    RecipeMst[] m_RecipeList = [];

    public void Open(Action<RecipeMst> requestMake)
    {
        // Reads the field m_RecipeList whenever a row is filled, so it needs to be set only once
        // and still follows later changes of tab.
        m_Scroll.mInitializedItem = data => data.mValue.Setup(m_RecipeList[data.mIndex], requestMake);
        OnClickTab(EQUIP_TYPE.WEAPON, WEAPON_TYPE.SWORD);
    }

    /// <summary>
    /// Both tab groups get the same selection, so that each can mark or unmark its own tabs, and
    /// both report back here. Open calls it too, to begin with the swords.
    /// </summary>
    void OnClickTab(EQUIP_TYPE equipType, WEAPON_TYPE weaponType)
    {
        m_WeaponTabs.Setup(equipType, weaponType, WorkshopEquipMenuTab.TabGroup.W, OnClickTab);
        m_ArmorTabs.Setup(equipType, weaponType, WorkshopEquipMenuTab.TabGroup.AA, OnClickTab);
        // A recipe without its equipment fails the first comparison, as null equals no type. That
        // is why the second one, and the row's Setup, can use EquipMst without a check.
        m_RecipeList =
            [.. RecipeMstTable.Instance.Where(row => row.EquipMst?.EquipType == equipType && row.EquipMst.WeaponType == weaponType)];
        // Comes after the new array is in place, because the rows read from it.
        m_Scroll.ClearAndCreate(m_RecipeList.Length);
    }
}

/// <summary>A recipe with its id, its price and its materials.</summary>
public class EquipMakeCheckMenuItem : ScrollItemBehaviour
{
    [SceneField] UIEquipIconBehaviour m_EquipIcon = null!;
    [SceneField] Label m_EquipName = null!;
    [SceneField] RewardIcon[] m_MaterialIconList = [];
    [SceneField] Label m_RecipeId = null!;
    [SceneField] Label m_Cost = null!;

    /// <summary>
    /// Made at first use and then kept, as Setup runs again on the same row when it is recycled.
    /// </summary>
    TapActions Actions => field ??= new(GetComponent<UIButtonEvent>()!);

    public void Setup(RecipeMst recipe, Action<RecipeMst> onClick)
    {
        Actions.Set(() => onClick(recipe), null);
        m_EquipIcon.Setup(recipe.EquipMst);
        m_EquipName.SetText(recipe.EquipMst!.EquipName);
        m_RecipeId.SetText($"{recipe.RecipeId}");
        m_Cost.SetText(recipe.NeedPrice);
        var materials = Recipes.MaterialsOf(recipe.RecipeId);
        // Each icon is switched on or off every time, since a recycled row may have had another
        // number of materials: with three materials, icons 0 to 2 show and the rest are hidden.
        foreach (var (i, icon) in m_MaterialIconList.Index()) icon.SetActive(i < materials.Length);
        // Zip ends with the shorter side, so hidden icons aren't set, and materials beyond the
        // last icon are left out.
        foreach (var (icon, row) in m_MaterialIconList.Zip(materials))
            icon.SetIcon(row.RewardType, row.MaterialId, row.MaterialNum, null, null, null);
    }
}
