/*
 * Turns the sorted items of a draw list into draw commands that share one vertex and one index
 * buffer. Build works in two passes: Collect drops what the view, the layers or a clip hide and
 * lets Add put each remaining item into a batch, then Write copies the batches into the buffers.
 * The cover grid keeps the number of the last batch in each cell, which tells Add how far back an
 * item may go without slipping under what it should cover. The arrays are reused, so results hold
 * only until the next Build.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Triangles that the graphics card draws in one go.</summary>
/// <param name="FirstVertex">What the indices count from.</param>
public readonly record struct DrawCommand(Texture Texture, Material Material, Clip? Clip, int FirstVertex, int FirstIndex, int IndexCount)
{
    public const int MostSheets = 8;

    /// <summary>All its textures, when it is drawn with <see cref="Material.Sheets"/>.</summary>
    public ReadOnlyMemory<Texture> Sheets { get; init; }
}

/// <summary>
/// One camera's picture as few commands over one vertex buffer. An item joins an earlier command that draws the same way,
/// unless a later one has drawn where the item goes.
/// </summary>
public sealed class DrawCommands
{
    /// <summary>How many commands back an item looks for one to join.</summary>
    const int LookBack = 64;

    readonly CoverGrid m_cover = new();
    Batch[] m_batches = new Batch[64];
    int m_batchCount;
    Entry[] m_entries = new Entry[256];
    int m_entryCount;
    /// <summary>
    /// Split into blocks of MostSheets slots, one block for each batch that is drawn with
    /// Material.Sheets.
    /// </summary>
    Texture[] m_sheets = new Texture[16 * DrawCommand.MostSheets];
    int m_sheetCount;

    DrawCommand[] m_commands = new DrawCommand[64];
    int m_commandCount;
    Vertex[] m_vertices = new Vertex[4096];
    int m_vertexCount;
    ushort[] m_indices = new ushort[6144];
    int m_indexCount;

    /// <summary>A software renderer reads all textures of a command for every pixel: there, more commands are faster.</summary>
    public bool JoinsSheets { get; set; } = !Gpu.IsSoftware;

    public ReadOnlySpan<DrawCommand> Commands => m_commands.AsSpan(0, m_commandCount);
    public ReadOnlySpan<Vertex> Vertices => m_vertices.AsSpan(0, m_vertexCount);
    public ReadOnlySpan<ushort> Indices => m_indices.AsSpan(0, m_indexCount);

    /// <param name="layers">A bit for each node layer to draw.</param>
    public void Build(DrawList list, in View view, uint layers = uint.MaxValue)
    {
        // The Sheets of the previous commands are slices of this array, so it is emptied here and
        // not at the end of the Build that made them.
        m_sheets.AsSpan(0, m_sheetCount).Clear();
        (m_batchCount, m_entryCount, m_sheetCount, m_commandCount, m_vertexCount, m_indexCount) = (0, 0, 0, 0, 0, 0);
        Collect(list, view, layers);
        // A batch can gain items until the last one is collected, so writing has to wait until
        // now.
        for (var i = 0; i < m_batchCount; i++) Write(m_batches[i], view);
        // What is gone from the scene must not live on in here.
        m_entries.AsSpan(0, m_entryCount).Clear();
        m_batches.AsSpan(0, m_batchCount).Clear();
    }

    void Collect(DrawList list, in View view, uint layers)
    {
        var seen = view.Bounds;
        m_cover.Clear(seen);
        var items = list.Items;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (!item.IsVisible || item.VertexCount == 0 || (layers & 1u << item.Layer) == 0 || item.Texture is { IsDestroyed: true })
                continue;
            var bounds = item.Bounds;
            // Smaller bounds touch fewer cells, so fewer batches stand in the way of joining an
            // earlier one.
            if (item.Clip is { } clip) bounds = bounds.Intersect(clip.CommonBounds);
            // CoverGrid.Find clamps to the grid: an item out of view would wrongly mark cells at
            // its edge.
            if (bounds.IsEmpty || !bounds.Overlaps(seen)) continue;
            Add(item, bounds);
        }
    }

    void Add(DrawItem item, in Rect bounds)
    {
        if (m_entryCount == m_entries.Length) Array.Resize(ref m_entries, m_entryCount * 2);
        var entry = m_entryCount++;
        m_entries[entry] = new Entry(item);
        var material = item.Material ?? Material.Normal;
        // As Normal, the item only joins batches with its own texture.
        if (!JoinsSheets && ReferenceEquals(material, Material.Sheets)) material = Material.Normal;
        var texture = item.Texture ?? material.MainTexture ?? Texture.White;

        var cells = m_cover.Find(bounds);
        // The item may join the last batch under it or a later one, never an earlier one. With 100
        // batches and 20 as the last under it, the search runs from 99 down to 36; with 50 under
        // it, it ends at 50.
        var oldest = Math.Max(m_cover.Last(cells), m_batchCount - LookBack);
        var number = m_batchCount - 1;
        while (number >= oldest && number >= 0 && !Takes(m_batches[number], texture, material, item.Clip)) number--;
        if (number >= oldest && number >= 0)
        {
            ref var batch = ref m_batches[number];
            // Appending at the end keeps the items of a batch in back to front order.
            m_entries[batch.LastEntry].Next = entry;
            batch.LastEntry = entry;
        }
        else
        {
            number = m_batchCount++;
            if (number == m_batches.Length) Array.Resize(ref m_batches, number * 2);
            m_batches[number] = new Batch(texture, material, item.Clip, entry);
        }
        // A new batch gets its first sheet here at once, so a SheetCount of 0 tells Takes that the
        // batch has a single texture.
        if (ReferenceEquals(material, Material.Sheets)) m_entries[entry].Sheet = AddSheet(ref m_batches[number], texture);
        // The number is at least as large as those already in these cells, because the search
        // ended at oldest.
        m_cover.Mark(cells, number);
    }

    /// <summary>
    /// A full batch still takes a texture that it already has; for a ninth one FindSheet returns 8,
    /// and the batch is refused.
    /// </summary>
    bool Takes(in Batch batch, Texture texture, Material material, Clip? clip) =>
        ReferenceEquals(batch.Material, material) && ReferenceEquals(batch.Clip, clip)
        && (batch.SheetCount == 0 ? ReferenceEquals(batch.Texture, texture) : FindSheet(batch, texture) < DrawCommand.MostSheets);

    /// <returns>The texture's number in the batch, or the one that it would get.</returns>
    int FindSheet(in Batch batch, Texture texture)
    {
        var sheet = 0;
        while (sheet < batch.SheetCount && !ReferenceEquals(m_sheets[batch.FirstSheet + sheet], texture)) sheet++;
        return sheet;
    }

    int AddSheet(ref Batch batch, Texture texture)
    {
        if (batch.SheetCount == 0)
        {
            // The length starts as a multiple of MostSheets and only doubles, so a block always
            // ends within the array.
            if (m_sheetCount == m_sheets.Length) Array.Resize(ref m_sheets, m_sheetCount * 2);
            batch.FirstSheet = m_sheetCount;
            m_sheetCount += DrawCommand.MostSheets;
        }
        var sheet = FindSheet(batch, texture);
        m_sheets[batch.FirstSheet + sheet] = texture;
        // A known texture leaves the count alone: sheet 2 of 5 keeps 5, while a new sheet 5 makes
        // it 6.
        batch.SheetCount = Math.Max(batch.SheetCount, sheet + 1);
        return sheet;
    }

    void Write(in Batch batch, in View view)
    {
        // Goes on from the last command's first vertex, so that neighbouring commands share it for
        // as long as 16-bit indices reach.
        var firstVertex = m_commandCount == 0 ? 0 : m_commands[m_commandCount - 1].FirstVertex;
        var firstIndex = m_indexCount;
        for (var entry = batch.FirstEntry; entry >= 0; entry = m_entries[entry].Next)
        {
            var item = m_entries[entry].Item;
            // With 65,000 vertices since firstVertex, an item of 600 would pass 65,535: it starts
            // a new command, and its indices count from 0 again. A single item always fits, as
            // DrawItem allows no more than 65,535 vertices.
            if (m_vertexCount + item.VertexCount - firstVertex > ushort.MaxValue)
            {
                Close(batch, firstVertex, firstIndex);
                (firstVertex, firstIndex) = (m_vertexCount, m_indexCount);
            }
            // Indices go first, because WriteVertices moves m_vertexCount past the item.
            WriteIndices(item, m_vertexCount - firstVertex);
            WriteVertices(item, m_entries[entry].Sheet, view);
        }
        Close(batch, firstVertex, firstIndex);
    }

    void Close(in Batch batch, int firstVertex, int firstIndex)
    {
        // Happens when the first item of a batch already needs a new first vertex, or when items
        // yield no indices.
        if (firstIndex == m_indexCount) return;
        if (m_commandCount == m_commands.Length) Array.Resize(ref m_commands, m_commandCount * 2);
        m_commands[m_commandCount++] = new(batch.Texture, batch.Material, batch.Clip, firstVertex, firstIndex, m_indexCount - firstIndex)
        {
            Sheets = m_sheets.AsMemory(batch.FirstSheet, batch.SheetCount),
        };
    }

    void WriteVertices(DrawItem item, int sheet, in View view)
    {
        var source = item.Vertices;
        if (m_vertexCount + source.Length > m_vertices.Length)
            Array.Resize(ref m_vertices, Math.Max(m_vertices.Length * 2, m_vertexCount + source.Length));
        var target = m_vertices.AsSpan(m_vertexCount, source.Length);
        source.CopyTo(target);
        m_vertexCount += source.Length;
        // The sheet number travels in U: on sheet 3, 0.25 becomes 6.25. Only the copy changes, so
        // the item can be drawn again by other cameras.
        if (sheet > 0)
            foreach (ref var vertex in target) vertex.Uv.X += 2 * sheet;
        if (!item.SnapsToPixels || view.Turn != 0) return;

        // A first vertex at pixel 10.3, 20.8 moves by -0.3, 0.2 pixels, turned into world units by
        // the division. All vertices move alike, so the shape stays the same. Collect has dropped
        // items without vertices, so source[0] exists.
        var corner = view.WorldToScreen(source[0].Position);
        var move = (new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y)) - corner) / view.PixelsPerUnit;
        foreach (ref var vertex in target) vertex.Position += move;
    }

    void WriteIndices(DrawItem item, int firstVertex)
    {
        var given = item.Indices;
        // Two quads have 8 vertices and get 12 indices; vertices left over after the last full
        // four get none.
        var count = given.IsEmpty ? item.VertexCount / 4 * 6 : given.Length;
        if (m_indexCount + count > m_indices.Length) Array.Resize(ref m_indices, Math.Max(m_indices.Length * 2, m_indexCount + count));
        var target = m_indices.AsSpan(m_indexCount, count);
        m_indexCount += count;
        if (given.IsEmpty) WriteQuadIndices(target, firstVertex);
        else for (var i = 0; i < given.Length; i++) target[i] = (ushort)(firstVertex + given[i]);
    }

    static void WriteQuadIndices(Span<ushort> target, int vertex)
    {
        // The vertices go round the edge, so a quad starting at 4 becomes the triangles 4, 5, 6
        // and 4, 6, 7.
        for (var i = 0; i <= target.Length - 6; i += 6, vertex += 4)
        {
            target[i] = (ushort)vertex;
            target[i + 1] = (ushort)(vertex + 1);
            target[i + 2] = (ushort)(vertex + 2);
            target[i + 3] = (ushort)vertex;
            target[i + 4] = (ushort)(vertex + 2);
            target[i + 5] = (ushort)(vertex + 3);
        }
    }

    /// <summary>The items of one command, linked from back to front.</summary>
    struct Batch(Texture texture, Material material, Clip? clip, int entry)
    {
        public readonly Texture Texture = texture;
        public readonly Material Material = material;
        public readonly Clip? Clip = clip;
        public readonly int FirstEntry = entry;
        public int LastEntry = entry;
        public int FirstSheet, SheetCount;
    }

    struct Entry(DrawItem item)
    {
        public readonly DrawItem Item = item;
        /// <summary>
        /// Ends the chain; 0 would lead to the first entry.
        /// </summary>
        public int Next = -1;
        public int Sheet;
    }
}
