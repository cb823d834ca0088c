/*
 * Lists the title screen's pictures: four fixed layers, then one numbered slide for each roster
 * character who has a weapon, painted by Slide.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>The two on the title, and the slayers who are shown while the first download runs.</summary>
static class TitlePictures
{
    /// <summary>
    /// The index counts after the filter, so the numbers have no gaps: the first armed character
    /// becomes "1" and gets backdrop 0. Reordering the roster renumbers the slides.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        Picture.Screen("Textures/BG", "bg_title_petals_far", TitleArt.FarPetals),
        Picture.Screen("Textures/BG", "bg_title_hero", TitleArt.Hero),
        Picture.Screen("Textures/BG", "bg_title_heroine", TitleArt.Heroine),
        Picture.Screen("Textures/BG", "bg_title_petals_near", TitleArt.NearPetals),
        .. Roster.All.Where(character => character.Weapon is not null).Select((slayer, index) =>
            Picture.Screen("Tutorial/Texture", $"{index + 1}", (canvas, box) => Slide(canvas, box, slayer, index)) with
            {
                Origin = slayer.Origin
            }),
    ];

    static void Slide(SKCanvas canvas, SKRect box, Character slayer, int index)
    {
        Backdrops.Slayer(canvas, box, index);
        canvas.Stand(slayer.Id, box.MidX, box.Bottom + 130, 1040);
        // Drawn after the figure and before the name, so that the shade covers the one and leaves
        // the other bright.
        canvas.Fill(box, Ink.Down(box, (.72f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.9f))));
        canvas.GoldLabel(slayer.Name, box.MidX, box.Bottom - 196, 48);
    }
}
