/*
 * Checks that enhancing keeps to its preview and stops at the highest rank. WorkshopEnhancing
 * feeds plain swords to a base, compares the result with the texts read beforehand, then uses
 * hammers to fill the same sword up. WorkshopProductions needs none of that preparation: it plays
 * the enhancing and the making from two check scenes, which it enters directly.
 */
using Workshop;

namespace Velda.Walks;

/// <summary>A sword grows as the preview says, and then to its highest rank.</summary>
sealed class WorkshopEnhancing : WorkshopWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        EmptyBox(player);
        holdings.Give(REWARD_TYPE.MONEY, 0, 10_000);
        holdings.AddEquipment(SilverSword).chara_id = Corvin;
        holdings.AddEquipment(PlainSword).equip_lock = 1;
        // With the locked one there are seven plain swords: one as the base and six to choose
        // from, one more than the limit.
        holdings.Give(REWARD_TYPE.EQUIP, PlainSword, 6);
        holdings.Give(REWARD_TYPE.EQUIP, GoldenHammer, 5);
    }

    protected override void Play()
    {
        EnterWorkshop();
        Go("Enhance/Entry", Proc.ID.EquipEnhance);
        Tap(CellOf(PlainSword));
        Look("bases");
        Go("Buttons/Decide", Proc.ID.EquipEnhance_Preview);
        Look("no materials");
        Assert.False(CanTap("Decide"));

        Go("Slots", Proc.ID.EquipEnhance_Material);
        // The presses at 5, 4, 3, 2 and 1 fill the five places, and the one at 0 is refused.
        for (var i = 5; i >= 0; i--) Tap(CellOf(PlainSword, i));
        Hear("5つまで");
        // This one was chosen already, so the press takes it back and leaves a place for the
        // recommendation to fill.
        Tap(CellOf(PlainSword, 4));
        Look("materials");
        Go("Buttons/Recommend", Proc.ID.EquipEnhance_Preview);
        Look("preview", 1);
        // Read before the production replaces them. The result shows its experience in capitals,
        // so that text is raised here to compare equal.
        var promised = (Text("Equip/Parameter/Value"), Text("Equip/Parameter/Rank"), Text("Equip/Experience/Text").ToUpperInvariant());
        var gold = Stored.Profile.money;
        Tap("Decide");
        Until("Words/Success");
        LookAtMotion("gauge", 2.4f);
        Until("EquipDetailDialog/Ok");
        Look("grown");
        Assert.Equal(promised, (Text("Equip/Parameter/Value"), Text("Equip/Parameter/Rank"), Text("Equip/Experience/Text")));
        // Five materials at 50 gold each cost 250.
        Assert.Equal(gold - 5 * 50, Stored.Profile.money);
        CloseDialog();
        UntilStep(Proc.ID.EquipEnhance_Preview);

        Go("Slots", Proc.ID.EquipEnhance_Material);
        for (var i = 0; i < 5; i++) Tap(CellOf(GoldenHammer, i));
        Go("Buttons/Decide", Proc.ID.EquipEnhance_Preview);
        Tap("Decide");
        TapText("はい");
        Until("Forge/Work");
        // Each press passes one phase, and the result is awaited only after the third.
        for (var phase = 0; phase < 3; phase++) Tap("Skip");
        Until("EquipDetailDialog/Ok", 1);
        Assert.Equal("MAX", Text("Equip/Experience/Text"));
        CloseDialog();
        UntilStep(Proc.ID.EquipEnhance_Preview);
        // With the gauge full, the slots answer with a message and no longer open the list of
        // materials.
        Tap("Slots");
        Hear("これ以上強くなりません");
        GoBackTo(Proc.ID.EquipEnhance);
        Look("at the highest rank");
        Assert.False(CanTap("Buttons/Decide"));
    }
}

/// <summary>Both productions without a player: a great success that fills the gauge to its end, and any recipe.</summary>
sealed class WorkshopProductions : Walk
{
    protected override string FirstScene => SceneName.EquipEnhanceCheck;

    protected override void Play()
    {
        Tap("Great");
        Look("enhance check");
        Tap("Start");
        Until("Forge/Work");
        LookAtMotion("great success", 6, 24);
        Until("EquipDetailDialog/Ok");
        Look("max");
        Assert.Equal(("+19", "90", "MAX"), (Text("Parameter/Rank"), Text("Parameter/Value"), Text("Experience/Text")));
        CloseDialog();
        Until(() => CanTap("Start"));

        SceneLoader.LoadScene(SceneName.EquipMakeCheck);
        Tap("ArmorTabs/Armor");
        Look("make check", 1);
        TapText("旅人の外套");
        Until("EquipDetailDialog");
        CloseDialog();
        Until(() => CanTap("ArmorTabs/Accessory"));
    }
}
