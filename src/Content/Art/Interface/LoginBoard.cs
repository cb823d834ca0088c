/*
 * Paints the layers of the login bonus card, each into a box chosen by the caller. Board does the
 * most: it lays window, parchment and halo, then asks CellPlace for the rectangle of each day and
 * has Cell paint it. The cells stay empty, without day numbers or rewards. Veil, Heading and Seal
 * stand apart from Board and share no state with it.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>The stamp card of the login bonus: ground, heading, board and the seal that is pressed on it.</summary>
public static class LoginBoard
{
    /// <summary>Dims the hall behind the card, with petals in the air.</summary>
    public static void Veil(SKCanvas canvas, SKRect box)
    {
        // Dims first, so that the petals keep their full colour.
        canvas.Fill(box, Palette.DeepNight.Fade(.58f));
        canvas.PetalWind(box, 40, SKColor.Parse("#C8183A"), 21);
    }

    public static void Heading(SKCanvas canvas, SKRect box)
    {
        canvas.RoseHalo(box.MidX, box.MidY + 30, 120, Palette.Gold, .55f, 12);
        Bars.Ribbon(SKColor.Parse("#8E0E2A"), .96f)(canvas, new(box.Left, box.MidY - 34, box.Right, box.MidY + 34));
        canvas.GoldLabel("ログインボーナス", box.MidX, box.MidY + 17, 47, Weight.Black, spacing: 2);
        // The side mirrors the positions, while the separate turns keep left and right from being
        // exact mirror images. Offsets are fixed units from the middle and do not shrink with a
        // narrow box.
        foreach (var (side, turn) in new[] { (-1, 20f), (1, 140f) })
        {
            canvas.Rose(box.MidX + side * 236, box.MidY + 26, 25, SKColor.Parse("#D0183C"), turn);
            canvas.Rose(box.MidX + side * 262, box.MidY + 4, 16, SKColor.Parse("#B8143A"), turn + 60);
        }
    }

    /// <summary>A sheet of parchment in a heavy frame, with places for seven days.</summary>
    public static void Board(SKCanvas canvas, SKRect box)
    {
        Plates.Window(canvas, box);
        var sheet = box.Inset(22, 22);
        Plates.Parchment()(canvas, sheet);
        canvas.RoseHalo(sheet.MidX, sheet.MidY, sheet.Height * .42f, SKColor.Parse("#B08A4A"), .28f, 12, 1.4f);
        // Days count from 0, so day 6 is the seventh and gets the grand cell.
        for (var day = 0; day < 7; day++)
            Cell(canvas, CellPlace(sheet, day), day == 6);
    }

    /// <summary>A seal of red wax with a crown.</summary>
    public static void Seal(SKCanvas canvas, SKRect box)
    {
        var (x, y, radius) = (box.MidX, box.MidY, box.Width * .4f);
        var wax = Figures.Build(path =>
        {
            // Steps of 5 degrees make 72 sides, and the last point falls on the first. The noise
            // is read along a circle, so it too returns to its start and the rim closes without a
            // jump. Noise values of 0, .5 and 1 give a reach of .85, .98 and 1.11 times the
            // radius.
            for (var i = 0; i <= 72; i++)
            {
                var angle = i * MathF.PI / 36;
                var reach = radius * (.98f
                    + .13f * (Noise.Cloud(3 + 1.6f * MathF.Cos(angle), 7 + 1.6f * MathF.Sin(angle), 3, 5) - .5f) * 2);
                var point = new SKPoint(x + reach * MathF.Cos(angle), y + reach * MathF.Sin(angle));
                if (i == 0) path.MoveTo(point); else path.LineTo(point);
            }
            path.Close();
        });
        canvas.Shadow(wax, radius * .06f, radius * .06f, Palette.DeepNight.Fade(.7f));
        canvas.Fill(wax, Ink.Around(new(x - radius * .3f, y - radius * .4f), radius * 1.7f, SKColor.Parse("#F04A62"), Palette.Crimson,
            SKColor.Parse("#5E0719")));
        canvas.EdgeShade(wax, SKColor.Parse("#4A0412").Fade(.8f), radius * .06f, -radius * .02f, -radius * .04f);
        canvas.EdgeShade(wax, SKColor.Parse("#FFB0B8").Fade(.8f), radius * .025f, radius * .015f, radius * .025f);
        var pressed = Circle(x, y, radius * .72f);
        // Dark above and light below, the reverse of the crown's shading, makes the disc look
        // sunken and the crown raised.
        canvas.Fill(pressed, Ink.Down(pressed.Bounds, SKColor.Parse("#8E0C24"), SKColor.Parse("#C81C3C")));
        canvas.EdgeShade(pressed, SKColor.Parse("#3E0410").Fade(.9f), radius * .05f, 0, radius * .05f);
        var crown = Emblems.Fit(Glyphs.Crown, SKRect.Create(x - radius, y - radius, radius * 2, radius * 2), .26f);
        // A dark copy set slightly lower has to come before the crown to show as its shadow.
        canvas.Fill(crown.Moved(0, radius * .03f), SKColor.Parse("#4A0412").Fade(.8f), radius * .02f);
        canvas.Fill(crown, Ink.Down(crown.Bounds, SKColor.Parse("#FF8E9C"), SKColor.Parse("#D42A48")));
    }

    /// <summary>Where the cell of a day lies on the sheet: three above, three in the middle, the seventh wide below.</summary>
    static SKRect CellPlace(SKRect sheet, int day)
    {
        const float gap = 12;
        // Four gaps and 12 more units are taken off before dividing by three, which leaves 18
        // units free on every side. A sheet of 600 by 420 gives cells of 180 by 120: day 4 starts
        // at 210, 150, and day 6 at 18, 282 with a width of 564. Days beyond 6 would fall on or
        // below the wide cell.
        var (width, height) = ((sheet.Width - gap * 4 - 12) / 3, (sheet.Height - gap * 4 - 12) / 3);
        var (left, top) = (sheet.Left + 6 + gap, sheet.Top + 6 + gap);
        return day == 6
            ? SKRect.Create(left, top + 2 * (height + gap), width * 3 + gap * 2, height)
            : SKRect.Create(left + day % 3 * (width + gap), top + day / 3 * (height + gap), width, height);
    }

    static void Cell(SKCanvas canvas, SKRect cell, bool grand)
    {
        var shape = Notched(cell, 8);
        canvas.Fill(shape, Ink.Down(cell, grand ? SKColor.Parse("#FFE9B0") : SKColor.Parse("#FFFAEE"), grand ? SKColor.Parse("#EBB85C")
            : SKColor.Parse("#E6D4AE")));
        canvas.EdgeShade(shape, SKColor.Parse("#7A4E1C").Fade(.5f), 4, 0, 1);
        canvas.Stroke(shape, 1.6f, Ink.Gilt(cell));
        if (grand)
            canvas.RoseHalo(cell.MidX, cell.MidY, cell.Height * .46f, SKColor.Parse("#A86C1C"), .5f, 12);
    }
}
