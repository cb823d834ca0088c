/*
 * Plays a change of equipment from the workshop's menu and then from the character's own detail
 * screen. Prepare fills a small box where the swords stand for different cases: free, worn by
 * Isaura, or worn by somebody on an expedition. Play goes through these cases in order and hands
 * over to ChangeFromDetail at the end. The order matters, since each change starts from what the
 * one before has left on Corvin.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>Corvin gets his whole set, takes Isaura's sword and lays it down; then the same screens from his detail.</summary>
sealed class WorkshopChanging : WorkshopWalk
{
    const uint SetSword = 400011, Away = 10000004;

    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        EmptyBox(player);
        holdings.AddEquipment(SilverSword).chara_id = Isaura;
        holdings.AddEquipment(CrimsonSword).chara_id = Away;
        // He starts with the other two pieces of the set and no weapon, so the set's sword alone
        // makes it whole.
        foreach (var id in (uint[])[400012, 400013]) holdings.AddEquipment(id).chara_id = Corvin;
        foreach (var id in (uint[])[SetSword, PlainSword, 101001]) holdings.AddEquipment(id);
        // The refusal of the crimson sword needs its wearer to be on an expedition that is under
        // way.
        var slot = player.Expeditions[0];
        (slot.chara_id, slot.expedition_id, slot.expedition_flag) = (Away, 11, (int)EXPEDITION_FLAG.DOING);
        slot.expedition_start_time = (uint)WalkClock.Beginning.ToUnixTimeSeconds();
    }

    protected override void Play()
    {
        EnterWorkshop();
        Go("Change/Entry", Proc.ID.EquipChange);
        Look("slayers");
        TapText("コルヴィン");
        Until(() => CanTap("Slots/Weapon/Piece"));
        Look("no weapon");
        Assert.False(CanTap("Looks"));

        Choose(SetSword);
        Look("the set's sword");
        // The first press is refused and must not claim success; the second sends the same choice
        // again.
        RefuseNext(FUNCTIONS.SET_EQUIP_DECK_LIST);
        Tap("Buttons/Decide");
        CloseDialog();
        Assert.False(Says("装備しました") || Says("外しました"));
        Tap("Buttons/Decide");
        UntilSays("をコルヴィンに装備しました");
        Look("equipped");
        CloseDialog();
        Until("FullSet");
        Look("whole set", 1);
        Tap("Looks");
        Until(() => !Shows("Looks/Mark"));
        Look("own weapon");

        Choose(CrimsonSword);
        Tap("Buttons/Decide");
        Hear("遠征に持って行っています");
        // The list stays open after the refusal, so the next sword is pressed without going
        // through the slot.
        Tap(CellOf(SilverSword));
        Look("another's");
        Tap("Buttons/Decide");
        TapText("はい");
        Hear("に装備しました");
        // Only the silver sword was Isaura's, so nothing may be left with her once it has changed
        // hands.
        Assert.DoesNotContain(Stored.Equipment, piece => piece.chara_id == Isaura);

        Tap("Slots/Weapon/Piece");
        TapText("はずす");
        Tap("Buttons/Decide");
        Hear("コルヴィンの武器を外しました");
        Tap("BackButton");
        Until(() => CanTap("Slayers/View"));
        GoBackTo(Proc.ID.Workshop);
        Go("Change/Entry", Proc.ID.EquipChange);
        TapText("コルヴィン");
        Tap("Slots/Armor/Piece");
        EnterFacilities();
        ChangeFromDetail();
    }

    void ChangeFromDetail()
    {
        CharaDetailScene.LoadScene(Corvin, null, null);
        UntilScreen(SceneName.CharaDetailScene);
        Tap("Buttons/Equipment");
        Choose(PlainSword);
        Tap("Buttons/Decide");
        Hear("に装備しました");
        Look("from the detail", 1);
        Tap("BackButton");
        Until(() => CanTap("Buttons/Equipment"));
        Look("back at the detail");
        Assert.Contains(Stored.Equipment, piece => piece is { equip_id: PlainSword, chara_id: Corvin });
    }

    void Choose(uint weapon)
    {
        Tap("Slots/Weapon/Piece");
        Until(() => CanTap("Buttons/Decide"));
        // The first cell is left out of the check; the others must all be swords.
        Assert.All(Cells.Skip(1), cell => Assert.Equal(WEAPON_TYPE.SWORD, cell.Data!.WeaponType));
        Tap(CellOf(weapon));
    }
}
