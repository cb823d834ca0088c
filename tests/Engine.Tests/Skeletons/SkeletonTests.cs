/*
 * Plays one small figure, a leg with planted foot, and checks its events, its pose and what is
 * drawn of it. The constructor reads the figure from Rig and writes each event and each completed
 * motion into m_told, which most tests compare at the end. Time moves in two ways: Step on the
 * animation advances that figure alone, while Loop runs whole frames, which drawing and the checks
 * of visibility need.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class SkeletonTests : EngineTest
{
    const string Rig = """
        events Begin Hit End
        bone hips - 0 -60
        bone thigh hips 0 -60
        bone shin thigh 0 -30
        bone foot - 0 0
        reach foot thigh shin 30 knee
        slot leg thigh
        slot hand hips -
        slot boot foot

        motion kick
        0: hips 0 0, Begin
        0.1: Hit 2
        0.2: hips 10 -20
        0.4: again, End

        motion kneel blend 0.2
        0: hips 0 -30
        1:
        """;

    readonly SkeletonAnimation m_animation;
    readonly List<string> m_told = [];

    public SkeletonTests()
    {
        m_animation = Figure();
        m_animation.Event += happening => m_told.Add(happening.Name);
        m_animation.Completed += _ => m_told.Add("completed");
    }

    static SkeletonAnimation Figure()
    {
        var animation = new SceneNode().AddComponent<SkeletonAnimation>();
        animation.Data = SkeletonReader.Read(Rig, "test.figure");
        return animation;
    }

    static Vector2 PlaceOf(SkeletonAnimation figure, string bone) => figure.Skeleton.PositionOf(figure.Data!.FindBone(bone));

    [Theory]
    [InlineData(1 / 30f, 1f)]
    [InlineData(1 / 60f, 1f)]
    [InlineData(1 / 60f, 0.25f)]
    [InlineData(1 / 30f, 6f)]
    [InlineData(0.5f, 1f)]
    [InlineData(0.5f, 2f)]
    public void Events_come_once_and_in_order_across_the_ends_of_a_loop(float frame, float speed)
    {
        m_animation.Play(0, "kick", loop: true);

        // Every case plays one second of motion, two and a half rounds of 0.4: frames of 1/30 at
        // speed 6 make 5 steps of 0.2, and 0.5 at speed 2 makes a single step over two loop ends.
        // Rounding keeps a quotient just below a whole number from losing or adding a step.
        for (var i = 0; i < MathF.Round(1f / speed / frame); i++) m_animation.Step(frame * speed);

        Assert.Equal("Begin Hit End completed Begin Hit End completed Begin Hit", string.Join(' ', m_told));
    }

    [Fact]
    public void A_motion_falls_silent_when_a_listener_replaces_it()
    {
        m_animation.Play(0, "kick", loop: false).Event += happening =>
        {
            // Hit carries the 2, so kick is replaced in the middle of a step that would have
            // reached its end. Its End and its completion must not come any more; the one
            // "completed" later belongs to kneel, which lasts a second.
            if (happening.Int == 2) m_animation.Play(0, "kneel", loop: false);
        };

        m_animation.Step(0.5f);
        Assert.Equal(["Begin", "Hit"], m_told);
        Loop.Run(3f);
        Assert.Equal(["Begin", "Hit", "completed"], m_told);
    }

    [Fact]
    public void A_listener_holds_the_figure_at_its_event_however_long_the_frame()
    {
        var kick = m_animation.Play(0, "kick", loop: false);
        // Switching the animation off from within the event must end the step at once, so the time
        // stays at exactly 0.1 although 0.5 was asked for.
        kick.Event += happening => m_animation.Enabled = happening.Name != "Hit";

        m_animation.Step(0.5f);

        Assert.Equal(0.1f, kick.Time);
    }

    [Fact]
    public void The_higher_track_blends_in_over_planted_feet_and_a_copy_stays_behind()
    {
        m_animation.Play(0, "kick", loop: true);
        m_animation.Step(0.4f);
        m_animation.Play(1, "kneel", loop: true);
        m_animation.Step(0.1f);
        var ghost = Figure();
        // Taken 0.1 into kneel's blend of 0.2, so the pose is still a mixture. The ghost plays
        // nothing itself and must keep that pose while the loop takes the other figure on to the
        // full kneel.
        ghost.CopyPose(m_animation);
        Loop.Run(0.5f);

        Assert.Equal(45f, PlaceOf(ghost, "hips").Y, 0.1f);
        Assert.Equal(30f, PlaceOf(m_animation, "hips").Y, 0.1f);
        Assert.Equal(0f, PlaceOf(m_animation, "foot").Length(), 0.01f);
        // The hips are 30 above the foot and the knee is 30 from both, so it lies at height 15 and
        // sqrt(30 * 30 - 15 * 15) = 25.98 to the side.
        Assert.Equal(0f, Vector2.Distance(new(25.98f, 15f), PlaceOf(m_animation, "shin")), 0.05f);
    }

    [Fact]
    public void A_weapon_lies_between_its_neighbours_and_all_fades_with_the_panel_above()
    {
        var panel = new SceneNode().AddComponent<Panel>();
        var renderer = m_animation.Node.AddComponent<SkeletonRenderer>();
        var box = new Rect(0, 0, 1, 1);
        renderer.Sheet = new(Texture.White, [new("leg", box, box), new("boot", box, box)]);
        // The hand lies between leg and boot but has another texture, so the figure can't be drawn
        // as one item: it takes three, in slot order.
        renderer.SetSlotSprite("hand", Sprite.Missing);
        renderer.Transform.SetParent(panel.Transform);
        panel.Alpha = 0.5f;

        Loop.Step(0.1f);

        var items = DrawList.Scene.Items.Where(item => item.Owner == renderer.Transform).ToList();
        Assert.Equal([Texture.White, Texture.Missing, Texture.White], items.Select(item => item.Texture));
        // The highest byte of the colour is alpha: half of 255, rounded up, is 128.
        Assert.All(items, item => Assert.Equal(128u, item.Vertices[0].Color >> 24));
    }

    [Fact]
    public void A_skin_brings_its_own_pictures_and_shares_the_rest()
    {
        var renderer = m_animation.Node.AddComponent<SkeletonRenderer>();
        renderer.Sheet = new(Texture.White, [At("leg", 0f), At("boot", 0.25f), At("winter/boot", 0.5f)]);

        // Each part has its own u, which tells which picture was drawn. The winter skin has a boot
        // at 0.5 but no leg, so the leg at 0 is shared.
        Assert.Equal([0f, 0.25f], Shown("default"));
        Assert.Equal([0f, 0.5f], Shown("winter"));

        static SkeletonSheet.Part At(string name, float u) => new(name, new(u, 0, 0.25f, 1), new(0, 0, 1, 1));

        IEnumerable<float> Shown(string skin)
        {
            renderer.Skin = skin;
            Loop.Step(0.1f);
            // All parts come from one texture and must form a single item, with four corners for
            // each part.
            var corners = DrawList.Scene.Items.Single(item => item.Owner == renderer.Transform).Vertices.ToArray();
            return corners.Chunk(4).Select(quad => quad.Min(corner => corner.Uv.X));
        }
    }

    [Fact]
    public void A_figure_tells_when_it_comes_into_view_and_leaves_it()
    {
        new SceneNode().AddComponent<Camera>().Size = 100;
        var renderer = m_animation.Node.AddComponent<SkeletonRenderer>();
        renderer.Sheet = new(Texture.White, [new("leg", default, new(0, 0, 5, 5))]);
        renderer.SeenChanged += isSeen => m_told.Add($"{isSeen}");

        // The figure begins out of view, so the first place tells nothing, and moving from 0 to 10
        // within view tells nothing either.
        foreach (var x in (float[])[500, 0, 10, 500])
        {
            renderer.Transform.LocalPosition = new(x, 0, 0);
            Loop.Step(0.1f);
        }

        Assert.Equal(["True", "False"], m_told);
    }

    /// <summary>
    /// The line is added to the end of kneel, whose last time is 1: 1.5 is a good time, so the
    /// fault lies in what follows it, while 0.5 goes back.
    /// </summary>
    [Theory]
    [InlineData("1.5: tail 10", "names no bone")]
    [InlineData("1.5: Hti", "no pose or event")]
    [InlineData("0.5: hips 3", "rise")]
    [InlineData("slot cape back", "no bone \"back\"")]
    [InlineData("motion wave like wave", "another motion")]
    public void A_fault_is_told_with_its_file_and_line(string line, string words)
    {
        var fault = Assert.Throws<SceneFileException>(() => SkeletonReader.Read($"{Rig}\n{line}", "test.figure"));

        Assert.Equal(new SourcePlace("test.figure", 20), fault.Place);
        Assert.Contains(words, fault.Message);
    }
}
