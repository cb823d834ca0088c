namespace Velda;

/// <summary>Explains a mission, or shows what the player has got for one or for many.</summary>
public class PlayerMissionDialog : StandardDialog
{
    static readonly Vector3 OutOfSight = new(0f, 4096f, 0f);

    [SceneField] UIButtonEvent m_OkBtn = null!;

    // One reward.
    [SceneField] SceneNode m_RewardDetailObj = null!;
    [SceneField] RewardIcon m_Reward = null!;
    [SceneField] Label m_RewardTitle = null!;
    [SceneField] Label m_RewardDetailMessage = null!;

    /// <summary>Shines behind what the player has just got.</summary>
    [SceneField] SceneNode m_Light = null!;

    /// <summary>The same reward once more: it waits out of sight, and flies into the bag in place of the other.</summary>
    [SceneField] RewardIcon m_RewardSuck = null!;
    [SceneField] SuctionBag m_SuctionBag = null!;

    // Many.
    [SceneField] SceneNode m_ScrollViewObj = null!;
    [SceneField] ScrollView m_ScrollView = null!;
    [SceneField] Label m_ScrollLabel = null!;

    /// <summary>One message, however many missions are new.</summary>
    public static void AddNewPlayerMissionDialog(Action onComplete)
    {
        if (MngPlayerMissionData.GetNewAddCount() == 0)
        {
            onComplete();
            return;
        }
        Dialog.Tell(SystemTextKey.PlayerMission_AddNewMissionTitle, SystemTextKey.PlayerMission_AddNewMission, onComplete);
    }

    /// <summary>What is to be done, and for which reward.</summary>
    public void OpenDetail(PlayerMissionDataWithMst mission)
    {
        Title = SystemTextKey.PlayerMission_Detail_Dialog_Title.ToText();
        var (type, id, amount) = (mission.RewardType, mission.RewardId, mission.RewardAmount);
        m_Reward.SetIcon(type, id, amount,
            CanOpen(type) ? () => DetailDialog.OpenSmartly(type, id, amount, null, OrderAbove) : null, null, null);
        m_RewardTitle.SetText(Describe(type, id, amount));
        m_RewardDetailMessage.SetText(mission.MissionDetail);
        m_Light.SetActive(false);
        Open(isSingle: true, null);
    }

    /// <summary>The player has got the reward of a mission. A tap on it puts it into the bag.</summary>
    public void OpenGet(PlayerMissionDataWithMst mission, Action onClose)
    {
        SoundDataKey.SE0119.Play();
        OpenGet(new RewardData((byte)mission.RewardType, mission.RewardId, mission.RewardAmount), onClose);
    }

    /// <summary>The same for any reward, without the fanfare.</summary>
    public void OpenGet(RewardData reward, Action onClose)
    {
        Title = SystemTextKey.PlayerMission_Accept_Dialog_Title.ToText();
        var (type, id, amount) = ((REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount);
        m_Reward.SetIcon(type, id, amount, SuckReward, null, null);
        m_RewardSuck.SetIcon(type, id, amount, null, null, null);
        HideFlyingReward();
        m_RewardTitle.SetEmpty();
        m_RewardDetailMessage.SetText(SystemTextKey.PlayerMission_Accept_Dialog_Message, Describe(type, id, amount));
        m_Light.SetActive(true);
        Open(isSingle: true, onClose);
    }

    /// <param name="isError">Some rewards could not be collected.</param>
    public void OpenGetAll(RewardData[] rewards, bool isError, Action onClose)
    {
        Title = SystemTextKey.PlayerMission_AcceptAll_Dialog_Title.ToText();
        m_ScrollLabel.SetText(SetAllRewardText(rewards, isError));
        Open(isSingle: false, onClose);
        // By then the text has its height.
        RoutineUtils.CallWaitForOneFrame(m_ScrollView.ResetPosition);
    }

    /// <summary>A line for each thing, however many missions brought it.</summary>
    static string SetAllRewardText(RewardData[] rewards, bool isError)
    {
        var lines = rewards
            .GroupBy(static reward => (Type: (REWARD_TYPE)reward.reward_type, Id: reward.detail_id))
            .Select(static same => Describe(same.Key.Type, same.Key.Id, same.Sum(static reward => (long)reward.amount)));
        var error = isError ? SystemTextKey.PlayerMission_AcceptAll_Dialog_Message_Error.ToText() : "";
        return SystemTextKey.PlayerMission_AcceptAll_Dialog_Message.ToText(error, string.Join('\n', lines));
    }

    protected override void SetUp() => m_OkBtn.OnClick(() => Close());

    int OrderAbove => GetComponent<Panel>()!.SortingOrder + 10;

    static bool CanOpen(REWARD_TYPE type) =>
        type is REWARD_TYPE.CARD or REWARD_TYPE.EQUIP or REWARD_TYPE.MATERIAL or REWARD_TYPE.ITEM or REWARD_TYPE.GIFT;

    void HideFlyingReward()
    {
        var (flying, place) = (m_RewardSuck.Transform, m_Reward.Transform);
        flying.SetParent(place.Parent);
        flying.LocalPosition = place.LocalPosition + OutOfSight;
        (flying.LocalRotation, flying.LocalScale) = (place.LocalRotation, place.LocalScale);
        m_RewardSuck.Node.SetActive(true);
    }

    void SuckReward()
    {
        // The bag would stay open.
        CannotCloseByAndroidBackKey = true;
        m_OkBtn.SetActive(false);
        m_Light.SetActive(false);
        m_Reward.Node.SetActive(false);
        m_RewardSuck.Transform.LocalPosition = m_Reward.Transform.LocalPosition;
        new SingleTask
        {
            m_SuctionBag.Show,
            ended => m_SuctionBag.SuckReward([m_RewardSuck], ended),
            m_SuctionBag.Hide,
            () => Close(),
        }.Play();
    }

    void Open(bool isSingle, Action? onClose)
    {
        CannotCloseByAndroidBackKey = false;
        m_OkBtn.SetActive(true);
        m_Reward.Node.SetActive(true);
        m_RewardDetailObj.SetActive(isSingle);
        m_ScrollViewObj.SetActive(!isSingle);
        mClosedOnce = onClose;
        Open();
    }

    static string Describe(REWARD_TYPE type, uint id, long amount)
    {
        var name = RewardUtils.GetRewardName(type, id, isSupplement: false);
        return type switch
        {
            REWARD_TYPE.RECIPE => SystemTextKey.PlayerMission_RecipeName.ToText(name),
            REWARD_TYPE.PROOF => name,
            REWARD_TYPE.MONEY => $"{GroupedNumbers.Of(amount)}{name}",
            _ => $"{name}×{GroupedNumbers.Of(amount)}",
        };
    }
}
