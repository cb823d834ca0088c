/*
 * Swaps the game's store products for trial ones while the scene is open. When the store is ready,
 * Initialize lists them; a tap buys one, WaitConfirmPending confirms it after a delay and logs the
 * pending list after another. Leaving the scene takes the trial store down and brings back the
 * game's, if there was one.
 */
namespace Velda.DebugCheck;

/// <summary>Buys trial products from the store, and confirms each purchase after five seconds, without the game server.</summary>
public class VeldaIAPTest : DeskScene
{
    const float Delay = 5f;

    static readonly string[] m_DummyProductID =
        [.. new[] { 1, 25, 60, 150, 500 }.Select(static orbs => $"com.kelp.velda.debug.orb_{orbs}")];

    [SceneField] CheckList m_ScrollView = null!;
    bool m_gameHadStore;

    /// <summary>The store takes one set of products at a time: the game's gives way, and comes back on leaving.</summary>
    protected override void SetUp()
    {
        // Must be asked before Destroy, which takes down the store in question.
        m_gameHadStore = Purchase.Instance.IsInitialized();
        if (Protocol.ServerUrl == "") Protocol.Init(ServerConfig.Address + "game/");
        Purchase.Destroy();
        // Pending leaves each purchase open until ConfirmPendingPurchase is called for it.
        var result = Purchase.Instance.InitializePurchasing(
            StorePurchaseResult.Pending, [.. m_DummyProductID.Select(static id => new Purchase.ProductIdData(id))], Initialize, OnError);
        if (Purchase.IsNotSuccess(result)) Log.Info($"{result}");
    }

    protected override void DoOnDestroy()
    {
        Purchase.Destroy();
        if (m_gameHadStore)
            RoutineUtils.CallWaitForOneFrame(static () =>
                PurchaseManager.InitializeIAP(PurchaseManager.Products, () => { }, () => { }));
    }

    static void OnError(Purchase.InitializationFailureType failure) => Log.Info($"{failure}");

    static void OnBuyError(StoreProduct product, Purchase.PurchaseFailureType reason) => Log.Info($"{product.Id}: {reason}");

    void Initialize() => m_ScrollView.Show(m_DummyProductID, static id => id, id => PurchaseManager.Buy(id, OnBuySuccess, OnBuyError));

    void OnBuySuccess(StoreProduct product, bool isProcessing, bool isRestore)
    {
        // Restored purchases are not confirmed here, and without the scene there is nothing to run
        // the timer on.
        if (!isRestore && this != null) WaitConfirmPending(product.Id);
    }

    void WaitConfirmPending(string id) => RoutineUtils.CallWaitForSeconds(this, Delay, () =>
    {
        Log.Info($"{id}: {Purchase.Instance.ConfirmPendingPurchase(id)}");
        RoutineUtils.CallWaitForSeconds(this, Delay, static () => PurchaseManager.PendingListLog(m_DummyProductID));
    });
}
