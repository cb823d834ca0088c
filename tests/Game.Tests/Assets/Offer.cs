/*
 * Builds the download folder that a test server offers. AddBundle and AddSound only collect bytes
 * in memory; Publish writes them out together with the manifest, the size listing and the sound
 * index that describe them. Withdraw then deletes bundle files but leaves these descriptions
 * alone, so clients still hear of a bundle they can no longer fetch.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Velda.Engine;

namespace Velda.Game.Tests;

/// <summary>What a server has for download, as a test wants it: bundles of one text each, and sounds.</summary>
/// <param name="folder">Laid out as the content build does it.</param>
sealed class Offer(string folder)
{
    readonly Dictionary<string, byte[]> m_bundles = [];
    readonly Dictionary<string, byte[]> m_sounds = [];

    string Bundles => Path.Combine(folder, "cdn", "Android");

    public string FileOf(string bundle) => Path.Combine(Bundles, bundle);

    public void AddBundle(string name, string text)
    {
        using var stream = new MemoryStream();
        Bundle.Write(stream, [new BundleContent("text", AssetKind.Bytes, Encoding.UTF8.GetBytes(text), IsPacked: false)]);
        // The same name replaces the earlier bundle, which is how a test changes a picture before
        // publishing again.
        m_bundles[name] = stream.ToArray();
    }

    public void AddSound(string name, string text) => m_sounds[name] = Encoding.UTF8.GetBytes(text);

    /// <summary>
    /// Brings back withdrawn files, as it writes all collected bundles. Files of an earlier offer
    /// stay on the disk but are no longer listed, so an empty offer leaves nothing to download.
    /// </summary>
    public void Publish()
    {
        var manifest = new BundleManifest();
        var listing = new StringBuilder();
        foreach (var (name, bytes) in m_bundles)
        {
            // Manifest, listing and file have to agree, so hash and length are taken from the very
            // bytes written below. The listing shows the hash as 32 hexadecimal digits.
            var hash = BundleCache.HashOf(bytes);
            manifest.Add(new BundleManifest.Entry(name, hash, "", []));
            listing.Append($"{name}:{bytes.Length}:False:0:{hash:x32}:1\n");
            Write(FileOf(name), bytes);
        }
        using var stream = new MemoryStream();
        Bundle.Write(stream, [new BundleContent("AssetBundleManifest", AssetKind.Bytes, manifest.ToBytes())]);
        Write(FileOf("Android"), stream.ToArray());
        Write(FileOf("AssetBundleFileSize.txt"), Encoding.UTF8.GetBytes($"{listing}"));

        var media = m_sounds.ToDictionary(static sound => sound.Key, static sound => new
        {
            Files = new[]
            {
                new { Path = $"cdn/Sounds/Android/{sound.Key}.acb", Size = sound.Value.Length,
                    Md5 = Convert.ToHexStringLower(MD5.HashData(sound.Value)) }
            },
        });
        Write(Path.Combine(folder, "media.json"), JsonSerializer.SerializeToUtf8Bytes(media));
        foreach (var (name, bytes) in m_sounds) Write(Path.Combine(folder, "cdn", "Sounds", "Android", name + ".acb"), bytes);
    }

    /// <summary>Takes bundles off the server, so that nobody fetches them unnoticed.</summary>
    public void Withdraw(IEnumerable<string> bundles)
    {
        // A missing file is no error here, so a bundle may be withdrawn twice.
        foreach (var name in bundles) File.Delete(FileOf(name));
    }

    static void Write(string file, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }
}
