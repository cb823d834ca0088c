/*
 * Turns each row of the Card table whose image id begins with bond_ into a full card, its mask and
 * several small pictures. All looks up the slayers and the element of a row, and PicturesOf names
 * the pictures and frames the figures. The painted ones go through the local Paint, which lays
 * down glass, then figures, then effects for the full card alone. That work waits in delegates
 * until a picture is drawn.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Screens.Spirits;

/// <summary>The cards that show slayers together, the first one in front. Each of them has a small picture of their own.</summary>
static class BondCards
{
    const int Width = 768, Height = 1024;

    /// <summary>By the number of slayers: where each has the eyes, as shares of the card, with size and lean.</summary>
    static readonly (float X, float Y, float Scale, float Lean)[][] Places =
    [
        [(.5f, .33f, 1.3f, -8)],
        [(.33f, .42f, 1.12f, -5), (.69f, .27f, 1.04f, 7)],
        [(.5f, .5f, 1.06f, 0), (.24f, .27f, .88f, -9), (.77f, .29f, .88f, 9)],
    ];

    /// <summary>
    /// An id that is not in the roster makes First throw while the rows are read. An empty
    /// background means tree, and card_bg_fire would give fire. Any evo_num but 0 counts as awake.
    /// The order of the ids matters, as the first slayer also supplies the origin.
    /// </summary>
    public static IEnumerable<CharacterPicture> All =>
        from row in TableRows.Of("Card")
        where row["image_id"].StartsWith("bond_")
        let slayers = row["chara_id"].Split('/').Select(id => Roster.All.First(character => $"{character.Id}" == id)).ToArray()
        let element = row["image_bg_id"] is "" ? "tree" : row["image_bg_id"].Replace("card_bg_", "")
        from picture in PicturesOf(row["image_id"], row["small_image_id"].Split('/'), slayers, element, isAwake: row["evo_num"] != "0")
        select picture with { Origin = slayers[0].Origin with { Facts = $"{row["chara_id"]} {element} {row["evo_num"]}" } };

    /// <summary>
    /// Names and slayers are paired by position, and Zip stops at the shorter list, so a slayer
    /// without a face name gets no small pictures.
    /// </summary>
    static IEnumerable<CharacterPicture> PicturesOf(string name, string[] faceNames, Character[] slayers, string element, bool isAwake)
    {
        var light = Backdrops.LightOf(Backdrops.MoodOf(element));
        // Places has rows for one to three slayers; any other number throws when the card is
        // painted. Of two slayers, the first has the eyes near 253, 430.
        yield return Alone("Card", name, () => Paint(Width, Height, slayers.Zip(Places[slayers.Length - 1],
            static (slayer, at) => (slayer, new Framing(Width, Height, Width * at.X, Height * at.Y, at.Scale) { Lean = at.Lean }))));
        yield return Alone("Card", $"{name}_Alpha", CharacterArt.OpenMask);
        yield return Alone("SupportThumbnail", name, () => Face(slayers[0], 192, 192));
        foreach (var (slayer, faceName) in slayers.Zip(faceNames))
        {
            yield return Alone("SmallCard", faceName, () => Face(slayer, 300, 400));
            yield return Alone("Thumbnail", faceName, () => Face(slayer, 192, 192));
        }

        // Both widths used here are below Width, so Paint leaves out the effects.
        SKBitmap Face(Character slayer, int width, int height) =>
            Paint(width, height, [(slayer, SpiritCard.Near(width, height, .8f, .5f) with { Lean = -10 })]);

        // Each framing must be made for the same width and height, because the figures are drawn
        // at 0, 0 without scaling.
        SKBitmap Paint(int width, int height, IEnumerable<(Character Slayer, Framing Framing)> figures) =>
            Baking.Bake(width, height, 1, canvas =>
        {
            var box = SKRect.Create(width, height);
            Backdrops.Glass(canvas, box, element);
            // Reversed so that the first slayer is painted last and stands in front.
            foreach (var (slayer, framing) in figures.Reverse())
            {
                using var figure = Studio.Paint(slayer, isAwake ? Mood.Laugh : Mood.Smile, framing);
                canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default);
            }
            // Small pictures end here, without shade, sparks or petals.
            if (width < Width) return;
            canvas.Fill(box, Ink.Down(box, (.68f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.7f))));
            canvas.Sparks(box, isAwake ? 140 : 40, light, slayers[0].Id);
            if (isAwake) canvas.PetalWind(box, 26, light, slayers[0].Id);
        });
    }

    static CharacterPicture Alone(string folder, string name, Func<SKBitmap> draw) =>
        new($"Card/Texture/{folder}/Individually/{name}/{name}", draw);
}
