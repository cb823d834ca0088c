/*
 * Builds the content into an empty temporary folder and counts the processor time, then compares
 * starting through ./play with starting the built program directly. Both starts take turns and run
 * until the trace announces the title; the best time of the direct one sets the limit.
 */
using System.Diagnostics;

namespace Velda.Bench;

/// <summary>What the first start costs, and what "./play" adds to every later one.</summary>
sealed class ContentBench : Benchmark
{
    const double FirstBuildSeconds = 660;

    public override IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("velda-bench-").FullName;
        var build = $"XDG_DATA_HOME={folder} dotnet src/Content/bin/Release/net10.0/Velda.Content.dll build content {folder}/content";
        // Only the line of time itself gets through, user and system seconds: "300.5 20.25" sums
        // to 320.75.
        var times = Shell($"TIMEFORMAT='%U %S'; {{ time {build} >/dev/null 2>&1; }} 2>&1", until: null).Split(' ');
        yield return new("content: processor seconds of a first build", times.Sum(double.Parse), FirstBuildSeconds);

        var options = $"--trace --data {folder}/data";
        // With exec the command takes the place of bash, so that Kill reaches it and not a shell
        // around it.
        string[] starts = [$"exec ./play {options}", $"exec dotnet build/app/Velda.App.dll {options}"];
        var toTitle = Best(3, [.. starts.Select(start => (Action)(() => Shell(start, until: "scene Title ready")))]);
        Directory.Delete(folder, recursive: true);
        yield return new("content: ms from ./play to the title, nothing changed (limit: 1.5 times the built program)",
            toTitle[0], 1.5 * toTitle[1]);
    }

    /// <summary>The last line that a command writes; it is ended when that is the awaited one.</summary>
    static string Shell(string command, string? until)
    {
        using var process =
            Process.Start(new ProcessStartInfo("bash", ["-c", command]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // Errors are drained in the background, since a full pipe would block the command.
        process.BeginErrorReadLine();
        var last = "";
        while (last != until && process.StandardOutput.ReadLine() is { } line) last = line;
        if (last == until) process.Kill();
        process.WaitForExit();
        // The exit code counts only when no line was awaited: a killed process can't end with 0.
        return last == until || until == null && process.ExitCode == 0
            ? last
            : throw new InvalidOperationException($"\"{command}\" failed.");
    }
}
