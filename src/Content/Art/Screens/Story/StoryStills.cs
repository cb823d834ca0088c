/*
 * Paints the five still pictures of the main story. Each method builds its scene from back to
 * front on one canvas, so the order of its calls decides what covers what. Figures of their own
 * pose go through Pose, which paints a character into a bitmap, and Lay, which puts that bitmap on
 * the canvas; the caller disposes it. Company uses Join with character numbers instead. Dusk gives
 * Lantern and Letter their ground, and Splinters paints the shards around the queen.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Drawing.Bend;

namespace Velda.Content.Art.Screens;

/// <summary>The pictures on which the main story rests for a moment.</summary>
static class StoryStills
{
    const string Folder = "ADV/Texture/OnePicture";

    static readonly SKColor Flame = SKColor.Parse("#FFC060");

    static readonly Sky s_whiteNight = new("#081030", "#1C3270", "#4A6AAC", "#B0C4EC", "#142050", "#EAF2FF", new(430, 190), 54)
    {
        HasWhiteMoon = true,
        HorizonAt = 460,
    };

    /// <summary>
    /// Variants made by copying, so the queen in StoryGuests and the first of the roster stay
    /// unchanged. The watching queen turns the other way and wears a whole tiara. The freed one
    /// doesn't replace her adornments and so keeps the broken one. The child has neither weapon nor
    /// hands and wears only jacket and collar, as Sickbed covers the rest and paints the hand
    /// itself.
    /// </summary>
    static readonly Character
        s_watching = StoryGuests.Queen.Character with
        {
            Face = StoryGuests.Queen.Character.Face with { Turn = .6f },
            Mood = Mood.Sad with { Open = .7f, LookX = 8, LookY = 8 },
            Tilt = 12,
            Adornments = [Adornments.Tiara()],
            RightArm = new ArmPose(52, 168, 58, 268),
        },
        s_freed = StoryGuests.Queen.Character with
        {
            Mood = Mood.Sad with { Open = .56f },
            LeftArm = ArmPose.Raised,
            RightArm = ArmPose.Raised,
        },
        s_child = Roster.All[0] with
        {
            Mood = Mood.Asleep with { Blush = 1.6f, Sweat = true },
            Face = Roster.All[0].Face with { Male = false, Chin = -4, Jaw = 2, Cheeks = 5 },
            Weapon = null,
            Wears = [Tops.Jacket(Dye.White, Dye.White, cords: false), Tops.Collar(Dye.White)],
            Hands = [],
        };

    public static IEnumerable<Picture> All =>
    [
        Picture.Screen(Folder, "adv_still_lantern", Lantern),
        Picture.Screen(Folder, "adv_still_sickbed", Sickbed),
        Picture.Screen(Folder, "adv_still_crown", Crown),
        Picture.Screen(Folder, "adv_still_letter", Letter),
        Picture.Screen(Folder, "adv_still_company", Company),
    ];

    /// <summary>
    /// The ring comes first and the glass over it; the roof and the base come after the glass and
    /// its bars and cover their ends.
    /// </summary>
    static void Lantern(SKCanvas canvas, SKRect box)
    {
        Dusk(canvas, box, 400);
        canvas.RoseHalo(box.MidX, 400, 250, Palette.Gold, .6f);
        var (iron, glass) =
            (SKColor.Parse("#2A1814"), Shape.Closed((218, 310, Sharp), (358, 310, Sharp), (342, 510, Sharp), (234, 510, Sharp)));
        canvas.Stroke(Shape.Ellipse(288, 206, 36, 42), 8, Ink.Gold(SKRect.Create(250, 160, 76, 90)));
        canvas.Fill(glass, Ink.Around(new(288, 430), 140, (0, SKColors.White), (.35f, Flame), (1, SKColor.Parse("#C8501E"))));
        canvas.Fill(Emblems.Fit(Glyphs.Flame, SKRect.Create(243, 370, 90, 120), 0), SKColors.White, 2);
        canvas.Stroke(glass, 10, iron);
        // The bars lean inwards with the glass. They go from 40 to 31 off the middle while the
        // glass narrows from 70 to 54, which is the same share of its width at both ends.
        foreach (var side in new[] { -1, 1 }) canvas.Line(288 + side * 40, 310, 288 + side * 31, 510, 4, iron);
        canvas.Fill(Shape.Closed((194, 318, Sharp), (250, 282), (276, 240, Sharp), (300, 240, Sharp), (326, 282), (382, 318, Sharp)),
            Ink.Gold(SKRect.Create(194, 240, 188, 80)));
        canvas.Fill(Shape.Closed((226, 504, Sharp), (350, 504, Sharp), (368, 544, Sharp), (208, 544, Sharp)),
            Ink.Gold(SKRect.Create(208, 504, 160, 40)));
        // Screened over the finished lantern, so the light also spills onto the metal.
        canvas.Dot(288, 430, 130, Flame.Fade(.45f), 50, SKBlendMode.Screen);
        canvas.Sparks(box, 70, Flame, 3);
    }

    /// <summary>The night before the Crimson Night: the moon is white, and the queen holds her son's hand.</summary>
    static void Sickbed(SKCanvas canvas, SKRect box)
    {
        var (wall, cloth, linen) = (SKColor.Parse("#3A3058"), SKColor.Parse("#8A1430"), SKColor.Parse("#E8E4F4"));
        canvas.Fill(box, Ink.Around(new(200, 380), 620, wall.Lighten(.12f), wall, wall.Darken(.6f)));
        var window = Figures.Lancet(new(318, 60, 520, 420));
        // The sky is painted for the full picture and only clipped to the window, so its moon at
        // (430, 190) is placed in the picture's own measures.
        canvas.Inside(window, () => s_whiteNight.Paint(canvas, box));
        canvas.Stroke(window, 12, wall.Darken(.5f));
        canvas.Stroke(window, 3, Ink.Gilt(window.Bounds));
        // Two bars divide the window, which is 202 wide, into nearly equal thirds.
        foreach (var x in new[] { 386f, 452 }) canvas.Line(x, 80, x, 420, 4, wall.Darken(.5f));
        canvas.Candelabra(64, 560, 250, Flame);
        var pillow = Shape.Closed((330, 560), (430, 520), (560, 540), (590, 620), (540, 690), (400, 690), (326, 640));
        canvas.Fill(pillow, Ink.Down(pillow.Bounds, linen, linen.Darken(.3f)));
        // The lean of 62 lays the child down on the pillow, which has to be painted before.
        using var child = Pose(canvas, box, s_child, 446, 606, .5f, 62);
        Lay(canvas, child, box);
        using var queen = Pose(canvas, box, s_watching, 236, 300, .66f);
        Lay(canvas, queen, box);
        // Painted after both figures, so it covers the child's body and the queen's lower part.
        // Its lower corners lie at 1060, outside the picture, which keeps the gold edge from
        // showing along the bottom.
        var blanket = Shape.Closed((-20, 640), (120, 604), (300, 628), (384, 664), (420, 740), (620, 760), (640, 1060, Sharp),
            (-40, 1060, Sharp));
        canvas.Shadow(blanket, -4, 10, Palette.DeepNight.Fade(.6f));
        canvas.Fill(blanket, Ink.Down(blanket.Bounds, (0, cloth.Lighten(.12f)), (.3f, cloth), (1, cloth.Darken(.7f))));
        canvas.Inside(blanket, () =>
        {
            // Crossing lines drift 420 sideways on their way down. To fill the lower corners they
            // have to start far outside the picture, from x = -544 to 1068.
            for (var line = -16; line < 16; line++)
                foreach (var side in new[] { -1, 1 })
                    canvas.Line(288 + line * 52, 560, 288 + line * 52 + side * 420, 1024, 1.6f, Palette.Gold.Fade(.22f));
        });
        canvas.Stroke(blanket, 5, Palette.Gold);
        // The child's sleeve and hand lie on top of the blanket and therefore can't be part of the
        // figure, which is already covered.
        canvas.Stroke(Shape.Open((416, 674), (386, 660), (366, 640)), 21, linen.Darken(.1f));
        canvas.Fill(Figures.Oval(new(-11, -7, 11, 7)).Moved(358, 628, 1, 46), SKColor.Parse("#F8D6C6"));
        canvas.Fill(box, Ink.Down(box, (.55f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.8f))));
    }

    /// <summary>What was inside the king of the crimson moon.</summary>
    static void Crown(SKCanvas canvas, SKRect box)
    {
        // The light has its middle where the queen's face will be, at (288, 330), and the halo
        // follows it.
        canvas.Fill(box, Ink.Around(new(288, 330), 640, (0, SKColor.Parse("#FFB49A")), (.28f, SKColor.Parse("#B82440")),
            (.65f, SKColor.Parse("#3E0A24")), (1, Palette.DeepNight)));
        canvas.RoseHalo(288, 330, 250, Palette.PaleGold, .5f);
        // The darker shards stand behind the queen and must be painted before her. The two lighter
        // groups follow after her and leave the middle free, from about x = 188 to 396.
        Splinters(canvas, .35f, (-300, 470), (-236, 640), (-190, 330), (-130, 600), (-92, 380), (-40, 610), (20, 560), (60, 620),
            (118, 350), (150, 600), (214, 390), (250, 640), (300, 500));
        using var queen = Pose(canvas, box, s_freed, 288, 330, .74f);
        Lay(canvas, queen, box);
        Splinters(canvas, 0, (-330, 520), (-286, 690), (-236, 540), (-190, 704), (-150, 600), (-122, 700), (-104, 728), (-126, 748),
            (-100, 770));
        Splinters(canvas, 0, (112, 790), (134, 756), (108, 736), (130, 706), (164, 560), (200, 700), (252, 590), (290, 690), (330, 540));
        canvas.Sparks(box, 80, SKColor.Parse("#FF9A7A"), 7);
    }

    static void Letter(SKCanvas canvas, SKRect box)
    {
        Dusk(canvas, box, 380);
        // Everything inside is measured from the middle of the sheet and tilts with it. The petals
        // are painted outside and fall untilted.
        canvas.At(box.MidX, 400, 1, -5, () =>
        {
            var sheet = SKRect.Create(-200, -260, 400, 520);
            canvas.Fill(sheet, SKColors.Black.Fade(.6f), 14);
            canvas.Fill(sheet, Ink.Around(new(0, -30), 360, Palette.Parchment, SKColor.Parse("#C8A878")));
            Ornaments.Corners(canvas, SKRect.Inflate(sheet, -12, -12), 1);
            // The row number sets the height, 52 apart: the first line stands at -140, the fifth
            // at 68.
            foreach (var (row, text) in new[] { "あの子を呼んでくれる人が", "いつか現れたなら", "どうか　私を止めて", "", "朝を見せてあげてください" }.Index())
                canvas.Label(text, 0, -140 + row * 52, 25, Palette.Ink, SKColors.Transparent, Weight.Medium, spacing: 1);
            canvas.Rose(110, 180, 40, Palette.Crimson, leaves: SKColor.Parse("#3E5A42"));
        });
        canvas.PetalWind(box, 9, Palette.Crimson, 4);
    }

    static void Company(SKCanvas canvas, SKRect box)
    {
        StoryPlaces.Dawn(canvas, box);
        // Painted in the order of the list, so the later ones stand in front. The back row comes
        // first, and the largest figure stands on the middle line.
        foreach (var (id, x, y, height) in new[]
        {
            (10000016, 64f, 319f, 920f), (10000022, 516, 336, 880), (10000017, 192, 344, 900), (10000007, 388, 330, 940),
            (10000001, 288, 456, 1270), (10000003, 84, 591, 1120), (10000002, 488, 565, 1160),
        })
            canvas.Join(id, x, y, height);
        // The warm light enters from the left edge and lies over the figures as well, which ties
        // them to the morning behind them. It ends in the same colour at no opacity, so it has no
        // visible border.
        canvas.Fill(box, Ink.Around(new(0, 300), 460, SKColor.Parse("#FFD8A0").Fade(.3f), SKColor.Parse("#FFD8A0").Fade(0)),
            0, SKBlendMode.Screen);
        canvas.PetalWind(box, 16, SKColor.Parse("#FFE0E8"), 9);
    }

    /// <summary>A piece of the great crown; its edge is given from the middle of the picture.</summary>
    static void Splinters(SKCanvas canvas, float shade, params (float X, float Y)[] edge)
    {
        var red = SKColor.Parse("#D01C40").Darken(shade);
        // The points count from the middle across but from the top down, so (-300, 470) becomes
        // (-12, 470). The shape is closed by two corners at 1080 beneath the last and first
        // points, below the picture, where the gilt stroke doesn't show. At least one point is
        // needed, as an empty edge would fail on the index.
        var piece = Figures.Polygon([.. edge.Select(point => (288 + point.X, point.Y)), (288 + edge[^1].X, 1080), (288 + edge[0].X, 1080)]);
        // A wide red glow, laid down first so that only what passes the shard's outline stays
        // visible.
        canvas.Fill(piece, red.Fade(.6f), 18, SKBlendMode.Screen);
        canvas.Fill(piece, Ink.Down(piece.Bounds, (0, red.Lighten(.45f)), (.45f, red), (1, red.Darken(.7f))));
        canvas.Inside(piece, () =>
        {
            // From each point a narrow ray of light runs to the foot, where it is 30 wide. The
            // clip keeps the rays within the shard.
            foreach (var (x, y) in edge)
                canvas.Fill(Figures.Polygon((288 + x, y - 4), (288 + x + 26, 1080), (288 + x - 4, 1080)), red.Lighten(.5f).Fade(.3f));
        });
        canvas.Stroke(piece, 3, Ink.Gilt(piece.Bounds));
    }

    /// <summary>Painted with the fineness of the canvas; (x, y) is the place between the eyes.</summary>
    static SKBitmap Pose(SKCanvas canvas, SKRect box, Character who, float x, float y, float scale, float lean = 0)
    {
        // Pixels per unit of the canvas. With a value of 2, a scale of .74 becomes 1.48 and an x
        // of 288 becomes 576, in a bitmap of twice the width. ScaleX gives this only while the
        // canvas isn't turned, so call Pose outside a rotated block. The offset of the box isn't
        // taken into account, so the box has to start at zero.
        var fine = canvas.TotalMatrix.ScaleX;
        return Studio.Paint(who, who.Mood,
            new((int)(box.Width * fine), (int)(box.Height * fine), x * fine, y * fine, scale * fine) { Lean = lean });
    }

    /// <summary>
    /// Stretches the bitmap back over the same box that Pose measured, which undoes the
    /// enlargement; another box would shift or distort the figure.
    /// </summary>
    static void Lay(SKCanvas canvas, SKBitmap figure, SKRect box) =>
        canvas.DrawBitmap(figure, box, new SKSamplingOptions(SKFilterMode.Linear));

    /// <summary>Darkness around one warm light.</summary>
    static void Dusk(SKCanvas canvas, SKRect box, float y) =>
        canvas.Fill(box,
            Ink.Around(new(box.MidX, y), 620, (0, SKColor.Parse("#A85A2E")), (.4f, SKColor.Parse("#3E1630")), (1, Palette.DeepNight)));
}
