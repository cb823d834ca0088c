/*
 * Paints the bodies of buttons, windows, panels and slots by laying filled and stroked shapes over
 * one another, so the order of calls decides what shows. Some methods return a Painter for given
 * settings, and others draw straight into a box. Buttons first shrink the box with Seat and then
 * share Rimmed, which takes its colours from a Material. Windows share Glass, DoubleRim and the
 * corners from Ornaments.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>What a plate is made of: its body from top to bottom, the light within and the metal around it.</summary>
public sealed record Material(SKColor Top, SKColor Middle, SKColor Bottom, SKColor Glow, SKColor Rim)
{
    /// <summary>
    /// The five strings follow the record's order: top, middle, bottom, glow, rim. They are all
    /// strings, so a swapped pair still compiles and merely shows wrong colours.
    /// </summary>
    public static readonly Material Crimson = Of("#D92C49", "#B01030", "#5E0719", "#FF6A55", "#E3BE68");
    public static readonly Material Glass = Of("#4B3C7C", "#2A1E4C", "#150D2A", "#8C7BE0", "#C6A457");
    public static readonly Material Amber = Of("#FFE9A6", "#E2AE45", "#96601B", "#FFF8D8", "#FFF0C0");
    public static readonly Material Steel = Of("#848AA6", "#5A5F7C", "#373A54", "#A9B0CC", "#AEB4C8");
    public static readonly Material Vellum = Of("#FFFAEC", "#F3E6C8", "#D8C198", "#FFFFFF", "#B98F45");
    public static readonly Material Emerald = Of("#55C79A", "#1F8564", "#0B4235", "#9CF5C8", "#E3BE68");
    public static readonly Material Azure = Of("#6CB6F2", "#2A6CC0", "#12346E", "#B5E4FF", "#E3BE68");
    public static readonly Material Shadow = Of("#33285A", "#1D1436", "#0F091E", "#55479A", "#7E6B4A");

    public static readonly Material Rose = Of("#FFA0B8", "#EC4A78", "#8E1440", "#FFD0DC", "#E3BE68");

    /// <summary>
    /// SKColor.Parse throws on a malformed string, and as the fields are filled during
    /// initialisation, one bad colour makes the whole type unusable.
    /// </summary>
    static Material Of(string top, string middle, string bottom, string glow, string rim) =>
        new(SKColor.Parse(top), SKColor.Parse(middle), SKColor.Parse(bottom), SKColor.Parse(glow), SKColor.Parse(rim));
}

/// <summary>Buttons, windows and panels: a body with a thin metal rim, light within and a shadow below.</summary>
public static class Plates
{
    /// <summary>A button with notched corners, a gem at either end and light rising from below.</summary>
    public static Painter Button(Material material, bool gems = true) => (canvas, box) =>
    {
        var plate = Seat(box);
        // The notch grows with the plate and stops at 9: a plate 40 high gets 6.8, and from about
        // 53 high it stays the same.
        var notch = Math.Min(9, plate.Height * .17f);
        // The notch is the same for each inset, so the nested outlines keep equally cut corners.
        Rimmed(canvas, inset => Notched(plate.Inset(inset), notch), plate, material);
        canvas.Stroke(Notched(plate.Inset(5.6f), notch * .8f), .8f, material.Rim.Lighten(.25f).Fade(.6f));
        // Low plates have no room for gems. Seat takes 5.5 off the height, so a box needs 39.5 or
        // more to get them.
        if (!gems || plate.Height < 34)
            return;
        // Centred 5.6 inside the ends, which is where the thin inner line runs, so the gems seem
        // set into it.
        Gem(canvas, plate.Left + 5.6f, plate.MidY, 7, material);
        Gem(canvas, plate.Right - 5.6f, plate.MidY, 7, material);
    };

    public static Painter Pill(Material material) => (canvas, box) =>
    {
        var plate = Seat(box);
        // The radius shrinks along with the inset, so it remains half of the inset height and the
        // ends stay fully round: a plate 40 high has 20 outside and 16.7 for the body.
        Rimmed(canvas, inset => Box(plate.Inset(inset), plate.Height / 2 - inset), plate, material);
    };

    public static Painter Round(Material material) => (canvas, box) =>
    {
        var plate = Seat(box);
        // The radius comes from the width alone, so the box should be about square. A box of 100
        // by 100 seats a plate of 95 by 94.5 and gives a radius of 47.5.
        Rimmed(canvas, inset => Circle(plate.MidX, plate.MidY, plate.Width / 2 - inset), plate, material);
        canvas.Stroke(Circle(plate.MidX, plate.MidY, plate.Width / 2 - 5.4f), .8f, material.Rim.Lighten(.3f).Fade(.55f));
    };

    public static Painter Pointed(Material material) => (canvas, box) =>
    {
        var plate = Seat(box);
        // The class name is needed because this method hides the imported one of the same name.
        // The sideways inset grows 1.3 times as fast as the vertical one, and the last argument
        // shrinks too: at a height of 40 it goes from 16.8 to 15.48 for the body.
        Rimmed(canvas, inset => Figures.Pointed(plate.Inset(inset * 1.3f, inset), plate.Height * .42f - inset * .4f), plate, material);
    };

    /// <summary>A window of dark glass with a double gold rim and ornate corners.</summary>
    public static void Window(SKCanvas canvas, SKRect box)
    {
        // The margin leaves room for the shadow and for the corners, which are set 1.5 outside the
        // plate by the negative inset.
        var plate = box.Inset(7, 6);
        var shape = Notched(plate, 12);
        // Shadow, glass, rim, corners: each covers the inner edge of the one before, and the curls
        // hide the notches of the rim.
        canvas.Shadow(shape, 2, 3, Palette.DeepNight.Fade(.8f));
        Glass(canvas, shape, plate, .97f);
        DoubleRim(canvas, plate, 12);
        Ornaments.Corners(canvas, plate.Inset(-1.5f), 1);
    }

    /// <summary>The rim of a window without its glass.</summary>
    public static void Frame(SKCanvas canvas, SKRect box)
    {
        // Uses the same inset, notch and corners as Window, so a frame and a window given equal
        // boxes line up.
        var plate = box.Inset(7, 6);
        DoubleRim(canvas, plate, 12);
        Ornaments.Corners(canvas, plate.Inset(-1.5f), 1);
    }

    /// <summary>A hollow frame for pictures.</summary>
    public static void PictureFrame(SKCanvas canvas, SKRect box)
    {
        var plate = box.Inset(6);
        DoubleRim(canvas, plate, 8);
        // The smaller scale suits small pictures: curls that reach 44 at full size reach about 27
        // here.
        Ornaments.Corners(canvas, plate.Inset(-1.5f), .62f);
    }

    /// <summary>A thin golden outline.</summary>
    public static void ThinFrame(SKCanvas canvas, SKRect box)
    {
        var plate = box.Inset(3);
        // A wide dark stroke under the narrow gilt one leaves .85 of dark on either side, which
        // keeps the line readable on bright pictures.
        canvas.Stroke(Notched(plate, 7), 3.2f, Palette.DeepNight.Fade(.6f));
        canvas.Stroke(Notched(plate, 7), 1.5f, Ink.Gilt(plate));
        canvas.Stroke(Notched(plate.Inset(3.4f), 6), .7f, Palette.Gold.Fade(.55f));
    }

    /// <summary>A see-through panel of dark glass.</summary>
    public static Painter GlassPanel(float radius = 8, float opacity = .82f) => (canvas, box) =>
    {
        var plate = box.Inset(2);
        var shape = Box(plate, radius);
        Glass(canvas, shape, plate, opacity);
        // Inset by half the line's width, so the stroke ends flush with the edge of the glass.
        canvas.Stroke(Box(plate.Inset(.6f), radius), 1.2f, Ink.Down(plate, Palette.Gold.Lighten(.3f), Palette.Gold.Darken(.35f)));
    };

    /// <summary>A sheet of parchment with browned edges and a double line.</summary>
    public static Painter Parchment(SKColor? paper = null, SKColor? line = null) => (canvas, box) =>
    {
        const float notch = 8;
        // Colours cannot be default values of parameters, so null stands for the usual paper here
        // and for the usual brown line further down.
        var sheet = paper ?? Palette.Parchment;
        var plate = box.Inset(4, 3.5f);
        var shape = Notched(plate, notch);
        canvas.Shadow(shape, 1.5f, 2, Palette.DeepNight.Fade(.7f));
        canvas.Fill(shape, Ink.Down(plate, sheet.Lighten(.45f), sheet, sheet.Mix(SKColor.Parse("#C9A86C"), .28f)));
        canvas.EdgeShade(shape, SKColor.Parse("#8A5A2A").Fade(.55f), 5);
        canvas.Stroke(shape, 1.6f, Ink.Gilt(plate));
        canvas.Stroke(Notched(plate.Inset(3.6f), notch * .8f), .8f, (line ?? SKColor.Parse("#9A6C34")).Fade(.6f));
    };

    /// <summary>A coloured list row with a thin gold line.</summary>
    public static Painter Banded(SKColor color) => (canvas, box) =>
    {
        var plate = box.Inset(2);
        canvas.Fill(Box(plate, 7), Ink.Down(plate, color.Lighten(.12f), color.Darken(.45f)));
        canvas.EdgeShade(Box(plate, 7), SKColors.White.Fade(.3f), .8f, 0, 1);
        canvas.Stroke(Box(plate, 7), 1.2f, Ink.Gilt(plate));
    };

    /// <summary>The sunk square in which an item lies.</summary>
    public static Painter Slot(Material material) => (canvas, box) =>
    {
        var plate = box.Inset(2.5f);
        var inner = plate.Inset(3);
        // Nested fills make the rim: the gilt lies .8 inside the dark one, and the inner square 3
        // inside, leaving a gold ring 2.2 wide.
        canvas.Fill(Box(plate, 9), Palette.DeepNight);
        canvas.Fill(Box(plate.Inset(.8f), 8.4f), Ink.Gilt(plate));
        // Runs from dark above to light below, the reverse of Rimmed, which makes the square look
        // sunk and not raised.
        canvas.Fill(Box(inner, 6.5f),
            Ink.Down(inner, material.Middle.Darken(.15f), material.Middle, material.Top.Mix(material.Middle, .3f)));
        canvas.EdgeShade(Box(inner, 6.5f), material.Bottom.Darken(.5f).Fade(.85f), 4, 0, 1.5f);
        canvas.Stroke(Box(inner.Inset(2.4f), 5), .7f, material.Rim.Fade(.45f));
    };

    /// <summary>An empty slot that shows what belongs there.</summary>
    public static Painter Empty(SKPath glyph, float degrees = 0) => (canvas, box) =>
    {
        // Slot returns a painter, so it has to be called with canvas and box here. The glyph
        // follows, faint enough for the slot to show through.
        Slot(Material.Shadow)(canvas, box);
        canvas.Fill(Emblems.Fit(glyph, box, .24f, degrees), SKColor.Parse("#8E7FC4").Fade(.34f));
    };

    /// <summary>A glowing frame around what is chosen.</summary>
    public static Painter SelectFrame(SKColor light) => (canvas, box) =>
    {
        // Lies 8 inside the box so that the wide light stroke, which reaches 3.5 beyond the line,
        // has room. The dark stroke then parts this light from the bright line on top.
        var frame = Box(box.Inset(8), 9);
        canvas.Stroke(frame, 7, light.Fade(.85f), 3.2f);
        canvas.Stroke(frame, 4.4f, Palette.DeepNight.Fade(.5f));
        canvas.Stroke(frame, 2.8f, Ink.Down(box, SKColors.White, light.Lighten(.3f), light));
    };

    /// <summary>The round grip of a slider.</summary>
    public static void Handle(SKCanvas canvas, SKRect box)
    {
        Round(Material.Amber)(canvas, box);
        // Seat leaves 1.5 above and 4 below, which lifts the disc's middle by 1.25; the gem is
        // raised by 1.2 to sit in its centre.
        Gem(canvas, box.MidX, box.MidY - 1.2f, box.Width * .32f, Material.Crimson);
    }

    /// <summary>A footer button; the lit one belongs to the page being shown.</summary>
    public static Painter FooterButton(bool lit) => (canvas, box) =>
    {
        // The 6 left free above give headroom to the gem of a lit button, which straddles the
        // plate's upper edge.
        var plate = new SKRect(box.Left, box.Top + 6, box.Right, box.Bottom);
        var (top, bottom) = lit ? (SKColor.Parse("#C41A3A"), SKColor.Parse("#4A0618"))
            : (SKColor.Parse("#362A5E"), SKColor.Parse("#120B24"));
        canvas.Fill(plate, Ink.Down(plate, top, bottom));
        // The oval starts 22 above the plate and reaches 40 into it. The clip cuts off the upper
        // part, so the light seems to fall in from the top edge.
        if (lit)
            canvas.Inside(Box(plate), () =>
                canvas.Fill(Oval(SKRect.Create(plate.Left + 6, plate.Top - 22, plate.Width - 12, 62)), SKColor.Parse("#FF8A6A").Fade(.6f),
                10, SKBlendMode.Screen));
        // The gold lines follow the glow so that its screen blending does not tint them.
        canvas.Fill(SKRect.Create(plate.Left, plate.Top, plate.Width, 2), Ink.Across(plate, Palette.Gold, Palette.PaleGold, Palette.Gold));
        canvas.Fill(SKRect.Create(plate.Left, plate.Top + 4, plate.Width, .8f), Palette.Gold.Fade(.5f));
        // The right line starts 1 before the edge, as a rectangle grows to the right and would
        // otherwise lie outside the plate.
        foreach (var x in new[] { plate.Left, plate.Right - 1 })
            canvas.Fill(SKRect.Create(x, plate.Top + 2, 1, plate.Height), Ink.Down(plate, Palette.Gold.Fade(.75f), Palette.Gold.Fade(.1f)));
        if (lit)
            Gem(canvas, box.MidX, plate.Top + 2, 11, Material.Crimson);
    };

    /// <summary>The bar behind the header: glass that hangs from the top of the screen.</summary>
    public static void HeaderBar(SKCanvas canvas, SKRect box)
    {
        // Keeps the full width, so the bar meets the sides of the screen, and leaves 6 below for
        // the shadow.
        var plate = new SKRect(box.Left, box.Top, box.Right, box.Bottom - 6);
        canvas.Shadow(Box(plate), 2, 3, Palette.DeepNight.Fade(.6f));
        canvas.Fill(plate, Ink.Down(plate, SKColor.Parse("#120B24").Fade(.96f), SKColor.Parse("#2E2252").Fade(.94f)));
        canvas.Fill(SKRect.Create(plate.Left, plate.Bottom - 2, plate.Width, 2),
            Ink.Across(plate, Palette.Gold, Palette.PaleGold, Palette.Gold));
        canvas.Fill(SKRect.Create(plate.Left, plate.Bottom - 5, plate.Width, .8f), Palette.Gold.Fade(.5f));
    }

    /// <summary>The text box of stories: glass that grows out of the lower edge, with a gilded head line.</summary>
    public static void StoryBox(SKCanvas canvas, SKRect box)
    {
        // Unlike Window it casts no shadow and its glass is thinner at .86, so more of the scene
        // shows behind the text.
        var plate = new SKRect(box.Left + 8, box.Top + 10, box.Right - 8, box.Bottom - 8);
        Glass(canvas, Notched(plate, 14), plate, .86f);
        DoubleRim(canvas, plate, 14);
        Ornaments.Corners(canvas, plate.Inset(-1.5f), 1.1f);
    }

    /// <summary>Metal rim, glowing body, light from above: the common build of everything that can be pressed.</summary>
    public static void Rimmed(SKCanvas canvas, Func<float, SKPath> shape, SKRect plate, Material material)
    {
        // Shape must return a smaller outline for a larger inset, up to 3.3. The four are filled
        // one over another, and what stays visible are bands of .9 dark edge, 1.8 metal and .6
        // groove around the body.
        var (edge, rim, groove, body) = (shape(0), shape(.9f), shape(2.7f), shape(3.3f));
        canvas.Shadow(edge, 1.8f, 1.8f, Palette.DeepNight.Fade(.75f));
        canvas.Fill(edge, Palette.DeepNight);
        // The metal darkens down to the middle and turns bright again between .5 and .56. This
        // sudden change is what makes it look polished.
        canvas.Fill(rim, Ink.Down(plate,
            (0, material.Rim.Lighten(.65f)), (.28f, material.Rim), (.5f, material.Rim.Darken(.28f)),
            (.56f, material.Rim.Lighten(.35f)), (.8f, material.Rim.Darken(.1f)), (1, material.Rim.Darken(.45f))));
        canvas.Fill(groove, material.Bottom.Darken(.55f));
        canvas.Fill(body, Ink.Down(plate, (0, material.Top), (.48f, material.Middle), (1, material.Bottom)));
        // Clipped to the body, because the light is larger than the plate: at a height of 50 it
        // spans 31 to 62, so just its upper part shows as a glow rising from below.
        canvas.Inside(body, () =>
        {
            var light = SKRect.Create(plate.Left + plate.Width * .12f, plate.MidY + plate.Height * .12f, plate.Width * .76f,
                plate.Height * .62f);
            canvas.Fill(Oval(light), material.Glow.Fade(.55f), plate.Height * .14f, SKBlendMode.Screen);
            var gloss = SKRect.Create(plate.Left, plate.Top, plate.Width, plate.Height * .46f);
            canvas.Fill(gloss, Ink.Down(gloss, SKColors.White.Fade(.2f), SKColors.White.Fade(.02f)));
        });
        canvas.EdgeShade(body, material.Bottom.Darken(.6f).Fade(.6f), 2.4f, 0, -1);
        canvas.EdgeShade(body, SKColors.White.Fade(.55f), .7f, 0, 1);
    }

    public static void Gem(SKCanvas canvas, float x, float y, float size, Material material)
    {
        // Four nested diamonds: at size 10 the dark backing is 12.5 by 15.5, the gold 10 by 13,
        // the stone 5 by 6.5 and the spark 2.2 by 2.8. Size therefore means the width of the gold
        // setting, and the backing reaches beyond it.
        canvas.Fill(Diamond(x, y, size * 1.25f, size * 1.55f), Palette.DeepNight.Fade(.8f));
        canvas.Fill(Diamond(x, y, size, size * 1.3f), Ink.Gold(SKRect.Create(x - size / 2, y - size / 2, size, size)));
        canvas.Fill(Diamond(x, y, size * .5f, size * .65f), material.Middle.Lighten(.1f));
        // The spark sits a little up and to the left, matching light that falls from above.
        canvas.Fill(Diamond(x - size * .06f, y - size * .12f, size * .22f, size * .28f), SKColors.White.Fade(.8f));
    }

    /// <summary>
    /// Leaves more room below than above because the shadow falls there: a box of 100 by 40 seats a
    /// plate of 95 by 34.5.
    /// </summary>
    static SKRect Seat(SKRect box) => new(box.Left + 2.5f, box.Top + 1.5f, box.Right - 2.5f, box.Bottom - 4);

    /// <summary>
    /// Opacity applies to the three body colours alone; the violet and moonlit edges keep their own
    /// strength, so thin glass still shows its outline.
    /// </summary>
    static void Glass(SKCanvas canvas, SKPath shape, SKRect plate, float opacity)
    {
        canvas.Fill(shape, Ink.Down(plate,
            (0, SKColor.Parse("#382A66").Fade(opacity)), (.3f, SKColor.Parse("#221740").Fade(opacity)),
                (1, SKColor.Parse("#110A22").Fade(opacity))));
        canvas.EdgeShade(shape, SKColor.Parse("#8C74E8").Fade(.42f), 6, blend: SKBlendMode.Plus);
        canvas.EdgeShade(shape, Palette.Moonlight.Fade(.5f), .8f, 0, 1.2f);
    }

    static void DoubleRim(SKCanvas canvas, SKRect plate, float notch)
    {
        canvas.Stroke(Notched(plate, notch), 4.2f, Palette.DeepNight);
        canvas.Stroke(Notched(plate, notch), 2.3f, Ink.Gilt(plate));
        canvas.Stroke(Notched(plate.Inset(4.6f), notch * .85f), 1.8f, Palette.DeepNight.Fade(.6f));
        canvas.Stroke(Notched(plate.Inset(4.6f), notch * .85f), .8f, Palette.Gold.Fade(.8f));
    }
}
