using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>
/// The layers of the film behind the menus: the title's castle, late in the night. Headings stand before plain sky; the moon is low and
/// crimson, and nothing is as bright as a window's rim.
/// </summary>
static class MenuNight
{
    static readonly Sky Night = new("#120C2C", "#241A52", "#3A2060", "#6A2A62", "#1C1440", "#B07AB0", new(346, 470), 112) { Clouds = .42f };
    static readonly SKColor MoonTone = SKColor.Parse("#8E1C3C"), AirTone = SKColor.Parse("#B4ACDC"), StoneTone = SKColor.Parse("#6C5C98");

    public static IEnumerable<Picture> All =>
    [
        Picture.Screen("Textures/BG", "bg_menu_sky", Heaven),
        Picture.Screen("Textures/BG", "bg_menu_far", Dimmed(MoonlitCastle.Far)),
        Picture.Screen("Textures/BG", "bg_menu_middle", Dimmed(MoonlitCastle.Middle)),
    ];

    static void Heaven(SKCanvas canvas, SKRect box)
    {
        Night.Paint(canvas, box);
        var reach = Night.MoonSize * 3;
        canvas.Fill(box, Ink.Around(Night.Moon, reach, (0, MoonTone), (.36f, MoonTone), (1, AirTone)), 0, SKBlendMode.Multiply);
        canvas.EdgeShade(Figures.Circle(Night.Moon.X, Night.Moon.Y, Night.MoonSize), Palette.Night.Fade(.6f), 40, -30, -36);
        canvas.Fill(box, Ink.Around(Night.Moon, reach, MoonTone.Fade(.16f), MoonTone.Fade(0)), 0, SKBlendMode.Screen);
    }

    static Painter Dimmed(Painter paint) => (canvas, box) =>
    {
        paint(canvas, box);
        canvas.Fill(box, StoneTone, 0, SKBlendMode.Modulate);
    };
}
