using System.Security.Cryptography;
using System.Text.Json;
using Velda.Engine;

namespace Velda.Server;

/// <summary>
/// A store in which nobody pays: it has prices and receipts, and delivers what has not been confirmed again at every start.
/// </summary>
public sealed class LocalStore : IAppStore
{
    readonly Seal m_seal;
    readonly string m_file;

    /// <summary>By product, what has been paid for and not been confirmed.</summary>
    readonly Dictionary<string, Receipt> m_open;
    IStoreListener? m_listener;

    public LocalStore(string dataFolder)
    {
        m_seal = new(GameServer.SealFile(dataFolder));
        m_file = Path.Combine(dataFolder, "purchases.json");
        m_open = ReadOpen();
    }

    Dictionary<string, Receipt> ReadOpen()
    {
        if (!File.Exists(m_file)) return [];
        try
        {
            if (JsonSerializer.Deserialize<Dictionary<string, Receipt>>(File.ReadAllBytes(m_file)) is { } open) return open;
        }
        catch (JsonException)
        {
            // As good as the empty file that some damage leaves.
        }
        SafeFile.SetAside(m_file);
        return [];
    }

    /// <summary>
    /// Asks the player; the answer is null for yes, or why nothing comes of it. Without a question every purchase succeeds.
    /// </summary>
    public Action<StoreProduct, Action<StorePurchaseFailure?>> Ask { get; set; } = static (_, answer) => answer(null);

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    public void Initialize(IReadOnlyCollection<StoreOffer> offers, IStoreListener listener)
    {
        m_listener = listener;
        var products = offers.Where(static offer => ShopRules.Products.Contains(offer.Id) || TrialOrbs(offer.Id) != null)
            .Select(offer => Describe(offer.Id) with { Type = offer.Type }).ToList();
        MainThread.Post(() =>
        {
            if (products.Count == 0)
            {
                listener.OnInitializeFailed(StoreInitializationFailure.NoProductsAvailable);
                return;
            }
            Products = products;
            listener.OnInitialized(this);
            foreach (var product in products.Where(product => product.Receipt != null)) Deliver(product);
        });
    }

    /// <summary>Developers' products cost nothing, and no shop offers them.</summary>
    static uint? TrialOrbs(string id) =>
        id.Split("com.kelp.velda.debug.orb_") is ["", var orbs] && uint.TryParse(orbs, out var count) ? count : null;

    StoreProduct Describe(string id)
    {
        var pack = TrialOrbs(id) is { } orbs ? new OrbPack(0, 0, orbs) : ShopRules.PackOf(id);
        var open = m_open.GetValueOrDefault(id);
        return new StoreProduct(id, $"オーブ{pack.Paid + pack.Free}個", pack.Price, "JPY")
        {
            TransactionId = open?.Id,
            Receipt = open?.ToText(m_seal),
        };
    }

    public void InitiatePurchase(StoreProduct product)
    {
        if (product.Receipt != null) Fail(StorePurchaseFailure.ExistingPurchasePending);
        else Ask(product, failure =>
        {
            if (failure is { } reason) Fail(reason);
            else Sell(product);
        });

        void Fail(StorePurchaseFailure reason) => MainThread.Post(() => m_listener?.OnPurchaseFailed(product, reason));
    }

    void Sell(StoreProduct product)
    {
        var receipt = new Receipt(RandomNumberGenerator.GetHexString(24, lowercase: true), product.Id);
        m_open[product.Id] = receipt;
        Save();
        (product.TransactionId, product.Receipt) = (receipt.Id, receipt.ToText(m_seal));
        MainThread.Post(() => Deliver(product));
    }

    void Deliver(StoreProduct product)
    {
        if (m_listener!.ProcessPurchase(product) == StorePurchaseResult.Complete) ConfirmPendingPurchase(product);
    }

    public void ConfirmPendingPurchase(StoreProduct product)
    {
        (product.TransactionId, product.Receipt) = (null, null);
        if (m_open.Remove(product.Id)) Save();
    }

    void Save() => SafeFile.Write(m_file, JsonSerializer.SerializeToUtf8Bytes(m_open), isSecret: true);
}
