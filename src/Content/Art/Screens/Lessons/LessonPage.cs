using System.Globalization;
using SkiaSharp;
using Velda.Content.Art.Characters;

namespace Velda.Content.Art.Screens.Lessons;

/// <summary>A row of content/lessons/Lessons.csv. Places are units of the screen, from its upper left corner.</summary>
/// <param name="Crops">Pieces of the screen; the photograph has them one below the other, each as wide as itself.</param>
/// <param name="Arrows">Each from its left top to its right bottom, wherever these lie.</param>
sealed record LessonPage(
    string Name, string Walk, string Stop, SKRect[] Crops, SKRect[] Rings, SKRect[] Arrows, string Heading, string Caption)
{
    public static readonly SKSize PhotoSize = new(456, 396);

    public static IEnumerable<LessonPage> All => TableRows.Of("Lessons").Select(row => new LessonPage(
        row["picture"], row["walk"], row["stop"], Boxes(row["crop"]), Boxes(row["rings"]), Boxes(row["arrows"]),
        row["heading"], row["caption"]));

    /// <summary>Each crop with its place in the photograph.</summary>
    public IEnumerable<(SKRect Crop, SKRect Place)> Strips
    {
        get
        {
            var top = 0f;
            foreach (var crop in Crops)
            {
                var place = SKRect.Create(0, top, PhotoSize.Width, crop.Height * PhotoSize.Width / crop.Width);
                yield return (crop, place);
                top = place.Bottom;
            }
            if (Math.Abs(top - PhotoSize.Height) > 1) throw new FormatException($"the crops of {Name} are not 576 : 500 together");
        }
    }

    /// <summary>Where a point of the screen is in the photograph.</summary>
    public SKPoint Find(float x, float y)
    {
        var (crop, place) = Strips.FirstOrDefault(strip => strip.Crop.Contains(x, y));
        if (crop.IsEmpty) throw new FormatException($"a mark of {Name} lies outside its crops, at {x} {y}");
        var scale = place.Width / crop.Width;
        return new((x - crop.Left) * scale, place.Top + (y - crop.Top) * scale);
    }

    static SKRect[] Boxes(string cell) =>
    [
        .. from box in cell.Split('/', StringSplitOptions.RemoveEmptyEntries)
           let edges = Array.ConvertAll(box.Split(' '), edge => float.Parse(edge, CultureInfo.InvariantCulture))
           select new SKRect(edges[0], edges[1], edges[2], edges[3]),
    ];
}
