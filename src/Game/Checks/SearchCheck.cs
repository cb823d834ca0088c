using static Velda.SearchListUI;

namespace Velda;

/// <summary>
/// A screen for developers: the search list for the things that no screen searches for, and the notice of a new profile entry.
/// </summary>
public class SearchCheck : CheckScene
{
    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] BackButton m_back = null!;
    [SceneField] SearchListUI m_list = null!;
    [SceneField] DialogGetProfile m_profile = null!;

    protected override void Show(Action onCompleted)
    {
        m_back.OnClick(() => m_list.Hide(isForward: false, () => m_buttons.Node.SetActive(true)));
        m_buttons.Add("アイテム", () => Search(SearchType.Item, REWARD_TYPE.ITEM, 4201001));
        m_buttons.Add("覚醒の素材", () => Search(SearchType.EvoMaterial, REWARD_TYPE.MATERIAL, 202011));
        m_buttons.Add("プロフィール", () =>
        {
            m_profile.Init("コルヴィン", "好きなもの");
            m_profile.Open();
        });
        onCompleted();
    }

    /// <summary>Without a player no course is known.</summary>
    void Search(SearchType type, REWARD_TYPE rewardType, uint id)
    {
        m_buttons.Node.SetActive(false);
        m_list.SetSearchList(type, rewardType, id, RewardUtils.GetRewardName(rewardType, id, false), 0, 0, [],
            TransitionSearch.SearchExpeditionFromItem(rewardType, id),
            TabType.Cource, null, null, () => m_list.Show(isForward: true, null));
    }
}
