/*
 * Describes one side character and lists her pictures. Liesel holds the figure itself, s_person
 * adds the moods that stories ask for by name, and Pictures joins her bust, its mask and the story
 * pictures. LibrarySprites draws from the same figure, so a change here shows there too.
 */
using Velda.Content.Art.Characters;

namespace Velda.Content.Art.Screens.Episodes;

/// <summary>The keeper of the royal archive. She is seen only in stories and from the breast up.</summary>
static class Archivist
{
    /// <summary>
    /// The id goes into sprite names, as in episode_sub_chara_20000008.
    /// </summary>
    public static readonly Character Liesel = new(20000008, "Liesel")
    {
        Height = 160,
        Face = new FaceShape { Turn = -.48f, Jaw = 0, Cheeks = 4 },
        Eyes = EyeShape.Gentle with { Slant = -2 },
        Hair = new HairStyle { Parting = -18, Fringe = Fringes.Straight, Sides = Sides.Square(), Behind = Backs.Bob() },
        Colours = new Colouring("#FCE4D6", "#5E7A6C", "#D09A3A")
        {
            HairTip = "#9CB89A",
            Main = "#5A2A3A",
            Second = "#EFE4CC",
            Accent = "#B8903E",
            Dark = "#34242C",
            Leather = "#5A3E2E",
            Gem = "#58B08A",
        },
        Stance = Stance.Quiet.Mirrored(),
        LeftArm = ArmPose.OnChest,
        RightArm = ArmPose.AtWaist,
        Tilt = 5,
        Mood = Mood.Smile,
        Adornments = [Adornments.Glasses(), Adornments.Beret(Dye.Main)],
        Wears =
        [
            Legwear.Stockings(Dye.Dark, .3f), Legwear.Boots(top: .7f), Skirts.Skirt(Dye.Main, 760, 220, 8),
            Tops.Jacket(Dye.Main, Dye.Second, cords: false), Tops.Belt(), Tops.BellSleeves(Dye.Main, Dye.Second, 30),
            Tops.Mantle(Dye.Second, length: 126), Tops.Collar(Dye.Second), Tops.Cravat(Dye.Accent),
        ],
        Hands = [Arms.Hand(Side.Right, Grip.Gentle), Arms.Hand(Side.Left, Grip.Gentle, turn: -12)],
    };

    /// <summary>
    /// Must stay below Liesel: static fields are set in the order they are written, and above her
    /// this would receive null.
    /// </summary>
    static readonly SideCharacter s_person = new(Liesel, ("base", Mood.Calm), ("smile", Mood.Smile), ("joy", Mood.Joy), ("sad", Mood.Sad),
        ("surprise", Mood.Shock), ("shy", Mood.Shy));

    /// <summary>
    /// The bust is passed as a lambda, so listing the pictures does not yet draw it.
    /// </summary>
    public static IEnumerable<CharacterPicture> Pictures =>
    [
        s_person.Alone("Slayer/Common_Bustup", "", () => Studio.Bust(Liesel)),
        s_person.Alone("Slayer/Common_Bustup", "_Alpha", CharacterArt.OpenMask),
        .. s_person.StoryPictures,
    ];
}
