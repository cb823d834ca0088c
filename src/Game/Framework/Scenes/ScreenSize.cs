namespace Velda;

/// <summary>What the screen's shape means for an interface that is laid out for 576 × 1024.</summary>
/// <remarks>A screen that is wider than that shows the whole height, a taller one the whole width.</remarks>
public static class ScreenSize
{
    public const int DEFAULT_WIDTH = 576;
    public const int DEFAULT_WIDTH_3X4 = 768;
    public const int DEFAULT_HEIGHT = 1024;
    public const float DEFAULT_ASPECT = 1.7777778f;
    public const int DEFAULT_WIDTH_HALF = DEFAULT_WIDTH / 2;
    public const int DEFAULT_WIDTH_3X4_HALF = DEFAULT_WIDTH_3X4 / 2;
    public const int DEFAULT_HEIGHT_HALF = DEFAULT_HEIGHT / 2;
    public const int DEFAULT_LEFT = -DEFAULT_WIDTH_HALF;
    public const int DEFAULT_TOP = DEFAULT_HEIGHT_HALF;
    public const int DEFAULT_RIGHT = DEFAULT_WIDTH_HALF;
    public const int DEFAULT_BOTTOM = -DEFAULT_HEIGHT_HALF;
    public const int DEFAULT_UI_HEIGHT_IPHONE_X = 1156;
    public const int DEFAULT_UI_OFFSET_Y_IPHONE_X = 0;
    public const float FITS_HEIGHT_ERROR = 0.001f;

    public static readonly Vector2 DEFAULT_SIZE = new(DEFAULT_WIDTH, DEFAULT_HEIGHT);
    public static float WIDTH => Screen.Width;
    public static float HEIGHT => Screen.Height;
    public static Vector2 SIZE => new(WIDTH, HEIGHT);

    /// <summary>Height by width.</summary>
    public static float ASPECT => HEIGHT / WIDTH;

    public static float WIDTH_HALF => WIDTH * 0.5f;
    public static float HEIGHT_HALF => HEIGHT * 0.5f;
    public static float LEFT => -WIDTH_HALF;
    public static float RIGHT => WIDTH_HALF;
    public static float TOP => HEIGHT_HALF;
    public static float BOTTOM => -HEIGHT_HALF;

    /// <summary>Below 1 on wide screens.</summary>
    public static float ASPECT_OFFSET => MathF.Min(1f, ASPECT / DEFAULT_ASPECT);
    public static float INVERSE_ASPECT_OFFSET => 1f / ASPECT_OFFSET;

    /// <summary>Above 1 on tall screens.</summary>
    public static float ASPECT_WIDTH_OFFSET => FitWidth ? MathF.Max(1f, ASPECT / DEFAULT_ASPECT) : 1f;
    public static float INVERSE_ASPECT_WIDTH_OFFSET => 1f / ASPECT_WIDTH_OFFSET;

    public static float HEIGHT_OFFSET => MathF.Abs(DEFAULT_HEIGHT - INVERSE_ASPECT_OFFSET * DEFAULT_HEIGHT);

    /// <summary>How much wider than the layout a wide screen is.</summary>
    public static float WIDTH_OFFSET => MathF.Abs(DEFAULT_WIDTH - INVERSE_ASPECT_OFFSET * DEFAULT_WIDTH);

    public static bool FitHeight => FitsHeight(ASPECT);
    public static bool FitWidth => !FitHeight;

    public static bool FitsHeight(float aspect) => aspect - FITS_HEIGHT_ERROR < DEFAULT_ASPECT;

    public static void SetScale(float scale) => Screen.SetWindowSize((int)(DEFAULT_WIDTH * scale), (int)(DEFAULT_HEIGHT * scale));
}
