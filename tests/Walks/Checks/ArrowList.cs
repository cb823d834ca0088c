using System.Numerics;

namespace Velda.Walks;

/// <summary>An arrow steps its list by an item, but lets a list that still runs on have its way.</summary>
sealed class ArrowList : Walk
{
    const float Item = 84f;

    protected override string? FirstScene => "Checks/Lists";

    protected override void Play()
    {
        Until("Strip/Right");
        var view = Find("Strip/View").GetComponent<ScrollView>()!;
        Tap("Strip/Right");
        Wait(1);
        Assert.Equal(Item, view.GetHidden().Before, tolerance: 0.5f);

        // It creeps on without end.
        (view.DampenStrength, view.MomentumAmount, view.CurrentMomentum) = (0f, 0f, -Vector3.UnitX);
        Tap("Strip/Right");
        Wait(1);
        Assert.Equal(Item, view.GetHidden().Before, tolerance: 0.5f);
    }
}
