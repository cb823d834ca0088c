using System.Globalization;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Colours from numbers and texts.</summary>
public static class ColorUtils
{
    const float ByteToUnit = 1f / 255f;

    static readonly Dictionary<string, Color> Names = new()
    {
        ["black"] = Color.Black,
        ["blue"] = new(0, 0, 1),
        ["clear"] = Color.Clear,
        ["cyan"] = new(0, 1, 1),
        ["gray"] = new(0.5f, 0.5f, 0.5f),
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["green"] = new(0, 1, 0),
        ["magenta"] = new(1, 0, 1),
        ["red"] = new(1, 0, 0),
        ["white"] = Color.White,
        ["yellow"] = new(1, 0.92156863f, 0.015686275f),
    };

    /// <summary>Channels from 0 to 255.</summary>
    public static Color Create(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>0xRRGGBBAA.</summary>
    public static Color ToRGBA(uint val) => new(Channel(val, 24), Channel(val, 16), Channel(val, 8), Channel(val, 0));

    /// <summary>The text RRGGBBAA, with or without "0x" before it.</summary>
    public static Color ToRGBA(string hex) => ToRGBA(Convert.ToUInt32(hex, fromBase: 16));

    /// <summary>0xAARRGGBB.</summary>
    public static Color ToARGB(uint val) => ToRGB(val) with { A = Channel(val, 24) };

    /// <summary>0xRRGGBB; what stands before it does not count.</summary>
    public static Color ToRGB(uint val) => new(Channel(val, 16), Channel(val, 8), Channel(val, 0));

    /// <inheritdoc cref="ToRGB(uint)"/>
    public static Color ToRGB(int val) => ToRGB(unchecked((uint)val));

    /// <summary>White for a name that it does not know.</summary>
    public static Color ToColor(string str) => Names.GetOrDefault(str.ToLowerInvariant(), Color.White);

    /// <summary>The lowest 24 bits as six digits.</summary>
    public static string DecimalToHex(this int self) => (self & 0xFFFFFF).ToString("X6", CultureInfo.InvariantCulture);

    static float Channel(uint value, int shift) => (value >> shift & 0xFF) * ByteToUnit;
}

/// <summary>Colours as numbers and texts.</summary>
public static class ColorExtensions
{
    /// <summary>0xRRGGBBAA.</summary>
    public static int ToInt(this Color self) => Byte(self.R) << 24 | Byte(self.G) << 16 | Byte(self.B) << 8 | Byte(self.A);

    /// <summary>The text RRGGBB.</summary>
    public static string EncodeColor(this Color self) => (self.ToInt() >> 8).DecimalToHex();

    static int Byte(float channel) => (int)MathF.Round(channel * 255);
}
