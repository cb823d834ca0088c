/*
 * Keeps one view for each block of the editor's buffer, made once by Init, and redraws them from
 * the stage last given to Show. Show switches off the views past the stage's end and rebuilds the
 * boxes and enemies on the others. ChangeBackGround and SetCourceMst load what they need and then
 * show that same stage again. Init has to finish before a stage with boxes or enemies is shown,
 * because it loads the settings, the box and the first skeletons.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>Shows a stage as a row of blocks, with boxes and enemies where the race puts them.</summary>
public class RaceStageEditorBlockMgr : SceneComponent
{
    const string SettingsPath = "DataAssets/Race/RaceStageSettings", BoxPath = "scenes/race/Box";
    const uint DefaultEnemyId = 11000001;
    const int Lanes = 4, EnemyOrder = 50;
    static readonly Vector3 EnemyScale = new(0.4f, 0.4f, 1f);

    public Action<int>? mOnSelectedBlock;

    [SceneField] RaceStageEditorBlock mBlockObject = null!;
    [SceneField] CharacterArmatManager mArmatMgr = null!;

    readonly List<RaceStageEditorBlock> mBlockList = [];
    RaceStageSettings mSettings = null!;
    SceneNode mItemObject = null!;
    RaceStageData mStage = new();

    /// <summary>The skeletons of the course's enemies, and for each wave the place of its own among them, counted from 1.</summary>
    ArmatMst[] mCharaArmat = [];
    uint[] mPositionInfo = [];
    CourseMst? mCouseMst;
    string? mBackGround;

    public int SelectedBlock { get; private set; }

    public void Init(Action onCompleted)
    {
        for (var i = 0; i < BlockOperations.BufferSize; i++) mBlockList.Add(CreateView(i));
        new SingleTask
        {
            ended => Loader.Load<RaceStageSettings>(SettingsPath, settings => { mSettings = settings!; ended(); }).AddTo(this),
            ended => Loader.Load<SceneNode>(BoxPath, box => { mItemObject = box!; ended(); }).AddTo(this),
            ended => SetCourceMst(null, ended),
        }.Play(onCompleted);
    }

    public Vector3 PositionOf(int index) => mBlockList[index].Transform.Position;

    public void SetSelectedBlock(int index)
    {
        // The old block is unlit before the new one is lit, so selecting the same block twice
        // leaves it lit.
        mBlockList[SelectedBlock].Select(false);
        mBlockList[SelectedBlock = index].Select(true);
    }

    /// <summary>Draws everything anew.</summary>
    public void Show(RaceStageData stage)
    {
        mStage = stage;
        foreach (var (index, view) in mBlockList.Index())
        {
            view.Clear();
            view.Node.SetActive(index < stage.StageBlockNum);
            if (index >= stage.StageBlockNum) continue;
            view.Mark(stage);
            if (stage.ItemSettings.FindSettingData(index) != null) AddItems(view);
            if (stage.EnemySettings.FindSettingData(index) is { } wave) AddEnemies(view, wave);
        }
    }

    public void ChangeBackGround(string name) => RaceStageEditorDataUtil.LoadBackGroundBlueprint(mBackGround = name, templates =>
    {
        // Loads may end out of order, so only the background asked for last is used: after A and
        // then B, a late A is dropped. The component may also be gone by now.
        if (this == null || name != mBackGround) return;
        foreach (var view in mBlockList) view.SetBg(templates);
        Show(mStage);
    });

    /// <summary>Shows the waves with the enemies of a course; without any, with the default one.</summary>
    public void SetCourceMst(CourseMst? course, Action? onCompleted)
    {
        mCouseMst = course;
        var enemyIds = (course?.CourseEnemyIdList ?? []).Select(static id => CourseEnemyMstTable.Require(id).EnemyId);
        // Without a course, or with one that lists no enemies, this still gives one skeleton, the
        // default enemy's, which AddEnemies needs for its fallback.
        var skeletons = enemyIds.DefaultIfEmpty(DefaultEnemyId).Select(SkeletonOf).ToArray();
        var places = EnemyPositionMstTable.FindRow(course?.EnemyPositionList.FirstOrDefault() ?? 0)?.PositionInfo ?? [];
        MultiTask.Play(skeletons.SelectTask(skeleton => loaded => mArmatMgr.LoadArmat(skeleton, loaded)), () =>
        {
            // Both arrays change together, once the skeletons are loaded, and only for the course
            // asked for last. An outdated call still reports its completion.
            if (course == mCouseMst) (mCharaArmat, mPositionInfo) = (skeletons, places);
            Show(mStage);
            onCompleted.Call();
        });
    }

    /// <summary>Enemies that never come in a crimson rush have only their usual skeleton.</summary>
    static ArmatMst SkeletonOf(uint enemyId)
    {
        var enemy = EnemyMstTable.Require(enemyId);
        return ArmatMstTable.FindRow(enemy.ArmatIdCrimson) ?? ArmatMstTable.Require(enemy.ArmatId);
    }

    RaceStageEditorBlock CreateView(int index)
    {
        var view = Instantiate(mBlockObject, Transform);
        view.Transform.LocalPosition = new(index * RaceStageSettings.MAP_WIDTH, 0f, 0f);
        view.Setup(index, () => mOnSelectedBlock?.Invoke(index));
        return view;
    }

    void AddItems(RaceStageEditorBlock view)
    {
        for (var lane = 0; lane < Lanes; lane++)
            view.Add(Instantiate(mItemObject), mSettings.CalcItemPossition(view.Transform.Position, lane));
    }

    void AddEnemies(RaceStageEditorBlock view, EnemySettingData wave)
    {
        // The wave's place in the stage's array picks an entry of mPositionInfo, which counts
        // skeletons from 1. For the third wave and [1, 3, 2] the place is 2, so mCharaArmat[1] is
        // used. A missing or zero entry leads to index -1, which finds nothing, and the first
        // skeleton is taken.
        var place = (int)mPositionInfo.ElementAtOrDefault(Array.IndexOf(mStage.EnemySettings, wave));
        var skeleton = mCharaArmat.ElementAtOrDefault(place - 1) ?? mCharaArmat[0];
        // Enemy lanes run from 1 to 4, unlike the box lanes, 0 to 3, so the orders passed on are
        // 51 to 54.
        for (var lane = 1; lane <= Lanes; lane++)
        {
            var enemy = mArmatMgr.CreateCharacterArmat(skeleton, EnemyOrder + lane, "Character", isShadowBone: false);
            enemy.Transform.LocalScale = EnemyScale;
            enemy.PlayBody("wait", isLoop: true);
            view.Add(enemy.Node, mSettings.CalcEnemyPosition(view.Transform.Position, lane, wave, CHARA_SIZE_TYPE.SIZE_S));
        }
    }
}
