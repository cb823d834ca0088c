using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velda.Engine;

/// <summary>
/// The library's sound output. The library keeps its device in variables of its own, and while a sound server hangs or is gone, it
/// never finishes closing it. Whatever it did for another device meanwhile would pull the ground from under that: the next one
/// gets a copy of the library to itself.
/// </summary>
sealed unsafe class SoundLibrary
{
    readonly delegate* unmanaged<void> m_init, m_close;
    readonly delegate* unmanaged<byte> m_isReady;
    readonly delegate* unmanaged<int, void> m_setBufferSize;
    readonly delegate* unmanaged<uint, uint, uint, AudioStream> m_load;
    readonly delegate* unmanaged<AudioStream, void> m_play, m_unload;
    readonly delegate* unmanaged<AudioStream, byte> m_isProcessed;
    readonly delegate* unmanaged<AudioStream, void*, int, void> m_update;
    AudioStream m_stream;

    SoundLibrary(nint library)
    {
        m_init = (delegate* unmanaged<void>)Function("InitAudioDevice");
        m_close = (delegate* unmanaged<void>)Function("CloseAudioDevice");
        m_isReady = (delegate* unmanaged<byte>)Function("IsAudioDeviceReady");
        m_setBufferSize = (delegate* unmanaged<int, void>)Function("SetAudioStreamBufferSizeDefault");
        m_load = (delegate* unmanaged<uint, uint, uint, AudioStream>)Function("LoadAudioStream");
        m_play = (delegate* unmanaged<AudioStream, void>)Function("PlayAudioStream");
        m_unload = (delegate* unmanaged<AudioStream, void>)Function("UnloadAudioStream");
        m_isProcessed = (delegate* unmanaged<AudioStream, byte>)Function("IsAudioStreamProcessed");
        m_update = (delegate* unmanaged<AudioStream, void*, int, void>)Function("UpdateAudioStream");

        nint Function(string name) => NativeLibrary.GetExport(library, name);
    }

    /// <summary>The one that draws, too.</summary>
    public static SoundLibrary Load() => new(NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null));

    /// <summary>Null, with a warning, where the system allows none.</summary>
    public static SoundLibrary? LoadCopy()
    {
        DirectoryInfo? folder = null;
        try
        {
            folder = Directory.CreateTempSubdirectory("velda-sound-");
            var file = Directory.GetFiles(AppContext.BaseDirectory).First(static path => Path.GetFileName(path).Contains("raylib."));
            var copy = Path.Combine(folder.FullName, Path.GetFileName(file));
            File.Copy(file, copy);
            var library = NativeLibrary.Load(copy);
            ((delegate* unmanaged<int, void>)NativeLibrary.GetExport(library, "SetTraceLogLevel"))((int)TraceLogLevel.None);
            return new(library);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or DllNotFoundException)
        {
            Log.Warning($"There is no sound until the next start: {exception.Message}");
            return null;
        }
        finally
        {
            // Linux lets go of a file in use.
            if (OperatingSystem.IsLinux()) folder?.Delete(recursive: true);
        }
    }

    /// <summary>False when there is no device.</summary>
    /// <param name="blockFrames">How much it takes at once.</param>
    public bool Open(int blockFrames)
    {
        m_init();
        if (m_isReady() == 0) return false;
        m_setBufferSize(blockFrames);
        m_stream = m_load(SoundMixer.SampleRate, 32, 2);
        m_play(m_stream);
        return true;
    }

    public bool TakesMore => m_isProcessed(m_stream) != 0;

    public void Write(ReadOnlySpan<float> block)
    {
        fixed (float* samples = block) m_update(m_stream, samples, block.Length / 2);
    }

    /// <summary>False when that takes longer: then this library is of no more use.</summary>
    public bool Close(TimeSpan patience)
    {
        var closing = new Thread(() =>
        {
            m_unload(m_stream);
            m_close();
        })
        { Name = "sound's end", IsBackground = true };
        closing.Start();
        return closing.Join(patience);
    }
}
