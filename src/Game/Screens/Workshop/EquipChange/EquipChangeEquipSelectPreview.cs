/*
 * Draws the worn piece and the candidate side by side with an arrow for each value.
 * EquipChangeEquipSelectPreview sets up two EquipChangePreviewPiece sides, which write their
 * labels and return the numbers shown, and then compares the two arrays place by place.
 */
using UI;
using Workshop;

namespace Velda;

/// <summary>The worn piece and the candidate side by side.</summary>
public class EquipChangeEquipSelectPreview : SceneComponent
{
    [SceneField] EquipChangePreviewPiece m_EquipFrom = null!;
    [SceneField] EquipChangePreviewPiece m_EquipTo = null!;

    /// <summary>The face of another slayer who wears the candidate.</summary>
    [SceneField] SpriteWidget m_EquipToCharaSprite = null!;

    /// <summary>In the order of the values.</summary>
    [SceneField] SpriteWidget[] m_DiffMarks = [];

    /// <param name="requestUpdateMenuItem">A piece may have been locked.</param>
    public void Setup(CharaDataWithMst chara, EQUIP_TYPE slot, EquipDataWithMst? candidate, Action requestUpdateMenuItem)
    {
        var from = m_EquipFrom.Setup(chara, slot, chara.FindEquip(slot), requestUpdateMenuItem);
        var to = m_EquipTo.Setup(chara, slot, candidate, requestUpdateMenuItem);
        // There may be no more marks than values returned by either side. A missing piece counts
        // as 0, so an empty slot against a candidate with 150 attack compares 0 with 150.
        foreach (var (i, mark) in m_DiffMarks.Index()) mark.SetArrow(from[i], to[i]);

        // No face shows if nobody wears the candidate, if this slayer does, or if the wearer isn't
        // found among the player's slayers.
        var wearer = candidate != null && candidate.CharaId != chara.CharaId ? MngCharaData.FindAtCharaId(candidate.CharaId) : null;
        m_EquipToCharaSprite.SetActive(wearer != null);
        if (wearer != null)
            m_EquipToCharaSprite.SetAtlasSprite(wearer.RaceSubImageIconAtlasName, wearer.RaceSubImageIconSpriteName, snap: false, null);
    }
}

/// <summary>One side of the comparison.</summary>
public class EquipChangePreviewPiece : SceneComponent
{
    /// <summary>
    /// This order must match m_Values and the diff marks, which are joined to it by position only.
    /// </summary>
    static readonly TARGET_STATUS_TYPE[] s_values = [TARGET_STATUS_TYPE.HP, TARGET_STATUS_TYPE.ATTACK, TARGET_STATUS_TYPE.DEFENSE];

    [SceneField] UIEquipIconBehaviour m_Icon = null!;
    [SceneField] SpriteWidget m_EmptyIcon = null!;

    /// <summary>Health, attack and defence.</summary>
    [SceneField] Label[] m_Values = [];
    [SceneField] Label m_AutoSkill = null!;

    /// <returns>The values that it shows.</returns>
    public uint[] Setup(CharaDataWithMst chara, EQUIP_TYPE slot, EquipDataWithMst? piece, Action onDetailClosed)
    {
        m_EmptyIcon.ShowEmpty(chara, slot, piece == null);
        m_Icon.SetActive(piece != null);
        if (piece != null) m_Icon.Setup(piece, onClick: () => DetailDialog.Open(piece, canLock: true, new(OnClose: onDetailClosed)));
        m_AutoSkill.ShowSkill(piece, chara.CharaId);
        // The full set is judged with this side's piece, not simply with what is worn now, so the
        // candidate's values include the bonus it would bring.
        var isFullSet = chara.IsEquipFullSet(piece?.Mst);
        // Zip is lazy; collecting it into the array is what makes ShowValue write the labels. The
        // shorter of the two arrays sets the length.
        return [.. m_Values.Zip(s_values, (label, type) => label.ShowValue(piece, type, chara.CharaId, isFullSet))];
    }
}
