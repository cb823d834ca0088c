/*
 * Gives the expedition walks their shared ids, player and screen steps, and a way to store a trip
 * that has already begun. Send works on the player's data before the walk, while the other methods
 * act on the screen and wait until the next control can be tapped.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>What the walks through the expeditions have in common.</summary>
abstract class ExpeditionWalk : Walk
{
    protected const uint Isaura = 10000002, Tamsin = 10000003, Aldris = 10000004, Finlay = 10000005;
    protected const uint Walls = 11, Pilgrimage = 45;

    protected override Who Player => Who.Veteran;

    protected void EnterExpeditions()
    {
        Tap("Expedition");
        UntilScreen(SceneName.Expedition);
        Settle();
    }

    protected void ChooseSlayer(uint charaId)
    {
        Until("Slayers/Slayer");
        Tap(Scene.FindComponents<ExpeditionSlayerUI>().First(row => row.CharaId == charaId && row.Node.ActiveInHierarchy));
        Until(() => CanTap("Partners/Partner"));
    }

    protected void ScrollDown() => Drag(new Vector2(0, -300), new Vector2(0, 300));

    protected void GoAlone()
    {
        Until(() => CanTap("Partner/Nobody"), meanwhile: ScrollDown);
        Tap("Partner/Nobody");
    }

    /// <summary>Stores a character as being on the way.</summary>
    public static void Send(Player player, uint position, uint charaId, uint mission, uint secondsAgo, int chance = 100)
    {
        // The maximum is raised before AddPlaces, so that the place exists when it is indexed; it
        // is never lowered. Position 3 is index 2 in the list, but the chances are keyed by the
        // position itself.
        player.Profile.expedition_max = Math.Max(player.Profile.expedition_max, position);
        ExpeditionRules.AddPlaces(player);
        var place = player.Expeditions[(int)position - 1];
        (place.chara_id, place.expedition_id, place.expedition_flag) = (charaId, mission, (int)EXPEDITION_FLAG.DOING);
        // Counted back from the walk's own beginning, not from the real time, so the remaining
        // time on screen stays predictable.
        place.expedition_start_time = (uint)WalkClock.Beginning.ToUnixTimeSeconds() - secondsAgo;
        player.ExpeditionChances[position] = chance;
    }
}
