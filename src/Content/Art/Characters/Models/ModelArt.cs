/*
 * Turns one character into a packed picture of its layers and a set of meshes, whose morphs say
 * how far each vertex moves when a parameter goes to its end. The constructor does this once: it
 * cuts the layers, packs their sheets, draws them into Picture and then builds Data. DrawingOf
 * measures a layer by calling Pose at rest and again at the parameters' ends, and stores the
 * differences. Pose reads the rig, the landmarks and the places of the sheets, so those fields and
 * Picture must be set before Data. BaseExpression stands apart and writes a mood as JSON.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Art.Characters;

/// <summary>A character as a living model: all layers on one picture, and their meshes with what each parameter does to them.</summary>
sealed class ModelArt
{
    /// <summary>The canvas is two units of the world wide. The point between the eyes lies a good way above its middle.</summary>
    static readonly Vector2 Canvas = new(912), Origin = new(456, 264);

    readonly Rig _rig;
    readonly Dictionary<string, Vector2> _landmarks;
    readonly Dictionary<Sheet, SKPointI> _places;
    readonly string[] _parts;

    public ModelArt(Character character, Rig rig)
    {
        var figure = new Figure(character.AtPeace, character.Mood);
        Cutout[] cutouts = [.. BodyCutter.Cut(figure), .. BodyCutter.Marks(figure.Body), .. new HeadCutter(figure).Cut()];
        // OfType drops cutouts that have no sheet. Distinct keeps a shared sheet from being packed
        // twice, which would also make ToDictionary throw on the repeated key.
        Sheet[] sheets = [.. cutouts.Select(cutout => cutout.Sheet).OfType<Sheet>().Distinct()];
        var (size, places) = AtlasPacker.Pack([.. sheets.Select(sheet => sheet.Pixels.Info.Size)]);
        (_rig, _landmarks, _places) = (rig, BodyCutter.Landmarks(figure), sheets.Zip(places).ToDictionary());
        _parts = [.. cutouts.Select(cutout => cutout.Part).Distinct()];
        // InPicture divides by the size of this picture, so it is baked before Data is built. Its
        // width is the furthest right edge of a packed sheet plus 2.
        Picture = Baking.Bake(places.Zip(sheets, (place, sheet) => place.X + sheet.Pixels.Width).Max() + 2, size.Height, 1, canvas =>
        {
            foreach (var (sheet, place) in _places) canvas.DrawBitmap(sheet.Pixels, place.X, place.Y, SKSamplingOptions.Default);
        });
        Data = new(Canvas, rig.Parameters, _parts, [.. cutouts.Select(DrawingOf)]);
        foreach (Sheet sheet in sheets) sheet.Pixels.Dispose();
    }

    public SKBitmap Picture { get; }
    public PuppetData Data { get; }

    /// <summary>The everyday face of a character as an expression's file.</summary>
    public static string BaseExpression(Mood mood)
    {
        var (open, form, slant) = mood.Mouth switch
        {
            MouthShape.Smile => (0f, .8f, 0f),
            MouthShape.Grin => (0, .5f, 1),
            MouthShape.Firm => (0, -.25f, 0),
            MouthShape.Sad => (0, -.7f, 0),
            MouthShape.Laugh => (.4f, 1, 0),
            _ => (0, .22f, 0),
        };
        // The culture must be invariant, since a decimal comma would break the JSON. Blush up to
        // .3 leaves the cheeks at 0, and .9 gives (.9 - .3) / 2 = .3. The eyes stand under
        // "multiply", apart from the values that are set outright.
        return FormattableString.Invariant($$"""
            {
              "set": { "PARAM_MOUTH_OPEN_Y": {{open}}, "PARAM_MOUTH_FORM": {{form}}, "PARAM_MOUTH_SCALING": 0,
                  "PARAM_MOUTH_SLANT": {{slant}},
                "PARAM_BROW_ANGLE": {{mood.Brow / HeadCutter.BrowAngle}}, "PARAM_BROW_Y": {{mood.Lift / HeadCutter.BrowLift}},
                "PARAM_EYE_SMILE": {{mood.Cheek / HeadCutter.MostCheek}}, "PARAM_CHEEK": {{Math.Max(0, mood.Blush - .3f) / 2}} },
              "multiply": { "PARAM_EYE_L_OPEN": {{mood.Open}}, "PARAM_EYE_R_OPEN": {{mood.Open}} }
            }
            """);
    }

    PuppetDrawing DrawingOf(Cutout cutout)
    {
        var (points, triangles) = cutout.Weave();
        Vector4[] rest = Pose(cutout, points);
        PuppetRamp[] bends = [.. cutout.Follows.SelectMany(RampsOf)];
        PuppetRamp[] warps = [.. _rig.Warps.Where(warps => warps.Any(warp => warp.Moves(cutout))).SelectMany(warps => RampsOf(warps.Key))];
        // Union keeps a ramp found in both lists once, as a second equal key would make
        // ToDictionary throw.
        var alone = bends.Union(warps).ToDictionary(ramp => ramp, ramp => Minus(Pose(cutout, points, ramp), rest));
        // What two bendings do together is not always the sum of what they do alone: a shut eye doesn't frown.
        var together =
            from first in bends
            from second in bends
            where first.Parameter < second.Parameter
            select new PuppetMorph(first, second, Minus(Pose(cutout, points, first, second), rest, alone[first], alone[second]));
        // A pair holds only the remainder: if one ramp alone moves a vertex by 3, the other by 2
        // and both by 4, the pair's offset is -1. Comparing the parameters' indices takes each
        // pair once and never joins the two ends of one parameter.
        var morphs = alone.Select(morph => new PuppetMorph(morph.Key, PuppetRamp.Always, morph.Value)).Concat(together);
        return new(cutout.Id, Array.IndexOf(_parts, cutout.Part), 0, rest, triangles, [.. morphs.Where(IsFelt)])
        {
            Opacity = cutout.Opacity,
            Fade = cutout.Fade is var (parameter, from, to) ? new(_rig.IndexOf(parameter), from, to) : PuppetRamp.Always,
        };
    }

    /// <summary>From a parameter's default to each of its ends.</summary>
    IEnumerable<PuppetRamp> RampsOf(string id)
    {
        // A range of -30 to 30 with default 0 gives two ramps; 0 to 1 with default 0 gives one,
        // because an end equal to the default moves nothing.
        PuppetParameter parameter = _rig.Parameters[_rig.IndexOf(id)];
        return new[] { parameter.Min, parameter.Max }.Where(end => end != parameter.Default)
            .Select(end => new PuppetRamp(_rig.IndexOf(id), parameter.Default, end));
    }

    /// <summary>The vertices with some parameters at their ends and all others at rest.</summary>
    Vector4[] Pose(Cutout cutout, Vector2[] points, params PuppetRamp[] ends)
    {
        var values = _rig.Parameters.ToDictionary(parameter => parameter.Id, parameter => parameter.Default);
        foreach (PuppetRamp end in ends) values[_rig.Parameters[end.Parameter].Id] = end.To;
        var warps = ends.SelectMany(end => _rig.Warps[_rig.Parameters[end.Parameter].Id].Where(warp => warp.Moves(cutout)),
            (end, warp) => (Warp: warp, Amount: end.To > end.From ? 1 : -1)).ToList();
        return [.. points.Select(point =>
        {
            // The layer is bent in its own space first, then placed. The warps all measure from
            // that placed point and their shifts are summed, so their order doesn't matter.
            var (local, shows) = cutout.Bending(id => values[id], point.X, point.Y);
            Vector2 at = Vector2.Transform(local, cutout.Place), uv = cutout.Sheet is { } sheet ? InPicture(sheet, shows) : default;
            return new Vector4(warps.Aggregate(Origin + at, (sum, entry) => sum + entry.Warp.Shift(at, entry.Amount, _landmarks)), uv.X,
                uv.Y);
        })];
    }

    /// <summary>
    /// With a place of 100, a corner of 10 and a fineness of 2, point 20 falls on pixel 120, which
    /// is .25 of a picture 480 wide.
    /// </summary>
    Vector2 InPicture(Sheet sheet, Vector2 point) =>
        (new Vector2(_places[sheet].X, _places[sheet].Y) + (point - sheet.Corner) * sheet.Fineness) / new Vector2(Picture.Width,
            Picture.Height);

    static Vector4[] Minus(Vector4[] vertices, params Vector4[][] others) =>
        [.. vertices.Select((vertex, i) => others.Aggregate(vertex, (rest, other) => rest - other[i]))];

    /// <summary>
    /// Picture shares are tiny beside units of the canvas, so they count a thousandfold: a shift of
    /// .0001 weighs .1 and is kept. Morphs that stay within .02 at every vertex are dropped.
    /// </summary>
    static bool IsFelt(PuppetMorph morph) => morph.Offsets.Any(offset => (offset * new Vector4(1, 1, 1000, 1000)).Length() > .02f);
}
