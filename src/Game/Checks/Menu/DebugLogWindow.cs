namespace Velda.DebugMenu;

/// <summary>Writes the log into the text list of its node, for as long as it lives.</summary>
public class DebugLogWindow : SceneComponent
{
    protected override void OnWake() => Log.Written += Add;

    protected override void OnDestroyed() => Log.Written -= Add;

    void Add(LogEntry entry) =>
        GetComponent<TextList>()!.Add(entry.Kind == LogKind.Info ? entry.Text : $"{entry.Kind} : {entry.Text}\nstackTrace{entry.Stack}");
}
