/*
 * Types spoken and narrated texts, and colours, shakes, shows and hides the window around them.
 * TalkCommand and NarrationCommand pass their fields to Say of the base class, which does the
 * typing and ends the command; talk adds moving lips. The other commands call Window or Stage
 * themselves. What must be undone hangs on mOnDispose.
 */
using static Velda.Field;

namespace Adv;

// What is said, and the window in which it stands.

/// <summary>Name, kind of name plate, text; who speaks when that isn't the name, 0 for still lips, the voice.</summary>
[Fields(Words, Words, Rows, Optional | Speaker, Optional | Numeric, Optional | CueName)]
public sealed class TalkCommand(CommandArugments args) : TalkCommandBase(args)
{
    /// <summary>A text of nothing but these moves no lips.</summary>
    const string m_IgnoreText = "、。・:;()[]+-ー～?!？！.,";

    protected override void Play()
    {
        var isPlayer = VeldaUtils.IsPlayerName(Text(1));
        // Say runs first, for the player's texts too, but these get no voice and stop here,
        // without lips. The raw field is tested above because the replaced name would no longer
        // show whose it is.
        if (!Say(VeldaUtils.ReplacePlayerName(Text(1)), Args.ToStr(2), Text(3), isPlayer ? "" : Text(6)) || isPlayer) return;
        var speaker = Text(4, Text(1));
        if (speaker == Characters.GetMainCharacter()) Characters.FrontShowCharacter(speaker);
        if (Number(5, 1f) != 0f && Characters.GetPuppet2DModel(speaker) is { } model) MoveLips(model);
    }

    void MoveLips(Puppet2DModel model)
    {
        var (lips, text, voice) = (model.Controller, VeldaUtils.ReplacePlayerName(Text(3)), Text(6));
        lips.SetIsUpdateLipsync(true);
        // With a voice that has begun to sound, the lips follow it; otherwise they follow the
        // number of letters. "Hi!" gives 3, while "?!" gives 0.
        if (IsVoice && MwSoundManager.GetTime(MwSoundManager.SOUND_TYPE.VOICE, voice) > 0f) lips.StartLipSyncVoice(voice);
        else lips.StartLipSync(text.All(m_IgnoreText.Contains) ? 0 : text.Length);
        // Added to what Say has already hung there, the release of the tap handler. The model may
        // be gone by then, hence the check.
        mOnDispose += () =>
        {
            if (model != null) lips.CancelLipSync();
        };
    }
}

[Fields(Rows, Optional | CueName)]
public sealed class NarrationCommand(CommandArugments args) : TalkCommandBase(args)
{
    /// <summary>
    /// An empty name keeps the name window hidden, and null leaves the plates as they are.
    /// </summary>
    protected override void Play() => Say("", null, Text(1), Text(2));
}

[Fields(Colour)]
public sealed class ChangeTextColorCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act()
    {
        if (HasColour(1, out var colour)) Window.SetTextColor(colour);
    }
}

/// <summary>Strength to the side, strength upwards, seconds. A touch ends it.</summary>
[Fields(Numeric, Numeric, Numeric)]
public sealed class MessageVibrationCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        var way = new Vector3(Number(1), Number(2), 0f) * Stage.MessageWindowInfo.MovingDistance;
        Shake(Number(3), Stage.MessageWindowInfo.RoundTripTime, swing => Window.SetLocalPositionOfMessageWindow(way * swing));
        // The |= keeps an end that has already come, whatever the touch says.
        mOnUpdate += () => IsEnd |= Input.HasNewTouch;
    }
}

public sealed class ShowWindowCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => Window.SetWindow(true);
}

public sealed class HideWindowCommand(CommandArugments args) : InstantCommand(args)
{
    /// <summary>
    /// SetWindow also empties text and name, so the window comes back blank.
    /// </summary>
    protected override void Act() => Window.SetWindow(false);
}

/// <summary>The card that names a place, after seconds.</summary>
[Fields(Optional | Country, Optional | Numeric)]
public sealed class ShowTitleCommand(CommandArugments args) : AdvCommand(args)
{
    const float UsualDelay = 0.01f, AlmostOver = 0.9f;

    protected override void Play()
    {
        if (!Has(AdvCountryNameMstTable.FindRow((uint)Number(1, 1f)), 1, out var row)) return;
        // Hung up before the delay starts, so the card goes whenever the command is disposed of.
        mOnDispose += Stage.HideTitle;
        ConstructTimer(Number(2, UsualDelay), () => EndWith(Stage.ShowTitle(row), AlmostOver));
    }
}
