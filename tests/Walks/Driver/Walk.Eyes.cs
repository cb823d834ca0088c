using System.Text.RegularExpressions;
using SkiaSharp;

namespace Velda.Walks;

// A path names a node and some of those above it, in order: "SellDialog/Yes".
abstract partial class Walk
{
    readonly SortedSet<string> m_drawn = [];
    Sights? m_sights;

    bool LooksAtAll => m_sights is { AreAll: true };

    IEnumerable<string> MissingStops => m_sights?.Stops.Where(stop => !Album.Has(GetType().Name, stop)) ?? [];

    static IEnumerable<Label> Labels => Scene.FindComponents<Label>().Where(label => label.IsRunning && label.Text != "");

    /// <summary>All active nodes of a path.</summary>
    protected static IEnumerable<SceneNode> FindAll(string path)
    {
        var names = path.Split('/');
        return Scene.AllNodes().Where(node => node.Name == names[^1] && LiesBelow(node, names));
    }

    protected static bool Shows(string path) => FindAll(path).Any();

    /// <summary>Whether some active label has these words.</summary>
    protected static bool Says(string words) => Labels.Any(label => Plain(label).Contains(words));

    protected void UntilSays(string words, float seconds = 30, Action? meanwhile = null) =>
        Until(() => Says(words), seconds, meanwhile, $"the words \"{words}\"");

    /// <summary>Waits for the node.</summary>
    protected SceneNode Find(string path)
    {
        Until(path);
        return FindAll(path).First();
    }

    /// <summary>Waits for an active component of a kind.</summary>
    protected T Find<T>() where T : class
    {
        Until(() => Scene.FindComponent<T>() != null, what: typeof(T).Name);
        return Scene.FindComponent<T>()!;
    }

    /// <summary>What the label on a node, or the first one below it, says, without its markup.</summary>
    protected string Text(string path) => Plain(Find(path).GetComponentInChildren<Label>()!);

    /// <summary>With "--look", leaves a picture. Time passes alike with and without.</summary>
    protected void Look(string name, float after = 0.5f)
    {
        Wait(after);
        var isWanted = MissingStops.Contains(name);
        if (isWanted || LooksAtAll) Photograph().SavePng(Album.NextFile(GetType().Name, name));
        else Step();
        if (isWanted && !MissingStops.Any()) throw new SeenEnough();
    }

    /// <summary>The same for a motion: small pictures side by side.</summary>
    protected void LookAtMotion(string name, float seconds, int pictures = 12)
    {
        var frames = new List<(string, SKImage)>();
        var file = LooksAtAll ? Album.NextFile(GetType().Name, name + ".strip") : "";
        for (var (i, start) = (0, Clock.RealNow); i < pictures; i++)
        {
            Wait((float)(start + seconds * i / pictures - Clock.RealNow));
            if (LooksAtAll)
            {
                Photograph().SavePng(file);
                frames.Add(($"{Clock.RealNow - start:0.00} s", SKImage.FromEncodedData(File.ReadAllBytes(file))));
            }
            else Step();
        }
        if (LooksAtAll) Album.Compose(file, frames, 6, 300);
    }

    Texture Photograph()
    {
        var picture = Window.Photograph(Frame);
        if (Scene.FindComponent<EmptyScene>() != null) return picture;
        foreach (var scene in Scene.Loaded)
            if (!m_drawn.Contains(scene.Name) && Shows(picture, scene)) m_drawn.Add(scene.Name);
        return picture;
    }

    /// <summary>Whether the picture is as it has to be, and would be another one without what belongs to the scene.</summary>
    static bool Shows(Texture picture, Scene scene)
    {
        var own = DrawList.Scene.Items.Where(item => item.IsVisible && item.Owner is { } owner && IsOf(owner.Node)).ToList();
        own.ForEach(item => item.IsVisible = false);
        var isSameWithout = IsPaintedAgain();
        own.ForEach(item => item.IsVisible = true);
        return !isSameWithout && IsPaintedAgain();

        bool IsPaintedAgain()
        {
            foreach (var camera in Camera.All.ToList()) camera.Render();
            return Screen.Capture().ToPng().AsSpan().SequenceEqual(picture.ToPng());
        }

        // What survives a change of screens has left its scene, but its root still has the scene's name.
        bool IsOf(SceneNode node) => node.Scene == scene || node.Scene == Scene.Resident && node.Transform.Root.Node.Name == scene.Name;
    }

    static bool LiesBelow(SceneNode node, string[] names)
    {
        var wanted = names.Length - 2;
        for (var above = node.Transform.Parent; above != null && wanted >= 0; above = above.Parent)
            if (above.Node.Name == names[wanted]) wanted--;
        return wanted < 0;
    }

    static string Plain(Label label) => label.UsesMarkup ? Markup().Replace(label.Text, "") : label.Text;

    /// <summary>For whoever has to find out where a walk got stuck.</summary>
    protected static string Surroundings() => $"""
        scenes: {string.Join(", ", Scene.Loaded.Select(scene => scene.Name))}
        buttons: {(UIButtonEvent.AlwaysBlocksClick ? "BLOCKED" : "free")}
        dialogs: {string.Join(", ", DialogBehaviour.ActiveStack.Select(dialog => dialog.Name))}
        touchable: {string.Join(", ", Touchable().Select(thing => ShortPath(thing.Node)).Distinct().Take(60))}
        texts: {string.Join(" | ", Labels.Select(Plain).Distinct().Take(50)).ReplaceLineEndings(" ")}
        """;

    static string ShortPath(SceneNode node) => $"{node.Transform.Parent?.Node.Name}/{node.Name}";

    [GeneratedRegex(@"\[([0-9A-Fa-f]{6,8}|-|/?[a-z]+)\]")]
    private static partial Regex Markup();
}
