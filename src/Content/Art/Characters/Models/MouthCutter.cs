/*
 * Builds the layers of a mouth as flat painted strips and bends them to the mouth's parameters.
 * Middle gives the line where the lips meet, and Upper and Lower open away from it. Between
 * stretches a strip from lip to lip, for what is seen inside the mouth, while Along lays a strip
 * on one lip. Both hand a bending to Strip, which places the result on the face and names the
 * parameters it follows.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The mouth of a model: straight strips of paint, bent along two lips.</summary>
sealed class MouthCutter(Character c)
{
    const string Open = "PARAM_MOUTH_OPEN_Y", Form = "PARAM_MOUTH_FORM", Scale = "PARAM_MOUTH_SCALING", Slant = "PARAM_MOUTH_SLANT";
    const string Teeth = "PARAM_MOUTH_TEETH", Pucker = "PARAM_MOUTH_PUCKER";

    /// <summary>Half of a strip as it is painted.</summary>
    const float Length = 16, Height = 8;

    readonly SKColor _line = FacePainter.LipLine(c.Colours.Skin);

    public IEnumerable<Cutout> Cut()
    {
        yield return Along("SHADOW", Lower, 4, e =>
        {
            if (!c.Face.Male) e.Soft(Shape.Ellipse(0, -1.6f, 9, 2.6f), FacePainter.Rose.Fade(.42f), 1);
            e.Soft(Shape.Ellipse(0, 3.6f, 6, 1), c.Colours.Skin.Deep.Fade(.55f), .7f);
        });
        yield return Along("KISS", Upper, 0, e =>
            e.Soft(Shape.Ellipse(0, .6f, 12, 5), FacePainter.Rose.Fade(c.Face.Male ? .45f : .8f), 1)) with
        {
            Fade = (Pucker, 0, 1),
        };
        yield return Between("INSIDE", e =>
        {
            e.Fill(Shape.Box(-Length - 2, -Height - 2, Length + 2, Height + 2), SKColor.Parse("#7A1F31"));
            e.Soft(Shape.Ellipse(0, Height, 12, 8), SKColor.Parse("#E5707C"), .6f);
            e.Soft(Shape.Ellipse(0, -Height, 14, 3.8f), SKColor.Parse("#FFFAF6"), .3f);
        });
        yield return Between("TEETH", e =>
        {
            e.Fill(Shape.Box(-Length - 2, -Height - 2, Length + 2, Height + 2), SKColor.Parse("#FBF4F2"));
            e.Line(2, _line.Fade(.5f), (-Length, 0), (Length, 0));
        }) with
        { Fade = (Teeth, 0, 1) };
        // At Open 0 both lips lie on Middle, so the lower line fades in over the first tenth of
        // the opening instead of doubling the upper one.
        yield return Along("LOWER", Lower, 0, e => Stroke(e, 1.5f)) with { Fade = (Open, 0, .1f) };
        yield return Along("UPPER", Upper, 0, e => Stroke(e, 2.1f));
    }

    /// <param name="x">From corner to corner, -1 to 1.</param>
    static Vector2 Middle(Setting s, float x)
    {
        // Form 1 widens the half from 12.5 to 16.5, and -1 narrows it to 9.5. A full pucker leaves
        // 48 percent of the width.
        float form = s(Form), half = (12.5f + (form > 0 ? 4 : 3) * form + 6 * s(Scale)) * (1 - .52f * s(Pucker));
        // Y grows downwards: at form 1 the middle sinks by 1.96 and the corners rise by 3.64,
        // which makes a smile. A negative form turns the curve over.
        return new(x * half + 2 * s(Slant), form * (form > 0 ? 5.6f : 4.4f) * (.35f - x * x) - 2.6f * s(Slant) * x);
    }

    static Vector2 Upper(Setting s, float x) => Middle(s, x) - new Vector2(0, s(Open) * (5 - 1.5f * s(Form)) * Round(x));

    static Vector2 Lower(Setting s, float x) => Middle(s, x) + new Vector2(0, s(Open) * (12 + 4 * s(Scale)) * Round(x));

    /// <summary>
    /// This is 1 in the middle and 0 at the corners, so the lips meet there however wide the mouth
    /// opens. Max keeps a slight overshoot of x from giving NaN.
    /// </summary>
    static float Round(float x) => MathF.Pow(Math.Max(0, 1 - x * x), .6f);

    /// <summary>
    /// Even shares become uneven steps: 0, .25 and .5 give -1, -.71 and 0. The columns crowd
    /// towards the corners, where Round is steepest.
    /// </summary>
    static float Across(float share) => -MathF.Cos(MathF.PI * share);

    void Stroke(Easel e, float width) => e.Line(new Trace([(-Length, 0), (Length, 0)], 1), width, _line, Profile.Taper(.12f, .12f, .55f));

    Cutout Between(string piece, Action<Easel> draw) => Strip(piece, HeadCutter.Paint(draw), (s, across, down) =>
    {
        float x = Across(across);
        return (Vector2.Lerp(Upper(s, x), Lower(s, x), down), new(x * Length, float.Lerp(-Height, Height, down)));
    });

    /// <summary>Lines stand square on their lip, so that they keep their width where it is steep; soft paint only follows it.</summary>
    Cutout Along(string piece, Func<Setting, float, Vector2> lip, float below, Action<Easel> draw)
    {
        Sheet sheet = HeadCutter.Paint(draw);
        return Strip(piece, sheet, (s, across, down) =>
        {
            float x = Across(across), y = sheet.Corner.Y + sheet.Size.Y * down;
            // The slope is taken between two points .08 to either side, clamped so that a corner
            // uses one side only.
            Vector2 way = Vector2.Normalize(lip(s, Math.Min(1, x + .08f)) - lip(s, Math.Max(-1, x - .08f)));
            // A sheet lower than 8 units counts as a line and is set at right angles to the lip; a
            // taller one is moved straight down.
            Vector2 aside = sheet.Size.Y < Height ? new(-way.Y, way.X) : Vector2.UnitY;
            return (lip(s, x) + aside * (y + below), new(x * Length, y));
        });
    }

    /// <summary>
    /// Follows must name each parameter the bending reads, since ModelArt makes its morphs from
    /// this list. Teeth is missing because it only fades a layer.
    /// </summary>
    Cutout Strip(string piece, Sheet sheet, Bending bending) => new($"D_MOUTH.{piece}", "face features", sheet, 14, 1, (s, across, down) =>
    {
        var (at, shows) = bending(s, across, down);
        return (c.Face.Place(at.X, c.Face.MouthY + at.Y, 4), shows);
    })
    { Follows = [Open, Form, Scale, Slant, Pucker], Part = "PARTS_MOUTH" };
}
