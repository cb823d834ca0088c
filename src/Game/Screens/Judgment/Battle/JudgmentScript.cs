namespace Velda.Judgment;

/// <summary>What the tables have one foe say and cast, and when. The opening and the interruptions are used up as they come.</summary>
public sealed class JudgmentScript(uint enemyId)
{
    readonly List<JudgmentActionMst> mActMstList = [.. JudgmentActionMstTable.Instance.Where(row => row.EnemyId == enemyId)];

    readonly JudgmentTextMst[] mTextMstList =
        [.. JudgmentTextMstTable.Instance.Where(row => row.CharaId == enemyId).OrderBy(static row => (row.TextId, row.Priority))];

    float mTriggerHpRate;

    /// <summary>All that the foe may cast by script.</summary>
    public IEnumerable<uint> SkillIds => mActMstList.Where(IsSkill).Select(static row => (uint)row.ActionParam);

    /// <summary>The healths, in percent, at which the foe has still to cast.</summary>
    public IEnumerable<int> Thresholds =>
        mActMstList.Where(static row => IsInterruption(row) && IsSkill(row)).Select(static row => row.TargetStatusNum);

    public JudgmentTextMst[] GetReadyTextMsts() =>
        GetJudgmentTextMsts(GetActionMsts(static row => row.JudgmentTermType == JUDGMENT_TERM_TYPE.BATTLE_READY));

    public JudgmentTextMst[] GetWinTextMsts() => GetJudgmentTextMsts(Of(JUDGMENT_TERM_TYPE.BATTLE_WIN));
    public JudgmentTextMst[] GetLoseTextMsts() => GetJudgmentTextMsts(Of(JUDGMENT_TERM_TYPE.BATTLE_LOSE));
    public JudgmentTextMst[] GetFirstVictimTextMsts() => GetJudgmentTextMsts(Of(JUDGMENT_TERM_TYPE.VICTIM_FIRST));

    /// <summary>The talk for the highest count that the slayer has reached.</summary>
    public JudgmentTextMst[] GetLastVictimTextMsts(uint victimCount) => GetJudgmentTextMsts(Of(JUDGMENT_TERM_TYPE.VICTIM_LAST)
        .Where(row => row.TargetStatusNum <= victimCount)
        .GroupBy(static row => row.TargetStatusNum).MaxBy(static rows => rows.Key)?.ToArray() ?? []);

    public uint GetVictimActiveSkillId() => (uint)RandomUtils.Random(
        [.. Of(JUDGMENT_TERM_TYPE.VICTIM_FIRST).Where(static row => row.TargetStatusType == TARGET_STATUS_TYPE.HP && IsSkill(row))])
        .ActionParam;

    /// <summary>Only the lowest threshold sets the foe off: higher ones are passed together with it.</summary>
    public void SetNextHpRate() => mTriggerHpRate = Thresholds.DefaultIfEmpty().Min() / 100f;

    /// <summary>What the foe says and casts now that its health has fallen so far, if anything.</summary>
    public (JudgmentTextMst[] Talk, uint ActiveSkillId)? TakeInterruption(float hpRate)
    {
        if (hpRate > mTriggerHpRate) return null;
        var percent = MathF.Round(hpRate * 100f);
        var crossed = GetActionMsts(row => IsInterruption(row) && row.TargetStatusNum >= percent);
        SetNextHpRate();
        if (crossed.Where(IsSkill).MinBy(static row => row.TargetStatusNum) is not { } skill) return null;
        var talk = crossed.Where(row => row.JudgmentActType == JUDGMENT_ACT_TYPE.TALK && row.TargetStatusNum == skill.TargetStatusNum);
        return (GetJudgmentTextMsts(talk), (uint)skill.ActionParam);
    }

    static bool IsSkill(JudgmentActionMst row) => row.JudgmentActType == JUDGMENT_ACT_TYPE.ACTIVE_SKILL;

    static bool IsInterruption(JudgmentActionMst row) =>
        row is { JudgmentTermType: JUDGMENT_TERM_TYPE.BATTLE_PLAY, TargetStatusType: TARGET_STATUS_TYPE.HP };

    IEnumerable<JudgmentActionMst> Of(JUDGMENT_TERM_TYPE term) => mActMstList.Where(row => row.JudgmentTermType == term);

    /// <summary>Takes the rows out of the script.</summary>
    List<JudgmentActionMst> GetActionMsts(Predicate<JudgmentActionMst> matches)
    {
        var rows = mActMstList.FindAll(matches);
        mActMstList.RemoveAll(matches);
        return rows;
    }

    JudgmentTextMst[] GetJudgmentTextMsts(IEnumerable<JudgmentActionMst> rows) =>
        Array.FindAll(mTextMstList, text => rows.Any(row => row.ActionParam == text.TextId));
}
