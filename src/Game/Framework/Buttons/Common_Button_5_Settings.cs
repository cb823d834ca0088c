namespace Velda;

/// <summary>The two looks of the buttons that are switched on and off.</summary>
public class Common_Button_5_Settings : DataAsset
{
    /// <summary>How the caption looks in one state.</summary>
    public class ButtonLabel
    {
        [SceneField("fontColor")] public Color FontColor { get; set; } = Color.Black;
        [SceneField("effectStyle")] public TextEffect EffectStype { get; set; }
        [SceneField("effectColor")] public Color EffectColor { get; set; } = Color.White;
    }

    // A settings file writes each of them as a list of one.
    [SceneField] ButtonLabel[] m_ButtonLabel_On = [new()];
    [SceneField] ButtonLabel[] m_ButtonLabel_Off = [new()];

    public ButtonLabel ButtonLabel_On => m_ButtonLabel_On[0];
    public ButtonLabel ButtonLabel_Off => m_ButtonLabel_Off[0];

    public void SetButton(UIButtonEvent? button, bool isOn)
    {
        if (button == null) return;
        SetButtonSprite(button.UISprite, isOn);
        SetButtonLabel(button.UILabel, isOn);
    }

    /// <summary>Both looks are frames: the button keeps its size.</summary>
    public static void SetButtonSprite(SpriteWidget? sprite, bool isOn) =>
        sprite.SetAtlasSprite(AtlasConst.CommonUI.ATLAS_NAME, SpriteNameOf(isOn), snap: false, onLoaded: null);

    public void SetButtonLabel(Label? label, bool isOn)
    {
        if (label == null) return;
        var look = isOn ? ButtonLabel_On : ButtonLabel_Off;
        (label.Color, label.Effect, label.EffectColor) = (look.FontColor, look.EffectStype, look.EffectColor);
    }

    internal static string SpriteNameOf(bool isOn) =>
        isOn ? AtlasConst.CommonUI.common_button_5_on : AtlasConst.CommonUI.common_button_5_off;
}
