/*
 * Shows one team position on the experience page. Init reads everything from the shared scene data
 * by position, fills name, gauge and friendships at once, and leaves the card to ShowCard, whose
 * picture loads through a callback. The gauge is only prepared here; QuestResultSceneExp charges
 * it later through GainExpData.
 */
namespace Velda;

/// <summary>A member of the team in the result: the card, the gauge of the rank, and what friendships have gained.</summary>
public class QuestResultUIChara : SceneComponent
{
    [SceneField] Label m_LblCharaName = null!;
    [SceneField] SceneNode m_Vacant = null!;
    [SceneField] PictureWidget m_TexCharaImage = null!;
    [SceneField] MemberFrame m_RarityFrame = new();
    [SceneField] SpriteWidget m_RarityMark = null!;
    [SceneField] WeaponIconUI m_WeaponIcon = new();
    [SceneField] Friendship[] m_Friendships = [];

    /// <summary>The face of a friend, and what was gained with them.</summary>
    public class Friendship
    {
        [SceneField] SceneNode m_Group = null!;
        [SceneField] SpriteWidget m_Face = null!;
        [SceneField] Label m_Gain = null!;

        public void Show(CharaFriendshipData? gain)
        {
            // Null both when there is no gain and when the friend has no image row; either way the
            // slot is hidden. Past the check below, the gain is therefore not null.
            var friend = gain == null ? null : CharaImageMstTable.FindRow(gain.friend_chara_id);
            m_Group.SetActive(friend != null);
            if (friend == null) return;
            m_Face.SetAtlasSprite(friend.RaceSubAtlasName, friend.RaceSubSpriteName, snap: false, null);
            m_Gain.SetText($"+{gain!.friendship_exp:N0}");
        }
    }

    [SceneField("expUI")] public QuestResultUIExp GainExpData { get; private set; } = null!;

    public void Init(uint positionId, Action onComplete)
    {
        var data = QuestResultSceneData.Instance;
        var chara = data.GetDeckChara(positionId);
        m_LblCharaName.SetText(chara?.CharaName ?? "");
        m_Vacant.SetActive(chara == null);
        GainExpData.SetActive(chara != null);
        // With no update for this position the gauge gets null and stands empty at 0.
        GainExpData.Init(data.CharaUpdateDataList.FirstOrDefault(update => update.PositionId == positionId));
        var gains = data.GetAddedFriendshipExp(positionId);
        // Every slot is set, so those beyond the gains are hidden: with two gains and three slots,
        // the third gets null. Gains beyond the last slot are not shown.
        for (var i = 0; i < m_Friendships.Length; i++) m_Friendships[i].Show(gains.ElementAtOrDefault(i));
        ShowCard(chara, onComplete);
    }

    void ShowCard(CharaDataWithMst? chara, Action onComplete)
    {
        var card = chara?.ToCardData();
        m_RarityFrame.Show(card?.CardMst);
        m_RarityMark.SetActive(card != null);
        m_WeaponIcon.SetActive(card != null);
        // A vacant position has no picture to wait for, so it must report at once; otherwise the
        // page's Init, which waits for each panel, would not finish.
        if (card == null)
        {
            onComplete();
            return;
        }
        m_RarityMark.SetSpriteName(card.Rarity.ToCardSpriteName());
        m_WeaponIcon.SetIcon(chara!);
        m_WeaponIcon.SetEquipFullSetEffectVisible(chara.IsEquipFullSet());
        // Completion is reported only after the picture is in place, so the page does not start
        // with a blank card.
        TextureLoader.LoadThumbnailTexture(chara!.ToThumbnailId(), picture =>
        {
            m_TexCharaImage.Texture = picture;
            m_TexCharaImage.SetActive(true);
            onComplete();
        }).AddTo(this);
    }
}
