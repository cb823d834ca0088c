using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Effects;

/// <summary>The switch of the developers' figure check.</summary>
public static class CheckSwitches
{
    public static readonly SpriteTable All = new("ArmatCheck")
    {
        { "startup_basic_btn_1_off", 108, 40, (22, 16), Plates.Pill(Material.Glass) },
        { "startup_basic_btn_1_on", 108, 40, (22, 16), Plates.Pill(Material.Crimson) },
    };
}
