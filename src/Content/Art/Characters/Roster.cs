using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Everyone who can be drawn.</summary>
static class Roster
{
    public static readonly Character[] All =
    [
        new(10000001, "hero")
        {
            Face = new FaceShape { Turn = .62f, Male = true, Chin = 9, Jaw = -1 },
            Eyes = EyeShape.Keen,
            Hair = HairStyles.Tousled(),
            Colours = new Palette("#FADFCE", "#333C62", "#E6A530") { Main = "#2A3056", Second = "#A8142E", Accent = "#4C4670", Dark = "#2B2738", Leather = "#4A3032" },
            Stance = Stance.Easy,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnHip,
            Tilt = -3,
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(heel: false, top: .52f, straps: 2), Coats.Waistcoat(), Coats.LongCoat(), Coats.Baldric(), Tops.Collar(Dye.White),
                Tops.Sleeves(grow: 8), Coats.Scarf(), Arms.Hand(Side.Left, dye: Dye.Dark, turn: -74, mirrored: true, holds: Weapons.LongSword(720)),
                Arms.Hand(Side.Right, Grip.Gentle, Dye.Dark, depth: Depth.Coat),
            ],
        },
        new(10000002, "heroine")
        {
            Face = new FaceShape { Turn = -.6f },
            Eyes = EyeShape.Gentle,
            Hair = HairStyles.LongWave(),
            Colours = new Palette("#FEE9DD", "#DDD5EE", "#D8344E") { HairTip = "#D9A9C4", Main = "#3A2C5C", Second = "#B5122E", Accent = "#7C1030", Dark = "#2C2238", Leather = "#4A2030" },
            Stance = Stance.Poised,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnChest,
            Tilt = 3,
            Wears =
            [
                Legwear.Bare(), Legwear.Boots(Dye.Dark, .30f, lacing: Dye.Gold), Skirts.Petticoat(), Skirts.Skirt(), Skirts.Train(), Tops.Bodice(), Tops.Belt(), Tops.Collar(), Tops.Cravat(),
                Tops.Sleeves(puff: 16, lace: true), Arms.Hand(Side.Left, turn: -70, mirrored: true, holds: Weapons.Rapier()), Arms.Hand(Side.Right, Grip.Gentle, turn: 20),
            ],
        },
    ];
}
