/*
 * Describes six characters as data: an id, a name, a build and face, colours, clothes, hands and a
 * weapon, with no logic beyond calls to shared presets and factories. The single array is built
 * from top to bottom when the type is initialised. An entry takes presets such as Stance.Easy or
 * Mood.Calm, adapts some through a with expression or Mirrored(), and gets its clothes from
 * Legwear, Coats, Skirts, Tops and Armour. Garment calls name a Dye, while the hex colours stay in
 * the entry's Colouring. Each entry also carries a Runner, a far shorter second account of the
 * outfit that has to be kept in step with Wears by hand.
 */
namespace Velda.Content.Art.Characters;

/// <summary>Those who keep the kingdom's nights.</summary>
static class NightWatch
{
    /// <summary>
    /// The field is readonly but its slots are not, so readers share one array and must not write
    /// to it. An exception in one factory call surfaces as a TypeInitializationException and makes
    /// the whole list unusable. Ids rise but skip values, so position is not id: 10000006 sits at
    /// index 4. Some numbers go in pairs: Noemia's petticoat starts at 490 against her skirt's 450,
    /// Tamsin's at 262 against 224. A hand whose arm is OnHip takes depth: Depth.Arms, as with
    /// Tamsin and Gwenna. Runner gives SkirtDye just for Noemia and Gwenna, whose skirts are dyed
    /// Dye.Main.
    /// </summary>
    public static readonly Character[] All =
    [
        new(10000001, "Corvin")
        {
            // Members left out here, such as Build and Adornments, keep the defaults of their
            // type. Mood.Calm with { ... } makes a changed copy, so Noemia, who starts from the
            // same preset, is unaffected. The sword is in the left hand, hence LeftArm = Away, a
            // negative turn (-79) and mirrored: true; Aldris, armed on the right, has RightArm =
            // Away, turn 84 and mirrored: false. Changing hands therefore means changing side,
            // sign, flag and both arm poses together. Runner has a Tail but no Skirt because he
            // wears a long coat and no skirt, and its Hand repeats the Dye.Dark of both Arms.Hand
            // calls.
            Height = 181,
            Face = new FaceShape { Turn = .62f, Male = true, Chin = 9, Jaw = -1, Cheeks = -2 },
            Eyes = EyeShape.Keen,
            Hair = new HairStyle
            {
                Parting = -30, Volume = 104, Fringe = Fringes.Wild, Sides = Sides.Short, Crown = Crowns.Tousled, Behind = Backs.Short,
            },
            Colours = new Colouring("#FADFCE", "#333C62", "#E6A530")
            {
                Main = "#2A3056", Second = "#A8142E", Accent = "#4C4670", Dark = "#2B2738", Leather = "#4A3032",
            },
            Stance = Stance.Easy,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnChest,
            Tilt = -4,
            Mood = Mood.Calm with { Brow = -4, Open = .92f },
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(heel: false, top: .52f, straps: 2), Coats.Waistcoat(), Coats.LongCoat(),
                Coats.Baldric(), Tops.Collar(Dye.White), Tops.Sleeves(grow: 8), Coats.Scarf(),
            ],
            Runner = new RunnerWear(Tail: 58, Hand: Dye.Dark) { Front = Dye.Accent, Scarf = Dye.Second },
            Weapon = Weapons.LongSword(670),
            Hands =
            [
                Arms.Hand(Side.Left, dye: Dye.Dark, turn: -79, mirrored: true, armed: true),
                Arms.Hand(Side.Right, Grip.Fist, Dye.Dark),
            ],
        },
        new(10000002, "Isaura")
        {
            Height = 164,
            Face = new FaceShape { Turn = -.6f, Cheeks = 1 },
            Eyes = EyeShape.Gentle,
            Hair = new HairStyle { Parting = -18, Wisp = true, Fringe = Fringes.Parted, Sides = Sides.Long, Behind = Backs.Wavy() },
            Colours = new Colouring("#FEE9DD", "#DDD5EE", "#D8344E")
            {
                HairTip = "#D9A9C4", Main = "#3A2C5C", Second = "#B5122E", Accent = "#7C1030", Dark = "#2C2238", Leather = "#4A2030",
            },
            Stance = Stance.Poised,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnChest,
            Tilt = 4,
            Mood = Mood.Smile with { Open = .96f, Cheek = .08f },
            Adornments = [Adornments.Rose(-92, -78)],
            Wears =
            [
                Legwear.Bare(), Legwear.Boots(Dye.Dark, .30f, lacing: Dye.Gold), Skirts.Petticoat(), Skirts.Skirt(), Skirts.Train(),
                Tops.Jacket(), Tops.Belt(), Tops.Collar(), Tops.Cravat(), Tops.Sleeves(puff: 16, lace: true),
            ],
            Runner = new RunnerWear(Boots: Dye.Dark, Skirt: 40, Tail: 64),
            Weapon = Weapons.Rapier(),
            Hands =
            [
                Arms.Hand(Side.Left, turn: -70, mirrored: true, armed: true),
                Arms.Hand(Side.Right, Grip.Gentle, turn: 20),
            ],
        },
        new(10000003, "Tamsin")
        {
            Height = 158,
            Face = new FaceShape { Turn = .55f, Jaw = 1, Chin = 1, Cheeks = 2, Blemish = Blemish.Freckles },
            Eyes = EyeShape.Round with { Top = 16.5f, Slant = 3 },
            Hair = new HairStyle
            {
                Parting = 8, Fringe = Fringes.Parted, Sides = Sides.Middle, Behind = Backs.Cropped, Tails = Backs.TwinTails(560, 60, 10),
                TipAt = 420,
            },
            Colours = new Colouring("#EFC4A2", "#EE8458", "#2FAE8E")
            {
                HairTip = "#F9CF7A", Main = "#F4EADC", Second = "#1F7072", Accent = "#2C2A48", Dark = "#2C2A48", Leather = "#6E3E2E",
                Gem = "#3FC8A0",
            },
            Stance = Stance.Lively.Mirrored(),
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Holding,
            Tilt = 5,
            Mood = Mood.Laugh with { Cheek = .18f },
            Adornments = [Adornments.Ribbon(-96, -118, .95f, -34), Adornments.Ribbon(100, -118, .95f, 34)],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(stripes: Dye.Gold), Legwear.Boots(heel: false, top: .68f, straps: 1),
                Skirts.BackBow(size: .8f), Skirts.Petticoat(262, 196), Skirts.Skirt(Dye.Second, 224, 198),
                Tops.Jacket(front: Dye.Second, cords: false), Tops.Belt(), Tops.Sleeves(), Tops.Mantle(length: 146),
                Tops.Collar(), Tops.Cravat(),
            ],
            Runner = new RunnerWear(Hand: Dye.Dark, Skirt: 34),
            Weapon = Weapons.LanternHalberd(),
            Hands =
            [
                Arms.Hand(Side.Left, Grip.Fist, Dye.Dark, depth: Depth.Arms),
                Arms.Hand(Side.Right, dye: Dye.Dark, upright: true, armed: true),
            ],
        },
        new(10000004, "Aldris")
        {
            Height = 186,
            Build = 1.08f,
            Face = new FaceShape { Turn = -.5f, Male = true, Chin = 11, Jaw = 3, Age = .2f },
            Eyes = EyeShape.Open with { Top = 12.5f, BrowArch = 2, BrowWeight = 6.6f },
            Hair = new HairStyle
            {
                Parting = -22, Volume = 106, Fringe = Fringes.Crop, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Cropped,
            },
            Colours = new Colouring("#D9A27C", "#EBDDB4", "#4FA8E0")
            {
                Main = "#F0EAE0", Second = "#28539A", Accent = "#28539A", Dark = "#3A3650", Leather = "#54382C", Gem = "#3A8EE0",
            },
            Stance = Stance.Guard,
            LeftArm = ArmPose.OnChest,
            RightArm = ArmPose.Away,
            Tilt = -2,
            Mood = Mood.Resolve,
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(heel: false, top: .54f), Armour.Greaves(),
                Coats.LongCoat(Dye.Main, Dye.Second, 800, 250), Tops.Jacket(Dye.Main, Dye.Second, cords: false), Armour.Breastplate(),
                Tops.Belt(chain: false), Tops.Sleeves(grow: 7), Tops.Mantle(Dye.Second, length: 200), Tops.Collar(Dye.Second),
                Armour.Vambraces(),
            ],
            Runner = new RunnerWear(Sleeves: Dye.Silver, Hand: Dye.Leather, Tail: 58) { Cape = Dye.Second },
            Weapon = Weapons.Greatsword(680),
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.Leather, turn: 84, mirrored: false, armed: true),
                Arms.Hand(Side.Left, Grip.Fist, Dye.Leather),
            ],
        },
        new(10000006, "Noemia")
        {
            Height = 160,
            Face = new FaceShape { Turn = -.45f, Jaw = -1, Chin = -3, Cheeks = 2 },
            Eyes = EyeShape.Drowsy,
            Hair = new HairStyle { Parting = 0, Fringe = Fringes.Straight, Sides = Sides.Square(128), Behind = Backs.Bob() },
            Colours = new Colouring("#FBE4D8", "#2E2840", "#8A5CE0")
            {
                Main = "#2A2036", Second = "#5A3A8C", Accent = "#3A2456", Dark = "#241A2C", Leather = "#3A2A44", White = "#EDE6F2",
                Gem = "#A04AE0",
            },
            Stance = Stance.Quiet.Mirrored(),
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Down,
            Tilt = 4,
            Mood = Mood.Calm with { Brow = 7, Open = .88f, Blush = .6f },
            Adornments = [Adornments.Rose(80, -92, .7f, 20)],
            Wears =
            [
                Legwear.Stockings(Dye.Dark, .05f), Legwear.Boots(Dye.Dark, .66f), Skirts.BackBow(Dye.Second, .7f),
                Skirts.Petticoat(490, 240), Skirts.Skirt(Dye.Main, 450, 240, 9), Tops.Jacket(), Tops.Belt(Dye.Second), Tops.Collar(),
                Tops.Cravat(), Tops.Sleeves(Dye.Second, lace: true), Tops.Mantle(length: 120),
            ],
            Runner = new RunnerWear(Sleeves: Dye.Second, Boots: Dye.Dark, Skirt: 48) { SkirtDye = Dye.Main },
            Weapon = Weapons.Rapier(700),
            Hands = [Arms.Hand(Side.Right, turn: 80, mirrored: false, armed: true), Arms.Hand(Side.Left, Grip.Gentle)],
        },
        new(10000017, "Gwenna")
        {
            Height = 170,
            Build = 1.05f,
            Face = new FaceShape { Turn = -.62f, Jaw = 2, Chin = 2 },
            Eyes = EyeShape.Proud with { Top = 14.5f, Wing = .6f, BrowWeight = 4.6f, BrowArch = 3 },
            Hair = new HairStyle
            {
                Parting = -52, Fringe = Fringes.Swept, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Bob(110),
            },
            Colours = new Colouring("#F9DCC6", "#E7B95E", "#3F9E7C")
            {
                Main = "#7A1830", Second = "#F0E6D6", Accent = "#3A2438", Dark = "#3A2438", Leather = "#4E3026", Gem = "#2FA37C",
            },
            Stance = Stance.Lively,
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Away,
            Tilt = -2,
            Mood = Mood.Resolve with { Brow = -6, Open = 1 },
            Wears =
            [
                Legwear.Stockings(Dye.Dark, .2f), Legwear.Boots(heel: false, top: .56f), Armour.Greaves(),
                Skirts.Skirt(Dye.Main, 300, 190, 7), Skirts.Train(Dye.Main, Dye.Accent, 560, 260, 60),
                Tops.Jacket(front: Dye.Second, cords: false), Armour.Breastplate(), Tops.Belt(), Tops.Collar(), Tops.Sleeves(Dye.Second),
                Armour.Vambraces(), Armour.Pauldrons(Side.Right, Side.Left),
            ],
            Runner = new RunnerWear(Top: Dye.Silver, Sleeves: Dye.Second, Boots: Dye.Silver, Hand: Dye.Leather,
                Skirt: 36) { Front = Dye.Silver, SkirtDye = Dye.Main },
            Weapon = Weapons.LongSword(680),
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.Leather, turn: 74, mirrored: false, armed: true),
                Arms.Hand(Side.Left, Grip.Fist, Dye.Leather, depth: Depth.Arms),
            ],
        },
    ];
}
