/*
 * Breaks a character's values down into total, character, card and equipment, and names the skills
 * that card and accessory bring. Opening by id looks the character up and goes on to the overload
 * that takes the data, which fills every label before the dialog opens. The callback given with
 * the id is kept in m_MyClosedEvent and called from ClosedEvent.
 */
namespace Velda;

/// <summary>Explains where a character's values come from: the character, the card, the equipment and their skills.</summary>
public class CharaStatusDetailDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_btnClose = null!;
    [SceneField] StatusLabels m_Total = new();
    [SceneField] StatusLabels m_Chara = new();
    [SceneField] StatusLabels m_Card = new();
    [SceneField] StatusLabels m_Equip = new();
    [SceneField] Label m_lblCardSkill = null!;
    [SceneField] Label m_lblEquipSkill = null!;
    Action? m_MyClosedEvent;

    static string NoSkill => SystemTextKey.AutoSkill_None.ToText();

    public void Open(uint charaId, Action? onClosed)
    {
        m_MyClosedEvent = onClosed;
        // For an unknown id no dialog opens, so the callback is called at once and a caller
        // waiting for the end can go on.
        if (MngCharaData.FindAtCharaId(charaId) is { } chara) Open(chara);
        else onClosed.Call();
    }

    public void Open(CharaDataWithMst charaData)
    {
        var card = charaData.ToCardData();
        m_Total.ShowTotals(charaData);
        m_Chara.Show(type => charaData.GetParam(type));
        m_Card.Show(type => card?.GetParam(type) ?? 0);
        ShowEquipment(charaData);
        // The list pattern demands at least one skill; no card and a card with an empty list both
        // end in the text for no skill.
        m_lblCardSkill.SetText(
            card is { AutoSkillMsts: [_, ..] skills } ? string.Join('\n', skills.Select(static skill => skill.AutoSkillName)) : NoSkill);
        ShowAccessorySkill(charaData.ToAccessoryData());
        Open();
    }

    protected override void SetUp() => m_btnClose.OnClick(() => Close());

    protected override void ClosedEvent() => m_MyClosedEvent.Call();

    /// <summary>What a set raises stands out.</summary>
    void ShowEquipment(CharaDataWithMst chara)
    {
        var (pieces, isFullSet) = (chara.ToEquipDatas(), chara.IsEquipFullSet());
        foreach (var (type, label) in m_Equip.Labels)
        {
            // Summed twice, with and without the set's effect, as long so that the total has room.
            // If the pieces give 100 and 50 plainly but 100 and 60 with the set, 160 appears in
            // yellow; equal sums stay white.
            var withSet = pieces.Sum(piece => (long)piece.GetSumParam(type, isFullSet));
            label.SetText(withSet);
            label.Color = withSet > pieces.Sum(piece => (long)piece.GetParam(type)) ? VeldaColor.Yellow : VeldaColor.White;
        }
    }

    void ShowAccessorySkill(EquipDataWithMst? accessory)
    {
        // The set skill counts only if the accessory has a skill of its own and matches its set
        // character. Otherwise, or if there is no set skill, the plain name is shown, or the text
        // for no skill.
        var setSkill = accessory is { AutoSkillMst: not null } && accessory.MatchesSetChara() ? accessory.SetAutoSkillMst : null;
        m_lblEquipSkill.Color = setSkill == null ? VeldaColor.DarkBrown : VeldaColor.White;
        m_lblEquipSkill.SetText(setSkill == null
            ? accessory?.AutoSkillMst?.AutoSkillName ?? NoSkill
            : AutoSkillUtils.GetOverrideNameForEquipSetWithBBCode(setSkill, VeldaColor.DarkBrown_BBCode, VeldaColor.Red_BBCode));
    }
}
