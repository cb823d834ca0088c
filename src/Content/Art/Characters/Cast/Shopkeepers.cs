/*
 * Describes two unarmed characters in one array built when the type is initialised. Neither entry
 * sets Weapon or Runner, so both members keep their defaults, and what the characters carry is
 * passed straight to a hand through holds:. Garments name dyes, which keeps the hex colours
 * together in each Colouring.
 */
namespace Velda.Content.Art.Characters;

/// <summary>People one meets in the shops.</summary>
static class Shopkeepers
{
    /// <summary>
    /// Ids here start at 20000001, apart from the 1000-million-style run used by no entry in this
    /// list. Slots stay writable although the field is readonly, so treat the shared array as
    /// fixed.
    /// </summary>
    public static readonly Character[] All =
    [
        new(20000001, "Margot")
        {
            // Margot's fan is in her right hand, so RightArm is Raised; the left rests OnHip and
            // its hand therefore takes Depth.Arms. Her petticoat's 620 exceeds the skirt's 580 by
            // 40 at the same 240, so resize them together. Bastian's cane likewise needs its side,
            // turn of 84 and RightArm = Away to agree.
            Height = 167,
            Build = 1.06f,
            Face = new FaceShape { Turn = -.5f, Jaw = 3, Cheeks = 4, Blemish = Blemish.Mole },
            Eyes = EyeShape.Drowsy with { Slant = 2 },
            Hair = new HairStyle { Parting = -52, Fringe = Fringes.Swept, Sides = Sides.Middle, Behind = Backs.Curls(420) },
            Colours = new Colouring("#F9DDC8", "#7A4630", "#4E8A5A")
            {
                HairTip = "#B87A48", Main = "#4E6A54", Second = "#B5502E", Accent = "#8A5A3A", Dark = "#4A3A34", Leather = "#6A4630",
                    Gem = "#E0A030",
            },
            Stance = Stance.Lively.Mirrored(),
            LeftArm = ArmPose.OnHip,
            RightArm = ArmPose.Raised,
            Tilt = 4,
            Mood = Mood.Smile,
            Adornments = [Adornments.Beret(), Adornments.Earrings()],
            Wears =
            [
                Legwear.Stockings(Dye.Dark, .3f), Legwear.Boots(heel: false, top: .72f), Skirts.Petticoat(620, 240),
                    Skirts.Skirt(Dye.Main, 580, 240, 9),
                Skirts.Apron(420, 130), Tops.Corset(Dye.Accent), Tops.Sash(), Tops.Choker(), Tops.Sleeves(Dye.White, puff: 14),
            ],
            Hands = [Arms.Hand(Side.Right, holds: Weapons.Fan(190)), Arms.Hand(Side.Left, Grip.Gentle, depth: Depth.Arms)],
        },
        new(20000002, "Bastian")
        {
            Height = 182,
            Build = .93f,
            Face = new FaceShape { Turn = .55f, Male = true, Chin = 10, Jaw = -2, Cheeks = -4, Age = .75f },
            Eyes = EyeShape.Narrow,
            Hair = new HairStyle { Parting = -50, Volume = 108, Fringe = Fringes.SweptBackwards, Sides = Sides.Short,
                Behind = Backs.Short },
            Colours = new Colouring("#F0D2BC", "#2E2630", "#B08AE0")
            {
                Main = "#34204A", Second = "#8A6AC0", Accent = "#C8A04A", Dark = "#221A2C", Leather = "#3A2434", Gem = "#B060F0",
            },
            Stance = Stance.Easy,
            LeftArm = ArmPose.OnChest,
            RightArm = ArmPose.Away,
            Tilt = -3,
            Mood = Mood.Grin,
            Adornments = [Adornments.TopHat(), Adornments.Monocle()],
            Wears =
            [
                Legwear.Trousers(), Legwear.Boots(Dye.Dark, heel: false, top: .74f), Coats.Waistcoat(),
                    Coats.LongCoat(Dye.Main, Dye.Second, 700, 220, 30),
                Tops.Collar(Dye.White), Tops.Cravat(Dye.Second), Tops.Sleeves(grow: 7, lace: true),
            ],
            Hands =
            [
                Arms.Hand(Side.Right, dye: Dye.White, turn: 84, mirrored: false, holds: Weapons.Cane(640)),
                Arms.Hand(Side.Left, Grip.Gentle, Dye.White, turn: -12),
            ],
        },
    ];
}
