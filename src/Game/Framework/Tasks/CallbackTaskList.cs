namespace Velda;

/// <summary>Base of the lists that know from the start what comes at their end.</summary>
public abstract class CallbackTaskList(Action? onCompleted)
{
    protected readonly List<Action<Action>> _task_list = [];
    protected bool _is_exec;

    public Action? OnCompleted { get; set; } = onCompleted;

    /// <summary>Ignored while the list runs.</summary>
    public void AddTask(Action<Action>? task)
    {
        if (task != null && !_is_exec) _task_list.Add(task);
    }

    public void AddFunc(Action task) => AddTask(ended =>
    {
        task();
        ended();
    });

    protected void Complete()
    {
        OnCompleted.Call();
        _is_exec = false;
    }
}
