/*
 * Builds a tiny puppet model from data written in the test, steps the loop frame by frame and
 * checks the parameters its controller reports. Create assembles the model and its controller, and
 * Watch advances time while recording one parameter. Motions, expressions, lip movement, blinking
 * and breath are judged by those samples, whereas the touch test goes through a camera and
 * simulated input. Models made in one test share the same breath curves but must keep separate
 * progress.
 */
using System.Numerics;
using Velda.Engine;
using Xunit;
using static Velda.Puppet2DBreathCurve;
using static Velda.Puppet2DUtils;

namespace Velda.Game.Tests;

/// <summary>A model of one square, with the parameters that the controller knows.</summary>
public class ModelTests : GameTest
{
    const float Frame = 1 / 60f;
    const string Turn = "PARAM_ANGLE_X", Eye = "PARAM_EYE_L_OPEN", Mouth = "PARAM_MOUTH_OPEN_Y", Breath = "PARAM_BREATH";

    /// <summary>
    /// The initial mouth form of 0.5 differs from the default of 0 in the model data, so a test can
    /// tell that it was applied. The first hit area names a part that the model lacks and must not
    /// disturb the second. Only "shy" leaves out its fade-in, so it doesn't start at full strength
    /// as "idle" does.
    /// </summary>
    const string Description = """
        {
          "init_param": [{ "id": "PARAM_MOUTH_FORM", "val": 0.5 }],
          "hit_areas": [{ "id": "NOWHERE", "name": "LOST" }, { "id": "SQUARE", "name": "HEAD" }],
          "motions": { "idle": [{ "fade_in": 0, "fade_out": 0 }], "shy": [{ "fade_out": 0 }] },
          "expressions": [{ "name": "base" }, { "name": "joy" }, { "name": "sleep" }]
        }
        """;

    /// <summary>
    /// Both curves are flat, one at 0 and one at 1, so a breath value between them shows directly
    /// how far a change has come.
    /// </summary>
    readonly Puppet2DBreathCurve m_breaths = new()
    {
        BreathCurveList = [new() { m_BreathCurve = Curve.Parse("0 0, 1 0") }, new() { m_BreathCurve = Curve.Parse("0 1, 1 1") }],
    };

    Puppet2DModel Create()
    {
        // Three corners are enough, because their bounds give the whole area. On a canvas of 100
        // with y counted downwards, x from 25 to 75 becomes -0.5 to 0.5, and y from 10 to 40
        // becomes 0.8 down to 0.2.
        Vector4[] square = [new(25, 10, 0, 0), new(75, 10, 1, 0), new(75, 40, 1, 1)];
        var data = new PuppetData(new(100),
            [new(Turn, -30, 30, 0), new(Eye, 0, 1, 1), new(Mouth, 0, 1, 0), new("PARAM_MOUTH_FORM", -1, 1, 0), new(Breath, 0, 1, 0)],
            ["PART"], [new("SQUARE", 0, 0, square, [0, 1, 2],
                [new(new(0, 0, 30), PuppetRamp.Always, [.. square.Select(_ => new Vector4(10, 0, 0, 0))])])]);
        var area = SceneNode.CreateDormant("area");
        area.AddComponent<Puppet2DCollider>();
        var node = new SceneNode("model");
        node.AddComponent<PictureRenderer>();
        var model = node.AddComponent<Puppet2DModel>();
        model.TapAngleInfo = new();
        // The names of the motions and the order of the expression files must match the
        // description: the empty file is "base", the open mouth "joy" and the closed one "sleep".
        model.Info = new()
        {
            JsonFile = new(Description),
            ModelFile = new(data.ToBytes()),
            MotionFileList = [Motion("idle", $"{Turn} 0 -10, 1 -10"), Motion("shy", $"{Turn} 0 30, 2 30")],
            ExpressionFileList = [new("{}"), Shut(mouth: "1"), Shut(mouth: "0")],
            HitAreaBlueprint = area,
            BreathCurve = m_breaths,
        };
        // Info has to be complete before this call, and the tests read the model's Controller as
        // soon as Create returns.
        CraetePuppet2DController(model.Info, controller => controller.Initialize(model));
        return model;

        static Puppet2DInfo.MotionData Motion(string name, string text) => new() { mMotionName = name, mMotionFialeList = [new(text)] };

        // Both faces multiply the eye by 0 and differ only in the mouth. The doubled dollar sign
        // keeps the single braces of the JSON literal.
        static TextAsset Shut(string mouth) =>
            new($$"""{ "fade_in": 200, "set": { "{{Mouth}}": {{mouth}} }, "multiply": { "{{Eye}}": 0 } }""");
    }

    /// <summary>
    /// The number of frames is rounded, because a float division may fall just short of a whole
    /// number: 0.2 seconds are 12 steps. Each sample is taken after its step, so [^1] is the value
    /// at the end, and some callers use this only to let time pass.
    /// </summary>
    static List<float> Watch(IPuppet2DController model, string parameter, float seconds) =>
        [.. Enumerable.Range(0, (int)MathF.Round(seconds / Frame)).Select(_ =>
    {
        Loop.Step(Frame);
        return model.GetParameter(parameter);
    })];

    [Fact]
    public void AMotionKeepsTheIdleOneAwayUntilItEnds()
    {
        var model = Create().Controller;
        model.SetIdlingMotion("idle", 0, "base");
        Assert.Equal(-10, Watch(model, Turn, 0.2f)[^1]);
        Assert.Equal(0.5f, model.GetParameter("PARAM_MOUTH_FORM"));

        // Neither of the next two calls may disturb this motion: the idle one has too low a
        // priority, and "shy" has no entry with index 1, whatever the priority.
        model.StartMotion("shy", 0, PLAYING_MOTION_PRIORITY);
        model.StartMotion("idle", 0, PLAYING_IDLING_PRIORITY);
        model.StartMotion("shy", 1, INTERRUPT_MOTION_PRIORITY);
        // 15 is half of the 30 that "shy" holds, since its fade-in is still under way. The motion
        // lasts two seconds, so 2.2 seconds after its start "idle" is back at -10.
        Assert.Equal(15, Watch(model, Turn, 0.5f)[^1], 0.5f);
        Assert.False(model.IsEyeBlink);
        Assert.Equal(30, Watch(model, Turn, 1)[^1]);
        Assert.Equal(-10, Watch(model, Turn, 0.7f)[^1]);
        Assert.True(model.IsEyeBlink);
    }

    [Fact]
    public void AMotionThatBreaksABlinkOffLeavesTheEyesOpen()
    {
        var model = Create().Controller;
        // Waits up to ten seconds for a blink to shut the eye at least halfway; the check below
        // fails if none came.
        for (var i = 0; i < 600 && model.GetParameter(Eye) > 0.5f; i++) Loop.Step(Frame);
        Assert.InRange(model.GetParameter(Eye), 0, 0.5f);
        model.StartMotion("shy", 0, INTERRUPT_MOTION_PRIORITY);
        Assert.All(Watch(model, Eye, 1.5f), open => Assert.Equal(1, open));
    }

    [Fact]
    public void AGivenFadeCountsOnceAndEyesStayShutBetweenTwoShutFaces()
    {
        var model = Create().Controller;
        // The given second replaces the 200 ms of the expression for this call only. After half of
        // it the mouth is at 0.5.
        model.SetExpression("joy", fadein: 1000);
        Assert.Equal(0.5f, Watch(model, Mouth, 0.5f)[^1], 0.03f);
        Watch(model, Mouth, 0.6f);
        model.SetExpression("sleep");
        // Both faces shut the eyes, so the change from one to the other must not let them open in
        // between.
        Assert.All(Watch(model, Eye, 0.5f), open => Assert.Equal(0, open, 0.01f));
        model.SetExpression("joy");
        // With its own 200 ms the face is complete after 0.25 seconds; had the earlier 1000 ms
        // stuck, the mouth would be only about a quarter open.
        Assert.Equal(1, Watch(model, Mouth, 0.25f)[^1]);
    }

    [Theory]
    [InlineData(10, 3)]
    [InlineData(1, 1)]
    [InlineData(-1, 1)]
    public void LipsOpenAsOftenAsTheTextIsLong(int letters, int syllables)
    {
        var model = (Puppet2DController)Create().Controller;
        model.StartLipSync(letters);
        var open = Watch(model, Mouth, 2);
        // Counts the frames in which the mouth rises past 0.2. The 0 put in front pairs the first
        // sample with a closed mouth, so an opening in the very first frame counts too.
        Assert.Equal(syllables, open.Prepend(0).Zip(open).Count(step => step.First < 0.2f && step.Second >= 0.2f));
        Assert.Equal((false, 0f), (model.IsLipSync, open[^1]));
    }

    [Fact]
    public void EachModelChangesItsBreathInItsOwnTime()
    {
        var (first, second) = (Create().Controller, Create().Controller);
        first.SetBreathingType(BreathType.Angry);
        Watch(first, Breath, 0.5f);
        second.SetBreathingType(BreathType.Angry);
        // Stepping the loop moves both models, whichever is watched. The second is 0.25 seconds
        // into a change that takes one second, and the first, started half a second earlier, is at
        // 0.75.
        Assert.Equal(0.25f, Watch(second, Breath, 0.25f)[^1], 0.03f);
        Assert.Equal(0.75f, first.GetParameter(Breath), 0.03f);
    }

    [Fact]
    public void TheClockLosesNoTimeAndCanBeStopped()
    {
        var model = Create().Controller;
        var clock = new SceneNode("clock").AddComponent<Puppet2DTimeManager>();
        Watch(model, Turn, 10);
        // 600 frames of 16.67 ms make ten seconds. Cutting each frame to 16 whole milliseconds
        // would give 9600 and fail.
        Assert.InRange(PuppetClock.Milliseconds, 9980, 10000);
        model.StartMotion("shy", 0, INTERRUPT_MOTION_PRIORITY);
        Watch(model, Turn, 0.3f);
        clock.IsUpdate = false;
        // The motion was stopped in the middle of its fade-in, so a running clock would keep
        // changing the value. The first sample is left out of the comparison.
        Assert.Single(Watch(model, Turn, 0.5f)[1..].Distinct());
        SceneObject.DestroyNow(clock.Node);
    }

    /// <summary>The square lies from -0.5 to 0.5 across, and from 0.2 to 0.8 up.</summary>
    [Theory]
    [InlineData(1, 0f, 0.5f, 3, "tap HEAD")]
    [InlineData(1, 0f, 0.5f, 400, "Down HEAD,Move HEAD,Up HEAD")]
    [InlineData(1, 0f, 0f, 0, "beside")]
    [InlineData(2, 0f, 0.5f, 0, "beside")]
    [InlineData(2, 0f, -0.3f, 0, "tap HEAD")]
    public void TouchesReachTheAreaWhereItsCameraShowsIt(float zoom, float x, float y, float pixelsMoved, string expected)
    {
        var camera = new SceneNode("camera").AddComponent<Camera>();
        var model = Create();
        var told = new List<string>();
        model.Node.AddComponent<Puppet2DInputManager>().m_NoColliderPoint = () => told.Add("beside");
        model.Controller.mOnCollide += (_, name, _) => told.Add($"tap {name}");
        model.Controller.mOnSwipeCollide += (_, name, _, status) => told.Add($"{status} {name}");
        // At zoom 2 the view is centred 0.7 up, so the square appears from (0.2 - 0.7) * 2 = -1 to
        // (0.8 - 0.7) * 2 = 0.2. That is why 0.5 now misses and -0.3 hits.
        model.ApplyRenderCameraInfo(zoom, new(0, (zoom - 1) * 0.7f, 0));
        Loop.Step(Frame);

        var from = camera.WorldToScreen(new(x, y, 0));
        var to = from - new Vector2(0, pixelsMoved);
        // Each phase of the touch gets a frame of its own. Three pixels of movement still count as
        // a tap, while 400 make a swipe and no tap.
        foreach (var step in new Action[] { () => Input.BeginTouch(from), () => Input.MoveTouch(to), () => Input.EndTouch(to) })
        {
            step();
            Loop.Step(Frame);
        }
        Assert.Equal(expected, string.Join(',', told));
    }

    /// <summary>
    /// The endings json and png stay, while other dots, including the one before moc, become
    /// underscores.
    /// </summary>
    [Theory]
    [InlineData("x.model.json", "d/x_model.json")]
    [InlineData("x.moc", "d/x_moc")]
    [InlineData("x.png", "d/x.png")]
    public void FilesAreAssetsWithoutTheirDots(string file, string asset) =>
        Assert.Equal(asset, new Puppet2DInfo { DirectoryName = "d/" }.GetFilePath(file));
}
