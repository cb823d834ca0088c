/*
 * Opens the extension dialog over an inventory of a given capacity and clicks More step by step,
 * checking that each step adds ten places for a price of five until the slider is at its end.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class ExtensionTests : StoreTest
{
    /// <summary>The slider has a place for each amount that fits, and the arrows reach every one.</summary>
    [Theory]
    [InlineData(SubMenuExtension_Dialog.ExtensionType.Equip, INVENTORY_TYPE.EQUIP, 140, 1)]
    [InlineData(SubMenuExtension_Dialog.ExtensionType.Spirit, INVENTORY_TYPE.CARD, 200, 10)]
    [InlineData(SubMenuExtension_Dialog.ExtensionType.Spirit, INVENTORY_TYPE.CARD, 10, 29)]
    public void RoomIsSoldByTens(SubMenuExtension_Dialog.ExtensionType type, INVENTORY_TYPE box, uint capacity, int most)
    {
        Push(answer => answer.InventoryNotify([new InventoryData((byte)box, capacity)]));
        var node = LoadTemplate("scenes/menu/ExtensionDialog");
        string TextOf(string path) => node.Transform.Find("Frame/Window/" + path)!.GetComponent<Label>()!.Text;
        node.GetComponent<SubMenuExtension_Dialog>()!.Open(type);
        Loop.Run(0.5f);
        // Goes one step past the end: with most = 1 the second pass must still show +10 and 5,
        // because the click on More had nowhere to go.
        for (var steps = 1; steps <= most + 1; steps++)
        {
            var shown = Math.Min(steps, most);
            Assert.Equal(($"+{shown * 10}枠", $"{shown * 5}"), (TextOf("Places"), TextOf("Price/Number")));
            node.Transform.Find("Frame/Window/More")!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
            Loop.Run(0.2f);
        }
    }
}
