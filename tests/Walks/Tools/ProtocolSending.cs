/*
 * Takes the developer's request screen through a whole session: requests are filled in and sent,
 * their answers logged, and the result looked up in the game. The steps lean on one another, for
 * the comment that FillIn sends is what KeepAnswers seeks in the log and SeeTheProfile on the
 * profile. TryADeadServer comes after them because it changes the address that requests go to.
 * Play takes the connection error hook before the screen opens and compares it with the one in
 * place once the scenes are left.
 */
using Velda.StageEditor;

namespace Velda.Walks;

/// <summary>A developer who has logged in sends requests by hand, reads their answers, and tries a dead server.</summary>
sealed class ProtocolSending : DevWalk
{
    protected override void Play()
    {
        var dialog = Protocol.ClientProtocol.mConnectErrorDialog;
        Open(nameof(ProtocolSendTest));
        UntilSays("起動");
        Look("list");
        FillIn();
        KeepAnswers();
        SeeTheProfile();
        TryADeadServer();
        Assert.Equal(dialog, LeaveForTheBareScene());
    }

    void FillIn()
    {
        Choose("GET_START_RACE");
        UntilSays("1010101");
        Look("from its file");
        TapText("BACK");
        Choose("SELL_CARD");
        // A list of size 3 has the indices 0 to 2, so the field for [2] must appear.
        Retype("0", "3");
        UntilSays("UInt64 : sell_card_uniqid_list[2]");
        Look("a size");
        TapText("BACK");
        Choose("SELL_ITEM");
        // The x typed after the last character makes the JSON unreadable, and the half second
        // gives the screen time to react. The message must be logged exactly once.
        Tap(Fields.Last());
        Press(Key.End);
        Type("x");
        Wait(0.5f);
        Look("broken JSON");
        Assert.Single(Logged, "JsonDataの返還に失敗しました");
        TapText("BACK");
        Choose("UPDATE_PLAYER_COMMENT");
        Retype("", "手で送った");
        TapText("Send update_player_comment");
        // The stored profile is read only after the answer is logged, or the check could run
        // before the server has the comment.
        Until(() => Logged.Contains("UPDATE_PLAYER_COMMENT送信成功完了"));
        Assert.Equal("手で送った", Stored.Profile.comment);
        TapText("BACK");
    }

    void KeepAnswers()
    {
        var (logs, mocks) = (Path.Join(SaveData.DEFAULT_PATH, "JsonLog"), Path.Join(SaveData.DEFAULT_PATH, "JsonMockData"));
        var (log, saved) = (string.Concat(ProtocolJsonDataDataSheet.LogData()), SaveDataManager.Instance.UserSaveData);
        Assert.Contains("LOGIN_R", log);
        Assert.DoesNotContain($"\"{saved.m_Gdkey}\"", log);
        Tap("Dev");
        TapText("Protocol log");
        UntilSays("UPDATE_PLAYER_COMMENT_R");
        Until(() => Says("手で送った"), meanwhile: () => TapText("←"));
        Look("the last answers");
        Until(() => Says("GET_VERSION_R"), 300, () => TapText("←"));
        Look("the first answers");
        var requests = ProtocolJsonDataDataSheet.GetSendList().Count;
        // The requests were counted before this call. An entry whose name leads out of the folder
        // must therefore add neither a file nor a folder there.
        ProtocolJsonDataDataSheet.SetData("../outside", "");
        TapText("Save");
        Assert.Equal(requests, Directory.GetFileSystemEntries(logs).Length);
        Directory.CreateDirectory(mocks);
        File.Copy(Path.Join(logs, "mock_send_get_version.txt"), Path.Join(mocks, "mock_send_get_version.txt"));
        Assert.StartsWith("52;{", ProtocolJsonDataDataSheet.LoadMockData("GET_VERSION")!.m_RecvData);
        TapText("Delete");
        Assert.Empty(Directory.GetFiles(logs));
        Until(() => !Says("GET_VERSION_R"));
        TapText("Protocol log");
        Tap("Dev");
    }

    void SeeTheProfile()
    {
        // This leaves the request screen, which is why it is opened again below for the next step.
        GoHome();
        Tap("Upper/Menu");
        Tap("Entries/Profile");
        UntilSays("手で送った");
        Look("profile", 1);
        Open(nameof(ProtocolSendTest));
        UntilSays("起動");
    }

    void TryADeadServer()
    {
        Retype(Protocol.ServerUrl, "http://127.0.0.1:9/");
        TapText("Change Servar");
        Choose("PING");
        UntilSays("No Param");
        TapText("Send ping");
        Until(() => Logged.Exists(line => line.StartsWith("PING:")), 60);
        Look("a dead server");
        // The second ping is still under way when the address button is tapped, and that tap must
        // end the waiting: the display goes from True to False.
        TapText("Send ping");
        UntilSays("通信中? : True");
        TapText("Change Servar");
        UntilSays("通信中? : False");
        TapText("BACK");
        Choose("LOGIN");
        UntilSays("Send login");
    }

    /// <summary>Gives the hook that the scenes have left behind.</summary>
    Action<int, string> LeaveForTheBareScene()
    {
        Open(nameof(ProtocolTest));
        // With the server still dead this ping fails too, but here the failure must only be
        // logged, with no dialog open.
        Protocol.ClientProtocol.send_ping();
        Until(() => Logged.Contains("ダイアログ表示"), 60);
        Look("bare scene");
        Assert.False(DialogBehaviour.ExistsActiveDialog);
        Open(nameof(RaceStageEditor));
        return Protocol.ClientProtocol.mConnectErrorDialog;
    }

    static IEnumerable<TextInput> Fields => Scene.FindComponents<TextInput>().Where(input => input.Node.Name == "control");

    void Choose(string request)
    {
        // Scrolls far up first, so that the search downwards finds the request wherever the list
        // stood before.
        Wheel(default, 200);
        Until(() => Scene.FindComponents<Label>().Any(label => label.Text == request), meanwhile: () => Wheel(default, -10));
        Wheel(default, 0);
        TapText(request);
        UntilSays("BACK");
    }

    void Retype(string shown, string text)
    {
        // The field is found by what it shows now, the first match winning. One Backspace for each
        // character empties it, so an empty text picks the first empty field and deletes nothing.
        Tap(Fields.First(input => input.Value == shown));
        Press(Key.End);
        foreach (var _ in shown) Press(Key.Backspace);
        Type(text);
    }
}
