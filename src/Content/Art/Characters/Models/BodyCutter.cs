/*
 * Turns the layers of a figure, all but those of the head, into cutouts ordered from back to
 * front. Cut gathers neighbouring layers with equal tags into runs, then paints the runs from the
 * front backwards, since a sheet needs the finished sheets before it for their shadows. The
 * strings from TagsOf steer the grouping, the ids, the mesh and the choice of shadows, so a change
 * there reaches all four. Marks and Landmarks paint nothing: they read boxes and points off the
 * body for the rig.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Cuts a figure below its head into the layers of a model: neighbours that move alike share a sheet.</summary>
static class BodyCutter
{
    /// <summary>As fine as stories show it, and down to the knees.</summary>
    const float Fineness = 1.14f, Mesh = 36, SleeveMesh = 20, RimLight = 2.6f;
    /// <summary>
    /// In units of the figure, 1000 by 1300. Cut takes its top off a height before scaling by
    /// Fineness, because pixel rows count from there.
    /// </summary>
    static readonly SKRect Area = new(-500, -360, 500, 940);

    public static IEnumerable<Cutout> Cut(Figure figure)
    {
        List<List<Layer>> runs = [];
        foreach (Layer layer in figure.Layers.Where(layer => layer.Depth != Depth.Head))
        {
            // Only the last run is compared: body, arm, body gives three runs, as joining the two
            // body runs would change what covers what.
            if (runs.Count == 0 || TagsOf(runs[^1][0]) != TagsOf(layer)) runs.Add([]);
            runs[^1].Add(layer);
        }

        using SKBitmap whole = Sheet.Flat(Area, Fineness, Finish.Margin, figure.Draw);

        // From the front: each sheet takes the shadows of those before it, but for the arms, which would leave theirs behind.
        var cut = new List<Cutout>();
        foreach (List<Layer> run in Enumerable.Reverse(runs))
        {
            // All layers of a run have equal tags, so the first speaks for them.
            string tags = TagsOf(run[0]);
            Sheet? sheet = Sheet.Paint(Area, Fineness, e =>
            {
                // The layers come first: CastShadow darkens only what is already painted.
                run.ForEach(layer => layer.Draw(e));
                figure.CastHeadShadow(e);
                // At this point cut holds just the sheets in front of this run.
                foreach (Cutout before in cut.Where(before => !before.Tags.StartsWith("arm"))) CastShadow(e, before.Sheet!);
            }, flat => Finish.Lit(flat, RimLight, (Finish.Top - Area.Top) * Fineness, (Finish.Foot - Area.Top) * Fineness, whole));
            // The last tag and the run's place from the back: "arm_l sleeve_l" in run 4 gives
            // D_SLEEVE_L.04. The number keeps ids apart when tags come back.
            string id = $"D_{tags.Split(' ')[^1].ToUpperInvariant()}.{runs.IndexOf(run):00}";
            // Inserting at the start turns the walk from the front into an order from the back. A
            // run without a sheet is left out, but its number stays used.
            if (sheet is not null) cut.Insert(0, Cutout.Flat(id, tags, sheet, tags.Contains("sleeve") ? SleeveMesh : Mesh));
        }
        return cut;
    }

    public static IEnumerable<Cutout> Marks(Body body)
    {
        foreach (Side side in (Side[])[Side.Left, Side.Right])
        {
            // The arm's box starts three tenths of the way from shoulder to elbow, not at the
            // shoulder itself.
            Vector2 elbow = body.Elbow(side), wrist = body.Wrist(side), upper = Vector2.Lerp(body.Shoulder(side), elbow, .3f);
            // A hand on the chest belongs to the body.
            if ((wrist.X - upper.X) * (int)side < 0) wrist.X = upper.X;
            Vector2 min = Vector2.Min(upper, Vector2.Min(elbow, wrist)), max = Vector2.Max(upper, Vector2.Max(elbow, wrist));
            yield return Cutout.Mark($"D_REF.{ArmTag(side).ToUpperInvariant()}", $"{ArmTag(side)} {ArmTag(side, "sleeve")}",
                new(min.X - 26, min.Y - 26, max.X + 26, max.Y + 40));
        }
        float left = body.Shoulder(Side.Left).X - 24, right = body.Shoulder(Side.Right).X + 24;
        yield return Cutout.Mark("D_REF.BODY", "body", new(left, body.Neck.Y - 10, right, Area.Bottom));
        yield return Cutout.Mark("D_EFFECT.AURA", "body", new(-20, body.Neck.Y + 100, 20, body.Neck.Y + 140));
    }

    /// <summary>The points about which the rig turns and stretches.</summary>
    public static Dictionary<string, Vector2> Landmarks(Figure figure) => new()
    {
        ["face"] = Vector2.Transform(new(0, 10), figure.HeadPlace),
        ["neck"] = figure.Body.Neck - new Vector2(0, 26),
        ["chest"] = figure.Body.Torso().At(.5f, .3f),
        ["hips"] = figure.Body.Hips,
        ["shoulder_r"] = figure.Body.Shoulder(Side.Left),
        ["shoulder_l"] = figure.Body.Shoulder(Side.Right),
        ["elbow_r"] = figure.Body.Elbow(Side.Left),
        ["elbow_l"] = figure.Body.Elbow(Side.Right),
        ["wrist_r"] = figure.Body.Wrist(Side.Left),
        ["wrist_l"] = figure.Body.Wrist(Side.Right),
    };

    /// <summary>A model's left and right are the character's own.</summary>
    static string ArmTag(Side side, string piece = "arm") => side == Side.Left ? $"{piece}_r" : $"{piece}_l";

    /// <summary>
    /// The order of the cases counts: arms are caught before depth is asked. So does the order of
    /// the tags, as Cut looks for "arm" at the start and names the sheet by the last.
    /// </summary>
    static string TagsOf(Layer layer) => layer switch
    {
        { Arm: { } side, Name: Layer.Hand or Layer.Pole } => $"{ArmTag(side)} {ArmTag(side, layer.Name)}",
        { Arm: { } side } => $"{ArmTag(side)} {ArmTag(side, "sleeve")}",
        { Depth: Depth.HairBehind } => "hair_back",
        { Depth: Depth.Aura or Depth.Cloak } => "cloth",
        _ => "body",
    };

    static void CastShadow(Easel easel, Sheet from)
    {
        // Reckoned on a small copy, which blurs it too.
        const int less = 8;
        using SKBitmap small = from.Pixels.Resize(new SKSizeI(from.Pixels.Width / less + 1, from.Pixels.Height / less + 1),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        // SrcIn keeps the alpha of the copy and replaces its colours with dusk.
        using var dusk = SKColorFilter.CreateBlendMode(Cloth.Dusk.Fade(.3f), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = dusk, BlendMode = SKBlendMode.SrcATop };
        // Drawn at the full size of the sheet again, 3 to the right and 6 down.
        easel.Canvas.DrawBitmap(small, SKRect.Create(from.Corner.X + 3, from.Corner.Y + 6, from.Size.X, from.Size.Y),
            new SKSamplingOptions(SKFilterMode.Linear), paint);
    }
}
