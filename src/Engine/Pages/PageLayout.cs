/*
 * Lays out a tree of page parts in one recursive pass that makes the widgets and measures their
 * heights together. Build starts AddBox with the panel's width; AddContents stacks the parts, and
 * the height that each one returns moves the next part down and sizes the ground behind. The
 * widgets hang directly below m_paper and so share one origin, with y negated because nodes count
 * upwards. Build also fills m_places and m_awaited, which FindPlace and ShowPicture read later.
 * Clear has to come before another Build, which replaces m_paper and would leave the former nodes
 * out of reach.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Makes the widgets of a page below its view. Places are counted from the page's top left corner, downwards.</summary>
sealed class PageLayout(PageView view)
{
    // Within the panel; the grounds of boxes take 1 and up, the inner before the outer.
    const int PictureDepth = 20, SpanDepth = 21, TextDepth = 22;

    /// <summary>Room for the mark of a list item, in letters.</summary>
    const float ItemIndent = 1.4f;
    const float PictureGap = 14f, CellGap = 2f;

    readonly Dictionary<string, float> m_places = [];
    /// <summary>
    /// Pictures laid out before their texture was there. A list, because several widgets can wait
    /// for the same address.
    /// </summary>
    readonly List<(string Address, PictureWidget Widget)> m_awaited = [];
    Widget? m_paper;

    /// <summary>Where a part with a name begins, from the top.</summary>
    public float? FindPlace(string id) => m_places.TryGetValue(id, out var place) ? place : null;

    public void Clear()
    {
        // Takes all widgets of the page along, since they are children of the paper and
        // ReleaseTree goes down through them.
        if (m_paper != null) SceneObject.DestroyNow(m_paper.Node);
        m_places.Clear();
        m_awaited.Clear();
    }

    /// <summary>A picture has arrived that the page kept room for.</summary>
    public void ShowPicture(string address, Texture texture)
    {
        // Only texture and alpha change here; the size and the places of what follows stay as
        // Build settled them.
        foreach (var (_, widget) in m_awaited.Where(awaited => awaited.Address == address))
        {
            widget.Texture = texture;
            AlphaTween.Begin(widget.Node, 0.2f, 1f);
        }
    }

    /// <returns>The page's top node.</returns>
    public SceneNode Build(PageBox page)
    {
        var area = view.Panel.LocalArea;
        m_paper = new SceneNode("Page", view.Transform) { Layer = view.Node.Layer }.AddComponent<Widget>();
        m_paper.Pivot = Pivot.TopLeft;
        m_paper.Transform.LocalPosition = new Vector3(area.X, area.Max.Y, 0f);
        // What is touched between the texts scrolls the page too.
        m_paper.Node.AddComponent<BoxArea>();
        // The paper's height is the sum of what was placed, so its size can only be set after this
        // call. Text keeps the style given here wherever no look changes it.
        var height = AddBox(page, new Room(0f, 0f, area.Width), new TextStyle(20f, Color.Black, false, LabelAlignment.Left), depth: 1);
        m_paper.SetSize((int)area.Width, (int)MathF.Ceiling(height));
        return m_paper.Node;
    }

    /// <returns>How high the box is.</returns>
    float AddBox(PageBox box, Room room, TextStyle around, int depth)
    {
        // When two boxes share a name, the one laid out later wins.
        if (box.Id != "") m_places[box.Id] = room.Top;
        var look = view.LookOf(box);
        // A narrower box stands in the middle of its room: 400 wide in a room of 600, it starts
        // 100 further right. A width of 0, or one that doesn't fit, leaves the room as it is.
        if (look is { Width: > 0f } && look.Width < room.Width)
            room = new Room(room.Left + (room.Width - look.Width) / 2f, room.Top, look.Width);
        // Made now but placed last, because its height is that of the contents.
        var ground = AddGround(box, look, depth);
        var height = AddContents(box, look, room, around, depth + 1);
        Place(ground, room, height);
        return height;
    }

    /// <summary>
    /// Returns the height with the padding above and below. It leaves the ground to the caller,
    /// because AddCells must know the tallest cell of a row before it can size any ground.
    /// </summary>
    float AddContents(PageBox box, PageLook? look, Room room, TextStyle around, int depth)
    {
        var style = around.With(look);
        if (box.IsCentered) style.Alignment = LabelAlignment.Center;
        var padding = look?.Padding ?? Vector2.Zero;
        var inner = new Room(room.Left + padding.X, room.Top + padding.Y, room.Width - padding.X * 2f);
        if (box.Mark != "")
        {
            // The mark's height is ignored on purpose of the flow: the first part begins at the
            // same top, moved right by 1.4 times the box's font size, 28 at size 20.
            AddText(new PageText(box.Mark, 0, []), inner, style.With(view.FindLook("mark")));
            inner = inner.Without(style.FontSize * ItemIndent);
        }
        if (box.Tag == "table") return AddRows(box, inner, style, depth) + padding.Y * 2f;

        // besideTexts is the index of the first child made after a picture at the left; Lower
        // starts there, so the picture itself stays where it is.
        var (besideHeight, isFirst, besideTexts) = (0f, true, 0);
        foreach (var part in box.Parts)
        {
            if (part is PagePicture { IsBeside: true } beside)
            {
                var size = AddPicture(beside, inner);
                besideHeight = size.Y;
                inner = inner.Without(size.X + PictureGap);
                besideTexts = m_paper!.Transform.ChildCount;
                continue;
            }
            // Gaps stand only between parts. A picture at the left doesn't count as the first
            // part, so the text next to it starts level with its top.
            if (!isFirst) inner.Top += GapAbove(part, style);
            isFirst = false;
            inner.Top += part switch
            {
                PageBox inside => AddBox(inside, inner, style, depth),
                PageText text => AddText(text, inner, style),
                PagePicture picture => AddPicture(picture, inner).Y,
                _ => 0f,
            };
        }
        var height = inner.Top - room.Top - padding.Y;
        // Centres the parts against a higher picture: with 100 for the picture and 60 for the
        // texts, they move down by 20.
        if (height < besideHeight) Lower(besideTexts, (besideHeight - height) / 2f);
        return Math.Max(height, besideHeight) + padding.Y * 2f;
    }

    /// <summary>Moves everything down that was added since then.</summary>
    void Lower(int firstChild, float way)
    {
        // Relies on child order being the order of making: Make puts each widget directly below
        // the paper, and SetParent appends it. Grounds of inner boxes are placed by then and move
        // along.
        for (var i = firstChild; i < m_paper!.Transform.ChildCount; i++)
            m_paper.Transform.GetChild(i).LocalPosition -= new Vector3(0f, MathF.Round(way), 0f);
    }

    float GapAbove(PageBlock part, TextStyle style)
    {
        // The font size is that of the surrounding box, not of the part. A Gap of 0 in a look
        // counts and closes the gap; a negative one falls through to the default, at size 20 this
        // is 14, or 8 for a list item.
        if (part is not PageBox box) return style.FontSize * 0.7f;
        if (view.LookOf(box) is { Gap: >= 0f } look) return look.Gap;
        return style.FontSize * (box.Tag == "li" ? 0.4f : 0.7f);
    }

    float AddRows(PageBox table, Room room, TextStyle style, int depth)
    {
        // Rows without parts are dropped, and with no row left the table ends here, because
        // WidthsOf takes a maximum that needs at least one.
        var rows = table.Parts.OfType<PageBox>().Where(row => row.Parts.Count > 0).ToList();
        if (rows.Count == 0) return 0f;
        var widths = WidthsOf(rows, room.Width, style.FontSize);
        var top = room.Top;
        foreach (var row in rows) top += AddCells(row, room with { Top = top }, widths, style, depth) + CellGap;
        return top - CellGap - room.Top;
    }

    float AddCells(PageBox row, Room room, float[] widths, TextStyle style, int depth)
    {
        var (height, left) = (0f, room.Left);
        var grounds = new List<(Widget? Ground, Room Room)>();
        // A row with fewer cells than columns ends early. The grounds wait in a list until the
        // loop has found the greatest height, so that all cells of the row look equally high.
        foreach (var (cell, width) in row.Parts.OfType<PageBox>().Zip(widths))
        {
            var (look, inner) = (view.LookOf(cell), new Room(left, room.Top, width));
            grounds.Add((AddGround(cell, look, depth), inner));
            height = Math.Max(height, AddContents(cell, look, inner, style, depth + 1));
            left += width + CellGap;
        }
        foreach (var (ground, cell) in grounds) Place(ground, cell, height);
        return height;
    }

    /// <summary>Columns of short texts get what they need; the others share the rest.</summary>
    static float[] WidthsOf(List<PageBox> rows, float width, float fontSize)
    {
        var needs = new float[rows.Max(row => row.Parts.Count)];
        foreach (var row in rows)
            for (var column = 0; column < row.Parts.Count; column++)
                needs[column] = Math.Max(needs[column], (LengthOf(row.Parts[column]) + 1.5f) * fontSize);
        var free = width - CellGap * (needs.Length - 1);
        var widths = new float[needs.Length];
        var open = needs.Length;
        // The narrowest column goes first, so what it doesn't use raises the share of the wider
        // ones. With width 304, font size 20 and lengths 2, 10 and 20, the needs are 70, 230 and
        // 430; of the 300 left after two gaps the columns get 70, 115 and 115.
        foreach (var column in Enumerable.Range(0, needs.Length).OrderBy(column => needs[column]))
        {
            // The last one fills the line.
            widths[column] = open == 1 ? free : Math.Min(needs[column], free / open);
            free -= widths[column];
            open--;
        }
        return widths;
    }

    /// <summary>In letters.</summary>
    static float LengthOf(PageBlock block) => block switch
    {
        PageText text => text.Length,
        PagePicture picture => picture.Width / 20f,
        PageBox box => box.Parts.Count == 0 ? 0f : box.Parts.Max(LengthOf),
        _ => 0f,
    };

    float AddText(PageText text, Room room, TextStyle style)
    {
        var label = Make<Label>("Text", TextDepth);
        label.Overflow = LabelOverflow.ResizeHeight;
        label.Weight = style.IsBold ? FontWeight.Bold : FontWeight.Regular;
        (label.FontSize, label.Color, label.Alignment) = (style.FontSize, style.Color, style.Alignment);
        label.Spacing = new Vector2(0f, style.FontSize * 0.25f);
        // Width, font and spacing decide how the text breaks into lines, and with it the height
        // returned at the end.
        label.Width = (int)room.Width;
        label.Text = text.Text;
        label.Transform.LocalPosition = new Vector3(room.Left, -room.Top, 0f);
        // Needs the label's finished layout and position, so it comes after both are set.
        foreach (var span in text.Spans.Where(span => span.Look is not null)) AddSpanGrounds(label, span, span.Look!);
        if (text.Spans.Any(span => span.Address != "")) label.Node.AddComponent<PageLinks>().Set(view, label, text.Spans);
        return label.Height;
    }

    /// <summary>One for each line that the span runs over.</summary>
    void AddSpanGrounds(Label label, PageSpan span, PageLook look)
    {
        // Spans count letters without codes, as this list does. An end beyond the text is cut off.
        var letters = label.Layout.Letters;
        var end = Math.Min(span.End, letters.Count);
        for (var start = span.Start; start < end;)
        {
            // Letters with the same y are on one line; the first with another y begins the next
            // ground.
            var next = start + 1;
            while (next < end && letters[next].Position.Y == letters[start].Position.Y) next++;
            var (first, last) = (letters[start], letters[next - 1]);
            var width = last.Position.X + last.Shape.Advance * last.Size - first.Position.X;
            var ground = MakeGround(look, SpanDepth);
            ground.SetSize((int)MathF.Ceiling(width), (int)(first.Size + look.Padding.Y * 2f));
            // Heights count upwards here, from the letter's own position. If Descent were 0.25,
            // size 20 with padding 2 would put the top 17 above it; the ground is 24 high and so
            // reaches 7 below, with the same padding at both ends.
            var top = first.Position.Y + first.Size * (1f - TextLayout.Descent) + look.Padding.Y;
            ground.Transform.LocalPosition = label.Transform.LocalPosition + new Vector3(first.Position.X, top, 0f);
            start = next;
        }
    }

    /// <returns>The size that it takes up.</returns>
    Vector2 AddPicture(PagePicture picture, Room room)
    {
        var texture = view.FindPicture(picture);
        var size = SizeOf(picture, texture);
        // Shrinks to the room's width in proportion, but doesn't enlarge: 800 by 400 in a room of
        // 600 becomes 600 by 300. The inner Max avoids dividing by zero when the width is unknown.
        size *= Math.Min(1f, room.Width / Math.Max(size.X, 1f));
        var widget = Make<PictureWidget>("Picture", PictureDepth);
        widget.SetSize((int)size.X, (int)size.Y);
        widget.Transform.LocalPosition = new Vector3(room.Left + (picture.IsBeside ? 0f : (room.Width - widget.Width) / 2f), -room.Top, 0f);
        widget.Texture = texture;
        if (texture != null) return widget.Size;
        // Invisible but already taking up its room, until ShowPicture brings the texture.
        widget.Alpha = 0f;
        m_awaited.Add((picture.Address, widget));
        return widget.Size;
    }

    /// <summary>What the page leaves open comes from the picture.</summary>
    static Vector2 SizeOf(PagePicture picture, Texture? texture)
    {
        // Without a texture an open measure stays 0. With one, a page width of 200 and a texture
        // of 400 by 300 give a height of 150.
        if (picture is { Width: > 0, Height: > 0 } || texture == null) return new Vector2(picture.Width, picture.Height);
        var width = picture.Width > 0 ? picture.Width : texture.Width;
        return new Vector2(width, (float)texture.Height * width / texture.Width);
    }

    /// <summary>A part without a ground needs one all the same when it can be clicked.</summary>
    Widget? AddGround(PageBox box, PageLook? look, int depth)
    {
        if (look?.Ground is null && box.Address == "") return null;
        var ground = look?.Ground is null ? Make<Widget>("Link", depth) : MakeGround(look, depth);
        if (box.Address != "") ground.Node.AddComponent<PageLinkArea>().Set(view, ground, box.Address);
        return ground;
    }

    SpriteWidget MakeGround(PageLook look, int depth)
    {
        var ground = Make<SpriteWidget>("Ground", depth);
        (ground.Sprite, ground.Color) = (look.Ground, look.GroundColor);
        return ground;
    }

    static void Place(Widget? ground, Room room, float height)
    {
        if (ground == null) return;
        ground.SetSize((int)room.Width, (int)height);
        ground.Transform.LocalPosition = new Vector3(room.Left, -room.Top, 0f);
    }

    T Make<T>(string name, int depth) where T : Widget, new()
    {
        // The view's layer lets the same cameras draw the widget. With the pivot at the top left,
        // a local position is the widget's corner, which the placing code counts on.
        var widget = new SceneNode(name, m_paper!.Transform) { Layer = view.Node.Layer }.AddComponent<T>();
        (widget.Pivot, widget.Depth) = (Pivot.TopLeft, depth);
        return widget;
    }

    record struct Room(float Left, float Top, float Width)
    {
        /// <summary>
        /// Cuts from the left and keeps the right edge: 600 wide without 28 starts 28 further right
        /// and is 572 wide.
        /// </summary>
        public readonly Room Without(float left) => new(Left + left, Top, Width - left);
    }

    record struct TextStyle(float FontSize, Color Color, bool IsBold, LabelAlignment Alignment)
    {
        /// <summary>
        /// Size 0, a fully transparent text colour and Automatic alignment mean that the
        /// surrounding style goes on. Bold can only be added: inside a bold box, no look turns it
        /// off.
        /// </summary>
        public readonly TextStyle With(PageLook? look) => look is null ? this : new(
            look.FontSize > 0f ? look.FontSize : FontSize, look.TextColor.A > 0f ? look.TextColor : Color, look.IsBold || IsBold,
            look.Alignment != LabelAlignment.Automatic ? look.Alignment : Alignment);
    }
}
