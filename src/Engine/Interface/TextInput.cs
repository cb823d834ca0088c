namespace Velda.Engine;

/// <summary>A line, or several, that the player types into a label.</summary>
public sealed class TextInput : SceneComponent, ISelectHandler
{
    string m_value = "";

    [SceneField] public Label? Label { get; set; }

    /// <summary>Shown while nothing has been typed.</summary>
    [SceneField] public string Placeholder { get; set; } = "";

    /// <summary>The most characters; 0 means any number.</summary>
    [SceneField] public int Limit { get; set; }

    [SceneField] public bool IsMultiline { get; set; }

    [SceneField]
    public string Value
    {
        get => m_value;
        set => m_value = value ?? "";
    }

    /// <summary>Whether typing goes here.</summary>
    public bool IsSelected
    {
        get => Pointer.Selected == Node;
        set
        {
            if (value) Pointer.Select(Node);
            else if (IsSelected) Pointer.Select(null);
        }
    }

    public Action<string>? Changed { get; set; }
    public Action<string>? Submitted { get; set; }

    void ISelectHandler.OnSelect(bool isSelected) { }
}
