/*
 * Drives the title and comment dialogs of the profile against queued server answers. Each test
 * sets the player data, loads a template, queues the answer and only then presses the button that
 * sends the request. The checks look at the number of requests, the JSON fields of the last one
 * and what the dialog still shows.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class ProfileTests : StoreTest
{
    public ProfileTests() => LoadScene("ErrorDialogUI");

    static TitleData Title(uint id, IS_READ_FLAG flag) => new(id, (byte)flag);

    static void Press(SceneNode dialog, string path)
    {
        dialog.Transform.Find("Frame/Window/" + path)!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Loop.Run(0.5f);
    }

    /// <summary>The server hears of what the player has seen, whatever he decides, and of each only once.</summary>
    [Theory]
    [InlineData("Yes", 2)]
    [InlineData("No", 1)]
    public void TitlesAreChosenAndSeen(string answer, int chosen)
    {
        MngUserData.SetPlayerData(new PlayerData { title_id = 1, billing_data = new() });
        var node = LoadTemplate("scenes/menu/TitleDialog");
        var dialog = node.GetComponent<SubMenuProfile_DegreeDialog>()!;
        // Collected anew on each call, because the rows appear only after the list has arrived.
        SubMenuProfileDegreeItem[] Items() =>
            [.. node.Transform.Find("Frame/Window/List/View")!.Node.GetComponentsInChildren<SubMenuProfileDegreeItem>(
                includeInactive: false)];

        Answer(static answer =>
        {
            answer.TitleListNotify([Title(1, IS_READ_FLAG.NONE), Title(2, IS_READ_FLAG.NONE), Title(3, IS_READ_FLAG.READ)]);
            answer.GetTitleListR();
        });
        dialog.Open();
        Until(() => Items().Length == 3);
        // The rarest first.
        Assert.Equal([3u, 2u, 1u], Items().Select(static item => item.ItemId));
        Loop.Run(0.5f);
        // The list runs 3, 2, 1, so index 1 is title 2. "Yes" sends it, while "No" sends title 1,
        // which the player already had.
        Items()[1].GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Loop.Run(0.5f);

        Answer(static answer => answer.UpdatePlayerTitleR());
        Press(node, answer);
        Until(() => RequestCount == 2);
        // Title 3 came as READ, so just 1 and 2 are reported, and that with "No" as well.
        Assert.Equal($$"""{"title_id":{{chosen}},"read_title_id":[1,2]}""", LastFields);

        // The second visit adds no request: the list is not fetched again, and there is neither a
        // new choice nor an unseen title to send.
        dialog.Open();
        Loop.Run(0.5f);
        Press(node, answer);
        Assert.Equal(2, RequestCount);
    }

    /// <summary>What the server refuses stays in the dialog, to be mended.</summary>
    [Fact]
    public void ARefusedCommentCanBeMended()
    {
        MngUserData.SetPlayerData(new PlayerData { comment = "こんばんは", billing_data = new() });
        var root = LoadTemplate("scenes/menu/Profile");
        var node = root.Transform.Find("CommentDialog")!.Node;
        node.GetComponent<SubMenuProfile_CommentChangeDialog>()!.Open();
        Loop.Run(0.5f);
        var field = node.Transform.Find("Frame/Window/Text")!;

        Answer(static answer => answer.UpdatePlayerCommentR(RESULT_CODE.ERROR_TEXT_NG_WORD));
        Press(node, "Yes");
        ConfirmError();
        Loop.Run(0.5f);
        // After the refusal the dialog must still be open and its field must accept input again.
        Assert.True(node.ActiveInHierarchy && field.GetComponent<BoxArea>()!.Enabled);

        // The spaces and the line break around the text must be gone from what is sent.
        field.GetComponent<TextField>()!.Value = "  よい夜を\n";
        Answer(static answer => answer.UpdatePlayerCommentR());
        Press(node, "Yes");
        Until(() => !node.ActiveInHierarchy);
        Assert.Equal("""{"comment":"よい夜を"}""", LastFields);
    }
}
