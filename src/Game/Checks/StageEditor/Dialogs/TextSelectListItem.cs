/*
 * Fills one row of a list with its text, colour and sprite; the button is wired once and calls the
 * handler that SetUI stored last, so a row can be refilled for another entry.
 */
namespace Velda.StageEditor;

/// <summary>A row of a <see cref="ChoiceList"/>.</summary>
public class TextSelectListItem : SceneComponent
{
    [SceneField] Label mText = null!;
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] SpriteWidget mSprite = null!;
    Action? mOnClick;

    public void SetUI(string text, bool isSelected, Action onClick)
    {
        (mText.Text, mOnClick) = (text, onClick);
        mText.Color = isSelected ? new(0f, 0f, 1f) : Color.White;
        mSprite.SpriteName = isSelected ? "common_button_1_on" : "common_button_6";
    }

    protected override void OnWake() => mButton.OnClick(() => mOnClick.Call());
}
