/*
 * Checks what the stores hold after the first load and after messages that come unasked, including
 * a refused request, rows that name nothing and the two messages that carry balances. The tests
 * queue answers before they send, then step the loop until the callback has run.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class LoadTests : StoreTest
{
    /// <summary>
    /// Taken from the game's own table, so that its id is sure to name a row.
    /// </summary>
    static readonly CharaMst s_chara = CharaMstTable.Instance.First();

    [Fact]
    public void AFailedLoadIsToldAndTriedAgain()
    {
        LoadScene("ErrorDialogUI");
        var results = new List<RESULT_CODE>();
        // Answers are used in the order they are queued: the first request is refused, and the
        // retry gets the good one.
        Refuse();
        Answer(static answer =>
        {
            answer.CharaListNotify([new CharaData { chara_id = s_chara.CharaId }]);
            answer.LoadR();
        });
        MngLoadInfo.Send(results.Add);
        Until(ErrorDialogManager.Instance.IsOpened);
        Loop.Run(0.5f);
        Scene.FindNode("Window/Yes")!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Assert.False(MngLoadInfo.IsLoaded);
        // The caller hears nothing of the refusal, only of the success that follows the retry.
        Assert.Empty(results);
        Until(() => results.Count > 0);
        Assert.Equal([RESULT_CODE.SUCCESS], results);
        Assert.True(MngLoadInfo.IsLoaded);
        Assert.Equal(s_chara.CharaName, Assert.Single(MngCharaData.List).CharaName);
    }

    [Fact]
    public void WhatNamesNoDesignRowIsLeftOutAndAllElseStays()
    {
        // Id 5 has no row in any of the four tables. Each message thus loses one entry, with one
        // warning apiece, while its valid entries stay.
        Push(static answer =>
        {
            answer.CharaListNotify([new CharaData { chara_id = 5 }, new CharaData { chara_id = s_chara.CharaId }]);
            answer.ItemListNotify([new ItemInventoryData((uint)TAB_TYPE.ITEM,
                [new ItemData(1, 5, 1, 0), new ItemData(2, ItemMstTable.Instance.First().ItemId, 3, 0)])]);
            answer.EquipListNotify([new CharaEquipData { equip_uniqid = 1, equip_id = 5 }]);
            answer.RecipeListNotify([new RecipeData(5)]);
        });
        Assert.Equal([s_chara.CharaId], MngCharaData.List.Select(static chara => chara.CharaId));
        Assert.Equal(3u, Assert.Single(MngInventoryData.ItemDataList).Amount);
        Assert.Empty(MngEquipData.List);
        Assert.Empty(MngRecipeData.List);
        Assert.Equal(4, Warnings.Count);
    }

    [Fact]
    public void BalancesAgreeWhicheverMessageBringsThem()
    {
        var heard = new List<string>();
        void OnPlayer(PlayerData player) => heard.Add($"player {player.billing_data.paid_billing_point}");
        void OnBilling(RecvBillingNotify billing) => heard.Add($"billing {billing.billing_data.paid_billing_point}");
        MngUserData.UpdatePlayerDataEvent += OnPlayer;
        MngUserData.UpdatePlayerBillingDataEvent += OnBilling;
        Push(static answer => answer.PlayerInfoNotify(new PlayerData { billing_data = new BillingData(1, 2) }));
        Push(static answer => answer.BillingNotify(new BillingData(100, 250), 0));
        // The events are static, so handlers left on them would hear later tests.
        MngUserData.UpdatePlayerDataEvent -= OnPlayer;
        MngUserData.UpdatePlayerBillingDataEvent -= OnBilling;
        // Either message raises both events, its own first, and both carry the same paid balance.
        // The total of 350 is 100 and 250.
        Assert.Equal(["player 2", "billing 2", "billing 250", "player 250"], heard);
        Assert.Equal(350u, MngUserData.GetPlayerTotalBillingPoint);
    }

    [Fact]
    public void TheClockCountsFromTheMomentInWhichTheRequestWentOut()
    {
        Push(static answer => answer.GetServerInfoNotify("2020/01/01 00:00:00"));
        Answer(static answer => answer.PingR("2020/01/02 00:00:00"));
        var isDone = false;
        MngUserData.SynchronizeTime(isProtocolSync: true, () => isDone = true, null);
        // These 100 seconds are stepped after the call, yet the clock must end within five seconds
        // of the answered time.
        Loop.Step(100f);
        Until(() => isDone);
        // The server is nine hours ahead of UTC, so its midnight of 2 January is 15:00 UTC on the
        // first.
        var serverTime = new DateTime(2020, 1, 1, 15, 0, 0, DateTimeKind.Utc).ToLocalTime();
        Assert.InRange(TimeManager.getNowDateTime(), serverTime, serverTime.AddSeconds(5));
    }
}
