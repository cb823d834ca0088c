using System.Numerics;

namespace Velda.Engine;

/// <summary>One sorted picture round its node: a slash, a flying skill, or a texture that a camera has drawn.</summary>
public sealed class SpriteRenderer : EffectRenderer, IFading
{
    [SceneField] public Sprite? Sprite { get; set; }

    /// <summary>Shown as a whole where there is no sprite.</summary>
    [SceneField] public Texture? Texture { get; set; }
    [SceneField] public Vector2 Size { get; set; } = Vector2.One;
    [SceneField] public Color Color { get; set; } = Color.White;
    [SceneField] public float Alpha { get; set; } = 1f;

    protected override void Draw()
    {
        var color = (Color * Shade).Fade(Alpha);
        (Item.Material, Item.Texture) = (Material, Sprite?.Texture ?? Texture);
        var corners = Item.SetQuads(color.A > 0f ? 1 : 0);
        if (corners.IsEmpty) return;
        var world = Transform.FlatWorld;
        var (right, up) = (new Vector2(world.M11, world.M12) * Size.X / 2f, new Vector2(world.M21, world.M22) * Size.Y / 2f);
        Quad.Write(corners, world.Translation, right, up, Sprite?.Uv ?? new Rect(0, 0, 1, 1), color.ToBytes());
    }
}
