/*
 * Maps the words of the command line to the tools that build the content, draw sheets, cut lessons
 * or write sounds. Run handles "build" itself, because only its result decides the exit code, and
 * looks up the rest in All by their first two words.
 */
using Velda.Content.Art.Characters;
using Velda.Content.Art.Interface;
using Velda.Content.Art.Screens.Lessons;
using Velda.Content.Build;
using Velda.Content.Skeletons;
using Velda.Content.Sounds;

namespace Velda.Content;

/// <summary>The commands of the content tool.</summary>
public static class Commands
{
    /// <summary>
    /// Keys are two words with one space between, just as Run joins them. Each action gets the
    /// arguments after those two, with the file to write first.
    /// </summary>
    static readonly Dictionary<string, Action<string[]>> All = new()
    {
        ["sheet interface"] = arguments => InterfaceSheets.Draw(arguments[0], arguments.ElementAtOrDefault(1) ?? ""),
        ["sheet characters"] = arguments => CharacterSheet.Draw(arguments[0], arguments[1..]),
        ["sheet models"] = arguments => ModelSheet.Draw(arguments[0], arguments[1..]),
        ["sheet motions"] = arguments => MotionStrips.DrawFigures(arguments[0], arguments[1..]),
        ["sheet effects"] = arguments => MotionStrips.DrawEffects(arguments[0], arguments[1..]),
        ["cut lessons"] = arguments => LessonCutter.Cut(arguments[0], arguments[1], arguments[2..]),
        ["hear cue"] = arguments => WaveFile.Write(arguments[0], arguments.ElementAtOrDefault(1) ?? "content/sounds"),
    };

    public static int Run(string[] arguments)
    {
        // Among the pool's own threads: a drawing that others wait for must find one for its parts.
        if (arguments is ["build", var sources, var output])
            return System.Threading.Tasks.Task.Run(new ContentBuild(sources, output).Run).Result ? 0 : 1;
        var name = string.Join(' ', arguments.Take(2));
        // More than two arguments means that arguments[0] exists for the action: "sheet models
        // out.png a" runs "sheet models" with "out.png" and "a".
        if (arguments.Length > 2 && All.TryGetValue(name, out var command))
        {
            command(arguments[2..]);
            return 0;
        }
        // A "build" with too few or too many words also ends up here, as All has no such key.
        Console.Error.WriteLine($"Commands: build SOURCES OUTPUT; {string.Join(", ", All.Keys)}, each followed by the file to write.");
        return 1;
    }
}
