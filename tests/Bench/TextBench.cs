using Velda.Engine;

namespace Velda.Bench;

/// <summary>A thousand Japanese letters with outlines that no text has shown before: 2,000 new pictures of letters.</summary>
sealed class TextBench : Benchmark
{
    const int Letters = 1000, LettersInLabel = 25;

    public override IEnumerable<Figure> Measure()
    {
        Window.Open("bench", isHidden: true);
        new SceneNode("camera").AddComponent<Camera>();
        // The first texts load the font and have the code compiled.
        Show(firstLetter: 0x8000, count: 200);
        // Hiccups of the machine spoil a run now and then, ours would spoil them all.
        var runs = new[] { 0x4e00, 0x5400, 0x5a00, 0x6000, 0x6600 }.Select(static letter => Show(letter, Letters)).ToArray();
        Window.Close();
        yield return new("text: milliseconds of the longest frame", runs.Min(static times => times.Max()), 8);
        yield return new("text: frames until all letters show", runs.Min(static times => times.Count), 60);
    }

    /// <summary>How long each frame took until all letters were there.</summary>
    static List<double> Show(int firstLetter, int count)
    {
        var root = new SceneNode("root");
        root.AddComponent<ScreenRoot>();
        var text = Enumerable.Range(firstLetter, count).Select(static code => (char)code);
        foreach (var (row, part) in text.Chunk(LettersInLabel).Index())
        {
            var label = new SceneNode("label", root.Transform).AddComponent<Label>();
            (label.Text, label.FontSize, label.Effect, label.EffectDistance) = (new(part), 20, TextEffect.Outline, new(2));
            label.Transform.LocalPosition = new(0, row * 25 - Screen.ReferenceHeight / 2, 0);
        }

        var times = new List<double>();
        var shown = -1;
        while (CountQuads() is var quads && quads > shown)
        {
            shown = quads;
            var start = ThreadClock.Milliseconds;
            Window.Step(1 / 60f);
            times.Add(ThreadClock.Milliseconds - start);
        }
        SceneObject.DestroyNow(root);
        return times;
    }

    static int CountQuads() => DrawList.Scene.Items.Sum(static item => item.VertexCount);
}
