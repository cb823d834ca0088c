/*
 * Describes two guest characters of the story by their build, face, hair, colours, pose and
 * clothes, and turns them into story pictures. The named moods after each character are the
 * expressions it is pictured with. Queen is visible to other classes because StoryStills derives
 * her appearances there from this description, so a change to her clothes or colours shows in
 * those stills as well. Broken wraps an ordinary adornment and paints it as two halves.
 */
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Screens;

/// <summary>Those whom the main story meets once: the queen who holds the moon, a grandmother.</summary>
static class StoryGuests
{
    /// <summary>She has her son's eyes. Nobody meets her before her crown has broken.</summary>
    internal static readonly SideCharacter Queen = new(new(20000011, "Aurelia")
    {
        Height = 168,
        Face = new FaceShape { Turn = -.55f, Chin = 2, Jaw = -2, Cheeks = -2, Age = .3f },
        Eyes = EyeShape.Gentle with { Top = 13, Slant = -3 },
        Hair = new HairStyle { Parting = -18, Fringe = Fringes.Parted, Sides = Sides.Long, Behind = Backs.Wavy(820, 60), TipAt = 520 },
        Colours = new Colouring("#FBE6DC", "#3A4068", "#E6A530")
        {
            HairTip = "#C8C4E4",
            Main = "#F2ECF4",
            Second = "#A8142E",
            Accent = "#6A2A4A",
            Dark = "#3A2440",
            White = "#FFFAF4",
            Gem = "#E82848",
        },
        Stance = Stance.Quiet.Mirrored(),
        LeftArm = ArmPose.OnChest,
        RightArm = ArmPose.AtWaist,
        Tilt = 5,
        Mood = Mood.Smile with { Brow = 8, Open = .84f },
        Adornments = [Broken(Adornments.Tiara())],
        Wears =
        [
            Skirts.Skirt(Dye.Main, 820, 220, 8), Skirts.Train(Dye.Second, Dye.Accent, 860, 320, 20, 60),
            Tops.Jacket(Dye.Main, Dye.Second, cords: false), Tops.Sash(Dye.Second), Tops.BellSleeves(Dye.Main, Dye.Second, 56),
            Tops.Mantle(Dye.Second, 150), Tops.Collar(Dye.Main), Coats.Fur(),
        ],
        Hands = [Arms.Hand(Side.Right, Grip.Gentle), Arms.Hand(Side.Left, Grip.Gentle, turn: -12)],
    }, ("base", Mood.Smile with { Brow = 8, Open = .84f }), ("smile", Mood.Smile), ("sad", Mood.Sad));

    /// <summary>
    /// The mood is written twice, once in the character and once as the expression "base". Changing
    /// one leaves the other as it was, so keep them in step.
    /// </summary>
    static readonly SideCharacter s_grandmother = new(new(20000013, "Grandmother")
    {
        Height = 152,
        Face = new FaceShape { Turn = -.5f, Jaw = 2, Chin = 2, Cheeks = 3, Age = 1 },
        Eyes = EyeShape.Soft with { Slant = -5 },
        Hair = new HairStyle { Parting = -10, Volume = 108, Fringe = Fringes.CombedBack, ShineLift = 26, Behind = Backs.Cropped },
        Colours = new Colouring("#F2D2BC", "#DAD6E0", "#7A8A6A")
        {
            Main = "#6A5A7A",
            Second = "#8A4A3A",
            Accent = "#B88A4A",
            Dark = "#4A3A4A",
            White = "#F4ECE0",
            Gem = "#E0A030",
        },
        Stance = Stance.Quiet,
        LeftArm = ArmPose.OnChest,
        RightArm = ArmPose.AtWaist,
        Tilt = 6,
        Mood = Mood.Smile with { Open = .6f, Cheek = .3f },
        Wears =
        [
            Skirts.Skirt(Dye.Main, 800, 220, 8), Skirts.Apron(460, 130), Tops.Jacket(Dye.Main, Dye.White, cords: false),
            Tops.Sleeves(Dye.Main, grow: 7), Tops.Mantle(Dye.Second, 190), Tops.Collar(Dye.White, 20),
        ],
        Hands = [Arms.Hand(Side.Right, Grip.Gentle), Arms.Hand(Side.Left, Grip.Gentle, turn: -12)],
    }, ("base", Mood.Smile with { Open = .6f, Cheek = .3f }), ("smile", Mood.Joy));

    /// <summary>
    /// A guest gets pictures only if named in this array; declaring the field is not enough.
    /// </summary>
    public static IEnumerable<CharacterPicture> All =>
        new[] { Queen, s_grandmother }.SelectMany(static guest => guest.StoryPictures);

    /// <summary>Cracked down the middle.</summary>
    static Adornment Broken(Adornment whole) => (easel, colours, face) =>
    {
        // Paints the whole adornment once for each side, clipped to that side of a zigzag line.
        // Both clips share the five points of the crack, so the halves would fit together if they
        // weren't moved. Each is shifted 6 outwards and turned by 9, which opens the gap. The clip
        // is set inside the placement and therefore moves with its half. What lies more than 200
        // to the side, above -260 or below -60 is cut off.
        foreach (var side in new[] { -1, 1 })
            easel.Placed(side * 6, 0, side * 9, 1, 1, () => easel.Canvas.Inside(
                Figures.Polygon((-8, -260), (2, -176), (-14, -158), (0, -138), (-12, -60), (side * 200, -60), (side * 200, -260)),
                () => whole(easel, colours, face)));
    };
}
