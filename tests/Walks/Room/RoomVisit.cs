/*
 * Leads one player through the slayer room in a single run. Prepare sets up an injured slayer, two
 * quartz and a stale album page; Play then taps from screen to screen and holds what it sees
 * against the stored player. HearVoices, LeafThroughAlbum, ReadTitles and MakeFavourite each start
 * from the room's menu. The first three return to it, but MakeFavourite ends at the selection,
 * where the status button that Play taps next is found, so it has to come last.
 */
namespace Velda.Walks;

/// <summary>From the choice of a slayer through every screen of the room but the gifts.</summary>
sealed class RoomVisit : RoomWalk
{
    const uint Hurt = 10000003, WhiteQuartz = 203001;

    protected override void Prepare(Player player, Holdings holdings)
    {
        // The injury is dated to the beginning of the walk's clock, so the three hours that Play
        // lets pass later are enough to bring the condition back to 0.
        var hurt = holdings.AddCharacter(Hurt);
        (hurt.chara_condition, hurt.last_condition_time) = (2, (uint)WalkClock.Beginning.ToUnixTimeSeconds());
        player.Characters[1].title_id = 3;
        player.NewIcons.Clear();
        holdings.Give(REWARD_TYPE.CARD, 10202011, 1);
        // Two pieces pay for 夜のあいさつ and leave one, but they don't reach for ないしょの話, whose Yes
        // can't be tapped.
        holdings.Give(REWARD_TYPE.MATERIAL, WhiteQuartz, 2);
        // An earlier version has left a page that no album shows any more.
        player.Details[1].card_album_data = [.. player.Details[1].card_album_data, new CardAlbumData(19901011, 0)];
    }

    protected override void Play()
    {
        OpenSelection();
        Look("choice");
        EnterRoom(Hurt);
        Look("hurt", 1.5f);
        Tap("Footer/Slayer");
        UntilFree("SlayerSelect/Foot/Decide");
        EnterRoom(Isaura);
        Look("menu", 1.5f);
        // Kept before the tap on the window, so that the comparison below proves that the talk has
        // moved on to another line.
        var line = Text("Menu/Talk/Text");
        Wait(2f);
        Tap("Menu/Talk/Window");
        Wait(2f);
        Assert.NotEqual(line, Text("Menu/Talk/Text"));

        HearVoices();
        LeafThroughAlbum();
        ReadTitles();
        MakeFavourite();

        Tap("SlayerSelect/Foot/Status");
        UntilScreen(SceneName.CharaDetailScene);
        Tap("BackButton");
        UntilScreen(SceneName.SlayerRoom);
        UntilFree("SlayerSelect/Foot/Decide");
        Assert.Equal(Isaura, Find<SlayerSelectMain>().SelectedCharaId);

        // An injury passes by itself.
        Pass(TimeSpan.FromHours(3));
        EnterRoom(Hurt);
        Assert.False(Shows("Menu/BadCondition"));
        Assert.Equal(0u, StoredSlayer(Hurt).chara_condition);
        Back();
        UntilFree("SlayerSelect/Foot/Decide");
        Back();
        UntilScreen(SceneName.Home);
    }

    void HearVoices()
    {
        Assert.True(Shows("Menu/Voice/New"));
        Tap("Menu/Voice/Button");

        // The third call at the start is the rare one.
        foreach (var call in (string[])["参りましょう", "薔薇の誓いにかけて", "参りましょう"])
        {
            TapText("レース開始ボイス");
            UntilSays(call, 3);
        }
        Look("voices", 0.1f);
        Drag("Voices/List", 0f, 280f);
        Wait(1f);
        TapText("ないしょの話");
        Look("too-dear");
        Assert.False(CanTap("UnlockDialog/Yes"));
        Tap("UnlockDialog/First/Icon");
        Look("quartz");
        CloseDialog();
        Tap("UnlockDialog/No");

        // The refused try must leave both keys hanging. The same voice is then opened in earnest,
        // and 2 - 1 = 1 quartz shows that only the second try was paid for.
        RefuseNext(FUNCTIONS.UPDATE_VOICE_OPEN);
        TapText("夜のあいさつ");
        Tap("UnlockDialog/Yes");
        Wait(1f);
        CloseDialog();
        Assert.Equal(2, FindAll("Voices/Key").Count());

        TapText("夜のあいさつ");
        Tap("UnlockDialog/Yes");
        LookAtMotion("unlock", 1.6f, 8);
        UntilSays("今宵の月は");
        Assert.Equal(1u, Stored.Quartz.Single().amount);
        Assert.False(Shows("Voices/Key"));
        BackToMenu();
        Assert.False(Shows("Menu/Voice/New"));
    }

    void LeafThroughAlbum()
    {
        Assert.True(Shows("Menu/Album/New"));
        Tap("Menu/Album/Button");
        UntilFree("Album/0001");
        Look("album");
        Assert.Equal(2, FindAll("Album/List/New").Count());
        // Opening one of the two new pages takes away its mark only, so one is left in the list.
        // The menu's own mark has to go all the same once the album has been left.
        Tap("Album/0001");
        Look("card", 1f);
        CloseDialog();
        Assert.Single(FindAll("Album/List/New"));
        BackToMenu();
        Assert.False(Shows("Menu/Album/New"));
    }

    void ReadTitles()
    {
        Tap("Menu/Trial/Button");
        UntilFree("BackButton");
        Look("challenges", 1f);
        Tap(Find<SlayerRoomChallengeUI>().Transform.Find("Head/Title")!.Node);
        UntilSays("現在");
        Look("titles");
        CloseDialog();
        BackToMenu();
    }

    void MakeFavourite()
    {
        Tap("Favorite");
        UntilSays("お気に入りにしました");
        CloseDialog();
        Look("favourite");
        Tap("BackButton");
        UntilFree("SlayerSelect/Foot/Decide");
        // The icon is found by its Index, not by its place among the components, so the check is
        // that the favourite now stands first in the selection.
        Assert.Equal(Isaura, Find("SlayerSelect").GetComponentsInChildren<SlayerSelectCharaIcon>().First(icon => icon.Index == 0).CharaId);
    }
}
