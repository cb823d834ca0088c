using System.Runtime.CompilerServices;
using SkiaSharp;
using Xunit;

namespace Velda.Engine.Tests;

/// <summary>
/// Draws the example scenes of this folder and compares them with the pictures beside them, which people have looked at.
/// A picture that is missing is made: look at it before you keep it.
/// </summary>
public class ExampleTests : EngineTest
{
    /// <summary>Drivers and font versions differ a little at the edges of things.</summary>
    const int SlightDifference = 40;
    const float MostDifferentPixels = 0.002f;

    [Theory]
    [InlineData("Sprites")]
    [InlineData("Labels")]
    [InlineData("Controls")]
    public void TheSceneLooksAsBefore(string name) => VirtualScreen.Run(() =>
    {
        var folder = FolderOfThisFile();
        var scene = new SceneXml(_ => null).ReadScene(File.ReadAllText(Path.Combine(folder, name + ".scene")), name);
        foreach (var root in SceneBuilder.Build(scene, ExampleAssets.Find)) root.Awaken();
        for (var i = 0; i < 10; i++) Window.Step(1f / 30f);

        var drawn = Path.Combine(AppContext.BaseDirectory, name + ".png");
        VirtualScreen.SavePicture(drawn);
        var expected = Path.Combine(folder, name + ".png");
        if (!File.Exists(expected))
        {
            File.Copy(drawn, expected);
            Assert.Fail($"{expected} is new: look at it");
        }
        Assert.True(CountDifferences(expected, drawn) <= MostDifferentPixels, $"{name} looks different: compare {expected} with {drawn}");
        Assert.DoesNotContain(Logged, entry => entry.Kind != LogKind.Info);
    });

    static float CountDifferences(string expected, string drawn)
    {
        using var a = SKBitmap.Decode(expected);
        using var b = SKBitmap.Decode(drawn);
        Assert.Equal((a.Width, a.Height), (b.Width, b.Height));
        var (first, second) = (a.Pixels, b.Pixels);
        var different = first.Zip(second, static (one, other) =>
            Math.Abs(one.Red - other.Red) + Math.Abs(one.Green - other.Green) + Math.Abs(one.Blue - other.Blue))
                .Count(static d => d > SlightDifference);
        return different / (float)first.Length;
    }

    static string FolderOfThisFile([CallerFilePath] string path = "") => Path.GetDirectoryName(path)!;
}
