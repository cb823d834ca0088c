namespace Velda;

/// <summary>Those who appear in an episode, side by side in its picture: each gets a strip from the middle of their bust-up.</summary>
public class EpisodeCast : SceneComponent
{
    /// <summary>How so many characters share the picture.</summary>
    public class CharImageSettings
    {
        [SceneField] public float PanelWidth;
        [SceneField] public float[] ImagePosX = [];
    }

    [SceneField] CharacterBustupImage[] m_CharaImages = [];

    /// <summary>For one character, for two and so on.</summary>
    [SceneField] CharImageSettings[] m_CharImageSettings = [];

    /// <summary>Of more than there is room for, the first show.</summary>
    public void Show(ReadOnlySpan<CharacterBustupImage> images)
    {
        var count = Math.Min(images.Length, m_CharImageSettings.Length);
        for (var i = 0; i < m_CharaImages.Length; i++)
        {
            m_CharaImages[i].SetActive(i < count);
            m_CharaImages[i].CopyCharaImage(i < count ? images[i] : null);
            if (i < count) Place(m_CharaImages[i].GetComponent<PictureWidget>()!, m_CharImageSettings[count - 1], i);
        }
    }

    static void Place(PictureWidget picture, CharImageSettings settings, int place)
    {
        var share = picture.UvRect.Height * settings.PanelWidth / picture.Height;
        picture.Width = (int)settings.PanelWidth;
        picture.UvRect = picture.UvRect with { X = (1f - share) / 2f, Width = share };
        picture.Transform.LocalPosition = picture.Transform.LocalPosition with { X = settings.ImagePosX[place] };
    }
}
