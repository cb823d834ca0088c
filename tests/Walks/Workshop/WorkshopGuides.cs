/*
 * Visits the parts with the guides still unread, where Read waits for each explanation and presses
 * through it. Then it comes back to prove the silence, and at last locks all lessons to find the
 * workshop closed.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>Each part explains itself at the first visit only; a workshop that is not open yet says so.</summary>
sealed class WorkshopGuides : WorkshopWalk
{
    protected override bool KnowsGuides => false;

    protected override void Play()
    {
        EnterFacilities();
        Read("城下の施設です");
        Go("Pieces/Entry", Proc.ID.ItemShop_Purchase);
        Read("集めた精霊石");
        GoBackTo(Proc.ID.Facility);
        Go("Facilities/Workshop/Entry", Proc.ID.Workshop);
        Go("Enhance/Entry", Proc.ID.EquipEnhance);
        Read("ほかの装備を");
        GoBackTo(Proc.ID.Workshop);
        Go("Change/Entry", Proc.ID.EquipChange);
        Read("武器、防具");
        EnterFacilities();
        // A guide would need a moment to start, so its absence is checked only after a pause.
        Wait(2);
        Assert.False(NavigationUI.IsPlaying);

        ChangeStored((player, _) => player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.LOCK));
        Reload();
        Tap("BackButton");
        EnterHome();
        EnterFacilities();
        Look("locked, and no tower");
        Assert.False(Shows("Phantom/Entry"));
        Tap("Facilities/Workshop/Entry");
        Hear("工房に入れるようになります");
    }

    /// <summary>
    /// The words may stand on a later page, so the search itself reads on; it returns when neither
    /// guide nor dialog is left.
    /// </summary>
    void Read(string words)
    {
        UntilSays(words, meanwhile: ReadOn);
        Look(words);
        Until(() => !NavigationUI.IsPlaying && !DialogBehaviour.ExistsActiveDialog, meanwhile: ReadOn);
    }
}
