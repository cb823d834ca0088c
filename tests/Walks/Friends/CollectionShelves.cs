/*
 * Visits the collection twice from the menu, once with nothing in it and once after keepsakes have
 * been put into the store. The second visit must show a single new mark, and leaving must clear it
 * both from the menu and from the saved list.
 */
namespace Velda.Walks;

/// <summary>The empty cabinet; then one with keepsakes, whose marks last for one visit.</summary>
sealed class CollectionShelves : Walk
{
    protected override void Play()
    {
        Tap("Menu");
        Tap("Entries/Collection");
        UntilSays("まだコレクションがありません");
        Look("empty");
        CloseDialog();
        Leave();

        ChangeStored(
            (_, holdings) => Array.ForEach([1001u, 1101u, 1201u, 1401u, 1601u, 1102u], id => holdings.Give(REWARD_TYPE.COLLECTION, id, 1)));
        // Six keepsakes are stored, but only 1101 is reported here as an update, hence the single
        // mark on the shelves.
        MngInventoryData.UpdateCollectionItemData([new(10000001, 1101)]);
        Tap("Entries/Collection");
        Until(() => CanTap("Left/Thing"));
        Look("shelves");
        Assert.Single(FindAll("List/New"));
        Assert.True(Says("？？？"));
        Tap("Middle/Thing");
        UntilSays("大きいほうの半分");
        Look("detail");
        CloseDialog();
        Wheel(default, -20);
        Look("lower shelves", 1);
        Leave();
        Assert.False(Shows("Collection/New"));
        Assert.Empty(SaveDataManager.Instance.OptionSaveData.m_CloudData!.m_NewCollectionIdList);
        Look("menu");
    }

    void Leave()
    {
        Settle();
        Back();
        Until(() => CanTap("Entries/Collection"));
    }
}
