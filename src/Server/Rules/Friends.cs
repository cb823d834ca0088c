namespace Velda.Server;

/// <summary>One player's relations to the others. Each change is made on both sides, within the request's transaction.</summary>
sealed class Friends(Database database, GameTables tables, Residents residents, Player player, uint now)
{
    /// <summary>So long a resident takes to approve, and so often one who is a friend takes the player's leader along.</summary>
    const uint ResidentsAnswer = 3 * 60, ResidentsJourney = 24 * 60 * 60;

    /// <summary>A request that nobody has answered by then lapses: it can't be withdrawn, and takes up a friend's place.</summary>
    const uint RequestLife = 7 * 24 * 60 * 60;

    ulong Me => player.Profile.user_id;

    /// <summary>The oldest first.</summary>
    public List<Relation> All => database.RelationsOf(Me);

    public IEnumerable<ulong> Ids => All.Where(IsFriend).Select(static relation => relation.Other);

    public bool HasUnseenRequest => All.Exists(static relation => relation is { Status: FRIEND_STATUS.PENDING, IsSeen: false });

    public FRIEND_STATUS StatusOf(ulong other) => other == Me ? FRIEND_STATUS.MYSELF : RelationTo(other)?.Status ?? FRIEND_STATUS.NONE;

    public OtherPlayer? Find(ulong id) => residents.Find(id) ?? Of(database.FindAccount(id));

    public OtherPlayer? Find(string code) => residents.Find(code) ?? Of(database.FindAccountByCode(code.ToUpperInvariant()));

    /// <summary>What has happened meanwhile: residents greet a newcomer, those who were asked approve, and old requests lapse.</summary>
    public void CatchUp()
    {
        if (!player.IsGreeted && player.Profile.tutorial_id == (byte)TUTORIAL_ID.END)
        {
            player.IsGreeted = true;
            foreach (var id in Residents.Greeters.Where(id => RelationTo(id) == null)) Relate(
                id, FRIEND_STATUS.PENDING, FRIEND_STATUS.REQUEST);
        }
        // The clock was ahead, and now nobody would answer until then.
        foreach (var early in All.Where(relation => relation.Since > now)) database.Save(early with { Since = now });
        foreach (var asked in All.Where(static relation => relation.Status == FRIEND_STATUS.REQUEST))
        {
            if (Residents.Answers(asked.Other) && asked.Since + ResidentsAnswer <= now && HasRoom(player.Profile)) Befriend(asked.Other);
            else if (asked.Since + RequestLife <= now) database.DeleteRelations(Me, asked.Other);
        }
    }

    /// <summary>Asking someone who asked first makes friends.</summary>
    public void Request(ulong id)
    {
        var status = StatusOf(id);
        if (status == FRIEND_STATUS.PENDING)
        {
            Approve(id);
            return;
        }
        if (status == FRIEND_STATUS.FRIEND) throw new RefusedException(RESULT_CODE.ERROR_ALREADY_FRIEND);
        if (status == FRIEND_STATUS.REQUEST) throw new RefusedException(RESULT_CODE.ERROR_ALREADY_FRIEND_REQUEST);
        if (status == FRIEND_STATUS.MYSELF) throw new RefusedException(RESULT_CODE.ERROR_FRIEND_NOT_FOUND);
        // A request that waits keeps a place free.
        if (All.Count(static relation => relation.Status != FRIEND_STATUS.PENDING) >= player.Profile.friend_max)
            throw new RefusedException(RESULT_CODE.ERROR_OVER_FRIEND_ME);
        RequireRoomWith(id);
        Relate(id, FRIEND_STATUS.REQUEST, FRIEND_STATUS.PENDING);
    }

    public void Approve(ulong id)
    {
        Require(id, FRIEND_STATUS.PENDING);
        if (!HasRoom(player.Profile)) throw new RefusedException(RESULT_CODE.ERROR_OVER_FRIEND_ME);
        RequireRoomWith(id);
        Befriend(id);
    }

    /// <summary>Ends a relation, which must be of that kind.</summary>
    public void End(ulong id, FRIEND_STATUS status)
    {
        Require(id, status);
        database.DeleteRelations(Me, id);
    }

    /// <summary>The player takes a partner along: a friend will be paid for it.</summary>
    public void CountJourney(ulong partner)
    {
        if (database.RelationsOf(partner).Find(relation => relation.Other == Me) is { Status: FRIEND_STATUS.FRIEND } theirs)
            database.Save(theirs with { Journeys = theirs.Journeys + 1 });
    }

    /// <summary>How often friends have taken the player's leader along. Each time counts once.</summary>
    public uint TakeJourneys()
    {
        var sum = 0u;
        foreach (var friend in All.Where(IsFriend))
        {
            var journeys = friend.Journeys + (Residents.Answers(friend.Other) && friend.Since + ResidentsJourney <= now ? 1u : 0u);
            if (journeys > 0) database.Save(friend with { Journeys = 0, Since = now });
            sum += journeys;
        }
        return sum;
    }

    static bool IsFriend(Relation relation) => relation.Status == FRIEND_STATUS.FRIEND;

    Relation? RelationTo(ulong other) => All.Find(relation => relation.Other == other);

    OtherPlayer? Of(Account? account) => account == null ? null : OtherPlayer.Of(tables, account);

    bool HasRoom(PlayerData profile) => database.RelationsOf(profile.user_id).Count(IsFriend) < profile.friend_max;

    void RequireRoomWith(ulong id)
    {
        var other = Find(id) ?? throw new RefusedException(RESULT_CODE.ERROR_FRIEND_NOT_FOUND);
        if (!HasRoom(other.Profile)) throw new RefusedException(RESULT_CODE.ERROR_OVER_FRIEND);
    }

    void Require(ulong id, FRIEND_STATUS status)
    {
        if (StatusOf(id) != status) throw new RefusedException(RESULT_CODE.ERROR_FRIEND_NOT_FOUND);
    }

    void Befriend(ulong id) => Relate(id, FRIEND_STATUS.FRIEND, FRIEND_STATUS.FRIEND);

    void Relate(ulong id, FRIEND_STATUS mine, FRIEND_STATUS theirs)
    {
        database.Save(new Relation(Me, id, mine, now));
        database.Save(new Relation(id, Me, theirs, now));
    }
}
