namespace Velda.Content.Art.Characters;

/// <summary>Hunters and travellers of the long roads.</summary>
static class Wanderers
{
    public static readonly Character[] All =
    [
        new(10000003, "タムシン", "Tamsin")
        {
            Face = new FaceShape { Turn = .55f, Jaw = 1 },
            Eyes = EyeShape.Round,
            Hair = new HairStyle { Parting = 8, Fringe = Fringes.Parted, Sides = Sides.Middle, Behind = Backs.Cropped, Tails = Backs.TwinTails(), TipAt = 420 },
            Colours = new Palette("#EFC4A2", "#EE8458", "#2FAE8E") { HairTip = "#F9CF7A", Main = "#F4EADC", Second = "#1F7072", Accent = "#2C2A48", Dark = "#2C2A48", Leather = "#6E3E2E", Gem = "#3FC8A0" },
            Stance = Stance.Lively,
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Holding,
            Tilt = 5,
            Mood = Mood.Smile,
            Adornments = [Adornments.Ribbon(-96, -118, .95f, -34), Adornments.Ribbon(100, -118, .95f, 34)],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(stripes: Dye.Gold), Legwear.Boots(heel: false, top: .68f, straps: 1), Skirts.BackBow(size: .8f), Skirts.Petticoat(262, 196), Skirts.Skirt(Dye.Second, 224, 198),
                Tops.Jacket(front: Dye.Second, cords: false), Tops.Belt(), Tops.Sleeves(puff: 12), Tops.Mantle(length: 146), Tops.Collar(), Tops.Cravat(),
                Arms.Hand(Side.Left, Grip.Gentle, Dye.Dark, depth: Depth.Arms), Arms.Hand(Side.Right, dye: Dye.Dark, upright: true, holds: Weapons.LanternHalberd()),
            ],
        },
        new(10000007, "リーゼ", "Liese")
        {
            Face = new FaceShape { Turn = -.5f, Jaw = -2 },
            Eyes = EyeShape.Cat,
            Hair = new HairStyle { Parting = -40, Fringe = Fringes.Swept, Sides = Sides.Middle, Behind = Backs.Cropped, Tails = Backs.HighTail(660), TipAt = 420 },
            Colours = new Palette("#FCE0CF", "#A3312E", "#E08A2A") { HairTip = "#E8733C", Main = "#2A2C4C", Second = "#C2362E", Accent = "#F0E2CC", Dark = "#2A2434", Leather = "#3E2A2E", White = "#F6EEDF" },
            Stance = Stance.Poised,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.OnHip,
            Mood = Mood.Grin,
            Adornments = [Adornments.Ribbon(44, -176, .9f, 20, Dye.Second)],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.White, .30f), Legwear.Boots(top: .60f), Skirts.Petticoat(270, 186), Skirts.Skirt(Dye.Main, 232, 190), Tops.Jacket(), Tops.Sash(), Tops.Collar(Dye.Second), Tops.Sleeves(puff: 15),
                Arms.Hand(Side.Left, dye: Dye.White, upright: true, holds: Weapons.Spear()), Arms.Hand(Side.Right, Grip.Gentle, Dye.White, depth: Depth.Arms),
            ],
        },
        new(10000008, "ガスパール", "Gaspard")
        {
            Face = new FaceShape { Turn = .6f, Male = true, Chin = 10 },
            Eyes = EyeShape.Narrow,
            Hair = new HairStyle { Parting = -50, Volume = 108, Fringe = Fringes.SweptBackwards, Sides = Sides.Middle, Crown = Crowns.Tufts, Behind = Backs.Short, Tails = Backs.LowTail(300) },
            Colours = new Palette("#F2D2B4", "#4E7058", "#9CC04A") { Main = "#34503C", Second = "#8A5A34", Accent = "#C8B48A", Dark = "#33302C", Leather = "#5E4028", Gem = "#8CC850" },
            Stance = Stance.Easy,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.OnHip,
            Mood = Mood.Grin,
            Adornments = [Adornments.Plume(84, -96, 40, Dye.Accent)],
            Wears =
            [
                Coats.Cloak(length: 900, flare: 250), Legwear.Trousers(), Legwear.Boots(heel: false, top: .48f, straps: 3), Coats.Waistcoat(Dye.Second), Coats.Baldric(), Tops.Sleeves(Dye.Accent, grow: 9), Tops.Belt(chain: false),
                Tops.Mantle(length: 190), Coats.Scarf(Dye.Accent), Arms.Hand(Side.Left, dye: Dye.Leather, upright: true, holds: Weapons.Bow()), Arms.Hand(Side.Right, Grip.Gentle, Dye.Leather, depth: Depth.Arms),
            ],
        },
        new(10000014, "ケイル", "Kale")
        {
            Face = new FaceShape { Turn = -.6f, Male = true, Chin = 11, Jaw = 3 },
            Eyes = EyeShape.Keen,
            Hair = new HairStyle { Parting = -20, Volume = 106, Fringe = Fringes.CombedBack, Sides = Sides.Short, Crown = Crowns.Spikes, Behind = Backs.Cropped },
            Colours = new Palette("#8A5A42", "#E9E6EE", "#F0B43A") { Main = "#F0E4D0", Second = "#C4502A", Accent = "#3A5A78", Dark = "#3A3040", Leather = "#6A4028", Gem = "#E8702A" },
            Stance = Stance.Stride,
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Away,
            Mood = Mood.Smile,
            Adornments = [Adornments.Earrings()],
            Wears =
            [
                Legwear.Trousers(Dye.Dark, 12), Legwear.Boots(heel: false, top: .6f), Tops.Jacket(Dye.Main, Dye.Second, cords: false), Tops.Collar(Dye.Second, 26), Tops.Sash(side: Side.Right), Tops.Sleeves(Dye.Main, grow: 6, end: .6f), Coats.HalfCape(Dye.Second, Dye.Accent, Side.Left, 460),
                Armour.Vambraces(Dye.Leather), Arms.Hand(Side.Right, turn: 80, mirrored: false, holds: Weapons.Axe()), Arms.Hand(Side.Left, Grip.Gentle, depth: Depth.Arms),
            ],
        },
        new(10000018, "フィン", "Finn")
        {
            Face = new FaceShape { Turn = .5f, Male = true, Chin = 1, Jaw = 1 },
            Eyes = EyeShape.Open with { Top = 23, Bottom = 17, IrisHeight = 25, IrisWidth = 19, BrowWeight = 5.5f },
            Hair = new HairStyle { Parting = -10, Volume = 110, Fringe = Fringes.Wild, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Cropped, Wisp = true },
            Colours = new Palette("#FDE0CC", "#D9702E", "#4A9CD8") { Main = "#3C5A7A", Second = "#D8B04A", Accent = "#F2E8D4", Dark = "#4A3A34", Leather = "#7A4A2A", Gem = "#F0C040" },
            Stance = Stance.Easy,
            LeftArm = ArmPose.Raised,
            RightArm = ArmPose.AtWaist,
            Tilt = 4,
            Height = .88f,
            Mood = Mood.Laugh,
            Adornments = [Adornments.Beret(Dye.Main)],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.Accent, .36f), Legwear.Boots(heel: false, top: .68f, straps: 1), Skirts.Breeches(), Tops.Jacket(Dye.Main, Dye.Accent, cords: false), Tops.Belt(chain: false), Coats.Baldric(),
                Tops.Sleeves(Dye.Accent, grow: 9), Coats.Scarf(), Arms.Hand(Side.Left, dye: Dye.Leather, holds: Weapons.Dagger()), Arms.Hand(Side.Right, Grip.Gentle, Dye.Leather),
            ],
        },
        new(10000020, "ローナン", "Ronan")
        {
            Face = new FaceShape { Turn = .62f, Male = true, Chin = 13, Jaw = 5 },
            Eyes = EyeShape.Keen with { BrowWeight = 8.5f },
            Hair = new HairStyle { Parting = -26, Volume = 112, Fringe = Fringes.Crop, Sides = Sides.Middle, Crown = Crowns.Spikes, Behind = Backs.Short, Tails = Backs.LowTail(360) },
            Colours = new Palette("#E8B894", "#5E3A2C", "#7AA0B8") { HairTip = "#A86A40", Main = "#5A4636", Second = "#7A2A26", Accent = "#8A7454", Dark = "#38302E", White = "#D8CCB8", Leather = "#4E3626", Gem = "#6AA8C8" },
            Stance = Stance.Guard,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnHip,
            Height = 1.03f,
            Mood = Mood.Resolve,
            Wears =
            [
                Coats.Cloak(Dye.Second, Dye.Second, 1000, 280), Legwear.Trousers(), Legwear.Boots(heel: false, top: .5f, straps: 3), Skirts.Skirt(Dye.Main, 260, 160, 4), Tops.Jacket(Dye.Accent, null, cords: false), Coats.Baldric(), Tops.Belt(chain: false),
                Tops.Sleeves(Dye.Accent, grow: 8), Armour.Vambraces(Dye.Leather), Armour.Pauldrons(Side.Right), Coats.Fur(),
                Arms.Hand(Side.Left, dye: Dye.Leather, turn: -78, mirrored: true, holds: Weapons.Axe(260, 480)), Arms.Hand(Side.Right, Grip.Gentle, Dye.Leather, depth: Depth.Arms),
            ],
        },
    ];
}
