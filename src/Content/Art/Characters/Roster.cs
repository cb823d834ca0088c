namespace Velda.Content.Art.Characters;

/// <summary>Everyone who can be drawn, by id.</summary>
static class Roster
{
    public static readonly Character[] All =
    [
        .. NightWatch.All.Concat(Wanderers.All).Concat(Scholars.All).Concat(NightCourt.All).OrderBy(c => c.Id), .. Shopkeepers.All,
    ];
}
