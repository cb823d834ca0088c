namespace Velda;

/// <summary>Chooses which difficulties the list of missions shows, and in which order. The choice is saved.</summary>
public class ExpeditionSortDialogUI : OkCancelDialog
{
    /// <summary>By <see cref="EXPEDITION_LEVEL"/>, from the first on.</summary>
    [SceneField] UIButtonEvent[] mDifficultyButtonList = [];

    /// <summary>By <see cref="ExpeditionSortParam"/>.</summary>
    [SceneField] UIButtonEvent[] mParamButtonList = [];
    [SceneField] UIButtonEvent mAscendingButton = null!;
    [SceneField] UIButtonEvent mDescendingButton = null!;
    [SceneField] Common_Button_5_Settings mBtnSetting = null!;

    /// <summary>The missions of one place share the tens of their ids.</summary>
    const uint MissionsOfPlace = 10;

    ExpeditionSortRule m_rule = new();

    static ListMenuSaveData Saved => SaveDataManager.Instance.ListMenuSaveData;

    /// <summary>By the saved rule; within one place, opening or difficulty by the difficulty.</summary>
    public static ExpeditionMst[] Sort(IEnumerable<ExpeditionMst> missions)
    {
        var rule = LoadRule();
        ExpeditionMst[] sorted = [.. missions.Where(row => rule.Difficulty.ElementAtOrDefault((int)row.ExpeditionLevel - 1))
            .OrderBy(row => KeyOf(row, rule.Param)).ThenBy(static row => row.ExpeditionLevel).ThenBy(static row => row.ExpeditionId)];
        if (!rule.IsAscending) Array.Reverse(sorted);
        return sorted;
    }

    /// <param name="onSaved">Not called when the player cancels.</param>
    public void Open(Action onSaved)
    {
        m_rule = LoadRule();
        Open(null, () =>
        {
            Saved.SaveExpeditionSortRule(m_rule);
            onSaved();
        });
    }

    protected override void SetUp()
    {
        base.SetUp();
        foreach (var (index, button) in mDifficultyButtonList.Index())
        {
            button.SetActive(ExpeditionMstTable.Instance.Any(row => (int)row.ExpeditionLevel == index + 1));
            Bind(button, () => m_rule.Difficulty[index] ^= true);
        }
        foreach (var (index, button) in mParamButtonList.Index()) Bind(button, () => m_rule.Param = (ExpeditionSortParam)index);
        Bind(mAscendingButton, () => m_rule.IsAscending = true);
        Bind(mDescendingButton, () => m_rule.IsAscending = false);
    }

    protected override void OpenEvent() => ReflectSettingButtonAll();

    /// <summary>What a damaged file lacks is as usual.</summary>
    static ExpeditionSortRule LoadRule()
    {
        var rule = Saved.LoadExpeditionSortRule();
        rule.Difficulty = [.. rule.Difficulty, .. new ExpeditionSortRule().Difficulty.Skip(rule.Difficulty.Length)];
        if (rule.Param is < ExpeditionSortParam.Open or >= ExpeditionSortParam.COUNT) rule.Param = ExpeditionSortParam.Open;
        return rule;
    }

    /// <summary>A mission opens with its course.</summary>
    static uint KeyOf(ExpeditionMst row, ExpeditionSortParam param) => param switch
    {
        ExpeditionSortParam.Difficulty => (uint)row.ExpeditionLevel,
        ExpeditionSortParam.Area => row.ExpeditionId / MissionsOfPlace,
        _ => row.CourseId,
    };

    void Bind(UIButtonEvent button, Action change) => button.OnClick(() =>
    {
        change();
        ReflectSettingButtonAll();
    });

    void ReflectSettingButtonAll()
    {
        foreach (var (index, button) in mDifficultyButtonList.Index()) mBtnSetting.SetButton(button, m_rule.Difficulty[index]);
        foreach (var (index, button) in mParamButtonList.Index()) mBtnSetting.SetButton(button, index == (int)m_rule.Param);
        mBtnSetting.SetButton(mAscendingButton, m_rule.IsAscending);
        mBtnSetting.SetButton(mDescendingButton, !m_rule.IsAscending);
    }
}
