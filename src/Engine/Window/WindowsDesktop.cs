using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velda.Engine;

/// <summary>What the window's library can't tell or do on Windows.</summary>
static unsafe partial class WindowsDesktop
{
    const string User = "user32.dll", Kernel = "kernel32.dll";
    const int WindowProcedure = -4;
    const uint ButtonDown = 0x201, ButtonUp = 0x202, ButtonDownTwice = 0x203;
    const uint DisplayIsNeeded = 2;

    static nint s_libraryProcedure;
    static int s_presses;
    static bool s_wasReleased;

    /// <summary>Looks through the messages of the window before its library does.</summary>
    public static void Watch()
    {
        delegate* unmanaged<nint, uint, nint, nint, nint> hear = &Hear;
        s_libraryProcedure = SetWindowLongPtr((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)hear);
    }

    /// <summary>How often the first button has gone down in the window since the last time, and whether it ended up.</summary>
    public static (int Presses, bool WasReleased) ReadButton()
    {
        var news = (s_presses, s_wasReleased);
        (s_presses, s_wasReleased) = (0, false);
        return news;
    }

    public static void PutOffSleep() => SetThreadExecutionState(DisplayIsNeeded);

    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint first, nint second)
    {
        if (message is ButtonDown or ButtonDownTwice) s_presses++;
        if (message is ButtonDown or ButtonDownTwice or ButtonUp) s_wasReleased = message == ButtonUp;
        return CallWindowProc(s_libraryProcedure, window, message, first, second);
    }

    [LibraryImport(User, EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int index, nint value);
    [LibraryImport(User, EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint first, nint second);
    [LibraryImport(Kernel)] private static partial uint SetThreadExecutionState(uint state);
}
