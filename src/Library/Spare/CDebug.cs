/*
 * Forwards messages and collection dumps to DvkLibrary.Debugger. Log and Button go through Write,
 * which puts the tag before the message, while the collection methods call the debugger directly.
 * Where the calling code is built without DEBUG, the evaluation of the arguments vanishes along
 * with the call, so an argument must not do work that the program relies on.
 */
using System.Diagnostics;
using DvkLibrary;
using Velda.Engine;
using Level = DvkLibrary.Debugger.LOG_TYPE;

/// <summary>Log lines of debug builds, tagged by what they are about; other builds leave the calls out.</summary>
public static partial class CDebug
{
    [Conditional("DEBUG")]
    [RepeatFor("Log NORMAL", "LogWarning WARNING", "LogError ERROR")]
    public static void Log(object? message, SceneObject? context = null) => Write("", message, context, Level.NORMAL);

    [Conditional("DEBUG")]
    [RepeatFor("Button BUTTON", "Script SCRIPT", "Server SERVER", "Recv RECV", "Temp TEMP")]
    public static void Button(object? message, SceneObject? context = null) => Write("[BUTTON]", message, context, Level.NORMAL);

    [Conditional("DEBUG")]
    public static void Break() => DebugUtils.Break();

    /// <summary>
    /// Debugger is written with its namespace because System.Diagnostics, imported above, has a
    /// type of that name too.
    /// </summary>
    [Conditional("DEBUG")]
    public static void Array<T>(T[] array, SceneObject? context = null) => DvkLibrary.Debugger.Array(array, context);

    [Conditional("DEBUG")]
    public static void Array2D<T>(T[,] array, SceneObject? context = null) => DvkLibrary.Debugger.Array2D(array, context);

    [Conditional("DEBUG")]
    public static void Array3D<T>(T[,,] array, SceneObject? context = null) => DvkLibrary.Debugger.Array3D(array, context);

    [Conditional("DEBUG")]
    public static void List<T>(IList<T> list, SceneObject? context = null) => DvkLibrary.Debugger.List(list, context);

    [Conditional("DEBUG")]
    public static void Dictionary<TKey, TValue>(IDictionary<TKey, TValue> dictionary, SceneObject? context = null) =>
        DvkLibrary.Debugger.Dictionary(dictionary, context);

    /// <summary>
    /// A null message adds nothing, so the line is then the tag alone.
    /// </summary>
    static void Write(string tag, object? message, SceneObject? context, Level level) =>
        DvkLibrary.Debugger.SwitchLog(tag + message, context, level);
}
