using System.Numerics;

namespace Velda.Engine;

/// <summary>A size that a control of <see cref="GuiLayout"/> shall have instead of its own.</summary>
public readonly record struct GuiOption(float? Width = null, float? Height = null);

/// <summary>The controls of <see cref="Gui"/>, placed by themselves one below the other over the width of the screen.</summary>
public static class GuiLayout
{
    const float WheelStep = 60;

    static readonly List<float> s_contentHeights = [];
    static long s_frame;
    static float s_top;
    static int s_scrollViews;
    static float? s_clipTop;
    static float s_scrolled;

    public static void Label(string text, GuiStyle? style = null, GuiOption option = default)
    {
        style ??= GuiStyle.Label;
        if (TryPlace(text, style, option, out var area)) Gui.Label(area, text, style);
    }

    public static bool Button(string text, GuiStyle? style = null, GuiOption option = default)
    {
        style ??= GuiStyle.Button;
        return TryPlace(text, style, option, out var area) && Gui.Button(area, text, style);
    }

    public static string TextField(string text, GuiStyle? style = null, GuiOption option = default)
    {
        style ??= GuiStyle.TextField;
        return TryPlace("X", style, option, out var area) ? Gui.TextField(area, text, style) : text;
    }

    /// <summary>What follows scrolls in the rest of the screen. Gives back the place to which the player has scrolled.</summary>
    public static Vector2 BeginScrollView(Vector2 position)
    {
        BeginFrame();
        if (s_scrollViews == s_contentHeights.Count) s_contentHeights.Add(float.MaxValue);
        var most = MathF.Max(0, s_contentHeights[s_scrollViews] - (Screen.Height - s_top));
        var moved = -Input.Wheel.Y * WheelStep;
        if (Input.Touches.Count > 0 && Screen.Height - Input.Touches[0].Position.Y > s_top) moved += Input.Touches[0].Delta.Y;
        var scrolled = Math.Clamp(position.Y + moved, 0, most);
        if (scrolled != position.Y) Gui.LeaveFields();
        position.Y = scrolled;
        s_clipTop = s_top;
        s_scrolled = position.Y;
        s_top -= s_scrolled;
        return position;
    }

    public static void EndScrollView()
    {
        s_contentHeights[s_scrollViews++] = s_top + s_scrolled - s_clipTop!.Value;
        s_clipTop = null;
    }

    /// <summary>False for a control that is scrolled out of sight.</summary>
    static bool TryPlace(string text, GuiStyle style, GuiOption option, out Rect area)
    {
        BeginFrame();
        area = new Rect(0, s_top, option.Width ?? Screen.Width, option.Height ?? style.Measure(text).Y);
        s_top += area.Height;
        return area.Y >= (s_clipTop ?? 0) && area.Y < Screen.Height;
    }

    static void BeginFrame()
    {
        if (s_frame == Clock.Frame) return;
        s_frame = Clock.Frame;
        s_top = 0;
        s_scrollViews = 0;
        s_clipTop = null;
    }
}
