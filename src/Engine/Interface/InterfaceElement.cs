using System.Numerics;

namespace Velda.Engine;

/// <summary>What widgets and panels have in common: a rectangle, and an alpha that fades everything below.</summary>
public abstract class InterfaceElement : SceneComponent, IFading, ITransformListener, ILayerListener
{
    readonly List<InterfaceElement> m_below = [];
    InterfaceElement? m_above;
    int m_slot;
    bool m_isBound;
    // Rows of lists go on and off all the time: they keep listening.
    bool m_isListening;

    /// <summary>In the next layout pass of this frame, or of the next one, <see cref="Refresh"/> runs.</summary>
    internal bool IsWaiting { get; set; }

    /// <summary>The rectangle has another size or place than before.</summary>
    public event Action? Resized;

    public abstract float Alpha { get; set; }

    /// <summary>The own alpha times those of all elements above.</summary>
    public float FinalAlpha
    {
        get
        {
            var alpha = Alpha;
            for (var above = m_above; above is not null; above = above.m_above) alpha *= above.Alpha;
            return alpha;
        }
    }

    /// <summary>The nearest panel on this node or above it.</summary>
    public Panel? Panel
    {
        get
        {
            var at = this;
            while (at is not null and not Velda.Engine.Panel) at = at.m_above;
            return at as Panel;
        }
    }

    /// <summary>The nearest panel that this element stands in; for a panel, the next one above.</summary>
    private protected Panel? PanelAbove => m_above?.Panel;

    /// <summary>The rectangle in the node's own space.</summary>
    public abstract Rect LocalArea { get; }

    /// <summary>From the bottom left, with the clock: the first and the third are opposite.</summary>
    public Corners WorldCorners
    {
        get
        {
            var area = LocalArea;
            var corners = new Corners();
            corners[0] = Transform.ToWorld(new(area.X, area.Y, 0));
            corners[1] = Transform.ToWorld(new(area.X, area.Y + area.Height, 0));
            corners[2] = Transform.ToWorld(new(area.X + area.Width, area.Y + area.Height, 0));
            corners[3] = Transform.ToWorld(new(area.X + area.Width, area.Y, 0));
            return corners;
        }
    }

    /// <summary>The middle of the rectangle in the world.</summary>
    public Vector3 WorldCenter => Transform.ToWorld(new(LocalArea.Center, 0));

    /// <summary>The rectangle round everything below that is enabled, in the space that the matrix leads to from the world.</summary>
    internal Rect? MeasureBelow(in Matrix3x2 fromWorld, Rect? found)
    {
        foreach (var element in m_below)
        {
            // What stands on the panel's own node is its background, no content.
            var counts = element.IsRunning && element is not Velda.Engine.Panel { IsClipping: false }
                && !ReferenceEquals(element.Node, Node);
            if (counts)
            {
                var area = element.LocalArea.Transform(element.Transform.FlatWorld * fromWorld);
                found = found is { } known ? known.Union(area) : area;
            }
            if (element is not Velda.Engine.Panel { IsClipping: true }) found = element.MeasureBelow(fromWorld, found);
        }
        return found;
    }

    /// <summary>Brings what is drawn up to date with this element.</summary>
    internal abstract void Refresh();

    private protected void TellResized() => Resized?.Invoke();

    /// <summary>Something that shows has changed.</summary>
    private protected void MarkStale()
    {
        if (IsRunning) InterfaceLayout.Add(this);
    }

    private protected void MarkStaleNextFrame() => InterfaceLayout.AddForNextFrame(this);

    /// <summary>Alpha or order has changed, which shows in everything below too.</summary>
    private protected void MarkTreeStale()
    {
        MarkStale();
        foreach (var element in m_below) element.MarkTreeStale();
    }

    protected override void OnEnabled() => MarkStale();

    void ITransformListener.OnMoved() => MarkStale();

    void ITransformListener.OnParentChanged()
    {
        if (m_isBound) Bind();
    }

    void ILayerListener.OnLayerChanged() => MarkStale();

    internal override void EnterActive()
    {
        if (!m_isListening) Transform.Listen(this);
        m_isBound = m_isListening = true;
        Bind();
        if (JoinsLivingTree()) BindAllBelow();
        base.EnterActive();
    }

    internal override void LeaveActive()
    {
        base.LeaveActive();
        m_isBound = false;
        m_above?.Drop(this);
        m_above = null;
        // The node stays when only this component goes: what is below belongs to the next one above.
        if (!Node.ActiveInHierarchy) return;
        foreach (var element in m_below.ToArray()) element.Bind(without: this);
    }

    internal override void Release()
    {
        base.Release();
        if (m_isListening) Transform.Unlisten(this);
    }

    void Bind(InterfaceElement? without = null)
    {
        var above = FindAbove(without);
        if (!ReferenceEquals(m_above, above))
        {
            m_above?.Drop(this);
            m_above = above;
            above?.Take(this);
        }
        MarkTreeStale();
    }

    /// <summary>When a scene loads, the nodes below become active later; a component added afterwards comes between living ones.</summary>
    bool JoinsLivingTree()
    {
        for (var i = 0; i < Node.Components.Count; i++)
            if (Node.Components[i] is InterfaceElement { m_isBound: true } other && !ReferenceEquals(other, this)) return true;
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i).Node.HasEntered) return true;
        return false;
    }

    void BindAllBelow()
    {
        foreach (var element in Node.GetComponentsInChildren<InterfaceElement>())
            if (element.m_isBound && !ReferenceEquals(element, this)) element.Bind();
    }

    InterfaceElement? FindAbove(InterfaceElement? without)
    {
        if (this is not Velda.Engine.Panel && Find<Panel>(Node) is { } own) return own;
        for (var at = Transform.Parent; at is not null; at = at.Parent)
        {
            if (Find<Widget>(at.Node) is { } widget) return widget;
            if (Find<Panel>(at.Node) is { } panel) return panel;
        }
        return null;

        T? Find<T>(SceneNode node) where T : InterfaceElement =>
            node.GetComponent<T>() is { } found && !ReferenceEquals(found, without) ? found : null;
    }

    void Take(InterfaceElement element)
    {
        element.m_slot = m_below.Count;
        m_below.Add(element);
    }

    void Drop(InterfaceElement element)
    {
        var last = m_below[^1];
        m_below[element.m_slot] = last;
        last.m_slot = element.m_slot;
        m_below.RemoveAt(m_below.Count - 1);
    }
}

/// <summary>The four corners of a rectangle in the world.</summary>
[System.Runtime.CompilerServices.InlineArray(4)]
public struct Corners
{
    Vector3 m_first;
}

/// <summary>What an <see cref="AlphaTween"/> can fade: widgets and panels, and figures that are drawn beside them.</summary>
public interface IFading
{
    float Alpha { get; set; }
}
