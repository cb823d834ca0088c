using System.Globalization;

namespace Common;

/// <summary>A login bonus that the player takes part in: a reward for each day, over and over.</summary>
public sealed class LoginBonusDataWithMst(LoginBonusData data)
{
    const string DateFormat = "yyyy/MM/dd";

    public LoginBonusMst Mst { get; } = LoginBonusMstTable.Require(data.login_bonus_id);

    /// <summary>By their days.</summary>
    public IReadOnlyList<LoginBonusRewardMst> RewardMst { get; } =
        [.. LoginBonusRewardMstTable.ByLoginBonusRewardId.All(data.login_bonus_reward_id).OrderBy(static row => row.LoginCount)];

    public uint LoginBonusId => data.login_bonus_id;
    public uint LoginBonusRewardId => data.login_bonus_reward_id;

    /// <summary>The days that were rewarded before.</summary>
    public uint LoginCount => data.login_count;

    /// <summary>The day that is rewarded now.</summary>
    public uint NowLoginCount => LoginCount + 1;
    public int RewardCount => RewardMst.Count;
    public uint LoginBonusCountup => Mst.LoginBonusCounter;
    public bool IsNotice => Mst.NoticeFlag == 1;
    public bool IsDispDate => Mst.DateDispFlag == 1;
    public DateTime StartDate => Mst.StartDate;
    public DateTime EndDate => Mst.EndDate;
    public string TitleTextureName => Mst.TitleTextureName;
    public string BgTextureName => Mst.BgTextureName;
    public string IconBaseSpriteName => Mst.IconBaseSpriteName;

    public int GetLoginBonusTerm_Days() => (EndDate - StartDate).Days + 1;

    public LoginBonusRewardMst[] GetNowRewardData() =>
        [.. RewardMst.Where(row => row.LoginCount == NowLoginCount).Select(ConvertLoginBonusTypeReward)];

    /// <summary>The page of the reward board that the player has come to.</summary>
    public LoginBonusRewardMst[] GetRewardData(int displayLength)
    {
        var page = (int)LoginCount / Math.Max(1, displayLength);
        return [.. RewardMst.Pager(page, displayLength).Take(GetLoginBonusTerm_Days()).Select(ConvertLoginBonusTypeReward)];
    }

    /// <summary>A reward may stand for one that changes from time to time.</summary>
    public LoginBonusRewardMst ConvertLoginBonusTypeReward(LoginBonusRewardMst row)
    {
        if (row.RewardType != REWARD_TYPE.LOGIN_BONUS) return row;
        return Mst.Choose(LoginBonusRewardDetailMstTable.ByLoginBonusRewardDetailId.All(row.DetailId)) is { } now
            ? new(row.LoginBonusRewardId, row.LoginCount, row.BoardNum, now.RewardType, now.DetailId, now.Amount)
            : row;
    }

    /// <summary>The first and the last day of the present round.</summary>
    public string GetLoginBonusTerm()
    {
        var length = Math.Max(1, RewardCount);
        var start = StartDate.AddDays((TimeManager.getServerDateTime() - StartDate).Days / length * length);
        var end = start.AddDays(length - 1);
        return $"{ToText(start)} ～ {ToText(end < EndDate ? end : EndDate)}";
    }

    static string ToText(DateTime date) => date.ToString(DateFormat, CultureInfo.InvariantCulture);
}
