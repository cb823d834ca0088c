/*
 * Follows the guided lesson from the choice of a slayer through a touch game and a first gift to
 * the summons. Listen taps the guide's words away until a condition holds, and Follow uses it to
 * wait for the one button that the guide lifts out, then presses it. The steps must keep the
 * guide's order, for other controls may be locked meanwhile.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>The guide leads from the first tap and stroke through a gift to the summons.</summary>
sealed class RoomTutorial : RoomWalk
{
    const uint Tea = 302003;

    protected override void Play()
    {
        // This changes only the store. The request after it lets the client learn the new step,
        // which the wait confirms before the selection opens.
        ChangeStored(static (player, _) => player.Profile.tutorial_id = (byte)TUTORIAL_ID.TOUCH_SKINSHIP);
        Protocol.ClientProtocol.send_update_tutorial((byte)TUTORIAL_ID.NONE, 0);
        Until(static () => MngTutorialData.TutorialId == TUTORIAL_ID.TOUCH_SKINSHIP);
        OpenSelection();
        Tap("Decide");
        Follow("Button", "to-the-game");
        UntilScreen(SceneName.TouchSkinship);
        Look("lesson");
        Listen(static () => CanTap("Start"));
        Tap("Start");

        Listen(static () => Shows("ef_tutorial_TouchSkinship_00"));
        Look("tap");
        // The guide asks for a tap here, so a stroke must leave its sign in place; the pat then
        // brings the sign for the stroke.
        Stroke("HEAD");
        Assert.True(Shows("ef_tutorial_TouchSkinship_00"));
        Pat("BODY");
        Until("ef_tutorial_TouchSkinship_01");
        Look("stroke");
        Stroke("HEAD");
        Listen(static () => Says("このハートが"));
        Look("gauge", 1f);
        Listen(static () => !NavigationUI.IsPlaying);
        Please("HEAD", static () => Shows("Grounds/Fever"));
        UntilSays("胸が、高鳴って");
        Look("fever", 1f);
        Listen(static () => CanTap("Dialog/Close"));
        Tap("Dialog/Close");
        Wait(1f);
        Please("FACE", static () => Shows("Clear"));
        Tap("RewardDialog/Ok");
        Tap("Next");
        Tap("LoveDialog/Ok");

        Listen(static () => IsAt(SceneName.SlayerRoom));
        Follow("Button", "to-the-gift");
        Listen(static () => Shows("ef_tutorial_SlayerRoom_Present_00"));
        // Cells that are faded out are passed over, and First throws if no visible cell holds the
        // tea.
        var gift = Find("Tray").GetComponentsInChildren<SlayerGiftItem>().First(cell => cell.Alpha > 0f && cell.Gift.ItemId == Tea).Node;
        // The finger's ring moves, so the walk waits up to 5 seconds for it to come within 20 of
        // the gift.
        Until(() => Vector2.Distance(PlaceOf("ef_tutorial_SlayerRoom_Present_00/Ring"), PlaceOf(gift)) < 20f, 5,
            what: "the finger to begin at the gift");
        LookAtMotion("gift", 2f, 8);
        Assert.False(CanTap("BackButton"));
        Offer(Tea);
        // The number is asked for only with some amounts: in RoomGifts it comes for the tea but
        // not for a single key.
        if (Shows("NumberDialog")) Tap("NumberDialog/Yes");
        Tap("LoveDialog/Ok");
        Follow("Summons", "to-the-summons");
        UntilScreen(SceneName.Gacha);
        // The lesson must move on to the summons and leave no time of a last game, from which a
        // countdown would run.
        Assert.Equal(((byte)TUTORIAL_ID.GACHA, 0u), (Stored.Profile.tutorial_id, Stored.Profile.last_skinship_time));
    }

    /// <summary>Taps the guide's words away.</summary>
    void Listen(Func<bool> isOver)
    {
        // The condition is asked before each tap, so nothing is tapped if it holds already. With
        // 0.6 seconds a turn, 200 taps give the guide about two minutes before the walk fails and
        // tells what is on screen.
        for (var taps = 0; !isOver(); taps++)
        {
            Assert.True(taps < 200, Surroundings());
            if (CanTap("Dialog/Close")) Tap("Dialog/Close");
            else TapAt(270f, 250f);
            Wait(0.6f);
        }
    }

    /// <summary>Listens until the guide lifts a button out of the dimmed screen, and presses it.</summary>
    void Follow(string button, string picture)
    {
        // The path names the button under the lifted copy, not the one in its usual place, so the
        // wait can't end before the guide has lifted it.
        Listen(() => CanTap($"Lift(Clone)/{button}"));
        Look(picture);
        Tap($"Lift(Clone)/{button}");
    }
}
