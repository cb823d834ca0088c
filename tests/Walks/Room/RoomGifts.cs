/*
 * Gives gifts to one slayer over two visits and checks what the tray, the affection and the
 * profile make of them. On the first visit Play hands over to GiveAndRestart, which sorts, gives,
 * reads the profile and restarts the program. The second visit finds only the poems among the
 * goods, checks that the order was kept, and gives them away to see the empty tray. The gifts
 * build on each other, so moving one changes the amounts and dialogs expected later.
 */
namespace Velda.Walks;

/// <summary>Gifts are sorted, given and refused, and open the profile.</summary>
sealed class RoomGifts : RoomWalk
{
    const uint Poems = 301003, Key = 301006, Rosewater = 301007, Obsidian = 301011, Tea = 302003;
    const uint OtherBirthday = 303001, OwnBirthday = 303002, Pastime = 206;

    protected override void Prepare(Player player, Holdings holdings)
    {
        // Tea is missing here although it is offered below: the player must hold it already, and
        // two must be left after the first giving.
        uint[] food = [302001, 302002, 302004, 302005, 302006, 302007];
        foreach (var gift in food.Concat([Poems, Key, Rosewater, Obsidian, OwnBirthday, OtherBirthday]))
            holdings.Give(REWARD_TYPE.GIFT, gift, 1);
        // One gift more, and she tells her pastime.
        var profile = player.Details.First(details => details.chara_id == Isaura).chara_profile_data;
        profile.First(entry => entry.profile_id == Pastime).now_count = 2;
    }

    protected override void Play()
    {
        OpenSelection();
        EnterRoom(Isaura);
        OpenGifts();
        if (Visit == 0) GiveAndRestart();
        else Assert.Equal([Poems], Listed);

        // The order outlives the program, and nothing is new any more.
        Tap("Tray/Food");
        Wait(0.5f);
        // The order was chosen among the goods on the first visit, and must hold for the food as
        // well.
        Assert.Equal([302002u, 302006u], Listed.Take(2));
        Assert.False(Shows("Tray/New"));
        Tap("Tray/Goods");
        Wait(0.5f);
        Offer(Poems);
        Tap("LoveDialog/Ok");
        UntilFree("BackButton");
        UntilSays("贈れる品がありません");
        Look("empty");
    }

    void GiveAndRestart()
    {
        Look("gifts");
        // Six goods were granted and five are listed: the gift for somebody else's birthday must
        // not be offered to her.
        Assert.Equal([Poems, Key, Rosewater, Obsidian, OwnBirthday], Listed);
        Assert.True(Shows("Tray/New"));
        Tap("Tray/List/View/Columns/0000");
        UntilSays("余白に");
        Look("detail");
        Back();

        Tap("Tray/Sort");
        Tap("SortDialog/Balance");
        Look("sort");
        Tap("SortDialog/Yes");
        Wait(0.5f);
        // Only the key was tapped, no direction; the expected list runs from Rosewater down to
        // Obsidian, as the descending one in RoomSorting does.
        Assert.Equal([Rosewater, Poems, OwnBirthday, Key, Obsidian], Listed);

        // The refusal must be set before the offer. The key has to stay in the tray after it, and
        // the same offer then succeeds.
        RefuseNext(FUNCTIONS.UPDATE_GIFT_CHARA);
        Offer(Key);
        Wait(1f);
        CloseDialog();
        UntilFree("Tray/Sort");
        Assert.Contains(Key, Listed);

        Offer(Key, () => Look("dragged", 0f));
        LookAtMotion("scales-and-dislike", 4.4f);
        UntilFree("Tray/Sort");
        // A disliked gift moves the scale but brings no affection, so no LoveDialog is closed
        // here, unlike after the next gift.
        Assert.Equal(((byte)MIND_SCALE_TYPE.SHADOW, 0u), (StoredSlayer(Isaura).mind_scale_type, StoredSlayer(Isaura).love_exp));
        Offer(Obsidian);
        Tap("LoveDialog/Ok");

        Tap("Tray/Food");
        Wait(0.5f);
        Offer(Tea);
        Tap("NumberDialog/Yes");
        Tap("LoveDialog/Ok");
        UntilSays("プロフィールに「好きなもの」");
        Look("opened");
        CloseDialog();
        UntilFree("Tray/Sort");
        UntilSays("×2");
        Offer(Tea);
        // More raises the number before it is confirmed, so the gain below is for more than a
        // single cup.
        Tap("NumberDialog/More");
        Look("number");
        Tap("NumberDialog/Yes");
        UntilSays("よい香り");
        LookAtMotion("delight", 3f);
        UntilFree("LoveDialog/Ok");
        Look("love");
        Assert.Equal("+320", Text("LoveDialog/Gain"));
        Tap("LoveDialog/Ok");
        UntilFree("Tray/Sort");

        Tap("Tray/Goods");
        Wait(0.5f);
        // The count was prepared at 2, and this gift is the one that must open the pastime.
        Offer(Rosewater);
        Tap("LoveDialog/Ok");
        UntilSays("プロフィールに「趣味」");
        CloseDialog();
        UntilFree("Tray/Sort");
        Offer(OwnBirthday);
        UntilSays("私の誕生日を");
        Tap("LoveDialog/Ok");
        UntilSays("特別なエピソード");
        CloseDialog();
        BackToMenu();
        ReadProfile();
        Restart();
    }

    /// <summary>
    /// Starts and ends at the room's menu. Entries 5 and 7 are new through the tea and the
    /// rosewater, and 6 is still closed and shows its condition. The mark on the menu must be gone
    /// after reading.
    /// </summary>
    void ReadProfile()
    {
        Assert.True(Shows("Menu/Profile/New"));
        Tap("Menu/Profile/Button");
        UntilFree("Sheet/6");
        Assert.True(Says("紅茶と詩集") && Shows("Sheet/5/New") && Says("押し花づくり") && Shows("Sheet/7/New"));
        Look("profile");
        Tap("Sheet/6");
        UntilSays("(4/5)");
        Look("condition");
        Back();
        Tap("Sheet/Introduce");
        Look("introduction");
        Back();
        BackToMenu();
        Assert.False(Shows("Menu/Profile/New"));
    }
}
