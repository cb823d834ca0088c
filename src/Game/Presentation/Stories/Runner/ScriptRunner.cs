namespace Velda;

/// <summary>Steps through the lines of a script, once a frame while it is started and its node is active.</summary>
public abstract class ScriptRunner : SceneComponent
{
    bool m_IsStart;

    public CommandController CommandController { get; } = new();
    public string[] CommandList { get; protected set; } = [];

    protected abstract Vocabulary Vocabulary { get; }

    /// <summary>Starts the first line. The others follow after <see cref="StarScript"/>.</summary>
    public void SetController()
    {
        Vocabulary.Teach(CommandController);
        if (CommandList.Length > 0) CommandController.Start(CommandList);
    }

    public void StarScript() => m_IsStart = true;

    public void StopScript() => m_IsStart = false;

    public void SetMultipleScript(bool active) => CommandController.IsMultiple = active;

    protected override void OnUpdate()
    {
        if (m_IsStart) CommandController.Update();
    }

    protected override void OnDestroyed() => CommandController.Dispose();
}
