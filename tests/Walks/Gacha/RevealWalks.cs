/*
 * Walks over the check scene of the reveal, where the text of the tapped button picks the draw.
 * Each waits for objects of the scene by their path, takes looks on the way, and judges the end by
 * the entries in the list of results. Leave closes the front and waits until it has gone, so that
 * the next draw can be tapped in the same scene.
 */
namespace Velda.Walks;

/// <summary>The reveal by itself, with chosen rarities.</summary>
abstract class RevealWalk : Walk
{
    protected override string FirstScene => SceneName.GachaProductionCheck;

    protected void Leave()
    {
        Tap("Front/Close", within: 60);
        Until(() => !Shows("Stage/Front"));
    }
}

/// <summary>A card that seems to have three stars has four, and makes its entrance.</summary>
sealed class GachaRevealRare : RevealWalk
{
    protected override void Play()
    {
        TapText("精霊 3→4");
        Until("Temple/Hall");
        LookAtMotion("temple", 2, 6);
        Until("Front/Skip");
        LookAtMotion("soul", 2.1f, 6);
        Until("CardFlip/Back");
        LookAtMotion("rise", 3.8f, 18);
        // Looked at once the card's back is up: from here on the button offers no way past the
        // card.
        Assert.False(Shows("Front/Skip"));
        LookAtMotion("entrance", 3.6f);
        Look("name", 0);
        Until("CardFlip/Face");
        Assert.True(Shows("Rarity/Glory"), "a dark frame flashes between the entrance and the card");
        LookAtMotion("card", 2);
        Until("Front/Again");
        Look("end");
        Assert.Equal(4, Find("Rarity/Stars").Transform.Children.Count(static star => star.Node.ActiveSelf));
        Assert.False(Shows("Results/Show"));

        // The same once more, by the short way: the card is seen all the same.
        Tap("Front/Again");
        Tap("Front/Skip");
        Until("CardFlip/Face");
        Assert.False(Shows("CloseUp"));
        Until("Front/Again");
        Look("alone in the list");
        Assert.Single(FindAll("Results/Spirit"));
        Leave();
    }
}

/// <summary>Draws of many, left alone, hurried and skipped; what an earlier draw left in its slots stays hidden.</summary>
sealed class GachaRevealMany : RevealWalk
{
    protected override void Play()
    {
        TapText("11体");
        Until("Front/Skip");
        LookAtMotion("fall", 2.4f);
        Look("souls", 0);
        Until("CardFlip/Back");
        LookAtMotion("plain card and thing", 4.4f, 18);
        Until("Front/Again", 90, () => TapAt(0, -300));
        Look("eleven");
        // Three things and eight spirits make up the eleven drawn.
        Assert.Equal((3, 8), (FindAll("Results/Thing").Count(), FindAll("Results/Spirit").Count()));
        Leave();

        foreach (var count in (int[])[2, 5, 7])
        {
            TapText($"{count}体");
            Tap("Front/Skip");
            var (cards, wasShown) = (0, false);
            // Counts the moments when a face appears, not the polls that see it: shown, shown,
            // hidden, shown makes two.
            Until("Front/Again", 60, () =>
            {
                Step();
                if (Shows("CardFlip/Face") && !wasShown) cards++;
                wasShown = Shows("CardFlip/Face");
            });
            // Two cards turn up whatever the count, while the list holds the whole draw: for 7,
            // two cards and seven entries. The draw of 2 follows one of 11, so old slots still
            // showing would make the sum too large.
            Assert.Equal((2, count), (cards, FindAll("Results/Thing").Count() + FindAll("Results/Spirit").Count()));
            Look($"{count}");
            Leave();
        }

        TapText("お知らせ");
        Until("Front/Close");
        foreach (var notice in (string[])["おまけを", "精霊をプレゼント", "装備をプレゼント", "アイテムをプレゼント"])
        {
            // Waits for each notice before closing it, so they have to come in this order.
            UntilSays(notice);
            CloseDialog();
        }

        Look("thing");
        Assert.False(Shows("Front/Again"));
        Leave();
    }
}
