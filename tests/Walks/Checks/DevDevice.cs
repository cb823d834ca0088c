/*
 * Tries the device services from their check scenes, and the chat posts against a local listener.
 * DevDevice runs its trials in sequence and ends in the real shop, to show that the debug store
 * and the id trials left the game usable. DevChat first sends without settings, then Listen sets
 * them and opens the listener, and Answer pairs each button press with one received post.
 */
using System.Net;
using System.Net.Sockets;

namespace Velda.Walks;

/// <summary>
/// The trials of saves, JSON, notifications, pages, the id service and the store; afterwards the game sells orbs as before.
/// </summary>
sealed class DevDevice : DevWalk
{
    protected override void Play()
    {
        Open("SavedataTest");
        TapText("Save");
        UntilLogged("\"g\":0,\"h\":1");
        TapText("Load");
        UntilLogged("e:10:0\ng:0\nh:1");
        Look("saves");
        ReadJson();
        Open("LocalNotifyTest");
        Retype(Find("Field"), "2");
        TapText("Send");
        UntilSays("2.0 / 2", 3);
        Look("notification");
        Open("WebviewTest");
        TapText("Load");
        Look("page", 2);
        CloseDialog();
        TryTheIdService();
        TryTheStore();
    }

    void ReadJson()
    {
        Open("JsonTest");
        TapText("FromJson");
        UntilLogged("cannot be read");
        TapText("ToJsonDic");
        TapText("FromJsonDic");
        UntilLogged("int_private:9\n");
        Look("json");
    }

    void TryTheIdService()
    {
        var saved = SaveDataManager.Instance.UserSaveData;
        // Taken before the trials create, delete and mistype keys, to be compared at the end with
        // both the save data and the manager.
        var keys = (saved.m_Udkey, saved.m_Gdkey);
        Open("Q3iDSample");
        TapText("Login");
        TapText("Create GDKEY");
        TapText("Logged-in");
        UntilLogged("GDKEY[1] SIG=");
        Look("sample");
        // This has to come before the deletion below, while the created GDKEY can still be read
        // and looked for in the log.
        Assert.DoesNotContain(Logged, line => line.Contains(Q3iD.GetUdkey(-1)) || line.Contains(Q3iD.GetGdkey(0, -1)));
        TapText("Delete GDKEY");
        Until(() => Q3iD.GetGdkeyCount(-1) == 0);

        Open("Q3idLoginTest");
        UntilSays("Logged-in");
        TapText("Dummy login");
        TapText("ダミーキャラ作成：しない");
        Look("dummy log-in");
        Retype(Find("Udkey"), "mistyped");
        TapText("ログイン");
        // The mistyped key brings a second dialog over the login one. Closing the upper one must
        // leave none active, so the login dialog goes too.
        Until(() => DialogBehaviour.ActiveStack.Count == 2);
        CloseDialog();
        Until(() => !DialogBehaviour.ExistsActiveDialog);
        // Opened anew and confirmed without retyping, the dialog must log in with the keys the
        // player had before.
        TapText("Dummy login");
        TapText("ログイン");
        Until(() => !DialogBehaviour.ExistsActiveDialog);
        Assert.Equal(keys, (saved.m_Udkey, saved.m_Gdkey));
        Assert.Equal(keys, (Q3IDManager.Instance.UdKey, Q3IDManager.Instance.GdKey));
    }

    void TryTheStore()
    {
        Open(SceneName.VeldaIAPTest);
        TapText("com.kelp.velda.debug.orb_25");
        Look("store");
        TapText("はい");
        UntilLogged("orb_25: SUCCESS", 6);
        TapText("com.kelp.velda.debug.orb_1");
        TapText("はい");
        // The walk leaves right after confirming the second purchase, without waiting for its
        // result.
        GoHome();
        Assert.True(Purchase.Instance.IsInitialized());
        // The debug product must be unknown again once the game is home, or the shop would still
        // be working with the trial's products.
        Assert.Null(Purchase.Instance.GetProductData("com.kelp.velda.debug.orb_1"));
        var orbs = MngUserData.GetPlayerTotalBillingPoint;
        Tap("Upper/Menu");
        UntilScreen(SceneName.Menu);
        Tap("Entries/Shop");
        TapText("オーブ購入");
        Wait(2);
        // The age question does not come up every time, so it is answered only if shown.
        if (Says("20歳以上")) TapText("20歳以上");
        Look("orbs", 2);
        Tap("0000/Buy");
        Tap("Yes");
        TapText("はい");
        // Any rise counts, so the check does not depend on how many orbs the first product holds.
        Until(() => MngUserData.GetPlayerTotalBillingPoint > orbs);
    }
}

/// <summary>Without settings nothing is posted; with them a listener on this machine gets the posts, and the log no secret.</summary>
sealed class DevChat : DevWalk
{
    const string Secret = "s3cret";

    protected override string FirstScene => "ChatTest";

    protected override void Play()
    {
        TapText("SendLog");
        // This has to come before Listen, which sets the variables for the whole process.
        UntilLogged("nothing is sent");
        using var chat = Listen();
        var message = Answer(chat, "SendLog", HttpStatusCode.OK);
        Assert.Contains("```テスト```", Json.Read<Slack.Payload>(WebForm.Parse(message)["payload"]!)!.attachments[0].text);
        Answer(chat, "SendLog", HttpStatusCode.Forbidden);
        UntilLogged("failed with the status 403");
        // Only a window has a picture to capture.
        if (Window.IsOpen)
            Assert.Matches($"(?s){Secret}.*image/png.*PNG",
                System.Text.Encoding.Latin1.GetString(Answer(chat, "SendCapture", HttpStatusCode.OK)));
        Assert.DoesNotContain(Logged, line => line.Contains(Secret));
    }

    static HttpListener Listen()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        var host = $"http://{free.LocalEndpoint}";
        free.Stop();
        foreach (var (name, value) in new[] { ("HOST", host), ("WEBHOOK_URL", $"{host}/services/{Secret}"), ("TOKEN", Secret) })
            Environment.SetEnvironmentVariable($"VELDA_CHAT_{name}", value);
        var chat = new HttpListener { Prefixes = { $"{host}/" } };
        chat.Start();
        return chat;
    }

    /// <summary>
    /// Presses the button, answers the one post it causes with the given status, and returns the
    /// body. It stays raw bytes because a capture carries a binary picture.
    /// </summary>
    byte[] Answer(HttpListener chat, string button, HttpStatusCode status)
    {
        // GetContext blocks until a post arrives, so it waits on another thread while the walk
        // goes on to press the button.
        var body = System.Threading.Tasks.Task.Run(() =>
        {
            var (post, received) = (chat.GetContext(), new MemoryStream());
            post.Request.InputStream.CopyTo(received);
            post.Response.StatusCode = (int)status;
            post.Response.Close();
            return received.ToArray();
        });
        // SendLog is pressed more than once; without this the "end" line of an earlier press would
        // end the wait below.
        Logged.Clear();
        TapText(button);
        Look(button);
        UntilLogged($"{button} end");
        return body.Result;
    }
}
