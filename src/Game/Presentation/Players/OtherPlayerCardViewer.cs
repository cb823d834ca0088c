namespace Velda;

/// <summary>
/// Shows other players' cards large, for all rows of a screen. It is there from the start, to cover a card before a long press ends.
/// </summary>
public class OtherPlayerCardViewer : CSingletonSceneComponent<OtherPlayerCardViewer>
{
    [SceneField] SpiritImageDialog m_SpiritImageDialog = null!;

    public void Open(OtherPlayerCard card) => m_SpiritImageDialog.Open(card.Data!);
}
