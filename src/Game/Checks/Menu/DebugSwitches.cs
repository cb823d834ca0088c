namespace Velda.DebugMenu;

/// <summary>Stands on a button of the developers' menu, and does one thing at each click.</summary>
public abstract class DebugSwitch : SceneComponent
{
    protected static void Flip(SceneNode window) => window.SetActive(!window.ActiveSelf);

    protected abstract void OnClick();

    protected override void OnWake() => GetComponent<UIButtonEvent>().OnClick(OnClick);
}

/// <summary>Shows a window of the menu, or hides it.</summary>
public class ChangeActiveDebugLogWindow : DebugSwitch
{
    [SceneField] protected SceneNode mLogWindow = null!;

    protected override void OnClick() => Flip(mLogWindow);
}

/// <summary>The same for the protocol log, which is read anew each time.</summary>
public class ChangeActiveStatusDrawProtocolLog : ChangeActiveDebugLogWindow
{
    protected override void OnClick()
    {
        base.OnClick();
        mLogWindow.GetComponent<DebugProtocolLogWindow>()!.Read();
    }
}

public class ChangeActiveStatusDrawerFPS : DebugSwitch
{
    [SceneField] StatusDrawer mDrawer = null!;

    protected override void OnClick() => mDrawer.mShowFps = !mDrawer.mShowFps;
}

public class ChangeActiveStatusDrawerMemory : DebugSwitch
{
    [SceneField] StatusDrawer mDrawer = null!;

    protected override void OnClick() => mDrawer.mShowGCInfo = mDrawer.mShowSystemInfo = mDrawer.mShowAllocInfo = !mDrawer.mShowAllocInfo;
}

/// <summary>The rate holds until the next change of scenes.</summary>
public class ChangeFrameRate : DebugSwitch
{
    [SceneField] int mFrameRate = 60;

    protected override void OnClick() => Clock.TargetFrameRate = mFrameRate;
}
