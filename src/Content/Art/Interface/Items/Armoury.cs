using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface.Items;

/// <summary>Weapons, armour and jewels. The grade adds ornament, the element its colour.</summary>
static class Armoury
{
    static readonly Material Blade = Of("#F4F8FF", "#AEBBD6", "#5E6A8C"), Wood = Of("#B07A4C", "#6E4226", "#381C10"), Leather = Of("#7A4A56", "#46222E", "#220C14");

    static readonly (string Name, Func<Material, int, Piece[]> Build, float Turn)[] Kinds =
    [
        ("sword", Sword, 42), ("axe", Axe, 32), ("spear", Spear, 42), ("bow", Bow, 40), ("cane", Cane, 34), ("claw", Claw, 0),
        ("armor", Armor, 0), ("ring", Ring, 12), ("pendant", Pendant, 0),
    ];

    public static IEnumerable<AtlasSprite> Sprites =>
        from kind in Kinds
        from element in Common.Element.All
        from grade in Enumerable.Range(1, 3)
        select new AtlasSprite("Equip_01", $"equip_{kind.Name}_{element.Name}_{grade}", 92, 92, default,
            new Relic(kind.Build(element.Material, grade)) { Turn = kind.Turn, Aura = grade == 3 ? element.Material.Glow : null }.Paint);

    static Piece[] Sword(Material element, int grade) =>
    [
        grade == 3 ? new(Outline("M50 -4L60 12L57 24L62 34L57 62H43L38 34L43 24L40 12Z"), Blade) : new(Outline("M50 -2L58 14L57 62H43L42 14Z"), Blade),
        new(Outline("M48.4 16H51.6V58H48.4Z"), element),
        new(grade == 1 ? Outline("M28 61H72V69H28Z") : Half("M50 60C62 60 72 56 86 50C84 64 74 72 62 71L50 72Z"), Material.Amber),
        new(Outline("M45.5 71H54.5L53.5 88H46.5Z"), Leather),
        new(Circle(50, 92, 6), Material.Amber),
        new(Diamond(50, 66, 8 + grade * 2, 10 + grade * 2), element),
    ];

    static Piece[] Axe(Material element, int grade) =>
    [
        new(Outline("M46.5 4H53.5V100H46.5Z"), Wood),
        new(grade == 1 ? Outline("M54 14C68 14 78 8 84 0C96 18 96 40 84 56C76 46 66 42 54 42Z") : Half("M53 14C66 14 78 8 86 -2C98 18 98 42 86 60C77 47 66 43 53 43L50 43V14Z"), Blade),
        new(Outline("M42 14H58V43H42Z"), Material.Amber),
        new(Diamond(50, 28, 9 + grade * 2, 14 + grade * 2), element),
        new(Outline("M44 92H56V100H44Z"), Material.Amber),
    ];

    static Piece[] Spear(Material element, int grade) =>
    [
        new(Outline("M47.4 34H52.6V108H47.4Z"), Wood),
        new(grade == 1 ? Half("M50 -6L60 22L53 36H50Z") : Half("M50 -8L61 18L56 30L72 22C72 36 64 44 50 44Z"), Blade),
        new(Outline("M48.9 4H51.1V30H48.9Z"), element),
        new(Outline("M43.5 40H56.5V48H43.5Z"), Material.Amber),
        new(Diamond(50, 44, 7 + grade * 2, 9 + grade * 2), element),
        new(Outline("M49.4 50L66 66L52 62Z"), element),
    ];

    static Piece[] Bow(Material element, int grade) =>
    [
        new(Outline("M32 -2V102").Outlined(1.6f), Blade),
        new(Outline("M32 -2C46 4 58 16 62 36C64 46 64 54 62 64C58 84 46 96 32 102").Outlined(grade == 1 ? 6 : 8), grade == 1 ? Wood : Material.Amber),
        new(Outline("M57 38H69V62H57Z"), Leather),
        new(Outline("M6 48.4H82V51.6H6Z"), Wood),
        new(Outline("M102 50L80 41L85 50L80 59Z"), Blade),
        new(Outline("M2 41L16 41L22 50L16 59L2 59L9 50Z"), element),
        new(Diamond(63, 50, 8 + grade * 2, 12 + grade * 2), element),
    ];

    static Piece[] Cane(Material element, int grade) =>
    [
        new(Outline("M47 44H53V106H47Z"), Wood),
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
            new(blade.Moved(24, 6, .94f, -9), Blade), new(blade.Moved(50, 0), Blade), new(blade.Moved(77, 5, .94f, 9), Blade),
            new(Outline("M12 62C36 54 64 54 88 62L84 84C62 76 38 76 16 84Z"), Material.Amber),
            new(Outline("M20 82C38 76 62 76 80 82L74 100H26Z"), Leather),
            new(Diamond(50, 68, 10 + grade * 2, 12 + grade * 2), element),
        ];
    }

    static Piece[] Armor(Material element, int grade) =>
    [
        new(Half("M50 24L70 8L94 20L90 44L80 42L78 66L86 98H50Z"), element),
        new(Half("M50 30L66 16L74 40C72 60 62 74 50 80Z"), grade == 1 ? Leather : Blade),
        new(Half("M70 6L98 18C100 32 94 42 84 44C74 36 68 22 70 6Z"), Material.Amber),
        new(Outline("M20 74H80V82H20Z"), Material.Amber),
        new(Diamond(50, 78, 10 + grade * 3, 13 + grade * 3), element),
    ];

    static Piece[] Ring(Material element, int grade) =>
    [
        new(Circle(50, 64, 32).Without(Circle(50, 64, 22)), grade == 1 ? Blade : Material.Amber),
        new(Half("M50 24H72L66 42L50 46Z"), Material.Amber),
        new(Half("M50 -2H66L80 14L50 42Z"), element),
        new(Half("M50 2H62L50 30Z"), element with { Top = SKColors.White, Middle = element.Top }),
    ];

    static Piece[] Pendant(Material element, int grade) =>
    [
        new(Outline("M6 0C14 34 34 50 50 52C66 50 86 34 94 0").Outlined(3.4f), Material.Amber),
        new(grade == 1 ? Circle(50, 70, 22) : Star(50, 70, 32, 21, grade == 2 ? 6 : 8), Material.Amber),
        new(Half("M50 50C64 64 68 74 64 82C60 90 54 92 50 92Z"), element),
        new(Oval(new(41, 66, 48, 80)), element with { Top = SKColors.White, Middle = element.Top }),
    ];

    

    static SKPath Half(string data) => Outline(data).Mirrored(50);

    static Material Of(string top, string middle, string bottom) =>
        Material.Glass with { Top = SKColor.Parse(top), Middle = SKColor.Parse(middle), Bottom = SKColor.Parse(bottom) };
}
