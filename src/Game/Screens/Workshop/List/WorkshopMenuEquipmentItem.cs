/*
 * Draws one cell of the equipment list and passes its taps on. For each fill the list calls Setup
 * for a piece or ActivateRemoveButton for the null entry, and both go through Show, which resets
 * the cell's marks. The status arrow and the check mark are set afterwards by separate calls.
 * Cells are used again for other entries, so a new mark has to be reset in Show or set on each
 * fill.
 */
using UI;

namespace Workshop;

/// <summary>A cell of the equipment list: a piece with its marks, or the entry that removes.</summary>
public class WorkshopMenuEquipmentItem : ScrollItemBehaviour
{
    /// <summary>Each has a sprite of its name.</summary>
    public enum Tag
    {
        None,
        Equipped,
        Expedition,
        EnhanceBase,
        Locked,
        IsMaterial,
        CannotEnhance,
        MaxRank,
    }

    const float BlinksPerSecond = 0.7f;

    /// <summary>
    /// Show indexes this by the number of the tag. GetNames sorts by value, so the two agree as
    /// long as Tag counts up from 0 without gaps or doubles.
    /// </summary>
    static readonly string[] s_tagSprites = [.. Enum.GetNames<Tag>().Select(static name => $"workshop_tag_{name}")];

    [SceneField] UIEquipIconBehaviour m_IconNode = null!;
    [SceneField] SpriteWidget m_StatusDiffMark = null!;
    [SceneField] SpriteWidget m_Tag = null!;
    [SceneField] SceneNode m_NewMark = null!;
    [SceneField] SceneNode m_CheckMark = null!;

    /// <summary>Stands where there is no number.</summary>
    [SceneField] SceneNode m_CheckMarkTick = null!;
    [SceneField] Label m_CheckMarkNumber = null!;
    [SceneField] SceneNode m_BlockMask = null!;
    [SceneField] SceneNode m_RemoveButton = null!;

    public EquipDataWithMst? Data { get; private set; }
    public bool IsBlocked => m_BlockMask.ActiveSelf;

    TapActions Actions => field ??= new(GetComponent<UIButtonEvent>()!);

    /// <param name="block">A blocked piece answers to long presses only.</param>
    public void Setup(EquipDataWithMst equipData, WorkshopMenuEquipment.SelectionBlock? block, Action onClick, Action onLongPress)
    {
        // The tag of the block goes before the piece's own: a worn piece that is blocked as locked
        // shows Locked, not Equipped.
        Show(equipData, block?.Tag ?? TagOf(equipData), isBlocked: block != null);
        m_IconNode.Setup(equipData, block != null ? m_IconNode.HideRarityEffect : null);
        Actions.Set(block == null ? onClick : null, onLongPress);
    }

    public void ActivateRemoveButton(Action onClick)
    {
        Show(null, Tag.None, isBlocked: false);
        Actions.Set(onClick, null);
    }

    /// <param name="checkNumber">0 for none.</param>
    public void ActivateCheckMark(bool isActive, int checkNumber)
    {
        m_CheckMark.SetActive(isActive);
        // A number of 0 shows the tick, 2 shows the digit instead.
        m_CheckMarkTick.SetActive(checkNumber == 0);
        m_CheckMarkNumber.SetActive(checkNumber > 0);
        m_CheckMarkNumber.SetText(checkNumber);
    }

    public void ActivateNewMark(bool isActive) => m_NewMark.SetActive(isActive);

    public void SetStatusDiffMark(uint from, uint to)
    {
        m_StatusDiffMark.SetActive(true);
        m_StatusDiffMark.SetArrow(from, to);
    }

    /// <summary>By the clock, so that all arrows blink together.</summary>
    protected override void OnUpdate()
    {
        // The cosine runs from -1 to 1, so alpha swings between 0.84 and 1 and the arrow never
        // vanishes.
        if (m_StatusDiffMark.IsRunning) m_StatusDiffMark.Alpha = 0.92f + 0.08f * MathF.Cos((float)Clock.Now * MathF.Tau * BlinksPerSecond);
    }

    /// <summary>
    /// The first match wins, so a material shows IsMaterial even if it is also away or worn.
    /// </summary>
    static Tag TagOf(EquipDataWithMst piece) =>
        piece.IsMaterial ? Tag.IsMaterial : piece.IsExpedtion ? Tag.Expedition : piece.IsEquipped ? Tag.Equipped : Tag.None;

    void Show(EquipDataWithMst? piece, Tag tag, bool isBlocked)
    {
        Data = piece;
        m_IconNode.SetActive(piece != null);
        m_RemoveButton.SetActive(piece == null);
        m_NewMark.SetActive(piece is { IsNew: true });
        m_BlockMask.SetActive(isBlocked);
        // Hides the arrow that an earlier entry may have left. SetStatusDiffMark must therefore
        // come after Setup.
        m_StatusDiffMark.SetActive(false);
        m_Tag.SetActive(tag != Tag.None);
        if (tag != Tag.None) m_Tag.SetSpriteName(s_tagSprites[(int)tag]);
    }
}
