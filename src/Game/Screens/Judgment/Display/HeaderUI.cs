namespace Velda.Judgment;

/// <summary>What the judgment is worth, and the time of the race before it.</summary>
public sealed class HeaderUI : CachableSceneComponent
{
    [SceneField] Label mGoldTextUI = null!, mTreasureTextUI = null!, mTimeTextUI = null!;

    public void SetUI(RaceResultData result)
    {
        var rewards = result.race_reward_data.Where(static kind => kind.race_reward_type == (int)RACE_REWARD_TYPE.JUDGMENT)
            .SelectMany(static kind => kind.reward_data).ToArray();
        var gold = rewards.Where(static reward => reward.reward_type == (byte)REWARD_TYPE.MONEY).Sum(static reward => reward.amount);
        mGoldTextUI.SetText(SystemTextKey.RaceGoldFormat, gold);
        mTreasureTextUI.SetText(SystemTextKey.RaceTreasureFormat, rewards.Length);
        mTimeTextUI.Text = ConvertUtils.CnvRecodeToString(result.course_update_data.course_record_time);
    }
}

/// <summary>The place of the duel. Its pictures come with the scene, so there is nothing to wait for.</summary>
public sealed class BackgroundUI : CachableSceneComponent
{
    public void SetUI(Action onCompleted) => onCompleted();
}
