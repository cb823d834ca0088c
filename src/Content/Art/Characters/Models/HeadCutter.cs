/*
 * Splits a head into cutouts: flat ones for skin, hair and marks, and bending ones for eyes and
 * brows. Cut joins Layers and Marks and gives them the place of the head; the sheets are painted
 * once in a blank mood, and movement comes later, when a Bending is asked with the rig's settings.
 * Eye and Brow build those bendings on AtEye, which leads from the frame of an eye to that of the
 * face. A lid's movement is measured against the lids at rest, so drawing and bending must use the
 * same eyes.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Cuts a head into the layers of a model, and says how lids, brows and lips bend.</summary>
sealed class HeadCutter(Figure figure)
{
    /// <summary>Faces are seen closer than anything else.</summary>
    const float Fineness = 2.2f, HairFineness = 1.6f;

    /// <summary>In units of the face, at the parameters' ends.</summary>
    public const float BrowAngle = 13, BrowLift = 10, LookAcross = 8, LookUp = 5, MostCheek = .45f;

    /// <summary>
    /// A bending asks for its settings by these ids, and the same ids must stand in the cutout's
    /// Follows.
    /// </summary>
    const string Smile = "PARAM_EYE_SMILE", Angle = "PARAM_BROW_ANGLE", Lift = "PARAM_BROW_Y";
    const string BallX = "PARAM_EYE_BALL_X", BallY = "PARAM_EYE_BALL_Y", BallForm = "PARAM_EYE_BALL_FORM";

    static readonly SKRect FaceArea = new(-125, -165, 125, 135), HairArea = new(-230, -340, 230, 480);
    /// <summary>
    /// No blush here, so it does not get into the skin; the cheeks are painted with a mood of their
    /// own.
    /// </summary>
    static readonly Mood Blank = new(MouthShape.Calm, Blush: 0);
    /// <summary>
    /// -1 is the character's right eye, named R, and it comes first.
    /// </summary>
    static readonly int[] BothSides = [-1, 1];

    readonly Character _c = figure.Character;

    /// <summary>
    /// Lazy: nothing is painted before the result is walked, and a second walk paints it all again.
    /// </summary>
    public IEnumerable<Cutout> Cut() => Layers().Concat(Marks()).Select(cutout => cutout with { Place = figure.HeadPlace });

    /// <summary>
    /// The order of the yields is that of the stack: the hair follows the brows, and the fainter
    /// copies of the brows follow the hair.
    /// </summary>
    IEnumerable<Cutout> Layers()
    {
        yield return Flat("D_EARS", "ears", e => FaceOn(e).Ears());
        yield return Flat("D_FACE", "face", e =>
        {
            using SKPath shadow = new HairPainter(e, _c.Hair, _c.Face, _c.Colours).Shadow();
            // The shadow of the hair is painted into the skin, so it stays on the face when the
            // front hair moves.
            FaceOn(e).Skin(shadow);
        });
        yield return Flat("D_CHEEKS", "face", e => FaceOn(e, Blank with { Blush = 1.4f }).Cheeks()) with { Fade = ("PARAM_CHEEK", 0, 1) };
        yield return Flat("D_WEARY", "face", e => FaceOn(e).Weariness()) with { Part = "PARTS_UNWELL" };
        yield return Flat("D_NOSE", "face nose", e => FaceOn(e).Nose());
        foreach (Cutout cutout in new MouthCutter(_c).Cut().Concat(BothSides.SelectMany(Eye))) yield return cutout;
        yield return Flat("D_TEARS", "face", e => FaceOn(e).Tears()) with { Fade = ("PARAM_TEAR", 0, 1) };
        // Kept in an array because they are yielded twice; a lazy sequence would paint them again
        // for the copies.
        Cutout[] brows = [.. BothSides.Select(Brow)];
        foreach (Cutout brow in brows) yield return brow;
        yield return Cutout.Flat("D_HAIR_FRONT", "hair_front", Sheet.Paint(HairArea, HairFineness, e =>
        {
            new HairPainter(e, _c.Hair, _c.Face, _c.Colours).Front();
            // Adornments share the sheet of the front hair, over it, and so move with it.
            foreach (Adornment adornment in _c.Adornments) adornment(e, _c.Colours, _c.Face);
            Finish.Tint(e.Canvas, Finish.Top, Finish.Foot);
        })!, 20) with
        { Part = "PARTS_HAIR" };
        // The copy keeps sheet, bending and Follows, so it moves exactly as the brow beneath; only
        // id and opacity differ.
        foreach (Cutout brow in brows) yield return brow with { Id = $"{brow.Id}.THROUGH_HAIR", Opacity = Figure.BrowsThroughHair };
        yield return Flat("D_PLASTER", "face", e => Adornments.Plaster()(e, _c.Colours, _c.Face)) with { Part = "PARTS_UNWELL" };
        // Tagged as front hair, although the face painter draws it.
        yield return Flat("D_SWEAT", "hair_front", e => FaceOn(e).Sweat()) with { Part = "PARTS_MARK_SWEAT" };
        yield return Flat("D_ANGER", "hair_front", e => FaceOn(e).Vein()) with { Part = "PARTS_MARK_ANGER" };
    }

    IEnumerable<Cutout> Marks()
    {
        float x = _c.Face.Place(0, 0).X, mouth = _c.Face.MouthY;
        yield return Cutout.Mark("D_REF.EYES", "face", new(x - 70, -16, x + 70, 28));
        yield return Cutout.Mark("D_REF.MOUTH", "face", new(x - 30, mouth - 18, x + 30, mouth + 22));
        // The lower edge follows the chin: a Chin of 6 puts it at 110.
        yield return Cutout.Mark("D_REF.FACE", "face", new(-88, -50, 88, 104 + _c.Face.Chin));
        yield return Cutout.Mark("D_REF.HEAD", "face", new(-120, -190, 120, 70));
    }

    /// <summary>The ball is a window between the lids: they move over it, and it slides behind them.</summary>
    IEnumerable<Cutout> Eye(int side)
    {
        string name = side < 0 ? "R" : "L", open = $"PARAM_EYE_{name}_OPEN";
        // The lids with no settings applied, from which the pieces below reckon their shifts.
        var rest = new Lids(_c.Eyes);
        Vector2 iris = _c.Face.IrisOf(_c.Eyes, side);
        // A strip whose colour matters only from top to bottom: full down to 2.8 (.14 of 20), gone
        // at 6.8.
        Sheet shadow = Paint(e =>
            e.Fill(Shape.Box(-6, -4, 6, 24), new(0, 0), new(0, 20), (.14f, EyePainter.LidShadow), (.34f, EyePainter.LidShadow.Fade(0))));

        // Works backwards, from a place in the window to the point of the drawing seen there. With
        // BALL_X at 1 the iris shows 8 to the right; a positive BALL_Y raises it, as y grows
        // downwards. BALL_FORM at 1 shrinks the distances looked up to .66, which makes the ball
        // appear about 1.5 times as large.
        yield return Window("BALL", Paint(e => EyeOn(e, side).Ball()),
            (s, at, _) => iris + (at - iris - new Vector2(s(BallX) * LookAcross, -s(BallY) * LookUp)) * (1 - .34f * s(BallForm)), BallX,
                BallY, BallForm);
        // Each column shows x 0 of the strip, so the shadow follows the curve of the upper lid. It
        // asks no settings of its own and needs no further ids.
        yield return Window("SHADOW", shadow, (_, _, down) => new(0, down * 20)) with { Rows = 1 };
        yield return Lid("LOWER", e => EyeOn(e, side).LowerLid(), (lids, x, y) =>
            y + lids.Lower(x) - rest.Lower(x)) with
        { Fade = (open, .05f, .4f) };
        // The crease goes half as far as the upper lid: when that sinks by 10, it sinks by 5.
        yield return Lid("CREASE", e => EyeOn(e, side).Crease(), (lids, x, y) =>
            y + (lids.Upper(x) - rest.Upper(x)) / 2) with
        { Fade = (open, 0, .6f) };
        // Lashes sit on the lid as it is now, and their distance from it is scaled by Squash.
        yield return Lid("LASHES", e => EyeOn(e, side).Lashes(), (lids, x, y) => lids.Upper(x) + (y - rest.Upper(x)) * lids.Squash);

        // Smile goes in twice, as the height of the cheek, at most .45, and as it is.
        Lids LidsAt(Setting s) => new(_c.Eyes, s(open), s(Smile) * MostCheek, s(Angle) * BrowAngle, s(Smile));

        Cutout Window(string piece, Sheet sheet, Func<Setting, Vector2, float, Vector2> shows, params string[] more) =>
            new($"D_EYE_{name}.{piece}", "face features", sheet, 16, 1, (s, across, down) =>
            {
                // Taken from the lids at rest, so columns keep their x and only slide up and down.
                float x = rest.Across(across);
                // Down 0 lies on the upper lid and 1 on the lower; where the lids meet, the window
                // has no height left.
                Vector2 at = AtEye(side, x, float.Lerp(LidsAt(s).Upper(x), LidsAt(s).Lower(x), down));
                return (at, shows(s, at, down));
            })
            { Follows = [open, Smile, Angle, .. more], Part = "PARTS_EYES" };

        // Its columns are those of the window, and two more for what reaches beyond the corners.
        Cutout Lid(string piece, Action<Easel> draw, Func<Lids, float, float, float> bent) =>
            Sheared($"D_EYE_{name}.{piece}", side, Paint(draw), 18, across => across switch
            {
                0 => -_c.Eyes.Width - 6,
                1 => _c.Eyes.Width + 16,
                _ => rest.Across((across * 18 - 1) / 16),
            }, (s, x, y) => bent(LidsAt(s), x, y)) with
            { Follows = [open, Smile, Angle], Part = "PARTS_EYES" };
    }

    /// <summary>
    /// Eleven column edges from -27 to 36, 6.3 apart. The shift depends on x but not on y, so the
    /// brow slants and lifts without getting thicker.
    /// </summary>
    Cutout Brow(int side) => Sheared($"D_BROW_{(side < 0 ? "R" : "L")}", side, Paint(e => EyeOn(e, side).Brow()), 10,
        across => float.Lerp(-27, 36, across), (s, x, y) => y + EyePainter.BrowShift(x, s(Angle) * BrowAngle, s(Lift) * BrowLift)) with
    {
        Follows = [Angle, Lift],
        Part = "PARTS_BROWS",
    };

    /// <summary>A sheet at an eye whose columns slide up and down.</summary>
    Cutout Sheared(string id, int side, Sheet sheet, int columns, Func<float, float> column, Func<Setting, float, float, float> bent) =>
        new(id, "face features", sheet, columns, 1, (s, across, down) =>
        {
            // The sheet is in units of the face; without EyeLevel y counts from the eye, as the
            // lids do.
            float x = column(across), y = sheet.Corner.Y + sheet.Size.Y * down - _c.Face.EyeLevel;
            // Only the first point heeds the settings; the second stays on the drawing as painted.
            return (AtEye(side, x, bent(s, x, y)), AtEye(side, x, y));
        });

    Vector2 AtEye(int side, float x, float y) => _c.Face.AtEye(_c.Eyes, side, new(x, y));

    FacePainter FaceOn(Easel easel, Mood? mood = null) => new(easel, _c.Face, _c.Eyes, mood ?? Blank, _c.Colours);

    EyePainter EyeOn(Easel easel, int side) => new(easel, _c.Face, _c.Eyes, Blank, _c.Colours, side);

    /// <summary>
    /// The part is a default that several layers replace by a further with.
    /// </summary>
    static Cutout Flat(string id, string tags, Action<Easel> draw) =>
        Cutout.Flat(id, tags, Paint(draw, room: 0), 18) with { Part = "PARTS_FACE" };

    /// <summary>
    /// The room is for sheets that bend; Flat asks for none.
    /// </summary>
    public static Sheet Paint(Action<Easel> draw, float room = 32) => Sheet.Paint(FaceArea, Fineness, draw, room: room)!;
}
