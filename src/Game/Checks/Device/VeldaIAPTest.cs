namespace Velda.DebugCheck;

/// <summary>Buys trial products from the store, and confirms each purchase after five seconds, without the game server.</summary>
public class VeldaIAPTest : DeskScene
{
    const float Delay = 5f;

    static readonly string[] s_products = [.. new[] { 1, 25, 60, 150, 500 }.Select(static orbs => $"com.kelp.velda.debug.orb_{orbs}")];

    [SceneField] CheckList m_list = null!;

    /// <summary>The store takes one set of products at a time; the title gives it the game's again.</summary>
    protected override void DoAwake() => Purchase.Destroy();

    protected override void DoOnDestroy() => Purchase.Destroy();

    protected override void SetUp() => RoutineUtils.CallWaitForSeconds(this, 0.1f, () => Purchase.Instance.InitializePurchasing(
        StorePurchaseResult.Pending, [.. s_products.Select(static id => new Purchase.ProductIdData(id))],
        () => m_list.Show(s_products, static id => id, Buy),
        static error => Log.Info($"{error}")));

    void Buy(string id) => PurchaseManager.Buy(id, (product, _, isRestore) =>
    {
        if (!isRestore && this != null) RoutineUtils.CallWaitForSeconds(this, Delay, () => Confirm(product.Id));
    }, static (_, reason) => Log.Info($"{reason}"));

    static void Confirm(string id)
    {
        Log.Info($"{id}: {Purchase.Instance.ConfirmPendingPurchase(id)}");
        PurchaseManager.PendingListLog(s_products);
    }
}
