/*
 * Tests Purchase with a store that does nothing by itself. The fake keeps the listener it is
 * given, and the tests call it to decide when the store becomes ready or delivers. Begin must
 * therefore run before Listener is used. What the callbacks report is collected in m_told.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class PurchaseTests : GameTest
{
    class Store : IAppStore
    {
        public IStoreListener? Listener;
        public List<string> Confirmed = [];
        public IReadOnlyList<StoreProduct> Products { get; set; } = [new("orb", "Orb", 120.5m, "JPY")];
        public void Initialize(IReadOnlyCollection<StoreOffer> offers, IStoreListener listener) => Listener = listener;
        public void InitiatePurchase(StoreProduct product) { }
        public void ConfirmPendingPurchase(StoreProduct product) => Confirmed.Add(product.Id);
    }

    readonly Store m_store = new();
    readonly List<string> m_told = [];

    public PurchaseTests()
    {
        OutsideServices.Store = m_store;
        Protocol.SetEntryPoint("http://127.0.0.1:1/");
        // Drops the shared instance, so that no state is carried over from another test.
        Purchase.Destroy();
    }

    Purchase.ExecutionResultType Begin() => Purchase.Instance.InitializePurchasing(
        StorePurchaseResult.Pending, [new("orb")], () => m_told.Add("ready"), failure => m_told.Add(failure.ToString()));

    [Fact]
    public void PurchaseStaysPendingUntilItIsConfirmed()
    {
        Begin();
        m_store.Listener!.OnInitialized(m_store);
        // The price 120.5 is given as the whole number 120.
        Assert.Equal(120u, Purchase.Instance.GetLocalPrice("orb"));
        Purchase.Instance.Buy("orb", (product, isNew, _) => m_told.Add($"{product.Id} {isNew}"), null);
        // The first purchase has not been delivered yet, so a second one is turned away through
        // the return value.
        Assert.Equal(Purchase.ExecutionResultType.NOW_PURCHASING, Purchase.Instance.Buy("orb", null, null));
        // Pending tells the store to keep the purchase until ConfirmPendingPurchase is called.
        Assert.Equal(StorePurchaseResult.Pending, m_store.Listener.ProcessPurchase(m_store.Products[0]));
        Assert.Equal(["ready", "orb True"], m_told);
        Assert.Single(Purchase.Instance.GetPendingList());
        Purchase.Instance.ConfirmPendingPurchase("orb");
        Assert.Equal(["orb"], m_store.Confirmed);
        Assert.Empty(Purchase.Instance.GetPendingList());
    }

    [Fact]
    public void SilentStoreIsGivenUpOnceAndStillWelcomeLater()
    {
        Begin();
        // Lets 31 seconds of loop time go by, in coarse steps to keep the number of frames low.
        Loop.Run(31f, 0.25f);
        Assert.Equal(["TIME_OUT"], m_told);
        // A second try reports the time-out in its return value and does not call the failure
        // callback again.
        Assert.Equal(Purchase.ExecutionResultType.TIMEOUT_AND_NOT_CALLED_COPLETE_EVENT, Begin());
        // A late store still completes the initialization, but "ready" is not told any more.
        m_store.Listener!.OnInitialized(m_store);
        Assert.Equal(["TIME_OUT"], m_told);
        Assert.True(Purchase.Instance.IsInitialized());
    }
}
