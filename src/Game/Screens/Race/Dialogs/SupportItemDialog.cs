/*
 * Lists the support items carried into a race and turns a tap on one into a confirmed use.
 * SetupSupportItems hands the full list to the rows, which keep their own group's items and grey
 * out those that CanUse refuses. A tap opens the use dialog, whose confirmation runs Use; that
 * passes the item to the callback from SetUseEvent and closes both dialogs once the callback
 * answers that the item was used. Opening pauses the race clock and sounds, and closing resumes
 * them.
 */
namespace Velda.Race;

/// <summary>The support items that the player carries, in a row for each group. The race stands still while it shows.</summary>
public sealed class SupportItemDialog : BaseDialog
{
    [SceneField] ItemUseDialog mUseDialog = null!;
    [SceneField] SupportItemRow[] mRows = [];
    Action<HaveItemData, Action<bool>>? mOnItemUseEvent;
    bool mIsBossMode;

    /// <summary>A use waits for its answer.</summary>
    bool mIsUseWait;

    public bool IsWindowOpen => IsOpening;
    public bool IsUseWindowOpen => mUseDialog.IsOpening;

    static PlayerController Team => ProductionManager.CharacterManager.PlayerCtrl;

    /// <param name="useItem">Uses an item, and answers whether it did.</param>
    public void SetUseEvent(Action<HaveItemData, Action<bool>>? useItem) => mOnItemUseEvent = useItem;

    public void SetupSupportItems(HaveItemData[] datas, bool isBossMode, bool isDisabledBackKey)
    {
        (mIsBossMode, CannotCloseByAndroidBackKey) = (isBossMode, isDisabledBackKey);
        // A row filters the list by its own group. Capturing the row lets CanUse read that group's
        // limit again later, when an item is tapped.
        foreach (var row in mRows) row.Show(datas, item => CanUse(item, row), item => OnItemUse(item, row));
    }

    /// <param name="noUse">The group is used up for this race.</param>
    public void SetLimitUseState(RACE_USE_GROUP_TYPE type, int reamingCount, bool noUse) =>
        Array.Find(mRows, row => row.Group == type)?.SetUsesLeft(reamingCount, noUse);

    /// <summary>A heal for the healthy, a cure for the well, anything for the dead.</summary>
    public static bool CheckMeaninglessUse(ItemMst item, BattleCharacter runner, IEnumerable<BattleCharacter> team)
    {
        if (runner.IsDead) return true;
        // The first effect of the skill decides. A skill whose first effect is not a heal counts
        // as useful, even if a heal follows.
        if (ActiveSkillMstTable.Require(item.ActiveSkillId).SkillEffectMsts is not [{ EffectType: EFFECT_TYPE.HEAL } heal, ..])
            return false;
        // A team heal is pointless when nobody living has lost health. With members at 100/100,
        // dead, and 80/100, the third fails the test, so the item stays usable.
        return heal.TargetStatusType switch
        {
            TARGET_STATUS_TYPE.HP =>
                (heal.IsTargetTeam ? team : [runner]).All(
                    static member => member.IsDead || member.BattleParam.Hp >= member.BattleParam.MaxHp),
            TARGET_STATUS_TYPE.ABNORMAL_STATUS => !runner.BattleParam.GetAbnormalStatus(),
            _ => false,
        };
    }

    protected override void OpenEvent()
    {
        RaceTimeManager.Instance?.Pause();
        MwSoundManager.PauseAllSE_Voice();
    }

    protected override void CloseEvent()
    {
        RaceTimeManager.Instance?.Resume();
        MwSoundManager.ResumeAllSE_Voice();
    }

    /// <summary>The tutorial waits for a use, whether or not anybody is hurt by then.</summary>
    bool CanUse(HaveItemData data, SupportItemRow row)
    {
        var item = ItemMstTable.Require(data.ItemId);
        // The race type is barred in boss mode and the boss type outside it. An item with neither
        // condition passes in both.
        var excluded = mIsBossMode ? RACE_USE_CONDITION_TYPE.RACE_TYPE : RACE_USE_CONDITION_TYPE.BOSS_TYPE;
        return data.Num > 0 && !row.IsLimit && item.RaceUseCondition != excluded
            && (ProductionManager.CollectionSystem.IsTutorial || !CheckMeaninglessUse(item, Team.CurPlayer!, Team.GetPlayerList()));
    }

    void OnItemUse(HaveItemData data, SupportItemRow row)
    {
        // A further tap is ignored while the use dialog shows, so the item in it is not swapped.
        if (mUseDialog.IsShown) return;
        mUseDialog.SetAndroidBackKey(CannotCloseByAndroidBackKey);
        mUseDialog.SetUseEvent((_, _) => Use(data));
        mUseDialog.Open(
            new ItemDataWithMst(new ItemData { item_uniqid = data.UniqueId, item_id = data.ItemId, amount = (uint)data.Num }), null, null);
        // Judged anew at the tap, since the icons were greyed at setup and the group's limit or
        // the runner's health may have changed since then.
        mUseDialog.ChangeUseButton(CanUse(data, row));
    }

    void Use(HaveItemData data)
    {
        if (mIsUseWait) return;
        mIsUseWait = true;
        mOnItemUseEvent?.Invoke(data, isUsed =>
        {
            // The wait ends on a refusal too. Both dialogs then stay open and the player can try
            // again.
            mIsUseWait = false;
            if (!isUsed) return;
            mUseDialog.Close();
            Close();
        });
    }
}

/// <summary>The items of one group, and how often the group may still be used.</summary>
public sealed class SupportItemRow : SceneComponent
{
    [SceneField] ItemIcon[] mIcons = [];
    [SceneField] Label mReamingCountLabel = null!;
    [SceneField] Label mHasNoneLabel = null!;

    [SceneField] public RACE_USE_GROUP_TYPE Group { get; private set; }
    public bool IsLimit { get; private set; }

    public void Show(HaveItemData[] carried, Predicate<HaveItemData> canUse, Action<HaveItemData> onTap)
    {
        var items = carried.Select(static data => (Data: data, Mst: ItemMstTable.Require(data.ItemId)))
            .Where(item => item.Mst.RaceUseGroupType == Group).OrderBy(static item => item.Mst.SortId).ToArray();
        mHasNoneLabel.SetText(items.Length == 0 ? SystemTextKey.RaceSupportItem_None.ToText() : "");
        // With three items and five icons, slots 0 to 2 show and slots 3 and 4 are hidden. The Zip
        // below stops at the shorter of the two lists.
        for (var slot = 0; slot < mIcons.Length; slot++) mIcons[slot].SetActive(slot < items.Length);
        foreach (var (icon, (data, mst)) in mIcons.Zip(items))
        {
            icon.SetIcon(mst, (uint)data.Num, () => onTap(data), null);
            icon.SetIconName(mst.ItemName);
            icon.SetGrayout(!canUse(data));
        }
    }

    public void SetUsesLeft(int count, bool isLimit)
    {
        // A limit is final: once it is set, later calls change neither the count nor the icons.
        if (IsLimit) return;
        IsLimit = isLimit;
        mReamingCountLabel.SetText(count);
        if (isLimit) Array.ForEach(mIcons, static icon => icon.SetGrayout(true));
    }
}
