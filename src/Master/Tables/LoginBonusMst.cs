namespace Velda;

partial class LoginBonusMst
{
    /// <summary>Of a reward that changes from time to time: the one whose turn it is now.</summary>
    public LoginBonusRewardDetailMst? Choose(IReadOnlyCollection<LoginBonusRewardDetailMst> details)
    {
        var turn = details.Count % Math.Max(1, LoginBonusCounter) + 1;
        return details.FirstOrDefault(detail => detail.LoginBonusCount == turn);
    }
}
