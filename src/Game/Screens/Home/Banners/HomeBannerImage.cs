namespace Velda;

/// <summary>One banner of the strip.</summary>
public class HomeBannerImage : SceneComponent
{
    [SceneField] PictureWidget m_Image = null!;
    [SceneField] UIButtonEvent m_Button = null!;
    Action? m_OnClickEvent;

    public int Index { get; private set; }

    protected override void OnWake()
    {
        m_Button.mAskIfCanClick = static () => SceneBase.IsLoadedAll;
        m_Button.OnClick(() => m_OnClickEvent.Call());
    }

    /// <summary>The banner shows as soon as its picture is there.</summary>
    public void SetBanner(int index, string pictureName, Action onClick)
    {
        (Index, m_OnClickEvent) = (index, onClick);
        m_Image.SetActive(false);
        TextureLoader.LoadBannerTexture(pictureName, texture =>
        {
            m_Image.SetTexture(texture);
            m_Image.SetActive(true);
        }).AddTo(this);
    }

    protected override void OnDestroyed()
    {
        m_Image.ReleaseTexture();
        m_OnClickEvent = null;
    }
}

/// <summary>Shows below the strip which banner is in the middle.</summary>
public class HomeBannerPagerMarker : SceneComponent
{
    [SceneField] SpriteWidget m_MarkerOn = null!;
    [SceneField] SpriteWidget m_MarkerOff = null!;

    public void SetMarkerActive(bool isActive)
    {
        m_MarkerOn.SetActive(isActive);
        m_MarkerOff.SetActive(!isActive);
    }
}
