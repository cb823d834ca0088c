namespace Velda;

public sealed partial class AssetbundleBuildMst
{
    /// <summary>
    /// The folder that the first fitting rule, such as "A/B/*/", makes one bundle of; null when the path doesn't lie in one.
    /// Whoever writes bundles and whoever asks for them must agree on this.
    /// </summary>
    public static string? Collect(IEnumerable<string> rules, string path)
    {
        var segments = path.Split('/');
        foreach (var rule in rules)
        {
            var star = Array.IndexOf(rule.Split('/'), "*");
            if (star < 0 || star >= segments.Length - 1 || Path.HasExtension(segments[star])) continue;
            var folder = rule.Replace("*", segments[star]);
            if (path.Contains(folder, StringComparison.Ordinal)) return folder[..^1];
        }
        return null;
    }
}
