using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>What slayers wear on their cards, and how they carry themselves.</summary>
static class CardDress
{
    static readonly Mood[] s_glad = [Mood.Joy, Mood.Smile, Mood.Laugh];

    /// <param name="light">The light of the card's attribute, which shines from whoever has woken.</param>
    public static Character For(Character slayer, Occasion occasion, bool isAwake, SKColor light)
    {
        var dressed = occasion switch
        {
            Occasion.NightOff => AtEase(slayer),
            Occasion.Oath => InState(slayer),
            _ => slayer.AtPeace,
        };
        return isAwake ? Woken(dressed, occasion == Occasion.Oath, light) : dressed;
    }

    public static Mood MoodOf(Character slayer, Occasion occasion, bool isAwake) => (occasion, isAwake) switch
    {
        (Occasion.Everyday, false) => slayer.Mood,
        (Occasion.Everyday, true) => Mood.Smile with { Open = 1.02f, Lift = 4 },
        (Occasion.NightOff, false) => s_glad[slayer.Id % s_glad.Length],
        (Occasion.NightOff, true) => Mood.Laugh,
        (_, false) => Mood.Resolve,
        _ => Mood.Grin with { Open = 1, Cheek = .06f, Brow = -6 },
    };

    /// <summary>Shirt and waistcoat, or a blouse and a shawl. The head turns the other way.</summary>
    static Character AtEase(Character slayer)
    {
        var isLight = slayer.Colours[Dye.Main].Base.Luminance() > .6f;
        var (shirt, over) = isLight ? (Dye.Accent, Dye.Second) : (Dye.White, Dye.Main);
        return slayer with
        {
            Face = slayer.Face with { Turn = -slayer.Face.Turn },
            Tilt = -slayer.Tilt,
            LeftArm = ArmPose.Down,
            RightArm = ArmPose.AtWaist,
            Wears = slayer.Face.Male
                ? [Legwear.Trousers(), Tops.Jacket(shirt, null, cords: false), Coats.Waistcoat(over), Tops.Sleeves(shirt, grow: 10),
                    Tops.Collar(shirt, 22)]
                : [Skirts.Skirt(over, 820, 210), Tops.Jacket(shirt, null, cords: false), Tops.Belt(chain: false),
                    Tops.Sleeves(shirt, grow: 7, lace: true), Tops.Mantle(Dye.Second, 150), Tops.Choker()],
            Hands = [Arms.Hand(Side.Left), Arms.Hand(Side.Right, Grip.Gentle)],
        };
    }

    /// <summary>The colours of cloth and lining change places, and the weapon is raised.</summary>
    static Character InState(Character slayer)
    {
        var colours = slayer.Colours;
        slayer = slayer with { Colours = colours.Redyed((Dye.Main, colours[Dye.Second]), (Dye.Second, colours[Dye.Main])) };
        if (slayer.LeftArm == ArmPose.Away) return Raised(Side.Left);
        if (slayer.RightArm == ArmPose.Away || slayer.RightArm == ArmPose.Down) return Raised(Side.Right);
        return slayer;

        Character Raised(Side side)
        {
            var up = new ArmPose(40, 172, 96, 70);
            return slayer with
            {
                LeftArm = side == Side.Left ? up : slayer.LeftArm,
                RightArm = side == Side.Right ? up : slayer.RightArm,
                Hands = [Arms.Hand(side, dye: slayer.Runner.Hand, upright: true, armed: true), .. slayer.Hands.Skip(1)],
            };
        }
    }

    /// <summary>With wings, and shining: pale on quiet cards, in black and gold where an oath is sworn.</summary>
    static Character Woken(Character slayer, bool isOath, SKColor light)
    {
        // Who wears white every day shines in the lining.
        var isPale = slayer.Colours[Dye.Main].Base.Luminance() > .6f;
        var (cloth, lining, leather) = isOath
            ? (Tone.Of(light.Mix(Palette.DeepNight, .86f)), Tone.Of(light.Mix(Palette.Gold, .6f)), slayer.Colours[Dye.Leather])
            : (Tone.Of(light.Mix(SKColors.White, .72f)), isPale ? Tone.Of(light.Mix(SKColors.White, .3f)) : slayer.Colours[Dye.Second],
                Tone.Of(light.Mix(Palette.Gold, .5f)));
        return slayer with
        {
            Colours = slayer.Colours.Redyed((Dye.Main, cloth), (Dye.Second, lining), (Dye.Leather, leather)),
            Hair = slayer.Hair.Blown(slayer.Face.Turn > 0 ? -160 : 160),
            Wears = [.. slayer.Wears, Auras.Wings(light)],
        };
    }
}
