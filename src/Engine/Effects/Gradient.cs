/*
 * Turns a time into a colour by blending the two keys around it, and reads such keys from text.
 * The keys stay in the order they were given and nothing sorts them, so their times must rise for
 * Evaluate to find the right pair.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Velda.Engine;

/// <summary>Colours over a time from 0 to 1.</summary>
public sealed class Gradient(params (float Time, Color Color)[] keys) : IParsable<Gradient>
{
    public Color Evaluate(float time)
    {
        if (keys.Length == 0) return Color.White;
        var next = 0;
        while (next < keys.Length && keys[next].Time < time) next++;
        if (next == 0) return keys[0].Color;
        if (next == keys.Length) return keys[^1].Color;
        // The loop leaves from.Time below time and to.Time at or above it, so the divisor is never
        // zero: between keys at 0.2 and 1, time 0.6 blends by 0.4 / 0.8 = 0.5.
        var (from, to) = (keys[next - 1], keys[next]);
        return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
    }

    /// <summary>Reads "0 FFD07000, 0.2 FFD070, 1 B5122E00".</summary>
    public static Gradient Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var gradient)
            ? gradient
            : throw new FormatException($"'{text}' is no gradient: write 'time colour, time colour'.");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out Gradient result)
    {
        result = null;
        var keys = new List<(float, Color)>();
        foreach (var part in (text ?? "").Split(',', StringSplitOptions.TrimEntries))
        {
            var cut = part.IndexOf(' ');
            // Empty text or a trailing comma leaves a part without a space, and one bad part fails
            // the whole text.
            if (cut < 0 || !float.TryParse(part.AsSpan(0, cut), CultureInfo.InvariantCulture, out var time)
                || !Color.TryParse(part.AsSpan(cut + 1), out var color))
                return false;
            keys.Add((time, color));
        }
        result = new Gradient(keys.ToArray());
        return true;
    }
}
