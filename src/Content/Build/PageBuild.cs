using System.Text.RegularExpressions;
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>
/// The web pages of content/pages. For their pictures they take the game's own by name or path, as in
/// <c>src="../pictures/event_top_1"</c>; links to pages that don't exist are faults.
/// </summary>
sealed partial class PageBuild(AssetCatalog assets, string sources, LineupTables lineups, Faults faults)
{
    const string Output = "cdn/Editor/html/", Pictures = "pictures/";

    public IEnumerable<MediaSource> Find()
    {
        var pictures = new HashSet<string>();
        var files = Directory.EnumerateFiles(sources, "*", SearchOption.AllDirectories);
        foreach (var file in files.Where(static file => Path.GetExtension(file) is ".html" or ".css"))
        {
            var page = lineups.FillIn(File.ReadAllText(file), fault => faults.Add(file, fault));
            foreach (var target in TargetsIn(file, page))
                if (target.StartsWith(Pictures, StringComparison.Ordinal)) pictures.Add(target);
                else if (!File.Exists(Path.Combine(sources, target))) faults.Add(file, $"there is no page \"{target}\"");
            yield return new MediaSource(Fingerprint.Of(page), [Output + NameOf(file)], copies => File.WriteAllText(copies[0], page));
        }
        foreach (var picture in pictures)
            if (assets.Find(typeof(Texture), picture[Pictures.Length..]) is { } asset)
                yield return new MediaSource(asset.Fingerprint, [Output + picture],
                    copies => File.WriteAllBytes(copies[0], asset.Build().Bytes));
            else faults.Add(sources, $"there is no picture \"{picture[Pictures.Length..]}\"");
    }

    /// <summary>What a page refers to, counted from the folder of all pages. A message to the game names a page of the news.</summary>
    IEnumerable<string> TargetsIn(string file, string page) =>
        from match in References().Matches(page)
        let folder = match.Groups["message"].Success ? Path.Combine(sources, "news") : Path.GetDirectoryName(file)!
        select NameOf(Path.Combine(folder, match.Groups["target"].Value));

    string NameOf(string file) => Path.GetRelativePath(Path.GetFullPath(sources), Path.GetFullPath(file)).Replace('\\', '/');

    /// <summary>Without whole addresses, and without the names of parts.</summary>
    [GeneratedRegex("""\b(src|href)="(?<message>message:param_notify:[^":]+:)?(?<target>[^":#]+)(#[^"]*)?["]""")]
    private static partial Regex References();
}
