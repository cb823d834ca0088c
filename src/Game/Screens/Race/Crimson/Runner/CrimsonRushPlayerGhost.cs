/*
 * Keeps a ring of five figures and stamps the runner's pose on the next one whenever the runner
 * has moved more than 0.6 units in a dash. Setup must come before Begin, which stamps the first
 * ghost at once. OnUpdate stamps the later ones and fades them all, even after End, which only
 * stops new ones.
 */
using Velda.Race;

namespace CrimsonRush;

/// <summary>The afterimages that the runner leaves behind in a dash.</summary>
public sealed class CrimsonRushPlayerGhost : CachableSceneComponent
{
    const int GHOST_NUM = 5;
    const float GHOST_REMAIN_TIME = 0.4f, GEN_GHOST_DISTANCE = 0.6f;

    [SceneField] Color mFillColor = Color.Clear;

    readonly float[] mRemainTimes = new float[GHOST_NUM];
    CharacterArmat[] mGhosts = [];
    CharacterArmat mPlayer = null!;
    Vector3 mPrevPos;
    /// <summary>
    /// Slot for the next ghost. The ring wraps, so a sixth ghost within 0.4 seconds takes over the
    /// oldest while it still shows.
    /// </summary>
    int mTop;
    bool mIsExec;

    public void Setup(CharacterArmat player, Func<CharacterArmat> makeFigure)
    {
        (mPlayer, mGhosts) = (player, [.. Enumerable.Range(0, GHOST_NUM).Select(_ => makeFigure())]);
        mGhosts.ForEach((ghost, index) =>
        {
            ghost.Name = $"PlayerGhost_{index}";
            ghost.Transform.SetParent(Transform, keepWorld: false);
            ghost.SetLayerRecursively(RaceLayers.Fighters);
            ghost.ChangeFillColor(ARMAT_PARTS_TYPE.BODY, mFillColor);
            ghost.Body!.Renderer.IsVisible = false;
        });
    }

    public void Begin()
    {
        mIsExec = true;
        MakeGhost();
    }

    public void End() => mIsExec = false;

    protected override void OnUpdate()
    {
        if (mIsExec && Vector3.Distance(mPlayer.Transform.Position, mPrevPos) > GEN_GHOST_DISTANCE) MakeGhost();
        for (var i = 0; i < mGhosts.Length; i++)
        {
            mRemainTimes[i] = MathF.Max(0f, mRemainTimes[i] - RaceTimeManager.Delta);
            mGhosts[i].Body!.Renderer.IsVisible = mRemainTimes[i] > 0f;
            // Opacity falls evenly with the time left: at 0.2 of 0.4 seconds it is 0.7 * 0.2 / 0.4
            // = 0.35.
            mGhosts[i].ChangeColor(ARMAT_PARTS_TYPE.BODY, new(0.75f, 0.75f, 0.75f, 0.7f * mRemainTimes[i] / GHOST_REMAIN_TIME));
        }
    }

    void MakeGhost()
    {
        var ghost = mGhosts[mTop];
        // Also restarts the distance that OnUpdate measures.
        ghost.Transform.Position = mPrevPos = mPlayer.Transform.Position;
        ghost.Transform.LocalScale = mPlayer.Transform.Parent!.LocalScale;
        ghost.GetMainSkeleton()!.CopyPose(mPlayer.GetMainSkeleton()!);
        ghost.SetSortOrder(mPlayer.BaseSortOrder - 1, mPlayer.SortingLayer);
        (mRemainTimes[mTop], mTop) = (GHOST_REMAIN_TIME, (mTop + 1) % GHOST_NUM);
    }
}
