/*
 * Turns each movie script below the folder into a media source that MovieReader writes as a .usm
 * file. The fingerprint covers the reader's code, the script, and the pictures and scores its
 * lines name, so a change in any of these makes the film anew.
 */
using Velda.Content.Movies;
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>The films that are written in content/movies; those in its folder "app" ship with the application.</summary>
sealed class MovieBuild(AssetCatalog assets, string sources, string sounds, CodePrints code)
{
    public IEnumerable<MediaSource> Find()
    {
        foreach (var file in Directory.EnumerateFiles(sources, "*.movie", SearchOption.AllDirectories))
        {
            // Only the nearest folder counts: app/a.movie ships, app/b/a.movie is downloaded.
            // Folders are dropped from the output path, so names must be unique within each place.
            var place = Path.GetFileName(Path.GetDirectoryName(file)) == "app" ? "app" : "cdn";
            var parts = File.ReadLines(file)
                .Select(line => FingerprintOf(line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)));
            yield return new MediaSource(
                Fingerprint.Of([code.Of(nameof(MovieReader)), Fingerprint.OfFile(file), .. parts]),
                [$"{place}/Movie/{Path.GetFileNameWithoutExtension(file)}.usm"],
                files => MovieReader.Read(file, OpenPicture, sounds).Save(files[0]))
            { IsLong = true, IsKept = true };
        }
    }

    /// <summary>Of what a line takes from elsewhere.</summary>
    string FingerprintOf(string[] words) => words switch
    {
        ["picture", _, var name, ..] => assets.Find(typeof(Texture), name)?.Fingerprint ?? "",
        ["sound", var piece, ..] => Fingerprint.OfFolder(sounds, piece + ".score"),
        _ => "",
    };

    /// <summary>
    /// Runs only while a film is written. MediaFiles catches the FormatException and lists it as a
    /// fault.
    /// </summary>
    byte[] OpenPicture(string name) =>
        assets.Find(typeof(Texture), name)?.Build().Bytes ?? throw new FormatException($"There is no picture \"{name}\"");
}
