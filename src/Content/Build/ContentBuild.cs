using System.Text;
using Velda.Content.Skeletons;
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>Turns the sources in "content" into what the program ships with and what its servers deliver.</summary>
/// <remarks>
/// content/app holds what ships with the program, content/bundles what is downloaded. In the output, "app" is the
/// program's own data and "cdn" what the resource server offers.
/// </remarks>
public sealed class ContentBuild
{
    const string BundleExtension = ".pack3d";
    const string Platform = "Android";
    const string BuiltInBundle = "builtin.bundle";

    /// <summary>These ship with the program as well, for the trials of the bundle manager.</summary>
    static readonly string[] s_shipped = ["atlases/judgment.pack3d", "effect/judgment/ef_judge_halo.pack3d"];

    readonly string m_sources;
    readonly string m_output;
    readonly Faults m_faults = new();
    readonly ArtCache m_cache = new();

    public ContentBuild(string sources, string output)
    {
        m_sources = sources;
        m_output = output;
        ClassCatalog.Add(typeof(Velda.Game.GameAssembly).Assembly);
    }

    /// <summary>False, with every fault printed, when anything in the sources is wrong.</summary>
    public bool Run()
    {
        using var turn = AwaitTurn();
        AssetCatalog? catalog = null;
        var app = Path.Combine(m_sources, "app");
        var downloaded = Path.Combine(m_sources, "bundles");
        var scenes = new SceneSources([app, downloaded], () => catalog!, m_faults);
        var art = System.Threading.Tasks.Task.Run(() => FindArt(CodeIn("Art")));
        var tables = new TableFiles(Path.Combine(m_sources, "tables"), Path.Combine(m_output, "app", "cipher"), m_faults);
        var appAssets = scenes.Find(app).Concat(tables.Find(packaged: true)).ToList();
        var assets = scenes.Find(downloaded).Concat(art.Result).Concat(tables.Find(packaged: false))
            .Concat(Stories.StorySources.Find(m_sources, tables.Cipher)).Select(WithoutIndividually).ToList();
        catalog = new AssetCatalog([.. appAssets, .. assets], m_faults);
        // The checks look up what the tables name: first that has to be there.
        if (!m_faults.Any) ContentCheck.RunAll(m_sources, tables.Sources, catalog, m_faults);

        WriteApp(appAssets, catalog);
        File.WriteAllBytes(Path.Combine(m_output, "app", "icon.png"), Art.Interface.WindowIcon.Draw());
        WriteBundles(assets, catalog, tables);
        // Pages are written from the rows, and would fail where those are wrong.
        if (!m_faults.Any) WriteMedia(tables, catalog);
        m_faults.Print(Console.Error);
        return !m_faults.Any;
    }

    /// <summary>Two builds at once would take each other's files away. A lock ends with its process, whatever ends that.</summary>
    FileStream AwaitTurn()
    {
        var file = Path.Combine(Directory.CreateDirectory(m_output).FullName, ".lock");
        for (var isFirstTry = true; ; isFirstTry = false)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(file))
            {
                if (isFirstTry) Console.Error.WriteLine("Another build of the content is at work: this one waits for it.");
                Thread.Sleep(500);
            }
        }
    }

    List<AssetSource> FindArt(CodePrints code)
    {
        var art = new DrawnArt(m_cache, code);
        return
        [
            .. art.Find(),
            .. new ModelBuild(Path.Combine(m_sources, "models"), m_cache, code).Find(),
            .. new FigureBuild(new FigureFiles(m_sources), art, m_cache).Find(),
        ];
    }

    CodePrints CodeIn(params string[] folders) => new([.. folders.Select(folder => Path.Combine(m_sources, "../src/Content", folder))]);

    void WriteMedia(TableFiles tables, AssetCatalog catalog)
    {
        var code = CodeIn("Sound", "Movies");
        var sounds = Path.Combine(m_sources, "sounds");
        new MediaFiles(m_output, m_cache, m_faults).Write([
            .. new SoundBuild(tables.Sources, sounds, code, m_faults).Find(),
            .. new MovieBuild(catalog, Path.Combine(m_sources, "movies"), sounds, code).Find(),
            .. new PageBuild(catalog, Path.Combine(m_sources, "pages"), new LineupTables(tables.Sources), m_faults).Find(),
        ]);
    }

    /// <summary>The program ships with its own assets and with everything that these refer to.</summary>
    void WriteApp(List<AssetSource> assets, AssetCatalog catalog)
    {
        var build = new BundleBuild(Path.Combine(m_output, "app"), m_faults);
        // What these were the last time is most likely still right, and then one pass is enough.
        assets.AddRange(build.NeedsOf(BuiltInBundle).Except(assets.Select(asset => asset.Path)).SelectMany(catalog.ByPath).ToList());
        while (true)
        {
            if (!build.Write(assets.GroupBy(_ => BuiltInBundle)).TryGetValue(BuiltInBundle, out var written)) return;
            var missing = written.Needs.Except(assets.Select(asset => asset.Path)).SelectMany(catalog.ByPath).ToList();
            if (missing.Count == 0) return;
            assets.AddRange(missing);
        }
    }

    void WriteBundles(List<AssetSource> assets, AssetCatalog catalog, TableFiles tables)
    {
        var rules = tables.Sources.RowsOf("AssetbundleBuild").Where(static row => row["enebled"] == "1")
            .Select(static row => row["assetbundle_collect_path"]).ToList();
        var folder = Path.Combine(m_output, "cdn", Platform);
        var written = new BundleBuild(folder, m_faults).Write(assets.GroupBy(asset => BundleOf(asset.Path)));
        WriteManifest(folder, written);

        var shipped = Path.Combine(m_output, "app", AssetBundleConst.mLocalPackAssetBundlePath, Platform);
        foreach (var name in s_shipped.Where(written.ContainsKey))
        {
            var copy = Path.Combine(shipped, name);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(Path.Combine(folder, name), copy, overwrite: true);
        }
        WriteManifest(shipped, written.Where(bundle => s_shipped.Contains(bundle.Key)));

        void WriteManifest(string target, IEnumerable<KeyValuePair<string, BundleBuild.Stamp>> bundles)
        {
            var manifest = new BundleManifest();
            var listing = new StringBuilder();
            foreach (var (name, stamp) in bundles)
            {
                var hash = UInt128.Parse(stamp.Hash, System.Globalization.NumberStyles.HexNumber);
                var needs = stamp.Needs.Where(path => catalog.ByPath(path).Any(assets.Contains))
                    .Select(BundleOf).Where(other => other != name).Distinct();
                manifest.Add(new BundleManifest.Entry(name, hash, "", [.. needs]));
                listing.Append($"{name}:{stamp.Size}:False:{stamp.Crc}:{stamp.Hash}:1\n");
            }
            using var stream = new MemoryStream();
            Bundle.Write(stream, [new BundleContent("AssetBundleManifest", AssetKind.Bytes, manifest.ToBytes())]);
            File.WriteAllBytes(Path.Combine(target, Platform), stream.ToArray());
            File.WriteAllText(Path.Combine(target, "AssetBundleFileSize.txt"), listing.ToString());
        }

        string BundleOf(string path) =>
            (AssetbundleBuildMst.Collect(rules, path) ?? path[..Math.Max(0, path.LastIndexOf('/'))]).ToLowerInvariant() + BundleExtension;
    }

    /// <summary>Paths with this folder ask for a bundle of their own, without the word itself.</summary>
    static AssetSource WithoutIndividually(AssetSource asset) => asset with { Path = asset.Path.Replace("Individually/", "") };
}
