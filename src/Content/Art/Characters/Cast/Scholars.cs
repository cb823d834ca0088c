/*
 * Builds the data for six characters, five of them with a MoonStaff and one with a spear, as a
 * single array filled when the type is initialised. An entry combines body and face values, a
 * Colouring of hex colours, and garment, hand and weapon calls that refer to those colours through
 * Dye names. Weapon says what is carried, while the one hand marked armed: true and the arm pose
 * on the same side say where, so these three change together. Anything else in a hand goes through
 * holds:, as Josselin's book does. Nothing is drawn or looked up here; callers read finished
 * entries from All.
 */
namespace Velda.Content.Art.Characters;

/// <summary>Those who pray, read and listen: scholars, priests and seers.</summary>
static class Scholars
{
    /// <summary>
    /// Each armed hand is upright: true, with its arm at Holding or HoldingLow. The two HoldingLow
    /// entries pass larger second weapon numbers, 480 for Odilia and 440 for Theophil, against 280
    /// to 330 where a Holding entry gives one, so check that number when changing the pose. A
    /// train's first number exceeds that of the skirt listed before it, as in Myrte's 700 over 640.
    /// Legwear opens Wears except where Odilia's VeilBehind or Lucian's Cloak precedes it;
    /// VeilBehind belongs with her SistersVeil adornment. Lucian wears breeches, so his Runner
    /// omits Skirt and Tail and repeats their Dye.Accent in Legs.
    /// </summary>
    public static readonly Character[] All =
    [
        new(10000008, "Josselin")
        {
            // The staff comes from Weapon and goes with the right hand, marked armed: true; the
            // book is passed to the left hand directly and needs no such mark. Stance.Guard is
            // used as it stands, while Theophil takes its Mirrored() form. That call covers the
            // stance alone, so arm poses and hands must be swapped by hand as well. EyeShape.Soft
            // with { Slant = 2 } changes a copy, leaving the preset intact for Sylvain and
            // Theophil. Runner gives both Skirt and Tail because he wears a skirt and a train. It
            // omits SkirtDye, as do the other entries whose skirt is Dye.Second; Theophil's, in
            // Dye.Accent, states it.
            Height = 174,
            Build = .92f,
            Face = new FaceShape { Turn = .58f, Male = true, Chin = 7, Jaw = -4, Cheeks = -3 },
            Eyes = EyeShape.Soft with { Slant = 2 },
            Hair = new HairStyle
            {
                Parting = -52, Volume = 110, Fringe = Fringes.Swept, Sides = Sides.Middle, Crown = Crowns.Tufts, Behind = Backs.Short,
                Tails = Backs.LowTail(420), Wisp = true,
            },
            Colours = new Colouring("#FBE6DC", "#8FA4CC", "#5A78D8")
            {
                HairTip = "#7C86C8", Main = "#2E3A6A", Second = "#E2E4F0", Accent = "#5A4A8A", Dark = "#2A2C48", Leather = "#5A4A52",
                Gem = "#6A8CF0",
            },
            Stance = Stance.Guard,
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Holding,
            Tilt = -4,
            Mood = Mood.Calm with { Lift = 3 },
            Adornments = [Adornments.Glasses()],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(heel: false, top: .7f), Skirts.Skirt(Dye.Second, 780, 190, 6),
                Skirts.Train(Dye.Main, Dye.Accent, 830, 270, 30, 60), Tops.Jacket(Dye.Main, Dye.Second, cords: false),
                Tops.Sash(Dye.Accent), Tops.Collar(), Tops.BellSleeves(Dye.Main, Dye.Accent), Tops.Mantle(Dye.Second, length: 150),
            ],
            Runner = new RunnerWear(Skirt: 54, Tail: 68),
            Weapon = Weapons.MoonStaff(860, 330),
            Hands =
            [
                Arms.Hand(Side.Right, upright: true, armed: true),
                Arms.Hand(Side.Left, turn: -10, holds: Weapons.Book()),
            ],
        },
        new(10000012, "Odilia")
        {
            Height = 166,
            Face = new FaceShape { Turn = .5f, Jaw = 1, Cheeks = 4 },
            Eyes = EyeShape.Gentle with { Slant = -4 },
            Hair = new HairStyle { Parting = -18, Fringe = Fringes.Parted, Behind = Backs.Cropped, Braids = Braids.Pair },
            Colours = new Colouring("#FDE6D6", "#E8C988", "#5A8AC8")
            {
                Main = "#2E3046", Second = "#F2ECE2", Accent = "#44506E", Dark = "#2A2C40", Leather = "#6A4A3A", Gem = "#5A9CE8",
            },
            Stance = Stance.Quiet,
            LeftArm = ArmPose.OnChest,
            RightArm = ArmPose.HoldingLow,
            Tilt = -5,
            Mood = Mood.Smile with { Brow = 6, Cheek = .22f },
            Adornments = [Adornments.SistersVeil()],
            Wears =
            [
                Coats.VeilBehind(),
                Legwear.Stockings(Dye.Dark, .3f), Legwear.Boots(top: .7f), Skirts.Skirt(Dye.Second, 820, 210, 7),
                Skirts.Train(Dye.Main, Dye.Accent, 860, 290, 20, 60), Tops.Jacket(Dye.Main, Dye.Second, cords: false), Tops.Belt(),
                Tops.BellSleeves(Dye.Main, Dye.Second, 34), Tops.Mantle(Dye.Second, length: 126), Tops.Collar(Dye.Second), Tops.Cravat(),
            ],
            Runner = new RunnerWear(Skirt: 58, Tail: 70),
            Weapon = Weapons.Spear(660, 480),
            Hands = [Arms.Hand(Side.Right, upright: true, armed: true), Arms.Hand(Side.Left, Grip.Gentle, turn: -16)],
        },
        new(10000014, "Myrte")
        {
            Height = 150,
            Face = new FaceShape { Turn = -.5f, Jaw = -1, Cheeks = -1 },
            Eyes = EyeShape.Drowsy with { Slant = -2 },
            Hair = new HairStyle
            {
                Parting = 0, Fringe = Fringes.Straight, Sides = Sides.Square(230), Behind = Backs.Straight(980, 40), TipAt = 700,
            },
            Colours = new Colouring("#FDEBE2", "#A9D6E6", "#4A9ED0")
            {
                HairTip = "#6E9CD8", Main = "#F6F4FA", Second = "#5A9CC8", Accent = "#2E5A94", Dark = "#34507A", Leather = "#6A7A9A",
                White = "#FFFFFF", Gem = "#50C0E8",
            },
            Stance = Stance.Quiet.Mirrored(),
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.AtChin,
            Tilt = 6,
            Mood = Mood.Calm with { LookX = 4, LookY = 3, Open = .86f },
            Adornments = [Adornments.Circlet(), Adornments.Blossoms()],
            Wears =
            [
                Legwear.Bare(), Legwear.Boots(Dye.Main, .74f), Skirts.Skirt(Dye.Second, 640, 230, 9),
                Skirts.Train(Dye.Main, Dye.Second, 700, 320, 0, 64), Tops.Jacket(Dye.Main, Dye.Second, cords: false),
                Tops.Sash(Dye.Accent, Side.Right), Tops.BellSleeves(Dye.Main, Dye.Second, 62), Tops.Collar(Dye.Second, 30),
            ],
            Runner = new RunnerWear(Boots: Dye.Main, Skirt: 52, Tail: 58),
            Weapon = Weapons.MoonStaff(),
            Hands = [Arms.Hand(Side.Left, upright: true, armed: true), Arms.Hand(Side.Right, Grip.Pointing, depth: Depth.Before)],
        },
        new(10000016, "Sylvain")
        {
            Height = 183,
            Build = .93f,
            Face = new FaceShape { Turn = .55f, Male = true, Chin = 7, Jaw = -4, Cheeks = -2 },
            Eyes = EyeShape.Soft with { Slant = -5, BrowWeight = 3.6f },
            Hair = new HairStyle
            {
                Parting = -4, Volume = 110, Fringe = Fringes.Curtain, ShineLift = 26, Sides = Sides.Long, Behind = Backs.Wavy(780, 70),
            },
            Colours = new Colouring("#F2D8C2", "#6E9A6A", "#9CC04A")
            {
                HairTip = "#C8D88A", Main = "#3E5E46", Second = "#E8E2CA", Accent = "#7A5A3A", Dark = "#3A3A30", Leather = "#6A4A30",
                White = "#FBF4F0", Gem = "#8CD060",
            },
            Stance = Stance.Stride,
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Holding,
            Tilt = 5,
            Mood = Mood.Smile with { Open = .78f, Brow = 5, Blush = .2f },
            Adornments = [Adornments.Wreath()],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(heel: false, top: .6f), Skirts.Skirt(Dye.Second, 760, 190, 6, wind: 20),
                Skirts.Train(Dye.Main, Dye.Accent, 880, 290, 60, 60), Tops.Jacket(Dye.Second, Dye.Main, cords: false),
                Tops.Sash(Dye.Accent), Tops.Collar(Dye.Second, 20), Tops.BellSleeves(Dye.Main, Dye.Second, 40),
                Tops.Mantle(Dye.Main, length: 160),
            ],
            Runner = new RunnerWear(Top: Dye.Main, Skirt: 54, Tail: 68),
            Weapon = Weapons.MoonStaff(860, 280),
            Hands =
            [
                Arms.Hand(Side.Right, upright: true, armed: true),
                Arms.Hand(Side.Left, Grip.Gentle),
            ],
        },
        new(10000018, "Lucian")
        {
            Height = 165,
            Build = .88f,
            Face = new FaceShape { Turn = .5f, Male = true, Chin = 6, Cheeks = 1 },
            Eyes = EyeShape.Open with { Top = 15, Slant = 4, BrowWeight = 4.6f },
            Hair = new HairStyle
            {
                Parting = -10, Volume = 112, Fringe = Fringes.Wild, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Short,
            },
            Colours = new Colouring("#FDE4D4", "#F0D078", "#9A5CE0")
            {
                HairTip = "#F0A860", Main = "#4A2E7A", Second = "#E8A030", Accent = "#2E1E50", Dark = "#3A2A50", Leather = "#7A4E34",
                Gem = "#F070B0",
            },
            Stance = Stance.Easy.Mirrored(),
            LeftArm = ArmPose.Waving,
            RightArm = ArmPose.Holding,
            Tilt = 5,
            Mood = Mood.Grin with { Open = 1, Lift = 5 },
            Adornments = [Adornments.WizardHat()],
            Wears =
            [
                Coats.Cloak(Dye.Main, Dye.Second, 860, 270), Legwear.Bare(), Legwear.Stockings(Dye.White, .36f, Dye.Second),
                Legwear.Boots(heel: false, top: .7f), Skirts.Breeches(Dye.Accent), Tops.Jacket(Dye.Main, Dye.White, cords: false),
                Tops.Belt(), Tops.BellSleeves(Dye.Main, Dye.Second, 44), Tops.Mantle(Dye.Accent, length: 130), Tops.Collar(Dye.White),
                Tops.Cravat(Dye.Second),
            ],
            Runner = new RunnerWear(Legs: Dye.Accent) { Front = Dye.White, Cape = Dye.Main },
            Weapon = Weapons.MoonStaff(700, 330),
            Hands =
            [
                Arms.Hand(Side.Right, upright: true, armed: true),
                Arms.Hand(Side.Left, Grip.Pointing, turn: 10, mirrored: true),
            ],
        },
        new(10000023, "Theophil")
        {
            Height = 180,
            Face = new FaceShape { Turn = -.5f, Male = true, Chin = 9, Jaw = -2, Age = .2f },
            Eyes = EyeShape.Soft with { Top = 11 },
            Hair = new HairStyle
            {
                Parting = -4, Volume = 108, Fringe = Fringes.Curtain, ShineLift = 26, Sides = Sides.Long, Behind = Backs.Straight(620, 40),
            },
            Colours = new Colouring("#FCE6D8", "#EFE6D2", "#C89A40")
            {
                HairTip = "#E0C488", Main = "#F6F0E6", Second = "#C89A3A", Accent = "#6A5A8A", Dark = "#5A4A58", Leather = "#8A6A4A",
                Gem = "#8A7AE0",
            },
            Stance = Stance.Guard.Mirrored(),
            LeftArm = ArmPose.HoldingLow,
            RightArm = ArmPose.AtWaist,
            Tilt = 3,
            Mood = Mood.Smile with { Open = .8f, Blush = .1f },
            Adornments = [Adornments.Circlet()],
            Wears =
            [
                Legwear.Trousers(Dye.Main), Legwear.Boots(Dye.Main, heel: false, top: .6f), Skirts.Skirt(Dye.Accent, 820, 190, 6),
                Skirts.Train(Dye.Main, Dye.Second, 880, 280, 20, 60), Tops.Jacket(Dye.Main, Dye.Second, cords: false),
                Tops.Sash(Dye.Second), Tops.Collar(Dye.Main), Tops.BellSleeves(Dye.Main, Dye.Second, 46),
            ],
            Runner = new RunnerWear(Legs: Dye.Main, Boots: Dye.Main, Skirt: 56, Tail: 68) { SkirtDye = Dye.Accent },
            Weapon = Weapons.MoonStaff(720, 440),
            Hands =
            [
                Arms.Hand(Side.Left, upright: true, armed: true),
                Arms.Hand(Side.Right, Grip.Gentle),
            ],
        },
    ];
}
