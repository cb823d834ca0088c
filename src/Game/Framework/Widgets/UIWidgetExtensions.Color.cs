/*
 * Sets colour, alpha and graying on widgets. The IfNotNull variants skip a missing widget; the
 * others need one.
 */
using Velda;

namespace Common;

public static partial class UIWidgetExtensions
{
    public static void SetColor(this Widget self, Color color) => self.Color = color;

    public static void SetAlpha(this Widget self, float alpha) => self.Alpha = alpha;

    public static void SetAlphaIfNotNull(this Widget? self, float alpha)
    {
        if (self != null) self.Alpha = alpha;
    }

    /// <summary>
    /// The colour is copied with one channel replaced and assigned back whole, so the other
    /// channels and the alpha stay.
    /// </summary>
    public static void SetColorR(this Widget self, float r) => self.Color = self.Color with { R = r };

    public static void SetColorG(this Widget self, float g) => self.Color = self.Color with { G = g };

    public static void SetColorB(this Widget self, float b) => self.Color = self.Color with { B = b };

    /// <summary>Grays out the widget and everything below it that can be.</summary>
    public static void SetGrayOut(this Widget self, bool isGrayOut)
    {
        // Without a UIGrayOut found here, nothing below the widget turns gray either.
        if (self.GetComponent<UIGrayOut>() is { } grayOut) grayOut.SetGrayOutInChildren(isGrayOut);
    }

    public static void SetGrayOutIfNotNull(this Widget? self, bool isGrayOut)
    {
        if (self != null) self.SetGrayOut(isGrayOut);
    }
}
