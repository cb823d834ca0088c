using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Pages of pictures for looking at.</summary>
public static class InterfaceSheets
{
    public static void Draw(string file, string filter)
    {
        SpriteTable t = new("X") {
          {"crimson", 280, 68, Plates.Button(Material.Crimson)},
          {"glass", 280, 68, Plates.Button(Material.Glass)},
          {"amber", 280, 68, Plates.Button(Material.Amber)},
          {"steel", 200, 56, Plates.Button(Material.Steel)},
          {"vellum", 200, 56, Plates.Button(Material.Vellum)},
          {"emerald", 200, 56, Plates.Button(Material.Emerald)},
          {"azure", 200, 56, Plates.Button(Material.Azure)},
          {"shadow", 200, 56, Plates.Button(Material.Shadow)},
          {"pill", 160, 40, Plates.Pill(Material.Crimson)},
          {"pill", 160, 40, Plates.Pill(Material.Glass)},
          {"pointed", 160, 40, Plates.Pointed(Material.Glass)},
          {"round", 72, Plates.Round(Material.Glass)},
          {"round", 72, Plates.Round(Material.Crimson)},
          {"window", 300, 220, Plates.Window},
          {"frame", 200, 120, Plates.Frame},
          {"thin", 120, 120, Plates.ThinFrame},
          {"glasspanel", 200, 120, Plates.GlassPanel()},
          {"parchment", 300, 160, Plates.Parchment()},
          {"divider", 300, 16, Ornaments.Divider},
        };
        using var sheet = ContactSheet.Compose([.. t.Select(s => (s.Name, s.Bake()))], 1400, 700);
        sheet.Save(file);
    }
}
