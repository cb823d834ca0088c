using System.Numerics;

namespace Velda.Engine;

/// <summary>Text that the player types into a label: pressing its node selects it, pressing elsewhere leaves it.</summary>
public sealed class TextInput : SceneComponent, ISelectHandler, IPressHandler, ITakesKeys
{
    const float BlinkSeconds = 0.5f;

    /// <summary>Some input methods hand over what they composed only after the Enter that ends it.</summary>
    const float HandOverSeconds = 0.1f;

    string m_value = "";
    string m_placeholder = "";
    int m_caret;
    int m_firstShown;
    Color m_color;
    PictureWidget? m_mark;
    double m_lastMove;

    /// <summary>When Enter takes effect, unless text comes first.</summary>
    double m_entersAt = double.PositiveInfinity;

    /// <summary>Where the text shows; without one, the first label below.</summary>
    [SceneField] public Label? Label { get; set; }

    /// <summary>Shown while nothing has been typed.</summary>
    [SceneField]
    public string Placeholder
    {
        get => m_placeholder;
        set
        {
            m_placeholder = value ?? "";
            Show();
        }
    }
    [SceneField] public Color PlaceholderColor { get; set; } = new(0.6f, 0.6f, 0.6f);

    /// <summary>The most characters; 0 means any number.</summary>
    [SceneField] public int Limit { get; set; }

    /// <summary>Whether Enter begins a new line; else it submits.</summary>
    [SceneField] public bool IsMultiline { get; set; }

    [SceneField]
    public string Value
    {
        get => m_value;
        set => Replace(value ?? "", m_caret);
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

    /// <summary>Called with each new value; may set another one.</summary>
    public Action<string>? Changed { get; set; }
    public Action<string>? Submitted { get; set; }

    /// <summary>Reports the value as the player's final one.</summary>
    public void Submit() => Submitted?.Invoke(m_value);

    void ISelectHandler.OnSelect(bool isSelected)
    {
        m_caret = m_value.Length;
        m_entersAt = double.PositiveInfinity;
        Show();
    }

    void IPressHandler.OnPress(bool isPressed)
    {
        if (!isPressed || m_value == "" || Label is not { } label || Pointer.Current is not { } contact) return;
        m_caret = FindCaret(label, label.Transform.ToLocal(contact.WorldPosition));
        Show();
    }

    protected override void OnWake()
    {
        Label ??= Node.GetComponentInChildren<Label>(includeInactive: true);
        if (Label is not { } label) return;
        m_color = label.Color;
        label.UsesMarkup = false;
        if (!IsMultiline) (label.MaxLines, label.Overflow) = (1, LabelOverflow.ClampContent);
        m_mark = new SceneNode("caret", label.Transform).AddComponent<PictureWidget>();
        m_mark.Node.Layer = label.Node.Layer;
        (m_mark.Texture, m_mark.Color) = (Texture.White, m_color);
        m_mark.SetSize(2, (int)label.FontSize);
        m_mark.Depth = label.Depth;
    }

    protected override void OnEnabled() => Show();

    protected override void OnUpdate()
    {
        if (!IsSelected) return;
        if (Input.Typed.Count > 0)
        {
            m_entersAt = double.PositiveInfinity;
            Insert(string.Concat(Input.Typed));
        }
        Edit();
        if (Clock.RealNow >= m_entersAt) Enter();
        if (m_mark is { } mark) mark.Enabled = IsSelected && (Clock.RealNow - m_lastMove) % (2 * BlinkSeconds) < BlinkSeconds;
    }

    void Edit()
    {
        var isCommand = Input.IsDown(Key.LeftControl) || Input.IsDown(Key.RightControl)
            || Input.IsDown(Key.LeftCommand) || Input.IsDown(Key.RightCommand);
        for (var i = 0; i < Input.Pressed.Count && IsSelected; i++) Edit(Input.Pressed[i], isCommand);
    }

    void Edit(Key key, bool isCommand)
    {
        switch (key)
        {
            case Key.V when isCommand: Insert(Clipboard.Text); break;
            case Key.C when isCommand: Clipboard.Text = m_value; break;
            case Key.X when isCommand:
                Clipboard.Text = m_value;
                Replace("", 0);
                break;
            case Key.Backspace: Remove(Before(m_caret), m_caret); break;
            case Key.Delete: Remove(m_caret, After(m_caret)); break;
            case Key.Left: MoveTo(Before(m_caret)); break;
            case Key.Right: MoveTo(After(m_caret)); break;
            case Key.Home: MoveTo(0); break;
            case Key.End: MoveTo(m_value.Length); break;
            // It has only ended what an input method composed, which comes with it.
            case Key.Enter or Key.KeypadEnter when Input.Typed.Count > 0: break;
            case Key.Enter or Key.KeypadEnter when IsMultiline: Insert("\n"); break;
            case Key.Enter or Key.KeypadEnter: m_entersAt = Clock.RealNow + HandOverSeconds; break;
        }
    }

    void Enter()
    {
        IsSelected = false;
        Submit();
    }

    void Insert(string typed)
    {
        if (!IsMultiline) typed = typed.ReplaceLineEndings(" ");
        if (Limit > 0) typed = Cut(typed, Math.Max(Limit - m_value.Length, 0));
        if (typed != "") Replace(m_value.Insert(m_caret, typed), m_caret + typed.Length);
    }

    void Remove(int from, int to)
    {
        if (from < to) Replace(m_value.Remove(from, to - from), from);
    }

    void MoveTo(int caret)
    {
        m_caret = caret;
        Show();
    }

    void Replace(string value, int caret)
    {
        if (Limit > 0) value = Cut(value, Limit);
        m_caret = Math.Min(caret, value.Length);
        if (value == m_value) return;
        m_value = value;
        // The last one may have been scrolled to its end.
        if (!IsSelected) m_firstShown = 0;
        Changed?.Invoke(value);
        Show();
    }

    /// <summary>Characters of two parts stay whole.</summary>
    static string Cut(string text, int length)
    {
        if (text.Length <= length) return text;
        return text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
    }

    int Before(int at) => at - (at > 1 && char.IsLowSurrogate(m_value[at - 1]) ? 2 : Math.Min(at, 1));

    int After(int at) => at + (at + 1 < m_value.Length && char.IsHighSurrogate(m_value[at]) ? 2 : Math.Min(m_value.Length - at, 1));

    /// <summary>Brings the label in line with the value; of a long line, the part with the caret shows.</summary>
    void Show()
    {
        if (Label is not { } label || label == null || m_mark is not { } mark || mark == null) return;
        m_lastMove = Clock.RealNow;
        mark.Enabled = IsSelected;
        var isEmpty = m_value == "" && !IsSelected;
        label.Color = isEmpty ? PlaceholderColor : m_color;
        m_firstShown = IsMultiline ? 0 : Math.Min(m_firstShown, m_caret);
        label.Text = isEmpty ? m_placeholder : m_value[m_firstShown..];
        if (!IsSelected) return;
        while (!IsMultiline && CountLetters(m_firstShown, m_caret) > label.LetterCount)
        {
            m_firstShown = After(m_firstShown);
            label.Text = m_value[m_firstShown..];
        }
        mark.Transform.LocalPosition = new Vector3(label.PlaceAfter(CountLetters(m_firstShown, m_caret)), 0f);
    }

    int CountLetters(int from, int to)
    {
        var count = 0;
        for (; from < to; from = After(from)) count++;
        return count;
    }

    /// <summary>The place between letters that is nearest to a point.</summary>
    int FindCaret(Label label, Vector3 point)
    {
        var (nearest, least) = (m_firstShown, float.MaxValue);
        var letters = 0;
        for (var at = m_firstShown; letters <= label.LetterCount; at = After(at), letters++)
        {
            var distance = Vector2.DistanceSquared(label.PlaceAfter(letters), new Vector2(point.X, point.Y));
            if (distance < least) (nearest, least) = (at, distance);
        }
        return nearest;
    }
}
