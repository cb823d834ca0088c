namespace Velda;

/// <summary>Scales an interface by the height of its layout, or by the width where the screen is too narrow for that.</summary>
public class UIRootScale : SceneComponent
{
    [SceneField("manualWidth")] int MANUAL_WIDTH = ScreenSize.DEFAULT_WIDTH;
    [SceneField("manualHeight")] int MANUAL_HEIGHT = ScreenSize.DEFAULT_HEIGHT;
    [SceneField("manualStyle")] STYLE MANUAL_STYLE;
    [SceneField("uIRoot")] ScreenRoot? mUIRoot;

    public enum STYLE
    {
        BASE_HEIGHT = 0,
        BASE_WIDTH = 1,
    }

    /// <summary>Pixels for each unit of the interface.</summary>
    public float ratio => Root is { } root ? (float)Screen.Height / root.ActiveHeight : 1f;

    protected override void OnEnabled() => exec();

    ScreenRoot? Root => mUIRoot != null ? mUIRoot : mUIRoot = GetComponent<ScreenRoot>();

    public void exec()
    {
        if (Root is not { } root || MANUAL_WIDTH < 1 || MANUAL_HEIGHT < 1) return;
        (root.ManualWidth, root.ManualHeight) = (MANUAL_WIDTH, MANUAL_HEIGHT);
        (root.FitsHeight, root.FitsWidth) = (true, MANUAL_STYLE == STYLE.BASE_WIDTH);
    }
}
