using Velda.Race;

namespace Velda.StageEditor;

/// <summary>Asks where the boss stands, in which formation, and from where it is sought.</summary>
public class BossSettingDialog : OkCancelDialog
{
    /// <summary>The fourth formation is not offered; a stage that has it keeps it.</summary>
    static readonly string[] s_patterns = Enum.GetNames<BOSS_SETTING_BLOCK_PATTERN>()[..(int)BOSS_SETTING_BLOCK_PATTERN.PATTERN_D];

    [SceneField] NumberField mInput_BlockIndex = null!, mInput_SearchBlockIndex = null!;
    [SceneField] ChoiceList mList = null!;
    [SceneField] UIButtonEvent mClearButton = null!;

    /// <param name="onOk">Gets a new record: the given one is only read.</param>
    public void Open(BossSettingData boss, Action<BossSettingData> onOk)
    {
        Open(onCancel: null, () => onOk(new()
        {
            Index = BlockOperations.Clamp(mInput_BlockIndex.Number),
            BossSerchBlockIndex = BlockOperations.Clamp(mInput_SearchBlockIndex.Number),
            BossSettingBlock = (BOSS_SETTING_BLOCK_PATTERN)mList.Selected,
        }));
        Show(boss);
    }

    protected override void SetUp()
    {
        base.SetUp();
        mClearButton.OnClick(() => Show(new()));
    }

    void Show(BossSettingData boss)
    {
        (mInput_BlockIndex.Number, mInput_SearchBlockIndex.Number) = (boss.Index, boss.BossSerchBlockIndex);
        mList.Show(s_patterns, (int)boss.BossSettingBlock);
    }
}
