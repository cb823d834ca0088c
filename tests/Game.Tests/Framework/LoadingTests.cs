/*
 * Checks when the loading marks, the touch blocker and the fade cover of the SystemUI scene are
 * on. The loading tests call the static LoadingManager, run Loop past or short of its delays, and
 * compare Shown, which reads the three nodes straight from the scene. Waits are counted: each
 * ActiveSmall needs its DeactiveSmall, and the mark follows the count with a delay. The fade tests
 * use m_heard instead, because there the order of the callbacks matters.
 */
using MasterCreator;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>The loading marks and the covers of the resident interface, as the content has them.</summary>
public class LoadingTests : ScreenTest
{
    readonly SceneNode m_loading;
    readonly List<string> m_heard = [];

    public LoadingTests()
    {
        m_loading = LoadScene("SystemUI").Transform.Find("Loading")!.Node;
        Loop.Step(Frame);
        // Tips would want pictures, and a picture that can't be had takes the mark away.
        TipsMstTable.Deseriaize(TipsMstTable.Pack(new MasterData([])), null);
    }

    (bool Mark, bool Blocks, bool Large) Shown => (IsOn("Small"), IsOn("Blocker"), IsOn("Large"));

    /// <summary>
    /// Looks at the whole chain of parents, so a node under a hidden parent counts as off.
    /// </summary>
    bool IsOn(string name) => m_loading.Transform.Find(name)!.Node.ActiveInHierarchy;

    [Fact]
    public void AShortWaitBlocksTouchesButShowsNothing()
    {
        LoadingManager.ActiveSmall();
        // Too short for the mark, which the other tests find on after 0.6 s. The blocker doesn't
        // wait and is on already.
        Loop.Run(0.4f);
        Assert.Equal((false, true, false), Shown);
        Assert.True(LoadingManager.IsLoading);
        LoadingManager.DeactiveSmall();
        Loop.Run(1f);
        Assert.Equal((false, false, false), Shown);
        Assert.False(LoadingManager.IsLoading);
    }

    [Fact]
    public void TheMarkStaysWhileAnyoneWaitsAndLongEnoughToBeSeen()
    {
        LoadingManager.ActiveSmall();
        LoadingManager.ActiveSmall();
        // Two wait and one is done, so the count is still one and the mark comes.
        LoadingManager.DeactiveSmall();
        Loop.Run(0.6f);
        Assert.Equal((true, true, false), Shown);
        LoadingManager.DeactiveSmall();
        // One release more than there were waits, which must do no harm. 0.2 s later the mark is
        // still on, since it stays for a least time once shown.
        LoadingManager.DeactiveSmall();
        Loop.Run(0.2f);
        Assert.Equal((true, true, false), Shown);
        Loop.Run(1f);
        Assert.Equal((false, false, false), Shown);
    }

    [Fact]
    public void AShortWaitAfterALongOneDoesNotBringTheMarkBack()
    {
        LoadingManager.ActiveSmall();
        Loop.Run(0.6f);
        LoadingManager.DeactiveSmall();
        // A new wait begins just as the mark is about to go, and ends after 0.1 s. Neither the old
        // mark nor the delayed one of this wait may be left 0.6 s later.
        LoadingManager.ActiveSmall();
        Loop.Run(0.1f);
        LoadingManager.DeactiveSmall();
        Loop.Run(0.6f);
        Assert.Equal((false, false, false), Shown);
    }

    [Fact]
    public void AFailedLoadTakesTheMarkAwayForTheQuestionThatFollows()
    {
        // There is nothing under this path, so the load fails and its callback must not come. The
        // blocker has to go by itself, or the question that follows could not be answered.
        GoLoader.LoadOverlay<SceneComponent>("Nowhere/Nothing", _ => m_heard.Add("loaded"));
        // After tests that have used bundles, the search for it takes real time.
        for (var i = 0; i < 2_000 && Shown.Blocks; i++)
        {
            Loop.Step(0.01f);
            // The search goes on outside the loop, so steps alone would use up the 2,000 tries
            // before it is done.
            Thread.Sleep(1);
        }
        Assert.False(Shown.Blocks);
        Assert.Empty(m_heard);
    }

    [Fact]
    public void AfterAQuestionTheMarkComesBackForThoseWhoStillWait()
    {
        LoadingManager.ActiveSmall();
        LoadingManager.ActiveSmall();
        Loop.Run(0.6f);
        // Hides the mark for the two who wait now. One of them finishes, and the one left over
        // stays hidden.
        LoadingManager.HoldSmall(true);
        LoadingManager.DeactiveSmall();
        Loop.Run(0.6f);
        Assert.Equal((false, false, false), Shown);
        // A wait that begins during the hold does show the mark. When it ends, the mark goes
        // again, because only the held wait is left.
        LoadingManager.ActiveSmall();
        Loop.Run(0.6f);
        Assert.Equal((true, true, false), Shown);
        LoadingManager.DeactiveSmall();
        Loop.Run(1f);
        Assert.Equal((false, false, false), Shown);
        // The held wait is still not over, so its mark comes back. The last DeactiveSmall then
        // brings the count to zero.
        LoadingManager.HoldSmall(false);
        Loop.Run(0.6f);
        Assert.Equal((true, true, false), Shown);
        LoadingManager.DeactiveSmall();
        Loop.Run(1f);
        Assert.Equal((false, false, false), Shown);
    }

    [Fact]
    public void TheLargeLayerHandsOverToTheSmallMark()
    {
        LoadingManager.ActiveSmall();
        LoadingManager.ActiveLarge(SceneName.Race);
        Loop.Run(0.7f);
        // The small mark would be due after 0.7 s but gives way to the large layer. When that
        // goes, the mark is there at once, without a new delay.
        Assert.Equal((false, true, true), Shown);
        LoadingManager.DeactiveLarge();
        Assert.Equal((true, true, false), Shown);
        // Clears the mark although the wait from the beginning was never ended by a DeactiveSmall.
        LoadingManager.SmallLoadingForceHide();
        Loop.Run(1f);
        Assert.Equal((false, false, false), Shown);
    }

    [Fact]
    public void FadesJoinTheirLikeAndOverrideTheirOpposite()
    {
        // Nothing is covered yet, so there is nothing to fade and the callback comes all the same.
        FadeManager.FadeIn(() => m_heard.Add("clear already"));
        FadeManager.FadeOut(() => m_heard.Add("out 1"));
        // Joins the fade already under way and ends with it: "out 2" is heard within 0.4 s in
        // spite of the 10 s asked for.
        FadeManager.FadeOut(10f, () => m_heard.Add("out 2"));
        Loop.Run(0.4f);
        Assert.Equal(["clear already", "out 1", "out 2"], m_heard);

        m_heard.Clear();
        FadeManager.FadeIn(() => m_heard.Add("interrupted"));
        Loop.Step(Frame);
        // Turns round a fade-in that is one frame old. Its callback isn't lost but comes after
        // "covered" and before "clear".
        FadeManager.FadeOutAndIn(() => m_heard.Add("covered"), () => m_heard.Add("clear"));
        Loop.Run(1f);
        Assert.Equal(["covered", "interrupted", "clear"], m_heard);
        Assert.False(FadeManager.GetFadeAnime(FadeUIType.System)!.Node.ActiveSelf);
    }

    [Fact]
    public void WhatAFadeTellsMayBeginTheNextOne()
    {
        // Starts a new fade from within a callback. "first" belongs to the running fade and is
        // told with it, while "again" has to wait for the end of the new one.
        FadeManager.FadeOut(() => FadeManager.FadeOutForce(() => m_heard.Add("again")));
        FadeManager.FadeOut(() => m_heard.Add("first"));
        Loop.Run(0.4f);
        Assert.Equal(["first"], m_heard);
        Loop.Run(0.4f);
        Assert.Equal(["first", "again"], m_heard);
    }
}
