/*
 * Goes from the facilities into each shop and back, to see that every way in has its way out. The
 * back button and the footer are both tried, and the walk ends at the workshop's own sale.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>The exchange of the tower, the shopkeeper, and the items in both their roles.</summary>
sealed class WorkshopFacilities : WorkshopWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        EnterFacilities();
        Go("Phantom/Entry", Proc.ID.ItemShop_Purchase);
        Look("phantom");
        GoBackTo(Proc.ID.Facility);
        Tap("Orbs/Entry");
        CloseDialog();
        Go("Items/Entry", Proc.ID.Item);
        Look("items", 1);
        GoBackTo(Proc.ID.Facility);
        Go("Shop/Entry", Proc.ID.ItemShop);
        Look("keeper", 2);
        Go("Sell/Button", Proc.ID.ItemShop_Sell);
        Look("selling items", 1);
        GoBackTo(Proc.ID.ItemShop);
        Look("keeper again", 2);
        // The sale is left by the footer this time, which must lead to the facilities from a
        // deeper step too.
        Go("Sell/Button", Proc.ID.ItemShop_Sell);
        EnterFacilities();
        Look("by the footer");

        Go("Facilities/Workshop/Entry", Proc.ID.Workshop);
        Go("MakeWeapon/Entry", Proc.ID.EquipMake);
        GoBackTo(Proc.ID.Workshop);
        Go("Sell/Entry", Proc.ID.EquipSell);
        Wheel(new(0, 0), -20);
        Look("full box", 1);
    }
}
