namespace Velda;

/// <summary>One stroke of a finger. It scores once, where it began; in fever again and again, along its way.</summary>
/// <param name="interval">Seconds of movement before it scores; a finger that rests gains nothing.</param>
public sealed class TouchSkinshipSwipe(Vector2 first, float interval, bool isFever)
{
    Vector2? m_last;
    Vector2 m_sum;
    int m_points;
    float m_moved;
    bool m_hasScored;

    /// <summary>Where it scores in this frame, if it does.</summary>
    public Vector2? Move(Vector2 place, float seconds, bool isLocked)
    {
        if (place == m_last || m_hasScored) return null;

        (m_last, m_sum, m_points, m_moved) = (place, m_sum + place, m_points + 1, m_moved + seconds);
        if (m_moved < interval) return null;

        if (!isFever)
        {
            m_hasScored = !isLocked;
            return m_hasScored ? first : null;
        }
        var middle = m_sum / m_points;
        (m_sum, m_points, m_moved) = (default, 0, 0f);
        return middle;
    }

    /// <summary>A short stroke scores when the finger leaves.</summary>
    public Vector2? End(bool isLocked) => isLocked || m_hasScored ? null : first;
}
