/*
 * Finds the visible MenuTween rows of a scroll view and plays them with growing delays. Show and
 * Hide wait for their delay and then call Play, which gives each row its resting position before
 * starting it. WaitToShow dims only the panel, and Play brings it back a frame later.
 */
namespace Velda;

/// <summary>Stands for a whole list in a menu: its rows come and go one after another.</summary>
public class MenuTweenScrollView : MenuTweenBehaviour
{
    [SceneField] ScrollView? m_ScrollView;
    [SceneField] Panel? m_ScrollPanel;

    protected override void OnWake() => Initialize();

    public override void WaitToShow()
    {
        Initialize();
        if (m_ScrollPanel != null) m_ScrollPanel.Alpha = float.Epsilon;
    }

    public override void Show(float duration, float delayTime, bool forwards, Action? onComplete) =>
        PlayAfter(delayTime, shows: true, forwards, onComplete);

    /// <summary>
    /// With a duration of 0 the rows ignore their growing delays and stand in place at once.
    /// </summary>
    public override void ShowImmediately() => Play(shows: true, 0f, forwards: true, null);

    public override void SkipShow()
    {
        foreach (var row in GetMenuTweens()) row.SkipShow();
    }

    public override void Hide(float duration, float delayTime, bool forwards, Action? onComplete) =>
        PlayAfter(delayTime, shows: false, forwards, onComplete);

    public override void SkipHide() => SkipShow();

    public void Initialize()
    {
        if (m_ScrollView == null) m_ScrollView = GetComponent<ScrollView>();
        if (m_ScrollPanel == null) m_ScrollPanel = GetComponent<Panel>();
    }

    public void Play(bool shows, float duration, bool forwards, Action? onComplete)
    {
        Initialize();
        // A frame later the rows stand where they begin: none flashes up in its final place.
        RoutineUtils.CallWaitForOneFrame(() =>
        {
            if (m_ScrollPanel != null) m_ScrollPanel.Alpha = 1f;
        });
        MultiTask.Play(GetMenuTweens().Select((row, index) => (Action<Action>)(ended => PlayRow(row, index, ended))), onComplete);

        void PlayRow(MenuTween row, int index, Action ended)
        {
            var position = row.Transform.LocalPosition;
            // A row may be caught in mid-slide, so only its place along the list is trusted. In a
            // vertical list, a row at (-384, 250) gets (0, 250) as its origin.
            row.SetOriginPosition(IsHorizontal ? position with { Y = 0f } : position with { X = 0f });
            row.Play(duration, MenuTweenSettings.Instance.ItemTweenInterval * index, shows, forwards, ended);
        }
    }

    /// <summary>The rows that can be seen: the topmost first, in a list that moves sideways the rightmost.</summary>
    public MenuTween[] GetMenuTweens()
    {
        if (m_ScrollView == null) return [];
        // Rows faded out by MenuTween keep an alpha just above 0 and so pass this test. The array
        // fixes the order before any row moves: heights of 250, 150 and 50 get the indices 0, 1
        // and 2.
        return m_ScrollView.Node.GetComponentsInChildren<MenuTween>().Where(static row => row.IsRunning && row.Alpha > 0f)
            .OrderByDescending(row => IsHorizontal ? row.Transform.LocalPosition.X : row.Transform.LocalPosition.Y).ToArray();
    }

    bool IsHorizontal => m_ScrollView is { Movement: ScrollMovement.Horizontal };

    void PlayAfter(float delayTime, bool shows, bool forwards, Action? onComplete) =>
        RoutineUtils.CallWaitForSeconds(delayTime, () => Play(shows, MenuTweenSettings.Instance.ItemDuration, forwards, onComplete));
}
