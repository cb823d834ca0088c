using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Xunit;

namespace Velda.Game.Tests;

public sealed partial class DirectionTests
{
    [Fact]
    public void NothingBelowTheScreensKnowsOne()
    {
        var files = Directory.EnumerateFiles(GameFolder(), "*.cs", SearchOption.AllDirectories)
            .Select(file => (Path: Path.GetRelativePath(GameFolder(), file), Code: Asides().Replace(File.ReadAllText(file), "")))
            .ToLookup(file => file.Path.Split(Path.DirectorySeparatorChar)[0]);
        var below = files.Where(folder => folder.Key is not ("Screens" or "Checks" or "obj")).SelectMany(folder => folder).ToList();
        var screens = files["Screens"].SelectMany(file => Captures(Types(), file.Code))
            .Except(below.SelectMany(file => Captures(AnyTypes(), file.Code))).ToHashSet();

        Assert.NotEmpty(screens);
        Assert.Empty(below.SelectMany(file =>
            Captures(UsedTypes(), file.Code).Where(screens.Contains).Distinct().Select(type => $"{file.Path}: {type}")));
    }

    static IEnumerable<string> Captures(Regex pattern, string code) => pattern.Matches(code).Select(match => match.Groups[1].Value);

    static string GameFolder([CallerFilePath] string here = "") => Path.GetFullPath("../../../src/Game", here);

    [GeneratedRegex("""//.*|"(?:[^"\\\n]|\\.)*"{1}""")]
    private static partial Regex Asides();

    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|record|enum|interface) ([A-Z]\w*)", RegexOptions.Multiline)]
    private static partial Regex Types();

    [GeneratedRegex(@"\b(?:class|struct|record|enum|interface) ([A-Z]\w*)")]
    private static partial Regex AnyTypes();

    /// <summary>Names that stand where a type does: before a member, a variable or the end of type arguments.</summary>
    [GeneratedRegex(@"(?<![.\w])([A-Z]\w*)(?=\.\w|\??(?:\[\])? \w|>)")]
    private static partial Regex UsedTypes();
}
