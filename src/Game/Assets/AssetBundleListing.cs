/*
 * Turns the listing's text into a dictionary by bundle name, which AssetBundleManager.Read keeps
 * as its table of sizes, hashes and versions. A malformed number or flag throws, so a listing is
 * taken whole or not at all.
 */
using System.Globalization;

namespace Velda;

/// <summary>Reads the listing of the resource server: a line a bundle, "name:size:variant:crc:hash:version".</summary>
static class AssetBundleListing
{
    /// <param name="hashOf">The manifest's hash, for lines that name only name and size.</param>
    public static Dictionary<string, AssetBundleFileInfo> Parse(string text, Func<string, UInt128> hashOf)
    {
        var listing = new Dictionary<string, AssetBundleFileInfo>();
        foreach (var line in text.Trim().Split('\n'))
        {
            var info = ParseLine(line.Trim().Split(':'), hashOf);
            // A name that occurs twice makes Add throw, and the whole parse fails.
            listing.Add(info.AssetBundleName, info);
        }
        // The names are copied into a list first, because the loop removes from the dictionary
        // that the query reads.
        foreach (var name in listing.Values.Where(info => info.Variant && info.AssetBundleName.Contains(".etc"))
            .Select(info => info.AssetBundleName).ToList())
            listing.Remove(name);
        return listing;
    }

    static AssetBundleFileInfo ParseLine(string[] fields, Func<string, UInt128> hashOf)
    {
        // "ui/a:120" becomes size 120, no variant, CRC 0, version 1 and the manifest's hash.
        return new AssetBundleFileInfo
        {
            AssetBundleName = fields[0],
            FileSize = Number(1, 0),
            Variant = fields.Length > 2 && bool.Parse(fields[2]),
            CRC = Number(3, 0),
            Hash = fields.Length > 4 ? UInt128.Parse(fields[4], NumberStyles.HexNumber, CultureInfo.InvariantCulture) : hashOf(fields[0]),
            Version = Number(5, 1),
        };

        uint Number(int index, uint missing) => fields.Length > index ? uint.Parse(fields[index], CultureInfo.InvariantCulture) : missing;
    }
}
