/*
 * Compares a card with its awakened form and shows whether the player can afford the change. SetUI
 * stores both cards and the lesson flag, then draws cards, materials and points, and enables the
 * button if nothing is lacking. A press checks the points again and hands the card to OnAwake,
 * which does the awakening. In a lesson the needed materials and points are counted as owned.
 */
namespace Velda;

/// <summary>A card before and after its awakening, and what that takes.</summary>
public class SpiritAwakeRecipe : SpiritPanel
{
    [SceneField] UIButtonEvent mButtonAwake = null!;
    [SceneField] CardInfo mCardUIBefore = null!;
    [SceneField] CardInfo mCardUIAfter = null!;

    /// <summary>Keeps the secret of a form that the player has never had.</summary>
    [SceneField] SceneNode mCardUIAfterMask = null!;
    [SceneField] Label mAttackUIBefore = null!;
    [SceneField] Label mAttackUIAfter = null!;
    [SceneField] Label mDefenseUIBefore = null!;
    [SceneField] Label mDefenseUIAfter = null!;
    [SceneField] Label mCrimsonPointCostUI = null!;
    [SceneField] Label mCrimsonPointHaveUI = null!;
    [SceneField] SpiritAwakeRecipeMaterial[] mMaterialUIs = [];

    CardDataWithMst mCardBefore = null!;
    CardDataWithMst mCardAfter = null!;
    bool m_isLesson;

    /// <summary>
    /// Receives the card as it is before the awakening.
    /// </summary>
    public Action<CardDataWithMst>? OnAwake { get; set; }

    /// <summary>
    /// Set by the rarity of the awakened form, not of the present card, so mCardAfter must be set
    /// first. A rarity without a row costs 0.
    /// </summary>
    uint Cost => (uint)(CardEvoCrimsonMstTable.FindRow(mCardAfter.Rarity)?.CrimsonPoint ?? 0);

    /// <summary>What an awakened form takes, as far as there are such materials.</summary>
    public static List<(MaterialMst Material, uint Needed)> GetMaterials(CardDataWithMst after) =>
    [
        .. from row in CardEvoMaterialMstTable.ByCardId.All(after.CardId)
           let material = MaterialMstTable.FindRow(row.MaterialId)
           where material != null
           select (material, row.MaterialNum),
    ];

    /// <param name="isLesson">It brings all that is needed.</param>
    public void SetUI(CardDataWithMst card, bool isLesson, Action onComp)
    {
        (mCardBefore, mCardAfter, m_isLesson) = (card, card.GetAwakeAfterCardDataWithMst(), isLesson);
        ShowCards(card, mCardAfter);
        // The single & runs both methods even when materials are lacking; with && the points would
        // then keep their old text.
        var isEnough = ShowMaterials(mCardAfter, isLesson) & ShowPoints();
        mButtonAwake.SetGrayoutInChildren(!isEnough, isColliderEnable: isEnough);
        onComp();
    }

    /// <summary>
    /// The steps are nested because each starts from the callback of the one before: two messages,
    /// their end, then the focus on the button.
    /// </summary>
    public void BeginSubTutorial() => NavigationUI.BeginMessage([NaviTextKey.SpiritAwake0004, NaviTextKey.SpiritAwake0005],
        () => NavigationUI.SkipEnd(() => NavigationUI.BeginFocusWithoutFade(mButtonAwake, static () => NavigationUI.SkipEnd())));

    protected override void OnWake() => mButtonAwake.OnClick(OnReleasedAwake);

    void OnReleasedAwake()
    {
        // Asked again at the press, since the points may have changed after SetUI enabled the
        // button.
        if (GetCrimsonPointOwn() >= Cost) OnAwake?.Invoke(mCardBefore);
        else Dialog.Tell(SystemTextKey.SpiritCombine_LackGold_Title, SystemTextKey.SpiritCombine_LackGold_Text);
    }

    /// <summary>
    /// A lesson lifts the points to the cost but never lowers them: at a cost of 500, 200 becomes
    /// 500 and 800 stays 800.
    /// </summary>
    uint GetCrimsonPointOwn() => Math.Max(MngUserData.GetPlayerData.crimson_point, m_isLesson ? Cost : 0);

    /// <summary>
    /// Looks in the album of the card's main character; without data for that character the card
    /// counts as never had.
    /// </summary>
    static bool IsHavedCard(CardDataWithMst card) =>
        MngCharaData.FindCharaDetailData(card.MainCharaId)?.card_album_data.Any(entry => entry.card_id == card.CardId) ?? false;

    void ShowCards(CardDataWithMst before, CardDataWithMst after)
    {
        var isKnown = IsHavedCard(after);
        ShowCard(mCardUIBefore, before);
        // Mask and picture are opposites, so one of them is shown. The attack and defense below
        // are written in both cases.
        mCardUIAfterMask.SetActive(!isKnown);
        mCardUIAfter.SetActive(isKnown);
        if (isKnown) ShowCard(mCardUIAfter, after);
        mAttackUIBefore.SetText(before.Attack);
        mDefenseUIBefore.SetText(before.Defense);
        mAttackUIAfter.SetText(after.Attack);
        mDefenseUIAfter.SetText(after.Defense);

        static void ShowCard(CardInfo picture, CardDataWithMst card) =>
            picture.SetUI(card, null, onClick: _ => DetailDialog.Open(card, canLock: false, canChangeImg: false));
    }

    /// <returns>Whether the player has them all.</returns>
    bool ShowMaterials(CardDataWithMst after, bool isLesson)
    {
        // Starts from true, so a form that needs no materials counts as affordable here.
        var (materials, isEnough) = (GetMaterials(after), true);
        foreach (var (i, slot) in mMaterialUIs.Index())
        {
            // Comes before the skip, so slots left over from a card with more materials are
            // hidden: with 2 materials, slots 0 and 1 stay.
            slot.SetActive(i < materials.Count);
            if (i >= materials.Count) continue;
            var (material, needed) = materials[i];
            // In a lesson the need itself stands in for the stock, so the comparison below holds;
            // otherwise a material without an entry counts as 0.
            var owned = isLesson ? needed : MngInventoryData.FindEvolveMaterialData(material.MaterialId)?.Amount ?? 0;
            slot.SetUI(material, owned, needed);
            isEnough &= owned >= needed;
        }
        return isEnough;
    }

    /// <returns>Whether the player can pay.</returns>
    bool ShowPoints()
    {
        // Both are read once, so the colour, the texts and the result rest on the same numbers.
        var (cost, owned) = (Cost, GetCrimsonPointOwn());
        mCrimsonPointCostUI.SetText(cost);
        mCrimsonPointCostUI.Color = owned < cost ? VeldaColor.Red : Color.White;
        mCrimsonPointHaveUI.SetText(owned);
        return owned >= cost;
    }
}

/// <summary>A material of an awakening, with how many the player has and needs.</summary>
public class SpiritAwakeRecipeMaterial : CachableSceneComponent
{
    [SceneField] Label mCount = null!;
    [SceneField] ItemIconUI m_Icon = null!;
    /// <summary>
    /// Kept for the tap, which opens the details of the material that SetUI showed last.
    /// </summary>
    uint m_materialId;

    public void SetUI(MaterialMst material, uint owned, uint needed)
    {
        mCount.SetText((owned >= needed ? SystemTextKey.SpiritAwake_HasUseMaterial : SystemTextKey.SpiritAwake_NotHasUseMaterial)
            .ToText(owned, needed));
        m_Icon.SetUI(material, 0, ItemIconUI.ItemIconDisplay, null);
        m_materialId = material.MaterialId;
    }

    protected override void OnWake() => m_Icon.GetButton().OnClick(() => DetailDialog.Open(REWARD_TYPE.MATERIAL, m_materialId, 0));
}
