namespace Velda;

/// <summary>What a player can do that brings the reward of a mission, or a title.</summary>
public enum Deed
{
    None,
    RunRace,
    PassGate,
    CombineCard,
    GiveGift,
    SendExpedition,
    VisitRoom,
    CreateEquipment,
    SpendDay,
    AcceptPresent,
    ChangeName,
    WriteComment,
    ChangeIcon,

    // What follows is not counted: the player's state shows it.
    ReachRank,
    BecomePlayer,
    MeetSpirits,
    ClearStage,
    RaiseSlayer,
}

/// <summary>
/// What the texts of missions and titles ask for. The server counts by it, and the content build refuses a row without a deed.
/// </summary>
public static class Deeds
{
    static readonly Dictionary<uint, Deed> s_ofMissions = new()
    {
        [1] = Deed.RunRace,
        [2] = Deed.RunRace,
        [3] = Deed.CombineCard,
        [4] = Deed.GiveGift,
        [5] = Deed.SendExpedition,
        [6] = Deed.VisitRoom,
        [7] = Deed.SpendDay,
        [101] = Deed.RunRace,
        [102] = Deed.ReachRank,
        [103] = Deed.ReachRank,
        [104] = Deed.CreateEquipment,
        [105] = Deed.PassGate,
        [106] = Deed.SpendDay,
        [107] = Deed.SpendDay,
        [108] = Deed.AcceptPresent,
        [109] = Deed.AcceptPresent,
        [110] = Deed.ChangeName,
        [111] = Deed.WriteComment,
        [112] = Deed.ChangeIcon,
        [151] = Deed.CreateEquipment,
        [152] = Deed.CreateEquipment,
        [153] = Deed.CreateEquipment,
        [154] = Deed.RunRace,
        [155] = Deed.RunRace,
        [156] = Deed.RunRace,
        [157] = Deed.SendExpedition,
        [158] = Deed.SendExpedition,
        [159] = Deed.SendExpedition,
        [201] = Deed.SpendDay,
        [202] = Deed.RunRace,
    };

    static readonly Dictionary<uint, (Deed Deed, uint Goal)> s_ofTitles = new()
    {
        [1] = (Deed.BecomePlayer, 0),
        [2] = (Deed.RunRace, 1),
        [3] = (Deed.MeetSpirits, 10),
        [4] = (Deed.CreateEquipment, 30),
        [5] = (Deed.SendExpedition, 100),
        [6] = (Deed.ClearStage, 9),
    };

    public static Deed OfMission(uint mission) => s_ofMissions.GetValueOrDefault(mission);

    /// <param name="slayer">0 for a title that belongs to nobody. The goal of the others is to raise their slayer.</param>
    public static (Deed Deed, uint Goal) OfTitle(uint title, uint slayer) =>
        slayer == 0 ? s_ofTitles.GetValueOrDefault(title) : (Deed.RaiseSlayer, slayer);
}
