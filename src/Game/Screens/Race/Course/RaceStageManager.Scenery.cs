namespace Velda.Race;

// The course as it is seen: road, distant view and foreground, each at its own speed.
partial class RaceStageManager
{
    public const string BACKGROUND_PATH = "Stage/BackGround/{0}/{1}";

    /// <summary>Units of scenery that a layer with the factor 1 moves while the camera moves one of the world.</summary>
    const float ScrollRate = 5f;
    const float MirroredAbove = 10f;

    [SceneField] SceneryLayer mBackLayer = null!;
    [SceneField] SceneryLayer mViewLayer = null!;
    [SceneField] SceneryLayer mFrontLayer = null!;

    RaceBackgroundMst? mBackground;
    float mFrontScrollSpeed;
    float mBackScrollSpeed;
    float mPreWorldPosX;

    public uint[]? GetExclusionLanes => mBackground?.ExclusionLanes;

    public RaceBackgroundMst? GetBackGroundMst() => mBackground;

    public void ChangeCrimsonColor(bool flg)
    {
        foreach (var layer in (SceneryLayer[])[mBackLayer, mViewLayer, mFrontLayer]) layer.ChangeCrimsonColor(flg);
    }

    public void DisableUpdate() => ProductionManager.VeldaRaceCamera.CameraMoveCallback -= CalcCameraStageProgress;

    void LoadScenery(uint backgroundId, Action onCompleted)
    {
        mBackground = RaceBackgroundMstTable.FindRow(backgroundId);
        var row = mBackground ?? RaceBackgroundMstTable.Instance.First();
        (mFrontScrollSpeed, mBackScrollSpeed) = (row.ScrollParam[0], row.ScrollParam[1]);
        mViewLayer.IsMirrored = mBackScrollSpeed > MirroredAbove;
        new MultiTask
        {
            ended => mBackLayer.Load(PathOf(""), row.FrontEffectIds.FirstOrDefault(), ended),
            ended => mFrontLayer.Load(PathOf("_front"), 0, ended),
            ended => mViewLayer.Load(PathOf("_view"), row.BackEffectIds.FirstOrDefault(), ended),
        }.Play(onCompleted);

        string PathOf(string suffix) => string.Format(BACKGROUND_PATH, row.RaceBackgroundId, row.RaceBackgroundId + suffix);
    }

    void SetupScenery()
    {
        mBackLayer.FindBlock = GetBlockData;
        mStageObjectMgr.LoadObject();
        ProductionManager.VeldaRaceCamera.CameraMoveCallback += CalcCameraStageProgress;
        CalcCameraStageProgress(Vector3.Zero);
    }

    void CalcCameraStageProgress(Vector3 position)
    {
        // What is cut off here counts at the next move, so that the layers keep their speed at any frame rate.
        var moved = MathF.Truncate((position.X - mPreWorldPosX) * 100f) / 100f;
        mPreWorldPosX += moved;
        mViewLayer.Scroll(moved * ScrollRate * mBackScrollSpeed);
        mFrontLayer.Scroll(moved * ScrollRate * mFrontScrollSpeed);
        mBackLayer.ShowAround(position);
        mViewLayer.ShowAround(position);
        mFrontLayer.ShowAround(position);
    }
}
