/*
 * Describes things as arrays of pieces, which a Relic paints in order, so a later piece covers an
 * earlier one and the sequence in an array is part of the drawing. Open lines such as stems and
 * cords go through Outlined to become shapes that can be filled. Signs from Glyphs are placed with
 * Moved, whose offset is the wanted middle less 50 times the scale. Coordinates may leave the
 * square a little, but a part more than 58 from its middle makes an unturned Relic shrink the
 * whole thing. The members build new pieces whenever they are used.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;
using static Velda.Content.Art.Interface.Items.Stuff;

namespace Velda.Content.Art.Interface.Items;

/// <summary>The shapes of things that can be owned, each in a square of 100. What they are made of is up to the caller.</summary>
static class Things
{
    /// <summary>
    /// Fittings such as bands, collars and clasps use this directly, so callers cannot change them.
    /// </summary>
    static readonly Material Gold = Material.Amber;

    // Remedies, food and drink
    public static Piece[] Drop(Material water) => [new(Outline("M50 2C62 26 84 44 84 66C84 85 68 98 50 98C32 98 16 85 16 66" +
        "C16 44 38 26 50 2Z"), water), new(Oval(new(28, 54, 42, 78)), White)];

    /// <summary>
    /// The liquid lies inside the glass, then the collar covers the neck where the cork meets it.
    /// The last oval is a highlight and has to stay on top of the liquid.
    /// </summary>
    public static Piece[] Potion(Material liquid) =>
    [
        new(Outline("M38 26H62V40C82 46 92 60 92 74C92 92 76 98 50 98C24 98 8 92 8 74C8 60 18 46 38 40Z"), Glass),
        new(Outline("M14 66C34 56 60 74 86 62C90 84 78 92 50 92C22 92 12 84 14 66Z"), liquid),
        new(Outline("M34 20H66V30H34Z"), Gold), new(Outline("M40 4H60V20H40Z"), Cork), new(Oval(new(22, 52, 34, 68)), Glass),
    ];

    /// <summary>
    /// The gold band comes last because it hides the seam at 22, where cork and glass meet.
    /// FireBottle builds on these pieces.
    /// </summary>
    public static Piece[] Vial(Material liquid) =>
    [
        new(Outline("M34 22H66V90C66 100 34 100 34 90Z"), Glass), new(Outline("M38 48H62V88C62 94 38 94 38 88Z"), liquid),
        new(Outline("M38 2H62V22H38Z"), Cork), new(Outline("M30 18H70V27H30Z"), Gold),
    ];

    /// <summary>
    /// The loose end is drawn first so that the roll covers where it begins. Circles of 42, 30, 18
    /// and 6 in turning materials make the windings.
    /// </summary>
    public static Piece[] BandageRoll =>
    [
        new(Outline("M50 70L98 76V92L44 92Z"), White), new(Circle(42, 50, 42), White), new(Circle(42, 50, 30), Paper),
        new(Circle(42, 50, 18), White), new(Circle(42, 50, 6), Paper),
        new(Outline("M60 77H84V81H60ZM70 72H75V88H70Z"), Material.Crimson),
    ];

    /// <summary>
    /// The handle comes before the bowl, which covers its joints. The drink's oval runs from 28 to
    /// 44, centred on the bowl's flat upper edge at 36, and so turns that edge into an opening.
    /// </summary>
    public static Piece[] Cup(Material drink, Material cup) =>
    [
        new(Outline("M74 42C104 36 104 76 70 74V64C88 66 88 48 74 52Z"), cup),
        new(Outline("M10 36H80C80 68 68 86 45 86C22 86 10 68 10 36Z"), cup),
        new(Oval(new(10, 28, 80, 44)), drink), new(Outline("M0 88H92V96H0Z"), Gold), new(Diamond(45, 62, 20, 24), Material.Crimson),
    ];

    /// <summary>
    /// The handle's outline goes back along its inner side, which leaves the gap for the hand. The
    /// last piece is the foam, in the drink's material, and spills over the rim.
    /// </summary>
    public static Piece[] Mug(Material drink) =>
    [
        new(Outline("M74 36H90C98 36 98 78 90 80H74V68H84V48H74Z"), Wood), new(Outline("M14 26H76L72 96H18Z"), Wood),
        new(Outline("M12 40H78V50H12ZM16 78H74V88H16Z"), Gold),
        new(Outline("M10 26C8 12 22 8 28 14C32 2 52 2 56 12C66 6 80 14 78 26C80 38 66 38 62 32C56 42 44 38 42 32C36 40 12 40 10 26Z"),
            drink),
    ];

    /// <summary>
    /// The soup's oval hides the straight upper edge of the bowl and has the same width, 4 to 96;
    /// the morsels must follow it to float on top.
    /// </summary>
    public static Piece[] Bowl(Material soup) =>
    [
        new(Outline("M4 44H96C96 76 76 92 50 92C24 92 4 76 4 44Z"), Wood), new(Oval(new(4, 32, 96, 58)), soup),
        new(Circle(38, 44, 6), Stuff.Bread), new(Circle(58, 47, 6), Material.Emerald), new(Circle(66, 40, 5), Stuff.Bread),
        new(Outline("M34 88H66V97H34Z"), Wood),
    ];

    /// <summary>
    /// The three stalks are one path from (50, 8), and the berries cover their lower ends. The
    /// white dots sit up and to the left of each berry's middle, to agree with the light in Relic.
    /// </summary>
    public static Piece[] Berries(Material fruit) =>
    [
        new(Outline("M50 8C44 24 30 32 28 50M50 8C54 26 68 30 72 46M50 8C50 30 50 40 50 64").Outlined(3.4f), Wood),
        new(Outline("M50 10C66 -4 86 0 96 12C84 26 64 26 50 10Z"), Material.Emerald),
        new(Circle(27, 58, 20), fruit), new(Circle(72, 56, 20), fruit), new(Circle(50, 78, 21), fruit), new(Circle(21, 51, 5), White),
        new(Circle(66, 49, 5), White), new(Circle(43, 70, 5), White),
    ];

    /// <summary>
    /// The material has to be written as Stuff.Bread, because the plain name means this property
    /// here.
    /// </summary>
    public static Piece[] Bread =>
    [
        new(Outline("M4 62C4 36 28 22 50 22C72 22 96 36 96 62C96 82 84 88 50 88C16 88 4 82 4 62Z"), Stuff.Bread),
        new(Outline("M24 40L38 62M44 34L58 60M64 36L76 58").Outlined(7), Cream),
    ];

    /// <summary>Torn in two, with its crumb at the right.</summary>
    public static Piece[] HalfBread =>
    [
        new(Outline("M8 60C8 34 30 18 60 18L74 20L84 32L78 42L90 53L80 63L86 76L74 88H58C20 88 8 80 8 60Z"), Cream),
        new(Outline("M8 60C8 34 30 18 60 18C66 18 58 32 64 42C70 52 58 62 62 72C65 80 60 88 58 88C20 88 8 80 8 60Z"), Stuff.Bread),
        new(Outline("M24 42L36 64M42 32L52 54").Outlined(7), Cream),
    ];

    /// <summary>
    /// The stem starts at (50, 28), just inside the notch at (50, 26), so that it seems to grow out
    /// of the fruit.
    /// </summary>
    public static Piece[] Apple =>
    [
        new(Outline("M50 26C34 12 6 20 8 52C10 80 30 98 50 92C70 98 90 80 92 52C94 20 66 12 50 26Z"),
        Stuff.Of("#F0A060", "#B8441C", "#561008")), new(Outline("M50 28C48 16 52 8 60 2").Outlined(5), Wood),
        new(Outline("M58 12C70 0 86 4 90 14C78 24 66 22 58 12Z"), Material.Emerald), new(Oval(new(22, 36, 34, 56)), Cream),
    ];

    /// <summary>
    /// The bone goes first so that the meat covers its shaft; the lighter cut face lies on the
    /// meat.
    /// </summary>
    public static Piece[] Meat =>
    [
        new(Outline("M58 62L82 84C90 78 100 86 94 94C90 102 82 98 80 94L56 74Z"), Bone),
        new(Outline("M14 20C30 0 66 8 76 36C84 60 62 78 40 72C14 66 2 40 14 20Z"), Stuff.Bread),
        new(Oval(new(22, 22, 50, 46)), Stuff.Of("#FFC0A0", "#D8684A", "#8A2E1C")),
    ];

    /// <summary>
    /// Body and tail are one outline, narrowing at 74, so no dark line parts them.
    /// </summary>
    public static Piece[] Fish =>
    [
        new(Outline("M4 50C20 20 56 20 74 44L96 22V78L74 56C56 80 20 80 4 50Z"), Stuff.Of("#E8D8B8", "#A88A68", "#5A4030")),
        new(Circle(22, 46, 5), Obsidian), new(Outline("M38 32C46 42 46 58 38 68M52 34C58 44 58 56 52 66").Outlined(2.6f), Stuff.Bread),
    ];

    /// <summary>
    /// Both hearts are centred on 50 across: -3 + 50 × 1.06 and 11 + 50 × .78. The smaller one
    /// leaves the larger as a rim, and the star sits on the ribbon.
    /// </summary>
    public static Piece[] Chocolate =>
    [
        new(Glyphs.Heart.Moved(-3, -2, 1.06f), Material.Crimson), new(Glyphs.Heart.Moved(11, 9, .78f), Hide),
        new(Outline("M2 40H98V50H2Z"), Gold), new(Glyphs.FivePoint.Moved(36, 30, .28f), Gold),
    ];

    /// <summary>
    /// The leaf lands in the middle of the paper disc: 36 + 50 × .28 = 50 and 48 + 50 × .28 = 62.
    /// Moving the disc means moving both offsets.
    /// </summary>
    public static Piece[] Tin(Material label) =>
    [
        new(Outline("M12 22H88V96H12Z"), label), new(Outline("M8 12H92V28H8Z"), Gold), new(Outline("M38 2H62V12H38Z"), Gold),
        new(Circle(50, 62, 22), Paper), new(Glyphs.Leaf.Moved(36, 48, .28f), Material.Emerald),
    ];

    // Boxes, papers and books
    public static Piece[] Chest(Material lid) =>
    [
        new(Outline("M6 46C6 18 20 10 50 10C80 10 94 18 94 46Z"), lid), new(Outline("M6 48H94V92H6Z"), Wood),
        new(Outline("M4 44H96V54H4ZM20 12H30V92H20ZM70 12H80V92H70Z"), Gold), new(Outline("M40 40H60V66H40Z"), Gold),
        new(Circle(50, 52, 5), Leather),
    ];

    /// <summary>
    /// The lid overlaps the body by 4, from 44 to 48, so no gap shows. The ribbon runs over both,
    /// and the bow is tied at its upper end, (50, 30).
    /// </summary>
    public static Piece[] Parcel(Material paper, Material ribbon) =>
    [
        new(Outline("M10 44H90V96H10Z"), paper), new(Outline("M4 30H96V48H4Z"), paper), new(Outline("M42 30H58V96H42Z"), ribbon),
        new(Outline("M50 30C40 0 8 8 22 24C30 32 42 32 50 30C58 32 70 32 78 24C92 8 60 0 50 30").Outlined(8), ribbon),
    ];

    /// <summary>
    /// The ribbon is in two pieces, since the lid has to cover the upper part of the first. Both
    /// run from 43 to 57 and must keep the same width to look like one.
    /// </summary>
    public static Piece[] HatBox(Material paper, Material ribbon) =>
    [
        new(Outline("M12 48V82C12 100 88 100 88 82V48Z"), paper), new(Outline("M43 48H57V96H43Z"), ribbon),
        new(Outline("M6 34V50C6 66 94 66 94 50V34Z"), paper),
        new(Oval(new(6, 20, 94, 50)), paper), new(Outline("M43 22H57V62H43Z"), ribbon),
        new(Outline("M50 30C36 8 10 6 20 24C28 34 42 34 50 30C58 34 72 34 80 24C90 6 64 8 50 30").Outlined(7), ribbon),
    ];

    /// <summary>A soft bag, tied at the neck.</summary>
    public static Piece[] Pouch(Material cloth, Material ribbon) =>
    [
        new(Outline("M30 4L42 12L50 4L58 12L70 4L62 34H38Z"), cloth),
        new(Outline("M38 34H62C84 48 96 66 92 82C88 98 70 98 50 98C30 98 12 98 8 82C4 66 16 48 38 34Z"), cloth),
        new(Outline("M36 30H64V40H36Z"), ribbon),
        new(Outline("M50 36C34 22 12 34 24 46C34 52 44 46 50 36C56 46 66 52 76 46C88 34 66 22 50 36").Outlined(6), ribbon),
    ];

    /// <summary>
    /// Curves at both ends cut notches about 9 deep. The sign's middle falls at 26 + 17 = 43 and 34
    /// + 17 = 51, the middle of the pale panel.
    /// </summary>
    public static Piece[] Ticket(Material paper, SKPath sign, Material ink) =>
    [
        new(Outline("M-2 24H102V41C90 41 90 59 102 59V78H-2V59C10 59 10 41 -2 41Z"), paper), new(Outline("M12 31H74V71H12Z"), Paper),
            new(sign.Moved(26, 34, .34f), ink), new(Outline("M80 32H84V40H80ZM80 47H84V55H80ZM80 62H84V70H80Z"), Paper),
    ];

    /// <summary>
    /// The paper runs from -2 to 102, a reach of 52 + 4, which is still within the usual scale.
    /// </summary>
    public static Piece[] Talisman(Material ink) =>
    [
        new(Outline("M24 -2H76V102H24Z"), Paper), new(Outline("M30 6H70V11H30ZM30 89H70V94H30Z"), ink),
            new(Glyphs.Moon.Moved(33, 22, .34f), ink), new(Outline("M48 60H52V84H48ZM38 66H62V70H38Z"), ink),
    ];

    /// <summary>
    /// The fold uses Paper with its darkest colour in the middle, so it reads as a shadow on the
    /// sheet. The seal hides the fold's tip, and the heart is centred on the seal at (50, 60).
    /// </summary>
    public static Piece[] Letter(Material seal) =>
    [
        new(Outline("M2 18H98V86H2Z"), Paper), new(Outline("M2 18L50 58L98 18V26L50 68L2 26Z"), Paper with { Middle = Paper.Bottom }),
            new(Circle(50, 60, 15), seal), new(Glyphs.Heart.Moved(43, 53, .14f), Gold),
    ];

    /// <summary>
    /// The loop's top lies at -8 before it is thickened, so the reach passes 62 and the whole is
    /// drawn a little smaller than other things.
    /// </summary>
    public static Piece[] Bookmark(Material ribbon, SKPath sign, Material ink) =>
    [
        new(Outline("M50 14C40 4 44 -8 50 -8C56 -8 60 4 50 14").Outlined(3), ribbon), new(Outline("M30 12H70V102L50 86L30 102Z"), ribbon),
            new(Outline("M35 20H65V72H35Z"), Paper), new(sign.Moved(37, 32, .26f), ink),
    ];

    /// <summary>
    /// The small diamond has the cover's own material, so the gold one beneath it shows only as a
    /// frame.
    /// </summary>
    public static Piece[] Book(Material cover) =>
    [
        new(Outline("M12 6H84V96H18C10 96 8 90 12 84Z"), cover), new(Outline("M20 84H84V92H20C14 92 14 84 20 84Z"), Paper),
            new(Diamond(50, 44, 36, 46), Gold), new(Diamond(50, 44, 16, 22), cover), new(Outline("M12 6H20V84H12Z"), Gold),
    ];

    /// <summary>
    /// The line bends at the four points where the stars are placed. Whoever moves a star has to
    /// move its point in the line too.
    /// </summary>
    public static Piece[] Chart =>
    [
        new(Outline("M8 14H92V88H8Z"), Night), new(Outline("M2 8H14V94H2ZM86 8H98V94H86Z"), Gold),
            new(Outline("M24 66L40 36L58 52L76 28").Outlined(2), Silver), new(Star(24, 66, 7, 3, 4), Gold),
            new(Star(40, 36, 8, 3, 4), Gold), new(Star(58, 52, 6, 2.6f, 4), Gold), new(Star(76, 28, 9, 3.4f, 4), Gold),
    ];

    /// <summary>
    /// The cord is drawn before the body and starts at (50, 12), the upper edge of the hole. Its
    /// end at -8 gains thickness from Outlined, so the tag too is painted slightly below the usual
    /// scale.
    /// </summary>
    public static Piece[] Tag(Material body, SKPath sign) =>
    [
        new(Outline("M50 12C30 4 26 -8 36 -8").Outlined(3), Leather), new(Outline("M26 14L50 2L74 14V96H26Z"), body),
        new(Circle(50, 17, 5), Night), new(sign.Moved(32, 38, .36f), Gold),
    ];

    // Tools and keepsakes
    public static Piece[] Feather(Material vane, Material quill) =>
        [new(Outline("M94 2C50 0 20 28 18 66L4 96L12 100L27 74C68 74 98 46 94 2Z"), vane), new(Outline("M10 98L76 20").Outlined(3), quill)];

    /// <summary>
    /// The glyph is used as it is, without Moved, and so fills the square by its own measure; the
    /// gem is placed to suit it.
    /// </summary>
    public static Piece[] Wing => [new(Glyphs.Wing, Bone), new(Diamond(22, 78, 22, 26), Material.Crimson)];

    /// <summary>
    /// The gold bands follow the bone so that they seem to clasp it, at the wide end, the middle
    /// and the mouthpiece.
    /// </summary>
    public static Piece[] Horn =>
    [
        new(Outline("M4 26C30 30 46 44 56 62L94 40L98 78L64 94C42 96 16 70 4 26Z"), Bone),
        new(Outline("M88 36L100 40L102 82L92 86Z"), Gold), new(Outline("M46 50L60 60L46 82L34 70Z"), Gold),
        new(Outline("M-2 20L8 18L14 34L4 36Z"), Gold),
    ];

    /// <summary>
    /// The clapper comes first: it spans 77 to 99, and the body, which ends at 82, hides its top.
    /// Without cuts the hole in the loop.
    /// </summary>
    public static Piece[] Bell(Material metal) => [new(Circle(50, 88, 11), metal), new(Outline("M50 10C74 10 78 32 80 54" +
        "C82 68 90 72 94 82H6C10 72 18 68 20 54C22 32 26 10 50 10Z"), metal), new(Outline("M14 70H86V78H14Z"), metal),
        new(Circle(50, 8, 8).Without(Circle(50, 8, 3)), metal), new(Diamond(50, 48, 16, 20), Material.Crimson)];

    /// <summary>
    /// Border and meshes are a single path, so Outlined gives them one thickness and no outlines
    /// cross between the cords. The weights cover the four corners of the border.
    /// </summary>
    public static Piece[] Net => [new(Outline("M12 12C36 24 64 24 88 12C82 36 82 64 88 88C64 78 36 78 12 88C18 64 18 36 12 12M30 17" +
        "C34 40 34 60 30 82M50 20V80M70 17C66 40 66 60 70 82M16 32C40 40 60 40 84 32M18 50H82M16 68C40 60 60 60 84 68").Outlined(3.4f),
        Night), new(Circle(12, 12, 7), Iron), new(Circle(88, 12, 7), Iron), new(Circle(12, 88, 7), Iron), new(Circle(88, 88, 7), Iron)];

    /// <summary>
    /// The flame follows the bottle so that it burns over the cork. Its square runs from -24 to 22
    /// down, and any part of the glyph above -8 makes the Relic shrink bottle and flame together.
    /// </summary>
    public static Piece[] FireBottle => [.. Vial(Material.Crimson), new(Glyphs.Flame.Moved(28, -24, .46f), Gold)];

    /// <summary>
    /// The gem's place, (28, 50), is fitted to the glyph and would not follow a change in it.
    /// </summary>
    public static Piece[] Key(Material metal) => [new(Glyphs.Key, metal), new(Circle(28, 50, 9), Material.Crimson)];

    /// <summary>
    /// The face of 31 leaves a rim of 9 on the case of 40. Case, face and pin share the middle (50,
    /// 58), and the pin comes last to cover where the hands join.
    /// </summary>
    public static Piece[] Watch(Material metal) =>
    [
        new(Circle(50, 6, 9).Without(Circle(50, 6, 4)), metal), new(Outline("M44 10H56V20H44Z"), metal), new(Circle(50, 58, 40), metal),
        new(Circle(50, 58, 31), Cream), new(Outline("M48.4 34H51.6V60L66 66L65 69L48.4 61Z"), Night), new(Circle(50, 58, 4), metal),
    ];

    /// <summary>
    /// Hand and fingers are one outline so that no dark lines run between them and the palm; the
    /// cuff lies over it.
    /// </summary>
    public static Piece[] Glove => [new(Outline("M28 98V62L10 44C4 36 14 28 22 34L32 42V12C32 4 44 4 44 12V34V6C44 -2 56 -2 56 6V34V10" +
        "C56 2 68 2 68 10V38V20C68 12 79 12 79 20V64L74 98Z"), Night), new(Outline("M26 80H77V90H26Z"), Gold)];

    /// <summary>
    /// The sand is kept inside the glass outline and begins at 66, so the bottle looks partly
    /// filled. The star lies on the sand.
    /// </summary>
    public static Piece[] SandBottle =>
    [
        new(Outline("M30 24H70V36C84 44 84 92 66 96H34C16 92 16 44 30 36Z"), Glass),
        new(Outline("M22 66C40 58 60 74 78 64C78 84 74 90 64 91H36C26 90 22 84 22 66Z"), Gold), new(Outline("M34 6H66V24H34Z"), Cork),
        new(Star(50, 76, 11, 4.6f, 5), White),
    ];

    /// <summary>
    /// The scent colours the whole flask, unlike in Vial; the Glass piece is only a bright facet on
    /// its left half.
    /// </summary>
    public static Piece[] Perfume(Material scent) =>
    [
        new(Outline("M50 38L86 56L78 96H22L14 56Z"), scent), new(Outline("M38 24H62V40H38Z"), Gold), new(Circle(50, 14, 13), Glass),
        new(Outline("M30 58L50 48V90H34Z"), Glass),
    ];

    /// <summary>
    /// The smoke ends at 42 and 44, right at the rim, which is drawn later and hides the ends.
    /// </summary>
    public static Piece[] Incense =>
    [
        new(Outline("M34 10C20 22 48 30 34 44M56 2C42 16 70 26 56 42").Outlined(5), White),
        new(Outline("M14 50H86C86 74 70 82 50 82C30 82 14 74 14 50Z"), Gold), new(Outline("M8 44H92V54H8Z"), Gold),
        new(Outline("M30 80H38L32 98H22ZM62 80H70L78 98H68Z"), Gold), new(Diamond(50, 65, 16, 18), Element(4)),
    ];

    /// <summary>
    /// Ears and body come before the head, which covers their inner edges; muzzle, nose and eyes
    /// then go on top.
    /// </summary>
    public static Piece[] Bear =>
    [
        new(Circle(24, 22, 14), Wood), new(Circle(76, 22, 14), Wood), new(Outline("M22 64C10 80 14 98 30 98H70C86 98 90 80 78 64Z"), Wood),
        new(Circle(50, 42, 34), Wood), new(Oval(new(34, 44, 66, 68)), Cork), new(Oval(new(43, 44, 57, 54)), Leather),
        new(Circle(36, 34, 4.4f), Obsidian), new(Circle(64, 34, 4.4f), Obsidian),
    ];

    /// <summary>
    /// The thin jagged line is a crack over the pane, so it has to follow the pane and its bar.
    /// </summary>
    public static Piece[] Lantern =>
    [
        new(Circle(50, 4, 10).Without(Circle(50, 4, 5)), Iron), new(Outline("M50 10L80 28H20Z"), Iron),
        new(Outline("M24 28H76L70 84H30Z"), Gold), new(Outline("M46 28H54V84H46Z"), Iron),
        new(Outline("M58 30L52 46L62 54L54 72L64 84").Outlined(2), Obsidian), new(Outline("M20 84H80V95H20Z"), Iron),
    ];

    /// <summary>
    /// Two separate outlines with a gap between them near (60, 36) make the flute look broken;
    /// joining them would lose that.
    /// </summary>
    public static Piece[] Flute =>
    [
        new(Outline("M4 88L54 38L64 48L14 98Z"), Wood), new(Outline("M64 28L88 4L98 14L72 40L66 34Z"), Wood),
        new(Circle(28, 74, 3.6f), Night), new(Circle(40, 62, 3.6f), Night), new(Outline("M6 84L16 94L11 99L1 89Z"), Gold),
        new(Outline("M86 2L100 16L95 21L81 7Z"), Gold),
    ];

    /// <summary>
    /// The dark opening and the gold pea share the middle (37, 61) and lie over the body in that
    /// order.
    /// </summary>
    public static Piece[] Whistle =>
    [
        new(Outline("M34 30H98V52H70C74 78 58 92 38 92C16 92 4 78 4 60C4 42 16 30 34 30Z"), Silver), new(Circle(37, 61, 15), Night),
        new(Circle(37, 61, 7), Gold), new(Outline("M66 30H78V40H66Z"), Night),
        new(Outline("M20 34C10 20 14 4 28 0").Outlined(3), Material.Crimson),
    ];

    /// <summary>
    /// The hair follows the face so that its fringe covers the forehead. The eyes are crosses of
    /// two strokes, and the heart's middle lands at (50, 69).
    /// </summary>
    public static Piece[] Doll =>
    [
        new(Outline("M50 44L84 96H16Z"), Night), new(Outline("M32 58L8 72L12 80L36 70ZM68 58L92 72L88 80L64 70Z"), Night),
        new(Circle(50, 28, 26), Cream), new(Outline("M24 30C22 6 36 0 50 0C64 0 78 6 76 30C66 16 34 16 24 30Z"), Obsidian),
        new(Outline("M38 26L44 32M44 26L38 32M56 26L62 32M62 26L56 32").Outlined(2.4f), Obsidian),
        new(Glyphs.Heart.Moved(43, 62, .14f), Material.Crimson),
    ];

    /// <summary>
    /// Only the left leaves are written out; Mirrored(50) supplies their counterparts on the right,
    /// where the studs at 76 lie as those at 24 do on the left.
    /// </summary>
    public static Piece[] Hinge => [new(Outline("M44 12H56V88H44Z"), Rust), new(Outline("M42 18C22 14 10 4 2 14C-2 26 8 30 14 28" +
        "C24 40 34 44 42 44ZM42 56C34 56 24 60 14 72C8 70 -2 74 2 86C10 96 22 86 42 82Z").Mirrored(50), Rust),
        new(Circle(24, 26, 4), Night), new(Circle(76, 26, 4), Night), new(Circle(24, 76, 4), Night), new(Circle(76, 76, 4), Night)];

    /// <summary>
    /// The shackle is an open arch whose ends reach down to 46, under the body that begins at 42
    /// and is drawn over them.
    /// </summary>
    public static Piece[] Padlock(Material metal) =>
    [
        new(Outline("M28 46V30C28 -2 72 -2 72 30V46").Outlined(10), metal), new(Outline("M12 42H88V97H12Z"), metal),
        new(Circle(50, 64, 9), Night), new(Outline("M46 66H54L57 84H43Z"), Night),
    ];

    /// <summary>
    /// The coil ends and the loose tail begins at (18, 78); the gold bead is centred there to cover
    /// the joint.
    /// </summary>
    public static Piece[] Strings =>
    [
        new(Outline("M50 50C60 40 74 54 60 66C40 80 20 60 30 40C42 14 82 20 86 54C90 90 40 104 18 78").Outlined(4), Silver),
        new(Outline("M18 78L2 92").Outlined(4), Silver), new(Outline("M58 6L74 -2").Outlined(4), Silver), new(Circle(18, 78, 6), Gold),
    ];

    /// <summary>
    /// The four gold pieces share one material and still stand apart, because Relic outlines and
    /// shades each piece by itself.
    /// </summary>
    public static Piece[] Button =>
    [
        new(Circle(50, 50, 44), Gold), new(Circle(50, 50, 34), Gold), new(Star(50, 50, 27, 19, 12), Gold), new(Circle(50, 50, 15), Gold),
        new(Circle(45, 47, 2.4f), Leather), new(Circle(55, 47, 2.4f), Leather), new(Outline("M46 54H54L50 58Z"), Leather),
    ];

    /// <summary>
    /// From handle to head to caps, each piece covers the end of what lies below it.
    /// </summary>
    public static Piece[] Mallet =>
    [
        new(Outline("M44 34H56V104H44Z"), Wood), new(Outline("M14 4H86V42H14Z"), Wood),
        new(Outline("M8 0H22V46H8ZM78 0H92V46H78Z"), Gold),
    ];

    public static Piece[] Nail => [new(Outline("M42 18H58L54 84L50 102L46 84Z"), Iron), new(Outline("M26 2H74L68 18H32Z"), Iron)];

    /// <summary>
    /// The white facets stay inside the outline and need to come after it.
    /// </summary>
    public static Piece[] Shard =>
    [
        new(Outline("M30 2L78 16L92 60L52 98L18 70L10 28Z"), MoonSteel), new(Outline("M34 12L70 22L46 66L22 60Z"), White),
        new(Outline("M74 36L82 58L62 74Z"), White),
    ];

    /// <summary>
    /// Cutting a circle of 30 from one of 42 leaves a hoop 12 wide. The flame's middle lies near
    /// (51, 3), over the top of the hoop, and the dark patches are scorched places.
    /// </summary>
    public static Piece[] Hoop =>
    [
        new(Circle(50, 56, 42).Without(Circle(50, 56, 30)), Wood), new(Glyphs.Flame.Moved(30, -18, .42f), Gold),
        new(Outline("M10 44L24 50L22 62L8 60ZM78 78L88 84L78 94L70 86Z"), Obsidian),
    ];

    /// <summary>
    /// The cut face is an oval from 18 to 82, centred on the trunk's straight upper edge at 50,
    /// which it hides. Sprout and flower rise from it and so follow later.
    /// </summary>
    public static Piece[] Stump =>
    [
        new(Outline("M18 50H82L94 96L70 88L50 98L30 88L6 96Z"), Wood), new(Oval(new(18, 38, 82, 62)), Cork),
        new(Oval(new(34, 44, 66, 56)), Wood), new(Outline("M56 48C54 36 58 26 62 18").Outlined(3.4f), Material.Emerald),
        new(Star(63, 14, 16, 8, 6), Material.Rose), new(Circle(63, 14, 5), Gold),
    ];

    /// <summary>
    /// The sails stop at 43 and 54, leaving 3 on either side of the mast, which keeps their
    /// outlines from merging with it.
    /// </summary>
    public static Piece[] Ship =>
    [
        new(Outline("M6 68H94L82 94H20Z"), Wood), new(Outline("M46 2H51V70H46Z"), Wood),
        new(Outline("M54 8C84 18 88 42 84 60H54Z"), Cream), new(Outline("M43 16C20 28 14 46 14 60H43Z"), Cream),
        new(Outline("M51 -4H74L68 3L74 10H51Z"), Material.Crimson), new(Outline("M8 72H92V78H10Z"), Gold),
    ];

    /// <summary>
    /// The small drops take only the shape of Drop's first piece, so the outline has to stay first
    /// there. The tip at -8 gives a reach of exactly 62; anything higher would shrink the rocket.
    /// </summary>
    public static Piece[] Rocket =>
    [
        new(Outline("M44 64H50V106H44Z"), Wood), new(Outline("M28 22H66V70H28Z"), Material.Crimson),
        new(Outline("M47 -8L72 24H22Z"), Element(4)), new(Outline("M28 34H66V42H28ZM28 52H66V60H28Z"), Gold),
        new(Outline("M66 66C80 66 76 82 90 80").Outlined(3), Cork), new(Drop(MoonSteel)[0].Shape.Moved(74, 12, .2f), MoonSteel),
        new(Drop(MoonSteel)[0].Shape.Moved(4, 40, .16f), MoonSteel),
    ];

    /// <summary>
    /// The handles bulge to about -9.5 and 109.5 even before they are thickened. That takes the
    /// reach past 62, so the tray is scaled down to fit.
    /// </summary>
    public static Piece[] Tray =>
    [
        new(Oval(new(0, 26, 100, 82)), Silver), new(Oval(new(12, 32, 88, 72)), Steel),
        new(Outline("M-4 50C-12 46 -12 62 0 60M104 50C112 46 112 62 100 60").Outlined(4), Silver),
        new(Glyphs.Rays.Moved(36, 38, .28f), White),
    ];

    /// <summary>
    /// The shaft runs along the line where x + y = 100. Both vanes share the edge from (36, 64) to
    /// (16, 84) on it and mirror each other across it.
    /// </summary>
    public static Piece[] Arrow =>
    [
        new(Outline("M10 90L88 12").Outlined(4), Wood), new(Outline("M96 4L90 30L70 10Z"), Steel),
        new(Outline("M2 74L22 54L36 64L16 84Z"), Material.Crimson), new(Outline("M26 98L46 78L36 64L16 84Z"), Material.Crimson),
    ];

    // Raw materials
    public static Piece[] Scrap =>
    [
        new(Outline("M8 58L34 40L50 62L24 88Z"), Iron), new(Outline("M44 22L78 10L84 34L54 46Z"), Iron),
        new(Outline("M56 58L90 48L96 76L64 90Z"), Rust), new(Circle(66, 28, 5), Night), new(Outline("M30 4L40 12L28 32L20 22Z"), Iron),
    ];

    /// <summary>
    /// Three faces of one metal: the top is brighter because its middle takes the top colour, and
    /// the side is darker because its colours move down by one. This works for any metal given.
    /// </summary>
    public static Piece[] Ingot(Material metal) =>
    [
        new(Outline("M16 62L30 38H92L80 62Z"), metal with { Middle = metal.Top }), new(Outline("M16 62H80L86 90H8Z"), metal),
        new(Outline("M80 62L92 38L98 66L86 90Z"), metal with { Top = metal.Middle, Middle = metal.Bottom }),
    ];

    /// <summary>
    /// The pale patch repeats the pelt's outline in small, so it reads as the inner side.
    /// </summary>
    public static Piece[] Pelt => [new(Outline("M22 8C30 22 70 22 78 8L96 20C86 32 84 42 88 56L98 78L82 90C72 78 62 78 50 96" +
        "C38 78 28 78 18 90L2 78L12 56C16 42 14 32 4 20Z"), Hide), new(Outline("M34 36C42 42 58 42 66 36C62 50 62 60 66 72" +
        "C56 66 44 66 34 72C38 60 38 50 34 36Z"), Cork)];

    /// <summary>
    /// Layers are laid from the bottom up and overlap by 2, so no gap shows. The rolled ends come
    /// after the band and sit at the height of their layers.
    /// </summary>
    public static Piece[] Cloth(Material dye) =>
    [
        new(Outline("M10 62H90V92H10Z"), dye), new(Outline("M10 38H90V64H10Z"), dye), new(Outline("M10 14H90V40H10Z"), dye),
        new(Outline("M58 8H70V96H58Z"), Gold), new(Circle(90, 27, 13), dye), new(Circle(90, 51, 13), dye), new(Circle(90, 77, 15), dye),
    ];

    /// <summary>
    /// The inner plate takes the shell's top colour for its middle, which makes it lighter whatever
    /// material is passed in.
    /// </summary>
    public static Piece[] Scale(Material shell) => [new(Outline("M50 -2C78 8 92 30 88 58C84 84 66 98 50 102C34 98 16 84 12 58" +
        "C8 30 22 8 50 -2Z"), shell),
        new(Outline("M50 14C66 22 76 38 73 58C70 76 60 84 50 88C40 84 30 76 27 58C24 38 34 22 50 14Z"), shell with { Middle = shell.Top }),
        new(Outline("M50 22V84").Outlined(3), shell)];

    /// <summary>
    /// The facet is glass, but with the stone's own top colour, so that it blends in where the
    /// light falls.
    /// </summary>
    public static Piece[] Pebble =>
    [
        new(Outline("M10 62L24 30L52 18L82 30L94 62L78 90L30 94Z"), Stone),
        new(Outline("M30 46L52 30L66 44L44 60Z"), Glass with { Top = Stone.Top }),
    ];

    /// <summary>
    /// Both stars share middle, number of points and last argument, so the white one lies evenly
    /// within the other.
    /// </summary>
    public static Piece[] StarPiece => [new(Star(50, 52, 50, 24, 5, 12), Honey), new(Star(50, 52, 28, 14, 5, 12), White)];

    /// <summary>
    /// Gives two pieces for each crystal, a body and a pale facet. A count of 1 is the middle one
    /// alone, and more than 3 still gives three. With 0 the array is empty, and a Relic without
    /// turn throws on it when painting, since it needs a largest reach.
    /// </summary>
    public static Piece[] Crystals(Material tone, int count)
    {
        // Shard and facet are drawn around (0, 0), unlike the other shapes, so that Moved can turn
        // and scale them in place and its offsets are simply the crystal's middle.
        var shard = Outline("M0 -50L20 -22L14 40L0 50L-14 40L-20 -22Z");
        var facet = Outline("M0 -46L7 -14L0 46L-12 37L-17 -21Z");
        // Each colour moves up by one: the glow becomes the top, the top the middle, the middle
        // the bottom. The facet is thus lighter in any tone.
        var pale = tone with { Top = tone.Glow, Middle = tone.Top, Bottom = tone.Middle };
        // Take picks from the big middle crystal outwards, and Reverse then puts that one last, in
        // front. For 3 the order is left, right, middle.
        return [.. new[] { (50f, 50f, .98f, 0f), (78, 66, .62f, 22), (22, 68, .58f, -24) }.Take(count).Reverse()
            .SelectMany(at => new Piece[] { new(shard.Moved(at.Item1, at.Item2, at.Item3, at.Item4), tone),
                new(facet.Moved(at.Item1, at.Item2, at.Item3, at.Item4), pale) })];
    }

    /// <summary>
    /// The ribbon tails go first, under the medal. Star, disc and sign share the middle (50, 40),
    /// the sign by 32 + 18 and 22 + 18.
    /// </summary>
    public static Piece[] Medal(SKPath sign, Material tone, Material metal) =>
    [
        new(Outline("M26 50L10 96L28 90L38 104L50 62L62 104L72 90L90 96L74 50Z"), tone), new(Star(50, 40, 42, 35, 16), metal),
        new(Circle(50, 40, 27), tone), new(sign.Moved(32, 22, .36f), Paper),
    ];

    /// <summary>
    /// This method hides the class of the same name inside Things, so the class has to be reached
    /// through Interface. The index counts from 0, and one outside the list fails.
    /// </summary>
    static Material Element(int index) => Interface.Element.All[index].Material;
}
