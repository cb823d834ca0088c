using System.Runtime.InteropServices;

namespace Velda.Walks;

/// <summary>The processor's time that the current thread has used: other programs on the machine don't disturb it.</summary>
static partial class ThreadClock
{
    const int ThreadTime = 3;

    public static double Milliseconds
    {
        get
        {
            GetTime(ThreadTime, out var time);
            return time.Seconds * 1000d + time.Nanoseconds / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Time time);

    struct Time
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
