namespace Velda;

/// <summary>Enlarges a backdrop, so that it covers screens that are taller than the layout.</summary>
public class ScreenCover : SceneComponent
{
    protected override void OnEnabled()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Screen.Resized -= Fit;

    void Fit()
    {
        if (Node.GetComponentInParent<ScreenRoot>() is { } root)
            Transform.LocalScale = new Vector3(root.ActiveHeight / (float)ScreenSize.DEFAULT_HEIGHT);
    }
}
