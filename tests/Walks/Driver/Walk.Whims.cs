using System.Numerics;

namespace Velda.Walks;

// Somebody who presses whatever there is, most of all what he has pressed least.
abstract partial class Walk
{
    static readonly Random? s_haste = int.TryParse(Environment.GetEnvironmentVariable("HASTY_SEED"), out var seed) ? new(seed) : null;

    readonly Dictionary<string, int> m_pressed = [];
    readonly Queue<string> m_lastWhims = [];

    /// <summary>With HASTY_SEED in the environment, all who play the whole game are hasty.</summary>
    protected virtual bool IsHasty => s_haste != null && FirstScene == null;

    protected Random Whim => field ??= new(Seed);

    /// <summary>By screen, how often he has acted on a whim.</summary>
    protected SortedDictionary<string, int> Whims { get; } = [];

    /// <summary>He stays in the game: he neither quits nor goes back to the title, where he could delete it.</summary>
    protected static (SceneNode Node, Vector2 Place)[] Tempting()
    {
        if (IsAt(SceneName.Title)) return [.. Touchable().Where(thing => DialogBehaviour.ExistsActiveDialog || thing.Place.Length() < 200)];
        var isLeaving = Says(SystemTextKey.DlgAppQuiet.ToText()) || Says("タイトルへ戻りますか");
        return [.. Touchable().Where(thing => thing.Node.Name != "Blocker" && !(isLeaving && thing.Node.Name == "Yes"))];
    }

    /// <summary>A tap, a drag or the back key; where there is nothing to press, anywhere.</summary>
    protected void ActOnWhim((SceneNode Node, Vector2 Place)[] things)
    {
        var (screen, kind, place) = things.Select(thing => (Screen: thing.Node.Scene?.Name, Kind: KindOf(thing.Node), thing.Place))
            .DefaultIfEmpty((Screen: null, Kind: "nothing", Place: new(Whim.Next(-280, 280), Whim.Next(-500, 500))))
            .MinBy(thing => m_pressed.GetValueOrDefault(thing.Kind) + Whim.NextDouble() * 2);
        m_pressed[kind] = m_pressed.GetValueOrDefault(kind) + 1;
        if (string.IsNullOrEmpty(screen)) screen = SceneLoader.CurrentSceneName;
        Whims[screen] = Whims.GetValueOrDefault(screen) + 1;
        switch (Whim.Next(20))
        {
            case 0: Do("back", Back); break;
            case 1: Do($"drag {kind}", () => Drag(place, place + new Vector2(Whim.Next(-300, 300), Whim.Next(-300, 300)), 0.2f)); break;
            case 2: Do($"hold {kind}", () => Drag(place, place, 1)); break;
            case 3: Do("wheel", () => Wheel(place, Whim.Next(-4, 5))); break;
            default: Do(kind, () => TapAt(place.X, place.Y)); break;
        }
    }

    void Do(string name, Action deed)
    {
        m_lastWhims.Enqueue(name);
        if (m_lastWhims.Count > 14) m_lastWhims.Dequeue();
        deed();
    }

    /// <summary>A moment after a tap he taps there again, or presses the back key.</summary>
    void Hurry(Vector2 pixel)
    {
        // Nobody gets past it who has not typed his name.
        if (IsAt(SceneName.Title)) return;
        Wait(0.05f + 0.25f * s_haste!.NextSingle());
        if (s_haste.Next(3) == 0) Do("back in haste", Back);
        else Do("again", () => Touch(pixel, 0));
    }

    /// <summary>His haste may undo what the walk goes on with. There must be no error, and always a way to another screen.</summary>
    void PlayInHaste()
    {
        try
        {
            Play();
        }
        catch (Exception fault) when (m_errors.Count == 0 && fault is not (RestartWish or SeenEnough))
        {
            var screen = SceneLoader.CurrentSceneName;
            Until(() => SceneLoader.CurrentSceneName != screen && IsSettled, 600, ActAndWait, $"a way out of {screen}");
            throw new SeenEnough();
        }

        void ActAndWait()
        {
            if (Whim.Next(4) == 0) Do("back", Back);
            else ActOnWhim(Tempting());
            Wait(0.5f);
        }
    }

    protected void TellWhims() => Console.WriteLine($"{Whims.Values.Sum()} deeds on {m_pressed.Count} things: "
        + string.Join(", ", Whims.Select(screen => $"{screen.Key} {screen.Value}")));

    /// <summary>The rows of a list are one kind.</summary>
    static string KindOf(SceneNode node) =>
        string.Concat($"{node.Scene?.Name}:{node.Transform.Parent?.Node.Name}/{node.Name}".Where(letter =>
            letter is not ('-' or (>= '0' and <= '9'))));
}
