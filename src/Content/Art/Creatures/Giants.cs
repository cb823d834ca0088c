/*
 * Defines the bosses as data: each is a list of limbs from back to front, and each limb a list of
 * patches painted in order. The helpers at the end build limbs that a body has twice, from a place
 * and a material. Sizes above 300 give them the crimson ground in Creature. Creature.Paint shows
 * 216 units, from -8 to 208 across and from -11 to 205 down, so wings and spikes may leave the
 * square of 200 a little. Limb names are passed on to the moving figure, whose joints stand in a
 * separate file, so look there before renaming one.
 */
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Creatures.Anatomy;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Creatures;

/// <summary>The bosses.</summary>
static class Giants
{
    /// <summary>
    /// The cloak's robe, trims and ribs are markings, so they must come before the gold chain: that
    /// is a solid and would become their ground. The jaw lies behind the skull, which hides its
    /// upper edge between y 50 and 57, so it can drop without leaving a gap at once. The near arm
    /// follows the scythe because its fist, a circle of 6 around (56, 108), closes over the shaft
    /// that passes through (56, 110). On both shoulders the spikes are painted before the iron
    /// plate, which covers their roots.
    /// </summary>
    public static readonly Creature Reaper = new("reaper", 330,
        Wing("wing_far", Abyss, Ivory, (112, 66), (116, 14), (160, -8), (166, 22), (152, 48), (124, 76)),
        Wing("wing_near", Wine, Ivory, (124, 72), (156, 24), (206, 26), (204, 64), (182, 92), (134, 96)),
        new Limb("cloak", Ragged(Night, .1f, (84, 58), (132, 56), (160, 116), (204, 164), (178, 162), (186, 184), (156, 172), (148, 188),
            (128, 174), (110, 188), (96, 174), (70, 186), (78, 120)),
            Mark("M92 64L116 64L122 120L134 190H84L90 120Z", Wine), Lines("M92 64L90 120L84 186M116 64L122 120L134 186", Gold, 2),
            Lines("M136 96C144 124 156 146 174 162M134 130C138 146 144 160 152 172", Abyss, 1.6f), Mark("M94 68H114L116 106H93Z", Abyss),
            Lines("M104 68V104M95 76Q104 82 113 76M95 84Q104 90 114 84M95 92Q104 98 114 92", Ivory, 2.4f), Glow(Circle(104, 86, 3), Blood),
            Tube(Gold, (82, 110, 2), (104, 114, 2.4f), (150, 106, 2)), Solid(Diamond(104, 114, 10, 14), Blood)),
        new Limb("arm_far", [Ragged(Night, .12f, (124, 62), (144, 72), (158, 108), (154, 128), (146, 116), (134, 122)),
            .. Claws(140, 128, 6),
            Teeth(Ivory, (126, 58), (150, 70), 3, 15), Solid("M118 58C130 50 148 56 152 76C138 78 124 72 118 58Z", Iron)]),
        new Limb("hood", Solid("M76 62C70 34 82 14 102 12C116 10 130 12 144 20C134 26 132 44 132 62C118 74 90 74 76 62Z", Night),
            Mark("M78 58C76 36 86 24 100 24C116 24 122 42 118 62C106 70 88 68 78 58Z", Abyss),
            Solid("M80 24L76 2L88 14L94 -6L102 12L114 -2L114 16L126 8L120 28C108 20 92 20 80 24Z", Gold),
            Glow(Diamond(96, 16, 5, 8), Blood)),
        new Limb("jaw", Solid("M86 54H106L110 50L107 63L96 67L87 64Z", Ivory), Lines("M90 55V60M94 55V61M98 55V61M102 55V60", Bark, .7f)),
        new Limb("skull", Solid("M81 42C80 24 112 22 114 42C114 48 110 51 106 52L105 57H86L85 51C82 49 81 46 81 42Z", Ivory),
            Mark("M83 38L93 42L91 47L84 46ZM97 42L110 37L109 46L99 47ZM94 46L97 52H91Z", Abyss),
            Lines("M90 53V57M94 54V57M98 54V57M102 53V57M104 28L101 33L104 36", Bark, .7f)),
        new Limb("eyes", Glow(Circle(88, 43.5f, 1.8f), Blood), Glow(Circle(103.5f, 43, 2.2f), Blood)),
        new Limb("scythe", Tube(Bark, (66, 8, 2.4f), (58, 60, 2.4f), (56, 110, 2.4f), (46, 180, 2)), Solid("M44 176L50 177L45 192Z", Gold),
            Solid("M66 6C36 -6 4 14 -6 62C8 38 24 30 36 29L40 33L44 28L62 28Z", Steel), Lines("M62 12C38 4 14 18 2 42", Iron, 4),
            Glow(Outline("M54 21C36 18 20 26 8 40").Outlined(1), Blood), Solid("M58 2L72 4L84 14L71 16L68 32L56 30Z", Gold),
            Glow(Diamond(64, 16, 6, 11), Blood)),
        new Limb("arm_near", Ragged(Night, .1f, (78, 62), (98, 72), (90, 104), (84, 134), (76, 120), (66, 128), (60, 98)),
            Lines("M61 98L67 128", Gold, 4),
            Solid(Circle(56, 108, 6), Ivory), Lines("M50 105H58M50 108.5H58M50 112H58", Bark, .7f),
            Teeth(Ivory, (64, 72), (86, 58), 3, 15), Solid("M62 80C62 60 80 52 96 62C92 76 78 82 62 80Z", Iron),
                Lines("M62 78C78 80 90 74 95 61", Gold, 3)));

    /// <summary>
    /// The moss on the chest takes only the shape of a Puff and is a marking, so it is cut off at
    /// the stone's upper edge, y 32, though it reaches above y 23. The dial is built up from the
    /// back: gold star, dark disc, then lights. Taking the circle of 23 from that of 24 leaves a
    /// thin ring, and taking the circle of 17 from the small star leaves just its points as marks.
    /// The hands are a limb of their own, so they can move over the dial, and both cross its middle
    /// at (100, 86).
    /// </summary>
    public static readonly Creature Golem = new("golem", 340,
        Fist("arm_far", Slate, 162, -1), Pillar("leg_far", Slate, 124), Pillar("leg_near", Stone, 80),
        new Limb("body", Solid("M120 44V12L128 -4L136 12V44Z", Slate), Mark(Lancet(new(125, 14, 131, 30)), Abyss),
            Solid("M74 118H132L136 144L104 152L70 144Z", Slate),
            Solid("M50 50L76 32H134L158 50L152 96L132 128H74L54 96Z", Stone),
            Lines("M50 62H158M54 84H156M62 106H146M72 40V62M138 40V62M62 62V84M146 62V84M78 106V128M130 106V128", Slate, 1),
            Mark(Puff(Moss, 136, 36, 24, 13, 9).Shape, Moss), Solid(Star(100, 86, 37, 32, 16), Gold), Solid(Circle(100, 86, 28), Night),
            Glow(Circle(100, 86, 24).Without(Circle(100, 86, 23)), Ember),
            Glow(Star(100, 86, 21, 15, 12).Without(Circle(100, 86, 17)), Ember)),
        new Limb("hands", Solid("M97 90L98 72L100 62L102 72L103 90ZM98 83L112 90L117 96L109 95L96 88Z", Gold),
            Glow(Circle(100, 86, 3.5f), Ember)),
        new Limb("jaw", Solid("M76 38H112L110 54L100 58H84L76 54Z", Slate), Lines("M84 46V56M92 46V57M100 46V56", Abyss, 1.6f)),
        new Limb("head", Solid("M74 10H82V16H90V8H98V16H106V10H114L116 42L104 46H82L72 42Z", Stone),
            Mark("M70 25L92 29L112 24V35L92 37L70 35Z", Abyss),
            Solid("M70 20L92 24L117 19V24L92 29L70 25Z", Gold)),
        new Limb("eyes", Glow("M76 29L87 31V34H77ZM96 31L109 28L108 33L96 34Z", Ember)),
        Fist("arm_near", Stone, 42, 1));

    /// <summary>
    /// Rows of spikes are painted before the tube they grow from, which hides their roots; running
    /// down the neck, their left is the creature's back. The gold belly is a marking and does not
    /// become the ground, so the lines after it are still clipped to the scaly tube. The dark mouth
    /// and its fire belong to the jaw and move with it. Both rows of teeth run to the right: the
    /// lower one has a length of 6 and points up, the upper one -7 and hangs down. The far limbs
    /// are wine red to set them off from the near ones.
    /// </summary>
    public static readonly Creature Dragon = new("dragon", 380,
        Wing("wing_far", Wine, Wine, (108, 104), (104, 30), (146, -6), (156, 30), (148, 66), (126, 110)),
        new Limb("tail", Teeth(Gold, (156, 120), (186, 148), 4, 10),
            Tube(Scale, (144, 132, 17), (170, 146, 11), (192, 150, 7), (202, 132, 4), (198, 114, 2.5f)),
            Solid("M190 118L194 92L207 114L199 112Z", Gold)),
        Foreleg("front_far", Wine, -14), HindLeg("hind_far", Wine, -16),
        new Limb("body", Teeth(Gold, (104, 100), (156, 118), 5, 11), Tube(Scale, (96, 124, 27), (120, 128, 26), (142, 132, 20)),
            Mark(TubeShape((72, 118, 10), (88, 146, 12), (124, 156, 10), (150, 154, 6)), Gold),
            Lines("M68 126L82 122M74 140L88 132M88 152L96 140M104 156L108 144M120 156V146", Wood, 1),
            Lines("M112 116q4 5 8 0q4 5 8 0M116 124q4 5 8 0q4 5 8 0M108 130q4 5 8 0", Wine, .9f)),
        HindLeg("hind_near", Scale, 0), Foreleg("front_near", Scale, 0),
        new Limb("neck", Teeth(Gold, (80, 48), (88, 80), 3, 12), Teeth(Gold, (86, 78), (104, 104), 3, 12),
            Tube(Scale, (88, 112, 19), (74, 88, 14), (74, 66, 12), (66, 48, 12)),
            Mark(TubeShape((74, 124, 9), (61, 92, 7), (62, 68, 6), (56, 54, 5)), Gold),
            Lines("M58 70L68 72M56 80H68M56 92L68 88M60 104L72 98M66 114L78 108", Wood, 1)),
        new Limb("jaw", Solid("M62 44L20 48L22 60L60 62Z", Abyss), Glow("M54 50L30 54L54 58Z", Ember),
            Teeth(Ivory, (14, 59), (46, 59), 5, 6),
            Solid("M12 58L48 58L64 48C72 58 64 68 54 68L50 76L44 68L36 72L34 66C22 66 14 64 12 58Z", Scale)),
        new Limb("head", Tube(Gold, (54, 32, 4), (62, 14, 3), (78, 2, .4f)), Teeth(Ivory, (10, 50), (48, 52), 6, -7),
            Ragged(Wine, .25f, (68, 34), (96, 36), (84, 44), (94, 54), (70, 54)),
            Solid("M78 40C74 28 60 24 48 29C40 34 30 36 18 37L12 30L9 39C4 42 4 47 6 51L50 53C62 58 78 54 78 40Z", Scale),
            Mark("M36 39L58 32L55 43L42 44Z", Abyss), Lines("M11 43L16 42M22 41L32 40M62 46q5 2 9 -3", Wine, 1.2f),
            Solid("M34 38L60 27L62 32Z", Gold),
            Tube(Ivory, (66, 33, 5.5f), (82, 20, 4), (98, 18, 2.4f), (108, 8, .4f))),
        new Limb("eyes", Glow("M40 40L55 35L52 42Z", Gold)),
        Wing("wing_near", Ember, Scale, (112, 110), (138, 36), (204, 18), (204, 60), (182, 94), (136, 116)));

    /// <summary>The keeper of the oldest tree.</summary>
    public static readonly Creature Warden = new("warden", 360,
        new Limb("crown", Tube(Bark, (112, 60, 9), (140, 36, 6), (164, 28, 3)), Tube(Bark, (92, 56, 9), (68, 32, 6), (46, 26, 3)),
            Puff(Moss, 156, 32, 32, 19, 10), Puff(Moss, 52, 26, 30, 17, 10), Puff(Moss, 106, 20, 46, 23, 13), Puff(Leaf, 74, 14, 26, 13, 9),
            Puff(Leaf, 132, 16, 27, 14, 9), Puff(Leaf, 102, 4, 22, 9, 8), Puff(Blood, 62, 22, 4, 4, 5), Puff(Blood, 144, 24, 4.5f, 4.5f, 5),
            Puff(Blood, 108, 12, 3.5f, 3.5f, 5)),
        Bough("arm_far", Bark, 134, -1), Bough("arm_near", Wood, 70, 1), Roots("leg_far", Bark, 124), Roots("leg_near", Wood, 86),
        new Limb("trunk", Solid("M72 40L82 48L88 32L100 44L112 30L120 46L134 38C132 66 142 90 134 116C132 130 138 142 140 152" +
                "L122 146L108 158L94 146L70 152C76 136 78 126 74 112C66 88 76 66 72 40Z", Wood),
            Lines("M124 50C122 76 132 96 124 120S126 140 128 148M84 108C88 122 86 134 82 146M112 132V152M96 46L98 56M114 44L112 56", Bark,
            1.5f),
            Mark(Puff(Moss, 132, 92, 12, 20, 9).Shape, Moss), Mark("M102 110C112 116 114 132 102 140C92 132 92 116 102 110Z", Abyss),
            Glow(Diamond(102.5f, 125, 8, 16), Sap),
            Mark("M72 60L90 68L94 66L116 58L113 74L96 76L88 76L74 74Z", Abyss),
            Mark("M76 86L84 90L88 85L94 91L100 85L106 90L114 84L110 104H80Z", Abyss),
            Tube(Bark, (70, 58, 2), (80, 61, 3.4f), (90, 67, 2.4f)), Tube(Bark, (95, 66, 2.4f), (108, 58, 3.6f), (122, 56, 1.4f)),
            Tube(Wood, (92, 68, 3), (88, 79, 4), (78, 82, .8f))),
        new Limb("jaw", Ragged(Moss, .2f, (78, 100), (112, 98), (112, 112), (102, 110), (92, 122), (86, 110), (76, 114)),
            Solid("M76 96L83 99L88 94L94 100L100 94L106 99L114 93L112 105L78 106Z", Wood)),
        new Limb("eyes", Glow("M76 66L86 70L85 73L78 72ZM98 70L112 63L110 71L99 73Z", Sap)));

    /// <param name="side">1 on the left of the body, -1 on its right.</param>
    static Limb Fist(string name, Material stone, float x, int side) => new(name,
        Tube(Iron, (x + 4 * side, 60, 11), (x - 6 * side, 100, 9)), Solid(Star(x - 6 * side, 94, 13, 10, 9), Gold),
        Solid(Polygon((x - 22 * side, 102), (x + 10 * side, 100), (x + 14 * side, 136), (x - 30 * side, 138)), stone),
            Lines($"M{x - 40} 118H{x + 40}M{x - 8 * side} 100V118", Night, 1),
        Solid(Notched(new(x - 8 * side - 23, 138, x - 8 * side + 23, 168), 6), stone),
            Lines($"M{x - 8 * side - 11} 152V168M{x - 8 * side} 152V168M{x - 8 * side + 11} 152V168", Night, 1.4f),
        Solid(Box(new(x - 8 * side - 24, 132, x - 8 * side + 24, 140), 2), Gold),
        Solid(Polygon((x - 22 * side, 74), (x - 20 * side, 48), (x - 12 * side, 26), (x - 4 * side, 40), (x + 18 * side, 40),
            (x + 22 * side, 62), (x + 6 * side, 78)), stone),
        Glow(Outline($"M{x - 10 * side} 52l{8 * side} 6l{-3 * side} 6l{9 * side} 5").Outlined(1.2f), Ember));

    /// <summary>
    /// The x is the middle of the shaft. The lines reach 20 to each side, but the shaft is only
    /// about 16 wide there, and the clip trims them. They must come before the foot: that begins at
    /// y 172, so clipped to it the line at 162 would vanish. The foot reaches 27 to the left and 20
    /// to the right, as the creature looks left.
    /// </summary>
    static Limb Pillar(string name, Material stone, float x) => new(name,
        Solid(Polygon((x - 14, 132), (x + 14, 132), (x + 17, 176), (x - 17, 176)), stone),
            Lines($"M{x - 20} 162H{x + 20}M{x + 4} 162V176", Night, 1),
        Solid(Polygon((x - 18, 172), (x + 19, 172), (x + 20, 188), (x - 27, 188)), stone), Solid(Diamond(x - 3, 153, 17, 17), Gold));

    /// <summary>
    /// Here x is a shift and not a place: 0 for the near leg, -14 for the far one. The shin comes
    /// first, so that the upper leg, with a radius of 8.5 against 8, covers the joint at y 154.
    /// Foot and claws follow on top; unshifted, the foremost claw ends near (65, 188).
    /// </summary>
    static Limb Foreleg(string name, Material hide, float x) => new(name,
        [Tube(hide, (98 + x, 154, 8), (88 + x, 178, 6.5f)), Tube(hide, (94 + x, 130, 13), (99 + x, 154, 8.5f)),
            Tube(hide, (90 + x, 181, 6.5f), (76 + x, 183, 5)), .. Claws(70 + x, 187, 7)]);

    /// <summary>
    /// Shifted like the foreleg, by -16 for the far one. The lower leg runs from the knee at 132
    /// back to 150 and down to the foot, which gives the bend of a beast's leg. The thigh is
    /// painted after it and hides the knee.
    /// </summary>
    static Limb HindLeg(string name, Material hide, float x) => new(name,
        [Tube(hide, (132 + x, 156, 9), (150 + x, 168, 6.5f), (146 + x, 181, 6)), Tube(hide, (144 + x, 134, 19), (132 + x, 155, 11)),
            Tube(hide, (147 + x, 182, 6), (130 + x, 183, 5)), .. Claws(124 + x, 187, 7)]);

    /// <summary>
    /// The side is 1 for the arm on the left and -1 for the right; it mirrors each offset from the
    /// shoulder at x, except the spread of the fingers, which is even anyway. With x = 70 and side
    /// 1 the hand is at 32 and the fingertips at about 21, 35 and 49. Fingers and twig come before
    /// the arm, whose end of radius 12 covers their roots. The dark groove must directly follow the
    /// arm, its ground, and the moss then hides the shoulder.
    /// </summary>
    static Limb Bough(string name, Material wood, float x, int side) => new(name,
        [.. ((int[])[-12, 0, 12]).Select(finger =>
            Tube(wood, (x - 38 * side, 134, 6), (x - 40 * side + finger, 152, 4), (x - 35 * side + finger * 1.2f, 170, .5f))),
            Tube(wood, (x - 26 * side, 94, 4), (x - 44 * side, 82, 2.4f), (x - 48 * side, 68, .6f)), Puff(Leaf, x - 48 * side, 68, 9, 6, 6),
            Tube(wood, (x, 76, 12), (x - 26 * side, 98, 9), (x - 38 * side, 132, 12)),
            Lines($"M{x - 8 * side} 82Q{x - 32 * side} 96 {x - 38 * side} 138", Abyss, 1),
            Puff(Moss, x - 6 * side, 70, 15, 8, 8)]);

    /// <summary>
    /// Two roots spread from x, 28 to the right and 36 to the left, and taper off at y 187, the
    /// height at which Creature places the shadow. The thick stem comes after them to cover where
    /// they begin, and is the ground for the groove. Its upper end disappears behind the trunk, a
    /// later limb.
    /// </summary>
    static Limb Roots(string name, Material wood, float x) => new(name,
        Tube(wood, (x, 168, 8), (x + 14, 181, 5), (x + 28, 187, .8f)), Tube(wood, (x - 2, 168, 9), (x - 18, 180, 5.5f), (x - 36, 187, .8f)),
        Tube(wood, (x + 2, 138, 14), (x - 3, 160, 11), (x - 2, 178, 10)), Lines($"M{x} 146Q{x - 8} 164 {x - 3} 186", Abyss, 1));
}
