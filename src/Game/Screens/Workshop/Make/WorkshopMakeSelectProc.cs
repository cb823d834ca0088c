/*
 * Fetches the recipe list from the server each time the step is shown, and only then fills the
 * menu with it. A choice is stored as the current type, marked as read and handed to the detail
 * step, which is opened next. While the tutorial runs and its piece is not yet made, the menu gets
 * a single recipe and the guidance starts; once it is made, the full list appears, the closing
 * messages play and the game loads the home scene.
 */
namespace Workshop;

/// <summary>The choice of a recipe. The lesson of the workshop offers its one recipe here, and ends here.</summary>
public class WorkshopMakeSelectProc()
    : WorkshopMenuProc<WorkshopMakeSelectMenu>("UI/Scenens/Workshop/EquipMake/Select/EquipMakeSelectMenu.blueprint")
{
    [SceneField] WorkshopMakeDetailProc m_DetailProc = null!;

    EQUIP_TYPE m_EquipType = EQUIP_TYPE.WEAPON;
    WEAPON_TYPE m_WeaponType;

    public override Proc.ID ID => Proc.ID.EquipMake_Select;

    protected override PageTitleKey? Title => Recipes.TitleOf(m_EquipType);

    /// <summary>
    /// Taken from the reward row of the workshop lesson and flagged as new; without such a row the
    /// first recipe of the fetched list serves. With neither it is null, and Show falls back to the
    /// ordinary list.
    /// </summary>
    static RecipeDataWithMst? TutorialRecipe =>
        SubTutorialRewardMstTable.Instance.FirstOrDefault(static row => row.SubTutorialId == SUB_TUTORIAL_ID.WORK_SHOP) is { } reward
            ? new(new RecipeData(reward.DetailId)) { IsNew = true }
            : MngRecipeData.List.FirstOrDefault();

    /// <param name="weaponType">Without one, weapons begin with the swords.</param>
    public void Setup(EQUIP_TYPE equipType, WEAPON_TYPE weaponType)
    {
        m_EquipType = equipType;
        // Keeps the pair consistent: a weapon with NONE becomes SWORD, a weapon with another type
        // keeps it, and equipment that is no weapon gets NONE whatever was passed.
        m_WeaponType = equipType != EQUIP_TYPE.WEAPON ? WEAPON_TYPE.NONE : weaponType == WEAPON_TYPE.NONE ? WEAPON_TYPE.SWORD : weaponType;
    }

    protected override void TakeOver(WorkshopProc template)
    {
        var from = (WorkshopMakeSelectProc)template;
        Setup(from.m_EquipType, from.m_WeaponType);
    }

    protected override void Show(bool isForward, Action onComplete) => MngRecipeData.SendGetRecipeList(() =>
    {
        Menu.SendRecipe = Choose;
        // The pattern also demands that the recipe has its equipment, since the weapon type is
        // read from it to open the menu on the right kind.
        if (Setting is { IsTutorial: true, IsTutorialCompleteMake: false } && TutorialRecipe is { Equip: { } equip } recipe)
        {
            Setup(m_EquipType, equip.WeaponType);
            Menu.Show([recipe], m_EquipType, m_WeaponType, isForward, onComplete + BeginLesson);
        }
        else
        {
            // Combined delegates run in order, so the step reports that it is shown before the
            // closing messages begin.
            Menu.Show(MngRecipeData.List, m_EquipType, m_WeaponType, isForward,
                Setting.IsTutorialCompleteMake ? onComplete + EndLesson : onComplete);
        }
    });

    void Choose(RecipeDataWithMst recipe)
    {
        // The detail step must have its recipe before it is opened. The equipment is taken for
        // granted here, so a recipe without one would throw before it is marked as read.
        Setup(recipe.Equip!.EquipType, recipe.Equip.WeaponType);
        MngRecipeData.ProcessReadRecipe(recipe.RecipeId);
        m_DetailProc.Setup(recipe);
        Open(m_DetailProc);
    }

    void BeginLesson() => NavigationUI.SetDispTexture(NaviTextureKey.Workshop0001,
        () => NavigationUI.Begin(Menu.GetButtonForTutorial(), static () => NavigationUI.SkipEnd(), NaviTextKey.Workshop0005));

    /// <summary>
    /// The messages come first, then the guidance is closed, and the tutorial settings are switched
    /// off before the home scene loads.
    /// </summary>
    static void EndLesson() => new SingleTask
    {
        ended => NavigationUI.BeginMessage(
            [NaviTextKey.Workshop0008, NaviTextKey.Workshop0009, NaviTextKey.Workshop0010, NaviTextKey.Workshop0011], ended),
        ended => NavigationUI.End(ended),
    }.Play(static () =>
    {
        Setting.CompleteTutorialMake(false);
        Setting.EnableTutorial(false);
        SceneLoader.LoadScene(SceneName.Home);
    });
}
