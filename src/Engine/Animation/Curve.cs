/*
 * Describes a value over time by keys, with a cubic between each two neighbours that meets their
 * values and slopes. Every way to make a curve ends in the constructor, which sorts the keys by
 * time; Evaluate and Length depend on that order. Linear works out slopes that make the cubic
 * straight, while parsed text leaves them at zero, so the value eases in and out of each key.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Velda.Engine;

/// <summary>A point of a curve and the slopes with which the curve enters and leaves it.</summary>
public readonly record struct CurveKey(float Time, float Value, float InSlope = 0f, float OutSlope = 0f);

/// <summary>A value over time, smooth between its keys and level outside them.</summary>
public sealed class Curve : IParsable<Curve>
{
    readonly CurveKey[] m_keys;

    /// <summary>
    /// The sort makes a new array and keeps keys of equal time in their given order, which lets a
    /// curve jump.
    /// </summary>
    public Curve(params CurveKey[] keys) => m_keys = keys.OrderBy(static key => key.Time).ToArray();

    /// <summary>Straight lines from point to point.</summary>
    public static Curve Linear(params (float Time, float Value)[] points)
    {
        points = points.OrderBy(static point => point.Time).ToArray();
        var keys = new CurveKey[points.Length];
        // Both ends of a stretch get the slope of the line between them: from (0, 0) to (2, 4)
        // that is 2, and halfway the cubic gives 2.
        for (var i = 0; i < keys.Length; i++) keys[i] = new CurveKey(points[i].Time, points[i].Value, SlopeTo(i), SlopeTo(i + 1));
        return new Curve(keys);

        // Zero where there is no neighbour, and for two points at one time, where the division
        // would fail.
        float SlopeTo(int index) => index <= 0 || index >= points.Length || points[index].Time <= points[index - 1].Time
            ? 0f
            : (points[index].Value - points[index - 1].Value) / (points[index].Time - points[index - 1].Time);
    }

    public IReadOnlyList<CurveKey> Keys => m_keys;

    /// <summary>The time of the last key.</summary>
    public float Length => m_keys.Length == 0 ? 0f : m_keys[^1].Time;

    public float Evaluate(float time)
    {
        if (m_keys.Length == 0) return 0f;
        if (time <= m_keys[0].Time) return m_keys[0].Value;
        // Past these checks the time lies strictly between the first and last key, so the search
        // below stays in the array and span is above zero.
        if (time >= m_keys[^1].Time) return m_keys[^1].Value;
        var next = 1;
        while (m_keys[next].Time < time) next++;
        var (from, to) = (m_keys[next - 1], m_keys[next]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var (t2, t3) = (t * t, t * t * t);
        // Slopes are per second but t runs from 0 to 1, hence the factor span. With level keys of
        // 0 and 10, a quarter of the way gives 1.5625.
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * span * from.OutSlope
            + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * span * to.InSlope;
    }

    /// <summary>Reads "time value, time value, ...": smooth and level at each key.</summary>
    public static Curve Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var curve)
            ? curve
            : throw new FormatException($"'{text}' is no curve: write 'time value, time value'.");

    /// <summary>
    /// Numbers are read in the invariant culture, whatever the provider. Text without any entries
    /// gives a curve without keys, which evaluates to 0.
    /// </summary>
    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out Curve result)
    {
        result = null;
        if (text is null) return false;
        var parts = text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var keys = new CurveKey[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var cut = parts[i].IndexOf(' ');
            // Cuts at the first space; the space left before the value is allowed when parsing,
            // but a third number makes the whole text fail.
            if (cut < 0 || !TryRead(parts[i][..cut], out var time) || !TryRead(parts[i][cut..], out var value)) return false;
            keys[i] = new CurveKey(time, value);
        }
        result = new Curve(keys);
        return true;

        static bool TryRead(string number, out float value) => float.TryParse(number, CultureInfo.InvariantCulture, out value);
    }
}
