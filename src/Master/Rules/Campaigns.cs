namespace Velda;

/// <summary>Events without races of their own raise something for as long as they last: by how much, in percent of the usual.</summary>
public static class Campaigns
{
    static readonly Dictionary<EVENT_TYPE, uint> s_percents = new()
    {
        [EVENT_TYPE.UP_RACE_GOLD] = 150,
        [EVENT_TYPE.FEVER_TOUCH_SKINSHIP_TREASURE] = 200,
        [EVENT_TYPE.FEVER_LOVE_VICTIM] = 200,
    };

    public static bool Exists(EVENT_TYPE type) => s_percents.ContainsKey(type);

    public static uint PercentOf(EVENT_TYPE type) => s_percents[type];
}
