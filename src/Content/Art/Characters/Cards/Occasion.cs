namespace Velda.Content.Art.Characters;

/// <summary>The hour that a card shows of its slayer. Each has clothes, a pose, a light and a ground of its own.</summary>
enum Occasion
{
    /// <summary>Two stars: a day like any other.</summary>
    Everyday,

    /// <summary>Three stars: a night without duty, close by.</summary>
    NightOff,

    /// <summary>Four stars: armed and in state.</summary>
    Oath,
}
