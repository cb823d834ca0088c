/*
 * Follows LocalSceneChanger from one sub screen to another and checks the order of its calls and
 * that buttons are dead meanwhile. Two Page components write each call to a shared list, and a
 * button in the centre adds "click" to the same list, so one comparison covers both.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class SubScreenTests : ScreenTest
{
    /// <summary>
    /// Shared by the pages and the button's static handler, so the constructor empties it for each
    /// test.
    /// </summary>
    static readonly List<string> s_heard = [];

    sealed class Page : LocalSceneBase
    {
        public override void onLocalSceneInitialize(Action intialized) => Hear("initialize", intialized);
        public override void onLocalSceneTerminate(Action terminated) => Hear("terminate", terminated);
        public override void onLocalSceneBeginLeave(LocalSceneBase to) => Hear("begin leave");
        public override void onLocalSceneLeave(LocalSceneBase to, float ratio) => HearEnds("leave", ratio);
        public override void onLocalSceneEndLeave(LocalSceneBase to) => Hear($"end leave, active {Node.ActiveSelf}");
        public override void onLocalSceneBeginEnter(LocalSceneBase? from) => Hear("begin enter");
        public override void onLocalSceneEnter(LocalSceneBase? from, float ratio) => HearEnds("enter", ratio);
        public override void onLocalSceneEndEnter(LocalSceneBase? from) => Hear("end enter");

        /// <summary>
        /// Writes before it calls on, so that whatever the callback sets off stands after this
        /// entry.
        /// </summary>
        void Hear(string what, Action? then = null)
        {
            s_heard.Add($"{Name}: {what}");
            then?.Invoke();
        }

        void HearEnds(string what, float ratio)
        {
            // Only the two ends are noted, since the ratios between depend on the frames.
            if (ratio is 0f or 1f) Hear($"{what} {ratio}");
        }
    }

    readonly Page m_old;
    readonly Page m_new;

    public SubScreenTests()
    {
        s_heard.Clear();
        m_old = new SceneNode("old", Root.Transform).AddComponent<Page>();
        m_new = new SceneNode("new", Root.Transform).AddComponent<Page>();
        m_new.Node.SetActive(false);
        AddButton(0, 0, static () => s_heard.Add("click"));
    }

    [Fact]
    public void TheOldOneLeavesBeforeTheNewOneEntersAndNoButtonReactsMeanwhile()
    {
        LocalSceneChanger.ChangeScene(m_old, m_new, Ease.Linear, 0.3f, static () => s_heard.Add("changed"));
        Loop.Run(0.1f);
        // Falls into the 0.3 seconds of leaving, so the list below must hold no click.
        Tap(0, 0);
        Loop.Run(1f);
        // The old page is already inactive at its end leave, before the new one is initialized.
        // The change is reported before the new page's end enter.
        Assert.Equal(
        [
            "old: begin leave", "old: leave 0", "old: leave 1", "old: terminate", "old: end leave, active False",
            "new: initialize", "new: begin enter", "new: enter 0", "new: enter 1", "changed", "new: end enter",
        ], s_heard);
        Tap(0, 0);
        Loop.Run(0.5f);
        Assert.Equal("click", s_heard[^1]);
    }

    [Fact]
    public void ButtonsReactAgainWhenASubScreenIsDestroyedOnItsWay()
    {
        LocalSceneChanger.ChangeScene(m_old, m_new, Ease.Linear, 0.3f, null);
        // The old page goes while buttons are blocked; the block must not outlive it, or the tap
        // below would do nothing.
        SceneObject.Destroy(m_old.Node);
        Loop.Run(0.5f);
        Tap(0, 0);
        Loop.Run(0.5f);
        Assert.Equal("click", s_heard[^1]);
    }
}
