/*
 * Runs the mission screen against queued answers and reads the result from its labels and from the
 * stack of open dialogs. The constructor loads the dialog scenes and a table of eight missions,
 * and Open then queues a mission list and loads the screen, which asks for it. The tests cover the
 * order of the rows, the collecting of all rewards at once and the way back when the list is
 * refused.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class PlayerMissionTests : StoreTest
{
    /// <summary>
    /// Set by the screen's mOnBack. xUnit makes a new instance for each test, so it starts as
    /// false.
    /// </summary>
    bool m_isBack;

    public PlayerMissionTests()
    {
        LoadScene("CommonDialogUI");
        LoadScene("ErrorDialogUI");
        // Missions 1 and 2 carry the special_notify_flag. The sort_id is 10 - id, so mission 8 has
        // 2 and mission 7 has 3.
        LoadTable("PlayerMission",
            "mission_id,goal_count,reward_type,detail_id,amount,event_id,special_notify_flag,mission_title,mission_detail,sort_id",
            [.. Enumerable.Range(1, 8).Select(static id => $"{id},1,MONEY,0,100,0,{(id <= 2 ? 1 : 0)},mission {id},detail,{10 - id}")]);
    }

    static DialogBehaviour Top => DialogBehaviour.ActiveStack[^1];

    static MissionData Mission(uint id, bool isClear = false, bool isRead = true, uint date = 0, uint limit = 0) => new()
    {
        mission_id = id,
        is_clear_flag = isClear ? (byte)1 : (byte)0,
        is_read_flag = (byte)(isRead ? IS_READ_FLAG.READ : IS_READ_FLAG.NOTICE),
        mission_date = date,
        limit_reward_time = limit,
        goal_count = 1,
    };

    /// <summary>
    /// The answer is queued before the scene is loaded, since the screen asks for its list without
    /// any press. The view becoming active shows that the list has arrived, and the extra second
    /// lets the rows settle.
    /// </summary>
    SceneNode Open(params MissionData[] missions)
    {
        Answer(answer =>
        {
            answer.PlayerMissionInfoNotify(missions, [], []);
            answer.GetPlayerMissionListR();
        });
        var root = LoadScene("scenes/playermission/PlayerMission");
        root.GetComponent<PlayerMissionUIRoot>()!.mOnBack = () => m_isBack = true;
        Until(() => root.Transform.Find("Screen/View")!.Node.ActiveSelf);
        Loop.Run(1f);
        return root;
    }

    /// <summary>
    /// Sorts by height, because the order of the nodes need not be the order on the screen. Rows
    /// without a title are left out.
    /// </summary>
    static string[] TitlesOf(SceneNode root) =>
        [.. root.GetComponentsInChildren<PlayerMissionListItem>(includeInactive: true)
            .OrderByDescending(static row => row.Transform.Position.Y)
            .Select(static row => row.Transform.Find("Title")!.GetComponent<Label>()!.Text)
            .Where(static title => title != "")];

    static bool IsTold(SystemTextKey text) =>
        DialogBehaviour.ActiveStack.SelectMany(static dialog => dialog.Node.GetComponentsInChildren<Label>(includeInactive: false))
            .Any(label => label.Text == text.ToText());

    /// <summary>
    /// The index counts the active buttons in the order of the hierarchy, so ^1 is the last one.
    /// </summary>
    static void Press(DialogBehaviour dialog, Index button)
    {
        dialog.Node.GetComponentsInChildren<UIButtonEvent>(includeInactive: false)[button].ForceOnClickWithoutAnimation();
        Loop.Run(0.5f);
    }

    [Fact]
    public void RewardsComeFirstThenWhatIsNew()
    {
        var root = Open(Mission(8), Mission(7, isRead: false), Mission(3, isClear: true, date: 10), Mission(4, isClear: true, date: 20),
            Mission(5, isClear: true, limit: 200), Mission(6, isClear: true, limit: 100));
        // Cleared missions lead: limit 100, limit 200, then date 20 before date 10. Behind them
        // comes unread 7 before read 8.
        Assert.Equal(["mission 6", "mission 5", "mission 4", "mission 3", "mission 7", "mission 8"], TitlesOf(root));
    }

    [Fact]
    public void AllRewardsAreAddedUpAndOnlyWhatWasCollectedIsSpecial()
    {
        var root = Open(Mission(1, isClear: true), Mission(2, isClear: true), Mission(3, isClear: true));
        Answer(static answer =>
        {
            // Mission 2 is still listed as cleared, which means that 1 and 3 were collected and 2
            // was not.
            answer.PlayerMissionInfoNotify([Mission(2, isClear: true)], [], []);
            answer.PlayerMissionRewardNotify(
                [new((byte)REWARD_TYPE.MONEY, 0, 100), new((byte)REWARD_TYPE.BILLING_POINT, 0, 2), new((byte)REWARD_TYPE.MONEY, 0, 50)], 2);
            answer.AcceptMissionRewardAllR(new());
        });
        root.Transform.Find("Screen/View/Window/All")!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Loop.Run(0.5f);
        // Agrees to the question that the All button brings up. The result dialog opens after the
        // server has answered.
        Press(Top, ^1);
        Until(static () => DialogBehaviour.ActiveStack.Any(static dialog => dialog is PlayerMissionDialog));
        Loop.Run(0.5f);
        var text = Top.Transform.Find("Frame/Window/Many/View/Text")!.GetComponent<Label>()!.Text;
        Assert.Contains(SystemTextKey.PlayerMission_AcceptAll_Dialog_Message_Error.ToText(), text);
        // The two money rewards are added up, 100 + 50 = 150, and follow the message about what
        // could not be collected.
        Assert.EndsWith($"\n150{SystemTextKey.Common_Money.ToText()}\n{SystemTextKey.Common_BillingPoint.ToText()}×2", text);
        Assert.Equal(["mission 2"], TitlesOf(root));

        // Closing the result brings the special notice. Missions 1 and 2 are both special, but
        // just 1 was collected, so a single press must be enough to get rid of it.
        Press(Top, ^1);
        Assert.True(IsTold(SystemTextKey.PlayerMission_SpecialReward));
        Press(Top, ^1);
        Assert.False(IsTold(SystemTextKey.PlayerMission_SpecialReward));
    }

    [Fact]
    public void WithoutTheListThePlayerGoesBack()
    {
        // The refusal has to be queued before loading, and the way back opens after the error is
        // confirmed.
        Refuse();
        LoadScene("scenes/playermission/PlayerMission").GetComponent<PlayerMissionUIRoot>()!.mOnBack = () => m_isBack = true;
        ConfirmError();
        Until(() => m_isBack);
    }
}
