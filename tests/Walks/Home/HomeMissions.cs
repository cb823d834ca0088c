/*
 * Takes rewards in the mission window, where Prepare has left three missions cleared and unpaid.
 * TakeOne has to come before TakeAll, which expects all three to be rewarded at its end. Both let
 * the server refuse the first request, check what is stored, and ask again.
 */
namespace Velda.Walks;

/// <summary>The player takes the reward of one mission, then all that are left. A refusal brings nothing, and loses nothing.</summary>
sealed class HomeMissions : Walk
{
    const uint ForGold = 108, AfterGold = 109, ForItem = 110, ForMoreGold = 112;

    static readonly uint[] s_cleared = [ForGold, ForItem, ForMoreGold];

    protected override void Prepare(Player player, Holdings holdings)
    {
        foreach (var id in s_cleared) player.Missions[id] = new(Count: 1, Day: 0, IsRewarded: false, IsRead: false);
    }

    protected override void Play()
    {
        Tap("Upper/Mission");
        // News may lie over the window, so it is closed while waiting for the button.
        Until(() => CanTap("Window/All"), 10, CloseNotice);
        Look("cleared");
        TakeOne();
        TakeAll();
    }

    void TakeOne()
    {
        var money = Stored.Profile.money;
        RefuseNext(FUNCTIONS.ACCEPT_MISSION_REWARD);
        Tap("Get");
        CloseDialog();
        Assert.False(Says("を受け取りました"));
        Assert.False(IsRewarded(ForGold));

        Tap("Get");
        UntilSays("を受け取りました");
        Look("one reward");
        Tap("Single/Reward");
        UntilSays("新しいミッションが届きました");
        CloseDialog();
        Assert.Equal([ForGold], s_cleared.Where(IsRewarded));
        // The reward of the first mission brings its successor into the store.
        Assert.True(Stored.Missions.ContainsKey(AfterGold));
        // The 3000 must have arrived once, in the store and in the client alike.
        Assert.Equal((money + 3000, money + 3000), (Stored.Profile.money, MngUserData.GetPlayerData.money));
    }

    void TakeAll()
    {
        var money = Stored.Profile.money;
        RefuseNext(FUNCTIONS.ACCEPT_MISSION_REWARD_ALL);
        Tap("Window/All");
        TapText("はい");
        CloseDialog();
        Assert.False(Says("次の報酬を受け取りました"));
        Assert.Equal(money, Stored.Profile.money);

        Tap("Window/All");
        TapText("はい");
        UntilSays("次の報酬を受け取りました");
        Look("all rewards");
        Until(() => CanTap("Daily/Button"), 20, CloseNotice);
        Look("nothing left");
        Assert.True(s_cleared.All(IsRewarded));
        Assert.Empty(MngPlayerMissionData.GetClearMissionList());
        Assert.False(CanTap("Window/All"));
        // A lower bound, which holds even if more than the 1000 comes in. The next check wants
        // store and client to agree exactly.
        Assert.True(Stored.Profile.money >= money + 1000);
        Assert.Equal(Stored.Profile.money, MngUserData.GetPlayerData.money);
    }

    bool IsRewarded(uint missionId) => Stored.Missions[missionId].IsRewarded;

    void CloseNotice()
    {
        // Matches just the last dialog of the stack, and nothing when the stack is empty, so it
        // can run at every poll.
        if (DialogBehaviour.ActiveStack is [.., { IsOpening: true }]) CloseDialog();
    }
}
