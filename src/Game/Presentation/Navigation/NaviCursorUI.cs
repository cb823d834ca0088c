namespace Velda;

/// <summary>A finger that shows the player a gesture. There is one at a time.</summary>
public class NaviCursorUI : CachableSceneComponent
{
    const string AssetPath = "UI/Scenens/Tutorial";
    const string DragGuide = "ef_tutorial_Charadeck_00";

    static readonly string[] BlueprintName =
    [
        "ef_tutorial_TouchSkinship_00",
        "ef_tutorial_TouchSkinship_01",
        "ef_tutorial_SlayerRoom_Present_00",
        "ef_tutorial_CrimsonRush_00",
    ];

    Animator? mCurAnimator;
    IDisposable? mLoadAsyncObj;
    Action? mOnAnimEnded;
    bool mIsLoop;

    public enum Anime
    {
        NONE = -1,
        TUTORIAL_TOUCHSKINSHIP__TAP = 0,
        TUTORIAL_TOUCHSKINSHIP__SWIPE = 1,
        TUTORIAL_SLAYERGIFT__PRESENT = 2,
        TUTORIAL_CRIMSONRUSH__ATTACK = 3,
    }

    public void Init() => Node.SetActive(false);

    /// <param name="isLoop">Shows the gesture until it is stopped, else once.</param>
    /// <param name="onComplete">Called when the finger goes, also when another one takes its place.</param>
    public void Play(Anime index, bool isLoop, Action? onComplete) => Load(BlueprintName[(int)index], cursor =>
    {
        PlaceAtAnchor(index == Anime.TUTORIAL_SLAYERGIFT__PRESENT);
        cursor.SetActive(true);
        Show(cursor, isLoop, onComplete);
    });

    /// <summary>Drags from one place to the other until it is stopped.</summary>
    public void Play(Vector3 beginWorldPos, Vector3 targetWorldPos) => Load(DragGuide, cursor =>
    {
        if (cursor.GetComponent<NaviCustomCursorUI>() is not { } guide) return;
        PlaceAtAnchor(false);
        guide.Play(beginWorldPos, targetWorldPos);
        Show(cursor, isLoop: true, null);
    });

    public void Stop()
    {
        mLoadAsyncObj?.Dispose();
        Node.SetActive(false);
        foreach (var cursor in Transform.Children) Destroy(cursor.Node);
        (mCurAnimator, mLoadAsyncObj) = (null, null);
        var onAnimEnded = mOnAnimEnded;
        mOnAnimEnded = null;
        onAnimEnded.Call();
    }

    protected override void OnUpdate()
    {
        if (!mIsLoop && mCurAnimator != null && mCurAnimator.GetCurrentState().NormalizedTime >= 1f) Stop();
    }

    protected override void OnDestroyed()
    {
        mLoadAsyncObj?.Dispose();
        mOnAnimEnded = null;
    }

    void Load(string name, Action<SceneNode> onLoaded)
    {
        Stop();
        mLoadAsyncObj = Loader.Load<SceneNode>($"{AssetPath}/{name}/{name}.blueprint", template =>
        {
            mLoadAsyncObj = null;
            if (template is not null) onLoaded(SceneNodeUtils.InstantiateWithoutCloneFitParent(template, Transform));
        });
    }

    void Show(SceneNode cursor, bool isLoop, Action? onComplete)
    {
        (mCurAnimator, mIsLoop, mOnAnimEnded) = (cursor.GetComponentInChildren<Animator>(includeInactive: true), isLoop, onComplete);
        Node.SetActive(true);
    }

    /// <summary>The gift screen has its place for the finger; elsewhere it stands in the middle.</summary>
    void PlaceAtAnchor(bool isAnchored)
    {
        if (GetComponent<Anchor>() is { } anchor) anchor.Enabled = isAnchored;
        if (!isAnchored) Transform.LocalPosition = Vector3.Zero;
    }
}
