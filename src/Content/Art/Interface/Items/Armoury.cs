using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface.Items;

/// <summary>Weapons, armour and jewels; the grade adds ornament.</summary>
static class Armoury
{
    static readonly Func<Material, int, Piece[]>[] Weapons = [Sword, Axe, Spear, Bow, Cane, Claw];
    static readonly float[] Turns = [42, 32, 42, 40, 34, 0];

    /// <summary>By the ids of the tables: weapons, armour, jewellery, and the sets that belong to one slayer.</summary>
    public static readonly SpriteTable All = new("Equip_01")
    {
        from kind in Enumerable.Range(0, 6) from grade in Enumerable.Range(1, 3)
        select Icon(100000 + kind * 1000 + grade, Weapons[kind](Tone(grade), grade), Turns[kind], grade == 3 ? Tone(grade).Glow : null),
        Enumerable.Range(1, 3).Select(grade =>
            Icon(200000 + grade, Cloak(grade switch { 1 => Stuff.Hide, 2 => Stuff.Night, _ => Stuff.White }, grade), 0, grade == 3
            ? Material.Azure.Glow : null)),
        Enumerable.Range(1, 3).Select(grade =>
            Icon(201000 + grade, Armor(grade switch { 1 => Stuff.Leather, 2 => Material.Azure, _ => Material.Emerald }, grade), 0,
            grade == 3 ? Material.Emerald.Glow : null)),
        Icons(300001, Bracelet(Material.Crimson), Things.Watch(Stuff.Silver), Ring(Element.All[4].Material, 3)),
        Icons(301001, Things.Bell(Material.Amber), Earrings(Stuff.Honey), Pendant(Material.Azure, 3)),
        Set(400010, Sword, 42, Element.All[4].Material), Set(400020, Sword, 42, Element.All[0].Material),
        Set(400030, Spear, 42, Element.All[2].Material),
    };

    static Material Tone(int grade) => grade switch { 1 => Stuff.Iron, 2 => Material.Azure, _ => Material.Crimson };

    static IEnumerable<AtlasSprite> Icons(int first, params Piece[][] things) =>
        things.Select((pieces, index) => Icon(first + index, pieces, 0, index == 2 ? Material.Amber.Glow : null));

    /// <summary>Weapon, garment and token, made for one slayer.</summary>
    static IEnumerable<AtlasSprite> Set(int id, Func<Material, int, Piece[]> weapon, float turn, Material tone) =>
        [Icon(id + 1, weapon(tone, 3), turn, tone.Glow), Icon(id + 2, Cloak(tone, 3), 0, tone.Glow),
            Icon(id + 3, Pendant(tone, 3), 0, tone.Glow)];

    static AtlasSprite Icon(int id, Piece[] pieces, float turn, SKColor? aura) =>
        new("Equip_01", $"equip_{id}", 92, 92, default, new Relic(pieces) { Turn = turn, Aura = aura }.Paint);

    static Piece[] Cloak(Material cloth, int grade) =>
    [
        new(Half("M50 14L72 6L96 96L74 88L50 98Z"), cloth), new(Half("M50 20L62 14L70 90L50 96Z"), cloth with { Middle = cloth.Bottom }),
        new(Half("M50 2C66 0 78 8 82 24C70 32 60 30 50 26Z"), grade == 1 ? Stuff.Wood : Stuff.White),
        new(Outline("M22 88L28 84L32 92L26 95ZM78 88L72 84L68 92L74 95Z"), Material.Amber),
        new(Diamond(50, 26, 11 + grade * 2, 13 + grade * 2), grade == 1 ? Material.Amber : cloth),
    ];

    static Piece[] Bracelet(Material bead) =>
    [
        .. Enumerable.Range(0, 12).Select(bead => bead * MathF.Tau / 12)
            .Select((angle, index) =>
            new Piece(Circle(50 + 36 * MathF.Cos(angle), 52 + 34 * MathF.Sin(angle), 11), index % 3 == 0 ? bead : Stuff.Wood)),
    ];

    static Piece[] Earrings(Material stone) =>
    [
        .. new[] { 27f, 73 }.SelectMany(x => new Piece[]
        {
            new(Outline("M0 30C-14 12 0 -4 10 6").Moved(x, 0).Outlined(3.4f), Material.Amber),
            new(Outline("M0 30C18 50 22 70 0 94C-22 70 -18 50 0 30Z").Moved(x, 0), stone),
            new(Oval(new(x - 3.4f, 46, x + 3.4f, 84)), Stuff.Obsidian),
        }),
    ];

    static Piece[] Sword(Material element, int grade) =>
    [
        grade == 3 ? new(Outline("M50 -4L60 12L57 24L62 34L57 62H43L38 34L43 24L40 12Z"), Stuff.Steel)
            : new(Outline("M50 -2L58 14L57 62H43L42 14Z"), Stuff.Steel),
        new(Outline("M48.4 16H51.6V58H48.4Z"), element),
        new(grade == 1 ? Outline("M28 61H72V69H28Z") : Half("M50 60C62 60 72 56 86 50C84 64 74 72 62 71L50 72Z"), Material.Amber),
        new(Outline("M45.5 71H54.5L53.5 88H46.5Z"), Stuff.Leather),
        new(Circle(50, 92, 6), Material.Amber),
        new(Diamond(50, 66, 8 + grade * 2, 10 + grade * 2), element),
    ];

    static Piece[] Axe(Material element, int grade) =>
    [
        new(Outline("M46.5 4H53.5V100H46.5Z"), Stuff.Wood),
        new(grade == 1 ? Outline("M54 14C68 14 78 8 84 0C96 18 96 40 84 56C76 46 66 42 54 42Z")
            : Half("M53 16C65 16 75 11 81 4C92 20 92 40 81 56C73 46 64 42 53 42L50 42V16Z"), Stuff.Steel),
        new(Outline("M42 14H58V43H42Z"), Material.Amber),
        new(Diamond(50, 28, 9 + grade * 2, 14 + grade * 2), element),
        new(Outline("M44 92H56V100H44Z"), Material.Amber),
    ];

    static Piece[] Spear(Material element, int grade) =>
    [
        new(Outline("M47.4 34H52.6V108H47.4Z"), Stuff.Wood),
        new(grade == 1 ? Half("M50 -6L60 22L53 36H50Z") : Half("M50 -8L61 18L56 30L72 22C72 36 64 44 50 44Z"), Stuff.Steel),
        new(Outline("M48.9 4H51.1V30H48.9Z"), element),
        new(Outline("M43.5 40H56.5V48H43.5Z"), Material.Amber),
        new(Diamond(50, 44, 7 + grade * 2, 9 + grade * 2), element),
        new(Outline("M49.4 50L66 66L52 62Z"), element),
    ];

    static Piece[] Bow(Material element, int grade) =>
    [
        new(Outline("M32 -2V102").Outlined(1.6f), Stuff.Steel),
        new(Outline("M32 -2C46 4 58 16 62 36C64 46 64 54 62 64C58 84 46 96 32 102").Outlined(grade == 1 ? 6 : 8), grade == 1 ? Stuff.Wood
            : Material.Amber),
        new(Outline("M57 38H69V62H57Z"), Stuff.Leather),
        new(Outline("M6 48.4H82V51.6H6Z"), Stuff.Wood),
        new(Outline("M102 50L80 41L85 50L80 59Z"), Stuff.Steel),
        new(Outline("M2 41L16 41L22 50L16 59L2 59L9 50Z"), element),
        new(Diamond(63, 50, 8 + grade * 2, 12 + grade * 2), element),
    ];

    static Piece[] Cane(Material element, int grade) =>
    [
        new(Outline("M47 44H53V106H47Z"), Stuff.Wood),
        new(Circle(50, 22, 25).Without(Circle(50, 12, 21)), Material.Amber),
        new(grade == 1 ? Circle(50, 16, 11) : Star(50, 16, 17, 8, grade == 2 ? 4 : 8), element),
        new(Outline("M42 44H58V51H42Z"), Material.Amber),
        new(Outline("M44 84H56V89H44Z"), Material.Amber),
    ];

    static Piece[] Claw(Material element, int grade)
    {
        var blade = Outline("M-8 66C-13 40 -8 18 8 -2C6 26 8 46 8 66Z");
        return
        [
            new(blade.Moved(24, 6, .94f, -9), Stuff.Steel), new(blade.Moved(50, 0), Stuff.Steel),
            new(blade.Moved(77, 5, .94f, 9), Stuff.Steel),
            new(Outline("M12 62C36 54 64 54 88 62L84 84C62 76 38 76 16 84Z"), Material.Amber),
            new(Outline("M20 82C38 76 62 76 80 82L74 100H26Z"), Stuff.Leather),
            new(Diamond(50, 68, 10 + grade * 2, 12 + grade * 2), element),
        ];
    }

    static Piece[] Armor(Material element, int grade) =>
    [
        new(Half("M50 24L70 8L94 20L90 44L80 42L78 66L86 98H50Z"), element),
        new(Half("M50 30L66 16L74 40C72 60 62 74 50 80Z"), grade == 1 ? Stuff.Leather : Stuff.Steel),
        new(Half("M70 6L98 18C100 32 94 42 84 44C74 36 68 22 70 6Z"), Material.Amber),
        new(Outline("M20 74H80V82H20Z"), Material.Amber),
        new(Diamond(50, 78, 10 + grade * 3, 13 + grade * 3), element),
    ];

    public static Piece[] Ring(Material element, int grade) =>
    [
        new(Circle(50, 64, 32).Without(Circle(50, 64, 22)), grade == 1 ? Stuff.Steel : Material.Amber),
        new(Half("M50 24H72L66 42L50 46Z"), Material.Amber),
        new(Half("M50 -2H66L80 14L50 42Z"), element),
        new(Half("M50 2H62L50 30Z"), element with { Top = SKColors.White, Middle = element.Top }),
    ];

    public static Piece[] Pendant(Material element, int grade) =>
    [
        new(Outline("M6 0C14 34 34 50 50 52C66 50 86 34 94 0").Outlined(3.4f), Material.Amber),
        new(grade == 1 ? Circle(50, 70, 22) : Star(50, 70, 32, 21, grade == 2 ? 6 : 8), Material.Amber),
        new(Half("M50 50C64 64 68 74 64 82C60 90 54 92 50 92Z"), element),
        new(Oval(new(41, 66, 48, 80)), element with { Top = SKColors.White, Middle = element.Top }),
    ];

    

    static SKPath Half(string data) => Outline(data).Mirrored(50);

}
