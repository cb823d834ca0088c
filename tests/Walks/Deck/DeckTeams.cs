/*
 * Takes a new player through the team pages and the member change, mostly on team 2. The steps
 * build on each other: FormTeam fills the team, Refusals leaves it as it was and returns to its
 * page, and only then is it decided and compared with the store. Shown reads what is on the screen
 * and StoredTeam what was saved, and much of the walk is about when the two may differ.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>A new player looks at the teams and changes them.</summary>
sealed class DeckTeams : DeckWalk
{
    const uint Away = 10000004;

    protected override void Prepare(Player player, Holdings holdings)
    {
        foreach (var id in (uint[])[Third, Away]) holdings.AddCharacter(id);
        (player.Expeditions[0].chara_id, player.Expeditions[0].expedition_id) = (Away, Tables.Expeditions.First().ExpeditionId);
        // Her expedition isn't closed yet, which is why she can neither join a team nor change her
        // equipment below.
        player.Expeditions[0].expedition_flag = (int)EXPEDITION_FLAG.RESULT;
        player.NewIcons.Clear();
    }

    protected override void Play()
    {
        EnterDeck();
        Look("top");
        TurnPages();
        EnterShift();
        Look("shift");
        FormTeam();
        Refusals();
        TapText("決定");
        Until("Top/Change");
        Settle();
        Assert.Equal([Isaura, Corvin, Third], StoredTeam(2));
        Look("decided");
        // The number on the card must exceed her own attack, so the team has to add something to
        // it.
        Assert.True(long.Parse(Text("Deck2/Member1/Attack/Number")) > MngCharaData.FindAtCharaId(Isaura)!.GetTotalAttack());
        Tap("Top/Friendship");
        UntilSays("はじまりの三人");
        Look("friendship skills");
        CloseDialog();
        DetailFromTheList();
        Back();
        UntilScreen(SceneName.Home);
        Assert.Equal(2u, SaveDataManager.Instance.UserSaveData.m_SelectedTeamId);
    }

    void TurnPages()
    {
        Tap("Arrows/Left");
        UntilSays("パーティ5");
        // A page has to come to rest before the next turn. The pages form a ring: left from the
        // first leads to the fifth, and a drag to the left leads on to the first again.
        Wait(1);
        Drag(new Vector2(100, 150), new Vector2(-50, 150));
        UntilSays("メインパーティ");
        Wait(1);
        Tap("Arrows/Right");
        UntilSays("パーティ2");
        Wait(1);
        Hold(Card(2, 1));
        UntilSays("スキルと能力");
        Look("skills");
        CloseDialog();
        Tap("Top/Friendship");
        UntilSays("発動している友情スキルはありません");
        Look("no friendship");
        CloseDialog();
    }

    void FormTeam()
    {
        Place(Away, Card(2, 3));
        // The place stays empty, shown as 0, because a member who is away is refused.
        Assert.Equal([Corvin, 0, 0], Shown(2));
        Place(Isaura, Card(2, 2), () => Look("carrying"));
        UntilSays("灯の下の相棒");
        LookAtMotion("balloon", 1.8f);
        Place(Third, Card(2, 3));
        Tap("Buttons/Status");
        Settle();
        var leader = PlaceOf(Card(2, 1));
        // The drop lands 85 units off the middle of the second card and must still count as a swap
        // of the two.
        Drag(leader, PlaceOf(Card(2, 2)) - new Vector2(0, 85), beforeRelease: () => Look("swapping"));
        Assert.Equal([Isaura, Corvin, Third], Shown(2));
    }

    /// <summary>A detail saves the changes first, and the footer leads from the member change back to the teams.</summary>
    void DetailFromTheList()
    {
        EnterShift();
        Drag(Card(2, 3), 0, -350);
        Tap(Waiting(Away));
        UntilScreen(SceneName.CharaDetailScene);
        // Opening the detail has saved the removal without a tap on the decide button. The stored
        // team leaves out the empty place that Shown would give as 0.
        Assert.Equal([Isaura, Corvin], StoredTeam(2));
        Tap("Buttons/Equipment");
        UntilSays("戻るまで、装備は変更できません");
        Look("away");
        CloseDialog();
        Back();
        Until(() => CanTap("Buttons/Decide") && IsSettled);
        Tap("Footer/Formation");
        Until(() => CanTap("Top/Change") && IsSettled);
        EnterShift();
        Drag(Card(2, 2), 0, -350);
        Tap("Footer/Formation");
        TapText("はい");
        Until(() => CanTap("Top/Change") && IsSettled);
        // Corvin was dragged out just before, but leaving by the footer with "はい" drops the
        // unsaved change, so he is back.
        Assert.Equal([Isaura, Corvin, 0], Shown(2));
    }

    void Refusals()
    {
        // A dialog that comes over a drag ends it.
        Drag(PlaceOf(Card(2, 3)), new Vector2(180, -200), beforeRelease: () =>
        {
            Back();
            UntilSays("変更を保存せずに戻りますか");
        });
        TapText("いいえ");
        // The drag was cut short over another spot, so the third member must be back in place and
        // no carried card may be left.
        Assert.Equal([Isaura, Corvin, Third], Shown(2));
        Assert.False(Shows("CarriedMember/Member"));
        Tap("Footer/Home");
        TapText("いいえ");

        Tap("Arrows/Right");
        Wait(1);
        Drag(Card(3, 1), 0, -350);
        Assert.Equal([0u, 0, 0], Shown(3));
        Tap("Arrows/Left");
        // Team 2 is on the screen and complete, yet the decision is refused because team 3 has
        // just been emptied. The check covers the other teams too, and its message names the one
        // at fault.
        TapText("決定");
        UntilSays("メンバーのいないパーティ");
        Look("empty team");
        Assert.True(Says("パーティ3"));
        CloseDialog();
        Wait(1);
        Place(Third, Card(3, 3));
        // Goes back to team 2, where Play expects to be when it decides.
        Tap("Arrows/Left");
    }
}
