/*
 * Carries out the lines that show, hide, move, fade and animate the characters of a story.
 * CharacterCommand first has the character loaded and then calls the subclass's Play with it;
 * ModelCommand narrows this to the controller of a model. Fields count from 1, in the order of the
 * Fields attribute. A line ends by End, by a failed lookup or with its last step; a callback
 * handed to Move or Over has to call End itself.
 */
using static Velda.Field;

namespace Adv;

/// <summary>A line about the character in its first field. It begins when that one is loaded.</summary>
public abstract class CharacterCommand(CommandArugments args) : AdvCommand(args)
{
    /// <summary>A script's motion replaces whatever plays.</summary>
    protected const int MotionPriority = 3;

    /// <summary>For the milliseconds of a fade: those that the motion or the face has itself.</summary>
    protected const int OwnFade = -1;

    protected abstract void Play(AdvCharacter character);

    /// <summary>
    /// Load answers at once for a character that is there, later for one still on its way, and with
    /// null for a name that the tables don't know, which Has logs. When the characters are released
    /// in the meantime, the answer never comes, and Play isn't called.
    /// </summary>
    protected sealed override void Play() => Characters.Load(Text(1), loaded => Then(() =>
    {
        if (Has(loaded, 1, out var character)) Play(character);
    })());

    protected void Move(AdvCharacter character, int placeField, float seconds, Action? then = null)
    {
        // The start is read once, since each step overwrites Position. Setting it also sorts the
        // character anew: on the way from x -0.5 to 0.5, share 0.5 gives x 0 and order 42, share
        // 0.7 gives 0.2 and order 43, unless the character is in front. With an unknown place
        // neither the move nor the callback runs.
        var from = character.Position;
        if (HasPlace(placeField, out var to)) Over(seconds, share => character.Position = Vector3.Lerp(from, to, share), then);
    }
}

/// <summary>Ends at once, and means nothing to a picture.</summary>
public abstract class ModelCommand(CommandArugments args) : CharacterCommand(args)
{
    protected abstract void Act(IPuppet2DController model);

    protected sealed override void Play(AdvCharacter character)
    {
        // A picture has no controller, so Act is passed over, but the line must still end.
        if (character.Model is { } model) Act(model.Controller);
        End();
    }
}

[Fields(Character, Position)]
public sealed class ShowCharacterCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character)
    {
        // Looked up before anything changes, so an unknown place leaves the character as it was.
        if (!HasPlace(2, out var place)) return;
        // Hiding and fading out leave the alpha at 0, and Show doesn't touch it: without this the
        // character would stand there unseen.
        character.Alpha = 1f;
        Characters.Show(character, place);
        End();
    }
}

[Fields(Character)]
public sealed class HideCharacterCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character)
    {
        // The node stays active and keeps its place. An alpha of 0 is enough for IsSeen to be
        // false, which lets a model be chosen to make room for another.
        character.Alpha = 0f;
        End();
    }
}

[Fields(Character, Position, Optional | Numeric)]
public sealed class FadeInCharacterCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character)
    {
        if (!HasPlace(2, out var place)) return;
        Characters.Show(character, place);
        Over(Number(3, Characters.TimeInfo.Fade), share => character.Alpha = share);
    }
}

[Fields(Character, Optional | Numeric)]
public sealed class FadeOutCharacterCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character) =>
        Over(Number(2, Characters.TimeInfo.Fade), share => character.Alpha = 1f - share, () =>
        {
            // Only when the fade is over, so that the change from a gesture to the idle motion
            // isn't seen.
            character.Model?.Controller.StartMotion(Puppet2DConst.Motion_Idle, 0, MotionPriority, OwnFade, OwnFade);
            End();
        });
}

/// <summary>From one place to another. Who has faded out stays unseen.</summary>
[Fields(Character, Position, Position, Optional | Numeric)]
public sealed class SlideInCharacterCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character)
    {
        if (!HasPlace(2, out var from)) return;
        // Comes before Move, which takes the present position as its start. If the second place is
        // unknown, the character stays at the first.
        Characters.Show(character, from);
        Move(character, 3, Number(4, Characters.TimeInfo.Slide));
    }
}

[Fields(Character, Position, Optional | Numeric)]
public sealed class SlideOutCharacterCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character) => Move(character, 2, Number(3, Characters.TimeInfo.Slide), () =>
    {
        // The alpha is left alone, so a later slide shows the character again, which it would not
        // do after a fade out.
        character.Node.SetActive(false);
        End();
    });
}

[Fields(Character, Position, Optional | Numeric)]
public sealed class ChangePositionCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character) => Move(character, 2, Number(3, Characters.TimeInfo.Moving));
}

/// <summary>Strength to the side, strength upwards, seconds.</summary>
[Fields(Character, Numeric, Numeric, Numeric)]
public sealed class CharacterVibrationCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character)
    {
        // Each swing is measured from this one origin; added to the current position, the swings
        // would pile up and carry the character away.
        var (origin, info) = (character.Position, Characters.VibrationInfo);
        var way = new Vector3(Number(2), Number(3), 0f) * info.MovingDistance;
        Shake(Number(4), info.RoundTripTime, swing => character.Position = origin + way * swing);
    }
}

/// <summary>The numbers are the milliseconds in which it fades in and out.</summary>
[Fields(Character, Gesture, Optional | Numeric, Optional | Numeric)]
public sealed class PlayMotionCommand(CommandArugments args) : ModelCommand(args)
{
    /// <summary>
    /// The casts cut off fractions: 250.7 becomes 250 milliseconds.
    /// </summary>
    protected override void Act(IPuppet2DController model) =>
        model.StartMotion(Text(2), 0, MotionPriority, (int)Number(3, OwnFade), (int)Number(4, OwnFade));
}

[Fields(Character)]
public sealed class StopMotionCommand(CommandArugments args) : ModelCommand(args)
{
    protected override void Act(IPuppet2DController model) => model.StopMotion();
}

[Fields(Character, Breath)]
public sealed class SetBreathTypeCommand(CommandArugments args) : ModelCommand(args)
{
    protected override void Act(IPuppet2DController model) => model.SetBreathingType(Args.ToEnum<Puppet2DBreathCurve.BreathType>(2));
}

/// <summary>The numbers: how open the mouth is, its form, and the milliseconds in which the face comes and goes.</summary>
[Fields(Character, Face, Optional | Numeric, Optional | Numeric, Optional | Numeric, Optional | Numeric)]
public sealed class ExpressionCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character)
    {
        // A picture takes only the name of the face; the numbers count for models alone.
        character.Picture?.SetExpression(Text(2));
        if (character.Model?.Controller is { } model)
        {
            model.SetExpression(Text(2), (int)Number(5, OwnFade), (int)Number(6, OwnFade));
            // Set by every such line: a number left out puts the mouth back to 0 and its form to
            // 1, whatever an earlier line gave.
            model.SetLipSyncOpenValue(Number(3, 0f));
            model.SetLipSyncFormValue(Number(4, 1f));
        }
        End();
    }
}

[Fields(Character, Parts)]
public sealed class CharacterPartsChangeCommand(CommandArugments args) : CharacterCommand(args)
{
    protected override void Play(AdvCharacter character)
    {
        // The number of the parts is read as a double and then cut to a whole one, so it may be
        // written with a fraction.
        if (character.Model is { } model)
            Puppet2DUtils.SetPuppet2DParts(model.Controller, AdvCharacterInfoMstTable.Require(Text(1)).Puppet2dId,
                (uint)double.Parse(Text(2)));
        End();
    }
}

/// <summary>Who stands before the others.</summary>
[Fields(Speaker)]
public sealed class SetMainCharacterCommand(CommandArugments args) : InstantCommand(args)
{
    /// <summary>
    /// Stores the name without looking for the character. The order changes when Show next runs,
    /// and a name that fits nobody puts nobody in front.
    /// </summary>
    protected override void Act() => Characters.SetMainCharacter(Text(1));
}

/// <summary>Moves the cameras of all models to another framing.</summary>
[Fields(Layout, Optional | Numeric)]
public sealed class ZoomCharacterCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        if (!Has(Cameras.GetRenderCameraInfoWithId(Text(1)), 1, out var to)) return;
        // With no framing set so far, start and goal are the same, and the first step already
        // shows the new framing.
        var from = Cameras.GetCurrentRenderCameraInfo() ?? to;
        // A fresh object for each line, because every step writes to it: written into the start or
        // the goal, the steps would shift the very values they are reckoned from.
        var now = new AdvCameraController.CameraInfo();
        Over(Number(2, Cameras.ZoomTime), share =>
        {
            now.Position = Vector3.Lerp(from.Position, to.Position, share);
            now.OrthographicSize = float.Lerp(from.OrthographicSize, to.OrthographicSize, share);
            Cameras.SetRenderCamera(now);
        });
    }
}
