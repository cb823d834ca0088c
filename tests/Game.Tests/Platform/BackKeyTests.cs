/*
 * Checks who hears the Android back key, which is played here by Escape. Buttons, dialogs and
 * one-time events write their names into m_heard, so the list shows both the order and the number
 * of receivers. Each press must reach one receiver at most, and a text field or a loading display
 * can keep it from the rest.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class BackKeyTests : ScreenTest
{
    readonly List<string> m_heard = [];

    /// <summary>
    /// Holds the key for one frame, so that it counts as one press, then leaves time for a dialog
    /// to close.
    /// </summary>
    static void PressEscape()
    {
        Input.PressKey(Key.Escape);
        Loop.Step(Frame);
        Input.ReleaseKey(Key.Escape);
        Loop.Run(0.5f);
    }

    BackButton AddBackButton(string name)
    {
        var back = BackButton.AttachToButton(AddButton(0, 0))!;
        back.OnClick(() => m_heard.Add(name));
        return back;
    }

    [Fact]
    public void EachPressHasOneMeaningTheNewestFirst()
    {
        AddBackButton("screen");
        var inFront = AddBackButton("sub-screen");
        Loop.Step(Frame);
        var dialog = new SceneNode("dialog", Root.Transform).AddComponent<PlainDialog>();
        dialog.mOnClosed += () => m_heard.Add("dialog");
        dialog.Open();
        Loop.Run(0.3f);
        AndroidBackKey.Instance.AddBackKeyEvent(() => m_heard.Add("once"));

        // Three presses use up the one-time event, the dialog and the button in front. The fourth
        // reaches "screen" because the button in front is inactive by then.
        for (var i = 0; i < 3; i++) PressEscape();
        inFront.SetActive(false);
        PressEscape();
        Assert.Equal(["once", "dialog", "sub-screen", "screen"], m_heard);

        dialog.CannotCloseByAndroidBackKey = true;
        dialog.Open();
        Loop.Run(0.3f);
        PressEscape();
        // The dialog refuses the key but still keeps it from the buttons behind, so the count
        // stays at 4.
        Assert.Equal(4, m_heard.Count);
        Assert.True(dialog.IsOpening);
    }

    [Fact]
    public void ThePressThatLeavesATextFieldGoesNoFurther()
    {
        AddBackButton("screen");
        var input = new SceneNode("text", Root.Transform).AddComponent<TextInput>();
        input.IsSelected = true;
        Loop.Step(Frame);
        PressEscape();
        // The first press takes the selection from the field and is used up by that. The second
        // one reaches the button.
        Assert.Equal((false, 0), (input.IsSelected, m_heard.Count));
        PressEscape();
        Assert.Equal(["screen"], m_heard);
    }

    [Fact]
    public void WhileAnythingLoadsOnlyAnErrorHearsTheKey()
    {
        LoadScene("SystemUI");
        LoadScene("ErrorDialogUI");
        AddBackButton("screen");
        LoadingManager.ActiveSmall();
        Loop.Step(Frame);
        PressEscape();
        Assert.Empty(m_heard);
        // The loading display is still active here, and yet the error dialog gets the key.
        Dialog.CreateErrorDialog("", "text", () => m_heard.Add("error"), isFade: true)!.Open();
        Loop.Run(0.3f);
        PressEscape();
        Assert.Equal(["error"], m_heard);
    }
}
