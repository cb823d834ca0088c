namespace Velda;

/// <summary>The window in which a story's texts are typed, with the speaker's name and the button of the log.</summary>
public class AdvUIBottomController : SceneComponent
{
    /// <summary>What the window holds; the content build keeps every text within it, so that no row ever wraps.</summary>
    public const int Rows = 3, LettersInRow = 20;

    [SceneField] SceneNode mWindow = null!;
    [SceneField] Label mLabel = null!;
    [SceneField] AlphaTween m_CursorTweenAlpha = null!;
    [SceneField] SceneNode mNameWindow = null!;
    [SceneField] Label mNameLabel = null!;

    /// <summary>One shows: that whose name is the speaker's kind.</summary>
    [SceneField] SceneNode[] mPlates = [];
    [SceneField] Animator mPlateAnim = null!;
    Color m_textColor;

    [SceneField] public UIButtonEvent LogButton { get; private set; } = null!;

    protected override void OnWake() => m_textColor = mLabel.Color;

    public void SetWindow(bool isActive)
    {
        mWindow.SetActive(isActive);
        ClearTextOfMessageWindow();
        SetNameWindow("", null, false);
    }

    public void SetLocalPositionOfMessageWindow(Vector3 position) => mWindow.Transform.LocalPosition = position;

    /// <summary>A row too many pushes the first one out.</summary>
    public void AddTextOfMessageWindow(ReadOnlySpan<char> text)
    {
        var all = string.Concat(mLabel.Text, text);
        mLabel.Text = mLabel.MaxLines != 0 && all.AsSpan().Count('\n') >= mLabel.MaxLines ? all[(all.IndexOf('\n') + 1)..] : all;
    }

    public void ClearTextOfMessageWindow()
    {
        mLabel.SetEmpty();
        SetTextCursorActive(false);
    }

    public void SetTextCursorActive(bool active)
    {
        m_CursorTweenAlpha.Node.SetActive(active);
        if (active) m_CursorTweenAlpha.ResetToBeginning();
    }

    public bool GetTextCursorActive() => m_CursorTweenAlpha.Node.ActiveSelf;

    public void SetTextColor(Color color) => mLabel.Color = color;

    public void ResetTextColor() => SetTextColor(m_textColor);

    /// <summary>The plate slides in anew when another speaker follows at once.</summary>
    public void SetNameWindow(string name, string? sex, bool isActive)
    {
        var isOtherSpeaker = name != "" && mNameLabel.Text != "" && mNameLabel.Text != name;
        mNameLabel.Text = name;
        mNameWindow.SetActive(isActive && name != "");
        if (sex != null) SetSexPlate(sex);
        if (isOtherSpeaker) mPlateAnim.Play("Change");
    }

    public void SetSexPlate(string sex)
    {
        foreach (var plate in mPlates) plate.SetActive(plate.Name == sex);
    }
}
