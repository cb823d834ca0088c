using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Checks;

/// <summary>Every sprite that a row names is drawn.</summary>
sealed class TableSprites : ContentCheck
{
    protected override void Run()
    {
        foreach (var (place, sprite) in Tables.Sprites)
            if (Assets.Find(typeof(Sprite), sprite) == null) Faults.Add(place, $"there is no sprite {sprite}");
    }
}
