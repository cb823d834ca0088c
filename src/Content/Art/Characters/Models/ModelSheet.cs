/*
 * Draws a contact sheet of models for checking by eye. Draw sorts its arguments into ids, a kind
 * of pose and a scale, then has Pose build each chosen character's ModelArt and yield one named
 * picture for each pose. Posed brings a fresh PuppetModel into the wanted state, and Paint draws
 * its meshes with the character's packed picture as texture. The rig, the expressions and the pose
 * file are read by paths relative to the working folder.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Engine;

namespace Velda.Content.Art.Characters;

/// <summary>Models in many poses on one page, for looking at. Run it from the project's folder.</summary>
public static class ModelSheet
{
    const string Sources = "content/models";

    static readonly SKRect Head = SKRect.Create(346, 190, 220, 220), Whole = SKRect.Create(56, 0, 800, 1000);

    /// <param name="choice">
    /// The last digits of the ids to show, and what: "faces" in every expression, "eyes" and "ends" at the ends of the parameters of
    /// face and body, or one pose such as "ANGLE_X=30,MOUTH_OPEN_Y=1"; then perhaps a scale such as "x0.5".
    /// </param>
    public static void Draw(string path, params string[] choice)
    {
        string[] words = [.. choice.Where(c => !int.TryParse(c, out _))];
        // A scale is read only when exactly two words are left, so it can't be given without a
        // kind before it.
        float scale = words is [_, var factor] ? float.Parse(factor[1..], CultureInfo.InvariantCulture) : 1;
        var rig = new Rig(File.ReadAllText($"{Sources}/rig.xml"));
        // The inner ToList makes each character's pictures inside the parallel query; without it
        // the lazy iterator would leave that work to whoever reads it. AsOrdered keeps the cast's
        // order.
        var pictures = CharacterSheet.CastOf(choice).AsParallel().AsOrdered()
            .SelectMany(c => Pose(c, rig, words.FirstOrDefault() ?? "faces", scale).ToList()).ToList();
        // The first picture sets the column width, so at least one is needed. A picture 220 wide
        // gives cells of 234, hence up to 2400 / 234 = 10 columns.
        int cell = Math.Max(70, pictures[0].Picture.Width) + 14;
        using SKBitmap sheet = ContactSheet.Compose(pictures, cell * Math.Clamp(2400 / cell, 1, pictures.Count) + 14, 4000);
        sheet.Save(path);
    }

    static IEnumerable<(string Name, SKBitmap Picture)> Pose(Character c, Rig rig, string kind, float scale)
    {
        var art = new ModelArt(c, rig);
        using var picture = SKImage.FromBitmap(art.Picture);
        string everyday = ModelArt.BaseExpression(c.Mood);
        var faces = Directory.GetFiles($"{Sources}/expressions").Order().Select(file =>
            (Path.GetFileNameWithoutExtension(file), File.ReadAllText(file), ""));
        // "ends" takes parameters for which the rig has warps, "eyes" those without. The prefix of
        // six characters is cut off here and put back in Posed.
        var ends = rig.Parameters.Where(p => p.Id.StartsWith("PARAM_") && rig.Warps.Contains(p.Id) == (kind == "ends"))
            .SelectMany(p => new[] { p.Min, p.Max }.Where(end => end != p.Default), (p, end) =>
                FormattableString.Invariant($"{p.Id[6..]}={end}"));
        var poses = kind switch
        {
            "faces" => faces.Prepend((c.Latin, everyday, "")),
            "eyes" or "ends" => ends.Select(end => (end, everyday, end)),
            _ => [(c.Latin, everyday, kind)],
        };
        foreach (var (name, expression, settings) in poses)
            yield return (name, Paint(Posed(art.Data, expression, settings), picture, kind is "faces" or "eyes" ? Head : Whole, scale));
        art.Picture.Dispose();
    }

    /// <summary>
    /// The order matters: the settings come after the expression so that they win over it, and
    /// model.Update comes last, when all values are in. A setting without "=", such as "UNWELL",
    /// changes no parameter and only shows its part.
    /// </summary>
    static PuppetModel Posed(PuppetData data, string expression, string settings)
    {
        var model = new PuppetModel(data);
        var queue = new PuppetMotionQueue();
        queue.Start(PuppetExpression.Parse(expression));
        queue.Update(model, 10);
        model.SetOpacity("PARTS_UNWELL", settings.Contains("UNWELL") ? 1 : 0);
        foreach (string[] setting in settings.Split(',').Select(setting => setting.Split('=')).Where(setting => setting.Length == 2))
            model.SetParameter($"PARAM_{setting[0]}", float.Parse(setting[1], CultureInfo.InvariantCulture));
        PuppetPose.Parse(File.ReadAllText($"{Sources}/pose.json")).Update(model, 10);
        model.Update();
        return model;
    }

    static SKBitmap Paint(PuppetModel model, SKImage picture, SKRect area, float scale) =>
        Baking.Bake(area.Width, area.Height, scale, canvas =>
    {
        canvas.Translate(-area.Left, -area.Top);
        using var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        // Index runs before Where, so that i remains the drawing's number in the model even when
        // empty drawings are skipped.
        foreach (var (i, drawing) in model.Data.Drawings.Index().Where(entry => entry.Item.Triangles.Length > 0))
        {
            Vector4[] vertices = model.VerticesOf(i).ToArray();
            using var paint = new SKPaint { Shader = shader, Color = SKColors.White.Fade(model.OpacityOf(i)) };
            // The shader counts in pixels while the vertices hold shares of the picture, so .25 of
            // a width of 480 becomes 120 again.
            canvas.DrawVertices(SKVertexMode.Triangles, [.. vertices.Select(v => new SKPoint(v.X, v.Y))],
                [.. vertices.Select(v => new SKPoint(v.Z * picture.Width, v.W * picture.Height))], null, drawing.Triangles, paint);
        }
    });
}
