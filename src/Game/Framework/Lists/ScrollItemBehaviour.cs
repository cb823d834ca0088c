namespace Velda;

/// <summary>Can be shown and hidden.</summary>
public interface IActivable
{
    void SetActive(bool isActive);
}

/// <summary>An entry of a list: it knows its place, and fades.</summary>
public interface IScrollItem
{
    int Index { get; set; }
    float Alpha { get; set; }
}

/// <summary>Base of the entries of every list in the game.</summary>
public class ScrollItemBehaviour : SceneComponent, IActivable, IScrollItem
{
    /// <summary>Carries the whole entry's alpha; without one, the widget of this node does.</summary>
    [SceneField] protected Widget? mParentUI;

    public virtual int Index { get; set; }

    public virtual float Alpha
    {
        get => ParentUI is { } widget ? widget.Alpha : 0f;
        set
        {
            if (ParentUI is { } widget) widget.Alpha = value;
        }
    }

    Widget? ParentUI => mParentUI != null ? mParentUI : mParentUI = GetComponent<Widget>();

    public virtual void SetActive(bool isActive) => Node.SetActive(isActive);
}
