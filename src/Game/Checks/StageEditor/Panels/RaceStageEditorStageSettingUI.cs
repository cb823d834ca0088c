/*
 * Shows the stage-wide values and lets them be changed. Numbers and the boss dialog write into
 * Stage through Change, which then redraws the labels and the blocks. The background and course
 * dialogs go to the block manager alone and leave Stage as it is. InitUI wires the controls, and
 * SetUI of the base class supplies the stage to show.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>What holds for the whole stage. Background and course only serve the preview: a stage has neither.</summary>
public class RaceStageEditorStageSettingUI : RaceStageEditorSettingUI
{
    const string EmptyIdString = "--------";

    [SceneField] Label mUI_CourseId = null!, mUI_BackGroundId = null!, mUI_BossSetting = null!;
    [SceneField] NumberField mUI_BlockNum = null!, mUI_GoalIndex = null!;
    [SceneField] UIButtonEvent mOnLoadBgSetting = null!, mOnLoadBossSetting = null!, mOnLoadCourceMst = null!;
    [SceneField] BackGroundSelectDialog mSelectBgDialog = null!;
    [SceneField] BossSettingDialog mBossSettingDialog = null!;
    [SceneField] CourseMstSelectDialog mMstSelectDialog = null!;

    public void InitUI()
    {
        // A negative count becomes the fewest blocks, any other goes through Clamp. ShowStage is
        // passed because UpdateUI would also reset the name of the chosen background.
        mUI_BlockNum.OnEntered(count =>
            Change(() => Stage.StageBlockNum = count < 0 ? BlockOperations.FewestBlocks : BlockOperations.Clamp(count), ShowStage));
        mUI_GoalIndex.OnEntered(index => Change(() => Stage.GoalSettings.Index = BlockOperations.Clamp(index)));
        Bind(mOnLoadBgSetting, mSelectBgDialog, () => mSelectBgDialog.Open(mUI_BackGroundId.Text, UpdateBackGround));
        // Stage is read at the click, not here, so the handler follows a stage that is set later.
        Bind(mOnLoadBossSetting, mBossSettingDialog, () =>
            mBossSettingDialog.Open(Stage.BossSettings, boss => Change(() => Stage.BossSettings = boss, ShowStage)));
        Bind(mOnLoadCourceMst, mMstSelectDialog, () => mMstSelectDialog.Open(UpdateMstData));
    }

    protected override void UpdateUI()
    {
        ShowStage();
        mUI_BackGroundId.Text = "マスタ依存";
    }

    /// <summary>All but what only serves the preview.</summary>
    void ShowStage()
    {
        var boss = Stage.BossSettings;
        // 0 means that the stage has no id yet, and shows as dashes.
        mUI_CourseId.Text = Stage.CourseId == 0 ? EmptyIdString : $"{Stage.CourseId}";
        (mUI_BlockNum.Number, mUI_GoalIndex.Number) = (Stage.StageBlockNum, Stage.GoalSettings.Index);
        mUI_BossSetting.Text = $"ブロック {boss.Index}/{boss.BossSettingBlock}/検知 {boss.BossSerchBlockIndex}";
    }

    void UpdateBackGround(string name)
    {
        mUI_BackGroundId.Text = name;
        mBlockMgr.ChangeBackGround(name);
    }

    void UpdateMstData(CourseMst? course) => mBlockMgr.SetCourceMst(course, null);
}
