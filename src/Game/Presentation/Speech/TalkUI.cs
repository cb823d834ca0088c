namespace Velda.Home;

/// <summary>Types a line of speech into the label of its node, perhaps along with a voice, and tells when both have ended.</summary>
public class TalkUI : SceneComponent
{
    const char COLOR_TAG_BEGIN = '[', COLOR_TAG_END = ']';

    [SceneField] TalkUIInfo mInfo = new();
    [SceneField] UIButtonEvent? mBackgroundUI;

    Label? mLabel;
    string? mReservedText;
    GeneralTimer? mTimer;
    Action? mOnTextEndedOrSkipped;

    /// <summary>The player tapped the box.</summary>
    public event Action? mBgTap;

    /// <summary>The last letter of a text has come, or the rest was given up; its voice may still sound.</summary>
    public event Action? mOnTextEnded;

    /// <summary>Whether a tap on the box sounds.</summary>
    [SceneField] public bool IsPlaySound { get; set; } = true;

    /// <summary>Nothing is left to type. False before the first talk.</summary>
    public bool IsComplete => mReservedText is "";

    public float FontSize => Label is { } label ? label.FontSize : 0f;

    public float TimeScale
    {
        set
        {
            if (mTimer is not null) mTimer.TimeScale = value;
        }
    }

    Label? Label => mLabel != null ? mLabel : mLabel = GetComponent<Label>();

    /// <summary>Ends what was said before.</summary>
    /// <param name="voiceName">Empty for none.</param>
    public void Talk(string text, string voiceName, bool isOverrideVoice, Action? onTalkEnded)
    {
        OnTextEndedOrSkipped();
        Clear();
        mReservedText = text;
        mTimer ??= new GeneralTimer(mInfo.OneCharacterLatency, TypeNext) { IsAutoRestart = true };
        mTimer.TimeScale = 1f;
        mTimer.Restart();
        new MultiTask
        {
            ended => mOnTextEndedOrSkipped = ended,
            ended =>
            {
                if (voiceName == "" || !MwSoundManager.PlayVoice(voiceName, isOverrideVoice, ended)) ended();
            },
        }.Play(onTalkEnded);
    }

    /// <summary>For a player who doesn't want to wait.</summary>
    public void ShowAllText()
    {
        if (string.IsNullOrWhiteSpace(mReservedText)) return;
        Write(mReservedText);
        mReservedText = "";
        mTimer?.Stop();
        OnTextEndedOrSkipped();
    }

    /// <summary>Ends the text where it is.</summary>
    public void CallSkip()
    {
        mTimer?.Stop();
        OnTextEndedOrSkipped();
    }

    /// <summary>The text counts as ended.</summary>
    public void OnTextEndedOrSkipped()
    {
        var ended = mOnTextEndedOrSkipped;
        if (ended == null) return;
        mOnTextEndedOrSkipped = null;
        mOnTextEnded.Call();
        ended();
    }

    public void Clear() => Label.SetEmpty();

    public void Pause() => mTimer?.Stop();

    public void Resume() => mTimer?.Restart();

    protected override void OnWake()
    {
        if (mBackgroundUI == null) return;
        (mBackgroundUI.mLocalSoundKey, mBackgroundUI.mSoundKey) = (LocalSoundDataKey.NONE, SoundDataKey.NONE);
        mBackgroundUI.OnClick(() =>
        {
            if (IsPlaySound) SoundDataKey.SE0108.Play();
            mBgTap.Call();
        });
    }

    protected override void OnDestroyed()
    {
        mTimer?.Dispose();
        mOnTextEndedOrSkipped = null;
        mBgTap = null;
    }

    void TypeNext()
    {
        if (string.IsNullOrEmpty(mReservedText))
        {
            mTimer!.Stop();
            OnTextEndedOrSkipped();
            return;
        }
        var length = LengthOfNext(mReservedText);
        Write(mReservedText[..length]);
        mReservedText = mReservedText[length..].TrimEnd();
    }

    /// <summary>A tag comes together with the letter after it, so that it neither shows half nor costs time.</summary>
    static int LengthOfNext(string text)
    {
        var end = text[0] == COLOR_TAG_BEGIN ? text.IndexOf(COLOR_TAG_END) : -1;
        return end < 0 ? 1 : Math.Min(end + 2, text.Length);
    }

    void Write(string piece)
    {
        if (Label is { } label) label.Text += piece;
    }
}
