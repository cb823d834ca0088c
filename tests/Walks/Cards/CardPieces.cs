/*
 * Walks through the check scene of shared card lists and dialogs, taking a picture at each stop.
 * Play opens the entries by caption: short pages end with BackButton through Page, dialogs with
 * CloseDialog. The list of 300 cards stays open for ScrollThrough and then SortAndLook, which
 * changes its order and content and finally leaves it.
 */
namespace Velda.Walks;

/// <summary>The lists and dialogs that many screens share, with nothing, one and very many cards.</summary>
sealed class CardPieces : Walk
{
    protected override string FirstScene => "Checks/Cards";

    static List<SpiritScrollItemUI> CellsOf(CardGrid grid) => [.. grid.Cells.Where(cell => cell.Node.ActiveInHierarchy)];

    protected override void Play()
    {
        TapText("精霊 0");
        UntilSays("該当する精霊はいません");
        Page("none");
        TapText("精霊 1");
        Page("one");
        TapText("精霊 300");
        Look("many");
        ScrollThrough(Find<CardGrid>());
        SortAndLook(Find<CardGrid>());
        foreach (var caption in (string[])["並べ替え 1", "並べ替え 2", "並べ替え 3", "スキル 一人", "スキル 数人", "選択 能力",
            "選択 称号", "オーブで回復", "おまかせ編成", "おまかせ結果"])
        {
            TapText(caption);
            Look(caption);
            CloseDialog();
        }
        TapText("おまかせ編成");
        TapText("OK");
        // Both must hold before the picture: the first team has its three positions, and a dialog
        // is active again.
        Until(() => MngTeamData.List[0].CharaPostionDatas.Length == 3 && DialogBehaviour.ExistsActiveDialog);
        Look("recommended", after: 1);
        CloseDialog();
        TapText("立ち絵と物語");
        Page("pictures");
    }

    void Page(string name)
    {
        Look(name);
        Tap("BackButton");
    }

    /// <summary>In no frame does a cell show the picture of another card.</summary>
    void ScrollThrough(CardGrid grid)
    {
        // Holds the indices of cards whose picture was checked. It is a set because a cell stays
        // in view for several frames, and scrolling ends once all cards of the list are in it.
        var seen = new HashSet<int>();
        Until(() => seen.Count == grid.List.Count, meanwhile: () =>
        {
            Wheel(default, -1);
            foreach (var cell in CellsOf(grid))
            {
                Assert.Same(grid.List[cell.Index], cell.Data);
                // A cell whose picture is not active is passed over without counting, so its card
                // must come up again in a later frame.
                if (cell.Node.Transform.Find("Card/Picture") is not { Node.ActiveSelf: true } picture) continue;
                Assert.Equal(cell.Data!.SmallImageIdMain, picture.GetComponent<PictureWidget>()!.Texture!.Name);
                seen.Add(cell.Index);
            }
        }, seconds: 120);
        Assert.Same(grid.List[123], grid.ScrollTo(grid.List[123])!.Data);
    }

    void SortAndLook(CardGrid grid)
    {
        TapText("並べ替え");
        Tap("Buttons/Attack");
        Tap("Descending");
        Tap("Buttons/Sword");
        Look("sort");
        TapText("決定");
        Tap("CardGrid/Status");
        Look("sorted");
        // The tap on Buttons/Sword therefore removes swords from the list rather than keeping only
        // them.
        Assert.DoesNotContain(grid.List, card => card.ToWeaponType() == WEAPON_TYPE.SWORD);
        // Comparing just the attack values lets cards of equal attack stand in any order.
        Assert.Equal(grid.List.Select(card => card.Attack).OrderDescending(), grid.List.Select(card => card.Attack));
        Tap(CellsOf(grid)[0].Card);
        foreach (var view in (string[])["framed", "bare", "fitted"])
        {
            Look(view);
            Tap("Shade");
        }
        Tap("BackButton");
    }
}
