namespace Velda;

/// <summary>Steps that start together; the completion given at first comes when all have ended.</summary>
public class AsyncTaskList(Action? onCompleted) : CallbackTaskList(onCompleted)
{
    public void Start()
    {
        if (_is_exec) return;
        _is_exec = true;
        MultiTask.Play(_task_list, Complete);
    }
}
