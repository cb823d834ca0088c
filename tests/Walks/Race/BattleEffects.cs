/*
 * Shows that support items and skills change the right values of the right fighters, on the road
 * and then before the boss. Prepare hands out the items and a team of one, and Play uses them in
 * turn. UseItem picks an item by its place in the dialog, not by its id, so it depends on what the
 * player holds.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Skills that reach around a fighter, and support items that are for the road or for the boss alone.</summary>
sealed class BattleEffects : BattleWalk
{
    const uint Tamsin = 10000003, Wing = 4101008, Net = 4101005, Feather = 4404002, Howl = 63001, Weakness = 63002;

    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.AddCharacter(Tamsin);
        TeamRules.SetMembers(player.Teams[0], [Tamsin]);
        foreach (var item in (uint[])[Wing, Net]) holdings.Give(REWARD_TYPE.ITEM, item, 1);
        holdings.Give(REWARD_TYPE.ITEM, Feather, 3);
    }

    protected override void Play()
    {
        Enter(BossWithEscorts, new UseItemData(Feather, 3));
        Until("Screen/Ticket");
        LookAtMotion("rare drops", 4);
        Until(() => Director.IsInput, 60);
        Team.EnableImmortality(true);
        UseItem("Second/Icon");
        Until(() => Runner.BattleParam.RateMoveSpeed > 1);
        Look("wing", 0.2f);

        Until("Telops/BossStart", 120, () =>
        {
            if (Runner.IsAliveBattleTarget && IsCalm) Runner.OnCloseCombatHitEvent(Enemy);
            KeepTapping();
        });
        Until(() => Team.IsBossBattle && Runner.IsAliveBattleTarget && IsCalm, 60);
        // A blow without the item gives the measure. If it took 100, the blow with the item must
        // take 115 to 145.
        var plain = Strike(Runner, Enemy);
        UseItem("First/Icon");
        Until(() => Runner.BattleParam.PermanenceRateDamageBonus > 1);
        Assert.InRange(Strike(Runner, Enemy), plain * 1.15f, plain * 1.45f);

        // The array fixes who belongs to the pack, so each later check looks at the same enemies.
        var pack = Cast.EnemyCtrl.GetAliveEnemy().Where(enemy => enemy.IsBossMode).ToArray();
        Until(() => Enemy.IsIdle);
        Use(Enemy, Howl);
        Until(() => Array.TrueForAll(pack, enemy => enemy.BattleParam.RateAtk > 1));
        Look("howl", 0.2f);
        Until(() => Enemy.IsIdle);
        Use(Enemy, Weakness);
        Until(() => Runner.BattleParam.RateDef < 1);

        // All start from full health, so that a rate below 1 shows the skill has reached that
        // enemy, and not just the target.
        foreach (var enemy in pack) Heal(enemy);
        UseSlot(1);
        LookAtMotion("around", 4.8f);
        Assert.All(pack, enemy => Assert.True(enemy.BattleParam.HpRate < 1));
    }

    void UseItem(string place)
    {
        Tap("Display/Item");
        Look("items");
        Tap(place);
        Tap("UseDialog/Yes");
    }
}
