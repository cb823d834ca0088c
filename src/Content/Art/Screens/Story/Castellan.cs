/*
 * Describes one story character, a crowned skeleton in a hood, and paints the parts that the
 * shared wardrobe doesn't supply. StoryPictures builds him twice through Lord, which differs only
 * in how brightly the eyes burn. Ribs is worn among his clothes, while Hood, Skull and Crown are
 * adornments laid over the head in that order. Bone serves the ribs and the spine. Points given to
 * the torso are fractions of the chest, those of the head are units around the face.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Bend;

namespace Velda.Content.Art.Screens;

/// <summary>The lord of the castle, who has kept his post beyond death: the reaper of the races, seen from near.</summary>
static class Castellan
{
    static readonly Tone s_bone = Tone.Of("#EFE2C6"), s_hollow = Tone.Of("#1A0E26"), s_hood = Tone.Of("#3A2C5C");

    /// <summary>
    /// The calm lord supplies the story pictures, the sad one only face pictures. His eyes are
    /// dimmed to .45, because a skull has few other means of showing a mood.
    /// </summary>
    public static IEnumerable<CharacterPicture> StoryPictures =>
    [
        .. new SideCharacter(Lord(1), ("base", Mood.Calm)).StoryPictures,
        .. new SideCharacter(Lord(.45f), ("sad", Mood.Sad)).FacePictures,
    ];

    /// <param name="fire">How brightly his eyes burn.</param>
    static Character Lord(float fire) => new(20000012, "Castellan")
    {
        Height = 194,
        Build = 1.14f,
        Face = new FaceShape { Turn = -.58f, Male = true, Chin = 13, Jaw = 2, Cheeks = -8 },
        Eyes = EyeShape.Narrow,
        Hair = new HairStyle { Fringe = Fringes.CombedBack, Behind = Backs.Cropped },
        Colours = new Colouring("#1A0E26", "#2A2048", "#FF2A3A")
        {
            Main = "#33265A",
            Second = "#6E1028",
            Accent = "#3A3048",
            Dark = "#2C2150",
            Leather = "#E8DABC",
            Gold = "#E8B84A",
            White = "#EFE2C6",
            Gem = "#FF2A3A",
        },
        Stance = Stance.Guard,
        Tilt = 3,
        Adornments = [Hood, (easel, _, face) => Skull(easel, face, fire), Crown],
        Wears =
        [
            Coats.Cloak(Dye.Main, Dye.Second, 1000, 300), Skirts.Skirt(Dye.Second, 980, 190, 7),
            Tops.Jacket(Dye.Second, null, cords: false), Ribs, Tops.Belt(Dye.Accent),
            Tops.BellSleeves(Dye.Main, Dye.Second, 70), Armour.Pauldrons(Side.Right, Side.Left),
        ],
        Hands = [Arms.Hand(Side.Left, dye: Dye.Leather), Arms.Hand(Side.Right, dye: Dye.Leather)],
    };

    /// <summary>
    /// Opens the jacket over the chest and shows the bones within. It belongs to Wears and adds its
    /// painting at the depth of a mantle.
    /// </summary>
    static void Ribs(Figure figure) => figure.Add(Depth.Mantle, "ribs", e =>
    {
        var chest = figure.Body.Torso(0, .68f, 4);
        // The outline closes in a sharp point low on the chest. The gold hem below repeats these
        // points, so the two have to be changed together.
        using var hollow = chest.Patch((.22f, -.05f), (.5f, -.1f), (.78f, -.05f), (.84f, .36f), (.5f, .9f, Sharp), (.16f, .36f));
        e.Fill(hollow, s_hollow.Base);
        // The ribs run from .1 to .9 across, wider than the hollow, which spans .16 to .84 at
        // most. The clip cuts their ends off so that they seem to go on beneath the cloth.
        e.Within(hollow, () =>
        {
            for (var i = 0; i < 6; i++)
            {
                // Six ribs lie .125 apart, from .1 to .725. Their outer ends sit .06 higher than
                // this and their middle exactly on it, which makes them sag towards the spine.
                var y = .1f + i * .125f;
                Bone(e, 14, chest.Place((.1f, y - .06f), (.3f, y + .01f), (.5f, y), (.7f, y + .01f), (.9f, y - .06f)));
            }
            // Drawn after the ribs, so that the spine covers the place where their halves meet.
            Bone(e, 20, chest.Place((.5f, -.2f), (.5f, .3f), (.5f, .9f)));
        });
        // Runs down one side and up the other but leaves out the point at (.5, -.1), so the hem
        // stays open at the neck. It is drawn outside the clip and keeps its full width.
        e.Line(6, figure.Colours[Dye.Gold].Base, chest.Place((.22f, -.05f), (.16f, .36f), (.5f, .9f, Sharp), (.84f, .36f), (.78f, -.05f)));
    });

    /// <summary>
    /// Lays three strokes over one another along the same way, from wide to narrow. A rib of 14
    /// gets an outline of 18, a body of 14 and a light of 4.9, so 2 units of outline show on either
    /// side. In another order the wider strokes would hide the narrower.
    /// </summary>
    static void Bone(Easel e, float width, Dot[] way)
    {
        e.Line(new Trace(way, 4), width + 4, s_bone.Line, Profile.Even);
        e.Line(new Trace(way, 4), width, s_bone.Base, Profile.Even);
        e.Line(new Trace(way, 4), width * .35f, s_bone.Light, Profile.Even);
    }

    /// <summary>
    /// Paints the cloth first and then the dark opening on top of it. That opening is the ground
    /// for the skull, so Hood has to stand before Skull among the adornments.
    /// </summary>
    static void Hood(Easel e, Colouring colours, FaceShape face)
    {
        e.Piece(s_hood, [(-196, 196, Sharp), (-156, 120), (-142, 30), (-136, -70), (-100, -158), (0, -204), (100, -158), (136, -70),
            (142, 30), (156, 120), (196, 196, Sharp), (100, 214), (0, 250, Sharp), (-100, 214)], 10, 2.4f, cast: 9, inner: () =>
        {
            // The folds are given for one side and mirrored by the sign; being passed as the
            // inside of the piece, they belong to the cloth and not to the opening painted after
            // it.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                e.Line(10, s_hood.Shade, (side * 30, -176), (side * 112, -96), (side * 122, 20), (side * 128, 160));
                e.Line(5, s_hood.Light.Fade(.5f), (side * 16, -188), (side * 92, -140), (side * 124, -50));
            }
        });
        e.Piece(s_hollow, [(0, 226, Sharp), (-78, 120), (-106, 40), (-104, -50), (-66, -118), (0, -136), (66, -118), (104, -50),
            (106, 40), (78, 120)], 4, 2);
    }

    static void Skull(Easel e, FaceShape face, float fire)
    {
        // The lower jaw comes first. The upper skull reaches down to 92 and so overlaps the jaw's
        // top edge, which lies between 74 and 84.
        e.Piece(s_bone, face.Place((-50, 74), (-46, 100), (-26, 122), (0, 127), (26, 122), (46, 100), (50, 74), (0, 84)), 8, 2.4f);
        e.Piece(s_bone, face.Place((-78, -50), (-84, -8), (-80, 26, Sharp), (-64, 42), (-52, 62, Sharp), (-44, 84), (0, 92), (44, 84),
            (52, 62, Sharp), (64, 42), (80, 26, Sharp), (84, -8), (78, -50), (50, -104), (0, -120), (-50, -104)), 12, 2.6f, cast: 6);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            using var socket = Shape.Closed(face.Place((side * 14, 10), (side * 26, -12), (side * 52, -20), (side * 70, -2),
                (side * 62, 24), (side * 36, 32)));
            e.Fill(socket, s_hollow.Base);
            e.Line(4, s_bone.Line, face.Place((side * 8, -4), (side * 30, -24), (side * 60, -30), (side * 78, -14)));
            e.Line(3, s_bone.Shade, face.Place((side * 78, 34), (side * 58, 42), (side * 46, 66)));
            // The place is turned with the face, but halo and flame are plain ellipses around it.
            // With fire at 1 the flame's radius is 10 and the halo's opacity .8; at .45 they are
            // 7.25 and .36.
            var eye = face.Place(side * 40, 8);
            using var halo = Shape.Ellipse(eye.X, eye.Y, 22, 20);
            e.Soft(halo, SKColor.Parse("#FF2A3A").Fade(.8f * fire), 8, SKBlendMode.Screen);
            using var flame = Shape.Ellipse(eye.X, eye.Y, 5 + 5 * fire, 5 + 5 * fire);
            e.Glow(flame, eye, 10, (0, SKColor.Parse("#FFE8D0")), (.5f, SKColor.Parse("#FF5A50")), (1, SKColor.Parse("#D01830")));
        }
        using var nose = Shape.Closed(face.Place((0, 34), (12, 54), (4, 60), (0, 54), (-4, 60), (-12, 54)));
        e.Fill(nose, s_hollow.Base);
        e.Line(3, s_bone.Line, face.Place((-46, 82), (0, 92), (46, 82)));
        // Seven strokes, 11 apart, cross the line of the mouth from 74 down to 104. They draw
        // together slightly: the outermost goes from 33 to 31.5.
        for (var tooth = -3; tooth <= 3; tooth++)
            e.Line(2.4f, s_bone.Line, face.Place((tooth * 11, 74), (tooth * 11, 90), (tooth * 10.5f, 104)));
        // A crack in the brow, on one side only and therefore outside the mirrored loop.
        e.Line(2, s_bone.Line, face.Place((30, -100), (22, -72), (34, -58), (28, -42)));
    }

    /// <summary>
    /// The crown's points don't go through face.Place, so the whole is shifted with the turn of the
    /// head instead: a Turn of -.58 moves it by about -9.3.
    /// </summary>
    static void Crown(Easel e, Colouring colours, FaceShape face) => e.Placed(face.Turn * 16, -10, 0, 1, 1, () =>
    {
        var gold = colours[Dye.Gold];
        e.Metal(gold, [(-112, -84, Sharp), (-128, -196, Sharp), (-82, -142, Sharp), (-58, -228, Sharp), (-28, -152, Sharp),
            (0, -250, Sharp), (28, -152, Sharp), (58, -228, Sharp), (82, -142, Sharp), (128, -196, Sharp), (112, -84, Sharp), (60, -104),
            (0, -110), (-60, -104)], cast: 8);
        e.Line(4, gold.Line.Fade(.7f), (-112, -100), (-60, -122), (0, -128), (60, -122), (112, -100));
        e.Gem(new Vector2(0, -150), 12, 19, colours[Dye.Gem], gold);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) e.Gem(new Vector2(side * 62, -140), 7, 10, colours[Dye.Gem], gold);
    });
}
