/*
 * Checks that the local store keeps a purchase until the game confirms it, and that damaged
 * records and cancelled purchases do no harm. The class is itself the store's listener and writes
 * each callback into m_events, whose order the tests compare. Open builds a new store on the same
 * folder, which plays a restart of the game. Callbacks arrive while the loop is stepped, so each
 * action is followed by a Loop.Step.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Server.Tests;

public sealed class StoreTests : IStoreListener, IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("velda-store-").FullName;
    readonly List<string> m_events = [];
    LocalStore m_store;

    public StoreTests()
    {
        // The loop is static and outlives a test, so it is reset before the first store uses it.
        Loop.Reset();
        m_store = Open();
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    LocalStore Open()
    {
        m_store = new LocalStore(m_folder);
        // Three offers are made but the store knows only two of them, hence the "2 products" in
        // each expected list.
        string[] ids = ["velda.orb.005", "velda.orb.030", "unknown"];
        m_store.Initialize([.. ids.Select(static id => new StoreOffer(id, default, new Dictionary<string, string>()))], this);
        Loop.Step(0.1f);
        return m_store;
    }

    void IStoreListener.OnInitialized(IAppStore store) => m_events.Add($"{store.Products.Count} products");
    void IStoreListener.OnInitializeFailed(StoreInitializationFailure reason) => m_events.Add($"{reason}");
    void IStoreListener.OnPurchaseFailed(StoreProduct product, StorePurchaseFailure reason) => m_events.Add($"{reason}");

    StorePurchaseResult IStoreListener.ProcessPurchase(StoreProduct product)
    {
        m_events.Add($"{product.Id} {product.TransactionId}");
        // Pending leaves the purchase open, so that the store has to deliver it again until it is
        // confirmed.
        return StorePurchaseResult.Pending;
    }

    [Fact]
    public void A_purchase_comes_again_until_it_is_confirmed()
    {
        var product = m_store.Products[0];
        m_store.InitiatePurchase(product);
        Loop.Step(0.1f);
        // The first purchase is still open, so this one fails with ExistingPurchasePending.
        m_store.InitiatePurchase(product);
        Loop.Step(0.1f);
        // Kept as text before the store is replaced; the new store must deliver the same
        // transaction id.
        var purchase = $"{product.Id} {product.TransactionId}";
        Open();
        m_store.ConfirmPendingPurchase(m_store.Products[0]);
        // After the confirmation, a restart reports the products and no purchase.
        Open();
        Assert.Equal(["2 products", purchase, "ExistingPurchasePending", "2 products", purchase, "2 products"], m_events);
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"velda.orb.005\":")]
    public void A_damaged_record_is_set_aside(string record)
    {
        var file = Path.Combine(m_folder, "purchases.json");
        // The constructor has already opened one store, so it is the second Open that meets the
        // damaged record.
        File.WriteAllText(file, record);
        Open();
        Assert.Equal(record, File.ReadAllText(file + ".damaged"));
        Assert.Equal(["2 products", "2 products"], m_events);
    }

    [Fact]
    public void A_player_who_thinks_better_of_it_has_bought_nothing()
    {
        m_store.Ask = (_, answer) => answer(StorePurchaseFailure.UserCancelled);
        m_store.InitiatePurchase(m_store.Products[0]);
        Loop.Step(0.1f);
        // A restart would deliver a purchase that had been recorded in spite of the cancelling.
        Open();
        Assert.Equal(["2 products", "UserCancelled", "2 products"], m_events);
    }
}
