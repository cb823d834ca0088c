namespace Velda.Race;

/// <summary>The skills of one fighter, in the order of its buttons. None refills while one is in use.</summary>
public sealed class SkillManager : SceneComponent
{
    readonly List<SkillObject> mSkillList = [];
    int mCurSlotId;
    bool mIsFirst;

    public bool IsExecute { get; private set; }
    public uint CurSkillId { get; private set; }
    public bool IsRecastTimerStiop { get; set; }

    /// <summary>This is the fighter whose buttons show; of the others only the first skill refills.</summary>
    public bool IsRecastTimerUI { get; set; }

    public void AddSkill(ActiveSkillMst mst) => mSkillList.Add(new SkillObject(mst));

    public int GetSkillCount() => mSkillList.Count;

    public IReadOnlyList<SkillObject> GetSkillSlotObjectList() => mSkillList;

    public SkillObject? GetSkillSlotObject(int slotIndex) => slotIndex < mSkillList.Count ? mSkillList[slotIndex] : null;

    public ActiveSkillMst? GetSkillSlotData(int slotIndex) => GetSkillSlotObject(slotIndex)?.Mst;

    public ActiveSkillMst? GetSkillData(uint skillId) => Find(skillId)?.Mst;

    /// <summary>The slot that is in use.</summary>
    public SkillObject? GetSkillObject() => IsExecute ? GetSkillSlotObject(mCurSlotId) : null;

    public void SlotIdExecute(int slotId)
    {
        if (GetSkillSlotObject(slotId) is not { } slot) return;
        mCurSlotId = slotId;
        SkillExecute(slot);
    }

    public void SkillIdExecute(uint skillId)
    {
        if (Find(skillId) is { } slot) SkillExecute(slot);
    }

    public void SkillEnd() => (mCurSlotId, CurSkillId, IsExecute) = (0, 0, false);

    public void StartRecastTimer() => mSkillList.ForEach(static slot => slot.StartRecastTimer());

    public void AllRecastFull()
    {
        AllRecastFulDatal();
        mSkillList.ForEach(static slot => slot.UpdateRecastUI());
    }

    /// <summary>Without a word to the buttons, which show another fighter.</summary>
    public void AllRecastFulDatal() => mSkillList.ForEach(static slot => slot.RecoverTime());

    /// <summary>A runner enters the race with all its skills ready, but only the first time.</summary>
    public void FirstAllRecastFull()
    {
        if (!mIsFirst) AllRecastFull();
        mIsFirst = true;
    }

    protected override void OnUpdate()
    {
        if (IsExecute || IsRecastTimerStiop) return;
        foreach (var slot in mSkillList)
        {
            slot.UpdateRecastTimer(RaceTimeManager.Delta);
            if (!IsRecastTimerUI) return;
            slot.UpdateRecastUI();
        }
    }

    SkillObject? Find(uint skillId) => mSkillList.Find(slot => slot.SkillId == skillId);

    void SkillExecute(SkillObject slot)
    {
        (CurSkillId, IsExecute) = (slot.SkillId, true);
        slot.StartRecastTimer();
    }
}
