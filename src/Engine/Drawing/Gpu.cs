using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Velda.Engine;

/// <summary>The graphics card, while there is a window: textures and frame buffers. Only the main thread may use it.</summary>
static unsafe class Gpu
{
    const int WrapS = 0x2802, WrapT = 0x2803, ClampToEdge = 0x812f, Renderer = 0x1f01;
    /// <summary>In hundredths of a level: a negative one prefers finer versions, which keeps pictures crisp.</summary>
    const int MipmapBias = 0x4000;
    const int MagnifyFilter = 0x2800, MinifyFilter = 0x2801, Linear = 0x2601, LinearOfNearestMipmap = 0x2701;

    /// <summary>Loading a texture empties the slot it is done in: this one is used for nothing else.</summary>
    const int LoadingSlot = 7;

    static readonly ConcurrentQueue<uint> s_droppedTextures = new();
    static readonly ConcurrentQueue<uint> s_droppedFrames = new();

    [ThreadStatic] static bool s_isOwnThread;

    public static bool IsOpen { get; private set; }

    /// <summary>It is open or will soon be: pictures may be unpacked for it.</summary>
    public static bool IsExpected { get; private set; }

    /// <summary>It is open, and this is the thread that may use it.</summary>
    public static bool IsReady => IsOpen && s_isOwnThread;

    public static void Expect() => IsExpected = true;

    /// <summary>There is no card: the processor stands in for it.</summary>
    public static bool IsSoftware { get; private set; }

    public static void Open()
    {
        IsExpected = IsOpen = s_isOwnThread = true;
        IsSoftware = RendererName() is { } name && (name.Contains("llvmpipe") || name.Contains("softpipe"));
    }

    static string? RendererName() =>
        NativeLibrary.TryLoad("libGL.so.1", out var library) && NativeLibrary.TryGetExport(library, "glGetString", out var ask)
            ? Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)ask)(Renderer))
            : null;

    public static void Close()
    {
        IsExpected = IsOpen = false;
        s_droppedTextures.Clear();
        s_droppedFrames.Clear();
        Shader.ForgetPrograms();
    }

    /// <param name="pixels">Rows from the top, without gaps; may be null for a texture that is filled later.</param>
    /// <param name="levels">How many versions there are in the pixels, each half the size of the last.</param>
    public static uint LoadTexture(nint pixels, int width, int height, PixelFormat format, int levels = 1)
    {
        if (!IsReady) return 0;
        Rlgl.ActiveTextureSlot(LoadingSlot);
        var id = Rlgl.LoadTexture((void*)pixels, width, height, format, levels);
        if (id == 0) throw new InvalidOperationException($"The graphics card refused a texture of {width} x {height}.");
        Rlgl.TextureParameters(id, WrapS, ClampToEdge);
        Rlgl.TextureParameters(id, WrapT, ClampToEdge);
        Rlgl.TextureParameters(id, MagnifyFilter, Linear);
        Rlgl.TextureParameters(id, MinifyFilter, levels > 1 ? LinearOfNearestMipmap : Linear);
        if (levels > 1) Rlgl.TextureParameters(id, MipmapBias, -70);
        return id;
    }

    public static void UpdateTexture(uint id, int x, int y, int width, int height, PixelFormat format, ReadOnlySpan<byte> pixels)
    {
        Rlgl.ActiveTextureSlot(LoadingSlot);
        fixed (byte* data = pixels) Rlgl.UpdateTexture(id, x, y, width, height, format, data);
    }

    /// <summary>Frees a texture at the beginning of the next frame. Any thread may call it, finalizers too.</summary>
    public static void DropTexture(uint id)
    {
        if (id != 0 && IsOpen) s_droppedTextures.Enqueue(id);
    }

    public static void DropFrame(uint id)
    {
        if (id != 0 && IsOpen) s_droppedFrames.Enqueue(id);
    }

    public static void FreeDropped()
    {
        while (s_droppedFrames.TryDequeue(out var id)) Rlgl.UnloadFramebuffer(id);
        while (s_droppedTextures.TryDequeue(out var id)) Rlgl.UnloadTexture(id);
    }

    public static SKBitmap ReadTexture(uint id, int width, int height) =>
        Take(Rlgl.ReadTexturePixels(id, width, height, PixelFormat.UncompressedR8G8B8A8), width, new(0, 0, width, height));

    /// <summary>Copies a part of the window's picture; <paramref name="area"/> counts in pixels from the window's top left.</summary>
    public static SKBitmap ReadWindow(int width, int height, SKRectI area) => Take(Rlgl.ReadScreenPixels(width, height), width, area);

    /// <summary>Copies rows out of memory that the card's library has given, and frees it.</summary>
    static SKBitmap Take(void* source, int width, SKRectI area)
    {
        var pixels = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var target = (byte*)pixels.GetPixels();
        for (var y = 0; y < area.Height; y++)
            Buffer.MemoryCopy((byte*)source + ((area.Top + y) * width + area.Left) * 4,
                target + y * pixels.RowBytes, pixels.RowBytes, area.Width * 4);
        Raylib.MemFree(source);
        return pixels;
    }
}

/// <summary>A compiled shader with the places of its properties.</summary>
sealed unsafe class GpuProgram
{
    const int Unknown = -2;

    readonly uint m_id;
    readonly Dictionary<int, int> m_slots = [];
    int[] m_places = [];

    public GpuProgram(string name, string vertexCode, string fragmentCode)
    {
        var vertex = Compile(vertexCode, 0x8b31);
        var fragment = Compile(fragmentCode, 0x8b30);
        m_id = vertex == 0 || fragment == 0 ? 0 : Rlgl.LoadShaderProgram(vertex, fragment);
        if (m_id == 0) throw new InvalidOperationException($"Shader '{name}' does not compile; the log says why.");
        ViewX = Place("_ViewX");
        ViewY = Place("_ViewY");
        ClipX = Place("_ClipX");
        ClipY = Place("_ClipY");
        ClipEdge = Place("_ClipEdge");
        ClipPicture = Place("_ClipPicture");
        MainTexture = Place(Material.MainTextureName);
        Sheets = [.. Enumerable.Range(0, DrawCommand.MostSheets).Select(sheet => Place($"_Sheets[{sheet}]"))];
    }

    public int ViewX { get; }
    public int ViewY { get; }
    public int ClipX { get; }
    public int ClipY { get; }
    public int ClipEdge { get; }
    public int ClipPicture { get; }
    public int MainTexture { get; }
    public int[] Sheets { get; }

    public void Use() => Rlgl.EnableShader(m_id);

    /// <summary>Where the shader keeps a material's property, or less than 0.</summary>
    public int PlaceOf(int property)
    {
        if (property >= m_places.Length)
        {
            var known = m_places.Length;
            Array.Resize(ref m_places, property + 8);
            Array.Fill(m_places, Unknown, known, m_places.Length - known);
        }
        if (m_places[property] == Unknown) m_places[property] = Place(MaterialProperty.NameOf(property));
        return m_places[property];
    }

    public static void Set(int place, Vector3 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec3, 1);
    public static void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    public static void Set(int place, ReadOnlySpan<Vector3> values)
    {
        fixed (Vector3* start = values) Rlgl.SetUniform(place, start, (int)ShaderUniformDataType.Vec3, values.Length);
    }

    public static void Set(int place, ReadOnlySpan<Vector2> values)
    {
        fixed (Vector2* start = values) Rlgl.SetUniform(place, start, (int)ShaderUniformDataType.Vec2, values.Length);
    }

    /// <summary>Tells the shader in which of the card's slots it finds a texture; at first it looks in slot 0.</summary>
    public void SetSlot(int place, int slot)
    {
        if (m_slots.GetValueOrDefault(place) == slot) return;
        m_slots[place] = slot;
        Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    static uint Compile(string code, int kind)
    {
        var text = Marshal.StringToCoTaskMemUTF8(code);
        try { return Rlgl.CompileShader((sbyte*)text, kind); }
        finally { Marshal.FreeCoTaskMem(text); }
    }

    int Place(string name)
    {
        var text = Marshal.StringToCoTaskMemUTF8(name);
        try { return Rlgl.GetLocationUniform(m_id, (sbyte*)text); }
        finally { Marshal.FreeCoTaskMem(text); }
    }
}
