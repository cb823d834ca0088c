/*
 * Leads the game's dealings with the platform store, which answers later through the listener
 * methods. InitializePurchasing keeps the caller's callbacks and starts a wait that ends with
 * OnInitialized, OnInitializeFailed or the time-out in OnUpdate. Buy then raises
 * IsPurchaseInProgress, and ProcessPurchase or OnPurchaseFailed takes it down. With the result
 * type Pending, deliveries stay in m_pending until ConfirmPendingPurchase closes them. Calls that
 * come too early or during a purchase are refused with a result code.
 */
namespace Velda;

/// <summary>
/// Buys in the store, one thing at a time. A delivered purchase stays pending until the game server has accepted its receipt.
/// </summary>
public class Purchase : SceneComponent, IStoreListener
{
    const float INITIALIZE_TIME_OUT = 30f;

    static Purchase? s_instance;

    /// <summary>
    /// Keyed by product id, so a second delivery of the same product replaces the first.
    /// </summary>
    readonly Dictionary<string, StoreProduct> m_pending = [];
    /// <summary>
    /// Null until the store has answered with success; IsInitialized rests on this alone.
    /// </summary>
    IAppStore? m_store;
    Action? m_onInitialized;
    Action<InitializationFailureType>? m_onInitializeFailed;
    Action<StoreProduct, bool, bool>? m_onBought;
    Action<StoreProduct, PurchaseFailureType>? m_onBuyFailed;
    float m_waited;
    bool m_isWaiting;
    /// <summary>
    /// Up from the time-out until the store answers after all. Meanwhile InitializePurchasing
    /// refuses to start again.
    /// </summary>
    bool m_hasTimedOut;

    /// <summary>A product by its general id, and by those that a store has for it instead.</summary>
    public sealed record ProductIdData(
        string m_ProductId, StoreProductType m_ProductType = StoreProductType.Consumable,
        string m_ProductId_Android = "", string m_ProductId_iOS = "")
    {
        /// <summary>
        /// Holds only ids that differ by store: with an Android id alone there is one entry,
        /// "GooglePlay"; with neither, the dictionary is empty and the general id has to do.
        /// </summary>
        public Dictionary<string, string> GetPuroductIds()
        {
            var ids = new Dictionary<string, string>();
            if (m_ProductId_Android != "") ids["GooglePlay"] = m_ProductId_Android;
            if (m_ProductId_iOS != "") ids["AppleAppStore"] = m_ProductId_iOS;
            return ids;
        }
    }

    /// <summary>
    /// What a call answers at once. For InitializePurchasing and Buy, SUCCESS means only that the
    /// request went out; the outcome comes through the callbacks.
    /// </summary>
    public enum ExecutionResultType
    {
        SUCCESS = 0,
        NOT_CONNECT_NETWORK = 1,
        INFOS_NOT_EXIST = 2,
        PRODUCT_NOT_EXIST = 3,
        PENDING_PRODUCT_NOT_EXIST = 4,
        NOT_MAKE_IOS_PAYMENT = 5,
        NOW_PURCHASING = 6,
        NOW_RESTORING = 7,
        NOT_PURCHASE_PRODUCT = 8,
        NOT_INITIALIZED = 9,
        NOT_CONSUMABLE = 10,
        ALREADY_INITIALIZED = 11,
        ALREADY_PURCHASED = 12,
        OCCURRED_EXCEPTION = 13,
        TIMEOUT_AND_NOT_CALLED_COPLETE_EVENT = 14,
    }

    public enum InitializationFailureType
    {
        NONE = 0,
        PURCHAS_UNAVAILABLE = 1,
        NO_PRODUCTS_AVAILABLE = 2,
        APP_NOT_KNOWN = 3,
        TIME_OUT = 4,
        UNKNOWN = 5,
    }

    /// <summary>
    /// The numbers up to PAYMENT_DECINED are the store's own plus one, on which
    /// GetPurchaseFailureTypeFromReason relies. Don't reorder them.
    /// </summary>
    public enum PurchaseFailureType
    {
        NONE = 0,
        PURCHASING_UNAVAILABLE = 1,
        EXISTING_PURCHASE_PENDING = 2,
        PRODUCT_UNABAIABLE = 3,
        SIGNATURE_INVALID = 4,
        USER_CANCELLED = 5,
        PAYMENT_DECINED = 6,
        UNKNOWN = 7,
    }

    public static Purchase Instance
    {
        get
        {
            // One that stands in the scene is preferred to a new one. Merely reading this property
            // can therefore create the node.
            if (s_instance != null) return s_instance;
            s_instance = Scene.FindComponent<Purchase>() ?? new SceneNode(nameof(Purchase)).AddComponent<Purchase>();
            s_instance.Node.SurviveSceneChange();
            return s_instance;
        }
    }

    /// <summary>
    /// Static, so it can be read without creating the instance, but it also outlives the node:
    /// Destroy has to reset it.
    /// </summary>
    public static bool IsPurchaseInProgress { get; private set; }

    /// <summary>Nothing here restores purchases: the store delivers open ones again by itself.</summary>
    public bool IsRestoreProcess => false;
    public StorePurchaseResult PurchaseProcessResultType { get; set; }

    public static void Destroy()
    {
        if (s_instance != null) DestroyNow(s_instance.Node);
        (s_instance, IsPurchaseInProgress) = (null, false);
    }

    /// <summary>
    /// Asks for the game server, not the store, since a purchase is of no use without the server
    /// that accepts its receipt.
    /// </summary>
    public static bool IsNetworConnecting() => Network.CanReach(Protocol.ServerUrl);

    public bool IsInitialized() => m_store != null;

    public static bool IsNotSuccess(ExecutionResultType code) => code != ExecutionResultType.SUCCESS;

    /// <summary>Once a process. One of the two callbacks comes, after half a minute at the latest.</summary>
    public ExecutionResultType InitializePurchasing(
        StorePurchaseResult resultType, IReadOnlyCollection<ProductIdData>? productIdData,
        Action? initializeSuccess, Action<InitializationFailureType>? initializeError)
    {
        // The refusals come before any state changes. A refused call gets its answer only as the
        // result code, and neither callback is kept.
        if (IsInitialized()) return ExecutionResultType.ALREADY_INITIALIZED;
        if (!IsNetworConnecting()) return ExecutionResultType.NOT_CONNECT_NETWORK;
        if (productIdData is not { Count: > 0 }) return ExecutionResultType.INFOS_NOT_EXIST;
        if (m_hasTimedOut) return ExecutionResultType.TIMEOUT_AND_NOT_CALLED_COPLETE_EVENT;
        // All state is set before the store is called, so that even an answer given within that
        // call would find its callbacks and the result type.
        IsPurchaseInProgress = false;
        m_pending.Clear();
        PurchaseProcessResultType = resultType;
        (m_onInitialized, m_onInitializeFailed) = (initializeSuccess, initializeError);
        (m_isWaiting, m_waited) = (true, 0f);
        OutsideServices.Store.Initialize(
            [.. productIdData.Select(static data => new StoreOffer(data.m_ProductId, data.m_ProductType, data.GetPuroductIds()))], this);
        return ExecutionResultType.SUCCESS;
    }

    protected override void OnUpdate()
    {
        if (!m_isWaiting) return;
        m_waited += Clock.RealDelta;
        // Ends in the first frame in which the sum reaches 30; at 29.9 it waits on.
        if (m_waited < INITIALIZE_TIME_OUT) return;
        (m_isWaiting, m_hasTimedOut) = (false, true);
        EndInitialization(InitializationFailureType.TIME_OUT);
    }

    void EndInitialization(InitializationFailureType failure)
    {
        // Taken out before the call, so that a callback which starts a new initialization doesn't
        // have its fresh callbacks wiped afterwards.
        var (succeeded, failed) = (m_onInitialized, m_onInitializeFailed);
        ResetInitializationEvents();
        if (failure == InitializationFailureType.NONE) succeeded.Call();
        else failed?.Invoke(failure);
    }

    /// <summary>
    /// Only silences the callbacks: the wait goes on, and a store that answers is still taken.
    /// </summary>
    public void ResetInitializationEvents() => (m_onInitialized, m_onInitializeFailed) = (null, null);

    /// <summary>The store can be used even when it answers after the time-out, of which the caller has heard already.</summary>
    public void OnInitialized(IAppStore store)
    {
        // Set before the answer, so that the success callback can buy at once.
        m_store = store;
        Answer(InitializationFailureType.NONE);
    }

    public void OnInitializeFailed(StoreInitializationFailure reason) => Answer(GetInitializeErrorState(reason));

    public static InitializationFailureType GetInitializeErrorState(StoreInitializationFailure reason) => reason switch
    {
        StoreInitializationFailure.PurchasingUnavailable => InitializationFailureType.PURCHAS_UNAVAILABLE,
        StoreInitializationFailure.NoProductsAvailable => InitializationFailureType.NO_PRODUCTS_AVAILABLE,
        StoreInitializationFailure.AppNotKnown => InitializationFailureType.APP_NOT_KNOWN,
        _ => InitializationFailureType.UNKNOWN,
    };

    void Answer(InitializationFailureType failure)
    {
        // Read before it is cleared. If the store answers after 40 seconds, the caller heard
        // TIME_OUT at 30 and isn't called again, but a new attempt is allowed after a late
        // failure.
        var isLate = m_hasTimedOut;
        (m_isWaiting, m_hasTimedOut) = (false, false);
        if (!isLate) EndInitialization(failure);
    }

    /// <param name="onSuccess">Gets the product, whether this purchase was asked for now, and whether it was restored.</param>
    public ExecutionResultType Buy(string productId, Action<StoreProduct, bool, bool>? onSuccess,
        Action<StoreProduct, PurchaseFailureType>? onError)
    {
        if (FindObstacle() is var obstacle && IsNotSuccess(obstacle)) return obstacle;
        var product = GetProductData(productId);
        // Refuses an unknown product, and one that can be bought only once and already has a
        // receipt.
        if (product is null or { Type: StoreProductType.NonConsumable, Receipt: not null }) return ExecutionResultType.OCCURRED_EXCEPTION;
        IsPurchaseInProgress = true;
        (m_onBought, m_onBuyFailed) = (onSuccess, onError);
        m_store!.InitiatePurchase(product);
        return ExecutionResultType.SUCCESS;
    }

    /// <summary>
    /// The first obstacle wins: without network and store alike it is NOT_CONNECT_NETWORK. After
    /// SUCCESS m_store is not null, on which the callers rely.
    /// </summary>
    ExecutionResultType FindObstacle()
    {
        if (!IsNetworConnecting()) return ExecutionResultType.NOT_CONNECT_NETWORK;
        if (!IsInitialized()) return ExecutionResultType.NOT_INITIALIZED;
        return IsPurchaseInProgress ? ExecutionResultType.NOW_PURCHASING : ExecutionResultType.SUCCESS;
    }

    /// <summary>
    /// Also takes deliveries that nobody asked for in this run; these find no purchase in progress
    /// and are only kept as pending.
    /// </summary>
    public StorePurchaseResult ProcessPurchase(StoreProduct product)
    {
        if (PurchaseProcessResultType == StorePurchaseResult.Pending) m_pending[product.Id] = product;
        // The flag goes down before the callback runs, because ConfirmPendingPurchase is refused
        // while a purchase is in progress.
        var (bought, wasAskedFor) = (m_onBought, IsPurchaseInProgress);
        (m_onBought, IsPurchaseInProgress) = (null, false);
        bought?.Invoke(product, wasAskedFor, IsRestoreProcess);
        return PurchaseProcessResultType;
    }

    public void OnPurchaseFailed(StoreProduct product, StorePurchaseFailure reason)
    {
        var failed = m_onBuyFailed;
        (m_onBuyFailed, IsPurchaseInProgress) = (null, false);
        failed?.Invoke(product, GetPurchaseFailureTypeFromReason(reason));
    }

    /// <summary>
    /// Shifted by one, since 0 means NONE here: reason 0 becomes PURCHASING_UNAVAILABLE, 4 becomes
    /// USER_CANCELLED. Whatever is not below the store's Unknown becomes UNKNOWN.
    /// </summary>
    public static PurchaseFailureType GetPurchaseFailureTypeFromReason(StorePurchaseFailure reason) =>
        reason < StorePurchaseFailure.Unknown ? (PurchaseFailureType)(reason + 1) : PurchaseFailureType.UNKNOWN;

    /// <summary>Succeeds at once whenever one could buy: see <see cref="IsRestoreProcess"/>.</summary>
    public ExecutionResultType RestoreTransactions(Action<bool>? result)
    {
        // The callback runs before this returns. With an obstacle it isn't called, and the code
        // alone tells.
        var obstacle = FindObstacle();
        if (obstacle == ExecutionResultType.SUCCESS) result.Call(true);
        return obstacle;
    }

    /// <summary>The server has accepted the receipt: the store may forget the purchase.</summary>
    public ExecutionResultType ConfirmPendingPurchase(string productId)
    {
        if (FindObstacle() is var obstacle && IsNotSuccess(obstacle)) return obstacle;
        // Looked up among the store's products, not in m_pending, so the error means that the
        // store doesn't know the id or has none such on offer.
        if (GetProductData(productId) is not { } product) return ExecutionResultType.PENDING_PRODUCT_NOT_EXIST;
        m_pending.Remove(productId);
        m_store!.ConfirmPendingPurchase(product);
        return ExecutionResultType.SUCCESS;
    }

    /// <summary>
    /// A copy, so that a caller can confirm purchases, which removes them from m_pending, while
    /// looping over it.
    /// </summary>
    public StoreProduct[] GetPendingList() => [.. m_pending.Values];
    public StoreProduct? GetPendingProduct(string productId) => m_pending.GetValueOrDefault(productId);
    public IReadOnlyList<StoreProduct>? GetProductDataList() => m_store?.Products;
    /// <summary>
    /// Null for an unknown id and also before initialization.
    /// </summary>
    public StoreProduct? GetProductData(string productId) => m_store?.Products.FirstOrDefault(product => product.Id == productId);

    /// <summary>Whole units of the currency; 0 for an unknown product.</summary>
    public uint GetLocalPrice(string productId) => GetProductData(productId) is { } product ? (uint)product.Price : 0;
}
