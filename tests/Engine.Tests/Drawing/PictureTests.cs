/*
 * Renders real frames and compares single pixels with colours worked out by hand. Each test adds
 * quads, calls `Draw` to set up a camera and step the window, and then asks the returned function
 * for places. All of it happens inside `VirtualScreen.Run`. The ground is a dark blue, 000066, so
 * a place where nothing was drawn can be told from black.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class PictureTests : DrawTest
{
    static readonly Color s_ground = new(0, 0, 0.4f);

    /// <summary>Draws a frame as the reference camera sees it; places count from the middle, y up.</summary>
    static Func<int, int, string> Draw()
    {
        var camera = new SceneNode("camera").AddComponent<Camera>();
        camera.Size = 512;
        camera.ClearColor = s_ground;
        camera.Commands.JoinsSheets = true;
        Window.Step(1f / 30f);
        var pixels = Screen.Capture().ReadPixels()!;
        // The middle of the 576 by 1024 picture is column 288, and rows count downwards, hence 511
        // - y. Cutting three characters leaves the six digits of red, green and blue.
        return (x, y) => pixels.GetPixel(288 + x, 511 - y).ToString()[3..].ToUpperInvariant();
    }

    /// <summary>
    /// Half-transparent red over the ground gives 80 in red and halves the blue from 66 to 33.
    /// Adding keeps the 66. A half mask leaves a quarter of the red, 40, and three quarters of the
    /// blue, 4C.
    /// </summary>
    [Theory]
    [InlineData("Sprite", "800033")]
    [InlineData("Additive", "800066")]
    [InlineData("Gray", "262659")]
    [InlineData("Flash", "008033")]
    [InlineData("Unlit/Transparent Masked", "40004C")]
    [InlineData("Unlit/Particles Additive Area Clip", "800066")]
    public void ShadersColour(string shader, string expected) => VirtualScreen.Run(() =>
    {
        var material = new Material(shader);
        if (shader == "Flash") material.SetColor("_FlashColor", new(0, 1, 0));
        if (material.HasProperty("_Mask")) material.SetTexture("_Mask", Dot(new(1, 1, 1, 0.5f)));
        if (material.HasProperty("_Area")) material.SetVector("_Area", new(0, 0, 50, 50));
        Add(new(0, 0, 100, 100), Dot(new(1, 0, 0, 0.5f))).Material = material;

        var drawn = Draw();
        Assert.Equal(expected, drawn(20, 20));
        // The place lies inside the quad but outside the area of 50 by 50, so only a shader with
        // an area shows the ground here.
        Assert.Equal(shader.Contains("Area") ? "000066" : expected, drawn(80, 80));
    });

    [Fact]
    public void SheetsThatOverlapAreDrawnEightAtATimeEachWithItsOwnTexture() => VirtualScreen.Run(() =>
    {
        var reds = Enumerable.Range(0, 11).Select(i => 20 * i).ToList();
        foreach (var red in reds) Add(new(red, 0, 50, 50), Dot(new(red / 255f, 0, 0))).Material = Material.Sheets;

        var drawn = Draw();
        // The quads are 50 wide but start 20 apart, each over the one before. At `red + 10` the
        // next has not begun, so the quad's own colour is on top.
        Assert.Equal(reds.Select(red => $"{red:X2}0000"), reds.Select(red => drawn(red + 10, 20)));
        Assert.Equal([8, 3], Camera.All.Single().Commands.Commands.ToArray().Select(command => command.Sheets.Length));
    });

    [Fact]
    public void ClipsCutAndFade() => VirtualScreen.Run(() =>
    {
        var red = new Color(1, 0, 0);
        // `inner` is cut by `plain` as well: both hold (40, 40), but (60, 60) lies only in `inner`
        // and shows the ground.
        Clip plain = new(), soft = new(), turned = new(), inner = new() { Outer = plain };
        plain.Set(Matrix3x2.Identity, new(0, 0, 50, 50));
        soft.Set(Matrix3x2.Identity, new(100, 0, 100, 100), new(40, 0));
        // The strip runs from 100 to 200 along an axis turned by 45 degrees. Its middle at 150
        // thus falls on (-106, 106).
        turned.Set(Matrix3x2.CreateRotation(MathF.PI / 4), new(-10, 100, 20, 100));
        inner.Set(Matrix3x2.Identity, new(25, 25, 100, 100));
        Add(new(-200, 0, 400, 400), color: red).Clip = plain;
        Add(new(-200, 0, 400, 400), color: red).Clip = soft;
        Add(new(-200, 0, 400, 400), color: red).Clip = turned;
        Add(new(-200, 0, 400, 400), color: Color.White).Clip = inner;

        var drawn = Draw();
        Assert.Equal(("FF0000", "000066"), (drawn(10, 10), drawn(60, 10)));
        Assert.Equal(("FF0000", "000066"), (drawn(150, 50), drawn(210, 50)));
        // 25 units into a soft edge of 40 the red is at about 25/40 of 255, near 160.
        Assert.InRange(Convert.ToInt32(drawn(125, 50)[..2], 16), 155, 165);
        Assert.Equal(("FF0000", "000066"), (drawn(-106, 106), drawn(-85, 85 + 60)));
        Assert.Equal(("FFFFFF", "000066"), (drawn(40, 40), drawn(60, 60)));
    });

    [Fact]
    public void ATargetTextureShowsWhatItsCameraSawTheRightWayUp() => VirtualScreen.Run(() =>
    {
        var camera = new SceneNode("small").AddComponent<Camera>();
        (camera.Size, camera.Order, camera.Mask) = (50, -1, Layers.Mask(4));
        camera.Target = new RenderTexture("small", 100, 100);
        Add(new(-50, 0, 100, 50), color: new(1, 0, 0)).Layer = 4;
        Add(new(-50, -50, 100, 50), color: new(0, 1, 0)).Layer = 4;
        Add(new(100, 100, 100, 100), camera.Target);

        var drawn = Draw();
        // Red was the upper half for the small camera and must be the upper half of the quad from
        // 100 to 200 too. A flipped texture would swap the two.
        Assert.Equal(("FF0000", "00FF00"), (drawn(150, 180), drawn(150, 120)));
    });

    [Fact]
    public void ADestroyedTextureIsGone() => VirtualScreen.Run(() =>
    {
        var texture = Dot(Color.White);
        Add(new(0, 0, 100, 100), texture);
        Assert.Equal("FFFFFF", Draw()(20, 20));
        SceneObject.DestroyNow(texture);
        // An item without a texture is drawn in its plain colour, but one whose texture was
        // destroyed must not turn into a white quad.
        Assert.Equal("000066", Draw()(20, 20));
    });
}
