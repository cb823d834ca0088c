/*
 * Gives the walks through the deck their characters, the ways into its screens and two views of a
 * team: StoredTeam reads what is stored, Shown what the screen holds. Place joins Waiting and Card
 * into a drag from the waiting characters to the team.
 */
namespace Velda.Walks;

/// <summary>What the walks through the deck have in common.</summary>
abstract class DeckWalk : Walk
{
    protected const uint Corvin = 10000001, Isaura = 10000002, Third = 10000024;

    protected uint[] StoredTeam(uint teamId) => TeamRules.MembersOf(Stored.Teams.Single(team => team.team_id == teamId));

    protected void EnterDeck()
    {
        Tap("Footer/Formation");
        UntilScreen(SceneName.CharaDeck);
        Settle();
    }

    protected void EnterShift()
    {
        Tap("Top/Change");
        Until(() => CanTap("Buttons/Friendship") && IsSettled);
    }

    /// <summary>
    /// Card(1, 2) gives "Deck1/Member2/Card"; other nodes may lie between these three.
    /// </summary>
    protected static string Card(uint teamId, int position) => $"Deck{teamId}/Member{position}/Card";

    protected static FormationShiftWaitChara Waiting(uint charaId) =>
        Scene.FindComponents<FormationShiftWaitChara>().First(card => card.CharaId == charaId && card.Node.ActiveInHierarchy);

    protected void Place(uint charaId, string onto, Action? beforeRelease = null)
    {
        // Both places are read once, before the finger goes down, so a card that still moved would
        // be missed.
        Settle();
        var (from, to) = (PlaceOf(Waiting(charaId).Node), PlaceOf(onto));
        Drag(from, to, beforeRelease: beforeRelease);
    }

    protected static uint[] Shown(uint teamId) =>
        [.. FindAll($"Deck{teamId}").Single().GetComponent<FormationTeam>()!.TeamCharaObjects.Select(place => place.CharaId)];
}
