/*
 * Holds the id of one entry and passes it to OnSelect when a subclass calls Select; the subclass
 * draws the entry in Show.
 */
namespace Velda;

/// <summary>Something that the player owns and can show to others.</summary>
public abstract class ProfileChoiceItem : ScrollItemBehaviour
{
    [SceneField] SceneNode m_SelectMark = null!;

    public uint ItemId { get; private set; }
    public Action<uint>? OnSelect { get; set; }

    public virtual bool IsSelected { set => m_SelectMark.SetActive(value); }

    public void SetItem(uint id, bool isNew, bool isCurrent)
    {
        // Stored before Show, which may hand out Select, and Select reports this id.
        ItemId = id;
        Show(id, isNew, isCurrent);
    }

    protected abstract void Show(uint id, bool isNew, bool isCurrent);

    protected void Select() => OnSelect?.Invoke(ItemId);

    protected override void OnDestroyed() => OnSelect = null;
}
