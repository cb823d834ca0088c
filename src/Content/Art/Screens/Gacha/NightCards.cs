/*
 * Turns the rows of the table "Card" whose image name starts with "night_" into five pictures
 * each: the card, its mask and three smaller cuts of the face. A row gives the slayer, the
 * background and whether the awakened look is due; a framing then sets size, place and scale for
 * one shared painter. The painters are handed on as functions, so nothing is drawn while the query
 * puts the list together.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Screens.Gacha;

/// <summary>The cards of three stars: a slayer on a night off, close by, before a halo in the colour of their attribute.</summary>
static class NightCards
{
    const int Width = 768, Height = 1024;

    /// <summary>
    /// The query runs anew at each reading, and a chara_id that matches nobody in the roster makes
    /// First throw.
    /// </summary>
    public static IEnumerable<CharacterPicture> All =>
        from row in TableRows.Of("Card")
        where row["image_id"].StartsWith("night_")
        let slayer = Roster.All.First(character => $"{character.Id}" == row["chara_id"])
        let ground = Backdrops.MoodOf(row["image_bg_id"].Replace("card_bg_", ""))
        from picture in PicturesOf(row["image_id"], slayer, ground, isAwake: row["evo_num"] != "0")
        select picture with { Origin = slayer.Origin with { Facts = $"{slayer.Id} {ground} {row["evo_num"]}" } };

    static CharacterPicture[] PicturesOf(string name, Character slayer, int ground, bool isAwake)
    {
        // The sign of the face's turn sets the side of shift and tilt; 0 counts as negative. The
        // card's figure stands at 768 * .55 = 422 or 768 * .45 = 346.
        var lean = slayer.Face.Turn > 0 ? 1 : -1;
        // A copy, so the roster's slayer keeps its clothes; the painters below capture this
        // variable and see the wings.
        if (isAwake) slayer = slayer with { Wears = [.. slayer.Wears, Auras.Wings(Backdrops.LightOf(ground))] };
        return
        [
            Alone("Card", name, () => Paint(new(Width, Height, Width * (.5f + lean * .05f), Height * .35f, 1.42f) { Lean = lean * 11 })),
            Alone("Card", $"{name}_Alpha", CharacterArt.OpenMask),
            Alone("SmallCard", name, () => Face(300, 400)),
            Alone("Thumbnail", name, () => Face(192, 192)),
            Alone("SupportThumbnail", name, () => Face(192, 192)),
        ];

        // The scale follows the width, so the face fills the same share of either size: 300 gives
        // about .98 and 192 gives .625.
        SKBitmap Face(int width, int height) =>
            Paint(new(width, height, width * .5f, height * .56f, 2.5f * width / Width) { Lean = lean * 8 });

        SKBitmap Paint(Framing framing) => Baking.Bake(framing.Width, framing.Height, 1, canvas =>
        {
            var box = SKRect.Create(framing.Width, framing.Height);
            Backdrops.Slayer(canvas, box, ground);
            using var figure = Studio.Paint(slayer, isAwake ? Mood.Laugh : Mood.Grin, framing);
            canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default);
            // Small cuts end here, without the dark foot and the sparks.
            if (framing.Width < Width) return;
            canvas.Fill(box, Ink.Down(box, (.68f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.7f))));
            canvas.Sparks(box, isAwake ? 90 : 36, Backdrops.LightOf(ground), slayer.Id);
        });
    }

    static CharacterPicture Alone(string folder, string name, Func<SKBitmap> draw) =>
        new($"Card/Texture/{folder}/Individually/{name}/{name}", draw);
}
