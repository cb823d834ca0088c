using Velda.Engine;

namespace Velda.Content.Skeletons;

/// <summary>The rigs and motions below content/figures.</summary>
/// <param name="sources">The folder "content".</param>
public sealed class FigureFiles(string sources)
{
    const int DeepestInclude = 8;

    public string PathOf(string file) => Path.Combine(sources, "figures", file);

    /// <summary>A figure's lines, with those of the files that it includes in their places.</summary>
    public IEnumerable<SkeletonLine> LinesOf(string file) => LinesOf(file, depth: 0);

    IEnumerable<SkeletonLine> LinesOf(string file, int depth) =>
        SkeletonLine.Split(File.ReadAllText(PathOf(file)), PathOf(file)).SelectMany(line => line.Words switch
        {
            ["include", var other] when !File.Exists(PathOf(other)) => throw line.Fault($"there is no file \"{other}\""),
            ["include", _] when depth > DeepestInclude => throw line.Fault("the files include each other"),
            ["include", var other] => LinesOf(other, depth + 1),
            _ => [line],
        });
}
