/*
 * Turns short lists of numbers and path strings into the patches and limbs that creatures are
 * drawn from. The small helpers pair a shape with a coat, and Limb.Paint reads the patches in
 * order, so their order within a limb is part of the drawing. The larger shapes rest on each
 * other: Wing and Claws on Tube, Puff on Ragged, and Tube on TubeShape, which smooths its knots
 * with Along and walks round them with Side. The y axis points down, and this decides what left
 * and clockwise mean here.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Creatures;

/// <summary>What creatures are made of, and the shapes that they have in common.</summary>
static class Anatomy
{
    /// <summary>
    /// Top, middle, bottom, glow. A solid patch uses all four for its fill, shade, outline and lit
    /// edge, a marking only the first two, and a light only the first and the last. A malformed
    /// colour makes SKColor.Parse throw while these fields are set up.
    /// </summary>
    public static readonly Material
        Gloom = Of("#7452B8", "#42287E", "#1A0E3C", "#C4A0FF"), Night = Of("#3E3060", "#221840", "#0C0620", "#8E74D0"),
        Abyss = Of("#1A0C28", "#100620", "#080412", "#2A1840"), Fur = Of("#7C88B8", "#485080", "#1A1E3C", "#C8D8FF"),
        DarkFur = Of("#485080", "#2C3258", "#12162E", "#7C88B8"), Ivory = Of("#FFF8E4", "#D8C4A0", "#7A6450", "#FFFFFF"),
        Steel = Of("#C0C8E0", "#707A9E", "#2A3050", "#F8FAFF"), Iron = Of("#707A9E", "#444C70", "#1C2038", "#B0B8D8"),
        Sheet = Of("#F6F6FF", "#B8BEE8", "#5E649A", "#FFFFFF"), Stone = Of("#ACA6BE", "#6E6888", "#2E2A48", "#E4E0F4"),
        Slate = Of("#726C8E", "#484262", "#201C38", "#A8A0C4"), Blood = Of("#EC3C58", "#A01232", "#480612", "#FF9AA0"),
        Wine = Of("#8E1434", "#5A0A24", "#280410", "#D84868"), Leaf = Of("#68BC78", "#2C7850", "#0C3024", "#C0FFC0"),
        Moss = Of("#348058", "#1C5040", "#08241C", "#70C088"), Gold = Of("#FFDC80", "#C8922E", "#60380C", "#FFF6D0"),
        Wood = Of("#A8744A", "#6C442C", "#2C170E", "#E8B888"), Bark = Of("#6C4A34", "#442C22", "#1C100C", "#A87C58"),
        Scale = Of("#E05844", "#94202A", "#38060F", "#FFB48A"), Ember = Of("#FF9A30", "#FF6A2A", "#A82008", "#FFE08A"),
        Ice = Of("#70C8FF", "#5AA0E0", "#1C4A8A", "#DFF6FF"), Sap = Of("#98F050", "#58B030", "#205010", "#EEFFB0");

    /// <summary>
    /// A solid also becomes the ground to which later markings in the same limb are clipped.
    /// </summary>
    public static Patch Solid(string outline, Material material) => new(Outline(outline), material);

    public static Patch Solid(SKPath shape, Material material) => new(shape, material);

    /// <summary>
    /// The outline may run over the edge of the body, since the clip trims it.
    /// </summary>
    public static Patch Mark(string outline, Material material) => new(Outline(outline), material, Coat.Marking);

    public static Patch Mark(SKPath shape, Material material) => new(shape, material, Coat.Marking);

    /// <summary>
    /// The stroke is turned into a filled shape, so a line is clipped and coloured like other
    /// markings.
    /// </summary>
    public static Patch Lines(string way, Material material, float width = 1.4f) =>
        new(Outline(way).Outlined(width), material, Coat.Marking);

    /// <summary>
    /// A light is not clipped and leaves the ground as it was: a marking after it still lies on the
    /// solid before it.
    /// </summary>
    public static Patch Glow(string outline, Material material) => new(Outline(outline), material, Coat.Light);

    public static Patch Glow(SKPath shape, Material material) => new(shape, material, Coat.Light);

    /// <summary>A limb, a neck or a horn: a smooth way through places, as thick at each as its radius.</summary>
    public static Patch Tube(Material material, params (float X, float Y, float Radius)[] way) => new(TubeShape(way), material);

    /// <summary>
    /// Needs two knots or more, because Along reads them in pairs. Three knots give 21 samples and
    /// 64 points: 21 and a cap of 11 for each side.
    /// </summary>
    public static SKPath TubeShape(params (float X, float Y, float Radius)[] way)
    {
        const int steps = 10;
        var knots = Array.ConvertAll(way, knot => new Vector3(knot.X, knot.Y, knot.Radius));
        // The extra sample is the last knot itself.
        var samples = Enumerable.Range(0, (knots.Length - 1) * steps + 1).Select(i => Along(knots, (float)i / steps)).ToArray();
        // Walked backwards, the same samples yield the opposite edge, and that cap rounds off the
        // start.
        var outline = Side(samples).Concat(Side([.. samples.Reverse()]));
        return Polygon([.. outline.Select(point => (point.X, point.Y))]);
    }

    /// <summary>
    /// A closed shape whose edges sag between its corners, like fur and rags; below 0 they swell, like petals and leaves.
    /// </summary>
    /// <param name="corners">With the clock.</param>
    public static Patch Ragged(Material material, float sag, params (float X, float Y)[] corners) => new(Figures.Build(path =>
    {
        // Starting at the last corner lets the first turn of the loop draw the edge that closes
        // the shape.
        path.MoveTo(corners[^1].X, corners[^1].Y);
        var last = corners[^1];
        foreach (var corner in corners)
        {
            var (x, y) = (corner.X - last.X, corner.Y - last.Y);
            // The control point leaves the middle of the edge at a right angle. From (0, 0) to
            // (20, 0) with a sag of .1 it is (10, 2), and the curve dips by 1. Corners against the
            // clock would turn sagging into swelling.
            path.QuadTo(last.X + x / 2 - y * sag, last.Y + y / 2 + x * sag, corner.X, corner.Y);
            last = corner;
        }
        path.Close();
    }), material);

    /// <summary>A round thing with a wavy edge: a bloom, a crown of leaves.</summary>
    public static Patch Puff(Material material, float x, float y, float width, float height, int lobes, float turn = 0,
        float sag = -.42f) =>
        Ragged(material, sag, [.. Enumerable.Range(0, lobes).Select(i => (i + .2f * MathF.Sin(i * 2.4f)) * MathF.Tau / lobes + turn)
            .Select(angle => (x + MathF.Cos(angle) * width, y + MathF.Sin(angle) * height))]);

    /// <summary>Teeth or thorns along a line. They stand on its left; a negative length turns them over.</summary>
    public static Patch Teeth(Material material, (float X, float Y) from, (float X, float Y) to, int count, float length)
    {
        var (start, step) = (new Vector2(from.X, from.Y), new Vector2(to.X - from.X, to.Y - from.Y) / count);
        // A quarter turn of the step: when the line runs to the right, the tips point up. The two
        // ends must differ, or there is no direction to normalize.
        var tip = Vector2.Normalize(new(step.Y, -step.X)) * length;
        // Even points lie on the line, odd ones are tips, by turns of full and three-quarter
        // length. Three teeth of 8 from (0, 0) to (30, 0) have tips at (5, -8), (15, -6) and (25,
        // -8).
        var points = Enumerable.Range(0, count * 2 + 1).Select(i => start + step * i / 2 + tip * (i % 2) * (i % 4 == 1 ? 1 : .75f));
        return new(Polygon([.. points.Select(point => (point.X, point.Y))]), material);
    }

    /// <summary>Skin between the fingers of an arm. The last of the tips is where it joins the body.</summary>
    public static Limb Wing(string name, Material skin, Material bone, (float X, float Y) root, (float X, float Y) wrist,
        params (float X, float Y)[] tips)
    {
        // The hem between two tips is pulled towards the wrist: its control point is 68% their
        // middle and 32% the wrist.
        var sail = Figures.Build(path =>
        {
            path.MoveTo(root.X, root.Y);
            path.LineTo(wrist.X, wrist.Y);
            path.LineTo(tips[0].X, tips[0].Y);
            foreach (var (last, tip) in tips.Zip(tips[1..]))
                path.QuadTo((last.X + tip.X) * .34f + wrist.X * .32f, (last.Y + tip.Y) * .34f + wrist.Y * .32f, tip.X, tip.Y);
            path.Close();
        });
        // The middle knot lies 3 above the straight line, which arches the finger.
        var fingers = tips[..^1].Select(tip =>
            Tube(bone, (wrist.X, wrist.Y, 2.2f), ((wrist.X + tip.X) / 2, (wrist.Y + tip.Y) / 2 - 3, 1.7f), (tip.X, tip.Y, .5f)));
        // The sign leans the thumb towards the root, so wings on either side can use this.
        var thumb = Tube(Ivory, (wrist.X, wrist.Y, 2.6f), (wrist.X + MathF.Sign(root.X - tips[0].X) * 5, wrist.Y - 10, .3f));
        // The arm comes last and covers the roots of fingers and thumb at the wrist.
        return new(name, [new(sail, skin), .. fingers, thumb, Tube(bone, (root.X, root.Y, 5), (wrist.X, wrist.Y, 3.4f))]);
    }

    /// <summary>Three claws that point to the left.</summary>
    public static IEnumerable<Patch> Claws(float x, float y, float size) => Enumerable.Range(0, 3).Reverse()
        .Select(i => x + i * size * .75f).Select(at => Tube(Ivory, (at + size * .5f, y - size * .6f, size * .34f),
            (at - size * .2f, y - size * .4f, size * .26f), (at - size * .7f, y + size * .2f, .2f)));

    /// <summary>
    /// A Catmull-Rom spline, which passes through its knots; the radius is blended like x and y.
    /// </summary>
    static Vector3 Along(Vector3[] knots, float at)
    {
        // The last sample has no knot after it, so it counts as the end of the last stretch: with
        // three knots, 2 gives i = 1 and t = 1.
        var i = Math.Min((int)at, knots.Length - 2);
        var (a, b, c, d, t) = (knots[Math.Max(i - 1, 0)], knots[i], knots[i + 1], knots[Math.Min(i + 2, knots.Length - 1)], at - i);
        return b + .5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    /// <summary>One edge of a tube, and the round cap at its end.</summary>
    static IEnumerable<Vector2> Side(Vector3[] samples)
    {
        var angle = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            var way = samples[Math.Min(i + 1, samples.Length - 1)] - samples[Math.Max(i - 1, 0)];
            yield return Round(samples[i], angle = MathF.Atan2(way.Y, way.X) - MathF.PI / 2);
        }
        // Eleven steps of 15 degrees; the edges already hold both ends of the half turn.
        for (var i = 1; i < 12; i++) yield return Round(samples[^1], angle + MathF.PI * i / 12);

        static Vector2 Round(Vector3 middle, float angle) =>
            new Vector2(middle.X, middle.Y) + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * middle.Z;
    }

    /// <summary>
    /// Whatever else a material holds is taken over from Glass.
    /// </summary>
    public static Material Of(string top, string middle, string bottom, string glow) =>
        Material.Glass with
        {
            Top = SKColor.Parse(top),
            Middle = SKColor.Parse(middle),
            Bottom = SKColor.Parse(bottom),
            Glow = SKColor.Parse(glow)
        };
}
