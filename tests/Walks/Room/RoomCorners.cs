/*
 * Covers edge cases of the slayer's room, and the check scene that shows its dialogs without a
 * game. RoomCorners first scrolls a full gift tray, then leaves by the footer and enters again for
 * a touch game that cures the slayer. Prepare sets up the illness, the nearly full affection and
 * the time of the last game, on which the later dialogs depend.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>Full boxes, and a cure at the highest rank by a game that ends while the player is asked whether to retire.</summary>
sealed class RoomCorners : RoomWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        // Play enters Corvin's room, so the first character has to be Corvin.
        var corvin = player.Characters[0];
        (corvin.chara_condition, corvin.last_condition_time) = (2, (uint)WalkClock.Beginning.ToUnixTimeSeconds());
        (corvin.love_exp, corvin.slayer_rank) = (1_557_995, 99);
        (player.Episodes[10201121], player.Episodes[10201221]) = (true, true);
        // With a game played just now, the next one isn't free, and the dialog for orbs and
        // tickets must appear.
        player.Profile.last_skinship_time = corvin.last_condition_time;
    }

    protected override void Play()
    {
        OpenSelection();
        Until("SlayerSelect/Logo");
        Look("everybody");
        EnterRoom(Corvin);
        Tap("Menu/Present/Button");
        UntilFree("Tray/Sort");
        // The finger moves 400 sideways but only 16 up. That must scroll the tray and not offer a
        // gift, so no number is asked for.
        Drag(new Vector2(200f, -316f), new Vector2(-200f, -300f));
        Wait(1f);
        Assert.False(Shows("NumberDialog"));
        Look("scrolled");
        Tap("Footer/Slayer");
        UntilFree("SlayerSelect/Foot/Decide");
        EnterRoom(Corvin);
        CureWithTheLastTouch();
    }

    void CureWithTheLastTouch()
    {
        Tap("Menu/Touch/Button");
        UntilSays("招待状");
        Tap("OrbAndTicketUseConfirmDialog/Yes");
        Tap("Start");
        Wait(2f);
        // Eleven touches beside the slayer and the pat make twelve, the number that ends a game in
        // RoomTouch too. Retire is tapped straight after, so the question is open when the game
        // ends.
        for (var i = 0; i < 11; i++) TapAt(-270f, 300f);
        Pat("HEAD");
        Tap("Retire");
        UntilSays("ここで終わりに");
        Tap("RewardDialog/Ok");
        UntilSays("もう平気だ");
        Tap("Next");
        UntilFree("LoveDialog/Ok");
        Look("cured");
        Tap("LoveDialog/Ok");
        UntilSays("親密度は最大");
        CloseDialog();
        UntilScreen(SceneName.SlayerRoom);
        UntilMenu();
        Assert.False(Shows("Menu/BadCondition"));
        Look("well", 1.5f);
    }
}

/// <summary>The check scene of the room.</summary>
sealed class RoomPieces : Walk
{
    protected override string FirstScene => "Checks/Room";

    protected override void Play()
    {
        UntilSays("好きなもの");
        Look("pieces", 1.5f);
        TapText("親密度 満タン");
        LookAtMotion("full", 2f, 6);
        Tap("LoveDialog/Ok");
        UntilSays("親密度は最大");
        CloseDialog();
        TapText("使用の確認");
        UntilSays("5個");
        Look("use");
    }
}
