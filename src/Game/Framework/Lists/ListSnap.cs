namespace Velda;

/// <summary>Lets a list come to rest on a row after a drag or a fling.</summary>
sealed class ListSnap(EndlessScrollUI list)
{
    /// <summary>The part of a row beyond which the next one is meant.</summary>
    const float NextThreshold = 0.12f;

    /// <summary>Units moved in a frame: above it runs on, below it may snap.</summary>
    const float SpeedThreshold = 32f;
    const float Strength = 4f;

    Vector3 m_before;
    Vector3 m_swipe;
    bool m_isDragging;
    bool m_isFlicking;
    bool m_isSwiping;

    /// <summary>Where the panel lies unscrolled.</summary>
    public Vector3 Home { get; set; }

    public void Step()
    {
        var view = list.UIScrollView!;
        var place = view.Transform.LocalPosition;
        var moved = place - m_before;
        m_before = place;
        if (view.IsDragging)
        {
            if (!m_isDragging) (m_isDragging, m_swipe, m_isFlicking, m_isSwiping) = (true, place, false, false);
        }
        else if (m_isDragging)
        {
            m_swipe = place - m_swipe;
            m_isFlicking = moved.Length() > SpeedThreshold;
            (m_isSwiping, m_isDragging) = (!m_isFlicking, false);
        }
        else if (m_isSwiping || m_isFlicking && moved.Length() < SpeedThreshold) Snap(view, place, m_isSwiping ? m_swipe : moved);
    }

    void Snap(ScrollView view, Vector3 place, Vector3 way)
    {
        var isFlicking = m_isFlicking;
        (m_isFlicking, m_isSwiping) = (false, false);
        var area = view.Panel.BaseClip;
        // A short list goes back to its beginning by itself.
        if (list.Limit * list.ItemSize <= (view.CanMoveHorizontally ? area.Width : area.Height)) return;
        var (edgeX, biasX) = view.CanMoveHorizontally ? EdgeOf(way.X >= 0f, area.Width) : default;
        var (edgeY, biasY) = view.CanMoveVertically ? EdgeOf(way.Y <= 0f, area.Height) : default;
        var edge = new Vector3(edgeX, -edgeY, 0f);
        var target = Home - place + edge + new Vector3(biasX, -biasY, 0f);
        if (FindRow(view, target, way, isFlicking) is { } row)
            SpringMover.Begin(view.Node, Home - row + edge, isFlicking ? Strength : Strength * 3f);
    }

    /// <summary>Moving back, the first row in the view counts, moving on, the last one.</summary>
    (float Edge, float Bias) EdgeOf(bool isBack, float length)
    {
        var bias = list.ItemSize * (0.5f - NextThreshold);
        return isBack ? (0f, -bias) : (length - list.ItemSize, bias);
    }

    Vector3? FindRow(ScrollView view, Vector3 target, Vector3 way, bool isFlicking)
    {
        Vector3? best = null;
        for (var i = 0; i < list.Limit; i++)
        {
            var row = new Vector3(view.CanMoveHorizontally ? i * list.ItemSize : 0f, view.CanMoveVertically ? -i * list.ItemSize : 0f, 0f);
            if (isFlicking && (IsBeyond(row.X, target.X, way.X) || IsBeyond(row.Y, target.Y, way.Y))) continue;
            if (best is not { } known || Vector3.Distance(row, target) < Vector3.Distance(known, target)) best = row;
        }
        return best;
    }

    static bool IsBeyond(float row, float target, float way) => way > 0f && row > target || way < 0f && row < target;
}
