/*
 * Turns clicks on a laid-out page into PageView.Follow, either for stretches of letters in a label
 * or for a part as a whole. Set hands each component its data and gives its node the BoxArea, so
 * it has to run before the first click or press.
 */
namespace Velda.Engine;

/// <summary>Finds the link under a click on a text.</summary>
sealed class PageLinks : SceneComponent, IClickHandler
{
    /// <summary>Fingers are thicker than letters.</summary>
    const float Reach = 10f;

    PageView m_view = null!;
    Label m_label = null!;
    IReadOnlyList<PageSpan> m_spans = [];

    public void Set(PageView view, Label label, IReadOnlyList<PageSpan> spans)
    {
        (m_view, m_label, m_spans) = (view, label, spans);
        Node.AddComponent<BoxArea>();
    }

    void IClickHandler.OnClick()
    {
        if (Pointer.Current is not { } contact) return;
        var place = Transform.ToLocal(contact.WorldPosition);
        var letters = m_label.Layout.Letters;
        // Start and End count letters, End itself excluded. Spans without an address are there for
        // their look alone.
        foreach (var span in m_spans.Where(static span => span.Address != ""))
            for (var i = span.Start; i < Math.Min(span.End, letters.Count); i++)
            {
                var (corner, size) = (letters[i].Position, letters[i].Size);
                // A letter of size 20 at X 50 takes clicks from 40 to 80; where reaches overlap,
                // the earlier span wins.
                if (place.X < corner.X - Reach || place.X > corner.X + size + Reach) continue;
                if (place.Y < corner.Y - Reach || place.Y > corner.Y + size + Reach) continue;
                m_view.Follow(span.Address);
                return;
            }
    }
}

/// <summary>A part of a page that leads on as a whole, and darkens while it is pressed.</summary>
sealed class PageLinkArea : SceneComponent, IPressHandler, IClickHandler
{
    static readonly Color s_pressed = new(0.82f, 0.82f, 0.82f);

    PageView m_view = null!;
    Widget m_ground = null!;
    Color m_color;
    string m_address = "";

    /// <summary>
    /// The ground needs its final color before this call, as each release brings that color back.
    /// </summary>
    public void Set(PageView view, Widget ground, string address)
    {
        (m_view, m_ground, m_color, m_address) = (view, ground, ground.Color, address);
        Node.AddComponent<BoxArea>();
    }

    void IPressHandler.OnPress(bool isPressed) => m_ground.Color = isPressed ? m_color * s_pressed : m_color;

    void IClickHandler.OnClick() => m_view.Follow(m_address);
}
