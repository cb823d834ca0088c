namespace Velda;

/// <summary>A field to type into, with a frame that shows meanwhile. When the player leaves it, the text takes its final form.</summary>
public class TextField : SceneComponent
{
    [SceneField] SceneNode m_Focus = null!;
    TextInput? m_input;

    public TextInput Input => m_input != null ? m_input : m_input = GetComponent<TextInput>()!;

    public string Value { get => Input.Value; set => Input.Value = value; }

    /// <summary>Takes no touches while what stands in it is on its way.</summary>
    public bool IsTouchable { set => GetComponent<BoxArea>()!.Enabled = value; }

    /// <summary>While he types there is room for twice as much: blanks and pictographs go before the rest is cut.</summary>
    public void SetRule(PlayerTextRule rule)
    {
        Input.Limit = 2 * rule.Length;
        Input.Changed = value => Input.Value = rule.FormWhileTyping(value);
        Input.Submitted = value => Input.Value = rule.Form(value);
    }

    protected override void OnUpdate()
    {
        if (Input.IsSelected == m_Focus.ActiveSelf) return;
        m_Focus.SetActive(Input.IsSelected);
        if (!Input.IsSelected) Input.Submit();
    }
}
