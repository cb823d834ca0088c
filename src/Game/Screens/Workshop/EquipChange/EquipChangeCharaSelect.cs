/*
 * Lists the player's slayers with their equipment and reports the chosen one. Going forward, the
 * list and its portraits are built anew; coming back, the existing rows are only refilled. The
 * scroll asks Fill for a row's content, which takes the slayer by the row's index from
 * m_CharaDataList and the portrait from the image cache, so both must be ready before the rows are
 * created.
 */
using UI;
using Workshop;

namespace Velda;

/// <summary>The player's slayers with what they wear, the favourites first.</summary>
public class EquipChangeCharaSelect : WorkshopMenu
{
    public class Scroll : MultilineScrollUI<EquipChangeCharaSelectItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] CharacterBustupImageCache m_CharaImageCache = null!;

    /// <summary>
    /// Order and length must match the scroll, because a row's index points straight into it. It is
    /// replaced only in Build, right before the rows are made again.
    /// </summary>
    List<CharaDataWithMst> m_CharaDataList = [];

    public Action<CharaDataWithMst>? NotifyDecideChara { get; set; }

    /// <summary>A player who comes back finds the list where he left it.</summary>
    public void Show(bool isForward, Action onComplete) => Appear(isForward, isForward ? Build : Refresh, onComplete);

    protected override void OnWake() => m_Scroll.mInitializedItem = data => Fill(data.mValue);

    void Build(Action ended)
    {
        m_CharaDataList = MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithIn);
        LoadingManager.ActiveSmall();
        // The rows wait for the portraits, since Fill takes them from the cache without loading.
        m_CharaImageCache.Create(m_CharaDataList.Select(static chara => chara.CharaId), () =>
        {
            LoadingManager.DeactiveSmall();
            m_Scroll.ClearAndCreate(m_CharaDataList.Count, ended);
        });
    }

    void Refresh(Action ended)
    {
        // Keeps the sorted list as it was, so a slayer stays in place even if something relevant
        // to the order has changed meanwhile.
        m_Scroll.Refill();
        ended();
    }

    void Fill(EquipChangeCharaSelectItem item)
    {
        var chara = m_CharaDataList[item.Index];
        item.Setup(chara, m_CharaImageCache.Get(chara.CharaId), () => NotifyDecideChara.Call(chara));
    }
}

/// <summary>A slayer in the list. Who has left, or is on an expedition, can't be chosen.</summary>
public class EquipChangeCharaSelectItem : ScrollItemBehaviour
{
    [SceneField] Label m_Rank = null!;
    [SceneField] Label m_CharaName = null!;
    [SceneField] CharacterBustupImage m_CharaImage = null!;

    // Both in the order of the slots.
    [SceneField] UIEquipIconBehaviour[] m_Icons = [];
    [SceneField] SpriteWidget[] m_EmptyIcons = [];

    [SceneField] SceneNode m_BlockMaskFade = null!;
    [SceneField] SceneNode m_BlockMaskText = null!;

    TapActions Actions => field ??= new(GetComponent<UIButtonEvent>()!);

    public void Setup(CharaDataWithMst chara, CharacterBustupImage? charaImage, Action onClick)
    {
        m_Rank.SetText($"Rank {chara.SlayerRank}");
        m_CharaName.SetText(chara.CharaName);
        m_CharaImage.CopyCharaImage(charaImage);
        // On an expedition both the shade and its text show; a slayer who has left gets the shade
        // alone. Either way the row receives no click action.
        var isAway = chara.IsExpedition || chara.ReleaseFlag == IS_RELEASE_FLAG.LEAVE;
        m_BlockMaskFade.SetActive(isAway);
        m_BlockMaskText.SetActive(chara.IsExpedition);
        Actions.Set(isAway ? null : onClick, null);
        // The icons get the same click as the row, or none, so that tapping a piece can't get
        // round the block.
        RefreshEquip(chara, isAway ? null : onClick);
    }

    void RefreshEquip(CharaDataWithMst chara, Action? onClick)
    {
        // The index of a slot in EquipSlots.All picks both its icon and its empty sign.
        foreach (var (i, slot) in EquipSlots.All.Index())
        {
            var piece = chara.FindEquip(slot);
            m_EmptyIcons[i].ShowEmpty(chara, slot, piece == null);
            m_Icons[i].SetActive(piece != null);
            if (piece == null) continue;
            // The details stay open to slayers who are away. Closing them redraws the icons of
            // this row, because the piece may have been locked there.
            m_Icons[i].Setup(piece, null, onClick,
                () => DetailDialog.Open(piece, canLock: true, new(OnClose: () => RefreshEquip(chara, onClick))));
        }
    }
}
