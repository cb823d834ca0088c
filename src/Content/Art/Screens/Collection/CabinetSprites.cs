/*
 * Supplies the furniture of the cabinet, the wall behind it and a set of keepsakes. The table and
 * the list of walls hold painters, which run only when a sprite or picture is drawn. Shelf,
 * Cushion and Wall each cover their box from the ground up, so later fills hide parts of earlier
 * ones. The keepsakes are made anew whenever the property is read, each painted by a Relic built
 * from its pieces.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using Velda.Content.Art.Interface.Items;

namespace Velda.Content.Art.Screens;

/// <summary>The cabinet of keepsakes, and those that come after a slayer's first.</summary>
static class CabinetSprites
{
    static readonly SKColor Walnut = SKColor.Parse("#5A3220"), Velvet = SKColor.Parse("#2A1238");

    public static readonly SpriteTable All = new("Cabinet")
    {
        { "shelf", 536, 240, Shelf },
        { "cushion", 124, 40, Cushion },
        { "nameplate", 158, 32, Plates.Parchment() },
    };

    public static readonly IReadOnlyList<Picture> Walls = [Picture.Alone("Textures/BG", "collection_wall", 768, 1280, Wall)];

    /// <summary>
    /// The id becomes part of the sprite's name, as in collection_1101, so changing one renames the
    /// sprite.
    /// </summary>
    public static IEnumerable<AtlasSprite> Keepsakes => new (int Id, Piece[] Pieces)[]
    {
        (1101, Things.HalfBread), (1201, Things.Cloth(Material.Crimson)), (1301, Things.Watch(Stuff.Silver)),
        (1401, Things.Tag(Stuff.Iron, Glyphs.Question)), (1501, Things.Mug(Stuff.Honey)), (1601, Things.Bell(Material.Amber)),
        (1102, Things.Cup(Material.Crimson, Stuff.White)), (1202, Things.Bookmark(Material.Rose, Glyphs.Clover, Material.Crimson)),
    }.Select(keepsake => new AtlasSprite("Collection_02", $"collection_{keepsake.Id}", 92, 92, default, new Relic(keepsake.Pieces).Paint));

    /// <summary>A velvet niche with three arches, between posts and above a board.</summary>
    static void Shelf(SKCanvas canvas, SKRect box)
    {
        var niche = new SKRect(box.Left + 14, box.Top, box.Right - 14, box.Bottom - 42);
        // Fills the whole box, but the niche and the board cover all except 14 at either side. The
        // gradient therefore packs its light and dark into the outer 3 percent, about 16 of 536.
        canvas.Fill(box, Ink.Across(box, (0, Walnut.Darken(.4f)), (.015f, Walnut.Lighten(.15f)), (.03f, Walnut.Darken(.5f)),
            (.97f, Walnut.Darken(.5f)), (.985f, Walnut.Lighten(.15f)), (1, Walnut.Darken(.4f))));
        canvas.Fill(niche, Ink.Down(niche, Velvet.Darken(.55f), Velvet, Velvet.Lighten(.1f)));
        for (var place = -1; place <= 1; place++)
        {
            // Arches are 144 wide and 166 apart, which leaves gaps of 22. The outer ones end 238
            // from the middle, 16 short of the niche's side.
            var arch = Figures.Lancet(new(box.MidX + place * 166 - 72, niche.Top + 26, box.MidX + place * 166 + 72, niche.Bottom));
            canvas.Fill(arch, Ink.Down(niche, Palette.Violet.Fade(.2f), Palette.Violet.Fade(.7f)));
            canvas.Stroke(arch, 1.2f, Palette.Gold.Fade(.45f));
        }
        canvas.EdgeShade(Figures.Box(niche), Palette.DeepNight.Fade(.9f), 9, 0, 5);

        var board = new SKRect(box.Left, niche.Bottom, box.Right, box.Bottom);
        canvas.Fill(board, Ink.Down(board, (0, Walnut.Lighten(.3f)), (.1f, Walnut), (.8f, Walnut.Darken(.3f)), (1, Walnut.Darken(.65f))));
        foreach (var y in new[] { board.Top + 1, board.Bottom - 3 })
            canvas.Line(board.Left, y, board.Right, y, 1.2f, Palette.Gold.Fade(.8f));
    }

    static void Cushion(SKCanvas canvas, SKRect box)
    {
        // The inset leaves room for the shadow and for the gems, whose middles lie on the two ends
        // of the cushion.
        var body = Figures.Box(box.Inset(8, 7), 13);
        canvas.Shadow(body, 2, 3, Palette.DeepNight);
        canvas.Fill(body, Ink.Down(box, Palette.Crimson.Lighten(.2f), Palette.Crimson, Palette.Wine.Darken(.3f)));
        canvas.EdgeShade(body, Palette.DeepNight.Fade(.6f), 4);
        canvas.Line(box.Left + 10, box.MidY + 3, box.Right - 10, box.MidY + 3, 1.4f, Palette.Gold);
        foreach (var x in new[] { box.Left + 8, box.Right - 8 }) Plates.Gem(canvas, x, box.MidY + 4, 7, Material.Amber);
    }

    /// <summary>Dark damask.</summary>
    static void Wall(SKCanvas canvas, SKRect box)
    {
        canvas.Fill(box, Ink.Down(box, Palette.Night, Palette.Wine.Darken(.45f), Palette.Night));
        // Every other row starts 32 further right, half the step of 64, so the glints stand in a
        // diamond pattern. Both loops include the far edge, where a glint may be cut in half.
        for (var row = 0; row * 48 <= box.Height; row++)
            for (var x = box.Left + row % 2 * 32; x <= box.Right; x += 64)
                canvas.Fill(Figures.Glint(x, box.Top + row * 48, 34, 52), Palette.Gold.Fade(.1f));
    }
}
