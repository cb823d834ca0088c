/*
 * Fills four grids with sample icons, each in a cell with a caption. The four methods that Show
 * calls fill one grid each, and all their cells are made by Add, which copies a sample and hands
 * the icon in it to a callback. AddMark and AddCard stand between: they set up an ordinary icon,
 * to which the callback then adds its mark. The ids are fixed, so the tables must have rows for
 * those that are looked up with Require.
 */
using UI;

namespace Velda;

/// <summary>A screen for developers: every kind of icon, at each rarity, with all marks.</summary>
public class IconsCheck : CheckScene
{
    /// <summary>
    /// Given to an ITEM as an id without a row, and also the sign by which ShowKinds chooses the
    /// caption.
    /// </summary>
    const uint UnknownId = 999;

    [SceneField] SceneNode m_rewardSample = null!;
    [SceneField] SceneNode m_itemSample = null!;
    [SceneField] SceneNode m_equipSample = null!;
    [SceneField] SceneNode m_cardSample = null!;
    [SceneField] SceneNode m_stockSample = null!;
    [SceneField] SceneNode m_profileSample = null!;
    [SceneField] Transform m_kinds = null!;
    [SceneField] Transform m_rarities = null!;
    [SceneField] Transform m_marks = null!;
    [SceneField] Transform m_cards = null!;

    /// <summary>
    /// The marks share one piece of equipment, so that their cells differ by the mark and not by
    /// the picture.
    /// </summary>
    static EquipMst Sword => EquipMstTable.Require(100002);

    protected override void Show(Action onCompleted)
    {
        ShowKinds();
        ShowRarities();
        ShowMarks();
        ShowCards();
        onCompleted();
    }

    void ShowKinds()
    {
        (REWARD_TYPE Type, uint Id, uint Amount)[] rewards =
        [
            (REWARD_TYPE.MONEY, 0, 1_234_567), (REWARD_TYPE.BILLING_POINT, 0, 50),
            (REWARD_TYPE.ORB_PIECES, 0, 300), (REWARD_TYPE.CRIMSON_POINT, 0, 9),
            (REWARD_TYPE.CHARACTER, 10000002, 1), (REWARD_TYPE.CARD, 10202011, 1),
            (REWARD_TYPE.EQUIP, 100003, 1), (REWARD_TYPE.RECIPE, 100003, 1),
            (REWARD_TYPE.MATERIAL, 201004, 12), (REWARD_TYPE.ITEM, 4201002, 3),
            (REWARD_TYPE.GIFT, 301010, 5), (REWARD_TYPE.COLLECTION, 1002, 1),
            (REWARD_TYPE.ICON, 2, 0), (REWARD_TYPE.TITLE, 3, 0), (REWARD_TYPE.PROOF, 1000001, 0), (REWARD_TYPE.ITEM, UnknownId, 2),
        ];
        // The caption is the name of the type, but ITEM comes twice, and the second is told apart
        // as "unknown id".
        foreach (var (type, id, amount) in rewards)
            Add<RewardIcon>(m_rewardSample, m_kinds, id == UnknownId ? "unknown id" : type.ToString(),
                icon => icon.SetIcon(type, id, amount, static () => { }, null, null));
    }

    void ShowRarities()
    {
        // Name, picture and amount stay the same in each cell, so what differs comes from the
        // rarity.
        foreach (var rarity in (RARITY[])[RARITY.RARE1, RARITY.RARE2, RARITY.RARE3, RARITY.RARE4, RARITY.RARE5])
            Add<ItemIconUI>(m_itemSample, m_rarities, rarity.ToString(),
                icon => icon.SetUI(rarity, "Item_01", "material_queen_orb", 0, isNew: false, ItemIconUI.ItemIconDisplay, null));
    }

    void ShowMarks()
    {
        // Clears one flag and keeps the others of All.
        const ItemIconUI.Display all = ItemIconUI.Display.All & ~ItemIconUI.Display.IconBGRecipe;
        // This and the next two call SetUI a second time, in place of the ordinary setup by
        // AddMark, because rank, lock and new are arguments of SetUI and need more flags than
        // EquipIconDisplay is relied on to give.
        AddMark("rank, lock", icon => icon.SetUI(Sword, rank: 13, isNew: false, isLock: true, amount: 0, all, null));
        AddMark("new", icon => icon.SetUI(Sword, rank: 1, isNew: true, isLock: false, amount: 0, all, null));
        AddMark("new above", icon =>
        {
            // The flag for the rank is cleared here. SetNew follows SetUI, which is given isNew as
            // well, and asks for the place at the top.
            icon.SetUI(Sword, rank: 1, isNew: true, isLock: false, amount: 0, all & ~ItemIconUI.Display.Rank, null);
            icon.SetNew(true, rayoutTop: true);
        });
        // The sign tells the direction: 1 is the better one, -1 the worse.
        AddMark("better", icon => icon.SetStatusDiff(1));
        AddMark("worse", icon => icon.SetStatusDiff(-1));
        AddMark("grayed out", icon => icon.SetGrayout(true));
        AddMark("text", icon => icon.ActiveMask(true, "装備中"));
        AddMark("invalid", icon => icon.ActiveMaskInvalid(true));
        // A RewardIcon among the item icons, so it goes straight to Add with its own sample. The
        // 300 is the bonus beside the amount of 1500.
        Add<RewardIcon>(m_rewardSample, m_marks, "event bonus",
            static icon => icon.SetIcon(REWARD_TYPE.ITEM, 4201001, 1500, 300, null, null, null));
        // The cast gives null a type, and so picks the Setup that takes a table's row. The armour
        // below goes in as EquipDataWithMst instead.
        Add<UIEquipIconBehaviour>(m_equipSample, m_marks, "no equipment", static icon => icon.Setup((EquipMst?)null));
        Add<UIEquipIconBehaviour>(m_equipSample, m_marks, "set equipment", static icon => icon.Setup(EquipMstTable.Require(400011)));
        Add<UIEquipIconBehaviour>(m_equipSample, m_marks, "armour", static icon => icon.Setup(new EquipDataWithMst(201003)));
    }

    /// <summary>
    /// Sets the icon up with no mark and then runs show, in this order so that SetUI does not undo
    /// what show has set.
    /// </summary>
    void AddMark(string caption, Action<ItemIconUI> show) => Add<ItemIconUI>(m_itemSample, m_marks, caption, icon =>
    {
        icon.SetUI(Sword, rank: 1, isNew: false, isLock: false, amount: 0, ItemIconUI.EquipIconDisplay, null);
        show(icon);
    });

    /// <summary>
    /// Each card has its own id and one mark, except the first, whose empty callback leaves it as
    /// SetUI made it.
    /// </summary>
    void ShowCards()
    {
        AddCard("plain", 19901011, static _ => { });
        AddCard("equipped", 10101011, static card => card.SetEquipedVisible(true));
        AddCard("support", 10201011, static card => card.SetSupportedVisible(true));
        AddCard("team", 10301012, static card => card.SetFormationedVisible(true));
        AddCard("expedition", 10401011, static card => card.SetExpeditionVisible(true));
        AddCard("selected", 10502011, static card => card.SetSelectedVisible(true));
        AddCard("checked", 10602012, static card => card.SetCheckedVisible(true, 3));
        AddCard("luck", 10702011, static card => card.SetLuckVisible(99, isVisible: true, isChangeColorByMax: false));
        AddCard("new", 19903011, static card => card.SetNew(true));
        AddCard("awakens", 10802011, static card => card.SetAwakeVisible(true));
        AddCard("combines", 10902011, static card => card.SetCombineVisible(true));
        AddCard("grayed out", 11002011, static card => card.SetCardGrayout(true));
        AddCard("set's light", 10102011,
            static card => card.SetEquipSetAttributeIcon(WEAPON_TYPE.SWORD, ATTRIBUTE_TYPE.FIRE, active: true));
        // SetIcon is given the item and the amount; the name takes a call of its own.
        Add<ItemIcon>(m_stockSample, m_cards, "in stock", static icon =>
        {
            var item = ItemMstTable.Require(4201001);
            icon.SetIcon(item, 12, null, null);
            icon.SetIconName(item.ItemName);
        });
        // A material's row goes through the same SetIcon as an item's. It is grayed out last, on
        // an icon that is already set up.
        Add<ItemIcon>(m_stockSample, m_cards, "not now", static icon =>
        {
            icon.SetIcon(MaterialMstTable.Require(201003), 3, null, null);
            icon.SetGrayout(true);
        });
        Add<PlayerProfileIcon>(m_profileSample, m_cards, "new portrait", static icon =>
            icon.SetIcon(PlayerIconMstTable.Require(3), isNew: true, static () => { }, null));
        Add<PlayerProfileIcon>(m_profileSample, m_cards, "portrait",
            static icon => icon.SetIcon(PlayerIconMstTable.Require(4), isNew: false, null, null));
    }

    /// <summary>
    /// The mark is put on in the callback of SetUI and not after the call, so it comes when the
    /// card reports that it is set up.
    /// </summary>
    void AddCard(string caption, uint cardId, Action<SmallCardUI> show) => Add<SmallCardUI>(m_cardSample, m_cards, caption, card =>
        card.SetUI(new CardDataWithMst(cardId), 0, CardUI.Display.All, CardUI.MultipleCardType.MainChara, () => show(card)));

    /// <summary>
    /// Copies a sample into a grid and lets show fill it. The sample must contain a Label and a T,
    /// and the parent must have a Grid: the ! marks only quiet the compiler, and a missing one ends
    /// in a NullReferenceException.
    /// </summary>
    static void Add<T>(SceneNode sample, Transform parent, string caption, Action<T> show) where T : class
    {
        var cell = Instantiate(sample, parent);
        // The copy is switched on whatever the state of its sample, so samples can stay hidden in
        // the scene.
        cell.SetActive(true);
        cell.GetComponentInChildren<Label>()!.Text = caption;
        show(cell.GetComponentInChildren<T>()!);
        // Asked for after each cell, so the grid takes in the new one without a separate call at
        // the end.
        parent.GetComponent<Grid>()!.RequestReposition();
    }
}
