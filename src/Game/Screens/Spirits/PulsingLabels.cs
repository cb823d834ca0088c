namespace Velda;

static class PulsingLabels
{
    /// <summary>Shows a number, which pulses by the colour tween beside its label when it has risen.</summary>
    public static void SetPulsing(this Label label, uint value, bool hasRisen)
    {
        label.SetText(value);
        label.GetComponent<ColorTween>()!.Enabled = hasRisen;
        if (!hasRisen) label.Color = Color.White;
    }
}
