namespace Velda;

/// <summary>
/// Buys orbs: asks the game server, then the store, then the server again, and only then tells the store that all is well.
/// </summary>
/// <remarks>A purchase that the store has delivered and the server never heard of is sent again at the next start.</remarks>
public static class PurchaseManager
{
    /// <summary>Seconds in which the store delivers what an earlier run left open.</summary>
    const float DeliveryTime = 1f;

    /// <summary>The store hears of them only once: those too that are sold on other days.</summary>
    public static Purchase.ProductIdData[] Products =>
        [.. FindLineups().Select(static lineup => new Purchase.ProductIdData(lineup.ProductId))];

    public static void InitializeIAP(IReadOnlyCollection<Purchase.ProductIdData> productIdData, Action onSuccess, Action onError)
    {
        if (!Purchase.IsNetworConnecting() || Purchase.Instance.IsInitialized()) onSuccess();
        else if (Purchase.IsNotSuccess(
            Purchase.Instance.InitializePurchasing(StorePurchaseResult.Pending, productIdData, onSuccess, _ => onError())))
            onError();
    }

    public static void SendShopBuyBillingBefore(uint shopId, uint lineupId, uint price, bool isResume, Action<RESULT_CODE> onComplete) =>
        SendBillingTrace(isResume ? TRACE_STATUS.RESEND_BILLING_START : TRACE_STATUS.SHOP_BILLING_START, _ => Protocol.ClientProtocol
            .Recv_shop_buy_billing_before_r_completed_once(answer => onComplete(answer.ResultCode))
            .send_shop_buy_billing_before(shopId, lineupId, price, 1, (byte)(isResume ? 1 : 0)));

    public static bool Buy(string productId, Action<StoreProduct, bool, bool> onSuccess,
        Action<StoreProduct, Purchase.PurchaseFailureType> onError) =>
        Purchase.Instance.Buy(productId, onSuccess, onError) == Purchase.ExecutionResultType.SUCCESS;

    public static void SendShopBuyBilling(uint shopId, uint lineupId, StoreProduct product, bool isResume,
        Action<RESULT_CODE> onComplete) => Protocol.ClientProtocol
        .Recv_shop_buy_billing_r_completed_once(answer =>
        {
            var isAccepted = answer.ResultCode == RESULT_CODE.SUCCESS;
            if (isAccepted)
            {
                TallyManager.Instance.TrackPurchase(
                    MngUserData.GetPlayerData.user_id, (double)product.Price,
                    product.Title, product.TransactionId, product.Id, 1, product.CurrencyCode);
                Purchase.Instance.ConfirmPendingPurchase(product.Id);
            }
            SendBillingTrace((isAccepted, isResume) switch
            {
                (true, true) => TRACE_STATUS.RESEND_BILLING_SUCCESS,
                (true, false) => TRACE_STATUS.SHOP_BILLING_SUCCESS,
                (false, true) => TRACE_STATUS.RESEND_BILLING_FAILED,
                (false, false) => TRACE_STATUS.SHOP_BILLING_FAILED,
            }, _ => onComplete(answer.ResultCode));
        })
        .send_shop_buy_billing(shopId, lineupId, 1, product.Receipt ?? "", (byte)(isResume ? 1 : 0));

    /// <summary>Lets the server follow purchases that break off. Nothing depends on it.</summary>
    public static void SendBillingTrace(TRACE_STATUS status, Action<RESULT_CODE>? onComplete,
        params string[] message) => Protocol.ClientProtocol
        .Recv_client_trace_r_completed_once(answer => onComplete.Call(answer.ResultCode))
        .send_client_trace((int)status, message);

    /// <summary>Hands in the purchases that an earlier run left open.</summary>
    public static void PendingCheckTask(Action onComplete, Action onError)
    {
        LoadingManager.ActiveSmall();
        InitializeIAP(Products, () => RoutineUtils.CallWaitForSeconds(DeliveryTime, () =>
        {
            LoadingManager.DeactiveSmall();
            var tasks = new SingleTask();
            foreach (var (product, lineup) in FindPending()) tasks.Add(ended => Resume(product, lineup, ended));
            tasks.Play(onComplete);
        }), () =>
        {
            LoadingManager.DeactiveSmall();
            onError();
        });
    }

    static void Resume(StoreProduct product, ShopLineupBillingMst lineup, Action ended) =>
        SendShopBuyBillingBefore(lineup.ShopId, lineup.ShopLineupId, Purchase.Instance.GetLocalPrice(lineup.ProductId),
            isResume: true, before =>
        {
            if (before != RESULT_CODE.SUCCESS) SendBillingTrace(TRACE_STATUS.RESEND_BILLING_FAILED, _ => ended());
            else SendShopBuyBilling(lineup.ShopId, lineup.ShopLineupId, product, isResume: true, result =>
            {
                if (result == RESULT_CODE.SUCCESS) ended();
                else ContactDialog(ended);
            });
        });

    /// <summary>While purchases are open, nothing new is sold: the way leads over the title, which hands them in.</summary>
    public static bool PendingCheckDialog()
    {
        if (FindPending().Count == 0) return false;
        Dialog.CreateErrorTitleDialog("", LocalTextKey.BillingHoldError.ToText(), isFade: true)?.Open();
        return true;
    }

    /// <summary>In the error dialog: the title hands purchases in when it has gone dark already.</summary>
    public static void ContactDialog(Action onComplete) => Dialog.CreateErrorDialog(
        "", LocalTextKey.BillingHoldContactError.ToText(), LocalTextKey.Confirm.ToText(), onComplete, null, null, isFade: true)?.Open();

    /// <summary>The open purchases of what we sell; others stay with the store.</summary>
    static List<(StoreProduct Product, ShopLineupBillingMst Lineup)> FindPending()
    {
        var lineups = FindLineups();
        return [.. from product in Purchase.Instance.GetPendingList()
            let lineup = lineups.Find(row => row.ProductId == product.Id)
            where lineup != null
            select (product, lineup)];
    }

    /// <summary>All that is ever sold in the bundle to which the present offers belong.</summary>
    static List<ShopLineupBillingMst> FindLineups()
    {
        var bundleType = MngShopData.GetShopLineupBillingList().FirstOrDefault()?.m_Mst.BundleType ?? BUNDLE_TYPE.NONE;
        return ShopLineupBillingMstTable.Instance.FindAll(row => row.OsType == OS_TYPE.ANDROID && row.BundleType == bundleType);
    }

    public static void PendingListLog(IEnumerable<string> productIds) =>
        Log.Info($"pending: {string.Join(", ", productIds.Where(static id => Purchase.Instance.GetPendingProduct(id) != null))}");

    public static void PendingListLog(IEnumerable<StoreProduct> products) => PendingListLog(products.Select(static product => product.Id));

    /// <summary>For developers: ends every open purchase, and the server never hears of them.</summary>
    public static void Debug_PendingForce()
    {
        foreach (var product in Purchase.Instance.GetPendingList()) Purchase.Instance.ConfirmPendingPurchase(product.Id);
    }
}
