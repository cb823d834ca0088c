/*
 * Shows a small sliding notice for each newly cleared challenge whose group is not yet complete.
 * The first class creates and fills all notices up front and queues them; each notice then runs
 * its own course through Begin, a wait or a tap, and End. End reports completion as the notice
 * starts to leave, so the next one slides in while the last sinks away.
 */
namespace Velda;

/// <summary>Tells of each challenge that the race has cleared, one after another. A whole group has a production of its own.</summary>
public class QuestResultChallengeClearNotice : SceneComponent
{
    [SceneField] QuestResultChallengeClearNoticeItem m_Item = null!;
    [SceneField] float m_NoticeDuration = 5f;

    /// <param name="onComplete">Called when the last notice begins to leave.</param>
    public void Begin(Action onComplete)
    {
        var tasks = new SingleTask();
        // A challenge counts if it is cleared and unread and its group is still open. One cleared
        // challenge in a group whose flag is 1 gives no notice here, because
        // QuestResultEffectChallengeClear handles such groups.
        var cleared = QuestResultSceneData.Instance.CharaChallengeUpdateList.Where(static group => group.is_clear_flag == 0)
            .SelectMany(static group => group.chara_challenge_data)
            .Where(static challenge => challenge is { is_clear_flag: not 0, is_read_flag: 0 });
        foreach (var challenge in cleared)
        {
            var notice = SceneNodeUtils.InstantiateWithoutCloneFitParent<QuestResultChallengeClearNoticeItem>(m_Item.Node, Transform)!;
            notice.Setup(challenge);
            tasks.Add(ended => notice.Begin(m_NoticeDuration, ended));
        }
        tasks.Play(onComplete);
    }
}

/// <summary>One notice: it slides in, stays for a while or until it is tapped, and sinks away.</summary>
public class QuestResultChallengeClearNoticeItem : SceneComponent
{
    /// <summary>
    /// Offsets from the resting place at zero: a notice enters from 768 to the right and leaves to
    /// 66 below.
    /// </summary>
    static readonly Vector3 s_outside = new(768f, 0f, 0f), s_below = new(0f, -66f, 0f);

    [SceneField] SpriteWidget m_MiniIcon = null!;
    [SceneField] Label m_Message = null!;
    [SceneField] PositionTween m_TweenPosition = null!;
    [SceneField] AlphaTween m_TweenAlpha = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    /// <summary>
    /// Held only from Begin until the first End, and so also marks whether the notice is still
    /// running.
    /// </summary>
    Action? m_OnNoticeComplete;

    /// <summary>
    /// If the character or the challenge is not found, the icon or the text stays as it is in the
    /// template.
    /// </summary>
    public void Setup(CharaChallengeData data)
    {
        Node.Name = $"Challenge_{data.chara_id}_{data.challenge_id}";
        if (MngCharaData.FindAtCharaId(data.chara_id) is { } chara)
            m_MiniIcon.SetAtlasSprite(chara.RaceSubImageIconAtlasName, chara.RaceSubImageIconSpriteName, snap: false, null);
        if (CharaChallengeMstTable.FindRow(data.challenge_id) is { } row)
            m_Message.SetText(SystemTextKey.QuestResult_ChallengeClearNotice, row.Title);
        m_Button.OnClick(End);
    }

    public void Begin(float noticeDuration, Action onNoticeComplete)
    {
        m_OnNoticeComplete = onNoticeComplete;
        Node.SetActive(true);
        // Taps are shut out until the notice has arrived, since End uses the same tween and would
        // cut the slide short.
        m_Button.SetEnableCollider(false);
        Slide(s_outside, Vector3.Zero, () =>
        {
            m_Button.SetEnableCollider(true);
            // A tap does not cancel this wait. The late call to End then finds no callback and
            // does nothing.
            RoutineUtils.CallWaitForSeconds(this, noticeDuration, End);
        });
    }

    public void End()
    {
        if (m_OnNoticeComplete is not { } completed) return;
        // Cleared before anything else happens, so that tap and timer together report the end only
        // once.
        m_OnNoticeComplete = null;
        m_Button.SetEnableCollider(false);
        m_TweenAlpha.PlayForward();
        Slide(Vector3.Zero, s_below, () => Node.SetActive(false));
        completed();
    }

    /// <summary>
    /// Both movements share one tween, so a new slide takes the place of the old. Range and
    /// callback must be set before the restart.
    /// </summary>
    void Slide(Vector3 from, Vector3 to, Action onArrived)
    {
        (m_TweenPosition.From, m_TweenPosition.To) = (from, to);
        m_TweenPosition.Finished.Set(onArrived);
        m_TweenPosition.Restart();
    }
}
