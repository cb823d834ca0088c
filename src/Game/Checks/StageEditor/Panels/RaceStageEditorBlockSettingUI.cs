/*
 * Lets a block be picked by number or with two arrows, and its item, enemy and crimson settings be
 * edited in dialogs. The three settings are looked up in the stage at each read, so labels and
 * dialogs follow the selection. A confirmed choice goes through Put, which changes the stage,
 * rewrites the labels and has the blocks redrawn.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>Selects a block, and shows and changes what stands on it.</summary>
public class RaceStageEditorBlockSettingUI : RaceStageEditorSettingUI
{
    const int None = PatternSettingDialog.None;

    [SceneField] NumberField mUI_SelectBlock = null!;
    [SceneField] Label mUI_ItemSetting = null!, mUI_EnemySetting = null!, mUI_CrimsonRushSetting = null!;
    [SceneField] UIButtonEvent mOnSelectBlockLeft = null!, mOnSelectBlockRight = null!;
    [SceneField] UIButtonEvent mOnLoadItemSetting = null!, mOnLoadEnemySetting = null!, mOnLoadCrinsomSetting = null!;
    [SceneField] PatternSettingDialog mItemSettingDialog = null!, mEnemySettingDialog = null!, mCrimsonRushSettingDialog = null!;
    [SceneField] RaceStageEditorCamera mCamera = null!;

    int Selected => mBlockMgr.SelectedBlock;
    ItemSettingData? Item => Stage.ItemSettings.FindSettingData(Selected);
    EnemySettingData? Enemy => Stage.EnemySettings.FindSettingData(Selected);
    CrimsonSettingData? Crimson => Stage.CrimsonSettings.FindSettingData(Selected);

    public void InitUI()
    {
        mUI_SelectBlock.OnEntered(LookAt);
        mOnSelectBlockLeft.OnClick(() => LookAt(Selected - 1));
        mOnSelectBlockRight.OnClick(() => LookAt(Selected + 1));
        Bind(mOnLoadItemSetting, mItemSettingDialog, () =>
            mItemSettingDialog.Open(Selected, [PatternChoice.Of(Item?.ItemSettingBlock)], chosen => SetItemPattern(chosen[0])));
        Bind(mOnLoadEnemySetting, mEnemySettingDialog, () => mEnemySettingDialog.Open(Selected,
            [PatternChoice.Of(Enemy?.EnemySettingBlock), PatternChoice.Of(Enemy?.EnemySettingLane)],
            chosen => SetEnemyPattern(chosen[0], chosen[1])));
        Bind(mOnLoadCrinsomSetting, mCrimsonRushSettingDialog, () => mCrimsonRushSettingDialog.Open(Selected,
            [PatternChoice.Of(Crimson?.CrimsonSettingBlock)], chosen => SetCrimsonRushPattern(chosen[0])));
    }

    public void SetSelectedBlock(int index)
    {
        // Stepping left from block 0 stays on 0, and right from 99 stays on 99. The limit is the
        // buffer and not the stage's length, so a block past the stage's end can be selected.
        mBlockMgr.SetSelectedBlock(BlockOperations.Clamp(index));
        UpdateUI();
    }

    /// <summary>Selects a block and moves the view onto it.</summary>
    public void LookAt(int index)
    {
        SetSelectedBlock(index);
        // Uses Selected and not index, which may lie outside the buffer: typing 150 moves the view
        // to block 99.
        mCamera.LookAt(mBlockMgr.PositionOf(Selected));
    }

    protected override void UpdateUI()
    {
        const string empty = PatternSettingDialog.NoneText;
        mUI_SelectBlock.Number = Selected;
        mUI_ItemSetting.Text = Item is { } item ? $"配置　{item.ItemSettingBlock}" : empty;
        mUI_EnemySetting.Text = Enemy is { } wave ? $"配置　　{wave.EnemySettingBlock}\r\nレーン　{wave.EnemySettingLane}" : empty;
        mUI_CrimsonRushSetting.Text = Crimson is { } rush ? $"{rush.CrimsonSettingBlock}" : empty;
    }

    void SetItemPattern(int pattern) => Put(ref Stage.ItemSettings,
        pattern == None ? null : new() { ItemSettingBlock = (ITEM_SETTING_BLOCK_PATTERN)pattern });

    /// <summary>
    /// The setting is removed only when both lists are at none; one chosen pattern is enough to
    /// keep it.
    /// </summary>
    void SetEnemyPattern(int pattern, int lane) => Put(ref Stage.EnemySettings, pattern == None && lane == None
        ? null
        : new() { EnemySettingBlock = (ENEMY_SETTING_BLOCK_PATTERN)pattern, EnemySettingLane = (ENEMY_SETTING_LANE_PATTERN)lane });

    void SetCrimsonRushPattern(int pattern) => Put(ref Stage.CrimsonSettings,
        pattern == None ? null : new() { CrimsonSettingBlock = (CRIMSON_RUSH_SETTING_BLOCK_PATTERN)pattern });

    /// <summary>
    /// The array comes by reference because a new one takes its place in the stage. The setting
    /// needs no Index, since a copy gets the selected block's; null removes what is there.
    /// </summary>
    void Put<T>(ref T[] settings, T? setting) where T : SettingData
    {
        // This goes first, as both the labels and the blocks are drawn from the stage.
        settings = settings.CreateNewArraySetData(Selected, setting);
        UpdateUI();
        mBlockMgr.Show(Stage);
    }
}
