namespace Velda;

/// <summary>The frame of a member's card, by its season and rarity, with the light of rare ones.</summary>
public class MemberFrame
{
    [SceneField] SpriteWidget mSprite = null!;
    [SceneField] RarityLight mLight = new();

    /// <summary>The frames of the screen on which members are changed.</summary>
    [SceneField] bool mIsEdit;
    RARITY m_rarity;

    /// <param name="card">None for the plain frame of an empty place.</param>
    public void Show(CardMst? card)
    {
        var (season, rarity) = (card?.Season ?? SEASON.NONE, card?.Rarity ?? RARITY.RARE1);
        if (CardFrameMstTable.Instance.FirstOrDefault(row => row.Season == season && row.Rarity == rarity) is not { } frame) return;
        if (mIsEdit) mSprite.SetAtlasSprite(frame.FormationEditAtlasName, frame.FormationEditSpriteName, snap: false, null);
        else mSprite.SetAtlasSprite(frame.FormationAtlasName, frame.FormationSpriteName, snap: false, null);
        m_rarity = rarity;
        SetActiveEffect(true);
    }

    public void SetActiveEffect(bool isActive) => mLight.Show(m_rarity, isActive);
}
