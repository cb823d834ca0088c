namespace Velda;

/// <summary>
/// Opens the dialogs that explain a spirit card, a piece of equipment or any other reward, one at a time. They live in a scene
/// of their own, which comes when it is first needed and then stays, whatever screen is left.
/// </summary>
public class DetailDialog : SceneComponent
{
    /// <summary>What the caller hears of the dialog that it opens, each at most once.</summary>
    public sealed record Notices(Action? OnOpen = null, Action? OnOpenComplete = null, Action? OnClose = null,
        Action? OnCloseComplete = null)
    {
        public static Notices None { get; } = new();

        /// <summary>For what can't be shown: a caller that waits for the end goes on.</summary>
        public void CallAll()
        {
            OnOpen.Call();
            OnOpenComplete.Call();
            OnClose.Call();
            OnCloseComplete.Call();
        }
    }

    static DetailDialog? ms_Instance;

    /// <summary>Those who want a dialog while the scene is on its way.</summary>
    static readonly List<Action> ms_Waiting = [];

    [SceneField] SpiritDetailDialog m_SpiritDetailDialog = null!;
    [SceneField] EquipDetailDialog m_EquipDetailDialog = null!;
    [SceneField] RewardDetailDialog m_RewardDetailDialog = null!;

    readonly Dictionary<DialogBehaviour, int> m_DefaultOrders = [];

    /// <summary>From the moment at which it is filled until it has closed.</summary>
    DialogBehaviour? m_Current;
    Notices m_Notices = Notices.None;
    Action? m_OnReleaseResourceComplete;

    /// <summary>
    /// Opens the dialog that suits the reward: of a recipe, that of the equipment which it makes.
    /// Nothing happens when there is no such thing.
    /// </summary>
    /// <param name="sortOrder">Where the dialog lies among the others; its usual place when not given.</param>
    public static void OpenSmartly(REWARD_TYPE rewardType, uint detailId, uint amount, Notices? notices = null, int? sortOrder = null)
    {
        switch (rewardType)
        {
            case REWARD_TYPE.RECIPE:
                if (RecipeMstTable.FindRow(detailId) is { } recipe) OpenSmartly(REWARD_TYPE.EQUIP, recipe.EquipId, 1, notices, sortOrder);
                break;
            case REWARD_TYPE.EQUIP:
                if (EquipMstTable.FindRow(detailId) is { } piece) Open(piece, notices, sortOrder);
                break;
            case REWARD_TYPE.CARD:
                if (CardMstTable.FindRow(detailId) is { } card) Open(new CardDataWithMst(card), canLock: false, notices, sortOrder);
                break;
            default:
                Open(rewardType, detailId, amount, notices, sortOrder);
                break;
        }
    }

    public static void Open(REWARD_TYPE rewardType, uint detailId, uint amount, Notices? notices = null, int? sortOrder = null) =>
        Open(rewardType.HasDetail(), notices, sortOrder, static root => root.m_RewardDetailDialog,
            dialog => dialog.Open(rewardType, detailId, amount));

    public static void Open(RewardData? data, Notices? notices = null, int? sortOrder = null) =>
        Open((REWARD_TYPE)(data?.reward_type ?? (byte)REWARD_TYPE.MONEY), data?.detail_id ?? 0, data?.amount ?? 0, notices, sortOrder);

    public static void Open(ShopLineupDataWithMst? data, Notices? notices = null, int? sortOrder = null) =>
        Open(data != null, notices, sortOrder, static root => root.m_RewardDetailDialog, dialog => dialog.Open(data!));

    /// <summary>Equipment as it is at first.</summary>
    public static void Open(EquipMst? mst, Notices? notices = null, int? sortOrder = null) =>
        Open(mst != null, notices, sortOrder, static root => root.m_EquipDetailDialog, dialog => dialog.Open(mst!));

    /// <param name="canLock">The player may lock the piece here.</param>
    public static void Open(EquipDataWithMst? data, bool canLock, Notices? notices = null, int? sortOrder = null) =>
        Open(data != null, notices, sortOrder, static root => root.m_EquipDetailDialog, dialog => dialog.Open(data!, canLock));

    /// <param name="canLock">The player may lock the card here.</param>
    /// <param name="charaId">Whose skills are shown, on a card of several characters.</param>
    /// <param name="canChangeImg">The player may choose between the pictures of an awakened card.</param>
    /// <param name="onTapSpiritEquipBtn">With it the dialog has a button that leads to equipping the card.</param>
    public static void Open(CardDataWithMst? data, bool canLock, Notices? notices = null, int? sortOrder = null, uint charaId = 0,
        bool canChangeImg = true, Action? onTapSpiritEquipBtn = null) =>
        Open(data != null, notices, sortOrder, static root => root.m_SpiritDetailDialog,
            dialog => dialog.Open(data!, canLock, charaId, canChangeImg, onTapSpiritEquipBtn));

    static void Open<T>(bool exists, Notices? notices, int? sortOrder, Func<DetailDialog, T> choose, Action<T> open)
        where T : DialogBehaviour
    {
        notices ??= Notices.None;
        if (!exists)
        {
            notices.CallAll();
            return;
        }
        Create(() =>
        {
            if (ms_Instance == null) notices.CallAll();
            else ms_Instance.Show(choose(ms_Instance), notices, sortOrder, open);
        });
    }

    /// <summary>Makes sure that the scene is there.</summary>
    /// <param name="onComplete">Called also when the scene can't be had.</param>
    public static void Create(Action onComplete)
    {
        if (ms_Instance != null)
        {
            onComplete();
            return;
        }
        ms_Waiting.Add(onComplete);
        if (ms_Waiting.Count > 1) return;
        LoadingManager.ActiveSmall();
        LevelLoader.LoadAdditiveAllowActivation(SceneName.DetailDialog, EndLoading, static error =>
        {
            Log.Error($"The detail dialogs could not be loaded: {error.Message}");
            EndLoading();
        });
    }

    static void EndLoading()
    {
        LoadingManager.DeactiveSmall();
        Action[] waiting = [.. ms_Waiting];
        ms_Waiting.Clear();
        foreach (var onComplete in waiting) onComplete();
    }

    public static void Destroy()
    {
        ms_Waiting.Clear();
        if (ms_Instance == null) return;
        ms_Instance.Node.Destroy();
        ms_Instance = null;
        LevelLoader.UnLoad(SceneName.DetailDialog, null);
    }

    public static void Close() => ForEachDialog(static dialog => dialog.Close());

    public static void CloseImmediately() => ForEachDialog(static dialog => dialog.CloseImmediately());

    static void ForEachDialog(Action<DialogBehaviour> act)
    {
        if (ms_Instance == null) return;
        foreach (var dialog in ms_Instance.m_DefaultOrders.Keys) act(dialog);
    }

    /// <summary>Gives back the memory of all pictures, as soon as no dialog shows them any more.</summary>
    public static void RequestReleaseResource(Action? onComplete)
    {
        if (ms_Instance == null) onComplete.Call();
        else ms_Instance.ReserveReleaseResource(onComplete);
    }

    protected override void OnWake()
    {
        ms_Instance = this;
        Node.SurviveSceneChange();
        foreach (var dialog in (DialogBehaviour[])[m_SpiritDetailDialog, m_EquipDetailDialog, m_RewardDetailDialog])
        {
            m_DefaultOrders[dialog] = dialog.GetComponent<Panel>()!.SortingOrder;
            dialog.mOnOpen += () => m_Notices.OnOpen.Call();
            dialog.mOnOpened += () => m_Notices.OnOpenComplete.Call();
            dialog.mOnClose += () => m_Notices.OnClose.Call();
            dialog.mOnClosed += OnCloseComplete;
        }
    }

    void Show<T>(T dialog, Notices notices, int? sortOrder, Action<T> open) where T : DialogBehaviour
    {
        m_Notices = Notices.None;
        CloseCurrentDialog(() =>
        {
            (m_Current, m_Notices) = (dialog, notices);
            var panel = dialog.GetComponent<Panel>()!;
            panel.SortingOrder = panel.Depth = sortOrder ?? m_DefaultOrders[dialog];
            open(dialog);
        });
    }

    /// <summary>Waits for a dialog that is just opening or closing.</summary>
    void CloseCurrentDialog(Action onClosed)
    {
        if (m_Current is not { } dialog)
        {
            onClosed();
            return;
        }
        dialog.mClosedOnce += () => CloseCurrentDialog(onClosed);
        if (dialog.IsOpening) dialog.CloseImmediately();
        else dialog.mOpenedOnce += () => dialog.CloseImmediately();
    }

    void OnCloseComplete()
    {
        var closed = m_Notices.OnCloseComplete;
        (m_Current, m_Notices) = (null, Notices.None);
        closed.Call();
        if (m_OnReleaseResourceComplete != null) ReleaseResource();
    }

    void ReserveReleaseResource(Action? onComplete)
    {
        m_Notices = Notices.None;
        m_OnReleaseResourceComplete += onComplete ?? (static () => { });
        if (m_Current == null) ReleaseResource();
    }

    void ReleaseResource()
    {
        m_SpiritDetailDialog.ReleaseResource();
        m_EquipDetailDialog.ReleaseResource();
        m_RewardDetailDialog.ReleaseResource();
        Global.ResourcesUnload(immediately: false, null);
        var released = m_OnReleaseResourceComplete;
        m_OnReleaseResourceComplete = null;
        released.Call();
    }
}
