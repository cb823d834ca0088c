namespace Velda;

public enum ProductionCurve
{
    Linear = 0,

    /// <summary>Fast first.</summary>
    Sin = 1,

    /// <summary>Slow first.</summary>
    Cos = 2,
    Custom = 3,
}

/// <summary>
/// Lets what is shown run after a value that has changed. It counts in doubles: large amounts of gold arrive to the last piece.
/// </summary>
public abstract class ValueProduction : SceneComponent
{
    /// <summary>Called when what is shown has arrived.</summary>
    public Action? NotifyProductionComplete;

    [SceneField] ProductionCurve m_ProductionCurve;
    Func<float, float>? m_CustomProductionCurve;

    public bool IsProducing { get; private set; }

    /// <summary>The value shown now.</summary>
    public double ProductionValue { get; private set; } = 1;

    /// <summary>The real value. Setting it sets what is shown in motion.</summary>
    public double Value { get => m_Value; set => Change(value); }

    /// <summary>Seconds from the old value to the new one.</summary>
    [SceneField("duration")] protected float m_Duration { get; set; } = 0.5f;

    protected double m_Value { get; private set; } = 1;
    protected double m_PrValueFrom { get; private set; } = 1;
    protected double m_PrValueTo { get; private set; } = 1;

    /// <summary>Since the value changed, with the wait.</summary>
    protected float m_PrElapsedTime { get; private set; }

    /// <summary>Seconds before anything moves.</summary>
    protected virtual float Wait => 0f;

    /// <summary>Nothing moves at all for now.</summary>
    protected virtual bool StandsStill => false;

    /// <summary>Shows a value at once.</summary>
    public virtual void Set(double value)
    {
        (m_Value, m_PrValueFrom, m_PrValueTo, ProductionValue, IsProducing) = (value, value, value, value, false);
        Redraw();
    }

    public abstract void Change(double value);

    public void Push(double delta) => Change(m_Value + delta);

    /// <summary>Arrives in the next frame.</summary>
    public void SkipProduction() => m_PrElapsedTime = m_Duration + Wait;

    public void SetProductionCurve(ProductionCurve curve, Func<float, float>? custom = null) =>
        (m_ProductionCurve, m_CustomProductionCurve) = (curve, custom);

    protected abstract void Redraw();

    protected void Begin(double from, double to, float elapsed)
    {
        (m_Value, m_PrValueFrom, m_PrValueTo, ProductionValue) = (to, from, to, from);
        (m_PrElapsedTime, IsProducing) = (elapsed, true);
        Redraw();
    }

    protected override void OnUpdate()
    {
        if (!IsProducing) return;
        if (!StandsStill) m_PrElapsedTime += Clock.Delta;
        if (m_PrElapsedTime < Wait) return;
        var share = m_Duration > 0f ? Math.Clamp((m_PrElapsedTime - Wait) / m_Duration, 0f, 1f) : 1f;
        // Whatever the curve says, the end is the value itself.
        IsProducing = share < 1f;
        ProductionValue = IsProducing ? double.Lerp(m_PrValueFrom, m_PrValueTo, Math.Clamp(Bend(share), 0f, 1f)) : m_PrValueTo;
        Redraw();
        if (!IsProducing) NotifyProductionComplete.Call();
    }

    protected override void OnDestroyed() => (NotifyProductionComplete, m_CustomProductionCurve) = (null, null);

    float Bend(float share) => m_ProductionCurve switch
    {
        ProductionCurve.Sin => MathF.Sin(share * MathF.PI / 2f),
        ProductionCurve.Cos => 1f - MathF.Cos(share * MathF.PI / 2f),
        ProductionCurve.Custom when m_CustomProductionCurve is { } curve => curve(share),
        _ => share,
    };
}
