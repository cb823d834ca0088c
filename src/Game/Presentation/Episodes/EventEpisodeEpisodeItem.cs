namespace Velda;

/// <summary>An episode of an event in a list: its title, whether it is locked, and who or what appears in it.</summary>
public class EventEpisodeEpisodeItem : ScrollItemBehaviour
{
    /// <summary>How so many characters share the picture.</summary>
    public class CharImageSettings
    {
        [SceneField] public float PanelWidth;
        [SceneField] public float[] ImagePosX = [];
    }

    [SceneField] Label m_Title = null!;
    [SceneField] Label m_EpisodeNum = null!;
    [SceneField] Label m_CanUnLockNotice = null!;
    [SceneField] SpriteWidget m_NewIcon = null!;
    [SceneField] SpriteWidget m_EpisodeIcon = null!;
    [SceneField] SceneNode m_Lock = null!;
    [SceneField] PictureWidget m_EnemyTexture = null!;
    [SceneField] SceneNode m_CharaRoot = null!;
    [SceneField] CharacterBustupImage[] m_CharaImages = [];

    /// <summary>For one character, for two and so on.</summary>
    [SceneField] CharImageSettings[] m_CharImageSettings = [];
    [SceneField] SceneNode? m_Frame;
    bool m_CanUnLock;

    public uint EpisodeId { get; set; }

    /// <summary>Told the episode, and whether it can be unlocked.</summary>
    public Action<uint, bool>? OnSelect { get; set; }

    UIButtonEvent Button => GetComponent<UIButtonEvent>()!;

    public void SetUI(EpisodeDetailDataWithMst data, bool canUnLock, bool canSelect)
    {
        EpisodeId = data.EpisodeId;
        m_Title.SetText(data.EpisodeName);
        m_EpisodeNum.SetText(SystemTextKey.Episode_Title);
        m_EpisodeIcon.SetAtlasSprite(data.BgAtlasName, data.BgSpriteName, snap: false, null);
        m_Lock.SetActive(data.IsLock);
        Button.SetGrayoutInChildren(data.IsLock, canSelect);
        HideNewIcon();
        UpdateLock(canUnLock);
    }

    public void UpdateLock(bool canUnLock)
    {
        m_CanUnLock = canUnLock;
        m_CanUnLockNotice.SetActive(canUnLock);
    }

    public void UnLock()
    {
        m_CanUnLock = false;
        m_Lock.SetActive(false);
        Button.SetGrayoutInChildren(false);
    }

    public void SetCanUnLock() => m_CanUnLockNotice.SetActive(true);

    public void HideNewIcon() => m_NewIcon.SetActive(false);

    public void SetEnemyTexture(Texture? tex)
    {
        m_CharaRoot.SetActive(false);
        m_EnemyTexture.SetTexture(tex);
        m_EnemyTexture.SetActive(tex != null);
    }

    public void SetCharaTexture(CharacterBustupImage image) => SetCharaTexture([image], 1);

    /// <summary>Each character gets a strip from the middle of their picture.</summary>
    public void SetCharaTexture(CharacterBustupImage[] images, int charaNum)
    {
        if (charaNum < 1 || charaNum > m_CharImageSettings.Length || charaNum > images.Length) return;
        m_CharaRoot.SetActive(true);
        m_EnemyTexture.SetActive(false);
        for (var i = 0; i < m_CharaImages.Length; i++)
        {
            m_CharaImages[i].SetActive(i < charaNum);
            m_CharaImages[i].CopyCharaImage(i < charaNum ? images[i] : null);
            if (i < charaNum) Place(m_CharaImages[i].GetComponent<PictureWidget>()!, m_CharImageSettings[charaNum - 1], i);
        }
        if (m_Frame != null) m_Frame.SetActive(charaNum > 1);
    }

    public void ResetCharaTexture()
    {
        foreach (var image in m_CharaImages) image.ReleaseImage();
        m_EnemyTexture.ReleaseTexture();
    }

    protected override void OnWake() => Button.OnClick(() => OnSelect?.Invoke(EpisodeId, m_CanUnLock));

    static void Place(PictureWidget picture, CharImageSettings settings, int place)
    {
        var share = picture.UvRect.Height * settings.PanelWidth / picture.Height;
        picture.Width = (int)settings.PanelWidth;
        picture.UvRect = picture.UvRect with { X = (1f - share) / 2f, Width = share };
        picture.Transform.LocalPosition = picture.Transform.LocalPosition with { X = settings.ImagePosX[place] };
    }
}
