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

/// <summary>Marks the node of a deck's background. The film lies behind the deck, so there is nothing to load.</summary>
public class FormationBackUIRoot : CachableSceneComponent
{
    public static void SetBg(Action? onSuccess) => onSuccess.Call();
}

/// <summary>Marks the background of the member change.</summary>
public class FormationShiftBackUIRoot : SceneComponent;

/// <summary>Marks the one node on which a deck's tools keep their data.</summary>
public class FormationSceneData : CSingletonSceneComponent<FormationSceneData>;

/// <summary>Lets a <see cref="LocalSceneChanger"/> switch a deck like any other of its parts.</summary>
public class CharaDeckUIRoot : LocalSceneBase;
