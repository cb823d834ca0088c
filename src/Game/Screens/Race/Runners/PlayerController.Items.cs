/*
 * Lets the runner use two kinds of items, both kept in mUseItemSystem. SetupItems fills the bag
 * and wires the windows, so it has to run before a button or dialog can answer. A race item goes
 * from GetRaceItem to OnUseRaceItem, which may play an effect first, and then to FireRaceItem; the
 * two mSaveRaceItem fields hold it in between, and a null skill means nothing is pending. A
 * support item goes from the dialog through UseSupportItem, with a server request where needed, to
 * OnUseSupportItem, which counts uses per group.
 */
namespace Velda.Race;

// The one item out of a box on the course, and the support items out of the player's bag.
partial class PlayerController
{
    const int MostUsesOfGroup = 3;

    [SceneField] RaceItemWindow mRaceItemWindow = null!;
    [SceneField] SupportItemDialog mSupportItemDialog = null!;

    readonly UseItemSystem mUseItemSystem = new();
    /// <summary>
    /// Uses so far by group; a group that was never used has no entry and counts as 0.
    /// </summary>
    readonly Dictionary<RACE_USE_GROUP_TYPE, int> mSupportItemUseCount = [];

    /// <summary>The skill of the race item that is being got ready.</summary>
    ActiveSkillMst? mSaveRaceItemSkill;
    EffectObject? mSaveRaceItemEffect;

    public SupportItemDialog GetSupportItemDialog() => mSupportItemDialog;

    /// <summary>A gift of the tutorial, which the server knows nothing of.</summary>
    public void AddSupportItem(uint itemId) => mUseItemSystem.AddUseItem(new HaveItemData(0, itemId, 1, ITEM_TYPE.SUPPORT));

    /// <summary>False when the runner holds one already.</summary>
    public bool GetRaceItem(uint itemId)
    {
        // The refusal comes before the item is stored, so a box taken while one is held adds
        // nothing to mUseItemSystem.
        if (mRaceItemWindow.IsHaveItem) return false;
        var item = new HaveItemData(0, itemId, 1, ITEM_TYPE.RACE);
        mUseItemSystem.AddUseItem(item);
        mRaceItemWindow.SetRaceItem(item);
        return true;
    }

    void SetupItems()
    {
        foreach (var item in Config.SupportItemArray)
            mUseItemSystem.AddUseItem(new HaveItemData(item.ItemUniqueId, item.ItemId, (int)item.Amount, ITEM_TYPE.SUPPORT));
        mItemButton.SetExecuteEvent(OpenSupportItems);
        mSupportItemDialog.SetUseEvent(UseSupportItem);
        // Undoes the flag set in OpenSupportItems; while it stays true the dialog cannot be opened
        // again.
        mSupportItemDialog.SetCloseEvent(static () => Director.IsMenu = false);
        mRaceItemWindow.SetupWindow();
        mRaceItemWindow.SetUseEvent(item => OnUseRaceItem(item.ItemId));
    }

    static ActiveSkillMst SkillOf(uint itemId) => ActiveSkillMstTable.Require(ItemMstTable.Require(itemId).ActiveSkillId);

    bool OnUseRaceItem(uint itemId)
    {
        // Nothing below happens unless the use system accepts the use, so a refused press keeps
        // the runner's state as it was.
        if (!mUseItemSystem.OnUseItem(itemId)) return false;
        mCurPlayer.BattleParam.ClearTemporaryAttackAbnormalData();
        // Saved before the effect plays, because FireRaceItem does nothing when it finds no saved
        // skill.
        mSaveRaceItemSkill = SkillOf(itemId);
        // A skill without effect ids asks the pool for the default id. When the pool yields
        // nothing, the item fires at once instead of waiting for an effect to end.
        mSaveRaceItemEffect = EffectManager.Instance!.GetPoolEffectObject(mSaveRaceItemSkill.SkillProductionEffectId.FirstOrDefault());
        if (mSaveRaceItemEffect == null)
        {
            FireRaceItem();
            return true;
        }
        mSaveRaceItemEffect.Node.SetLayerRecursively(RaceLayers.Fighters);
        mSaveRaceItemEffect.Play(Vector3.Zero, mCurPlayer.Trans, FireRaceItem);
        mSaveRaceItemEffect.SetSortingLayer(mCurPlayer.GetEffectSortOrder(), mCurPlayer.GetSortingLayerName());
        return true;
    }

    /// <summary>
    /// Ends the waiting, either straight from OnUseRaceItem or when the effect has played. Both
    /// fields are cleared before the skill is called, so a second call for the same item returns at
    /// the first line. Once the race has ended the item is announced but its skill is not called.
    /// </summary>
    void FireRaceItem()
    {
        if (mSaveRaceItemSkill is not { } skill) return;
        (mSaveRaceItemSkill, mSaveRaceItemEffect) = (null, null);
        AnnounceItem(skill);
        if (!ProductionManager.IsGameEndCondition) Characters.CallRaceItemActiveSkill(skill.ActiveSkillId, mCurPlayer);
    }

    /// <summary>
    /// Brings a pending item into force without waiting for its effect, through the skip variant of
    /// the skill call, and then clears up. It does nothing when no item is pending.
    /// </summary>
    void SkipRaceItemEffect()
    {
        if (mSaveRaceItemSkill is not { } skill) return;
        AnnounceItem(skill);
        Characters.CallRaceItemSkipActiveSkill(skill.ActiveSkillId, mCurPlayer);
        DropRaceItemEffect();
    }

    void DropRaceItemEffect()
    {
        if (mSaveRaceItemSkill == null) return;
        // Cleared before ForceEnd, so that FireRaceItem finds nothing to fire should ending the
        // effect run its callback.
        mSaveRaceItemSkill = null;
        mSaveRaceItemEffect?.ForceEnd();
        mSaveRaceItemEffect = null;
        mRaceItemWindow.ResetWindow();
    }

    void AnnounceItem(ActiveSkillMst skill)
    {
        // Judges by the first effect of the skill alone, so the list must not be empty; a status
        // other than HP or MP is not announced.
        if (skill.SkillEffectMsts[0].TargetStatusType is (TARGET_STATUS_TYPE.HP or TARGET_STATUS_TYPE.MP) and var status)
            Announce.CallAnnounceItemStatus(mCurPlayer.GetCharaID, status);
    }

    /// <summary>
    /// Group NONE has no limit. For the others, two uses leave 3 - 2 = 1, and after the third the
    /// result is 0, which bars the group.
    /// </summary>
    int UsesLeft(RACE_USE_GROUP_TYPE group) =>
        group == RACE_USE_GROUP_TYPE.NONE ? int.MaxValue : MostUsesOfGroup - mSupportItemUseCount.GetValueOrDefault(group);

    void OpenSupportItems()
    {
        if (Director.IsMenu || ProductionManager.IsGameEndCondition || Director.IsSpecialProduction) return;
        Director.IsMenu = true;
        mSupportItemDialog.OpenWindow(null);
        mSupportItemDialog.SetupSupportItems(mUseItemSystem.GetHaveSupportItems(), IsBossBattle, NavigationUI.IsPlaying);
        foreach (var group in (RACE_USE_GROUP_TYPE[])[RACE_USE_GROUP_TYPE.GROUP_A, RACE_USE_GROUP_TYPE.GROUP_B])
            mSupportItemDialog.SetLimitUseState(group, UsesLeft(group), UsesLeft(group) <= 0);
    }

    void UseSupportItem(HaveItemData held, Action<bool> onCompleted)
    {
        var row = ItemMstTable.Require(held.ItemId);
        // Names the condition that does not fit the present mode: race items are barred in a boss
        // battle, boss items outside one. Other conditions pass.
        var barred = IsBossBattle ? RACE_USE_CONDITION_TYPE.RACE_TYPE : RACE_USE_CONDITION_TYPE.BOSS_TYPE;
        if (row.RaceUseCondition == barred || UsesLeft(row.RaceUseGroupType) <= 0 || !mUseItemSystem.CheckUseItem(held.ItemId))
            onCompleted(false);
        else if (held.UniqueId == 0) OnAnswer(true);
        else Collection.SendUseSpportItem([mCurPlayer.GetCharaID], held.UniqueId, 1, OnAnswer);

        // Runs directly for an item with unique id 0, which needs no request, and otherwise as the
        // answer to the request. The item is spent only on acceptance, and the dialog is told the
        // outcome either way.
        void OnAnswer(bool isAccepted)
        {
            if (isAccepted)
            {
                OnUseSupportItem(row);
                if (held.UniqueId != 0) Collection.AddUseItemData(held.UniqueId, held.ItemId);
            }
            onCompleted(isAccepted);
        }
    }

    void OnUseSupportItem(ItemMst item)
    {
        mUseItemSystem.OnUseItem(item.ItemId);
        // Group NONE is counted as well, though UsesLeft ignores that number.
        mSupportItemUseCount[item.RaceUseGroupType] = mSupportItemUseCount.GetValueOrDefault(item.RaceUseGroupType) + 1;
        mCurPlayer.PlayVoice(item.EffectType == EFFECT_TYPE.HEAL ? SoundDataKey.CV1001_300190 : SoundDataKey.CV1001_300200, false);

        var skill = SkillOf(item.ItemId);
        var effect = skill.SkillEffectMsts[0];
        // The runner is hit first, and its result decides whether teammates, announcement and
        // recovery display follow. The item and the use are already booked at this point.
        if (!OnSimpleSkillEffect(effect, mCurPlayer)) return;
        if (effect.IsTargetTeam)
            foreach (var member in AliveOtherPlayers) OnSimpleSkillEffect(effect, member);
        AnnounceItem(skill);
        if (effect.TargetStatusType == TARGET_STATUS_TYPE.MP) mSkillButtonUIArray.ForEach((_, slot) => OnSkillRecoveryProduct(slot));
        mCurPlayer.OnLookMove();
    }

    /// <summary>Lets an effect act at once, without the play of a skill.</summary>
    bool OnSimpleSkillEffect(SkillEffectMst effect, PlayerCharacter target)
    {
        // Power is kept in percent: 150 becomes a factor of 1.5.
        var hit = AttackUtility.CreateSkillData(effect.SkillEffectPower / 100f, 0f, 1f, false, 1f, effect, mCurPlayer);
        return AttackUtility.CommonHit(hit, target, target == mCurPlayer, true, null);
    }
}
