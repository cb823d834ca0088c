/*
 * Shows what a combination would do and cost, and hands the decision back to its owner. SetUI
 * fills the slots, lets the overview work out the grown card, and takes the gained experience from
 * that result. Taps on the slots or the empty places go through ChooseMaterials to mSelected; the
 * combine button goes through the warnings to mCombine. The panel sends nothing itself.
 */
namespace Velda;

/// <summary>A combination before it happens: the preview, the materials, what it brings and what it costs.</summary>
public class SpiritCombineSelectUI : SpiritPanel
{
    [SceneField] Label mNeedGoldUI = null!;
    [SceneField] Label mCombineUI = null!;
    [SceneField] UIButtonEvent mCombineButton = null!;
    [SceneField] UIButtonEvent mMaterialCardViewButton = null!;

    /// <summary>The empty places, behind the materials.</summary>
    [SceneField] UIButtonEvent mSlotsButton = null!;
    [SceneField] SpiritOverViewUI mSpiritOverView = null!;
    [SceneField] SpiritScrollItemUI[] mMaterialCardUIList = [];
    /// <summary>
    /// The lowest rarity that calls for a warning; a material of just this rarity does so too.
    /// </summary>
    [SceneField] RARITY mWarningRarity = RARITY.RARE3;

    CardDataWithMst mCardData = null!;
    IReadOnlyList<CardDataWithMst> mMaterialList = [];

    /// <summary>The player wants to choose materials. True for a tap on one of them, which opens the list at once.</summary>
    public Action<bool>? mSelected;
    public Action? mCombine;

    /// <param name="isFree">The lesson costs nothing.</param>
    public void SetUI(CardDataWithMst cardData, IReadOnlyList<CardDataWithMst> materials, bool isFree, Action onComp)
    {
        (mCardData, mMaterialList) = (cardData, materials);
        foreach (var (i, slot) in mMaterialCardUIList.Index())
        {
            // Slots past the last material are hidden: with 3 materials, places 0 to 2 are filled
            // and the rest switched off.
            slot.SetActive(i < materials.Count);
            if (i < materials.Count)
                slot.SetUI(materials[i], 0, TARGET_STATUS_TYPE.NONE, CardUI.Display.All & ~CardUI.Display.New,
                    CardUI.MultipleCardType.MainChara, null);
        }
        // Must come before the next line and before any press of the combine button, as both read
        // the After that this call works out.
        mSpiritOverView.SetUI(cardData, materials);
        mCombineUI.SetText(mSpiritOverView.After.Exp - cardData.Exp);

        // The price depends on the base's present level and the number of materials, not on which
        // cards they are.
        var cost = isFree ? 0 : CardGrowth.CombinePrice(cardData.Level, materials.Count);
        var canPay = MngUserData.GetPlayerData.money >= cost;
        mNeedGoldUI.SetText($"[{(canPay ? "F8D200" : "F54545")}]{cost:N0}");
        // A free lesson still needs materials: a cost of 0 can be paid, but an empty list keeps
        // the button grey.
        var canCombine = canPay && materials.Count > 0;
        mCombineButton.SetGrayoutInChildren(!canCombine, isColliderEnable: canCombine);
        onComp();
    }

    /// <summary>Leads to the materials, and with them to the combination.</summary>
    public void BeginSubTutorial()
    {
        // The lesson passes here twice: first with no materials, when it points to the choice,
        // then with them, when it explains and points to the combine button.
        if (mMaterialList.Count == 0) NavigationUI.BeginFocus(mMaterialCardViewButton, static () => NavigationUI.SkipEnd());
        else NavigationUI.BeginMessage([NaviTextKey.SpiritStrengthen0009, NaviTextKey.SpiritStrengthen0010],
            () => NavigationUI.SkipEnd(() => NavigationUI.BeginFocusWithoutFade(mCombineButton, static () => NavigationUI.SkipEnd())));
    }

    protected override void OnWake()
    {
        mCombineButton.OnClick(OnCombine);
        mMaterialCardViewButton.OnClick(() => ChooseMaterials(isAtOnce: false));
        mSlotsButton.OnClick(() => ChooseMaterials(isAtOnce: false));
        foreach (var slot in mMaterialCardUIList)
        {
            slot.mReleased = () => ChooseMaterials(isAtOnce: true);
            slot.mOnLongPress = () => DetailDialog.Open(slot.Data, canLock: false);
        }
    }

    void ChooseMaterials(bool isAtOnce)
    {
        // A fully grown base can gain nothing more, so the list of materials isn't opened for it.
        if (!mCardData.IsFullyGrown) mSelected?.Invoke(isAtOnce);
        else Dialog.Tell(SystemTextKey.SpiritCombine_Dialog_Cannot_Combine_Anymore_Title,
            SystemTextKey.SpiritCombine_Dialog_Cannot_Combine_Anymore_Message);
    }

    /// <summary>
    /// Each warning that applies must be accepted before the next step, and mCombine comes last.
    /// The level warning compares the present level with the maximum foretold: at level 50 with a
    /// maximum of 50 it asks, but if the materials raise the maximum to 55 it doesn't.
    /// </summary>
    void OnCombine() => new SingleTask
    {
        Warn(mMaterialList.Any(card => card.Rarity >= mWarningRarity), SystemTextKey.SpiritCombine_ExistRareSpirite_Text),
        Warn(mCardData.Level >= mSpiritOverView.After.MaxLevel, SystemTextKey.SpiritCombine_MaxLevel_Text),
    }.Play(mCombine);

    /// <summary>A step that goes on only with the player's yes.</summary>
    static Action<Action> Warn(bool applies, SystemTextKey warning) => ended =>
    {
        // On a no, ended isn't called, so the chain stops there and nothing is combined.
        if (!applies) ended();
        else Dialog.Ask(SystemTextKey.SpiritCombine_ExistRareSpirite_Title, warning, ended);
    };
}
