/*
 * Walks through combining and awakening, from the choice of a card to the stored result.
 * SpiritCombining and SpiritAwakening note what the preview promises, have the first request
 * refused, repeat it and compare the outcome. SpiritLessons plays the guided version of both and
 * checks that it costs nothing. SpiritProductions runs the two animations in their check scenes,
 * with no use of the stored player. Each relies on SpiritWalk to find cards in the grid and to
 * wait for panels.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>Ten materials, both warnings, a refusal; an ordinary success is what the preview said.</summary>
sealed class SpiritCombining : SpiritWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.Give(REWARD_TYPE.CARD, Common, 5);
        holdings.Give(REWARD_TYPE.CARD, Rare, 1);
        holdings.Give(REWARD_TYPE.CARD, Wisp, 5);
        // Isaura's card is set to level 30 together with the experience belonging to that level,
        // so that WarnOfCap has a card that can't grow further.
        var capped = player.Cards.Single(card => card.chara_id == Isaura);
        (capped.card_level, capped.card_exp) = (30, Tables.CardLevels[30].NeedExp(RARITY.RARE2));
    }

    protected override void Play()
    {
        EnterMenu("ToCombine");
        Look("bases");
        var card = Pick(card => card.CardId == Common && card.IsEquipped());
        Look("no materials");
        Assert.False(CanTap("Combination/Go"));
        Enter("Combination/Choose");
        // One more than allowed: the eleventh pick brings up the message about the limit and
        // leaves ten chosen. The list is fixed first, as each pick may change which cards qualify.
        foreach (var material in Grid.List.Where(CardChoice.MayGo).Take(11).ToList()) Pick(other => other == material);
        UntilSays("10体まで");
        CloseDialog();
        Look("ten chosen");
        Enter("Materials/Decide");
        Look("preview");
        // Preview and gold are read before the request, since both are different once the card has
        // grown.
        var foretold = Find<SpiritOverViewUI>().After.Data;
        var gold = Stored.Profile.money;

        RefuseNext(FUNCTIONS.COMBINE_CARD);
        Combine();
        UntilSays("合成できませんでした");
        CloseDialog();
        Combine();
        Until("Controls/Skip");
        LookAtMotion("gathering", 3.2f);
        LookAtMotion("growing", 6f);
        Until(() => CanTap("Controls/Ok"));
        Look("grown");
        Assert.True(Shows("Words/LimitBreak"));
        Enter("Controls/Ok");
        Look("after");
        var grown = StoredCard(card);
        // Five values are held against the preview, while the limit break must be exactly 4.
        Assert.Equal((foretold.card_level, foretold.card_exp, foretold.card_attack, foretold.card_defense, foretold.card_luck, 4u),
            (grown.card_level, grown.card_exp, grown.card_attack, grown.card_defense, grown.card_luck, grown.card_limit_break));
        // The price is taken off once, so the refused try has cost nothing.
        Assert.Equal(gold - 750, Stored.Profile.money);
        GoBack();
        // Wisps serve as material only, so the list of bases must hold all stored cards but them.
        Assert.Equal(Stored.Cards.Count(left => left.card_id != Wisp), Grid.List.Count);
        WarnOfCap();
    }

    void WarnOfCap()
    {
        Pick(card => card.MainCharaId == Isaura);
        Enter("Combination/Choose");
        LockChosen();
        // LockChosen ends with the list of materials open and nothing chosen, so the pick can
        // follow directly.
        Pick(card => card.IsConmbinMtl);
        Enter("Materials/Decide");
        Look("capped");
        Tap("Combination/Go");
        UntilSays("レベルが上限です");
        TapText("いいえ");
        Until(() => CanTap("Combination/Go"));
        // After a no to the warning the chosen wisp must not have been used up.
        Assert.Contains(Stored.Cards, card => card.card_id == Wisp);
    }

    /// <summary>A material that the player locks, and then leaves the list, is chosen no more.</summary>
    void LockChosen()
    {
        var wisp = Pick(card => card.IsConmbinMtl);
        Enter("Materials/Decide");
        Assert.True(CanTap("Combination/Go"));
        Enter("Combination/Choose");
        SwitchLock(wisp);
        GoBack();
        // The wisp was chosen and confirmed, then locked without a new confirmation. If the button
        // still answered, a locked card could be used up.
        Assert.False(CanTap("Combination/Go"));
        Enter("Combination/Choose");
        // Unlocks it again, because WarnOfCap needs a material that can be picked.
        SwitchLock(wisp);
    }

    void SwitchLock(CardDataWithMst card)
    {
        // A long press opens the detail without changing the choice. The same button locks and
        // unlocks, so two calls cancel each other out.
        Hold(CellOf(card).Node);
        Tap("SpiritDetailDialog/Window/Body/Lock");
        Enter("SpiritDetailDialog/Ok");
    }

    /// <summary>
    /// Ends with the answer to the warning, which the Rare card among the materials calls up. What
    /// follows is left to the caller, as it may be a refusal or the animation.
    /// </summary>
    void Combine()
    {
        Tap("Combination/Go");
        UntilSays("レア度の高い精霊");
        TapText("はい");
    }
}

/// <summary>A short recipe can't be confirmed; a full one changes the card and opens its episode.</summary>
sealed class SpiritAwakening : SpiritWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.Give(REWARD_TYPE.CARD, Rare, 1);
        holdings.Give(REWARD_TYPE.CARD, 10104011, 1);
        holdings.Give(REWARD_TYPE.CRIMSON_POINT, 0, 3000);
        // Exactly the materials for one awakening of the Rare card, looked up by the id it will
        // have: 10102011 becomes 10102012. The other card's recipe therefore stays short.
        foreach (var need in Tables.CardEvolutions.Where(row => row.CardId == Rare + 1))
            holdings.Give(REWARD_TYPE.MATERIAL, need.MaterialId, need.MaterialNum);
    }

    protected override void Play()
    {
        EnterMenu("ToAwake");
        Look("sleepers");
        Pick(card => card.CardId == 10104011);
        Look("short");
        Assert.False(CanTap("Recipe/Go"));
        GoBack();
        var card = Pick(card => card.CardId == Rare);
        var foretold = Text("After/Attack/Value");
        Assert.True(Shows("After/Mask"));
        RefuseNext(FUNCTIONS.EVO_CARD);
        Tap("Recipe/Go");
        UntilSays("覚醒できませんでした");
        CloseDialog();
        Tap("Recipe/Go");
        Until("Controls/Skip");
        LookAtMotion("awakening", 8f, 18);
        UntilSays("月蝕の夜」");
        Look("episode");
        CloseDialog();
        Look("awakened");
        Enter("Controls/Ok");
        // The promised attack was read as text, so the stored number is turned into text as well.
        // All 3000 points are spent by the one awakening that went through.
        Assert.Equal((Rare + 1, foretold, 0u), (StoredCard(card).card_id, $"{StoredCard(card).card_attack}", Stored.Profile.crimson_point));
        // A card that has been awakened must drop out of the list of those that still can be.
        Assert.DoesNotContain(card, Grid.List);
        Assert.Contains(MngCharaData.FindCharaDetailData(Corvin)!.card_album_data, entry => entry.card_id == Rare + 1);
    }
}

/// <summary>Both lessons, one after the other, at no cost, by a player who swipes over each list as it slides in.</summary>
sealed class SpiritLessons : SpiritWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        var digits = player.Profile.sub_tutorial_id.ToCharArray();
        // The field holds one digit for each lesson, at the position of its enum value, so only
        // these two characters change.
        digits[(int)SUB_TUTORIAL_ID.COMBINE_CARD] = digits[(int)SUB_TUTORIAL_ID.EVO_CARD] = (char)('0' + (int)SUB_TUTORIAL_STATUS.LOCK);
        player.Profile.sub_tutorial_id = new(digits);
        holdings.Give(REWARD_TYPE.CARD, Common, 30);
    }

    protected override void Play()
    {
        var (gold, cards) = (Stored.Profile.money, Stored.Cards.Count);
        ReadUntil(() => CanTap("Footer/Formation"));
        Tap("Footer/Formation");
        Follow("ずいぶん集まって", "Top/Spirits");
        Follow("分けてもらうと", "ToCombine");
        var card = FollowToCard("この子にしましょう");
        Until(() => NavigationUI.IsPlaying && CanTap("Combination/Choose"));
        Tap("Combination/Choose");
        UntilSays("力を分けてくれる");
        ReadUntil(() => !NavigationUI.IsPlaying);
        // These cells are tapped directly, without scrolling, while the lesson is on. The list is
        // fixed first because a tap may change what is selectable.
        foreach (var cell in Grid.Cells.Where(cell => cell.IsSelectable).ToList()) Tap(cell.Card);
        Look("lent cards");
        Tap("Materials/Decide");
        Follow("どれだけ増えるか", "Combination/Go");
        UntilSays("限界突破です");
        Look("limit break");
        ReadUntil(() => CanTap("Controls/Ok"));
        Tap("Controls/Ok");

        Follow("覚醒のとき", "ToAwake");
        FollowToCard("覚醒させる精霊");
        Follow("必要な素材", "Recipe/Go");
        SkipProduction();
        Tap("Controls/Ok");
        Until(() => MovieUIRoot.IsMovie);
        Look("film", 2);
        UntilSays("まぶしい", 120);
        ReadUntil(() => !NavigationUI.IsPlaying);
        Look("done");
        Assert.Equal((CardGrowth.LessonCardId + 1, 1u), (StoredCard(card).card_id, StoredCard(card).card_limit_break));
        // Neither gold nor cards may have changed, so the lent cards are gone again, both in the
        // stored player and in the game.
        Assert.Equal((gold, cards, cards), (Stored.Profile.money, Stored.Cards.Count, MngCardData.Count));
        Enter("ToCombine");
        // The guide has to give back the buttons for sorting, going back and the footer.
        Assert.True(CanTap("CardGrid/Sort") && CanTap("BackButton") && CanTap("Footer/Formation"));
    }

    /// <summary>
    /// Two waits in a row: the first makes sure that the guide really says the words, the second
    /// reads on until it lets the button through.
    /// </summary>
    void Follow(string words, string button)
    {
        ReadUntil(() => Says(words));
        ReadUntil(() => NavigationUI.IsPlaying && CanTap(button));
        Tap(button);
    }

    CardDataWithMst FollowToCard(string words)
    {
        Find("CardGrid");
        Wait(0.25f);
        // Swipes a quarter of a second after the grid appears, while it may still be sliding in.
        // The lesson's card must be among the cells all the same.
        Drag(Vector2.Zero, new Vector2(0, 300));
        ReadUntil(() => Says(words));
        Look(words);
        var cell = Grid.Cells.First(cell => cell.Data!.CardId == CardGrowth.LessonCardId);
        var card = cell.Data!;
        Wait(1);
        // The same spot at which ReadUntil turns the guide's lines; the card has to answer after
        // such a tap too.
        TapAt(270, 60);
        Tap(cell.Card);
        return card;
    }
}

/// <summary>The check scenes play both productions without a player; every step can be skipped.</summary>
sealed class SpiritProductions : SpiritWalk
{
    /// <summary>
    /// Starts right in the check scene, so no step through home or the deck comes before Play.
    /// </summary>
    protected override string FirstScene => SceneName.SpiritCombineCheck;

    protected override void Play()
    {
        Tap("Form/Great");
        Look("form");
        Tap("Form/Start");
        SkipProduction();
        Look("great success", 1);
        Tap("Controls/Ok");
        Until(() => CanTap("Form/Start"));
        SceneLoader.LoadScene(SceneName.SpiritAwakeCheck);
        UntilScreen(SceneName.SpiritAwakeCheck);
        Tap("Form/Start");
        SkipProduction();
        Look("skipped awakening");
        Tap("Controls/Ok");
        Until(() => CanTap("Form/Start"));
    }
}
