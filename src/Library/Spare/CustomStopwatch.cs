using System.Diagnostics;
using System.Text;

namespace DvkLibrary;

/// <summary>A stopwatch that writes its times into a log, between the notes that it is given.</summary>
public sealed class CustomStopwatch
{
    readonly Stopwatch mStopwatch = new();

    public StringBuilder Log { get; } = new();

    public void Start() => mStopwatch.Restart();

    public void Stop()
    {
        mStopwatch.Stop();
        AddLog($"経過時間：{mStopwatch.Elapsed} (hh:mm:ss)");
    }

    public void AddLog(string? text)
    {
        if (!string.IsNullOrWhiteSpace(text)) Log.AppendLine(text);
    }
}
