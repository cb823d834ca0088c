/*
 * Turns each figure drawing in the art tables into asset sources: skeleton text, template, sheet
 * and one picture per costume. Skeleton and template are fingerprinted by their own text, which is
 * put together while the sources are enumerated. Sheet and costumes share a fingerprint of Format
 * and the drawing's art, go through the cache, and build a FigureSheet only when their delegates
 * run.
 */
using System.Text;
using SkiaSharp;
using Velda.Content.Art;
using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Skeletons;

/// <summary>Makes the assets of each figure: its motions, its sheet, the template that joins them, and its costumes.</summary>
sealed class FigureBuild(FigureFiles files, DrawnArt art, ArtCache cache)
{
    /// <summary>To be counted up when sheets are laid out or encoded in another way.</summary>
    const string Format = "1";

    public IEnumerable<AssetSource> Find() => ArtTables.Of<FigureDrawing>().SelectMany(entry => AssetsOf(entry.Drawing, entry.Owner));

    IEnumerable<AssetSource> AssetsOf(FigureDrawing figure, Type owner)
    {
        var (path, place) = ($"Armat/{figure.Name}/{figure.Name}", files.PathOf(figure.Rig));
        var drawing = Fingerprint.Of(Format, art.FingerprintOf(owner, figure.Origin));
        var template = TemplateOf(figure.Name, path);
        var motions = MotionsOf(figure);
        yield return new($"{path}.skel", AssetKind.Skeleton, Fingerprint.Of(motions), place, () => new(Encoding.UTF8.GetBytes(motions)));
        yield return new(path, AssetKind.Template, Fingerprint.Of(template), place, () =>
            new(SceneDataFormat.Write(new SceneXml(static _ => null).ReadScene(template, place))));
        yield return cache.Source($"{path}.atlas", AssetKind.SkeletonSheet, drawing, owner.Name, () =>
        {
            var sheet = new FigureSheet(figure);
            // Encode disposes the picture. Parts can still be read after it, because it needs only
            // the cuts, places and sizes.
            return SkeletonSheet.Write(Encode(sheet.Picture), sheet.Parts);
        });
        // A costume is drawn into the cuts and places of the figure's own parts, so the one
        // skeleton and sheet layout fit it too.
        foreach (var (name, parts) in figure.Costumes)
            yield return cache.Source($"Armat/Costume/{name}/{name}", AssetKind.Picture, drawing, owner.Name, () =>
                Encode(new FigureSheet(figure).Dress(parts)));
    }

    /// <summary>What is wrong with the files is told by <see cref="Checks.FigureMotions"/>.</summary>
    string MotionsOf(FigureDrawing figure)
    {
        // A rig that can't be read gives empty text, so that the enumeration goes on to the other
        // assets.
        try
        {
            return string.Join('\n', files.LinesOf(figure.Rig).Select(static line => line.Text));
        }
        catch (Exception exception) when (exception is SceneFileException or IOException)
        {
            return "";
        }
    }

    static string TemplateOf(string name, string path) => $"""
        <scene>
          <node name="{name}" id="part">
            <SkeletonAnimation data="{path}.skel"/>
            <SkeletonRenderer sheet="{path}.atlas"/>
            <ArmatControllerSkeleton skeletonCntroller="@part" armatMeshRenderer="@part"/>
          </node>
        </scene>
        """;

    static byte[] Encode(SKBitmap picture)
    {
        // Takes over the picture and disposes it, so a caller must not use it afterwards.
        using (picture) return picture.Encode(SKEncodedImageFormat.Webp, 95).ToArray();
    }
}
