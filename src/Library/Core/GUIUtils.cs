/*
 * Draws buttons and labels for developer screens, either at a given rectangle through Gui or
 * placed by GuiLayout. The short forms fill in a default style or option and end in the full form,
 * which runs the action when the engine's button call returns true. LabelCenter measures its text
 * with CalcSize and moves the rectangle before it draws.
 */
using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Controls of developer screens at fixed places.</summary>
public static class GUIUtils
{
    public static void Button(Rect position, string text, Action? onReleased) => Button(position, text, GuiStyle.Button, onReleased);

    public static void Button(Rect position, string text, GuiStyle style, Action? onReleased)
    {
        // The action runs inside this call, so what it changes already holds for the controls that
        // the caller draws next.
        if (Gui.Button(position, text, style)) onReleased.Call();
    }

    /// <summary>Centres the text on the rectangle's top left corner.</summary>
    public static void LabelCenter(Rect position, string text, GuiStyle style) =>
        Gui.Label(position.Shift(-style.CalcSize(text) / 2), text, style);
}

/// <summary>Controls of developer screens that place themselves.</summary>
public static class GUILayoutUtils
{
    public static void Button(string text, Action? onReleased) => Button(text, GuiStyle.Button, default, onReleased);

    public static void Button(string text, GuiOption option, Action? onReleased) => Button(text, GuiStyle.Button, option, onReleased);

    public static void Button(string text, GuiStyle style, GuiOption option, Action? onReleased)
    {
        if (GuiLayout.Button(text, style, option)) onReleased.Call();
    }

    public static void LabelFormat(string format, params ReadOnlySpan<object?> args) => LabelFormat(GuiStyle.Label, format, args);

    /// <summary>
    /// The format goes through FormatWith even without arguments, unlike a lone text in DebugUtils,
    /// so a text that may hold braces belongs in an argument.
    /// </summary>
    public static void LabelFormat(GuiStyle style, string format, params ReadOnlySpan<object?> args) =>
        GuiLayout.Label(format.FormatWith(args), style);
}

/// <summary>The styles that controls have by themselves.</summary>
public static class GUISkinUtils
{
    public static GuiStyle ButtonStyle => GuiStyle.Button;

    public static GuiStyle LabelStyle => GuiStyle.Label;

    public static GuiStyle HorizontalScrollbarStyle => GuiStyle.HorizontalScrollbar;

    public static GuiStyle VerticalScrollbarStyle => GuiStyle.VerticalScrollbar;

    public static GuiStyle TextAreaStyle => GuiStyle.TextArea;
}

/// <summary>Measures texts in a style.</summary>
public static class GUIStyleExtensions
{
    /// <summary>
    /// A call with a text alone binds here and not to the params form, so braces in it are measured
    /// as written.
    /// </summary>
    public static Vector2 CalcSize(this GuiStyle self, string text) => self.Measure(text);

    public static Vector2 CalcSize(this GuiStyle self, string format, params ReadOnlySpan<object?> args) =>
        self.Measure(format.FormatWith(args));
}
