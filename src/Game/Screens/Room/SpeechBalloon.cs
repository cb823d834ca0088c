namespace Velda;

/// <summary>Types what a slayer answers to a gift or a touch. Few rows stand in the middle of the balloon.</summary>
public class SpeechBalloon : SceneComponent
{
    const int RowLimit = 3;

    [SceneField] Home.TalkUI m_TalkUI = null!;
    [SceneField] Label m_Label = null!;

    /// <summary>All letters are there; the voice may still sound.</summary>
    public bool IsComplete => m_TalkUI.IsComplete;

    /// <param name="onEnded">When text and voice have both ended, or the next line has taken their place.</param>
    public void Talk(string text, string voiceName, bool isOverrideVoice, Action? onEnded)
    {
        var columns = (int)(m_Label.Width / (m_Label.FontSize + m_Label.Spacing.X));
        var rows = text.Split('\n').Sum(row => row.Length > columns ? 2 : 1);
        m_Label.Transform.LocalPosition = m_Label.Transform.LocalPosition with { Y = rows * (m_Label.Height / RowLimit) / 2 };
        Node.SetActive(true);
        m_TalkUI.Talk(text, voiceName, isOverrideVoice, onEnded);
    }

    public void ShowAllText() => m_TalkUI.ShowAllText();

    public void Hide() => Node.SetActive(false);
}
