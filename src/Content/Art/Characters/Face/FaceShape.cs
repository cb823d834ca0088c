using System.Numerics;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>A mark by which a face is known.</summary>
enum Blemish
{
    None,
    Freckles,
    Mole,
    Scar,
}

/// <summary>
/// The form of a face. The origin lies between the eyes, x to the right, y down; the chin is near 105, the crown near -165.
/// </summary>
sealed record FaceShape
{
    /// <summary>-1 looks to the left of the picture, 0 ahead, 1 to the right (three quarters).</summary>
    public float Turn { get; init; } = .6f;

    /// <summary>How much longer the chin is; a man's is 6 to 12.</summary>
    public float Chin { get; init; }

    /// <summary>How much wider the jaw is; negative for a narrow one.</summary>
    public float Jaw { get; init; }

    /// <summary>How much fuller the cheeks are; negative for hollow ones.</summary>
    public float Cheeks { get; init; }

    /// <summary>From 0 to 1: how deep the years have drawn their lines.</summary>
    public float Age { get; init; }

    public Blemish Blemish { get; init; }

    public bool Male { get; init; }

    static readonly Vector2[] Ahead =
    [
        new(-79, -96), new(-84, -50), new(-83, -8), new(-78, 28), new(-64, 58), new(-38, 81), new(-11, 96.5f),
        new(0, 99),
        new(11, 96.5f), new(38, 81), new(64, 58), new(78, 28), new(83, -8), new(84, -50), new(79, -96),
    ];

    static readonly Vector2[] ToTheRight =
    [
        new(-75, -96), new(-83, -50), new(-81, -8), new(-74, 28), new(-57, 59), new(-26, 82), new(9, 98),
        new(21, 100),
        new(31, 95), new(51, 76), new(69, 54), new(79, 31), new(78, 4), new(83, -40), new(79, -96),
    ];

    /// <summary>From the left temple round the chin to the right temple.</summary>
    public Dot[] Contour()
    {
        float turn = Math.Abs(Turn);
        var dots = new Dot[Ahead.Length];
        for (int i = 0; i < dots.Length; i++)
        {
            Vector2 p = Vector2.Lerp(Ahead[i], ToTheRight[i], turn);
            float low = Profile.Ease((p.Y - 10) / 90), side = Math.Clamp((p.X - 20 * turn) / 40, -1, 1);
            p += new Vector2(side * Jaw * MathF.Sin(MathF.PI * Math.Clamp((p.Y + 20) / 125, 0, 1)), Chin * .7f * low);
            p.X += side * (Cheeks * MathF.Exp(-MathF.Pow((p.Y - 50) / 30, 2)) + (Male ? 3 : 0) * MathF.Exp(-MathF.Pow((p.Y - 64) / 14, 2)));
            dots[Turn < 0 ? dots.Length - 1 - i : i] = new Dot(Turn < 0 ? p with { X = -p.X } : p);
        }
        return dots;
    }

    /// <summary>Where a point of the face lies once the head is turned.</summary>
    public Vector2 Place(float x, float y, float forward = 0)
    {
        float angle = Turn * .27f, depth = 78 * MathF.Sqrt(Math.Max(0, 1 - x * x / (104 * 104))) + forward;
        return new Vector2(x * MathF.Cos(angle) + depth * MathF.Sin(angle), y);
    }

    public float EyeLevel => Male ? 8 : 11;
    public float NoseY => (Male ? 47 : 46) + Chin * .2f;
    public float MouthY => (Male ? 69 : 68) + Chin * .35f;

    /// <summary>The same for a point given from the middle of an eye, x outwards.</summary>
    public Vector2 AtEye(EyeShape eye, int side, Vector2 point) => Place(side * (eye.Apart + point.X), point.Y + EyeLevel);

    /// <summary>Turned back against the head, so that the eyes rest on whoever looks at them; the upper lid cuts it.</summary>
    public Vector2 IrisOf(EyeShape eye, int side) =>
        AtEye(eye, side, new(-2, eye.Bottom + 1.5f - eye.IrisHeight)) - new Vector2(Turn * 2.6f, 0);

    public Dot[] Place(params ReadOnlySpan<Dot> dots)
    {
        var placed = new Dot[dots.Length];
        for (int i = 0; i < dots.Length; i++) placed[i] = dots[i] with { At = Place(dots[i].X, dots[i].Y) };
        return placed;
    }
}
