/*
 * Plays and stops music, sounds and voices, and hands the screen to a film, a card or an
 * explanation. The sound commands pass their cue to MwSoundManager and don't wait for it to end.
 * The others take a callback from Interlude and give it to whatever fills the screen, which calls
 * it when done.
 */
using static Velda.Field;

namespace Adv;

// Sounds, and what takes the screen from the story for a while.

[Fields(Music)]
public sealed class PlayBGMCommand(CommandArugments args) : InstantCommand(args)
{
    const int FadeOutMilliseconds = 3000;

    protected override void Act()
    {
        // Local keys are tried first, so a name found in both enums plays the local music. Case
        // doesn't matter. A name in neither starts nothing, yet the fade times below are still
        // set.
        if (Enum.TryParse(Text(1), ignoreCase: true, out LocalSoundDataKey local)) local.PlayBgmForce(isForce: true);
        else if (Enum.TryParse(Text(1), ignoreCase: true, out SoundDataKey key)) key.PlayBgmForce(isForce: true);
        MwSoundManager.SetBgmFadeInTime(0);
        MwSoundManager.SetBgmFadeOutTime(FadeOutMilliseconds);
    }
}

/// <summary>At once, without a fade.</summary>
public sealed class StopBGMCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => MwSoundManager.StopBGM();
}

[Fields(CueName)]
public sealed class PlaySECommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => MwSoundManager.PlaySound(Text(1));
}

[Fields(CueName)]
public sealed class StopSECommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => MwSoundManager.StopSe(Text(1));
}

[Fields(CueName)]
public sealed class PlayVoiceCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => MwSoundManager.PlayVoice(Text(1), isOverride: true);
}

[Fields(CueName)]
public sealed class StopVoiceCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => MwSoundManager.StopVoice(Text(1));
}

[Fields(Film)]
public sealed class PlayMovieCommand(CommandArugments args) : AdvCommand(args)
{
    /// <summary>
    /// Each step starts when the one before calls its ended: the screen fades out, the film plays,
    /// the screen fades in. The interlude's callback comes after the last step, so the story goes
    /// on with the picture back.
    /// </summary>
    protected override void Play() => new SingleTask
    {
        static ended => FadeManager.FadeOutForce(ended),
        ended => MovieUIRoot.Play(MovieUIRoot.FileNameWithPath(Text(1)), ended),
        static ended => FadeManager.FadeInForce(ended),
    }.Play(Interlude());
}

/// <summary>Presents a spirit card; without an id, the one that the tutorial gives.</summary>
[Fields(Optional | Card)]
public sealed class SetAcquireCardCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        // A missing field becomes 0, which selects the tutorial's card. uint.Parse throws on text
        // that isn't a whole number, so the field must hold digits or be left out.
        var id = uint.Parse(Text(1, "0"));
        // Interlude is called inside the branches, so an id without a row doesn't begin one.
        if (id == 0) AcquireCardUI.SetTutorialUI(Interlude());
        else if (Has(CardMstTable.FindRow(id), 1, out var card)) AcquireCardUI.SetUI(card, Interlude());
    }
}

/// <summary>Shows the pictures of an explanation.</summary>
[Fields(Guide)]
public sealed class SetNavigationCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        // The interlude begins before the view is created, and the picture is set once the view
        // exists.
        var (key, ended) = (Args.ToEnum<NaviTextureKey>(1), Interlude());
        NavigationUI.CreateInstance(() => NavigationUI.SetDispTexture(key, ended));
    }
}
