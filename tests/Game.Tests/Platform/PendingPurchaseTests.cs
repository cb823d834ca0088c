/*
 * Covers purchases that the store hands over again at start. The fake store delivers two products
 * as soon as it is initialized, and PendingCheckTask then reports to the server and confirms what
 * was accepted. The constructor installs the store and the tracker before it destroys the Purchase
 * instance, so that the next one is built on them. Answers must be queued in the order of the
 * requests.
 */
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
        /// <summary>
        /// Both products have a receipt, but "gone" does not belong to the lineup that the
        /// constructor pushes, so it must not be confirmed.
        /// </summary>
        public IReadOnlyList<StoreProduct> Products { get; } =
            [new("velda.orb.005", "Orbs", 120m, "JPY") { Receipt = "receipt" }, new("gone", "Gone", 100m, "JPY") { Receipt = "other" }];

        public void Initialize(IReadOnlyCollection<StoreOffer> offers, IStoreListener listener)
        {
            // Initialization is reported first, and the purchases follow within the same call.
            listener.OnInitialized(this);
            foreach (var product in Products) listener.ProcessPurchase(product);
        }

        public void InitiatePurchase(StoreProduct product) { }
        public void ConfirmPendingPurchase(StoreProduct product) => Confirmed.Add(product.Id);
    }

    sealed class Tracker : IInstallTracker
    {
        public List<string> Heard = [];
        public bool IsConversionCompleted => true;
        public void Activate(int appId, string key, string salt) => Heard.Add("activated");
        /// <summary>
        /// Installs and sessions are not recorded, so they do not show up in the expected text.
        /// </summary>
        public void TrackInstall() { }
        public void TrackSession() { }
        public void TrackEvent(TrackedEvent tracked) => Heard.Add(tracked.Name);
    }

    readonly Store m_store = new();
    readonly Tracker m_tracker = new();

    public PendingPurchaseTests()
    {
        OutsideServices.Store = m_store;
        OutsideServices.Tracker = m_tracker;
        Purchase.Destroy();
        Push(static answer => answer.ShopDataListNotify([new ShopData(1, [new ShopLineupData { shop_lineup_id = 1001 }])]));
    }

    public override void Dispose()
    {
        InternalConfigKeyExtensions.Init();
        base.Dispose();
    }

    [Theory]
    [InlineData(null, "activated purchase")]
    [InlineData("TALLY_APP_ID", "")]
    [InlineData("TALLY_APP_KEY", "")]
    [InlineData("TALLY_APP_SALT", "")]
    public void WhatIsOnSaleIsHandedInAndThenConfirmedWithOrWithoutTracking(string? emptySetting, string tracked)
    {
        // Rebuilds the table from its own rows with one value emptied. A null setting matches no
        // key and leaves the table as it was. Init then has to read the settings again.
        LoadTable("InternalConfig", "key,value",
            [.. InternalConfigMstTable.Instance.Select(row => $"{row.Key},{(row.Key == emptySetting ? "" : row.Value)}")]);
        InternalConfigKeyExtensions.Init();
        // The four answers match the four requests: a trace, the check before buying, the purchase
        // itself and a closing trace.
        Answer(static answer => answer.ClientTraceR());
        Answer(static answer => answer.ShopBuyBillingBeforeR());
        Answer(static answer => answer.ShopBuyBillingR());
        Answer(static answer => answer.ClientTraceR());
        Await(static done => PurchaseManager.PendingCheckTask(done, static () => { }));
        Assert.Equal(["velda.orb.005"], m_store.Confirmed);
        Assert.Equal(4, RequestCount);
        // With one of the three settings empty the tracker hears nothing, while the purchase is
        // confirmed all the same.
        Assert.Equal(tracked, string.Join(" ", m_tracker.Heard));
    }

    [Fact]
    public void WhatTheServerRefusesStaysWithTheStore()
    {
        Answer(static answer => answer.ClientTraceR());
        // Refuses the check before buying. The purchase itself is then not requested, and the
        // second trace follows at once.
        Refuse();
        Answer(static answer => answer.ClientTraceR());
        Await(static done => PurchaseManager.PendingCheckTask(done, static () => { }));
        Assert.Empty(m_store.Confirmed);
        // The product must still be pending, so that it can be handed in another time.
        Assert.Single(Purchase.Instance.GetPendingList(), static product => product.Id == "velda.orb.005");
    }
}
