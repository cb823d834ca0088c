using Velda.Engine;

namespace DvkLibrary;

/// <summary>The screen size that the library reckons with, and the names of its folders.</summary>
public class CDvkLibrary
{
    public const string PLATFORM_FOLDER = "Android";
    public const string COMMON_FOLDER = "Common";
    public const string LANGUAGE_REPLACE_FOLDER = "[@language]";
    public const string SAVEDATA_FOLDER = "Data";
    public const string LAYOUT_FOLDER = "Layout";
    public const string BLUEPRINT_FOLDER = "Blueprint";

    public static int SCREEN_W { get; private set; }

    public static int SCREEN_H { get; private set; }

    /// <summary>Takes the size that the screen has now.</summary>
    public static void init() => setScreen(Screen.Width, Screen.Height);

    public static void setScreen(int screen_w, int screen_h) => (SCREEN_W, SCREEN_H) = (screen_w, screen_h);
}
