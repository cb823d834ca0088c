namespace Velda;

/// <summary>Shows how far a download is. Its owner shows and hides it, and says how many files there are and have come.</summary>
public class DownLoadDialog : SceneComponent
{
    public enum DOWNLOAD_STATUS
    {
        IDEL = 0,
        INIT = 1,
        LOADING = 2,
        COMPLETE = 3,
    }

    /// <summary>The player sees the full bar for so long.</summary>
    static readonly TimeSpan s_rest = TimeSpan.FromSeconds(1);

    readonly ReactiveProperty<DOWNLOAD_STATUS> m_DownloadStatus = new(DOWNLOAD_STATUS.INIT);

    [SceneField] Label m_DownLoadingLabel = null!;
    [SceneField] Label m_CompleteLabel = null!;
    [SceneField] ProgressBar m_ProgressBar = null!;
    [SceneField] Label m_ProgressValueLabel = null!;
    float m_OldProgressPer = -1f;
    Action? m_OnComplete;

    /// <summary>0 while there is nothing to show.</summary>
    public int m_ProgressMax { get; set; }
    public int m_ProgressNow { get; set; }
    public float m_ProgressPer => (float)m_ProgressNow / m_ProgressMax;

    protected override void OnWake() => m_DownloadStatus.Where(static status => status == DOWNLOAD_STATUS.COMPLETE)
        .Take(1).Delay(s_rest).Subscribe(_ => m_OnComplete.Call()).AddTo(this);

    protected override void OnDestroyed() => m_OnComplete = null;

    protected override void OnUpdate() => Refresh();

    public void Reset()
    {
        SetStatus(DOWNLOAD_STATUS.INIT);
        UpdateProgress(0, 0);
        m_OldProgressPer = -1f;
        m_ProgressBar.Value = 0f;
        m_OnComplete = null;
    }

    /// <summary>Called once, a second after the first download has ended.</summary>
    public void SetCompleteEvent(Action? onComplete) => m_OnComplete = onComplete;

    public void UpdateProgress(int now, int max) => (m_ProgressNow, m_ProgressMax) = (now, max);

    public void SetStatus(DOWNLOAD_STATUS status) => m_DownloadStatus.Value = status;

    public void Refresh()
    {
        if (m_ProgressMax == 0) return;
        m_ProgressNow = Math.Min(m_ProgressNow, m_ProgressMax);
        SetStatus(m_ProgressNow < m_ProgressMax ? DOWNLOAD_STATUS.LOADING : DOWNLOAD_STATUS.COMPLETE);
        if (m_ProgressPer == m_OldProgressPer) return;
        m_OldProgressPer = m_ProgressPer;
        m_ProgressBar.Value = m_ProgressPer;
        m_DownLoadingLabel.SetActive(m_DownloadStatus.Value == DOWNLOAD_STATUS.LOADING);
        m_CompleteLabel.SetActive(m_DownloadStatus.Value == DOWNLOAD_STATUS.COMPLETE);
        m_ProgressValueLabel.SetText("{0:f2}％", m_ProgressPer * 100f);
    }
}
