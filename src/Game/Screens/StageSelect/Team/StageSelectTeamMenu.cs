/*
 * Keeps the buttons around the teams in step with the current selection and opens their dialogs.
 * Course, event and tickets are not stored here but read from the shared StageSelectSceneData;
 * RequestStartRace and RequestEditTeam must be set before their buttons are clicked. The ticket
 * button passes the tutorial lock and, the first time, a request for the shop list before it
 * reaches ShowTickets. When that dialog closes, KeepTickets writes the choice back to the
 * selection and redraws the notice.
 */
namespace Velda;

/// <summary>The name of the chosen course, and the buttons around the teams.</summary>
public class StageSelectTeamMenu : SceneComponent
{
    [SceneField] Label m_CourseName = null!;
    [SceneField] UIButtonEvent m_EditTeamButton = null!;
    [SceneField] UIButtonEvent m_FriendSkillButton = null!;
    [SceneField] UIButtonEvent m_RaceBuffItemButton = null!;
    [SceneField] UIButtonEvent m_EventBonusButton = null!;
    [SceneField] Label m_RaceBuffItemButtonLabel = null!;
    [SceneField] SceneNode m_RaceBuffItemButtonEffectOnUse = null!;
    [SceneField] RaceBuffItemNotice m_RaceBuffItemButtonNotice = null!;

    readonly LazyDialog<FriendSkillInfoDialogUI> m_FriendSkillDialog = new(FriendSkillInfoDialogUI.DefaultBlueprintPath);
    readonly LazyDialog<EventBonusDialog> m_EventBonusDialog = new(EventBonusDialog.kDefaultBlueprintPath);
    /// <summary>
    /// Null until the shop list has been fetched, and so also the sign that a request is still
    /// needed.
    /// </summary>
    LazyDialog<RaceBuffItemDialog>? m_RaceBuffItemDialog;

    [SceneField] public UIButtonEvent StartRaceButton { get; private set; } = null!;

    public Action RequestStartRace { get; set; } = null!;
    public Action RequestEditTeam { get; set; } = null!;

    static StageSelectSceneData Selection => StageSelectSceneData.Instance;

    /// <summary>The members of the chosen team who are injured or ill.</summary>
    public static List<CharaDataWithMst> FindUnwellMembers() =>
        [.. (MngTeamData.SelectedTeamData?.ToSortCharaDatas() ?? []).NotNull().Where(static chara => chara.GetConditionRecoveryTime() > 0)];

    public void Setup()
    {
        m_CourseName.SetText(Selection.CourseData?.CourseName);
        // Only looks disabled: a click on the locked button is still handled, and opens the
        // tutorial's dialog.
        m_RaceBuffItemButton.SetGrayoutInChildren(SUB_TUTORIAL_ID.RACE_BUFF_ITEM.IsLock());
        // Hidden when the event has no bonus rows, as there would be nothing to list.
        m_EventBonusButton.SetActive(EventBonusMstTable.ByEventId.First(Selection.EventId) != null);
        UpdateStartRaceButtonSE();
        UpdateRaceBuffItemNotice();
    }

    /// <summary>The button sounds like a start only when no question will follow it.</summary>
    public void UpdateStartRaceButtonSE() => (StartRaceButton.mSoundKey, StartRaceButton.mLocalSoundKey) = CanStartRaceImmediate()
        ? (SoundDataKey.SE1160, LocalSoundDataKey.NONE)
        : (SoundDataKey.NONE, LocalSoundDataKey.SE0002);

    /// <summary>Gives up the reserved tickets that are paid in what the player lacks, tells him, and lets him choose again.</summary>
    public void WarnCannotPurchaseRaceBuffItem(List<CONSUMPTION_TYPE> lacking)
    {
        // Finds the reservations whose currency is among those lacking. If only one of two
        // currencies is short, tickets paid in the other stay reserved, as do tickets without a
        // lineup.
        var dropped = Selection.RaceBuffItemPurchaseList.FindAll(ticket =>
            ItemShop.Util.FindRaceBuffItemShopLineupData(ticket) is { } lineup && lacking.Contains(lineup.ConsumptionType));
        // FindAll made a separate list, so the message below can still name what is removed here.
        // The removal precedes the dialog, which then opens with these kinds unselected.
        Selection.RaceBuffItemPurchaseList.RemoveAll(dropped.Contains);
        var items = dropped.Select(static ticket => ItemMstTable.FindRow(ticket.use_item_id)).NotNull();
        var message = SystemTextKey.RaceBuffItem_PointNotEnoughDialog_Message.ToText(
            string.Join('、', lacking.Select(static currency => currency.ToName())),
            string.Join('、', items.Select(RaceBuffItemDialogItem.ShortNameOf)));
        Dialog.Tell(SystemTextKey.RaceBuffItem_PointNotEnoughDialog_Title.ToText(), message, OpenRaceBuffItemDialog);
    }

    protected override void OnWake()
    {
        // The lambda reads the property at the click. Passing the property itself would fix its
        // value now, when it may not be set yet.
        StartRaceButton.OnClick(() => RequestStartRace());
        m_EditTeamButton.OnClick(() => RequestEditTeam());
        m_FriendSkillButton.OnClick(OpenFriendSkillDialog);
        m_RaceBuffItemButton.OnClick(OpenRaceBuffItemDialog);
        m_EventBonusButton.OnClick(OpenEventBonusDialog);
    }

    /// <summary>
    /// Needs a healthy team, enough stamina and, in a tower event only, a challenge count other
    /// than 0. Without event data the last condition holds.
    /// </summary>
    static bool CanStartRaceImmediate() => FindUnwellMembers().Count == 0 && StaminaCheck.IsStaminaEnough(Selection.CourseData)
        && (Selection.EventData?.EventType != EVENT_TYPE.TOWER_EVENT || MngTowerEventData.ChallengeCount != 0);

    void UpdateRaceBuffItemNotice()
    {
        // Used and reserved tickets count alike here, so a reservation alone is enough to light up
        // the button.
        List<UseItemData> tickets = [.. Selection.RaceBuffItemList, .. Selection.RaceBuffItemPurchaseList];
        m_RaceBuffItemButtonLabel.SetText(
            tickets.Count > 0 ? SystemTextKey.RaceBuffItem_MenuButtonLabel_On : SystemTextKey.RaceBuffItem_MenuButtonLabel_Off);
        m_RaceBuffItemButtonEffectOnUse.SetActive(tickets.Count > 0);
        m_RaceBuffItemButtonNotice.Show(tickets);
    }

    void OpenFriendSkillDialog() => m_FriendSkillDialog.Use(this, static dialog => dialog.Open(MngTeamData.SelectedTeamId));

    void OpenEventBonusDialog()
    {
        // Without a selected team the click does nothing.
        if (MngTeamData.SelectedTeamData is { } team)
            m_EventBonusDialog.Use(this, dialog => dialog.Open(Selection.EventId, team.ToCharaDatas()));
    }

    void OpenRaceBuffItemDialog()
    {
        // Three cases: locked, shop list already fetched, and first opening. Only the last one
        // sends a request, and ShowTickets is handed to the dialog that deals with the answer.
        if (SUB_TUTORIAL_ID.RACE_BUFF_ITEM.IsLock()) SUB_TUTORIAL_ID.RACE_BUFF_ITEM.OpenDialog(null);
        else if (m_RaceBuffItemDialog != null) ShowTickets();
        else MngShopData.SendGetShopList(answer => Dialog.ResultCodeDialog(answer.ResultCode, ShowTickets, null));
    }

    /// <summary>The shop's prices are known by now.</summary>
    void ShowTickets()
    {
        // The blueprint is picked at the first opening, by whether the feather's tutorial is
        // unlocked, and kept for later ones.
        m_RaceBuffItemDialog ??=
            new(SUB_TUTORIAL_ID.JUDGMENT.IsUnlock() ? RaceBuffItemDialog.DefaultBlueprintPath : RaceBuffItemDialog.NoFeatherBlueprintPath);
        m_RaceBuffItemDialog.Use(this, dialog => NavigationUI.PlayFirstNavi(FirstNaviKey.RaceBuffItem, () =>
        {
            // Set before Open, because the choice is reported through it on closing. Assigning
            // replaces the earlier handler, so reopening doesn't report twice.
            dialog.SendSelectList = KeepTickets;
            // Without a course the pattern fails, and the feather counts as not usable.
            dialog.Open(Selection.RaceBuffItemList, Selection.RaceBuffItemPurchaseList, Selection.CourseData is { JudgmentFlag: true });
        }));
    }

    void KeepTickets(List<UseItemData> useList, List<UseItemData> purchaseList)
    {
        // The given lists must not be the selection's own, or Clear would empty them before they
        // are copied. The dialog builds new ones each time it closes.
        Selection.RaceBuffItemList.Clear();
        Selection.RaceBuffItemList.AddRange(useList);
        Selection.RaceBuffItemPurchaseList.Clear();
        Selection.RaceBuffItemPurchaseList.AddRange(purchaseList);
        UpdateRaceBuffItemNotice();
    }
}
