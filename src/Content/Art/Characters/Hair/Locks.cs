using System.Numerics;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Ready sets of locks from which hairstyles are put together.</summary>
static class Locks
{
    /// <summary>A fringe lock that rises from the parting, follows the skull and falls over the forehead.</summary>
    /// <param name="curl">How far its tip swings to the right.</param>
    public static Lock Fall(float x, float y, float width, float curl = 0, float parting = -14)
    {
        float dx = x - parting, root = -146 + Math.Abs(parting) * .14f;
        var curve = new Cubic(new(parting + dx * .05f, root), new(parting + dx * .8f - curl * .4f, root - 10 + Math.Abs(dx) * .07f),
            new(x - curl * 1.5f, y - (y - root) * .45f), new(x, y));
        return new Lock(width, [.. Enumerable.Range(0, 6).Select(i => (Dot)curve.At(i / 5f))], .3f, .52f, 1.9f) { Free = .42f };
    }

    /// <summary>A fringe, drawn from the sides inwards; thin locks may be laid over broad ones.</summary>
    public static Lock[] Fringe(float parting, params ReadOnlySpan<(float X, float Y, float Width, float Curl)> tips)
    {
        var locks = new List<Lock>();
        foreach (var (x, y, width, curl) in tips) locks.Add(Fall(x, y, width, curl, parting));
        return [.. locks];
    }

    /// <summary>The locks that spring from the parting to both sides and give the head its outline.</summary>
    public static IEnumerable<Lock> Skull(float volume, float parting)
    {
        foreach (var (size, end) in ((float, float)[])[(1, 36), (.84f, 4)])
        {
            Vector2 middle = new(0, -62), radii = new Vector2(volume - 13, 98) * size;
            float start = MathF.Asin(parting / volume);
            foreach (int side in (int[])[-1, 1])
            {
                Dot At(float share) => middle + radii * Upwards(float.Lerp(start, side * MathF.PI / 2, share));
                Dot root = (parting, -146 + Math.Abs(parting) * .14f);
                yield return new(34, [root, At(.26f), At(.6f), At(1), (side * (radii.X + 2), end)], .5f, .4f) { Free = .04f };
            }
        }
    }

    static Vector2 Upwards(float angle) => new(MathF.Sin(angle), -MathF.Cos(angle));

    /// <summary>Long locks that share one wave, so that the hair flows as a whole.</summary>
    public static Lock[] Waves(int count, float spread, float top, float length, float width, float wind = 0, float wave = 34,
        float turns = 1.15f, float flare = .35f, int seed = 3)
    {
        var random = new Random(seed);
        var locks = new List<(float Order, Lock Lock)>();
        for (int i = 0; i < count; i++)
        {
            float q = i / (count - 1f) * 2 - 1, x = q * spread, own = length * (1 - .14f * random.NextSingle() - .08f * q * q);
            var way = new Dot[7];
            for (int k = 0; k < way.Length; k++)
            {
                float s = k / 6f, sway = wave * MathF.Pow(s, .8f) * MathF.Sin(2 * MathF.PI * (turns * s + .05f + .1f * i));
                way[k] = (x * .92f + q * spread * flare * Profile.Ease(s * 1.4f) + wind * MathF.Pow(s, 2.1f) + sway,
                    top + own * s - own * .1f * MathF.Pow(s, 2.2f) * Math.Min(1, Math.Abs(wind) / 150));
            }
            locks.Add((-Math.Abs(q), new Lock(width * (.8f + .4f * random.NextSingle()), way, .7f, .35f, 2)));
        }
        return [.. locks.OrderBy(l => l.Order).Select(l => l.Lock)];
    }

    /// <summary>Locks that share one curve, swell after the tie and part at their tips.</summary>
    public static Lock[] Tail(float width, int count, float wave, params ReadOnlySpan<Dot> curve)
    {
        var random = new Random(count + (int)width);
        var trace = new Trace(curve, 7);
        float Half(float s) => width / 2 * (.32f + .68f * Profile.Ease(s / .3f)) * (1 - .5f * Profile.Ease((s - .45f) / .55f));
        var locks = new List<(float Order, Lock Lock)>();
        for (int i = 0; i < count; i++)
        {
            float q = (i + .5f) / count * 2 - 1, end = 1 - .3f * random.NextSingle() * (i % 2 == 1 ? 1 : .6f) - .06f * Math.Abs(q);
            var way = new Dot[9];
            for (int k = 0; k < way.Length; k++)
            {
                float s = end * k / 8;
                way[k] = trace.Beside(s, q * Half(s) * .86f + wave * s * MathF.Sin(MathF.Tau * (s * 1.6f + i * .23f)));
            }
            locks.Add((-Math.Abs(q) - .3f * random.NextSingle(), new Lock(width * (1.3f / count + .15f), way, .55f, .4f,
                1.9f)
            { Free = .03f }));
        }
        return [.. locks.OrderBy(l => l.Order).Select(l => l.Lock)];
    }

    /// <summary>The same locks on both sides.</summary>
    public static Lock[] Both(params ReadOnlySpan<Lock> right)
    {
        var locks = new List<Lock>();
        foreach (Lock l in right)
        {
            locks.Add(l.Mirrored());
            locks.Add(l);
        }
        return [.. locks];
    }
}
