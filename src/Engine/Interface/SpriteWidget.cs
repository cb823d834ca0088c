/*
 * Draws a sprite that is set directly or looked up by name in an atlas. A new atlas or name goes
 * through Look, which only records it and marks the widget stale; Resolve searches when Sprite is
 * next read. Atlas and name can thus be changed one after the other without a search for the
 * half-changed pair. Fill reads Sprite first, so it draws from a settled result.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Shows a sprite of an atlas.</summary>
public class SpriteWidget : ShapedWidget
{
    static readonly Color s_missing = new(1f, 0f, 1f);

    Sprite? m_sprite;
    Atlas? m_atlas;
    string m_spriteName = "";
    /// <summary>
    /// While false, m_sprite may belong to an earlier atlas or name, so read Sprite instead of the
    /// field.
    /// </summary>
    bool m_isKnown = true;

    [SceneField]
    public Sprite? Sprite
    {
        get
        {
            Resolve();
            return m_sprite;
        }
        set
        {
            (m_sprite, m_atlas, m_spriteName, m_isKnown) = (value, value?.Atlas, value?.Name ?? "", true);
            MarkStale();
        }
    }

    /// <summary>Another atlas keeps the sprite's name.</summary>
    public Atlas? Atlas { get => m_atlas; set => Look(value, m_spriteName); }

    /// <summary>The name of the sprite in <see cref="Atlas"/>.</summary>
    public string SpriteName { get => m_spriteName; set => Look(m_atlas, value ?? ""); }

    internal override Vector2 SmallestSize => Style == PictureStyle.Sliced && Sprite is { Border: var border }
        ? new Vector2(border.Left + border.Right, border.Top + border.Bottom)
        : Vector2.Zero;

    public override void SnapToPicture()
    {
        if (Sprite is { } sprite) SetSize(sprite.Width, sprite.Height);
    }

    void Look(Atlas? atlas, string name)
    {
        if (ReferenceEquals(m_atlas, atlas) && m_spriteName == name) return;
        (m_atlas, m_spriteName, m_isKnown) = (atlas, name, false);
        MarkStale();
    }

    void Resolve()
    {
        if (m_isKnown) return;
        // Set before the search so that a miss is remembered too: it warns once per change, not at
        // each read.
        m_isKnown = true;
        m_sprite = m_atlas?.Find(m_spriteName);
        if (m_sprite is null && m_atlas is not null && m_spriteName != "")
            Log.Warning($"The atlas {m_atlas.Name} has no sprite '{m_spriteName}'", this);
    }

    private protected override void Fill(DrawItem item, in Matrix3x2 toWorld, Color tint)
    {
        if (Sprite is { } sprite)
        {
            item.Texture = sprite.Texture;
            Shape(sprite.Uv, sprite.Area.Size, sprite.Border).Fill(item, toWorld, tint);
            return;
        }
        item.Texture = null;
        // A name that the atlas lacks shows as magenta at the widget's own alpha; with no atlas or
        // name nothing is drawn.
        if (m_atlas is null || m_spriteName == "") item.SetQuads(0);
        else Shape(default, Vector2.Zero, default).Fill(item, toWorld, s_missing.Fade(tint.A));
    }
}
