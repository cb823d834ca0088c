/*
 * Drives an `Animator` through a small graph and checks states, clips, triggers and faults. The
 * constructor builds a figure with a lamp below it, gives the animator the graph and wakes the
 * figure. `StateWitness` and `Listener` then write what the engine calls to the shared list
 * `s_told`, whose order the tests compare. Time moves only through `Loop.Step`.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class AnimatorTests : EngineTest
{
    /// <summary>
    /// Static because the graph's reader creates the witnesses, which have no reference to the
    /// test. The constructor must clear it, or entries from an earlier test would remain.
    /// </summary>
    static readonly List<string> s_told = [];

    /// <summary>
    /// Show leads to End after one full round or on the trigger Skip. The block "any" leads to
    /// Pulse from whichever state is current once Count is above 2.
    /// </summary>
    const string Graph = """
        <animator>
          <trigger name="Skip"/> <int name="Count"/>
          <clip name="Show" length="1">
            <track field="position.x" keys="0 0, 1 100" line="true"/>
            <track node="Lamp" field="active" keys="0 0, 0.45 0, 0.5 1" line="true"/>
            <steps node="Lamp" field="word" keys="0 dark, 0.5 bright"/>
            <event time="0" call="OnBegin"/> <event time="0.5" call="OnHalf" value="7"/>
          </clip>
          <clip name="Pulse" length="0.4" loop="true"><event time="0.2" call="OnBegin"/></clip>
          <state name="Idle"/>
          <state name="Show" clip="Show" tags="CanSkip">
            <to state="End" after="1"/><to state="End" when="Skip"/><StateWitness word="show"/>
          </state>
          <state name="End" speed="2"><StateWitness word="end"/></state>
          <state name="Pulse" clip="Pulse"/>
          <any><to state="Pulse" when="Count > 2"/></any>
        </animator>
        """;

    public class StateWitness : StateBehaviour
    {
        [SceneField] public string Word = "";
        public override void OnStateEnter(AnimatorStateInfo state) => s_told.Add($"enter {Word}");
        public override void OnStateExit(AnimatorStateInfo state) => s_told.Add($"exit {Word}");
    }

    /// <summary>
    /// The clip's events find these methods by name, though they are private, and the event's value
    /// "7" arrives as an int. Renaming one breaks the graph.
    /// </summary>
    public class Listener : SceneComponent
    {
        [SceneField] public string Word { get; set; } = "";
        void OnBegin() => s_told.Add("begin");
        void OnHalf(int value) => s_told.Add($"half {value}");
    }

    readonly Animator m_animator;
    readonly SceneNode m_lamp;

    public AnimatorTests()
    {
        s_told.Clear();
        // The catalog must know this assembly before the graph is read, since the graph names
        // `StateWitness` as an element.
        ClassCatalog.Add(typeof(AnimatorTests).Assembly);
        // The figure stays dormant until lamp, listeners and graph are in place, so the animator
        // does not wake without them.
        var node = SceneNode.CreateDormant("figure");
        node.AddComponent<Listener>();
        m_lamp = new SceneNode("Lamp", node.Transform);
        m_lamp.AddComponent<Listener>();
        m_animator = node.AddComponent<Animator>();
        m_animator.Graph = AnimatorXml.Read(Graph, "test", "test.animator");
        node.Awaken();
    }

    [Fact]
    public void AStateThatIsEnteredAgainSetsItsStepsAgain()
    {
        var lamp = m_lamp.GetComponent<Listener>()!;
        m_animator.Play("Show");
        // The step's key at 0 was already applied, so only a real restart brings "dark" back over
        // this value.
        lamp.Word = "changed";
        m_animator.Play("Show");
        Assert.Equal("dark", lamp.Word);
    }

    [Fact]
    public void ClipMovesNodesCallsMethodsAndLeadsOn()
    {
        Assert.Empty(m_animator.FindFaults());
        m_animator.Play("Show");
        // `Play` applies the clip at time 0 at once, before a frame has passed.
        Assert.False(m_lamp.ActiveSelf);
        Loop.Step(0.25f);
        Assert.Equal(25f, m_animator.Transform.LocalPosition.X, 3);
        Assert.True(m_animator.GetCurrentState().HasTag("CanSkip"));
        Loop.Step(0.25f);
        Assert.True(m_lamp.ActiveSelf);
        Assert.Equal("bright", m_lamp.GetComponent<Listener>()!.Word);
        // These two quarters complete the clip's one second, which meets `after="1"` and leads to
        // End.
        Loop.Step(0.25f);
        Loop.Step(0.25f);
        Assert.Equal("End", m_animator.GetCurrentState().Name);
        // The witness hears of the state before the event at time 0 is called, and the old state
        // is left before the new one is entered.
        Assert.Equal(["enter show", "begin", "half 7", "exit show", "enter end"], s_told);
    }

    [Fact]
    public void ReplayStartsAnewWithoutLeavingAndTriggerCountsOnce()
    {
        // Starts at 0.6 of the clip, so that the replay below has a position to go back from.
        m_animator.Play("Show", 0, 0.6f);
        m_animator.Play("Show");
        Assert.DoesNotContain("exit show", s_told);
        Assert.Equal(0f, m_animator.GetCurrentState().NormalizedTime);
        m_animator.SetTrigger("Skip");
        Loop.Step(0.01f);
        Assert.Equal("End", m_animator.GetCurrentState().Name);
        // The condition on Skip still stands in the graph. Show lasts now only because the first
        // transition used the trigger up.
        m_animator.Play("Show");
        Loop.Step(0.01f);
        Assert.Equal("Show", m_animator.GetCurrentState().Name);
    }

    [Fact]
    public void LoopCallsInEveryRoundAndSpeedZeroFreezes()
    {
        m_animator.SetInteger("Count", 3);
        Loop.Step(0.01f);
        s_told.Clear();
        // One long frame holds two and a half rounds.
        Loop.Step(0.3f);
        Loop.Step(0.3f);
        Loop.Step(0.3f);
        // The three steps add 0.9 seconds to a round of 0.4 with its event at 0.2. They pass the
        // calls at 0.2 and 0.6 but not the one at 1.0.
        Assert.Equal(["begin", "begin"], s_told);
        m_animator.Speed = 0f;
        m_animator.SetInteger("Count", 0);
        Loop.Step(0.3f);
        Assert.Equal(2, s_told.Count);
    }

    [Fact]
    public void HiddenNodeStartsAnewUnlessSomethingWasAskedFor()
    {
        m_animator.Play("Show");
        m_animator.SetInteger("Count", 2);
        m_animator.Node.SetActive(false);
        m_animator.Node.SetActive(true);
        // Hiding drops both the state and the parameters: the animator is back in its first state,
        // and Count is 0 again.
        Assert.Equal(("Idle", 0), (m_animator.GetCurrentState().Name, m_animator.GetInteger("Count")));
        m_animator.Node.SetActive(false);
        // A state asked for while the node is hidden is kept and wins over the first state when
        // the node returns.
        m_animator.Play("End");
        m_animator.Node.SetActive(true);
        Assert.Equal("End", m_animator.GetCurrentState().Name);
    }

    [Theory]
    [InlineData("<animator>\n<state name=\"A\" clip=\"B\"/></animator>", "a:2", "\"B\"")]
    [InlineData("<animator><state name=\"A\">\n<to state=\"C\" after=\"1\"/></state></animator>", "a:2", "\"C\"")]
    [InlineData("<animator><state name=\"A\">\n\n<to state=\"A\" when=\"Gone\"/></state></animator>", "a:3", "Gone")]
    public void FaultsAreReportedWithTheirPlace(string text, string place, string word)
    {
        var fault = Assert.Throws<SceneFileException>(() => AnimatorXml.Read(text, "a", "a"));
        Assert.StartsWith(place, fault.Message);
        Assert.Contains(word, fault.Message);
    }
}
