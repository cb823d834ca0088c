/*
 * Collects the reward of one mission or of all cleared ones, then plays the dialogs that follow
 * one after another. Accept and AcceptAll build a SingleTask from the server's answer: first what
 * was received, then special missions, overflow into the present box, and last the news from
 * AddNews. ShowChanges refreshes the list after starting them. A refusal goes to RefreshAfter,
 * which fetches the list again when a period has run out.
 */
namespace Velda;

// How the player gets the rewards, and what he hears of afterwards.
public partial class PlayerMissionUIRoot
{
    void Accept(PlayerMissionDataWithMst mission) => MngPlayerMissionData.SendAcceptMissionReward(
        mission, static _ => { }, answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            var tasks = new SingleTask { ended => m_Dialog.OpenGet(mission, ended) };
            if (mission.SpecialNotifyFlag) tasks.Add(Tell(SystemTextKey.PlayerMission_SpecialReward));
            if (answer.goto_present_box.HasGoneToPresentBox())
                tasks.Add(ended => Dialog.RewardOverflow(mission.RewardType, mission.RewardId, ended));
            // AddNews takes an array because it also serves AcceptAll, so the single reward is
            // wrapped in one.
            AddNews(tasks, [new RewardData((byte)mission.RewardType, mission.RewardId, mission.RewardAmount)]);
            tasks.Play();
            // Not one of the tasks, so the list is brought up to date without waiting for the
            // player to close the dialogs.
            ShowChanges();
        }, () => RefreshAfter(answer.ResultCode)));

    void GetAcceptAll()
    {
        var missions = MngPlayerMissionData.GetClearMissionList();
        if (missions.Length == 0) return;
        Dialog.Ask("", SystemTextKey.PlayerMission_ConfirmAcceptAll.ToText(), () => AcceptAll(missions));
    }

    void AcceptAll(PlayerMissionDataWithMst[] missions)
    {
        // Carries the rewards from the notify callback to the answer's callback, since the answer
        // itself is only read for its result and the present box.
        var received = new RecvPlayerMissionRewardNotify();
        MngPlayerMissionData.SendAcceptMissionRewardAll(notify => received = notify,
            answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            // Missions still waiting for collection after the answer were not paid out. If 1, 2
            // and 3 were asked for and 2 is left, only 1 and 3 can bring the special message
            // below.
            var left = MngPlayerMissionData.GetClearMissionList().Select(static mission => mission.MissionId).ToHashSet();
            // A reward count that differs from the number of missions asked for, such as 4 for 5,
            // adds the error text to the dialog.
            var tasks = new SingleTask
            {
                ended => m_Dialog.OpenGetAll(received.reward_data, received.reward_num != missions.Length, ended)
            };
            foreach (var mission in missions)
                if (mission.SpecialNotifyFlag && !left.Contains(mission.MissionId))
                    tasks.Add(Tell(SystemTextKey.PlayerMission_SpecialReward));
            if (answer.goto_present_box.HasGoneToPresentBox()) tasks.Add(Dialog.SomeRewardOverflow);
            AddNews(tasks, received.reward_data);
            tasks.Play();
            ShowChanges();
        }, () => RefreshAfter(answer.ResultCode)));
    }

    /// <summary>Rewards may have lapsed at midnight, while the list was open.</summary>
    void RefreshAfter(RESULT_CODE refusal)
    {
        // Other refusals don't mean that the list is out of date, so it stays as it is.
        if (refusal is RESULT_CODE.ERROR_OUT_OF_PERIOD_MISSION_REWARD or RESULT_CODE.ERROR_OUT_OF_PERIOD_OR_OVER_MISSION)
            GetMissionList(() => ChangeCategory(m_CurrentCategory, null));
    }

    void ShowChanges()
    {
        // The data comes first, so that the category is shown again from the new state; the player
        // stays in the one he was in.
        UpdateListData();
        ChangeCategory(m_CurrentCategory, null);
    }

    /// <summary>What the rewards have brought about: further missions, and guides to what has become possible.</summary>
    static void AddNews(SingleTask tasks, RewardData[] rewards)
    {
        tasks.Add(PlayerMissionDialog.AddNewPlayerMissionDialog);
        tasks.Add(DispOpenNotifyDialog);
        tasks.Add(ended => NavigationUI.PlayFirstNavi(FindGuides(rewards), ended));
    }

    static FirstNaviKey[] FindGuides(RewardData[] rewards)
    {
        var keys = new List<FirstNaviKey>();
        if (rewards.Any(RewardUtils.IsEquipSetRecipe)) keys.Add(FirstNaviKey.EquipSet);
        // A proof without a row, or whose row has an empty NavigationKey, brings no guide. The
        // guide for equipment sets, if due, stands before those of the proofs.
        foreach (var proof in rewards.Where(RewardUtils.IsProof))
            if (ProofMstTable.FindRow(proof.detail_id) is { NavigationKey: not "" } row)
                keys.Add(EnumUtils.Parse<FirstNaviKey>(row.NavigationKey));
        return [.. keys];
    }

    /// <summary>A word for each special mission of which the player has not heard.</summary>
    static void DispOpenNotifyDialog(Action onComplete)
    {
        var tasks = new SingleTask();
        foreach (var mission in MngPlayerMissionData.GetNewAddMissionList())
            if (mission.SpecialNotifyFlag) tasks.Add(Tell(SystemTextKey.PlayerMission_SpecialOpen));
        tasks.Play(onComplete);
    }

    /// <summary>
    /// Opens nothing yet: it returns a task that shows the text when its turn comes, and passes
    /// ended on to the dialog so that the next one can follow.
    /// </summary>
    static Action<Action> Tell(SystemTextKey text) => ended => Dialog.Tell("", text.ToText(), ended);
}
