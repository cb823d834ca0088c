/*
 * Lends marks from a fixed pool to crimsons and keeps them in place over them. Setup must come
 * first, since the pool is empty until then. AddCrimson gives out a mark, OnLateUpdate moves it
 * with its crimson, and RemoveCrimson lets it burst. The link between the two is the marker's
 * Crimson, which is null while the mark follows nothing.
 */
using Velda.Judgment;

namespace CrimsonRush;

/// <summary>Keeps a mark on each crimson that is cut.</summary>
public sealed class CrimsonRushUIHpMakerMgr : CachableSceneComponent
{
    [SceneField] CrimsonRushUIHpMarker mMakerObj = null!;
    [SceneField] int mBufferSize;

    CrimsonRushUIHpMarker[] mMarkers = [];
    Camera mRaceCamera = null!, mUICamera = null!;

    public void Setup(Camera raceCamera, Camera uiCamera)
    {
        (mRaceCamera, mUICamera) = (raceCamera, uiCamera);
        mMarkers = [.. Enumerable.Range(0, mBufferSize).Select(_ => Instantiate(mMakerObj, Transform))];
    }

    /// <summary>Where a crimson is seen in the interface's world.</summary>
    public Vector3 PlaceOf(CrimsonBase crimson) =>
        mUICamera.ScreenToWorld(mRaceCamera.WorldToScreen(crimson.GetWholePosition())) with { Z = 0f };

    public void AddCrimson(CrimsonBase crimson)
    {
        // A crimson cut again keeps the mark it has. If no mark is free, it goes without.
        if (MarkerOf(crimson) == null) Array.Find(mMarkers, static marker => !marker.GetActive())?.Show(crimson);
    }

    public void RemoveCrimson(CrimsonBase crimson) => MarkerOf(crimson)?.PlayEndAnim();
    public void StopSwitch(bool isStopped) => mMarkers.ForEach(marker => marker.StopSwitch(isStopped));

    protected override void OnLateUpdate()
    {
        foreach (var marker in mMarkers)
            if (marker.Crimson is { } crimson) marker.Transform.Position = PlaceOf(crimson);
    }

    CrimsonRushUIHpMarker? MarkerOf(CrimsonBase crimson)
    {
        foreach (var marker in mMarkers)
            if (marker.Crimson == crimson) return marker;
        return null;
    }
}

/// <summary>The mark on one crimson: it snaps in, turns, and bursts.</summary>
public sealed class CrimsonRushUIHpMarker : CachableSceneComponent
{
    [SceneField] SimpleAnimator mAnimator = null!;

    public CrimsonBase? Crimson { get; private set; }

    public void Show(CrimsonBase crimson)
    {
        Crimson = crimson;
        mAnimator.PlayStop(mAnimator.PlayStateName);
    }

    public void PlayEndAnim()
    {
        // Cleared at once and not after the animation, so the mark bursts where it is and a second
        // RemoveCrimson finds nothing to end.
        Crimson = null;
        mAnimator.PlayEnd(null);
    }

    public void StopSwitch(bool isStopped) => mAnimator.SetTimeScale(isStopped ? 0f : 1f);
}
