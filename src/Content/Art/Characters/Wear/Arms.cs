using System.Numerics;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Hands, bare or gloved, and what they hold.</summary>
static class Arms
{
    /// <param name="turn">Turns the hand against the forearm, in degrees.</param>
    public static Garment Hand(Side side, Grip grip = Grip.Relaxed, Dye dye = Dye.Skin, float turn = 0, Depth depth = Depth.Hands, Action<Easel, Palette>? holds = null, bool? mirrored = null) => f => f.Add(depth, $"hand {side}", e =>
    {
        Vector2 wrist = f.Body.Wrist(side), way = wrist - f.Body.Elbow(side);
        float angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90 + turn, size = f.Body.Male ? 1.14f : .94f;
        bool flip = mirrored ?? side == Side.Right;
        e.Placed(wrist.X, wrist.Y, angle, flip ? -size : size, size, () =>
        {
            var hand = new Hands(e, f.Colours[dye]);
            if (holds is null)
            {
                hand.Draw(grip);
                return;
            }
            hand.FistBehind();
            holds(e, f.Colours);
            hand.FistBefore();
        });
    });
}
