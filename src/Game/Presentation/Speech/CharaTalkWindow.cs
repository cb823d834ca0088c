using Velda.Home;

namespace Velda;

/// <summary>A character's lines in a window. A tap anywhere completes a line, the next one goes on.</summary>
public class CharaTalkWindow : SceneComponent
{
    [SceneField] BackButton m_TapEvent = null!;
    [SceneField] Label m_CharaName = null!;
    [SceneField] TalkUI m_TalkUI = null!;

    Queue<(string Text, string Voice)> m_TalkQueue = [];
    Action? m_NotifyComplete;

    /// <summary>Shows from now until the last line has been tapped away; not at all without lines.</summary>
    public void Run(string charaName, IEnumerable<(string Text, string Voice)> lines, Action onCompleted)
    {
        (m_TalkQueue, m_NotifyComplete) = (new(lines), onCompleted);
        m_CharaName.SetText(charaName);
        Node.SetActive(true);
        ChangeTalk();
    }

    protected override void OnWake()
    {
        m_TapEvent.SetTutorialEnable(true);
        m_TapEvent.OnClick(() =>
        {
            if (m_TalkUI.IsComplete) ChangeTalk();
            else m_TalkUI.ShowAllText();
        });
    }

    void ChangeTalk()
    {
        if (m_TalkQueue.TryDequeue(out var line)) m_TalkUI.Talk(line.Text, line.Voice, isOverrideVoice: true, null);
        else Terminate();
    }

    void Terminate()
    {
        Node.SetActive(false);
        var completed = m_NotifyComplete;
        m_NotifyComplete = null;
        completed.Call();
    }
}
