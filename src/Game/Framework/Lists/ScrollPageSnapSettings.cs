namespace Velda;

/// <summary>How far pages have to be dragged before the next one comes.</summary>
public class ScrollPageSnapSettings : DataAsset
{
    const string Path = "DataSheet/ScrollPageSnapSettings";

    [SceneField] float m_SnapNextThreshold = 0.12f;

    /// <summary>As a share of the page.</summary>
    public float SnapNextThreshold => m_SnapNextThreshold;

    public static ScrollPageSnapSettings Load() => Assets.Load<ScrollPageSnapSettings>(Path) ?? new ScrollPageSnapSettings();
}
