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

public static class AsyncTaskListExtensions
{
    /// <summary>A step that loads a scene beside the others, unless its root node is there already.</summary>
    public static void AddLoadAdditiveAsyncTask(this AsyncTaskList self, string rootName, string sceneName)
    {
        if (Scene.FindNode(rootName) == null) self.AddTask(ended => LevelLoader.LoadAdditiveAllowActivation(sceneName, ended));
    }
}
