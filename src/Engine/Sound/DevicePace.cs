namespace Velda.Engine;

/// <summary>
/// Tells a device that plays from one that swallows sound as fast as it comes, which can't keep the time. Only the last seconds
/// count: the clock of every device runs a little fast or slow, and over hours that adds up.
/// </summary>
sealed class DevicePace
{
    const double JudgedSeconds = 5, LongestLead = 1;

    double m_start;
    double m_taken;
    bool m_isLeading;

    public bool IsSink { get; private set; }

    /// <summary>How far the device has read ahead of what is heard, in seconds: it does so as soon as it's opened.</summary>
    public double Lead { get; private set; }

    /// <param name="now">In seconds since the device was opened.</param>
    public void Take(int frames, double now)
    {
        m_taken += (double)frames / SoundMixer.SampleRate;
        var lead = m_taken - (now - m_start);
        if (m_start == 0) Lead = Math.Max(Lead, lead);
        m_isLeading |= lead > LongestLead;
        IsSink |= m_isLeading;
        if (now - m_start < JudgedSeconds) return;
        IsSink = m_isLeading;
        (m_start, m_taken, m_isLeading) = (now, 0, false);
    }
}
