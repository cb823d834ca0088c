namespace Velda;

/// <summary>
/// Steps one after another that can be run again and broken off; either way the completion given at first comes at the end.
/// </summary>
public class SyncTaskList(Action? onCompleted) : CallbackTaskList(onCompleted)
{
    bool _abort;

    /// <summary>The step that runs is the last one.</summary>
    public void Abort() => _abort = true;

    public void Start()
    {
        (_abort, _is_exec) = (false, _task_list.Count > 0);
        Run(0);
    }

    void Run(int index)
    {
        if (index < _task_list.Count && !_abort) _task_list[index](MultiTask.Once(() => Run(index + 1)));
        else Complete();
    }
}
