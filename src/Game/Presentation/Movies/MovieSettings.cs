namespace Velda;

/// <summary>How films begin and end, in seconds.</summary>
public class MovieSettings : DataAsset
{
    [SceneField] public float FadeTime { get; set; } = 0.5f;
    [SceneField] public float WaitTime { get; set; } = 0.5f;
}
