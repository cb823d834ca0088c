/*
 * Lets the player pick a kingdom and lists its open stories. FillPicker waits for the stage list
 * on its first run, then builds one row per stage that has kingdom episodes in the master table.
 * OnSelectKingdom either explains the lock and stays on the picker, or changes to the episode
 * pane.
 */
namespace Velda;

/// <summary>The stages of the map, and the stories that fame has opened in one of them.</summary>
public class ViewKingdomEpisode : PickerEpisodeView
{
    public class KingdomScrollUI : MultilineScrollUI<KingdomSelectListItem>;

    const uint WorldId = 1;

    [SceneField] KingdomScrollUI mKingdomScrollUI = new();
    [SceneField] EpisodeList m_List = null!;

    bool mIsRectStageData;

    protected override void FillPicker(Action onComp) => RecvStageData(() =>
    {
        // Distinct works because the records compare by StageId: episodes of the stages 4, 4 and 6
        // give two rows.
        KingdomSelectData[] kingdoms =
        [
            .. EpisodeMstTable.Instance.Where(static row => row.EpisodeType == EPISODE_TYPE.KINGDOM)
                .Select(static row => new KingdomSelectData(row.CategoryId)).Distinct(),
        ];
        mKingdomScrollUI.mInitializedItem = data => data.mValue.UpdateUI(kingdoms[data.mIndex], OnSelectKingdom);
        mKingdomScrollUI.ClearAndCreate(kingdoms.Length, onComp);
    });

    void RecvStageData(Action onComp)
    {
        if (mIsRectStageData) onComp();
        else MngQuestData.SendGetStageList(WorldId, onComp);
        mIsRectStageData = true;
    }

    void OnSelectKingdom(KingdomSelectData kingdom)
    {
        if (kingdom.KingdomEpisodes is not { } group)
        {
            // A stage without data counts as not open, and the message then hides its name just as
            // the row does.
            var isKnown = MngQuestData.GetStageData(kingdom.StageId)?.IsOpen(QUEST_RANK.NORMAL) ?? false;
            ExplainLock(
                SystemTextKey.Episode_Kingdom_OpenCondition_Comment.ToText(isKnown ? kingdom.StageName : KingdomSelectData.Unknown));
            return;
        }
        m_List.Title = SystemTextKey.Episode_KingdomEpisode_Title.ToText(kingdom.StageName);
        ShowEpisodes(ended => m_List.Create(OpenOnes(group), Play, ended));
    }
}
