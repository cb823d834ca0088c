namespace Velda;

/// <summary>A menu that stands in place of an event's top until its back button is pressed. No button reacts while it moves.</summary>
public abstract class EventPage : CachableSceneComponent
{
    [SceneField] BackButton mBackButton = null!;
    [SceneField] MenuTweenManager mMenuTween = null!;

    Action? mOnBack;

    protected override void OnWake() => mBackButton.OnClick(() => Hide(mOnBack));

    /// <param name="fill">Runs while the page is there, but unseen.</param>
    protected void Show(Action<Action> fill, Action? onBack)
    {
        mOnBack = onBack;
        Node.SetActive(true);
        mMenuTween.WaitToShow();
        mBackButton.Enable = false;
        fill(() =>
        {
            mBackButton.Enable = true;
            mMenuTween.ShowUndisturbed(null);
        });
    }

    /// <summary>As it was left.</summary>
    protected void ShowAgain() => Show(static ended => ended(), mOnBack);

    protected void Hide(Action? onComplete) => mMenuTween.HideUndisturbed(() =>
    {
        Node.SetActive(false);
        onComplete.Call();
    });
}

/// <summary>A row of tabs, of which one is chosen.</summary>
public class EventTabs : SceneComponent
{
    public int Index { get; private set; }
    public Action? OnChanged { get; set; }

    public UITabButton[] Tabs => field ??= [.. Node.GetComponentsInChildren<UITabButton>(includeInactive: true)];

    public void Choose(int index)
    {
        Index = index;
        foreach (var (at, tab) in Tabs.Index()) tab.SetTab(at == index);
    }

    protected override void OnWake()
    {
        foreach (var (index, tab) in Tabs.Index())
            tab.OnClickEvent(() =>
            {
                Choose(index);
                OnChanged.Call();
            });
        Choose(Index);
    }
}
