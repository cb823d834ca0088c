namespace Velda.Race;

public enum STAGE_OBJECT_TYPE { OBJECT_WOODEN_BOX, OBJECT_POT }

/// <summary>Puts the item boxes on the course.</summary>
public class StageObjectManager : CachableSceneComponent
{
    /// <summary>The guide that asks for a tap above a box.</summary>
    [SceneField] Transform mTapUITrans = null!;

    /// <summary>One for each <see cref="STAGE_OBJECT_TYPE"/>.</summary>
    [SceneField] SceneNode[] mStageObjectBase = [];

    PoolSystem<StageObject> mPoolList = null!;
    StageObject? mActiveStageObject;
    int mItemBoxProgressCount;

    public void LoadObject()
    {
        mPoolList = new(Transform);
        for (var type = 0; type < mStageObjectBase.Length; type++) mPoolList.RegistBaseObj(type, mStageObjectBase[type]);
    }

    public void CreateObject(STAGE_OBJECT_TYPE type, Vector3 pos, int lane)
    {
        // There is one guide: a box that was left behind must not hide it from the next.
        if (mActiveStageObject is { IsBreak: false }) mActiveStageObject.OnDisableObject();
        mActiveStageObject = mPoolList.GetPoolObject((int)type)!;
        mActiveStageObject.Transform.LocalPosition = pos;
        mActiveStageObject.OnAppear(mItemBoxProgressCount++, lane, mTapUITrans);
    }

    public void SetVisibleStageObject(bool flg)
    {
        if (mActiveStageObject is { IsBreak: false, CanBreak: true }) mActiveStageObject.SetVisible(flg);
    }
}
