/*
 * Defines six characters as plain data, each entry joining measurements, face, hair, colours,
 * clothes, weapon and hands into one Character. Nothing is drawn while the array is built:
 * garments, weapons and hands are handed over for the painting code to use later. Cloth is named
 * by Dye and takes its colour from the entry's own Colouring, so changing one colour there changes
 * each garment that uses that dye. Presets such as EyeShape.Open or Mood.Laugh are adapted with
 * "with", which makes a changed copy and leaves the preset as it was for other characters.
 */
namespace Velda.Content.Art.Characters;

/// <summary>Hunters, smiths and hired blades of the long roads.</summary>
static class Wanderers
{
    /// <summary>
    /// The id must have a row in the Chara table: a wrong one still builds this array, and fails
    /// when Name or Origin looks it up. It also forms the picture paths, and its last two digits
    /// pick the character for the sheet, 10000013 by "13". The constructor records the source file
    /// it is called from, so an entry moved elsewhere gets another Origin. Tilt is doubled for the
    /// wounded pictures, 4 becoming 8 and -2 becoming -4. AtPeace drops the weapon and lowers arms
    /// that are Holding or Raised, while Away and OnHip stay.
    /// </summary>
    public static readonly Character[] All =
    [
        new(10000005, "Finley")
        {
            Height = 176,
            Build = .94f,
            Face = new FaceShape { Turn = .5f, Male = true, Chin = 8, Jaw = 1, Blemish = Blemish.Freckles },
            Eyes = EyeShape.Open with { Slant = 3, BrowArch = 7 },
            Hair = new HairStyle
            {
                Parting = -10, Volume = 110, Fringe = Fringes.Crop, Sides = Sides.Short, Crown = Crowns.Tousled, Behind = Backs.Cropped,
                Wisp = true,
            },
            Colours = new Colouring("#FDE0CC", "#D9702E", "#5AA85A")
            {
                Main = "#35573E", Second = "#D8B04A", Accent = "#F2E8D4", Dark = "#4A3A34", Leather = "#7A4A2A", Gem = "#8CC850",
            },
            Stance = Stance.Easy.Mirrored(),
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.OnHip,
            Tilt = 4,
            Mood = Mood.Laugh with { Cheek = .22f, Open = .9f },
            Adornments = [Adornments.Plume(88, -96, 36)],
            Wears =
            [
                Coats.Cloak(length: 820, flare: 220), Legwear.Trousers(), Legwear.Boots(heel: false, top: .55f, straps: 2),
                Tops.Jacket(Dye.Main, Dye.Accent, cords: false), Tops.Belt(chain: false), Coats.Baldric(),
                Tops.Sleeves(Dye.Accent, grow: 9), Tops.Mantle(length: 150), Coats.Scarf(),
            ],
            Runner = new RunnerWear(Sleeves: Dye.Accent, Hand: Dye.Leather) { Front = Dye.Accent, Scarf = Dye.Second, Cape = Dye.Main },
            Weapon = Weapons.Bow(400),
            Hands =
            [
                Arms.Hand(Side.Left, dye: Dye.Leather, upright: true, armed: true),
                Arms.Hand(Side.Right, Grip.Fist, Dye.Leather, depth: Depth.Arms),
            ],
        },
        new(10000007, "Baldwin")
        {
            Height = 192,
            Build = 1.16f,
            Face = new FaceShape { Turn = .62f, Male = true, Chin = 13, Jaw = 6, Age = 1, Blemish = Blemish.Scar },
            Eyes = EyeShape.Narrow with { Slant = -3, BrowWeight = 10 },
            Hair = new HairStyle
            {
                Parting = -26, Volume = 110, Fringe = Fringes.CombedBack, ShineLift = 26, Sides = Sides.Middle, Crown = Crowns.Tufts,
                Behind = Backs.Short,
            },
            Colours = new Colouring("#E6B594", "#B4B0B4", "#6E90A8")
            {
                Main = "#5A3A34", Second = "#8A2424", Accent = "#6A5A4A", Dark = "#38302E", White = "#DCCFBC", Leather = "#4E3626",
                Gem = "#C83838",
            },
            Stance = Stance.Guard,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnHip,
            Tilt = -2,
            Mood = Mood.Smile with { Blush = .1f },
            Adornments = [Adornments.Beard()],
            Wears =
            [
                Coats.Cloak(Dye.Second, Dye.Second, 1000, 290), Legwear.Trousers(), Legwear.Boots(heel: false, top: .5f, straps: 3),
                Skirts.Skirt(Dye.Main, 270, 170, 4), Tops.Jacket(Dye.Accent, null, cords: false), Armour.Breastplate(Dye.Leather),
                Tops.Belt(chain: false), Tops.Sleeves(Dye.Accent, grow: 10), Armour.Vambraces(), Armour.Pauldrons(Side.Right, Side.Left),
                Tops.Collar(Dye.Second), Coats.Fur(),
            ],
            Runner = new RunnerWear(Sleeves: Dye.Accent, Hand: Dye.Leather, Skirt: 30) { Front = Dye.Leather, SkirtDye = Dye.Main,
                Cape = Dye.Second },
            Weapon = Weapons.Axe(260, 330),
            Hands =
            [
                Arms.Hand(Side.Left, dye: Dye.Leather, turn: -86, mirrored: true, armed: true),
                Arms.Hand(Side.Right, Grip.Fist, Dye.Leather, depth: Depth.Arms),
            ],
        },
        new(10000013, "Torsten")
        {
            Height = 188,
            Build = 1.18f,
            Face = new FaceShape { Turn = -.55f, Male = true, Chin = 12, Jaw = 5, Cheeks = 4, Age = .7f },
            Eyes = EyeShape.Keen with { Slant = 0, BrowWeight = 10 },
            Hair = new HairStyle
            {
                Parting = -20, Volume = 110, Fringe = Fringes.Crop, Sides = Sides.Short, Crown = Crowns.Spikes, Behind = Backs.Cropped,
            },
            Colours = new Colouring("#E2A47E", "#A8442A", "#E08A3A")
            {
                HairTip = "#E0703C", Main = "#E8DCC6", Second = "#6A4A32", Accent = "#4A3A34", Dark = "#3A3236", Leather = "#5E3C26",
                Gem = "#F07830",
            },
            Stance = Stance.Stride,
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Away,
            Tilt = 3,
            Mood = Mood.Laugh with { Cheek = .3f, Brow = -3, Blush = .2f },
            Adornments = [Adornments.Beard(20)],
            Wears =
            [
                Legwear.Trousers(Dye.Dark), Legwear.Boots(heel: false, top: .6f, straps: 1),
                Tops.Jacket(Dye.Main, null, cords: false), Skirts.Skirt(Dye.Leather, 380, 176, 5),
                Armour.Breastplate(Dye.Second), Coats.Baldric(), Tops.Belt(Dye.Dark, chain: false),
                Tops.Collar(Dye.Main, 24), Tops.Sleeves(Dye.Main, grow: 10, end: .56f), Armour.Vambraces(Dye.Leather),
            ],
            Runner = new RunnerWear(Hand: Dye.Leather, Skirt: 36) { Front = Dye.Main, SkirtDye = Dye.Leather },
            Weapon = Weapons.Axe(240, 400),
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.Leather, turn: 90, mirrored: false, armed: true),
                Arms.Hand(Side.Left, Grip.Fist, Dye.Leather, depth: Depth.Arms),
            ],
        },
        new(10000015, "Renato")
        {
            Height = 175,
            Face = new FaceShape { Turn = -.6f, Male = true, Chin = 8, Cheeks = -1 },
            Eyes = EyeShape.Keen with { Wing = 1.2f, BrowArch = 7 },
            Hair = new HairStyle
            {
                Parting = -20, Volume = 106, Fringe = Fringes.Wild, Sides = Sides.Short, Crown = Crowns.Spikes, Behind = Backs.Cropped,
            },
            Colours = new Colouring("#8F5E44", "#EDE8F0", "#F0B43A")
            {
                HairTip = "#F0A060", Main = "#F2E6D2", Second = "#D04A24", Accent = "#2E5A7A", Dark = "#3A3040", Leather = "#6A4028",
                Gem = "#F0702A",
            },
            Stance = Stance.Easy.Mirrored(),
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Raised,
            Tilt = 4,
            Mood = Mood.Grin,
            Adornments = [Adornments.Earrings()],
            Wears =
            [
                Legwear.Trousers(Dye.Second, 12), Legwear.Boots(heel: false, top: .62f), Tops.Jacket(Dye.Main, Dye.Accent, cords: false),
                Tops.Sash(Dye.Accent, Side.Right), Tops.Collar(Dye.Second, 26), Tops.Sleeves(Dye.Main, grow: 6, end: .6f),
                Coats.HalfCape(Dye.Second, Dye.Accent, Side.Left, 440), Armour.Vambraces(Dye.Leather),
            ],
            Runner = new RunnerWear(Legs: Dye.Second, Hand: Dye.Leather) { Front = Dye.Accent, Cape = Dye.Second },
            Weapon = Weapons.Claws(),
            IsClawed = true,
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.Leather, armed: true),
                Arms.Hand(Side.Left, Grip.Gentle, Dye.Leather, depth: Depth.Scarf),
            ],
        },
        new(10000019, "Osmond")
        {
            Height = 190,
            Build = 1.07f,
            Face = new FaceShape { Turn = -.55f, Male = true, Chin = 11, Jaw = 1, Cheeks = -3, Age = .45f, Blemish = Blemish.Scar },
            Eyes = EyeShape.Narrow with { Slant = -1, BrowWeight = 6 },
            Hair = new HairStyle
            {
                Parting = -56, Volume = 108, Fringe = Fringes.Swept, Sides = Sides.Middle, Crown = Crowns.Spikes, Behind = Backs.Short,
            },
            Colours = new Colouring("#E9C8B0", "#2A2832", "#C8323E")
            {
                HairTip = "#5A3A50", Main = "#2C2834", Second = "#6A1020", Accent = "#2F7A74", Dark = "#221E28", Leather = "#3E2C2E",
                White = "#E4DCD0", Gem = "#38C0A8",
            },
            Stance = Stance.Guard.Mirrored(),
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.Away,
            Tilt = 4,
            Mood = Mood.Calm with { Open = .8f, Lift = 2 },
            Wears =
            [
                Coats.Cloak(Dye.Main, Dye.Second, 1080, 280), Legwear.Trousers(), Legwear.Boots(heel: false, top: .5f, straps: 3),
                Tops.Jacket(Dye.Main, Dye.Second, cords: false), Coats.Baldric(), Tops.Belt(), Tops.Sleeves(grow: 7), Coats.Scarf(),
                Armour.Vambraces(Dye.Leather), Arms.DragonArm(Side.Right), Armour.Pauldrons(Side.Right),
            ],
            Runner = new RunnerWear(Hand: Dye.Leather) { Scarf = Dye.Second, Cape = Dye.Main },
            Weapon = Weapons.Spear(900, 250),
            Hands =
            [
                Arms.Hand(Side.Left, dye: Dye.Leather, upright: true, armed: true),
                Arms.Hand(Side.Right, Grip.Fist, Dye.Accent),
            ],
        },
        new(10000024, "Valenka")
        {
            Height = 168,
            Face = new FaceShape { Turn = -.5f, Jaw = -2, Chin = 1, Cheeks = -2 },
            Eyes = EyeShape.Cat with { Top = 13.5f, Bottom = 11.5f, IrisHeight = 16.5f, IrisWidth = 13 },
            Hair = new HairStyle
            {
                Parting = -40, Fringe = Fringes.Swept, Sides = Sides.Middle, Behind = Backs.Cropped, Tails = Backs.HighTail(660, -50),
                TipAt = 420,
            },
            Colours = new Colouring("#FCE0CF", "#A3222E", "#E08A2A")
            {
                HairTip = "#E8533C", Main = "#2E2A40", Second = "#B5222E", Accent = "#6A1428", Dark = "#2A2434", Leather = "#4E3028",
                White = "#EFE4D4", Gem = "#E83848",
            },
            Stance = Stance.Poised,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.OnHip,
            Tilt = 3,
            Mood = Mood.Resolve with { Brow = -5 },
            Adornments = [Adornments.Ribbon(44, -166, .9f, 20)],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.Dark, .30f, Dye.Second), Legwear.Boots(heel: false, top: .58f, straps: 2),
                Skirts.Skirt(Dye.Second, 232, 176), Skirts.Train(Dye.Main, Dye.Accent, 520, 260, 80, 70), Tops.Jacket(front: Dye.Accent),
                Tops.Sash(), Tops.Sleeves(), Armour.Vambraces(Dye.Leather), Tops.Collar(), Coats.Fur(),
            ],
            Runner = new RunnerWear(Hand: Dye.Leather, Skirt: 32, Tail: 52) { Front = Dye.Accent },
            Weapon = Weapons.Bow(),
            Hands =
            [
                Arms.Hand(Side.Left, dye: Dye.Leather, upright: true, armed: true),
                Arms.Hand(Side.Right, Grip.Fist, Dye.Leather, depth: Depth.Arms),
            ],
        },
    ];
}
