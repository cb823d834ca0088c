/*
 * Lists the events that may be displayed, and lets each row load its picture and count down its
 * own time. Show activates the node, fills the list through UpdateList and starts the animation
 * when that is done; UpdateList can also be called alone while the menu is open. NotifySelectEvent
 * must be set before the rows are made, since each row is given the callback as it stands at that
 * moment.
 */
namespace Velda;

/// <summary>The list of the events that are on show and have races.</summary>
public class StageSelectEventMenu : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/Event/EventMenu.blueprint";

    public class Scroll : MultilineScrollUI<StageSelectEventMenuItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] SceneNode m_NoEventText = null!;
    [SceneField] MenuTweenManager m_MenuTweenManager = null!;

    List<EventDataWithMst> m_DataList = [];

    public Action<EventDataWithMst> NotifySelectEvent { get; set; } = null!;

    public void Show(bool isForward, Action? onComplete)
    {
        Node.SetActive(true);
        m_MenuTweenManager.WaitToShow();
        UpdateList(() => m_MenuTweenManager.Show(isForward, onComplete));
    }

    public void Hide(bool isForward, Action onComplete) => m_MenuTweenManager.Hide(isForward, () =>
    {
        // The node is switched off only after the animation, which would otherwise not be seen.
        Node.SetActive(false);
        onComplete();
    });

    public void UpdateList(Action? onComplete)
    {
        // Copied into a list, so the indices of the rows keep their events until the next update.
        // Events of equal priority stay in the order in which they came.
        m_DataList = [.. from held in MngEventData.EventRaceDatas where held.IsDispOpen orderby held.SortPriority descending select held];
        m_NoEventText.SetActive(m_DataList.Count == 0);
        m_Scroll.ClearAndCreate(m_DataList.Count, onComplete);
    }

    protected override void OnWake() => m_Scroll.mInitializedItem = data => data.mValue.Setup(m_DataList[data.mIndex], NotifySelectEvent);
}

/// <summary>An event in the list, and how long it still runs.</summary>
public class StageSelectEventMenuItem : ScrollItemBehaviour
{
    [SceneField] Label m_EventName = null!;
    [SceneField] PictureWidget m_EventImage = null!;
    [SceneField] Label m_RemainingTimeValue = null!;
    [SceneField] SceneNode m_RemainingTimeLabel = null!;
    [SceneField] SceneNode m_NoticeIcon = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    EventDataWithMst? m_Data;
    Action<EventDataWithMst>? m_NotifyClick;
    IDisposable? m_Loading;
    /// <summary>
    /// Once set, the row stops counting until Setup gives it an event again.
    /// </summary>
    bool m_IsExpired;
    float m_SinceUpdate;

    public void Setup(EventDataWithMst data, Action<EventDataWithMst> onClick)
    {
        (m_Data, m_NotifyClick) = (data, onClick);
        m_EventName.SetText(data.EventName);
        m_NoticeIcon.SetActive(MngEventData.CanReceiveReward(data.EventId));
        UpdateTime(data);
        // The picture stays hidden until the new one has arrived, so a row that is used again does
        // not show the former event's. The former load is disposed for the same reason: it must
        // not deliver its texture late.
        m_EventImage.SetActive(false);
        m_Loading?.Dispose();
        m_Loading = TextureLoader.LoadTexture(TextureLoader.PATH_EVENT_RACE_LIST, data.RaceListTextureName, texture =>
        {
            m_EventImage.Texture = texture;
            m_EventImage.SetActive(true);
        });
    }

    /// <summary>
    /// Bound once, with the event looked up at the tap. Binding in Setup instead would risk adding
    /// a handler with each use of the row.
    /// </summary>
    protected override void OnWake() => m_Button.OnClick(() => m_NotifyClick?.Invoke(m_Data!));

    protected override void OnUpdate()
    {
        // Adds up the time between updates and renews the text about once a second: at 0.02
        // seconds each, after some 50 updates.
        if (m_Data != null && !m_IsExpired && (m_SinceUpdate += Clock.Delta) >= 1f) UpdateTime(m_Data);
    }

    protected override void OnDestroyed() => m_Loading?.Dispose();

    void UpdateTime(EventDataWithMst data)
    {
        (m_IsExpired, m_SinceUpdate) = (data.IsEnd, 0f);
        m_RemainingTimeLabel.SetActive(!m_IsExpired);
        m_RemainingTimeValue.SetText(m_IsExpired ? SystemTextKey.EventEnd_0001.ToText() : VeldaUtils.ToRemainingText(data.EndTime));
    }
}
