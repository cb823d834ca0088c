using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Paints the parts of a small figure that runs to the right: a large head, short limbs, everything cut at the joints.</summary>
sealed class RunnerPainter(Easel easel, Character character)
{
    const Bend S = Bend.Sharp;

    /// <summary>The head is the same as in the large pictures, only smaller.</summary>
    const float HeadSize = .44f, Chin = 112;

    readonly Colouring _colours = character.Colours;
    readonly RunnerWear _wear = character.Runner;

    public void Draw(RunnerSlot slot)
    {
        switch (slot)
        {
            case RunnerSlot.Cape: Cape(); break;
            case RunnerSlot.HairBehind: AtHead(hair => hair.Behind()); break;
            case RunnerSlot.FarUpperArm: UpperArm(far: true); break;
            case RunnerSlot.FarForearm: Forearm(far: true); break;
            case RunnerSlot.FarThigh: Thigh(far: true); break;
            case RunnerSlot.FarShin: Shin(far: true); break;
            case RunnerSlot.Tail: Tail(); break;
            case RunnerSlot.NearThigh: Thigh(far: false); break;
            case RunnerSlot.NearShin: Shin(far: false); break;
            case RunnerSlot.Body: Body(); break;
            case RunnerSlot.Skirt: Skirt(); break;
            case RunnerSlot.Scarf: Scarf(); break;
            case RunnerSlot.Head: Head(); break;
            case RunnerSlot.NearUpperArm: UpperArm(far: false); break;
            case RunnerSlot.NearForearm: Forearm(far: false); break;
        }
    }

    void Head()
    {
        FaceShape face = FaceShape();
        AtHead(hair =>
        {
            var painter = new FacePainter(easel, face, character.Eyes, Mood.Resolve, _colours);
            using SKPath shadow = hair.Shadow();
            painter.Form(shadow);
            painter.Features();
            hair.Front();
            foreach (Adornment adornment in character.Adornments) adornment(easel, _colours, face);
        });
    }

    FaceShape FaceShape() => character.Face with { Turn = .95f };

    void AtHead(Action<HairPainter> draw) => easel.Placed(0, 0, 0, HeadSize, HeadSize, () => easel.Placed(0, -Chin, 0, 1, 1, () =>
        draw(new HairPainter(easel, Flying(character.Hair), FaceShape(), _colours))));

    /// <summary>Long hair streams behind a runner.</summary>
    static HairStyle Flying(HairStyle style) => style with
    {
        Behind = Stream(style.Behind),
        Sides = Stream(style.Sides),
        Tails = Stream(Trailing(style.Tails)),
        Braids = [.. style.Braids.Select(way => way.Select(Stream).ToArray())],
    };

    /// <summary>A single tail that would fly ahead is worn on the other side.</summary>
    static Lock[] Trailing(Lock[] tails) => tails.Length > 0 && tails.Average(l => l.Way[^1].X) > 60
        ? [.. tails.Select(l => l.Mirrored())] : tails;

    static Lock[] Stream(Lock[] locks) => [.. locks.Select(l => l with { Way = [.. l.Way.Select(Stream)] })];

    static Dot Stream(Dot dot)
    {
        float loose = Math.Max(0, dot.Y - 40), reach = 330 * (1 - MathF.Exp(-loose / 330));
        return dot with { At = new Vector2(dot.X - reach * .78f, Math.Min(dot.Y, 40) + reach * .42f) };
    }

    void Body()
    {
        Tone top = _colours[_wear.Top], front = _colours[_wear.Front], gold = _colours[Dye.Gold];
        float w = character.Face.Male ? 1.12f : 1;
        easel.Piece(top, [(-9 * w, -60, S), (-19 * w, -48), (-17 * w, -24), (-16 * w, 6, S), (0, 11), (17 * w, 6, S), (16 * w, -20),
            (20 * w, -42), (10 * w, -60, S), (0, -57)], 4, 1.5f, inner: () =>
        {
            using SKPath panel = Shape.Closed((7, -60, S), (11, -30), (8, 10, S), (24, 10, S), (26, -40), (12, -62, S));
            easel.Fill(panel, front.Base);
            easel.Line(1.8f, gold.Base, (7, -60), (11, -30), (8, 10));
            for (int i = 0; i < 4; i++) easel.Bead(new(14, -44 + i * 12), 1.7f, gold);
        });
        easel.Piece(_colours[Dye.Leather], [(-17 * w, -8, S), (0, -4), (17 * w, -8, S), (17 * w, 1, S), (0, 5), (-17 * w, 1, S)], 2, 1.3f);
        easel.Gem(new(7, -1), 3.4f, 3.8f, _colours[Dye.Gem], gold);
        easel.Piece(top, [(-9, -66, S), (0, -63), (10, -66, S), (12, -56, S), (0, -53), (-11, -56, S)], 2, 1.3f);
    }

    void UpperArm(bool far) => Limb(_colours[_wear.Sleeves], far, 27, 8.2f, 7.2f);

    void Forearm(bool far)
    {
        Tone glove = Far(_colours[_wear.Hand], far);
        easel.Piece(glove, [(-7, 24), (7, 23), (9, 33), (1, 40), (-8, 34)], 3, 1.4f);
        easel.Line(1.1f, glove.Line.Fade(.7f), (-1, 33), (4, 32), (7, 34));
        Limb(_colours[_wear.Sleeves], far, 25, 7.2f, 6.4f);
        easel.Line(3.6f, _colours[Dye.Gold].Line, (-7, 21), (0, 23), (7, 21));
        easel.Line(2.2f, _colours[Dye.Gold].Base, (-7, 21), (0, 23), (7, 21));
    }

    void Thigh(bool far) => Limb(_colours[_wear.Legs], far, 33, 11, 8.6f);

    void Shin(bool far)
    {
        Tone boot = Far(_colours[_wear.Boots], far), gold = _colours[Dye.Gold];
        Limb(_colours[_wear.Legs], far, 16, 8.6f, 8);
        easel.Piece(boot, [(-9.5f, 7, S), (0, 9), (9.5f, 7, S), (8, 26), (14, 35), (24, 41), (23, 47, S), (-8, 47, S), (-9, 36),
            (-7.5f, 26)], 4, 1.5f, inner: () =>
        {
            easel.Line(2.4f, boot.Light.Fade(.7f), (-4, 12), (-3, 26), (-3, 38));
            using SKPath sole = Shape.Box(-12, 43.5f, 28, 50);
            easel.Fill(sole, boot.Deep);
        });
        easel.Line(3.4f, gold.Line, (-9.5f, 9), (0, 11), (9.5f, 9));
        easel.Line(2.1f, gold.Base, (-9.5f, 9), (0, 11), (9.5f, 9));
    }

    /// <summary>A rounded piece between two joints.</summary>
    void Limb(Tone tone, bool far, float length, float from, float to) =>
        easel.Piece(Far(tone, far), [(-from, 0), (0, -from), (from, 0), (to, length), (0, length + to), (-to, length)], from * .5f, 1.5f);

    /// <summary>What lies on the far side is a little darker.</summary>
    static Tone Far(Tone tone, bool far) => far ? tone.Mix(new Tone(tone.Shade, tone.Deep, tone.Deep, tone.Base, tone.Line), .7f) : tone;

    void Skirt()
    {
        if (_wear.Skirt == 0) return;
        Panel skirt = Cloth.Drape(new(-17, -2), new(17, -2), new(-38 - _wear.Skirt * .2f, _wear.Skirt - 4), new(28, _wear.Skirt - 2), 4,
            3, .4f, 7, .2f);
        easel.Draped(skirt, _colours[_wear.SkirtDye], () => easel.Band(skirt, _colours[Dye.Gold], .86f, .93f), cast: 3);
    }

    void Tail()
    {
        if (_wear.Tail == 0) return;
        Panel tail = Cloth.Drape(new(-17, -6), new(8, -4), new(-40 - _wear.Tail * .62f, _wear.Tail * .62f), new(-6, _wear.Tail), 3, 4,
            .3f, 7, .3f);
        easel.Draped(tail, _colours[_wear.Top], () => easel.Band(tail, _colours[Dye.Gold], .90f, .94f), cast: 0);
    }

    void Cape()
    {
        if (_wear.Cape is not { } dye) return;
        Panel cape = Cloth.Drape(new(-16, -2), new(8, -2), new(-124, 46), new(-34, 98), 3.4f, 6, .3f, 10, .3f);
        easel.Draped(cape, _colours[dye], () => easel.Band(cape, _colours[Dye.Gold], .91f, .945f), cast: 0);
    }

    void Scarf()
    {
        if (_wear.Scarf is not { } dye) return;
        Tone tone = _colours[dye];
        easel.Ribbon(tone, null, new(-2, 13), new(-3, 20), (-6, -2), (-34, -10), (-62, 0), (-88, -12), (-116, -4));
        easel.Piece(tone, [(-17, -7), (0, -3), (18, -8), (20, 4), (2, 11), (-18, 6)], 4, 1.5f,
            inner: () => easel.Line(2.6f, tone.Shade, (-15, -1), (0, 4), (16, -2)));
    }
}
