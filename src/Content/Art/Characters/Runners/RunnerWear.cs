namespace Velda.Content.Art.Characters;

/// <summary>The clothes of a runner, seen from the side and small.</summary>
/// <param name="Skirt">Length of a skirt before the legs.</param>
/// <param name="Tail">Length of coat tails behind them.</param>
sealed record RunnerWear(Dye Top = Dye.Main, Dye Sleeves = Dye.Main, Dye Legs = Dye.Dark, Dye Boots = Dye.Leather, Dye Hand = Dye.Skin,
    float Skirt = 0, float Tail = 0)
{
    public Dye Front { get; init; } = Dye.Second;
    public Dye SkirtDye { get; init; } = Dye.Second;
    public Dye? Scarf { get; init; }
    public Dye? Cape { get; init; }
}
