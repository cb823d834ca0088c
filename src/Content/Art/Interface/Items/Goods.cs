/*
 * Describes the icons of the bag in four static tables: Items, Materials, Gifts and Proofs. Most
 * entries are a Relic made of outlined pieces, listed from back to front; Graded builds three from
 * one recipe by exchanging the tone, and Thing adds a single one. Both go through Sprite, which
 * derives the atlas from the first word of the name. Entries coloured by element, or drawn by a
 * painter of their own, name their atlas or painter directly.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface.Common;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface.Items;

/// <summary>What lies in the bag: money and orbs, remedies, tickets, materials, presents and proofs.</summary>
static class Goods
{
    /// <summary>
    /// These tones and Grades must stay above the tables: static fields are set from top to bottom,
    /// and the recipes below read them while the tables are being filled.
    /// </summary>
    static readonly Material
        Glass = Tint("#FFFFFF", "#BFD4F0", "#6E86B4"), Cork = Tint("#D8A86C", "#94602E", "#4A2A12"), Paper = Tint("#FFFBEE", "#F0DFB8", "#B8945A"),
        Bone = Tint("#FFFDF2", "#E4D6BC", "#94806A"), Hide = Tint("#C88A54", "#8A4E28", "#3E1E10"), Stone = Tint("#A8A6BC", "#6C6A84", "#34324C"),
        Cream = Tint("#FFFFFF", "#FFF0DC", "#E0B890"), Bough = Tint("#A8744A", "#6A4024", "#341A0E");

    /// <summary>Common, fine and noble: the three tones of everything that comes in grades.</summary>
    static readonly Material[] Grades = [Tint("#B8E0A0", "#6A9E58", "#2E5630"), Material.Azure, Material.Crimson];

    /// <summary>
    /// In a graded recipe the pieces using tone change with the grade, while glass, cork, paper and
    /// fittings stay the same: the three potions differ only in their liquid. The awakening stones
    /// take the first five elements by position, rank 1 being Element.All[0], so at least five must
    /// exist. They name their atlas themselves because AwakeningStone returns a painter, and Sprite
    /// accepts only a Relic.
    /// </summary>
    public static readonly SpriteTable Items = new("Item_01")
    {
        { "item_9900001", 92, Treasures.Orb },
        { "item_9900002", 92, Treasures.Coin },
        { "item_9900003", 92, Treasures.OrbPieces },
        { "item_9900006", 92, Treasures.CrimsonPoint },
        Graded("item_potion", tone => new(
            new(Outline("M38 26H62V40C82 46 92 60 92 74C92 92 76 98 50 98C24 98 8 92 8 74C8 60 18 46 38 40Z"), Glass),
            new(Outline("M14 66C34 56 60 74 86 62C90 84 78 92 50 92C22 92 12 84 14 66Z"), tone),
            new(Outline("M34 20H66V30H34Z"), Material.Amber),
            new(Outline("M40 4H60V20H40Z"), Cork),
            new(Oval(new(22, 52, 34, 68)), Glass))),
        Graded("item_ticket", tone => new(
            new(Outline("M-2 26H102V42C90 42 90 58 102 58V76H-2V58C10 58 10 42 -2 42Z"), tone),
            new(Outline("M12 33H72V69H12Z"), Paper),
            new(Star(42, 51, 17, 7.5f, 5), Material.Amber),
            new(Outline("M78 32H82V40H78ZM78 47H82V55H78ZM78 62H82V70H78Z"), Paper)) { Turn = -12 }),
        Graded("item_book", tone => new(
            new(Outline("M12 6H84V96H18C10 96 8 90 12 84Z"), tone),
            new(Outline("M20 84H84V92H20C14 92 14 84 20 84Z"), Paper),
            new(Diamond(50, 44, 36, 46), Material.Amber),
            new(Diamond(50, 44, 16, 22), tone),
            new(Outline("M12 6H20V84H12Z"), Material.Amber))),
        Graded("item_chest", tone => new(
            new(Outline("M6 46C6 18 20 10 50 10C80 10 94 18 94 46Z"), tone),
            new(Outline("M6 48H94V92H6Z"), Bough),
            new(Outline("M4 44H96V54H4ZM20 12H30V92H20ZM70 12H80V92H70Z"), Material.Amber),
            new(Outline("M40 40H60V66H40Z"), Material.Amber),
            new(Circle(50, 52, 5), Hide))),
        Thing("item_feather", new(new Piece(Outline("M94 2C50 0 20 28 18 66L4 96L12 100L27 74C68 74 98 46 94 2Z"), Bone), new(Outline("M10 98L76 20").Outlined(3), Material.Amber))),
        Thing("item_wing", new(new Piece(Glyphs.Wing, Bone), new(Diamond(22, 78, 22, 26), Material.Crimson)) { Aura = SKColor.Parse("#FFE7A8") }),
        Thing("item_key", new(new Piece(Glyphs.Key, Material.Amber), new(Circle(28, 50, 9), Material.Crimson)) { Turn = -40 }),
        Thing("item_hourglass", new(new Piece(Outline("M18 10H82C82 34 64 40 58 50C64 60 82 66 82 90H18C18 66 36 60 42 50C36 40 18 34 18 10Z"), Glass), new(Outline("M30 26H70C66 36 54 40 50 48C46 40 34 36 30 26ZM50 58C58 70 72 72 74 88H26C28 72 42 70 50 58Z"), Material.Amber), new(Outline("M10 0H90V11H10ZM10 89H90V100H10Z"), Bough))),
        Thing("item_clover", new(new Piece(Glyphs.Clover, Material.Emerald)) { Aura = SKColor.Parse("#B8FFC8") }),
        Enumerable.Range(1, 5).Select(rank => new AtlasSprite("Item_01", $"item_awakening_{rank}", 92, 92, default, AwakeningStone(Element.All[rank - 1].Material))),
    };

    /// <summary>
    /// Crystals come in the colour of their element and show the grade by their number; the other
    /// materials show it by their tone. The ingot gets its solid look from one tone used three
    /// ways: raised by a step on the top face, plain in front, and lowered by a step on the side.
    /// The raw part, such as stone, bough or hide, keeps its colour, so it is the smaller tinted
    /// piece that tells the grades of ore, wood and hide apart.
    /// </summary>
    public static readonly SpriteTable Materials = new("Material_01")
    {
        Element.All.SelectMany(element => Enumerable.Range(1, 3).Select(grade => new AtlasSprite("Material_01", $"material_crystal_{element.Name}_{grade}", 92, 92, default, Crystals(element.Material, grade)))),
        Graded("material_ore", tone => new(new(Outline("M10 62L24 30L52 18L82 30L94 62L78 90L30 94Z"), Stone), new(Outline("M30 50L44 34L54 52L42 66Z"), tone), new(Outline("M60 60L76 48L82 66L68 80Z"), tone), new(Outline("M34 76L46 72L50 84L38 88Z"), tone))),
        Graded("material_ingot", tone => new(new(Outline("M16 62L30 38H92L80 62Z"), tone with { Middle = tone.Top }), new(Outline("M16 62H80L86 90H8Z"), tone), new(Outline("M80 62L92 38L98 66L86 90Z"), tone with { Top = tone.Middle, Middle = tone.Bottom }))),
        Graded("material_wood", tone => new(new(Outline("M0 66L70 26L86 52L16 92Z"), Bough), new(Oval(new(0, 62, 24, 94)), Cork), new(Oval(new(7, 71, 17, 85)), Bough), new(Outline("M50 38C50 12 74 2 92 6C92 26 76 42 50 38Z"), tone))),
        Graded("material_hide", tone => new(new(Outline("M22 8C30 22 70 22 78 8L96 20C86 32 84 42 88 56L98 78L82 90C72 78 62 78 50 96C38 78 28 78 18 90L2 78L12 56C16 42 14 32 4 20Z"), Hide), new(Outline("M34 36C42 42 58 42 66 36C62 50 62 60 66 72C56 66 44 66 34 72C38 60 38 50 34 36Z"), tone))),
        Graded("material_silk", tone => new(new(Outline("M8 30C30 14 60 40 92 18V70C64 92 34 64 8 84Z"), tone), new(Outline("M8 44C30 28 60 54 92 32V40C62 62 34 36 8 52Z"), Material.Amber))),
        Graded("material_fang", tone => new(new(Outline("M22 22C48 30 76 54 90 96C50 84 22 58 12 34Z"), Bone), new(Outline("M2 18L26 4L38 22L14 40Z"), Material.Amber), new(Diamond(20, 22, 16, 18), tone))),
        Graded("material_feather", tone => new(new(Outline("M94 2C50 0 20 28 18 66L4 96L12 100L27 74C68 74 98 46 94 2Z"), tone), new(Outline("M10 98L76 20").Outlined(3), Bone))),
        Graded("material_herb", tone => new(new(Outline("M50 98C48 70 50 50 50 34").Outlined(5), Bough), new(Outline("M50 46C20 46 6 26 6 6C34 6 50 22 50 46Z"), tone), new(Outline("M50 58C80 58 96 40 96 18C68 18 50 34 50 58Z"), tone), new(Outline("M50 82C30 84 16 72 14 56C36 54 48 66 50 82Z"), tone))),
        Graded("material_powder", tone => new(new(Glyphs.Bag, Hide), new(Circle(50, 64, 17), Material.Amber), new(Diamond(50, 64, 18, 22), tone))),
        Graded("material_eye", tone => new(new(Circle(50, 50, 44), Bone), new(Circle(50, 50, 27), tone), new(Oval(new(43, 28, 57, 72)), Hide), new(Circle(38, 36, 7), Glass))),
    };

    /// <summary>
    /// Gifts have no grades, so their names end without a number. The bouquet has its own painter
    /// because its roses are drawn on the canvas and are not pieces of a Relic. The box of
    /// chocolates uses one heart twice, at 1.06 in crimson for the box and at .78 for the filling,
    /// and the letter's flap is paper with a darker middle so that it shows against the sheet.
    /// </summary>
    public static readonly SpriteTable Gifts = new("Gift_01")
    {
        { "gift_bouquet", 92, Bouquet },
        Thing("gift_cake", new(new Piece(Outline("M6 56L58 30L96 48V82L44 100L6 84Z"), Cream), new(Outline("M6 68L44 84L96 64V72L44 92L6 76Z"), Material.Crimson), new(Circle(56, 32, 14), Material.Crimson), new(Outline("M56 18C58 8 66 2 76 4C74 12 66 18 56 18Z"), Material.Emerald))),
        Thing("gift_tea", new(new Piece(Outline("M74 42C104 36 104 76 70 74V64C88 66 88 48 74 52Z"), Cream), new(Outline("M10 36H80C80 68 68 86 45 86C22 86 10 68 10 36Z"), Cream), new(Oval(new(10, 28, 80, 44)), Hide), new(Outline("M0 88H92V96H0Z"), Material.Amber), new(Diamond(45, 62, 20, 24), Material.Crimson))),
        Thing("gift_perfume", new(new Piece(Outline("M50 38L86 56L78 96H22L14 56Z"), Element.All[4].Material), new(Outline("M38 24H62V40H38Z"), Material.Amber), new(Circle(50, 14, 13), Glass), new(Outline("M30 58L50 48V90H34Z"), Glass))),
        Thing("gift_music", new(new Piece(Outline("M6 46H94V92H6Z"), Bough), new(Outline("M4 40H96V50H4ZM4 86H96V94H4Z"), Material.Amber), new(Glyphs.Note.Moved(26, -8, .5f), Material.Amber), new(Diamond(50, 69, 24, 26), Material.Crimson))),
        Thing("gift_choker", new(new Piece(Outline("M4 24C20 50 80 50 96 24V38C80 66 20 66 4 38Z"), Material.Shadow), new(Outline("M50 52L66 74L50 98L34 74Z"), Material.Amber), new(Diamond(50, 75, 18, 26), Material.Crimson))),
        Thing("gift_chocolate", new(new Piece(Glyphs.Heart.Moved(-3, -2, 1.06f), Material.Crimson), new(Glyphs.Heart.Moved(11, 9, .78f), Hide), new(Outline("M2 40H98V50H2Z"), Material.Amber), new(Glyphs.FivePoint.Moved(36, 30, .28f), Material.Amber))),
        Thing("gift_candle", new(new Piece(Outline("M34 40H66V88H34Z"), Cream), new(Outline("M50 2C60 14 64 20 60 30C58 36 42 36 40 30C36 20 46 16 50 2Z"), Material.Amber), new(Outline("M14 84H86L78 98H22Z"), Material.Amber))),
        Thing("gift_letter", new(new Piece(Outline("M2 18H98V86H2Z"), Paper), new(Outline("M2 18L50 58L98 18V26L50 68L2 26Z"), Paper with { Middle = Paper.Bottom }), new(Circle(50, 60, 15), Material.Crimson))),
        Thing("gift_box", new(new Piece(Outline("M10 44H90V96H10Z"), Element.All[4].Material), new(Outline("M4 30H96V48H4Z"), Element.All[4].Material), new(Outline("M42 30H58V96H42Z"), Material.Amber), new(Outline("M50 30C40 0 8 8 22 24C30 32 42 32 50 30C58 32 70 32 78 24C92 8 60 0 50 30").Outlined(8), Material.Amber))),
    };

    /// <summary>
    /// The rosette gains points with the grade, 14, 16 and 18. It is steel at grade 1 and amber
    /// above, and only grade 3 glows. The ribbons come first so that the rosette hides their upper
    /// ends, and the element's glyph lies on top.
    /// </summary>
    public static readonly SpriteTable Proofs = new("Proof_01")
    {
        Element.All.SelectMany(element => Enumerable.Range(1, 3).Select(grade => new AtlasSprite("Proof_01", $"proof_{element.Name}_{grade}", 92, 92, default, new Relic(
            new(Outline("M26 50L10 96L28 90L38 104L50 62L62 104L72 90L90 96L74 50Z"), element.Material),
            new(Star(50, 40, 42, 35, 12 + grade * 2), grade == 1 ? Material.Steel : Material.Amber),
            new(Circle(50, 40, 27), element.Material),
            new(element.Glyph.Moved(32, 22, .36f), Paper)) { Aura = grade == 3 ? element.Material.Glow : null }.Paint))),
    };

    /// <summary>
    /// The recipe runs once per tone, and the position becomes the ending: item_potion gives
    /// item_potion_1, item_potion_2 in azure and item_potion_3 in crimson. A further tone in Grades
    /// would add a sprite to each graded entry.
    /// </summary>
    static IEnumerable<AtlasSprite> Graded(string name, Func<Material, Relic> build) =>
        Grades.Select((tone, index) => Sprite($"{name}_{index + 1}", build(tone)));

    /// <summary>
    /// Wraps the one sprite in a sequence so that it can stand in a table beside the graded
    /// entries.
    /// </summary>
    static IEnumerable<AtlasSprite> Thing(string name, Relic relic) => [Sprite(name, relic)];

    /// <summary>
    /// The atlas comes from what precedes the first underscore: gift_cake gives Gift_01. The prefix
    /// must therefore match the table the entry is written in, and a name without an underscore
    /// throws while the table is being built.
    /// </summary>
    static AtlasSprite Sprite(string name, Relic relic) =>
        new(char.ToUpperInvariant(name[0]) + name[1..name.IndexOf('_')] + "_01", name, 92, 92, default, relic.Paint);

    /// <summary>
    /// The inner hexagon is one step brighter than the outer, with the glow as its top tone, so the
    /// stone seems lit from within. Unlike the crystals, it has an aura at all ranks.
    /// </summary>
    static Painter AwakeningStone(Material tone) => new Relic(
        new(Outline("M50 -2L86 22V74L50 102L14 74V22Z"), tone),
        new(Outline("M50 12L74 30V68L50 86L26 68V30Z"), tone with { Top = tone.Glow, Middle = tone.Top }),
        new(Glyphs.Rays.Moved(26, 25, .48f), Paper)) { Aura = tone.Glow }.Paint;

    /// <summary>
    /// The pieces are put together when the table is filled; what is returned only paints them.
    /// </summary>
    static Painter Crystals(Material tone, int grade)
    {
        // Centred on (0, 0), so that the places below give the middle of a crystal and it turns
        // about itself.
        var shard = Outline("M0 -50L20 -22L14 40L0 50L-14 40L-20 -22Z");
        // Narrower and set to the left, so a rim of the darker shard stays visible on the right.
        var facet = Outline("M0 -46L7 -14L0 46L-12 37L-17 -21Z");
        // Grade 1 keeps the large middle crystal, grade 2 adds the right one and grade 3 the left.
        // Take must come before Reverse, or grade 1 would keep only the small left one. The
        // reversal puts the large crystal last, in front of the others.
        var places = new[] { (50f, 50f, .98f, 0f), (78, 66, .62f, 22), (22, 68, .58f, -24) }.Take(grade).Reverse();
        // The tones move up one step, glow to top and top to middle, for the lit face.
        var pale = tone with { Top = tone.Glow, Middle = tone.Top, Bottom = tone.Middle };
        // A shard is followed directly by its own facet; listing all the facets last would let
        // those of the rear crystals show through the front one.
        return new Relic([.. places.SelectMany(at => new Piece[] { new(shard.Moved(at.Item1, at.Item2, at.Item3, at.Item4), tone), new(facet.Moved(at.Item1, at.Item2, at.Item3, at.Item4), pale) })])
        {
            Aura = grade == 3 ? tone.Glow : null,
        }.Paint;
    }

    /// <summary>
    /// Used directly as a painter by the gift table, with a box of 92 by 92.
    /// </summary>
    static void Bouquet(SKCanvas canvas, SKRect box)
    {
        // Wrapping and band are painted first, so the roses lie over the upper edge of the paper.
        // The roses are placed by plain offsets from the box's corner and do not grow with it. The
        // fourth, the largest at 17, comes last and lies in front.
        new Relic(new Piece(Outline("M14 40L86 40L62 76L72 104H28L38 76Z"), Paper), new(Outline("M32 70C44 78 56 78 68 70L70 80C56 88 44 88 30 80Z"), Material.Crimson)).Paint(canvas, box);
        foreach (var (x, y, size, turn) in new[] { (28f, 34f, 15f, 20f), (64, 34, 15, 80), (46, 20, 15, 130), (46, 42, 17, 50) })
            canvas.Rose(box.Left + x, box.Top + y, size, SKColor.Parse("#D8203E"), turn);
    }

    /// <summary>
    /// Only the three tones are replaced; whatever else a material carries comes from
    /// Material.Glass. The strings are parsed while the static fields are set, so a malformed
    /// colour fails on first use of the class.
    /// </summary>
    static Material Tint(string top, string middle, string bottom) =>
        Material.Glass with { Top = SKColor.Parse(top), Middle = SKColor.Parse(middle), Bottom = SKColor.Parse(bottom) };
}
