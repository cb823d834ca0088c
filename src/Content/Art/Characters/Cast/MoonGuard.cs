/*
 * Gives six slayers as data: face, eyes and hair, a palette, a stance with two arm poses, and a
 * list of clothes with the hands at its end. Calls without arguments, such as Isaura's
 * Skirts.Skirt() or Corvin's Coats.LongCoat(), rely on the defaults of those methods, so a default
 * changed there alters these slayers too. SpiritCard reaches a slayer through Roster.All, asks
 * CardDress for the clothes and mood of the occasion and has Studio.Paint draw the figure. The Id
 * also goes to Sparks and PetalWind on the large painted cards, so it is more than a key for the
 * lookup.
 */
namespace Velda.Content.Art.Characters;

/// <summary>Knights who keep watch under the moon.</summary>
static class MoonGuard
{
    /// <summary>
    /// Armour is listed after the cloth it covers: for Aldric and Hilde greaves follow boots, the
    /// breastplate follows the jacket and vambraces follow sleeves. Keep these pairs in order.
    /// Hands and arms belong together too. Corvin and Isaura hold a blade in a left arm that is
    /// Away, with a negative turn and mirrored true; Hilde does so on the right, with 74 and
    /// mirrored false. Both spears start with 900, but Aldric's arm is Down and passes 660, while
    /// Seraphin's is Holding and passes 370, so change the pose and the second number together.
    /// </summary>
    public static readonly Character[] All =
    [
        new(10000001, "コルヴィン", "Corvin")
        {
            // The three entries marked Male, Corvin, Aldric and Seraphin, also set Chin, at 9, 12
            // and 6; the others leave both at the defaults of FaceShape. Turn is read outside the
            // face as well: .62 is above zero, so SpiritCard.Way is 1 and the framing values are
            // used as written. Corvin's small oath card has the face at 150 across and 400 * .355
            // = 142 down, with size .58 and lean -8, or .62 and -6 once awake. The large one puts
            // it at 384 across and 1024 * .33, about 338, down, with size 1.2 and lean -7.
            Face = new FaceShape { Turn = .62f, Male = true, Chin = 9, Jaw = -1 },
            Eyes = EyeShape.Keen,
            Hair = new HairStyle { Parting = -30, Volume = 108, Fringe = Fringes.Wild, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Short },
            Colours = new Palette("#FADFCE", "#333C62", "#E6A530") { Main = "#2A3056", Second = "#A8142E", Accent = "#4C4670", Dark = "#2B2738", Leather = "#4A3032" },
            Stance = Stance.Easy,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnHip,
            Tilt = -3,
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(heel: false, top: .52f, straps: 2), Coats.Waistcoat(), Coats.LongCoat(), Coats.Baldric(), Tops.Collar(Dye.White), Tops.Sleeves(grow: 8), Coats.Scarf(),
                Arms.Hand(Side.Left, dye: Dye.Dark, turn: -74, mirrored: true, holds: Weapons.LongSword(720)), Arms.Hand(Side.Right, Grip.Gentle, Dye.Dark, depth: Depth.Coat),
            ],
        },
        new(10000002, "イザウラ", "Isaura")
        {
            Face = new FaceShape { Turn = -.6f },
            Eyes = EyeShape.Gentle,
            Hair = new HairStyle { Parting = -18, Wisp = true, Fringe = Fringes.Parted, Sides = Sides.Long, Behind = Backs.Wavy() },
            Colours = new Palette("#FEE9DD", "#DDD5EE", "#D8344E") { HairTip = "#D9A9C4", Main = "#3A2C5C", Second = "#B5122E", Accent = "#7C1030", Dark = "#2C2238", Leather = "#4A2030" },
            Stance = Stance.Poised,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.OnChest,
            Tilt = 3,
            Adornments = [Adornments.Rose(-92, -78)],
            Wears =
            [
                Legwear.Bare(), Legwear.Boots(Dye.Dark, .30f, lacing: Dye.Gold), Skirts.Petticoat(), Skirts.Skirt(), Skirts.Train(), Tops.Jacket(), Tops.Belt(), Tops.Collar(), Tops.Cravat(),
                Tops.Sleeves(puff: 16, lace: true), Arms.Hand(Side.Left, turn: -70, mirrored: true, holds: Weapons.Rapier()), Arms.Hand(Side.Right, Grip.Gentle, turn: 20),
            ],
        },
        new(10000004, "アルドリック", "Aldric")
        {
            Face = new FaceShape { Turn = -.5f, Male = true, Chin = 12, Jaw = 4 },
            Eyes = EyeShape.Open,
            Hair = new HairStyle { Parting = -22, Volume = 106, Fringe = Fringes.Crop, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Cropped },
            Colours = new Palette("#C98F68", "#EBDDB4", "#4FA8E0") { Main = "#EDE6DC", Second = "#2A5490", Accent = "#2A5490", Dark = "#3A3650", Leather = "#54382C", Gem = "#3A8EE0" },
            Stance = Stance.Guard,
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Down,
            Mood = Mood.Smile,
            Wears =
            [
                Coats.Cloak(Dye.Second, Dye.Second), Legwear.Trousers(), Legwear.Boots(heel: false, top: .54f), Armour.Greaves(), Skirts.Skirt(Dye.Main, 300, 170, 5), Tops.Jacket(front: null, cords: false),
                Armour.Breastplate(), Tops.Belt(chain: false), Tops.Collar(Dye.Second), Tops.Sleeves(Dye.Second, grow: 6), Armour.Vambraces(), Armour.Pauldrons(Side.Left, Side.Right),
                Arms.Hand(Side.Right, dye: Dye.Leather, turn: 0, upright: true, mirrored: null, holds: Weapons.Spear(900, 660)), Arms.Hand(Side.Left, Grip.Gentle, Dye.Leather),
            ],
        },
        new(10000013, "イヴェイン", "Yvaine")
        {
            Face = new FaceShape { Turn = .45f },
            Eyes = EyeShape.Drowsy,
            Hair = new HairStyle { Parting = -4, Fringe = Fringes.Curtain, Sides = Sides.Middle, Behind = Backs.Straight(1000, 60), TipAt = 800 },
            Colours = new Palette("#FDE8DC", "#F3DFA0", "#6C8CE8") { HairTip = "#F7B8A8", Main = "#F4F0FA", Second = "#8EA6E0", Accent = "#5A6CB8", Dark = "#4A4E80", White = "#FFFFFF", Gem = "#6CA0F0" },
            Stance = Stance.Quiet,
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Holding,
            Tilt = -4,
            Adornments = [Adornments.Tiara(), Adornments.Earrings()],
            Wears =
            [
                Legwear.Bare(), Legwear.Boots(Dye.Main, .66f), Skirts.Skirt(Dye.Main, 900, 260, 9, wind: 30), Skirts.Train(Dye.Second, Dye.Accent, 860, 330), Tops.Corset(Dye.Second, Dye.Main), Tops.Belt(Dye.Accent),
                Tops.Choker(Dye.Accent), Tops.BellSleeves(Dye.Main, Dye.Second), Tops.Mantle(Dye.Second, length: 130), Arms.Hand(Side.Right, upright: true, holds: Weapons.MoonStaff()), Arms.Hand(Side.Left, Grip.Gentle),
            ],
        },
        new(10000017, "ヒルデ", "Hilde")
        {
            Face = new FaceShape { Turn = -.62f, Jaw = 2 },
            Eyes = EyeShape.Proud,
            Hair = new HairStyle { Parting = -52, Fringe = Fringes.Swept, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Bob(110) },
            Colours = new Palette("#F9DCC6", "#E7B95E", "#3F9E7C") { Main = "#7A1830", Second = "#F0E6D6", Accent = "#3A2438", Dark = "#3A2438", Leather = "#4E3026", Gem = "#2FA37C" },
            Stance = Stance.Lively,
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Away,
            Mood = Mood.Grin,
            Wears =
            [
                Legwear.Stockings(Dye.Dark, .2f), Legwear.Boots(heel: false, top: .56f), Armour.Greaves(), Skirts.Skirt(Dye.Main, 300, 190, 7), Skirts.Train(Dye.Main, Dye.Accent, 560, 260, 60), Tops.Jacket(front: Dye.Second, cords: false),
                Armour.Breastplate(), Tops.Belt(), Tops.Collar(), Tops.Sleeves(Dye.Second), Armour.Vambraces(), Armour.Pauldrons(Side.Right), Coats.Fur(),
                Arms.Hand(Side.Right, dye: Dye.Leather, turn: 74, mirrored: false, holds: Weapons.Greatsword(780)), Arms.Hand(Side.Left, Grip.Gentle, Dye.Leather, depth: Depth.Arms),
            ],
        },
        new(10000024, "セラフィン", "Seraphin")
        {
            Face = new FaceShape { Turn = .55f, Male = true, Chin = 6, Jaw = -4 },
            Eyes = EyeShape.Soft,
            Hair = new HairStyle { Parting = -4, Volume = 110, Fringe = Fringes.Curtain, Sides = Sides.Long, Behind = Backs.Straight(760, 90) },
            Colours = new Palette("#FCE6D8", "#F2E9D2", "#D8A030") { HairTip = "#E8C070", Main = "#F6F0E6", Second = "#C89A3A", Accent = "#8A5A2A", Dark = "#5A4A44", Leather = "#8A6A4A", Gem = "#F0B030" },
            Stance = Stance.Stride,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.Offering,
            Tilt = -2,
            Adornments = [Adornments.Circlet()],
            Wears =
            [
                Coats.Cloak(Dye.Main, Dye.Second), Legwear.Trousers(Dye.Main), Legwear.Boots(Dye.Main, heel: false, top: .5f), Coats.Waistcoat(Dye.Second), Coats.LongCoat(Dye.Main, Dye.Second, 820, 230), Tops.Collar(Dye.Main), Tops.Cravat(),
                Tops.BellSleeves(Dye.Main, Dye.Second, 34), Armour.Pauldrons(Side.Left), Arms.Hand(Side.Left, upright: true, holds: Weapons.Spear(900, 370)), Arms.Hand(Side.Right, Grip.Gentle, turn: 30),
            ],
        },
    ];
}
