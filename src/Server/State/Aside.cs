namespace Velda.Server;

/// <summary>What a player has and the content lacks at present: see <see cref="AsideRules"/>.</summary>
sealed class Aside
{
    public List<CardData> Cards { get; set; } = [];
    public List<CharaEquipData> Equipment { get; set; } = [];
    public List<PresentBox> Presents { get; set; } = [];
    public List<ItemData> EventGifts { get; set; } = [];
    public List<CharaChallengeData> Challenges { get; set; } = [];
}
