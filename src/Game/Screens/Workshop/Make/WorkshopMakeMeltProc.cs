/*
 * Lets the player pick the pieces that a recipe will use up. The menu turns the material into a
 * Profile and leaves listing, limits and sorting to the shared equipment list; the chosen pieces
 * go back through sendList.
 */
using static Workshop.WorkshopMenuEquipment;

namespace Workshop;

/// <summary>The choice of the pieces that a recipe uses up.</summary>
public class WorkshopMakeMeltProc()
    : WorkshopChoiceProc<RecipeMaterialMst>("UI/Scenens/Workshop/EquipMake/Melt/EquipMakeMeltMenu.blueprint")
{
    public override Proc.ID ID => Proc.ID.EquipMake_Melt;
}

/// <summary>The pieces of one kind, of which exactly as many are to be chosen as the recipe says.</summary>
public class WorkshopMakeMeltMenu : WorkshopChoiceMenu<RecipeMaterialMst>
{
    [SceneField] Label m_EquipName = null!;
    [SceneField] Label m_EquipAmount = null!;

    public override void Show(RecipeMaterialMst material, EquipDataWithMst[] selection,
        Action<IReadOnlyList<EquipDataWithMst>> sendList, Action onComplete)
    {
        m_EquipName.SetText(material.ToName());
        m_EquipAmount.SetText(material.MaterialNum);
        ShowList(ProfileOf(material), selection, sendList, onComplete);
    }

    /// <summary>
    /// Both limits are the needed number, so with 3 needed neither 2 nor 4 pieces can be confirmed.
    /// EquipType must be that of the material: Profile.Lists tests it besides DisplayEquipIf, and
    /// the default WEAPON would leave an armour list empty. Recommendation takes the lowest rank
    /// first, then the least experience. BlockOf is asked before BlockLocked, so a piece both worn
    /// and locked shows Equipped.
    /// </summary>
    static Profile ProfileOf(RecipeMaterialMst material) => new()
    {
        MenuName = "EquipMakeMelt",
        Features = Feature.DecideButton | Feature.RecommendButton | Feature.SortButton | Feature.DisplayEquipCount | Feature.BlockLocked,
        SelectLimitLower = (int)material.MaterialNum,
        SelectLimitUpper = (int)material.MaterialNum,
        SelectLimitTitle = SystemTextKey.EquipMake_Dialog_EquipMaterialLimit_Title,
        SelectLimitMessage = SystemTextKey.EquipMake_Dialog_EquipMaterialLimit_Message,
        EquipType = EquipMstTable.Require(material.MaterialId).EquipType,
        RecommendRarityLimit = RARITY.RARE5,
        RecommendCompare = static (a, b) => (a.Rank, a.Exp).CompareTo((b.Rank, b.Exp)),
        DisplayEquipIf = material.Accepts,
        BlockOf = static piece => piece.IsEquipped ? new(WorkshopMenuEquipmentItem.Tag.Equipped) : null,
    };
}
