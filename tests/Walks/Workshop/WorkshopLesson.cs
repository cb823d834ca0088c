/*
 * Follows the guided lesson from the facilities to the first sword, with Follow pressing each
 * button it points to. The lesson's state is set in Play and reloaded before the first step, as
 * the client would not know of it otherwise.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>The lesson leads to a first sword that costs nothing and needs no room, also past a refusal, and then home.</summary>
sealed class WorkshopLesson : WorkshopWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Courses[1010302] = new CourseRecord("100", 1, 60_000);
        // The room equals the number of pieces, so the box is full before the sword is made.
        player.Capacities[INVENTORY_TYPE.EQUIP] = (uint)player.Equipment.Count;
    }

    protected override void Play()
    {
        // The lessons are one string with a character for each. Setting position 2 to 1, for
        // example, turns 0000 into 0010, and the others keep their places.
        ChangeStored((player, _) => player.Profile.sub_tutorial_id = player.Profile.sub_tutorial_id
            .Remove((int)SUB_TUTORIAL_ID.WORK_SHOP, 1).Insert((int)SUB_TUTORIAL_ID.WORK_SHOP, $"{(int)SUB_TUTORIAL_STATUS.DOING}"));
        Reload();
        var (gold, pieces) = (Stored.Profile.money, Stored.Equipment.Count);
        EnterFacilities();
        Follow("Entry", "facility");
        UntilStep(Proc.ID.Workshop);
        Follow("Entry", "weapons");
        UntilStep(Proc.ID.EquipMake);
        Follow("Piece", "recipe");
        UntilStep(Proc.ID.EquipMake_Detail);
        RefuseNext(FUNCTIONS.UPDATE_SUB_TUTORIAL);
        Follow("Decide", "decide");
        CloseDialog();
        UntilStep(Proc.ID.EquipMake_Detail);

        Tap("Decide");
        Until("EquipDetailDialog");
        CloseDialog();
        UntilSays("見事な一振り");
        Look("praise", 1);
        UntilScreen(SceneName.Home, meanwhile: ReadOn);
        // One piece more, though the box was full, and the same gold.
        Assert.Equal((gold, pieces + 1), (Stored.Profile.money, Stored.Equipment.Count));
        Assert.Contains(PlainSword, Stored.Recipes);
    }

    void Follow(string button, string look)
    {
        Wait(2.5f);
        Until(() => CanTap(button), meanwhile: ReadOn);
        Look(look);
        Tap(button);
    }
}
