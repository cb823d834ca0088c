/*
 * Turns numbers, keys, builders and format strings into text for a label. The SetText overloads
 * for those types hand over to the plain string one, which checks the label; the formatting
 * overload checks for itself. The typewriter and colour type methods need an existing label and do
 * nothing without their component.
 */
using System.Text;

namespace Velda;

/// <summary>Writes into labels. Nothing happens when the label is missing or destroyed.</summary>
public static class UILabelExtensions
{
    public static void SetText(this Label? self, string? text)
    {
        if (self != null) self.Text = text!;
    }

    public static void SetText(this Label? self, long value) => self.SetText(GroupedNumbers.Of(value));

    public static void SetText(this Label? self, ulong value) => self.SetText(GroupedNumbers.Of(value));

    /// <summary>
    /// The builder is read before the label is checked, so it must exist even when the label does
    /// not.
    /// </summary>
    public static void SetText(this Label? self, StringBuilder sb) => self.SetText(sb.ToString());

    public static void SetText(this Label? self, LocalTextKey value) => self.SetText(value.ToText());

    public static void SetText(this Label? self, SystemTextKey value) => self.SetText(value.ToText());

    public static void SetText(this Label? self, LocalTextKey value, params object[] args) => self.SetText(value.ToText(args));

    public static void SetText(this Label? self, SystemTextKey value, params object[] args) => self.SetText(value.ToText(args));

    /// <summary>
    /// A call without arguments binds to the plain overload, so braces in a lone string are written
    /// as they stand.
    /// </summary>
    public static void SetText(this Label? self, string text, params object[] args)
    {
        if (self != null) self.Text = GroupedNumbers.Format(text, args);
    }

    public static void SetEmpty(this Label? self) => self.SetText("");

    /// <summary>Empties a label that is being typed out, and ends the typing.</summary>
    public static void StopProgress(this Label self)
    {
        if (self.GetComponent<Typewriter>() is not { } typewriter) return;
        self.Text = "";
        typewriter.Enabled = false;
    }

    /// <summary>Types the text out from its first letter, on a label that can.</summary>
    public static void PlayProgress(this Label self, string text)
    {
        // Without a Typewriter the text is not written at all, not even in one go.
        if (self.GetComponent<Typewriter>() is not { } typewriter) return;
        // The last run is finished and the typewriter switched off before the text changes, so the
        // new run begins on the new text.
        typewriter.Finish();
        typewriter.Enabled = false;
        self.Text = text;
        typewriter.Enabled = true;
        typewriter.ResetToBeginning();
    }

    public static void SetEffectColor(this Label? self, Color effectColor)
    {
        if (self != null) self.EffectColor = effectColor;
    }

    public static Color GetEffectColorIfNotNull(this Label? self) => self != null ? self.EffectColor : default;

    public static void SetColorType(this Label self, UILabelColorType type)
    {
        if (self.GetComponent<UILabelColor>() is { } color) color.SetType(type);
    }
}
