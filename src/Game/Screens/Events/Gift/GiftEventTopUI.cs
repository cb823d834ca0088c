/*
 * Shows a gift event's top in one of two states, which FillStanding derives from the player's
 * entry and the event's end: the choice of a team, or the standing of the team. A confirmed team
 * comes back through Join, which sends it, fetches the top data again and then refills the screen
 * from the store. ItemCountUI and TeamInfoUI draw the entry they are handed along with amounts and
 * ranks looked up in the store. TeamLook holds the rules for names, badges and faces that the team
 * ranking and the team selection use as well.
 */
namespace Velda;

/// <summary>The top of a gift event: the choice of a team, and then what the player and the team have collected.</summary>
public class GiftEventTopUI : PointEventTopUI
{
    [SceneField] ItemCountUI[] mItemCountUIList = [];
    [SceneField] TeamSelectUI mTeamSelectUI = null!;
    [SceneField] TeamInfoUI mTeamInfoUI = null!;
    [SceneField] TeamRankingUI mTeamRankingUI = null!;

    /// <summary>
    /// Stands in with an entry of zeros when the store has none, so that callers need no null
    /// check.
    /// </summary>
    EventGiftDataWithMst Entry => MngGiftEventData.GetEventGiftData(Event) ?? new(new(Event.EventId, 0, 0));

    protected override void OnWake()
    {
        base.OnWake();
        mTeamSelectUI.OnSelectTeam = Join;
        mTeamInfoUI.OnReleased = () => OpenPage(PageTitleKey.Event_TeamRanking, onBack => mTeamRankingUI.Show(Entry, onBack));
    }

    protected override void FillStanding()
    {
        var entry = Entry;
        // Only a player without a team in a running event has to choose. After the end, one who
        // never joined sees the team panel with its placeholder texts instead.
        var hasToChoose = !entry.IsEntry && !Event.IsEnd;
        mTeamSelectUI.SetActive(hasToChoose);
        mTeamSelectUI.SetUI(Event);
        // Overrides what Fill has set from the end alone: FillStanding runs later, so a player
        // without a team gets no start button.
        mRaceStartButtonUI.SetActive(entry.IsEntry && !Event.IsEnd);
        mRewardButtonUI.SetGrayoutInChildren(hasToChoose, isColliderEnable: !hasToChoose);
        mTeamInfoUI.Node.SetActive(!hasToChoose);
        if (!hasToChoose) mTeamInfoUI.SetUI(entry);

        var gifts = entry.ToGiftMsts();
        foreach (var (index, slot) in mItemCountUIList.Index())
        {
            // With three slots and two gifts, the slot at index 2 is hidden. Gifts beyond the
            // number of slots are not shown.
            slot.Node.SetActive(index < gifts.Length);
            if (index < gifts.Length) slot.SetUI(gifts[index], entry);
        }
    }

    /// <summary>
    /// The top data is asked for after the entry is sent, so that the refill can read the new team.
    /// </summary>
    void Join(EventTeamMst team) => new SingleTask
    {
        ended => MngGiftEventData.SendStartJoinGiftEvent(team.EventId, team.TeamId, ended),
        ended => MngGiftEventData.SendGetGiftEventTopData(team.EventId, result => Dialog.ResultCodeDialog(result, ended, ended)),
    }.Play(() =>
    {
        // The replies may come after the screen is gone, and then there is nothing left to fill.
        if (this != null) Fill(static () => { });
    });
}

/// <summary>A gift of the event, and how many of it the player and the team have.</summary>
public class ItemCountUI : SceneComponent
{
    [SceneField] ItemIconUI mIconUI = null!;
    [SceneField] Label mItemCountUI = null!;
    [SceneField] Label mTeamItemCountUI = null!;

    public static uint AmountOf(GiftMst gift) =>
        MngInventoryData.EventItemDataList.FirstOrDefault(item => item.ItemId == gift.ItemId)?.Amount ?? 0;

    public void SetUI(GiftMst gift, EventGiftDataWithMst entry)
    {
        mIconUI.SetUI(gift, 0, isNew: false, ItemIconUI.ItemIconDisplay, null);
        mIconUI.EnabledButton(false);
        mItemCountUI.SetText(TextOf(AmountOf(gift)));
        mTeamItemCountUI.SetText(TextOf(MngGiftEventData.GetEventGiftTeamItemData(entry.EventId, gift.ItemId)?.amount ?? 0));

        // Without an entry both counts show the text for none, so a shown zero means a player who
        // has joined but has nothing yet.
        string TextOf(uint amount) => SystemTextKey.Count.ToText(entry.IsEntry ? amount : SystemTextKey.None.ToText());
    }
}

/// <summary>The player's team: its leader, its rank and its points, and the player's own.</summary>
public class TeamInfoUI : SceneComponent
{
    [SceneField] Label mTeamNameUI = null!;
    [SceneField] Label mTeamPointUI = null!;
    [SceneField] Label mPersonPointUI = null!;
    [SceneField] SpriteWidget mCharaIconUI = null!;
    [SceneField] SpriteWidget mTeamRankUI = null!;
    [SceneField] UIButtonEvent mButtonUI = null!;

    public Action? OnReleased { get; set; }

    public void SetUI(EventGiftDataWithMst entry)
    {
        var ranking = MngGiftEventData.GetTeamRankingData(entry);
        mTeamNameUI.SetText(entry.IsEntry ? TeamLook.NameOf(entry.FirstCharaId) : SystemTextKey.GiftEvent_0003.ToText());
        // A team that has no ranking data shows no badge at all, which differs from a rank of 0,
        // shown with the last badge.
        mTeamRankUI.SetActive(ranking != null);
        if (ranking != null) mTeamRankUI.SetTeamBadge(ranking.rank);
        mTeamPointUI.SetText(EventUtils.GetPointText(entry, ranking));
        mPersonPointUI.SetText(EventUtils.GetPointText(null, MngGiftEventData.GetMyPersonRankingData()));
        mCharaIconUI.SetFace(entry.FirstCharaId);
    }

    protected override void OnWake() => mButtonUI.OnClick(() => OnReleased.Call());
}

/// <summary>How teams are shown, wherever they are.</summary>
static class TeamLook
{
    /// <summary>
    /// Ranks 1 to 4 have a badge of their own; 0, 5 and above all take number 4.
    /// </summary>
    const uint LastBadge = 4;

    /// <summary>The leader's name stands for the team.</summary>
    public static string NameOf(uint leaderId) => CharaMstTable.FindRow(leaderId)?.CharaName ?? "";

    /// <summary>A team without a rank stands last.</summary>
    public static void SetTeamBadge(this SpriteWidget badge, uint rank) =>
        badge.SetSpriteName($"spirit_icon_friendship_rank_{(rank is 0 or > LastBadge ? LastBadge : rank)}");

    /// <summary>
    /// Without an image row the face is hidden, so a reused widget does not go on showing an
    /// earlier character.
    /// </summary>
    public static void SetFace(this SpriteWidget face, uint charaId)
    {
        var image = CharaImageMstTable.FindRow(charaId);
        face.SetActive(image != null);
        if (image != null) face.SetAtlasSprite(image.RaceSubAtlasName, image.RaceSubSpriteName, snap: false, null);
    }
}
