/*
 * Compares the cost of animated figures with that of drawing the same quads unmoved. Play fills
 * the scene, warms up, measures the running crowd, copies its draw items into plain pictures,
 * switches the originals off and measures again. Dividing the two medians gives a limit that
 * depends less on the machine's speed.
 */
using DvkLibrary;

namespace Velda.Walks;

/// <summary>Forty runners with an effect each, against the same pictures standing still.</summary>
sealed class FiguresBench : ScreenBench
{
    const int Count = 40, Columns = 5, Frames = 150, Layer = 8;
    const uint Burning = 2006;

    protected override string FirstScene => SceneName.ArmatCharacterCheck;

    protected override void Play()
    {
        var camera = Camera.ThatShows(Layer)!;
        camera.Size = 6;
        var effects = new List<EffectObject>();
        // ToList makes Run happen now; a lazy Select would create no figure, and the wait below
        // would never end.
        var figures = Enumerable.Range(0, Count).Select(i => Run(i, effects)).ToList();
        // Effects arrive through a callback, so loading has to be over before anything is
        // measured.
        Until(() => effects.Count == Count);
        // These 450 frames are a warm-up whose result is dropped.
        Measure(3 * Frames);
        Look("crowd");
        var moving = Measure(Frames);
        var calls = camera.Commands.Commands.Length;
        var onACard = new DrawCommands { JoinsSheets = true };
        // Builds a second set of commands from the same items with sheets joined, before the still
        // pictures are added.
        onACard.Build(DrawList.Scene, camera.View, camera.Mask);
        // ToList takes a copy first, because Add changes the very collection that is being read.
        foreach (var item in DrawList.Scene.Items.Where(item => item.Layer == Layer).ToList()) DrawList.Scene.Add(PictureOf(item));
        figures.ForEach(figure => figure.Node.SetActive(false));
        effects.ForEach(effect => effect.ForceEnd());
        var still = Measure(Frames);
        Report("figures: a frame of 40 running with 40 effects, by the same standing still", moving.Median / still.Median, 1.5);
        Report($"figures: draw calls for {Count}, on this machine (limit: three each and one for the scene)", calls, 3 * Count + 1);
        Report("figures: draw calls for all, as a graphics card gets them", onACard.Commands.Length, 10);
        Report("figures: bytes allocated in five seconds", moving.Allocated, 0);
    }

    static DrawItem PictureOf(DrawItem item)
    {
        var picture = new DrawItem { Layer = Layer, Order = item.Order, Texture = item.Texture, Material = item.Material };
        // Four vertices make a quad. The copy keeps the picture as it was when its figure is
        // switched off.
        item.Vertices.CopyTo(picture.SetQuads(item.VertexCount / 4));
        return picture;
    }

    CharacterArmat Run(int number, List<EffectObject> effects)
    {
        var maker = Find<CharacterArmatManager>();
        var chara = CheckFigures.Slayers.ElementAt(number % 4);
        var figure = maker.CreateCharacterArmat(ArmatMstTable.Require(maker.GetBodyArmatId(chara)), number / Columns, "Character",
            isShadowBone: true);
        figure.Node.SetLayerRecursively(Layer);
        // Whole-number division gives the row: number 7 is column 2 in row 1, so it stands at x 0
        // and y 2.8.
        figure.Transform.LocalPosition = new((number % Columns - 2) * 1.3f, 4 - number / Columns * 1.2f, 0);
        maker.PutWeaponOn(figure, ArmatWeapon.Of(chara));
        figure.PlayBody("run01", isLoop: true);
        ArmatCheckRoot.PlayEffect(Burning, figure.Transform, effects.Add);
        return figure;
    }
}
