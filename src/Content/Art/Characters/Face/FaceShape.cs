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
        new(-79, -96), new(-85, -50), new(-86, -8), new(-82, 28), new(-67, 58), new(-41, 82), new(-13, 96.5f),
        new(0, 98.5f),
        new(13, 96.5f), new(41, 82), new(67, 58), new(82, 28), new(86, -8), new(85, -50), new(79, -96),
    ];

    static readonly Vector2[] ToTheRight =
    [
        new(-75, -96), new(-85, -50), new(-86, -8), new(-82, 28), new(-65, 59), new(-34, 84), new(3, 99),
        new(17, 101),
        new(30, 96.5f), new(52, 78), new(69.5f, 54), new(80, 30), new(78, 4), new(83, -40), new(79, -96),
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
            p += new Vector2(side * Jaw * MathF.Sin(MathF.PI * Math.Clamp((p.Y + 20) / 125, 0, 1)), Chin * low);
            p.X += side * (Cheeks * MathF.Exp(-MathF.Pow((p.Y - 50) / 30, 2)) + (Male ? 3 : 0) * MathF.Exp(-MathF.Pow((p.Y - 88) / 14, 2)));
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

    public float EyeLevel => Male ? 4 : 7;
    public float NoseY => (Male ? 46 : 43) + Chin * .2f;
    public float MouthY => (Male ? 68 : 65) + Chin * .45f;

    /// <summary>The same for a point given from the middle of an eye, x outwards.</summary>
    public Vector2 AtEye(EyeShape eye, int side, Vector2 point) => Place(side * (eye.Apart + point.X), point.Y + EyeLevel);

    /// <summary>Turned back against the head, so that the eyes rest on whoever looks at them; the upper lid cuts it.</summary>
    public Vector2 IrisOf(EyeShape eye, int side) =>
        AtEye(eye, side, new(-1.6f, eye.Bottom + 2.5f - eye.IrisHeight)) - new Vector2(Turn * 3.4f, 0);

    public Dot[] Place(params ReadOnlySpan<Dot> dots)
    {
        var placed = new Dot[dots.Length];
        for (int i = 0; i < dots.Length; i++) placed[i] = dots[i] with { At = Place(dots[i].X, dots[i].Y) };
        return placed;
    }
}
