using System.Diagnostics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Velda.Bench;

/// <summary>From the start of the process to the game's first picture, beside the same for a program with an empty window.</summary>
sealed class StartBench : Benchmark
{
    /// <summary>The argument that makes this program the one with the empty window.</summary>
    public const string EmptyWindow = "empty-window";
    const string FirstPicture = "scene Startup ready";
    const int Rounds = 5;
    const double MostOfEmpty = 3;

    public override IEnumerable<Figure> Measure()
    {
        var content = FindContent();
        var data = Directory.CreateTempSubdirectory("velda-bench-");
        var best = Best(
            Rounds,
            () => RunUntil("ready", "Velda.Bench.dll", EmptyWindow),
            () => RunUntil(FirstPicture, "Velda.App.dll", "--trace", "--content", content, "--data", data.FullName));
        data.Delete(recursive: true);
        yield return new("start: times as long as an empty window", best[1] / best[0], MostOfEmpty);
    }

    static string FindContent([CallerFilePath] string here = "")
    {
        var folder = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../../build/content"));
        return Directory.Exists(folder) ? folder : throw new DirectoryNotFoundException("There is no content yet: ./play builds it.");
    }

    static void RunUntil(string line, string program, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, program), .. arguments]) { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        while (process.StandardOutput.ReadLine() is { } output && output != line) { }
        if (process.HasExited && process.ExitCode != 0) throw new InvalidOperationException($"{program} failed.");
        process.Kill();
        process.WaitForExit();
    }

    public static int ShowEmptyWindow()
    {
        Raylib.InitWindow(576, 1024, EmptyWindow);
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
        Console.WriteLine("ready");
        Raylib.CloseWindow();
        return 0;
    }
}
