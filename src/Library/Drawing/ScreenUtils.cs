using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>The screen as a rectangle.</summary>
public static class ScreenUtils
{
    /// <summary>In pixels.</summary>
    public static Rect Rect => new(0, 0, Screen.Width, Screen.Height);
}

/// <summary>Finds shaders.</summary>
public static class ShaderUtils
{
    public static Shader? FindWithLog(string name) => Shader.Find(name);
}

/// <summary>Makes textures of one colour.</summary>
public static class UnicolorTextureCreator
{
    /// <summary>One pixel large; whoever asks for it destroys it.</summary>
    public static Texture Create(Color color)
    {
        var bytes = color.ToBytes();
        return Texture.FromPixels("unicolor", 1, 1, [(byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), (byte)(bytes >> 24)]);
    }
}

/// <summary>Tests of vectors.</summary>
public static class Vector3Extensions
{
    /// <summary>Whether all three numbers are equal but for rounding.</summary>
    public static bool IsUniform(this Vector3 self) => AreClose(self.X, self.Y) && AreClose(self.X, self.Z);

    static bool AreClose(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
