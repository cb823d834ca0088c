/*
 * Types a name and a nickname into the real dialog, taps its button and checks what it accepts.
 * Accepted names come back tidied and close the dialog; refused ones leave it open without an OK
 * result.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class PlayerNameTests : ScreenTest
{
    /// <summary>
    /// In the third case everything after the tenth character is gone, and so is the space that
    /// would end the name. Nicknames lose their inner spaces.
    /// </summary>
    [Theory]
    [InlineData("タケシ", "あるじ", "タケシ あるじ")]
    [InlineData("  abc def\n ", "あ る じ", "abc def あるじ")]
    [InlineData("123456789 1234", "ほし の ひと みらい", "123456789 ほしのひとみらい")]
    [InlineData("タケシ", "aruji", null)]
    [InlineData("タケシ", "ｱﾙｼﾞ", null)]
    public void NamesAreBroughtIntoFormAndChecked(string name, string nickName, string? accepted)
    {
        LoadScene("ErrorDialogUI");
        var dialog = LoadTemplate("UI/Title/PlayerNameDialog").GetComponent<PlayerNameDialog>()!;
        dialog.Open(closeAct: null);
        Loop.Run(0.2f);
        Type(0, 72, name);
        Type(0, -52, nickName);
        Tap(0, -192);
        Loop.Run(0.5f);
        Assert.Equal(accepted, dialog.Result == PlayerNameDialog.RESULT_TYPE.OK ? $"{dialog.UserName} {dialog.PlayerName}" : null);
        Assert.Equal(accepted == null, dialog.IsOpening);
    }

    static void Type(float x, float y, string text)
    {
        Tap(x, y);
        // Ten presses empty a field of up to ten characters; the frame between press and release
        // makes each one count.
        for (var i = 0; i < 10; i++)
        {
            Input.PressKey(Key.Backspace);
            Loop.Step(Frame);
            Input.ReleaseKey(Key.Backspace);
        }
        Input.Type(text);
        Loop.Run(2 * Frame);
    }
}
