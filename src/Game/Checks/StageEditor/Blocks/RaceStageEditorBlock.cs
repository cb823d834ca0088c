/*
 * Shows one block of a stage and the things standing on it. Setup must come first, since Mark
 * compares the stage's settings with the index it stores. Mark also asks which background pieces
 * exist, so it has to run again after SetBg. Things given to Add stay until Clear.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>One block as the editor shows it: its number, its marks, its background and what stands on it.</summary>
public class RaceStageEditorBlock : SceneComponent
{
    [SceneField] Label mUI_BlockIndex = null!;
    [SceneField] Widget[] mUI_Frame = [];
    [SceneField] SceneNode mUI_Goal = null!, mUI_Crimson = null!, mUI_Boss = null!, mUI_BossSearch = null!;
    [SceneField] UIButtonEvent mUI_SelectButton = null!;
    [SceneField] BackGroundView mBg = null!;

    readonly List<SceneNode> mStanding = [];
    int mIndex;

    public void Setup(int index, Action onSelected)
    {
        mIndex = index;
        Node.Name = mUI_BlockIndex.Text = $"Block {index}";
        mUI_SelectButton.OnClick(onSelected);
    }

    public void SetBg(BackGroundPieces templates) => mBg.SetBg(templates);

    public void Select(bool isSelected) => mUI_Frame.ForEach(side => side.Color = isSelected ? new(1f, 0f, 0f) : Color.White);

    public void Mark(RaceStageData stage)
    {
        var (isGoal, isBoss) = (IsHere(stage.GoalSettings.Index), IsHere(stage.BossSettings.Index));
        var isCrimson = stage.CrimsonSettings.FindSettingData(mIndex) != null;
        mUI_Goal.SetActive(isGoal);
        mUI_Boss.SetActive(isBoss && mBg.HasMain);
        mUI_BossSearch.SetActive(IsHere(stage.BossSettings.BossSerchBlockIndex) && mBg.HasMain);
        mUI_Crimson.SetActive(isCrimson && mBg.HasAny);
        // The road takes its goal look for the boss too: with the goal on block 5 and the boss on
        // 7, both blocks get it.
        mBg.SetLook(isGoal || isBoss, isCrimson);
    }

    /// <summary>Takes a box or an enemy, which keeps its size in the world.</summary>
    public void Add(SceneNode thing, Vector3 position)
    {
        // The world position is set before the parent, and keepWorld then preserves it, so the
        // block's own place and scale do not shift or resize the thing.
        thing.Transform.Position = position;
        thing.Transform.SetParent(Transform, keepWorld: true);
        thing.SetLayerRecursively(Node.Layer);
        mStanding.Add(thing);
    }

    public void Clear()
    {
        mStanding.ForEach(static thing => DestroyNow(thing));
        mStanding.Clear();
    }

    /// <summary>Block 0 means none.</summary>
    bool IsHere(int index) => index > 0 && index == mIndex;
}
