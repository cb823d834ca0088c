namespace Velda;

public enum CONDITION_ICON_TYPE
{
    INJURY = 0,
    ILLNESS = 1,
}

/// <summary>A place for one character: the picture of their card in its frame, name, rank, weapon and what ails them.</summary>
public class FormationCharaBase : SceneComponent
{
    [SceneField] Label mNameLabel = null!;
    [SceneField] protected MemberStatus mStatus = new();
    [SceneField] WeaponIconUI mWeaponIcon = new();
    [SceneField] PictureWidget mCharaTexture = null!;
    [SceneField] MemberFrame mFrame = new();
    [SceneField] SpriteWidget mRarityIconUI = null!;
    [SceneField] UIButtonEvent? mCharaDetailButton;

    /// <summary>By <see cref="CONDITION_ICON_TYPE"/>.</summary>
    [SceneField] SpriteWidget[] mConditionIconSprites = [];

    readonly SerialDisposable m_load = new();

    /// <summary>The picture that shows, or is on its way.</summary>
    (string Id, bool IsLarge) m_picture;
    bool m_isLoading;
    Action? m_onShown;

    /// <summary>When the character will be well again; 0 for who is.</summary>
    long m_recoveryTime;

    /// <summary>0 while the place is empty.</summary>
    public uint CharaId { get; private set; }

    public UIButtonEvent? CharaDetailButton => mCharaDetailButton;

    /// <summary>Neither is called for an empty place.</summary>
    public Action<FormationCharaBase>? OnClick { get; set; }
    public Action<FormationCharaBase>? OnLongPress { get; set; }

    /// <param name="is_large">The square thumbnail, of which only the face has room; else the small card's picture, which is finer.</param>
    /// <param name="onComp">Called when the picture shows, or a later one in its place.</param>
    public virtual void SetCharaData(CharaDataWithMst? charaData, bool is_large, Action? onComp)
    {
        CharaId = charaData?.CharaId ?? 0;
        if (mCharaDetailButton != null) mCharaDetailButton.mCanPlaySE = mCharaDetailButton.mCanScaleAnimation = charaData != null;
        SetActiveCharaStatus(charaData != null);
        mStatus.Show(charaData, TARGET_STATUS_TYPE.NONE);
        mFrame.Show(charaData?.ToCardData()?.CardMst);
        ShowCondition(CharaConditionMstTable.FindRow(charaData?.ConditionId ?? 0)?.CharaConditionType);
        m_recoveryTime = charaData is { ConditionId: not 0 } ? UNIXTime.NowUnixTime + charaData.GetConditionRecoveryTime() : 0;
        if (charaData != null)
        {
            mNameLabel.SetText(charaData.CharaName);
            mWeaponIcon.SetIcon(charaData);
            mWeaponIcon.SetEquipFullSetEffectVisible(charaData.IsEquipFullSet());
            mRarityIconUI.SetSpriteName(charaData.ToCardRaritySpriteName());
        }
        SetCharaImage(charaData, is_large, onComp);
    }

    /// <param name="chara_id">0 empties the place.</param>
    public virtual void SetCharaData(uint chara_id, bool is_large) => SetCharaData(MngCharaData.FindAtCharaId(chara_id), is_large, null);

    public void SetCharaImage(CharaDataWithMst? charaData, bool is_large, Action? onComp)
    {
        m_onShown += onComp;
        var id = is_large ? charaData?.ToThumbnailId() : charaData?.ToCardData()?.GetSmallCardIdToChara(charaData.CharaId);
        if ((id ?? "", is_large) == m_picture)
        {
            if (!m_isLoading) ShowPicture(mCharaTexture.Texture);
            return;
        }
        (m_picture, m_isLoading, m_load.Disposable) = ((id ?? "", is_large), true, null);
        DisableCharaImage();
        if (string.IsNullOrEmpty(id)) ShowPicture(null);
        else m_load.Disposable = is_large
            ? TextureLoader.LoadThumbnailTexture(id, ShowPicture)
            : TextureLoader.LoadSmallCardTexture(id, ShowPicture);
    }

    public virtual void SetActiveCharaStatus(bool isActive)
    {
        mNameLabel.SetActive(isActive);
        mWeaponIcon.SetActive(isActive);
        mRarityIconUI.SetActive(isActive);
    }

    public void SetActiveEffect(bool isActive) => mFrame.SetActiveEffect(isActive);

    public void DisableCharaImage() => mCharaTexture.SetActive(false);

    public void HideConditionIcon() => ShowCondition(null);

    protected override void OnWake()
    {
        if (mCharaDetailButton == null) return;
        mCharaDetailButton.mAskIfCanClick = mCharaDetailButton.mAskIfCanLongPress = () => CharaId != 0;
        mCharaDetailButton.OnClick(() => OnClick?.Invoke(this));
        if (MngTutorialData.IsEnd) mCharaDetailButton.OnLongPress(() => OnLongPress?.Invoke(this));
    }

    /// <summary>Nobody has to open the screen anew to see who has recovered.</summary>
    protected override void OnUpdate()
    {
        if (m_recoveryTime == 0 || UNIXTime.NowUnixTime < m_recoveryTime) return;
        m_recoveryTime = 0;
        HideConditionIcon();
    }

    protected override void OnDestroyed() => m_load.Dispose();

    void ShowCondition(CHARA_CONDITION_TYPE? type)
    {
        mConditionIconSprites[(int)CONDITION_ICON_TYPE.INJURY].SetActive(type == CHARA_CONDITION_TYPE.INJURY);
        mConditionIconSprites[(int)CONDITION_ICON_TYPE.ILLNESS].SetActive(type == CHARA_CONDITION_TYPE.ILL);
    }

    /// <summary>A picture that is wider than the frame shows its middle.</summary>
    void ShowPicture(Texture? texture)
    {
        var share = texture == null
            ? 1f
            : MathF.Min(1f, (float)mCharaTexture.Width * texture.Height / (mCharaTexture.Height * texture.Width));
        mCharaTexture.UvRect = new Rect((1f - share) / 2f, 0f, share, 1f);
        mCharaTexture.SetTexture(texture);
        mCharaTexture.SetActive(texture != null);
        var waiting = m_onShown;
        (m_onShown, m_isLoading) = (null, false);
        waiting.Call();
    }
}
