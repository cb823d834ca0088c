namespace Velda.Server;

/// <summary>What the codes of campaigns bring. Only the server knows them.</summary>
static class SerialCodeRules
{
    const uint WelcomeCampaign = 1;

    static readonly Dictionary<string, RewardData> s_welcome = new(StringComparer.OrdinalIgnoreCase)
    {
        ["TOMORIBI"] = new((byte)REWARD_TYPE.BILLING_POINT, 0, 10),
        ["AKAKITSUKI"] = new((byte)REWARD_TYPE.MONEY, 0, 20_000),
    };

    public static uint[] Campaigns => [WelcomeCampaign];

    public static RewardData? Find(string code) => s_welcome.GetValueOrDefault(code);
}
