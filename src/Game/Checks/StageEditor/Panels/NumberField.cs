namespace Velda.StageEditor;

/// <summary>Stands beside a text field that holds a whole number. What is no number counts as 0.</summary>
public class NumberField : SceneComponent
{
    TextInput Input => GetComponent<TextInput>()!;

    public int Number
    {
        get => int.TryParse(Input.Value, out var number) ? number : 0;
        set => Input.Value = $"{value}";
    }

    /// <summary>Told when the field is left, or on Enter.</summary>
    public void OnEntered(Action<int> action) => Input.Submitted = _ => action(Number);
}
