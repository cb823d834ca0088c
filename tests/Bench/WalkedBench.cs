/*
 * Turns a walk into a benchmark: Measure plays it, collects the lines it reports and reads the
 * figures from those that start with FigureMark.
 */
using Velda.Walks;

namespace Velda.Bench;

/// <summary>Measures a real screen: a <see cref="ScreenBench"/> walks there, in a process of its own.</summary>
sealed class WalkedBench(Type walk) : Benchmark
{
    public static IEnumerable<Benchmark> All =>
        WalkRunner.All.Where(walk => walk.IsSubclassOf(typeof(ScreenBench))).Select(walk => new WalkedBench(walk));

    public override string Name => NameOf(walk);

    public override IEnumerable<Figure> Measure()
    {
        var lines = new List<string>();
        if (!WalkRunner.Play(walk, Sights.All, lines.Add)) throw new InvalidOperationException(string.Join('\n', lines));
        // The cells after the mark are name, value and limit, split by tabs; a limit equal to
        // PlainFrame is replaced by DrawBench.PlainFrameOfThread.
        return
            from line in lines
            where line.StartsWith(ScreenBench.FigureMark)
            let cells = line.Split('\t')
            let limit = double.Parse(cells[3])
            select new Figure(cells[1], double.Parse(cells[2]), limit == ScreenBench.PlainFrame ? DrawBench.PlainFrameOfThread : limit);
    }
}
