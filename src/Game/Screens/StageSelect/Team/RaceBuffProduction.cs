/*
 * Shows a talk as lines appearing one below another, with pauses taken from tags in the text. Play
 * queues the fade-in, the lines with their pauses, and the tap hint in m_PlayTask. The queue
 * doesn't end the scene: that takes Skip, from its button or from a tap once the hint is visible.
 * Skip empties the queue and fades out, and only then does the callback given to Play run.
 */
using System.Text.RegularExpressions;

namespace Velda;

/// <summary>
/// Tells, line by line on a dark screen, how the team spent the evening that a ticket bought. It begins and ends behind the fade.
/// </summary>
public partial class RaceBuffProduction : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/RaceBuffProduction/RaceBuffProduction.blueprint";

    /// <param name="DelayTime">Seconds of silence after the line.</param>
    public readonly record struct TalkData(string Text, float DelayTime);

    /// <summary>Each line is a copy of it.</summary>
    [SceneField] Label m_Text = null!;

    [SceneField] UIButtonEvent m_TapButton = null!;
    [SceneField] UIButtonEvent m_SkipButton = null!;
    [SceneField] SceneNode m_TapHint = null!;
    [SceneField] float m_RowDeltaY = 42f;
    [SceneField] float m_StartDelayTime;

    SingleTask m_PlayTask = new();
    Action? m_OnPlayComplete;

    /// <summary>
    /// Accepts full-width and ordinary percent signs. The match is lazy, so two tags in a line stay
    /// two matches.
    /// </summary>
    [GeneratedRegex(@"[％\%](?<value>.*?)[％\%]")]
    private static partial Regex PauseTag { get; }

    /// <summary>A rare talk before all others, then that of the highest kind.</summary>
    public static RaceBuffEventTalkMst? ChooseTalk(IEnumerable<uint> talkIds) =>
        talkIds.Select(RaceBuffEventTalkMstTable.FindRow).NotNull().MaxBy(static talk => (talk.IsRareFlag > 0, talk.RaceBuffItemType));

    /// <summary>
    /// The pauses are added up and follow the whole line, wherever the tags stand. If short is 0.5
    /// and long is 2, "A%WAIT_SHORT%B%WAIT_LONG%" shows "AB" and then waits 2.5 seconds. A line
    /// without tags gets the default pause, and an unknown tag adds 0.
    /// </summary>
    public static TalkData ReadLine(string line)
    {
        var tags = PauseTag.Matches(line);
        var pause = tags.Count == 0
            ? ConfigKey.RACE_BUFF_MONOLOGUE_WAIT_TIME_DEFAULT.ToFloatOrDefault(0f)
            : tags.Sum(static tag => PauseOf(tag.Groups["value"].Value));
        return new(PauseTag.Replace(line, ""), pause);
    }

    public void Play(RaceBuffEventTalkMst talk, Action onComplete)
    {
        m_OnPlayComplete = onComplete;
        Node.SetActive(true);
        m_PlayTask = new SingleTask { FadeManager.FadeIn, ended => RoutineUtils.CallWaitForSeconds(this, m_StartDelayTime, ended) };
        // Rows are counted before blank lines are left out, so a blank line leaves a gap on the
        // screen.
        foreach (var (row, line) in VeldaUtils.ReplacePlayerName(talk.Talk).Split('\n').Select(ReadLine).Index())
        {
            // A line with nothing but tags shows no label, yet its pause still applies.
            if (!string.IsNullOrWhiteSpace(line.Text)) m_PlayTask.Add(ended => ShowLine(line.Text, row, ended));
            m_PlayTask.Add(ended => RoutineUtils.CallWaitForSeconds(this, line.DelayTime, ended));
        }
        m_PlayTask.Add(() => m_TapHint.SetActive(true));
        m_PlayTask.Play();
    }

    protected override void OnWake()
    {
        m_SkipButton.OnClick(Skip);
        m_TapButton.OnClick(OnTap);
    }

    static float PauseOf(string tag) => tag switch
    {
        "WAIT_SHORT" => ConfigKey.RACE_BUFF_MONOLOGUE_WAIT_TIME_SHORT.ToFloatOrDefault(0f),
        "WAIT_MEDIUM" => ConfigKey.RACE_BUFF_MONOLOGUE_WAIT_TIME_MEDIUM.ToFloatOrDefault(0f),
        "WAIT_LONG" => ConfigKey.RACE_BUFF_MONOLOGUE_WAIT_TIME_LONG.ToFloatOrDefault(0f),
        _ => 0f,
    };

    void ShowLine(string text, int row, Action onShown)
    {
        var label = Instantiate(m_Text.Node, m_Text.Transform.Parent).GetComponent<Label>()!;
        // Down is negative: with a distance of 42, row 2 stands 84 below the template.
        label.Transform.LocalPosition = m_Text.Transform.LocalPosition - Vector3.UnitY * (row * m_RowDeltaY);
        label.Text = text;
        // The next step waits for the label's fade, so this is attached before the label is
        // switched on.
        label.GetComponent<AlphaTween>()!.Finished.Add(onShown);
        label.SetActive(true);
    }

    /// <summary>Counts only after the last line.</summary>
    void OnTap()
    {
        if (m_TapHint.ActiveSelf) Skip();
    }

    void Skip()
    {
        // With the button gone and the hint off, neither button nor tap can start a second
        // fade-out.
        m_SkipButton.SetActive(false);
        m_TapHint.SetActive(false);
        // Drops the lines still waiting, which would otherwise go on appearing during the fade.
        m_PlayTask.Clear();
        FadeManager.FadeOut(OnPlayComplete);
    }

    void OnPlayComplete()
    {
        var waiting = m_OnPlayComplete;
        // Emptied before the call, so that the callback runs once, and a new Play started from
        // within it keeps its own.
        m_OnPlayComplete = null;
        waiting.Call();
    }
}
