/*
 * Builds the list of expedition slots and opens the dialogs that act on one of them. Fill
 * synchronizes the time, then UpdateUI makes one data object per position and hands it to the
 * items through FillItem. Taps come back through OnSelected with the slot and the wish; the
 * listener can then call one of the OpenDialog methods.
 */
using Common;

namespace Velda;

/// <summary>The player's slots, and the next one to be opened. A slot is finished by the client's clock, without a request.</summary>
public class ExpeditionTopUI : ExpeditionScreen
{
    public class ScrollUI : MultilineScrollUI<ExpeditionSlotUI>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] OrbAndTicketUseConfirmDialog mPaymentDialog = null!;
    [SceneField] ExpeditionRetireDialog mRetireDialog = null!;

    ExpeditionSlotUIData[] mList = [];

    public Action<ExpeditionSlotUIData, ExpeditionSlotUI.Result>? OnSelected { get; set; }

    static uint OpenSlots => MngUserData.GetPlayerData.expedition_max;
    /// <summary>
    /// With 3 open slots and a maximum of 5 there are 4 rows, the last one locked; with 5 open
    /// there are 5 and none is locked.
    /// </summary>
    static int ExpeditionSlotMax => (int)Math.Min(OpenSlots + 1, CMaxValue.EXPEDITION_MAX);

    /// <summary>Reads the slots anew. While there are as many as before, the list stays where it is.</summary>
    public void UpdateUI(Action? onComp)
    {
        mList = [.. Enumerable.Range(1, ExpeditionSlotMax).Select(static position => GenListElement((uint)position))];
        if (mScrollUI.List.Count != mList.Length)
        {
            mScrollUI.ClearAndCreate(mList.Length, onComp);
            return;
        }
        foreach (var item in mScrollUI.List) FillItem(item, item.Index);
        onComp.Call();
    }

    public void OpenDialogUnlockSlot(ExpeditionSlotUIData slot, Action onYes) => AskToPay(BILLING_ACTION_TYPE.ADD_EXPEDITION, slot, onYes);

    public void OpenDialogForceReturn(ExpeditionSlotUIData slot, Action onYes) =>
        AskToPay(BILLING_ACTION_TYPE.FORCE_EXPEDITION, slot, onYes);

    public void OpenDialogRetire(ExpeditionSlotUIData slot, Action onYes)
    {
        mRetireDialog.Init(slot);
        mRetireDialog.Open(null, onYes);
    }

    protected override void OnWake() => mScrollUI.mInitializedItem = data => FillItem(data.mValue, data.mIndex);

    protected override void Fill(Action onCompleted)
    {
        // Update is given for both callbacks, so the list is filled whichever of them is called.
        MngUserData.SynchronizeTime(isProtocolSync: false, Update, Update);

        void Update() => UpdateUI(onCompleted);
    }

    /// <summary>
    /// The entry is read from mList at the tap, so it is the one from the latest UpdateUI.
    /// OnSelected must be set by then.
    /// </summary>
    void FillItem(ExpeditionSlotUI item, int index) => item.SetUI(mList[index], wish => OnSelected!(mList[index], wish));

    void AskToPay(BILLING_ACTION_TYPE action, ExpeditionSlotUIData slot, Action onYes)
    {
        // Set anew before each opening, because the one dialog serves both kinds of payment.
        mPaymentDialog.OnDecide = onYes;
        mPaymentDialog.Open(action, slot);
    }

    /// <summary>
    /// The rank comes from the first row that allows this many slots: if rank 10 allows 2 and rank
    /// 20 allows 3, position 3 shows 20. Position 1, or one that no row reaches, shows 0. A record
    /// with chara_id 0 counts as an empty slot.
    /// </summary>
    static ExpeditionSlotUIData GenListElement(uint position) => new()
    {
        mPosition = position,
        mIsUnLocked = position <= OpenSlots,
        mCanUnlock = position == OpenSlots + 1,
        mReleaseRank = position == 1 ? 0 : PlayerGrowthMstTable.FirstOrDefault(row => row.ExpeditionMax >= position)?.Rank ?? 0,
        mData = MngExpeditionData.List.FirstOrDefault(slot => slot.position_id == position && slot.chara_id != 0),
    };
}
