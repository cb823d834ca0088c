/*
 * Decides which scroll view a contact moves and passes the contact on to it. Begin stores the
 * nearest view in the contact's Scrolls, Move may swap it for another until dragging starts, and
 * End lets go and clears it. The wheel uses the same search but stores nothing.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Brings touches on anything below a scroll view to the view.</summary>
static class ScrollTouches
{
    public static void Begin(Contact contact)
    {
        contact.Scrolls = FindFor(contact.Pressed, default);
        if (contact.Scrolls is { } view) view.Follow(contact);
    }

    public static void Move(Contact contact)
    {
        // Once the view is dragging, the choice stands, even if the finger changes direction.
        if (contact.Scrolls is { IsDragging: false }) Choose(contact);
        if (contact.Scrolls is { } view && view.IsFollowing(contact)) view.Drag(contact);
    }

    public static void End(Contact contact)
    {
        if (contact.Scrolls is { } view && view.IsFollowing(contact)) view.LetGo();
        contact.Scrolls = null;
    }

    public static bool TurnWheel(SceneNode? over, float notches)
    {
        // Views with a zero WheelStep pass the notches outward to the next view above.
        for (var view = FindFor(over, default); view is not null; view = Above(view.Transform.Parent))
        {
            if (view.WheelStep == 0f) continue;
            view.Scroll(notches);
            return true;
        }
        return false;
    }

    /// <summary>A list inside another one gets the drags along its own direction only.</summary>
    static void Choose(Contact contact)
    {
        var chosen = FindFor(contact.Pressed, contact.TotalDelta);
        if (contact.Scrolls is not { } view || ReferenceEquals(chosen, view) || !view.IsFollowing(contact)) return;
        view.LetGo();
        contact.Scrolls = chosen;
        if (chosen is not null) chosen.Follow(contact);
    }

    static ScrollView? FindFor(SceneNode? node, Vector2 way)
    {
        if (node == null) return null;
        // A DragScroll on the pressed node goes before the views above: disabled it blocks them
        // too, without a view it is skipped.
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not DragScroll drag) continue;
            if (!drag.Enabled) return null;
            if (drag.ScrollView is { } other && other != null) return other;
        }
        var nearest = Above(node.Transform);
        if (way == Vector2.Zero) return nearest;
        // A way of (3, -8) is vertical, as is a tie, so a list that moves only horizontally yields
        // to an outer one.
        var isHorizontal = MathF.Abs(way.X) > MathF.Abs(way.Y);
        for (var view = nearest; view is not null; view = Above(view.Transform.Parent))
            if (isHorizontal ? view.CanMoveHorizontally : view.CanMoveVertically) return view;
        return nearest;
    }

    /// <summary>The nearest view, unless something between takes the drags for itself.</summary>
    static ScrollView? Above(Transform? at)
    {
        for (; at is not null; at = at.Parent)
        {
            // Tested before the view, so a keeper on the view's own node hides that view as well.
            if (at.GetComponent<IKeepsDrag>() is SceneComponent { IsRunning: true }) return null;
            if (at.GetComponent<ScrollView>() is { IsRunning: true } view) return view;
        }
        return null;
    }
}
