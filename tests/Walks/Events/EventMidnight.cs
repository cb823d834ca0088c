/*
 * Lets days pass while a screen is open, then taps what that screen still offers and reads the
 * answer. The parts run in a fixed order, and several begin where the one before ended: the last
 * month's reward needs the top that the late result leads to, and the next two go back from there
 * step by step. The days add up over the walk, so moving a part changes the date for those after
 * it.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>Screens stay open while a day or a month ends. Nothing is paid for in vain, and the player hears why he gets nothing.</summary>
sealed class EventMidnight : EventWalk
{
    const uint Tower = 107, Floors = 10710701, Ranking = 108, Heat = 100500501, VisitToday = 7;

    static readonly TimeSpan s_day = TimeSpan.FromDays(1);

    protected override void Play()
    {
        TakeYesterdaysReward();
        BuyTodaysRuns();
        OutlastTheEvent();
        TakeLastMonthsReward();
        ChooseLastMonthsEvent();
        TapLastMonthsTower();
        TapLastMonthsBanner();
    }

    void TakeYesterdaysReward()
    {
        Tap("Upper/Mission");
        Until(() => CanTap("Window/All"), 10, Hurry);
        Tap("Daily/Button");
        Look("yesterday's mission", 1);
        Pass(s_day);
        Tap("Get");
        UntilSays("報酬を受け取れる期間は終了しました");
        CloseDialog();
        Look("today's missions", 1);
    }

    void BuyTodaysRuns()
    {
        // With no runs left the tower offers to sell some, which is the button this part needs.
        ChangeStored((player, _) => player.Profile.tower_count = 0);
        KnowOpening(Floors);
        EnterEvent(Tower);
        UntilTop();
        Until(() => CanTap("Front/Recover"), 30, Hurry);
        Pass(s_day);
        // Read after the day has passed and before the purchase, so that equal orbs at the end
        // show that the refused purchase cost nothing.
        var orbs = Stored.Profile.billing_data.free_billing_point;
        Tap("Front/Recover");
        Tap("OrbAndTicketUseConfirmDialog/Yes");
        UntilSays("すでに受け取っています");
        CloseDialog();
        Until("Front/Start");
        Look("today's runs", 1);
        Assert.Equal(orbs, Stored.Profile.billing_data.free_billing_point);
    }

    void OutlastTheEvent()
    {
        SceneLoader.LoadScene(SceneName.Home);
        EnterHome();
        ChangeStored((player, _) => player.EventRuns[Ranking].Points = 2000);
        StartRace(Heat);
        // The days pass between the start and the end of the race, so its result arrives when the
        // event is over.
        Pass(s_day * 23);
        EndRace();
        OpenResult();
        // Taps only while no dialog is open and hurries past other dialogs, but does nothing once
        // the awaited one is up, since a further tap might close it.
        Until(() => Says("このイベントは終了しました"), 120, () =>
        {
            if (!DialogBehaviour.ExistsActiveDialog) TapAt(0, -480);
            else if (!Says("このイベントは終了しました")) Hurry();
            Wait(0.15f);
        });
        Look("too late");
        HurryOut();
    }

    void TakeLastMonthsReward()
    {
        UntilTop();
        Tap("Own/Rewards");
        Until(() => CanTap("Steps/Receive"));
        Pass(s_day * 2);
        Tap("Steps/Receive");
        UntilSays("このイベントは終了しました");
        CloseDialog();
        Until(() => !CanTap("Steps/Receive"));
        Look("this month's rewards", 1);
        Leave("RewardMenu");
        Look("this month's event", 1);
    }

    void ChooseLastMonthsEvent()
    {
        Back();
        UntilStep(StageSelectProc.EventName);
        // Thirty-one days lead into another month from any date. The open list still holds the old
        // event, so the first tap is refused and the second, on the same name, gets in.
        Pass(s_day * 31);
        TapText("試練の塔");
        UntilSays("このイベントは終了しました");
        CloseDialog();
        TapText("試練の塔");
        UntilTop();
    }

    void TapLastMonthsTower()
    {
        foreach (var step in (string[])[StageSelectProc.EventName, StageSelectProc.WorldMapName])
        {
            Back();
            UntilStep(step);
        }
        Pass(s_day * 31);
        Map.Focus(new Vector2(760, -830), 0f, null);
        Tap("Tower/Button");
        UntilTop();
        Assert.True(Shows("Front/Start"));
    }

    void TapLastMonthsBanner()
    {
        SceneLoader.LoadScene(SceneName.Home);
        EnterHome();
        Pass(s_day * 31);
        TapBanner();
        UntilSays("このイベントは終了しました");
        CloseDialog();
        TapBanner();
        UntilTop();

        // Looks the banner up anew for each tap, as the one tapped first may have been replaced
        // after the refusal.
        void TapBanner() => Tap(Find<HomeBanner>().Node.GetComponentInChildren<HomeBannerImage>()!);
    }
}
