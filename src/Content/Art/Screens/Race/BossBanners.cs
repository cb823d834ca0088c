/*
 * Makes two pictures for each creature in the bestiary larger than 300: a banner with its portrait
 * at the right, and a gleam that is the same for all of them.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Creatures;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Race;

/// <summary>The banners under which bosses enter; the game writes the name into the left half.</summary>
static class BossBanners
{
    const string Folder = "Textures/Scenens/Race/BossStartTelop";

    public static IEnumerable<Picture> All => Bestiary.All.Where(creature => creature.Size > 300).SelectMany(boss => new Picture[]
    {
        new($"{Folder}/boss_{boss.Name}/boss_{boss.Name}_telop", 576, 204, Banner(boss)),
        new($"{Folder}/boss_{boss.Name}/boss_{boss.Name}_ef", 120, 102, Gleam),
    });

    static Painter Banner(Creature boss) => (canvas, box) =>
    {
        Backdrops.Scene(canvas, box, 0, .7f);
        Bars.Fade(Palette.DeepNight.Fade(.85f), Palette.Crimson.Fade(.25f), across: true)(canvas, box);
        // Glow before boss, so that the figure stands in front of it.
        Lights.Glow(Palette.Crimson.Lighten(.2f))(canvas, SKRect.Create(box.Right - 330, box.Top - 80, 380, 380));
        // In a banner of 576 by 204 the boss begins at x = 286 and reaches 30 past the right edge
        // and 104 past the bottom; the picture crops it there.
        boss.Paint(canvas, SKRect.Create(box.Right - 290, box.Top - 12, 320, 320));
    };

    /// <summary>
    /// The line of the gradient falls by 24 on its way across, which makes the gleam slant.
    /// </summary>
    static void Gleam(SKCanvas canvas, SKRect box) => canvas.Fill(box, Ink.Between(
        new(box.Left + 20, box.MidY - 12), new(box.Right - 20, box.MidY + 12),
        (0, SKColors.White.Fade(0)), (.5f, SKColors.White.Fade(.55f)), (1, SKColors.White.Fade(0))));
}
