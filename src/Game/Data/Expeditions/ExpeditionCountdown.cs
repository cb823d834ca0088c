namespace Velda;

/// <summary>The time that an expedition has left, for a label that is written only when the minute changes.</summary>
public sealed class ExpeditionCountdown(ExpeditionSlotUIData slot)
{
    (int Hour, int Minute) m_left = (-1, -1);

    public bool IsOver => m_left == (0, 0);

    /// <summary>Looks at the clock. True when the text has changed, and the first time.</summary>
    public bool Advance()
    {
        var before = m_left;
        slot.GetRemainTime(out m_left.Hour, out m_left.Minute);
        return m_left != before;
    }

    /// <summary>Either text gets the price after the time.</summary>
    public string ToText(SystemTextKey minutes, SystemTextKey hoursAndMinutes, uint price = 0) =>
        m_left.Hour == 0 ? minutes.ToText(m_left.Minute, price) : hoursAndMinutes.ToText(m_left.Hour, $"{m_left.Minute:00}", price);
}
