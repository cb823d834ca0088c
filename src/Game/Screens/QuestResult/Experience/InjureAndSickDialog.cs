/*
 * Lists the members of one kind of condition, injury or illness, with their faces and a line of
 * text for each. The caller groups the members and opens the dialog once for each kind.
 */
namespace Velda;

/// <summary>The members who came back injured, or those who came back ill.</summary>
public class InjureAndSickDialog : QuestResultDialog
{
    [SceneField] FaceRow m_Faces = new();
    [SceneField] Label m_LblMessage = null!;

    public void Open(CHARA_CONDITION_TYPE conditionType, CharaUpdateData[] members, Action onClosed)
    {
        Title = (conditionType == CHARA_CONDITION_TYPE.INJURY
            ? SystemTextKey.QuestResult_Injure_Title
            : SystemTextKey.QuestResult_Ill_Title).ToText();
        // Faces and lines follow the same order, but the row stops at its number of sprites while
        // the text names everyone.
        m_Faces.Show(members.Select(static member => member.chara_id));
        m_LblMessage.SetText(SystemTextKey.QuestResult_Injure_Message, string.Join('\n', members.Select(LineOf)));
        Open(SoundDataKey.SE0600, onClosed);
    }

    static string LineOf(CharaUpdateData member)
    {
        // The name depends on character and condition together; without a matching row it stays
        // empty.
        var condition = CharaConditionNameMstTable.Instance.FirstOrDefault(row =>
            row.CharaId == member.chara_id && row.ConditionId == member.chara_condition);
        return SystemTextKey.QuestResult_Injure_Param.ToText(
            CharaMstTable.Require(member.chara_id).CharaName, condition?.ConditionName ?? "");
    }
}
