namespace Velda.Judgment;

/// <summary>A window that types speech, grows with its lines, and gives the reader a moment before it tells of the end.</summary>
public class TalkUI : CachableSceneComponent, IClickHandler
{
    [SceneField] Home.TalkUI mTalkUI = null!;
    [SceneField] Widget mWindowUI = null!;

    /// <summary>Between the last letter and the end.</summary>
    [SceneField] float mWaitTimeSec;

    /// <summary>The window keeps its size.</summary>
    [SceneField] bool mIsStatic;

    GeneralTimer? m_wait;
    float mDefaultFontYPos;
    int mDefaultWindowHeight;
    bool mIsVoiceSkip;
    bool mIsTalk;
    bool m_isWaiting;
    Action? mTapEvent;
    Action? mCompleted;

    public bool IsComplete => mTalkUI.IsComplete;

    /// <param name="completion">Called once, after the wait or a skip; not at all when another text comes first.</param>
    public void SetText(string text, Action? completion)
    {
        SetUp();
        if (!mIsStatic) Fit(text.Count('\n'));
        // The end of the last text is not the end of this one.
        mTalkUI.OnTextEndedOrSkipped();
        EndWait();
        (mIsTalk, mCompleted) = (true, completion);
        mTalkUI.Talk(text, voiceName: "", isOverrideVoice: true, StartWait);
    }

    /// <summary>From now on a tap ends a line that is spoken.</summary>
    public void EnableVoiceSkip() => mIsVoiceSkip = true;

    /// <summary>Says what a tap on the next line does.</summary>
    /// <param name="onVoiceEnd">Stops the voice.</param>
    public void SetSkipVoiceEvent(string voiceName, Action? onVoiceEnd) => mTapEvent = !mIsVoiceSkip ? null : () =>
    {
        mIsTalk = false;
        Complete();
        if (voiceName != "") onVoiceEnd.Call();
    };

    /// <summary>The player tapped the window.</summary>
    public void OnClick()
    {
        if (mIsTalk) mTapEvent.Call();
    }

    public void ShowAllText() => mTalkUI.ShowAllText();

    /// <summary>Stops typing, and leaves the text as it is.</summary>
    public void SetSkipText() => mTalkUI.CallSkip();

    public void Pause()
    {
        mTalkUI.Pause();
        m_wait?.Stop();
    }

    /// <summary>A wait begins again in full.</summary>
    public void Resume()
    {
        mTalkUI.Resume();
        if (m_isWaiting) m_wait!.Restart();
    }

    public void Clear()
    {
        mTalkUI.Clear();
        (mTapEvent, mIsTalk) = (null, false);
    }

    protected override void OnDestroyed()
    {
        m_wait?.Dispose();
        mTapEvent = mCompleted = null;
    }

    void SetUp()
    {
        if (m_wait is not null) return;
        m_wait = new GeneralTimer(mWaitTimeSec, Complete);
        (mDefaultFontYPos, mDefaultWindowHeight) = (mTalkUI.Transform.LocalPosition.Y, mWindowUI.Height);
    }

    /// <summary>The text moves up by as much as the window grows.</summary>
    void Fit(int moreLines)
    {
        var more = moreLines * mTalkUI.FontSize;
        mWindowUI.Height = mDefaultWindowHeight + (int)more;
        mTalkUI.SetLocalPositionY(mDefaultFontYPos + more);
    }

    void StartWait()
    {
        m_isWaiting = true;
        if (mWaitTimeSec > 0f) m_wait!.Restart();
        else Complete();
    }

    void EndWait()
    {
        m_isWaiting = false;
        m_wait!.Stop();
    }

    void Complete()
    {
        EndWait();
        var completed = mCompleted;
        mCompleted = null;
        completed.Call();
    }
}
