namespace Velda;

/// <summary>Types speech into a label, three rows at a time: with the fourth row the text begins to scroll up.</summary>
public class TalkUIMultiple : SceneComponent
{
    const int ROW_LIMIT = 3;
    const int COL_LIMIT = 11;

    [SceneField] Label mLabel = null!;
    [SceneField] TalkUIInfo mInfo = new();

    /// <summary>Characters in a row before the label wraps it.</summary>
    [SceneField] int mColLimit = COL_LIMIT;

    /// <summary>Lines that wait until they can scroll in.</summary>
    readonly Queue<string> mOverTextList = [];

    /// <summary>What of the present rows was not typed yet.</summary>
    string mReservedText = "";
    GeneralTimer? mTimer;
    Vector3 mOriginPos;

    /// <summary>All text has been shown.</summary>
    public Action? OnEndSerif { get; set; }

    /// <summary>The voice has ended; at once when there is none.</summary>
    public Action? OnEndVoice { get; set; }

    public bool IsComplete => mReservedText == "" && mOverTextList.Count == 0;

    protected override void OnWake() => mOriginPos = mLabel.Transform.LocalPosition;

    protected override void OnDestroyed()
    {
        OnEndSerif = null;
        mTimer?.Dispose();
    }

    public void Talk(string text, string voiceName) => Talk([text], voiceName);

    public void Talk(IReadOnlyList<string> texts, string voiceName)
    {
        mLabel.SetEmpty();
        mOverTextList.Clear();
        var lines = string.Join('\n', texts.Select(static text => text.TrimStart('\n'))).Split('\n');
        mReservedText = string.Join('\n', lines.Take(ROW_LIMIT));
        foreach (var line in lines.Skip(ROW_LIMIT)) mOverTextList.Enqueue(line);
        PlaceLabel(lines.Take(ROW_LIMIT).Sum(line => line.Length > mColLimit ? 2 : 1));
        mTimer ??= new GeneralTimer(mInfo.OneCharacterLatency, TypeNext) { IsAutoRestart = true };
        mTimer.Restart();
        if (voiceName == "") OnEndVoice.Call();
        else MwSoundManager.PlayVoice(voiceName, isOverride: true, onPlayEnded: () => OnEndVoice.Call());
    }

    /// <summary>For a player who doesn't want to wait.</summary>
    public void ShowAllText()
    {
        if (string.IsNullOrWhiteSpace(mReservedText)) return;
        var lines = string.Join('\n', [mLabel.Text + mReservedText, .. mOverTextList]).Split('\n');
        mLabel.SetText(string.Join('\n', lines.TakeLast(ROW_LIMIT)));
        mReservedText = "";
        mOverTextList.Clear();
        EndTyping();
    }

    /// <summary>Fewer rows stand in the middle of the box.</summary>
    void PlaceLabel(int rows)
    {
        var height = mLabel.Height;
        mLabel.Transform.LocalPosition = mOriginPos with { Y = (int)mOriginPos.Y + rows * (height / ROW_LIMIT) / 2 - height / 2 };
    }

    void TypeNext()
    {
        if (IsComplete)
        {
            EndTyping();
            return;
        }
        if (mReservedText == "") ScrollUp();
        if (mReservedText == "") return;
        mLabel.SetText(mLabel.Text + mReservedText[0]);
        mReservedText = mReservedText[1..];
    }

    void ScrollUp()
    {
        mLabel.SetText(string.Join('\n', mLabel.Text.Split('\n').Skip(1)) + '\n');
        mReservedText = mOverTextList.Dequeue();
    }

    void EndTyping()
    {
        mTimer?.Stop();
        OnEndSerif.Call();
    }
}
