namespace Velda.Content.Art.Characters;

/// <summary>Everyone who can be drawn, by id.</summary>
static class Roster
{
    public static readonly Character[] All = [.. MoonGuard.All.Concat(Wanderers.All).Concat(CrimsonCourt.All).Concat(Academy.All).OrderBy(c => c.Id)];
}
