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

/// <summary>Tests of vectors, and their way from the screen into a scene.</summary>
public static class Vector3Extensions
{
    /// <summary>Whether all three numbers are equal but for rounding.</summary>
    public static bool IsUniform(this Vector3 self) => AreClose(self.X, self.Y) && AreClose(self.X, self.Z);

    /// <summary>Where a pixel that the camera shows lies among the children of a root.</summary>
    public static Vector3 ScreenToTransformPoint(this Vector2 self, Camera camera, Transform root) =>
        root.ToLocal(camera.ScreenToWorld(self));

    /// <inheritdoc cref="ScreenToTransformPoint(Vector2, Camera, Transform)"/>
    public static Vector3 ScreenToTransformPoint(this Vector3 self, Camera camera, Transform root) =>
        self.AsVector2().ScreenToTransformPoint(camera, root);

    static bool AreClose(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
