/*
 * Fills one row from the list saved before the change and the other from the team as it is stored
 * now, so it has to be opened after the update has succeeded.
 */
namespace Velda;

/// <summary>Shows a team's members before and after a recommendation.</summary>
public class RecommendPartyResultDialogUI : StandardDialog
{
    [SceneField] FormationCharaBase[] mBeforeCharaUIList = [];
    [SceneField] FormationCharaBase[] mAfterCharaUIList = [];
    [SceneField] UIButtonEvent mCloseButton = null!;

    public void Open(uint teamId, List<CharaDataWithMst> beforeCharaDatas)
    {
        Open();
        Fill(mBeforeCharaUIList, beforeCharaDatas);
        Fill(mAfterCharaUIList, MngTeamData.FindAtTeamId(teamId)!.ToSortCharaDatas());
    }

    protected override void SetUp() => mCloseButton.OnClick(() => Close());

    static void Fill(FormationCharaBase[] places, IReadOnlyList<CharaDataWithMst?> members)
    {
        // A list shorter than the row yields null for the remaining places, so those are reset
        // too.
        foreach (var (index, place) in places.Index()) place.SetCharaData(members.ElementAtOrDefault(index), is_large: false, null);
    }
}
