namespace Velda.Engine;

/// <summary>Plays one motion after another on a model: the new one fades in while those before it fade out.</summary>
public sealed class PuppetMotionQueue
{
    readonly List<Playing> m_playing = [];
    float[] m_before = [];

    /// <summary>An idle motion is started again whenever it ends, and needs nothing new for that.</summary>
    Playing? m_ended;

    public int CurrentPriority { get; private set; }
    public int ReservedPriority { get; set; }
    public bool IsFinished => m_playing.Count == 0;

    /// <summary>False when a motion that is at least as important plays or is about to.</summary>
    public bool Reserve(int priority)
    {
        if (priority <= ReservedPriority || priority <= CurrentPriority) return false;
        ReservedPriority = priority;
        return true;
    }

    public void Start(PuppetMotion motion, int priority = 0)
    {
        if (priority == ReservedPriority) ReservedPriority = 0;
        CurrentPriority = priority;
        foreach (var playing in m_playing) playing.Leave();
        m_playing.Add(m_ended?.Rewind(motion) ?? new Playing(motion));
        m_ended = null;
    }

    public void StopAll()
    {
        m_playing.Clear();
        CurrentPriority = 0;
    }

    /// <summary>False when nothing plays.</summary>
    public bool Update(PuppetModel model, float seconds)
    {
        if (IsFinished) return false;
        var total = 0f;
        foreach (var playing in m_playing) total += playing.Advance(model, seconds);
        if (m_before.Length != model.Values.Length) m_before = new float[model.Values.Length];
        model.Values.CopyTo(m_before);
        foreach (var playing in m_playing) playing.Apply(model.Values, m_before, Math.Max(1, total));
        if (m_playing[^1].IsOver) m_ended = m_playing[^1];
        m_playing.RemoveAll(static playing => playing.IsOver);
        if (IsFinished) CurrentPriority = 0;
        return true;
    }

    sealed class Playing(PuppetMotion motion)
    {
        int[]? m_parameters;
        float m_time, m_weight;

        // The motion may be started again with other fades while this playing of it fades out.
        float m_fadeIn, m_fadeOut, m_leavesAt = float.PositiveInfinity;

        float End => Math.Min(m_leavesAt, motion.IsLooping ? float.PositiveInfinity : motion.Length);

        public bool IsOver => m_time >= End;

        public void Leave() => m_leavesAt = Math.Min(m_leavesAt, m_time + m_fadeOut);

        /// <returns>Null when it is a playing of another motion.</returns>
        public Playing? Rewind(PuppetMotion again)
        {
            (m_time, m_leavesAt) = (0, float.PositiveInfinity);
            return again == motion ? this : null;
        }

        /// <returns>How much it counts now.</returns>
        public float Advance(PuppetModel model, float seconds)
        {
            m_parameters ??= FindParameters(model);
            if (float.IsInfinity(m_leavesAt)) (m_fadeIn, m_fadeOut) = (motion.FadeIn / 1000f, motion.FadeOut / 1000f);
            m_time += seconds;
            foreach (var index in m_parameters)
                if (motion.StartsFromRest && index >= 0) model.Values[index] = model.Data.Parameters[index].Default;
            return m_weight = IsOver ? 0 : Eased(m_time, m_fadeIn) * Eased(End - m_time, m_fadeOut);
        }

        public void Apply(Span<float> values, float[] before, float total)
        {
            var time = motion.IsLooping && motion.Length > 0 ? m_time % motion.Length : m_time;
            for (var i = 0; i < m_parameters!.Length; i++)
                if (m_parameters[i] is var index and >= 0)
                    values[index] += (motion.ValueOf(i, time, before[index]) - before[index]) * m_weight / total;
        }

        int[] FindParameters(PuppetModel model) => [.. motion.Parameters.Select(model.FindParameter)];

        static float Eased(float time, float length) => time >= length ? 1 : 0.5f - 0.5f * MathF.Cos(MathF.PI * time / length);
    }
}
