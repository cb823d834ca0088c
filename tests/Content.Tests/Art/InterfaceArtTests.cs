/*
 * Bakes the tables of drawings and race courses and checks what comes out. Most tests query the
 * shared `Sprites` array for offenders and assert that the result is empty, so a failure lists the
 * names to mend. The course test bakes a view and a ground for each course and hands both to
 * `Seam`, which compares their outer columns.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art;
using Velda.Content.Art.Interface;
using Xunit;

namespace Velda.Content.Tests.Art;

public sealed class InterfaceArtTests
{
    static readonly AtlasSprite[] Sprites = [.. ArtTables.All<AtlasSprite>()];

    [Fact]
    public void No_two_drawings_share_a_name()
    {
        // Pictures are keyed by path and sprites by atlas and name, so one sprite name may occur
        // in two atlases without counting as a clash.
        var names = ArtTables.All<Artwork>()
            .Select(artwork => artwork is Picture picture ? picture.Path : $"{((AtlasSprite)artwork).Atlas}:{artwork.Name}");

        Assert.Empty(names.GroupBy(name => name).Where(group => group.Count() > 1).Select(group => group.Key));
    }

    [Fact]
    public void Every_sprite_that_the_game_names_is_drawn()
    {
        // `GetValue(null)` reads static or constant fields. `ATLAS_NAME` is left out because it
        // names the atlas itself, not a sprite in it.
        var named = typeof(AtlasConst.CommonUI).GetFields().Select(field => (string)field.GetValue(null)!)
            .Where(name => name != AtlasConst.CommonUI.ATLAS_NAME);

        Assert.Empty(named.Except(Sprites.Where(sprite => sprite.Atlas == AtlasConst.CommonUI.ATLAS_NAME).Select(sprite => sprite.Name)));
    }

    [Fact]
    public void Borders_leave_a_middle_to_stretch()
    {
        // Equality counts as too tight: borders of 10 and 10 on a width of 20 leave no column to
        // stretch.
        var tight = Sprites.Where(sprite => sprite.Border.Left + sprite.Border.Right >= sprite.Width
            || sprite.Border.Top + sprite.Border.Bottom >= sprite.Height);

        Assert.Empty(tight.Select(sprite => sprite.Name));
    }

    [Fact]
    public void Every_sprite_shows_something()
    {
        var empty = Sprites.AsParallel().Where(sprite =>
        {
            using var bitmap = sprite.Bake();
            // The search gives -1 only if all bytes are zero, so a single faint pixel is enough to
            // pass.
            return bitmap.GetPixelSpan().IndexOfAnyExcept((byte)0) < 0;
        });

        Assert.Empty(empty.Select(sprite => sprite.Name));
    }

    /// <summary>Blocks stand side by side in a race: where one ends, the next must go on.</summary>
    [Fact]
    public void Courses_repeat_without_a_seam()
    {
        foreach (var course in Courses.All)
        {
            using var view = Baking.Bake(Course.Block, Course.ViewHeight, 1,
                canvas => course.View(canvas, SKRect.Create(Course.Block, Course.ViewHeight)));
            using var ground =
                Baking.Bake(Course.Block, Course.Block, 1, canvas => course.Ground(canvas, SKRect.Create(Course.Block, Course.Block)));

            Assert.InRange(Seam(view), 0, 4);
            // The limit is a mean over all rows, so a few rows may differ by more than 4.
            Assert.True(Seam(ground) <= 4, $"{course.Name}: {Seam(ground)}");
        }
    }

    /// <summary>How far the first and the last column differ on average, in steps of 0 to 255.</summary>
    static double Seam(SKBitmap bitmap) => Enumerable.Range(0, bitmap.Height).Average(row =>
    {
        var (first, last) = (bitmap.GetPixel(0, row), bitmap.GetPixel(bitmap.Width - 1, row));
        return (Math.Abs(first.Red - last.Red) + Math.Abs(first.Green - last.Green) + Math.Abs(first.Blue - last.Blue)) / 3.0;
    });
}
