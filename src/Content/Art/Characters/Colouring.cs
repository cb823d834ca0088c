/*
 * Turns a few colour strings into the shaded tones with which a character is painted. The
 * constructor fills a slot for each Dye with a default, then the init properties of an object
 * initializer run and overwrite single slots, so an entry lists just what differs. Painting code
 * reads the slots through the indexer, whose setter is private. Redyed gives a recoloured copy
 * with its own slots and leaves the first outfit untouched.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Names the cloths and metals of an outfit.</summary>
enum Dye
{
    /// <summary>
    /// The values serve as indexes into the tone array, which has one slot per name, so they must
    /// run from zero without gaps or explicit numbers. A new name also needs a default in the
    /// Colouring constructor, or its slot stays unset.
    /// </summary>
    Main,
    Second,
    Accent,
    Dark,
    White,
    Leather,
    Gold,
    Silver,
    Gem,
    /// <summary>
    /// Lets a garment be dyed like the wearer's skin; the constructor fills it with the same tone
    /// as the Skin property.
    /// </summary>
    Skin,
}

/// <summary>The colours of one character.</summary>
sealed class Colouring
{
    /// <summary>
    /// Not readonly, because Redyed must give the clone an array of its own.
    /// </summary>
    Tone[] _tones = new Tone[Enum.GetValues<Dye>().Length];

    public Colouring(string skin, string hair, string eye)
    {
        Skin = Tone.Of(skin, Matter.Skin);
        SKColor dye = SKColor.Parse(hair);
        // Very dark hair, below .2 in luminance, is lightened a little before its tone is made;
        // the brow below is derived from this lifted colour and not from the string passed in.
        Hair = Tone.Of(dye.Luminance() < .2f ? dye.Lighter(.05f) : dye, Matter.Hair);
        // Without a HairTip the hair keeps one colour along its length.
        Tip = Hair;
        Eye = EyeTone.Of(eye);
        // Brows follow the hair, but are darkened and mixed with a fixed dark tint, so that they
        // still show on a character with white or pale hair.
        Brow = Hair.Base.Times(.66f, .55f, .66f).Mix(SKColor.Parse("#301C28"), .62f);
        this[Dye.Skin] = Skin;
        this[Dye.Main] = Silk("#2E2A4E");
        this[Dye.Second] = Silk("#B5122E");
        this[Dye.Accent] = Silk("#8C1230");
        this[Dye.Dark] = Silk("#2A2434");
        this[Dye.White] = Silk("#F4EEF2");
        this[Dye.Leather] = Silk("#4A3230");
        this[Dye.Gold] = Tone.Of("#DDB65C", Matter.Metal);
        // Silver has no init property, so this tone holds for each character unless Redyed
        // replaces it.
        this[Dye.Silver] = Tone.Of("#D6DBEC", Matter.Steel);
        this[Dye.Gem] = Tone.Of("#E0223F", Matter.Metal);
    }

    public Tone Skin { get; }
    public Tone Hair { get; }

    /// <summary>The colour towards which long hair changes.</summary>
    public Tone Tip { get; private set; }
    public EyeTone Eye { get; init; }
    public SKColor Brow { get; }
    public SKColor Lash { get; init; } = SKColor.Parse("#2B1626");

    /// <summary>
    /// Runs after the constructor and so replaces the Tip that was copied from Hair; Hair itself,
    /// and the brow made from it, do not change.
    /// </summary>
    public string HairTip { init => Tip = Tone.Of(value, Matter.Hair); }
    public string Main { init => this[Dye.Main] = Silk(value); }
    public string Second { init => this[Dye.Second] = Silk(value); }
    public string Accent { init => this[Dye.Accent] = Silk(value); }
    public string Dark { init => this[Dye.Dark] = Silk(value); }
    public string White { init => this[Dye.White] = Silk(value); }
    public string Leather { init => this[Dye.Leather] = Silk(value); }
    public string Gold { init => this[Dye.Gold] = Tone.Of(value, Matter.Metal); }
    public string Gem { init => this[Dye.Gem] = Tone.Of(value, Matter.Metal); }

    /// <summary>The same person in cloth of other colours.</summary>
    public Colouring Redyed(params ReadOnlySpan<(Dye Cloth, Tone Tone)> dyes)
    {
        // The clone still shares the array with this object, so the copy on the next line must
        // come before any slot is written; otherwise recolouring would change the original
        // character too.
        var other = (Colouring)MemberwiseClone();
        other._tones = [.. _tones];
        // If a cloth is named twice, the later tone wins; with no dyes at all the result is an
        // equal copy.
        foreach (var (cloth, tone) in dyes) other[cloth] = tone;
        return other;
    }

    public Tone this[Dye dye]
    {
        get => _tones[(int)dye];
        private set => _tones[(int)dye] = value;
    }

    /// <summary>Dark cloth keeps its colour in the light, and is lifted enough for its shadows to show.</summary>
    static Tone Silk(string colour)
    {
        SKColor dye = SKColor.Parse(colour);
        // Light cloth, such as the default White #F4EEF2, needs no lifting. A luminance of exactly
        // .45 still takes the dark path.
        if (dye.Luminance() > .45f) return Tone.Of(dye);
        Tone tone = Tone.Of(dye.Lighter(.035f));
        // Light is made from the dye as given, not from the lifted base, and gets a touch of pale
        // violet. The line is darkened further, so that contours stay visible against cloth that
        // is nearly as dark.
        return tone with { Light = dye.Lighter(.21f).Mix(SKColor.Parse("#E0C8F0"), .1f), Line = tone.Line.Darken(.4f) };
    }
}
