namespace Velda;

/// <summary>Steps that start together; the completion given at first comes when all have ended.</summary>
public class AsyncTaskList(Action? onCompleted)
{
    readonly List<Action<Action>> _task_list = [];
    bool _is_exec;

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

    public void Start()
    {
        if (_is_exec) return;
        _is_exec = true;
        MultiTask.Play(_task_list, () =>
        {
            OnCompleted.Call();
            _is_exec = false;
        });
    }
}
