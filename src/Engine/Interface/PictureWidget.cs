using System.Numerics;

namespace Velda.Engine;

/// <summary>Shows a texture of its own, or a part of one.</summary>
public class PictureWidget : ShapedWidget
{
    Texture? m_texture;
    Rect m_uvRect = new(0, 0, 1, 1);
    Border m_border;

    [SceneField] public Texture? Texture { get => m_texture; set => Set(ref m_texture, value); }

    /// <summary>The shown part as shares of the texture; 0, 0 is its bottom left.</summary>
    [SceneField] public Rect UvRect { get => m_uvRect; set => Set(ref m_uvRect, value); }

    /// <summary>Pixels at the edges that keep their size.</summary>
    [SceneField] public Border Border { get => m_border; set => Set(ref m_border, value); }

    public override void SnapToPicture()
    {
        if (m_texture != null) SetSize(m_texture.Width, m_texture.Height);
    }

    private protected override void Fill(DrawItem item, in Matrix3x2 toWorld, Color tint)
    {
        var texture = m_texture == null ? null : m_texture;
        item.Texture = texture;
        if (texture is null && Material?.MainTexture is null)
        {
            item.SetQuads(0);
            return;
        }
        var uv = m_uvRect with { Y = 1f - m_uvRect.Y - m_uvRect.Height };
        var size = texture is null ? Size : new Vector2(texture.Width, texture.Height) * m_uvRect.Size;
        Shape(uv, size, m_border).Fill(item, toWorld, tint);
    }
}
