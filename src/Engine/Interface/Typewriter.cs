namespace Velda.Engine;

/// <summary>Writes its label's text letter by letter, from the beginning each time it is enabled.</summary>
public sealed class Typewriter : SceneComponent
{
    Label? m_label;
    float m_letters;

    [SceneField] public float LettersPerSecond { get; set; } = 30f;

    /// <summary>Called when the whole text stands there.</summary>
    public Action? Finished { get; set; }

    /// <summary>Whether letters are still missing.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Begins again with the label's present text.</summary>
    public void ResetToBeginning()
    {
        if (Label is not { } label) return;
        Finish();
        (IsActive, m_letters) = (true, 0f);
        label.VisibleLetters = 0;
    }

    /// <summary>Shows the whole text at once.</summary>
    public void Finish()
    {
        if (!IsActive) return;
        IsActive = false;
        if (Label is { } label) label.VisibleLetters = int.MaxValue;
        Finished?.Invoke();
    }

    Label? Label => m_label != null ? m_label : m_label = GetComponent<Label>();

    protected override void OnEnabled() => ResetToBeginning();

    protected override void OnDisabled()
    {
        IsActive = false;
        if (Label is { } label) label.VisibleLetters = int.MaxValue;
    }

    protected override void OnUpdate()
    {
        if (!IsActive || Label is not { } label) return;
        m_letters += LettersPerSecond * Clock.Delta;
        label.VisibleLetters = (int)m_letters;
        if (label.VisibleLetters >= label.LetterCount) Finish();
    }
}
