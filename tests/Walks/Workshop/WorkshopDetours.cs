/*
 * Follows a recipe's missing material to the places where it can be found. Play opens the search
 * list from the recipe, lets SendExpedition leave for an expedition, then opens the list again for
 * the courses and goes to the map. On the way back it checks each step of the stack down to the
 * facilities.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>A missing material leads to a course and to an expedition, and each of them back to where the player came from.</summary>
sealed class WorkshopDetours : WorkshopWalk
{
    const uint Scrap = 201001, SecondCourse = 1010102, ThirdCourse = 1010103;

    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.Give(REWARD_TYPE.RECIPE, SilverSword, 1);
        holdings.TakeMaterial(Scrap, 96);
        player.Profile.money = 0;
        // The third course stays closed until the second has a record, which Play adds later.
        foreach (var course in (uint[])[SecondCourse, ThirdCourse]) player.Courses.Remove(course);
    }

    protected override void Play()
    {
        EnterWorkshop();
        Go("MakeWeapon/Entry", Proc.ID.EquipMake);
        TapText("銀月の剣");
        UntilStep(Proc.ID.EquipMake_Detail);
        Look("short");
        Go("Material2/Row", Proc.ID.EquipMake_Trace);
        Look("expeditions");
        SendExpedition();

        // The third course opens, which was closed when the list was last seen.
        ChangeStored((player, _) => player.Courses[SecondCourse] = new("100", 1, 60_000));
        // The departure has ended on the recipe and not on the search list, so the list is opened
        // anew.
        Go("Material2/Row", Proc.ID.EquipMake_Trace);
        Find<SearchListUI>().SetTab(SearchListUI.TabType.Cource);
        Look("courses");
        Assert.True(Says(Tables.Courses[ThirdCourse].CourseName));
        Tap(Find<StageSelectCourseMenuItem>());
        UntilScreen(SceneName.StageSelect);
        Wait(1);
        // Whatever the map shows in front of the button is read or closed during the wait.
        Until(() => CanTap("BackButton"), meanwhile: ReadOn);
        Tap("BackButton");
        UntilStep(Proc.ID.EquipMake_Trace);
        Look("back from the map");
        // The list must come back on the tab from which it was left.
        Assert.Equal(SearchListUI.TabType.Cource, Find<SearchListUI>().CurrentTabType);
        // The deepest step comes first, as each press of the back button takes one off.
        foreach (var step in (Proc.ID[])[Proc.ID.EquipMake_Detail, Proc.ID.EquipMake, Proc.ID.Workshop]) GoBackTo(step);
        Until("Clerk/Talk");
        GoBackTo(Proc.ID.Facility);
    }

    /// <summary>
    /// Goes to the expeditions twice: first only to see that the back button returns to the search
    /// list, then to depart.
    /// </summary>
    void SendExpedition()
    {
        Tap(Find<SearchListExpeditionScrollItem>().GetBaseButton()!);
        UntilScreen(SceneName.Expedition);
        Look("who goes", 1);
        GoBackTo(Proc.ID.EquipMake_Trace);

        Tap(Find<SearchListExpeditionScrollItem>().GetBaseButton()!);
        Tap("Slayers/Slayer");
        Tap("Partner/Card");
        Until(() => CanTap("Depart"));
        Look("departure");
        Tap("Depart");
        // The presses carry the departure on until its scene has been left.
        Until(() => !IsAt(SceneName.Expedition), meanwhile: () => TapAt(270, 400));
        UntilStep(Proc.ID.EquipMake_Detail);
        Look("after the departure");
        Assert.Contains(Stored.Expeditions, place => place.chara_id != 0);
    }
}
