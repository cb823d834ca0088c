namespace Velda;

/// <summary>One step of a <see cref="SingleTask"/>: a body that calls the end callback it is given, once, when it is done.</summary>
public class Task(string name, string detail, Action<Action> body)
{
    static readonly Action<Action> s_done = static _ => { };

    Action<Action>? m_exec = body;

    public Task(Action<Action> body) : this("", "", body) { }

    /// <summary>Several bodies run in the order of adding, with the same end callback.</summary>
    public event Action<Action>? mExec { add => m_exec += value; remove => m_exec -= value; }

    public string Name { get; } = name;
    public string Detail { get; } = detail;
    public bool IsExec { get; set; }

    /// <summary>A disabled step ends at once without running.</summary>
    public bool IsDisable { get; set; }

    public void Disable() => IsDisable = true;

    public void AddExec(Action body) => mExec += _ => body();

    public void Exec(Action ended)
    {
        if (IsDisable)
        {
            ended();
            return;
        }
        if (IsExec) return;
        IsExec = true;
        m_exec?.Invoke(ended);
        // Lists live long: a finished step must not keep alive what its body refers to.
        m_exec = s_done;
    }
}
