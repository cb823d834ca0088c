/*
 * Plays the friend screens over two visits, with a restart and a bit more than a day between them.
 * The first visit answers three requests, removes a friend, tries codes and sends two requests,
 * then changes the stored player so that the next day has notices to show. The second steps
 * through those notices and finds that one request was accepted overnight. The counts build on
 * each other, so a step added to the first visit can upset the checks of the second.
 */
namespace Velda.Walks;

/// <summary>Requests are approved and rejected, a friend is removed, codes are searched; a day later a friend has paid.</summary>
sealed class FriendLists : Walk
{
    protected override void Arrive()
    {
        // On the second visit the usual arrival is left out, since NextDay has to see the notices
        // on the way to the home screen.
        if (Visit == 0) base.Arrive();
    }

    protected override void Play()
    {
        if (Visit > 0)
        {
            NextDay();
            return;
        }
        Look("home");
        Assert.True(Shows("Menu/Mark/Icon"));
        EnterMenu();
        Assert.True(Shows("Friend/Notice"));
        // A refused list must end in a dialog and leave the player in the menu, from where the
        // entry can be tapped again.
        RefuseNext(FUNCTIONS.GET_FRIEND_LIST);
        Tap("Entries/Friend");
        Until(() => DialogBehaviour.ExistsActiveDialog);
        CloseDialog();
        Until(() => CanTap("Entries/Friend"));
        Assert.False(Shows("Friend/Notice"));

        EnterFriends();
        Look("no friends");
        Answer();
        Remove();
        Search();
        ChangeStored((player, holdings) =>
        {
            player.Courses[1010201] = new("100", 1, 60_000);
            // Chosen for NextDay: two friends and one waiting request fill three places.
            player.Profile.friend_max = 3;
            holdings.Give([new((byte)REWARD_TYPE.ICON, Tables.Icons.Last().IconId, 1),
                new((byte)REWARD_TYPE.TITLE, Tables.Titles.Last().TitleId, 1)]);
        });
        Restart(after: TimeSpan.FromDays(1.1));
    }

    void Answer()
    {
        Tap("Tabs/Requests");
        Look("requests");
        Assert.Equal(3, FindAll("Row/New").Count());
        Tap("List/Row");
        Look("approval");
        Tap("Approve");
        Read("ルナさんとフレンドになりました");
        Tap("List/Row");
        Tap("Reject");
        UntilSays("この申請を断りますか");
        Tap("Yes");
        Read("申請を断りました");
        Tap("List/Row");
        Tap("Approve");
        Read("フレンドになりました");
        // Two of the three requests were approved, so Remove starts with two friends and ends with
        // one.
        UntilSays("届いている申請はありません");
    }

    void Remove()
    {
        Tap("Tabs/Friends");
        Look("friends");
        Hold("Row/Card");
        Until("SpiritImageDialog");
        CloseDialog();
        Tap("List/Row");
        Look("info");
        Tap("Remove");
        UntilSays("解消しますか");
        Look("remove");
        Tap("Yes");
        Read("フレンドを解消しました");
        Assert.Equal("1", Text("Count/Number"));
    }

    void Search()
    {
        Tap("Tabs/Find");
        Tap("Copy");
        Read("コピーしました");
        (string Code, string Answer)[] faults =
            [(" ", "入力してください"), ("ABCD2345", "あなたのユーザーコードです"), ("AB-1", "半角英数字で"), ("ZZZZZZZZ", "見つかりませんでした")];
        foreach (var (code, answer) in faults)
        {
            Enter(code);
            Read(answer);
        }
        Enter("YOAKE011");
        Tap("Yes");
        // This player exists, so the refusal comes only after Yes, when the request is sent.
        Read("相手のフレンド枠がいっぱい");
        Look("search");
        // Small letters must find the player too.
        Enter("yoake012");
        Look("found");
        Tap("Yes");
        Read("申請を送りました");
        Enter("YOAKE004");
        Tap("Yes");
        Read("申請を送りました");
    }

    void NextDay()
    {
        // Read before the first notice is passed, so the 500 must be credited while the notices go
        // by.
        var money = Stored.Profile.money;
        foreach (var notice in new[] { "称号", "アイコン", "遠征ボーナス", "鐘楼の掃除" })
        {
            // GoOn runs while waiting, so the array has to follow the order in which the notices
            // appear.
            UntilSays(notice, 90, GoOn);
            Look(notice);
        }
        Assert.Equal(money + 500, Stored.Profile.money);
        EnterHome();
        EnterMenu();
        EnterFriends();
        Look("next day");
        Assert.Equal("2", Text("Count/Number"));
        // One request still waits for an answer.
        Tap("Tabs/Find");
        Enter("YOAKE005");
        Tap("Yes");
        UntilSays("返事を待つ申請も");
        Look("no room");
        CloseDialog();
        Back();
        Until(() => CanTap("Entries/Friend"));
    }

    void EnterMenu()
    {
        Tap("Menu");
        UntilScreen(SceneName.Menu);
        Until(() => CanTap("Entries/Friend"));
    }

    void EnterFriends()
    {
        Tap("Entries/Friend");
        Until(() => CanTap("Tabs/Requests"));
    }

    void Enter(string code)
    {
        // Emptied first, so that the typed code doesn't join the one from the previous search.
        Find<TextField>().Value = "";
        Tap("Field");
        Type(code);
        Tap("Go");
    }

    void Read(string message)
    {
        UntilSays(message);
        CloseDialog();
        Settle();
    }
}
