/*
 * Holds four enemies as static data, each a name, a size and an ordered list of limbs. The limbs
 * run from the far side to the near side, and within a limb later patches are laid over earlier
 * ones, which is how tooth roots and joints get hidden. All four face left, with y growing
 * downward. The wolf's legs come from Paw and Haunch, which shift a whole leg sideways; the other
 * figures write out their points. Kin recolours Armor by material, so the materials chosen there
 * matter beyond this class.
 */
using static Velda.Content.Art.Creatures.Anatomy;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Creatures;

/// <summary>The enemies of a slayer's own size.</summary>
static class Prowlers
{
    /// <summary>
    /// The far vine begins at (112, 140) and is listed before the stem, which hides its root; the
    /// near vine begins at (108, 138) and comes last, over everything. In the mouth the teeth stand
    /// between the dark or wine backing and the red lip, so the lip covers their roots. Both rows
    /// run left to right, with 12 for the jaw and -13 for the bloom, and the opposite signs turn
    /// them toward each other. The eyes are part of the bloom here, while the other three creatures
    /// give them a limb of their own.
    /// </summary>
    public static readonly Creature ThornRose = new("thorn_rose", 160,
        new Limb("vine_far", Teeth(Blood, (132, 136), (166, 116), 3, -11),
            Tube(Moss, (112, 140, 6), (144, 130, 5), (168, 108, 4), (164, 86, 3), (152, 90, .6f))),
        new Limb("stem", Tube(Moss, (106, 172, 7), (136, 180, 5), (166, 186, .8f)), Tube(Moss, (100, 172, 7), (70, 180, 5), (40, 186, .8f)),
            Teeth(Blood, (116, 106), (112, 164), 4, 15), Tube(Leaf, (102, 180, 11), (108, 150, 9), (116, 120, 8), (104, 88, 8)),
            Ragged(Leaf, -.36f, (108, 172), (160, 150)), Lines("M108 172L154 153", Moss), Ragged(Leaf, -.36f, (100, 174), (50, 154)),
            Lines("M100 174L56 157", Moss)),
        new Limb("jaw", Solid("M116 66L50 72L52 92L100 100Z", Abyss), Teeth(Ivory, (44, 90), (96, 88), 5, 12),
            Solid("M36 88C60 92 92 90 118 74C124 98 102 114 76 112C56 110 42 102 36 88Z", Blood),
            Lines("M54 98C72 106 96 102 110 90", Wine)),
        new Limb("bloom", Puff(Leaf, 122, 62, 40, 44, 7, sag: .3f), Puff(Wine, 104, 48, 44, 36, 7, .3f),
            Teeth(Ivory, (40, 66), (98, 72), 5, -13),
            Solid("M30 64C34 36 62 20 92 22C124 24 138 52 124 80C96 68 62 66 30 64Z", Blood), Puff(Blood, 104, 30, 26, 15, 6),
            Puff(Wine, 104, 25, 15, 8, 5),
            Lines("M96 25C100 19 112 21 110 27C108 30 102 29 103 25", Blood), Glow("M46 46L62 54L50 58ZM96 46L76 56L90 61Z", Gold)),
        new Limb("vine_near", Teeth(Blood, (50, 130), (92, 142), 4, -11),
            Tube(Leaf, (108, 138, 6), (76, 140, 5), (46, 128, 4), (26, 134, 3), (30, 148, .6f))));

    /// <summary>
    /// The sword precedes the near arm so that the fist, a circle of radius 8 at (61, 119), covers
    /// the grip between (56, 108) and (68, 132); shift one and the other must follow. The knee
    /// plates sit 3 units left of the middle point of each leg, 119 against 122 and 85 against 88,
    /// toward the side the figure faces. The shield belongs to the far arm and moves with it. Since
    /// BurningArmor swaps Steel, Wine, Blood and Gold, giving a patch another material here also
    /// changes which dye it takes there.
    /// </summary>
    public static readonly Creature Armor = new("armor", 190,
        new Limb("cape", Ragged(Wine, .14f, (96, 56), (136, 56), (176, 104), (198, 160), (174, 152), (168, 178), (148, 162), (130, 180),
            (112, 130)),
            Lines("M132 76C150 104 160 130 166 160M126 100C138 124 144 140 147 160", Abyss)),
        new Limb("arm_far", Tube(Iron, (136, 74, 9), (148, 98, 7), (142, 116, 8)),
            Solid("M122 96C134 98 142 94 148 88C154 94 162 98 172 96C174 124 164 142 148 152C130 142 120 124 122 96Z", Gold),
            Solid("M128 103C136 103 143 101 148 97C153 101 159 103 166 103C166 124 160 136 148 145C135 136 128 124 128 103Z", Wine),
            Mark("M146 104H150V114H160V118H150V138H146V118H136V114H146Z", Gold)),
        new Limb("leg_far", Tube(Iron, (118, 128, 10), (122, 154, 8), (124, 178, 6.5f)),
            Solid("M132 174V187H102C106 180 112 176 118 174Z", Iron), Solid(Diamond(119, 154, 16, 18), Iron)),
        new Limb("leg_near", Tube(Steel, (96, 128, 10), (88, 154, 8), (90, 178, 6.5f)),
            Solid("M98 174V188H66C70 180 78 176 84 174Z", Steel), Solid(Diamond(85, 154, 16, 18), Gold)),
        new Limb("body", Solid("M84 112H128L140 140L118 134L106 148L94 134L74 140Z", Iron),
            Solid("M98 116H114L112 156L106 162L100 156Z", Wine),
            Solid("M76 62C94 52 122 52 138 62C142 84 132 102 124 114H88C76 100 70 82 76 62Z", Steel),
            Lines("M102 58C98 78 98 96 104 114M82 94C96 102 116 102 132 94", Iron),
            Solid("M85 108H127V118H85Z", Gold), Solid(Diamond(101, 78, 17, 23), Gold), Glow(Diamond(101, 78, 8, 13), Blood),
            Solid("M122 58C136 46 156 56 156 76C144 78 130 74 122 58Z", Steel)),
        new Limb("plume", Ragged(Blood, -.2f, (106, 14), (134, -4), (170, 14), (152, 18), (166, 38), (142, 30), (146, 46), (124, 26))),
        new Limb("helmet", Solid("M82 30C82 4 126 2 130 30L132 54L108 62L80 54Z", Steel),
            Mark("M74 28L120 30L116 42L98 42L96 58H90L89 42L74 40Z", Abyss),
            Solid("M78 24L94 27L124 24V30L94 34L78 30Z", Gold), Solid("M90 28L92 2L99 28Z", Gold)),
        new Limb("eyes", Glow("M82 35L90 37L89 40L83 39ZM99 37L112 34L110 39L100 40Z", Ember)),
        new Limb("sword", Solid("M12 22L28 32L62 104L50 110L16 40Z", Steel), Lines("M18 32L56 107", Iron),
            Tube(Bark, (56, 108, 3), (68, 132, 3)),
            Tube(Gold, (38, 112, 2), (56, 108, 4), (70, 97, 2)), Solid(Circle(69, 134, 4.5f), Gold)),
        new Limb("arm_near", Tube(Iron, (80, 72, 8), (80, 98, 7)), Tube(Steel, (81, 98, 7), (66, 114, 8.5f)),
            Solid(Circle(61, 119, 8), Iron),
            Solid("M70 58L58 40L80 52Z", Gold), Solid("M60 80C58 54 82 46 96 62C92 78 76 84 60 80Z", Steel),
                Lines("M60 77C76 80 90 74 95 60", Gold, 4)));

    /// <summary>
    /// The far legs are darker and shifted inward by 14, so the claws stand at 59 and 73 in front
    /// and at 130 and 144 behind, and all four feet remain visible. For the dark back, Ragged
    /// serves only to make an outline: Shape takes it out of the finished patch, and Mark wraps it
    /// again as a marking on the body. The mane follows the body and near foreleg and precedes jaw
    /// and head, which covers the joins at the neck. The eye must stay inside the dark patch around
    /// it, x 32 to 58.
    /// </summary>
    public static readonly Creature Wolf = new("wolf", 200,
        new Limb("tail", Ragged(Fur, -.16f, (150, 102), (168, 80), (190, 70), (206, 48), (206, 78), (200, 84), (202, 98), (188, 104),
            (186, 116), (160, 120)),
            Mark("M186 66L210 40L212 92L198 84L196 76L188 78Z", Sheet)),
        Paw("front_far", DarkFur, 14), Haunch("hind_far", DarkFur, -14),
        new Limb("body", Solid("M62 96C76 80 100 84 120 92C140 92 162 94 166 114C168 132 152 140 136 134C122 134 116 142 104 146" +
                "C78 152 54 128 62 96Z", Fur),
            Mark(Ragged(DarkFur, .2f, (70, 70), (170, 84), (160, 108), (146, 104), (136, 114), (124, 106), (112, 118), (100, 108)).Shape,
            DarkFur)),
        Haunch("hind_near", Fur, 0), Paw("front_near", Fur, 0),
        new Limb("mane", Ragged(Sheet, .17f, (58, 62), (92, 56), (88, 68), (112, 74), (98, 84), (114, 100), (94, 104), (100, 124),
            (82, 120), (74, 144), (62, 126), (46, 132), (44, 100))),
        new Limb("jaw", Solid("M58 84L18 90L22 102L56 104Z", Wine), Teeth(Ivory, (14, 101), (42, 101), 4, 6),
            Solid("M12 100L46 100L62 88C70 100 60 112 46 111C32 110 16 108 12 100Z", Sheet)),
        new Limb("head", Solid("M42 62C38 50 38 40 42 30C52 38 58 48 60 58Z", DarkFur), Teeth(Ivory, (10, 91), (44, 92), 4, -8),
            Solid("M2 82C12 76 24 74 32 68C38 56 52 52 62 54C64 42 70 34 78 28C84 40 84 54 80 66L90 76L80 80L86 94L72 94L70 104" +
                "C60 100 54 92 46 92L10 93C4 92 2 88 2 82Z", Fur),
            Mark("M0 86C20 84 40 82 52 84C62 86 70 92 74 106L0 100Z", Sheet), Mark("M68 56C69 48 72 42 77 37C79 46 78 54 75 62Z", Wine),
            Mark("M32 70L58 62L54 76L38 78Z", Abyss), Solid("M0 80L11 78L10 85L3 87Z", Abyss)),
        new Limb("eyes", Glow("M37 72L54 66L50 74Z", Gold)));

    /// <summary>
    /// Far limbs are Slate and near ones Stone, which keeps the two sides apart where they overlap.
    /// One horn is listed before the skull and one after it, so the head sits between them. In the
    /// near arm and leg the lower part comes first and the upper part covers the joint. Claws do
    /// not follow the tubes by themselves: on both feet they sit 8 left and 4 below the last foot
    /// point, (76, 183) giving (68, 187), so a moved foot needs new claw numbers too.
    /// </summary>
    public static readonly Creature Gargoyle = new("gargoyle", 190,
        Wing("wing_far", Slate, Slate, (106, 84), (104, 22), (150, -2), (156, 34), (146, 62), (120, 96)),
        new Limb("tail", Tube(Slate, (136, 146, 8), (166, 164, 5), (188, 152, 3.5f), (188, 130, 2.5f)),
            Solid("M178 134L188 110L198 134L188 130Z", Stone)),
        new Limb("arm_far", [Tube(Slate, (80, 94, 10), (58, 116, 7), (38, 112, 7)), .. Claws(26, 118, 8)]),
        new Limb("leg_far", [Tube(Slate, (104, 140, 13), (82, 154, 9)), Tube(Slate, (82, 154, 8), (94, 172, 6), (90, 182, 5), (76, 183, 5)),
            .. Claws(68, 187, 7)]),
        Wing("wing_near", Stone, Slate, (116, 92), (142, 30), (204, 30), (198, 74), (172, 102), (128, 116)),
        new Limb("body", Tube(Stone, (96, 98, 27), (112, 120, 22), (122, 142, 19)),
            Lines("M72 108C82 116 92 116 100 110M88 126L104 122M96 138L110 134M116 80L112 92L120 98L118 108", Slate),
            Mark(Puff(Moss, 112, 74, 16, 9, 7).Shape, Moss)),
        new Limb("leg_near", [Tube(Stone, (112, 158, 8), (132, 172, 6), (130, 183, 5), (112, 184, 5)),
            Tube(Stone, (130, 140, 16), (110, 158, 10)), .. Claws(104, 188, 7)]),
        new Limb("jaw", Solid("M84 70L44 72L48 88L80 88Z", Abyss), Teeth(Ivory, (44, 86), (70, 86), 3, 9),
            Solid("M42 84L70 84L86 72C90 88 74 98 60 97L50 104L50 95C44 92 42 90 42 84Z", Stone)),
        new Limb("head", Tube(Gold, (58, 46, 6), (48, 28, 4.5f), (56, 10, .5f)), Teeth(Ivory, (42, 74), (72, 75), 4, -7),
            Solid("M36 66C40 60 44 58 46 52C52 38 76 36 88 48L112 42C108 56 100 64 92 68C88 80 78 78 70 76L40 76Z", Stone),
            Mark("M42 54L56 60L80 50L78 64L56 66L44 63Z", Abyss), Mark("M92 54L104 48L94 62Z", Slate),
            Tube(Gold, (76, 46, 7), (82, 26, 5.5f), (100, 14, 3), (114, 18, .5f))),
        new Limb("eyes", Glow("M45 57L53 62L46 62ZM60 62L77 54L74 62Z", Ice)),
        new Limb("arm_near", [Tube(Stone, (88, 128, 7.5f), (62, 136, 8.5f)), Tube(Stone, (100, 98, 13), (90, 126, 8)),
            .. Claws(48, 143, 9)]));

    /// <summary>
    /// A foreleg that tapers from 14 at the shoulder to 5.5 at the ankle, then a foot and claws. x
    /// is added to every horizontal position and to no height, so the leg slides without changing
    /// its pose and its claws stay on the ground at 187. With x = 14 the shoulder moves from 80 to
    /// 94 and the claws from 59 to 73.
    /// </summary>
    static Limb Paw(string name, Interface.Material fur, float x) => new(name,
        [Tube(fur, (80 + x, 118, 14), (80 + x, 148, 7.5f), (74 + x, 176, 5.5f)), Tube(fur, (75 + x, 181, 6), (64 + x, 183, 5)),
            .. Claws(59 + x, 187, 5)]);

    /// <summary>
    /// Works like Paw for a hind leg, whose backward bend needs a second tube. The shin is listed
    /// before the thigh, so the thick thigh, 17 narrowing to 10, covers the joint where both meet
    /// at (143 + x, 142). Change that point in both tubes or the leg comes apart. With x = -14 the
    /// claws move from 144 to 130, at the same ground height of 187 as the front paws.
    /// </summary>
    static Limb Haunch(string name, Interface.Material fur, float x) => new(name,
        [Tube(fur, (144 + x, 142, 9), (162 + x, 158, 5.5f), (160 + x, 178, 5)), Tube(fur, (150 + x, 118, 17), (143 + x, 142, 10)),
            Tube(fur, (160 + x, 181, 6), (149 + x, 183, 5)), .. Claws(144 + x, 187, 5)]);
}
