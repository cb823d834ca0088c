using System.Diagnostics;

namespace Velda.Engine;

public enum LogKind
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Info = 3,
    Exception = 4,
}

public sealed record LogEntry(LogKind Kind, string Text, string Stack, SceneObject? Source);

/// <summary>The one log. Errors and exceptions reach <see cref="Written"/> on the main thread, whatever thread they came from.</summary>
public static class Log
{
    public static event Action<LogEntry>? Written;

    /// <summary>Switches off everything but uncaught exceptions.</summary>
    public static bool IsEnabled { get; set; } = true;

    /// <summary>Warnings tell where they come from, as errors always do.</summary>
    public static bool TracesWarnings { get; set; }

    public static void Info(string text, SceneObject? source = null) => Write(LogKind.Info, text, source);
    public static void Warning(string text, SceneObject? source = null) => Write(LogKind.Warning, text, source);
    public static void Error(string text, SceneObject? source = null) => Write(LogKind.Error, text, source);

    public static void Exception(Exception exception, SceneObject? source = null) =>
        Publish(new LogEntry(LogKind.Exception, $"{exception.GetType().Name}: {exception.Message}", exception.StackTrace ?? "", source));

    /// <summary>A fault of which whoever is concerned hears in another way. It is written down in any case.</summary>
    public static void Handled(Exception fault) =>
        Publish(new LogEntry(LogKind.Warning, $"{fault.GetType().Name}: {fault.Message}\n{fault.StackTrace}", "", null));

    static void Write(LogKind kind, string text, SceneObject? source)
    {
        if (!IsEnabled) return;
        var isTraced = kind == LogKind.Error || kind == LogKind.Warning && TracesWarnings;
        var stack = isTraced ? new StackTrace(2, fNeedFileInfo: true).ToString() : "";
        Publish(new LogEntry(kind, text, stack, source));
    }

    static void Publish(LogEntry entry)
    {
        Console.Error.WriteLine(
            entry.Kind == LogKind.Exception ? $"{entry.Kind}: {entry.Text}\n{entry.Stack}" : $"{entry.Kind}: {entry.Text}");
        if (MainThread.IsCurrent) Written?.Invoke(entry);
        else MainThread.Post(() => Written?.Invoke(entry));
    }
}
