/*
 * Keeps the race's stopwatch and shows the counts of coins and chests. The stopwatch adds up
 * finished stretches in mSeconds and measures the running one from ResumedAt; it runs only when
 * started and held by neither of two independent stops. The play and stop methods go through
 * Switch, which banks the running stretch before the flags change.
 */
namespace Velda.Race;

/// <summary>
/// The stopwatch whose time is the race's result. It counts real time, while neither the system nor a production holds it.
/// </summary>
public sealed class RaceTimerUI : SceneComponent
{
    /// <summary>
    /// In milliseconds, the highest time that the text can show: 99:59:99.
    /// </summary>
    public const uint STOP_TIME = 5999990;

    [SceneField] Label? mTimerText;
    double mSeconds;
    bool mIsSystemStop;
    bool mIsLoacalStop;

    public bool IsStart { get; private set; }
    public bool IsCounting => IsStart && !mIsSystemStop && !mIsLoacalStop;
    public uint GetElapsedMilliseconds => (uint)Math.Min((mSeconds + SinceResumed) * 1000d, STOP_TIME);

    double ResumedAt { get; set; }
    double SinceResumed => IsCounting ? Clock.RealNow - ResumedAt : 0d;

    /// <summary>
    /// Cuts to hundredths and does not round: 83456 ms gives 01:23:45.
    /// </summary>
    public static string ConvertTimeSpanToString(TimeSpan ts) =>
        $"{Math.Min((int)ts.TotalMinutes, 99):D2}:{ts.Seconds:D2}:{ts.Milliseconds / 10:D2}";

    public void FirstTimerPlay() => Switch(isStart: true, isSystemStop: false, mIsLoacalStop);

    public void SystemTimerPlay() => Switch(IsStart, isSystemStop: false, mIsLoacalStop);

    /// <summary>
    /// Before the start there is nothing to hold, so the flag stays false and cannot block a later
    /// start.
    /// </summary>
    public void SystemTimerStop() => Switch(IsStart, isSystemStop: IsStart, mIsLoacalStop);

    public void TimerPlay() => Switch(IsStart, mIsSystemStop, isLocalStop: false);

    public void TimerStop() => Switch(IsStart, mIsSystemStop, isLocalStop: IsStart);

    /// <summary>The time is final.</summary>
    public void EndTimerPlay() => Switch(isStart: false, mIsSystemStop, mIsLoacalStop);

    /// <summary>
    /// IsStart goes first, so that Switch finds no running stretch to add to the cleared seconds.
    /// </summary>
    public void TimerReset()
    {
        (IsStart, mSeconds) = (false, 0d);
        Switch(isStart: false, isSystemStop: false, isLocalStop: false);
    }

    protected override void OnUpdate()
    {
        if (IsCounting) UpdateTimerText();
    }

    /// <summary>
    /// The sum must come before the flags, because SinceResumed reads the old ones. With 10 s
    /// banked and a stretch resumed at 100, a stop at 103 leaves 13 s.
    /// </summary>
    void Switch(bool isStart, bool isSystemStop, bool isLocalStop)
    {
        (mSeconds, ResumedAt) = (mSeconds + SinceResumed, Clock.RealNow);
        (IsStart, mIsSystemStop, mIsLoacalStop) = (isStart, isSystemStop, isLocalStop);
        UpdateTimerText();
    }

    void UpdateTimerText() => mTimerText.SetText(ConvertTimeSpanToString(TimeSpan.FromMilliseconds(GetElapsedMilliseconds)));
}

/// <summary>How many coins and chests the team has picked up.</summary>
public sealed class RaceTreasureUI : SceneComponent
{
    [SceneField] Label mCoins = null!;
    [SceneField] Label mBoxes = null!;

    public void Setup()
    {
        SetCoin(0);
        SetTreasureBox(0);
    }

    public void SetCoin(int num) => mCoins.SetText(SystemTextKey.RaceGoldFormat, num);

    public void SetTreasureBox(int num) => mBoxes.SetText(SystemTextKey.RaceTreasureFormat, num);

    /// <summary>
    /// Counts set before this runs go back to zero.
    /// </summary>
    protected override void OnStart() => Setup();
}
