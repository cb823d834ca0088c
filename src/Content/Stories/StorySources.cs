using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Stories;

/// <summary>A script that was read from its source.</summary>
/// <param name="Asset">The path under which the game asks for it.</param>
public sealed record Script(string File, string Asset, Vocabulary Vocabulary, List<ScriptLine> Lines);

/// <summary>The scripts in content/stories. A story's folder is its category.</summary>
public static class StorySources
{
    /// <param name="content">The folder "content".</param>
    public static IEnumerable<Script> Read(string content)
    {
        var folder = Path.Combine(content, "stories");
        if (!Directory.Exists(folder)) yield break;
        var reader = new StoryReader(folder);
        foreach (var file in Directory.EnumerateFiles(folder, "*.story", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            yield return Read(file, ScriptPaths.Of(Path.GetRelativePath(folder, file)), Vocabulary.Story);
        yield return Read(Path.Combine(folder, "staff.roll"), ScriptPaths.STAFF_ROLL_PATH, Vocabulary.StaffRoll);

        Script Read(string file, string asset, Vocabulary vocabulary) =>
            new(file, asset, vocabulary, reader.Read(File.ReadLines(file), vocabulary));
    }

    /// <param name="cipher">The fingerprint of the key with which they are packed.</param>
    public static IEnumerable<AssetSource> Find(string content, string cipher) =>
        from script in Read(content)
        let lines = script.Lines.ConvertAll(line => line.ToString())
        select new AssetSource(script.Asset, AssetKind.Bytes, Fingerprint.Of([cipher, .. lines]),
            script.File, () => new(CommandUtils.Pack(lines)));
}
