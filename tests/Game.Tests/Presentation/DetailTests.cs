/*
 * Tests the detail dialogs for rewards, equipment and spirits, together with the equipment panel.
 * DetailDialog is reached through static calls and shows one detail at a time, so the tests look
 * at the stack of active dialogs to see what is open. Notices write into m_heard what the caller
 * is told. Where a lock is changed, the server's answer is queued before Ok is pressed, and its
 * notification updates the data that is checked afterwards.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class DetailTests : StoreTest
{
    /// <summary>
    /// Unknown is an id for which the tests expect no recipe and no slayer.
    /// </summary>
    const uint Sword = 100003, Ring = 300003, Unknown = 999;

    readonly List<string> m_heard = [];

    public DetailTests()
    {
        var blank = Texture.FromPixels("blank", 1, 1, new byte[4]);
        // Gives a one-pixel atlas for whatever name is asked, so the dialogs need no real
        // pictures.
        Assets.FindWith(name => new Atlas(name, blank));
        LoadScene("scenes/detaildialog/DetailDialog");
    }

    public override void Dispose()
    {
        DetailDialog.Destroy();
        // The finder is static, so it is replaced by one that finds nothing.
        Assets.FindWith<Atlas>(static _ => null);
        base.Dispose();
    }

    /// <summary>
    /// Empty when no dialog is open, which is what the tests wait for after Ok.
    /// </summary>
    static string Shown => string.Join(" ", DialogBehaviour.ActiveStack.Select(static dialog => dialog.GetType().Name));

    DetailDialog.Notices Listen(string who) => new(
        () => m_heard.Add($"{who} opens"), () => m_heard.Add($"{who} opened"),
        () => m_heard.Add($"{who} closes"), () => m_heard.Add($"{who} closed"));

    static void Press(Component below, string path)
    {
        below.Transform.Find(path)!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Loop.Run(0.3f);
    }

    /// <summary>
    /// Money has no detail to show, but its caller still hears all four notices and can go on. An
    /// unknown recipe gives neither a dialog nor a notice.
    /// </summary>
    [Theory]
    [InlineData(REWARD_TYPE.EQUIP, Sword, "EquipDetailDialog", "it opens, it opened")]
    [InlineData(REWARD_TYPE.RECIPE, Sword, "EquipDetailDialog", "it opens, it opened")]
    [InlineData(REWARD_TYPE.TITLE, 3, "RewardDetailDialog", "it opens, it opened")]
    [InlineData(REWARD_TYPE.RECIPE, Unknown, "", "")]
    [InlineData(REWARD_TYPE.MONEY, 0, "", "it opens, it opened, it closes, it closed")]
    public void EachRewardHasItsDialog(REWARD_TYPE type, uint id, string dialog, string heard)
    {
        DetailDialog.OpenSmartly(type, id, 1, Listen("it"));
        Loop.Run(0.3f);
        Assert.Equal((dialog, heard), (Shown, string.Join(", ", m_heard)));
    }

    /// <summary>
    /// The pauses meet the first dialog at three stages: before a frame has run, shortly after the
    /// start and after half a second.
    /// </summary>
    [Theory]
    [InlineData(0f)]
    [InlineData(0.05f)]
    [InlineData(0.5f)]
    public void ADetailTakesThePlaceOfTheLastOneWhoseCallerHearsNoMore(float pause)
    {
        DetailDialog.OpenSmartly(REWARD_TYPE.EQUIP, Sword, 1, Listen("first"));
        Loop.Run(pause);
        // Forgets what the first caller heard up to now. From here on a word to "first" would be
        // an error.
        m_heard.Clear();
        DetailDialog.OpenSmartly(REWARD_TYPE.TITLE, 3, 1, Listen("second"), sortOrder: 77);
        Loop.Run(0.5f);
        Assert.Equal("RewardDetailDialog", Shown);
        var isReleased = false;
        DetailDialog.RequestReleaseResource(() => isReleased = true);
        // The release has to wait while a detail is open, and it is carried out once Close has
        // finished.
        Assert.False(isReleased);
        // The sort order that was passed in goes to both values of the panel.
        Assert.Equal((77, 77), (DialogBehaviour.ActiveStack[0].GetPanel!.SortingOrder, DialogBehaviour.ActiveStack[0].GetPanel!.Depth));
        DetailDialog.Close();
        Loop.Run(0.5f);
        Assert.True(isReleased);
        // The second caller is not told about the closing either when it comes from
        // DetailDialog.Close.
        Assert.Equal(["second opens", "second opened"], m_heard);
    }

    [Fact]
    public void WhoAsksForTheStatusOfAnUnknownSlayerIsNotKeptWaiting()
    {
        var dialog = LoadTemplate("UI/Details/CharaStatusDetailDialog").GetComponentInChildren<CharaStatusDetailDialog>(true)!;
        dialog.Open(Unknown, () => m_heard.Add("closed"));
        Loop.Run(0.3f);
        // No dialog appears, but the callback for closing is called.
        Assert.Equal(("", "closed"), (Shown, string.Join(", ", m_heard)));
    }

    [Fact]
    public void ALockIsSentWhenItHasChanged()
    {
        Push(static answer => answer.EquipUpdateNotify([new CharaEquipData { equip_uniqid = 7, equip_id = Sword }]));
        // Two clicks bring the lock back to where it was, so Ok has nothing to send and no answer
        // is queued. One click leaves a change.
        foreach (var clicks in (int[])[2, 1])
        {
            DetailDialog.Open(MngEquipData.FindByUniqueId(7), canLock: true);
            Loop.Run(0.3f);
            var dialog = DialogBehaviour.ActiveStack[0];
            for (var i = 0; i < clicks; i++) Press(dialog, "Frame/Window/Lock");
            if (clicks == 1)
                Answer(static answer =>
                {
                    // The new lock state reaches MngEquipData through this notification.
                    answer.EquipUpdateNotify([new CharaEquipData { equip_uniqid = 7, equip_id = Sword, equip_lock = 1 }]);
                    answer.UpdateEquipDetailR();
                });
            Press(dialog, "Frame/Window/Ok");
            Until(static () => Shown == "");
            Assert.Equal(clicks == 1, MngEquipData.FindByUniqueId(7)!.IsLocked);
        }
    }

    [Fact]
    public void TheLockAndThePictureOfASpiritAreSentTogether()
    {
        const uint awakened = 10101012;
        static CardData Card(byte isLocked, byte showsAwakened) =>
            new()
            {
                card_uniqid = 9,
                card_id = awakened,
                card_rarity = (uint)RARITY.RARE3,
                card_level = 1,
                card_lock = isLocked,
                view_evo_num = showsAwakened
            };
        Push(static answer => answer.CardUpdateNotify([Card(0, 1)]));
        DetailDialog.Open(MngCardData.FindAtCardUniqueId(9), canLock: true);
        Until(static () => Shown == "SpiritDetailDialog");
        Loop.Run(0.3f);
        // Counted after the dialog has opened, so that earlier requests do not matter.
        var (dialog, requests) = (DialogBehaviour.ActiveStack[0], RequestCount);
        Press(dialog, "Frame/Window/Body/Lock");
        Press(dialog, "Frame/Window/Body/Picture");
        // The two buttons change just the dialog. Nothing is sent before Ok.
        Assert.Equal(requests, RequestCount);

        Answer(static answer =>
        {
            answer.CardUpdateNotify([Card(1, 0)]);
            answer.UpdateCardDetailR();
        });
        Press(dialog, "Frame/Window/Ok");
        Until(static () => Shown == "");
        // Lock and picture go out in a single request.
        Assert.Equal(requests + 1, RequestCount);
        Assert.True(MngCardData.FindAtCardUniqueId(9) is { IsLock: true, IsViewEvoCard: false });
    }

    [Fact]
    public void EquipmentTellsHowItGrows()
    {
        // The needed experience is a total, not an amount for each rank: rank D begins at 1000 and
        // C at 2000. The four rarities have equal numbers, so the rarity of the piece has no
        // influence.
        LoadTable("LevelupEquip", "equip_rank,equip_rare1_need_exp,equip_rare2_need_exp,equip_rare3_need_exp,equip_rare4_need_exp,capital",
            "1,0,0,0,0,E", "2,1000,1000,1000,1000,D", "3,2000,2000,2000,2000,C");
        var detail = LoadTemplate("UI/Details/EquipDetail").GetComponent<UIEquipDetail>()!;
        Label LabelAt(string path) => detail.Transform.Find(path)!.GetComponent<Label>()!;
        EquipDataWithMst Piece(uint id, uint exp, uint attack) =>
            new(new CharaEquipData { equip_id = id, equip_exp = exp, equip_attack = attack });
        (string, string, string, float) Words() => (LabelAt("Parameter/Value").Text,
            LabelAt("Parameter/Rank").Text, LabelAt("Experience/Text").Text,
            detail.Transform.Find("Experience/Gauge")!.GetComponent<SpriteWidget>()!.FillAmount);

        detail.SetupCompare(Piece(Sword, 1250, 50), Piece(Sword, 2100, 40));
        // Value and rank come from the second piece, the experience from the first: 2000 - 1250 =
        // 750 are missing, and 250 of the 1000 between the ranks fill a quarter of the gauge.
        Assert.Equal(("40", "C", "NEXT 750", 0.25f), Words());
        // Red marks the attack that falls from 50 to 40, yellow the rank that rises from D to C.
        Assert.Equal((VeldaColor.Red, VeldaColor.Yellow), (LabelAt("Parameter/Value").Color, LabelAt("Parameter/Rank").Color));

        detail.Setup(Piece(Sword, 2100, 50));
        // 2100 is beyond the last row of the table, so there is no next rank and the gauge is
        // full.
        Assert.Equal(("50", "C", "MAX", 1f), Words());
        // A table entry is not a piece that somebody owns, so it has no rank and no experience.
        detail.Setup(EquipMstTable.Require(Ring));
        Assert.Equal(("―", "NEXT 0", 0f), (Words().Item2, Words().Item3, Words().Item4));
        // The cast picks the overload for table entries. Null must clear the value to 0 instead of
        // failing.
        detail.Setup((EquipMst?)null);
        Assert.Equal("0", Words().Item1);
    }
}
