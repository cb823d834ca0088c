/*
 * Builds a controller's contents from a model's files, with the parser supplying names, fades and
 * initial values. Load plays the steps in the order in which Steps lists them, the model first,
 * and then reports completion. Model, physics and pose are skipped when their file is absent;
 * motions, expressions and hit areas are added one by one.
 */
namespace Velda;

/// <summary>Runs the steps of a load one after another.</summary>
public abstract class Puppet2DLoaderBase
{
    /// <summary>
    /// Load reads this once per run; the loader below builds a new task at each read.
    /// </summary>
    protected abstract SingleTask Steps { get; }

    public void Load(Action? onCompleted) => Steps.Play(onCompleted);
}

/// <summary>Fills a controller from the files of a model.</summary>
public sealed class Puppet2DLoader(IPuppet2DParser parser, Puppet2DInfo info, Puppet2DController controller) : Puppet2DLoaderBase
{
    protected override SingleTask Steps => new() { LoadModel, LoadPhysics, LoadPose, LoadMotions, LoadExpressions, LoadHitAreas };

    void LoadModel()
    {
        // Only this step ends here: the later ones still run and fill the controller without a
        // model.
        if (info.ModelFile is null) return;
        var model = new PuppetModel(PuppetData.Read(info.ModelFile.Bytes));
        // The position in the list is the texture's number in the model, so the list's order
        // matters.
        foreach (var (number, texture) in info.TextureFileList.Index()) model.SetTexture(number, texture);
        for (var i = 0; i < parser.GetInitialParameterCount(); i++)
            model.SetParameter(parser.GetInitialParameterID(i) ?? "", parser.GetInitialParameterValue(i));
        for (var i = 0; i < parser.GetInitialPartVisibleCount(); i++)
            model.SetOpacity(parser.GetInitialPartVisibleID(i) ?? "", parser.GetInitialPartVisibleValue(i));
        // Every update begins with what was saved: the initial values have to be among it.
        model.SaveParameters();
        controller.SetModel(model);
    }

    void LoadPhysics()
    {
        if (info.PhysicsFile is { } file) controller.SetPhysics(PuppetPhysics.Parse(file.Text));
    }

    void LoadPose()
    {
        if (info.PoseFile is { } file) controller.SetPose(PuppetPose.Parse(file.Text));
    }

    void LoadMotions()
    {
        foreach (var group in info.MotionFileList)
        {
            var name = group.mMotionName;
            // Fades are looked up by the file's position in its group, so files must keep the
            // description's order. A third file with only two entries described gets the default
            // fades.
            foreach (var (i, file) in group.mMotionFialeList.Index())
                controller.AddMotionInfo(name,
                    new(PuppetGesture.Parse(file.Text), parser.GetMotionFadeInTime(name, i), parser.GetMotionFadeOutTime(name, i)));
        }
    }

    void LoadExpressions()
    {
        // Names are paired with files by index too; an expression without a name is added under an
        // empty one.
        foreach (var (i, file) in info.ExpressionFileList.Index())
            controller.AddExpression(parser.GetExpressionName(i) ?? "", PuppetExpression.Parse(file.Text));
    }

    void LoadHitAreas()
    {
        for (var i = 0; i < parser.GetHitAreaCount(); i++)
            controller.AddHitAreaInfo(new(parser.GetHitAreaID(i) ?? "", parser.GetHitAreaName(i) ?? ""));
    }
}
