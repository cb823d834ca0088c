using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class PlayerNameTests : ScreenTest
{
    [Theory]
    [InlineData("タケシ", "あるじ", true)]
    [InlineData("  abc def\n ", "あ る じ", true)]
    [InlineData("12345678901234", "あるじあるじあるじ", true)]
    [InlineData("タケシ", "aruji", false)]
    [InlineData("タケシ", "ｱﾙｼﾞ", false)]
    public void NamesAreBroughtIntoFormAndChecked(string name, string nickName, bool isAccepted)
    {
        LoadScene("ErrorDialogUI");
        var dialog = LoadTemplate("UI/Title/PlayerNameDialog").GetComponent<PlayerNameDialog>()!;
        dialog.Open(closeAct: null);
        Loop.Run(0.2f);
        Type(0, 72, name);
        Type(0, -52, nickName);
        Tap(0, -192);
        Loop.Run(0.5f);
        Assert.Equal(isAccepted ? PlayerNameDialog.RESULT_TYPE.OK : PlayerNameDialog.RESULT_TYPE.NONE, dialog.Result);
        Assert.Equal(isAccepted, !dialog.IsOpening);
        Assert.True(dialog.UserName.Length <= PlayerTextRule.UserName.Length && dialog.UserName == dialog.UserName.Trim());
        Assert.True(dialog.PlayerName.Length <= PlayerTextRule.Nickname.Length);
    }

    static void Type(float x, float y, string text)
    {
        Tap(x, y);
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
