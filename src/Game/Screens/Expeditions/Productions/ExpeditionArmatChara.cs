namespace Velda;

/// <summary>The figure of the character who leaves or comes back. It waits out of sight until it is told to act.</summary>
public class ExpeditionArmatChara : SceneComponent
{
    // Places in the holder's lists of motions.
    const int LOOP_MOTION_WAIT = 0, LOOP_MOTION_FATIGUE = 1, LOOP_MOTION_WIN = 2, LOOP_MOTION_FIGHTSTANCE = 4;
    const int SINGLE_MOTION_START = 1, SINGLE_MOTION_GREAT = 2;

    [SceneField] ArmatRootUI mArmatRootUI = null!;
    [SceneField] Vector3 mPosCenter;
    [SceneField] Vector3 mPosHide;

    /// <summary>Who leaves stands so far to the right of the middle, who comes back so far to the left.</summary>
    [SceneField] float mOffsetX;

    /// <summary>With the weapon and the costume that the character shows.</summary>
    public void Load(uint charaId, Action onCompleted) => mArmatRootUI.Load(charaId, () => CreateArmat(onCompleted));

    public void LoadDefault(uint charaId, Action onEnded) => mArmatRootUI.LoadDefault(charaId, () => CreateArmat(onEnded));

    public void PlayDeparture()
    {
        Place(mPosCenter + Vector3.UnitX * mOffsetX);
        mArmatRootUI.SetDefaultLoopMotion(LOOP_MOTION_FIGHTSTANCE);
        mArmatRootUI.PlaySingleMotion(SINGLE_MOTION_START);
    }

    public void PlayWait()
    {
        Place(mPosCenter - Vector3.UnitX * mOffsetX);
        mArmatRootUI.PlayLoopMotion(LOOP_MOTION_WAIT);
    }

    public void PlayReturn(EXPEDITION_RESULT result)
    {
        if (result == EXPEDITION_RESULT.GREAT) mArmatRootUI.PlaySingleMotion(SINGLE_MOTION_GREAT);
        else mArmatRootUI.PlayLoopMotion(result == EXPEDITION_RESULT.MISS ? LOOP_MOTION_FATIGUE : LOOP_MOTION_WIN);
    }

    public void DestroyArmat() => mArmatRootUI.Destroy();

    void CreateArmat(Action onEnded)
    {
        Place(mPosHide);
        mArmatRootUI.SetDefaultLoopMotion(LOOP_MOTION_WAIT);
        mArmatRootUI.Create(() =>
        {
            mArmatRootUI.SetLocalScaleCharacter(Vector3.One);
            onEnded();
        });
    }

    void Place(Vector3 position) => mArmatRootUI.GetParent().Transform.LocalPosition = position;
}
