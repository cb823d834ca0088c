/*
 * Checks that the roster matches the character table, that picture paths are unique, and that the
 * drawings hold up pixel by pixel. The pixel tests paint the pictures and hand them to
 * TouchesEdge, which looks for paint in the outermost pixels, or to LargestDifference, which
 * compares two bitmaps. The tests for cut-off pictures gather names or paths, so a failure says
 * which ones are cut.
 */
using SkiaSharp;
using Velda.Content.Art.Characters;
using Xunit;

namespace Velda.Content.Tests.Art;

public sealed class CharacterArtTests
{
    [Fact]
    public void Everyone_of_the_tables_can_be_drawn()
    {
        var people = TableRows.Of("Chara").Select(row => int.Parse(row["chara_id"]));

        // Sequences are compared in order, so Roster.All has to run by ascending id, and Liesel's
        // id has to be the highest.
        Assert.Equal(people.Order(), Roster.All.Append(Content.Art.Screens.Episodes.Archivist.Liesel).Select(character => character.Id));
    }

    [Fact]
    public void No_two_pictures_share_a_path() =>
        Assert.Empty(CharacterArt.Pictures.GroupBy(picture => picture.Path).Where(group => group.Count() > 1).Select(group => group.Key));

    /// <summary>Hats, weapons and trains included.</summary>
    [Fact]
    public void Nobody_is_cut_off_by_the_edge_of_their_full_picture()
    {
        var cut = Roster.All.AsParallel().Where(character =>
        {
            using var picture = Studio.Paint(character, character.Mood, Studio.Standing(character));
            return TouchesEdge(picture);
        });

        Assert.Empty(cut.Select(character => character.Latin));
    }

    [Fact]
    public void No_part_of_a_runner_is_cut_off_by_its_picture()
    {
        var parts = RunnerArt.Figures.SelectMany(figure => figure.Parts, (figure, part) => new CharacterPicture(
            $"{figure.Name} {part.Name}", () => Velda.Content.Skeletons.FigureSheet.Bake(part, scale: 1)));
        var cut = parts.Concat(RunnerWeapons.Own).Concat(RunnerWeapons.Equipment).AsParallel().Where(part =>
        {
            using var picture = part.Draw();
            return TouchesEdge(picture);
        });

        Assert.Equal("", string.Join(", ", cut.Select(part => part.Path)));
    }

    /// <summary>An expression is laid over the picture, so outside eyes and mouth it must be the same picture.</summary>
    [Fact]
    public void Expressions_fit_their_picture_without_a_seam()
    {
        // Picks the ids that leave 1 when divided by 6, such as 1, 7 and 13.
        foreach (var character in Roster.All.Where(character => character.Id % 6 == 1))
        {
            using var whole = Studio.Paint(character, character.Mood, Studio.Story);
            using var face = Studio.PaintFace(character, character.Mood, Studio.Story);
            using var laidOver = whole.Copy();
            using (var canvas = new SKCanvas(laidOver)) canvas.DrawBitmap(face, Studio.Story.Face.Left,
                Studio.Story.Face.Top, SKSamplingOptions.Default);

            // A byte of a solid pixel may differ by up to 24 of 255.
            Assert.InRange(LargestDifference(whole, laidOver), 0, 24);
        }
    }

    static bool TouchesEdge(SKBitmap picture)
    {
        var pixels = picture.GetPixelSpan();
        for (var y = 0; y < picture.Height; y++)
        {
            // The top and bottom rows are read in full, the rows between at their two ends: at a
            // width of 100 the step is 99, so x is 0 and 99. The last of a pixel's four bytes is
            // its alpha, and anything above 0 counts as paint.
            var step = y == 0 || y == picture.Height - 1 ? 1 : picture.Width - 1;
            for (var x = 0; x < picture.Width; x += step)
                if (pixels[(y * picture.Width + x) * 4 + 3] > 0) return true;
        }
        return false;
    }

    /// <summary>Where the first picture is solid: its soft outline grows a little harder under a second layer.</summary>
    static int LargestDifference(SKBitmap a, SKBitmap b)
    {
        ReadOnlySpan<byte> one = a.GetPixelSpan(), other = b.GetPixelSpan();
        var largest = 0;
        // i | 3 is the alpha byte of the pixel that byte i belongs to: bytes 4 to 7 give 7. Both
        // pictures need the same size and byte layout, which holds for a picture and its copy.
        for (var i = 0; i < one.Length; i++)
            if (one[i | 3] == 255) largest = Math.Max(largest, Math.Abs(one[i] - other[i]));
        return largest;
    }
}
