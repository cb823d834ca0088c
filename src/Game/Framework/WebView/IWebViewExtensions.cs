namespace Velda;

/// <summary>Puts a web view over a rectangle of the interface.</summary>
public static class IWebViewExtensions
{
    public static Rect SetMarginsFromWidget(this IWebView view, Widget uiWidget, Vector2 defaultScreenSize) =>
        view.SetMarginsFromWidget(uiWidget, defaultScreenSize, new Vector2(Screen.Width, Screen.Height));

    public static Rect SetMarginsFromWidget(this IWebView view, Widget uiWidget, Vector2 defaultScreenSize, Vector2 screenSize)
    {
        var margins = GetDistanceFromBorder(uiWidget, defaultScreenSize, screenSize);
        view.SetMargins(margins);
        return margins;
    }

    /// <summary>The distances of a widget's edges from the screen's, in whole pixels: left, top, right and bottom.</summary>
    public static Rect GetDistanceFromBorder(Widget uiWidget, Vector2 defaultScreenSize, Vector2 screenSize)
    {
        var area = uiWidget.LocalArea;
        for (var at = uiWidget.Transform; at != null; at = at.Parent)
            area = area with { X = area.X + at.LocalPosition.X, Y = area.Y + at.LocalPosition.Y };
        return GetDistanceFromBorder(area, defaultScreenSize, screenSize);
    }

    /// <param name="area">In units of the interface, from the middle of the screen.</param>
    public static Rect GetDistanceFromBorder(Rect area, Vector2 defaultScreenSize, Vector2 screenSize)
    {
        var (border, screen) = (defaultScreenSize / 2f, screenSize / 2f);
        var scale = ScreenSize.FitsHeight(screenSize.Y / screenSize.X) ? screen.Y / border.Y : screen.X / border.X;
        return new Rect(
            GetDistanceFromBorder(-area.X, border.X, screen.X, scale), GetDistanceFromBorder(area.Max.Y, border.Y, screen.Y, scale),
            GetDistanceFromBorder(area.Max.X, border.X, screen.X, scale), GetDistanceFromBorder(-area.Y, border.Y, screen.Y, scale));
    }

    /// <summary>All are counted from the middle of the screen towards the edge.</summary>
    static float GetDistanceFromBorder(float edge, float border, float screenBorder, float scale) =>
        MathF.Round(screenBorder - scale * border + (border - edge) * scale);
}
