using System.Diagnostics;
using System.Globalization;

namespace Velda.Walks;

/// <summary>A walk that measures the real screen, in a window, for "./bench": HomeBench is called "home" there.</summary>
abstract class ScreenBench : Walk
{
    /// <summary>Begins a line that holds a figure's name, value and limit.</summary>
    public const string FigureMark = "figure\t";

    /// <summary>A limit that stands for what the plain frame of the benchmark "draw" costs its thread.</summary>
    public const double PlainFrame = -1;

    /// <summary>In frames.</summary>
    protected const int Second = 30;

    public sealed override bool IsLong => true;

    /// <summary>What frames have cost.</summary>
    /// <param name="OfThread">Sorted milliseconds of processor time of the game's own thread; others may paint.</param>
    /// <param name="OnClock">Sorted milliseconds that passed meanwhile.</param>
    protected sealed record Cost(double[] OfThread, double[] OnClock, long Allocated)
    {
        public double Median => At(OfThread, 0.5);

        public static double At(double[] sorted, double share) => sorted[(int)(share * (sorted.Length - 1))];
    }

    protected static void Report(string name, double value, double limit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{FigureMark}{name}\t{value}\t{limit}"));

    /// <summary>The limit is for the thread's time, which a busy machine disturbs least.</summary>
    /// <param name="share">How many of the frames are to keep it.</param>
    protected static void ReportFrame(string name, Cost cost, double limit, double share = 0.5) => Report(
        string.Create(CultureInfo.InvariantCulture, $"{name}, ms of the game's thread ({Cost.At(cost.OnClock, share):0.0} on the clock)"),
        Cost.At(cost.OfThread, share), limit);

    /// <summary>What a steady second costs: one with a new line of talk, or the next banner, is none, but most have neither.</summary>
    protected static Cost MeasureSeconds(int count)
    {
        var seconds = Enumerable.Range(0, count).Select(_ => Measure(Second)).ToList();
        return new([.. seconds.Select(cost => cost.Median).Order()], [.. seconds.Select(cost => Cost.At(cost.OnClock, 0.5)).Order()],
            seconds.Select(cost => cost.Allocated).Order().ElementAt(count / 2));
    }

    /// <summary>Plays frames that are really drawn.</summary>
    /// <param name="isOver">Ends them early.</param>
    protected static Cost Measure(int frames, Func<bool>? isOver = null)
    {
        List<double> ofThread = new(frames), onClock = new(frames);
        var allocated = 0L;
        while (ofThread.Count < frames && isOver?.Invoke() != true)
        {
            var (bytes, start, begin) = (GC.GetAllocatedBytesForCurrentThread(), ThreadClock.Milliseconds, Stopwatch.GetTimestamp());
            Window.Step(1f / Clock.TargetFrameRate);
            ofThread.Add(ThreadClock.Milliseconds - start);
            onClock.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
            allocated += GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        return new([.. ofThread.Order()], [.. onClock.Order()], allocated);
    }
}
