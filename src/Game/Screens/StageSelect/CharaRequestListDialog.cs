/*
 * Shows requests in a scrolling list, each row with its own countdown. Open sorts them and fits
 * the frame to their number; the rows are made in OpenedEvent and removed in ClosedEvent. Rows
 * find their request by index in m_CharaRequestDataList, so whenever that list is replaced the
 * rows must be made again, as DoUpdate does.
 */
namespace Velda;

/// <summary>Lists what slayers wish for, the most pressing first. A wish leaves the list when its time is up.</summary>
public class CharaRequestListDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/CharaRequestListDialog/CharaRequestListDialog.blueprint";

    public class Scroll : MultilineScrollUI<CharaRequestListDialogItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] UIButtonEvent m_CloseButton = null!;

    List<CharaRequestDataWithMst> m_CharaRequestDataList = [];

    public void Open(IEnumerable<CharaRequestDataWithMst> requests)
    {
        m_CharaRequestDataList = Wishes.ByUrgency(requests);
        Frame!.FitToRows(m_CharaRequestDataList.Count);
        Open();
    }

    protected override void SetUp()
    {
        // The field is read for each row as it is set up, so rows made after a new sorting get the
        // new list.
        m_Scroll.mInitializedItem = data => data.mValue.Setup(m_CharaRequestDataList[data.mIndex]);
        m_CloseButton.OnClick(() => Close());
    }

    protected override void OpenedEvent() => m_Scroll.ClearAndCreateExactly(m_CharaRequestDataList.Count);

    protected override void ClosedEvent() => m_Scroll.Clear(null);

    protected override void DoUpdate()
    {
        // Watching the first request is enough, because the list is sorted by urgency: with 12
        // seconds left on it, no other can have run out. The new list must lack the expired
        // request, or it would be rebuilt with every update.
        if (!IsOpening || m_CharaRequestDataList is not [var first, ..] || first.GetAtLastTimeSec() > 0) return;
        m_CharaRequestDataList = Wishes.ByUrgency(m_CharaRequestDataList);
        OpenedEvent();
    }
}

/// <summary>A wish in the list: where, whose, for what, and how long still.</summary>
public class CharaRequestListDialogItem : ScrollItemBehaviour
{
    [SceneField] SpriteWidget m_StageIcon = null!;
    [SceneField] Label m_RaceName = null!;
    [SceneField] SpriteWidget m_CharaImage = null!;
    [SceneField] Label m_CharaName = null!;
    [SceneField] RewardIcon m_ItemIcon = null!;
    [SceneField] Label m_ItemName = null!;
    [SceneField] ProgressBar m_TimeGauge = null!;
    [SceneField] WishCountdown m_TimeLabel = null!;

    CharaRequestDataWithMst? m_Data;

    public void Setup(CharaRequestDataWithMst request)
    {
        // The label and the gauge get the same request, so both count down the same time.
        m_Data = m_TimeLabel.Wish = request;
        m_StageIcon.SetAtlasSprite(request.StageIconAtlasName, request.StageIconSpriteName, snap: false, null);
        m_RaceName.SetText(request.CourseName);
        m_CharaImage.SetAtlasSprite(request.IconAtlasName, request.IconSpriteName, snap: false, null);
        m_CharaName.SetText(request.CharaName);
        m_ItemIcon.SetIcon(request.RewardType, request.DetailId, request.Amount, null, null, null);
        m_ItemName.SetText(Wishes.NameOfThing(request));
        // Sets the gauge at once; a row used again would otherwise show the former request's time
        // until the next update.
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (m_Data != null) m_TimeGauge.Value = m_Data.GetAtLastTimePer();
    }
}
