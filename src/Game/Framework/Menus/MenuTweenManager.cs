/*
 * Plays a set of menu parts and calls back once when they have ended. The public methods pick a
 * set by index, 0 if none is given, and Show and Hide pass through Play, which hands each part its
 * duration and delay. GetMenuTweenSet supplies the parts, from the list or by a search below the
 * node. Being a MenuTweenBehaviour itself, a manager can be a part of another one, which then sees
 * it as a single element.
 */
namespace Velda;

/// <summary>Shows and hides the parts of a menu together, all at once or one after another.</summary>
public class MenuTweenManager : MenuTweenBehaviour
{
    /// <summary>Parts that move together.</summary>
    public class MenuTweenSet(IEnumerable<MenuTweenBehaviour> elements, bool tweensInterval)
    {
        public MenuTweenSet() : this([], false) { }
        public MenuTweenSet(bool tweensInterval) : this([], tweensInterval) { }

        /// <summary>
        /// A list of its own, filled from the given elements, so adding to it leaves the caller's
        /// collection as it was.
        /// </summary>
        [SceneField] public List<MenuTweenBehaviour> List { get; private set; } = [.. elements];

        /// <summary>Whether they start one after another.</summary>
        [SceneField] public bool m_TweensInterval = tweensInterval;
    }

    [SceneField("menuTweenSets")] public List<MenuTweenSet> MenuTweenSetList { get; private set; } = [];

    /// <summary>Without sets, all parts below move; this says whether one after another.</summary>
    [SceneField] bool m_DefaultSetTweensInterval;

    Action? m_OnTweenComplete;

    protected override void OnDestroyed()
    {
        m_OnTweenComplete = null;
        MenuTweenSetList.Clear();
    }

    public override void WaitToShow() => WaitToShow(0);

    public void WaitToShow(int setIndex) => GetMenuTweenSet(setIndex).List.ForEach(static element => element.WaitToShow());

    public void Show(Action? onComplete) => Show(0, forwards: true, onComplete);

    public void Show(bool forwards, Action? onComplete) => Show(0, forwards, onComplete);

    public void Show(int setIndex, bool forwards, Action? onComplete) =>
        Play(setIndex, onComplete, (element, duration, delay, ended) => element.Show(duration, delay, forwards, ended));

    /// <summary>As a part of a larger group it keeps its own pace.</summary>
    public override void Show(float duration, float delayTime, bool forwards, Action? onComplete) =>
        RoutineUtils.CallWaitForSeconds(delayTime, () => Show(forwards, onComplete));

    public override void ShowImmediately() => ShowImmediately(0);

    public void ShowImmediately(int setIndex) => GetMenuTweenSet(setIndex).List.ForEach(static element => element.ShowImmediately());

    public override void SkipShow() => SkipShow(0);

    public void SkipShow(int setIndex) => GetMenuTweenSet(setIndex).List.ForEach(static element => element.SkipShow());

    public void Hide(Action? onComplete) => Hide(0, forwards: false, onComplete);

    public void Hide(bool forwards, Action? onComplete) => Hide(0, forwards, onComplete);

    public void Hide(int setIndex, bool forwards, Action? onComplete) =>
        Play(setIndex, onComplete, (element, duration, delay, ended) => element.Hide(duration, delay, forwards, ended));

    /// <summary>
    /// The duration is dropped, as in Show: only delay and direction come from the larger group,
    /// and set 0 then plays with the times from the settings.
    /// </summary>
    public override void Hide(float duration, float delayTime, bool forwards, Action? onComplete) =>
        RoutineUtils.CallWaitForSeconds(delayTime, () => Hide(forwards, onComplete));

    public override void SkipHide() => SkipHide(0);

    public void SkipHide(int setIndex) => GetMenuTweenSet(setIndex).List.ForEach(static element => element.SkipHide());

    /// <summary>No button reacts while the menu comes.</summary>
    public void ShowUndisturbed(Action? onComplete) => PlayUndisturbed(Show, onComplete);

    /// <summary>No button reacts while the menu goes.</summary>
    public void HideUndisturbed(Action? onComplete) => PlayUndisturbed(Hide, onComplete);

    static void PlayUndisturbed(Action<Action?> play, Action? onComplete)
    {
        UIButtonEvent.AlwaysInputEnable = false;
        play(() =>
        {
            // Buttons come back before the caller is told. The other way round, a callback that
            // starts another undisturbed motion would have its lock lifted at once.
            UIButtonEvent.AlwaysInputEnable = true;
            onComplete.Call();
        });
    }

    /// <summary>A set of the list; when there is none, what is below the manager now.</summary>
    public MenuTweenSet GetMenuTweenSet(int setIndex)
    {
        // An index outside the list, even a negative one, is no error: it leads to the search
        // below. With an empty list, Show(3, ...) therefore moves the same parts as Show(0, ...).
        if (MenuTweenSetList.ElementAtOrDefault(setIndex) is { } known) return known;
        // The result is not kept in MenuTweenSetList, so each call searches anew and finds parts
        // that were added or removed in the meantime.
        var found = new MenuTweenSet(m_DefaultSetTweensInterval);
        AddChildMenuTweenBehaviours(Transform, found.List);
        return found;
    }

    /// <summary>Level by level; what is below a part belongs to that part.</summary>
    public static void AddChildMenuTweenBehaviours(Transform? rootTransform, List<MenuTweenBehaviour>? outputList)
    {
        if (rootTransform == null || outputList is null) return;
        // Begins with the children, as the root may bear a manager, which would otherwise find
        // itself.
        var waiting = new Queue<Transform>(rootTransform.Children);
        while (waiting.TryDequeue(out var at))
        {
            // The order found here sets the order of the delays: a part directly below the root
            // starts before one nested deeper, wherever their branches stand.
            if (at.GetComponent<MenuTweenBehaviour>() is { } element) outputList.Add(element);
            else foreach (var child in at.Children) waiting.Enqueue(child);
        }
    }

    void Play(int setIndex, Action? onComplete, Action<MenuTweenBehaviour, float, float, Action> play)
    {
        // One callback for the whole manager, not one for each set: a Play begun before the last
        // has ended replaces it.
        m_OnTweenComplete = onComplete;
        var set = GetMenuTweenSet(setIndex);
        var settings = MenuTweenSettings.Instance;
        // With the default settings, the third part of a set with intervals waits 2 * 0.05 = 0.1
        // seconds and ends at 0.3. Without intervals all start together and take 0.333333.
        var (duration, interval) = set.m_TweensInterval ? (settings.ItemDuration, settings.ItemTweenInterval) : (settings.Duration, 0f);
        // The copy keeps the walk intact if starting a part changes the list of the set.
        MultiTask.Play(set.List.ToArray()
            .Select((element, index) => (Action<Action>)(ended => play(element, duration, interval * index, ended))), Complete);
    }

    void Complete()
    {
        // Emptied first, so that a callback which plays the next motion can leave its own callback
        // in the field.
        var due = m_OnTweenComplete;
        m_OnTweenComplete = null;
        due.Call();
    }
}
