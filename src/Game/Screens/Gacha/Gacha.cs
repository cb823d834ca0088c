/*
 * Carries a draw from the menu to the reveal and back. DoLoadContent fetches the list and shows
 * the menu; a choice goes to OnRequestGacha, which refuses it or stores it in m_Draw and opens the
 * fitting dialog. Each dialog's consent runs SendRunGacha, and its answer leads to
 * StartGachaProduction, which loads the reveal as a scene of its own. Closing that ends in
 * Restore, directly or by way of the tutorial's farewell, while "again" goes back through
 * OnRequestGacha with all its checks.
 */
namespace Gacha;

/// <summary>The summons: offers the gachas, checks and confirms a draw, and has its results revealed.</summary>
public partial class Gacha : SceneBase
{
    [SceneField] GachaMenu m_Menu = null!;
    [SceneField] BackButton m_BackButton = null!;
    [SceneField] OrbAndTicketUseConfirmDialog m_UseTicketDialog = null!;
    [SceneField] OrbUseDialog m_UseOrbDialog = null!;
    [SceneField] GachaConfirmDialog m_UseOthersDialog = null!;

    /// <summary>
    /// Begin must run before the draw and Update after it; CreateSettings then reads from it what
    /// has overflowed.
    /// </summary>
    readonly PresentBoxWatch m_PresentBox = new();
    /// <summary>The draw under way; after it, the one that "again" asks for.</summary>
    DrawRequest m_Draw = null!;

    protected override void DoAwake()
    {
        m_Menu.RequestGacha = OnRequestGacha;
        // None of the dialogs hands over the draw: SendRunGacha takes it from m_Draw, which
        // therefore has to be set before one of them opens.
        m_UseTicketDialog.OnDecide = m_UseOrbDialog.NotifyOk = m_UseOthersDialog.NotifyOk = SendRunGacha;
        m_BackButton.OnClick(static () => SceneLoader.LoadScene(SceneName.Home));
        HomeBottomMenuButton.OnClickGacha = GachaProduction.DestroyScene;
        // This hook and the one above are static and outlive the scene, so DoOnDestroy has to take
        // both back.
        UIButtonEvent.msAlwaysAskIfCanInput += CanInput;
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        m_BackButton.Enable = MngTutorialData.IsEnd;
        HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.Gacha);
        // The steps run in order, and one that takes "ended" holds up the rest until it calls it.
        // The loading screen thus goes away after the items and the menu are in and the frame rate
        // has settled.
        new SingleTask
        {
            LoadingManager.ActiveSmall,
            ended => Global.InitializeStream.Subscribe(_ => ended()).AddTo(this),
            ended => MngInventoryData.SendGetItem(answer => answer.ShowThen(ended)),
            FetchMenu,
            () => HeaderFooterManager.Instance.SetActive(true),
            () => HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.Gacha),
            ended => RoutineUtils.CallWaitForStableFps(0.5f, ended),
            () => SceneLoader.LoadEndScene(),
            LoadingManager.DeactiveSmall,
        }.Play(onCompleted);
    }

    protected override void DoOnDestroy()
    {
        HomeBottomMenuButton.OnClickGacha = null;
        UIButtonEvent.msAlwaysAskIfCanInput -= CanInput;
        // The reveal lives in a scene of its own and would not go away with this one.
        GachaProduction.DestroyScene();
    }

    /// <summary>Without the list there is nothing to choose from: in the tutorial the player tries again, or goes to the title.</summary>
    void FetchMenu(Action ended)
    {
        // After the tutorial a failed request still calls "ended", so that loading finishes and
        // the player can leave by the back button, though no menu is shown.
        if (MngTutorialData.IsEnd) Send(result => Dialog.ResultCodeDialog(result, () => ShowMenu(ended), ended));
        else Dialog.SendUntilAccepted(Send, () => ShowMenu(ended));

        static void Send(Action<RESULT_CODE> onAnswered) => MngGachaData.SendGetGacha(answer => onAnswered(answer.ResultCode));
    }

    void ShowMenu(Action? onComplete)
    {
        // The player may have left before the answer came.
        if (this == null) return;
        // The first gacha of each group in the list stands for the group, and the sorting comes
        // after that. With groups A, A, B the menu gets the first A and the B, the higher SortId
        // in front.
        var groups = MngGachaData.GachaList.DistinctBy(static gacha => gacha.GachaGroupId);
        m_Menu.Show([.. groups.OrderByDescending(static gacha => gacha.SortId)], onComplete);
    }

    void OnRequestGacha(DrawRequest draw)
    {
        var gacha = draw.GachaData;
        // Checked for "again" too, since the player's means or the draw limit may have changed
        // since the last draw.
        if (!Util.IsGachaValid(gacha))
        {
            RefusalOf(gacha)?.Open();
            return;
        }

        m_Draw = draw;
        // The order matters: the tutorial draw asks nothing, and a draw with a ticket gets the
        // ticket question even if the gacha otherwise costs orbs.
        if (m_IsTutorial) SendRunGacha();
        else if (draw.TicketId != 0) m_UseTicketDialog.Open(gacha.GachaId, OrbAndTicketUseConfirmDialog.ITEM_TYPE.Ticket, draw.RunCount);
        else if (gacha.ConsumptionType == CONSUMPTION_TYPE.BILLING_POINT) ConfirmOrbs(gacha);
        else m_UseOthersDialog.Open(gacha);
    }

    static CommonDialog? RefusalOf(GachaDataWithMst gacha)
    {
        // The limit is checked first, so that nobody is sent to buy orbs for a gacha that has no
        // draws left.
        if (Util.CheckGacha(gacha) == Util.GachaCheckCode.LimitOver)
            return Error(LocalTextKey.Common_Error_Title_0001.ToText(), SystemTextKey.Gacha_Error_Message_LimitOver.ToText());
        if (gacha.ConsumptionType == CONSUMPTION_TYPE.BILLING_POINT)
            return Dialog.CreateNoBillingDialog(null, BillingDialogManager.Open, isFade: true);
        return Error(
            SystemTextKey.Gacha_Error_Message_NotEnoughPoints_Title.ToText(),
            SystemTextKey.Gacha_Error_Message_NotEnoughPoints.ToText(gacha.ConsumptionType.ToName()));

        static CommonDialog? Error(string title, string message) => Dialog.CreateErrorDialog(title, message, null, isFade: true);
    }

    /// <summary>Paid orbs go first.</summary>
    void ConfirmOrbs(GachaDataWithMst gacha)
    {
        var orbs = MngUserData.GetPlayerBillingData.billing_data;
        var (cost, paid, free) = ((int)gacha.Cost, (int)orbs.paid_billing_point, (int)orbs.free_billing_point);
        // With a cost of 50, 30 paid and 40 free orbs, all 30 paid ones go and the other 20 come
        // from the free ones, so the dialog shows 30 to 0 and 40 to 20.
        var usedPaid = Math.Min(cost, paid);
        var message = SystemTextKey.Gacha_UseOrbDialog_Message.ToText(cost, gacha.GachaName);
        m_UseOrbDialog.Open(gacha.GachaName, message, paid, paid - usedPaid, free, free - (cost - usedPaid));
    }

    /// <summary>
    /// A refused draw calls OnDrawRefused instead of "ended", so the chain stops there and no
    /// reveal starts.
    /// </summary>
    void SendRunGacha() => new SingleTask
    {
        m_PresentBox.Begin,
        ended => MngGachaData.SendRunGacha(m_Draw.GachaData.GachaId, m_Draw.RunCount, m_Draw.TicketId, ended, OnDrawRefused),
        m_PresentBox.Update,
    }.Play(StartGachaProduction);

    void StartGachaProduction()
    {
        // Has to come before m_Draw is replaced, because it reads the record from before the draw.
        var settings = CreateSettings();
        // "Again" repeats the kind of draw by the number of results: ten ask for another multiple
        // draw, one for a single.
        m_Draw = DrawRequest.For(settings.GachaData, isMultipleRun: settings.ResultDataList.Count > 1);
        GachaProduction.CreateScene(production =>
        {
            // Input stays off until the reveal has loaded, so nothing in the old menu can be
            // tapped meanwhile. The menu and its surroundings are hidden after that, which leaves
            // no empty screen during loading.
            UIButtonEvent.AlwaysInputEnable = false;
            settings.RequestClose = () => CloseProduction(production);
            settings.RequestAgain = () => OnRequestGacha(m_Draw);
            production.Load(settings, () =>
            {
                ShowSurroundings(false);
                m_Menu.Hide();
                MwSoundManager.StopBGM();
                UIButtonEvent.AlwaysInputEnable = true;
                production.Open();
            });
        });
    }

    GachaProduction.Settings CreateSettings()
    {
        // A gacha may leave the list with its last draw.
        var offered = Util.Find(m_Draw.GachaData.GachaId);
        // A gacha that is no longer listed is shown from the old record, so the reveal has one in
        // either case.
        var gacha = offered ?? m_Draw.GachaData;
        // What was promised stands in the record from before the draw.
        return new(gacha, RevealOrder.Arrange(MngGachaData.ResultList, m_Draw.GachaData, IsNew, Random.Shared))
        {
            CanGachaAgain = Util.IsGachaValid(offered) && !m_IsTutorial && gacha.GachaType != GACHA_TYPE.TUTORIAL,
            ExistsExtraReward = MngGachaData.OmakeList.Count > 0,
            ExistsEquipSet = MngGachaData.ResultList.Concat(MngGachaData.OmakeList).Any(static result => result.Equip?.SetMst != null),
            IsCardOverflow = m_PresentBox.IsCardOverflow,
            IsEquipOverFlow = m_PresentBox.IsEquipOverflow,
            IsItemOverFlow = m_PresentBox.IsItemOverflow,
        };

        // The id is looked up among the new ones of its own kind; what is neither card nor
        // equipment is treated as an item.
        static bool IsNew(GachaResultDataWithMst result) =>
            (result.IsCard ? MngGachaData.NewCardIdList : result.IsEquip ? MngGachaData.NewEquipIdList : MngGachaData.NewItemIdList)
            .Contains(result.DetailId);
    }

    /// <summary>
    /// The tutorial's farewell calls Restore itself, between its help dialogs and the guide's last
    /// words.
    /// </summary>
    void CloseProduction(GachaProduction production)
    {
        if (m_IsTutorial) EndTutorial(production);
        else Restore(production, synchronizesData: true);
    }

    /// <summary>
    /// The request is not waited for: music, surroundings and the closing of the reveal follow at
    /// once, and the menu appears when the answer is in. Without synchronizing, it is drawn
    /// immediately from the list already held.
    /// </summary>
    void Restore(GachaProduction production, bool synchronizesData)
    {
        // The menu was hidden for the reveal: after a refusal it comes back as it was.
        if (synchronizesData) MngGachaData.SendGetGacha(answer => answer.ShowThen(() => ShowMenu(null)));
        else ShowMenu(null);
        SoundDataKey.BGM_MENU.PlayBgm();
        ShowSurroundings(true);
        production.Close();
    }

    /// <summary>
    /// Hidden when the reveal opens and shown again by Restore; the two calls must stay paired, or
    /// the player is left without header and back button.
    /// </summary>
    void ShowSurroundings(bool isShown)
    {
        HeaderFooterManager.Instance.SetActive(isShown);
        m_BackButton.SetActive(isShown);
        BgMovie.SetActive(isShown);
    }
}
