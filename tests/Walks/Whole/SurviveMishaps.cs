using System.Collections.Concurrent;

namespace Velda.Walks;

/// <summary>
/// The journey, on which in each stage every kind of request is refused once, and then loses its answer once. He must hear of a refusal,
/// a repeated request must change nothing, and after each errand the client must show what the server has.
/// </summary>
sealed class SurviveMishaps : Journey
{
    const float SecondsToTell = 10;

    /// <summary>What he has played for would be lost with these: they have to be sent again.</summary>
    static readonly FUNCTIONS[] s_results = [FUNCTIONS.SET_RACE_RESULT, FUNCTIONS.SET_JUDGMENT_RESULT, FUNCTIONS.UPDATE_TOUCH_SKINSHIP];

    /// <summary>By kind, how often it has been asked in this stage.</summary>
    readonly ConcurrentDictionary<FUNCTIONS, int> m_asked = [];
    readonly ConcurrentQueue<(FUNCTIONS Kind, int Time)> m_news = [];
    readonly Dictionary<FUNCTIONS, double> m_untold = [];
    readonly List<FUNCTIONS> m_refused = [], m_lost = [];
    readonly SortedSet<string> m_faults = [];
    (WWWNetworkParameter Request, string? Served)? m_repeated;

    public override bool IsLong => true;

    protected override bool MeetsMishaps => true;

    static WWWNetworkParameter? OnTheWire => Protocol.ClientProtocol?.getEngine().Current;

    protected override void Play()
    {
        Server.Mishaps.Asked += Spoil;
        DialogBehaviour.Ready += Hear;
        TravelByStages(_ => m_asked.Clear());
        Console.WriteLine($"{m_refused.Count} refusals of {m_refused.Distinct().Count()} kinds of request, "
            + $"{m_lost.Count} lost answers of {m_lost.Distinct().Count()} kinds");
        m_faults.UnionWith(m_refused.Except(m_lost).Select(kind => $"{kind} never lost its answer"));
        Assert.True(m_faults.Count == 0, string.Join('\n', m_faults));
    }

    protected override void AfterErrand()
    {
        foreach (var kind in s_results.Where(kind => m_asked.GetValueOrDefault(kind) == 1)) Note($"A refused {kind} was given up");
    }

    void Spoil(FUNCTIONS kind)
    {
        var time = m_asked.AddOrUpdate(kind, CanBeRefused(kind) ? 1 : 2, (_, before) => before + 1);
        if (time == 1) RefuseNext(kind);
        if (time == 2) LoseNextAnswer(kind);
        m_news.Enqueue((kind, time));
    }

    /// <summary>An answer without a result code can only be lost.</summary>
    static bool CanBeRefused(FUNCTIONS kind) => typeof(IResultMessage).IsAssignableFrom(
        typeof(RecvLoginR).Assembly.GetType($"{typeof(RecvLoginR).Namespace}.Recv{kind}R".Replace("_", ""), true, ignoreCase: true));

    /// <summary>One message stands for one refusal: the latest.</summary>
    void Hear(DialogBehaviour dialog)
    {
        if (dialog is not CommonDialog || m_untold.Count == 0) return;
        if (Says(Dialog.GetMessage(RESULT_CODE.ERROR_GENERIC, false)) || Says("ませんでした"))
            m_untold.Remove(m_untold.MaxBy(refusal => refusal.Value).Key);
    }

    protected override void BetweenFrames()
    {
        if (m_repeated is var (request, served) && OnTheWire != request)
        {
            if (served != null && StoredText != served) Note($"{(FUNCTIONS)request.rpc} was served twice");
            m_repeated = null;
        }
        while (m_news.TryDequeue(out var news)) Watch(news.Kind, news.Time);
        foreach (var (kind, since) in m_untold)
            if (Clock.RealNow - since > SecondsToTell && m_untold.Remove(kind)) Note($"He isn't told that {kind} was refused");
    }

    void Watch(FUNCTIONS kind, int time)
    {
        if (time > 2) return;
        Console.WriteLine($"   {kind} {(time == 1 ? "is refused" : "loses its answer")}");
        (time == 1 ? m_refused : m_lost).Add(kind);
        if (time == 2) m_repeated = (OnTheWire!, StoredText);
        else if (!kind.IsQuiet()) m_untold[kind] = Clock.RealNow;
    }

    /// <summary>He goes on, so that one run finds all.</summary>
    void Note(string fault)
    {
        Console.WriteLine($"   FAULT: {fault}");
        m_faults.Add(fault);
    }
}
