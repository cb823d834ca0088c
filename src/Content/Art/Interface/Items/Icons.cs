/*
 * Builds the sprite lists for the bag: All fills the atlas "Item_01" with items, materials and
 * gifts, and Keepsakes yields the sprites of "Collection_01". An entry joins a name and the Size
 * to a Painter, which is either a Relic's Paint over pieces from Things or a method that lays orbs
 * and roses along with such pieces. Item and Sprite make the entries for pieces, while painters
 * such as Orbs and Bouquet are entered directly. The painters are only handed over here; drawing
 * waits until one is called with a canvas and a box.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Interface.Items.Stuff;

namespace Velda.Content.Art.Interface.Items;

/// <summary>The icons of everything in the bag.</summary>
static class Icons
{
    /// <summary>
    /// Width and height of an icon. A Relic scales itself to its box, but the offsets in Orbs,
    /// FullChest and Bouquet are plain numbers for a square of 92, so another size would leave orbs
    /// and roses misplaced.
    /// </summary>
    const float Size = 92;
    static readonly Material Gold = Material.Amber, Red = Material.Crimson, Green = Material.Emerald, Blue = Material.Azure;
    /// <summary>
    /// Given as an aura, these become a glow behind the thing and two glints over it; an entry
    /// without an aura gets neither.
    /// </summary>
    static readonly SKColor Moonshine = SKColor.Parse("#A8CCFF"), Sunshine = SKColor.Parse("#FFDC90"), Ember = SKColor.Parse("#FF7A8A");

    /// <summary>
    /// Static fields are set in the order they are written, so this table has to stay below the
    /// materials and colours it uses, or it would be built from their default values. The run over
    /// the elements gives 5 × 3 = 15 icons; its third one is a finished painter and not pieces, so
    /// it cannot go through Sprite.
    /// </summary>
    public static readonly SpriteTable All = new("Item_01")
    {
        { "item_9900001", Size, Treasures.Orb },
        { "item_9900002", Size, Treasures.Coin },
        { "item_9900003", Size, Treasures.OrbPieces },
        { "item_9900006", Size, Treasures.CrimsonPoint },

        // Orbs as the shop packs them
        { "item_orbs_1", Size, Orbs((46, 50, 62)) },
        { "item_orbs_2", Size, Orbs((30, 56, 50), (62, 58, 50)) },
        { "item_orbs_3", Size, Orbs((46, 30, 46), (26, 62, 46), (66, 62, 46)) },
        { "item_orbs_4", Size, Orbs((33, 34, 38), (60, 34, 38), (20, 64, 38), (46, 64, 38), (73, 64, 38)) },
        { "item_orbs_5", Size, Orbs((46, 17, 32), (32, 41, 34), (60, 41, 34), (18, 68, 36), (46, 68, 36), (74, 68, 36)) },
        { "item_orbs_6", Size, FullChest },

        // For the player and the slayers
        Item("item_moon_drop", Things.Drop(Blue)), Item("item_moon_elixir", Things.Potion(Blue), Moonshine),
        Item("item_spirit_box", Things.Chest(Element.All[4].Material)), Item("item_wardrobe", Things.Chest(Leather)),
        Item("item_bandage", Things.BandageRoll), Item("item_bitter_brew", Things.Cup(Green, Wood)),

        // For races
        Item("item_red_berry", Things.Berries(Red)), Item("item_golden_berry", Things.Berries(Honey), Sunshine),
        Item("item_fire_bottle", Things.FireBottle), Item("item_swift_feather", Things.Feather(Green, Gold), SKColor.Parse("#A8FFD0")),
        { "item_bouquet", Size, Bouquet(SKColor.Parse("#F07AA0")) },
        { "item_dawn_bouquet", Size, Bouquet(SKColor.Parse("#FFB840")) },
        Item("item_war_horn", Things.Horn), Item("item_guard_bell", Things.Bell(Silver)), Item("item_shadow_net", Things.Net),

        // Tickets
        Item("item_talisman", Things.Talisman(Blue)), Item("item_crimson_talisman", Things.Talisman(Red), Ember),
        Item("item_invitation", Things.Letter(Red)), Item("item_courier_tag", Things.Tag(Wood, Glyphs.Compass)),
        Item("item_judgment_wing", Things.Wing, Sunshine), Item("item_bookmark", Things.Bookmark(Red, Glyphs.Book, Leather)),
        Item("item_ticket_rest", Things.Ticket(Green, Glyphs.Leaf, Green)),
        Item("item_ticket_feast", Things.Ticket(Honey, Glyphs.Potion, Leather)),
        Item("item_ticket_camp", Things.Ticket(Red, Glyphs.Flame, Red)),
        Item("item_ticket_judgment", Things.Ticket(Element.All[4].Material, Glyphs.Goblet, Night), SKColor.Parse("#C89AFF")),

        // Proofs
        Item("proof_spirit", Things.Medal(Glyphs.Rays, Element.All[4].Material, Gold), Sunshine),
        Item("proof_watch", Things.Medal(Glyphs.Moon, Blue, Silver)), Item("proof_rose", Things.Medal(Glyphs.Heart, Red, Gold)),

        // Materials for equipment
        Item("material_scrap", Things.Scrap), Item("material_silver", Things.Ingot(Silver)),
        Item("material_moonsteel", Things.Ingot(MoonSteel), Moonshine), Item("material_crimsonsteel", Things.Ingot(Red), Ember),
        Item("material_pelt", Things.Pelt), Item("material_nightcloth", Things.Cloth(Night)), Item("material_scale", Things.Scale(Green)),
        Item("material_silk", Things.Cloth(White), Moonshine),
        Item("material_pebble", Things.Pebble), Item("material_tearstone", Things.Drop(MoonSteel)),
        Item("material_star", Things.StarPiece, Sunshine),
        { "material_queen_orb", Size, Treasures.Globe(Element.All[4].Material) },

        // Materials for awakening: a spark, a crystal and an orb of each attribute
        Element.All.Take(5).SelectMany(element => new[]
        {
            Sprite($"material_{element.Name}_1", Things.Crystals(element.Material, 1)),
            Sprite($"material_{element.Name}_2", Things.Crystals(element.Material, 3)),
            new AtlasSprite("Item_01", $"material_{element.Name}_3", Size, Size, default, Treasures.Globe(element.Material)),
        }),
        Item("material_voice_1", VoiceQuartz(White)), Item("material_voice_2", VoiceQuartz(Silver), Moonshine),
        Item("material_voice_3", VoiceQuartz(Honey), Sunshine),

        // Presents: things
        Item("gift_pressed_flower", Things.Bookmark(Green, Glyphs.Clover, Red)), Item("gift_watch", Things.Watch(Silver)),
        Item("gift_poems", Things.Book(Hide)), Item("gift_glove", Things.Glove), Item("gift_starsand", Things.SandBottle),
        Item("gift_old_key", Things.Key(Rust), turn: -40),
        Item("gift_rosewater", Things.Perfume(Material.Rose)), Item("gift_incense", Things.Incense), Item("gift_bear", Things.Bear),
        Item("gift_moonring", Armoury.Ring(MoonSteel, 1)), Item("gift_obsidian", Armoury.Pendant(Obsidian, 2)),

        // Presents: food
        Item("gift_bread", Things.Bread), Item("gift_apple", Things.Apple), Item("gift_tea", Things.Tin(Red)),
        Item("gift_meat", Things.Meat), Item("gift_mead", Things.Mug(Honey)), Item("gift_soup", Things.Bowl(Honey)),
        Item("gift_fish", Things.Fish), Item("gift_coffee", Things.Cup(Leather, White)),
        { "gift_rose_candy", Size, (canvas, box) => canvas.Rose(box.MidX, box.MidY, Size * .3f, SKColor.Parse("#FF9ABC")) },
        Item("gift_chocolate", Things.Chocolate),

        // Presents: a birthday parcel for every slayer
        Enumerable.Range(1, 24).Select(slayer => Sprite($"gift_birthday_{slayer}", Present(slayer))),
    };

    /// <summary>What each slayer holds dear.</summary>
    public static IEnumerable<AtlasSprite> Keepsakes => new Painter[]
    {
        Of(Things.Whistle), RosePin, Of(Things.Lantern), Of(Things.Key(Gold)), Of(Things.Flute), Of(Things.Doll), Of(Things.Hinge),
        Of(Things.Chart),
        Of(Things.Padlock(Silver)), Of(Things.Strings), Of(Things.Button), Of(Things.Mallet), Of(Things.Nail), Of(Things.Shard),
        Of(Things.Hoop), Of(Things.Stump),
        Of(Things.Ship), Of(Things.Rocket), Of(Things.Feather(White, Silver)), Of(Things.Tray), Of(Things.Vial(Green)),
        Of(Things.Letter(Red)), Of(Things.Tag(Night, Glyphs.FivePoint)), Of(Things.Arrow),
    }.Select((paint, index) => new AtlasSprite("Collection_01", $"collection_{1001 + index}", Size, Size, default, paint));

    /// <summary>
    /// Paints without aura or turn. In Keepsakes the place in the list sets the name, 1001 plus an
    /// index from 0: RosePin, the second, becomes collection_1002, and a painter put in the middle
    /// renames those after it.
    /// </summary>
    static Painter Of(Piece[] pieces) => new Relic(pieces).Paint;

    static void RosePin(SKCanvas canvas, SKRect box)
    {
        new Relic(new Piece(Figures.Outline("M4 100L56 44").Outlined(5), Gold)).Paint(canvas, box);
        // Drawn after the pin to hide its upper end. In a box of 92 that end, (56, 44), falls at
        // about 50.5 across and 41.5 down, close to the rose at 51.5 and 38.6.
        canvas.Rose(box.Left + Size * .56f, box.Top + Size * .42f, Size * .33f, SKColor.Parse("#D0183C"));
    }

    /// <summary>
    /// Middles and sizes are in points from the upper left of the box, and later orbs cover earlier
    /// ones. For item_orbs_2 the first spans 5 to 55 and the second 37 to 87, so the second is in
    /// front where they meet.
    /// </summary>
    static Painter Orbs(params (float X, float Y, float Size)[] orbs) => (canvas, box) =>
    {
        foreach (var (x, y, size) in orbs)
            Treasures.Orb(canvas, SKRect.Create(box.Left + x - size / 2, box.Top + y - size / 2, size, size));
    };

    /// <summary>More orbs than the chest can hold.</summary>
    static void FullChest(SKCanvas canvas, SKRect box)
    {
        // Back to front: lid, orbs, front of the chest. The two relics find their scale separately
        // and match only while no part lies more than 58 from the middle, as 58 + 4 is the usual
        // reach of 62; the lid's top at -4 makes 54.
        new Relic(new Piece(Figures.Outline("M8 34C4 4 20 -4 50 -4C80 -4 96 4 92 34Z"), Red), new(Figures.Outline("M4 30H96V38H4Z"), Gold))
            .Paint(canvas, box);
        // The front's upper edge, 52 in the square, falls about 47.5 down in the box. The two orbs
        // centred on 44 reach down to 57, so the front hides their lower part and they seem to lie
        // inside.
        Orbs((24, 38, 26), (46, 30, 30), (68, 38, 26), (35, 44, 26), (57, 44, 26))(canvas, box);
        new Relic(new Piece(Figures.Outline("M6 56H94V98H6Z"), Wood),
            new(Figures.Outline("M4 52H96V62H4ZM20 56H30V98H20ZM70 56H80V98H70Z"), Gold),
            new(Figures.Diamond(50, 72, 20, 24), Red)).Paint(canvas, box);
    }

    /// <summary>No two slayers get the same colour, and neighbours not even the same shape.</summary>
    static Piece[] Present(int slayer)
    {
        // Steps of 137.5 degrees spread the hues: slayers 1, 2 and 3 get 137.5, 275 and 52.5. The
        // closest pairs among the 24 are 21 numbers apart, such as 1 and 22, with 7.5 degrees
        // between them.
        var (paper, ribbon) = (Dyed(slayer * 137.5f % 360), slayer % 2 == 0 ? Gold : Silver);
        return (slayer % 3) switch
        {
            0 =>
            Things.Pouch(paper, ribbon),
            1 => Things.Parcel(paper, ribbon),
            _ => Things.HatBox(paper, ribbon)
        };
    }

    /// <summary>
    /// A sequence of one, so that a single icon enters the table in the same way as the generated
    /// runs.
    /// </summary>
    static IEnumerable<AtlasSprite> Item(string name, Piece[] pieces, SKColor? aura = null, float turn = 0) =>
        [Sprite(name, pieces, aura, turn)];

    /// <summary>
    /// The Relic is built now and its Paint kept for later. A turn other than 0 fixes its reach at
    /// 62, so turned pieces are not shrunk to fit.
    /// </summary>
    static AtlasSprite Sprite(string name, Piece[] pieces, SKColor? aura = null, float turn = 0) =>
        new("Item_01", name, Size, Size, default, new Relic(pieces) { Aura = aura, Turn = turn }.Paint);

    /// <summary>
    /// Crystals puts its big middle crystal last, and the note follows it, so the sign lies on that
    /// one.
    /// </summary>
    static Piece[] VoiceQuartz(Material tone) => [.. Things.Crystals(tone, 3), new(Glyphs.Note.Moved(32, 34, .36f), Night)];

    static Painter Bouquet(SKColor flowers) => (canvas, box) =>
    {
        new Relic(new Piece(Figures.Outline("M14 40L86 40L62 76L72 104H28L38 76Z"), Paper),
            new(Figures.Outline("M32 70C44 78 56 78 68 70L70 80C56 88 44 88 30 80Z"), Red)).Paint(canvas, box);
        // The suffixes in the first tuple make the whole array float. The roses come after the
        // wrapper, whose upper edge falls about 38.6 down in the box, and the last and largest
        // ends up in front.
        foreach (var (x, y, size, turn) in new[] { (28f, 34f, 15f, 20f), (64, 34, 15, 80), (46, 20, 15, 130), (46, 42, 17, 50) })
            canvas.Rose(box.Left + x, box.Top + y, size, flowers, turn);
    };
}
