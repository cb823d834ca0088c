namespace Velda.Walks;

/// <summary>Two models that gesture, breathe, blink and speak, against the same meshes standing still.</summary>
sealed class ModelBench : ScreenBench
{
    const int Frames = 150;

    protected override string FirstScene => "Puppet2DMotionCheck";

    protected override void Play()
    {
        Until(() => Scene.FindComponents<Puppet2DModel>().Length == 2);
        var models = Scene.FindComponents<Puppet2DModel>();
        foreach (var model in models)
        {
            model.Controller.StartMotion(Puppet2DConst.Motion_Shy, 0, Puppet2DUtils.INTERRUPT_MOTION_PRIORITY);
            model.Controller.SetLoopToCurrentMotion(true);
            model.Controller.SetExpression(Puppet2DConst.Expression_Smile);
            model.Controller.SetIsUpdateHitArea(true);
            model.Controller.IsEyeBlink = true;
            model.Controller.StartLipSync(1000);
        }
        Measure(Frames);
        var moving = Measure(Frames);

        // Without its updates a model's camera goes on drawing what it was given last.
        foreach (var model in models) model.Enabled = false;
        var still = Measure(Frames);
        Assert.All(models,
            model => Assert.NotEmpty(model.GetComponent<Puppet2DRenderTextureSetter>()!.RenderCamera.Commands.Vertices.ToArray()));

        ReportFrame("model: a frame with two that move", moving, 2 * still.Median);
        Report("model: bytes allocated in steady frames", moving.Allocated, 0);
    }
}
