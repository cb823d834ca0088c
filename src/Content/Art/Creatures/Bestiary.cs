using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Creatures;

/// <summary>Everything that lies in wait along the road.</summary>
public static class Bestiary
{
    public static IEnumerable<Artwork> Drawings =>
        All.SelectMany(creature => (Artwork[])[creature.Picture, creature.Icon]);

    public static IEnumerable<FigureDrawing> Moving => All.Select(creature => creature.Figure);

    static readonly Material
        Shade = Of("#6A4AA8", "#35206A", "#140A30", "#B88CFF"), Fur = Of("#6E7AA8", "#353E6A", "#12162E", "#B8CCFF"),
        Bone = Of("#FFFBEC", "#DCCCAC", "#7A6450", "#FFFFFF"),
        Steel = Of("#B4BED8", "#626C90", "#262C48", "#F0F6FF"), Sheet = Of("#F2F4FF", "#B4BCE4", "#5E649A", "#FFFFFF"),
        Stone = Of("#A09CB8", "#5E5A7A", "#2A2744", "#D8D4F0"),
        Blood = Of("#E83A54", "#9A1030", "#40040F", "#FF9A9A"), Leaf = Of("#5EAE78", "#22684A", "#0A2C22", "#B4FFC8"),
        Gold = Of("#FFE08A", "#C8922E", "#60380C", "#FFF6D0"),
        Wood = Of("#A8744A", "#64402A", "#2C170E", "#E8B888"), Night = Of("#4A3A70", "#1E1438", "#080412", "#8E74D0"),
        Dragon = Of("#D85A4A", "#7E1826", "#2C0410", "#FFB48A"),
        Ember = Of("#FFB04A", "#FF6A2A", "#A82008", "#FFE08A"), Ice = Of("#BFE8FF", "#5AA0E0", "#1C4A8A", "#DFF6FF");

    public static readonly Creature[] All =
    [
        new("shade", 130,
            new Limb("body",
                P("M20 168C10 130 34 104 52 92C58 66 82 46 108 50C118 36 134 30 146 34C140 42 138 52 142 62C166 78 176 112 180 142" +
                    "C184 166 176 180 160 182H42C30 182 22 178 20 168Z", Shade),
                P("M36 180C34 190 48 190 48 180ZM120 180C118 194 136 194 136 180Z", Shade)),
            new Limb("eyes",
                G("M44 108C50 96 66 98 70 112C60 118 50 116 44 108ZM92 112C98 98 114 98 120 108C112 118 100 118 92 112Z", Blood),
                P("M56 136C70 148 92 148 106 134C102 154 62 156 56 136Z", Night), P("M64 140L70 150L76 142ZM86 142L92 150L98 139Z", Bone))),

        new("bat", 120,
            new Limb("wing_far", P("M110 84C124 40 160 20 196 30C184 42 184 54 190 66C174 62 166 70 166 84" +
                "C154 76 142 82 138 96C130 90 118 94 114 104Z", Night)),
            new Limb("wing_near", P("M86 90C76 44 40 24 4 34C16 46 16 58 10 70C26 66 34 74 34 88C46 80 58 86 62 100" +
                "C70 94 80 98 86 110Z", Shade), P("M82 94C66 66 46 48 20 42M62 98C58 76 46 60 34 52", Blood, line: 2.4f)),
            new Limb("body",
                P("M70 62L62 26L88 46C98 42 108 42 118 48L142 26L136 66C148 84 146 116 130 132C112 148 84 146 70 130C56 114 56 80 70 62Z",
                    Shade), P("M72 54L70 38L82 48ZM130 56L134 40L122 50Z", Blood),
                    P("M82 116C94 124 108 124 118 114L114 126L108 120L100 126L92 120L87 127Z", Bone)),
            new Limb("eyes",
                G("M68 84C78 74 92 80 94 92C84 98 72 94 68 84ZM108 92C110 80 124 74 132 84C128 94 118 98 108 92Z", Gold))),

        new("lantern_ghost", 150,
            new Limb("body", P("M62 70C62 30 88 12 114 14C146 16 164 42 164 78C166 116 172 148 184 176" +
                "C170 172 162 178 156 190C146 178 134 178 126 190C116 178 104 178 96 188C88 176 76 176 64 182C70 148 62 108 62 70Z",
                Sheet)),
            new Limb("face", P("M76 62C82 54 92 58 92 70C92 80 80 80 77 74ZM110 70C110 58 122 54 128 62" +
                "C128 76 112 82 110 70ZM92 90C98 86 106 86 110 90C112 104 90 104 92 90Z", Night)),
            new Limb("arm", P("M86 104C66 108 46 104 34 96C28 104 34 114 44 116C60 122 80 124 92 118Z", Sheet)),
            new Limb("lantern", P("M38 100V116", Steel, line: 3), P("M22 124L38 112L54 124L50 164H26Z", Steel),
                G("M30 128H46L44 158H32Z", Ember))),

        new("mimic", 140,
            new Limb("base", P("M22 116H178V182H22Z", Wood),
                P("M22 116H178V126H22ZM22 170H178V182H22ZM40 116H54V182H40ZM146 116H160V182H146Z", Gold)),
            new Limb("tongue", P("M128 116C126 96 70 100 42 120C24 132 14 150 26 156C36 158 40 140 58 130" +
                "C80 120 104 124 128 124Z", Blood)),
            new Limb("teeth", P("M28 118L36 98L46 118L58 96L70 118L84 96L98 118L112 96L126 118L140 96L152 118L164 98" +
                "L172 118Z", Bone)),
            new Limb("lid", P("M22 84C16 40 46 18 104 20C160 18 186 44 178 88Z", Wood),
                P("M40 36L50 28L58 86H44ZM146 30L158 38L158 88H144ZM20 76H180V90H20Z", Gold),
                P("M26 88L36 108L46 90L58 110L70 90L84 110L98 90L112 110L126 90L140 110L152 90L164 108L174 90Z", Bone),
                G("M64 48C74 40 88 48 88 60C78 68 66 62 64 48ZM112 60C112 48 126 40 136 48C134 62 122 68 112 60Z", Blood))),

        new("thorn_rose", 150,
            new Limb("root", P("M104 100C96 130 100 150 92 168C70 172 48 178 34 190C60 186 84 186 100 182" +
                "C116 186 140 186 168 190C152 176 128 172 112 166C118 148 114 124 114 100Z", Leaf)),
            new Limb("leaf_far", P("M112 132C130 108 158 104 182 118C166 138 136 146 112 138Z", Leaf)),
            new Limb("leaf_near", P("M98 142C78 118 46 118 20 136C42 156 74 158 98 148Z", Leaf)),
            new Limb("head",
                P("M104 10C126 4 150 18 154 40C174 48 178 78 160 92C156 114 128 124 108 114C86 126 56 114 54 92C34 80 36 50 56 40" +
                    "C58 18 82 2 104 10Z", Blood), P("M104 26C122 20 138 32 140 48C152 58 150 76 136 82C128 98 108 100 100 92" +
                    "C84 98 66 88 68 72C58 60 64 44 78 42C82 28 94 22 104 26Z", Blood),
                P("M72 66C84 56 122 56 134 66C128 92 78 92 72 66Z", Night),
                P("M76 64L83 78L91 62L99 80L107 62L115 79L122 62L129 74L132 64Z", Bone)),
            new Limb("eyes", G("M82 44L96 52L84 56ZM126 44L112 52L124 56Z", Gold))),

        new("armor", 190,
            new Limb("cape", P("M96 54C130 44 160 60 176 96C188 128 184 162 194 186C168 178 148 184 132 190" +
                "C120 150 104 100 96 54Z", Blood)),
            new Limb("arm_far", P("M126 62C146 56 160 68 160 84C156 96 140 96 130 90ZM146 90C160 96 164 116 156 132" +
                "C146 134 138 126 138 116Z", Steel)),
            new Limb("body", P("M74 60C92 50 126 50 142 62C148 90 140 116 128 130H86C72 112 68 86 74 60Z", Steel),
                P("M84 132H130L140 168L122 160L108 178L94 160L74 168Z", Steel), P("M80 124H134V136H80Z", Gold),
                P("M107 66L118 84L107 108L96 84Z", Blood)),
            new Limb("head", P("M78 22C84 4 128 2 136 24C142 42 134 58 120 62H90C76 56 72 38 78 22Z", Steel),
                P("M112 6C126 -10 158 -6 166 14C150 10 138 14 130 24Z", Blood), P("M76 30H124L116 40H80Z", Night),
                G("M82 32H98L95 37H84ZM106 32H118L113 37H105Z", Ember)),
            new Limb("sword", P("M6 14L22 6L62 116L50 122Z", Steel), P("M34 124L72 108L76 118L40 134Z", Gold),
                P("M56 124L66 120L74 140L64 144Z", Wood)),
            new Limb("arm_near", P("M62 70C70 54 92 56 96 70C98 84 84 94 70 90C62 86 60 78 62 70Z", Steel),
                P("M66 90L86 92C82 110 76 124 64 134C50 132 50 122 54 114Z", Steel),
                P("M50 118C58 112 74 116 76 126C74 140 58 144 50 136Z", Steel))),

        new("wolf", 200,
            new Limb("tail", P("M150 84C164 70 176 72 182 56L190 66L194 46L198 66C206 90 190 116 174 118L176 106L164 116" +
                "L162 104L152 110Z", Fur)),
            new Limb("legs_far", P("M82 116L98 118L90 146L96 172L100 180H72L78 170L76 146ZM150 112L168 112L160 140" +
                "L166 170L172 180H144L148 168L144 146Z", Night)),
            new Limb("body", P("M54 80L66 58L72 68L84 54L90 66L104 56L108 68L124 62L126 72L142 68L144 78" +
                "C160 80 172 92 170 108C168 122 154 128 142 122L136 130L126 122L116 132L108 124L96 134L88 126L78 138C62 132 48 106 54 80Z",
                Fur)),
            new Limb("legs_near", P("M62 112L90 118L80 148L86 176L92 186H54L62 174L58 148ZM134 106" +
                "C152 100 168 110 164 126L150 146L158 174L166 186H128L136 172L132 150C124 138 126 118 134 106Z", Fur)),
            new Limb("mane", P("M70 54L92 62L84 74L100 84L86 92L98 106L82 108L88 126L72 118L70 136L58 120L46 130L46 110" +
                "L36 108Z", Sheet)),
            new Limb("head", P("M84 70L80 58L88 52L78 46L74 22C64 30 60 38 58 46C52 38 46 30 38 26C36 40 38 50 40 58" +
                "C28 66 14 76 4 82C2 92 10 98 22 97L30 104L38 99L48 108L54 100L66 108L68 98L80 98L76 88L88 84Z", Fur),
                P("M8 88C20 90 32 90 46 86L41 95L35 89L29 96L23 90L17 95Z", Bone), P("M2 78L13 74L12 83L4 87Z", Night),
                P("M64 42L72 32L73 46ZM42 38L52 48L44 50Z", Blood)),
            new Limb("eye", G("M40 66L57 60L50 71Z", Gold))),

        new("gargoyle", 190,
            new Limb("wing_far", P("M120 66C132 28 164 6 198 8C186 26 190 42 196 56C178 56 170 70 172 86" +
                "C156 82 144 92 138 104Z", Stone)),
            new Limb("wing_near", P("M92 80C76 36 40 12 4 16C18 32 16 48 8 62C28 60 38 74 34 92C50 86 64 96 70 110" +
                "C78 104 88 108 94 118Z", Stone)),
            new Limb("body", P("M76 76C96 64 124 66 138 84C150 108 146 140 134 156C114 168 86 166 74 152" +
                "C62 130 62 98 76 76Z", Stone),
                P("M84 96C96 90 112 92 120 102M82 114C96 108 112 110 122 120M84 132C96 126 110 128 120 136", Night, line: 2.4f)),
            new Limb("legs", P("M70 140C58 148 54 166 62 178L46 188H88L92 160ZM124 142C140 146 148 164 140 178L152 188" +
                "H112L108 160Z", Stone)),
            new Limb("head", P("M68 44L48 10C66 12 80 22 86 32C98 28 110 30 118 36C126 24 142 16 158 16" +
                "C146 30 140 40 138 52C142 72 126 88 102 88C82 88 62 76 62 60C56 58 54 52 58 48Z", Stone),
                P("M72 70C86 80 108 80 122 70L118 80L110 76L104 84L96 77L88 84L82 76L76 79Z", Bone)),
            new Limb("eyes", G("M70 54L90 60L78 64ZM126 54L106 60L118 64Z", Ice))),

        new("reaper", 330,
            new Limb("wing_far", P("M122 70C130 34 160 8 198 2C192 20 186 30 178 36C188 36 194 36 198 32" +
                "C192 52 182 60 170 62C178 66 186 66 192 62C182 82 164 88 146 86Z", Night)),
            new Limb("cloak", P("M78 62C94 48 128 50 142 68C160 104 168 146 186 190C168 182 158 186 150 196" +
                "C138 184 126 184 116 196C104 184 92 184 82 196C74 184 62 182 46 188C62 146 60 100 78 62Z", Night),
                P("M104 74L120 92L112 190H96L92 92Z", Blood)),
            new Limb("hood", P("M70 66C58 30 82 2 112 2C142 4 158 34 146 70C134 82 88 84 70 66Z", Night),
                P("M78 62C72 38 86 20 104 20C122 20 132 38 126 60C114 72 90 72 78 62Z", Shade)),
            new Limb("skull", P("M82 50C78 32 88 24 102 24C116 24 124 34 122 50C122 58 116 62 112 62L110 72H92L90 62" +
                "C86 62 82 58 82 50Z", Bone), P("M86 46C90 40 98 42 98 50C96 56 88 56 86 46ZM106 50C106 42 114 40 118 46" +
                "C116 56 108 56 106 50ZM101 56L105 62H98Z", Night), G("M89 47C92 44 96 46 96 50C94 53 90 52 89 47ZM108 50" +
                "C108 46 112 44 115 47C114 52 110 53 108 50Z", Blood)),
            new Limb("scythe", P("M92 8L98 10L44 192L36 190Z", Wood), P("M98 8C70 -10 28 0 2 44C30 28 58 26 90 32Z", Steel),
                P("M84 4L104 10L98 34L80 28Z", Gold), P("M92 12L98 20L90 26L86 18Z", Blood)),
            new Limb("arm", P("M104 76C84 84 64 100 56 118L74 132C90 124 108 108 118 92Z", Night),
                P("M50 114C58 108 72 112 74 122C72 132 58 134 52 128Z", Bone))),

        new("golem", 340,
            new Limb("arm_far", P("M136 52C160 46 180 62 178 86L184 118H154L150 92Z", Stone),
                P("M150 116H190L194 150L174 162L152 150Z", Stone)),
            new Limb("legs", P("M60 132H96V186H46L52 160ZM108 132H144L152 160L158 186H108Z", Stone)),
            new Limb("body", P("M48 48L76 34H128L156 50L160 100L140 142H62L42 100Z", Stone),
                P("M101 46C131 46 147 68 147 90C147 114 127 132 101 132C75 132 55 114 55 90C55 68 71 46 101 46Z", Gold),
                P("M101 54C125 54 139 72 139 90C139 110 123 124 101 124C79 124 63 110 63 90C63 72 77 54 101 54Z", Sheet),
                P("M99 62H103V70H99ZM99 108H103V117H99ZM72 88H80V92H72ZM122 88H130V92H122Z", Night)),
            new Limb("hands", P("M99 92L101 62L103 92ZM98 88L126 100L124 103L97 92Z", Blood),
                P("M101 83C107 83 108 97 101 97C94 97 95 83 101 83Z", Gold)),
            new Limb("head", P("M74 12L88 2H116L130 14L128 42H78Z", Stone), P("M76 22H126V32H76Z", Night),
                G("M82 24H94V30H82ZM106 24H118V30H106Z", Ember)),
            new Limb("arm_near", P("M64 48C36 42 18 60 20 84L14 116H46L52 92Z", Stone),
                P("M8 114H50L46 152L26 166L6 150Z", Stone), P("M10 122H48V130H10Z", Gold))),

        new("dragon", 380,
            new Limb("wing_far", P("M116 72C120 34 148 6 190 0C180 16 182 30 190 42C174 44 166 56 168 70" +
                "C154 68 144 78 140 92Z", Night)),
            new Limb("tail", P("M138 112C166 116 186 134 198 164C194 176 186 182 176 184C186 172 180 158 166 148" +
                "C156 142 146 140 134 142Z", Dragon), P("M198 160L200 188L176 190C186 184 192 174 198 160Z", Gold)),
            new Limb("legs_far",
                P("M86 132L104 134L100 162L106 184H82L86 160ZM144 132L160 138L152 164L160 184H134L138 160Z", Night)),
            new Limb("body", P("M72 92C94 76 128 82 148 104C160 124 154 148 138 156C112 164 82 160 70 140" +
                "C60 124 62 102 72 92Z", Dragon), P("M66 108C78 112 82 128 78 148C96 158 118 160 134 154C112 148 100 134 92 116Z", Gold)),
            new Limb("legs_near", P("M66 130C80 122 94 132 92 146L84 164L92 190H58L66 162ZM122 128" +
                "C140 122 154 134 150 148L140 166L150 190H116L122 164Z", Dragon),
                P("M56 190L62 180L68 190L74 180L80 190L86 180L92 190ZM114 190L120 180L126 190L132 180L138 190L144 180L150 190Z", Bone)),
            new Limb("head", P("M84 104L110 100L94 88L108 78L88 70L98 56L78 50Z", Gold),
                P("M92 104C84 84 82 66 74 50L92 24L72 32L66 10L56 32C42 34 24 46 6 54C2 62 8 68 18 68C12 74 14 80 22 80" +
                "C36 78 46 76 52 76C54 92 58 112 70 126C82 126 92 118 92 104Z", Dragon),
                P("M10 66C22 68 34 68 46 66L42 74L36 68L31 75L26 68L20 74Z", Bone)),
            new Limb("eye", G("M42 48L58 42L54 54Z", Ember)),
            new Limb("wing_near", P("M106 92C96 48 118 12 164 2C152 20 156 36 168 50C150 54 146 68 152 84" +
                "C134 80 124 92 122 108Z", Dragon), P("M108 90C112 56 130 26 160 6M112 94C124 72 142 58 164 52M116 100" +
                "C126 88 138 84 150 84", Gold, line: 2.6f))),
    ];

    static Patch P(string data, Material material, float line = 0) =>
        new(line > 0 ? Outline(data).Outlined(line) : Outline(data), material);

    static Patch G(string data, Material material) => new(Outline(data), material, Glows: true);

    static Material Of(string top, string middle, string bottom, string glow) =>
        Material.Glass with
        {
            Top = SKColor.Parse(top),
            Middle = SKColor.Parse(middle),
            Bottom = SKColor.Parse(bottom),
            Glow = SKColor.Parse(glow)
        };
}
