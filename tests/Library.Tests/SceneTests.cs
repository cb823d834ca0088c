/*
 * Checks the scene-graph helpers, two kinds of singleton, delayed callbacks and camera fitting
 * against the engine itself. xUnit builds a new instance of the class for each test, so each
 * starts with its own root node "A", hangs what it needs below it and ends in Dispose, which
 * resets the engine's loop. The tests reuse node names and some search all scenes, so a node that
 * outlived its test could change the result of another.
 */
using System.Numerics;
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Library.Tests;

public sealed class SceneTests : IDisposable
{
    readonly SceneNode m_root = new("A");

    public void Dispose() => Loop.Reset();

    public sealed class Marker : SceneComponent;

    public sealed class Manager : CSingletonSceneComponent<Manager>
    {
        public bool WasInstanceOnWake;

        /// <summary>
        /// The flag can only become true if the base class registers the object before it calls
        /// this method.
        /// </summary>
        protected override void OnWake() => WasInstanceOnWake = Instance == this;
    }

    /// <summary>
    /// Its implicit constructor is public, so new Settings() compiles and has to be refused at run
    /// time.
    /// </summary>
    sealed class Settings : SingletonTemplate<Settings>;

    SceneNode Add(string name, SceneNode? parent = null) => new(name, (parent ?? m_root).Transform);

    [Fact]
    public void A_singleton_component_is_created_found_and_forgotten()
    {
        // Asked before Instance is read, since reading it creates the component when there is
        // none.
        Assert.False(Manager.IsInstanceExist);
        var manager = Manager.Instance;
        Assert.True(manager.WasInstanceOnWake);
        Assert.Equal(typeof(Manager).FullName, manager.Name);

        // A second component on another node is no replacement: when it goes, the first must
        // remain the instance.
        SceneObject.DestroyNow(new SceneNode("second").AddComponent<Manager>());
        Assert.True(ReferenceEquals(manager, Manager.Instance));

        SceneObject.DestroyNow(manager.Node);
        Assert.False(Manager.IsInstanceExist);
        // After quitting, Instance gives null instead of creating a component as it did at the top
        // of this test.
        Loop.Quit();
        Assert.Null(Manager.Instance);
    }

    [Fact]
    public void A_plain_singleton_can_only_be_made_by_itself()
    {
        var settings = Settings.Instance;
        Assert.Same(settings, Settings.Instance);
        Assert.Throws<InvalidOperationException>(() => new Settings());
        Settings.Delete();
        Assert.NotSame(settings, Settings.Instance);
    }

    [Fact]
    public void The_first_match_in_walk_order_wins()
    {
        // The walk goes down before it goes on: A, B, B/x, x. So the x below B wins over the one
        // directly under the root.
        var deep = Add("x", Add("B"));
        Add("x");
        Assert.Equal(deep, m_root.FindDeep("x"));
        Assert.Equal(deep, m_root.Transform.FindDeep("x"));
        Assert.Equal(m_root, m_root.FindDeep("A"));

        // With B inactive, the x below it counts as inactive too, and the plain search goes on to
        // the other x.
        deep.GetParent()!.SetActive(false);
        Assert.NotEqual(deep, m_root.FindDeep("x"));
        Assert.Equal(deep, m_root.FindDeep("x", includeInactive: true));
        // The four are A itself, B and both x. GetChildren leaves out the start node but goes down
        // through the levels.
        Assert.Equal(4, m_root.SearchDeep(_ => true, includeInactive: true).Length);
        Assert.Equal(["B", "x", "x"], m_root.GetChildren(includeInactive: true).GetNameList());
    }

    [Fact]
    public void Missing_components_are_added_once()
    {
        Add("B");
        var marker = m_root.SafeFindComponent<Marker>("B");
        Assert.Equal(marker, m_root.Transform.SafeGetComponentAtName<Marker>("B"));
        Assert.Null(m_root.SafeFindComponent<Marker>("C"));
        // Exactly one marker shows that the second lookup returned the component which the first
        // had added.
        Assert.Single(m_root.GetComponentsInChildrenWithLog<Marker>());
        Assert.Empty(marker!.GetComponentsInChildrenWithoutSelf<Marker>());
        Assert.Single(m_root.GetComponentsInChildrenWithoutSelf<Marker>());
    }

    [Fact]
    public void Operations_that_screens_call_blindly_bear_absent_and_destroyed_objects()
    {
        var marker = Add("B").AddComponent<Marker>();
        SceneObject.DestroyNow(marker.Node);
        // Two kinds of absence take the same calls: a null reference, and a reference that is
        // still set although its node is destroyed.
        foreach (var absent in new[] { null, marker })
        {
            absent.SetActive(true);
            absent.DestroySceneNodeIfExists();
            absent.DestroyAllChild();
            Assert.True(absent.HasBeenDestroyed());
            Assert.False(absent.GetActive());
        }
        ((SceneNode?)null).SafeSetActive("B", true);
        Assert.True(((SceneNode?)null).IsNullOrInactive());
    }

    [Fact]
    public void Parents_are_taken_with_or_without_keeping_the_place_in_the_world()
    {
        m_root.SetPosition(10, 0, 0);
        m_root.Layer = 5;
        var child = new SceneNode("child") { Layer = 1 };
        child.SetLocalPosition(1, 2, 3);
        // SetParent keeps the place in the world and the layer, so the root at x = 10 changes
        // neither.
        child.SetParent(m_root);
        Assert.Equal((new Vector3(1, 2, 3), 1), (child.GetPosition(), child.Layer));
        // Detached, the child's local position is (1, 2, 3) again. SafeSetParent keeps these local
        // values, so x becomes 10 + 1 = 11, and the child takes over layer 5.
        child.SetParent((SceneNode?)null);
        child.SafeSetParent(m_root);
        Assert.Equal((new Vector3(11, 2, 3), 5), (child.GetPosition(), child.Layer));
    }

    [Fact]
    public void Paths_begin_at_the_root()
    {
        var c = Add("C", Add("B"));
        Assert.Equal("A/B/C", c.GetRootPath());
        Assert.Equal("/A", m_root.Transform.GetRootPath());
        // Parents are listed from the nearest upwards, without the node itself.
        Assert.Equal(["B", "A"], c.GetAllParent().GetNameList());
        Assert.Equal(m_root.Transform, c.Transform.FindParent("A"));
    }

    [Fact]
    public void Single_axes_change_alone()
    {
        m_root.SetPosition(1, 2, 3);
        // Two arguments leave z alone: (1, 2, 3) becomes (5, 6, 3), and the next line makes it (5,
        // 7, 3).
        m_root.Transform.SetPosition(5, 6);
        m_root.AddPositionY(1);
        Assert.Equal(new Vector3(5, 7, 3), m_root.GetPosition());

        m_root.AddLocalScale(new Vector2(1, 1));
        m_root.SetLocalScaleZ(4);
        Assert.Equal((2f, 2f, 4f), (m_root.GetLocalScaleX(), m_root.GetLocalScaleY(), m_root.GetLocalScaleZ()));

        m_root.SetEulerAngles(new Vector3(10, 20, 30));
        m_root.SetEulerAngleY(90);
        var angles = m_root.GetEulerAngles();
        // Rounding takes off floating-point error, so that whole degrees can be compared.
        Assert.Equal((10, 90, 30), (MathF.Round(angles.X), MathF.Round(angles.Y), MathF.Round(angles.Z)));
    }

    [Fact]
    public void The_accumulated_scale_ignores_rotations()
    {
        m_root.SetLocalScale(1, 1, 0.5f);
        var child = Add("C", Add("B"));
        child.Transform.Parent!.SetLocalScaleX(3);
        child.Transform.Parent!.SetEulerAngleY(45);
        child.SetLocalScaleX(2);
        // Scales are multiplied axis by axis along the parents: x is 1 * 3 * 2 = 6, z is 0.5 * 1 *
        // 1. B's turn by 45 degrees would mix x and z in a full world matrix.
        Assert.Equal(new Vector3(6, 1, 0.5f), child.GetGlobalScale());
    }

    [Fact]
    public void Turns_about_the_worlds_and_the_own_axis_differ_once_turned()
    {
        var own = Add("B");
        m_root.SetEulerAngleY(90);
        own.SetLocalEulerAngle(Vector3.Zero);
        var world = new SceneNode("C");
        world.SetEulerAngleY(90);
        // Up to here both nodes are turned 90 degrees about y, one through its parent and one by
        // itself, so a difference can only come from the axis of the next turn.
        own.AddLocalEulerAngleX(90);
        world.AddEulerAngleX(90);
        // Abs is needed because q and -q are the same rotation. Equal rotations would give 1;
        // these give 0.5.
        Assert.True(MathF.Abs(Quaternion.Dot(own.Transform.Rotation, world.Transform.Rotation)) < 0.9f);
    }

    [Fact]
    public void The_nearest_components_hide_those_below_them()
    {
        var x = Add("X").AddComponent<Marker>();
        Add("below", x.Node).AddComponent<Marker>();
        var z = Add("Z", Add("Y")).AddComponent<Marker>();
        // Each branch is followed only down to its first marker: x hides "below", while Y has none
        // and is passed on the way to Z.
        Assert.Equal([x, z], m_root.Transform.FindComponentsInRouteFirstChildren<Marker>());
    }

    [Fact]
    public void Callbacks_come_after_a_frame_a_time_or_a_condition()
    {
        var marker = m_root.AddComponent<Marker>();
        var calls = "";
        var isReady = true;
        // A condition that already holds runs its callback inside the call, before the loop takes
        // a step.
        marker.CallWaitForCondition(() => isReady, () => calls += "now ");
        isReady = false;
        marker.CallWaitForCondition(() => isReady, () => calls += "ready ");
        marker.CallWaitForEndOfFrame(() => calls += "frame ");
        marker.CallWaitForSeconds(0.5f, () => calls += "time ");
        Assert.Equal("now ", calls);
        Loop.Step(0.1f);
        Assert.Equal("now frame ", calls);
        // With the step before, 0.6 s have passed, beyond the timer's 0.5 s. The condition still
        // fails until isReady is set below; the lambda reads the variable itself and so sees the
        // change.
        Loop.Run(0.5f, 0.1f);
        isReady = true;
        Loop.Run(0.5f, 0.1f);
        Assert.Equal("now frame time ready ", calls);
    }

    [Fact]
    public void Copies_bear_the_templates_name_and_fit_their_parent()
    {
        var template = new SceneNode("Hero(Clone)");
        template.SetPosition(1, 2, 3);
        Add("sword", template);
        m_root.SetPosition(10, 0, 0);
        m_root.Layer = 5;
        // The copy loses "(Clone)" from its name, stands at its parent's place instead of the
        // template's, and has layer 5 down to the sword.
        var copy = SceneNodeUtils.InstantiateWithoutCloneFitParent(template, m_root.Transform);
        Assert.Equal(("Hero", new Vector3(10, 0, 0), 5), (copy.Name, copy.GetPosition(), copy.FindDeep("sword")!.Layer));

        Assert.Equal("Hero(Clone)", SceneNodeUtils.Clone(copy).Name);
        // Clone puts its result beside the copy, under the same parent; the template stands
        // outside the root.
        Assert.Equal(2, m_root.Transform.ChildCount);
        Assert.Equal(new Vector3(0, 1, 0), SceneNodeUtils.InstantiateWithoutClone(template, new Vector3(0, 1, 0)).GetPosition());
        Assert.Throws<ArgumentException>(() => SceneNodeUtils.InstantiateWithoutClone("missing"));
    }

    [Fact]
    public void Nodes_and_components_are_found_in_all_scenes()
    {
        var marker = Add("B").AddComponent<Marker>();
        Assert.Equal(marker, SceneNodeUtils.FindComponent<Marker>("B"));
        Assert.Equal(marker, SceneNodeUtils.FindObjectOfTypeWithLog(typeof(Marker)));
        // From here on Exists and the search by interface pass over the node, while
        // FindObjectsOfTypeAll still lists its marker.
        marker.SetActive(false);
        Assert.Null(SceneNodeUtils.FindObjectOfInterface<Marker>());
        Assert.Equal([marker], ResourcesUtils.FindObjectsOfTypeAll<Marker>());
        Assert.False(SceneNodeUtils.Exists("B"));
        SceneNodeUtils.DestroyImmediateIfExist("A");
        Assert.Empty(SceneNodeUtils.FindAllInScene());
    }

    [Fact]
    public void A_camera_keeps_the_designs_shape()
    {
        var camera = m_root.AddComponent<Camera>();
        CDvkLibrary.setScreen(576, 512);
        CUtility.setCameraAspect(camera);
        // Full width and half the height, centred: (1 - 0.5) / 2 = 0.25 stays free below and
        // above.
        Assert.Equal(new Rect(0, 0.25f, 1, 0.5f), camera.Viewport);
        Assert.Equal(camera, CUtility.getCameraObject("A"));
    }
}
