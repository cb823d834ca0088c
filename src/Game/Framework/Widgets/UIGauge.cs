namespace Velda;

/// <summary>A bar from 0 to 1. What it loses, or gains, shows behind it for a moment before it follows.</summary>
public class UIGauge : ValueProduction
{
    [SceneField] Production m_Production;
    [SceneField] ValuePush m_ValuePush = ValuePush.SkipAndRestart;

    /// <summary>Of the whole bar in a second.</summary>
    [SceneField] float m_Speed = 0.25f;

    /// <summary>Seconds in which what is lost or gained stands still.</summary>
    [SceneField] float m_Delay = 0.5f;

    public enum Production
    {
        FixDuration = 0,
        FixSpeed = 1,
    }

    /// <summary>What a new value does while the bar still moves: from where it goes on, and whether it waits again.</summary>
    public enum ValuePush
    {
        SkipAndContinue = 0,
        SkipAndRestart = 1,
        CumulateAndContinue = 2,
        CumulateAndRestartIfDelaying = 3,
    }

    [SceneField("foreGauge")] public SpriteWidget? ForeGauge { get; private set; }

    /// <summary>The part that is being lost.</summary>
    [SceneField("backGaugeDecrease")] public SpriteWidget? BackGaugeDecrease { get; private set; }

    /// <summary>The part that is being gained.</summary>
    [SceneField("backGaugeIncrease")] public SpriteWidget? BackGaugeIncrease { get; private set; }

    protected override float Wait => m_Delay;

    protected override bool StandsStill => m_Production == Production.FixSpeed && m_Speed == 0f;

    public override void Set(double value) => base.Set(Limit(value));

    public override void Change(double value)
    {
        value = Limit(value);
        if (!IsProducing && value == m_Value)
        {
            NotifyProductionComplete.Call();
            return;
        }
        var (from, elapsed) = IsProducing ? Interrupt() : (m_Value, 0f);
        // Without a bar behind there is nothing to look at meanwhile.
        if ((value < from ? BackGaugeDecrease : BackGaugeIncrease) == null) elapsed = Math.Max(elapsed, m_Delay);
        Begin(from, value, elapsed);
        if (m_Production == Production.FixSpeed) SetFixSpeed();
    }

    public void SetValuePush(ValuePush push) => m_ValuePush = push;

    public void SetProduction(Production production) => m_Production = production;

    public void SetFixDuration(float? duration = null) =>
        (m_Production, m_Duration) = (Production.FixDuration, Math.Max(0f, duration ?? m_Duration));

    public void SetFixSpeed(float? speed = null)
    {
        (m_Production, m_Speed) = (Production.FixSpeed, Math.Max(0f, speed ?? m_Speed));
        if (m_Speed > 0f) m_Duration = (float)Math.Abs(m_PrValueTo - m_PrValueFrom) / m_Speed;
    }

    /// <summary>Also for the share of nothing, which is no number: that bar is empty.</summary>
    static double Limit(double value) => value > 0 ? Math.Min(value, 1) : 0;

    (double From, float Elapsed) Interrupt() => m_ValuePush switch
    {
        ValuePush.SkipAndContinue => (m_PrValueTo, m_Delay),
        ValuePush.SkipAndRestart => (m_PrValueTo, 0f),
        ValuePush.CumulateAndRestartIfDelaying when m_PrElapsedTime < m_Delay => (ProductionValue, 0f),
        _ => (ProductionValue, m_Delay),
    };

    protected override void Redraw()
    {
        var isFalling = m_PrValueFrom > m_PrValueTo;
        ForeGauge.SetFillAmount((float)(isFalling ? m_PrValueTo : ProductionValue));
        BackGaugeDecrease.SetFillAmount(isFalling ? (float)ProductionValue : 0f);
        BackGaugeIncrease.SetFillAmount(m_PrValueFrom < m_PrValueTo ? (float)m_PrValueTo : 0f);
    }
}
