namespace Velda;

/// <summary>The bars at both sides of a screen that is wider than the interface.</summary>
public class LetterBox : SceneComponent
{
    const int Height = 1100;

    protected override void OnWake()
    {
        Fit("Left");
        Fit("Right");
    }

    void Fit(string side)
    {
        if (Transform.Find(side)?.GetComponent<SpriteWidget>() is { } bar) bar.SetSize((int)ScreenSize.WIDTH_OFFSET, Height);
        else Log.Warning($"The letter box has no bar \"{side}\"", this);
    }
}
