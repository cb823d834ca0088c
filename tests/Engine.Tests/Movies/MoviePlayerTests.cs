/*
 * Plays a small film, made and saved by the constructor, and checks the player's status, its time
 * and the pixels it draws. Loading goes on beside the loop, so tests first call Wait, which steps
 * frames of no length until a status is reached; from then on they move the film's time with the
 * loop. Each test has its own temporary folder, which Dispose removes.
 */
using System.Numerics;
using SkiaSharp;
using Xunit;

namespace Velda.Engine.Tests;

public sealed class MoviePlayerTests : EngineTest
{
    const float Frame = 1f / 30f;

    readonly string m_folder = Directory.CreateTempSubdirectory("films").FullName;
    readonly string m_file;
    readonly MoviePlayer m_player;

    /// <summary>Two seconds with sound: a red ground, and a white dot that crosses it from left to right and jumps back.</summary>
    public MoviePlayerTests()
    {
        // A square PNG of a single colour.
        static byte[] plain(int size, SKColor color)
        {
            using var bitmap = new SKBitmap(size, size);
            bitmap.Erase(color);
            return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }

        static MovieKey key(float time, float x, float scale = 1f) => new(time, new Vector2(x, 0f), scale, 0f, 1f, false);
        m_file = Path.Combine(m_folder, "film.usm");
        new Movie(
            200, 100, 2f, [plain(50, SKColors.Red), plain(20, SKColors.White)],
            [new MovieLayer(0, false, [key(0f, 0f, 4f), key(2f, 0f, 4f)]),
                new MovieLayer(1, false, [key(0f, -80f), key(1f, 80f), key(1f, -80f), key(1.5f, 0f)])],
            SoundWave.Encode(new float[SoundMixer.SampleRate * 2], 1)).Save(m_file);
        m_player = new SceneNode("film").AddComponent<MoviePlayer>();
    }

    [Fact]
    public void AFilmPreparesPlaysPausesAndEndsInItsTime()
    {
        Assert.True(m_player.SetFile(m_file));
        m_player.Prepare();
        Assert.Equal(MovieStatus.Preparing, m_player.Status);
        Assert.True(Wait(MovieStatus.Ready));
        m_player.Play();
        Loop.Run(1f, Frame);
        Assert.InRange(m_player.Time, 0.9f, 1.05f);
        m_player.IsPaused = true;
        Loop.Run(3f, Frame);
        // A paused film keeps the status Playing, though three seconds would have taken it past
        // its end.
        Assert.Equal(MovieStatus.Playing, m_player.Status);
        m_player.IsPaused = false;
        Loop.SetPaused(true);
        Loop.Step(60f);
        Loop.SetPaused(false);
        // Neither pause counts: 1 + 0.9 is just short of the two seconds, and the next 0.3 goes
        // past them.
        Loop.Run(0.9f, Frame);
        Assert.Equal(MovieStatus.Playing, m_player.Status);
        Loop.Run(0.3f, Frame);
        Assert.Equal(MovieStatus.Ended, m_player.Status);
    }

    [Fact]
    public void ALoopingFilmNeverEnds()
    {
        m_player.SetFile(m_file);
        m_player.Loops = true;
        m_player.Play();
        Assert.True(Wait(MovieStatus.Playing));
        Loop.Run(4.5f, Frame);
        Assert.Equal(MovieStatus.Playing, m_player.Status);
        // Two rounds of two seconds leave 4.5 - 4 = 0.5.
        Assert.InRange(m_player.Time, 0.3f, 0.7f);
    }

    [Fact]
    public void WhatIsNoFilmIsRefusedAndADamagedOneIsAnError()
    {
        Assert.False(m_player.SetFile(Path.Combine(m_folder, "none.usm")));
        File.WriteAllText(Path.Combine(m_folder, "text.usm"), "this is a text");
        Assert.False(m_player.SetFile(Path.Combine(m_folder, "text.usm")));

        // The first 400 bytes are enough for SetFile to accept the film; the damage comes out when
        // it is loaded.
        File.WriteAllBytes(m_file, File.ReadAllBytes(m_file)[..400]);
        Assert.True(m_player.SetFile(m_file));
        m_player.Prepare();
        Assert.True(Wait(MovieStatus.Error));
    }

    [Fact]
    public void ItIsDrawnUprightWithinItsFrame() => VirtualScreen.Run(() =>
    {
        var camera = new SceneNode("camera").AddComponent<Camera>();
        camera.Size = 512;
        // Both signs are negative, and the checks below expect the picture upright and not
        // mirrored at 400 by 200.
        m_player.Transform.LocalScale = new Vector3(-400f, -200f, 1f);
        m_player.SetFile(m_file);
        m_player.Play();
        Assert.True(Wait(MovieStatus.Playing));
        while (m_player.Time < 0.25f) Loop.Step(Frame);
        // Held still, so the frame that draws it does not move the dot.
        m_player.IsPaused = true;
        Window.Step(Frame);
        var pixels = Screen.Capture().ReadPixels()!;
        // Takes places from the middle of the screen, with y upwards, while the bitmap counts its
        // rows from the top.
        SKColor at(int x, int y) => pixels.GetPixel(288 + x, 511 - y);
        // At 0.25 seconds the dot is at -80 + 160 * 0.25 = -40, which is -80 at double size. It is
        // 40 wide, so -75 is white, also if the time is a frame further.
        Assert.Equal((SKColors.White, SKColors.Red, SKColors.Red), (at(-75, 5), at(75, 5), at(190, 90)));
        // Just outside the half sizes of 200 and 100 nothing of the film may show.
        Assert.Equal((SKColors.Black, SKColors.Black), (at(210, 0), at(0, 110)));
    });

    /// <summary>Loading runs on a thread of its own, in real time.</summary>
    bool Wait(MovieStatus status) => SpinWait.SpinUntil(() =>
    {
        // A step of no length lets the player take up what was loaded without using up the film's
        // time. If the status does not come, Wait returns false after its limit.
        if (m_player.Status != status) Loop.Step(0f);
        return m_player.Status == status;
    }, TimeSpan.FromSeconds(20));

    public override void Dispose()
    {
        // The base cleans up first; the folder with the player's file goes after it.
        base.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }
}
