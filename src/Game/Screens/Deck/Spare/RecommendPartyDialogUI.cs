/*
 * Collects the value to favour and the permissions, has RecommendParty build a team from them, and
 * sends it through SendParty. Open(uint) must name the team first, since Sort looks it up when OK
 * is pressed. Sort notes the old members before sending. They reach mCompleted only after a
 * success, once the dialog has closed; after a failure the dialog stays open under a message, and
 * the player can try again.
 */
namespace Velda;

/// <summary>Asks what a recommended team is to be good at and may draw on, and has it built.</summary>
public class RecommendPartyDialogUI : StandardDialog
{
    [SceneField] StatusFilterButton[] mStatusButtonList = [];
    [SceneField] FilterButton mIncludeSlayerButton = new();
    [SceneField] FilterButton mIncludeSuportSpritButton = new();
    [SceneField] FilterButton mIncludeMainSpritButton = new();
    [SceneField] FilterButton mIncludeEquipButton = new();
    [SceneField] FilterButton mIncludeAllEquipButton = new();
    [SceneField] AttributeFilterButton[] mAttributeButtonList = [];
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] UIButtonEvent mOKButton = null!;
    uint mTeamId;

    /// <summary>Told the members that the team had, when it has been changed and the dialog has closed.</summary>
    public Action<List<CharaDataWithMst>>? mCompleted;

    /// <summary>Changes the team: the server does, unless the player is made up.</summary>
    public Action<RecommendTeamData, Action<RESULT_CODE>> SendParty { get; set; } = MngTeamData.SendUpdateRecommendTeam;

    /// <summary>
    /// First throws when nothing is selected. Favour keeps one button selected, from the end of
    /// SetUp on.
    /// </summary>
    public TARGET_STATUS_TYPE ParamType => mStatusButtonList.First(static button => button.IsSelected).Key;

    public void Open(uint teamId)
    {
        mTeamId = teamId;
        Open();
    }

    protected override void SetUp()
    {
        mOKButton.OnClick(Sort);
        mCancelButton.OnClick(() => Close());
        FilterButton[] equipment = [mIncludeAllEquipButton, .. mAttributeButtonList];
        foreach (var button in equipment.Concat(
            [mIncludeSlayerButton, mIncludeSuportSpritButton, mIncludeMainSpritButton, mIncludeEquipButton]))
            button.Init();
        // The main equipment switch carries its state, on or off, to the button for worn pieces
        // and to all attributes.
        mIncludeEquipButton.mSelected = () => Array.ForEach(equipment, button => button.IsSelected = mIncludeEquipButton.IsSelected);
        // The other way round it can only switch on: choosing an attribute includes equipment, but
        // deselecting the last attribute leaves equipment included.
        foreach (var button in equipment) button.mSelected = () => mIncludeEquipButton.IsSelected |= button.IsSelected;
        foreach (var button in mStatusButtonList) button.mSelected = () => Favour(button);
        // Selects a first value so that ParamType has an answer before the player touches
        // anything; the list must hold at least one button.
        Favour(mStatusButtonList[0]);
    }

    /// <summary>
    /// Makes the buttons a group with one choice, by setting each to whether it is the chosen one.
    /// </summary>
    void Favour(StatusFilterButton chosen) => Array.ForEach(mStatusButtonList, button => button.IsSelected = button == chosen);

    void Sort()
    {
        var team = MngTeamData.FindAtTeamId(mTeamId)!;
        // Taken before the send, and as new objects, so that the list does not hold the store's
        // own ones. Empty places are left out.
        var before = team.ToSortCharaDatas().NotNull().Select(static chara => new CharaDataWithMst(chara)).ToList();
        var party = new RecommendParty(team, ParamType)
        {
            IncludesSlayers = mIncludeSlayerButton.IsSelected,
            IncludesMainSpirits = mIncludeMainSpritButton.IsSelected,
            IncludesSupportSpirits = mIncludeSuportSpritButton.IsSelected,
            IncludesEquipment = mIncludeEquipButton.IsSelected,
            IncludesAllEquipment = mIncludeAllEquipButton.IsSelected,
            WeaponAttributes = [.. mAttributeButtonList.Where(static button => button.IsSelected).Select(static button => button.Key)],
        };
        SendParty(party.Build(), result =>
        {
            if (result == RESULT_CODE.SUCCESS) Close(() => mCompleted?.Invoke(before));
            else Dialog.Tell("おまかせ編成", "おまかせ編成に失敗しました");
        });
    }
}
