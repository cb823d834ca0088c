namespace Velda;

/// <summary>A button of a check scene that is on or off.</summary>
public class CheckToggle : SceneComponent
{
    public bool IsOn { get; private set; }

    protected override void OnWake()
    {
        var button = GetComponent<UIButtonEvent>()!;
        button.OnClick(() => Common_Button_5_Settings.SetButtonSprite(button.UISprite, IsOn = !IsOn));
    }
}
