namespace Velda;

/// <summary>How fast menus come and go.</summary>
public class MenuTweenSettings : DataAsset
{
    const string Path = "DataSheet/MenuTweenSettings";

    static MenuTweenSettings? ms_Settings;

    public static MenuTweenSettings Instance
    {
        get
        {
            if (ms_Settings == null) ms_Settings = Assets.Load<MenuTweenSettings>(Path) ?? new MenuTweenSettings();
            return ms_Settings;
        }
    }

    /// <summary>Seconds for an element that moves with all others.</summary>
    [SceneField] public float Duration { get; private set; } = 0.333333f;

    /// <summary>Seconds for each of those that move one after another.</summary>
    [SceneField] public float ItemDuration { get; private set; } = 0.2f;

    /// <summary>Seconds from one to the next.</summary>
    [SceneField] public float ItemTweenInterval { get; private set; } = 0.05f;
}
