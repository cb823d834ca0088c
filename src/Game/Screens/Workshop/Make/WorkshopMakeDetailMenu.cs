/*
 * Shows one recipe's product, price and materials, and decides whether it can be made. Show fills
 * the page and has SetupMaterials count each material, fill its row and report whether all are
 * covered; the decide button opens only if the price can be paid too. Taps leave through
 * SendMaterialToTrace and NotifyDecide, which the page's owner sets. Each row turns its two
 * counts, held and at hand, into one of four signs.
 */
namespace Workshop;

/// <summary>What a recipe makes, needs and costs.</summary>
public class WorkshopMakeDetailMenu : WorkshopMenu
{
    [SceneField] UIEquipDetail m_EquipDetail = null!;
    [SceneField] Label m_Description = null!;
    [SceneField] WorkshopMakeDetailMenuMaterial[] m_Materials = [];
    [SceneField] Label m_Price = null!;

    [SceneField] public UIButtonEvent DecideButton { get; private set; } = null!;

    public Action<RecipeMaterialMst>? SendMaterialToTrace { get; set; }
    public Action? NotifyDecide { get; set; }

    /// <param name="meltEquipDataList">The pieces that are chosen as materials.</param>
    /// <param name="forcesCanMake">Materials and gold are on the house.</param>
    public void Show(RecipeDataWithMst recipeData, IReadOnlyList<EquipDataWithMst> meltEquipDataList,
        bool forcesCanMake, Action onComplete) =>
        Appear(isForward: false, () =>
        {
            m_EquipDetail.Setup(recipeData.Equip, onClickIcon: () => DetailDialog.Open(recipeData.Equip));
            m_Description.SetText(recipeData.Equip?.EquipDetail);
            var canPay = forcesCanMake || Util.Money >= recipeData.Price;
            m_Price.SetPrice(recipeData.Price, canPay);
            // SetupMaterials stands before canPay because it also fills the rows. With the
            // operands the other way round, a player short of money would skip the call and see
            // the rows of an earlier recipe.
            var canMake = SetupMaterials(recipeData.RecipeId, meltEquipDataList, forcesCanMake) && canPay;
            DecideButton.SetGrayoutInChildren(!canMake, isColliderEnable: canMake);
        }, onComplete);

    /// <summary>
    /// NotifyDecide is read at the tap, so a listener set after waking is the one called.
    /// </summary>
    protected override void OnWake() => DecideButton.OnClick(() => NotifyDecide.Call());

    /// <returns>Whether all are at hand.</returns>
    bool SetupMaterials(uint recipeId, IReadOnlyList<EquipDataWithMst> chosen, bool forceCanMake)
    {
        var materials = Recipes.MaterialsOf(recipeId);
        // Rows are hidden as well as shown, since the menu may have held a longer recipe before:
        // with two materials the third row goes off.
        foreach (var (i, row) in m_Materials.Index()) row.SetActive(i < materials.Length);
        var isCovered = true;
        foreach (var (row, material) in m_Materials.Zip(materials))
        {
            // When making is free, the needed amount is added to what is held: with 1 held and 3
            // needed the row shows 4/3 and counts as covered.
            var held = material.CountHeld() + (forceCanMake ? material.MaterialNum : 0);
            // Plain materials are at hand as soon as they are held, pieces only once chosen. With
            // 2 needed, 3 held and 1 chosen, held is 3 but atHand is 1, and the recipe isn't
            // covered.
            var atHand = material.IsEquip() && !forceCanMake ? (uint)chosen.Count(material.Accepts) : held;
            row.Setup(material, held, atHand, () => SendMaterialToTrace.Call(material));
            // The loop doesn't stop at the first shortage, because the remaining rows still have
            // to be set up.
            isCovered &= atHand >= material.MaterialNum;
        }
        return isCovered;
    }
}

/// <summary>One material of a recipe, with a sign of what is still to do about it.</summary>
public class WorkshopMakeDetailMenuMaterial : SceneComponent
{
    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] Label m_Name = null!;
    [SceneField] Label m_Amount = null!;
    [SceneField] SceneNode m_TraceMask = null!;
    [SceneField] SceneNode m_MakeMask = null!;
    [SceneField] SceneNode m_MeltMask = null!;
    [SceneField] SceneNode m_CoveredMark = null!;

    TapActions Actions => field ??= new(GetComponent<UIButtonEvent>()!);

    /// <param name="meltCount">How much is at hand: pieces only when they have been chosen.</param>
    public void Setup(RecipeMaterialMst mst, uint holdCount, uint meltCount, Action onClick)
    {
        var isEnough = holdCount >= mst.MaterialNum;
        m_Icon.SetIcon(mst.RewardType, mst.MaterialId, 0, null, null, () => m_Icon.SetRarityEffect(m_Icon.GetRarity(), isEnough));
        m_Name.SetText(mst.ToName());
        m_Amount.SetText(
            $"[{(isEnough ? VeldaColor.White_Code : VeldaColor.Red_Code)}]{holdCount}[{VeldaColor.White_Code}]/{mst.MaterialNum}");
        // With 2 needed, a plain material of which 1 is held shows the trace sign, and a piece of
        // which 1 is held the make sign. With 3 pieces held and 1 chosen the melt sign shows, with
        // 2 chosen the covered mark. Plain materials skip the melt sign, as both their counts are
        // the same.
        m_TraceMask.SetActive(!isEnough && !mst.IsEquip());
        m_MakeMask.SetActive(!isEnough && mst.IsEquip());
        m_MeltMask.SetActive(isEnough && meltCount < mst.MaterialNum);
        m_CoveredMark.SetActive(meltCount >= mst.MaterialNum);
        Actions.Set(onClick, () => DetailDialog.OpenSmartly(mst.RewardType, mst.MaterialId, 0));
    }
}
