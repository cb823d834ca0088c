using System.Runtime.InteropServices;

namespace Velda.Engine;

/// <summary>What the window's library can't tell or do on an X display, through a connection of our own.</summary>
sealed unsafe partial class XDesktop
{
    const string X11 = "libX11.so.6", XInput = "libXi.so.6";
    const int GenericEvent = 35, RawButtonPress = 15, RawButtonRelease = 16, AllMasterDevices = 1, FirstButton = 1;

    /// <summary>In numbers of four bytes: the size of any event, and where a raw one says which button it is about.</summary>
    const int EventSize = 48, ButtonAt = 14;

    readonly nint m_display;

    XDesktop(nint display)
    {
        m_display = display;
        var (major, minor, events) = (2, 1, 1 << RawButtonPress | 1 << RawButtonRelease);
        var mask = new EventMask(AllMasterDevices, sizeof(int), &events);
        if (XIQueryVersion(display, &major, &minor) == 0) XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
    }

    /// <summary>None when there is no such display.</summary>
    public static XDesktop? Connect() => XOpenDisplay(0) is var display and not 0 ? new XDesktop(display) : null;

    /// <summary>How often the first button has gone down since the last time, anywhere on the desktop, and whether it ended up.</summary>
    public (int Presses, bool WasReleased) ReadButton()
    {
        var (presses, wasReleased) = (0, false);
        var space = stackalloc int[EventSize];
        var cookie = (Cookie*)space;
        while (XPending(m_display) > 0)
        {
            XNextEvent(m_display, cookie);
            if (cookie->Type != GenericEvent || XGetEventData(m_display, cookie) == 0) continue;
            if (cookie->Data[ButtonAt] == FirstButton)
            {
                wasReleased = cookie->Kind == RawButtonRelease;
                if (!wasReleased) presses++;
            }
            XFreeEventData(m_display, cookie);
        }
        return (presses, wasReleased);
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

    public void PutOffSleep() => XResetScreenSaver(m_display);

    public void Close() => XCloseDisplay(m_display);

    readonly struct EventMask(int device, int length, int* events)
    {
        public readonly int Device = device, Length = length;
        public readonly int* Events = events;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct Cookie
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public int* Data;
    }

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
    [LibraryImport(X11)] private static partial int XPending(nint display);
    [LibraryImport(X11)] private static partial void XNextEvent(nint display, Cookie* into);
    [LibraryImport(X11)] private static partial int XGetEventData(nint display, Cookie* cookie);
    [LibraryImport(X11)] private static partial void XFreeEventData(nint display, Cookie* cookie);
    [LibraryImport(X11)] private static partial void XResetScreenSaver(nint display);
    [LibraryImport(XInput)] private static partial int XIQueryVersion(nint display, int* major, int* minor);
    [LibraryImport(XInput)] private static partial void XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
