/*
 * Judgments from the choice of the slayer to the result, each walk with its own way to the end:
 * won, lost, explained, refused by the server, or left to auto. They share the steps of
 * JudgmentWalk and shorten the fights with Wound, which leaves at least one point of health, so
 * that a real blow still has to end them. What was spent or won is then checked in the store, not
 * just on the screen.
 */
using Velda.Judgment;
using Velda.Race;
using static Velda.Judgment.JudgmentSceneState;

namespace Velda.Walks;

/// <summary>A slayer is chosen, fights by hand and on auto, and wins the feathers.</summary>
sealed class JudgmentWon : JudgmentWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        base.Prepare(player, holdings);
        // Removed before the fresh one is added, so that the look for a single proof at the end
        // finds just one.
        player.Proofs.RemoveAll(proof => proof.proof_id == BurstGauge.ProofId);
        player.Proofs.Add(BurstGauge.NewProof(BurstGauge.ProofId));
    }

    protected override void Play()
    {
        GrowTo(24);
        Summon();
        Look("row", 1.2f);
        Tap("Select/Third");
        // Another slayer merely takes over the light. The state stays at the choice until the lit
        // one is tapped again.
        Tap("Select/Second");
        Look("lit");
        Assert.Equal(CHARA_SELECT, State);
        Tap("Select/Second");
        LookAtMotion("entrance", 7);
        Until("Hud/Talk");
        Look("talk", 1.5f);
        UntilFight();
        Assert.Equal(Stored.RaceTeam[1], Slayer.BattleChara.GetCharaID);
        Assert.Equal("2個", Text("Header/Boxes"));
        Until(() => Foe.HpRate < 0.95f, 20, Strike);
        Look("fight", 0);
        Guard();
        UseMenu();
        UseSkills();

        Until("Hud/Talk", 60, Strike);
        var time = TimeLeft;
        Look("wounded", 1.2f);
        Until(() => !Shows("Hud/Talk"));
        // The clock has to stand still while they talk.
        Assert.Equal(time, TimeLeft);
        LookAtMotion("wrath", 1.2f, 6);
        UntilFight();

        Until(() => Duel.IsSpiritBurst, 10, () => TryTap("Player/Burst"));
        // The controls are used again once the cut-in is over.
        Until(() => !Duel.IsCutIn);
        Tap("Display/Auto");
        Assert.True(SaveDataManager.Instance.OptionSaveData.m_RaceAutoFlg);
        Look("auto");
        UntilState(BATTLE_WIN);
        Console.WriteLine($"won with {TimeLeft:0} s and {Slayer.HpRate:P0} left");
        Look("last words", 1.5f);
        Until(() => !Shows("Hud/Talk"));
        LookAtMotion("end", 2.8f, 6);
        UntilScreen(SceneName.QuestResult);
        UntilSays("断罪の羽根2枚", 90, ReadResult);
        Look("feathers");
        // Two feathers are won, and the burst has left the stored gauge at zero.
        Assert.Equal((2u, 0u), (StoredFeathers, Stored.Proofs.Single(proof => proof.proof_id == BurstGauge.ProofId).gauge_counter));
    }

    void Guard()
    {
        var hasGuarded = false;
        // The finger is held nearly still for a second, and the guard is read while it is down. If
        // a try comes at a bad moment, the next one follows.
        Until(() => hasGuarded, 10, () => Drag(new System.Numerics.Vector2(0, 100), new(1, 100), 1f, () =>
            hasGuarded = Slayer.BattleChara.IsGuarding));
    }

    void UseMenu()
    {
        Back();
        Look("menu");
        // Taken with the menu open. After two dialogs and four seconds both must be unchanged, and
        // the clock runs on after the menu is closed.
        var (time, hp) = (TimeLeft, Slayer.Hp);
        Assert.False(CanTap("Window/GiveUp"));
        Tap("Window/Skills");
        Look("skills");
        CloseDialog();
        Tap("Window/Options");
        Wait(4);
        CloseDialog();
        Assert.Equal((time, hp), (TimeLeft, Slayer.Hp));
        Tap("MenuDialog/Frame/Window/Close");
        Until(() => TimeLeft < time);
    }

    void UseSkills()
    {
        // Pressed again and again until the skill's cut-in starts.
        Until(() => Duel.IsCutIn, 10, () => TryTap("Display/Skill1"));
        var (time, hp) = (TimeLeft, Foe.Hp);
        LookAtMotion("special", 3.5f);
        Until(() => !Duel.IsCutIn);
        // The special may cost a second of the clock at most, though it lasts longer: from 50 it
        // may end at 49.
        Assert.InRange(TimeLeft, time - 1, time);
        Assert.True(Foe.Hp < hp);
    }
}

/// <summary>The feather, then orbs, then nothing: by blows and by the clock, and with a server that refuses.</summary>
sealed class JudgmentLost : JudgmentWalk
{
    /// <summary>
    /// Leaves out the base's team, so that he stands alone. With one feather the first fall offers
    /// the feather and the later ones orbs.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings) => holdings.Give(REWARD_TYPE.ITEM, Feather, 1);

    protected override void Play()
    {
        RefuseNext(FUNCTIONS.GET_RACE_RESULT_VIEW);
        // The refused request stops the way to the judgment, so the retry is tapped before the row
        // is awaited.
        Summon(() => TapText(LocalTextKey.Retry.ToText()));
        Look("alone", 1.2f);
        Send();
        Fall("FeatherDialog");
        Look("feather");
        Tap("FeatherDialog/Frame/Window/Yes");
        LookAtMotion("rising", 3.6f);
        UntilFight();
        // Going on costs the feather and gives back full health and, as checked next, a full
        // minute.
        Assert.Equal((0u, Slayer.MaxHp), (StoredFeathers, Slayer.Hp));
        Assert.InRange(TimeLeft, 59, 60);

        // Now just the clock can end the fight.
        Slayer.SetImmortality(true);
        Until(() => TimeLeft < 4, 90);
        Look("last seconds", 0);
        Until("OrbDialog/Frame");
        Assert.Equal("00:00.00", Text("Display/Timer"));
        Look("orbs");
        var orbs = MngUserData.GetPlayerTotalBillingPoint;
        // Taken back before the next fall, which needs a slayer who can be hurt.
        Slayer.SetImmortality(false);
        Tap("OrbDialog/Frame/Window/Yes");
        Fall("OrbDialog");
        Assert.Equal(orbs - 5, MngUserData.GetPlayerTotalBillingPoint);

        // Going back turns the offer down and ends the judgment.
        Back();
        Until("Covers/GameOver");
        Look("game over", 1);
        UntilScreen(SceneName.QuestResult);
        Assert.Null(Stored.LastRace!.Judgment);
        Assert.Equal(0u, StoredFeathers);
    }

    void Fall(string offer)
    {
        UntilFight();
        // A share of 0 still leaves one point, so the foe's next hit fells him.
        Wound(Slayer, 0);
        Until($"{offer}/Frame", 60);
        Wait(0.6f);
    }
}

/// <summary>The first judgment is explained and lost by script; a feather is given, and the win claims a victim who rises again.</summary>
sealed class JudgmentLesson : JudgmentWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        Lessons.Set(player, SUB_TUTORIAL_ID.JUDGMENT, SUB_TUTORIAL_STATUS.LOCK);
        TeamRules.SetMembers(player.Teams[0], player.Characters.Take(2).Select(character => character.chara_id));
        // One victim short of the costume, so that the win of this walk earns it. He is first in
        // the team and is the one sent.
        player.Characters[0].love_victim_num = JudgmentRules.VictimsForCostume - 1;
    }

    protected override void Play()
    {
        Summon(isVictim: true);
        Look("two", 1.2f);
        Send();
        Until(() => NavigationUI.IsPlaying);
        Look("explained", 1.5f);
        UntilFight();
        Wound(Foe, 0.15f);
        // Goes on striking until the foe uses the skill that the script defeats him with.
        Until(() => Foe.SkillManager.CurSkillId == CharaEventTrigger.TutorialSkillId, 90, Strike);
        LookAtMotion("doom", 4.5f);
        Until("FeatherDialog/Frame");
        Look("gift");
        Back();
        // The gift can't be turned down: after going back the dialog is still there, and its No is
        // dead.
        Assert.False(CanTap("FeatherDialog/Frame/Window/No"));
        Tap("FeatherDialog/Frame/Window/Yes");
        UntilFight();
        // The given feather is spent at once and leaves none in the store.
        Assert.Equal(0u, StoredFeathers);
        UntilState(BATTLE_WIN, Strike);

        Until(() => Duel.VictimActiveSkillId != 0);
        LookAtMotion("last blow", 4.8f);
        Look("struck", 1);
        Until("Victim/Still", 30, Strike);
        Look("victim", 3);
        UntilSays("また、おまえか", 60, Strike);
        Look("after", 1);
        UntilSays("まだ間にあいます", 60);
        Look("narrator", 1.5f);
        Until("Lights/Prompt", 60, Strike);
        // The prompt wants a finger held down, here for 3.4 seconds.
        Drag(System.Numerics.Vector2.Zero, System.Numerics.Vector2.UnitX, 3.4f);
        Until("StatusUp/Frame", 60, Strike);
        Look("stronger");
        // The numbers are unsigned, so a loss of health would show as a huge gain and fail too.
        Assert.Equal(90u, MngJudgmentData.AfterCharaData!.Hp - MngJudgmentData.BeforeCharaData!.Hp);
        Tap("StatusUp/Frame/Window/Ok");
        UntilSays("夜明けの装い");
        Look("costume", 1.2f);
        Tap("Dialog/Frame/Window/Ok");
        UntilScreen(SceneName.QuestResult);
        Assert.True(SUB_TUTORIAL_ID.JUDGMENT.IsUnlock());
    }
}

/// <summary>A refused feather leads to the orbs, and a refused win is sent again.</summary>
sealed class JudgmentRefused : JudgmentWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        base.Prepare(player, holdings);
        holdings.Give(REWARD_TYPE.ITEM, Feather, 1);
    }

    protected override void Play()
    {
        Summon(isVictim: true);
        Send("Third");
        UntilFight();
        Wound(Slayer, 0);
        // Set before the feather is used: the refusal's notice is closed, and then the orbs are
        // offered.
        RefuseNext(FUNCTIONS.SET_JUDGMENT_CONTINUE);
        Tap("FeatherDialog/Frame/Window/Yes", within: 60);
        Tap("Window/Center");
        Tap("OrbDialog/Frame/Window/Yes");
        UntilFight();
        RefuseNext(FUNCTIONS.SET_JUDGMENT_RESULT);
        // One point is left, so the next blow that lands wins, and it is that win which is
        // refused.
        Wound(Foe, 0);
        UntilState(BATTLE_WIN, Strike);
        // A refused win must leave no victim in the store.
        Assert.All(Stored.Characters, character => Assert.Equal(0u, character.love_victim_num));
        TapText(LocalTextKey.Retry.ToText());
        // The repeated request counts one victim in all. Counted twice it would be 2.
        Until(() => Stored.Characters.Sum(character => character.love_victim_num) == 1);
    }
}

/// <summary>Even on auto, most slayers who are as strong as the foe was made for beat it.</summary>
sealed class JudgmentBalance : JudgmentWalk
{
    public override bool IsLong => true;

    protected override void Prepare(Player player, Holdings holdings)
    {
        foreach (var row in Tables.Characters.Where(row => row.CharaType == CHARA_TYPE.MAIN)) holdings.AddCharacter(row.CharaId);
    }

    protected override void Play()
    {
        GrowTo(16);
        // Each slayer fights a whole judgment inside this count, one after the other.
        var wins = Stored.Characters.Count(slayer => Wins(slayer.chara_id));
        // Bounded on both sides: fewer wins mean a foe too strong, more a foe too weak.
        Assert.InRange(wins, 12, 24);
    }

    bool Wins(uint charaId)
    {
        // A team of one, so that the first in the row is the slayer in question.
        ChangeStored((player, _) => TeamRules.SetMembers(player.Teams[0], [charaId]));
        Summon();
        // Summon turns the manual fight on, so this has to come after it and before the slayer is
        // sent.
        MngJudgmentData.IsManual = false;
        Send();
        Until(() => State is BATTLE_WIN or BATTLE_LOSE, 150);
        Console.WriteLine($"{charaId}: {State} with {TimeLeft:0} s left; slayer {Slayer.HpRate:P0}, foe {Foe.HpRate:P0}");
        // Kept before leaving, since State falls back to NONE once the scene is gone.
        var isWon = State == BATTLE_WIN;
        Wait(1);
        Leave();
        return isWon;
    }
}
