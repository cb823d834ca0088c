namespace Velda;

/// <summary>Lies over the slayer while a gift is dragged, and takes it.</summary>
public class SlayerGiftGiveItemArea : SceneComponent, IDropHandler
{
    bool m_isClosing;

    public Action<GiftDataWithMst>? OnGiveItem { get; set; }

    /// <summary>At the end of the frame: the drop comes after the end of its drag.</summary>
    public void Close() => m_isClosing = true;

    public void OnDrop(SceneNode dropped)
    {
        if (dropped.GetComponent<SlayerGiftItem>() is { } cell) OnGiveItem.Call(cell.Gift);
    }

    protected override void OnEnabled() => m_isClosing = false;

    protected override void OnLateUpdate()
    {
        if (m_isClosing) Node.SetActive(false);
    }
}
