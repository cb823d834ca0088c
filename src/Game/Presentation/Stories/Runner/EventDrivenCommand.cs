namespace Velda;

/// <summary>
/// Base of the commands of stories and of the staff roll: a line keeps its script waiting until it calls <see cref="End"/>.
/// </summary>
public abstract class EventDrivenCommand(CommandArugments args) : CommandBase
{
    bool m_isDisposed;

    protected event Action? mOnUpdate;

    /// <summary>The line has ended, or was skipped.</summary>
    protected event Action? mOnDispose;

    public override bool IsEnd { get; protected set; }
    public override bool IsMultiple { get; set; }

    /// <summary>Field 0 is the command's name.</summary>
    protected CommandArugments Args { get; } = args;
    protected CommandTimer? Timer { get; private set; }

    protected void End() => IsEnd = true;

    protected void ConstructTimer(float duration, Action onEnded) => Timer = new CommandTimer(duration, onEnded);

    /// <summary>Shows every share of a way from 0 to exactly 1, and then ends the line or goes on.</summary>
    protected void Over(float seconds, Action<float> show, Action? then = null)
    {
        void Step() => show(Timer!.Amount);
        show(0f);
        mOnUpdate += Step;
        ConstructTimer(seconds, () =>
        {
            mOnUpdate -= Step;
            show(1f);
            (then ?? End)();
        });
    }

    /// <summary>
    /// Swings between -1 and 1 for as many whole periods as fit the time, and comes to rest at 0, also when it is skipped.
    /// </summary>
    protected void Shake(float seconds, float period, Action<float> swing)
    {
        mOnUpdate += () => swing(CommandUtils.CalculateVibrationFactor(period, Timer!.ElapsedTime));
        mOnDispose += () => swing(0f);
        ConstructTimer(CommandUtils.WholePeriods(seconds, period), End);
    }

    /// <summary>For what comes after a load: a line that was skipped meanwhile does nothing more.</summary>
    protected Action Then(Action next) => () =>
    {
        if (!m_isDisposed) next();
    };

    protected string Text(int field, string otherwise = "") => IsGiven(field) ? Args.ToStr(field) : otherwise;

    protected float Number(int field, float otherwise) => IsGiven(field) ? Args.ToFloat(field) : otherwise;

    protected float Number(int field) => Args.ToFloat(field);

    protected bool IsGiven(int field) => field < Args.Count && !Args.IsNull(field);

    protected sealed override void DoUpdate()
    {
        mOnUpdate?.Invoke();
        Timer?.Update();
    }

    protected sealed override void DoDispose()
    {
        (m_isDisposed, Timer) = (true, null);
        mOnDispose?.Invoke();
    }
}
