/*
 * Holds bundle entries by name and turns them into text and back, one line
 * "name:hash:variant:dependency,dependency" for each. Parse fills a new manifest through Add, and
 * ToBytes writes the same form. Lookups go by the exact name, case included.
 */
using System.Globalization;
using System.Text;

namespace Velda.Engine;

/// <summary>Names all bundles of a server, with the hash of each one's content and the bundles that it needs.</summary>
public sealed class BundleManifest
{
    readonly Dictionary<string, Entry> m_entries = [];

    /// <param name="Variant">Empty for a bundle that exists once for all devices.</param>
    public sealed record Entry(string Name, UInt128 Hash, string Variant, string[] Dependencies);

    public IEnumerable<string> Names => m_entries.Keys;
    public IEnumerable<string> VariantNames => m_entries.Values.Where(entry => entry.Variant.Length > 0).Select(entry => entry.Name);

    /// <summary>
    /// Throws ArgumentException when the name is already there, so Parse fails on a text that names
    /// a bundle twice.
    /// </summary>
    public void Add(Entry entry) => m_entries.Add(entry.Name, entry);

    public UInt128 HashOf(string name) => m_entries.TryGetValue(name, out var entry) ? entry.Hash : 0;

    /// <summary>Everything that the bundle needs, directly and through others; nearest first.</summary>
    public string[] DependenciesOf(string name)
    {
        // The walk goes depth first: if A needs B and C, and B needs D, the result for A is B, D,
        // C.
        var found = new List<string>();
        Collect(name);
        return found.ToArray();

        void Collect(string from)
        {
            if (!m_entries.TryGetValue(from, out var entry)) return;
            foreach (var needed in entry.Dependencies)
            {
                // Without this check, bundles that need each other would recurse without end. It
                // also keeps the bundle itself and repeats out of the result.
                if (needed == name || found.Contains(needed)) continue;
                found.Add(needed);
                Collect(needed);
            }
        }
    }

    public byte[] ToBytes()
    {
        var text = new StringBuilder();
        foreach (var entry in m_entries.Values)
            text.Append($"{entry.Name}:{entry.Hash:x32}:{entry.Variant}:{string.Join(',', entry.Dependencies)}\n");
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    public static BundleManifest Parse(byte[] bytes)
    {
        var manifest = new BundleManifest();
        foreach (var line in Encoding.UTF8.GetString(bytes).Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = line.Split(':');
            // An empty variant and an empty list still leave their colons, so "a:0f::" has four
            // parts.
            if (parts.Length != 4) throw new InvalidDataException($"The manifest's line \"{line}\" has {parts.Length} parts");
            var dependencies = parts[3].Split(',', StringSplitOptions.RemoveEmptyEntries);
            manifest.Add(
                new Entry(parts[0], UInt128.Parse(parts[1], NumberStyles.HexNumber, CultureInfo.InvariantCulture), parts[2], dependencies));
        }
        return manifest;
    }
}
