/*
 * Runs in two visits. The first looks through a slayer's detail, dresses him, has a second costume
 * refused and then restarts the game; the second finds the note left behind, checks that the first
 * costume has lasted and goes on to the recommended team. Prepare supplies the costumes,
 * friendships and equipment that these screens show.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>A veteran has a team recommended, looks at his slayers and dresses one.</summary>
sealed class DeckDetail : DeckWalk
{
    const uint Costume = 10000101;

    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.Give(REWARD_TYPE.COSTUME, Costume, 1);
        // Two costumes are needed: one is saved, the other is refused.
        holdings.Give(REWARD_TYPE.COSTUME, Costume + 1, 1);
        var leader = player.Characters[0];
        CharacterRules.AddExperience(Tables, leader, 700);
        (leader.love_victim_num, leader.mind_scale_type, leader.chara_condition) = (2, (byte)MIND_SCALE_TYPE.LIGHT, 1);
        leader.last_condition_time = (uint)WalkClock.Beginning.ToUnixTimeSeconds();
        // The index runs from 0 to 3, so the friends get 70, 140, 210 and 280 points and differ in
        // what they show.
        foreach (var (i, friend) in player.Characters.Skip(1).Take(4).Index())
            CharacterRules.AddFriendship(Tables, leader, friend.chara_id, 70u * (uint)(i + 1));
        // Needs at least three pieces, or RemoveRange throws. The three new ones are worn by
        // Corvin from the start.
        player.Equipment.RemoveRange(0, 3);
        foreach (var id in (uint[])[400011, 400012, 400013]) holdings.AddEquipment(id).chara_id = Corvin;
    }

    protected override void Play()
    {
        EnterDeck();
        Tap(Card(1, 1));
        UntilScreen(SceneName.CharaDetailScene);
        Look("detail", after: 1);
        // Play begins anew after the restart, and the note tells the second visit from the first.
        // The costume must still be the first one, so this also shows that the refused one wasn't
        // kept.
        if (Visit > 0 && Recall("dressed") != null)
        {
            Assert.Equal(Costume, MngCharaData.FindAtCharaId(Corvin)!.CostumeId);
            Back();
            Recommend();
            return;
        }
        Tap("Body/Figure");
        LookAtMotion("figure", 1.2f);
        foreach (var button in (string[])["Panel/Status", "Body/Card", "Weapon/Icon", "Buttons/Friendship"]) LookAtDialog(button);
        Dress();
        SwitchSlayer();
        // Has to come before the restart; without the note the next visit would dress him all over
        // again.
        Remember("dressed", "");
        Restart();
    }

    void LookAtDialog(string button)
    {
        Tap(button);
        Until(() => DialogBehaviour.ExistsActiveDialog);
        Look(button.Replace('/', ' '));
        CloseDialog();
    }

    void Dress()
    {
        Tap("Buttons/Costume");
        TapText("白銀の礼装");
        Look("costume");
        // One costume has just been chosen, so a single mark may be left. The two searches can
        // find the same node, which Distinct counts once.
        Assert.Single(FindAll("Costume/New").Concat(FindAll("Rows/New")).Distinct());
        TapText("閉じる");
        // The choice is awaited in the stored data only after the dialog has closed.
        Until(() => Stored.Characters[0].chara_costume_id == Costume);

        // Makes the next request of this kind fail, so it must be set before the dialog closes and
        // sends it.
        RefuseNext(FUNCTIONS.UPDATE_CHARA_VIEW_COSTUME);
        Tap("Buttons/Costume");
        TapText("紅蓮の夜会服");
        TapText("閉じる");
        Until(() => DialogBehaviour.ActiveStack.Any(dialog => dialog is CommonDialog));
        CloseDialog();
        Look("refused costume");
    }

    void SwitchSlayer()
    {
        Tap("Buttons/Other");
        Look("others");
        TapText("イザウラ");
        Wait(1);
        Look("another");
        Tap("Buttons/Friendship");
        UntilSays("コルヴィン");
        CloseDialog();
    }

    void Recommend()
    {
        Until(() => CanTap("Top/Change") && IsSettled);
        var screen = Find<FormationUIRoot>();
        new LazyDialog<RecommendPartyDialogUI>("scenes/charadeck/RecommendPartyDialog").Use(screen, dialog => dialog.Open(1));
        TapText("OK");
        Until(() => StoredTeam(1).Length == 3);
        // One snapshot serves both checks, so they judge the same state: three pieces for each of
        // the three members, and no support place left empty.
        var stored = Stored;
        Assert.All(StoredTeam(1), id => Assert.Equal(3, stored.Equipment.Count(piece => piece.chara_id == id)));
        Assert.DoesNotContain(stored.SupportDeck, place => place.card_uniqid == 0);
        EnterShift();
        Look("full list");
        Drag(new Vector2(200, -110), new Vector2(-200, -100));
        Look("scrolled", after: 1.5f);
        Tap("BackButton");
        Look("recommended", after: 1.5f);
    }
}
