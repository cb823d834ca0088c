namespace Velda;

/// <summary>Shows for how many frames a motion has played, and how long that is. It stands still with the game's time.</summary>
public class ArmatCheckTimer : SceneComponent
{
    [SceneField] Label mUIAnimFrame = null!;
    [SceneField] Label mUIAnimTime = null!;
    bool mIsRunning;
    int mFrames;

    public void SetActive(bool isActive)
    {
        Node.SetActive(isActive);
        (mIsRunning, mUIAnimFrame.Text, mUIAnimTime.Text) = (false, "0F", ToTimeString(0));
    }

    public void Begin() => (mIsRunning, mFrames) = (true, 0);

    public void Stop() => mIsRunning = false;

    /// <summary>Minutes, seconds and the sixtieths that have begun.</summary>
    public static string ToTimeString(long milliseconds)
    {
        var sixtieths = (milliseconds * 60 + 999) / 1000;
        return string.Format(SystemTextKey.Common_TimeFormat.ToText(), sixtieths / 3600 % 60, sixtieths / 60 % 60, $"{sixtieths % 60:00}");
    }

    protected override void OnUpdate()
    {
        if (!mIsRunning || Clock.Scale == 0f) return;
        mUIAnimFrame.Text = $"{++mFrames}F";
        mUIAnimTime.Text = ToTimeString((long)(mFrames * Clock.Delta * 1000f));
    }
}
