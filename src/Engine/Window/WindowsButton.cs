using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velda.Engine;

/// <summary>Counts how often the first button is pressed in the window on Windows: its library tells only whether it is down.</summary>
static unsafe partial class WindowsButton
{
    const string User = "user32.dll";
    const int WindowProcedure = -4;
    const uint ButtonDown = 0x201, ButtonUp = 0x202, ButtonDownTwice = 0x203;

    static nint s_libraryProcedure;
    static int s_presses;
    static bool s_wasReleased;

    /// <summary>Looks through the messages of the window before its library does.</summary>
    public static void Watch()
    {
        delegate* unmanaged<nint, uint, nint, nint, nint> hear = &Hear;
        s_libraryProcedure = SetWindowLongPtr((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)hear);
    }

    /// <summary>How often it has gone down since the last time, and whether it ended up.</summary>
    public static (int Presses, bool WasReleased) Read()
    {
        var news = (s_presses, s_wasReleased);
        (s_presses, s_wasReleased) = (0, false);
        return news;
    }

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
}
