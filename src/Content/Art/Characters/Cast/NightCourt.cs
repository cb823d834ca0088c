/*
 * Describes six slayers as data, with the weapon and the hands kept apart from the clothes. Weapon
 * names the arm once, and a hand marked armed takes the place of one that is given a thing to
 * hold, so clothes, weapon and grip can be changed on their own. Runner sums up the same outfit in
 * a few dyes and lengths beside the full list in Wears. It is written out by hand and not worked
 * out from Wears, so a change of clothes has to be made in both. The list is built once and shared
 * by its readers.
 */
namespace Velda.Content.Art.Characters;

/// <summary>Nobles, servants and thieves: people of the long evenings.</summary>
static class NightCourt
{
    /// <summary>
    /// Several values in an entry have to agree. IsClawed is set just for Pernelle and Erzsebet,
    /// whose Weapon is Claws. Runner gets a Tail where Wears has a train or a long coat, and a
    /// Skirt where it has Skirts.Skirt: Erzsebet has both, 34 and 72, while Kaspar in a jacket has
    /// neither. Its Hand repeats the dye of the hands, White for Kaspar and Ambrose, and is left
    /// out for Vesper and Rosabelle, whose hands name no dye. A hand whose arm is OnHip or AtChin
    /// names its depth, such as Depth.Before for Vesper's right.
    /// </summary>
    public static readonly Character[] All =
    [
        new(10000009, "Pernelle")
        {
            // Heights run from 152 here to 179 for Vesper. Build is given only for Vesper, .92,
            // and Kaspar, .94, and otherwise keeps its default. Pernelle's Turn of -.62 makes
            // SpiritCard.Way -1, which flips the leans of the small card: awake, the everyday one
            // goes from -5 to 5 at size .7, and the oath one from -6 to 6 at size .62. Tilt has
            // the opposite sign of Turn, here 5, as in the other entries of this list. Pernelle
            // alone has both hands armed; Erzsebet's claws are on the right, since the left is a
            // fist on the hip.
            Height = 152,
            Face = new FaceShape { Turn = -.62f, Chin = -3, Cheeks = 1 },
            Eyes = EyeShape.Cat,
            Hair = new HairStyle
            {
                Parting = -56, Volume = 110, Fringe = Fringes.Swept, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Cropped,
            },
            Colours = new Colouring("#A86E50", "#EEEAF4", "#F0B840")
            {
                Main = "#3A2A4E", Second = "#D87A9A", Accent = "#6A3A6E", Dark = "#2A2034", Leather = "#4A2E34", Gem = "#F0A030",
            },
            Stance = Stance.Lively.Mirrored(),
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.Raised,
            Tilt = 5,
            Mood = Mood.Grin,
            Adornments = [Adornments.CatEars(), Adornments.Earrings()],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.Dark, .3f, Dye.Second), Legwear.Boots(heel: false, top: .64f, straps: 1),
                Skirts.Breeches(Dye.Main, .2f), Skirts.Train(Dye.Main, Dye.Accent, 440, 270, 60, 56), Tops.Corset(Dye.Main, Dye.Accent),
                Tops.Sash(), Tops.Choker(), Arms.Bare(), Arms.LongGloves(top: .5f), Coats.Scarf(Dye.Accent),
            ],
            Runner = new RunnerWear(Sleeves: Dye.Dark, Hand: Dye.Dark, Tail: 42) { Front = Dye.Accent, Scarf = Dye.Accent },
            Weapon = Weapons.Claws(120),
            IsClawed = true,
            Hands =
            [
                Arms.Hand(Side.Left, dye: Dye.Dark, armed: true),
                Arms.Hand(Side.Right, dye: Dye.Dark, armed: true),
            ],
        },
        new(10000010, "Vesper")
        {
            Height = 179,
            Build = .92f,
            Face = new FaceShape { Turn = .62f, Male = true, Chin = 7, Jaw = -4, Cheeks = -3, Blemish = Blemish.Mole },
            Eyes = EyeShape.Soft with { Lash = 5.8f, Wing = 1 },
            Hair = new HairStyle
            {
                Parting = -56, Volume = 110, Fringe = Fringes.Veil, Sides = Sides.Middle, Behind = Backs.Wavy(560, 60),
            },
            Colours = new Colouring("#F8E2DC", "#5A3C86", "#B070E0")
            {
                HairTip = "#B080D8", Main = "#3A2A5A", Second = "#8A6CC0", Accent = "#241A3A", Dark = "#2A2238", Leather = "#8A6238",
                Gem = "#A060E8",
            },
            Stance = Stance.Easy,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.AtChin,
            Tilt = -6,
            Mood = Mood.Smile with { Open = .74f, Blush = .1f },
            Adornments = [Adornments.Plume(-84, -104, -36, Dye.Second)],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(Dye.Dark, heel: false, top: .5f), Coats.Waistcoat(Dye.Second),
                Coats.LongCoat(Dye.Main, Dye.Second, 760, 250, 70), Tops.Collar(Dye.White), Tops.Cravat(),
                Tops.Sleeves(grow: 7, lace: true),
            ],
            Runner = new RunnerWear(Tail: 62),
            Weapon = Weapons.Bow(330, 5),
            Hands = [Arms.Hand(Side.Left, upright: true, armed: true), Arms.Hand(Side.Right, Grip.Relaxed, turn: 6, depth: Depth.Before)],
        },
        new(10000011, "Kaspar")
        {
            Height = 172,
            Build = .94f,
            Face = new FaceShape { Turn = -.6f, Male = true, Chin = 6, Jaw = -2, Cheeks = 1 },
            Eyes = EyeShape.Open with { Slant = 6 },
            Hair = new HairStyle
            {
                Parting = -52, Volume = 110, Fringe = Fringes.Swept, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Cropped,
            },
            Colours = new Colouring("#FBE2D4", "#8E2A2C", "#4AA0A8")
            {
                HairTip = "#D8585A", Main = "#7A1A2C", Second = "#F0E8DA", Accent = "#C8A868", Dark = "#2E2430", Leather = "#4A2E28",
                Gem = "#3AA8B0",
            },
            Stance = Stance.Easy.Mirrored(),
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Away,
            Tilt = 4,
            Mood = Mood.Grin with { Brow = -7, Open = 1 },
            Wears =
            [
                Legwear.Trousers(Dye.Second), Legwear.Boots(Dye.Leather, heel: false, top: .46f), Tops.Jacket(Dye.Main, Dye.Second),
                Tops.Belt(), Tops.Collar(Dye.Second), Tops.Cravat(), Tops.Sleeves(grow: 7),
                Coats.HalfCape(Dye.Main, Dye.Second, Side.Left, 500), Coats.Epaulettes(Dye.Main, Side.Right),
            ],
            Runner = new RunnerWear(Legs: Dye.Second, Hand: Dye.White) { Cape = Dye.Main },
            Weapon = Weapons.LongSword(680),
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.White, turn: 78, mirrored: false, armed: true),
                Arms.Hand(Side.Left, Grip.Fist, Dye.White, depth: Depth.Arms),
            ],
        },
        new(10000020, "Rosabelle")
        {
            Height = 156,
            Face = new FaceShape { Turn = .5f, Jaw = 2, Cheeks = 2 },
            Eyes = EyeShape.Gentle with { Top = 17.5f, Slant = -2 },
            Hair = new HairStyle { Parting = -18, Fringe = Fringes.Parted, Sides = Sides.Middle, Behind = Backs.Curls(460) },
            Colours = new Colouring("#FEEADF", "#F0A0B0", "#C84A80")
            {
                HairTip = "#F8D0B8", Main = "#2E2638", Second = "#B8324A", Accent = "#6A2A44", Dark = "#2A2232", Leather = "#7A4A3A",
                White = "#FCF6F4", Gem = "#E8385A",
            },
            Stance = Stance.Quiet,
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Away,
            Tilt = -6,
            Mood = Mood.Smile with { Open = .84f, Cheek = .28f, Lift = 4 },
            Adornments = [Adornments.Headdress(), Adornments.Rose(92, -74, .62f, 30)],
            Wears =
            [
                Legwear.Stockings(Dye.White, .1f), Legwear.Boots(Dye.Dark, .76f), Skirts.BackBow(Dye.White, .72f),
                Skirts.Petticoat(420, 240), Skirts.Skirt(Dye.Main, 380, 240, 9, Dye.White), Skirts.Apron(),
                Tops.Jacket(Dye.Main, Dye.White, cords: false), Tops.Belt(Dye.White, chain: false), Tops.Sleeves(puff: 20, lace: true),
                Tops.Collar(Dye.White, 30), Tops.Cravat(Dye.Second),
            ],
            Runner = new RunnerWear(Legs: Dye.White, Boots: Dye.Dark, Skirt: 46) { Front = Dye.White, SkirtDye = Dye.Main },
            Weapon = Weapons.Axe(260, 380),
            Hands = [Arms.Hand(Side.Right, turn: 78, mirrored: false, armed: true), Arms.Hand(Side.Left, Grip.Gentle)],
        },
        new(10000021, "Ambrose")
        {
            Height = 178,
            Face = new FaceShape { Turn = .5f, Male = true, Chin = 11, Jaw = -1, Cheeks = -5, Age = .55f },
            Eyes = EyeShape.Narrow,
            Hair = new HairStyle
            {
                Parting = -24, Volume = 106, Fringe = Fringes.CombedBack, ShineLift = 26, Sides = Sides.Short, Behind = Backs.Short,
                Tails = Backs.LowTail(260, 40),
            },
            Colours = new Colouring("#F3D6C2", "#5E6470", "#7A9CA8")
            {
                Main = "#2E3440", Second = "#7A2438", Accent = "#8A8C98", Dark = "#2A2830", Leather = "#3E3034", Gem = "#B0304A",
            },
            Stance = Stance.Guard,
            LeftArm = ArmPose.OnChest,
            RightArm = ArmPose.Away,
            Tilt = -2,
            Mood = Mood.Resolve with { Brow = -4 },
            Adornments = [Adornments.Monocle()],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(Dye.Dark, heel: false, top: .6f), Coats.Waistcoat(Dye.Accent),
                Coats.LongCoat(Dye.Main, Dye.Second, 780, 220, 30), Tops.Collar(Dye.White), Tops.Cravat(), Tops.Sleeves(grow: 7),
                Tops.Mantle(length: 130),
            ],
            Runner = new RunnerWear(Boots: Dye.Dark, Hand: Dye.White, Tail: 64) { Front = Dye.Accent },
            Weapon = Weapons.Rapier(700),
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.White, turn: 80, mirrored: false, armed: true),
                Arms.Hand(Side.Left, Grip.Gentle, Dye.White, turn: -12),
            ],
        },
        new(10000022, "Erzsebet")
        {
            Height = 171,
            Face = new FaceShape { Turn = .6f, Jaw = -3, Chin = 3, Cheeks = -2, Blemish = Blemish.Mole },
            Eyes = EyeShape.Proud,
            Hair = new HairStyle
            {
                Parting = -50, Fringe = Fringes.SweptBackwards, Sides = Sides.Middle, Behind = Backs.Curls(760, 60),
            },
            Colours = new Colouring("#F8E6E2", "#3A1A2E", "#D8283E")
            {
                HairTip = "#A82848", Main = "#1E1A2A", Second = "#A8122E", Accent = "#6A0E28", Dark = "#1E1826", Leather = "#3A1A26",
                Gem = "#E82848",
            },
            Stance = Stance.Poised.Mirrored(),
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Raised,
            Tilt = -5,
            Mood = Mood.Grin with { Open = .8f, Brow = 2, Lift = 4 },
            Adornments = [Adornments.Tiara(), Adornments.Rose(-96, -74, .9f, -20), Adornments.Earrings()],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.Dark, .24f, Dye.Second), Legwear.Boots(Dye.Dark, .62f),
                Skirts.Skirt(Dye.Second, 260, 180), Skirts.Train(Dye.Main, Dye.Second, 840, 360, 70), Tops.Corset(Dye.Main, Dye.Second),
                Tops.Belt(Dye.Dark), Tops.Choker(), Arms.Bare(), Arms.LongGloves(),
            ],
            Runner = new RunnerWear(Sleeves: Dye.Dark, Boots: Dye.Dark, Hand: Dye.Dark, Skirt: 34, Tail: 72),
            Weapon = Weapons.Claws(130),
            IsClawed = true,
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.Dark, armed: true),
                Arms.Hand(Side.Left, Grip.Fist, Dye.Dark, depth: Depth.Arms),
            ],
        },
    ];
}
