/*
 * Defines the small enemies as data, each a list of limbs from back to front whose patches are
 * painted in order. The shapes come from Anatomy and Figures, and Creature turns each into a
 * picture, an icon and a moving figure. Their sizes lie below 160, so Creature draws the moving
 * figures twice as fine as those of larger ones. Eyes mostly form a limb of their own, which lets
 * them move apart from the body.
 */
using static Velda.Content.Art.Creatures.Anatomy;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Creatures;

/// <summary>The small enemies.</summary>
static class Imps
{
    /// <summary>
    /// Both rows of claws run upwards, so their left side, where the tips stand, is the side the
    /// creature looks to. On the near arm they come before the hand, which hides their roots. Eyes
    /// and mouth are lights and so are not clipped; the dark face below them is a marking and stays
    /// within the body.
    /// </summary>
    public static readonly Creature Shade = new("shade", 130,
        new Limb("arm_far", Tube(Night, (56, 132, 11), (34, 140, 9), (22, 134, 8)), Teeth(Night, (18, 144), (16, 124), 3, 12)),
        new Limb("body",
            Solid("M34 164C22 124 40 84 72 66C92 54 108 52 118 30C128 42 128 52 124 62C140 56 156 42 160 20C178 44 170 70 158 84" +
                "C172 84 184 76 192 64C196 96 178 112 172 130C170 150 178 170 190 184C172 188 160 182 152 176C144 190 124 190 114 180" +
                "C102 192 80 190 72 180C58 190 40 190 26 186C34 180 36 172 34 164Z", Gloom),
            Mark("M36 112C44 88 76 80 104 88C128 96 134 126 120 146C104 166 56 166 42 146C36 136 33 124 36 112Z", Abyss),
            Lines("M132 84C144 96 148 110 146 126M140 140C140 150 144 160 150 166", Night, 3)),
        new Limb("eyes", Glow("M42 106C52 104 62 110 66 120C56 126 44 120 42 106ZM82 120C88 108 102 102 114 104C112 120 96 128 82 120Z",
            Ember),
            Glow("M54 136L62 141L68 136L75 143L83 136L90 141L102 132C94 154 62 156 54 136Z", Blood)),
        new Limb("arm_near", Teeth(Ivory, (92, 172), (88, 150), 3, 13), Tube(Gloom, (132, 144, 12), (114, 160, 10), (98, 160, 11))));

    /// <summary>
    /// The wings mirror each other by hand: matching x values add up to 198 or 200, so change both
    /// together. A sag of .2 makes the edge of the round body dip between its corners like fur,
    /// where Puff would otherwise swell. The pale belly reaches below the body and is cut off
    /// there, which is why it must follow that Puff and not the ears.
    /// </summary>
    public static readonly Creature Bat = new("bat", 130,
        Wing("wing_right", Wine, Night, (114, 96), (146, 42), (204, 50), (190, 90), (160, 114), (118, 118)),
        Wing("wing_left", Wine, Night, (84, 96), (52, 42), (-4, 50), (10, 90), (40, 114), (82, 118)),
        new Limb("tail", Tube(Night, (116, 130, 5), (136, 150, 3.5f), (156, 144, 2.5f)), Solid("M150 134L172 134L160 154Z", Blood)),
        new Limb("body",
            [.. Claws(78, 152, 7), .. Claws(104, 152, 7),
            Solid("M72 78C58 62 56 40 60 22C76 32 88 48 92 66ZM104 66C110 46 124 32 140 24C144 44 138 64 126 80Z", Gloom),
            Mark("M72 66C66 56 64 46 65 36C74 44 80 54 82 64ZM114 66C118 54 126 44 135 38C135 50 132 60 124 70Z", Blood),
            Puff(Gloom, 98, 104, 44, 44, 15, sag: .2f), Mark(Puff(Sheet, 94, 142, 26, 16, 9, sag: .25f).Shape, Fur),
            Solid("M72 112C84 118 102 118 114 110C110 130 80 132 72 112Z", Abyss),
            Solid("M76 114L85 116L81 127ZM100 116L109 113L105 126Z", Ivory)]),
        new Limb("eyes", Glow("M64 86C74 86 82 92 85 101C74 106 64 100 64 86ZM98 101C102 90 112 85 124 85C123 100 110 106 98 101Z", Gold),
            Solid("M75 91L77 97L75 102L73 97ZM108 91L110 97L108 102L106 97Z", Abyss)));

    /// <summary>
    /// The folds are drawn before the collar, because the collar is a solid and they would be
    /// clipped to it. In the lantern the flame follows the glow, which would otherwise paint over
    /// it, and the iron roof and foot close the frame last. The arm comes after the lantern so that
    /// the hand covers the top of the chain at (36, 104).
    /// </summary>
    public static readonly Creature LanternGhost = new("lantern_ghost", 150,
        new Limb("body",
            Solid("M62 76C58 38 82 14 112 16C128 16 142 14 156 4C160 22 154 32 154 44C162 76 160 104 176 122C184 132 194 136 204 136" +
                "C196 148 184 150 174 148C178 158 184 164 192 168C176 174 162 168 152 160C150 170 152 176 156 182C140 182 128 172 122 162" +
                "C116 170 108 174 98 174C102 164 100 158 96 152C88 158 80 158 72 156C80 132 66 108 62 76Z", Sheet),
            Mark("M66 66C68 44 84 34 102 36C122 38 132 56 128 76C124 96 106 104 90 100C74 96 64 84 66 66Z", Abyss),
            Lines("M138 92C140 116 148 134 162 148M112 118C112 134 116 148 122 160", Fur, 2),
            Solid("M72 100C88 112 120 110 142 92L146 102C124 122 90 122 74 110Z", Gloom), Glow(Diamond(94, 114, 7, 9), Ice)),
        new Limb("eyes", Glow("M74 58C82 58 88 64 88 74C80 78 72 72 74 58ZM100 74C100 64 108 58 118 58C120 72 110 80 100 74Z", Ice),
            Glow("M86 88L91 84L95 89L100 84L104 89L95 95Z", Ice)),
        new Limb("lantern", Tube(Iron, (36, 104, 1.5f), (36, 122, 1.5f)), Solid("M20 132H52L47 166H25Z", Iron),
            Glow("M25 135H47L44 162H28Z", Ember),
            Solid("M36 140C42 148 42 158 36 158C30 158 30 148 36 140Z", Gold), Solid("M15 133L36 116L57 133ZM22 164H50L44 172H28Z", Iron)),
        new Limb("arm", Solid("M96 116C78 104 58 100 40 98C30 98 28 108 38 112C48 116 52 126 54 136C62 130 66 132 72 140" +
                "C78 132 90 132 96 116Z", Sheet)));

    /// <summary>
    /// The throat lies at the back and fills the gap between chest and lid. Both rows of teeth run
    /// to the right, 20 up from the chest and -20 down from the lid, and are painted before the
    /// wood and gold that hide their roots. The tongue comes between them, over the lower teeth and
    /// under the lid. The keyhole needs the lock plate as the last solid before it. The eyes belong
    /// to the lid and move with it.
    /// </summary>
    public static readonly Creature Mimic = new("mimic", 140,
        new Limb("throat", Solid("M40 124L44 84L168 100L170 124Z", Wine)),
        new Limb("chest",
            [.. Claws(36, 188, 10), .. Claws(138, 188, 10), Teeth(Ivory, (28, 124), (156, 124), 7, 20),
            Solid("M24 122H176L170 180H30Z", Wood), Lines("M24 144H176M24 162H176M76 144V162M120 162V180", Bark),
            Solid("M21 118H179V130H21ZM28 172H172V182H28Z", Gold), Solid("M40 118H54V182H42ZM146 118H160L158 182H146Z", Gold),
            Solid("M86 128H114V150L100 160L86 150Z", Gold),
            Mark(Circle(100, 140, 4.5f).And(Polygon((100, 140), (104, 152), (96, 152))), Abyss)]),
        new Limb("tongue", Tube(Blood, (110, 114, 6), (66, 108, 9), (30, 114, 10), (14, 138, 9), (18, 158, 3)),
            Lines("M80 109C40 106 20 116 15 142", Wine)),
        new Limb("lid", Teeth(Ivory, (30, 72), (156, 106), 7, -20),
            Solid("M24 70C28 34 62 18 112 32C162 46 186 76 176 114Z", Wood), Lines("M34 46C80 44 140 60 180 90", Bark),
            Solid("M41 74C42 52 50 36 62 28L76 27C64 38 56 56 55 78ZM146 105C154 86 154 64 146 46L158 54C168 72 168 92 160 109Z", Gold),
            Solid("M22 62L180 106L177 118L19 74Z", Gold),
            Glow("M66 48C76 48 84 56 86 66C76 68 66 62 66 48ZM104 71C110 62 122 60 134 64C128 76 116 78 104 71Z", Blood)));
}
