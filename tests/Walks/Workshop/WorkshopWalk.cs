/*
 * Gives the walks their common ways through the workshop and its lists. Movement goes through Go,
 * which presses a button and leaves the waiting to UntilStep; the list is read through Cells and
 * CellOf.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>What all walks through the workshop do.</summary>
abstract class WorkshopWalk : Walk
{
    protected const uint Corvin = 10000001, Isaura = 10000002;
    protected const uint PlainSword = 100001, SilverSword = 100002, CrimsonSword = 100003, Cloak = 200001, GoldenHammer = 500002;

    /// <summary>
    /// Read anew from the screen at each use, without the invisible cells and in the order of the
    /// list, not of the hierarchy.
    /// </summary>
    protected static WorkshopMenuEquipmentItem[] Cells => [.. FindAll("EquipMenu/List/View")
        .SelectMany(view => view.GetComponentsInChildren<WorkshopMenuEquipmentItem>())
        .Where(cell => cell.Alpha > 0).OrderBy(cell => cell.Index)];

    protected void EnterFacilities()
    {
        Tap(HeaderFooterManager.Instance.GetButton(FooterMenu.Button.Workshop)!);
        UntilStep(Proc.ID.Facility);
    }

    protected void EnterWorkshop()
    {
        EnterFacilities();
        Go("Facilities/Workshop/Entry", Proc.ID.Workshop);
    }

    protected void Go(string button, Proc.ID step)
    {
        Tap(button);
        UntilStep(step);
    }

    protected void GoBackTo(Proc.ID step) => Go("BackButton", step);

    /// <summary>
    /// The right step is not enough: the stack must have finished switching and the screen must be
    /// at rest, or the next press could come too early.
    /// </summary>
    protected void UntilStep(Proc.ID step) =>
        Until(() => Scene.FindComponent<WorkshopProcManager>() is { IsSwitching: false } stack && stack.Current == step && IsSettled,
            30, null, $"{step}");

    /// <summary>Waits for a dialog with these words, and closes it.</summary>
    protected void Hear(string words)
    {
        UntilSays(words);
        CloseDialog();
    }

    /// <summary>
    /// Meant to be repeated while waiting; the pause keeps the presses apart.
    /// </summary>
    protected void ReadOn()
    {
        if (DialogBehaviour.ExistsActiveDialog) CloseDialog();
        else TapAt(270, 470);
        Wait(0.8f);
    }

    /// <summary>The client hears what has been changed behind its back.</summary>
    protected void Reload()
    {
        var isLoaded = false;
        MngLoadInfo.Send(_ => isLoaded = true);
        Until(() => isLoaded);
    }

    /// <summary>
    /// Blocked cells drop out before the counting: with the first of two blocked, skip 0 gives the
    /// second. Too few cells make ElementAt throw.
    /// </summary>
    protected static WorkshopMenuEquipmentItem CellOf(uint equipId, int skip = 0) =>
        Cells.Where(cell => cell.Data?.EquipId == equipId && !cell.IsBlocked).ElementAt(skip);

    /// <summary>
    /// Has to come before any equipment is added, since it clears everything.
    /// </summary>
    protected static void EmptyBox(Player player) => player.Equipment.Clear();
}
