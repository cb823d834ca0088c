namespace Adv;

/// <summary>
/// Types a text into the window. A tap completes the row; after the last one a tap goes on, or in auto mode some patience.
/// </summary>
public abstract class TalkCommandBase(CommandArugments args) : AdvCommand(args)
{
    /// <summary>Seconds between two looks at auto mode, while the text waits.</summary>
    const float EndCheckInterval = 0.1f;

    string[] mLines = [];
    int mIndex, mLength;

    /// <summary>The text's voice still sounds.</summary>
    protected bool IsVoice { get; private set; }

    bool IsComplete => mIndex == mLines.Length;

    /// <summary>False when there is nothing to say.</summary>
    protected bool Say(string name, string? plate, string text, string voice)
    {
        mLines = CommandUtils.CreateCommands(VeldaUtils.ReplacePlayerName(text), CommandUtils.EndOfRow);
        if (mLines.Length == 0) return Lacks(0);
        Stage.AddLog(name, string.Join('\n', mLines));
        Window.ClearTextOfMessageWindow();
        Window.SetNameWindow(name, plate, isActive: true);
        MwSoundManager.StopVoice();
        IsVoice = voice != "";
        if (IsVoice) MwSoundManager.PlaySound(voice, isLoop: false, () => IsVoice = false);
        ConstructTimer(Stage.TextInfo.OneCharacterLatency, OnOneCharacter);
        AdvManager.UIInputManager.SetOnTappedWithOutUI(OnTap);
        mOnDispose += static () => AdvManager.UIInputManager.SetOnTappedWithOutUI(null);
        return true;
    }

    void OnOneCharacter() => Type(char.IsHighSurrogate(mLines[mIndex][mLength]) ? 2 : 1);

    void OnTap()
    {
        if (!IsComplete) Type(mLines[mIndex].Length - mLength);
        else if (!Stage.IsAutoTextDisplay) GoOn();
    }

    void Type(int letters)
    {
        Window.AddTextOfMessageWindow(mLines[mIndex].AsSpan(mLength, letters));
        mLength += letters;
        if (mLength < mLines[mIndex].Length) Timer!.Restart(Stage.TextInfo.OneCharacterLatency);
        else ToNextLine();
    }

    void ToNextLine()
    {
        (mIndex, mLength) = (mIndex + 1, 0);
        if (IsComplete)
        {
            Window.SetTextCursorActive(true);
            Timer!.Restart(EndCheckInterval, EndCheck);
            return;
        }
        Window.AddTextOfMessageWindow("\n");
        Timer!.Restart(Stage.TextInfo.LineLatency);
    }

    void EndCheck()
    {
        if (Stage.IsAutoTextDisplay) Timer!.Restart(Stage.TextInfo.LatencyAfterEnd, AutoTimerCheck);
        else Timer!.Restart(EndCheckInterval);
    }

    void AutoTimerCheck()
    {
        if (IsVoice) Timer!.Restart(Stage.TextInfo.LatencyAfterEnd);
        else GoOn();
    }

    void GoOn()
    {
        if (IsEnd) return;
        SoundDataKey.SE0108.Play();
        Window.SetTextCursorActive(false);
        End();
    }
}
