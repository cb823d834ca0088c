/*
 * Fills icon and card templates through their SetUI and SetIcon calls and checks which parts end
 * up active. The constructor answers atlas lookups with a blank one-pixel atlas, and Dispose puts
 * back a finder that finds nothing before the base cleans up. The helpers at the end reduce an
 * icon to the sorted names of its active direct children, so the order of the nodes in the
 * template doesn't matter.
 */
using Common;
using UI;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class IconTests : StoreTest
{
    const uint Sword = 100002, Ring = 300003, Gift = 301001;

    public IconTests()
    {
        var blank = Texture.FromPixels("blank", 1, 1, new byte[4]);
        Assets.FindWith(name => new Atlas(name, blank));
    }

    public override void Dispose()
    {
        Assets.FindWith<Atlas>(static _ => null);
        base.Dispose();
    }

    [Theory]
    [InlineData(Icon.Type.Money, 0, "Base Picture")]
    [InlineData(Icon.Type.Equip, Sword, "Base Picture Rarity Attribute")]
    [InlineData(Icon.Type.Equip, Ring, "Base Picture Glints Rarity")]
    [InlineData(Icon.Type.Recipe, Sword, "Base Picture Rarity Attribute")]
    [InlineData(Icon.Type.Gift, Gift, "Base Picture Rarity Mind")]
    [InlineData(Icon.Type.TitleIcon, 1, "Picture")]
    [InlineData(Icon.Type.Item, 1, "")]
    [InlineData(Icon.Type.None, 0, "")]
    public void EachKindShowsItsOwnParts(Icon.Type type, uint id, string parts)
    {
        var (icon, ends) = (LoadTemplate("UI/Common/ItemIcon").GetComponent<ItemIconUI>()!, 0);
        // Everything is switched on for a weapon first, so the second call must also clear what
        // the first one left: a surviving Lock, New or Amount would show up among the parts.
        icon.SetUI(Sword(), 3, isNew: true, isLock: true, 7, ItemIconUI.Display.All, null);
        icon.SetUI(type, id, 5, ItemIconUI.Display.None, () => ends++);
        Assert.Equal(Sorted(parts), PartsOf(icon));
        // The callback must run exactly once, even for the kinds that end up showing nothing.
        Assert.Equal(1, ends);

        // This local function hides the constant of the same name, hence the qualified
        // IconTests.Sword.
        static EquipMst Sword() => EquipMstTable.Require(IconTests.Sword);
    }

    [Fact]
    public void FlagsShowMoreOrLessOfTheSameThing()
    {
        var icon = LoadTemplate("UI/Common/ItemIcon").GetComponent<ItemIconUI>()!;
        icon.SetUI(EquipMstTable.Require(Sword), rank: 3, isNew: true, isLock: true, amount: 12345, ItemIconUI.IconDisplay, null);
        Assert.Equal(Sorted("Base Picture"), PartsOf(icon));
        // No second SetUI is made, so the icon must have kept rank, lock, new and amount from the
        // first call while they were hidden.
        icon.SetDisplayFlags(ItemIconUI.Display.All);
        Assert.Equal(Sorted("Base Picture Rarity Attribute Rank Lock New Amount"), PartsOf(icon));
        Assert.Equal("icon_attribute_none_nomark", icon.AttributeSpriteName);
        Assert.Equal("×12,345", TextOf(icon, "Amount"));
    }

    /// <summary>
    /// The amount already includes the bonus: 1200 with a bonus of 200 reads as 1,000 plus 200.
    /// Zero hides the label, which the test reads as null.
    /// </summary>
    [Theory]
    [InlineData(1500, 0, "×1,500")]
    [InlineData(1200, 200, "×1,000（+200）")]
    [InlineData(0, 0, null)]
    public void ARewardTellsHowMuchOfItAnEventHasAdded(uint amount, uint bonus, string? text)
    {
        var (icon, ends) = (LoadTemplate("UI/Common/RewardIcon").GetComponent<RewardIcon>()!, 0);
        icon.SetIcon(REWARD_TYPE.MONEY, 0, amount, bonus, null, null, () => ends++);
        var label = icon.Transform.Find("Amount")!.Node.GetComponent<Label>()!;
        Assert.Equal(text, label.Node.ActiveSelf ? label.Text : null);
        Assert.Equal((1, bonus != 0), (ends, label.Color != Color.White));
        // The same icon is filled again without a bonus, so a colour left from the first filling
        // would be caught.
        icon.SetIcon(REWARD_TYPE.MONEY, 0, 1, null, null, null);
        Assert.Equal(Color.White, label.Color);
    }

    [Fact]
    public void AnIconWithoutAnActionLetsTouchesThrough()
    {
        var (icon, taps) = (LoadTemplate("UI/Common/RewardIcon").GetComponent<RewardIcon>()!, 0);
        void Fill(Action? onClick)
        {
            icon.SetIcon(REWARD_TYPE.ITEM, 1, 0, onClick, null, null);
            Loop.Run(0.5f);
            Tap(0, 0);
            Loop.Run(0.5f);
        }

        // The button lies under the icon and adds ten, so the total tells who got each tap: 10
        // means the first went through, 11 that only the icon took the second, and 20 or 21 that
        // the button was reached again.
        AddButton(0, 0, () => taps += 10);
        Fill(null);
        Assert.Equal(10, taps);
        Fill(() => taps++);
        Assert.Equal(11, taps);
    }

    [Fact]
    public void ACardIsInOneUseAtATime()
    {
        var card = LoadTemplate("UI/Common/SmallCard").GetComponent<SmallCardUI>()!;
        card.SetUI(new CardDataWithMst(CardMstTable.Instance.First()), 0, CardUI.Display.All, CardUI.MultipleCardType.MainChara, null);
        card.SetEquipedVisible(true);
        card.SetCheckedVisible(true, 3);
        // Checked replaces equipped without anyone clearing it, and hiding equipped afterwards
        // must not take the check mark away.
        Assert.Equal((false, true, true), (card.IsEquiped, card.IsChecked, card.IsToggle));
        Assert.Equal(["Checked"], ActiveBelow(card.Transform.Find("States")!));
        card.SetEquipedVisible(false);
        Assert.True(card.IsChecked);
        card.SetCheckedVisible(false, 0);
        Assert.Empty(ActiveBelow(card.Transform.Find("States")!));
    }

    static string TextOf(Component icon, string part) => icon.Transform.Find(part)!.Node.GetComponent<Label>()!.Text;

    static string[] PartsOf(Component icon) => [.. ActiveBelow(icon.Transform).Order()];

    static IEnumerable<string> ActiveBelow(Transform parent) =>
        parent.Children.Where(static child => child.Node.ActiveSelf).Select(static child => child.Name);

    /// <summary>
    /// Removing empty entries turns "" into an empty array, which is what an icon without active
    /// parts yields.
    /// </summary>
    static string[] Sorted(string parts) => [.. parts.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order()];
}
