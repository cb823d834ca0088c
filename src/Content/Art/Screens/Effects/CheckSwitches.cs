/*
 * Lists switches in two sizes, each as an off and an on sprite of equal measures that differ only
 * in material, Glass or Crimson, and one round portrait made from a glyph.
 */
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Effects;

/// <summary>The switches and the stand-in portrait of the developers' scenes.</summary>
public static class CheckSwitches
{
    public static readonly SpriteTable All = new("ArmatCheck")
    {
        { "startup_basic_btn_1_off", 108, 40, (22, 16), Plates.Pill(Material.Glass) },
        { "startup_basic_btn_1_on", 108, 40, (22, 16), Plates.Pill(Material.Crimson) },
        { "startup_basic_btn_1_s_off", 72, 32, (18, 13), Plates.Pill(Material.Glass) },
        { "startup_basic_btn_1_s_on", 72, 32, (18, 13), Plates.Pill(Material.Crimson) },
        { "CharaImage_1", 160, Emblems.Medal(Glyphs.Person, Material.Rose) },
    };
}
