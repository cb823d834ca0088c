/*
 * Turns the files that people write below a folder into assets that are built on demand. The
 * constructor indexes the templates and condenses classes, templates and animator files into one
 * context fingerprint. Find lists the files of a folder, giving each a path, a kind, a fingerprint
 * and a callback that builds it later. Build constructs scenes and data once as a trial, so that
 * their references pass through Check, which notes the assets they need. The catalog is asked for
 * only in Check, so no scene or data file may be built before the catalog can answer.
 */
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>The scenes, templates, settings and plain files that people write below a folder.</summary>
public sealed class SceneSources
{
    /// <summary>
    /// The extension alone decides the kind, and a file whose extension has no entry is passed
    /// over. Keys are compared with case.
    /// </summary>
    static readonly Dictionary<string, AssetKind> s_kinds = new()
    {
        [".scene"] = AssetKind.Scene,
        [".template"] = AssetKind.Template,
        [".asset"] = AssetKind.Data,
        [".animator"] = AssetKind.Animation,
        [".png"] = AssetKind.Picture,
        [".jpg"] = AssetKind.Picture,
        [".txt"] = AssetKind.Bytes,
        [".bytes"] = AssetKind.Bytes,
    };

    /// <summary>
    /// From a template's path, without folder and extension, to its file. When two folders hold the
    /// same path, the folder later in the list wins.
    /// </summary>
    readonly Dictionary<string, string> m_templates = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// Mixed into the fingerprint of whatever is parsed here, so a change in it makes all of those
    /// files count as changed.
    /// </summary>
    readonly string m_context;
    readonly Func<AssetCatalog> m_catalog;
    readonly Faults m_faults;

    /// <param name="folders">Every folder that may hold templates.</param>
    /// <param name="catalog">Asked once building begins, when all assets are known.</param>
    public SceneSources(IReadOnlyList<string> folders, Func<AssetCatalog> catalog, Faults faults)
    {
        (m_catalog, m_faults) = (catalog, faults);
        // Enumerating a folder that doesn't exist would throw, so such folders are left out first.
        foreach (var folder in folders.Where(Directory.Exists))
            foreach (var file in Directory.EnumerateFiles(folder, "*.template", SearchOption.AllDirectories))
                m_templates[PathOf(folder, file)] = file;
        // A scene is right or wrong together with the classes and the templates that it uses.
        var classes = AppDomain.CurrentDomain.GetAssemblies()
            .Where(a => a.GetName().Name is "Velda.Game" or "Velda.Engine" or "Velda.Content");
        // Each group is sorted or taken in the order of the given folders, because the order in
        // which assemblies load or files are enumerated must not alter the fingerprint. A module's
        // version id stands for its compiled classes.
        m_context = Fingerprint.Of([.. classes.Select(a => a.ManifestModule.ModuleVersionId.ToString()).Order(),
            .. m_templates.Values.Order(StringComparer.Ordinal).Select(Fingerprint.OfFile),
            .. folders.Select(folder => Fingerprint.OfFolder(folder, "*.animator"))]);
    }

    public IEnumerable<AssetSource> Find(string folder)
    {
        // This is an iterator: the folder is looked at only when the result is enumerated, and a
        // missing one gives an empty list.
        if (!Directory.Exists(folder)) yield break;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            if (s_kinds.TryGetValue(Path.GetExtension(file), out var kind))
                yield return new AssetSource(PathOf(folder, file), kind, FingerprintOf(file, kind), file, () => Build(file, kind));
    }

    /// <summary>
    /// For the folder "a", the file "a/ui/Button.template" becomes "ui/Button", with forward
    /// slashes on every platform.
    /// </summary>
    static string PathOf(string folder, string file) =>
        Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    /// <summary>
    /// Pictures and plain bytes depend on nothing but their content. The other kinds add the
    /// context, so editing one template changes the fingerprint of every scene.
    /// </summary>
    string FingerprintOf(string file, AssetKind kind) =>
        kind is AssetKind.Picture or AssetKind.Bytes ? Fingerprint.OfFile(file) : Fingerprint.Of(Fingerprint.OfFile(file), m_context);

    BuiltAsset Build(string file, AssetKind kind)
    {
        // Copied as they are, without needs; of the two kinds only Bytes is marked as packed.
        if (kind is AssetKind.Picture or AssetKind.Bytes) return new BuiltAsset(File.ReadAllBytes(file), IsPacked: kind == AssetKind.Bytes);
        var needs = new HashSet<string>();
        var text = File.ReadAllText(file);
        if (kind == AssetKind.Data)
        {
            var record = SceneXml.ReadAsset(text, file);
            // The built object is dropped. The call is made for Check, which throws on an unknown
            // reference and fills needs before the result is put together.
            SceneBuilder.Build(record, "", (type, reference) => Check(type, reference, needs));
            return new BuiltAsset(SceneDataFormat.Write(record), needs);
        }
        if (kind == AssetKind.Animation)
        {
            // The parsed graph is dropped too: what goes out is the file's own bytes.
            AnimatorXml.Read(text, "", file);
            return new BuiltAsset(File.ReadAllBytes(file));
        }
        var scene = new SceneXml(ReadTemplate).ReadScene(text, file);
        if (kind == AssetKind.Template && scene.Roots.Count != 1)
            throw new SceneFileException(new(file, 1), "a template has exactly one root node");
        // Building it finds every wrong class, field, value and reference.
        foreach (var root in SceneBuilder.Build(scene, (type, reference) => Check(type, reference, needs)))
        {
            // Inactive nodes are searched as well. These faults are collected and don't stop the
            // build, unlike the exceptions thrown above.
            foreach (var fault in root.GetComponentsInChildren<Animator>(includeInactive: true)
                .SelectMany(animator => animator.FindFaults()))
                m_faults.Add(fault);
            // The trial objects have served their purpose once their animators are examined; only
            // the parsed scene is written.
            SceneObject.DestroyNow(root);
        }
        return new BuiltAsset(SceneDataFormat.Write(scene), needs);
    }

    /// <summary>
    /// Hands itself to the new reader, so a template can contain further templates to any depth. An
    /// unknown path gives null, and the reader has to deal with that.
    /// </summary>
    SceneData? ReadTemplate(string path) =>
        m_templates.TryGetValue(path, out var file) ? new SceneXml(ReadTemplate).ReadScene(File.ReadAllText(file), file) : null;

    /// <summary>
    /// Called by SceneBuilder for a reference. It records the asset's path as a need and returns an
    /// object only for an animator graph; for other types null means that the reference was found
    /// but nothing was loaded.
    /// </summary>
    object? Check(Type type, string reference, HashSet<string> needs)
    {
        var asset = m_catalog().Find(type, reference) ?? throw new FormatException($"there is no such {type.Name}");
        needs.Add(asset.Path);
        // Animators are looked into together with the nodes that they move.
        return type == typeof(AnimatorGraph) ? AnimatorXml.Read(File.ReadAllText(asset.Place), asset.Name, asset.Place) : null;
    }
}
