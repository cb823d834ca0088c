/*
 * Pairs each attribute's name with the glyph and material its icons are drawn with, "none"
 * included as a sixth entry.
 */
using SkiaSharp;

namespace Velda.Content.Art.Interface;

/// <summary>One of the five attributes, or none.</summary>
public sealed record Element(string Name, SKPath Glyph, Material Material)
{
    static readonly Material Ember = Tint("#FF8A4C", "#DC3A1A", "#6E1006", "#FFC27A");
    static readonly Material Night = Tint("#A87BEA", "#5E2CA4", "#240C4C", "#E0A6FF");
    static readonly Material Dawn = Tint("#FFE99A", "#E8AE34", "#8E5A12", "#FFFFFF");

    /// <summary>
    /// Must stay below Ember, Night and Dawn: static fields are initialised in textual order, and
    /// an entry built earlier would hold a null material.
    /// </summary>
    public static readonly Element[] All =
    [
        new("fire", Glyphs.Flame, Ember),
        new("water", Glyphs.Drop, Material.Azure),
        new("tree", Glyphs.Leaf, Material.Emerald),
        new("light", Glyphs.Sun, Dawn),
        new("dark", Glyphs.Moon, Night),
        new("none", Glyphs.Facet, Material.Steel),
    ];

    /// <summary>
    /// Copies Crimson with four colours replaced; whatever else Material holds stays as in Crimson,
    /// which itself is not changed.
    /// </summary>
    static Material Tint(string top, string middle, string bottom, string glow) =>
        Material.Crimson with
        {
            Top = SKColor.Parse(top),
            Middle = SKColor.Parse(middle),
            Bottom = SKColor.Parse(bottom),
            Glow = SKColor.Parse(glow)
        };
}
