/*
 * Takes a purchase of orbs from the list of packs to the delivery. OpenEvent reads the line-up and
 * starts the store, and Initialize fills the list when both dialog and store are ready. A touch on
 * a pack passes AgeCheck and the confirmation before Buy tells the server and then asks the store.
 * The store answers through OnBuyError or OnBuySuccess, and the latter sends the receipt to the
 * server. After a delivery the line-up is fetched again, since limits and status may have changed.
 */
namespace Velda;

/// <summary>The shop in which players buy orbs with money.</summary>
public class BillingPointDialog : StandardDialog
{
    public class ScrollUI : MultilineScrollUI<BillingPointItem>;

    [SceneField] Q3IDStatusInfoDialog m_Q3IDStatusInfoDialog = null!;
    [SceneField] BillingPointConfirmDialog m_ConfirmDialog = null!;
    [SceneField] UIButtonEvent m_CloseButtonEvent = null!;
    [SceneField] UIButtonEvent m_Q3StatusButtonEvent = null!;
    [SceneField] Label m_Q3StatusLabel = null!;

    // What the law wants to be said.
    [SceneField] UIButtonEvent m_SctlBtn = null!;
    [SceneField] UIButtonEvent m_AgreementBtn = null!;
    [SceneField] UIButtonEvent m_ActOnSettlementBtn = null!;
    [SceneField] ScrollUI mScrollUI = new();

    /// <summary>Keeps the player from buying a second thing while the store is at work.</summary>
    [SceneField] SceneNode m_FillterObject = null!;

    /// <summary>
    /// The rows and AskToBuy find their pack here by index, so the scroll list has to be created
    /// anew after this is replaced.
    /// </summary>
    List<MngShopData.ShopLineuBillingData> m_LineupData = [];
    AgeVerificationDialog.BtnType m_AgeType;
    bool m_IsInit;
    /// <summary>
    /// The receipt last sent to the server in this visit; each opening clears it.
    /// </summary>
    string m_BeforRecipt = "";

    public Action? m_OnCloseBtnEvent { get; set; }

    /// <summary>
    /// The way to open the shop. The plain Open would keep the age of the last visit, or Btn15, the
    /// enum's zero, on the first.
    /// </summary>
    public void Open(AgeVerificationDialog.BtnType type)
    {
        m_AgeType = type;
        Open();
    }

    /// <summary>Whether a player of that age may still pay for it this month. A refusal is explained.</summary>
    public bool AgeCheck(string productId)
    {
        if (m_AgeType == AgeVerificationDialog.BtnType.Btn20) return true;
        var left = PaymentLimit.LeftOf(m_AgeType, MngUserData.GetPlayerBillingData.monthly_payment);
        // A price equal to the rest is allowed: with 1000 left, 1000 passes and 1001 is refused.
        if (Purchase.Instance.GetLocalPrice(productId) <= left) return true;
        Dialog.Tell(SystemTextKey.Payment_Month_Limit_Title.ToText(), SystemTextKey.Payment_Month_Limit.ToText(left));
        return false;
    }

    /// <summary>Also of a pack that has left the list: the store may deliver it late.</summary>
    public static ShopLineupBillingMst? GetShopLineupBillingMst(string productId) =>
        ShopLineupBillingMstTable.Instance.FirstOrDefault(row => row.ProductId == productId && row.OsType == OS_TYPE.ANDROID);

    protected override void SetUp()
    {
        m_SctlBtn.OnClick(static () => Dialog.OpenBillingHelp(SystemTextKey.Shop_SCTL_Url.ToText(), null));
        m_AgreementBtn.OnClick(static () => Dialog.OpenBillingHelp(SystemTextKey.Shop_Agreement_Url.ToText(), null));
        m_ActOnSettlementBtn.OnClick(static () => Dialog.OpenBillingHelp(SystemTextKey.Shop_ActOnSettlement_Url.ToText(), null));
        m_CloseButtonEvent.OnClick(() => Close());
        m_Q3StatusButtonEvent.OnClick(() => m_Q3IDStatusInfoDialog.Open());
        m_Q3StatusButtonEvent.SetActive(MngLogInInfo.GetFlag(IS_APP_TYPE.IS_Q3ID_ON));
        m_FillterObject.SetActive(false);
        mScrollUI.mInitializedItem = row =>
        {
            var lineup = m_LineupData[row.mIndex];
            row.mValue.SetItem(row.mIndex, lineup.m_ShopLineupData, lineup.m_Mst, AskToBuy);
        };
    }

    protected override void OpenEvent()
    {
        (m_IsInit, m_BeforRecipt) = (false, "");
        ShowStatus();
        m_LineupData = MngShopData.GetShopLineupBillingList();
        // Each of the two callbacks below takes this sign down again, so it is gone whether the
        // store starts or fails.
        LoadingManager.ActiveSmall();
        PurchaseManager.InitializeIAP(PurchaseManager.Products, () =>
        {
            LoadingManager.DeactiveSmall();
            m_IsInit = true;
            Initialize();
        }, () =>
        {
            LoadingManager.DeactiveSmall();
            Dialog.Tell("", SystemTextKey.DlgBillingInitError.ToText(), () => Close());
        });
    }

    protected override void OpenedEvent()
    {
        // Serves the case that the store was ready first, when Initialize found the dialog not yet
        // open. If the store is slower, m_IsInit is still false here and its callback fills the
        // list later.
        if (m_IsInit) Initialize();
    }

    /// <summary>
    /// Called at every closing, not just by the button: also when the store fails to start or a
    /// delivery is refused.
    /// </summary>
    protected override void ClosedEvent() => m_OnCloseBtnEvent.Call();

    protected override void DoDestroy() => m_OnCloseBtnEvent = null;

    void ShowStatus() =>
        m_Q3StatusLabel.SetText(Q3idStatusMstTable.FindRow(MngUserData.GetQ3idStatusData.q3id_status)?.Q3idStatusName ?? "");

    /// <summary>Fills the list, once the store is ready and the dialog is open, whichever comes last.</summary>
    void Initialize()
    {
        // When PendingCheckDialog answers true, the list is left as it is. IsOpening also keeps a
        // late answer from filling a dialog that has been closed.
        if (IsOpening && !PurchaseManager.PendingCheckDialog()) mScrollUI.ClearAndCreate(m_LineupData.Count);
    }

    void AskToBuy(int index)
    {
        var (lineup, product) = m_LineupData[index];
        // Checked before the confirmation is shown, so a pack beyond the allowance ends with the
        // explanation that AgeCheck gives.
        if (!AgeCheck(product.ProductId)) return;
        m_ConfirmDialog.SetItem(lineup, product, () => Buy(product));
        m_ConfirmDialog.Open();
    }

    /// <summary>
    /// The server is told first, with the store's local price, and only a good result leads to the
    /// store. The filter goes up only when PurchaseManager.Buy returns true; otherwise the dialog
    /// stays usable.
    /// </summary>
    void Buy(ShopLineupBillingMst product) => PurchaseManager.SendShopBuyBillingBefore(
        product.ShopId, product.ShopLineupId, Purchase.Instance.GetLocalPrice(product.ProductId),
        isResume: false, result => Dialog.ResultCodeDialog(result, () =>
        {
            if (PurchaseManager.Buy(product.ProductId, OnBuySuccess, OnBuyError)) m_FillterObject.SetActive(true);
        }, null));

    void OnBuyError(StoreProduct product, Purchase.PurchaseFailureType reason)
    {
        var isCancelled = reason == Purchase.PurchaseFailureType.USER_CANCELLED;
        // The trace is sent first, and the filter comes down only with its answer, so no new
        // purchase can begin in between.
        PurchaseManager.SendBillingTrace(isCancelled ? TRACE_STATUS.SHOP_BILLING_STORE_CANCEL : TRACE_STATUS.SHOP_BILLING_STORE_FAILED, _ =>
        {
            m_FillterObject.SetActive(false);
            var message = isCancelled ? SystemTextKey.DlgBillingCancel : SystemTextKey.DlgBillingError;
            Dialog.Tell("", message.ToText());
        });
    }

    /// <param name="is_process">The player has asked for it now; else the store delivers something from before.</param>
    void OnBuySuccess(StoreProduct product, bool is_process, bool is_restore) =>
        PurchaseManager.SendBillingTrace(TRACE_STATUS.SHOP_BILLING_STORE_SUCCESS, _ =>
        {
            // The same receipt is never sent twice in a row, and one for something that we don't sell stays with the store.
            var lineup = GetShopLineupBillingMst(product.Id);
            if (lineup == null || m_BeforRecipt != "" && m_BeforRecipt == product.Receipt)
            {
                m_FillterObject.SetActive(false);
                return;
            }
            // Noted before the server answers, so that the same receipt arriving again in the
            // meantime is dropped. A refusal closes the dialog, and the next opening clears the
            // note.
            m_BeforRecipt = product.Receipt ?? "";
            PurchaseManager.SendShopBuyBilling(lineup.ShopId, lineup.ShopLineupId, product, isResume: !is_process, result =>
            {
                m_FillterObject.SetActive(false);
                Dialog.ResultCodeDialog(result, () => OnDelivered(is_process), () => Close());
            });
        }, product.TransactionId ?? "");

    void OnDelivered(bool wasAskedFor)
    {
        ShowStatus();
        // A late delivery gets no word of success and no new line-up; it only leads on to the
        // check for further pending ones.
        if (!wasAskedFor) PurchaseManager.PendingCheckDialog();
        else Dialog.Tell("", SystemTextKey.DlgBillingSuccess.ToText(), RefreshLineups);
    }

    /// <summary>
    /// The line-up is replaced before Initialize counts it. If a new status was reached,
    /// OpenStatusUp announces it and then closes the shop; otherwise the player stays.
    /// </summary>
    void RefreshLineups() => MngShopData.SendGetShopList(_ =>
    {
        m_LineupData = MngShopData.GetShopLineupBillingList();
        Initialize();
        BillingDialogManager.OpenStatusUp(null);
    });
}
