/*
 * Draws a page with one row per motion or effect and twelve frames in each row. DrawFigures and
 * DrawEffects make the strips, and Draw resets the engine's loop for each, calls its Start to
 * build the scene and learn the length, then steps the loop and paints the scene's draw list at
 * even intervals. Textures, sprites and sheets made on the way are kept in dictionaries for the
 * whole page. Paint needs them to get from an engine texture back to the bitmap with its pixels.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using Velda.Engine;

namespace Velda.Content.Skeletons;

/// <summary>Motions and effects as rows of frames on one page, for looking at. The engine plays them, without a window.</summary>
public sealed class MotionStrips
{
    const string Sources = "content";
    const int Frames = 12, PageWidth = 1980;
    const float Tick = 1f / 120f;

    /// <summary>
    /// Each texture that is drawn must have come through Keep, since Paint looks its bitmap up
    /// here.
    /// </summary>
    readonly Dictionary<Texture, SKBitmap> m_pictures = [];
    readonly Dictionary<string, Sprite> m_sprites = [];
    readonly Dictionary<string, SkeletonSheet> m_sheets = [];

    /// <param name="Seen">The part of the world that a frame shows.</param>
    /// <param name="Start">Makes what is played, and says for how long.</param>
    sealed record Strip(string Name, Rect Seen, Func<float> Start);

    /// <param name="choice">Ends of the names of figures, and names of motions; all of a figure's motions by default.</param>
    public static void DrawFigures(string path, string[] choice)
    {
        var page = new MotionStrips();
        // Each word picks at most one figure, by the end of its name. Words that name motions of
        // that figure narrow its rows, and without such words all its motions are drawn. The view
        // grows with the rig's scale: at 0.01 it is 2.9 units wide, and it is 2.7 at the least.
        page.Draw(path, [..
            from word in choice
            from figure in ArtTables.All<FigureDrawing>().Where(figure => figure.Name.EndsWith(word)).Take(1)
            let data = SkeletonReader.Read(new FigureFiles(Sources).LinesOf(figure.Rig))
            let chosen = choice.Where(data.Motions.ContainsKey).ToList()
            from motion in chosen.Count > 0 ? chosen : [.. data.Motions.Keys]
            let size = MathF.Max(2.7f, 290 * data.Scale.Y)
            select new Strip(motion, new(-size / 2, -size * .07f, size, size * .92f), () => page.Show(figure, data, motion))]);
    }

    /// <param name="choice">Parts of the names of effect templates. Each plays on a runner.</param>
    public static void DrawEffects(string path, string[] choice)
    {
        ClassCatalog.Add(typeof(Velda.Game.GameAssembly).Assembly);
        var page = new MotionStrips();
        var runner = RunnerArt.Figures.First();
        var data = SkeletonReader.Read(new FigureFiles(Sources).LinesOf(runner.Rig));
        page.Draw(path, [..
            from file in Directory.EnumerateFiles($"{Sources}/bundles/Effect", "ef_*.template", SearchOption.AllDirectories).Order()
            let name = Path.GetFileNameWithoutExtension(file)
            where choice.Any(name.Contains)
            select new Strip(name, new(-1.9f, -.5f, 4.4f, 3.5f), () =>
            {
                // The runner is shown first for the effect to play on. Its motion's length is
                // dropped, as the effect's length sets the times of the frames.
                page.Show(runner, data, "fightingstance");
                return page.ShowEffect(file);
            })]);
    }

    void Draw(string path, List<Strip> strips)
    {
        // 1980 / 12 = 165 pixels for each frame. A strip's height follows from the proportions of
        // what it shows.
        const float width = (float)PageWidth / Frames;
        using var page = Baking.Bake(PageWidth, strips.Sum(strip => width * strip.Seen.Height / strip.Seen.Width), 1, canvas =>
        {
            canvas.Clear(SKColor.Parse("#463E5E"));
            foreach (var strip in strips)
            {
                var scale = width / strip.Seen.Width;
                Loop.Reset();
                // Start must run after the reset and before the first step, as it fills the scene
                // that the loop then plays.
                var (length, time) = (strip.Start(), 0f);
                for (var frame = 0; frame < Frames; frame++)
                {
                    // Time runs on from frame to frame, so only the ticks in between are stepped.
                    // With a length of 1.2 seconds, frame 6 shows about 0.6 and the last frame
                    // about 1.1, so a looping motion doesn't end on its first pose again.
                    for (; time <= length * frame / Frames + Tick; time += Tick) Loop.Step(Tick);
                    // Moves the upper left corner of the seen part to the origin, scales it with y
                    // turned over, because the world counts upwards and the canvas downwards, and
                    // shifts it to the frame's column.
                    Paint(canvas, Matrix3x2.CreateTranslation(-strip.Seen.X, -strip.Seen.Max.Y) * Matrix3x2.CreateScale(scale, -scale)
                        * Matrix3x2.CreateTranslation(frame * width, 0));
                }
                canvas.Label($"{strip.Name} {length:0.##}", 4, 18, 16, align: SKTextAlign.Left);
                // Moves the origin down to the next row, so that matrices and labels need no row
                // of their own.
                canvas.Translate(0, strip.Seen.Height * scale);
            }
        });
        page.Save(path);
    }

    /// <summary>
    /// Builds a new node for each strip, starts the motion in a loop and returns the length of one
    /// round.
    /// </summary>
    float Show(FigureDrawing figure, SkeletonData data, string motion)
    {
        var node = new SceneNode(figure.Name);
        var animation = node.AddComponent<SkeletonAnimation>();
        animation.Data = data;
        var renderer = node.AddComponent<SkeletonRenderer>();
        // The sheet is laid out once per figure and shared by its strips. The second condition is
        // always true and only gives the new sheet a name.
        if (!m_sheets.ContainsKey(figure.Name) && new FigureSheet(figure) is var sheet)
            m_sheets[figure.Name] = new(Keep(sheet.Picture), sheet.Parts);
        renderer.Sheet = m_sheets[figure.Name];
        // A weapon belongs to the figure if its path holds the figure's name with "weapon_" in
        // place of "chara_".
        foreach (var weapon in RunnerWeapons.Own.Where(weapon => weapon.Path.Contains(figure.Name.Replace("chara_", "weapon_"))))
        {
            var isLeft = weapon.Path.EndsWith("_l") || figure.Rig.Contains("bow");
            renderer.SetSlotSprite(isLeft ? ArmatSlotName.SlotWeaponL : ArmatSlotName.SlotWeaponR, SpriteOf(weapon.Path, weapon.Draw));
        }
        return animation.Play(0, motion, loop: true).Motion.Length;
    }

    /// <summary>Plays it once in the dark, to learn how long it is.</summary>
    float ShowEffect(string file)
    {
        // Ends the measuring of an effect that doesn't stop by itself.
        const float longest = 2f;
        var template = SceneBuilder.Build(ReadTemplate(file), FindAsset)[0];
        var effect = SceneObject.Instantiate(template).GetComponent<EffectObject>()!;
        effect.SetSortingLayer(1, "Default");
        effect.Play(Vector3.Zero, null);
        var length = 0f;
        for (; effect.IsRunning && length < longest; length += Tick) Loop.Step(Tick);
        effect.ForceEnd();
        // Started again after the measuring, so that the frames show it from its beginning.
        effect.Play(Vector3.Zero, null);
        return length;
    }

    /// <summary>
    /// Templates named inside this one are read the same way, by their path below the bundles
    /// folder.
    /// </summary>
    static SceneData ReadTemplate(string file) =>
        new SceneXml(path => ReadTemplate($"{Sources}/bundles/{path}.template")).ReadScene(File.ReadAllText(file), file);

    /// <summary>
    /// Sprites are asked for as "atlas:name" and baked from the art tables. Whatever else is asked
    /// for is read as an animator file.
    /// </summary>
    object? FindAsset(Type type, string name) => type == typeof(Sprite)
        ? SpriteOf(name, () => ArtTables.All<AtlasSprite>().First(sprite => name == $"{sprite.Atlas}:{sprite.Name}").Bake())
        : AnimatorXml.Read(File.ReadAllText($"{Sources}/bundles/{name}.animator"), name, name);

    Sprite SpriteOf(string name, Func<SKBitmap> draw)
    {
        // A known name returns its sprite without calling draw, so a name must stand for one
        // picture on the whole page.
        if (m_sprites.TryGetValue(name, out var known)) return known;
        var texture = Keep(draw());
        var size = new Vector2(texture.Width, texture.Height) / Artwork.PixelsPerUnit;
        return m_sprites[name] = new Atlas(name, texture, Artwork.PixelsPerUnit).Add(name, Rect.FromCorners(default, size));
    }

    /// <summary>
    /// Keeps the picture for as long as the page is made, so a caller must not dispose it.
    /// </summary>
    Texture Keep(SKBitmap picture)
    {
        var texture = Texture.FromPixels("", picture.Width, picture.Height, picture.GetPixelSpan());
        m_pictures[texture] = picture;
        return texture;
    }

    void Paint(SKCanvas canvas, Matrix3x2 toPage)
    {
        foreach (var item in DrawList.Scene.Items.Where(item => item.VertexCount > 0 && item.Texture != null))
        {
            var picture = m_pictures[item.Texture!];
            var quads = item.Vertices.ToArray().Chunk(4);
            // Vertices come in fours, and each quad becomes the triangles 0-1-2 and 0-2-3: four
            // vertices give six corners.
            var corners = quads.SelectMany(quad => new[] { quad[0], quad[1], quad[2], quad[0], quad[2], quad[3] }).ToArray();
            // The shader is addressed in pixels, so a Uv.X of 0.5 on a picture 256 wide becomes
            // 128. The bytes of the packed colour are taken as red, green, blue and alpha.
            using var triangles = SKVertices.CreateCopy(
                SKVertexMode.Triangles,
                [.. corners.Select(corner => (SKPoint)Vector2.Transform(corner.Position, toPage))],
                [.. corners.Select(corner => new SKPoint(corner.Uv.X * picture.Width, corner.Uv.Y * picture.Height))],
                [.. corners.Select(corner => BitConverter.GetBytes(corner.Color))
                    .Select(bytes => new SKColor(bytes[0], bytes[1], bytes[2], bytes[3]))]);
            using var shader = picture.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal,
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            var blend = item.Material == Engine.Material.Additive ? SKBlendMode.Plus : SKBlendMode.SrcOver;
            using var paint = new SKPaint { Shader = shader, BlendMode = blend };
            // Modulate multiplies the texture by the vertex colours, which tints and fades it. The
            // paint's own blend mode then puts the result on the page.
            canvas.DrawVertices(triangles, SKBlendMode.Modulate, paint);
        }
    }
}
