namespace Velda;

/// <summary>A window in which a character says random lines: the next one comes by a tap, or by itself.</summary>
public class SerifWindow : SceneComponent
{
    /// <summary>Seconds after a line in which taps are ignored.</summary>
    const float TapGuard = 1f;

    [SceneField] Home.TalkUI mTalkUI = null!;
    [SceneField] UIButtonEvent m_TalkWindow = null!;
    [SceneField] TalkUIInfo mTalkUIInfo = new();

    List<CharacterTalksMst> m_Talks = [];
    int mTalkIndex = -1;
    bool m_AutoRefresh;

    /// <summary>Since the last line was complete.</summary>
    float m_rest;

    public void InitSerif(uint charaId)
    {
        m_Talks = [.. CharacterTalksMstTable.Instance.Where(line => line.CharaId == charaId)];
        ChangeTalk();
    }

    /// <summary>Never the same line twice in a row, unless there is no other.</summary>
    public void ChangeTalk()
    {
        if (m_Talks.Count == 0) return;

        mTalkIndex = m_Talks.Count == 1
            ? 0
            : RandomUtils.Random([.. Enumerable.Range(0, m_Talks.Count).Where(index => index != mTalkIndex)]);
        m_rest = 0f;
        mTalkUI.Talk(m_Talks[mTalkIndex].Talk, "", isOverrideVoice: true, null);
    }

    public void SetAutoRefresh(bool isAuto) => m_AutoRefresh = isAuto;

    public void Clear() => mTalkUI.Clear();

    public void Show() => Node.SetActive(true);

    public void Hide() => Node.SetActive(false);

    protected override void OnWake() => m_TalkWindow.OnClick(() =>
    {
        if (m_rest >= TapGuard) ChangeTalk();
    });

    protected override void OnUpdate()
    {
        if (mTalkUI.IsComplete) m_rest += Clock.Delta;
        if (m_AutoRefresh && m_rest >= mTalkUIInfo.NextTalkLatency) ChangeTalk();
    }
}
