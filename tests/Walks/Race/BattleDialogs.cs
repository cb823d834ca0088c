/*
 * Opens the dialogs of a race and checks what they change: health, stored items, orbs, the frame
 * rate and the markers of rivals. The steps of Play follow each other in one race. ReadMenu turns
 * the attribute table off and Play turns auto on; the second Start then shows that both choices
 * outlast the race.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>
/// What a player opens during a race: support items, skills, options, and the offer to go on. And a window of another size.
/// </summary>
sealed class BattleDialogs : BattleWalk
{
    const uint Bouquet = 4101001;

    protected override Who Player => Who.Veteran;

    uint Bouquets => Stored.Items[TAB_TYPE.ITEM].Single(item => item.item_id == Bouquet).amount;
    /// <summary>
    /// Free and paid points are added up, so the price of 5 is seen whichever of them the continue
    /// spends.
    /// </summary>
    uint Orbs => Stored.Profile.billing_data.free_billing_point + Stored.Profile.billing_data.paid_billing_point;

    protected override void Prepare(Player player, Holdings holdings) =>
        TeamRules.SetMembers(player.Teams[0], [10000002, 10000020, 10000012]);

    protected override void Play()
    {
        Start(FirstCourse);
        Meet();
        UseBouquet();
        ReadMenu();
        Continue();
        WatchRivals();

        Tap("Display/Auto");
        Look("auto");
        Leave();
        Start(FirstCourse);
        Assert.False(Runner.IsManualMode);
        Assert.False(Shows("Attributes/Table"));
        Until(() => Runner.IsManualMode, 10, KeepTapping);
    }

    void UseBouquet()
    {
        Tap("Display/Item");
        Look("items at full health");
        Tap("Bottom/First/Icon");
        Look("of no use");
        Assert.False(CanTap("UseDialog/Yes"));
        // Two dialogs are open, the question and the list of items beneath it, so two have to be
        // closed.
        CloseDialog();
        CloseDialog();

        Runner.BattleParam.SetCurHp(Runner.BattleParam.MaxHp / 2);
        // Both values are read after health is halved and before the item is used, so the rise in
        // health and the missing piece can only be measured against this moment.
        var (before, hp) = (Bouquets, Runner.BattleParam.Hp);
        Tap("Display/Item");
        Tap("Bottom/First/Icon");
        Tap("UseDialog/Yes");
        Until(() => Runner.BattleParam.Hp > hp);
        Look("healed", 0.6f);
        Assert.Equal(before - 1, Bouquets);
    }

    void ReadMenu()
    {
        Tap("Display/Menu");
        Tap("Window/Skills");
        Look("skills", 1);
        Assert.All(Team.GetPlayerList(), member => Assert.True(Says(member.SkillMgr.GetSkillSlotData(0)!.ActiveSkillName)));
        CloseDialog();
        Tap("Window/Options");
        Tap("OptionDialog/Rate/Off");
        Assert.Equal(30, Clock.TargetFrameRate);
        // The rate goes back to 60 here, while the attributes stay off for the check in the second
        // race.
        Tap("OptionDialog/Rate/On");
        Tap("OptionDialog/Attributes/Off");
        Assert.Equal(60, Clock.TargetFrameRate);
        Look("options");
        CloseDialog();
        CloseDialog();
    }

    void Continue()
    {
        var before = Orbs;
        Until(() => IsWipedOut, 60, () =>
        {
            if (IsCalm && !Runner.IsDead && Runner.IsAliveBattleTarget)
                AttackUtility.CommonHit(
                    Enemy.CreateNormalAttackData() with { Power = 99 }, Runner, isShowDamage: true, canDead: true, null);
            Wait(0.3f);
        });
        Look("continue");
        TapText("立ちあがる");
        Until(() => !Runner.IsDead);
        Look("revived", 1);
        Assert.Equal(before - 5, Orbs);
    }

    void WatchRivals()
    {
        var place = PlaceOf("Markers/Rival1");
        Screen.SetWindowSize(1280, 720);
        Wait(0.2f);
        // The marker may move by 1 at most when the window changes. Afterwards the reference size
        // is set again, so that later taps work on the usual layout.
        Assert.Equal(place.X, PlaceOf("Markers/Rival1").X, 1f);
        Assert.EndsWith("m", Text("Markers/Rival1"));
        Screen.SetWindowSize(Screen.ReferenceWidth, Screen.ReferenceHeight);
    }
}
