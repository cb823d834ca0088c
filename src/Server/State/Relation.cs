namespace Velda.Server;

/// <summary>How a player stands towards another. The other has a relation of his own, which mirrors this one.</summary>
/// <param name="Since">When it became what it is; towards a resident friend, when he last took the player's leader along.</param>
/// <param name="IsSeen">The player's list has shown it.</param>
/// <param name="Journeys">How often the other has taken the player's leader along since the player last heard of it.</param>
sealed record Relation(ulong Player, ulong Other, FRIEND_STATUS Status, uint Since, bool IsSeen = false, uint Journeys = 0);
