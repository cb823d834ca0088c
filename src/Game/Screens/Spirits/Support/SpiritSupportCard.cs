/*
 * Draws one place of the support deck, or hides its display root when the place is empty. The
 * owner sets OnSelect and OnLongPress and calls Setup again whenever the card or the wanted status
 * changes. Setup chooses the frame through ShowFrame and the picture through UpdateCardImage, both
 * depending on mSupportOrder. The id of the last picture is kept, so repeated calls for the same
 * card do not load it again.
 */
namespace Velda;

/// <summary>A place of the support deck, with its card and one value of it.</summary>
public class SpiritSupportCard : CachableSceneComponent
{
    /// <summary>The first place has the large frame, the next two the medium one; the others have none.</summary>
    [SceneField] uint mSupportOrder;
    [SceneField] UIButtonEvent mEvent = null!;
    [SceneField] SceneNode mDisplayRoot = null!;
    [SceneField] PictureWidget mImage = null!;
    [SceneField] SpriteWidget mFrame = null!;
    [SceneField] SpriteWidget mRarityIcon = null!;
    [SceneField] SpriteWidget mWeaponIcon = null!;
    [SceneField] SceneNode mLockIcon = null!;
    [SceneField] Label mStatusName = null!;
    [SceneField] Label mStatusValue = null!;
    [SceneField] RarityLight mLight = new();

    /// <summary>
    /// Holds the running load. Assigning the next one disposes the one before, and OnDestroyed
    /// disposes the last.
    /// </summary>
    readonly SerialDisposable m_loader = new();
    string m_CardImageId = "";

    public CardDataWithMst? Data { get; private set; }
    public Action? OnSelect { get; set; }
    public Action? OnLongPress { get; set; }

    bool IsFramed => mSupportOrder is >= 1 and <= 3;

    /// <param name="status">NONE for the level.</param>
    public void Setup(CardDataWithMst? card, TARGET_STATUS_TYPE status)
    {
        Data = card;
        mDisplayRoot.SetActive(card != null);
        // Comes before the return for an empty place, which needs its frame too.
        ShowFrame(card);
        if (card == null) return;
        UpdateCardImage(card);
        mRarityIcon.SetSpriteName(card.Rarity.ToCardSpriteName());
        mWeaponIcon.SetSpriteName(ATTRIBUTE_TYPE.NONE.ToWeaponMarkSpriteName(card.ToWeaponType()));
        mLockIcon.SetActive(card.IsLock);
        mLight.Show(card.Rarity, isActive: true);
        mStatusName.SetText(status switch
        {
            TARGET_STATUS_TYPE.ATTACK => SystemTextKey.Status_Attack.ToText(),
            TARGET_STATUS_TYPE.DEFENSE => SystemTextKey.Status_Defense.ToText(),
            _ => "Lv.",
        });
        mStatusValue.SetText(status == TARGET_STATUS_TYPE.NONE ? card.Level : card.GetParam(status));
    }

    protected override void OnWake()
    {
        // OnSelect and OnLongPress are looked up at the moment of the tap, so the owner may set
        // them after this has run. An empty place can be tapped but not pressed long.
        mEvent.OnClick(() => OnSelect.Call());
        mEvent.OnLongPress(() => OnLongPress.Call());
        mEvent.mAskIfCanLongPress = () => Data != null;
    }

    protected override void OnDestroyed() => m_loader.Dispose();

    void ShowFrame(CardDataWithMst? card)
    {
        mFrame.SetActive(IsFramed);
        var frames = CardFrameMstTable.Instance;
        // An empty place, or a season and rarity without a row of their own, takes the first row
        // of the table.
        var row = frames.FirstOrDefault(row => row.Season == card?.Season && row.Rarity == card.Rarity) ?? frames.First();
        if (mSupportOrder == 1) mFrame.SetAtlasSprite(row.SupportSpiritLargeAtlasName, row.SupportSpiritLargeSpriteName, snap: false, null);
        else if (IsFramed) mFrame.SetAtlasSprite(row.SupportSpiritMediumAtlasName, row.SupportSpiritMediumSpriteName, snap: false, null);
    }

    /// <summary>Thumbnails are square: the upright frames take the small card's picture.</summary>
    void UpdateCardImage(CardDataWithMst card)
    {
        var id = IsFramed ? card.SmallImageIdMain : card.SupportImageId;
        if (id == m_CardImageId) return;
        // Noted before the load starts, so another Setup during the load does not begin it again.
        // Emptying the place leaves the id as it is, and the same card coming back needs no load.
        m_CardImageId = id;
        mImage.ReleaseTexture();
        m_loader.Disposable = IsFramed
            ? TextureLoader.LoadSmallCardTexture(id, mImage.SetTexture)
            : TextureLoader.LoadSupportThumbnailTexture(id, mImage.SetTexture);
    }
}
