/*
 * Makes three swords in a chain in which each is melted for the next: silver for crimson, crimson
 * for the set's sword. Play looks round the menus first and then calls MakeCrimsonSword and
 * MakeSetSword, in that order, because the second uses up what the first leaves in the box.
 * Prepare gives one silver sword where two are needed, so the other has to be made on the way.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>From the footer to a rare sword, whose lesser swords have to be made and chosen first.</summary>
sealed class WorkshopCrafting : WorkshopWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        EmptyBox(player);
        foreach (var recipe in (uint[])[PlainSword, SilverSword, CrimsonSword, 400011, 400021, 400031, Cloak, 300001])
            holdings.Give(REWARD_TYPE.RECIPE, recipe, 1);
        holdings.Give(REWARD_TYPE.EQUIP, SilverSword, 1);
        holdings.TakeMaterial(201012, 98);
    }

    protected override void Play()
    {
        EnterFacilities();
        Look("facilities");
        Tap("Facilities/Workshop/Entry");
        LookAtMotion("entering", 1.2f);
        UntilStep(Proc.ID.Workshop);
        Look("top", 2);
        var clerk = WorkshopSetting.Instance.Puppet2DCharaId;

        Go("MakeArmor/Entry", Proc.ID.EquipMake);
        Look("armour");
        GoBackTo(Proc.ID.Workshop);
        // A visit to the armour and back must not change the clerk.
        Assert.Equal(clerk, WorkshopSetting.Instance.Puppet2DCharaId);
        Go("MakeWeapon/Entry", Proc.ID.EquipMake);
        Look("swords");
        Tap("Tabs/Bow");
        UntilSays("作れる弓がありません");
        Look("no bows");
        Tap("Tabs/Spear");
        TapText("月下の槍・タムシン");
        TapText("竜牙の槍");
        Hear("設計図を、まだ持っていません");
        GoBackTo(Proc.ID.EquipMake);
        Tap("Tabs/Sword");

        MakeCrimsonSword();
        MakeSetSword();
        EnterFacilities();
        GoOnHome();
    }

    void MakeCrimsonSword()
    {
        TapText("紅月の剣");
        UntilStep(Proc.ID.EquipMake_Detail);
        Look("one piece short");
        Assert.False(CanTap("Decide"));
        // The lesser sword's name opens its own recipe on top of this one, so two detail steps lie
        // on the stack.
        TapText("銀月の剣");
        Until(() => CanTap("Decide") && IsSettled);
        // The refusal uses up the first press; once its dialog is closed, the second press must
        // forge.
        RefuseNext(FUNCTIONS.CREATE_EQUIP_BY_RECIPE);
        Tap("Decide");
        CloseDialog();
        Tap("Decide");
        Until("Forge/Work");
        LookAtMotion("forging", 5, 24);
        Until("EquipDetailDialog");
        Look("made", 1);
        CloseDialog();
        UntilStep(Proc.ID.EquipMake_Detail);
        GoBackTo(Proc.ID.EquipMake_Detail);

        // Both recipes are the same step, so only the name shows that the crimson one is on top
        // again.
        UntilSays("紅月の剣");
        Go("Material4/Row", Proc.ID.EquipMake_Melt);
        Tap(CellOf(SilverSword));
        Look("one of two");
        Assert.False(CanTap("Buttons/Decide"));
        Go("Buttons/Recommend", Proc.ID.EquipMake_Detail);
        Tap("Decide");
        SkipProduction();
        // One silver sword was given and one made, and both are melted: 2 - 2 + 1 leaves the
        // crimson sword alone.
        Assert.Equal([CrimsonSword], Stored.Equipment.Select(piece => piece.equip_id));
        GoBackTo(Proc.ID.EquipMake);
    }

    void MakeSetSword()
    {
        TapText("月下の剣・コルヴィン");
        UntilStep(Proc.ID.EquipMake_Detail);
        Look("five rows");
        Go("Material5/Row", Proc.ID.EquipMake_Melt);
        Tap(CellOf(CrimsonSword));
        Go("Buttons/Decide", Proc.ID.EquipMake_Detail);
        // Read before the making, which has to cost exactly 8000.
        var gold = Stored.Profile.money;
        Tap("Decide");
        UntilSays("レア度の高い装備");
        TapText("はい");
        SkipProduction();
        Assert.Equal([400011u], Stored.Equipment.Select(piece => piece.equip_id));
        Assert.Equal(gold - 8000, Stored.Profile.money);
        Assert.Equal("0/1", Text("Material3/Row/Amount"));
        Look("used up");
    }

    /// <summary>
    /// Cuts the forging short, which has been watched at length for the silver sword. It ends on
    /// the detail step, where both callers go on.
    /// </summary>
    void SkipProduction()
    {
        Until("Forge/Work");
        Look("materials", 0.9f);
        Tap("Skip");
        Until("EquipDetailDialog", 1);
        CloseDialog();
        UntilStep(Proc.ID.EquipMake_Detail);
    }

    void GoOnHome()
    {
        Tap("BackButton");
        UntilScreen(SceneName.Home);
    }
}
