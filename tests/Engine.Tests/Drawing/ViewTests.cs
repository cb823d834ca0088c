/*
 * Checks that the camera maps world points to the screen and back, and that the picture stays at
 * 576 to 1024 in a window of another shape.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class ViewTests : EngineTest
{
    [Theory]
    [InlineData(0, 0, 0, 288, 512)]
    [InlineData(0, 1, 0, 800, 512)]
    [InlineData(90, 1, 0, 288, 0)]
    [InlineData(90, 0, 1, 800, 512)]
    public void TurnsWorldIntoScreenAndBack(float turn, float x, float y, float screenX, float screenY)
    {
        var camera = new SceneNode("camera").AddComponent<Camera>();
        camera.Transform.LocalEulerAngles = new(0, 0, turn);

        // The origin falls on (288, 512) and a unit is 512 pixels, so x = 1 gives 800. Turning the
        // camera by 90 degrees brings the same point to y = 0.
        var screen = camera.WorldToScreen(new(x, y, 0));
        Assert.Equal(screenX, screen.X, 0.01f);
        Assert.Equal(screenY, screen.Y, 0.01f);
        var world = camera.ScreenToWorld(screen);
        Assert.Equal(x, world.X, 0.001f);
        Assert.Equal(y, world.Y, 0.001f);
    }

    [Theory]
    [InlineData(1000, 1024, 576, 1024)]
    [InlineData(576, 2000, 576, 1024)]
    [InlineData(288, 512, 288, 512)]
    public void ThePictureKeepsItsShape(int windowWidth, int windowHeight, int width, int height)
    {
        // The window size is static, so the finally block puts it back even when the assertion
        // fails.
        Screen.SetWindowSize(windowWidth, windowHeight);
        try { Assert.Equal((width, height), (Screen.Width, Screen.Height)); }
        finally { Screen.SetWindowSize(Screen.ReferenceWidth, Screen.ReferenceHeight); }
    }
}
