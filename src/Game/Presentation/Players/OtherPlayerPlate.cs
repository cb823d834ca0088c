/*
 * Fills one row from the master tables, and can be called again for another player on the same
 * row. The card is only handed out here and is filled by its own SetUI.
 */
namespace Velda;

/// <summary>What every row says of another player: name, rank, title, icon and card. What the tables don't know is hidden.</summary>
public class OtherPlayerPlate : SceneComponent
{
    [SceneField] Label m_Name = null!;
    [SceneField] Label m_Rank = null!;
    [SceneField] Label m_Title = null!;
    [SceneField] SpriteWidget m_TitleBase = null!;
    [SceneField] SpriteWidget m_Icon = null!;

    IDisposable? m_iconLoad;

    [SceneField] public OtherPlayerCard Card { get; private set; } = null!;

    public void SetUI(string name, uint rank, uint titleId, uint iconId)
    {
        m_Name.SetText(name);
        m_Rank.SetText(rank);
        var title = PlayerTitleMstTable.FindRow(titleId);
        m_TitleBase.SetActive(title != null);
        m_Title.SetText(title?.TitleName);
        if (title != null) m_TitleBase.SetSpriteName(title.Rarity.ToPlayerTitleSpriteName());

        // The load for the former player is let go and the icon hidden before the lookup, so an
        // unknown iconId leaves no earlier face on show. The sprite appears only when its atlas
        // has delivered it.
        m_iconLoad?.Dispose();
        m_Icon.SetActive(false);
        if (PlayerIconMstTable.FindRow(iconId) is { } icon)
            m_iconLoad = m_Icon.SetAtlasSprite(icon.IconAtlasName, icon.IconSpriteName, snap: false, () => m_Icon.SetActive(true));
    }
}
