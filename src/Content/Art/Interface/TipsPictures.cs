/*
 * Makes one picture for each row of a table of places, guests and signs. The place is painted
 * first, the guest and sign go over it, and the frame comes last so that it lies on top. Guest and
 * sign swap sides from one picture to the next. Reading All only sets the pictures up; nothing is
 * drawn until a painter is called.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>The small pictures beside the tips of the loading screen: somebody at a place, and a sign of what it is about.</summary>
static class TipsPictures
{
    const float SignSize = 128;

    /// <summary>
    /// Order counts: the first row becomes tips_1, and a row put in between renumbers the later
    /// ones and flips their sides. Guest is an index into Guests.Ids.
    /// </summary>
    static readonly (Painter Place, int Guest, Painter? Sign)[] Subjects =
    [
        (Scenery.Moonlit, 0, null),
        (Scenery.Room, 1, Emblems.Cast(Glyphs.Flame, Element.All[0].Material)),
        (Scenery.NightTemple, 10, Emblems.Cast(Glyphs.Crystal, Material.Azure)),
        (Scenery.Road("forest"), 5, Circle([.. Element.All.Take(5).Select(static one => Emblems.Medal(one.Glyph, one.Material, .24f))])),
        (Scenery.Council, 3, Emblems.Cast(Glyphs.Shield, Material.Azure)),
        (Scenery.Home, 2, Emblems.Cast(Glyphs.Gift, Material.Crimson)),
        (Scenery.Road("town"), 4, Emblems.Cast(Glyphs.CrossedSwords, Material.Amber)),
        (Scenery.Road("ruin"), 7, Emblems.Cast(Glyphs.Sword, Material.Steel, degrees: 42)),
        (Scenery.Road("castle"), 8, Emblems.Cast(Glyphs.People, Material.Amber)),
        (Scenery.Room, 11, Emblems.Cast(Glyphs.Potion, Material.Emerald)),
        (Scenery.Road("forest"), 12, Emblems.Cast(Glyphs.Compass, Material.Amber)),
        (Scenery.Workshop, 14, Emblems.Cast(Glyphs.Anvil, Material.Steel)),
    ];

    public static IEnumerable<Picture> All => Subjects.Select((subject, index) =>
        new Picture($"Textures/Tips/Individually/tips_{index + 1}/tips_{index + 1}", 400, 260, (canvas, box) =>
        {
            var isLeft = index % 2 == 0;
            Show(canvas, box, subject.Place);
            canvas.Half(Guests.Ids[subject.Guest], isLeft ? box.Left + 132 : box.Right - 132, box.Top + 104, 440);
            // In a box from 0 to 400, even rows put the guest at 132 and the sign's middle at 296;
            // odd rows mirror this to 268 and 104.
            var middle = isLeft ? box.Right - 104 : box.Left + 104;
            subject.Sign?.Invoke(canvas, SKRect.Create(middle - SignSize / 2, box.MidY - SignSize / 2, SignSize, SignSize));
            Plates.PictureFrame(canvas, box);
        }));

    /// <summary>The middle of a picture that is as large as the screen, a little darker than whoever stands before it.</summary>
    static void Show(SKCanvas canvas, SKRect box, Painter place) => canvas.Inside(Figures.Box(box), () =>
    {
        // At a width of 400 the scale is .69, so a box 260 high shows about rows 283 to 657 of the
        // 1024.
        var scale = box.Width / 576;
        canvas.At(box.Left, box.MidY - 470 * scale, scale, 0, () => place(canvas, SKRect.Create(576, 1024)));
        canvas.Fill(box, Palette.DeepNight.Fade(.25f));
    });

    static Painter Circle(Painter[] signs) => (canvas, box) =>
    {
        foreach (var (index, sign) in signs.Index())
        {
            // Taking off 90 degrees puts the first sign at the top; five signs then follow
            // clockwise, 72 degrees apart.
            var (sin, cos) = MathF.SinCos((index * 360f / signs.Length - 90) * MathF.PI / 180);
            sign(canvas, SKRect.Create(box.MidX + 62 * cos - 28, box.MidY + 62 * sin - 28, 56, 56));
        }
    };
}
