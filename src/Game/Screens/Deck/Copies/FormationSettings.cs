namespace Velda;

/// <summary>Lets a scene name the settings by which a deck's parts slide.</summary>
public class FormationSettings : SceneComponent
{
    [SceneField] FormationSettingsScp? mData;

    public static FormationSettings? Instance => Scene.FindComponent<FormationSettings>();
    public static FormationSettingsScp? Data => Instance?.mData;
}

/// <summary>How, and how far, the upper and lower halves of a deck slide.</summary>
public class FormationSettingsScp : DataAsset
{
    [SceneField] public Ease EaseType { get; private set; } = Ease.InCubic;
    [SceneField] public float EaseSec { get; private set; } = 0.2f;
    [SceneField] public float CockpitUpperChangeMemberMoveY { get; private set; }
    [SceneField] public float CockpitLowerChangeMemberMoveY { get; private set; } = -430f;
    [SceneField] public float CockpitUpperSupportEditMoveY { get; private set; } = -430f;
    [SceneField] public float CockpitLowerSupportEditMoveY { get; private set; } = -430f;
    [SceneField] public float ChangeSceneMoveX { get; private set; } = 800f;
}
