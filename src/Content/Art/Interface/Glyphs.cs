/*
 * Builds the icon outlines that Emblems and the sprite tables draw, as static paths shared by
 * every user and made once at class initialisation. Path strings and basic shapes are combined
 * from left to right: And adds area, Without cuts from all that has been gathered so far, so the
 * order of calls decides what survives. Emblems.Fit takes (50, 50) as the centre and 100 as the
 * full size, so a figure drawn off that centre also lands off centre in its icon. Fields that
 * reuse another glyph must stand below it, because static fields are initialised in textual order.
 * SKPath is mutable, so changing one in place would alter every icon that uses it.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>The signs of the game as plain outlines, each in a square of 100. All icons are made from these.</summary>
public static class Glyphs
{
    // Weapons
    public static readonly SKPath Sword = Half("M50 1L57 13L57 62L73 59L79 64L74 71L55 70L54.5 85L59 90L50 99Z")
        .Without(Outline("M49 16H51V58H49Z"));
    /// <summary>
    /// Only the right blade and its groove are written out. The groove needs its own Mirrored(50),
    /// which repeats x 69 to 73 at 27 to 31, since it is cut after Half has made both sides.
    /// </summary>
    public static readonly SKPath Axe = Half("M50 3L54 8L54 15C66 17 76 13 84 6C95 22 95 42 84 58C76 49 66 45 54 47L54 94L50 98Z")
        .Without(Outline("M69 24C73 30 73 36 69 42C71 36 71 30 69 24Z").Mirrored(50));
    public static readonly SKPath Spear = Half("M50 1C61 14 64 28 56 42L66 45L62 52L53.5 51L53.5 93L50 99Z")
        .Without(Outline("M49 14H51V38H49Z"));
    /// <summary>
    /// The cut reaches y -1, above the ring's top at 2, so the ring opens upwards into a cradle.
    /// The orb ends at y 30 and the cradle's inner edge is at 35, which keeps 5 units of air
    /// between them; added before the cut, the orb would be removed with it.
    /// </summary>
    public static readonly SKPath Cane = Circle(50, 25, 23).Without(Circle(50, 17, 18)).And(Circle(50, 20, 10))
        .And(Half("M50 46L57 50L53.5 56L53.5 92L50 98Z"));
    public static readonly SKPath Bow = Line("M34 6C88 16 88 84 34 94", 9).And(Line("M34 6V94", 2.4f)).And(Line("M12 50H82", 4))
        .And(Outline("M97 50L78 40L83 50L78 60Z")).And(Outline("M6 42L18 42L24 50L18 58L6 58L12 50Z"));
    /// <summary>
    /// The bar joins the feet of the three blades: its upper edge lies at y 72 in the middle, 2
    /// units above the end of the centre blade at 74.
    /// </summary>
    public static readonly SKPath Claw = Blades().And(Outline("M16 78C36 70 64 70 84 78L80 94C62 86 38 86 20 94Z"));
    /// <summary>
    /// Runs from y -6 to 106, beyond the usual square, so used alone it overshoots the margin that
    /// Fit leaves by 6 percent at each end.
    /// </summary>
    public static readonly SKPath BroadSword = Half("M50 -6L59 7L58 72L70 70L72 78L58 82L57 94L61 99L50 106Z")
        .Without(Outline("M48.6 10H51.4V64H48.6Z"));
    /// <summary>
    /// Needs BroadSword above it, or the blade passed to Crossed would still be null.
    /// </summary>
    public static readonly SKPath CrossedSwords = Crossed(BroadSword, 46);

    // Elements
    public static readonly SKPath Flame = Outline("M52 2C56 22 82 38 82 66C82 85 68 98 50 98C32 98 18 85 18 66C18 51 27 42 33 28" +
        "C37 37 40 41 45 43C51 31 49 16 52 2Z").Without(Outline("M50 91C40 91 35 84 35 76C35 66 46 61 51 48C57 61 65 66 65 77" +
        "C65 85 60 91 50 91Z"));
    public static readonly SKPath Drop = Outline("M50 2C61 26 83 44 83 66C83 84 68 98 50 98C32 98 17 84 17 66C17 44 39 26 50 2Z")
        .Without(Outline("M29 62C26 78 38 90 54 89C44 85 37 76 37 62C37 58 30 56 29 62Z"));
    public static readonly SKPath Leaf = Outline("M90 8C48 2 10 22 12 58C12 67 15 73 19 79L8 90L14 96L26 85C62 98 96 62 90 8Z")
        .Without(Line("M27 77C42 60 56 46 74 28", 3.6f)).Without(Line("M46 57L44 36M46 57L66 58", 3));
    /// <summary>
    /// The notches of the star lie at radius 27, outside the cut of 25, so the points stay joined
    /// by a thin ring. The disc of 20 then leaves a gap of 5.
    /// </summary>
    public static readonly SKPath Sun = Star(50, 50, 49, 27, 8).Without(Circle(50, 50, 25)).And(Circle(50, 50, 20));
    /// <summary>
    /// The cutting circle is shifted by (16, -12), a distance of 20, and 37 + 20 passes the radius
    /// of 45, so the crescent opens at the upper right. Its thickest part is 45 - 37 + 20 = 28. The
    /// glint stands in the opening and so has to be added after the cut.
    /// </summary>
    public static readonly SKPath Moon = Circle(46, 52, 45).Without(Circle(62, 40, 37)).And(Glint(70, 36, 34, 44));
    /// <summary>
    /// Sizes fall by 20 across and 26 down at each step, so frame and gap are both 10 wide at the
    /// sides and 13 at top and bottom.
    /// </summary>
    public static readonly SKPath Facet = Diamond(50, 50, 74, 96).Without(Diamond(50, 50, 54, 70)).And(Diamond(50, 50, 34, 44));

    // Body and fate
    public static readonly SKPath Heart = Half("M50 93C18 66 4 50 4 30C4 14 16 5 29 5C39 5 47 11 50 20Z");
    public static readonly SKPath Shield = Half("M50 2C62 11 78 16 92 16C92 56 80 82 50 98Z")
        .Without(Half("M50 15C60 22 70 25 81 26C79 54 71 74 50 86Z")).And(Half("M50 24C57 29 66 32 73 33C71 54 64 68 50 77Z"));
    /// <summary>
    /// One eye socket is given, at x 20 to 43, and mirrored to 57 to 80. The nose and the gaps
    /// between the teeth are cut from the finished head.
    /// </summary>
    public static readonly SKPath Skull = Half("M50 4C78 4 92 22 92 44C92 58 86 66 76 70L74 84C66 86 60 90 58 96L50 96Z")
        .Without(Oval(new(20, 38, 43, 60)).Mirrored(50)).Without(Outline("M50 60L55 72H45Z"))
        .Without(Outline("M40 84H43V97H40ZM57 84H60V97H57ZM48.5 84H51.5V97H48.5Z"));
    public static readonly SKPath Eye = Outline("M2 50C24 14 76 14 98 50C76 86 24 86 2 50Z").Without(Circle(50, 50, 21))
        .And(Circle(50, 50, 13));
    public static readonly SKPath ClosedEye = Line("M6 40C28 68 72 68 94 40", 9)
        .And(Line("M16 56L8 70M36 66L32 82M64 66L68 82M84 56L92 70", 7));
    /// <summary>
    /// A single arm from the centre to the top, repeated every 60 degrees; its two pairs of twigs
    /// come along with it.
    /// </summary>
    public static readonly SKPath Snowflake = Turned(Line("M50 50V4M50 20L38 10M50 20L62 10M50 36L40 28M50 36L60 28", 6), 6);
    public static readonly SKPath Spiral = Line("M50 52C56 46 62 54 54 60C42 68 32 54 38 42C46 26 72 30 76 50C80 76 50 90 30 76" +
        "C8 60 12 24 40 14C56 8 76 14 86 28", 8);
    public static readonly SKPath Sleep = Letters("Z", 34, 92, 74).And(Letters("Z", 72, 56, 44)).And(Letters("Z", 88, 24, 26));
    public static readonly SKPath Bolt = Outline("M58 1L18 56H44L36 99L82 38H54Z");
    public static readonly SKPath Wing = Outline("M6 92C4 50 30 10 96 4C92 18 82 26 72 30C82 30 88 30 92 28C86 42 74 48 62 50" +
        "C70 52 78 52 82 50C74 64 60 68 48 68C54 71 60 72 64 71C52 84 32 84 20 78C14 82 10 86 6 92Z");
    /// <summary>
    /// Each disc is added only after the larger hole around it is cut, or that hole would swallow
    /// it. This gives rings from 33 to 42 and from 11 to 20 and a dot of 5. The hair lines come
    /// last and end at 20 from the edge, in the gap between the two rings.
    /// </summary>
    public static readonly SKPath Target = Circle(50, 50, 42).Without(Circle(50, 50, 33))
        .And(Circle(50, 50, 20)).Without(Circle(50, 50, 11))
        .And(Circle(50, 50, 5)).And(Outline("M47 1H53V20H47ZM47 80H53V99H47ZM1 47H20V53H1ZM80 47H99V53H80Z"));
    public static readonly SKPath Cross = Outline("M37 5H63V37H95V63H63V95H37V63H5V37H37Z");

    // Places and things
    public static readonly SKPath Castle = Half("M50 2L67 30L64 30L64 48L74 48L74 38L72 38L84 16L96 38L94 38L94 96L61 96L61 80" +
        "C61 71 56 65 50 61Z").Without(Lancet(new(46, 34, 54, 50))).Without(Lancet(new(80, 52, 88, 68)).Mirrored(50));
    /// <summary>
    /// The long star reaches 46 and so grows into the ring, which lies between 39 and 47, while the
    /// short one, turned by 45 degrees, ends free at 24. The centre hole goes last so that it
    /// pierces both stars.
    /// </summary>
    public static readonly SKPath Compass = Circle(50, 50, 47).Without(Circle(50, 50, 39)).And(Star(50, 50, 46, 10, 4))
        .And(Star(50, 50, 24, 11, 4, 45)).Without(Circle(50, 50, 5));
    public static readonly SKPath Anvil = Outline("M4 40H24V34H96C96 48 82 56 68 58C66 66 68 72 74 78H82V94H22V78H30C36 72 38 66 36 60" +
        "C20 60 6 54 4 40Z").And(Outline("M38 4L58 4L58 10L78 10L78 18L58 18L58 25L38 25Z"));
    public static readonly SKPath Crystal = Outline("M50 2L78 28L66 84L50 98L34 84L22 28Z")
        .Without(Line("M23 29L40 34L50 97L60 34L77 29M40 34H60M40 34L50 3L60 34", 2.8f)).And(Glint(88, 70, 20, 30))
        .And(Glint(12, 72, 16, 24));
    public static readonly SKPath FourGems = Diamond(50, 24, 36, 42).And(Diamond(50, 76, 36, 42)).And(Diamond(24, 50, 36, 42))
        .And(Diamond(76, 50, 36, 42));
    /// <summary>
    /// A tooth's foot lies at y 20, 30 from the centre, and its corners are about 32 away. The disc
    /// of 35 covers them, so the teeth and the wheel form one piece.
    /// </summary>
    public static readonly SKPath Gear = Turned(Outline("M42 2H58L61 20H39Z"), 8).And(Circle(50, 50, 35)).Without(Circle(50, 50, 17))
        .And(Diamond(50, 50, 15, 18));
    /// <summary>
    /// The lines of text are written for the right page only and mirrored to the left one.
    /// </summary>
    public static readonly SKPath Book = Half("M50 22C60 12 78 10 96 14V82C78 78 62 80 50 90Z").Without(Outline("M48.6 24H51.4V88H48.6Z"))
        .Without(Line("M60 32C68 28 78 27 86 28M60 46C68 42 78 41 86 42M60 60C68 56 78 55 86 56", 3.4f).Mirrored(50));
    public static readonly SKPath Scroll = Outline("M20 6H82C94 6 96 24 84 26V78C84 90 78 95 70 95H18C6 95 6 78 16 76H22V22" +
        "C22 10 12 14 12 20C10 12 14 6 20 6Z").Without(Line("M34 28H72M34 42H72M34 56H60", 4.4f))
        .Without(Outline("M28 79H66C63 84 64 88 67 90H28C22 88 22 81 28 79Z"));
    public static readonly SKPath Person = Circle(50, 26, 22).And(Outline("M6 97C8 68 24 54 38 52L50 66L62 52C76 54 92 68 94 97Z"));
    /// <summary>
    /// Moved scales about the origin before it shifts, so the front figure spans 6 * .76 - 2 to 94
    /// * .76 - 2, about x 3 to 69. The figure behind ends at about 98, and Behind parts them with a
    /// gap.
    /// </summary>
    public static readonly SKPath People = Behind(Person.Moved(30, 2, .72f), Person.Moved(-2, 22, .76f));
    public static readonly SKPath Ticket = Outline("M4 24H96V40C86 40 86 60 96 60V76H4V60C14 60 14 40 4 40Z")
        .Without(Star(42, 50, 18, 8, 5))
        .Without(Outline("M70 28H73V38H70ZM70 45H73V55H70ZM70 62H73V72H70Z"));
    public static readonly SKPath Bag = Outline("M36 26C28 16 30 6 36 4C42 10 46 4 50 8C54 4 58 10 64 4C70 6 72 16 64 26" +
        "C84 40 96 62 92 82C90 94 80 97 50 97C20 97 10 94 8 82C4 62 16 40 36 26Z").Without(Outline("M31 27H69V32H31Z"))
        .Without(Diamond(50, 62, 26, 34));
    public static readonly SKPath Door = Lancet(new(16, 2, 84, 98)).Without(Lancet(new(25, 13, 75, 98)))
        .And(Outline("M32 60H56V48L76 66L56 84V72H32Z").Moved(-4, -8));
    /// <summary>
    /// The shaft begins at x 50, inside the ring's outer edge at 53, so the two join without
    /// reaching the hole, which ends at 41.
    /// </summary>
    public static readonly SKPath Key = Circle(28, 50, 25).Without(Circle(28, 50, 13))
        .And(Outline("M50 45H97V55H92V70H82V55H76V66H67V55H50Z")).Moved(50, 50, 1, 0).Moved(-50, -50);
    public static readonly SKPath Feather = Outline("M94 4C52 2 22 30 20 68L6 94L13 98L27 75C66 76 96 46 94 4Z")
        .Without(Line("M28 71C42 52 56 40 76 22", 3.2f)).Without(Outline("M58 76L50 60L70 66ZM20 44L36 42L30 58Z"));
    public static readonly SKPath Hourglass = Half("M50 4H82V13H77C77 32 64 40 58 50C64 60 77 68 77 87H82V96H50Z")
        .Without(Half("M50 20H68C66 32 56 38 52 48L50 48Z")).Without(Half("M50 56C58 64 66 70 68 87H60C58 80 54 78 50 76Z"));
    public static readonly SKPath Gift = Outline("M6 34H94V52H6ZM12 57H88V96H12Z").Without(Outline("M43 34H46V96H43ZM54 34H57V96H54Z"))
        .And(Line("M50 32C40 2 12 8 24 26C30 32 42 32 50 32C58 32 70 32 76 26C88 8 60 2 50 32", 7));
    public static readonly SKPath Letter = Outline("M4 20H96V82H4Z").Without(Line("M6 24L50 58L94 24M8 80L36 50M92 80L64 50", 4.4f));
    public static readonly SKPath Chest = Outline("M14 44C14 20 26 12 50 12C74 12 86 20 86 44ZM8 49H40V60H60V49H92V90H8Z")
        .And(Outline("M44 46H56V56H44Z")).Without(Line("M26 16V42M74 16V42M26 52V88M74 52V88", 3.4f));
    public static readonly SKPath Lock = Outline("M12 44H88V97H12Z").And(Line("M28 46V30C28 -2 72 -2 72 30V46", 11))
        .Without(Circle(50, 64, 8)).Without(Outline("M47 66H53L56 84H44Z"));
    /// <summary>
    /// Shares body and keyhole with Lock, so a change to one should be made in both. The left leg
    /// still runs into the body, whose top is at y 44, while the right end stops at 22 and leaves
    /// the shackle open.
    /// </summary>
    public static readonly SKPath OpenLock = Outline("M12 44H88V97H12Z").And(Line("M28 46V28C28 0 68 0 72 22", 11))
        .Without(Circle(50, 64, 8)).Without(Outline("M47 66H53L56 84H44Z"));
    /// <summary>
    /// Heart scaled by .42 and shifted keeps its axis at x 50 and puts its tip at about y 40, so
    /// four quarter turns set the leaves around the centre with 10 units between it and each tip.
    /// The slit is cut before the stem is added, since it would otherwise cut the stem as well.
    /// </summary>
    public static readonly SKPath Clover = Turned(Heart.Moved(29, 1, .42f), 4).Without(Line("M50 50L72 72", 9))
        .And(Line("M50 50C58 62 66 76 72 94", 5));
    public static readonly SKPath Crown = Half("M50 14L66 46L92 24L84 74H50Z").And(Outline("M16 79H84V92H16Z")).And(Circle(50, 10, 8))
        .And(Circle(7, 21, 7).Mirrored(50)).Without(Diamond(50, 60, 12, 16));
    public static readonly SKPath Coin = Circle(50, 50, 47).Without(Circle(50, 50, 39)).And(Circle(50, 50, 35))
        .Without(Half("M50 26L64 50L50 74Z")).And(Half("M50 36L58 50L50 64Z"));
    public static readonly SKPath Flag = Outline("M14 2H22V98H14Z").And(Outline("M25 8C44 -2 60 20 94 8L84 34L94 60C60 72 44 50 25 60Z"));
    public static readonly SKPath Goblet = Half("M50 8H84C86 38 72 56 55 59V80H50Z")
        .And(Outline("M24 92C24 82 38 78 50 78C62 78 76 82 76 92Z"));
    public static readonly SKPath Potion = Outline("M36 4H64V14H60V34C78 42 90 58 90 74C90 92 76 97 50 97C24 97 10 92 10 74" +
        "C10 58 22 42 40 34V14H36Z").Without(Outline("M20 66C34 58 50 76 80 64C84 86 72 89 50 89C28 89 18 86 20 66Z"));
    public static readonly SKPath Bandage = Outline("M14 34L34 14C40 8 48 8 54 14L86 46C92 52 92 60 86 66L66 86C60 92 52 92 46 86L14 54" +
        "C8 48 8 40 14 34Z").Moved(50, 50, 1, 0).Moved(-50, -50).Without(Outline("M36 40L40 36L64 60L60 64ZM36 60L60 36L64 40L40 64Z"));

    // Marks
    public static readonly SKPath Check = Outline("M6 52L22 38L42 58L80 12L96 24L44 92Z");
    public static readonly SKPath Cancel = Outline("M20 6L50 36L80 6L94 20L64 50L94 80L80 94L50 64L20 94L6 80L36 50L6 20Z");
    public static readonly SKPath Chevron = Outline("M28 4H52L84 50L52 96H28L58 50Z");
    /// <summary>
    /// Points up when not turned; other directions come from the degrees given to Emblems, such as
    /// 180 for the arrows that point down.
    /// </summary>
    public static readonly SKPath UpArrow = Half("M50 4L94 54H68V96H50Z");
    public static readonly SKPath Return = Outline("M40 8V30C74 30 94 48 94 74C94 84 92 90 88 96C84 72 68 64 40 64V88L4 48Z");
    public static readonly SKPath Question = Letters("?", 50, 92, 116);
    public static readonly SKPath Exclamation = Outline("M38 3H62L57 66H43Z").And(Circle(50, 85, 11));
    public static readonly SKPath FivePoint = Star(50, 55, 52, 23, 5);
    public static readonly SKPath Finger = Outline("M34 50V12C34 0 52 0 52 12V42C56 38 64 39 66 45C71 42 78 44 79 50C85 48 92 52 92 60" +
        "V74C92 90 82 98 66 98H54C42 98 36 92 30 84L10 60C2 50 14 42 22 49Z");
    /// <summary>
    /// Unlike Sun, the notches lie at radius 15, inside the cut of 22, so the star falls apart into
    /// 12 separate rays around the disc.
    /// </summary>
    public static readonly SKPath Rays = Star(50, 50, 49, 15, 12).Without(Circle(50, 50, 22)).And(Circle(50, 50, 15));
    /// <summary>
    /// One hooked arrow and its copy at 180 degrees, each heading for the other's tail.
    /// </summary>
    public static readonly SKPath Merge = Turned(Outline("M10 40C10 16 30 4 52 8L52 -2L72 16L52 32V22C38 18 24 26 24 42Z"), 2);
    public static readonly SKPath BrokenChain = Line("M42 58L30 70C16 84 4 70 16 56L34 38M58 42L70 30C84 16 96 30 84 44L66 62", 10)
        .And(Line("M36 18L40 30M18 34L30 38M64 82L60 70M82 66L70 62", 6));
    public static readonly SKPath Note = Outline("M38 16L88 4V70C88 92 58 94 58 78C58 66 70 62 78 64V28L48 35V82C48 104 14 104 14 88" +
        "C14 74 28 72 38 76Z");
    public static readonly SKPath Horns = Half("M50 40C64 40 72 34 74 8C96 26 98 56 80 70C78 88 66 97 50 97Z")
        .Without(Outline("M30 62L46 70L36 76Z").Mirrored(50));
    /// <summary>
    /// Pan and cords are given on the right, centred on x 83, and mirrored to 17. The cords start
    /// at y 28, inside the beam that ends at 29, so the pans hang from it without a break.
    /// </summary>
    public static readonly SKPath Scale = Half("M50 4L56 12L54 22H92V29H54V82L72 88V96H50Z")
        .And(Outline("M68 62H98C98 76 68 76 68 62Z").Mirrored(50)).And(Line("M83 28L71 62M83 28L95 62", 2.8f).Mirrored(50));

    public static readonly SKPath Pip = Diamond(50, 50, 84, 96);
    public static readonly SKPath Gemstone = Outline("M26 10H74L96 38L50 96L4 38Z")
        .Without(Line("M6 38H94M26 11L34 38L50 94L66 38L74 11M34 38L50 11L66 38", 2.6f));

    /// <summary>Both sides of a figure of which the right half is given.</summary>
    static SKPath Half(string data) => Outline(data).Mirrored(50);

    /// <summary>
    /// Turns a stroke of the given width into a closed area, because And, Without and the later
    /// fills work on areas and a bare line has none.
    /// </summary>
    static SKPath Line(string data, float width) => Outline(data).Outlined(width);

    /// <summary>
    /// Takes the shape from the font, so the size is a type size and not the width or height of the
    /// result. It runs during class initialisation, where an exception would make every glyph
    /// unusable with a TypeInitializationException.
    /// </summary>
    static SKPath Letters(string text, float x, float y, float size) => Lettering.Outline(text, x, y, size, Weight.Black);

    /// <summary>
    /// Joins copies of a part turned in equal steps about (50, 50). The part itself serves as the
    /// copy at zero degrees, so the loop begins at 1: for 4 it adds 90, 180 and 270. With 1 or less
    /// the part comes back alone.
    /// </summary>
    static SKPath Turned(SKPath part, int times)
    {
        var all = part;
        for (var i = 1; i < times; i++)
            all = all.And(part.Moved(-50, -50).Moved(0, 0, 1, 360f / times * i).Moved(50, 50));
        return all;
    }

    /// <summary>Two shapes with a gap where the front one hides the other.</summary>
    static SKPath Behind(SKPath back, SKPath front) => back.Without(front.Outlined(7)).Without(front).And(front);

    /// <summary>
    /// Centres the blade on the origin first, so that both copies turn about their middle and cross
    /// at (50, 50); the one at minus degrees lies in front. For BroadSword the tip is 56 from the
    /// centre, or 65 after scaling by 1.16, and at 46 degrees it lands about 47 to the side and 45
    /// up, still inside the square.
    /// </summary>
    static SKPath Crossed(SKPath blade, float degrees)
    {
        var upright = blade.Moved(-50, -50);
        return Behind(upright.Moved(50, 50, 1.16f, degrees), upright.Moved(50, 50, 1.16f, -degrees));
    }

    static SKPath Blades()
    {
        // Drawn around x 0, so the shifts to 50, 26 and 74 below are the places of the blades
        // themselves. The outer two are slightly smaller and tilt by 8 degrees in opposite
        // directions.
        var blade = Outline("M-9 74C-14 44 -8 20 8 2C6 28 8 50 9 74Z");
        return blade.Moved(50, 0).And(blade.Moved(26, 8, .96f, -8)).And(blade.Moved(74, 6, .96f, 8));
    }
}
