namespace Velda;

/// <summary>A page of the result. It plays in phases; a tap anywhere, or the back key, hurries the one that runs.</summary>
public abstract class QuestResultSubScene : SceneComponent
{
    /// <summary>Shows or hides the hint that a tap goes on.</summary>
    public Action<bool>? RequestDisplayTapHint;

    [SceneField] BackButton m_BtnSkip = null!;
    [SceneField] MenuTweenManager m_MenuTweenManager = null!;

    /// <summary>Seconds after a phase, so that a late tap doesn't land in the next.</summary>
    [SceneField] float m_SkipBlockTime = 0.1f;

    Action? m_SkipRequest;

    protected static QuestResultSceneData Data => QuestResultSceneData.Instance;

    protected MenuTweenManager Tweens => m_MenuTweenManager;

    /// <summary>The player has tapped in this phase: what is left of it ends at once.</summary>
    protected bool IsHurried { get; private set; }

    protected override void OnWake()
    {
        m_BtnSkip.SetTutorialEnable(true);
        m_BtnSkip.OnClick(() =>
        {
            var request = m_SkipRequest;
            m_SkipRequest = null;
            request.Call();
        });
    }

    /// <summary>Says how a tap ends what runs now.</summary>
    protected void OnSkip(Action skip) => m_SkipRequest = () =>
    {
        IsHurried = true;
        skip();
    };

    protected void EndPhase(Action onCompleted)
    {
        (m_SkipRequest, IsHurried) = (null, false);
        RoutineUtils.CallWaitForSeconds(this, m_SkipBlockTime, onCompleted);
    }

    protected void WaitForTap(Action onTapped)
    {
        RequestDisplayTapHint.Call(true);
        m_SkipRequest = () =>
        {
            RequestDisplayTapHint.Call(false);
            onTapped();
        };
    }

    /// <summary>Leaves a moment to see what has just happened, unless the player taps.</summary>
    protected void Linger(float seconds, Action onCompleted)
    {
        var end = Clock.Now + seconds;
        OnSkip(static () => { });
        RoutineUtils.CallWaitForCondition(this, () => IsHurried || Clock.Now >= end, onCompleted);
    }

    protected void ShowSet(int set, Action onShown)
    {
        OnSkip(() => Tweens.SkipShow(set));
        Tweens.Show(set, forwards: true, onShown);
    }

    protected void Charge(QuestResultUIExp gauge, Action onCharged)
    {
        OnSkip(gauge.SkipChargeExp);
        gauge.LaunchChargeExp(IsHurried ? SoundDataKey.NONE : SoundDataKey.SE0603, onCharged);
        if (IsHurried) gauge.SkipChargeExp();
    }

    /// <summary>A whole phase: a panel comes, and its number rolls up.</summary>
    protected void RunNumber(int set, UINumberRoller roller, uint value, Action onCompleted) => new SingleTask
    {
        ended => ShowSet(set, ended),
        ended =>
        {
            SoundDataKey.SE0119.Play();
            OnSkip(roller.SkipProduction);
            roller.NotifyProductionComplete = ended;
            roller.Change(value);
            if (IsHurried) roller.SkipProduction();
        },
        EndPhase,
    }.Play(onCompleted);
}
