namespace Velda;

/// <summary>Steps one after another that can be run again and broken off; either way the completion given at first comes at the end.</summary>
public class SyncTaskList(Action? onCompleted)
{
    readonly List<Action<Action>> _task_list = [];
    bool _is_exec;
    bool _abort;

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

    /// <summary>The step that runs is the last one.</summary>
    public void Abort() => _abort = true;

    public void Start()
    {
        (_abort, _is_exec) = (false, _task_list.Count > 0);
        Run(0);
    }

    void Run(int index)
    {
        if (index < _task_list.Count && !_abort)
        {
            _task_list[index](MultiTask.Once(() => Run(index + 1)));
            return;
        }
        OnCompleted.Call();
        _is_exec = false;
    }
}
