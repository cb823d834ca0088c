namespace Workshop;

/// <summary>A step that gives the whole screen to a production, and goes back when that has ended.</summary>
public abstract class WorkshopResultProc : WorkshopProc
{
    protected override bool ReturnButton => false;

    protected abstract void Begin(Action onStart, Action onComplete);

    protected virtual void Leave() => GoBack();

    protected override void Show(bool isForward, Action onComplete)
    {
        // A production with nothing to show ends without having started.
        var launched = MultiTask.Once(onComplete);
        Begin(() =>
        {
            HeaderFooterManager.Instance.SetActive(false);
            launched();
        }, launched + Leave);
    }

    protected override void Hide(bool isForward, Action onComplete)
    {
        HeaderFooterManager.Instance.SetActive(true);
        onComplete();
    }
}

/// <summary>Shows the piece that has just been made.</summary>
public class WorkshopMakeResultProc : WorkshopResultProc
{
    public override Proc.ID ID => Proc.ID.EquipMake_Result;

    protected override void Begin(Action onStart, Action onComplete) => EquipMake.Begin(MngEquipData.EquipMaked, onStart, onComplete);

    protected override void Leave()
    {
        Setting.CompleteTutorialMake(Setting.IsTutorial);
        ProcManager.SwitchBackwardLatest(Setting.IsTutorial ? Proc.ID.EquipMake_Select : Proc.ID.EquipMake_Detail);
    }
}

/// <summary>Shows how a piece has grown.</summary>
public class WorkshopEnhanceResultProc : WorkshopResultProc
{
    EquipEnhance.Outcome m_outcome = null!;

    public override Proc.ID ID => Proc.ID.EquipEnhance_Result;

    public void Setup(EquipEnhance.Outcome outcome) => m_outcome = outcome;

    protected override void TakeOver(WorkshopProc template) => Setup(((WorkshopEnhanceResultProc)template).m_outcome);

    protected override void Begin(Action onStart, Action onComplete) => EquipEnhance.Begin(m_outcome, onStart, onComplete);
}
