/*
 * Checks the overlay that guides a player through messages, highlighted buttons and pointing
 * arrows. The constructor loads the overlay, and the tests then speak to it through the static
 * methods of NavigationUI. Callbacks made by Hear write into m_heard, which shows both their order
 * and which of them were dropped. Most calls start a fade or a text that takes time, so Loop has
 * to run before a tap can count.
 */
using System.Numerics;
using Common;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class NavigationTests : StoreTest
{
    readonly List<string> m_heard = [];
    /// <summary>
    /// Filled in the constructor, since a field initializer would run before the constructor of the
    /// base class.
    /// </summary>
    readonly SceneNode m_overlay;

    // Not before the engine has begun anew.
    public NavigationTests() => m_overlay = LoadRootTemplate("UI/NavigationUI/NavigationUI");

    Action Hear(string what) => () => m_heard.Add(what);

    /// <summary>
    /// Finds the label even while it is hidden, so the text can be read at any moment.
    /// </summary>
    string Shown => m_overlay.GetComponentInChildren<Home.TalkUI>(includeInactive: true)!.GetComponent<Label>()!.Text;

    /// <summary>Buttons rest between two taps.</summary>
    static void TapAndRest(float x, float y)
    {
        Tap(x, y);
        Loop.Run(0.3f);
    }

    [Fact]
    public void ATapCompletesTheTextAndTheNextOneLeadsOn()
    {
        NavigationUI.BeginFadeOnly();
        Loop.Run(0.1f);
        NavigationUI.PlayMessage("", "{0}の夜は、まだ始まったばかりです。", Vector2.Zero, Hear("next"), "ヴェルダ");
        Loop.Run(0.1f);
        // The full text has 20 characters once the name is filled in. After 0.1 s no more than
        // eight of them are out, so the first tap still has something to complete.
        Assert.InRange(Shown.Length, 1, 8);
        TapAndRest(0, 0);
        Assert.Equal("ヴェルダの夜は、まだ始まったばかりです。", Shown);
        Assert.Empty(m_heard);
        TapAndRest(0, 0);
        Assert.Equal(["next"], m_heard);
        // The end isn't told within the call but in a later frame, hence the check before and
        // after the run.
        NavigationUI.SkipEnd(Hear("end"));
        Assert.Single(m_heard);
        Loop.Run(0.1f);
        Assert.Equal(["next", "end"], m_heard);
        Assert.False(NavigationUI.IsPlaying);
    }

    [Fact]
    public void OnlyTheLiftedButtonCanBeTappedAndItGoesBackToItsPlace()
    {
        var button = AddButton(0, 100, Hear("button"));
        AddButton(0, -100, Hear("other"));
        // The button is taken out of its parent while it is lifted. Its place among its siblings
        // has to be the same afterwards, or the drawing order could change.
        var place = button.Transform.SiblingIndex;
        NavigationUI.BeginFocus(button, Hear("guide"), 0f, 0f, null);
        Loop.Run(0.2f);
        TapAndRest(0, -100);
        Assert.Empty(m_heard);
        TapAndRest(0, 100);
        // The button's own action comes first, then the guide leads on. The tap on the other
        // button before it was swallowed.
        Assert.Equal(["button", "guide"], m_heard);
        Assert.Equal((Root.Transform, place), (button.Transform.Parent, button.Transform.SiblingIndex));

        NavigationUI.BeginFocusWithoutFade(button, Hear("late"));
        // The focus ends before any tap, so "late" is dropped. Both buttons then work as they did
        // before.
        NavigationUI.EndFocusWithoutFade();
        NavigationUI.EndFadeOnly();
        Loop.Run(0.2f);
        TapAndRest(0, -100);
        TapAndRest(0, 100);
        Assert.Equal(["button", "guide", "other", "button"], m_heard);
    }

    [Fact]
    public void OfSeveralFadesOnlyTheLastOneCounts()
    {
        NavigationUI.BeginMessage([], Hear("too slow"), 0.3f, 0f, null);
        // Replaces the fade of 0.3 s that has just begun, and "too slow" is dropped. In the same
        // way the last message overtakes End after 0.1 s, so "given up" isn't heard and the
        // overlay is still playing.
        NavigationUI.BeginMessage([], Hear("dim"), 0f, 0f, null);
        Loop.Run(0.1f);
        NavigationUI.End(0f, 0.3f, Hear("given up"));
        Loop.Run(0.1f);
        NavigationUI.BeginMessage([], Hear("dim again"), 0.3f, 0f, null);
        Loop.Run(1f);
        Assert.Equal(["dim", "dim again"], m_heard);
        Assert.True(NavigationUI.IsPlaying);
    }

    [Fact]
    public void ASecondOverlayGoesAway()
    {
        var second = LoadRootTemplate("UI/NavigationUI/NavigationUI");
        Loop.Step(Frame);
        // The reference itself is still set; the comparison with null is true because the node has
        // been destroyed. The first overlay must survive.
        Assert.True(second == null);
        // The overlay is already there, so the callback comes within the call.
        NavigationUI.CreateInstance(Hear("there"));
        Assert.Equal(["there"], m_heard);
        Assert.True(m_overlay != null);
    }

    [Fact]
    public void AGuideIsShownOnce()
    {
        // WorkShop gets two texts and Episode none, so two taps lead through everything. Episode
        // must still count as read at the end.
        LoadTable("NaviText", "navi_text_key,text,position", "Home0001,a,0/0", "Home0002,b,0/0");
        LoadTable("FirstNavi", "first_navi_key,navi_text_key,navi_texture_key", "WorkShop,Home0001,", "WorkShop,Home0002,");
        NavigationUI.PlayFirstNavi([FirstNaviKey.WorkShop, FirstNaviKey.Episode], Hear("done"));
        for (var i = 0; i < 2; i++)
        {
            // Long enough for a text of one letter to be out, so a single tap leads on.
            Loop.Run(1f);
            Assert.Empty(m_heard);
            Tap(0, 0);
        }
        Loop.Run(1f);
        Assert.Equal(["done"], m_heard);
        Assert.True(NavigationUI.IsRead(FirstNaviKey.WorkShop) && NavigationUI.IsRead(FirstNaviKey.Episode));
        // Already read, so nothing is shown and the callback comes within the call.
        NavigationUI.PlayFirstNavi(FirstNaviKey.WorkShop, Hear("at once"));
        Assert.Equal("at once", m_heard[^1]);
    }

    /// <summary>
    /// The arrow points up at angle 0 and has a scale of 1 at a distance of 335.2. So 100 gives 100
    /// / 335.2 = 0.2983 and 167.6 gives 0.5. A target on the left turns it by 90 degrees, one on
    /// the right by -90.
    /// </summary>
    [Theory]
    [InlineData(0, 335.2f, 0, 1)]
    [InlineData(-100, 0, 90, 0.2983f)]
    [InlineData(100, 0, -90, 0.2983f)]
    [InlineData(0, -167.6f, 180, 0.5f)]
    public void TheDragGuidePointsToItsTarget(float x, float y, float angle, float scale)
    {
        const string Template = "UI/Scenens/Tutorial/ef_tutorial_Charadeck_00/ef_tutorial_Charadeck_00";
        var guide = LoadTemplate(Template).GetComponent<NaviCustomCursorUI>()!;
        // Starts at (20, 30) rather than at zero, so a guide that ignored its starting point would
        // fail.
        guide.Play(Root.Transform.ToWorld(new Vector3(20, 30, 0)), Root.Transform.ToWorld(new Vector3(20 + x, 30 + y, 0)));
        var arrow = guide.Transform.Find("Root/Arrow")!;
        Assert.Equal(20f, guide.Transform.LocalPosition.X, 2);
        Assert.Equal(scale, arrow.LocalScale.Y, 3);
        // Compares cosine and sine instead of the angle, because the same direction can be read as
        // -90 or 270.
        Assert.Equal(MathF.Cos(float.DegreesToRadians(angle)), MathF.Cos(float.DegreesToRadians(arrow.Parent!.LocalEulerAngles.Z)), 3);
        Assert.Equal(x == 0 ? 0f : -MathF.Sign(x), MathF.Sin(float.DegreesToRadians(arrow.Parent.LocalEulerAngles.Z)), 3);
    }
}
