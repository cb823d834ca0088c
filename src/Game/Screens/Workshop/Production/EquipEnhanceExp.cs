/*
 * Runs the gauge to its end once for each rank gained, and then to the progress within the final
 * rank. Setup shows the old state and must come before Play, which stores the new state and starts
 * the first run; each arrival of the gauge raises the labels and decides whether another run
 * follows. The pending completion callback doubles as the mark that a run is going on, and both
 * Skip and the last arrival end through Finish.
 */
namespace Workshop;

/// <summary>Fills the gauge of the production's dialog rank by rank, and lets rank and value follow.</summary>
public class EquipEnhanceExp : SceneComponent
{
    const int FontSizeNormal = 20, FontSizeUpgrade = 24;

    [SceneField] UIGauge m_Gauge = null!;

    /// <summary>Flashes with each rank.</summary>
    [SceneField] WidgetTween m_GaugeEffect = null!;
    [SceneField] Label m_ExpNext = null!;
    [SceneField] Label m_RankLabel = null!;
    [SceneField] UINumberRoller m_ParamValueNumberRoller = null!;

    EquipDataWithMst m_EquipDataBefore = null!;
    EquipDataWithMst m_EquipDataAfter = null!;
    /// <summary>
    /// The rank now on display. It moves from the old rank to the new one, and SetLabels is what
    /// changes it.
    /// </summary>
    uint m_RankCurrent;

    /// <summary>Set while the gauge runs.</summary>
    Action? m_OnPlayComplete;

    public void Setup(EquipDataWithMst equipDataBeforeEnhance)
    {
        m_EquipDataBefore = equipDataBeforeEnhance;
        ShowAtOnce(equipDataBeforeEnhance);
    }

    public void Play(EquipDataWithMst equipDataAfterEnhance, Action onPlayComplete)
    {
        (m_EquipDataAfter, m_OnPlayComplete) = (equipDataAfterEnhance, onPlayComplete);
        m_Gauge.NotifyProductionComplete = OnGaugeArrived;
        RunGauge();
    }

    public void Skip()
    {
        // Once the run has ended there is nothing to skip, and the completion must not be called
        // again.
        if (m_OnPlayComplete == null) return;
        ShowAtOnce(m_EquipDataAfter);
        Finish();
    }

    /// <summary>Lets what has risen stand out again, after the dialog has been filled anew.</summary>
    public void OverrideLabelSetting() => SetLabels(m_EquipDataAfter.Rank, immediately: true);

    protected override void OnUpdate()
    {
        // The words follow the moving gauge, not its goal, and stand still when no run is going
        // on.
        if (m_OnPlayComplete != null) SetExpNext(m_Gauge.ProductionValue);
    }

    void RunGauge()
    {
        SoundDataKey.SE0106.Play();
        // A full gauge is the goal as long as ranks are missing. From rank 3 to rank 5 with 0.4
        // progress, the gauge runs to 1 twice and then to 0.4.
        m_Gauge.Change(m_RankCurrent < m_EquipDataAfter.Rank ? 1f : Util.GetRankProgress(m_EquipDataAfter));
    }

    void OnGaugeArrived()
    {
        // The run just ended was the one within the final rank, so nothing is left to show.
        if (m_RankCurrent == m_EquipDataAfter.Rank)
        {
            Finish();
            return;
        }
        SetLabels(m_RankCurrent + 1, immediately: false);
        m_GaugeEffect.Restart();
        // At the rank limit there is no further progress to show, so the gauge stays full instead
        // of starting over from 0.
        if (m_RankCurrent == m_EquipDataAfter.GetRankLimit())
        {
            Finish();
            return;
        }
        // Emptied without a run, so that the next one starts from the bottom for the new rank.
        m_Gauge.Set(0);
        RunGauge();
    }

    void Finish()
    {
        // The field is cleared before the call, so the callback finds the run over and may start
        // another one without losing it.
        var due = m_OnPlayComplete;
        m_OnPlayComplete = null;
        due.Call();
    }

    void ShowAtOnce(EquipDataWithMst piece)
    {
        m_Gauge.Set(Util.GetRankProgress(piece));
        SetLabels(piece.Rank, immediately: true);
    }

    /// <summary>
    /// What is missing is the unfilled share of the experience for the current rank, rounded up. At
    /// 0.25 progress with 1,000 needed it reads NEXT 750.
    /// </summary>
    void SetExpNext(double progress) =>
        m_ExpNext.SetText($"NEXT {Math.Ceiling((1 - progress) * Util.GetEquipRankUpExp(m_EquipDataBefore, m_RankCurrent)):N0}");

    void SetLabels(uint rank, bool immediately)
    {
        m_RankCurrent = rank;
        m_RankLabel.SetText(LevelupEquipMstTable.FindRow(rank)?.Capital);
        (m_RankLabel.FontSize, m_RankLabel.Color) = LooksOf(rank > m_EquipDataBefore.Rank);

        var type = m_EquipDataBefore.EquipType.ToMainParam();
        // Computed from the old piece's id at the given rank, so values for the ranks in between
        // need no equipment data of their own.
        var value = Util.GetEquipParam(m_EquipDataBefore.EquipId, rank, type);
        if (immediately) m_ParamValueNumberRoller.Set(value);
        else m_ParamValueNumberRoller.Change(value);
        // Rank and value are highlighted separately, as a higher rank need not raise the main
        // value.
        var (size, color) = LooksOf(value > m_EquipDataBefore.GetParam(type));
        m_ParamValueNumberRoller.SetLabelFontSize(size);
        m_ParamValueNumberRoller.SetLabelFontColor(color);
    }

    static (int FontSize, Color Color) LooksOf(bool upgrades) =>
        upgrades ? (FontSizeUpgrade, VeldaColor.Yellow) : (FontSizeNormal, VeldaColor.White);
}
