/*
 * Builds one queue of steps for all team members who have completed a challenge group, then plays
 * it. For each, the figure appears, speaks if there is a line, dialogs follow, and the figure is
 * hidden again. The backdrop is held from the first step to the last, and newly opened private
 * episodes are told of together after the last member. Open groups are left to
 * QuestResultChallengeClearNotice.
 */
namespace Velda;

/// <summary>Each member who has cleared a group of challenges steps forward and speaks; dialogs tell what follows from it.</summary>
public class QuestResultEffectChallengeClear : SceneComponent
{
    [SceneField] CharaTalkWindow m_TalkWindow = null!;
    [SceneField] QuestResultDialogCharaTitle m_CharaTitleDialog = null!;
    [SceneField] QuestResultDialogNextChallenge m_NextChallengeDialog = null!;
    [SceneField] QuestResultDialogGetPrivateEpisode m_GetPrivateEpisodeDialog = null!;

    static QuestResultSceneData Data => QuestResultSceneData.Instance;
    static QuestResultPuppet2D Layer => QuestResultPuppet2D.Instance;

    public void Run(Action onComplete)
    {
        // Starts from the team, so members come in team order and updates for characters outside
        // it are passed over.
        var cleared = Data.TeamCharaIds
            .SelectMany(static id => Data.CharaChallengeUpdateList.Where(group => group.chara_id == id && group.is_clear_flag != 0))
            .ToList();
        // With nothing to show, the caller goes on at once and the backdrop is left untouched.
        if (cleared.Count == 0)
        {
            onComplete();
            return;
        }
        // Held across the whole queue, because each member's steps end by hiding the layer.
        var tasks = new SingleTask { static () => HoldBackdrop(true) };
        foreach (var group in cleared) AddMember(tasks, group);
        // Sorted by id, not by place in the team. This covers the whole team, including members
        // who have not cleared a group.
        uint[] withEpisodes = [.. Data.TeamCharaIds.Where(static id => Data.GetOpenedEpisodes(EPISODE_TYPE.PRIVATE, id).Any()).Order()];
        if (withEpisodes.Length > 0) tasks.Add(ended => m_GetPrivateEpisodeDialog.Open(withEpisodes, ended));
        tasks.Add(static () => HoldBackdrop(false));
        tasks.Play(onComplete);
    }

    void AddMember(SingleTask tasks, CharaChallengeGroupData group)
    {
        // The character must be in the store. It is looked up while the queue is built, and the
        // steps share it.
        var chara = MngCharaData.FindAtCharaId(group.chara_id)!;
        tasks.Add(ended => Layer.Show(chara.CharaId, QuestResultPuppet2D.Type.ChallengeClear, ended));
        if (FindTalk(group) is { } talk) tasks.Add(ended => m_TalkWindow.Run(chara.CharaName, [(talk.Talk, talk.Voice)], ended));
        if (group.is_chara_title_update != 0) tasks.Add(ended => m_CharaTitleDialog.Open(chara, ended));
        tasks.Add(ended => m_NextChallengeDialog.Open(chara, ended));
        // Tells of the two sides only on reaching the first group that has them: with sides from
        // group 4 on, the dialog appears at 4 but not at 5. A group without an episode row counts
        // as having none.
        if (HasRoutes(chara.CharaId, chara.ChallegeGroupId) && !HasRoutes(chara.CharaId, chara.ChallegeGroupId - 1))
            tasks.Add(static ended => Dialog.Tell(
                SystemTextKey.QuestResult_EpisodeRoute_Title, SystemTextKey.QuestResult_EpisodeRoute_Message, ended));
        tasks.Add(Layer.Hide);
    }

    /// <summary>What is said depends on the side of the episode that has opened.</summary>
    static CharaChallengeTalkMst? FindTalk(CharaChallengeGroupData group)
    {
        // Takes the side of the last opened private episode that has one, else 0. Only a row with
        // exactly that route fits; if there is none, the member does not speak.
        var route = Data.GetOpenedEpisodes(EPISODE_TYPE.PRIVATE, group.chara_id)
            .LastOrDefault(static episode => episode.SubTypeId != 0)?.SubTypeId ?? 0;
        return CharaChallengeTalkMstTable.Instance.FirstOrDefault(row =>
            row.CharaId == group.chara_id && row.ChallengeGroupId == group.challenge_group_id && row.Route == route);
    }

    /// <summary>The character's episode for this group comes in light and in shadow.</summary>
    static bool HasRoutes(uint charaId, uint groupId) => EpisodeMstTable.Instance.FirstOrDefault(row =>
        row.EpisodeType == EPISODE_TYPE.PRIVATE && row.CategoryId == charaId && row.SubCategoryId == groupId) is { SubTypeId: not 0 };

    static void HoldBackdrop(bool holds)
    {
        Layer.LockBack(holds);
        Layer.SetBackVisible(holds);
    }
}
