/*
 * Lists the glass backdrops, one per element, and the pictures of three small spirits in the sizes
 * the cards use. Alone turns folder and name into a path, Portrait sets a figure before its
 * backdrop, and Wisp draws the figure itself at whatever size the box allows.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface.Items;

/// <summary>What lies behind the figures of spirit cards, and the little spirits that are given away in combining.</summary>
static class Cards
{
    /// <summary>
    /// The position gives the id, so spirit_1 is none, spirit_2 dark and spirit_3 fire. Reordering
    /// the list would exchange the pictures behind the ids.
    /// </summary>
    static readonly (string Element, Material Body)[] Wisps =
        [("none", Stuff.MoonSteel), ("dark", Element.All[4].Material), ("fire", Material.Crimson)];

    /// <summary>
    /// A spirit yields five pictures: the large figure without a backdrop, its alpha, and three
    /// small ones. The alpha is plain white throughout, so 4 by 4 is enough.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        .. Element.All.Select(element =>
            Alone("BG", $"card_bg_{element.Name}", 384, 512, (canvas, box) => Backdrops.Glass(canvas, box, element.Name))),
        .. Wisps.SelectMany((wisp, index) => (Picture[])
        [
            Alone("Card", $"spirit_{index + 1}", 384, 512, Wisp(wisp.Body)),
            Alone("Card", $"spirit_{index + 1}_Alpha", 4, 4, Bars.Fade(SKColors.White, SKColors.White)),
            .. Small($"spirit_{index + 1}", wisp.Element, Wisp(wisp.Body)),
        ]),
    ];

    static Picture[] Small(string id, string element, Painter figure) =>
    [
        Alone("SmallCard", id, 150, 200, Portrait(element, figure, 1.24f)),
        Alone("Thumbnail", id, 120, 120, Portrait(element, figure, 1.02f)),
        Alone("SupportThumbnail", id, 120, 120, Portrait(element, figure, 1.02f)),
    ];

    /// <summary>
    /// The figure gets a square standing on the lower edge. At 150 by 200 and 1.24 it is 186 wide,
    /// so it reaches 18 beyond each side and starts 14 below the top.
    /// </summary>
    static Painter Portrait(string element, Painter figure, float scale) => (canvas, box) =>
    {
        Backdrops.Glass(canvas, box, element);
        var size = box.Width * scale;
        figure(canvas, SKRect.Create(box.MidX - size / 2, box.Bottom - size, size, size));
    };

    /// <summary>A spirit no larger than a candle flame, with eyes.</summary>
    static Painter Wisp(Material body) => (canvas, box) =>
    {
        // The drawing is laid out on 128 units around its middle; a box of 384 by 512 scales it by
        // 3.
        var size = Math.Min(box.Width, box.Height);
        canvas.At(box.MidX, box.MidY, size / 128, 0, () =>
        {
            // The glow comes first, behind the body, and its radius of 62 nearly fills the 128
            // units.
            canvas.Dot(0, 8, 62, Ink.Around(new(0, 8), 62, body.Glow.Fade(.85f), body.Top.Fade(.35f), body.Top.Fade(0)));
            var flame = Shape.Closed((2, -54, Bend.Sharp), (10, -30), (30, -8), (34, 18), (20, 40), (0, 45), (-20, 40), (-34, 18),
                (-26, -6), (-10, -24));
            var tail = Shape.Closed((22, -30, Bend.Sharp), (30, -14), (26, 0), (18, -8));
            // The tail precedes the flame, which covers the place where they join.
            foreach (var part in new[] { tail, flame })
            {
                canvas.Stroke(part, 5, Palette.DeepNight);
                canvas.Fill(part, Ink.Around(new(-4, 22), 70, SKColors.White, body.Glow, body.Top, body.Middle));
                canvas.EdgeShade(part, body.Bottom.Fade(.6f), 5, -2, -3);
                canvas.EdgeShade(part, SKColors.White.Fade(.9f), 1.4f, 1, 2);
            }
            // Eyes and cheeks are mirrored, but the gleam is shifted left in both eyes, as from
            // one light.
            foreach (var side in new[] { -1, 1 })
            {
                canvas.Fill(Figures.Oval(new(side * 12 - 4.5f, 8, side * 12 + 4.5f, 23)), Palette.DeepNight);
                canvas.Dot(side * 12 - 1.2f, 12, 2.1f, SKColors.White);
                canvas.Fill(Figures.Oval(new(side * 20 - 5, 24, side * 20 + 5, 29)), SKColor.Parse("#FF7A9A").Fade(.6f), 1.4f);
            }
            canvas.Stroke(Shape.Open((-4, 25), (0, 28), (4, 25)), 1.8f, Palette.DeepNight);
            canvas.Fill(Figures.Glint(38, -30, 18, 24), SKColors.White);
            canvas.Fill(Figures.Glint(-40, -8, 12, 16), SKColors.White.Fade(.8f));
        });
    };

    /// <summary>
    /// The name occurs twice, as folder and as file:
    /// Card/Texture/Card/Individually/spirit_1/spirit_1.
    /// </summary>
    static Picture Alone(string folder, string name, float width, float height, Painter paint) =>
        new($"Card/Texture/{folder}/Individually/{name}/{name}", width, height, paint);
}
