/*
 * Makes a runner's figure parts, each painted about its own joint so that a rig can turn it there.
 * PartsOf lists the parts and their rooms, and each part creates a new RunnerPainter on its canvas
 * when it is drawn, so no state passes from one part to another. Dyed picks a colour from the
 * given dyes or else from the character, and lightens it when it is dark. AtHead lets the hair and
 * face painters of the large pictures work in their own coordinates, scaled down onto the neck.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Paints the parts of a small figure that runs to the right: a large head, short limbs, everything cut at the joints.</summary>
/// <param name="dyes">Those that differ from the character's own.</param>
sealed class RunnerPainter(Easel easel, Character character, IReadOnlyDictionary<Dye, Tone>? dyes)
{
    public static readonly Vector2 NearShoulder = new(-9, -48);

    const Bend S = Bend.Sharp;

    /// <summary>The head is the same as in the large pictures, only smaller.</summary>
    const float HeadSize = .44f, Chin = 112;

    /// <summary>The origin lies between the hips. Limbs hang straight down; the feet are drawn below the origin.</summary>
    static readonly Vector2 Neck = new(2, -60), FarShoulder = new(8, -48), NearHip = new(-5, 6), FarHip = new(6, 6), Ankle = new(0, 75),
        ToElbow = new(0, 27), ToKnee = new(0, 33);

    /// <summary>
    /// These rooms are measured from the joint, and Part moves them to where the joint lies.
    /// </summary>
    static readonly SKRect LimbRoom = new(-24, -24, 36, 56), HeadRoom = new(-320, -260, 160, 160), ClothRoom = new(-160, -40, 60, 130);

    /// <summary>
    /// FallenHead uses the same names to replace these faces. A name changed only here would leave
    /// an ordinary face in the fallen figure.
    /// </summary>
    static readonly (string Name, Mood Mood)[] Faces =
    [
        ("resolve", Mood.Resolve), ("calm", Mood.Calm), ("smile", Mood.Laugh), ("joy", Mood.Joy), ("shout", Mood.Anger),
        ("hurt", Mood.Hurt), ("tired", Mood.Sad with { Open = .55f, Sweat = true }), ("shut", Mood.Asleep), ("shock", Mood.Shock),
    ];

    readonly Colouring _colours = character.Colours;
    readonly RunnerWear _wear = character.Runner;

    public static IEnumerable<FigurePart> PartsOf(Character character, IReadOnlyDictionary<Dye, Tone>? dyes = null)
    {
        var wear = character.Runner;
        yield return FigureDrawing.Shadow(0, 85, 116);
        yield return Part("body", default, new(-30, -74, 34, 20), p => p.Body());
        yield return Part("hair", Neck, HeadRoom, p => p.AtHead(hair => hair.Behind()));
        yield return Part("fringe", Neck, HeadRoom, p => p.Fringe());
        foreach (var (name, mood) in Faces) yield return Part(name, Neck, new(-90, -140, 90, 30), p => p.Face(mood));
        foreach (var (side, far, shoulder, hip) in new[] { ("r", false, NearShoulder, NearHip), ("l", true, FarShoulder, FarHip) })
        {
            yield return Part($"arm_{side}", shoulder, LimbRoom, p => p.UpperArm(far));
            yield return Part($"forearm_{side}", shoulder + ToElbow, LimbRoom, p => p.Forearm(far));
            yield return Part($"thigh_{side}", hip, LimbRoom, p => p.Thigh(far));
            yield return Part($"shin_{side}", hip + ToKnee, LimbRoom, p => p.Shin(far));
            yield return Part($"foot_{side}", Ankle, LimbRoom, p => p.Foot(far));
        }
        // Clothes that the character lacks, shown by a 0 or a null, give no part at all.
        if (wear.Skirt > 0) yield return Part("skirt", default, ClothRoom, p => p.Skirt());
        if (wear.Tail > 0) yield return Part("tail", default, ClothRoom, p => p.Tail());
        if (wear.Cape is { } cape) yield return Part("cape", new(0, -54), ClothRoom, p => p.Cape(cape));
        if (wear.Scarf is { } scarf) yield return Part("scarf", new(1, -58), ClothRoom, p => p.Scarf(scarf));
        if (RunnerWeapons.KindOf(character) == "BOW") yield return Part("arrow", FarShoulder, new(-80, -100, 60, 100), p => p.Arrow());

        FigurePart Part(string name, Vector2 joint, SKRect room, Action<RunnerPainter> draw)
        {
            // SKRect is a struct, so this moves a copy and leaves the shared rooms alone. For the
            // near shoulder at (-9, -48), LimbRoom becomes -33, -72, 27, 8.
            room.Offset(joint.X, joint.Y);
            // The room is in the figure's coordinates, but the canvas is shifted to the joint, so
            // the drawing methods count from (0, 0).
            return new(name, room, canvas => canvas.At(joint.X, joint.Y, 1, 0, () => draw(new(new Easel(canvas), character, dyes))));
        }
    }

    /// <summary>
    /// A dye that the costume doesn't name falls back to the character's own. Both ways pass
    /// through Lifted, so a dark costume is lightened too.
    /// </summary>
    Tone Dyed(Dye dye) => Lifted(dyes != null && dyes.TryGetValue(dye, out var tone) ? tone : _colours[dye]);

    /// <summary>The roads are dark: black cloth is drawn lighter than in the large pictures.</summary>
    static Tone Lifted(Tone tone)
    {
        tone.Base.ToHsv(out _, out _, out float value);
        // The value runs from 0 to 100. #1C1428 has about 16, so it is mixed with a tone in which
        // each shade has moved one step lighter; the line colour stays as it is.
        return value > 45 ? tone : tone.Mix(new Tone(tone.Light, tone.Base, tone.Shade, tone.Light.Lighten(.15f), tone.Line), .7f);
    }

    /// <summary>
    /// The hair's shadow goes onto the skin with the form, before the features are painted over it.
    /// </summary>
    void Face(Mood mood) => AtHead(hair =>
    {
        var painter = new FacePainter(easel, FaceShape(), character.Eyes, mood, _colours);
        using SKPath shadow = hair.Shadow();
        painter.Form(shadow);
        painter.Features();
    });

    /// <summary>
    /// Adornments come after the front hair, so that they lie on top of it.
    /// </summary>
    void Fringe() => AtHead(hair =>
    {
        hair.Front();
        foreach (Adornment adornment in character.Adornments) adornment(easel, _colours, FaceShape());
    });

    /// <summary>An arrow on the drawn string, seen from the bow's grip.</summary>
    void Arrow()
    {
        // The string runs from both tips of the bow to (-62, 0), the point where the arrow's shaft
        // begins.
        foreach (float tip in (ReadOnlySpan<float>)[-90, 90]) easel.Canvas.Line(-36, tip, -62, 0, 1.2f, Dyed(Dye.White).Base);
        // The wide dark line is drawn first, and .8 of it shows on either side of the gold one as
        // an outline.
        easel.Canvas.Line(-62, 0, 30, 0, 3.6f, Dyed(Dye.Leather).Line);
        easel.Canvas.Line(-62, 0, 30, 0, 2, Dyed(Dye.Gold).Base);
        easel.Piece(Dyed(Dye.Silver), [(26, -5.5f, S), (46, 0, S), (26, 5.5f, S), (30, 0, S)], 1, 1.2f);
        easel.Piece(Dyed(Dye.Second), [(-62, -6, S), (-48, -5, S), (-42, 0, S), (-48, 5, S), (-62, 6, S), (-57, 0, S)], 1, 1.1f);
    }

    FaceShape FaceShape() => character.Face with { Turn = .95f, Chin = character.Face.Chin * .3f, Cheeks = 6 };

    /// <summary>
    /// The inner shift happens in the large picture's units: y 112 there, the chin, lands on the
    /// neck joint, and a point at y 0 lies 112 * .44, about 49 units, above it.
    /// </summary>
    void AtHead(Action<HairPainter> draw) => easel.Placed(0, 0, 0, HeadSize, HeadSize, () => easel.Placed(0, -Chin, 0, 1, 1, () =>
        draw(new HairPainter(easel, Flying(character.Hair), FaceShape(), _colours))));

    /// <summary>Long hair streams behind a runner; plaits, which lie on the breast, are left out.</summary>
    static HairStyle Flying(HairStyle style) => style with
    {
        Behind = Stream(style.Behind),
        Sides = Stream(style.Sides),
        Tails = Stream(Trailing(style.Tails)),
        Braids = [],
    };

    /// <summary>A single tail that would fly ahead is worn on the other side.</summary>
    static Lock[] Trailing(Lock[] tails) => tails.Length > 0 && tails.Average(l => l.Way[^1].X) > 60
        ? [.. tails.Select(l => l.Mirrored())] : tails;

    /// <summary>
    /// Flying sends the tails through Trailing before they come here, because its limit of 60 is
    /// meant for hair that still hangs; once streamed, the points lie further back.
    /// </summary>
    static Lock[] Stream(Lock[] locks) => [.. locks.Select(l => l with { Way = [.. l.Way.Select(Stream)] })];

    static Dot Stream(Dot dot)
    {
        // Hair down to y 40 stays put. Below that the reach grows ever more slowly towards 330: a
        // dot at y 370 has 330 loose, reaches about 209, and so moves 163 back and ends at y 128.
        // However long the hair, it can't stream more than about 257 back.
        float loose = Math.Max(0, dot.Y - 40), reach = 330 * (1 - MathF.Exp(-loose / 330));
        return dot with { At = new Vector2(dot.X - reach * .78f, Math.Min(dot.Y, 40) + reach * .42f) };
    }

    void Body()
    {
        Tone top = Dyed(_wear.Top), front = Dyed(_wear.Front), gold = Dyed(Dye.Gold);
        float w = character.Face.Male ? 1.12f : 1;
        // Only the x values are multiplied by w, so a man's trunk is 12 percent wider but no
        // taller, and the joints fit both.
        easel.Piece(top, [(-9 * w, -60, S), (-19 * w, -48), (-17 * w, -24), (-16 * w, 6, S), (0, 11), (17 * w, 6, S), (16 * w, -20),
            (20 * w, -42), (10 * w, -60, S), (0, -57)], 4, 1.5f, inner: () =>
        {
            using SKPath panel = Shape.Closed((7, -60, S), (11, -30), (8, 10, S), (24, 10, S), (26, -40), (12, -62, S));
            easel.Fill(panel, front.Base);
            easel.Line(1.8f, gold.Base, (7, -60), (11, -30), (8, 10));
            for (int i = 0; i < 4; i++) easel.Bead(new(14, -44 + i * 12), 1.7f, gold);
        });
        // The belt, its gem and then the collar follow the coat, because they lie over its lower
        // part and its neck.
        easel.Piece(Dyed(Dye.Leather), [(-17 * w, -8, S), (0, -4), (17 * w, -8, S), (17 * w, 1, S), (0, 5), (-17 * w, 1, S)], 2, 1.3f);
        easel.Gem(new(7, -1), 3.4f, 3.8f, Dyed(Dye.Gem), gold);
        easel.Piece(top, [(-9, -66, S), (0, -63), (10, -66, S), (12, -56, S), (0, -53), (-11, -56, S)], 2, 1.3f);
    }

    /// <summary>
    /// The length must equal ToElbow, as the forearm starts there. The end's 7.2 is also the
    /// forearm's starting radius, so the round ends cover each other at whatever angle the elbow
    /// bends.
    /// </summary>
    void UpperArm(bool far) => Limb(Dyed(_wear.Sleeves), far, 27, 8.2f, 7.2f);

    void Forearm(bool far)
    {
        // The glove goes straight to Piece and must be darkened here. The sleeve is passed as it
        // is, since Limb applies Far itself and would otherwise darken it twice.
        Tone glove = Far(Dyed(_wear.Hand), far);
        easel.Piece(glove, [(-7, 24), (7, 23), (9, 33), (1, 40), (-8, 34)], 3, 1.4f);
        easel.Line(1.1f, glove.Line.Fade(.7f), (-1, 33), (4, 32), (7, 34));
        // The sleeve covers the glove's upper edge. OpenJoint has to follow it, because it erases
        // only paint that is already there; the gold cuff then hides the seam.
        Limb(Dyed(_wear.Sleeves), far, 25, 7.2f, 6.4f);
        OpenJoint();
        easel.Line(3.6f, Dyed(Dye.Gold).Line, (-7, 21), (0, 23), (7, 21));
        easel.Line(2.2f, Dyed(Dye.Gold).Base, (-7, 21), (0, 23), (7, 21));
    }

    /// <summary>
    /// Length and end radius match ToKnee and the shin's start, as they do at the elbow.
    /// </summary>
    void Thigh(bool far) => Limb(Dyed(_wear.Legs), far, 33, 11, 8.6f);

    void Shin(bool far)
    {
        Tone boot = Far(Dyed(_wear.Boots), far), gold = Dyed(Dye.Gold);
        // The leg stops at 16, plus a round end of 8, because the boot hides it from about 7 down.
        Limb(Dyed(_wear.Legs), far, 16, 8.6f, 8);
        OpenJoint();
        easel.Piece(boot, [(-9.5f, 7, S), (0, 9), (9.5f, 7, S), (8, 24), (7.5f, 36), (0, 41), (-7.5f, 36), (-8, 24)], 4, 1.5f,
            inner: () => easel.Line(2.4f, boot.Light.Fade(.7f), (-4, 12), (-3, 24), (-3, 34)));
        easel.Line(3.4f, gold.Line, (-9.5f, 9), (0, 11), (9.5f, 9));
        easel.Line(2.1f, gold.Base, (-9.5f, 9), (0, 11), (9.5f, 9));
    }

    void Foot(bool far)
    {
        Tone boot = Far(Dyed(_wear.Boots), far);
        // The underside lies 11 below the ankle, which puts it at y 86 in the figure.
        easel.Piece(boot, [(-7, -5), (2, -7), (11, -2), (22, 3), (23, 11, S), (-8.5f, 11, S), (-9, 2)], 3, 1.5f, inner: () =>
        {
            easel.Line(2, boot.Light.Fade(.7f), (8, 0), (14, 2), (19, 5));
            using SKPath sole = Shape.Box(-12, 7.8f, 28, 14);
            easel.Fill(sole, boot.Deep);
        });
    }

    /// <summary>A rounded piece between two joints.</summary>
    void Limb(Tone tone, bool far, float length, float from, float to) =>
        easel.Piece(Far(tone, far), [(-from, 0), (0, -from), (from, 0), (to, length), (0, length + to), (-to, length)], from * .5f, 1.5f);

    /// <summary>Lets a lower limb fade into the round end of the upper one: no line crosses elbow or knee.</summary>
    void OpenJoint() => easel.Canvas.Fill(new SKRect(-20, -20, 20, -1.5f), SKColors.Black, 1.2f, SKBlendMode.DstOut);

    /// <summary>What lies on the far side is a little darker.</summary>
    static Tone Far(Tone tone, bool far) => far ? tone.Mix(new Tone(tone.Shade, tone.Deep, tone.Deep, tone.Base, tone.Line), .7f) : tone;

    void Skirt()
    {
        // The hem falls further back as the skirt gets longer: a length of 50 puts its rear corner
        // at (-48, 46) and its front one at (28, 48).
        Panel skirt = Cloth.Drape(new(-17, -2), new(17, -2), new(-38 - _wear.Skirt * .2f, _wear.Skirt - 4), new(28, _wear.Skirt - 2), 4,
            3, .4f, 7, .2f);
        easel.Draped(skirt, Dyed(_wear.SkirtDye), () => easel.Band(skirt, Dyed(Dye.Gold), .86f, .93f), cast: 3);
    }

    void Tail()
    {
        // A tail of 66 ends at about (-81, 41) behind and (-6, 66) in front, so a longer one
        // streams both back and down.
        Panel tail = Cloth.Drape(new(-17, -6), new(8, -4), new(-40 - _wear.Tail * .62f, _wear.Tail * .62f), new(-6, _wear.Tail), 3, 4,
            .3f, 7, .3f);
        easel.Draped(tail, Dyed(_wear.Top), () => easel.Band(tail, Dyed(Dye.Gold), .90f, .94f), cast: 0);
    }

    void Cape(Dye dye)
    {
        // The cape has one size for everyone. Its hem reaches 124 back and 98 down from its joint,
        // within ClothRoom's 160 and 130, and a larger one would need more room.
        Panel cape = Cloth.Drape(new(-16, -2), new(8, -2), new(-124, 46), new(-34, 98), 3.4f, 6, .3f, 10, .3f);
        easel.Draped(cape, Dyed(dye), () => easel.Band(cape, Dyed(Dye.Gold), .91f, .945f), cast: 0);
    }

    void Scarf(Dye dye)
    {
        Tone tone = Dyed(dye);
        // The streaming end is painted first, so that the wrap round the neck covers the place
        // where it begins.
        easel.Ribbon(tone, null, new(-2, 13), new(-3, 20), (-6, -2), (-34, -10), (-62, 0), (-88, -12), (-116, -4));
        easel.Piece(tone, [(-17, -7), (0, -3), (18, -8), (20, 4), (2, 11), (-18, 6)], 4, 1.5f,
            inner: () => easel.Line(2.6f, tone.Shade, (-15, -1), (0, 4), (16, -2)));
    }
}
