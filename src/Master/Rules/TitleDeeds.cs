namespace Velda;

/// <summary>What a player can earn a title by.</summary>
public enum TitleDeed
{
    None,
    Beginning,
    Races,
    Spirits,
    Pieces,
    Expeditions,
    Stage,
    GrandSlayer,
}

/// <summary>Which deed earns which title: what the title's own text says.</summary>
public static class TitleDeeds
{
    static readonly Dictionary<uint, (TitleDeed Deed, uint Goal)> s_deeds = new()
    {
        [1] = (TitleDeed.Beginning, 0),
        [2] = (TitleDeed.Races, 1),
        [3] = (TitleDeed.Spirits, 10),
        [4] = (TitleDeed.Pieces, 30),
        [5] = (TitleDeed.Expeditions, 100),
        [6] = (TitleDeed.Stage, 9),
    };

    /// <param name="slayer">0 for a title that belongs to nobody. The goal of the others is to raise their slayer.</param>
    public static (TitleDeed Deed, uint Goal) Of(uint title, uint slayer) =>
        slayer == 0 ? s_deeds.GetValueOrDefault(title) : (TitleDeed.GrandSlayer, slayer);
}
