/*
 * Lists six slayers with their looks, pose, palette and clothes, ready for CardDress and Studio to
 * paint. The garments name dyes such as Dye.Second instead of colours, and the Colours of the
 * entry supply the shades, so one changed value recolours the pieces that share the dye.
 * Ready-made shapes like EyeShape.Narrow and Mood.Smile are used as they are or copied with a few
 * changed values, which leaves the shared one as it was. Wears ends with the two hands, which also
 * carry the weapon or the book. The list is made once and handed out without copying.
 */
namespace Velda.Content.Art.Characters;

/// <summary>Nobles and servants of the crimson court.</summary>
static class CrimsonCourt
{
    /// <summary>
    /// Keep the order inside Wears when a piece is added: Ezra's cloak comes before the trousers,
    /// Noelle's petticoat before the skirt, the waistcoats of Dorian and Osric before their long
    /// coats, sleeves before a mantle, and the hands last. Osric's eyes are a copy of Narrow with
    /// BrowWeight 6.6, so Dorian, who uses Narrow plain, keeps the brows of the preset. Where a
    /// Tilt is given, its sign is the opposite of Turn's, as with -.45 and 3 for Noelle or .62 and
    /// -4 for Vesper; Osric and Ezra leave it out.
    /// </summary>
    public static readonly Character[] All =
    [
        new(10000005, "ノエル", "Noelle")
        {
            // A Turn below zero makes SpiritCard.Way -1, which mirrors the small pictures too. For
            // Noelle's small night card, not awake, the share .47 becomes .5 + (.47 - .5) * -1 =
            // .53, so the face sits at 159 of 300 pixels instead of 141, and the lean of 9 becomes
            // -9. The awake one has .5, which mirrors to itself, so only its lean changes. Both
            // thumbnails are cut from the same small bitmap and follow it: Square takes 300 pixels
            // from 8 down and shrinks them to 192, which puts that face near 102 across and 86
            // down.
            Face = new FaceShape { Turn = -.45f, Jaw = -1 },
            Eyes = EyeShape.Drowsy,
            Hair = new HairStyle { Parting = 0, Fringe = Fringes.Straight, Sides = Sides.Square(128), Behind = Backs.Bob() },
            Colours = new Palette("#FBE4D8", "#2E2840", "#8A5CE0") { Main = "#2A2036", Second = "#8C1230", Accent = "#4A1838", Dark = "#241A2C", Leather = "#4A2030", White = "#EDE6F2", Gem = "#A04AE0" },
            Stance = Stance.Quiet,
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Holding,
            Tilt = 3,
            Adornments = [Adornments.Headdress(), Adornments.Rose(80, -92, .7f, 20)],
            Wears =
            [
                Legwear.Stockings(Dye.Dark, .05f), Legwear.Boots(Dye.Dark, .66f), Skirts.Petticoat(490, 240), Skirts.Skirt(Dye.Main, 450, 240, 9), Skirts.BackBow(Dye.Second, .7f), Tops.Jacket(), Tops.Belt(Dye.Second), Tops.Collar(), Tops.Cravat(),
                Tops.Sleeves(Dye.Second, puff: 18, lace: true), Tops.Mantle(length: 120), Arms.Hand(Side.Right, upright: true, holds: Weapons.Scythe()), Arms.Hand(Side.Left, Grip.Gentle),
            ],
        },
        new(10000010, "ドリアン", "Dorian")
        {
            Face = new FaceShape { Turn = -.62f, Male = true, Chin = 8, Jaw = -3 },
            Eyes = EyeShape.Narrow,
            Hair = new HairStyle { Parting = -52, Volume = 110, Fringe = Fringes.Swept, Sides = Sides.Middle, Crown = Crowns.Tufts, Behind = Backs.Short },
            Colours = new Palette("#FBE2D4", "#8E1C34", "#E0506A") { HairTip = "#D8485A", Main = "#2C1A2A", Second = "#9A1834", Accent = "#C8A868", Dark = "#241A26", Leather = "#3A2028", White = "#F8EEF0" },
            Stance = Stance.Easy,
            LeftArm = ArmPose.OnChest,
            RightArm = ArmPose.Away,
            Tilt = 4,
            Mood = Mood.Grin,
            Adornments = [Adornments.Earrings()],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(Dye.Dark, heel: false, top: .46f), Coats.Waistcoat(Dye.Second), Coats.LongCoat(Dye.Main, Dye.Second, 700, 230, 40), Tops.Collar(Dye.White), Tops.Cravat(), Tops.Sleeves(grow: 7, lace: true),
                Coats.HalfCape(Dye.Second, Dye.Main, Side.Left, 500), Arms.Hand(Side.Right, turn: 70, mirrored: false, holds: Weapons.Rapier(700)), Arms.Hand(Side.Left, Grip.Gentle, turn: -10),
            ],
        },
        new(10000012, "オズリック", "Osric")
        {
            Face = new FaceShape { Turn = .5f, Male = true, Chin = 13, Jaw = 0 },
            Eyes = EyeShape.Narrow with { BrowWeight = 6.6f },
            Hair = new HairStyle { Parting = -24, Volume = 106, Fringe = Fringes.CombedBack, Sides = Sides.Short, Behind = Backs.Short, Tails = Backs.LowTail(240, 40) },
            Colours = new Palette("#F3D6C2", "#A8AAB8", "#7A8CA8") { Main = "#30303E", Second = "#5A2438", Accent = "#6A6A80", Dark = "#2A2830", Leather = "#3E3034", Gem = "#9A2A48" },
            Stance = Stance.Guard,
            LeftArm = ArmPose.OnChest,
            RightArm = ArmPose.Down,
            Mood = Mood.Smile with { Blush = .1f, Open = .84f },
            Adornments = [Adornments.Monocle()],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(Dye.Dark, heel: false, top: .72f), Coats.Waistcoat(Dye.Accent), Coats.LongCoat(Dye.Main, Dye.Second, 560, 170, 20), Tops.Collar(Dye.White), Tops.Cravat(), Tops.Sleeves(grow: 7),
                Arms.Hand(Side.Right, dye: Dye.White, turn: 82, mirrored: false, holds: Weapons.Cane()), Arms.Hand(Side.Left, Grip.Gentle, Dye.White, turn: -12),
            ],
        },
        new(10000016, "ヴェスパー", "Vesper")
        {
            Face = new FaceShape { Turn = .62f, Male = true, Chin = 7, Jaw = -4 },
            Eyes = EyeShape.Soft,
            Hair = new HairStyle { Parting = -56, Volume = 110, Fringe = Fringes.Veil, Sides = Sides.Middle, Behind = Backs.Wavy(560, 60) },
            Colours = new Palette("#F8E2DC", "#5A3C86", "#B070E0") { HairTip = "#B080D8", Main = "#3A2A5A", Second = "#7A5CB0", Accent = "#241A3A", Dark = "#2A2238", Leather = "#3A2A40", Gem = "#A060E8" },
            Stance = Stance.Stride,
            LeftArm = ArmPose.Offering,
            RightArm = ArmPose.Down,
            Tilt = -4,
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(Dye.Dark, heel: false, top: .5f), Skirts.Skirt(Dye.Second, 800, 190, 6, wind: 30), Skirts.Train(Dye.Main, Dye.Accent, 860, 260, 50), Tops.Jacket(Dye.Main, Dye.Second), Tops.Sash(Dye.Accent), Tops.Collar(), Tops.BellSleeves(Dye.Main, Dye.Second, 40), Tops.Mantle(Dye.Accent, length: 150),
                Arms.Hand(Side.Right, Grip.Relaxed), Arms.Hand(Side.Left, turn: 50, holds: Weapons.Book()),
            ],
        },
        new(10000021, "アマリリス", "Amaryllis")
        {
            Face = new FaceShape { Turn = .6f, Jaw = -2 },
            Eyes = EyeShape.Proud,
            Hair = new HairStyle { Parting = -50, Fringe = Fringes.SweptBackwards, Sides = Sides.Middle, Behind = Backs.Curls(720, 60) },
            Colours = new Palette("#FCE4D8", "#B01F3A", "#4EBE7C") { HairTip = "#F0705C", Main = "#1E1A2A", Second = "#B5122E", Accent = "#6A0E28", Dark = "#1E1826", Leather = "#3A1A26", Gem = "#3FC878" },
            Stance = Stance.Poised,
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Raised,
            Tilt = -4,
            Mood = Mood.Grin,
            Adornments = [Adornments.Rose(-86, -88, 1.05f, -20), Adornments.Rose(-104, -46, .7f, 30), Adornments.Earrings()],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.Dark, .24f, Dye.Second), Legwear.Boots(Dye.Dark, .62f), Skirts.Skirt(Dye.Second, 260, 180), Skirts.Train(Dye.Main, Dye.Second, 840, 360, 70), Tops.Corset(Dye.Main, Dye.Second), Tops.Belt(Dye.Dark),
                Tops.Choker(), Arms.Bare(), Arms.LongGloves(), Arms.Hand(Side.Right, turn: 8, dye: Dye.Dark, holds: Weapons.Fan()), Arms.Hand(Side.Left, Grip.Gentle, Dye.Dark, depth: Depth.Arms),
            ],
        },
        new(10000022, "エズラ", "Ezra")
        {
            Face = new FaceShape { Turn = -.55f, Male = true, Chin = 8, Jaw = -2 },
            Eyes = EyeShape.Keen,
            Hair = new HairStyle { Parting = -30, Volume = 108, Fringe = Fringes.Wild, Sides = Sides.Middle, Crown = Crowns.Spikes, Behind = Backs.Short },
            Colours = new Palette("#F4DED6", "#232030", "#C8323E") { HairTip = "#6A6488", Main = "#26222E", Second = "#6A1020", Accent = "#4A4656", Dark = "#1E1A24", Leather = "#3A2A2E", White = "#D8D4DC" },
            Stance = Stance.Guard,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.Down,
            Mood = Mood.Resolve,
            Adornments = [Adornments.EyePatch(1)],
            Wears =
            [
                Coats.Cloak(Dye.Main, Dye.Second, 1120, 300), Legwear.Trousers(), Legwear.Boots(Dye.Dark, heel: false, top: .5f, straps: 3), Tops.Jacket(Dye.Accent, Dye.Main, cords: false), Coats.Baldric(), Tops.Belt(), Tops.Sleeves(grow: 7), Tops.Mantle(length: 170), Coats.Scarf(),
                Arms.Hand(Side.Left, dye: Dye.Dark, upright: true, holds: Weapons.Scythe(820, 470)), Arms.Hand(Side.Right, Grip.Relaxed, Dye.Dark),
            ],
        },
    ];
}
