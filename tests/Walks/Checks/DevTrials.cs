/*
 * Opens one small test scene after another from the developer menu, pokes at each and checks that
 * it answers. The evidence is a text on the screen, a changed position or list, or a line in the
 * log that DevWalk collects. The groups called by Play don't depend on each other, but within a
 * group the scenes and taps follow a fixed order.
 */
using Velda.Brindle.ItemMenuTest;

namespace Velda.Walks;

/// <summary>The small trials show something, and react.</summary>
sealed class DevTrials : DevWalk
{
    protected override void Play()
    {
        Present();
        Guide();
        SortItems();
        UseLists();
        Touch();
    }

    void Present()
    {
        Open("AcquireTestScene");
        Look("rewards");
        TapText("テスト報酬");
        Look("a reward", 1);
        CloseDialog();
        TapText("手持ちから三枚");
        Look("a card", 3);
        // Going back is repeated until the grid can be tapped, so the number of layers still open
        // needn't be known.
        Until(() => CanTap("Desk/Grid"), meanwhile: Back);
        Open("EventScreenTestScene");
        TapText("Dialog Test");
        Look("event rewards", 2);
        Tap("BackButton");
        TapText("Start GIFTEVENT");
        Assert.True(Says("Dialog Test"));
        Open("MultipleHpGaugeTest");
        Press(Key.Space);
        Press(Key.Space);
        UntilSays("60 / 100");
        Look("gauge");
    }

    void Guide()
    {
        Open("NaviTestScene");
        TapText("Focus");
        Look("focus", 1);
        foreach (var target in (string[])["1", "2"]) TapThroughGuide(target);
        TapText("Guided");
        Look("guided", 3);
        TapAt(0, 0);
        TapThroughGuide("3");
        // The number of remaining guide pages doesn't matter, as taps in the middle go on until
        // the guide has ended.
        Until(() => !NavigationUI.IsPlaying, meanwhile: () => TapAt(0, 0));
        TapText("Picture");
        Look("picture", 2);
    }

    /// <summary>
    /// Taps the place of the label and not the label itself, so the touch meets whatever the guide
    /// lays over it. The caption must match exactly, and First throws if no label has it.
    /// </summary>
    void TapThroughGuide(string caption)
    {
        Wait(1);
        var place = PlaceOf(Scene.FindComponents<Label>().First(label => label.Text == caption).Node);
        TapAt(place.X, place.Y);
    }

    void SortItems()
    {
        // The same list object is held across the sort, so the later comparison sees a new order
        // only if the list is sorted in place.
        var (options, items) = (SaveDataManager.Instance.OptionSaveData, MngInventoryTestData.EquipMaterialDataList);
        Open("ItemMenuTestScene");
        Look("items");
        TapText("Material");
        Assert.True(items[0].Rarity < items[^1].Rarity);
        Tap("Sort");
        Tap("Descend");
        Look("order");
        Tap("Yes");
        Until(() => items[0].Rarity > items[^1].Rarity);
        Look("materials");
        // Emptying the list lets both orders run on no items at all; "None" has to show and no
        // dialog may stay open.
        MngInventoryTestData.GiftDataList.Clear();
        TapText("Present");
        Tap("Sort");
        Tap("Ascend");
        Tap("Yes");
        Tap("Sort");
        Tap("Descend");
        Tap("Yes");
        Until(() => !DialogBehaviour.ExistsActiveDialog && Shows("None"));
        Open("scpQuillonTest");
        // Descend was the last choice, and the option is read after its scene has been left.
        Assert.True(options.m_ItemOrdering);
    }

    void UseLists()
    {
        Tap("Banners/Left");
        Until(() => Math.Abs(PlaceOf(Find<CenterOnChild>().Transform.GetChild(4).Node).X) < 1);
        Tap("Selector/Item8");
        UntilLogged("touch trigger.");
        Look("banners");
        Open("scpPirotTestUI");
        Drag("listElem_4", 0, 120);
        // A drag of 120 upwards or downwards leaves the element in its grid; only the drop on
        // DropView below takes it out.
        Assert.True(Shows("Grid/listElem_4"));
        Drag(PlaceOf("listElem_4"), PlaceOf("DropView"), beforeRelease: () => Look("carried"));
        Until(() => !Shows("listElem_4"));
        Open("ScrollLoopTest");
        TapText("5");
        Assert.Equal("6", Text("ScrollLoopTest/List/Item5"));
        UntilSays("14番目のUI");
        Look("lists");
        Open("ShopMenuTestScene");
        TapText("3");
        UntilSays("3:ショップメニューテストアイテム");
        Look("shop");
    }

    void Touch()
    {
        Open("TestFanScene");
        TapText("Hoge");
        UntilLogged("OnDrag");
        Open("CrimsonTriggerTest");
        Drag("Medal", "Plate");
        foreach (var contact in (string[])["Enter", "Stay", "Exit"]) UntilLogged($"OnTrigger{contact} is CrimsonTriggerTest ");
        Look("triggers");
        Open("ArmatTestScene");
        // The taps run from x = -200 to 200 in steps of 100, with y going 0, -150, 0, -150, 0. The
        // count of 5 below matches these five, so the wheel adds none.
        for (var i = 0; i < 5; i++) TapAt(i * 100 - 200, i % 2 * -150);
        Wheel(default, 3);
        Look("figures", 1);
        Assert.Equal("5", Text("Count"));
        TapAt(200, 420);
        Until(() => Text("Count") == "0");
        // After all the changes of scenes there must still be just one menu.
        Assert.Single(Scene.FindComponents<DebugMenu.DebugMenuRoot>());
    }
}
