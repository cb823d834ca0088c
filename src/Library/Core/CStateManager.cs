namespace DvkLibrary;

/// <summary>One state of an owner's state machine.</summary>
public interface IState<T>
{
    void begin(T that);
    void update(T that);
    void end(T that);
}

/// <summary>Holds the current state of an owner and runs its steps.</summary>
public class CFSM<T>(T arg)
{
    readonly T that = arg;
    IState<T>? m_current;

    public IState<T>? getState() => m_current;

    public void _set(IState<T>? val) => m_current = val;

    public void setState(IState<T>? val)
    {
        m_current?.end(that);
        m_current = val;
        m_current?.begin(that);
    }

    public void update() => m_current?.update(that);

    public void destroy() => m_current?.end(that);
}

/// <summary>
/// A state machine whose states are numbered by the owner. A switch happens at once, inside the call: the old state
/// ends, then the new one begins.
/// </summary>
public class CStateManager<T>(T that, int max)
{
    readonly CFSM<T> m_fsm = new(that);
    readonly IState<T>?[] m_state_table = new IState<T>?[max];
    int m_state;

    public void add(int idx, IState<T>? si) => m_state_table[idx] = si;

    public void setState(int idx)
    {
        var next = m_state_table[idx];
        m_state = idx;
        m_fsm.setState(next);
    }

    public int getState() => m_state;

    public void update() => m_fsm.update();

    public void destroy() => m_fsm.destroy();
}
