/*
 * Brings a walk into a judgment and gives it hands to fight with. The usual order is Summon, which
 * reports the race and loads the scene, then Send, then UntilFight. The properties look the scene
 * up at each use, so they follow it through loading and leaving.
 */
using Velda.Judgment;

namespace Velda.Walks;

/// <summary>Base of the walks that fight a judgment. The race before it is reported as won without being run.</summary>
abstract class JudgmentWalk : RaceWalk
{
    protected const uint Feather = 4404002;

    /// <summary>
    /// NONE while there is no judgment, so this can be polled at any time. The fighters and the
    /// clock below need the scene to be there.
    /// </summary>
    protected static JudgmentSceneState State => Scene.FindComponent<JudgmentScene>()?.State ?? JudgmentSceneState.NONE;
    protected static CharaManager Duel => Scene.FindComponent<CharaManager>()!;
    protected static ArmatChara Slayer => Duel.PlayerArmatChara;
    protected static ArmatChara Foe => Duel.EnemyArmatChara;
    protected static float TimeLeft => Scene.FindComponent<BattleTimer>()!.RemainingTime;

    protected uint StoredFeathers => Stored.Items[TAB_TYPE.ITEM].Find(item => item.item_id == Feather)?.amount ?? 0;

    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    /// <summary>Ends where the team stands in its row.</summary>
    protected void Summon(Action? onTheWay = null, bool isVictim = false)
    {
        Enter(FirstBoss);
        // Has to be set before the result is sent, as the result is what calls the judgment.
        ChangeStored((player, _) => player.RaceCallsJudgment = true);
        var isReported = false;
        Protocol.ClientProtocol.Recv_set_race_result_r_completed_once(_ => isReported = true).send_set_race_result(new()
        {
            race_course_run_result_data = new() { course_id = FirstBoss, race_result = 1, course_record_time = 61_230 },
        });
        // The judgment changed in the next step exists in the store after the answer.
        Until(() => isReported);
        ChangeStored((player, _) => player.LastRace!.Judgment!.love_victim_flag = isVictim ? (byte)1 : (byte)0);
        (MngJudgmentData.IsVictim, MngJudgmentData.IsManual) = (isVictim, true);
        JudgmentScene.LoadLevel();
        // Runs between the start of the loading and the wait for the row, for walks that must
        // answer a dialog there.
        onTheWay?.Invoke();
        Until(() => CanTap("Select/First"));
    }

    protected void Send(string slayer = "First")
    {
        Tap($"Select/{slayer}");
        // The first tap lights the slayer, the second sends him.
        Tap($"Select/{slayer}");
    }

    protected void UntilFight() => Until(() => State == JudgmentSceneState.BATTLE_START && Duel.IsBattleMode, 60, ReadOn);

    protected void UntilState(JudgmentSceneState state, Action? meanwhile = null) => Until(() => State == state, 150, meanwhile);

    protected void Strike()
    {
        TapAt(0, 100);
        Wait(0.12f);
    }

    protected void ReadResult()
    {
        // Presses the first of the buttons that is there, or else taps low on the screen to go on.
        if (!TryTap("Window/Center") && !TryTap("Window/No") && !TryTap("Ok")) TapAt(0, -480);
        Wait(0.7f);
    }

    /// <summary>Leaves a fighter with that share of its health.</summary>
    protected static void Wound(ArmatChara fighter, float share) =>
        fighter.BattleParam.OnDamage(fighter.Hp - Math.Max(1, (int)(fighter.MaxHp * share)), null);
}
