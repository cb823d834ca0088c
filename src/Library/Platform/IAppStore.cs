namespace Velda;

/// <summary>The store in which players pay with real money.</summary>
public interface IAppStore
{
    /// <summary>Gets the store ready for those products. The listener hears of it, and from then on of every purchase.</summary>
    void Initialize(IReadOnlyCollection<StoreOffer> offers, IStoreListener listener);

    /// <summary>Empty before the store is ready.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Lets the player buy, or think better of it.</summary>
    void InitiatePurchase(StoreProduct product);

    /// <summary>Ends a purchase for good. Until then the store delivers it again at every start.</summary>
    void ConfirmPendingPurchase(StoreProduct product);
}

/// <summary>Hears what the store does, on the main thread.</summary>
public interface IStoreListener
{
    void OnInitialized(IAppStore store);
    void OnInitializeFailed(StoreInitializationFailure reason);

    /// <summary>A purchase is delivered.</summary>
    StorePurchaseResult ProcessPurchase(StoreProduct product);
    void OnPurchaseFailed(StoreProduct product, StorePurchaseFailure reason);
}

public enum StoreProductType { Consumable = 0, NonConsumable = 1, Subscription = 2 }

/// <summary>Something that the game wants to sell.</summary>
/// <param name="IdsByStore">For stores that know it under another id.</param>
public sealed record StoreOffer(string Id, StoreProductType Type, IReadOnlyDictionary<string, string> IdsByStore);

public enum StorePurchaseResult { Complete = 0, Pending = 1 }

public enum StoreInitializationFailure { PurchasingUnavailable = 0, NoProductsAvailable = 1, AppNotKnown = 2 }

public enum StorePurchaseFailure
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    Unknown = 6,
}

/// <summary>Something that the store sells, and the receipt of its last purchase that is not yet confirmed.</summary>
/// <param name="Price">In the currency of the player's country.</param>
public sealed record StoreProduct(string Id, string Title, decimal Price, string CurrencyCode)
{
    /// <summary>The price as players write it.</summary>
    public string PriceText => CurrencyCode == "JPY" ? $"￥{Price:#,0}" : $"{Price:#,0.00} {CurrencyCode}";

    public StoreProductType Type { get; init; }
    public string? TransactionId { get; set; }
    public string? Receipt { get; set; }
}
