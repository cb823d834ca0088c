/*
 * Gives interface tests a camera, a root for their nodes, loaders for the real content and a
 * simulated finger. Scene and template files are read as XML into SceneData, which SceneBuilder
 * turns into nodes; templates and inline text are then copied with Instantiate. Touches take
 * coordinates from the centre of the screen and step the loop, so a test alternates between
 * acting, running the loop and asserting.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Velda.Engine;

namespace Velda.Game.Tests;

/// <summary>An interface on the reference screen, where a unit is a pixel, and a finger for it.</summary>
public abstract class ScreenTest : GameTest
{
    protected const float Frame = 1f / 30f;

    protected readonly SceneNode Root;

    protected ScreenTest()
    {
        // The content names the game's components as text, so they must be known before a scene is
        // built.
        ClassCatalog.Add(typeof(GameAssembly).Assembly);
        new SceneNode("camera").AddComponent<Camera>();
        Root = new SceneNode("root");
        Root.AddComponent<ScreenRoot>();
        Root.AddComponent<Panel>();
    }

    /// <summary>
    /// A 100 by 60 button with its centre at the given point, so a Tap there hits it. Without
    /// onClick it has no handler.
    /// </summary>
    protected UIButtonEvent AddButton(float x, float y, Action? onClick = null)
    {
        var node = new SceneNode("button", Root.Transform);
        node.Transform.LocalPosition = new Vector3(x, y, 0f);
        node.AddComponent<Widget>().SetSize(100, 60);
        node.AddComponent<BoxArea>();
        var button = node.AddComponent<UIButtonEvent>();
        if (onClick is not null) button.OnClick(onClick);
        return button;
    }

    /// <summary>The nodes of a scene as the content has it, without its pictures.</summary>
    protected static SceneNode LoadScene(string name)
    {
        var root = Build(ReadScene(name));
        // The built nodes are used directly here and so are woken by hand, while templates are
        // only patterns for Instantiate.
        root.Awaken();
        return root;
    }

    /// <summary>
    /// ReadTemplate is handed over as the resolver, so templates named in the scene are read as
    /// well, and theirs in turn.
    /// </summary>
    protected static SceneData ReadScene(string name) => new SceneXml(ReadTemplate).ReadScene(Read(name + ".scene"), name);

    /// <summary>A copy of a template, below the root.</summary>
    protected SceneNode LoadTemplate(string path) => SceneObject.Instantiate(Build(ReadTemplate(path)), Root.Transform);

    /// <summary>A copy of a template that stands by itself.</summary>
    protected static SceneNode LoadRootTemplate(string path) => SceneObject.Instantiate(Build(ReadTemplate(path)));

    /// <summary>Nodes as a scene file would write them, below the root.</summary>
    protected SceneNode Build(string text) =>
        SceneObject.Instantiate(Build(new SceneXml(static _ => null).ReadScene(text, "test")), Root.Transform);

    /// <summary>
    /// Only the first root node is used, so a scene with several loses the others here.
    /// </summary>
    static SceneNode Build(SceneData scene) => SceneBuilder.Build(scene, FindSettings)[0];

    /// <summary>
    /// Loads settings assets only; for other types, pictures among them, the answer is null.
    /// </summary>
    static DataAsset? FindSettings(Type type, string path) =>
        type.IsAssignableTo(typeof(DataAsset)) ? SceneBuilder.Build(SceneXml.ReadAsset(Read(path + ".asset"), path), path) : null;

    static SceneData ReadTemplate(string path) => new SceneXml(ReadTemplate).ReadScene(Read(path + ".template"), path);

    /// <summary>
    /// The compiler fills in this source file's path, so the content is found from any working
    /// directory as long as the sources are still where they were compiled. A file in "app" wins
    /// over one in "bundles"; if neither has it, First throws.
    /// </summary>
    static string Read(string file, [CallerFilePath] string here = "")
    {
        var content = Path.Combine(Path.GetDirectoryName(here)!, "../../../content");
        return File.ReadAllText(new[] { "app", "bundles" }.Select(folder => Path.Combine(content, folder, file)).First(File.Exists));
    }

    protected static void Press(float x, float y) => Do(Input.BeginTouch, x, y);

    protected static void Move(float x, float y) => Do(Input.MoveTouch, x, y);

    protected static void Release(float x, float y) => Do(Input.EndTouch, x, y);

    protected static void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>
    /// Moves the origin to the centre: Tap(118, -132) touches (406, 380). The step after each act
    /// lets the game see press, move and release in separate frames, so a tap takes two.
    /// </summary>
    static void Do(Action<Vector2, int> act, float x, float y)
    {
        act(new Vector2(288 + x, 512 + y), Input.MouseId);
        Loop.Step(Frame);
    }
}
