namespace Workshop;

/// <summary>
/// A step of the workshop. One of each kind lies in the scene as a template: its opener sets it up, and the stack takes a copy.
/// </summary>
public abstract class WorkshopProc : SceneComponent
{
    public abstract Proc.ID ID { get; }

    public WorkshopProcManager ProcManager { get; set; } = null!;

    protected static WorkshopSetting Setting => WorkshopSetting.Instance;

    /// <summary>What this copy was made of.</summary>
    protected WorkshopProc Template { get; private set; } = null!;

    /// <summary>False for a step that brings its own way back, or has none.</summary>
    protected virtual bool ReturnButton => true;

    /// <summary>None keeps the title of the step before.</summary>
    protected virtual PageTitleKey? Title => null;

    public void Clone(Action<WorkshopProc> onComplete) => Prepare(() =>
    {
        var copy = Instantiate(this, Transform.Parent);
        copy.Node.SetActive(false);
        copy.Template = this;
        copy.TakeOver(this);
        onComplete(copy);
    });

    /// <param name="isForward">The step is new; else the one above it has gone.</param>
    /// <param name="onComplete">Nothing can be touched until then.</param>
    public void Launch(bool isForward, Action onComplete)
    {
        ProcManager.ActivateReturnButton(ReturnButton);
        if (Title is { } title) HeaderFooterManager.Instance.SetPageTitle(title);
        Node.SetActive(true);
        Show(isForward, onComplete);
    }

    /// <param name="isForward">Another step covers this one; else it is left.</param>
    public void Terminate(bool isForward, Action onComplete) => Hide(isForward, () =>
    {
        Node.SetActive(false);
        onComplete();
    });

    /// <summary>The template gets what all its copies share.</summary>
    protected virtual void Prepare(Action ended) => ended();

    /// <summary>The copy takes what the opener has set up.</summary>
    protected virtual void TakeOver(WorkshopProc template) { }

    protected abstract void Show(bool isForward, Action onComplete);

    protected abstract void Hide(bool isForward, Action onComplete);

    protected void Open(WorkshopProc template) => ProcManager.SwitchForward(template);

    protected void GoBack() => ProcManager.SwitchBackward();
}

/// <summary>A step with a menu, which is loaded once in a visit. All copies share it, so each binds it anew when it shows it.</summary>
public abstract class WorkshopProc<TMenu>(string menuBlueprintPath) : WorkshopProc where TMenu : Component
{
    readonly OnDemand<TMenu> m_menu = new(menuBlueprintPath);

    protected TMenu Menu => ((WorkshopProc<TMenu>)Template).m_menu.Value!;

    protected override void Prepare(Action ended) => m_menu.Get(Transform.Parent!, _ => ended());
}

/// <summary>A step whose menu is one of the workshop's own.</summary>
public abstract class WorkshopMenuProc<TMenu>(string menuBlueprintPath) : WorkshopProc<TMenu>(menuBlueprintPath) where TMenu : WorkshopMenu
{
    protected override void Hide(bool isForward, Action onComplete) => Menu.Hide(isForward, onComplete);
}
