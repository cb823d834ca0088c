/*
 * Runs the page of one recipe and leads on from it. Setup or TakeOver must supply the recipe
 * before Title and Show use it. A tap on a material goes through OnTapMaterial to tracing, to the
 * choice of pieces or to the recipe of a missing piece; the decide button goes through
 * OnRequestMake to the request and then to the result page. The chosen pieces stay in
 * m_MaterialEquipList while other pages are open, and Show checks them again on return.
 */
namespace Workshop;

/// <summary>One recipe: the way to each thing that it lacks, and the crafting itself.</summary>
public class WorkshopMakeDetailProc()
    : WorkshopMenuProc<WorkshopMakeDetailMenu>("UI/Scenens/Workshop/EquipMake/Detail/EquipMakeDetailMenu.blueprint")
{
    [SceneField] WorkshopMakeMeltProc m_MakeMeltProc = null!;
    [SceneField] WorkshopMakeResultProc m_MakeResultProc = null!;
    [SceneField] WorkshopMakeTraceProc m_MakeTraceProc = null!;

    /// <summary>The pieces that the player has chosen to use up.</summary>
    readonly List<EquipDataWithMst> m_MaterialEquipList = [];
    RecipeDataWithMst m_RecipeData = null!;

    public override Proc.ID ID => Proc.ID.EquipMake_Detail;

    protected override PageTitleKey? Title => Recipes.TitleOf(m_RecipeData.Equip?.EquipType);

    public void Setup(RecipeDataWithMst recipeData) => m_RecipeData = recipeData;

    /// <summary>
    /// Takes over the recipe alone, not the pieces chosen for it.
    /// </summary>
    protected override void TakeOver(WorkshopProc template) => Setup(((WorkshopMakeDetailProc)template).m_RecipeData);

    protected override void Show(bool isForward, Action onComplete)
    {
        // Looks each piece up again by its id. The pattern also fails on null, so pieces that are
        // gone are dropped along with those locked since they were chosen.
        m_MaterialEquipList.RemoveAll(static piece => MngEquipData.FindByUniqueId(piece.EquipUniqueId) is not { IsLocked: false });
        (Menu.SendMaterialToTrace, Menu.NotifyDecide) = (OnTapMaterial, OnRequestMake);
        // In the lesson Guide is chained behind onComplete, so it begins after the page has
        // reported itself shown.
        Menu.Show(m_RecipeData, m_MaterialEquipList, forcesCanMake: Setting.IsTutorial,
            Setting.IsTutorial ? onComplete + Guide : onComplete);
    }

    void Guide() =>
        NavigationUI.Begin(Menu.DecideButton, static () => NavigationUI.SkipEnd(), [NaviTextKey.Workshop0006, NaviTextKey.Workshop0007]);

    void OnTapMaterial(RecipeMaterialMst material)
    {
        // With 2 pieces needed, holding 2 opens the choice, while holding 1 leads to the recipe
        // that makes the piece.
        if (!material.IsEquip()) Trace(material);
        else if (material.CountHeld() >= material.MaterialNum) ChoosePieces(material);
        else OpenRecipeOf(material.MaterialId);
    }

    void Trace(RecipeMaterialMst material)
    {
        m_MakeTraceProc.Setup(material);
        Open(m_MakeTraceProc);
    }

    void ChoosePieces(RecipeMaterialMst material)
    {
        m_MakeMeltProc.Setup(new(material, [.. m_MaterialEquipList.Where(material.Accepts)], pieces =>
        {
            // The answer is the full choice for this material, earlier pieces included, so the old
            // ones go first or they would be listed twice. Pieces for other materials stay.
            m_MaterialEquipList.RemoveAll(material.Accepts);
            m_MaterialEquipList.AddRange(pieces);
        }));
        Open(m_MakeMeltProc);
    }

    void OpenRecipeOf(uint equipId)
    {
        // Only recipes that the player has are searched. Without one a tip is shown and this page
        // stays.
        if (MngRecipeData.List.FirstOrDefault(recipe => recipe.EquipId == equipId) is not { } known)
        {
            Dialog.CreateTipsDialog(SystemTextKey.EquipMake_NoRecipeDialog_Message.ToText(), null, isFade: true)?.Open();
            return;
        }
        ((WorkshopMakeDetailProc)Template).Setup(known);
        // Template must have its recipe by now, as TakeOver copies it from there.
        Open(Template);
    }

    void OnRequestMake()
    {
        // The lesson passes over both the question about rare pieces and the check for room.
        if (Setting.IsTutorial) MakeInLesson();
        else Util.AskIfRare(m_MaterialEquipList,
            SystemTextKey.EquipMake_Dialog_RareEquipMaterial_Title, SystemTextKey.EquipMake_Dialog_RareEquipMaterial_Message, Make);
    }

    /// <summary>After a refusal the lesson still runs, and the player may try again.</summary>
    void MakeInLesson() => MngEquipData.SendMakeEquipTutorial(() =>
    {
        if (SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock()) OnMakeSuccess();
    });

    void Make()
    {
        // Full storage is refused before anything is sent. The count includes the pieces about to
        // be used up.
        if (MngEquipData.List.Count >= MngInventoryData.MaxEquipCount)
            Dialog.ResultCodeDialog(RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY, null, null);
        else MngEquipData.SendMakeEquip(m_RecipeData.RecipeId, m_MaterialEquipList.ToUniqueIds(),
            answer => Dialog.ResultCodeDialog(answer.ResultCode, OnMakeSuccess, null));
    }

    void OnMakeSuccess()
    {
        // The pieces went into the product, so the choice is empty when the player returns from
        // the result.
        m_MaterialEquipList.Clear();
        Open(m_MakeResultProc);
    }
}
