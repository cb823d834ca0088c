/*
 * Yields the assets of each character in the Roster: a texture and meshes that ModelArt draws, and
 * the texts, info and template that come from the shared folder with the character's directory
 * filled in. Find only reads, lists and fingerprints; drawing, checking and encoding wait until an
 * asset's Build is called. The rig's text and the fingerprint of the folder are read once and
 * serve all characters.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using SkiaSharp;
using Velda.Content.Art.Characters;
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>Makes a bundle for each character's model, of its art and of what all models share in content/models.</summary>
sealed class ModelBuild(string folder, ArtCache cache, CodePrints code)
{
    /// <summary>
    /// This expression isn't read from the folder but made from the character's mood.
    /// </summary>
    const string Everyday = "base";

    readonly string m_rig = File.ReadAllText(Path.Combine(folder, "rig.xml"));
    /// <summary>
    /// The module's id changes when the engine is compiled from other code, so info and templates
    /// are then made anew, even if the folder stayed the same.
    /// </summary>
    readonly string m_shared = Fingerprint.Of(Fingerprint.OfFolder(folder, "*"), $"{typeof(Puppet2DInfo).Module.ModuleVersionId}");

    public IEnumerable<AssetSource> Find() => Roster.All.SelectMany(character => ArtOf(character).Concat(FilesOf(character)));

    /// <summary>
    /// Ends in a slash, as callers append file names directly.
    /// </summary>
    static string DirectoryOf(Character character) => $"Puppet2D/{character.Id}/";

    IEnumerable<AssetSource> ArtOf(Character character)
    {
        // The Roster is left out, and the files of the character's own cast are counted instead. A
        // character without a cast would throw here.
        var print = Fingerprint.Of([m_rig, code.Of(nameof(ModelArt), without: nameof(Roster)),
            .. character.Origin.Cast!.Select(code.OfFile)]);
        // Texture and meshes come from one drawing: whichever is built first makes both, and the
        // other takes its half. If neither is built, nothing is drawn.
        var made = new Lazy<(byte[] Picture, byte[] Meshes)>(() =>
        {
            var art = new ModelArt(character, new Rig(m_rig));
            using (art.Picture) return (art.Picture.Encode(SKEncodedImageFormat.Webp, 94).ToArray(), art.Data.ToBytes());
        });
        yield return cache.Source($"{DirectoryOf(character)}texture", AssetKind.Picture, print, folder, () => made.Value.Picture);
        var meshes = cache.Source($"{DirectoryOf(character)}model_moc", AssetKind.Bytes, print, folder, () => made.Value.Meshes);
        // The lambda calls the Build of the source before this copy, then marks its result as
        // packed.
        yield return meshes with { Build = () => meshes.Build() with { IsPacked = true } };
    }

    IEnumerable<AssetSource> FilesOf(Character character)
    {
        var directory = DirectoryOf(character);
        var description = JsonNode.Parse(Read("model.json"))!;
        var info = XElement.Parse(Read("Info.asset").Replace("{0}", directory));
        // Keyed by file name, so a file listed twice, or in two motion groups, becomes one asset.
        // The model's own text needs no check, since it was parsed just above.
        var files = new Dictionary<string, (string Text, Action<string> Check)>
        {
            ["model.physics"] = (Read("physics.json"), text => PuppetPhysics.Parse(text)),
            ["model.pose"] = (Read("pose.json"), text => PuppetPose.Parse(text)),
            ["model.model"] = (Read("model.json"), _ => { }),
        };

        var expressions = description["expressions"]!.AsArray().Select(entry => (string)entry!["file"]!).ToList();
        foreach (var file in expressions)
            files[file] = (file == $"{Everyday}.exp" ? ModelArt.BaseExpression(character.Mood) : Read($"expressions/{file}"), text =>
                CheckNames(PuppetExpression.Parse(text)));
        info.SetAttributeValue("expressionFileList", Paths(expressions));

        var groups = description["motions"]!.AsObject().ToDictionary(group => group.Key, group =>
            group.Value!.AsArray().Select(entry => (string)entry!["file"]!));
        foreach (var file in groups.Values.SelectMany(group => group))
            files[file] = (Read($"motions/{file}"), text => CheckNames(PuppetGesture.Parse(text)));
        info.Add(new XElement("motionFileList", groups.Select(group =>
            new XElement("item", new XAttribute("motionName", group.Key), new XAttribute("motionFialeList", Paths(group.Value))))));

        // The rig counts too because the checks of expressions and motions depend on it: a changed
        // rig must have unchanged texts checked again.
        foreach (var (name, (text, check)) in files)
            yield return new(directory + Puppet2DInfo.ReplaceFileName(name), AssetKind.Bytes, Fingerprint.Of(text, m_rig),
                $"{folder}: {name}", () =>
            {
                // Only an exception matters here; it keeps the asset from being made.
                check(text);
                return new(Encoding.UTF8.GetBytes(text));
            });
        // Everything in it but the character's id comes from the folder, and the id is in the
        // path, so the shared fingerprint is enough. The lists must be in the element before this
        // is built.
        yield return new($"{directory}info", AssetKind.Data, m_shared, folder, () =>
            new(SceneDataFormat.Write(SceneXml.ReadAsset($"{info}", "Info.asset"))));
        yield return new($"{directory}{character.Id}", AssetKind.Template, m_shared, folder,
            () => new(SceneDataFormat.Write(new SceneXml(_ =>
                null).ReadScene(Read("Model.template").Replace("{0}", directory), "Model.template"))));

        // Names pass through the same replacement as the asset paths above; otherwise the lists
        // would point to nothing.
        string Paths(IEnumerable<string> names) => string.Join(' ', names.Select(name => directory + Puppet2DInfo.ReplaceFileName(name)));
    }

    string Read(string file) => File.ReadAllText(Path.Combine(folder, file));

    /// <summary>In play a parameter that the model lacks is passed over without a word.</summary>
    void CheckNames(PuppetMotion motion)
    {
        var rig = new Rig(m_rig);
        foreach (var parameter in motion.Parameters) rig.IndexOf(parameter);
    }
}
