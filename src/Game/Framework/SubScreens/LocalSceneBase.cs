namespace Velda;

/// <summary>A screen within a screen. It is told when it comes and goes, and how far that is.</summary>
public abstract class LocalSceneBase : SceneComponent
{
    /// <summary>Calls back once, when the sub-screen is ready to be entered.</summary>
    public virtual void onLocalSceneInitialize(Action intialized) => intialized();

    /// <summary>Calls back once, when the sub-screen may be switched off.</summary>
    public virtual void onLocalSceneTerminate(Action terminated) => terminated();

    public virtual void onLocalSceneBeginLeave(LocalSceneBase to) { }

    /// <param name="ratio">0 to 1.</param>
    public virtual void onLocalSceneLeave(LocalSceneBase to, float ratio) { }
    public virtual void onLocalSceneEndLeave(LocalSceneBase to) { }

    /// <param name="from">None for the first sub-screen.</param>
    public virtual void onLocalSceneBeginEnter(LocalSceneBase? from) { }

    /// <param name="from">None for the first sub-screen.</param>
    /// <param name="ratio">0 to 1.</param>
    public virtual void onLocalSceneEnter(LocalSceneBase? from, float ratio) { }
    public virtual void onLocalSceneEndEnter(LocalSceneBase? from) { }
}
