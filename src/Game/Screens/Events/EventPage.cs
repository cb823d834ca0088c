namespace Velda;

/// <summary>A menu that stands in place of an event's top until its back button is pressed. No button reacts while it moves.</summary>
public abstract class EventPage : CachableSceneComponent
{
    [SceneField] BackButton mBackButton = null!;
    [SceneField] MenuTweenManager mMenuTween = null!;

    Action? mOnBack;

    /// <summary>The lights of rare rewards would not move along: they are out while the page comes and goes.</summary>
    public bool IsEffectActive { get; private set; }

    protected override void OnWake() => mBackButton.OnClick(() => Hide(mOnBack));

    /// <param name="fill">Runs while the page is there, but unseen.</param>
    protected void Show(Action<Action> fill, Action? onBack)
    {
        mOnBack = onBack;
        Node.SetActive(true);
        SetActiveEffect(false);
        mMenuTween.WaitToShow();
        mBackButton.Enable = false;
        fill(() =>
        {
            mBackButton.Enable = true;
            mMenuTween.ShowUndisturbed(() => SetActiveEffect(true));
        });
    }

    /// <summary>As it was left.</summary>
    protected void ShowAgain() => Show(static ended => ended(), mOnBack);

    protected void Hide(Action? onComplete)
    {
        SetActiveEffect(false);
        mMenuTween.HideUndisturbed(() =>
        {
            Node.SetActive(false);
            onComplete.Call();
        });
    }

    void SetActiveEffect(bool isActive)
    {
        IsEffectActive = isActive;
        foreach (var slot in Node.GetComponentsInChildren<EventRewardSlot>()) slot.UpdateEffect();
    }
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
