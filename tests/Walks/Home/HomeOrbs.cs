namespace Velda.Walks;

/// <summary>Takes the day's stamp, thinks better of a purchase in the store, and buys orbs at a second visit.</summary>
sealed class HomeOrbs : Walk
{
    protected override void Arrive()
    {
        Until(() => IsAt(SceneName.LoginBonus), 300, GoOn);
        Look("stamp", 4);
        EnterHome();
    }

    protected override void Play()
    {
        var before = MngUserData.GetPlayerTotalBillingPoint;
        GoToStore();
        TapText("いいえ");
        UntilSays(SystemTextKey.DlgBillingCancel.ToText());
        CloseDialog();
        Look("shop");
        CloseDialog();
        Until(() => BillingDialogManager.Instance == null);
        Assert.Equal(before, MngUserData.GetPlayerTotalBillingPoint);

        GoToStore();
        TapText("はい");
        UntilSays(SystemTextKey.DlgBillingSuccess.ToText());
        Assert.True(MngUserData.GetPlayerTotalBillingPoint > before);
        Assert.Empty(Purchase.Instance.GetPendingList());
        Assert.Contains("purchase", File.ReadAllText(Path.Combine(DataFolder.Path, "milestones.log")));
    }

    void GoToStore()
    {
        Tap("Orbs");
        TapText("20歳以上");
        Tap("Rows/Buy");
        TapText("購入する");
        UntilSays("お金はかかりません");
    }
}
