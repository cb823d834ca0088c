using System.Text;
using MasterCreator;

namespace Velda;

/// <summary>The form of script files, and the sums that their commands share.</summary>
public static class CommandUtils
{
    public const string EndOfLine = "#EOL\r\n";

    /// <summary>Between the rows of a text.</summary>
    public const string EndOfRow = "\r\n";
    public const string Separator = "|";

    /// <summary>Stands for a field that is left out.</summary>
    public const string Null = "NULL";

    public static byte[] Pack(IEnumerable<string> lines) =>
        MasterFile.Pack(Encoding.UTF8.GetBytes(string.Concat(lines.Select(static line => line + EndOfLine))));

    public static string[] Unpack(byte[] file) => CreateCommands(Encoding.UTF8.GetString(MasterFile.Unpack(file)), EndOfLine);

    /// <summary>Loads the lines of a script for as long as its owner lives. One that isn't in its bundle has none.</summary>
    public static void Load(string path, SceneComponent owner, Action<string[]> onLoaded) => Loader.Load<byte[]>(path, file =>
    {
        if (file == null) Log.Warning($"There is no script {path}");
        onLoaded(file == null ? [] : Unpack(file));
    }).AddTo(owner);

    public static string[] CreateCommands(string script, params string[] delimiters) =>
        script.Split(delimiters, StringSplitOptions.RemoveEmptyEntries);

    public static float CalculateVibrationFactor(float roundTripTime, float elapsedTime) =>
        MathF.Sin(elapsedTime / roundTripTime * MathF.Tau);

    /// <summary>Three tenths are three periods of a tenth, though floats make them a little less.</summary>
    public static float WholePeriods(float seconds, float period) => MathF.Floor(seconds / period + 0.001f) * period;
}
