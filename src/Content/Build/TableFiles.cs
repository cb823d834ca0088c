using MasterCreator;
using Velda.Engine;
using Velda.Sources;

namespace Velda.Content.Build;

/// <summary>The design tables as assets.</summary>
sealed class TableFiles
{
    readonly string m_build;

    /// <param name="cipherFile">Made by the first build; the client reads the tables with it.</param>
    public TableFiles(string folder, string cipherFile, Faults faults)
    {
        CipherTexts.ReadOrCreate(cipherFile);
        Sources = new MasterSources(folder, faults.Add);
        m_build = Fingerprint.Of(Fingerprint.OfFile(cipherFile), typeof(MasterTables).Module.ModuleVersionId.ToString());
    }

    public MasterSources Sources { get; }

    /// <summary>Those that ship with the application, or those that are downloaded.</summary>
    public IEnumerable<AssetSource> Find(bool packaged) => MasterTables.All.Where(table => table.IsPackaged == packaged).Select(Asset);

    public void CheckSprites(AssetCatalog catalog, Faults faults)
    {
        foreach (var (place, sprite) in Sources.Sprites)
            if (catalog.Find(typeof(Sprite), sprite) == null) faults.Add(place, $"there is no sprite {sprite}");
    }

    AssetSource Asset(MasterTableInfo table)
    {
        var file = Sources.FileOf(table);
        var fingerprint = Fingerprint.Of(m_build, File.Exists(file) ? Fingerprint.OfFile(file) : "");
        return new(Path.ChangeExtension(table.AssetPath, null), AssetKind.Bytes, fingerprint, file, () => new BuiltAsset(Sources.Pack(table)));
    }
}
