/*
 * Joins the list of slayers and the list of cards, and sends the chosen card to the server. A card
 * worn by a slayer, set beforehand, opens the second list directly. A support card must first
 * leave the support deck; after it is equipped, the player may go on to the support screen to fill
 * the gap. Back is blocked during each request.
 */
namespace Velda;

/// <summary>Gives a slayer another main card: first the slayer is chosen, unless the opener names one, then the card.</summary>
public class SpiritEquipUI : SpiritMenuScreen
{
    [SceneField] SpiritEquipTopUI mTopUI = null!;
    [SceneField] SpiritEquipSelectUI mSelectUI = null!;

    CardDataWithMst? mSelectedCard;
    CardDataWithMst? mDefAfterCardData;

    public Action? OnCompCreateUI { get; set; }

    public override void SetSelectedCard(CardDataWithMst? cardData) => mSelectedCard = cardData;

    /// <summary>The card that is chosen already when the screen opens next.</summary>
    public void SetDefAfterCard(CardDataWithMst card) => mDefAfterCardData = card;

    public override void SetUI()
    {
        var (slayer, chosen) = (mSelectedCard?.GetEquipCharaData(), mDefAfterCardData);
        // Both presets count for one opening, so a later SetUI starts with the slayers again
        // unless they are set anew.
        mSelectedCard = mDefAfterCardData = null;
        // Without a preset card, or with one that nobody wears, there is no slayer, and the list
        // comes first.
        if (slayer == null) Show(mTopUI, mTopUI.InitUI, Leave);
        else Show(mSelectUI, ended => mSelectUI.SetUI(slayer, chosen, ended), Leave, OnCompCreateUI);
    }

    /// <summary>
    /// Needs the card list to be open already, as its grid is searched for a free card.
    /// </summary>
    public void StartTutorial()
    {
        SetBackMenu(SpiritMenuType.END);
        mSelectUI.StartTutorial();
    }

    protected override void OnWake()
    {
        mTopUI.OnSelect = slayer =>
            mTopUI.Hide(() => Show(mSelectUI, ended => mSelectUI.SetUI(slayer, null, ended), OnBackFromSpiritSelect));
        mSelectUI.OnEquip = OnEquip;
    }

    void OnBackFromSpiritSelect() => Show(mTopUI, mTopUI.UpdateUI, Leave);

    void OnEquip(CardDataWithMst? card)
    {
        // OK without a choice acts as Back. A support card takes the longer way: removal,
        // equipping, then the offer. A no to the removal leaves everything as it is, while a no to
        // the offer goes back.
        if (card == null) OnBackButton();
        else if (!card.IsSupport()) EquipCard(card, OnBackButton);
        else Ask(SystemTextKey.SpiritEquip_DialogText_SupportSpiritRemove, null, () =>
            RemoveSupportSpirit(card, () => EquipCard(card, OfferSupport)));

        void OfferSupport() => Ask(SystemTextKey.SpiritEquip_DialogText_SupportSpiritExec, OnBackButton, () =>
            mSelectUI.Hide(LoadSpiritSupportUI));
    }

    static void Ask(SystemTextKey question, Action? onNo, Action onYes) =>
        Dialog.Ask(SystemTextKey.SpiritEquip_DialogText_Title, question, onYes, onNo);

    /// <summary>The other cards close up.</summary>
    void RemoveSupportSpirit(CardDataWithMst card, Action onRemoved) => MngSupportCardData.Send(
        SupportDeck.ToRecords(MngSupportCardData.GetCardDatas().Where(other => other != null && other != card)),
        Dialog.Await(BlockWhileSending, SystemTextKey.SpiritSupport_Remove_Error_Text, onRemoved));

    /// <summary>
    /// The slayer is taken from the card panel, so that panel must have been set up first.
    /// </summary>
    void EquipCard(CardDataWithMst card, Action onEquipped) => MngCardData.SendEquipCard(
        mSelectUI.Slayer.CharaId, card, Dialog.Await(BlockWhileSending, SystemTextKey.SpiritEquip_Error_Text, onEquipped,
            MngTutorialData.IsEnd ? null : mSelectUI.StartTutorial));

    void BlockWhileSending(bool isSending)
    {
        BackButton.Enable = !isSending;
        // Which cards may be chosen depends on who wears them, so the marks are renewed after each
        // request.
        if (!isSending) mSelectUI.Grid.Refresh();
    }

    /// <summary>
    /// The support screen lies on top, so this screen's Back button is hidden until the player
    /// returns; then the button and title are restored before moving on.
    /// </summary>
    void LoadSpiritSupportUI() => SpiritSupportUIRoot.CreateSceneAdditive(_ => BackButton.SetActive(false), () =>
    {
        SpiritSupportUIRoot.DestroyScene(null);
        BackButton.SetActive(true);
        SetTitle();
        if (BackMenu == SpiritMenuType.END) Leave();
        else SetUI();
    });
}
