using Raylib_cs;

namespace Velda.Engine;

/// <summary>The text that other programs have copied, or may paste. Without a window it keeps what this program copies.</summary>
public static class Clipboard
{
    static string s_text = "";

    public static string Text
    {
        get => Window.IsOpen ? Raylib.GetClipboardText_() ?? "" : s_text;
        set
        {
            s_text = value;
            if (Window.IsOpen) Raylib.SetClipboardText(value);
        }
    }
}
