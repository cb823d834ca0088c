namespace Gacha;

/// <summary>Gives lights and particles the colour by which players know a rarity.</summary>
public class RarityTint : SceneComponent
{
    static readonly Color Silver = Color.Parse("A8BCDC"), Azure = Color.Parse("3C9CFF"),
        Gold = Color.Parse("FFB432"), Crimson = Color.Parse("F51E40");

    /// <summary>Everything at and below these nodes takes the colour.</summary>
    [SceneField] SceneNode[] m_Lights = [];

    [SceneField]
    public RARITY Rarity
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Tint(value switch { RARITY.RARE2 => Azure, RARITY.RARE3 => Gold, >= RARITY.RARE4 => Crimson, _ => Silver });
        }
    }

    void Tint(Color color)
    {
        foreach (var light in m_Lights)
        {
            foreach (var widget in light.GetComponentsInChildren<Widget>(includeInactive: true))
                widget.Color = color with { A = widget.Alpha };
            foreach (var particles in light.GetComponentsInChildren<ParticleSystem>(includeInactive: true)) particles.StartColor = color;
        }
    }
}
