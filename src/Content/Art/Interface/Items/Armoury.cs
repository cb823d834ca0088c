/*
 * Builds the 92 by 92 equipment icons as lists of flat pieces, each an outline with a material,
 * which a Relic paints. The static table All drives it: it walks Weapons and calls the shape
 * methods with a grade from 1 to 3, and Icon wraps the result under its id. Shapes are written on
 * a field about 100 units wide with the middle at x = 50, and pieces are listed from back to
 * front. The highest grade also receives an aura, while the shape methods decide for themselves
 * what else a grade changes.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface.Items;

/// <summary>Weapons, armour and jewels; the grade adds ornament.</summary>
static class Armoury
{
    /// <summary>
    /// Static fields are set in the order they are written. Weapons reads these three and All reads
    /// Weapons, so moving one of them below its reader would hand over an unset value.
    /// </summary>
    static readonly Material Fire = Element.All[0].Material, Dawn = Element.All[3].Material, Dark = Element.All[4].Material;

    /// <summary>The six kinds, each with the blade and the stone of its three weapons.</summary>
    static readonly (Func<Material, Material, int, Piece[]> Build, float Turn, (Material Blade, Material Stone)[] Makes)[] Weapons =
    [
        (Sword, 42, [(Stuff.Steel, Stuff.Iron), (Stuff.MoonSteel, Material.Azure), (Polished(Material.Crimson), Material.Crimson)]),
        (Axe, 32, [(Stuff.Iron, Stuff.Rust), (Stuff.Silver, Material.Emerald), (Polished(Fire), Fire)]),
        (Spear, 42, [(Stuff.Steel, Stuff.Hide), (Stuff.Honey, Material.Azure), (Stuff.Bone, Material.Emerald)]),
        (Bow, 40, [(Stuff.Wood, Material.Emerald), (Polished(Material.Emerald), Stuff.White), (Stuff.Night, Dawn)]),
        (Cane, 34, [(Stuff.Wood, Stuff.Silver), (Stuff.Silver, Material.Azure), (Material.Amber, Dawn)]),
        (Claw, 0, [(Stuff.Bone, Stuff.Iron), (Polished(Dark), Dark), (Stuff.Obsidian, Material.Crimson)]),
    ];

    /// <summary>By the ids of the tables: weapons, armour, jewellery, and the sets that belong to one slayer.</summary>
    public static readonly SpriteTable All = new("Equip_01")
    {
        Weapons.SelectMany((weapon, kind) => weapon.Makes.Select((make, index) => Icon(100001 + kind * 1000 + index,
            weapon.Build(make.Blade, make.Stone, index + 1), weapon.Turn, index == 2 ? make.Stone.Glow : null))),
        Enumerable.Range(1, 3).Select(grade =>
            Icon(200000 + grade, Cloak(grade switch { 1 => Stuff.Hide, 2 => Stuff.Night, _ => Stuff.White }, grade), 0, grade == 3
            ? Material.Azure.Glow : null)),
        Enumerable.Range(1, 3).Select(grade =>
            Icon(201000 + grade, Armor(grade switch { 1 => Stuff.Leather, 2 => Material.Azure, _ => Material.Emerald }, grade), 0,
            grade == 3 ? Material.Emerald.Glow : null)),
        Icons(300001, Bracelet(Material.Crimson), Things.Watch(Stuff.Silver), Ring(Element.All[4].Material, 3)),
        Icons(301001, Things.Bell(Material.Amber), Earrings(Stuff.Honey), Pendant(Material.Azure, 3)),
        Set(400010, Sword, Dark), Set(400020, Sword, Fire), Set(400030, Spear, Material.Emerald),
    };

    /// <summary>Steel with the colour of a stone in it.</summary>
    static Material Polished(Material stone) =>
        stone with { Top = stone.Top.Lighten(.75f), Middle = stone.Middle.Lighten(.25f), Bottom = stone.Bottom.Lighten(.1f) };

    /// <summary>
    /// The position gives both id and grade: 300001 with three things yields 300001, 300002 and
    /// 300003. The third gets the amber glow whatever its own stone is, unlike weapons, which glow
    /// in the colour of theirs.
    /// </summary>
    static IEnumerable<AtlasSprite> Icons(int first, params Piece[][] things) =>
        things.Select((pieces, index) => Icon(first + index, pieces, 0, index == 2 ? Material.Amber.Glow : null));

    /// <summary>Weapon, garment and token, made for one slayer, and what they lie on.</summary>
    static IEnumerable<AtlasSprite> Set(int id, Func<Material, Material, int, Piece[]> weapon, Material tone) =>
    [
        Icon(id + 1, weapon(Polished(tone), tone, 3), 42, tone.Glow), Icon(id + 2, Cloak(tone, 3), 0, tone.Glow),
        Icon(id + 3, Pendant(tone, 3), 0, tone.Glow), new("Equip_01", $"equip_base_{id}", 100, 100, 24, Ground(tone)),
    ];

    /// <summary>
    /// Painted as a 100 by 100 sprite of its own, so the item icons can lie on it with a margin of
    /// 4 on each side.
    /// </summary>
    static Painter Ground(Material tone) => (canvas, box) =>
    {
        // The tones move down one step, middle to top and bottom to middle, so the slot is darker
        // than an item made of the same tone and the item stands out.
        Plates.Slot(tone with { Top = tone.Middle, Middle = tone.Bottom, Bottom = tone.Bottom.Darken(.5f) })(canvas, box);
        // The halo comes second because the slot would cover it.
        canvas.RoseHalo(box.MidX, box.MidY, box.Width * .4f, tone.Glow, .45f, 8, .7f);
    };

    /// <summary>
    /// The id becomes the sprite name, so 100001 is found as equip_100001. A null aura means no
    /// glow.
    /// </summary>
    static AtlasSprite Icon(int id, Piece[] pieces, float turn, SKColor? aura) =>
        new("Equip_01", $"equip_{id}", 92, 92, default, new Relic(pieces) { Turn = turn, Aura = aura }.Paint);

    /// <summary>
    /// The second piece lays a fold over the cloth by using the bottom tone as its middle. Grade 1
    /// has a wooden collar and an amber clasp; higher grades have a white collar and a clasp in the
    /// cloth's own material, growing from 13 by 15 to 17 by 19.
    /// </summary>
    static Piece[] Cloak(Material cloth, int grade) =>
    [
        new(Half("M50 14L72 6L96 96L74 88L50 98Z"), cloth), new(Half("M50 20L62 14L70 90L50 96Z"), cloth with { Middle = cloth.Bottom }),
        new(Half("M50 2C66 0 78 8 82 24C70 32 60 30 50 26Z"), grade == 1 ? Stuff.Wood : Stuff.White),
        new(Outline("M22 88L28 84L32 92L26 95ZM78 88L72 84L68 92L74 95Z"), Material.Amber),
        new(Diamond(50, 26, 11 + grade * 2, 13 + grade * 2), grade == 1 ? Material.Amber : cloth),
    ];

    /// <summary>
    /// Twelve beads stand 30 degrees apart. Neighbours are about 18 units apart but 22 wide, so
    /// they overlap into a closed band. Indexes 0, 3, 6 and 9 take the given material, which puts
    /// it at the right, bottom, left and top. In the first Select, bead is a number that hides the
    /// parameter; in the second it is the material again.
    /// </summary>
    static Piece[] Bracelet(Material bead) =>
    [
        .. Enumerable.Range(0, 12).Select(bead => bead * MathF.Tau / 12)
            .Select((angle, index) =>
            new Piece(Circle(50 + 36 * MathF.Cos(angle), 52 + 34 * MathF.Sin(angle), 11), index % 3 == 0 ? bead : Stuff.Wood)),
    ];

    /// <summary>
    /// The pair hangs at 27 and 73, both 23 from the middle. Hook and drop are drawn around x = 0
    /// and moved into place, whereas the oval is given its final position directly.
    /// </summary>
    static Piece[] Earrings(Material stone) =>
    [
        .. new[] { 27f, 73 }.SelectMany(x => new Piece[]
        {
            new(Outline("M0 30C-14 12 0 -4 10 6").Moved(x, 0).Outlined(3.4f), Material.Amber),
            new(Outline("M0 30C18 50 22 70 0 94C-22 70 -18 50 0 30Z").Moved(x, 0), stone),
            new(Oval(new(x - 3.4f, 46, x + 3.4f, 84)), Stuff.Obsidian),
        }),
    ];

    /// <summary>
    /// Also used by Set with grade 3, so a change to the richest blade shows in the slayers' swords
    /// too.
    /// </summary>
    static Piece[] Sword(Material blade, Material element, int grade)
    {
        // Grade 2 narrows at the waist and grade 3 has barbs. The default arm takes any grade
        // other than 1 and 2.
        var edge = grade switch
        {
            1 => Outline("M50 -4L61 14V62H39V14Z"),
            2 => Outline("M50 -10L62 10L59 34L62 62H38L41 34L38 10Z"),
            _ => Outline("M50 -12L65 10L58 24L66 40L60 62H40L34 40L42 24L35 10Z"),
        };
        // The edge serves twice: whole as the blade, then through Bevel, which cuts away what lies
        // left of x = 50 and shades the rest. An edge therefore needs its ridge on x = 50. The
        // stone comes last so that it covers the joint of blade, guard and grip; at grade 3 it
        // measures 16 by 18.
        return
        [
            new(edge, blade), Bevel(edge, blade), new(Outline("M48 12H52V58H48Z"), element),
            new(grade == 1 ? Outline("M26 60H74V70H26Z") : Half("M50 60C62 60 74 56 88 48C88 66 76 75 62 72L50 73Z"), Material.Amber),
            new(Outline("M45 71H55L54 89H46Z"), Stuff.Leather), new(Circle(50, 93, 7), Material.Amber),
            new(Diamond(50, 66, 10 + grade * 2, 12 + grade * 2), element),
        ];
    }

    /// <summary>The far half of a blade lies in the shade.</summary>
    static Piece Bevel(SKPath edge, Material blade) =>
        new(edge.Without(Outline("M-50 -50H50V150H-50Z")), blade with { Top = blade.Middle, Middle = blade.Middle.Mix(blade.Bottom, .5f) });

    /// <summary>
    /// Grade 1 has one cutting side. Higher grades mirror it into a double head, whose outline runs
    /// back to x = 50 so that the two halves meet without a gap. The haft comes first and
    /// disappears under head and collar.
    /// </summary>
    static Piece[] Axe(Material blade, Material element, int grade) =>
    [
        new(Outline("M46.5 4H53.5V100H46.5Z"), Stuff.Wood),
        new(grade == 1 ? Outline("M54 14C68 14 78 8 84 0C96 18 96 40 84 56C76 46 66 42 54 42Z")
            : Half("M53 16C65 16 75 11 81 4C92 20 92 40 81 56C73 46 64 42 53 42L50 42V16Z"), blade),
        new(Outline("M42 14H58V43H42Z"), Material.Amber),
        new(Diamond(50, 28, 9 + grade * 2, 14 + grade * 2), element),
        new(Outline("M44 92H56V100H44Z"), Material.Amber),
    ];

    /// <summary>
    /// The grade changes the head and the size of the stone; shaft, collar and tag stay the same.
    /// </summary>
    static Piece[] Spear(Material blade, Material element, int grade)
    {
        // Grades 2 and 3 add side hooks, at 74 and 76 before mirroring. The outlines begin and end
        // on x = 50, as both Half and Bevel need.
        var edge = grade switch
        {
            1 => Half("M50 -10L64 20L56 38H50Z"),
            2 => Half("M50 -12L63 18L57 32L74 22C74 38 66 46 50 46Z"),
            _ => Half("M50 -14L66 14L58 24L76 12C82 30 74 46 50 48Z"),
        };
        // The collar from 41 to 50 hides where the head ends on the shaft. The last piece, a small
        // tag, hangs on the right only and is not mirrored.
        return
        [
            new(Outline("M46.6 34H53.4V110H46.6Z"), Stuff.Wood), new(edge, blade), Bevel(edge, blade),
            new(Outline("M48.4 2H51.6V30H48.4Z"), element), new(Outline("M42 41H58V50H42Z"), Material.Amber),
            new(Diamond(50, 45, 9 + grade * 2, 11 + grade * 2), element), new(Outline("M51 52L72 70L53 66Z"), element),
        ];
    }

    /// <summary>
    /// String and limb are open lines without an area, so Outlined turns them into strips; the limb
    /// is 6 wide at grade 1 and 8 above. Shaft, tip and feathers of the arrow share the axis y = 50
    /// and must be moved together.
    /// </summary>
    static Piece[] Bow(Material blade, Material element, int grade) =>
    [
        new(Outline("M32 -2V102").Outlined(1.6f), Stuff.Steel),
        new(Outline("M32 -2C46 4 58 16 62 36C64 46 64 54 62 64C58 84 46 96 32 102").Outlined(grade == 1 ? 6 : 8), blade),
        new(Outline("M57 38H69V62H57Z"), Stuff.Leather),
        new(Outline("M6 48.4H82V51.6H6Z"), Stuff.Wood),
        new(Outline("M102 50L80 41L85 50L80 59Z"), Stuff.Steel),
        new(Outline("M2 41L16 41L22 50L16 59L2 59L9 50Z"), element),
        new(Diamond(63, 50, 8 + grade * 2, 12 + grade * 2), element),
    ];

    /// <summary>
    /// The crescent is a circle of radius 25 less one of radius 21 set 10 higher, which leaves it
    /// open at the top and 14 thick below. In it sits a ball at grade 1, a star of four points at
    /// grade 2 and one of eight at grade 3.
    /// </summary>
    static Piece[] Cane(Material blade, Material element, int grade) =>
    [
        new(Outline("M47 44H53V106H47Z"), Stuff.Wood),
        new(Circle(50, 22, 25).Without(Circle(50, 12, 21)), blade),
        new(grade == 1 ? Circle(50, 16, 11) : Star(50, 16, 17, 8, grade == 2 ? 4 : 8), element),
        new(Outline("M42 44H58V51H42Z"), Material.Amber),
        new(Outline("M44 84H56V89H44Z"), Material.Amber),
    ];

    /// <summary>
    /// The grade only enlarges the stone; the three hooks are the same for all.
    /// </summary>
    static Piece[] Claw(Material blade, Material element, int grade)
    {
        // Drawn around x = 0 so that one outline can be placed three times.
        var hook = Outline("M-8 66C-13 40 -8 18 8 -2C6 26 8 46 8 66Z");
        // The outer hooks are a little smaller and turned 9 degrees in opposite directions. The
        // amber band follows them in the list to hide their lower ends.
        return
        [
            new(hook.Moved(24, 6, .94f, -9), blade), new(hook.Moved(50, 0), blade),
            new(hook.Moved(77, 5, .94f, 9), blade),
            new(Outline("M12 62C36 54 64 54 88 62L84 84C62 76 38 76 16 84Z"), Material.Amber),
            new(Outline("M20 82C38 76 62 76 80 82L74 100H26Z"), Stuff.Leather),
            new(Diamond(50, 68, 10 + grade * 2, 12 + grade * 2), element),
        ];
    }

    /// <summary>
    /// The breastplate is leather at grade 1 and steel above. The buckle is centred at y = 78, the
    /// middle of the belt, and grows by 3 per grade to 19 by 22.
    /// </summary>
    static Piece[] Armor(Material element, int grade) =>
    [
        new(Half("M50 24L70 8L94 20L90 44L80 42L78 66L86 98H50Z"), element),
        new(Half("M50 30L66 16L74 40C72 60 62 74 50 80Z"), grade == 1 ? Stuff.Leather : Stuff.Steel),
        new(Half("M70 6L98 18C100 32 94 42 84 44C74 36 68 22 70 6Z"), Material.Amber),
        new(Outline("M20 74H80V82H20Z"), Material.Amber),
        new(Diamond(50, 78, 10 + grade * 3, 13 + grade * 3), element),
    ];

    /// <summary>
    /// The grade only chooses the metal, steel for 1 and amber above, so grades 2 and 3 look alike.
    /// The last piece is a bright facet on the stone.
    /// </summary>
    public static Piece[] Ring(Material element, int grade) =>
    [
        new(Circle(50, 64, 32).Without(Circle(50, 64, 22)), grade == 1 ? Stuff.Steel : Material.Amber),
        new(Half("M50 24H72L66 42L50 46Z"), Material.Amber),
        new(Half("M50 -2H66L80 14L50 42Z"), element),
        new(Half("M50 2H62L50 30Z"), element with { Top = SKColors.White, Middle = element.Top }),
    ];

    /// <summary>
    /// The setting is a disc at grade 1, a star of six points at grade 2 and one of eight at grade
    /// 3. The small oval lies left of the middle as a reflection and is therefore not mirrored.
    /// </summary>
    public static Piece[] Pendant(Material element, int grade) =>
    [
        new(Outline("M6 0C14 34 34 50 50 52C66 50 86 34 94 0").Outlined(3.4f), Material.Amber),
        new(grade == 1 ? Circle(50, 70, 22) : Star(50, 70, 32, 21, grade == 2 ? 6 : 8), Material.Amber),
        new(Half("M50 50C64 64 68 74 64 82C60 90 54 92 50 92Z"), element),
        new(Oval(new(41, 66, 48, 80)), element with { Top = SKColors.White, Middle = element.Top }),
    ];



    /// <summary>
    /// The data describes the right side only and is completed at x = 50: a corner at (72, 6) gains
    /// a twin at (28, 6). Outlines should touch x = 50, or a gap stays open between the halves.
    /// </summary>
    static SKPath Half(string data) => Outline(data).Mirrored(50);

}
