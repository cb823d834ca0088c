using System.Runtime.InteropServices;

namespace Velda.Engine;

/// <summary>What the window's library can't tell or do on an X display, through a connection of our own.</summary>
sealed unsafe partial class XDesktop
{
    const string X11 = "libX11.so.6", OpenGL = "libGL.so.1";
    const int ButtonPress = 4, ButtonRelease = 5, FirstButton = 1;

    /// <summary>In numbers of four bytes: where an event says which button it is about.</summary>
    const int ButtonAt = 21;

    static delegate* unmanaged<nint, int*, nint, int> s_readEvent;
    static int s_presses;
    static bool s_wasReleased;

    readonly nint m_display;

    XDesktop(nint display) => m_display = display;

    /// <summary>None when there is no such display.</summary>
    public static XDesktop? Connect() => XOpenDisplay(0) is var display and not 0 ? new XDesktop(display) : null;

    /// <summary>Looks at the clicks that the open window is sent, as its library reads them.</summary>
    public static void Watch()
    {
        var display = glXGetCurrentDisplay();
        s_readEvent = XESetWireToEvent(display, ButtonPress, &Hear);
        XESetWireToEvent(display, ButtonRelease, &Hear);
    }

    /// <summary>How often the first button has gone down in the window since the last time, and whether it ended up.</summary>
    public static (int Presses, bool WasReleased) ReadButton()
    {
        var news = (s_presses, s_wasReleased);
        (s_presses, s_wasReleased) = (0, false);
        return news;
    }

    [UnmanagedCallersOnly]
    static int Hear(nint display, int* into, nint sent)
    {
        var isEvent = s_readEvent(display, into, sent);
        if (into[ButtonAt] != FirstButton) return isEvent;
        s_wasReleased = into[0] == ButtonRelease;
        if (!s_wasReleased) s_presses++;
        return isEvent;
    }

    /// <summary>A window manager puts title bars on windows, and mostly leaves some of the display to panels.</summary>
    public bool HasFrames
    {
        get
        {
            var (type, format, count, left, value) = (default(nint), 0, default(nuint), default(nuint), default(nint));
            var name = XInternAtom(m_display, "_NET_SUPPORTING_WM_CHECK", false);
            XGetWindowProperty(
                m_display, XDefaultRootWindow(m_display), name, 0, 1, false, 0, &type, &format, &count, &left, &value);
            if (value != 0) XFree(value);
            return count > 0;
        }
    }

    public void PutOffSleep()
    {
        XResetScreenSaver(m_display);
        XFlush(m_display);
    }

    public void Close() => XCloseDisplay(m_display);

    [LibraryImport(X11)] private static partial nint XOpenDisplay(nint name);
    [LibraryImport(X11)] private static partial void XCloseDisplay(nint display);
    [LibraryImport(X11)] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, [MarshalAs(UnmanagedType.Bool)] bool onlyIfExists);
    [LibraryImport(X11)]
    private static partial int XGetWindowProperty(
        nint display, nint window, nint property, nint offset, nint length, [MarshalAs(UnmanagedType.Bool)] bool deletes, nint wantedType,
        nint* type, int* format, nuint* count, nuint* left, nint* value);
    [LibraryImport(X11)] private static partial void XFree(nint data);
    [LibraryImport(X11)] private static partial void XFlush(nint display);
    [LibraryImport(X11)] private static partial void XResetScreenSaver(nint display);
    [LibraryImport(X11)]
    private static partial delegate* unmanaged<nint, int*, nint, int> XESetWireToEvent(
        nint display, int kind, delegate* unmanaged<nint, int*, nint, int> read);
    [LibraryImport(OpenGL)] private static partial nint glXGetCurrentDisplay();
}
