using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Characters;

/// <summary>
/// The characters as they run and fight: pictures cut at the joints, one atlas for each, and the skeleton that they all share.
/// </summary>
public static class RunnerArt
{
    /// <summary>Where a weapon lies in the near hand, seen from the joint of the forearm.</summary>
    public static readonly Vector2 Grip = new(0, 32);

    const float WeaponSize = .21f;

    static readonly SKRect Upper = new(-16, -15, 16, 42), Lower = new(-16, -15, 16, 46), Thigh = new(-20, -18, 20, 50),
        Shin = new(-18, -16, 32, 54);

    public static IReadOnlyList<RunnerPart> Skeleton { get; } =
    [
        new(RunnerSlot.Body, null, new(0, 0), new(-26, -70, 30, 18)),
        new(RunnerSlot.Head, RunnerSlot.Body, new(2, -60), new(-150, -200, 84, 70)),
        new(RunnerSlot.HairBehind, RunnerSlot.Body, new(2, -60), new(-300, -200, 140, 140)),
        new(RunnerSlot.Scarf, RunnerSlot.Body, new(1, -58), new(-128, -34, 24, 34)),
        new(RunnerSlot.Cape, RunnerSlot.Body, new(0, -54), new(-150, -14, 24, 120)),
        new(RunnerSlot.Tail, RunnerSlot.Body, new(0, 0), new(-110, -14, 20, 96)),
        new(RunnerSlot.Skirt, RunnerSlot.Body, new(0, 0), new(-64, -10, 44, 70)),
        new(RunnerSlot.FarUpperArm, RunnerSlot.Body, new(8, -48), Upper),
        new(RunnerSlot.FarForearm, RunnerSlot.FarUpperArm, new(0, 27), Lower),
        new(RunnerSlot.NearUpperArm, RunnerSlot.Body, new(-9, -48), Upper),
        new(RunnerSlot.NearForearm, RunnerSlot.NearUpperArm, new(0, 27), Lower),
        new(RunnerSlot.FarThigh, RunnerSlot.Body, new(6, 6), Thigh),
        new(RunnerSlot.FarShin, RunnerSlot.FarThigh, new(0, 33), Shin),
        new(RunnerSlot.NearThigh, RunnerSlot.Body, new(-5, 6), Thigh),
        new(RunnerSlot.NearShin, RunnerSlot.NearThigh, new(0, 33), Shin),
    ];

    public static IReadOnlyList<AtlasSprite> Sprites { get; } =
    [
        .. from character in Roster.All
           where character.Weapon is not null
           from part in Skeleton
           where character.Runner.Has(part.Slot)
           select SpriteOf(character, part),
    ];

    /// <summary>The weapons alone, the grip in the middle of the picture; claws come in pairs.</summary>
    public static IEnumerable<CharacterPicture> Weapons =>
        from character in Roster.All
        where character.Weapon is not null
        from name in character.IsClawed ? (string[])[$"weapon_{character.Id}_l", $"weapon_{character.Id}_r"] : [$"weapon_{character.Id}"]
        select new CharacterPicture($"Armat/Weapon/{name}/{name}", () => Baking.Bake(560, 150, AtlasSprite.PixelsPerUnit, canvas =>
        {
            canvas.Translate(280, 75);
            Weapon(new Easel(canvas), character);
        }));

    static AtlasSprite SpriteOf(Character character, RunnerPart part) =>
        new($"chara_{character.Id}", part.Slot.ToString(), part.Box.Width, part.Box.Height, default, (canvas, box) =>
        {
            var easel = new Easel(canvas);
            easel.Placed(box.Left - part.Box.Left, box.Top - part.Box.Top, 0, 1, 1,
                () => new RunnerPainter(easel, character).Draw(part.Slot));
        });

    /// <summary>The whole figure in one moment of its run; turns are given in degrees for each part.</summary>
    internal static void Pose(Easel easel, Character character, Func<RunnerSlot, float> turn)
    {
        var painter = new RunnerPainter(easel, character);
        foreach (RunnerPart part in Skeleton.OrderBy(part => part.Slot))
        {
            SKMatrix place = PlaceOf(part, turn);
            easel.Canvas.Save();
            easel.Canvas.Concat(in place);
            painter.Draw(part.Slot);
            if (part.Slot == RunnerSlot.NearForearm) easel.Placed(Grip.X, Grip.Y, 0, 1, 1, () => Weapon(easel, character));
            easel.Canvas.Restore();
        }
    }

    static void Weapon(Easel easel, Character character) =>
        easel.Placed(0, 0, 0, WeaponSize, WeaponSize, () => easel.Placed(0, -38, 0, 1, 1, () =>
            character.Weapon?.Invoke(easel, character.Colours)));

    static SKMatrix PlaceOf(RunnerPart part, Func<RunnerSlot, float> turn)
    {
        SKMatrix own = SKMatrix.CreateTranslation(part.Joint.X, part.Joint.Y).PreConcat(SKMatrix.CreateRotationDegrees(turn(part.Slot)));
        return part.Parent is { } parent ? PlaceOf(Skeleton.First(p => p.Slot == parent), turn).PreConcat(own) : own;
    }
}
