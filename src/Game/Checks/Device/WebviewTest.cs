namespace Velda.DebugCheck;

/// <summary>Opens a page in the game's web dialog.</summary>
public class WebviewTest : DeskScene
{
    protected override void SetUp() => Buttons.Add("Load", OnClick_LoadBtn);

    static void OnClick_LoadBtn() => Dialog.OpenKiyaku(null);
}
