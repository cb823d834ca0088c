namespace Velda.Content.Art.Characters;

enum MouthShape
{
    Calm,
    Smile,
    Grin,
    Firm,
    Sad,
    Wavy,
    Laugh,
    Shout,
    Oh,
    Gritted,

    /// <summary>Half open, in the middle of a word.</summary>
    Word,
}

/// <summary>What a face does: how far the eyes are open, where they look, how the brows stand.</summary>
/// <param name="Open">Upper lid: 1 is the eye's own shape, 0 shut.</param>
/// <param name="Cheek">How far the lower lid is pushed up.</param>
/// <param name="Brow">Inner end up (worry) or down (anger), in units of the face.</param>
/// <param name="Lift">The whole brow up.</param>
sealed record Mood(MouthShape Mouth, float Open = 1, float Cheek = 0, float Brow = 0, float Lift = 0, float Blush = .3f)
{
    public float LookX { get; init; }
    public float LookY { get; init; }
    public float Iris { get; init; } = 1;

    /// <summary>Shut eyes curve up, as in laughter.</summary>
    public bool Merry { get; init; }
    public bool Sweat { get; init; }
    public bool Tears { get; init; }

    public static readonly Mood Calm = new(MouthShape.Calm, .96f);
    public static readonly Mood Smile = new(MouthShape.Smile, .94f, .12f, 2, 2, .55f);
    public static readonly Mood Grin = new(MouthShape.Grin, .86f, .16f, -3, 2, .3f);
    public static readonly Mood Joy = new(MouthShape.Laugh, 0, 0, 5, 7, .9f) { Merry = true };
    public static readonly Mood Laugh = new(MouthShape.Laugh, .98f, .08f, 4, 7, .7f);
    public static readonly Mood Anger = new(MouthShape.Shout, .84f, .14f, -13, -3, .25f) { Iris = .94f };
    public static readonly Mood Resolve = new(MouthShape.Firm, .88f, .06f, -9, -2, .2f);
    public static readonly Mood Sad = new(MouthShape.Sad, .80f, .04f, 11, 1, .35f) { LookY = 3 };
    public static readonly Mood Shock = new(MouthShape.Oh, 1.12f, 0, 6, 9, .2f) { Iris = .8f };
    public static readonly Mood Shy = new(MouthShape.Wavy, .82f, .08f, 9, 2, 1.2f) { LookX = -5, LookY = 3 };
    public static readonly Mood Hurt = new(MouthShape.Gritted, .66f, .16f, 7, -2, .3f) { Sweat = true };
    public static readonly Mood Asleep = new(MouthShape.Calm, 0, 0, 3, 2, .3f);
    public static readonly Mood Weeping = new(MouthShape.Sad, .74f, .1f, 13, 2, .8f) { LookY = 2, Tears = true };
}
