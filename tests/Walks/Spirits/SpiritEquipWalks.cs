/*
 * Tries the ways by which a slayer comes to wear another card: from a card's detail, from the list
 * of slayers, from the deck, and under the tutorial's guide. The first walk takes them in turn and
 * reads WornByCorvin from the stored player after each, with a refused request before two of the
 * successes. The tutorial walk instead moves the stored player to the right step, loads that state
 * into the game and follows the guide's words from button to button.
 */
namespace Velda.Walks;

/// <summary>The list and a card's detail lead to equipping; a support card is taken only after a question.</summary>
sealed class SpiritListAndEquip : SpiritWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        // Only cards that no slayer wears may go, or a slayer would be left with a card that isn't
        // there. The list is complete before the first one is taken away.
        var free = player.Cards.Where(card => player.Characters.TrueForAll(slayer => slayer.card_uniqid != card.card_uniqid)).ToList();
        foreach (var card in free.Take(4)) holdings.Lose(card);
        // Gives TakeSupportCard a card in the support deck to find.
        player.SupportDeck[0].card_uniqid = holdings.AddCard(Rare).card_uniqid;
        holdings.AddCard(Rare + 1);
        holdings.AddCard(10104011);
    }

    protected override void Play()
    {
        EnterMenu();
        Look("menu");
        Enter("ToList");
        Look("list");
        LookAtDetails();
        EquipFromDetail();
        GoBack();
        Enter("ToEquip");
        Look("slayers");
        TakeSupportCard();
        GoBack();
        GoBack();
        Tap("Deck1/Member1/Card");
        Enter("Buttons/Spirit");
        Until(() => CanTap("Wardrobe/Decide") && IsSettled);
        var card = Pick(card => !card.IsEquipped());
        Enter("Wardrobe/Decide");
        Until(() => CanTap("Buttons/Spirit") && IsSettled);
        Look("back at the slayer");
        Assert.Equal(card.CardUniqueId, WornByCorvin);
    }

    ulong WornByCorvin => Stored.Characters.Single(slayer => slayer.chara_id == Corvin).card_uniqid;

    void LookAtDetails()
    {
        Pick(card => card.CardId == 10104011);
        Look("two slayers");
        Enter("Window/Skills");
        Look("their skills");
        Enter("SkillDetailDialog/Close");
        Enter("SpiritDetailDialog/Ok");

        var awakened = Pick(card => card.CardId == Rare + 1);
        Tap("Body/Lock");
        TapText("覚醒前の絵を使用");
        Look("awakened");
        Tap("Body/Story");
        Until("MessageWindow/Window/Text");
        Look("story");
        // Each round confirms the question if it is there and otherwise goes back to call it up.
        // IsPlaying is asked again after the wait, because a step back after the story's end would
        // close the card's detail instead.
        Until(() => !AdvManager.IsPlaying, 90, () => { Wait(0.5f); if (Says("はい")) TapText("はい"); else if (AdvManager.IsPlaying) Back(); });
        Enter("SpiritDetailDialog/Ok");
        // The two taps in the detail must have reached the stored card: locked is 1, and the
        // picture from before the awakening is 0.
        Assert.Equal((1, 0), (StoredCard(awakened).card_lock, StoredCard(awakened).view_evo_num));
    }

    void EquipFromDetail()
    {
        var card = Pick(card => card.CardId == 10104011);
        Enter("Window/Equip");
        Until(() => CanTap("Wardrobe/Decide") && IsSettled);
        Look("compared");
        RefuseNext(FUNCTIONS.UPDATE_MAIN_CARD);
        Tap("Wardrobe/Decide");
        UntilSays("装備できませんでした");
        CloseDialog();
        // The wardrobe stays open with its choice after the refusal, so the same button is enough
        // for the second try.
        Enter("Wardrobe/Decide");
        Until(() => Shows("List/CardGrid") && IsSettled);
        Assert.Equal(card.CardUniqueId, WornByCorvin);
    }

    void TakeSupportCard()
    {
        TapText("コルヴィン");
        // TapText doesn't wait for the next panel as Enter does, and Pick needs the new grid.
        Rest();
        var card = Pick(card => card.IsSupport());
        // Taking the card out of the support deck is a request of its own. If it is refused, the
        // slayer must not get the card either, which the check before the second try makes sure
        // of.
        RefuseNext(FUNCTIONS.UPDATE_SUPPORT_CARD);
        Tap("Wardrobe/Decide");
        TapText("はい");
        UntilSays("外せませんでした");
        CloseDialog();
        Assert.NotEqual(card.CardUniqueId, WornByCorvin);
        Tap("Wardrobe/Decide");
        TapText("はい");
        UntilSays("別の精霊を置きますか");
        // Yes leads to the support deck to fill the gap, so one step back is needed to reach the
        // slayers again.
        TapText("はい");
        Until(() => CanTap("Top/Rely"));
        GoBack();
        Until(() => Shows("Slayers") && IsSettled);
        Assert.Equal(card.CardUniqueId, WornByCorvin);
    }
}

/// <summary>The tutorial's guide leads from the deck through the leader's detail to a new card, and on to the team.</summary>
sealed class SpiritEquipTutorial : SpiritWalk
{
    protected override void Play()
    {
        ChangeStored((player, holdings) =>
        {
            player.Profile.tutorial_id = (byte)TUTORIAL_ID.CARD_UPDATE;
            holdings.AddCard(10103011);
        });
        var isLoaded = false;
        // The stored player was changed behind the game's back. The deck may open only once the
        // new state has been loaded, or it would show the old tutorial step and lack the new card.
        MngLoadInfo.Send(_ => isLoaded = true);
        Until(() => isLoaded);
        SceneLoader.LoadScene(SceneName.CharaDeck);
        UntilSays("リーダーをお選び");
        ReadUntil(() => CanTap("Deck1/Member1/Card"));
        Tap("Deck1/Member1/Card");
        UntilSays("精霊の技を使えます");
        ReadUntil(() => CanTap("Buttons/Spirit"));
        Tap("Buttons/Spirit");
        UntilSays("呼んでいますよ");
        ReadUntil(() => CanTap("0002/Card"));
        Look("card");
        Tap("0002/Card");
        // The button can be tapped before the guide speaks again, so both are waited for.
        Until(() => CanTap("Wardrobe/Decide") && NavigationUI.IsPlaying);
        Look("decide");
        Tap("Wardrobe/Decide");
        UntilSays("三人ひと組");
        Look("on to the team");
        // The first check reads the stored player and the second the game's own data, so both
        // sides must know of the change.
        Assert.Equal((byte)TUTORIAL_ID.CHARA_TEAM, Stored.Profile.tutorial_id);
        Assert.Equal(10103011u, MngCharaData.FindAtCharaId(Corvin)!.ToCardData()!.CardId);
    }
}
