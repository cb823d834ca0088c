/*
 * Makes garments for arms and hands: each factory returns a function that, given a figure,
 * registers callbacks for an arm at a certain depth. Bare, DragonArm and LongGloves paint along
 * the arm's panel, so they bend with the pose. Hand decides between an empty hand and a holding
 * one, works out the angle from elbow to wrist, and draws through AtWrist, which sets the origin,
 * the size and the mirroring. What is held is painted by a callback in the hand's own frame.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Hands, bare or gloved, and what they hold.</summary>
static class Arms
{
    /// <summary>
    /// The farthest a wrist turns to either side, in degrees; Holding passes the rest on to the
    /// shaft.
    /// </summary>
    const float MostBend = 34;

    static readonly Side[] BothSides = [Side.Right, Side.Left];

    /// <summary>Bare arms. They grow out of the shoulders without a line; the bodice lies over them.</summary>
    public static Garment Bare() => f =>
    {
        Tone skin = f.Colours.Skin;
        foreach (Side side in BothSides) f.AddToArm(side, Depth.Neck, "arm", e =>
        {
            Panel arm = f.Body.Arm(side);
            // The outer edge is at 0 across the left arm and at 1 across the right, so 1 - outer
            // is the edge towards the body.
            float outer = side == Side.Left ? 0 : 1;
            using SKPath outline = arm.Outline(), shade = Shape.Stroke(new Trace(arm.Column(.92f, .12f)), 22, Profile.Taper(.2f, .05f));
            Vector2 ball = arm.At(.45f, .09f);
            // A stroke in plain skin colour widens the top of the inner edge, so that arm and
            // shoulder run together without a gap.
            e.Canvas.Stroke(Shape.Open([.. arm.Column(1 - outer, 0, .16f).Select(p => (Dot)p)]), 3, skin.Base);
            e.Fill(outline, skin.Base);
            e.Within(outline, () =>
            {
                e.Soft(shade, skin.Shade, 2);
                e.Canvas.Dot(ball.X, ball.Y, 13, FacePainter.Rose.Fade(.18f), 7);
                e.Canvas.Dot(ball.X - 3, ball.Y - 5, 4, skin.Light, 2);
            });
            e.Line(new Trace(arm.Column(outer)), 1.9f, skin.Line, Profile.Even);
            // Starts at .13 down the arm, unlike the outer line, to leave the join with the body
            // open.
            e.Line(new Trace(arm.Column(1 - outer, .13f)), 1.8f, skin.Line, Profile.Taper(.08f, 0));
        });
    };

    /// <summary>An arm covered with scales, the claws of a dragon at its end.</summary>
    public static Garment DragonArm(Side side, Dye dye = Dye.Accent) => f => f.AddToArm(side, Depth.Shoulders, "dragon arm", e =>
    {
        Tone scale = f.Colours[dye];
        // The sine adds nothing at either end and 5 halfway down, which swells the arm in the
        // middle.
        Panel arm = f.Body.Arm(side, 9, .04f, 1, v => 5 * MathF.Sin(MathF.PI * v));
        using SKPath outline = arm.Outline();
        e.Cast(outline, 3, 7, 6, Cloth.Dusk.Fade(.5f));
        e.Surface(arm, scale, .30f, gloss: .06f);
        e.Within(outline, () =>
        {
            for (int row = 0; row < 17; row++)
            {
                for (int i = 0; i < 4; i++)
                {
                    // Scales stand 1/3.5, about .29, apart and reach .14 to each side, so they all
                    // but touch. Even rows are shifted by half a scale: .14, .43, .71 and 1
                    // against 0, .29, .57 and .86. Those on the rim stick out, which is why they
                    // are drawn Within the outline.
                    float v = row / 17f, u = (i + (row % 2 == 0 ? .5f : 0)) / 3.5f;
                    e.Seam(arm, scale.Line.Fade(.75f), 2.2f, (u - .14f, v), (u, v + .055f), (u + .14f, v));
                    e.Seam(arm, scale.Light.Fade(.6f), 2, (u - .08f, v), (u, v + .03f), (u + .08f, v));
                }
            }
        });
        for (int i = 0; i < 5; i++)
        {
            // Five spines grow from the outer edge, from .1 to .86 down the arm. They point
            // outwards by 26 and rise less each time, from 16 to 4.
            Vector2 root = arm.At(side == Side.Left ? .02f : .98f, .1f + i * .19f), end = root + new Vector2((int)side * 26, -16 + i * 3);
            e.Piece(f.Colours[Dye.White], [new(root + new Vector2(0, -9), Bend.Sharp), new(end, Bend.Sharp),
                new(root + new Vector2(0, 10), Bend.Sharp)], 3, 1.6f);
        }
        e.Ink(arm, scale, open: true);
    });

    /// <summary>Gloves that reach above the elbow.</summary>
    public static Garment LongGloves(Dye dye = Dye.Dark, float top = .38f) => f =>
    {
        foreach (Side side in BothSides) f.AddToArm(side, Depth.Arms, "glove", e =>
        {
            // The glove covers the arm from top downwards, so a larger value makes it shorter.
            Panel arm = f.Body.Arm(side, 2.4f, top);
            Tone tone = f.Colours[dye];
            e.Surface(arm, tone, .3f, gloss: .08f);
            e.Crease(arm, tone, .95f, .18f, .4f, .24f, .02f, 5);
            e.Crease(arm, tone, .05f, .8f, .5f, .86f, .02f, 5);
            e.Band(arm, f.Colours[Dye.Gold], 0, .035f);
            // The upper edge gets a line but the hem does not, as the hand carries on from there.
            e.Ink(arm, tone, top: true, hem: false);
        });
    };

    /// <param name="turn">Turns the hand against the forearm, in degrees.</param>
    /// <param name="armed">The hand holds the character's weapon; without one it is at rest.</param>
    /// <param name="upright">The fist holds its shaft upright, whatever the forearm does.</param>
    public static Garment Hand(Side side, Grip grip = Grip.Relaxed, Dye dye = Dye.Skin, float turn = 0, Depth depth = Depth.Hands,
        Action<Easel, Colouring>? holds = null, bool armed = false, bool? mirrored = null, bool upright = false) => f =>
    {
        // An armed hand ignores holds. If its character has no weapon it is drawn empty, and then
        // turn and mirrored are dropped too, since they were meant for the weapon.
        Action<Easel, Colouring>? held = armed ? f.Character.Weapon : holds;
        if (held is not null) f.AddToArm(side, depth, f.Character.IsClawed ? Layer.Hand : Layer.Pole, e => Holding(e, held));
        else f.AddToArm(side, depth, Layer.Hand, e => Empty(e, armed ? 0 : turn, armed ? null : mirrored));

        void Empty(Easel e, float turn, bool? mirrored) =>
            AtWrist(e, f, side, Forearm() + turn, mirrored ?? side == Side.Right, () =>
                new Hands(e, f.Colours[dye], f.Body.Male).Draw(grip));

        void Holding(Easel e, Action<Easel, Colouring> held)
        {
            float forearm = Forearm();
            // An upright fist takes its mirroring from the pose, whichever way the forearm leans,
            // and pays no heed to mirrored.
            bool flip = upright ? f.Body.Wrist(side).X <= f.Body.Elbow(side).X : mirrored ?? side == Side.Right;
            // The remainder brings the angle into -180 to 180, so the hand turns the short way.
            // With the forearm hanging straight down, flip set and no turn, wanted is 90: .6 of it
            // is 54, cut to 34 for the wrist, and the other 56 go to the shaft.
            float wanted = upright ? MathF.IEEERemainder((flip ? 90 : -90) + turn - forearm, 360) : turn;

            // A wrist bends only so far: beyond that the shaft lies aslant in the fist.
            float bent = Math.Clamp(wanted * .6f, -MostBend, MostBend), aslant = (wanted - bent) * (flip ? -1 : 1);
            AtWrist(e, f, side, forearm + bent, flip, () =>
            {
                var hand = new Hands(e, f.Colours[dye], f.Body.Male);
                // For an upright shaft the palm is painted before it and the fingers after, so
                // that it passes through the hand; otherwise the whole fist goes over it.
                if (upright) hand.Palm();
                // Moving to the hold, turning and moving back makes the shaft pivot in the fist
                // rather than at the wrist. Aslant changes its sign with flip because the mirrored
                // frame reverses turns.
                e.Placed(Hands.Hold.X, Hands.Hold.Y, aslant, 1, 1, () =>
                    e.Placed(-Hands.Hold.X, -Hands.Hold.Y, 0, 1, 1, () => held(e, f.Colours)));
                if (upright) hand.Clasp();
                else hand.Fist();
            });
        }

        float Forearm()
        {
            Vector2 way = f.Body.Wrist(side) - f.Body.Elbow(side);
            // Zero is a forearm hanging straight down, as y grows downwards; one that points to
            // positive x gives -90.
            return float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        }
    };

    static void AtWrist(Easel e, Figure f, Side side, float degrees, bool flip, Action draw)
    {
        Vector2 wrist = f.Body.Wrist(side);
        float size = f.Body.Male ? 1.14f : .94f;
        // The wrist becomes the origin, and a negative width mirrors the hand without changing its
        // size.
        e.Placed(wrist.X, wrist.Y, degrees, flip ? -size : size, size, draw);
    }
}
