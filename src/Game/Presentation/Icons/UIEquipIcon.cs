/*
 * Shows equipment on an ItemIconUI, either from its master row or from a piece that the player
 * owns. The abstract class fixes what screens can call, and UIEquipIcon carries it out. Each Setup
 * sets the tap actions, translates the display flags with ToParts and hands the rest to the item
 * icon. An owned piece also has its rarity effect set once its picture has loaded.
 */
using Velda;

namespace UI;

/// <summary>What screens ask of the icon of a piece of equipment, whether it stands there already or is made when it is needed.</summary>
public abstract class UIEquipIconBehaviour : CachableSceneComponent
{
    /// <param name="equipMst">None shows an empty base.</param>
    /// <param name="onClick">Without an action the icon doesn't answer to touches.</param>
    public abstract void Setup(EquipMst? equipMst, Action? onLoadComplete = null, Action? onClick = null, Action? onLongPress = null,
        UIEquipIcon.Display displays = UIEquipIcon.Display.Full);

    /// <summary>A piece of the player's, which has a rank besides, and may be locked.</summary>
    public abstract void Setup(EquipDataWithMst? equipData, Action? onLoadComplete = null,
        Action? onClick = null, Action? onLongPress = null,
        UIEquipIcon.Display displays = UIEquipIcon.Display.Full);

    public abstract void ReleaseResource();
    public abstract void SetRarityEffect(RARITY rarity, bool isActive);
    public void HideRarityEffect() => SetRarityEffect(RARITY.NONE, isActive: false);
}

/// <summary>The icon of a piece of equipment.</summary>
public class UIEquipIcon : UIEquipIconBehaviour
{
    /// <summary>
    /// These numbers are the screens' own and must go through ToParts, never a cast, to become
    /// ItemIconUI.Display.
    /// </summary>
    [Flags]
    public enum Display
    {
        None = 0,
        Image = 1,
        Rarity = 2,
        Simple = Image | Rarity,
        Rank = 4,
        Attribute = 8,
        Lock = 16,
        /// <summary>
        /// Covers the five named parts, which add up to 31, and leaves three bits over.
        /// </summary>
        Full = 255,
    }

    /// <summary>
    /// A flag without a pair here is dropped silently by ToParts, so a new part needs a row too.
    /// </summary>
    static readonly (Display Part, ItemIconUI.Display Shown)[] s_parts =
    [
        (Display.Image, ItemIconUI.Display.Icon), (Display.Rarity, ItemIconUI.Display.Rarity), (Display.Rank, ItemIconUI.Display.Rank),
        (Display.Attribute, ItemIconUI.Display.AttributeIcon), (Display.Lock, ItemIconUI.Display.Lock),
    ];

    [SceneField] ItemIconUI m_Icon = null!;
    TapActions? m_actions;

    public override void Setup(EquipMst? equipMst, Action? onLoadComplete, Action? onClick, Action? onLongPress, Display displays)
    {
        SetActions(onClick, onLongPress);
        // Without a row only the base is drawn, yet the actions and the callback still apply. With
        // one, the rank is masked out, because only an owned piece has it.
        if (equipMst == null) m_Icon.SetUI(RARITY.NONE, "", "", amount: 0, isNew: false, ItemIconUI.Display.IconBG, onLoadComplete);
        else m_Icon.SetUI(equipMst, rank: 0, isNew: false, isLock: false, amount: 0, ToParts(displays & ~Display.Rank), onLoadComplete);
    }

    public override void Setup(EquipDataWithMst? equipData, Action? onLoadComplete, Action? onClick, Action? onLongPress, Display displays)
    {
        if (equipData == null)
        {
            // The cast picks the overload for master rows; a bare null would fit both. That
            // overload also sets the actions.
            Setup((EquipMst?)null, onLoadComplete, onClick, onLongPress, displays);
            return;
        }
        SetActions(onClick, onLongPress);
        m_Icon.SetUI(equipData, amount: 0, ToParts(displays), () =>
        {
            // Runs after loading, and switches the effect off for a locked piece.
            SetRarityEffect(equipData.Rarity, !equipData.IsLocked);
            onLoadComplete.Call();
        });
    }

    public override void ReleaseResource() => m_Icon.ReleaseIcon();

    public override void SetRarityEffect(RARITY rarity, bool isActive) => m_Icon.SetRarityEffect(rarity, isActive);

    /// <summary>
    /// Starts from IconBG, so the base shows even for None. Simple, for example, becomes IconBG,
    /// Icon and Rarity.
    /// </summary>
    static ItemIconUI.Display ToParts(Display displays) =>
        s_parts.Where(part => displays.HasFlag(part.Part)).Aggregate(ItemIconUI.Display.IconBG, static (shown, part) => shown | part.Shown);

    void SetActions(Action? onClick, Action? onLongPress)
    {
        m_actions ??= new TapActions(m_Icon.GetButton());
        m_actions.Set(onClick, onLongPress);
    }
}
