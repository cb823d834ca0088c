/*
 * Rotates the wishes handed to Init through a queue whose head is the one on show. OnUpdate adds
 * up frame time and moves the head to the back once its turn or its time is over; UpdateData then
 * drops heads without time left, restarts the turn and redraws face and countdown, or hides the
 * node when the queue is empty.
 */
namespace Velda;

/// <summary>
/// The face of a slayer who wishes for something here, and the time that is left. Several take turns; without any it hides.
/// </summary>
public class ScroungeIcon : SceneComponent
{
    [SceneField] UIButtonEvent mIconButton = null!;
    [SceneField] SpriteWidget mIconImage = null!;
    [SceneField] WishCountdown mLastTime = null!;

    Queue<CharaRequestDataWithMst> m_DataQueue = [];
    float m_SwitchTime;
    float m_SwitchTimeCounter;

    public Action? OnClick { get; set; }

    public int RequestCount => m_DataQueue.Count;

    public void Init(IEnumerable<CharaRequestDataWithMst> datas)
    {
        m_DataQueue = new(Wishes.ByUrgency(datas));
        m_SwitchTime = ConfigKey.CHARA_REQUEST_CHANGE_ICON_TIME.ToFloatOrDefault(0f);
        UpdateData();
    }

    protected override void OnWake() => mIconButton.OnClick(() => OnClick.Call());

    protected override void OnUpdate()
    {
        if (!m_DataQueue.TryPeek(out var shown)) return;
        m_SwitchTimeCounter += Clock.Delta;
        var isOthersTurn = m_DataQueue.Count > 1 && m_SwitchTimeCounter >= m_SwitchTime;
        if (!isOthersTurn && shown.GetAtLastTimeSec() > 0) return;
        // An expired wish goes to the back too. If it is alone, it is the head again and
        // UpdateData removes it; otherwise it still counts in RequestCount until it reaches the
        // front.
        m_DataQueue.Enqueue(m_DataQueue.Dequeue());
        UpdateData();
    }

    void UpdateData()
    {
        while (m_DataQueue.TryPeek(out var head) && head.GetAtLastTimeSec() == 0) m_DataQueue.Dequeue();
        m_SwitchTimeCounter = 0f;
        Node.SetActive(m_DataQueue.TryPeek(out var shown));
        mLastTime.Wish = shown;
        if (shown != null) mIconImage.SetAtlasSprite(shown.IconAtlasName, shown.IconSpriteName, snap: false, null);
    }
}
