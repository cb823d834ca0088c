using System.Diagnostics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Velda.Bench;

/// <summary>
/// How long a player who comes back waits for the title, and from there for the home screen. He taps as soon as anything can
/// be tapped away. The measure is a program that opens an empty window and no more.
/// </summary>
sealed class StartBench : Benchmark
{
    /// <summary>The argument that makes this program the one with the empty window.</summary>
    public const string EmptyWindow = "empty-window";
    const string WindowIsThere = "ready";
    const int Rounds = 3;
    const double WindowsToTitle = 3, WindowsToHome = 10;

    /// <summary>By then something has gone wrong.</summary>
    static readonly TimeSpan s_longest = TimeSpan.FromMinutes(3);

    /// <summary>
    /// Milliseconds that no machine can shorten. To the title, the logo fades out, its frozen picture goes, the title fades in, and the
    /// id service is asked twice, at its own pace; to the home screen there is another fade, and the store gets its second to deliver.
    /// </summary>
    const double Fade = 1000 * FadeManager.FadeDuration, Curtain = 400, IdService = 2 * 500, Store = 1000;
    const double WaitsToTitle = Fade + Curtain + Fade + IdService, WaitsToHome = 2 * Fade + IdService + Store;

    public override IEnumerable<Figure> Measure()
    {
        var content = FindContent();
        var data = Directory.CreateTempSubdirectory("velda-bench-").FullName;
        ReturningPlayer.Create(content, data);
        string[] game = [EagerPlayer.Argument, "--content", content, "--data", data];
        // The first visit downloads what this player has long had.
        Time(game, EagerPlayer.AtTitle, EagerPlayer.AtHome);

        var (window, title, home) = (double.MaxValue, double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            window = Math.Min(window, Time([EmptyWindow], WindowIsThere)[0]);
            var times = Time(game, EagerPlayer.AtTitle, EagerPlayer.AtHome);
            (title, home) = (Math.Min(title, times[0]), Math.Min(home, times[1] - times[0]));
        }
        Directory.Delete(data, recursive: true);
        yield return new(
            $"start: ms until the title takes a tap, logos tapped away "
            + $"(limit: {WindowsToTitle} empty windows of {window:0} ms, and {WaitsToTitle} ms: fade out {Fade}, curtain {Curtain}, "
            + $"fade in {Fade}, id service {IdService})",
            title, window * WindowsToTitle + WaitsToTitle);
        yield return new(
            $"start: ms from that tap to the home screen (limit: {WindowsToHome} empty windows, {WaitsToHome} ms of fades and fixed waits)",
            home, window * WindowsToHome + WaitsToHome);
    }

    static string FindContent([CallerFilePath] string here = "")
    {
        var folder = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../../build/content"));
        return Directory.Exists(folder) ? folder : throw new DirectoryNotFoundException("There is no content yet: ./play builds it.");
    }

    /// <summary>Runs this program in another way, and tells after how many milliseconds it has written each of some lines.</summary>
    static double[] Time(string[] arguments, params string[] lines)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(StartBench).Assembly.Location, .. arguments]) { RedirectStandardOutput = true };
        var begin = Stopwatch.GetTimestamp();
        using var process = Process.Start(start)!;
        using var limit = new System.Threading.Timer(_ => process.Kill(), null, s_longest, Timeout.InfiniteTimeSpan);
        var times = Array.ConvertAll(lines, line =>
        {
            while (process.StandardOutput.ReadLine() is { } output)
                if (output == line) return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            throw new InvalidOperationException($"The program {arguments[0]} ended before it was {line}.");
        });
        process.Kill();
        process.WaitForExit();
        return times;
    }

    public static int ShowEmptyWindow()
    {
        Raylib.InitWindow(576, 1024, EmptyWindow);
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
        Console.WriteLine(WindowIsThere);
        Raylib.CloseWindow();
        return 0;
    }
}
