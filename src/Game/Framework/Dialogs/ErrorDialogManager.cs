using System.Text;

namespace Velda;

/// <summary>
/// Holds the error dialog, and shows it for every error that reaches the log, so that nobody plays on in a broken game.
/// Errors that are to be shown while it is up wait for their turn.
/// </summary>
public class ErrorDialogManager : MessageDialogManager<ErrorDialogManager>
{
    /// <summary>Errors with these texts are known and harmless.</summary>
    static readonly string[] IGNORE_ERROR_LIST =
    [
        "HTTP - error",
        "Stale touch detected!",
        "Too many vertices on one panel:",
    ];

    /// <summary>Lines of a report that only tell how callbacks and requests are passed on.</summary>
    static readonly string[] DELETE_ERROR_LIST =
    [
        "Velda.SingleTask", "Velda.Task", "DvkLibrary.ActionExtensions", "DvkLibrary.CStateManager", "Fibra.GameClientProtocol.dispatch",
    ];

    readonly Queue<Action<CommonDialog>> m_Waiting = [];
    bool m_isHandling;

    /// <summary>An error is on the screen; one that is still opening counts too.</summary>
    public static bool IsShowing => IsInstanceExist && Instance.GetDialog(DialogType.Dialog1) is { IsShown: true };

    protected override void OnWake()
    {
        base.OnWake();
        if (Instance == this) Log.Written += HandleLog;
    }

    protected override void OnDestroyed()
    {
        Log.Written -= HandleLog;
        base.OnDestroyed();
    }

    /// <summary>Fills the error dialog; when it is up already, as soon as it has closed, and then opens it too.</summary>
    /// <returns>The dialog, for the caller to open: on one that is up this has no effect.</returns>
    public CommonDialog? FillOrQueue(Action<CommonDialog> fill)
    {
        if (GetDialog(DialogType.Dialog1) is not { } dialog) return null;
        if (!dialog.IsShown)
        {
            fill(dialog);
            return dialog;
        }
        m_Waiting.Enqueue(fill);
        dialog.mOnClosed -= ShowNext;
        dialog.mOnClosed += ShowNext;
        return dialog;
    }

    /// <summary>What still waits is forgotten too.</summary>
    public override void CloseAll()
    {
        m_Waiting.Clear();
        base.CloseAll();
    }

    void ShowNext()
    {
        // What the last dialog's button did may have put up another error at once.
        if (GetDialog(DialogType.Dialog1) is not { IsShown: false } dialog || !m_Waiting.TryDequeue(out var fill)) return;
        fill(dialog);
        dialog.Open();
    }

    /// <summary>For the time in which the transition covers the screen.</summary>
    public static void CallChangeLayer(int layer)
    {
        if (!IsInstanceExist) return;
        foreach (var node in Instance.Node.Walk(includeInactive: true)) node.Layer = layer;
    }

    public void HandleLog(LogEntry entry)
    {
        if (entry.Kind is LogKind.Warning or LogKind.Info || m_isHandling || IsShowing || SceneLoader.IsReturningToTitle) return;
        if (IGNORE_ERROR_LIST.Any(entry.Text.Contains)) return;
        m_isHandling = true;
        try
        {
            Protocol.ClientProtocol.Cancel();
            Dialog.ShowProgramError();
        }
        finally
        {
            m_isHandling = false;
        }
    }

    /// <summary>What a developer wants to know about an error.</summary>
    public static string CreateErrorMessage(LogEntry entry)
    {
        var report = new StringBuilder()
            .Append($"-デバイス名:{VeldaNativePlugin.DeviceModel}\n\n")
            .Append($"-OS情報:{Environment.OSVersion}\n\n")
            .Append($"-ビルド:{BuildInfo.JobName} {BuildInfo.BuildDate} r{BuildInfo.SvnRevision}\n\n")
            .Append($"-Condition\n\n{entry.Text}\n\n")
            .Append($"-StackTrace\n\n{entry.Stack}\n")
            .Append($"-Type\n\n{entry.Kind}");
        return string.Join('\n', report.ToString().Split('\n').Where(static line => !DELETE_ERROR_LIST.Any(line.Contains)));
    }
}
