/*
 * Sells ten pieces and then starts again to see what has been kept. Play runs once for each visit:
 * the first sets the order, locks a sword, sells and opens the album, and ends with Restart; the
 * later one only checks and returns early. Lock must come before Sell, which relies on one crimson
 * sword being blocked.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>A sale from two tabs with both warnings; locks and the order of the list; the album, and what it forgets.</summary>
sealed class WorkshopSelling : WorkshopWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        EmptyBox(player);
        player.Profile.money = 999_997_000;
        holdings.AddEquipment(SilverSword).chara_id = Corvin;
        holdings.Give(REWARD_TYPE.EQUIP, CrimsonSword, 2);
        holdings.Give(REWARD_TYPE.EQUIP, PlainSword, 30);
        holdings.Give(REWARD_TYPE.EQUIP, Cloak, 2);
    }

    protected override void Play()
    {
        EnterWorkshop();
        Go("Sell/Entry", Proc.ID.EquipSell);
        if (Visit > 0)
        {
            // The order chosen before the restart still holds: the rarest first, and the higher
            // unique id before the lower.
            Assert.Equal(CrimsonSword, Cells[0].Data!.EquipId);
            Assert.True(Cells[1].Data!.EquipUniqueId > Cells[2].Data!.EquipUniqueId);
            GoBackTo(Proc.ID.Workshop);
            Go("Album/Entry", Proc.ID.EquipAlbum);
            // Two marks were left unopened at the first visit, and they are gone as well.
            Assert.False(Shows("EquipAlbumMenu/New"));
            return;
        }

        Tap("Sort");
        TapText("レア度");
        TapText("降順");
        Look("order");
        Tap("Yes");
        Settle();
        Lock(CellOf(CrimsonSword));
        Sell();
        GoBackTo(Proc.ID.Workshop);

        Go("Album/Entry", Proc.ID.EquipAlbum);
        Look("album");
        Assert.Equal(3, FindAll("EquipAlbumMenu/New").Count());
        Tap("EquipAlbumMenu/0001/Icon");
        Hear("歯形");
        Assert.Equal(2, FindAll("EquipAlbumMenu/New").Count());
        Tap(HeaderFooterManager.Instance.GetButton(FooterMenu.Button.Home)!);
        UntilScreen(SceneName.Home);
        Restart();
    }

    /// <summary>
    /// The cell is chosen before it is locked, so the dead button at the end shows that the lock
    /// has also dropped the choice.
    /// </summary>
    void Lock(WorkshopMenuEquipmentItem cell)
    {
        Tap(cell);
        Hold(cell.Node);
        Tap("EquipDetailDialog/Window/Lock");
        Tap("EquipDetailDialog/Ok");
        Until(() => cell.IsBlocked);
        Assert.False(CanTap("Buttons/Decide"));
    }

    void Sell()
    {
        Tap(CellOf(CrimsonSword));
        // One crimson and eight plain swords make nine; the first cloak is the tenth, and the
        // second is refused.
        for (var i = 0; i < 8; i++) Tap(CellOf(PlainSword, i));
        Look("nine");
        Tap("Tabs/Armor");
        Settle();
        Tap(CellOf(Cloak));
        Tap(CellOf(Cloak, 1));
        Hear("10個までです");
        Tap("Buttons/Decide");
        Look("confirm");
        TapText("売却する");
        UntilSays("含まれています。\nゴールドの所持上限");
        Look("warnings");
        TapText("はい");
        UntilSays("装備を売却しました");
        Look("sold");
        // Of 1 + 2 + 30 + 2 = 35 pieces ten are sold. The gold stops at its limit, 2,999 above the
        // start.
        Assert.Equal((25, 999_999_999u), (Stored.Equipment.Count, Stored.Profile.money));
        CloseDialog();
        Tap("Tabs/Accessory");
        Look("none");
    }
}
