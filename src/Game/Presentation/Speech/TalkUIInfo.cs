namespace Velda;

/// <summary>How fast speech is typed.</summary>
public class TalkUIInfo
{
    /// <summary>Seconds for each character.</summary>
    [SceneField("oneCharacterLatency")] public float OneCharacterLatency { get; set; } = 0.03f;

    /// <summary>Seconds before the next line, for speakers who go on by themselves.</summary>
    [SceneField("nextTalkLatency")] public float NextTalkLatency { get; set; } = 5f;
}
