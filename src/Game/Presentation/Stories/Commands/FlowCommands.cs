using static Velda.Field;

namespace Adv;

// Commands that act on the story as a whole.

/// <summary>Seconds.</summary>
[Fields(Numeric)]
public sealed class WaitCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play() => ConstructTimer(Number(1), End);
}

/// <summary>From here on each line starts the next one without waiting for its own end.</summary>
public sealed class MultipleStartCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => AdvManager.ScriptController.SetMultipleScript(true);
}

/// <summary>The next line is the last that runs beside the others.</summary>
public sealed class MultipleEndCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => AdvManager.ScriptController.SetMultipleScript(false);
}

/// <summary>Stands between two scripts of a story; no writer writes it.</summary>
public sealed class ScriptChangeCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        MwSoundManager.StopAllVoice();
        AdvManager.CurrentScriptIndex++;
        Stage.ClearStage();
        Window.SetWindow(true);
        Characters.ReleaseModel(End);
    }
}

/// <summary>Frames one person or two.</summary>
[Fields(Numeric)]
public sealed class SetSceneCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act()
    {
        var id = (int)Number(1) switch { 1 => AdvCameraController.ONE_PERSON_ID, 2 => AdvCameraController.TWO_PERSONS_ID, _ => "" };
        Cameras.SetCharacterCameraWithId(id);
        Cameras.SetRenderCameraWithId(id);
    }
}

/// <summary>Title and message. A skip shows it too.</summary>
[Fields(Optional | Words, Words)]
public sealed class ShowDialogCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        var ended = Interlude();
        AdvManager.ScriptController.ShowNextDialog(ended);
    }
}

/// <summary>Shakes characters and background together, for seconds.</summary>
[Fields(Vibration, Numeric)]
public sealed class CameraVibrationCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        if (!Has(AdvVibrationInfoMstTable.FindRow(Text(1)), 1, out var row)) return;
        var way = new Vector3(row.XParam, row.YParam, 0f) * Cameras.VibrationInfo.MovingDistance;
        Shake(Number(2), Cameras.VibrationInfo.RoundTripTime,
            swing => Stage.CharaRoot.LocalPosition = Stage.BackgroundUIRoot.LocalPosition = way * swing);
    }
}
