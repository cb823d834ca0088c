/*
 * Runs one race for each row of type MAIN in the character table, with that slayer as the whole
 * team. The team is stored before Start, so that the race is set up with it. In the fight the
 * skill comes first, then the forced burst, and each must return to calm before the walk goes on.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Every slayer's special skill acts and gives the race back, and so does the cut-in of the spirit burst.</summary>
sealed class BattleSpecials : BattleWalk
{
    protected override Who Player => Who.Veteran;
    public override bool IsLong => true;

    protected override void Play()
    {
        foreach (var slayer in Tables.Characters.Where(row => row.CharaType == CHARA_TYPE.MAIN))
        {
            ChangeStored((player, _) => TeamRules.SetMembers(player.Teams[0], [slayer.CharaId]));
            Start(FirstCourse);
            Meet();
            // At half health there is room for a healing skill to show as a gain; a skill that
            // strikes shows as a loss of the enemy's.
            Runner.BattleParam.SetCurHp(Runner.BattleParam.MaxHp / 2);
            var (own, other) = (Runner.BattleParam.Hp, Enemy.BattleParam.Hp);
            UseSlot(1);
            Until(() => Runner.BattleParam.Hp > own || Enemy.BattleParam.Hp < other);
            Look(Runner.SkillMgr.GetSkillSlotData(0)!.ActiveSkillName, 0.22f);
            Until(() => IsCalm, 10);

            Runner.ForceExecuteSpiritBurst();
            Look("burst", 0.6f);
            Until(() => IsCalm, 10);
            Leave();
        }
    }
}
