/*
 * Runs the benchmarks, or plays one of two roles in which StartBench starts this same program: an
 * empty window or an eager player. In a benchmark run, names are checked before anything is
 * measured. The exit code is then 2 for an unknown name, 1 when a figure exceeds its limit and 0
 * otherwise.
 */
using System.Globalization;
using Velda.Bench;

if (args is [StartBench.EmptyWindow]) return StartBench.ShowEmptyWindow();
if (args is [EagerPlayer.Argument, .. var options]) return EagerPlayer.Play(options);

// Prints a line for each figure, of all benchmarks or of those named, and fails when one is over its limit.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// WalkedBench is left out here because its constructor needs a walk, which CreateInstance is not
// given; WalkedBench.All adds those.
var benchmarks = typeof(Benchmark).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && type != typeof(WalkedBench))
    .Select(type => (Benchmark)Activator.CreateInstance(type)!)
    .Concat(WalkedBench.All)
    .OrderBy(benchmark => benchmark.Name)
    .ToList();
if (args.Except(benchmarks.Select(benchmark => benchmark.Name)).ToList() is { Count: > 0 } unknown)
{
    Console.Error.WriteLine($"There is no benchmark {string.Join(", ", unknown)}. There are: "
        + string.Join(", ", benchmarks.Select(benchmark => benchmark.Name)));
    return 2;
}
var isOver = false;
foreach (var benchmark in benchmarks.Where(benchmark => args.Length == 0 || args.Contains(benchmark.Name)))
    foreach (var figure in benchmark.Measure())
    {
        Console.WriteLine($"{figure.Name}: {figure.Value:0.###} (limit {figure.Limit:0.###})");
        // A figure equal to its limit passes, so a limit of 0 bytes can be met.
        isOver |= figure.Value > figure.Limit;
    }
return isOver ? 1 : 0;
