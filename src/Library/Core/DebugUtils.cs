using System.Diagnostics;
using System.Runtime.CompilerServices;
using Velda.Engine;
using Level = DvkLibrary.Debugger.LOG_TYPE;

namespace DvkLibrary;

/// <summary>
/// Log lines and assertions of debug builds; other builds leave the calls out. The forms with a condition write when
/// it does not hold.
/// </summary>
public static partial class DebugUtils
{
    static bool mEnabled = true;

    [Conditional("DEBUG")]
    public static void SetEnable(bool enabled) => mEnabled = enabled;

    /// <summary>Stops in the debugger, if one is attached.</summary>
    [Conditional("DEBUG")]
    public static void Break()
    {
        if (System.Diagnostics.Debugger.IsAttached) System.Diagnostics.Debugger.Break();
    }

    [Conditional("DEBUG")]
    [RepeatFor("Log NORMAL", "Warning WARNING", "Error ERROR")]
    public static void Log(object? message) => Write(false, Level.NORMAL, message, null);

    // Before the form with arguments, which would take the object as one.
    [OverloadResolutionPriority(1)]
    [Conditional("DEBUG")]
    [RepeatFor("Log NORMAL", "Warning WARNING", "Error ERROR")]
    public static void Log(object? message, SceneObject? context) => Write(false, Level.NORMAL, message, context);

    [Conditional("DEBUG")]
    [RepeatFor("Log NORMAL", "Warning WARNING", "Error ERROR")]
    public static void Log(string format, params object?[] args) => Write(false, Level.NORMAL, Text(false, format, args), null);

    [Conditional("DEBUG")]
    [RepeatFor("Log NORMAL", "Warning WARNING", "Error ERROR")]
    public static void Log(bool condition, object? message) => Write(condition, Level.NORMAL, message, null);

    [OverloadResolutionPriority(1)]
    [Conditional("DEBUG")]
    [RepeatFor("Log NORMAL", "Warning WARNING", "Error ERROR")]
    public static void Log(bool condition, object? message, SceneObject? context) => Write(condition, Level.NORMAL, message, context);

    [Conditional("DEBUG")]
    [RepeatFor("Log NORMAL", "Warning WARNING", "Error ERROR")]
    public static void Log(bool condition, string format, params object?[] args) =>
        Write(condition, Level.NORMAL, Text(condition, format, args), null);

    [Conditional("DEBUG")]
    public static void Assert(object? message) => Assert(false, message);

    [Conditional("DEBUG")]
    public static void Assert(bool condition, object? message = null)
    {
        if (mEnabled && !condition) throw message is null ? new Exception() : new Exception(message.ToString());
    }

    [Conditional("DEBUG")]
    public static void Assert(bool condition, string format, params object?[] args) =>
        Assert(condition, (object?)Text(condition, format, args));

    // A text alone may hold braces, and what isn't written needs no text.
    static string? Text(bool condition, string format, object?[] args) =>
        condition ? null : args.Length == 0 ? format : format.FormatWith(args);

    static void Write(bool condition, Level level, object? message, SceneObject? context)
    {
        if (mEnabled && !condition) Debugger.SwitchLog(message?.ToString() ?? "", context, level);
    }
}
