using DvkLibrary;
using Velda.Engine;

namespace Velda;

/// <summary>The texts of the screens; "" for a text that isn't there.</summary>
public static partial class SystemTextKeyExtensions
{
    public static string ToText(this SystemTextKey key) =>
        SystemTextMstTable.Instance is { } table && table.TryGetValue(key.toString(), out var row) ? row.Text : "";

    public static string ToText(this SystemTextKey key, params object[] args) => KeyTexts.Format(key.ToText(), args);
}

/// <summary>The texts that are needed before anything is downloaded; "" for a text that isn't there.</summary>
public static partial class LocalTextKeyExtensions
{
    public static string ToText(this LocalTextKey key) =>
        LocalTextMstTable.Instance is { } table && table.TryGetValue(key.toString(), out var row) ? row.Text : "";

    public static string ToText(this LocalTextKey key, params object[] args) => KeyTexts.Format(key.ToText(), args);
}

static class KeyTexts
{
    /// <summary>A text that asks for more than it gets is shown as it stands.</summary>
    public static string Format(string text, object[] args)
    {
        try
        {
            return GroupedNumbers.Format(text, args);
        }
        catch (FormatException)
        {
            Log.Warning($"A text doesn't fit its {args.Length} arguments: {text}");
            return text;
        }
    }
}
