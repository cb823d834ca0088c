using System.Numerics;

namespace Velda.Engine;

/// <summary>Shows a texture on a rectangle about its node, beside the panels: the picture that a model's camera has taken.</summary>
public sealed class PictureRenderer : EffectRenderer, IFading
{
    static readonly Vector2[] s_corners = [new(0, 1), new(0, 0), new(1, 0), new(1, 1)];

    [SceneField] public Vector2 Size { get; set; } = Vector2.One;
    [SceneField] public Color Color { get; set; } = Color.White;
    public Texture? Texture { get; set; }

    /// <summary>The part of the texture that holds anything, from its top left. The rest is not drawn.</summary>
    public Rect Filled { get; set; } = new(0, 0, 1, 1);

    public float Alpha { get => Color.A; set => Color = Color with { A = value }; }

    /// <summary>Takes over the node's place and all settings. Whoever changes them after the layout calls this.</summary>
    public void Refresh()
    {
        (Item.Texture, Item.Material, Item.IsVisible) = (Texture, Material, IsVisible && Texture != null && Alpha > 0);
        var (toWorld, color) = (Transform.FlatWorld, (Color * Shade).ToBytes());
        var quad = Item.SetQuads(1);
        for (var i = 0; i < quad.Length; i++)
        {
            var uv = Filled.Min + s_corners[i] * Filled.Size;
            quad[i] = new(Vector2.Transform(new Vector2(uv.X - 0.5f, 0.5f - uv.Y) * Size, toWorld), uv, color);
        }
    }

    protected override void Draw() => Refresh();
}
