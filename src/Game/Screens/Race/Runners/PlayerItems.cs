/*
 * Holds the team's items as a component of its own and acts on whoever runs through m_team. Setup
 * must come first: it stores the team, fills the use system and connects button, dialog and
 * window. A race item waits in the two mSaveRaceItem fields while its effect plays, until it is
 * fired, skipped or dropped. A support item is checked, confirmed by the server if it has a unique
 * id, and then applied through PlayerController.OnSimpleSkillEffect.
 */
namespace Velda.Race;

/// <summary>The one item out of a box on the course, and the support items out of the player's bag.</summary>
public sealed class PlayerItems : SceneComponent
{
    const int MostUsesOfGroup = 3;

    readonly UseItemSystem mUseItemSystem = new();
    /// <summary>
    /// Never reset here, so the limit per group holds for the life of this component.
    /// </summary>
    readonly Dictionary<RACE_USE_GROUP_TYPE, int> mSupportItemUseCount = [];

    /// <summary>The skill of the race item that is being got ready.</summary>
    ActiveSkillMst? mSaveRaceItemSkill;
    EffectObject? mSaveRaceItemEffect;
    /// <summary>
    /// Set by Setup; Runner and the support item methods depend on it.
    /// </summary>
    PlayerController m_team = null!;

    [SceneField] public ItemButtonUI ItemButton { get; private set; } = null!;
    [SceneField] public RaceItemWindow RaceItemWindow { get; private set; } = null!;
    [SceneField] public SupportItemDialog SupportItemDialog { get; private set; } = null!;

    static ProductionManager Director => ProductionManager.Instance;
    static CharacterManager Characters => ProductionManager.CharacterManager;
    static RaceResultCollectionSystem Collection => ProductionManager.CollectionSystem;
    static AnnounceUI Announce => ProductionManager.AnnounceUI;

    /// <summary>
    /// Read afresh on each use, so after a change of runner a pending item acts for the new one. It
    /// needs a present runner.
    /// </summary>
    PlayerCharacter Runner => m_team.CurPlayer!;

    public void Setup(PlayerController team)
    {
        m_team = team;
        // Items from the configuration bring their unique id with them, which later decides
        // whether a use is reported to the server.
        foreach (var item in RaceConfigDataManager.Instance.SupportItemArray)
            mUseItemSystem.AddUseItem(new HaveItemData(item.ItemUniqueId, item.ItemId, (int)item.Amount, ITEM_TYPE.SUPPORT));
        ItemButton.SetExecuteEvent(OpenSupportItems);
        SupportItemDialog.SetUseEvent(UseSupportItem);
        SupportItemDialog.SetCloseEvent(static () => Director.IsMenu = false);
        RaceItemWindow.SetupWindow();
        RaceItemWindow.SetUseEvent(item => OnUseRaceItem(item.ItemId));
    }

    /// <summary>A gift of the tutorial, which the server knows nothing of.</summary>
    public void AddSupportItem(uint itemId) => mUseItemSystem.AddUseItem(new HaveItemData(0, itemId, 1, ITEM_TYPE.SUPPORT));

    /// <summary>False when the runner holds one already.</summary>
    public bool GetRaceItem(uint itemId)
    {
        // Checked before storing, so the window and the use system take up an item together or not
        // at all.
        if (RaceItemWindow.IsHaveItem) return false;
        var item = new HaveItemData(0, itemId, 1, ITEM_TYPE.RACE);
        mUseItemSystem.AddUseItem(item);
        RaceItemWindow.SetRaceItem(item);
        return true;
    }

    /// <summary>
    /// Two lookups: the item row gives the id of the skill row that describes what the item does.
    /// </summary>
    static ActiveSkillMst SkillOf(uint itemId) => ActiveSkillMstTable.Require(ItemMstTable.Require(itemId).ActiveSkillId);

    bool OnUseRaceItem(uint itemId)
    {
        if (!mUseItemSystem.OnUseItem(itemId)) return false;
        Runner.BattleParam.ClearTemporaryAttackAbnormalData();
        // The skill is the mark of a pending item and must be set before Play, whose callback
        // FireRaceItem relies on it.
        mSaveRaceItemSkill = SkillOf(itemId);
        mSaveRaceItemEffect = EffectManager.Instance!.GetPoolEffectObject(mSaveRaceItemSkill.SkillProductionEffectId.FirstOrDefault());
        // With no effect to wait for, the item is fired in the same call; the result is true in
        // both cases, as the item has been used.
        if (mSaveRaceItemEffect == null)
        {
            FireRaceItem();
            return true;
        }
        mSaveRaceItemEffect.Node.SetLayerRecursively(RaceLayers.Fighters);
        mSaveRaceItemEffect.Play(Vector3.Zero, Runner.Trans, FireRaceItem);
        mSaveRaceItemEffect.SetSortingLayer(Runner.GetEffectSortOrder(), Runner.GetSortingLayerName());
        return true;
    }

    /// <summary>
    /// Takes the skill out of the fields before acting on it, so an item cannot fire twice. After
    /// the end of the race just the announcement remains.
    /// </summary>
    void FireRaceItem()
    {
        if (mSaveRaceItemSkill is not { } skill) return;
        (mSaveRaceItemSkill, mSaveRaceItemEffect) = (null, null);
        AnnounceItem(skill);
        if (!ProductionManager.IsGameEndCondition) Characters.CallRaceItemActiveSkill(skill.ActiveSkillId, Runner);
    }

    /// <summary>An item that is being got ready takes effect now.</summary>
    public void SkipRaceItemEffect()
    {
        if (mSaveRaceItemSkill is not { } skill) return;
        AnnounceItem(skill);
        Characters.CallRaceItemSkipActiveSkill(skill.ActiveSkillId, Runner);
        // Comes after the skill call: the item has already taken effect, and this ends the picture
        // and empties the window.
        DropRaceItemEffect();
    }

    public void DropRaceItemEffect()
    {
        // Without a pending item the window is left alone, so one that is held but not yet used
        // stays there.
        if (mSaveRaceItemSkill == null) return;
        mSaveRaceItemSkill = null;
        mSaveRaceItemEffect?.ForceEnd();
        mSaveRaceItemEffect = null;
        RaceItemWindow.ResetWindow();
    }

    void AnnounceItem(ActiveSkillMst skill)
    {
        // Looks at the first effect and reports it if it concerns HP or MP; the skill needs at
        // least one effect.
        if (skill.SkillEffectMsts[0].TargetStatusType is (TARGET_STATUS_TYPE.HP or TARGET_STATUS_TYPE.MP) and var status)
            Announce.CallAnnounceItemStatus(Runner.GetCharaID, status);
    }

    /// <summary>
    /// NONE is unlimited. Otherwise, with one use booked, 3 - 1 = 2 remain, and at 0 the dialog
    /// shows the group as used up.
    /// </summary>
    int UsesLeft(RACE_USE_GROUP_TYPE group) =>
        group == RACE_USE_GROUP_TYPE.NONE ? int.MaxValue : MostUsesOfGroup - mSupportItemUseCount.GetValueOrDefault(group);

    void OpenSupportItems()
    {
        // Stays shut while a menu is open, after the end of the race and during a special
        // production.
        if (Director.IsMenu || ProductionManager.IsGameEndCondition || Director.IsSpecialProduction) return;
        Director.IsMenu = true;
        SupportItemDialog.OpenWindow(null);
        SupportItemDialog.SetupSupportItems(mUseItemSystem.GetHaveSupportItems(), m_team.IsBossBattle, NavigationUI.IsPlaying);
        foreach (var group in (RACE_USE_GROUP_TYPE[])[RACE_USE_GROUP_TYPE.GROUP_A, RACE_USE_GROUP_TYPE.GROUP_B])
            SupportItemDialog.SetLimitUseState(group, UsesLeft(group), UsesLeft(group) <= 0);
    }

    void UseSupportItem(HaveItemData held, Action<bool> onCompleted)
    {
        var row = ItemMstTable.Require(held.ItemId);
        var barred = m_team.IsBossBattle ? RACE_USE_CONDITION_TYPE.RACE_TYPE : RACE_USE_CONDITION_TYPE.BOSS_TYPE;
        // Three reasons to refuse, checked before anything is sent: wrong mode, group used up, or
        // the use system says no. The dialog is answered in this branch too, as it waits for
        // onCompleted.
        if (row.RaceUseCondition == barred || UsesLeft(row.RaceUseGroupType) <= 0 || !mUseItemSystem.CheckUseItem(held.ItemId))
            onCompleted(false);
        else if (held.UniqueId == 0) OnAnswer(true);
        else Collection.SendUseSpportItem([Runner.GetCharaID], held.UniqueId, 1, OnAnswer);

        void OnAnswer(bool isAccepted)
        {
            if (isAccepted)
            {
                // Stock and use count change only here, after acceptance, so a rejected request
                // costs nothing.
                OnUseSupportItem(row);
                if (held.UniqueId != 0) Collection.AddUseItemData(held.UniqueId, held.ItemId);
            }
            onCompleted(isAccepted);
        }
    }

    void OnUseSupportItem(ItemMst item)
    {
        mUseItemSystem.OnUseItem(item.ItemId);
        mSupportItemUseCount[item.RaceUseGroupType] = mSupportItemUseCount.GetValueOrDefault(item.RaceUseGroupType) + 1;
        Runner.PlayVoice(item.EffectType == EFFECT_TYPE.HEAL ? SoundDataKey.CV1001_300190 : SoundDataKey.CV1001_300200, false);

        var skill = SkillOf(item.ItemId);
        var effect = skill.SkillEffectMsts[0];
        // The effect on the runner leads. If it does not take, teammates are not touched and
        // nothing is announced, though the use has been booked above.
        if (!m_team.OnSimpleSkillEffect(effect, Runner)) return;
        if (effect.IsTargetTeam)
            foreach (var member in m_team.AliveOtherPlayers) m_team.OnSimpleSkillEffect(effect, member);
        AnnounceItem(skill);
        // An MP item also plays the recovery display on the skill buttons.
        if (effect.TargetStatusType == TARGET_STATUS_TYPE.MP) m_team.ShowSkillRecovery();
        Runner.OnLookMove();
    }
}
