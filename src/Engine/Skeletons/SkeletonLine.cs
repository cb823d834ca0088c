using System.Globalization;

namespace Velda.Engine;

/// <summary>A line of a rig or motion file, and where it stands.</summary>
public readonly record struct SkeletonLine(string Text, SourcePlace Place)
{
    /// <summary>The lines that say something, without their comments.</summary>
    public static IEnumerable<SkeletonLine> Split(string text, string file) => text.Split('\n')
        .Select((line, index) => new SkeletonLine(line.Split('#')[0].Trim(), new(file, index + 1)))
        .Where(static line => line.Text.Length > 0);

    public string[] Words => Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public SceneFileException Fault(string message) => new(Place, message);

    /// <summary>What stands before a colon, and the clauses after it.</summary>
    internal (SkeletonLine Head, SkeletonLine[] Clauses) Cut()
    {
        var (place, halves) = (Place, Text.Split(':'));
        if (halves.Length != 2) throw Fault("one colon expected");
        var clauses = halves[1].Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return (new(halves[0], place), [.. clauses.Select(clause => new SkeletonLine(clause, place))]);
    }

    internal float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : throw Fault($"\"{word}\" is no number");
}
