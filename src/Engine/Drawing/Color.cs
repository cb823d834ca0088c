using System.Globalization;

namespace Velda.Engine;

/// <summary>A colour: red, green, blue and alpha from 0 to 1, not premultiplied.</summary>
public record struct Color(float R, float G, float B, float A = 1f)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => default;

    /// <summary>Reads RRGGBB or RRGGBBAA in either case, with or without a leading number sign.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8)) return false;
        if (!uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return false;
        if (text.Length == 6) value = value << 8 | 0xff;
        color = new(Channel(value >> 24), Channel(value >> 16), Channel(value >> 8), Channel(value));
        return true;
    }

    public static Color Parse(ReadOnlySpan<char> text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour: write RRGGBB or RRGGBBAA.");

    /// <summary>From <paramref name="a"/> (0) to <paramref name="b"/> (1); t is kept within 0 and 1.</summary>
    public static Color Lerp(Color a, Color b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>The same colour with its alpha multiplied.</summary>
    public readonly Color Fade(float alpha) => this with { A = A * alpha };

    /// <summary>Eight bits a channel, red in the lowest byte: the form that vertices carry.</summary>
    public readonly uint ToBytes() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    public override readonly string ToString() => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    static float Channel(uint value) => (value & 0xff) / 255f;

    static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
