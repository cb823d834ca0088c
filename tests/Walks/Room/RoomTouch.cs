/*
 * Plays three touch games in a row and compares orbs, affection and counts in the store after
 * each. The first is free and played to its reward, the second costs orbs and is given up, and the
 * third is free again after four hours and has its result refused once. Start and UntilRoom lead
 * in and out of a game, while PlayThrough holds the full course of one. Each check builds on the
 * games before it.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>A free touch game to the end of its fever, one that is paid for and given up, and one whose result is refused.</summary>
sealed class RoomTouch : RoomWalk
{
    /// <summary>
    /// Read from the store at each use, so Play keeps the first value in a local to compare with.
    /// </summary>
    uint Orbs => Stored.Profile.billing_data.free_billing_point;

    double Gauge => Find("Controls/Gauge").GetComponent<UIGauge>()!.Value;

    protected override void Play()
    {
        var orbs = Orbs;
        OpenSelection();
        EnterRoom(Isaura);
        Tap("Favorite");
        Wait(0.5f);
        CloseDialog();
        Start("はい");
        Assert.Equal((orbs, 1u), (Orbs, StoredSlayer(Isaura).favorite_flag));
        PlayThrough();

        UntilRoom();
        Look("countdown");
        // Just under four hours must remain, such as 3時間59分.
        Assert.Matches("3時間5", Text("Menu/Touch/Time"));
        Start(null);
        Assert.Equal(orbs - 5, Orbs);
        Pat("HEAD");
        Tap("Retire");
        TapText("はい");
        UntilRoom();
        // Both values are still those of the first game: giving up earns nothing and isn't
        // counted.
        Assert.Equal((300u, 1u), (StoredSlayer(Isaura).love_exp, StoredSlayer(Isaura).touch_skinship_count));

        // The offer goes when the game becomes free.
        Tap("Menu/Touch/Button");
        Look("offer");
        Pass(TimeSpan.FromHours(4));
        UntilMenu();
        Start("はい");
        Assert.Equal(orbs - 5, Orbs);

        // Touches beside the slayer are used up too.
        RefuseNext(FUNCTIONS.UPDATE_TOUCH_SKINSHIP);
        // The refusal is set before these, since the twelfth touch ends the game and sends the
        // result. Only one call is refused, so the retry gets through and the room is closed in
        // the store.
        for (var i = 0; i < 12; i++) TapAt(-270f, 300f);
        TapText(LocalTextKey.Retry.ToText());
        Until(() => Stored.Room == 0);
    }

    /// <summary>
    /// Null takes the way that costs orbs, through the confirm dialog; a text is the answer tapped
    /// in the question before a free game.
    /// </summary>
    void Start(string? answer)
    {
        Tap("Menu/Touch/Button");
        if (answer is null) Tap("OrbAndTicketUseConfirmDialog/Yes");
        else TapText(answer);
        UntilScreen(SceneName.TouchSkinship);
        if (answer is null) Look("start");
        Tap("Start");
        Wait(2f);
    }

    void UntilRoom()
    {
        UntilScreen(SceneName.SlayerRoom);
        UntilMenu();
    }

    void PlayThrough()
    {
        Pat("HEAD");
        LookAtMotion("hearts", 2.4f);
        Pat("HEAD");
        Look("pleased", 0.4f);
        Wait(2f);
        Assert.Equal(0.36, Gauge, 3);
        Pat("HEAD");
        UntilSays("同じ詩ばかり");
        Look("repeat", 0.3f);
        // The third pat on the same place costs 0.05 instead of adding, from 0.36 to 0.31.
        Assert.Equal(0.31, Gauge, 3);
        Wait(1f);

        // Another place than the head, which she has just called a repetition.
        Please("ARM_L", () => Shows("Grounds/Approach"));
        Look("approach", 2f);
        Please("HEAD", () => Shows("Grounds/Fever"));
        Look("fever", 2f);
        Drag(new Vector2(-150f, 100f), new Vector2(150f, -100f), 1f, () => Look("stroke", 0f));
        Please("FACE", () => Shows("Clear"));
        Until("Treasure");
        LookAtMotion("treasure", 2f);
        UntilSays("銀の声水晶");
        Look("reward");
        Tap("RewardDialog/Ok");
        UntilFree("Next");
        Look("closing");
        Tap("Next");
        UntilFree("LoveDialog/Ok");
        Look("love");
        // The same 300 that Play later finds stored as her affection.
        Assert.Equal("+300", Text("LoveDialog/Gain"));
        Tap("LoveDialog/Ok");
    }
}
