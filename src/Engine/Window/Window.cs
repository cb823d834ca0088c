using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Velda.Engine;

/// <summary>The one desktop window. It steps the loop, shows what the cameras draw and hands input on.</summary>
public static class Window
{
    const string NoDisplay = "No window could be opened: is there a display with OpenGL 3.3?";
    const int FramesBetweenWakings = 300;

    /// <summary>Enough for the news of a pause to reach the server, and for what was under way to be answered.</summary>
    const int FramesBeforeRest = 30;

    /// <summary>In seconds. After a longer one the computer has slept, or its clock was set: either counts as a pause.</summary>
    const double LongestFrame = 20;

    /// <summary>What fills a window of other proportions than the screen's.</summary>
    public static Color MarginColor { get; set; } = Color.Black;

    /// <summary>The frame around the screen in such a window, the outermost band first: how many pixels it reaches out.</summary>
    public static (int Reach, Color Color)[] Mouldings { get; set; } = [];

    /// <summary>What a sleep of one millisecond may take, in seconds. Only the rest of a wait costs the processor's time.</summary>
    static readonly double s_longestNap = OperatingSystem.IsLinux() ? 0.0012 : 0.002;

    static readonly Key[] s_keys = Enum.GetValues<Key>();
    static readonly bool[] s_keysDown = new bool[512];
    static Vector2 s_mouse;
    static bool s_isMouseDown;
    static bool s_isAskedToClose;
    static int s_framesBeforeRest;
    static XDesktop? s_desktop;

    /// <summary>Presses that the window was sent, less those that its library has shown.</summary>
    static int s_missedPresses;
    static string s_title = "";

    public static bool IsOpen => Gpu.IsReady;

    /// <summary>The display doesn't go dark, however long nobody touches anything.</summary>
    public static bool KeepsAwake { get; set; }

    public static string Title
    {
        get => s_title;
        set
        {
            s_title = value;
            if (IsOpen) Raylib.SetWindowTitle(value);
        }
    }

    /// <summary>Says that a window will open: pictures that other threads load meanwhile will be ready to be drawn.</summary>
    public static void Expect()
    {
        MainThread.Claim();
        Gpu.Expect();
    }

    /// <param name="size">Null for the screen's own, larger where the display's pixels are small.</param>
    /// <param name="isHidden">For pictures that are only saved.</param>
    public static void Open(string title, (int Width, int Height)? size = null, bool isHidden = false)
    {
        if (IsOpen) throw new InvalidOperationException("The window is open.");
        // The library would crash without a display.
        if (OperatingSystem.IsLinux()) s_desktop = XDesktop.Connect() ?? throw new IOException(NoDisplay);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // The library would hold the program up while the window is minimised, before anybody has heard of it.
        Raylib.SetConfigFlags(
            isHidden ? ConfigFlags.HiddenWindow : ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        var (width, height) = size ?? (Screen.ReferenceWidth, Screen.ReferenceHeight);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady()) throw new IOException(NoDisplay);
        if (OperatingSystem.IsLinux()) XDesktop.Watch();
        if (OperatingSystem.IsWindows()) WindowsDesktop.Watch();
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!isHidden)
        {
            Raylib.SetWindowMinSize(Screen.ReferenceWidth / 4, Screen.ReferenceHeight / 4);
            if (size == null) Fit();
        }
        s_title = title;
        GlyphAtlas.IsPatient = false;
        Gpu.Open();
        Painter.Open();
        GlyphAtlas.Reset();
        FollowSize();
    }

    /// <summary>The picture that desktops show for the window, from a PNG file.</summary>
    public static void SetIcon(string file)
    {
        // On Windows the library finds no file whose path has letters of another language.
        var icon = Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(file));
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    /// <summary>Steps the loop at its target rate until the player closes the window or the program quits.</summary>
    public static void Run()
    {
        var clock = Stopwatch.StartNew();
        var begin = DateTime.UtcNow;
        var due = 0d;
        var shown = 0d;
        while (!Loop.IsQuitting)
        {
            var period = 1d / Clock.TargetFrameRate;
            due = Math.Max(due + period, clock.Elapsed.TotalSeconds);
            WaitUntil(due, clock);
            if (s_isAskedToClose) Loop.Quit();

            // On Linux and macOS a stopwatch stands still while the computer sleeps. Smaller gaps come from a nap, or from a clock that is
            // put right: no race and no film has taken that time.
            var missed = DateTime.UtcNow - clock.Elapsed - begin;
            begin += missed;
            if (Math.Abs(missed.TotalSeconds) > LongestFrame) shown -= missed.TotalSeconds;
            var passed = clock.Elapsed.TotalSeconds - shown;
            if (Raylib.IsWindowMinimized() || HasSlept(passed))
            {
                Rest();
                continue;
            }
            if (KeepsAwake && Clock.Frame % FramesBetweenWakings == 0) PutOffSleep();

            // Frames that come about in time count as exactly in time: measured ones would make movement tremble.
            var step = Math.Abs(passed - period) < period / 2 ? period : passed;
            shown += step;
            // The game's time stands still, but never goes back, when somebody sets the clock back.
            var seconds = (float)Math.Max(step, 0);
            if (Loop.IsPaused) Return(seconds);
            else Step(seconds);
        }
    }

    /// <summary>Not any more once the pause has lasted long enough.</summary>
    static bool HasSlept(double passed) => Math.Abs(passed) > LongestFrame && (!Loop.IsPaused || s_framesBeforeRest > 0);

    static void PutOffSleep()
    {
        if (OperatingSystem.IsWindows()) WindowsDesktop.PutOffSleep();
        else s_desktop?.PutOffSleep();
    }

    /// <summary>Nobody sees the window: the loop stands still, but the window has to hear when it is called back or closed.</summary>
    static void Rest()
    {
        if (!Loop.IsPaused)
        {
            Loop.SetPaused(true);
            s_framesBeforeRest = FramesBeforeRest;
        }
        if (s_framesBeforeRest-- > 0) StepUnseen(0f);
        else Thread.Sleep(50);
        PollInput();
    }

    /// <summary>The game's clock has to see the pause pass before anybody hears that it is over.</summary>
    static void Return(float secondsAway)
    {
        StepUnseen(secondsAway);
        Loop.SetPaused(false);
    }

    /// <summary>One frame: steps the loop and shows the picture.</summary>
    public static void Step(float realSeconds)
    {
        PollInput();
        Gpu.FreeDropped();
        FollowSize();
        Painter.ClearWindow();
        Loop.Step(realSeconds);
        // Where drawing takes long, a click could begin and end between two readings, and be lost.
        PollInput();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>A frame that is not drawn, and reads no input.</summary>
    public static void StepUnseen(float realSeconds)
    {
        Gpu.FreeDropped();
        Camera.SkipsPainting = true;
        Loop.Step(realSeconds);
        Camera.SkipsPainting = false;
    }

    /// <summary>A frame that is drawn into a picture; for a hidden window.</summary>
    public static Texture Photograph(float realSeconds)
    {
        GlyphAtlas.IsPatient = true;
        Painter.ClearWindow();
        Loop.Step(realSeconds);
        return Screen.Capture();
    }

    public static void Close()
    {
        if (!IsOpen) return;
        Gpu.Close();
        Raylib.CloseWindow();
        s_desktop?.Close();
        s_desktop = null;
    }

    /// <summary>A window that is higher than the display, with its title bar and the desktop's own, could not be moved.</summary>
    static void Fit()
    {
        const float mostOfDesktop = 0.85f;
        // Only macOS counts in units that are larger there.
        var pixel = OperatingSystem.IsMacOS() ? 1 : Math.Max(Raylib.GetWindowScaleDPI().Y, 1);
        var size = new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight) * pixel;
        var monitor = Raylib.GetCurrentMonitor();
        var display = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (display.Y <= 0) return;
        var highest = s_desktop is { HasFrames: false } ? display.Y : display.Y * mostOfDesktop;
        size *= Math.Min(1, highest / size.Y);
        if (size.Y == Raylib.GetScreenHeight()) return;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        var corner = Raylib.GetMonitorPosition(monitor) + (display - size) / 2;
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>Input is read all the while: a click may be shorter than a frame.</summary>
    static void WaitUntil(double due, Stopwatch clock)
    {
        while (due - clock.Elapsed.TotalSeconds is var left && left > 0)
        {
            if (left > s_longestNap) Thread.Sleep(1);
            else Thread.Yield();
            if (left > s_longestNap) PollInput();
        }
    }

    /// <summary>In a window below its least size, letters would be laid out for no pixels at all.</summary>
    static void FollowSize() => Screen.SetWindowSize(
        Math.Max(Raylib.GetRenderWidth(), Screen.ReferenceWidth / 4), Math.Max(Raylib.GetRenderHeight(), Screen.ReferenceHeight / 4));

    static void PollInput()
    {
        Raylib.PollInputEvents();
        var (presses, wasReleased) = OperatingSystem.IsLinux() ? XDesktop.ReadButton() : WindowsDesktop.ReadButton();
        // Each reading forgets the request of the one before.
        s_isAskedToClose |= Raylib.WindowShouldClose();
        s_missedPresses += presses;
        PollMouse();
        if (wasReleased && !s_isMouseDown) MakeUpForShortClick();
        PollKeys();
    }

    static void PollMouse()
    {
        var scale = new Vector2(Raylib.GetRenderWidth() / (float)Raylib.GetScreenWidth(),
            Raylib.GetRenderHeight() / (float)Raylib.GetScreenHeight());
        var inWindow = Raylib.GetMousePosition() * scale;
        var mouse = new Vector2(inWindow.X - Screen.Left, Raylib.GetRenderHeight() - inWindow.Y - Screen.Bottom);
        var isDown = (bool)Raylib.IsMouseButtonDown(MouseButton.Left);
        if (isDown != s_isMouseDown)
        {
            if (isDown) s_missedPresses--;
            if (isDown) Input.BeginTouch(mouse);
            else Input.EndTouch(mouse);
        }
        else if (mouse != s_mouse)
        {
            if (isDown) Input.MoveTouch(mouse);
            else Input.MoveMouse(mouse);
        }
        if (!isDown && Raylib.IsMouseButtonDown(MouseButton.Middle)) Input.DragWithMiddle(mouse - s_mouse);
        (s_mouse, s_isMouseDown) = (mouse, isDown);

        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero) Input.TurnWheel(wheel);
    }

    /// <summary>The button went down and up again between two readings.</summary>
    static void MakeUpForShortClick()
    {
        if (s_missedPresses > 0)
        {
            Input.BeginTouch(s_mouse);
            Input.EndTouch(s_mouse);
        }
        s_missedPresses = 0;
    }

    static void PollKeys()
    {
        // A key may have gone down more than once since the last reading, and be up again.
        for (var code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            Input.PressKey((Key)code);
            s_keysDown[code] = true;
        }
        foreach (var key in s_keys)
        {
            var code = (KeyboardKey)key;
            var isDown = (bool)Raylib.IsKeyDown(code);
            if (isDown && Raylib.IsKeyPressedRepeat(code)) Input.PressKey(key);
            if (!isDown && s_keysDown[(int)key]) Input.ReleaseKey(key);
            s_keysDown[(int)key] = isDown;
        }
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed()) Input.Type(char.ConvertFromUtf32(letter));
    }
}
