/*
 * Paints one ground for each entry of the colour table and names the picture after the entry's
 * key. Pictures bakes them at 768 by 1024, while Paint takes its measures from whatever box it is
 * given. LightOf hands out the palest colour of an entry by itself.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The grounds of spirit cards, one for each attribute.</summary>
static class SpiritGround
{
    const int Width = 768, Height = 1024;

    /// <summary>
    /// Keys carry the card_bg_ prefix, and both LightOf and Paint throw on a name that isn't
    /// listed. A new entry is enough to add a picture.
    /// </summary>
    static readonly Dictionary<string, (SKColor Deep, SKColor Heart, SKColor Light)> Colours = new()
    {
        ["card_bg_dark"] = (SKColor.Parse("#120A24"), SKColor.Parse("#4E2C88"), SKColor.Parse("#C4A8F8")),
        ["card_bg_fire"] = (SKColor.Parse("#26070F"), SKColor.Parse("#A42A34"), SKColor.Parse("#FFBE84")),
        ["card_bg_light"] = (SKColor.Parse("#2A1E2C"), SKColor.Parse("#B48C4C"), SKColor.Parse("#FFF2C8")),
        ["card_bg_tree"] = (SKColor.Parse("#071E1A"), SKColor.Parse("#2C7C5A"), SKColor.Parse("#C0F2B4")),
        ["card_bg_water"] = (SKColor.Parse("#081630"), SKColor.Parse("#2A6AAC"), SKColor.Parse("#B8ECFF")),
        ["card_bg_none"] = (SKColor.Parse("#1B1430"), SKColor.Parse("#5C4C74"), SKColor.Parse("#EADFCC")),
    };

    public static IEnumerable<CharacterPicture> Pictures => Colours.Keys.Select(name =>
        new CharacterPicture($"Card/Texture/BG/Individually/{name}/{name}", () => Baking.Bake(Width, Height, 1, canvas => Paint(canvas, SKRect.Create(Width, Height), name))));

    public static SKColor LightOf(string name) => Colours[name].Light;

    public static void Paint(SKCanvas canvas, SKRect box, string name)
    {
        var (deep, heart, light) = Colours[name];
        var centre = new SKPoint(box.MidX, box.Top + box.Height * .36f);
        float radius = box.Width * .40f, fine = box.Width / Width;
        canvas.Fill(box, Ink.Around(centre, box.Height * .78f, (0, heart.Mix(light, .55f)), (.26f, heart), (.62f, heart.Mix(deep, .7f)), (1, deep)));
        canvas.RoseHalo(centre.X, centre.Y, radius, light, .7f, 12, 1.6f * fine);
        canvas.RoseHalo(centre.X, centre.Y, radius * 1.66f, light, .2f, 20, 2 * fine);
        // The number of sparks follows the width, with 8 added so that a narrow box still has
        // some: 768 wide gives 70 + 8 = 78, 192 wide gives 17 + 8 = 25.
        canvas.Sparks(box, (int)(70 * fine) + 8, light, name.Length);
    }
}
