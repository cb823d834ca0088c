using System.Numerics;

namespace Velda.Walks;

/// <summary>
/// Somebody who presses whatever there is, most of all what he has pressed least, and waits for nothing. There must be no error, and
/// always a way on. ROUGH_SEED in the environment makes him another one.
/// </summary>
class RoughPlay : Walk
{
    const float LongestStandstill = 90;

    readonly Dictionary<string, int> m_pressed = [];
    readonly Queue<string> m_lastDeeds = [];
    readonly HashSet<string> m_seen = [];
    Random m_whim = null!;

    protected override Who Player => Who.Veteran;

    protected override int Seed => int.TryParse(Environment.GetEnvironmentVariable("ROUGH_SEED"), out var seed) ? seed : 1;

    protected virtual int Deeds => 500;

    /// <summary>For a player who keeps to one part of the game.</summary>
    protected virtual void Steer() { }

    protected override void Play()
    {
        m_whim = new Random(Seed);
        FrameSeconds = 1 / 30f;
        try
        {
            for (var deed = 0; deed < Deeds; deed++) Act();
        }
        catch
        {
            Console.WriteLine($"last: {string.Join(", ", m_lastDeeds)}");
            throw;
        }
        Console.WriteLine($"{Deeds} deeds on {m_pressed.Count} things in {string.Join(", ", m_seen.Order())}");
    }

    void Act()
    {
        Steer();
        var things = Array.Empty<(SceneNode Node, Vector2 Place)>();
        Until(() => (things = Reachable()).Length > 0 && !UIButtonEvent.AlwaysBlocksInput, LongestStandstill, TapAndWait, "any button");
        m_seen.UnionWith(Scene.Loaded.Select(scene => scene.Name));
        var (node, place) = things.MinBy(thing => m_pressed.GetValueOrDefault(KindOf(thing.Node)) + m_whim.NextDouble() * 2);
        var kind = KindOf(node);
        m_pressed[kind] = m_pressed.GetValueOrDefault(kind) + 1;
        switch (m_whim.Next(20))
        {
            case 0: Do("back", Back); break;
            case 1: Do($"drag {kind}", () => Drag(place, place + new Vector2(m_whim.Next(-300, 300), m_whim.Next(-300, 300)), 0.2f)); break;
            case 2: Do($"hold {kind}", () => Drag(place, place, 1)); break;
            case 3: Do("wheel", () => Wheel(place, m_whim.Next(-4, 5))); break;
            default: Do(kind, () => TapAt(place.X, place.Y)); break;
        }
        Wait(m_whim.Next(4) == 0 ? 0 : (float)m_whim.NextDouble() * 1.5f);
    }

    void TapAndWait()
    {
        TapAt(0, 0);
        Wait(0.4f);
    }

    void Do(string name, Action deed)
    {
        m_lastDeeds.Enqueue(name);
        if (m_lastDeeds.Count > 14) m_lastDeeds.Dequeue();
        deed();
    }

    /// <summary>He stays in the game: he neither quits nor goes back to the title, where he could delete it.</summary>
    static (SceneNode, Vector2)[] Reachable()
    {
        if (IsAt(SceneName.Title)) return [.. Touchable().Where(thing => DialogBehaviour.ExistsActiveDialog || thing.Place.Length() < 200)];
        var isLeaving = Says(SystemTextKey.DlgAppQuiet.ToText()) || Says("タイトルへ戻りますか");
        return [.. Touchable().Where(thing => thing.Node.Name != "Blocker" && !(isLeaving && thing.Node.Name == "Yes"))];
    }

    /// <summary>The rows of a list are one kind.</summary>
    static string KindOf(SceneNode node) =>
        string.Concat($"{node.Scene?.Name}:{node.Transform.Parent?.Node.Name}/{node.Name}".Where(letter =>
            letter is not ('-' or (>= '0' and <= '9'))));
}

sealed class RoughPlayForLong : RoughPlay
{
    public override bool IsLong => true;

    protected override int Deeds => 2500;
}
