using Common;
using Fibra;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>Purchases that the store delivered and the server never heard of.</summary>
public class PendingPurchaseTests : StoreTest
{
    sealed class Store : IAppStore
    {
        public List<string> Confirmed = [];
        public IReadOnlyList<StoreProduct> Products { get; } =
            [new("velda.orb.005", "Orbs", 120m, "JPY") { Receipt = "receipt" }, new("gone", "Gone", 100m, "JPY") { Receipt = "other" }];

        public void Initialize(IReadOnlyCollection<StoreOffer> offers, IStoreListener listener)
        {
            listener.OnInitialized(this);
            foreach (var product in Products) listener.ProcessPurchase(product);
        }

        public void InitiatePurchase(StoreProduct product) { }
        public void ConfirmPendingPurchase(StoreProduct product) => Confirmed.Add(product.Id);
    }

    sealed class Tracker : IInstallTracker
    {
        public bool IsConversionCompleted => true;
        public void Activate(int appId, string key, string salt) { }
        public void TrackInstall() { }
        public void TrackSession() { }
        public void TrackEvent(TrackedEvent tracked) { }
    }

    readonly Store m_store = new();

    public PendingPurchaseTests()
    {
        OutsideServices.Store = m_store;
        OutsideServices.Tracker = new Tracker();
        Purchase.Destroy();
        Push(static answer => answer.ShopDataListNotify([new ShopData(1, [new ShopLineupData { shop_lineup_id = 1001 }])]));
    }

    [Fact]
    public void WhatIsOnSaleIsHandedInAndThenConfirmed()
    {
        Answer(static answer => answer.ClientTraceR());
        Answer(static answer => answer.ShopBuyBillingBeforeR());
        Answer(static answer => answer.ShopBuyBillingR());
        Answer(static answer => answer.ClientTraceR());
        Await(static done => PurchaseManager.PendingCheckTask(done, static () => { }));
        Assert.Equal(["velda.orb.005"], m_store.Confirmed);
        Assert.Equal(4, RequestCount);
    }

    [Fact]
    public void WhatTheServerRefusesStaysWithTheStore()
    {
        Answer(static answer => answer.ClientTraceR());
        Refuse();
        Answer(static answer => answer.ClientTraceR());
        Await(static done => PurchaseManager.PendingCheckTask(done, static () => { }));
        Assert.Empty(m_store.Confirmed);
        Assert.Single(Purchase.Instance.GetPendingList(), static product => product.Id == "velda.orb.005");
    }
}
