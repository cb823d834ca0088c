namespace DvkLibrary;

/// <summary>A running line of an event script.</summary>
public interface ICommand
{
    bool IsEnd { get; }

    /// <summary>Lets the script go on to the next line while this one runs. The runner sets it, and clears it once it went on.</summary>
    bool IsMultiple { get; set; }

    void Start();
    void Update();
    void Dispose();
}

/// <summary>
/// Base of the commands of event scripts. One that overrides nothing ends at once; one that can run beside others
/// keeps <see cref="IsMultiple"/>.
/// </summary>
public abstract class CommandBase : ICommand, IDisposable
{
    public virtual bool IsEnd
    {
        get => true;
        protected set { }
    }

    public virtual bool IsMultiple
    {
        get => false;
        set { }
    }

    public virtual void Start() => DoStart();

    protected virtual void DoStart() { }

    public virtual void Update() => DoUpdate();

    protected virtual void DoUpdate() { }

    public virtual void Dispose() => DoDispose();

    protected virtual void DoDispose() { }
}
