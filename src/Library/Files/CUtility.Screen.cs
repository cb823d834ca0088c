using Velda.Engine;

namespace DvkLibrary;

/// <summary>Cameras and colours.</summary>
public static partial class CUtility
{
    public static Camera? getCameraObject(string getCameraObjName) => Camera.All.FirstOrDefault(camera => camera.Name == getCameraObjName);

    /// <summary>Gives the camera the largest part of the screen that has the shape of the library's screen size.</summary>
    public static void setCameraAspect(Camera cam)
    {
        var wanted = CDvkLibrary.SCREEN_W / (float)CDvkLibrary.SCREEN_H;
        var given = Screen.Width / (float)Screen.Height;
        var width = MathF.Min(wanted / given, 1);
        var height = MathF.Min(given / wanted, 1);
        cam.Viewport = new Rect((1 - width) / 2, (1 - height) / 2, width, height);
    }

    /// <summary>Channels from 0 to 255.</summary>
    public static Color getColor_255To1(float r, float g, float b, float a) => new(
        getAdjustConversion_255To1(r), getAdjustConversion_255To1(g), getAdjustConversion_255To1(b), getAdjustConversion_255To1(a));

    /// <inheritdoc cref="getColor_255To1(float, float, float, float)"/>
    public static Color getColor_255To1(Color color) => getColor_255To1(color.R, color.G, color.B, color.A);
}
