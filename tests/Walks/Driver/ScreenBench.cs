using System.Globalization;

namespace Velda.Walks;

/// <summary>A walk that measures the real screen, in a window, for "./bench": HomeBench is called "home" there.</summary>
abstract class ScreenBench : Walk
{
    /// <summary>Begins a line that holds a figure's name, value and limit.</summary>
    public const string FigureMark = "figure\t";

    /// <summary>A limit that stands for the plain frame of the benchmark "draw".</summary>
    public const double PlainFrame = -1;

    public sealed override bool IsLong => true;

    /// <summary>What frames have cost the game's own thread.</summary>
    protected sealed record Cost(double[] SortedMilliseconds, long Allocated)
    {
        public double Median => Quantile(0.5);

        public double Quantile(double share) => SortedMilliseconds[(int)(share * (SortedMilliseconds.Length - 1))];
    }

    protected static void Report(string name, double value, double limit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{FigureMark}{name}\t{value}\t{limit}"));

    /// <summary>Plays frames that are really drawn.</summary>
    /// <param name="isOver">Ends them early.</param>
    protected static Cost Measure(int frames, Func<bool>? isOver = null)
    {
        var times = new List<double>(frames);
        var allocated = 0L;
        while (times.Count < frames && isOver?.Invoke() != true)
        {
            var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), ThreadClock.Milliseconds);
            Window.Step(1f / Clock.TargetFrameRate);
            times.Add(ThreadClock.Milliseconds - start);
            allocated += GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        return new([.. times.Order()], allocated);
    }
}
