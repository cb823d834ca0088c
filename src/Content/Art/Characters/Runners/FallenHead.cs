/*
 * Paints the hood, the horns and a skull with a movable jaw, as figure parts that take the place
 * of a runner's head. Parts makes one skull for each entry in Faces, with its own jaw and glow.
 * RunnerArt puts these parts before the runner's own and keeps the first of each name, so the
 * names here must match those of RunnerPainter for the ordinary head to vanish.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>What a fallen slayer has in place of a head: a horned skull in a hood, in whose sockets the red moon burns.</summary>
static class FallenHead
{
    static readonly SKRect Room = new(-80, -210, 100, -30);
    static readonly SKColor Bone = SKColor.Parse("#EADFD6"), Dark = SKColor.Parse("#0C0410"), Fire = SKColor.Parse("#FF2438");

    /// <summary>For each face of a runner, how far the jaw hangs and how brightly the eyes burn.</summary>
    static readonly (string Name, float Jaw, float Glow)[] Faces =
    [
        ("resolve", 0, 1), ("calm", 0, .8f), ("smile", 5, 1.3f), ("joy", 5, 1.3f), ("shout", 11, 1.5f),
        ("hurt", 6, .6f), ("tired", 3, .45f), ("shut", 0, 0), ("shock", 10, .7f),
    ];

    /// <summary>
    /// Middle is the x at which the eye's fire is centred, while its y is the same for both
    /// sockets.
    /// </summary>
    static readonly (string Outline, float Middle)[] Sockets =
        [("M0 -114L22 -104C20 -95 4 -92 0 -102Z", 11), ("M45 -114L29 -104C31 -95 43 -93 45 -102Z", 38)];

    public static IEnumerable<FigurePart> Parts =>
    [
        new("hair", Room, Hood),
        new("fringe", Room, Horns),
        .. Faces.Select(face => new FigurePart(face.Name, Room, canvas => Skull(canvas, face.Jaw, face.Glow))),
    ];

    static void Hood(SKCanvas canvas)
    {
        var hood = Figures.Outline("M22 -156C48 -148 60 -120 56 -92C54 -72 44 -56 26 -50L-22 -48C-34 -60 -38 -80 -38 -98"
            + "C-46 -96 -56 -88 -66 -74C-62 -122 -28 -162 22 -156Z");
        // The red stroke comes before the fill, which covers its inner half and leaves a glow
        // outside the hood.
        canvas.Stroke(hood, 4, Fire.Fade(.8f), 1.5f);
        canvas.Fill(hood, Ink.Down(hood.Bounds, SKColor.Parse("#3A2448"), SKColor.Parse("#140A1C")));
        canvas.Stroke(hood, 1.4f, Dark);
    }

    static void Skull(SKCanvas canvas, float jaw, float glow)
    {
        var opening =
            Figures.Outline("M22 -146C46 -136 54 -112 50 -90C46 -70 36 -58 20 -52C0 -58 -14 -78 -14 -100C-12 -124 2 -140 22 -146Z");
        canvas.Fill(opening, Dark);
        canvas.Stroke(opening, 3.5f, SKColor.Parse("#9A1028"));
        // The glow in the mouth grows with the jaw: its lower edge is at -72 when shut and at -61
        // when the jaw hangs by 11.
        canvas.Fill(Figures.Box(new(10, -82, 38, -72 + jaw), 3), Fire.Fade(glow * .6f), 2);
        // The lower jaw is drawn before the skull, whose teeth overlap it while the mouth is shut.
        // Only this piece moves with the jaw.
        Carve(canvas, Figures.Outline("M3 -84L11 -74L14 -78L17 -73L21 -78L24 -73L28 -78L31 -73L35 -78L37 -74L42 -84L39 -66L25 -59L9 -66Z")
            .Moved(0, jaw));
        Carve(canvas, Figures.Outline("M21 -136C38 -135 48 -122 47 -106L49 -95L41 -88L39 -76L35 -82L31 -75L28 -82L24 -75L21 -82L17 -75"
            + "L14 -82L10 -76L7 -87L-6 -93L-6 -108C-6 -124 4 -136 21 -136Z"));
        canvas.Fill(Figures.Outline("M26 -99L30 -89L26 -91L22 -89Z"), Dark);
        canvas.Stroke(Figures.Outline("M14 -135L17 -127L13 -122L16 -116"), 1, Dark.Fade(.8f));
        foreach (var (socket, x) in Sockets)
        {
            canvas.Fill(Figures.Outline(socket), Dark);
            // With a glow of 0, as in "shut", the sockets stay dark. Otherwise the glow scales
            // both dots, so 1.5 makes the outer radius 10.5.
            if (glow == 0) continue;
            canvas.Dot(x, -102, 7 * glow, Fire, 3);
            canvas.Dot(x, -102, 2.2f * glow, SKColor.Parse("#FFE8C8"), .5f);
        }
    }

    static void Horns(SKCanvas canvas)
    {
        Carve(canvas, Figures.Outline("M40 -134C60 -146 62 -166 50 -190C76 -168 76 -138 48 -120Z"));
        Carve(canvas, Figures.Outline("M6 -138C-18 -148 -22 -170 -8 -198C-40 -174 -38 -138 -6 -122Z"));
    }

    /// <summary>
    /// The outline goes on last, so that neither the fill nor the edge shade covers it.
    /// </summary>
    static void Carve(SKCanvas canvas, SKPath bone)
    {
        canvas.Fill(bone, Ink.Down(bone.Bounds, Bone, Bone.Mix(Palette.Wine, .22f)));
        canvas.EdgeShade(bone, Palette.Violet.Fade(.7f), 3, right: 3, down: -1);
        canvas.Stroke(bone, 1.3f, Dark);
    }
}
