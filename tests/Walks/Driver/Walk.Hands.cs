using System.Numerics;

namespace Velda.Walks;

// Places are units of the interface: 576 × 1024, y up, 0 0 in the middle.
abstract partial class Walk
{
    /// <summary>Taps as soon as a touch reaches the node and it would answer, and lets its click happen.</summary>
    protected void Tap(string path, float within = 30) => Click(Reach(() => FindAll(path), $"\"{path}\"", within));

    protected void Tap(SceneNode node) => Click(Reach(() => [node], node.Name, 30));

    protected void Tap(Component part) => Tap(part.Node);

    /// <summary>Taps the first of some nodes that comes within reach.</summary>
    /// <param name="meanwhile">What the player does while none is.</param>
    protected void Tap(Func<IEnumerable<SceneNode>> candidates, string what, float within, Action? meanwhile = null) =>
        Click(Reach(candidates, what, within, meanwhile));

    /// <summary>Taps the button that has this caption.</summary>
    protected void TapText(string caption, float within = 30) => Tap(() => Captioned(caption), $"a button \"{caption}\"", within);

    protected static IEnumerable<SceneNode> Captioned(string caption) =>
        Labels.Where(label => label.Text == caption).Select(label => label.Node.GetComponentInParent<BoxArea>()?.Node).OfType<SceneNode>();

    /// <summary>Whether a tap would reach such a node now.</summary>
    protected static bool CanTap(string path) => FindAll(path).Any(CanTap);

    protected static bool CanTap(SceneNode node) => PlaceToTouch(node) != null;

    /// <summary>All that a touch would reach now, and where.</summary>
    protected static IEnumerable<(SceneNode Node, Vector2 Place)> Touchable() =>
        from area in Scene.FindComponents<BoxArea>()
        let pixel = PixelToTouch(area)
        where pixel != null
        select (area.Node, (pixel.Value - PixelOf(default)) / Screen.Scale);

    /// <summary>Taps whatever is there.</summary>
    protected void TapAt(float x, float y) => Touch(PixelOf(new(x, y)), 0);

    protected void Hold(string path, float seconds = 1.2f) => Touch(Reach(() => FindAll(path), $"\"{path}\"", 30), seconds);

    protected void Hold(SceneNode node, float seconds = 1.2f) => Touch(Reach(() => [node], node.Name, 30), seconds);

    protected void Drag(string path, float x, float y, float seconds = 0.3f) =>
        Drag(PlaceOf(path), PlaceOf(path) + new Vector2(x, y), seconds);

    protected void Drag(string path, string onto, float seconds = 0.4f) => Drag(PlaceOf(path), PlaceOf(onto), seconds);

    /// <param name="beforeRelease">Runs while the finger is still down.</param>
    protected void Drag(Vector2 from, Vector2 to, float seconds = 0.3f, Action? beforeRelease = null)
    {
        Input.BeginTouch(PixelOf(from));
        Step();
        var steps = Math.Max(1, (int)(seconds / Frame));
        for (var step = 1; step <= steps; step++)
        {
            Input.MoveTouch(PixelOf(Vector2.Lerp(from, to, (float)step / steps)));
            Step();
        }
        beforeRelease?.Invoke();
        Input.EndTouch(PixelOf(to));
        Step();
    }

    protected void Wheel(Vector2 at, float notches)
    {
        Input.MoveMouse(PixelOf(at));
        Step();
        Input.TurnWheel(new(0, notches));
        Step();
    }

    protected void Type(string text)
    {
        Input.Type(text);
        Step();
    }

    protected void Press(Key key)
    {
        Input.PressKey(key);
        Step();
        Input.ReleaseKey(key);
        Step();
    }

    /// <summary>The back key, at once: <see cref="Settle"/> first where something may still move.</summary>
    protected void Back() => Press(Key.Escape);

    protected Vector2 PlaceOf(string path) => PlaceOf(Find(path));

    protected static Vector2 PlaceOf(SceneNode node) =>
        (Camera.ThatShows(node.Layer)!.WorldToScreen(node.Transform.Position) - PixelOf(default)) / Screen.Scale;

    static Vector2 PixelOf(Vector2 place) => new Vector2(Screen.Width, Screen.Height) / 2 + place * Screen.Scale;

    void Click(Vector2 pixel)
    {
        var button = Pointer.Find(pixel)!.GetComponent<UIButtonEvent>();
        Touch(pixel, 0);
        if (IsHasty) Hurry(pixel);
        Until(() => button == null || !button.IsClicking, what: "the click");
    }

    void Touch(Vector2 pixel, float seconds)
    {
        Input.BeginTouch(pixel);
        Step();
        Wait(seconds);
        Input.EndTouch(pixel);
        Step();
    }

    /// <summary>What still moves would be elsewhere when the finger is lifted.</summary>
    Vector2 Reach(Func<IEnumerable<SceneNode>> candidates, string what, float seconds, Action? meanwhile = null)
    {
        Vector2? place = null;
        Until(() => place is var last && (place = candidates().Select(PlaceToTouch).FirstOrDefault(found => found != null)) != null
            && last != null && Vector2.Distance(last.Value, place.Value) < 3, seconds, Bide, $"{what} to be touchable");
        return place!.Value;

        void Bide()
        {
            if (place == null) meanwhile?.Invoke();
        }
    }

    /// <summary>A pixel at which a touch reaches the node, an area below it, or the button that it belongs to.</summary>
    static Vector2? PlaceToTouch(SceneNode node) => node.GetComponentsInChildren<BoxArea>()
        .DefaultIfEmpty(node.GetComponentInParent<BoxArea>()).Select(PixelToTouch).FirstOrDefault(pixel => pixel != null);

    static Vector2? PixelToTouch(BoxArea? area)
    {
        if (area == null || Camera.ThatShows(area.Node.Layer) is not { } camera) return null;
        if (area.GetComponent<UIButtonEvent>() is { IsDeaf: true }) return null;
        foreach (var offset in (Vector2[])[default, new(0, 0.35f), new(0, -0.35f), new(-0.35f, 0), new(0.35f, 0)])
        {
            var pixel = camera.WorldToScreen(new Vector3(area.Bounds.Center + area.Bounds.Size * offset, 0));
            if (Pointer.Find(pixel) == area.Node) return pixel;
        }
        return null;
    }
}
