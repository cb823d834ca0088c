using Velda.Content.Movies;
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>The films that are written in content/movies; those in its folder "app" ship with the application.</summary>
/// <param name="code">The folder of all code that a film is made with: it is as old as that.</param>
sealed class MovieBuild(AssetCatalog assets, string sources, string sounds, string code)
{
    public IEnumerable<MediaSource> Find()
    {
        var made = Fingerprint.Of(
            Fingerprint.OfFolder(Path.Combine(code, "Movies"), "*.cs"), Fingerprint.OfFolder(Path.Combine(code, "Sound"), "*.cs"), Fingerprint.OfFolder(sounds, "*.score"));
        foreach (var file in Directory.EnumerateFiles(sources, "*.movie", SearchOption.AllDirectories))
        {
            var place = Path.GetFileName(Path.GetDirectoryName(file)) == "app" ? "app" : "cdn";
            var pictures = File.ReadLines(file).Select(line => line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
                .Where(words => words is ["picture", _, _, ..]).Select(words => assets.Find(typeof(Texture), words[2])?.Fingerprint ?? "");
            yield return new MediaSource(
                Fingerprint.Of([made, Fingerprint.OfFile(file), .. pictures]), [$"{place}/Movie/{Path.GetFileNameWithoutExtension(file)}.usm"],
                files => MovieReader.Read(file, OpenPicture, sounds).Save(files[0]))
            { IsLong = true };
        }
    }

    byte[] OpenPicture(string name) =>
        assets.Find(typeof(Texture), name)?.Build().Bytes ?? throw new FormatException($"There is no picture \"{name}\"");
}
