/*
 * Styles a label by type, either the one set in the scene, applied on start, or one passed later
 * to SetType. Both ways run Apply, which picks the colours in Style and, where the node also has a
 * UIGrayOut, lets that component carry out the change so that its noted colours stay in step.
 */
namespace Velda;

public enum UILabelColorType
{
    NONE = 0,
    COMMON_BUTTON_BLUE = 1,
    COMMON_BUTTON_RED = 2,
    COMMON_BUTTON_GRAY = 3,
    COMMON_BUTTON_YELLOW = 4,
    COMMON_BUTTON_GREEN = 5,
    ITEM_NUM_EVENT_BONUS = 100,
    EVENT_POINT_EVENT_BONUS = 101,
    COMMON_DIALOG_TITLE = 102,
    COMMON_TITLE_GRADATION_YELLOW = 103,
}

/// <summary>Gives the label of its node one of the game's text styles.</summary>
public class UILabelColor : CachableSceneComponent
{
    const float StyleFontSize = 20f;

    static readonly Color s_eventBonus = ColorUtils.Create(255, 54, 54);

    Label? mUILabel;

    [SceneField] UILabelColorType m_type;
    [SceneField] bool m_isApplyFontSize;

    Label? UILabel => mUILabel != null ? mUILabel : mUILabel = GetComponent<Label>();

    protected override void OnStart() => Apply();

    public void SetType(UILabelColorType type)
    {
        m_type = type;
        Apply();
    }

    public void Apply()
    {
        // NONE leaves the label as it is, so switching to it does not undo a style applied
        // earlier.
        if (m_type == UILabelColorType.NONE || UILabel is not { } label) return;
        // Recolor lifts the gray, runs the style, notes the new colours and darkens again. Styled
        // directly, a grayed label would get its old colours back once the gray is lifted.
        if (GetComponent<UIGrayOut>() is { } grayOut) grayOut.Recolor(() => Style(label));
        else Style(label);
    }

    void Style(Label label)
    {
        switch (m_type)
        {
            case UILabelColorType.COMMON_BUTTON_BLUE: SetCommonButtonSettings(label, ColorUtils.Create(5, 89, 150)); break;
            case UILabelColorType.COMMON_BUTTON_RED: SetCommonButtonSettings(label, ColorUtils.Create(148, 17, 47)); break;
            case UILabelColorType.COMMON_BUTTON_GRAY: SetCommonButtonSettings(label, ColorUtils.Create(67, 79, 115)); break;
            case UILabelColorType.COMMON_BUTTON_YELLOW: SetCommonButtonSettings(label, ColorUtils.Create(126, 85, 37)); break;
            case UILabelColorType.COMMON_BUTTON_GREEN: SetCommonButtonSettings(label, ColorUtils.Create(12, 99, 91)); break;
            // Only the colour changes here: outline, gradient, spacing and font size stay as they
            // were, even from an earlier style.
            case UILabelColorType.ITEM_NUM_EVENT_BONUS or UILabelColorType.EVENT_POINT_EVENT_BONUS: label.Color = s_eventBonus; break;
            case UILabelColorType.COMMON_DIALOG_TITLE: SetCommonDialogSettings(label); break;
            case UILabelColorType.COMMON_TITLE_GRADATION_YELLOW: SetCommonGradationSettings(label); break;
        }
    }

    void SetCommonButtonSettings(Label label, Color outline)
    {
        SetOutline(label, outline, distance: 2f);
        // Has to follow SetOutline, which resets the spacing to zero.
        label.Spacing = new Vector2(-1f, 0f);
    }

    void SetCommonDialogSettings(Label label) => SetOutline(label, Color.Black, distance: 1f);

    void SetCommonGradationSettings(Label label)
    {
        // Comes before the gradient is set, because SetOutline switches gradients off.
        SetOutline(label, ColorUtils.Create(70, 10, 0), distance: 1f);
        (label.HasGradient, label.GradientTop, label.GradientBottom) =
            (true, ColorUtils.Create(255, 246, 207), ColorUtils.Create(228, 178, 60));
    }

    /// <summary>White on an outline, which all styles have in common.</summary>
    void SetOutline(Label label, Color outline, float distance)
    {
        // Without the flag the label keeps its own font size.
        if (m_isApplyFontSize) label.FontSize = StyleFontSize;
        (label.HasGradient, label.Color, label.Spacing) = (false, Color.White, Vector2.Zero);
        (label.Effect, label.EffectColor, label.EffectDistance) = (TextEffect.Outline, outline, new Vector2(distance));
    }
}
