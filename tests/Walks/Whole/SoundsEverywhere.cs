using static Velda.MwSoundManager;

namespace Velda.Walks;

/// <summary>Goes through the screens with open ears: each has music, the way there sounds, and none of its buttons is mute.</summary>
sealed class SoundsEverywhere : Walk
{
    /// <summary>The taps that lead from home to a screen.</summary>
    static readonly string[][] s_ways =
    [
        ["Footer/Formation", "Spirits"], ["Footer/Formation", "Support"], ["Footer/Slayer", "Foot/Decide"],
        ["Footer/Slayer", "Foot/Status"], ["Footer/Summons"], ["Footer/Studio"], ["Footer/Episode"], ["Ways/Race"], ["Upper/Expedition"],
        ["Upper/Present"], ["Upper/Mission"], ["Upper/Item"], ["Upper/Menu", "Entries/Profile"], ["Upper/Menu", "Entries/Friend"],
        ["Upper/Menu", "Entries/Collection"], ["Upper/Menu", "Entries/Shop"], ["Upper/Menu", "Entries/Option"],
    ];

    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        foreach (var way in s_ways)
        {
            Listen("home");
            foreach (var button in way)
            {
                TapAudibly(button);
                Listen(button);
            }
            Until(() => CanTap("Footer/Home"), meanwhile: CloseDialog);
            Tap("Footer/Home");
            EnterHome();
        }
    }

    void TapAudibly(string button)
    {
        Until(() => CanTap(button) && !IsPlaying(SOUND_TYPE.SE), what: $"silence before {button}");
        Tap(button);
        Assert.True(IsPlaying(SOUND_TYPE.SE), $"{button} made no sound");
        Settle();
    }

    void Listen(string place)
    {
        // Longer than the last screen's music takes to fade.
        Wait(1.5f);
        Assert.True(IsPlaying(SOUND_TYPE.BGM), $"There is no music at {place}");
        var mute = Touchable().Select(found => found.Node.GetComponent<UIButtonEvent>()).OfType<UIButtonEvent>().Where(IsMute);
        Assert.Empty(mute.Select(button => $"{button.Name} at {place}"));
        Look(Path.GetFileName(place), after: 0);
    }

    /// <summary>What doesn't swell under the finger is no button to the player, but a ground that takes taps.</summary>
    static bool IsMute(UIButtonEvent button) => button.mCanScaleAnimation
        && (!button.mCanPlaySE || button is { mLocalSoundKey: LocalSoundDataKey.NONE, mSoundKey: SoundDataKey.NONE });
}
