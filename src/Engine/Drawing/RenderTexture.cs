/*
 * Gets its storage on the card at the first Bind and a frame buffer around it at the first
 * BindTarget, which is then reused until FreeGpu.
 */
using Raylib_cs;

namespace Velda.Engine;

/// <summary>A texture that a camera draws into.</summary>
public sealed class RenderTexture(string name, int width, int height) : Texture(name, width, height, gpuId: 0)
{
    uint m_frame;

    /// <summary>The frame buffer's number on the graphics card.</summary>
    internal uint BindTarget()
    {
        // Without a texture, as when the card isn't ready, no frame is made and 0 is returned.
        if (m_frame != 0 || Bind() is var texture && texture == 0) return m_frame;
        m_frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(m_frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!Rlgl.FramebufferComplete(m_frame)) throw new InvalidOperationException($"The graphics card cannot draw into '{Name}'.");
        return m_frame;
    }

    internal override uint Bind()
    {
        // Once destroyed, it isn't loaded anew.
        if (GpuId == 0 && !IsDestroyed) GpuId = Gpu.LoadTexture(0, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        return GpuId;
    }

    private protected override void FreeGpu()
    {
        base.FreeGpu();
        Gpu.DropFrame(m_frame);
        // Makes a second call harmless, since DropFrame ignores 0.
        m_frame = 0;
    }
}
