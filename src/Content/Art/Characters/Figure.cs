using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The order in which the parts of a figure lie upon each other, from the back to the front.</summary>
enum Depth
{
    Aura,
    HairBehind,
    Cloak,
    Back,
    CoatInside,
    ArmBehind,
    Legs,
    Boots,
    Petticoat,
    Skirt,
    Hem,
    Coat,
    Neck,
    Torso,
    Waist,
    Arms,
    Mantle,
    Collar,
    Shoulders,
    Forearms,
    Hands,
    Scarf,
    Head,
    Before,
}

/// <summary>One part of a figure, on a sheet of its own so that it can be moved apart from the others.</summary>
/// <param name="Arm">The arm with which it moves.</param>
sealed record Layer(Depth Depth, string Name, Action<Easel> Draw, Side? Arm = null)
{
    /// <summary>The names of what a model turns at the wrist: a hand, and one whose staff or blade keeps its direction.</summary>
    public const string Hand = "hand", Pole = "pole";
}

/// <summary>Puts a piece of clothing, hair or gear on a figure.</summary>
delegate void Garment(Figure figure);

/// <summary>A posed and dressed character as a stack of layers.</summary>
sealed class Figure
{
    /// <summary>Round which the head leans, and how far it sits below the drawing's own origin.</summary>
    const float HeadPivot = 118, HeadDrop = 10;

    /// <summary>How much of the brows shows through the fringe.</summary>
    public const float BrowsThroughHair = .8f;

    readonly List<Layer> _layers = [];

    public Figure(Character character, Mood mood)
    {
        Character = character;
        Colours = character.Colours;
        Body = new Body(character);
        AddHead(mood);
        Neck();
        foreach (Garment garment in character.Wears.Concat(character.Hands)) garment(this);
    }

    public Character Character { get; }
    public Colouring Colours { get; }
    public Body Body { get; }

    float NeckWidth => Body.Male ? 36 * Body.Build : 26.5f;

    public IEnumerable<Layer> Layers => _layers.OrderBy(l => l.Depth);

    public void Add(Depth depth, string name, Action<Easel> draw) => _layers.Add(new Layer(depth, name, draw));

    public void AddToArm(Side side, Depth depth, string name, Action<Easel> draw) => _layers.Add(new Layer(depth, name, draw, side));

    /// <summary>Clothes an arm. A folded forearm is painted once more, before the upper arm and what hangs from the shoulders.</summary>
    public void AddSleeve(Side side, string name, Action<Easel> whole, Action<Easel> forearm)
    {
        AddToArm(side, Depth.Arms, name, whole);
        if (Body.IsFolded(side)) AddToArm(side, Depth.Forearms, name, forearm);
    }

    /// <summary>From the drawing of the head to that of the figure.</summary>
    public Matrix3x2 HeadPlace =>
        Matrix3x2.CreateTranslation(0, -HeadPivot) * Matrix3x2.CreateScale(Body.Male ? new Vector2(.93f, .91f) : new Vector2(.96f, .92f))
        * Matrix3x2.CreateRotation(float.DegreesToRadians(Character.Tilt)) * Matrix3x2.CreateTranslation(
            Body.Neck.X - Character.Face.Turn * 3, HeadPivot + HeadDrop);

    /// <summary>What the head and its hair throw on all that is painted so far.</summary>
    public void CastHeadShadow(Easel e)
    {
        using SKPath hair = new HairPainter(e, Character.Hair, Character.Face, Colours).Shadow(),
            jaw = Shape.Closed(Character.Face.Contour());
        using SKPath throat = Shape.Box(Body.Neck.X - NeckWidth - 2, 60, Body.Neck.X + NeckWidth + 2, 220);
        AtHead(e, () => e.Cast(hair, 8, 22, 6, SKColor.Parse("#38103C").Fade(.32f)));
        e.Within(throat, () => AtHead(e, () => e.Cast(jaw, 3, 17, 1.6f, SKColor.Parse("#A03040").Fade(.36f))));
    }

    public void Draw(Easel easel)
    {
        foreach (Layer layer in Layers) layer.Draw(easel);
    }

    /// <summary>Only what can be seen round the face.</summary>
    public void DrawHead(Easel easel)
    {
        foreach (Layer layer in Layers)
            if (layer.Depth is Depth.HairBehind or Depth.Cloak or >= Depth.Neck) layer.Draw(easel);
    }

    void AddHead(Mood mood)
    {
        Character c = Character;
        Add(Depth.HairBehind, "hair behind", e => AtHead(e, () => new HairPainter(e, c.Hair, c.Face, Colours).Behind()));
        Add(Depth.Head, "shadow of the head", CastHeadShadow);
        Add(Depth.Head, "head", e => AtHead(e, () =>
        {
            var hair = new HairPainter(e, c.Hair, c.Face, Colours);
            var face = new FacePainter(e, c.Face, c.Eyes, mood, Colours);
            using SKPath shadow = hair.Shadow();
            face.Form(shadow);
            face.Features();
            hair.Front();
            e.Apart(face.Brows, BrowsThroughHair);
            foreach (Adornment adornment in c.Adornments) adornment(e, Colours, c.Face);
        }));
    }

    public void AtHead(Easel easel, Action draw)
    {
        easel.Canvas.Save();
        Matrix3x2 m = HeadPlace;
        easel.Canvas.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        draw();
        easel.Canvas.Restore();
    }

    void Neck() => Add(Depth.Neck, "neck", e =>
    {
        Vector2 n = Body.Neck;
        float w = NeckWidth;
        Tone skin = Colours.Skin;
        Panel chest = Body.Torso(0, .4f, -1, sag: 0);
        // Narrowest under the jaw; from there it widens into the slope of the shoulders.
        Trace Edge(int u) => new([At(u, w + 4, 60), At(u, w, n.Y - 48), At(u, w + 2, n.Y - 26), At(u, w + 10, n.Y - 6), chest.At(u, .1f),
            chest.At(u, .21f)], 3);
        Vector2 At(int u, float half, float y) => new(n.X + (u * 2 - 1) * half, y);
        using SKPath neck = Shape.Around(Edge(0).Points, chest.Row(1), [.. Edge(1).Points.Reverse()]);
        e.Fill(neck, skin.Base);
        foreach (int u in (ReadOnlySpan<int>)[0, 1]) e.Line(Edge(u), 1.9f, skin.Line, Profile.Even);
        e.CollarBones(Body, skin);
    });
}
