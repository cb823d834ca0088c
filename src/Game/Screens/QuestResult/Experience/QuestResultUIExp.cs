namespace Velda;

/// <summary>
/// A gauge that fills from before a race to after it. It moves on a scale of ranks, where 4.25 is rank 4 with a quarter of its gauge,
/// and flashes at each whole number.
/// </summary>
public class QuestResultUIExp : SceneComponent
{
    [SceneField] QuestResultGaugeValueAnim m_RankUpAnime = null!;
    [SceneField] SpriteWidget m_ExpGauge = null!;
    [SceneField] AlphaTween m_ExpGaugeEffect = null!;
    [SceneField] Label m_LabelExpGet = null!;
    [SceneField] Label m_LabelRank = null!;

    /// <summary>Fame has none.</summary>
    [SceneField] Label? m_LabelExpToNext;

    /// <summary>Fame alone has these: what stands in place of the level when the last is full, and what celebrates that.</summary>
    [SceneField] SceneNode? m_MaxRankRoot;
    [SceneField] SceneNode? m_MaxRankUpAnime;

    /// <summary>Ranks a second.</summary>
    [SceneField] float m_ExpChargeSpeed = 1f;

    ExpUpdateData? mExpUpdateData;
    float m_RankFrom, m_RankTo, m_Rank;
    bool m_IsSkipped;

    /// <summary>Set while the gauge fills.</summary>
    Action? m_NotifyChargeComplete;

    /// <param name="data">None for an empty gauge.</param>
    public void Init(ExpUpdateData? data)
    {
        mExpUpdateData = data;
        (m_RankFrom, m_RankTo) = data == null ? (0f, 0f) : (OnScale(data.Before), OnScale(data.Current));
        m_Rank = m_RankFrom;
        m_LabelExpGet.SetText($"+{data?.AddedExp ?? 0:N0}");
        SetRankLabel((uint)m_Rank);
        UpdateGauge();
        if (data != null) SetExpToNextLabel(data.Before);

        float OnScale(ExpUpdateData.Standing standing) => Math.Min(standing.Rank + standing.ExpPer, data.MaxRank);
    }

    public void LaunchChargeExp(SoundDataKey sound, Action onComplete)
    {
        (m_Rank, m_NotifyChargeComplete, m_IsSkipped) = (m_RankFrom, onComplete, false);
        if (m_RankFrom < m_RankTo && sound != SoundDataKey.NONE) sound.Play();
    }

    /// <summary>The gauge arrives in the next frame.</summary>
    public void SkipChargeExp() => m_IsSkipped = true;

    protected override void OnUpdate()
    {
        if (m_NotifyChargeComplete is not { } completed) return;
        var before = (uint)m_Rank;
        m_Rank = m_IsSkipped ? m_RankTo : Math.Min(m_Rank + Clock.Delta * m_ExpChargeSpeed, m_RankTo);
        if ((uint)m_Rank > before) Celebrate((uint)m_Rank);
        UpdateGauge();
        if (m_Rank < m_RankTo) return;

        if (mExpUpdateData != null) SetExpToNextLabel(mExpUpdateData.Current);
        m_NotifyChargeComplete = null;
        completed();
    }

    void Celebrate(uint rank)
    {
        if (SetRankLabel(rank) && m_MaxRankUpAnime != null) m_MaxRankUpAnime.SetActive(true);
        else m_RankUpAnime.SetNumber(rank, QuestResultGaugeValueAnim.AnchorType.Center);
        m_ExpGaugeEffect.SetActive(true);
        m_ExpGaugeEffect.Restart();
    }

    /// <summary>True when the mark of the maximum shows in place of a number.</summary>
    bool SetRankLabel(uint rank)
    {
        var isMax = m_MaxRankRoot != null && rank >= mExpUpdateData?.MaxRank;
        if (m_MaxRankRoot != null) m_MaxRankRoot.SetActive(isMax);
        m_LabelRank.SetActive(!isMax);
        m_LabelRank.SetText(rank);
        return isMax;
    }

    void UpdateGauge()
    {
        var share = m_Rank % 1f;
        m_ExpGauge.FillAmount = m_Rank >= mExpUpdateData?.MaxRank ? 1f : share;
        m_LabelExpToNext.SetText((long)MathF.Ceiling((mExpUpdateData?.GetLocalExp((uint)m_Rank) ?? 0) * (1f - share)));
    }

    /// <summary>Where the gauge stands still the figure is exact.</summary>
    void SetExpToNextLabel(ExpUpdateData.Standing standing) => m_LabelExpToNext.SetText(Math.Max(0, (long)standing.NeedExp - standing.Exp));
}
