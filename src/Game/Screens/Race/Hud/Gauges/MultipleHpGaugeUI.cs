namespace Velda.Race;

/// <summary>A boss's health as bars of several colours, one behind the other. The one in front runs out, then the next.</summary>
public sealed class MultipleHpGaugeUI : CachableSceneComponent
{
    [SceneField] HpGaugeUI m_hpGauge = null!;
    [SceneField] SpriteWidget m_backGaugeSprite = null!;

    /// <summary>From the last bar up; with more bars they repeat.</summary>
    [SceneField] string[] m_spriteNames = [];
    [SceneField] BuffIconManager m_BuffIconManager = null!;

    /// <summary>Tells how many bars are left.</summary>
    [SceneField] Label? m_count;
    int m_numGauge = 1;
    int m_lastHp;
    int m_maxHp;

    public int NumGauge
    {
        get => m_numGauge;
        set
        {
            m_numGauge = Math.Max(1, value);
            (m_hpGauge.OnGaugeEmptied, m_hpGauge.OnGaugeFilled) = (GoOn, GoOn);
            SetBarSprite(m_numGauge, 1f);
        }
    }

    /// <summary>The bar in front; 1 is the last.</summary>
    public int CurrentNumGauge { get; private set; } = 1;

    /// <summary>The bar in which the health ends.</summary>
    int LastNumGauge => Math.Max(1, (m_lastHp + BarMaxHp - 1) / BarMaxHp);
    int BarMaxHp => (m_maxHp + m_numGauge - 1) / m_numGauge;

    public void SetGauge(int currentHp, int maxHp, bool isAnimated)
    {
        (m_lastHp, m_maxHp) = (Math.Clamp(currentHp, 0, maxHp), maxHp);
        if (isAnimated) Follow();
        else SetBarSprite(LastNumGauge, ShareOf(LastNumGauge));
    }

    public void SetAttributeIcon(ATTRIBUTE_TYPE attribute) => m_hpGauge.SetAttributeIcon(attribute);

    public void SetJudgmentIcon() => m_hpGauge.SetJudgmentIcon();

    public void SetStatusAliment(StatusAilmentData data, bool isActive)
    {
        if (isActive) m_BuffIconManager.AddBuffIcon(data.TableKey, StatusIcons.Of(data));
        else m_BuffIconManager.RemoveIcon(data.TableKey);
    }

    float ShareOf(int bar) => Math.Clamp((float)(m_lastHp - (bar - 1) * BarMaxHp) / BarMaxHp, 0f, 1f);

    void Follow()
    {
        m_hpGauge.SetGauge(ShareOf(CurrentNumGauge), isAnimated: true);

        // It stood at the very end of its bar already.
        if (!m_hpGauge.IsReduce && !m_hpGauge.IsGain) GoOn();
    }

    void GoOn()
    {
        var direction = Math.Sign(LastNumGauge - CurrentNumGauge);
        if (direction == 0) return;
        SetBarSprite(CurrentNumGauge + direction, direction < 0 ? 1f : 0f);
        Follow();
    }

    void SetBarSprite(int bar, float amount)
    {
        CurrentNumGauge = bar;
        m_hpGauge.SetGaugeSpriteName(GetGaugeSpriteName(bar));
        m_hpGauge.SetGauge(amount, isAnimated: false);
        m_backGaugeSprite.SetActive(bar > 1);
        m_count.SetText(bar > 1 ? $"×{bar}" : "");
        if (bar > 1) m_backGaugeSprite.SetSpriteName(GetGaugeSpriteName(bar - 1));
    }

    string GetGaugeSpriteName(int bar) => m_spriteNames[(bar - 1) % m_spriteNames.Length];
}
