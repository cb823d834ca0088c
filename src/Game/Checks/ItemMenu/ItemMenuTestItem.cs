/*
 * Draws one cell of the item grid. The cell passes its item to the icon and writes the amount,
 * while the icon sets the rarity at once and the picture when its atlas is there. The load under
 * way is kept in m_load, and is dropped when another item comes or the icon is destroyed.
 */
namespace Velda.Brindle.ItemMenuTest;

/// <summary>A cell of the grid: an icon and an amount.</summary>
public class ItemMenuTestItem : ScrollItemBehaviour
{
    [SceneField] ItemMenuTestUIItemIconBase m_icon = null!;
    [SceneField] Label m_numLabel = null!;

    public void SetIconUI(IItemData item, ItemMenuTestUIItemIconBase.Display display)
    {
        m_icon.SetUp(item, display, null);
        SetLabelUI(item);
    }

    public void SetLabelUI(IItemData? item)
    {
        // The pattern fails on null as well as on 0, so an empty cell and a used-up item both hide
        // the number.
        m_numLabel.SetActive(item is { Amount: > 0 });
        if (item != null) m_numLabel.Text = SystemTextKey.Common_ItemAmount.ToText(item.Amount);
    }
}

/// <summary>An item's picture and its rarity.</summary>
public class ItemMenuTestUIItemIconBase : CachableSceneComponent
{
    [SceneField] SpriteWidget m_image = null!, m_rarity = null!;

    /// <summary>A cell may be given another item while an atlas is on its way.</summary>
    IDisposable? m_load;

    /// <summary>The picture shows whatever they say.</summary>
    [Flags]
    public enum Display : byte { None = 0, Icon = 1, Rarity = 2, All = 255 }

    public void SetUp(IItemData item, Display display, Action? onCompleted) =>
        SetUp(item.AtlasName, item.SpriteName, item.Rarity, display, onCompleted);

    public void SetUp(string atlasName, string spriteName, RARITY rarity, Display display, Action? onCompleted)
    {
        // Hides the former item's picture until Show puts the new one in.
        m_image.SetActive(false);
        SetUpImage(atlasName, spriteName, onCompleted);
        // An item without a rarity has no mark, even if the display asks for one.
        m_rarity.SetActive(display.HasFlag(Display.Rarity) && rarity != default);
        if (rarity != default) m_rarity.SpriteName = rarity.ToCardSpriteName();
    }

    public void SetUpImage(string atlasName, string spriteName, Action? onCompleted)
    {
        // Dropped even when the right atlas is already here: otherwise the earlier load could end
        // later and put its old sprite over the new one.
        m_load?.Dispose();
        if (m_image.Atlas?.Name == atlasName) Show(m_image.Atlas);
        else m_load = Loader.LoadUIAtlas(atlasName, Show);

        // Called at once for an atlas in hand, or else by the loader. The caller is told in both
        // cases.
        void Show(Atlas? atlas)
        {
            (m_image.Atlas, m_image.SpriteName) = (atlas, spriteName);
            m_image.SetActive(true);
            onCompleted.Call();
        }
    }

    protected override void OnDestroyed() => m_load?.Dispose();
}
