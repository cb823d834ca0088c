/*
 * Defines the materials that the parts of things are coloured with. Of and Dyed both copy
 * Material.Glass and replace its top, middle and bottom colours, the first from three hex strings
 * and the second from a hue, so what else a material holds, such as Glow, stays that of
 * Material.Glass.
 */
using SkiaSharp;

namespace Velda.Content.Art.Interface.Items;

/// <summary>What things are made of.</summary>
static class Stuff
{
    /// <summary>
    /// The three colours run from light to dark. Glass here is a material of its own, apart from
    /// the Material.Glass that Of copies.
    /// </summary>
    public static readonly Material
        Steel = Of("#F4F8FF", "#AEBBD6", "#5E6A8C"), Iron = Of("#A8A4B4", "#6A6678", "#34303E"),
        Silver = Of("#FFFFFF", "#C4CCE0", "#727C98"), MoonSteel = Of("#DCF4FF", "#7CB4E4", "#2E5A94"),
        Wood = Of("#B8804E", "#734828", "#3A1E10"), Leather = Of("#7A4A56", "#46222E", "#220C14"),
        Hide = Of("#C88A54", "#8A4E28", "#3E1E10"), Cork = Of("#D8A86C", "#94602E", "#4A2A12"),
        Paper = Of("#FFFBEE", "#F0DFB8", "#B8945A"), Cream = Of("#FFFFFF", "#FFF0DC", "#E0B890"),
        Bone = Of("#FFFDF2", "#E4D6BC", "#94806A"), Glass = Of("#FFFFFF", "#BFD4F0", "#6E86B4"),
        Stone = Of("#A8A6BC", "#6C6A84", "#34324C"), Bread = Of("#E8B070", "#A8642C", "#542A10"),
        Night = Of("#5C4E80", "#2C2148", "#120A22"), Honey = Of("#FFD880", "#E89A28", "#8A4C0C"),
        Obsidian = Of("#5A5470", "#211A30", "#08040E"), White = Of("#FFFFFF", "#F0F0FA", "#B4B8D0"),
            Rust = Of("#D08A5A", "#8A4A30", "#401C14");

    /// <summary>
    /// SKColor.Parse throws on a string it cannot read, and in one of the fields above that would
    /// make the whole class unusable.
    /// </summary>
    public static Material Of(string top, string middle, string bottom) =>
        Material.Glass with { Top = SKColor.Parse(top), Middle = SKColor.Parse(middle), Bottom = SKColor.Parse(bottom) };

    /// <summary>Cloth or paper dyed in a hue from 0 to 360.</summary>
    public static Material Dyed(float hue) => Material.Glass with
    {
        Top = SKColor.FromHsl(hue, 70, 70),
        Middle = SKColor.FromHsl(hue, 62, 45),
        Bottom = SKColor.FromHsl(hue, 60, 20),
    };
}
