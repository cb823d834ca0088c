using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Names the cloths and metals of an outfit.</summary>
enum Dye
{
    Main,
    Second,
    Accent,
    Dark,
    White,
    Leather,
    Gold,
    Silver,
    Gem,
    Skin,
}

/// <summary>The colours of one character.</summary>
sealed class Colouring
{
    readonly Tone[] _tones = new Tone[Enum.GetValues<Dye>().Length];

    public Colouring(string skin, string hair, string eye)
    {
        Skin = Tone.Of(skin, Matter.Skin);
        Hair = Tone.Of(hair, Matter.Hair);
        Tip = Hair;
        Eye = EyeTone.Of(eye);
        Brow = Hair.Base.Times(.66f, .55f, .66f).Mix(SKColor.Parse("#3A2530"), .45f);
        this[Dye.Skin] = Skin;
        this[Dye.Main] = Tone.Of("#2E2A4E");
        this[Dye.Second] = Tone.Of("#B5122E");
        this[Dye.Accent] = Tone.Of("#8C1230");
        this[Dye.Dark] = Tone.Of("#2A2434");
        this[Dye.White] = Tone.Of("#F4EEF2");
        this[Dye.Leather] = Tone.Of("#4A3230");
        this[Dye.Gold] = Tone.Of("#DDB65C", Matter.Metal);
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

    public string HairTip { init => Tip = Tone.Of(value, Matter.Hair); }
    public string Main { init => this[Dye.Main] = Tone.Of(value); }
    public string Second { init => this[Dye.Second] = Tone.Of(value); }
    public string Accent { init => this[Dye.Accent] = Tone.Of(value); }
    public string Dark { init => this[Dye.Dark] = Tone.Of(value); }
    public string White { init => this[Dye.White] = Tone.Of(value); }
    public string Leather { init => this[Dye.Leather] = Tone.Of(value); }
    public string Gold { init => this[Dye.Gold] = Tone.Of(value, Matter.Metal); }
    public string Gem { init => this[Dye.Gem] = Tone.Of(value, Matter.Metal); }

    public Tone this[Dye dye]
    {
        get => _tones[(int)dye];
        private set => _tones[(int)dye] = value;
    }
}
