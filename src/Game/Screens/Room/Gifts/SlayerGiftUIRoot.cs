/*
 * Ties the parts of the gift screen together and turns a drop on the slayer into a giving. OnWake
 * connects the callbacks, and Fill readies the stock before the list that reads from it. During a
 * drag the list reports its start, moves and end, while the drop area reports the gift that was
 * let go over it. That gift goes to GiveItem at once or by way of the number dialog.
 */
namespace Velda;

/// <summary>The player drags a gift from the list up onto the slayer.</summary>
public partial class SlayerGiftUIRoot : RoomScreen
{
    public const string ASSET_PATH = "UI/Scenens/Slayer/Present/Gift.blueprint";

    [SceneField] SlayerGiftItemList m_ItemList = null!;
    [SceneField] SlayerGiftItemTabBtn m_TabBtn = null!;
    [SceneField] UIButtonEvent m_SortButton = null!;
    [SceneField] SlayerGiftSortDialog m_SortDialog = null!;
    [SceneField] SlayerGiftMindScale m_MindScale = null!;
    [SceneField] SlayerGiftDetail m_Detail = null!;
    [SceneField] SlayerGiftNumSelectDialog m_NumSelectDialog = null!;
    [SceneField] SlayerGiftGiveItemArea m_GiveItemArea = null!;
    [SceneField] ItemIconUI m_DraggedIcon = null!;

    readonly SlayerGiftDataMgr m_stock = new();
    bool m_isRecvData;

    static bool IsTutorial => MngTutorialData.TutorialId == TUTORIAL_ID.GIFT;

    protected override void OnWake()
    {
        m_ItemList.RegistEv(m_stock, m_Detail.Begin, BeginDrag, Drag, EndDrag);
        m_TabBtn.OnChange = type => m_ItemList.Setup(type, null);
        m_SortButton.OnClick(m_SortDialog.Open);
        m_SortDialog.OnBeginSort = () => m_ItemList.SortAndResetUI(null);
        m_GiveItemArea.OnGiveItem = OnDrop;
    }

    /// <summary>
    /// The end of a touch may get lost in a pause, so a lifted gift is put back here.
    /// </summary>
    protected override void OnPause(bool isPaused) => m_ItemList.ForceEndDrag();

    protected override void Fill(Action ended)
    {
        // Cleared before the fetch, so that marks of an earlier visit are gone when the list is
        // filled.
        MngInventoryData.ClearNewItemIds();
        m_MindScale.Setup(CharaId);
        m_Balloon.Hide();

        var steps = new SingleTask();
        // Fetched on the first filling; later ones take the inventory as it stands, which the
        // answers to givings keep up to date.
        if (!m_isRecvData) steps.Add(FetchGifts);
        m_isRecvData = true;
        steps.Add(shown =>
        {
            m_stock.SetupItemData(CharaId);
            // The tabs are locked in the tutorial, so it must open on a kind of which the player
            // owns something.
            var first = IsTutorial ? m_stock.ExistGiftType : GIFT_TYPE.GOODS;
            m_TabBtn.ForceFocus(first);
            m_ItemList.Setup(first, shown);
        });
        steps.Play(ended);
    }

    protected override void OnShown(Action ended)
    {
        m_ItemList.SetActiveEffect(true);
        // The joined delegates run in order: the tutorial's cursor and locks are set before the
        // screen reports itself shown.
        NavigationUI.PlayFirstNavi(FirstNaviKey.SlayerRoomGift, TeachGiving + ended);
    }

    protected override void Leave(Action ended)
    {
        m_ItemList.ForceEndDrag();
        m_ItemList.SetActiveEffect(false);
        // The locks reach beyond this screen to the room and the header and footer, so they are
        // undone on leaving.
        EnableWaysOut(true);
        ended();
    }

    static void FetchGifts(Action ended) =>
        Protocol.ClientProtocol.Recv_get_gift_list_r_completed_once(answer => answer.ShowThen(ended)).send_get_gift_list();

    void TeachGiving()
    {
        if (!IsTutorial) return;

        EnableWaysOut(false);
        NavigationUI.BeginCursor(NaviCursorUI.Anime.TUTORIAL_SLAYERGIFT__PRESENT, isLoop: true, null);
    }

    /// <summary>The tutorial leaves nothing to do but to give.</summary>
    void EnableWaysOut(bool isEnabled)
    {
        Room.EnableBackButton(isEnabled);
        m_SortButton.SetEnableCollider(isEnabled);
        m_TabBtn.EnableInput = isEnabled;
        HeaderFooterManager.Instance.SetTouchEnableWithOutGrayOut(isEnabled);
    }

    void BeginDrag(GiftDataWithMst gift)
    {
        m_DraggedIcon.SetActive(true);
        m_DraggedIcon.SetUI(gift, isNew: false, ItemIconUI.Display.Icon, null);
        m_DraggedIcon.EnabledButton(false);
        m_GiveItemArea.SetActive(true);
    }

    /// <summary>
    /// The place in the world is turned into this screen's own units first, as the adjustment is
    /// given in those.
    /// </summary>
    void Drag(Vector2 world) => m_DraggedIcon.Transform.LocalPosition = Transform.ToLocal(new(world, 0f)) + SlayerGiftDef.ITEM_ADJUST_VEC;

    void EndDrag()
    {
        m_DraggedIcon.SetActive(false);
        // Closing is put off to the end of the frame; hidden at once, the area would miss the drop
        // that follows.
        m_GiveItemArea.Close();
    }

    void OnDrop(GiftDataWithMst gift)
    {
        // A single gift leaves nothing to choose, so the number dialog is passed over.
        if (gift.Amount == 1) GiveItem(gift, 1);
        else m_NumSelectDialog.Open(gift, num => GiveItem(gift, num));
    }
}
