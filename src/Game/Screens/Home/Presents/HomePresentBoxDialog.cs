namespace Velda;

/// <summary>The presents that wait for the player, ten on a page, to be accepted one by one or a page at a time.</summary>
public class HomePresentBoxDialog : StandardDialog
{
    public class ScrollUI : MultilineScrollUI<HomePresentItem>;

    const int PAGE_ITEM_MAX = 10;
    const int DISP_PRESENT_MAX = 999;

    [SceneField] UIButtonEvent m_CloseButtonEvent = null!;
    [SceneField] UIButtonEvent m_PrevBtn = null!;
    [SceneField] UIButtonEvent m_NextBtn = null!;

    /// <summary>Accepts the whole page.</summary>
    [SceneField] UIButtonEvent m_AllBtn = null!;
    [SceneField] Label m_PresentNumLabel = null!;
    [SceneField] Label m_PageLabel = null!;
    [SceneField] ScrollUI mScrollUI = new();

    /// <summary>Says that there is nothing.</summary>
    [SceneField] SceneNode m_Empty = null!;

    PresentBox[] m_Presents = [];
    int m_PageNum;

    public int ItemNum => m_Presents.Length;

    int PageMax => Math.Max(1, (ItemNum + PAGE_ITEM_MAX - 1) / PAGE_ITEM_MAX);

    ArraySegment<PresentBox> Page
    {
        get
        {
            var first = m_PageNum * PAGE_ITEM_MAX;
            return new(m_Presents, first, Math.Min(PAGE_ITEM_MAX, ItemNum - first));
        }
    }

    /// <summary>When the last page has gone, the one before it shows.</summary>
    public void SetPresentBoxList(PresentBox[] presents)
    {
        m_Presents = presents;
        m_PageNum = Math.Min(m_PageNum, PageMax - 1);
        m_AllBtn.SetGrayoutInChildren(presents.Length == 0, isColliderEnable: presents.Length > 0);
    }

    protected override void SetUp()
    {
        m_CloseButtonEvent.OnClick(() => Close());
        m_PrevBtn.OnClick(() => Turn(-1));
        m_NextBtn.OnClick(() => Turn(1));
        m_AllBtn.OnClick(AskToAcceptPage);
        var details = new DetailDialog.Notices(OnOpen: () => SetRarityEffects(false), OnCloseComplete: () => SetRarityEffects(true));
        mScrollUI.mInitializedItem = data => data.mValue.SetItem(Page[data.mIndex], Accept, details);
    }

    protected override void OpenEvent()
    {
        m_PageNum = 0;
        ShowPage();
    }

    protected override void ClosedEvent() => mScrollUI.Clear(static () => Global.ResourcesUnload(immediately: false, null));

    void SetRarityEffects(bool isActive)
    {
        foreach (var item in mScrollUI.List) item.SetRarityEffect(isActive);
    }

    void Turn(int pages)
    {
        m_PageNum = Math.Clamp(m_PageNum + pages, 0, PageMax - 1);
        ShowPage();
    }

    void ShowPage()
    {
        m_PrevBtn.SetActive(m_PageNum > 0);
        m_NextBtn.SetActive(m_PageNum < PageMax - 1);
        m_PageLabel.SetText(SystemTextKey.PresentBoxPage, m_PageNum + 1, PageMax);
        m_PageLabel.SetActive(PageMax > 1);
        m_PresentNumLabel.SetText(SystemTextKey.PresentBoxNum, ItemNum > DISP_PRESENT_MAX ? $"{DISP_PRESENT_MAX}+" : ItemNum);
        m_Empty.SetActive(ItemNum == 0);
        mScrollUI.SetLimit(Page.Count);
        mScrollUI.ClearAndCreate(onCompleted: null);
    }

    void Accept(PresentBox present)
    {
        var others = CountBeside(present);
        ListenForRest()
            .Recv_accept_present_r_completed_once(answer => End(answer.ResultCode, [present], others))
            .send_accept_present(present.present_incid);
    }

    void AskToAcceptPage() => Dialog.Ask("", SystemTextKey.DialogPresentBoxAcceptConfirm.ToText(Page.Count), AcceptPage);

    void AcceptPage()
    {
        PresentBox[] asked = [.. Page];
        var others = CountBeside(asked);
        ListenForRest()
            .Recv_accept_present_list_r_completed_once(answer => End(answer.ResultCode, asked, others))
            .send_accept_present_list(Array.ConvertAll(asked, static present => present.present_incid));
    }

    CGameClientProtocol ListenForRest() => Protocol.ClientProtocol.Recv_present_box_data_list_notify_completed_once(notify =>
    {
        SetPresentBoxList(notify.present_data_list);
        ShowPage();
    });

    /// <summary>The pieces that lie in the box beside some presents. What stays of one may join others, so presents don't count.</summary>
    long CountBeside(params PresentBox[] some) =>
        m_Presents.Except(some).Where(static present => !HasLapsed(present)).Sum(static present => present.amount);

    /// <param name="others">How many pieces were in the box beside those.</param>
    void End(RESULT_CODE result, PresentBox[] asked, long others)
    {
        if (result != RESULT_CODE.SUCCESS) DropExpired();
        // Some may have lapsed while the box was open. What there is no room for has stayed in it; of a pile, that may be a part.
        var received = asked.Count(present =>
            !HasLapsed(present) && !Array.Exists(m_Presents, held => held.present_incid == present.present_incid));
        var isAll = CountBeside() <= others;
        Dialog.ResultCodeDialog(result, () => LoadPictures(() => TellReceived(received, isAll)), null);
    }

    /// <summary>A refusal comes without the list.</summary>
    void DropExpired()
    {
        SetPresentBoxList(Array.FindAll(m_Presents, static present => !HasLapsed(present)));
        ShowPage();
    }

    static bool HasLapsed(PresentBox present) =>
        present.limit_time != 0 && TimeManager.IsOver(UNIXTime.ToDateTime(present.limit_time));

    static void TellReceived(int received, bool isAll)
    {
        var text = isAll ? SystemTextKey.DialogPresentBoxAcceptSuccess : SystemTextKey.DialogPresentBoxAcceptPartError;
        Dialog.CreateConfirmDialog("", text.ToText(received), null, isFade: true)?.Open();
    }

    /// <summary>New cards and characters bring pictures that were not needed before.</summary>
    static void LoadPictures(Action ended) => DataDownLoadUtil.DataDownLoadCheckAndDownLoad(
        DL_TYPE.SIMPLE, null, true, DataDownLoadUtil.GetUserDataNeedDLFile(NeedDLType.ALL), true, isShowDlg: false,
        () => DataDownLoadUIRoot.CallSceneSimple(bUsebg: false, ended, null), null);
}
