/*
 * Tests the item screen: its sorted list, using an item, and selling. Open prepares the server's
 * answer, opens the screen in the wanted category and lets it settle; the tests then press buttons
 * in the dialogs by path or by position. Answers are queued before the press that needs them.
 * RequestCount shows how far things went: opening the screen is the first request, the use or sale
 * the second, and the reload of the list the third.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;
using static Velda.ItemListUI;

namespace Velda.Game.Tests;

public class ItemListTests : StoreTest
{
    const uint Drop = 4201001, CardBox = 4201011, Bouquet = 4101001, Ticket = 4404001, Quartz = 203001;

    readonly ItemListUI m_screen;

    public ItemListTests()
    {
        LoadScene("CommonDialogUI");
        LoadScene("ErrorDialogUI");
        LoadTemplate("UI/HeaderFooterUI/HeaderFooterUI");
        HeaderFooterManager.Instance.Init();
        TimeManager.setServerTime("");
        m_screen = LoadScene("scenes/item/Item").GetComponent<ItemListUI>()!;
    }

    public override void Dispose()
    {
        HeaderFooterManager.Instance.Destroy();
        base.Dispose();
    }

    static DialogBehaviour Top => DialogBehaviour.ActiveStack[^1];

    /// <summary>
    /// The unique id equals the item id, so the tests can look an item up by its constant.
    /// </summary>
    static ItemData Held(uint id, uint amount) => new() { item_uniqid = id, item_id = id, amount = amount };

    static string TextOf(DialogBehaviour dialog, string path) => dialog.Transform.Find("Frame/Window/" + path)!.GetComponent<Label>()!.Text;

    static void Press(DialogBehaviour dialog, string button)
    {
        dialog.Transform.Find("Frame/Window/" + button)!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Loop.Run(0.5f);
    }

    static UIButtonEvent[] ButtonsOf(DialogBehaviour dialog) =>
        [.. dialog.Node.GetComponentsInChildren<UIButtonEvent>(includeInactive: false)];

    /// <summary>The common dialog has its buttons at the end: the refusal first.</summary>
    static void Decide(Index button)
    {
        // An Index reaches the last button with ^1, which agrees, whether the dialog has one
        // button or two.
        ButtonsOf(Top)[button].ForceOnClickWithoutAnimation();
        Loop.Run(0.5f);
    }

    /// <summary>
    /// Reads the amounts in the order the player sees them, by rows from the top and then from the
    /// left. Cells with an alpha of 0 are left out, and the first character of each label is cut
    /// off, leaving the number.
    /// </summary>
    string[] Amounts => [.. m_screen.Node.GetComponentsInChildren<ItemListElm>(includeInactive: false)
        .Where(static cell => cell.Alpha > 0f)
        .OrderByDescending(static cell => cell.Transform.Position.Y).ThenBy(static cell => cell.Transform.Position.X)
        .Select(static cell => cell.Transform.Find("Amount")!.GetComponent<Label>()!.Text[1..])];

    void Open(ItemCategoryType category, params ItemData[] items)
    {
        Answer(answer =>
        {
            answer.ItemListNotify([new((uint)TAB_TYPE.ITEM, items)]);
            // Every opening also brings 50 quartz, which explains the "50" in the lists of usable
            // items.
            answer.VoiceQuartzListNotify([new(Quartz, 50)]);
            answer.GetItemListR();
        });
        CreateSceneAdditive(category, static _ => { });
        Await(m_screen.Open);
        Loop.Run(0.5f);
    }

    /// <summary>
    /// The dialogs are searched among inactive nodes too, since they are not open yet.
    /// </summary>
    T Find<T>() where T : DialogBehaviour => m_screen.Node.GetComponentInChildren<T>(includeInactive: true)!;

    [Fact]
    public void WhatIsHeldIsSortedAndOnlySupportIsForSale()
    {
        ItemData[] items = [Held(Ticket, 3), Held(Drop, 2), Held(CardBox, 0), Held(Bouquet, 1)];
        Open(ItemCategoryType.USEITEM, items);
        // The box with an amount of 0 is missing. In the order shown stand the bouquet, the drop,
        // the quartz and the ticket.
        Assert.Equal(["1", "2", "50", "3"], Amounts);
        // The saved rule takes effect when the screen is opened again, and turns the whole order
        // round.
        SaveDataManager.Instance.ListMenuSaveData.SaveSortRule("ItemUse", new() { IsAscending = false });
        Open(ItemCategoryType.USEITEM, items);
        Assert.Equal(["3", "50", "2", "1"], Amounts);
        Open(ItemCategoryType.SELLITEM, items);
        Assert.Equal(["1"], Amounts);
    }

    /// <summary>
    /// At 49 of 50 stamina, or with 299 cards, using the item is asked about. At 50 stamina or 300
    /// cards nothing could be gained, so the player gets a notice instead.
    /// </summary>
    [Theory]
    [InlineData(Drop, 49, 100, true)]
    [InlineData(Drop, 50, 100, false)]
    [InlineData(CardBox, 50, 299, true)]
    [InlineData(CardBox, 50, 300, false)]
    public void NothingIsWastedOnFullStaminaOrFullBoxes(uint id, uint stamina, uint cards, bool isAsked)
    {
        MngUserData.SetPlayerData(new PlayerData
        {
            user_rank = 1,
            stamina = stamina,
            stamina_max = 50,
            billing_data = new(0, 0),
            stamina_last_recover_time = (uint)UNIXTime.NowUnixTime
        });
        MngInventoryData.SetInventoryData([new((byte)INVENTORY_TYPE.CARD, cards)]);
        Open(ItemCategoryType.USEITEM, Held(id, 1));
        var detail = Find<ItemListDetailDialog>();
        detail.Open(MngInventoryData.FindItemData(id)!);
        Loop.Run(0.5f);
        Press(detail, "Yes");
        // A question has two buttons, a notice only one.
        Assert.Equal(isAsked ? 2 : 1, ButtonsOf(Top).Length);
        if (!isAsked) return;
        Answer(answer =>
        {
            answer.ItemUpdateNotify([new((uint)TAB_TYPE.ITEM, [Held(id, 0)])]);
            answer.UseItemByUserR();
        });
        Answer(static answer => answer.GetItemListR());
        Decide(^1);
        // The question with two buttons has to give way to the notice with one before that can be
        // closed.
        Until(static () => ButtonsOf(Top).Length == 1);
        Loop.Run(0.5f);
        Decide(0);
        Until(() => RequestCount == 3 && !detail.IsShown);
        // The used item has gone from the list, and only the quartz is left.
        Until(() => Amounts is ["50"]);
    }

    /// <summary>
    /// Three bouquets bring 600. From 999,999,399 the sale ends exactly on 999,999,999 and passes
    /// without a warning; one coin more would go over it, so the player is warned.
    /// </summary>
    [Theory]
    [InlineData(999_999_999 - 600, false)]
    [InlineData(999_999_999 - 599, true)]
    public void ASaleThatWouldLoseMoneyIsAskedForAgain(uint money, bool isWarned)
    {
        MngUserData.SetPlayerData(new PlayerData { user_rank = 1, money = money, billing_data = new(0, 0) });
        Open(ItemCategoryType.SELLITEM, Held(Bouquet, 3));
        var (sale, confirm) = (Find<ItemListSellDialog>(), Find<ItemListSellConfirmDialog>());
        sale.Open(MngInventoryData.FindItemData(Bouquet)!);
        Loop.Run(0.5f);
        // The dialog starts with one piece, so two presses choose all three.
        Press(sale, "More");
        Press(sale, "More");
        Press(sale, "Yes");
        Assert.Equal("600", TextOf(confirm, "Price/Number"));
        if (isWarned)
        {
            Press(confirm, "Yes");
            Decide(0);
            // Refusing the warning leads back to the confirmation, and nothing has been sent: the
            // only request is still the one from opening.
            Assert.Equal((1, confirm), (RequestCount, Top));
        }
        Answer(answer =>
        {
            answer.ItemUpdateNotify([new((uint)TAB_TYPE.ITEM, [Held(Bouquet, 0)])]);
            answer.SellItemR();
        });
        Answer(static answer => answer.GetItemListR());
        Press(confirm, "Yes");
        // Agreeing to the sale brings the warning up again, and only accepting it sends the sale.
        if (isWarned) Decide(^1);
        Until(() => RequestCount == 3 && !sale.IsShown && !confirm.IsShown);
        // The quartz is not for sale, so the list is empty once the bouquets are gone.
        Until(() => Amounts is []);
    }

    [Fact]
    public void ARefusedSaleIsNotCalledDone()
    {
        Open(ItemCategoryType.SELLITEM, Held(Bouquet, 3));
        var sale = Find<ItemListSellDialog>();
        sale.Open(MngInventoryData.FindItemData(Bouquet)!);
        Loop.Run(0.5f);
        Press(sale, "Yes");
        // The refusal has to be in place before the confirmation sends the sale.
        Refuse();
        Press(Find<ItemListSellConfirmDialog>(), "Yes");
        // The question about pictures, which a test lacks, may be there already.
        Until(() => RequestCount == 2);
        ConfirmError();
        Loop.Run(0.5f);
        // A refused sale does not reload the list, so there is no third request, and the sale
        // dialog stays open for another try.
        Assert.Equal((2, true), (RequestCount, sale.IsShown));
    }

    /// <summary>
    /// Half of 99 is 49.5 and becomes 49. At the left end the slider still chooses one, since a
    /// sale of nothing makes no sense.
    /// </summary>
    [Theory]
    [InlineData(0f, "1")]
    [InlineData(0.5f, "49")]
    [InlineData(1f, "99")]
    public void TheSliderChoosesAtLeastOne(float share, string count)
    {
        Open(ItemCategoryType.SELLITEM, Held(Bouquet, 99));
        var sale = Find<ItemListSellDialog>();
        sale.Open(MngInventoryData.FindItemData(Bouquet)!);
        Loop.Run(0.5f);
        sale.Transform.Find("Frame/Window/Slider")!.GetComponent<Slider>()!.Value = share;
        Assert.Equal(count, TextOf(sale, "Chosen/Number"));
        // The button takes one away but stops at one, so 49 becomes 48 and 1 stays 1.
        Press(sale, "Less");
        Assert.Equal($"{Math.Max(int.Parse(count) - 1, 1)}", TextOf(sale, "Chosen/Number"));
    }
}
