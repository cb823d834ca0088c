/*
 * Describes the boss as one static creature, a list of named limbs that runs from the moon and
 * cloak at the rear to the sword arm in front. Limbs are made of patches, each an outline with a
 * material, and all share one coordinate space in which y grows downward. The private helpers
 * return groups of patches that repeat with small changes: arms, fingers, stars, shoulder spikes
 * and crown spires. Their side argument is 1 or -1 and flips the horizontal offsets, so one helper
 * serves both halves of the body.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Creatures.Anatomy;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Creatures;

/// <summary>
/// The last boss: a queen's grief that has put on a crown. Her own arms hold up the moon, the lost stars hang in the cloak,
/// and in the breast burns the name that she hides. Who falls shows the face behind the mask.
/// </summary>
static class MoonKing
{
    /// <summary>
    /// These must stay above Figure: static fields are set in textual order, and Figure would
    /// otherwise pick up materials that are not yet set. The first three colours of each run from
    /// light to dark, and the fourth is the brightest. Crater keeps its three close together around
    /// the middle tone of Moon, so the spots stay faint on the disc. Warmth is kept for the breast
    /// and the eyes, the two places that glow.
    /// </summary>
    static readonly Material
        Moon = Of("#FF8C7E", "#E04450", "#8E1430", "#FFE4CC"), Crater = Of("#EE6E68", "#E05A5C", "#CC4450", "#FFD0B8"),
        Crystal = Of("#D8203E", "#8C0A2C", "#38041A", "#FFB0B8"), Facet = Of("#FF7A80", "#E83A54", "#B01434", "#FFFFFF"),
        Velvet = Of("#A01838", "#640C28", "#28040F", "#F0607A"), Brocade = Of("#F6EEF6", "#CDBAD8", "#6A5080", "#FFFFFF"),
        Skin = Of("#FFF0EA", "#E4BEC4", "#7A4E68", "#FFFFFF"), Heaven = Of("#34285E", "#1C1240", "#0A0420", "#9A86E8"),
        Hair = Of("#4A5080", "#2C2E56", "#10102A", "#A8A8E0"), Warmth = Of("#FFC860", "#FFB040", "#C06010", "#FFE9A8");

    /// <summary>
    /// Limb order carries meaning: the face lies under the mask, and the near arm follows the sword
    /// so that its four fingers, at heights 91 to 103, close over a grip running from 82 to 110.
    /// Move sword and hand together. The twelve studs sit at radius 45, inside the ring's band of
    /// 43.8 to 46; stud 0 is at the top (104, -9), stud 3 at the right (149, 36). Crown tips are y
    /// values, so 7 is the tallest spire, and the lean (i - 2) * 3 is centred for five of them.
    /// Size 390 is no coordinate limit; the points end near 194.
    /// </summary>
    public static readonly Creature Figure = new("moon_king", 390,
        new Limb("moon", [Solid(Ring(104, 36, 46, 43.8f), Gold),
            .. Enumerable.Range(0, 12).Select(i => i * MathF.Tau / 12).Select(angle =>
                Solid(Diamond(104 + 45 * MathF.Sin(angle), 36 - 45 * MathF.Cos(angle), 5, 5), Gold)),
            Solid(Circle(104, 36, 39), Moon),
            Mark(Circle(126, 20, 8), Crater), Mark(Circle(136, 38, 5), Crater), Mark(Circle(79, 20, 6), Crater),
            Mark(Circle(71, 38, 3.4f), Crater), Mark(Circle(112, 4, 4), Crater), Mark(Circle(128, 58, 6), Crater),
            .. Bearing(126, 98, 162, 80, 145, 46, -1), .. Bearing(82, 98, 46, 82, 63, 46, 1)]),
        new Limb("cloak", [Ragged(Heaven, .08f, (88, 76), (126, 74), (148, 104), (162, 138), (182, 168), (166, 167), (172, 187), (152, 177),
            (138, 190), (122, 178), (104, 189), (82, 178), (58, 189), (50, 178), (32, 182), (54, 146), (68, 108)),
            Lines("M132 92C146 120 158 146 170 168M126 100C136 130 146 158 154 176", Abyss, 1.4f),
            .. Stars((140, 112), (152, 130), (146, 146), (158, 148), (152, 164), (166, 162), (164, 178), (140, 178), (54, 166), (62, 150),
                (44, 176), (136, 130))]),
        new Limb("robe", Ragged(Velvet, .06f, (82, 82), (122, 80), (124, 108), (136, 146), (152, 182), (136, 177), (124, 190), (108, 179),
            (94, 190), (80, 178), (64, 188), (60, 176), (70, 146), (80, 108)),
            Lines("M62 170Q70 178 80 172Q92 184 108 173Q120 184 134 171Q144 178 150 174", Gold, 1.8f),
            Lines("M76 132Q72 150 68 166M128 130Q134 150 140 164", Wine, 1.4f),
            Mark("M86 82H116L112 112L124 192H72L90 112Z", Brocade), Lines("M88 82L91 112L74 188M114 82L112 112L123 188", Gold, 2.2f),
            Mark(Diamond(101, 134, 9, 14), Crystal), Mark(Diamond(100, 154, 7, 11), Crystal), Mark(Diamond(100, 171, 6, 9), Crystal),
            Solid("M82 80L122 78L120 100L112 116L101 122L91 116L84 100Z", Gold),
            Mark("M88 84L116 82L114 99L101 115L90 99Z", Abyss), Glow("M101 84C112 97 109 107 101 109C93 107 91 98 101 84Z", Warmth)),
        new Limb("arm_far", [.. Spikes(126, 88, 1),
            Solid("M122 86C136 82 150 96 157 114C162 128 165 138 165 152Q156 146 151 138Q148 146 141 153Q140 138 134 131Q128 129 121 128" +
                "L119 113Q130 114 136 109C134 102 126 98 122 86Z", Velvet),
            Lines("M120 113L121 128Q128 129 134 131Q140 138 141 153Q148 146 151 138Q156 146 165 152", Gold, 3),
            Lines("M144 104C150 114 153 124 153 132", Wine, 1.4f),
            .. Enumerable.Range(0, 3).Select(i =>
                Tube(Brocade, (121, 115 + i * 3.2f, 2.4f), (112, 116 + i * 3, 2), (105 + i * 2, 111 + i * 3.4f, .8f)))]),
        new Limb("head", Solid("M76 70C70 44 84 34 100 34C120 34 130 46 128 66C130 80 136 90 132 100C122 92 116 90 104 92" +
                "C90 94 82 90 72 98C74 88 78 82 76 70Z", Hair),
            Lines("M120 48C124 66 122 80 128 94M112 46C118 62 116 76 118 88", Heaven, 1.2f)),
        new Limb("face", Solid("M82 56C82 46 108 46 109 57C110 70 104 80 95 85C87 80 82 68 82 56Z", Skin),
            Lines("M85 64Q88 67 91.5 65M98 65Q102 67 105.5 63.5", Hair, 1.3f), Lines("M93 76Q95 75 98 76", Blood, 1.1f),
            Solid("M80 60C82 48 90 44 95 44C90 50 88 54 84 70ZM112 62C112 50 104 44 95 44C102 50 106 56 108 74Z", Hair)),
        new Limb("mask", Solid("M81 55C82 45 108 45 110 56C111 70 105 82 95 88C86 82 80 68 81 55Z", Brocade),
            Mark("M83 68.5C85 63 90 62 93.5 64.5C92 70 87 71.5 83 68.5ZM97.5 64.5C101 62 106 63 108.5 68C104 71.5 99 70 97.5 64.5Z", Abyss),
            Lines("M82 63L92 59M99 59L109 62.5", Hair, 1),
            Lines("M88 70.5C88.5 75 88 78 89.5 82M103 70.5C102.5 75 103 78 101 82", Blood, 1.5f),
            Mark("M92 79.5Q95 78 98 79.5Q95 82.5 92 79.5Z", Blood),
            Lines("M95 58V76L93.6 76.6", Slate, .6f)),
        new Limb("eyes", Glow(Circle(88.8f, 67, 1.5f), Warmth), Glow(Circle(102.6f, 66.8f, 1.6f), Warmth)),
        Crown("crown", 26, 19, 7, 17, 28), Crown("crown_broken", 38, 24, 41, 36, 30),
        new Limb("sword", Solid("M48 110L60 110L63 164L54 194L45 164Z", Crystal), Mark("M54 108L62 108L66 164L54 194Z", Facet),
            Solid("M30 98C34 114 46 120 54 120C62 120 74 114 78 98C68 108 60 110 54 110C48 110 40 108 30 98Z", Gold),
            Tube(Iron, (54, 82, 2.6f), (54, 110, 2.6f)), Solid(Diamond(54, 78, 10, 13), Crystal), Solid(Diamond(54, 115, 6, 9), Crystal)),
        new Limb("arm_near", [.. Spikes(82, 90, -1),
            Solid("M74 85C86 83 93 92 91 106C89 122 90 136 88 150Q80 144 76 135Q72 142 65 146" +
                "C66 132 62 124 60 110L59 91Q66 90 74 85Z", Velvet),
            Lines("M59 90L60 110C62 124 66 132 65 146Q72 142 76 135Q80 144 88 150", Gold, 3),
            Lines("M80 98C81 110 79 120 77 130", Wine, 1.4f),
            .. Enumerable.Range(0, 4).Select(i =>
                Tube(Brocade, (62, 91 + i * 4, 2.6f), (55, 89.6f + i * 4, 2.6f), (49.6f, 91 + i * 4, 1.8f)))]))
    {
        // Red before red could not be told apart.
        Ground = Material.Glass
    };

    /// <summary>
    /// Cuts the inner disc out of the outer one, so what lies behind shows through the middle. The
    /// inner radius must be the smaller, or nothing is left; 46 and 43.8 leave a band 2.2 wide.
    /// </summary>
    static SKPath Ring(float x, float y, float outer, float inner) => Circle(x, y, outer).Without(Circle(x, y, inner));

    /// <summary>A bare arm that reaches up and holds the moon.</summary>
    static IEnumerable<Patch> Bearing(float x, float y, float elbowX, float elbowY, float handX, float handY, int side) =>
    [
        Tube(Skin, (x, y, 5.4f), (elbowX, elbowY, 4.2f), (handX, handY, 2.8f)),
        .. Enumerable.Range(0, 4).Select(i => Tube(Skin, (handX, handY, 2.4f), (handX + side * (1 + i), handY - 5 + i, 1.5f),
            (handX + side * (3 + i * 2.2f), handY - 11 + i * 3, .7f))),
        Tube(Gold, (handX - side * 9, handY + 10, 1.5f), (handX - side * .5f, handY + 14, 1.5f)),
    ];

    /// <summary>
    /// The size follows from the position in the list, not from the place itself: i % 3 * 2 adds 0,
    /// 2 or 4, giving glints of 5 by 7, 7 by 9 and 9 by 11, then 5 by 7 again. The cloak's twelve
    /// stars therefore hold four of each size. Inserting a star in the middle resizes those after
    /// it; add at the end to leave the others alone.
    /// </summary>
    static IEnumerable<Patch> Stars(params (float X, float Y)[] places) =>
        places.Select((place, i) => Mark(Glint(place.X, place.Y, 5 + i % 3 * 2, 7 + i % 3 * 2), Ivory));

    /// <summary>
    /// Two crystal spikes and a gold shoulder plate, placed around (x, y). The plate comes last so
    /// that it covers the feet of the spikes, and the arms list their sleeve after this whole
    /// group. With side 1 at (126, 88) the first spike is (124, 88), (134, 68), (136, 90) and leans
    /// right; with side -1 at (82, 90) it is (84, 90), (74, 70), (72, 92) and leans left.
    /// </summary>
    static IEnumerable<Patch> Spikes(float x, float y, int side) =>
    [
        Solid(Polygon((x - 2 * side, y), (x + 8 * side, y - 20), (x + 10 * side, y + 2)), Crystal),
        Solid(Polygon((x + 4 * side, y + 2), (x + 22 * side, y - 14), (x + 16 * side, y + 8)), Crystal),
        Solid(Polygon((x - 6 * side, y - 5), (x + 8 * side, y - 7), (x + 20 * side, y + 8), (x + 6 * side, y + 8)), Gold),
    ];

    /// <param name="tips">How high each spire stands.</param>
    static Limb Crown(string name, params float[] tips) => new(name,
        [.. tips.Select((tip, i) => (Tip: tip, X: 79 + i * 8.5f, Lean: (i - 2) * 3f)).SelectMany(spire => (Patch[])[
            Solid(Polygon((spire.X - 4, 50), (spire.X - 4.6f + spire.Lean * .5f, spire.Tip + 12), (spire.X + spire.Lean, spire.Tip),
                (spire.X + 4.6f + spire.Lean * .5f, spire.Tip + 12), (spire.X + 4, 50)), Crystal),
            Mark(Polygon((spire.X - .5f, 50), (spire.X + spire.Lean * .5f, spire.Tip + 13), (spire.X + spire.Lean, spire.Tip),
                (spire.X - 4.6f + spire.Lean * .5f, spire.Tip + 12), (spire.X - 4, 50)), Facet)]),
            Solid("M73 44Q96 54 118 43L117 51Q96 61 75 52Z", Gold), Mark(Diamond(95, 53, 6, 6), Crystal)]);
}
