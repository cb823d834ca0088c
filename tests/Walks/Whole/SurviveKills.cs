namespace Velda.Walks;

/// <summary>
/// The journey, on which the program is killed again and again: at any moment from its start on, or while the server is at work. It must
/// start with the player as the last answer left him, and with no damaged file.
/// </summary>
sealed class SurviveKills : Journey
{
    const int Kills = 200;

    /// <summary>Notes: the player at the last answer, and whether the server has been asked since.</summary>
    const string Answered = "answered", Asking = "asking";

    double m_end;
    bool m_endsInRequest, m_isDying;
    volatile bool m_isAsking;

    public override bool IsLong => true;

    public override bool IsKilled => true;

    public override bool HasEmptyDevice => true;

    protected override bool MeetsMishaps => true;

    protected override void Play()
    {
        if (Recall(Answered) is { Length: > 0 } answered) CheckKept(answered);
        Assert.Empty(Directory.GetFiles(DataFolder.Path, "*.damaged", SearchOption.AllDirectories));
        var fate = new Random(Seed + Visit);
        // Some lives have to be long enough for a race.
        (m_end, m_endsInRequest) = (fate.NextDouble() * (fate.Next(3) == 0 ? 400 : 60), fate.Next(2) == 0);
        Server.Mishaps.Asked += NoteRequest;
        Travel(_ => Visit == Kills);
        Belongings.AssertSame(Belongings.OnServer(Stored), Belongings.OnClient());
        Console.WriteLine($"{Kills} kills, {Recall("in requests")?.Length} of them with a request unanswered; "
            + $"{Stored.Courses.Count} courses won");
    }

    /// <summary>A request that wasn't answered may have been served, or not.</summary>
    void CheckKept(string answered)
    {
        if (Recall(Asking) == "")
        {
            Assert.Equal(answered, StoredText);
            return;
        }
        Remember("in requests", Recall("in requests") + "|");
        var (before, now) = (Velda.Server.Player.FromText(answered), Stored);
        Assert.True(now.Profile.user_id == before.Profile.user_id && now.Profile.tutorial_id >= before.Profile.tutorial_id
            && now.Profile.exp >= before.Profile.exp && now.LastUniqueId >= before.LastUniqueId, "The player has gone back");
    }

    void NoteRequest(FUNCTIONS kind)
    {
        Remember(Asking, $"{kind}");
        m_isAsking = true;
        if (m_endsInRequest) DieIfDue();
    }

    protected override void BetweenFrames()
    {
        if (m_isAsking && Protocol.ClientProtocol.getEngine().Current == null)
        {
            m_isAsking = false;
            Remember(Answered, StoredText ?? "");
            Remember(Asking, "");
        }
        if (!m_endsInRequest) DieIfDue();
    }

    void DieIfDue()
    {
        if (m_isDying || Visit == Kills || Clock.RealNow < m_end) return;
        m_isDying = true;
        Console.WriteLine($"   kill {Visit + 1}, in {SceneLoader.CurrentSceneName}");
        Kill(TimeSpan.FromMilliseconds(Random.Shared.Next(12)));
    }
}
