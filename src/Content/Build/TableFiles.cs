using MasterCreator;
using Velda.Engine;
using Velda.Sources;

namespace Velda.Content.Build;

/// <summary>The design tables as assets.</summary>
sealed class TableFiles
{
    readonly string m_build;
    readonly Dictionary<string, string> m_prints;

    /// <param name="cipherFile">Made by the first build; the client reads the tables with it.</param>
    public TableFiles(string folder, string cipherFile, Faults faults)
    {
        CipherTexts.ReadOrCreate(cipherFile);
        // Taken first: what is saved while the rows are read is built the next time.
        m_prints = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetExtension(file) is ".csv" or ".words").ToDictionary(static file => file, Fingerprint.OfFile);
        Sources = new MasterSources(folder, faults.Add);
        Cipher = Fingerprint.OfFile(cipherFile);
        m_build = Fingerprint.Of(Cipher, typeof(MasterTables).Module.ModuleVersionId.ToString());
    }

    public MasterSources Sources { get; }

    /// <summary>The fingerprint of the key.</summary>
    public string Cipher { get; }

    /// <summary>Those that ship with the application, or those that are downloaded.</summary>
    public IEnumerable<AssetSource> Find(bool packaged) => MasterTables.All.Where(table => table.IsPackaged == packaged).Select(Asset);

    AssetSource Asset(MasterTableInfo table) => new(
        Path.ChangeExtension(table.AssetPath, null), AssetKind.Bytes,
        Fingerprint.Of([m_build, .. Sources.InputsOf(table).Select(file => m_prints.GetValueOrDefault(file, ""))]),
        $"the table {table.Name}", () => new BuiltAsset(Sources.Pack(table)));
}
