/*
 * Draws a camera's command list into the window or a render texture. Paint works out the target's
 * pixels as a Canvas, uploads all vertices and indices into the next VertexBuffer, then for each
 * command lets State bring the card up to date before the buffer draws that command's range. State
 * starts empty with each Paint, while the buffers live on and are taken in turn. Open makes the
 * buffers, so it must run before the first Paint. ClearWindow stands apart: it colours the margins
 * around the picture and blackens the picture itself.
 */
using System.Numerics;
using Raylib_cs;

namespace Velda.Engine;

/// <summary>Hands a camera's commands to the graphics card.</summary>
static unsafe class Painter
{
    /// <summary>The card may still read the buffers of the last frames while the next ones are filled.</summary>
    const int BufferCount = 4;

    static readonly VertexBuffer[] s_buffers = new VertexBuffer[BufferCount];
    /// <summary>
    /// Counts calls of Paint, not frames: two cameras in one frame take two buffers.
    /// </summary>
    static int s_next;

    public static void Open()
    {
        // Takes no room on the card yet: Fill asks for that once there is something to hold.
        for (var i = 0; i < BufferCount; i++) s_buffers[i] = new VertexBuffer();
    }

    public static void Paint(DrawCommands commands, in View view, RenderTexture? target, Color? clearColor)
    {
        var canvas = new Canvas(view, target);
        Rlgl.EnableFramebuffer(target?.BindTarget() ?? 0);
        canvas.Prepare();
        // Must follow Prepare, whose scissor keeps the clearing inside this view's pixels.
        if (clearColor is { } color) Clear(color);

        var buffer = s_buffers[s_next++ % BufferCount];
        buffer.Fill(commands.Vertices, commands.Indices);
        // An empty state has no clip, which agrees with the scissor that Prepare has just set to
        // the whole view.
        var state = new State();
        foreach (ref readonly var command in commands.Commands)
        {
            state.Set(command, canvas);
            buffer.Draw(command);
        }

        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableFramebuffer();
    }

    public static void ClearWindow()
    {
        Rlgl.DisableScissorTest();
        if (Screen.Left > 0 || Screen.Bottom > 0)
        {
            Clear(Window.MarginColor);
            Rlgl.EnableScissorTest();
            // Each clearing covers the middle of the one before, so the mouldings must come with
            // the widest reach first. With Left 100, Width 800 and reach 10, the scissor starts at
            // 90 and is 820 wide.
            foreach (var (reach, color) in Window.Mouldings)
            {
                Surround(reach);
                Clear(color);
            }
            Surround(0);
        }
        // Without margins the scissor is still off here, so black fills the whole window.
        Clear(Color.Black);
        Rlgl.DisableScissorTest();

        static void Surround(int reach) =>
            Rlgl.Scissor(Screen.Left - reach, Screen.Bottom - reach, Screen.Width + 2 * reach, Screen.Height + 2 * reach);
    }

    static void Clear(Color color)
    {
        // Colours are multiplied by their alpha, as the blend mode in Prepare expects: red 1 at
        // alpha 0.5 becomes 0.5 * 255 + 0.5, so byte 128.
        Rlgl.ClearColor(Byte(color.R * color.A), Byte(color.G * color.A), Byte(color.B * color.A), Byte(color.A));
        Rlgl.ClearScreenBuffers();

        static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    }

    /// <summary>The part of the window or texture that a view fills, in the card's own pixels.</summary>
    readonly struct Canvas
    {
        readonly View m_view;
        readonly Vector2 m_corner;
        readonly float m_flippedHeight;

        public Canvas(in View view, RenderTexture? target)
        {
            m_view = view;
            // A texture's first row is its top, the window's first row is its bottom.
            m_flippedHeight = target == null ? 0 : target.Height;
            // The picture may stand inside margins, so window pixels are shifted by its corner; a
            // texture has none.
            m_corner = target == null ? new(Screen.Left, Screen.Bottom) : default;
            var fromWorld = view.FromWorld;
            var up = target == null ? 1 : -1;
            // A column of the matrix as one vector: its dot product with (x, y, 1) is the view
            // coordinate of a world point. For a texture, ViewY is negated to put the top in the
            // first row.
            ViewX = new(fromWorld.M11, fromWorld.M21, fromWorld.M31);
            ViewY = new Vector3(fromWorld.M12, fromWorld.M22, fromWorld.M32) * up;
        }

        public Vector3 ViewX { get; }
        public Vector3 ViewY { get; }
        public float PixelsPerUnit => m_view.PixelsPerUnit;
        public bool IsTurned => m_view.Turn != 0;

        public void Prepare()
        {
            var (x, y, width, height) = Place(m_view.Pixels);
            Rlgl.Viewport(x, y, width, height);
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(x, y, width, height);
            Rlgl.DisableDepthTest();
            // Negating ViewY for a texture turns the triangles' winding round, so culling would
            // treat window and texture differently. Without a depth test, the order of commands
            // alone decides what is in front.
            Rlgl.DisableBackfaceCulling();
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        }

        /// <summary>Nothing outside a rectangle of the world is drawn from now on; none means the whole view.</summary>
        public void CutTo(Rect? world)
        {
            var area = m_view.Pixels;
            if (world is { } part)
            {
                // The corners of an upright rectangle under a turned camera: the upright rectangle around them.
                var onView = part.Transform(m_view.FromWorld);
                // View coordinates run from -1 to 1 and the viewport from 0 to 1, so -0.5 becomes
                // 0.25. Intersecting keeps the scissor inside the view; a part wholly outside gets
                // no size and nothing is drawn.
                area = Rect.FromCorners(
                    m_view.ViewportToScreen((onView.Min + Vector2.One) / 2),
                    m_view.ViewportToScreen((onView.Max + Vector2.One) / 2)).Intersect(area);
            }
            var (x, y, width, height) = Place(area);
            Rlgl.Scissor(x, y, width, height);
        }

        (int X, int Y, int Width, int Height) Place(Rect area)
        {
            // Counts from the other end: in a texture 100 high, an area at 10 with height 30 moves
            // to 60.
            if (m_flippedHeight > 0) area.Y = m_flippedHeight - area.Y - area.Height;
            var min = area.Min + m_corner;
            var max = area.Max + m_corner;
            var (x, y) = ((int)MathF.Round(min.X), (int)MathF.Round(min.Y));
            // Rounds the edges rather than the size, so that neighbours meet without gap or
            // overlap: 0 to 10.6 gives 0 and width 11, 10.6 to 20 gives 11 and width 9.
            return (x, y, Math.Max(0, (int)MathF.Round(max.X) - x), Math.Max(0, (int)MathF.Round(max.Y) - y));
        }
    }

    /// <summary>What the card was told last, so that it is told only what changes.</summary>
    ref struct State
    {
        /// <summary>
        /// Slot 7 is left out because Gpu loads textures there, so a material has slots 2 to 6.
        /// </summary>
        const int MainSlot = 0, ClipSlot = 1, FirstMaterialSlot = 2, FirstSheetSlot = 8;

        GpuProgram? m_program;
        Material? m_material;
        Texture? m_texture;
        Clip? m_clip;

        public void Set(in DrawCommand command, in Canvas canvas)
        {
            var clip = command.Clip;
            // The scissor alone can do a single plain clip, but only upright; anything else needs
            // a program that clips by itself.
            var isCutPlain = clip is null || clip is { IsPlain: true, Outer: null, Picture: null } && !canvas.IsTurned;
            var program = command.Material.Shader.Program(isCutPlain ? 0 : Depth(clip), !isCutPlain && clip!.Picture != null);
            var isNewProgram = !ReferenceEquals(m_program, program);
            if (isNewProgram)
            {
                // Uniforms belong to a program and are set on the one in use, so Use comes first
                // and the view is sent again after each switch.
                program.Use();
                GpuProgram.Set(program.ViewX, canvas.ViewX);
                GpuProgram.Set(program.ViewY, canvas.ViewY);
            }
            if (isNewProgram || !ReferenceEquals(m_material, command.Material)) SetMaterial(program, command.Material);
            // The first command always counts as a new program, so a null texture there still gets
            // White bound.
            if (isNewProgram || !ReferenceEquals(m_texture, command.Texture)) SetTexture(command.Texture, MainSlot);
            SetSheets(program, command.Sheets.Span);
            // Clips done by the shader are cut to their common bounds as well.
            if (!ReferenceEquals(m_clip, clip)) canvas.CutTo(clip?.CommonBounds);
            if (!isCutPlain && (isNewProgram || !ReferenceEquals(m_clip, clip))) SetClip(program, clip!, canvas.PixelsPerUnit);
            (m_program, m_material, m_texture, m_clip) = (program, command.Material, command.Texture, clip);
        }

        /// <summary>
        /// Stops at the same limit as SetClip, so the program's number of clips matches the arrays
        /// sent to it.
        /// </summary>
        static int Depth(Clip? clip)
        {
            var depth = 0;
            for (; clip is not null && depth < Clip.MostNested; clip = clip.Outer) depth++;
            return depth;
        }

        static void SetMaterial(GpuProgram program, Material material)
        {
            var slot = FirstMaterialSlot;
            foreach (var property in material.Properties)
            {
                var place = program.PlaceOf(property.Id);
                // Skips what this shader doesn't read, and the main texture, which comes from the
                // command instead.
                if (place < 0 || place == program.MainTexture) continue;
                if (!property.IsTexture)
                {
                    GpuProgram.Set(place, property.Value);
                    continue;
                }
                program.SetSlot(place, slot);
                SetTexture(property.Texture, slot++);
            }
        }

        static void SetSheets(GpuProgram program, ReadOnlySpan<Texture> sheets)
        {
            for (var i = 0; i < sheets.Length; i++)
            {
                program.SetSlot(program.Sheets[i], FirstSheetSlot + i);
                SetTexture(sheets[i], FirstSheetSlot + i);
            }
        }

        static void SetTexture(Texture? texture, int slot)
        {
            // Bind may load the texture and thereby switch to the loading slot, so it must come
            // before the slot is chosen. Null or a texture without a number is drawn as White.
            var id = texture?.Bind() ?? 0;
            if (id == 0) id = Texture.White.Bind();
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(id);
        }

        static void SetClip(GpuProgram program, Clip innermost, float pixelsPerUnit)
        {
            Span<Vector3> x = stackalloc Vector3[Clip.MostNested];
            Span<Vector3> y = stackalloc Vector3[Clip.MostNested];
            Span<Vector2> edge = stackalloc Vector2[Clip.MostNested];
            var count = 0;
            for (var clip = innermost; clip is not null && count < Clip.MostNested; clip = clip.Outer, count++)
            {
                var m = clip.FromWorld;
                x[count] = new(m.M11, m.M21, m.M31);
                y[count] = new(m.M12, m.M22, m.M32);
                // A hard edge still fades over one pixel: a turned one would show steps.
                var pixel = new Vector2(new Vector2(m.M11, m.M21).Length(), new Vector2(m.M12, m.M22).Length()) / pixelsPerUnit;
                // Sends the reciprocal of the fading width. At scale 0.01 and 2 pixels per unit a
                // pixel is 0.005, so a hard edge gives 200; the tiny minimum prevents division by
                // zero.
                edge[count] = Vector2.One / Vector2.Max(Vector2.Max(clip.Softness, pixel), new(1e-6f));
            }
            GpuProgram.Set(program.ClipX, x[..count]);
            GpuProgram.Set(program.ClipY, y[..count]);
            GpuProgram.Set(program.ClipEdge, edge[..count]);
            // Only the innermost clip's picture is used, the same one that chose the program in
            // Set.
            if (innermost.Picture is not { } picture) return;
            program.SetSlot(program.ClipPicture, ClipSlot);
            SetTexture(picture, ClipSlot);
        }
    }

    /// <summary>Vertices and indices on the card.</summary>
    sealed class VertexBuffer
    {
        const int Float = 0x1406, UnsignedByte = 0x1401;

        uint m_array;
        uint m_vertices;
        uint m_indices;
        int m_vertexRoom;
        int m_indexRoom;
        int m_firstVertex;

        public void Fill(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices)
        {
            if (vertices.Length > m_vertexRoom || indices.Length > m_indexRoom) Grow(vertices.Length, indices.Length);
            // The index buffer's binding is part of the vertex array, so this array must be bound
            // before the upload; it stays bound for Draw.
            Rlgl.EnableVertexArray(m_array);
            fixed (Vertex* data = vertices) Rlgl.UpdateVertexBuffer(m_vertices, data, vertices.Length * Vertex.Size, 0);
            fixed (ushort* data = indices) Rlgl.UpdateVertexBufferElements(m_indices, data, indices.Length * sizeof(ushort), 0);
        }

        public void Draw(in DrawCommand command)
        {
            // Indices have 16 bits and reach no further than 65535, so the attributes' start is
            // moved instead: from first vertex 70000, index 5 means 70005.
            if (command.FirstVertex != m_firstVertex) CountFrom(command.FirstVertex);
            Rlgl.DrawVertexArrayElements(command.FirstIndex, command.IndexCount, null);
        }

        /// <summary>
        /// Throws away the old contents, so it must come before the upload. Room is half as much
        /// again as needed, with a minimum: 10000 vertices get 15000, 100 get 8192.
        /// </summary>
        void Grow(int vertices, int indices)
        {
            if (m_array != 0)
            {
                Rlgl.UnloadVertexArray(m_array);
                Rlgl.UnloadVertexBuffer(m_vertices);
                Rlgl.UnloadVertexBuffer(m_indices);
            }
            m_vertexRoom = Math.Max(vertices * 3 / 2, 8192);
            m_indexRoom = Math.Max(indices * 3 / 2, 12288);
            m_array = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(m_array);
            m_vertices = Rlgl.LoadVertexBuffer(null, m_vertexRoom * Vertex.Size, true);
            m_indices = Rlgl.LoadVertexBufferElement(null, m_indexRoom * sizeof(ushort), true);
            for (uint i = 0; i < 3; i++) Rlgl.EnableVertexAttribute(i);
            CountFrom(0);
        }

        /// <summary>
        /// Needs this buffer's vertex array bound, which remembers the start across fills, as
        /// m_firstVertex does.
        /// </summary>
        void CountFrom(int vertex)
        {
            m_firstVertex = vertex;
            var start = vertex * Vertex.Size;
            // Each attribute takes the vertex buffer bound at that moment, so binding comes first.
            Rlgl.EnableVertexBuffer(m_vertices);
            Rlgl.SetVertexAttribute(0, 2, Float, false, Vertex.Size, start);
            Rlgl.SetVertexAttribute(1, 2, Float, false, Vertex.Size, start + 8);
            Rlgl.SetVertexAttribute(2, 4, UnsignedByte, true, Vertex.Size, start + 16);
        }
    }
}
