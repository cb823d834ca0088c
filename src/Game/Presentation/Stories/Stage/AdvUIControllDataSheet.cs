namespace Velda;

/// <summary>The pace of a story's texts and fades, and the colours that its scripts may name.</summary>
public class AdvUIControllDataSheet : DataAsset
{
    [SceneField] public TextUIInfo TextInfo { get; private set; } = new();
    [SceneField] public VibrationInfo MessageWindowInfo { get; private set; } = new();

    /// <summary>Seconds, for fades whose line names none.</summary>
    [SceneField] public float FadeTime { get; private set; } = 0.5f;
    [SceneField] public ColorInfo[] ColorInfos { get; private set; } = [];
}

/// <summary>Seconds before each letter, before each further row, and after a text in auto mode.</summary>
public class TextUIInfo
{
    [SceneField] public float OneCharacterLatency { get; set; } = 0.02f;
    [SceneField] public float LineLatency { get; set; } = 0.1f;
    [SceneField] public float LatencyAfterEnd { get; set; } = 2f;
}

public class ColorInfo
{
    [SceneField] public string Name { get; set; } = "";
    [SceneField] public Color Color { get; set; } = Color.Black;
}
