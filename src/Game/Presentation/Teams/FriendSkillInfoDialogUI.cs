/*
 * Shows the friendship skills that a team's members bring about, one row for each skill with the
 * faces of the members who share it. Opening by team id turns the stored team into its list of
 * characters and hands that to the other overload, so an unknown id ends as an empty list and
 * shows the note. The list overload works out the skills first, since their number decides both
 * the note and the height of the frame. The scroll list then calls back with a row and an index,
 * and the row's own component fills in its texts and faces.
 */
namespace Velda;

/// <summary>Lists the friendship skills of a team, or says that it has none.</summary>
public class FriendSkillInfoDialogUI : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/CharaDeck/FriendSkillInfoDialog/FriendSkillInfoDialog.blueprint";

    /// <summary>The note that there are none is as high as these.</summary>
    const int RowsOfNone = 2;

    [SceneField] UIButtonEvent mCloseButton = null!;
    [SceneField] UIScrollWrap mUIScrollWrap = null!;
    [SceneField] Label mSkillNone = null!;

    public UIButtonEvent CloseButton => mCloseButton;

    /// <summary>For a stored team.</summary>
    public void Open(uint teamId) => Open([.. MngTeamData.FindAtTeamId(teamId)?.ToSortCharaDatas().NotNull() ?? []]);

    /// <param name="teamCharaDatas">The leader first.</param>
    public void Open(List<CharaDataWithMst> teamCharaDatas)
    {
        var skills = teamCharaDatas.ToFriendshipSkillMsts().ToList();
        mSkillNone.SetActive(skills.Count == 0);
        Frame!.FitToRows(skills.Count > 0 ? skills.Count : RowsOfNone);
        Open();
        // The callback holds on to both lists and reads them whenever a row is filled, so the
        // caller's team list should not be altered while the dialog shows it.
        mUIScrollWrap.SetItem(skills.Count, (row, index) => row.GetComponent<FriendSkillInfoUI>()!
            .SetUI(skills[index], teamCharaDatas.FindAll(chara => skills[index].CharaIdList.Contains(chara.CharaId))));
    }

    public void AddOpenCompleteOnceEvent(Action callback) => mOpenedOnce += callback;

    public void AddCloseCompleteOnceEvent(Action callback) => mClosedOnce += callback;

    public void SetBlockAndroidBackKey(bool blocks) => CannotCloseByAndroidBackKey = blocks;

    protected override void SetUp() => mCloseButton.OnClick(() => Close());
}

/// <summary>A friendship skill, with the faces of those who share it.</summary>
public class FriendSkillInfoUI : CachableSceneComponent
{
    [SceneField] Label mLevelUI = null!;
    [SceneField] Label mSkillNameUI = null!;
    [SceneField] Label mSkillDetailUI = null!;
    [SceneField] SpriteWidget[] mCharaIconUIList = [];
    [SceneField] float mInterval;

    public void SetUI(FriendshipAutoSkillMst skillMst, List<CharaDataWithMst> charaDatas)
    {
        mLevelUI.SetText(skillMst.AverageFriendshipRank);
        mSkillNameUI.SetText(skillMst.FriendshipSkillName);
        mSkillDetailUI.SetText(skillMst.AutoSkillMst?.AutoSkillDetail ?? "");
        foreach (var (index, icon) in mCharaIconUIList.Index())
        {
            // Icons beyond the number of characters are hidden, because a row may have shown more
            // faces before. Characters beyond the number of icons get no face.
            icon.SetActive(index < charaDatas.Count);
            if (index >= charaDatas.Count) continue;
            icon.ShowFace(charaDatas[index]);
            // Centres the faces around 0: with an interval of 100, three stand at -100, 0 and 100,
            // and two at -50 and 50. Dividing by 2f keeps the half step for even counts.
            icon.Transform.LocalPosition = new Vector3((index - (charaDatas.Count - 1) / 2f) * mInterval, 0f, 0f);
        }
    }
}
