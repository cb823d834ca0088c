using System.Numerics;

namespace Velda.Engine;

/// <summary>Puts the parts of a page one below the other, as widgets below its view.</summary>
sealed class PageLayout(PageView view, PageStyle style)
{
    const int TextDepth = 3, FrameDepth = 2;

    /// <summary>Room for the mark of a list item, in letters.</summary>
    const float ItemIndent = 1.4f;
    const float CellPadding = 8f;

    readonly List<(Widget Part, float Gap)> m_parts = [];
    SceneNode? m_root;
    Widget? m_paper;

    float Width => view.GetComponent<Panel>()!.ViewSize.X - style.Margin * 2f;

    public void Clear() => SceneObject.DestroyNow(m_root);

    public void Build(IReadOnlyList<PageBlock> blocks)
    {
        m_paper = Make<Widget>(view.Transform, "Page", depth: 0);
        m_root = m_paper.Node;
        // What is touched between the texts scrolls the page too.
        m_root.AddComponent<BoxArea>();
        foreach (var block in blocks) Add(block);
        Stack();
        view.GetComponent<ScrollView>()?.ResetPosition();
    }

    void Add(PageBlock block)
    {
        switch (block)
        {
            case PageText text: AddText(text); break;
            case PagePicture picture: AddPicture(picture); break;
            case PageTable table: AddTable(table); break;
            case PageLine: AddPart(MakeBox(m_root!.Transform, "Line", Width, 2f, style.LineColor), style.FontSize * 0.7f); break;
        }
    }

    void AddText(PageText text)
    {
        if (text.Kind == PageTextKind.Heading2 && style.HeadingSprite is not null)
        {
            AddBanner(text);
            return;
        }
        var indent = text.Depth * style.FontSize * ItemIndent;
        var label = MakeLabel(m_root!.Transform, text, Width - indent);
        if (text.Kind == PageTextKind.Heading1) label.Alignment = LabelAlignment.Center;
        label.Transform.LocalPosition = new Vector3(indent, 0f, 0f);
        AddPart(label, style.FontSize * text.Kind switch { PageTextKind.Paragraph => 0.7f, PageTextKind.ListItem => 0.4f, _ => 1.1f });
        if (text.Mark == "") return;
        var mark = MakeLabel(label.Transform, text with { Text = text.Mark, Links = [] }, style.FontSize * ItemIndent);
        mark.Transform.LocalPosition = new Vector3(-style.FontSize * ItemIndent, 0f, 0f);
    }

    void AddBanner(PageText text)
    {
        var banner = Make<SpriteWidget>(m_root!.Transform, "Heading", FrameDepth);
        banner.Sprite = style.HeadingSprite;
        var label = MakeLabel(banner.Transform, text, Width - style.FontSize * 2f);
        label.Color = style.HeadingSpriteTextColor;
        banner.SetSize((int)Width, label.Height + (int)(style.FontSize * 0.8f));
        label.Transform.LocalPosition = new Vector3(style.FontSize, -style.FontSize * 0.4f, 0f);
        AddPart(banner, style.FontSize * 1.2f);
    }

    void AddPicture(PagePicture picture)
    {
        var widget = Make<PictureWidget>(m_root!.Transform, "Picture", FrameDepth);
        widget.SetSize(0, 0);
        AddPart(widget, style.FontSize * 0.7f);
        view.LoadPicture(picture.Address, texture =>
        {
            if (widget == null) return;
            var width = Math.Min(picture.Width > 0 ? picture.Width : texture.Width, Width);
            widget.Texture = texture;
            widget.SetSize((int)width, (int)(width * texture.Height / texture.Width));
            widget.Transform.LocalPosition = new Vector3((Width - width) / 2f, 0f, 0f);
            Stack();
        });
    }

    void AddTable(PageTable table)
    {
        var frame = Make<Widget>(m_root!.Transform, "Table", FrameDepth);
        var widths = WidthsOf(table);
        var y = 0f;
        foreach (var row in table.Rows)
        {
            var labels = row.Select((cell, column) => MakeLabel(frame.Transform, cell, widths[column] - CellPadding * 2f)).ToArray();
            var height = labels.Max(label => label.Height) + CellPadding * 2f;
            var x = 0f;
            for (var column = 0; column < labels.Length; column++)
            {
                labels[column].Transform.LocalPosition = new Vector3(x + CellPadding, y - CellPadding, 0f);
                AddFrame(frame.Transform, x, y, widths[column], height);
                x += widths[column];
            }
            y -= height;
        }
        frame.SetSize((int)Width, (int)-y);
        AddPart(frame, style.FontSize * 0.7f);
    }

    /// <summary>Columns share the width by their longest texts, but none gets lost.</summary>
    float[] WidthsOf(PageTable table)
    {
        var columns = table.Rows.Max(row => row.Count);
        var lengths = new float[columns];
        foreach (var row in table.Rows)
            for (var column = 0; column < row.Count; column++) lengths[column] = Math.Max(lengths[column], Math.Clamp(row[column].Text.Length, 4, 24));
        return lengths.Select(length => Width * length / lengths.Sum()).ToArray();
    }

    void AddFrame(Transform parent, float x, float y, float width, float height)
    {
        Place(MakeBox(parent, "Top", width, 1f, style.LineColor), x, y);
        Place(MakeBox(parent, "Bottom", width, 1f, style.LineColor), x, y - height);
        Place(MakeBox(parent, "Left", 1f, height, style.LineColor), x, y);
        Place(MakeBox(parent, "Right", 1f, height, style.LineColor), x + width, y);
    }

    static void Place(Widget widget, float x, float y) => widget.Transform.LocalPosition = new Vector3(x, y, 0f);

    void AddPart(Widget part, float gap) => m_parts.Add((part, gap));

    void Stack()
    {
        var y = -style.Margin;
        for (var i = 0; i < m_parts.Count; i++)
        {
            var (part, gap) = m_parts[i];
            if (i > 0) y -= gap;
            part.Transform.LocalPosition = part.Transform.LocalPosition with { Y = y };
            y -= part.Height;
        }
        m_paper!.SetSize((int)(Width + style.Margin), (int)(style.Margin - y));
        var area = view.GetComponent<Panel>()!.LocalArea;
        m_root!.Transform.LocalPosition = new Vector3(area.X + style.Margin, area.Max.Y, 0f);
    }

    Label MakeLabel(Transform parent, PageText text, float width)
    {
        var label = Make<Label>(parent, "Text", TextDepth);
        label.Overflow = LabelOverflow.ResizeHeight;
        label.Weight = text.Kind is PageTextKind.Paragraph or PageTextKind.ListItem ? FontWeight.Regular : FontWeight.Bold;
        label.FontSize = style.FontSize * text.Kind switch { PageTextKind.Heading1 => 1.35f, PageTextKind.Heading2 => 1.1f, _ => 1f };
        label.Color = text.Kind is PageTextKind.Paragraph or PageTextKind.ListItem ? style.TextColor : style.HeadingColor;
        label.Spacing = new Vector2(0f, style.FontSize * 0.25f);
        if (text.IsCentered) label.Alignment = LabelAlignment.Center;
        label.Width = (int)width;
        label.Text = text.Text;
        if (text.Links.Count > 0) label.Node.AddComponent<PageLinks>().Set(view, label, text.Links);
        return label;
    }

    static PictureWidget MakeBox(Transform parent, string name, float width, float height, Color color)
    {
        var box = Make<PictureWidget>(parent, name, FrameDepth);
        (box.Texture, box.Color) = (Texture.White, color);
        box.SetSize((int)width, (int)height);
        return box;
    }

    /// <summary>A widget whose top left corner is at its parent's place.</summary>
    static T Make<T>(Transform parent, string name, int depth) where T : Widget, new()
    {
        var widget = new SceneNode(name, parent) { Layer = parent.Node.Layer }.AddComponent<T>();
        (widget.Pivot, widget.Depth) = (Pivot.TopLeft, depth);
        widget.Transform.LocalPosition = Vector3.Zero;
        return widget;
    }
}

/// <summary>Finds the link under a click on a text.</summary>
sealed class PageLinks : SceneComponent, IClickHandler
{
    /// <summary>Fingers are thicker than letters.</summary>
    const float Reach = 10f;

    PageView m_view = null!;
    Label m_label = null!;
    IReadOnlyList<PageLink> m_links = [];

    public void Set(PageView view, Label label, IReadOnlyList<PageLink> links)
    {
        (m_view, m_label, m_links) = (view, label, links);
        Node.AddComponent<BoxArea>();
    }

    void IClickHandler.OnClick()
    {
        if (Pointer.Current is not { } contact) return;
        var place = Transform.ToLocal(contact.WorldPosition);
        var letters = m_label.Layout.Letters;
        foreach (var link in m_links)
            for (var i = link.Start; i < Math.Min(link.End, letters.Count); i++)
            {
                var (corner, size) = (letters[i].Position, letters[i].Size);
                if (place.X < corner.X - Reach || place.X > corner.X + size + Reach) continue;
                if (place.Y < corner.Y - Reach || place.Y > corner.Y + size + Reach) continue;
                m_view.Follow(link.Address);
                return;
            }
    }
}
