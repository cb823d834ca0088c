namespace Velda;

/// <summary>All spirit cards of the slayer: those that the player has had lie face up. Leaving it makes them known.</summary>
public class SlayerSpiritAlbumMain : RoomScreen
{
    public const string ASSET_PATH = "UI/Scenens/Slayer/Album/Album.blueprint";

    [SceneField] SlayerSpiritAlbumList mAlbumList = new();

    /// <summary>Tapped in this visit: their marks are gone, although the server doesn't know yet.</summary>
    readonly HashSet<uint> mSelectedCardIdList = [];

    static CardAlbumData[] Pages => MngCharaData.FindCharaDetailData(CharaId)?.card_album_data ?? [];

    protected override void OnEnabled() => HomeBottomMenuButton.OnChangeEvent += ReadAlbum;

    protected override void OnDisabled()
    {
        HomeBottomMenuButton.OnChangeEvent -= ReadAlbum;
        foreach (var cell in mAlbumList.List) cell.ReleaseImage();
    }

    protected override void Fill(Action ended)
    {
        var cards = CardMstTable.Instance.FindAll(card => card.CharaId.FirstOrDefault() == CharaId && card.CardVersion <= Room.CardVersion);
        mSelectedCardIdList.Clear();
        mAlbumList.mInitializedItem = cell =>
        {
            var card = cards[cell.mIndex];
            var page = Array.Find(Pages, page => page.card_id == card.CardId);
            cell.mValue.Set(page is null ? null : card,
                page?.is_read_flag == 0 && !mSelectedCardIdList.Contains(card.CardId), OnSelectCard);
        };
        mAlbumList.ClearAndCreate(cards.Count, ended);
    }

    protected override void Leave(Action ended) => ReadAlbum(ended);

    void OnSelectCard(CardMst card)
    {
        mSelectedCardIdList.Add(card.CardId);
        DetailDialog.Open(new CardDataWithMst(card), canLock: false);
    }

    /// <summary>What the server doesn't accept stays new, and is reported again next time.</summary>
    void ReadAlbum(Action onComp)
    {
        var reports = new SingleTask();
        foreach (var page in Pages.Where(static page => page.is_read_flag == 0))
            reports.Add(ended =>
                Protocol.ClientProtocol.Recv_update_card_album_r_completed_once(_ => ended()).send_update_card_album(page.card_id));
        reports.Play(onComp);
    }
}

public class SlayerSpiritAlbumList : MultilineScrollUI<SlayerSpiritAlbumCard>;
