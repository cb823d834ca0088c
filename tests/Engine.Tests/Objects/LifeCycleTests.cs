/*
 * Checks when components wake, start, update and go, and what a copy of a node carries with it.
 * Witness writes a line into the shared list s_steps at each of its steps, and the tests compare
 * that list with the order they expect. Waking and enabling happen within the call that makes a
 * node active, while start and updates need a step of the loop. Small components that hide their
 * node, count witnesses or throw provide the special cases.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class LifeCycleTests : EngineTest
{
    static readonly List<string> s_steps = [];

    /// <summary>
    /// The list is static and xUnit makes a new instance for each test, so what the last test wrote
    /// is cleared here.
    /// </summary>
    public LifeCycleTests() => s_steps.Clear();

    class Witness : SceneComponent
    {
        /// <summary>
        /// The two marked fields are carried into a copy; Runtime has no mark and starts afresh.
        /// </summary>
        [SceneField] public SceneComponent? mFriend;
        [SceneField] public int mNumber;
        public int Runtime;

        /// <summary>
        /// The comparison shows that a component can already be found on its node while it wakes.
        /// </summary>
        protected override void OnWake() => s_steps.Add($"wake {Name} {GetComponent<Witness>() == this}");
        protected override void OnEnabled() => s_steps.Add($"enable {Name}");
        protected override void OnStart() => s_steps.Add($"start {Name}");
        protected override void OnUpdate() => s_steps.Add($"update {Name}");
        protected override void OnLateUpdate() => s_steps.Add($"late {Name}");
        protected override void OnDisabled() => s_steps.Add($"disable {Name}");
        protected override void OnDestroyed() => s_steps.Add($"destroy {Name}");
    }

    class HidesItself : SceneComponent
    {
        /// <summary>
        /// Runs in the middle of its node's waking, before the children have had their turn.
        /// </summary>
        protected override void OnWake() => Node.SetActive(false);
    }

    class CountsWitnesses : SceneComponent
    {
        protected override void OnWake() => s_steps.Add($"{Node.GetComponentsInChildren<Witness>().Length} to come");
    }

    class Fails : SceneComponent
    {
        protected override void OnUpdate() => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void StepsRunInOrder()
    {
        var node = new SceneNode("a");
        node.AddComponent<Witness>();
        Loop.Step(0.1f);
        node.SetActive(false);
        node.SetActive(true);
        // Destroy waits for the end of the frame: the node still gets its update and late update
        // in the next step. Afterwards it compares equal to null, though the variable still holds
        // the object.
        SceneObject.Destroy(node);
        Assert.True(node != null);
        Loop.Step(0.1f);
        Assert.True(node == null);
        // Waking and starting happen once. Switching the node off and on brings another disable
        // and enable, and nothing more.
        Assert.Equal(
            ["wake a True", "enable a", "start a", "update a", "late a", "disable a", "enable a",
                "update a", "late a", "disable a", "destroy a"],
            s_steps);
    }

    [Fact]
    public void NothingWakesBeforeItsNodeIsActive()
    {
        var parent = new SceneNode("p");
        parent.SetActive(false);
        new SceneNode("c", parent.Transform).AddComponent<Witness>();
        Loop.Step(0.1f);
        Assert.Empty(s_steps);
        parent.SetActive(true);
        // No step is needed: SetActive wakes what lies below before it returns.
        Assert.Equal(["wake c True", "enable c"], s_steps);
    }

    [Fact]
    public void NodeThatHidesItselfWhileWakingKeepsItsChildrenAsleep()
    {
        // A dormant node stays asleep while it is put together, so its components and children are
        // in place when Awaken wakes them.
        var root = SceneNode.CreateDormant("root");
        root.AddComponent<HidesItself>();
        new SceneNode("c", root.Transform).AddComponent<Witness>();
        root.Awaken();
        Assert.Empty(s_steps);
        // The hiding component does not wake a second time; otherwise it would hide the node again
        // and the child would stay asleep.
        root.SetActive(true);
        Assert.Equal(["wake c True", "enable c"], s_steps);
    }

    [Fact]
    public void WhoWakesSeesWhatWillWakeBelow()
    {
        var root = SceneNode.CreateDormant("root");
        root.AddComponent<CountsWitnesses>();
        new SceneNode("a", root.Transform).AddComponent<Witness>();
        new SceneNode("b", root.Transform).AddComponent<Witness>().Node.SetActive(false);
        root.Awaken();
        // The parent wakes first and already finds "a", which has yet to wake. "b" is switched off
        // itself, so it is neither counted nor woken.
        Assert.Equal(["1 to come", "wake a True", "enable a"], s_steps);
    }

    [Fact]
    public void CopyCarriesSceneFieldsAndLeadsIntoItself()
    {
        var template = new SceneNode("row");
        var child = new SceneNode("child", template.Transform);
        var outside = new SceneNode("outside").AddComponent<Witness>();
        var first = template.AddComponent<Witness>();
        var second = child.AddComponent<Witness>();
        (first.mFriend, first.mNumber, first.Runtime) = (second, 7, 9);
        second.mFriend = outside;
        child.Transform.LocalPosition = new Vector3(1, 2, 3);

        // Given a component, Instantiate copies its whole node with the children and returns the
        // matching component of the copy.
        var copy = SceneObject.Instantiate(first);

        Assert.Equal("row(Clone)", copy.Name);
        Assert.Equal((7, 0), (copy.mNumber, copy.Runtime));
        // A reference into the copied tree leads to the copied child; one that leads out of it, as
        // the child's does, keeps its target.
        Assert.Same(copy.Transform.GetChild(0).Node, copy.mFriend!.Node);
        Assert.Same(outside, ((Witness)copy.mFriend).mFriend);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.GetChild(0).LocalPosition);
    }

    [Fact]
    public void NothingComesOfWhatIsDoneToADestroyedNode()
    {
        var node = new SceneNode("late");
        SceneObject.DestroyNow(node);
        // Calls on a destroyed node do not throw or log. The component that comes back counts as
        // null and takes no steps.
        Assert.True(node.AddComponent<Witness>() == null);
        node.SetActive(true);
        node.Transform.SetParent(new SceneNode("other").Transform);
        // A destroyed parent does not keep the copy itself from being made.
        Assert.True(SceneObject.Instantiate(new SceneNode("template"), node.Transform) != null);
        Loop.Step(0.1f);
        Assert.Empty(s_steps);
        Assert.Null(Scene.FindNode("late"));
        Assert.Empty(Logged);
    }

    [Fact]
    public void ExceptionIsLoggedAndTheFrameGoesOn()
    {
        new SceneNode("bad").AddComponent<Fails>();
        new SceneNode("good").AddComponent<Witness>();
        Loop.Step(0.1f);
        Assert.Contains(Logged, entry => entry.Kind == LogKind.Exception && entry.Text.Contains("broken"));
        // The failing node was made first, and its exception must not keep the other from its
        // update.
        Assert.Contains("update good", s_steps);
    }
}
