/*
 * Reads the source of the screens as text and fails if screens use each other's types in a circle.
 * Each folder directly under Screens is one screen. The test collects which screen declares which
 * type, lists every use of another screen's type, and strips away the uses that can't be part of a
 * circle until nothing changes. What remains is printed by the failing assertion.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>That nothing below the screens knows one, the project GameWithoutScreens makes sure of.</summary>
public sealed partial class DirectionTests
{
    /// <summary>A judgment is fought with the race's parts, and the race hands over to it.</summary>
    static readonly (string, string) s_handover = ("Race", "Judgment");

    [Fact]
    public void ScreensKnowEachOtherInOneDirection()
    {
        var files = Directory.EnumerateFiles(Screens(), "*.cs", SearchOption.AllDirectories)
            .Select(file => (Screen: Path.GetRelativePath(Screens(), file).Split(Path.DirectorySeparatorChar)[0],
                Code: Asides().Replace(File.ReadAllText(file), "")))
            .ToList();
        // A partial type counts once per screen, while a name declared in two screens has two
        // owners and is skipped below, as its user can't be told from the text.
        var owners = files.SelectMany(file => Captures(Types(), file.Code).Select(type => (type, file.Screen))).Distinct()
            .ToLookup(owned => owned.type, owned => owned.Screen);
        var namespaces = string.Join('|', files.SelectMany(file => Captures(Namespaces(), file.Code)).Distinct());
        // A namespace before a type is blanked first, because Names passes over a word that
        // follows a dot.
        var uses = files
            .SelectMany(file => Captures(Names(), Regex.Replace(file.Code, $@"\b(?:{namespaces})\.(?=[A-Z])", " "))
                .Where(name => owners[name].Count() == 1 && !owners[name].Contains(file.Screen))
                .Select(name => (From: file.Screen, To: owners[name].Single(), Name: name)))
            .Distinct().Where(use => (use.From, use.To) != s_handover).ToList();

        // Without this a wrong folder or a broken pattern would find no uses, and the test would
        // pass on nothing.
        Assert.Contains(("Judgment", "Race", "RaceManager"), uses);
        // Who knows nobody any more, or is known by nobody, is in no circle.
        for (var before = 0; before != uses.Count;)
        {
            before = uses.Count;
            // With A using B and B using C, both uses go at once: nobody uses A, and C uses
            // nobody. With A and B using each other, both stay.
            uses = [.. uses.Where(use => uses.Exists(other => other.From == use.To) && uses.Exists(other => other.To == use.From))];
        }
        Assert.Empty(uses);
    }

    static IEnumerable<string> Captures(Regex pattern, string code) => pattern.Matches(code).Select(match => match.Groups[1].Value);

    /// <summary>
    /// The path is resolved against this source file, so the first step up only removes the file's
    /// name.
    /// </summary>
    static string Screens([CallerFilePath] string here = "") => Path.GetFullPath("../../../src/Game/Screens", here);

    /// <summary>
    /// Strings are matched along with comments so that two slashes inside a string don't start a
    /// comment. The {1} keeps the pattern's last quote apart from the closing quotes.
    /// </summary>
    [GeneratedRegex("""//.*|"(?:[^"\\\n]|\\.)*"{1}""")]
    private static partial Regex Asides();

    /// <summary>
    /// Anchored at the line's start, so indented nested types aren't counted.
    /// </summary>
    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|record|enum|interface) ([A-Z]\w*)", RegexOptions.Multiline)]
    private static partial Regex Types();

    [GeneratedRegex(@"^namespace (?:\w+\.)*(\w+);", RegexOptions.Multiline)]
    private static partial Regex Namespaces();

    /// <summary>Whole words that are no members.</summary>
    [GeneratedRegex(@"(?<![.\w])([A-Z]\w*)")]
    private static partial Regex Names();
}
