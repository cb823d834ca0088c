/*
 * Holds the sprites of a race course: a crate and its loose plank, the medals of three assists and
 * two words on ribbons. Plank draws the loose board as well as each board of the crate, which is
 * built up from back to front.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Race;

/// <summary>What stands on a course, and the signs of the assists.</summary>
static class CourseSprites
{
    static readonly SKColor Wood = SKColor.Parse("#A8703C"), Outline = SKColor.Parse("#2A140C");

    public static readonly SpriteTable All = new("RaceCourse")
    {
        { "crate", 110, Crate },
        { "plank", 48, (canvas, box) => Plank(canvas, box.Inset(2, 18), Wood) },
        { "assist_guard", 116, Emblems.Medal(Glyphs.Shield, Material.Azure, .22f) },
        { "assist_chain", 116, Emblems.Medal(Glyphs.CrossedSwords, Material.Crimson, .22f) },
        { "assist_rival", 116, Emblems.Medal(Glyphs.People, Material.Emerald, .22f) },
        { "word_guard", 480, 110, Word("GUARD!") },
        { "word_chain", 480, 110, Word("CHAIN!") },
    };

    static Painter Word(string word) => Words.Gold(word, 66, 3).On((canvas, box) => Bars.Ribbon(Palette.Wine)(canvas, box.Inset(0, 18)));

    static void Crate(SKCanvas canvas, SKRect box)
    {
        // The crate's places are fixed for a sprite of 110 by 110; this shadow lies under all the
        // rest.
        canvas.Fill(Figures.Oval(new(0, 94, 110, 110)), Palette.DeepNight.Fade(.5f));
        var (lid, face) = (new SKRect(11, 8, 99, 26), new SKRect(9, 24, 101, 104));
        Plank(canvas, lid, Wood.Lighten(.3f));
        // Four rows of 20 fill the face's height of 80 exactly, darkening from .2 to .38
        // downwards. The first also covers the lowest 2 of the lid.
        for (var row = 0; row < 4; row++)
            Plank(canvas, SKRect.Create(face.Left, face.Top + row * 20, face.Width, 20), Wood.Darken(.2f + row * .06f));
        // The posts come after the rows to hide their ends; each nail sits at 7.5, the middle of a
        // post.
        foreach (var x in new[] { face.Left, face.Right - 15 })
        {
            Plank(canvas, SKRect.Create(x, face.Top, 15, face.Height), Wood);
            foreach (var y in new[] { face.Top + 9, face.Bottom - 9 }) canvas.Dot(x + 7.5f, y, 2.8f, Palette.Gold);
        }
        Emblems.Medal(Glyphs.Question, Material.Crimson, .22f)(canvas, SKRect.Create(face.MidX - 26, face.MidY - 26, 52, 52));
    }

    static void Plank(SKCanvas canvas, SKRect box, SKColor color)
    {
        var board = Figures.Box(box, 2.5f);
        canvas.Fill(board, Ink.Down(box, color.Lighten(.15f), color.Darken(.15f)));
        canvas.Stroke(board, 1.8f, Outline);
    }
}
