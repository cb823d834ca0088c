using System.Runtime.InteropServices;

namespace Velda.Engine;

/// <summary>The memory in which pictures are unpacked, and which a software renderer draws from.</summary>
public static partial class NativeHeap
{
    const int MappingThreshold = -3, LargeBlock = 512 * 1024;

    /// <summary>
    /// The C library of most Linux systems keeps freed blocks for the thread that took them. Pictures are unpacked on many threads, so
    /// a gigabyte would soon lie idle.
    /// </summary>
    public static void GiveLargeBlocksBack()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _)) SetOption(MappingThreshold, LargeBlock);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
