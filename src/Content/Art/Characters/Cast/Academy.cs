/*
 * Holds six slayers as plain data for the figure painter; nothing here draws or decides. The list
 * is built as a whole with the class's static fields and is then shared by whoever reads it. A
 * slayer listed in Roster.All is found by SpiritCard through the Id that opens its entry, so that
 * number has to equal the part of chara_id before the slash, or the search throws. CardDress then
 * turns the slayer and the occasion into clothes and a mood, and Studio.Paint makes the figure
 * from these. Values an entry leaves out stay at Character's own defaults.
 */
namespace Velda.Content.Art.Characters;

/// <summary>Scholars, healers and artists of the old academy.</summary>
static class Academy
{
    /// <summary>
    /// The two arm poses and the two hands that close Wears describe the same arms, so change them
    /// together. A Holding arm goes with an upright hand: Lucien's right carries the moon staff
    /// that way, while his left, Offering, turns its book by 50. Sable's left arm is Away and its
    /// hand has turn -60 with mirrored set, whereas the Raised right hand has neither. Lunette's
    /// right arm is OnHip, and its hand is the one here that names a depth, Depth.Arms. A new pose
    /// alone would leave the hand with the angle and layer picked for the old one.
    /// </summary>
    public static readonly Character[] All =
    [
        new(10000006, "ルシアン", "Lucien")
        {
            // The sign of Turn steers the whole picture, since SpiritCard.Way is 1 above zero and
            // -1 otherwise, zero included. With .58 Lucien gets Way 1: his large everyday card
            // leans by -2, the night card by 11 with the face at 768 * (.5 + .05) = 422.4 across,
            // and the oath card by -7. Sable's -.62 gives the mirror image, with leans of 2, -11
            // and 7 and the face at 345.6 on the night card. How far Turn lies from zero plays no
            // part there. Flipping the sign therefore also moves and tips the figure.
            Face = new FaceShape { Turn = .58f, Male = true, Chin = 8, Jaw = -4 },
            Eyes = EyeShape.Soft,
            Hair = new HairStyle { Parting = -52, Volume = 110, Fringe = Fringes.Swept, Sides = Sides.Long, Behind = Backs.Straight(820, 70) },
            Colours = new Palette("#FBE6DC", "#A9BAD8", "#5A78D8") { HairTip = "#7C86C8", Main = "#2E3A6A", Second = "#D8DCEE", Accent = "#5A4A8A", Dark = "#2A2C48", Leather = "#4A4258", Gem = "#6A8CF0" },
            Stance = Stance.Guard,
            LeftArm = ArmPose.Offering,
            RightArm = ArmPose.Holding,
            Tilt = -3,
            Adornments = [Adornments.Glasses()],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(heel: false, top: .7f), Skirts.Skirt(Dye.Second, 900, 210, 6), Skirts.Train(Dye.Main, Dye.Accent, 930, 280, 30, 60), Tops.Jacket(Dye.Main, Dye.Second, cords: false), Tops.Sash(Dye.Accent), Tops.Collar(),
                Tops.BellSleeves(Dye.Main, Dye.Accent), Tops.Mantle(Dye.Second, length: 150), Arms.Hand(Side.Right, upright: true, holds: Weapons.MoonStaff(860, 380)), Arms.Hand(Side.Left, turn: 50, holds: Weapons.Book()),
            ],
        },
        new(10000009, "ミラベル", "Mirabel")
        {
            Face = new FaceShape { Turn = .5f, Jaw = 2 },
            Eyes = EyeShape.Round,
            Hair = new HairStyle { Parting = -18, Wisp = true, Fringe = Fringes.Parted, Sides = Sides.Middle, Behind = Backs.Curls(620) },
            Colours = new Palette("#FEEADF", "#F2A4B4", "#D86AA0") { HairTip = "#F8D0B8", Main = "#FBF3EC", Second = "#E8879A", Accent = "#B85A78", Dark = "#7A4A64", Leather = "#A06A5A", Gem = "#F070A0" },
            Stance = Stance.Quiet,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.AtWaist,
            Tilt = -5,
            Mood = Mood.Smile,
            Adornments = [Adornments.Ribbon(-84, -110, .9f, -30), Adornments.Rose(94, -70, .62f, 30)],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.White, .28f), Legwear.Boots(Dye.Main, .7f), Skirts.BackBow(size: .7f), Skirts.Petticoat(430, 240), Skirts.Skirt(Dye.Main, 380, 240, 9), Tops.Corset(Dye.Second, Dye.Main),
                Tops.Belt(Dye.Accent), Tops.Sleeves(puff: 22, lace: true), Tops.Mantle(Dye.Main, length: 116), Tops.Collar(Dye.Second, 30), Arms.Hand(Side.Left, upright: true, holds: Weapons.MoonStaff()), Arms.Hand(Side.Right, Grip.Gentle, turn: 18),
            ],
        },
        new(10000011, "サーブル", "Sable")
        {
            Face = new FaceShape { Turn = -.62f, Jaw = -1 },
            Eyes = EyeShape.Cat,
            Hair = new HairStyle { Parting = -56, Volume = 110, Fringe = Fringes.Veil, Sides = Sides.Short, Crown = Crowns.Tufts, Behind = Backs.Cropped },
            Colours = new Palette("#9A6448", "#EEEAF4", "#F0B840") { Main = "#3A2A4E", Second = "#D8A03A", Accent = "#6A3A6E", Dark = "#2A2034", Leather = "#4A2E34", Gem = "#F0A030" },
            Stance = Stance.Lively,
            LeftArm = ArmPose.Away,
            RightArm = ArmPose.Raised,
            Tilt = 3,
            Mood = Mood.Grin,
            Adornments = [Adornments.Earrings()],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.Dark, .3f, Dye.Gold), Legwear.Boots(heel: false, top: .6f, straps: 2), Skirts.Breeches(Dye.Main, .2f), Skirts.Train(Dye.Main, Dye.Accent, 520, 260, 80, 110), Tops.Corset(Dye.Main, Dye.Accent), Tops.Sash(), Tops.Choker(),
                Arms.Bare(), Arms.LongGloves(top: .5f), Coats.Scarf(Dye.Accent), Arms.Hand(Side.Left, dye: Dye.Dark, turn: -60, mirrored: true, holds: Weapons.Dagger()), Arms.Hand(Side.Right, dye: Dye.Dark, holds: Weapons.Dagger()),
            ],
        },
        new(10000015, "オデット", "Odette")
        {
            Face = new FaceShape { Turn = .6f, Jaw = -2 },
            Eyes = EyeShape.Gentle,
            Hair = new HairStyle { Parting = 0, Fringe = Fringes.Straight, Sides = Sides.Square(190), Behind = Backs.Straight(420, 20), Buns = [(-84, -150, 42), (84, -150, 42)] },
            Colours = new Palette("#FDE6D8", "#2E7A88", "#E86A8A") { HairTip = "#60C0B8", Main = "#F6F0F4", Second = "#E05A7A", Accent = "#2A6A7A", Dark = "#2A4454", Leather = "#5A3A44", Gem = "#F06A90" },
            Stance = Stance.Poised,
            LeftArm = ArmPose.Raised,
            RightArm = ArmPose.Offering,
            Tilt = -5,
            Mood = Mood.Smile,
            Adornments = [Adornments.Rose(-94, -112, .66f), Adornments.Plume(92, -120, 34)],
            Wears =
            [
                Legwear.Bare(), Legwear.Boots(Dye.Second, .74f), Skirts.Skirt(Dye.Second, 280, 190), Skirts.Train(Dye.Main, Dye.Second, 640, 330, 90, 60), Tops.Jacket(Dye.Main, Dye.Second, cords: false), Tops.Sash(Dye.Accent, Side.Right), Tops.Collar(Dye.Accent, 30),
                Tops.BellSleeves(Dye.Main, Dye.Second, 60), Arms.Hand(Side.Left, turn: 6, holds: Weapons.Fan()), Arms.Hand(Side.Right, Grip.Gentle, turn: 20),
            ],
        },
        new(10000019, "セレスト", "Celeste")
        {
            Face = new FaceShape { Turn = -.5f, Jaw = -1 },
            Eyes = EyeShape.Drowsy with { Slant = 1, Top = 19.5f },
            Hair = new HairStyle { Parting = -18, Fringe = Fringes.Parted, Sides = Sides.Long, Behind = Backs.Cropped, Braids = [[(-96, 70), (-112, 150), (-96, 240), (-104, 330), (-88, 410)], [(96, 70), (112, 150), (98, 240), (108, 330), (92, 410)]] },
            Colours = new Palette("#FDE9DF", "#9CCBE8", "#4A7AD0") { HairTip = "#C8E4F4", Main = "#3A4A80", Second = "#E8EEF8", Accent = "#7A9AD0", Dark = "#2E3450", Leather = "#5A4450", Gem = "#5AB0F0" },
            Stance = Stance.Quiet,
            LeftArm = ArmPose.AtWaist,
            RightArm = ArmPose.Down,
            Tilt = 4,
            Adornments = [Adornments.Glasses(), Adornments.Beret(Dye.Main)],
            Wears =
            [
                Legwear.Stockings(Dye.Dark, .05f), Legwear.Boots(top: .72f), Skirts.Petticoat(420, 210), Skirts.Skirt(Dye.Main, 390, 210), Tops.Jacket(Dye.Main, Dye.Second), Tops.Belt(), Tops.Sleeves(Dye.Main, puff: 10), Tops.Mantle(Dye.Main, length: 150), Tops.Collar(Dye.Second), Tops.Cravat(),
                Arms.Hand(Side.Left, turn: 20, holds: Weapons.Book()), Arms.Hand(Side.Right),
            ],
        },
        new(10000023, "リュネット", "Lunette")
        {
            Face = new FaceShape { Turn = .45f, Jaw = 2 },
            Eyes = EyeShape.Round,
            Hair = new HairStyle { Parting = 8, Fringe = Fringes.Curtain, Sides = Sides.Middle, Behind = Backs.Cropped, Tails = Backs.TwinTails(420, 86, 10), Buns = [(-96, -132, 40), (96, -132, 40)], TipAt = 300, Wisp = true },
            Colours = new Palette("#FCE4D6", "#B79AE0", "#E8A23A") { HairTip = "#F0B8D8", Main = "#5A4070", Second = "#E8C060", Accent = "#F4ECDC", Dark = "#3A2C48", Leather = "#7A4E34", Gem = "#F0B040" },
            Stance = Stance.Lively,
            LeftArm = ArmPose.Holding,
            RightArm = ArmPose.OnHip,
            Tilt = 5,
            Height = .93f,
            Mood = Mood.Laugh,
            Adornments = [Adornments.TopHat(46, -166, .62f, 18)],
            Wears =
            [
                Legwear.Bare(), Legwear.Stockings(Dye.Dark, .28f, Dye.Second), Legwear.Boots(heel: false, top: .68f, straps: 1), Skirts.Petticoat(250, 190), Skirts.Skirt(Dye.Main, 212, 192), Skirts.BackBow(Dye.Second, .7f), Tops.Corset(Dye.Main, Dye.Accent), Tops.Belt(),
                Tops.Sleeves(Dye.Accent, puff: 18), Tops.Collar(Dye.Accent, 30), Tops.Cravat(Dye.Second), Arms.Hand(Side.Left, dye: Dye.Leather, upright: true, turn: 14, holds: Weapons.Parasol(420)), Arms.Hand(Side.Right, Grip.Gentle, Dye.Leather, depth: Depth.Arms),
            ],
        },
    ];
}
