/*
 * Gives the lines of a story's script their common start and their lookups. DoStart hands over to
 * Play, which InstantCommand fills with Act followed by End. The lookups turn the text of a field
 * into a table row, a place or a colour; when that fails they log it, end the line and return
 * false. A caller therefore returns at once on false, and starts nothing more.
 */
using System.Diagnostics.CodeAnalysis;

namespace Adv;

/// <summary>A line of a story. One that names what isn't there is logged and ends.</summary>
public abstract class AdvCommand(CommandArugments args) : EventDrivenCommand(args)
{
    protected static AdvUIController Stage => AdvManager.UIController;
    protected static AdvUIBottomController Window => Stage.UIBottomController;
    protected static AdvCharacterManager Characters => AdvManager.CharacterManager;
    protected static AdvCameraController Cameras => AdvManager.CameraController;

    protected abstract void Play();

    protected sealed override void DoStart() => Play();

    /// <summary>Nothing can be skipped until the result is called, which ends the line.</summary>
    protected Action Interlude() => AdvManager.BeginInterlude() + End;

    /// <summary>Ends the line when an animator has played a share of its state.</summary>
    protected void EndWith(Animator animator, float share) =>
        mOnUpdate += () => IsEnd |= animator.IsRunning && animator.GetCurrentState().NormalizedTime >= share;

    protected void ShowStill(Action then)
    {
        if (Has(AdvOnePictureInfoMstTable.FindRow(Text(1)), 1, out var row)) Stage.ShowOnePicture(row, Then(then));
    }

    protected void ShowEffect(int placeField, Action then)
    {
        // Without a place the effect plays at the origin. A place that is given but unknown ends
        // the line before any effect starts.
        var place = Vector3.Zero;
        if (IsGiven(placeField) && !HasPlace(placeField, out place)) return;
        if (Has(AdvEffectInfoMstTable.FindRow(Text(1)), 1, out var row)) Stage.PlayEffect(row, place, Then(then));
    }

    protected void HideFrontAndEnd()
    {
        Stage.HideBackgroundFront();
        End();
    }

    protected bool HasBackground(int field, [NotNullWhen(true)] out AdvBgInfoMst? row) =>
        Has(AdvBgInfoMstTable.FindRow(Text(field)), field, out row);

    protected bool HasPlace(int field, out Vector3 place) => Characters.PositionList.TryGetValue(Text(field), out place) || Lacks(field);

    protected bool HasColour(int field, out Color colour) => Stage.ColorList.TryGetValue(Text(field), out colour) || Lacks(field);

    protected bool Has<T>(T? found, int field, [NotNullWhen(true)] out T? thing) where T : class
    {
        thing = found;
        if (thing == null) Lacks(field);
        return thing != null;
    }

    /// <summary>
    /// Returns false on every path, so that a lookup can close with "|| Lacks(field)" and fail as a
    /// whole.
    /// </summary>
    protected bool Lacks(int field)
    {
        Log.Warning($"{Args[0]} can do nothing with \"{Text(field)}\"");
        End();
        return false;
    }
}

/// <summary>A line that takes no time.</summary>
public abstract class InstantCommand(CommandArugments args) : AdvCommand(args)
{
    protected abstract void Act();

    protected sealed override void Play()
    {
        // Act must be done with its work when it returns, for the line ends right after it.
        Act();
        End();
    }
}
