namespace Velda;

/// <summary>The light of rare things: glints for what is rare, and a gleaming frame besides for what is rarer still.</summary>
public class RarityLight
{
    [SceneField] SceneNode m_Glints = null!;
    [SceneField] SceneNode m_Gleam = null!;

    public void Show(RARITY rarity, bool isActive)
    {
        m_Glints.SetActive(isActive && rarity > RARITY.RARE2);
        m_Gleam.SetActive(isActive && rarity > RARITY.RARE3);
    }
}
