using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// Hands touches to the interface: the foremost <see cref="BoxArea"/> under a touch gets it, and the components of its
/// node hear of it through the handler interfaces. Everything about one touch happens in one go, before the updates.
/// </summary>
public static class Pointer
{
    /// <summary>A touch that moves farther than this, in units of the interface, drags and no longer clicks.</summary>
    public const float DragThreshold = 10f;

    static readonly List<Contact> s_contacts = [];
    static readonly List<BoxArea> s_areas = [];
    static readonly Contact s_mouse = new(Input.MouseId);
    static bool s_isBackHeld;

    static Pointer() => Loop.On(FramePhase.Pointer, Step);

    /// <summary>The touch that is being handed on now, or was last.</summary>
    public static Contact? Current { get; private set; }

    /// <summary>All touches that are pressed.</summary>
    public static IReadOnlyList<Contact> Contacts => s_contacts;

    /// <summary>The node that was pressed last; a press beside everything selects none.</summary>
    public static SceneNode? Selected { get; private set; }

    /// <summary>The back key, which is Escape on a desktop.</summary>
    public static event Action? BackPressed;

    /// <summary>Whether a touch that began on the node still lasts.</summary>
    public static bool IsPressed(SceneNode node)
    {
        foreach (var contact in s_contacts)
            if (contact.Pressed == node) return true;
        return false;
    }

    /// <summary>The node that a touch at a place of the screen, in pixels, would reach.</summary>
    public static SceneNode? Find(Vector2 screen) => Find(screen, out _);

    internal static SceneNode? Find(Vector2 screen, out Camera? shownBy)
    {
        // What a later camera draws covers what earlier ones drew.
        for (var i = Camera.All.Count - 1; i >= 0; i--)
        {
            var camera = Camera.All[i];
            if (camera.Target != null) continue;
            var view = camera.View;
            if (!view.Pixels.Contains(screen) || FindFor(camera, view.ScreenToWorld(screen)) is not { } area) continue;
            shownBy = camera;
            return area.Node;
        }
        shownBy = null;
        return null;
    }

    static BoxArea? FindFor(Camera camera, Vector2 world)
    {
        BoxArea? foremost = null;
        var order = default(DrawOrder);
        for (var i = 0; i < s_areas.Count; i++)
        {
            var area = s_areas[i];
            if ((camera.Mask & 1u << area.Node.Layer) == 0 || !area.Contains(world)) continue;
            var own = area.Order;
            if (foremost is not null && own.CompareTo(order) < 0) continue;
            (foremost, order) = (area, own);
        }
        return foremost;
    }

    internal static void Add(BoxArea area)
    {
        area.Slot = s_areas.Count;
        s_areas.Add(area);
    }

    internal static void Remove(BoxArea area)
    {
        var last = s_areas[^1];
        s_areas[area.Slot] = last;
        last.Slot = area.Slot;
        s_areas.RemoveAt(s_areas.Count - 1);
    }

    static void Step()
    {
        // A destroyed node equals null, but would keep the whole screen that it stood on in memory.
        if (Selected == null) Selected = null;
        var touches = Input.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (!WheelPinch.Owns(touches[i].Id)) Follow(touches[i]);
        if (!s_mouse.IsPressed) Hover();
        if (Input.Wheel.Y != 0f) TurnWheel(Input.Wheel.Y);
        // Held down, the key repeats itself: going back doesn't.
        if (Input.IsPressed(Key.Escape) && !s_isBackHeld) GoBack();
        s_isBackHeld = Input.IsDown(Key.Escape);
    }

    static void GoBack()
    {
        if (Selected != null && Selected.GetComponent<ITakesKeys>() is not null) Select(null);
        else if (BackPressed is { } goBack) Guard.Call(goBack);
    }

    static void Hover()
    {
        Current = s_mouse;
        s_mouse.PixelDelta = Input.MousePosition - s_mouse.Position;
        s_mouse.Position = Input.MousePosition;
        s_mouse.TotalDelta = default;
        Point(s_mouse);
    }

    static void Follow(Touch touch)
    {
        var contact = ContactOf(touch.Id);
        Current = contact;
        contact.Position = touch.Position;
        contact.PixelDelta = touch.Phase == TouchPhase.Began ? default : touch.Delta;
        Point(contact);
        if (touch.Phase == TouchPhase.Began) Press(contact);
        else Drag(contact);
        if (touch.Phase == TouchPhase.Ended) Release(contact);
    }

    static Contact ContactOf(int id)
    {
        if (id == Input.MouseId) return s_mouse;
        for (var i = 0; i < s_contacts.Count; i++)
            if (s_contacts[i].Id == id) return s_contacts[i];
        return new Contact(id);
    }

    /// <summary>Finds out what lies under the touch.</summary>
    static void Point(Contact contact)
    {
        var over = Find(contact.Position, out var camera);
        if (camera is not null) contact.Camera = camera;
        if (over == contact.Over) return;
        var left = contact.Over;
        contact.Over = over;
        if (contact.IsDragging && contact.Pressed is { } dragged)
        {
            if (left != dragged) Tell(left, dragged, static (IDragOverHandler handler, SceneNode node) => handler.OnDragOver(node, false));
            if (over != dragged) Tell(over, dragged, static (IDragOverHandler handler, SceneNode node) => handler.OnDragOver(node, true));
        }
        if (contact != s_mouse) return;
        Tell(left, false, static (IHoverHandler handler, bool isOver) => handler.OnHover(isOver));
        Tell(over, true, static (IHoverHandler handler, bool isOver) => handler.OnHover(isOver));
    }

    static void Press(Contact contact)
    {
        s_contacts.Add(contact);
        contact.IsPressed = true;
        contact.IsDragging = false;
        contact.TotalDelta = default;
        contact.Pressed = contact.Over;
        Select(contact.Pressed);
        Tell(contact.Pressed, true, static (IPressHandler handler, bool isPressed) => handler.OnPress(isPressed));
        ScrollTouches.Begin(contact);
    }

    static void Drag(Contact contact)
    {
        if (!contact.IsPressed || contact.Delta == Vector2.Zero) return;
        contact.TotalDelta += contact.Delta;
        if (!contact.IsDragging)
        {
            if (contact.TotalDelta.Length() <= DragThreshold) return;
            contact.IsDragging = true;
            Tell(contact.Pressed, 0, static (IDragStartHandler handler, int _) => handler.OnDragStart());
        }
        Tell(contact.Pressed, contact.Delta, static (IDragHandler handler, Vector2 delta) => handler.OnDrag(delta));
        ScrollTouches.Move(contact);
    }

    static void Release(Contact contact)
    {
        if (!contact.IsPressed) return;
        var pressed = contact.Pressed;
        var dragged = contact.IsDragging;
        if (dragged) Tell(pressed, 0, static (IDragEndHandler handler, int _) => handler.OnDragEnd());
        Tell(pressed, false, static (IPressHandler handler, bool isPressed) => handler.OnPress(isPressed));
        if (!dragged && !contact.StopsFling && contact.Over == pressed)
            Tell(pressed, 0, static (IClickHandler handler, int _) => handler.OnClick());
        if (dragged && contact.Over != pressed && pressed != null)
            Tell(contact.Over, pressed, static (IDropHandler handler, SceneNode node) => handler.OnDrop(node));
        ScrollTouches.End(contact);
        s_contacts.Remove(contact);
        contact.LetGo();
    }

    static void TurnWheel(float notches)
    {
        Tell(s_mouse.Over, notches, static (IWheelHandler handler, float notches) => handler.OnWheel(notches));
        if (!ScrollTouches.TurnWheel(s_mouse.Over, notches)) WheelPinch.Turn(notches);
    }

    /// <summary>Makes a node the one that typing and the like go to.</summary>
    public static void Select(SceneNode? node)
    {
        if (Selected == node) return;
        var left = Selected;
        Selected = node;
        Tell(left, false, static (ISelectHandler handler, bool isSelected) => handler.OnSelect(isSelected));
        Tell(node, true, static (ISelectHandler handler, bool isSelected) => handler.OnSelect(isSelected));
    }

    /// <summary>Tells those components of a node that listen. Any of them may destroy the node.</summary>
    static void Tell<THandler, T>(SceneNode? node, T argument, Action<THandler, T> tell) where THandler : class
    {
        if (node == null) return;
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not SceneComponent { IsRunning: true } component || component is not THandler handler) continue;
            try { tell(handler, argument); }
            catch (Exception exception) { Log.Exception(exception, component); }
        }
    }

    /// <summary>Forgets all touches; for tests.</summary>
    internal static void Reset()
    {
        s_contacts.Clear();
        s_mouse.Forget();
        WheelPinch.Reset();
        (Current, Selected, s_isBackHeld) = (null, null, false);
    }
}
