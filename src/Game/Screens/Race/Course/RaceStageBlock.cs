namespace Velda.Race;

/// <summary>A piece of scenery as long as a block of the course.</summary>
public class RaceStageBlock : CachableSceneComponent
{
    const int LOOP_INDEX = 0, GOAL_INDEX = 1;
    const int GoalEffectOrder = 25;
    static readonly Vector3 GoalEffectOffset = new(0f, -0.5f, 0f);

    /// <summary>The ordinary look and that of a goal.</summary>
    [SceneField] SceneNode[] mLoopAndGoalObject = [];
    [SceneField] PictureWidget[] mUITextureArray = [];
    [SceneField] Color mCrimsonColor = Color.White;
    [SceneField] Color mDefaultColor = Color.White;

    readonly List<EffectObject> mEffects = [];

    /// <summary>Where the course's effects hang, in units of the world from the piece's middle.</summary>
    [SceneField] public Vector3[] EffectPositionArray { get; private set; } = [];

    /// <summary>A piece of the view or the foreground, which has no goal.</summary>
    [SceneField] public bool IsViewMode { get; private set; }

    public bool IsSpawn { get; private set; }
    public int BlockId { get; private set; } = -1;

    public void ReSpawn(int blockId, bool isGoal, bool isBoss)
    {
        if (IsSpawn) return;
        (BlockId, IsSpawn) = (blockId, true);
        Node.SetActive(true);
        ChangeGoal(isGoal, isBoss);
    }

    public void ChangeGoal(bool isGoal, bool isBoss)
    {
        if (IsViewMode) return;
        ChangeDisplay(isGoal);
        if (isGoal && !isBoss) HangEffect(RaceConfigDataManager.RaceSettings.GoalEffectID, GoalEffectOffset, "Back", GoalEffectOrder);
    }

    public void ChangeDisplay(bool isGoal)
    {
        mLoopAndGoalObject[LOOP_INDEX].SetActive(!isGoal);
        mLoopAndGoalObject[GOAL_INDEX].SetActive(isGoal);
    }

    /// <summary>Loops an effect on the piece for as long as it shows this block.</summary>
    public void HangEffect(uint effectId, Vector3 offset, string sortingLayer, int sortOrder)
    {
        var blockId = BlockId;
        EffectManager.Instance!.DelayGetPoolEffectObject(effectId, effect =>
        {
            if (effect == null) return;
            if (BlockId != blockId)
            {
                effect.SetActive(false);
                return;
            }
            effect.Node.SetLayerRecursively(RaceLayers.Scenery);
            effect.SetParentWorldPosition(true);
            effect.LoopPlay(offset, Transform);
            effect.SetSortingLayer(sortOrder, sortingLayer);
            mEffects.Add(effect);
        });
    }

    public void ShowOff()
    {
        foreach (var effect in mEffects) effect.SetActive(false);
        mEffects.Clear();
        (BlockId, IsSpawn) = (-1, false);
        Node.SetActive(false);
    }

    public void ChangeCrimsonColor(bool flg) => mUITextureArray.ForEach(picture => picture.Color = flg ? mCrimsonColor : mDefaultColor);
    public void SetDepth(int depth) => mUITextureArray.ForEach(picture => picture.Depth = depth);
}
