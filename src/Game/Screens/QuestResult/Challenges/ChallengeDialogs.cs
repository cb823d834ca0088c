/*
 * Holds three dialogs of the quest result that tell what a character has gained by clearing
 * challenges. Each has an Open of its own that fills the labels first and then calls the inherited
 * Open with a sound and the callback for closing. Two of them start their effect after that.
 */
namespace Velda;

/// <summary>A character's new title, on its plate.</summary>
public class QuestResultDialogCharaTitle : QuestResultDialog
{
    [SceneField] Label m_Message = null!;
    [SceneField] Label m_CharaTitleLabel = null!;
    [SceneField] SpriteWidget m_CharaTitleFrame = null!;
    [SceneField] Animator m_Effect = null!;

    public void Open(CharaDataWithMst chara, Action onClosed)
    {
        m_Message.SetText(SystemTextKey.QuestResult_OpenCharaTitle_Message, chara.CharaName);
        m_CharaTitleLabel.SetText(chara.TitleName);
        m_CharaTitleFrame.SetSpriteName(chara.TitleFrameName);
        // Picks the inherited overload by its argument types. The texts are set before it, so the
        // dialog does not open with those of the character before.
        Open(SoundDataKey.SE0604, onClosed);
        m_Effect.Play("NewCharaTitle");
    }
}

/// <summary>The group that a character has cleared, and the challenges of the next.</summary>
public class QuestResultDialogNextChallenge : QuestResultDialog
{
    [SceneField] Label m_ChallengeName = null!;
    [SceneField] Label m_ChallengeContent = null!;
    [SceneField] Animator m_Effect = null!;

    public void Open(CharaDataWithMst chara, Action onClosed)
    {
        // The character already stands in the next group here, so the one just cleared is one
        // lower: at group 3, the message names group 2 as cleared and lists the challenges of 3.
        var group = chara.ChallegeGroupId;
        var next = CharaChallengeMstTable.Instance.FindAll(row => row.CharaId == chara.CharaId && row.ChallengeGroupId == group);
        // No challenges for this character in the current group means that the last group is done,
        // and the text for full completion is used.
        if (next.Any())
        {
            m_ChallengeName.SetText(SystemTextKey.QuestResult_NextChallenge_Message_Name, NameOf(group - 1), NameOf(group));
            m_ChallengeContent.SetText(
                SystemTextKey.QuestResult_NextChallenge_Message_Content, string.Join('\n', next.Select(static row => $"・{row.Title}")));
        }
        else
        {
            m_ChallengeName.SetText(SystemTextKey.QuestResult_ChallengeFullComplete_Message_Name, NameOf(group - 1));
            m_ChallengeContent.SetText(SystemTextKey.QuestResult_ChallengeFullComplete_Message_Content);
        }
        Open(SoundDataKey.SE0604, onClosed);
        m_Effect.Play("NextChallenge");
    }

    /// <summary>
    /// A group without a row gives an empty name, so the message still appears.
    /// </summary>
    static string NameOf(uint groupId) => CharaChallengeGroupMstTable.FindRow(groupId)?.GroupName ?? "";
}

/// <summary>The characters of whom a private episode has opened.</summary>
public class QuestResultDialogGetPrivateEpisode : QuestResultDialog
{
    [SceneField] FaceRow m_Faces = new();
    [SceneField] Label m_LblText = null!;

    public void Open(uint[] charaIds, Action onClosed)
    {
        // Each name stands in brackets of its own, so they can be joined without a separator.
        // Every id needs a row in the character table.
        var names = charaIds.Select(static id => SystemTextKey.Common_Brackets.ToText(CharaMstTable.Require(id).CharaName));
        m_Faces.Show(charaIds);
        m_LblText.SetText(SystemTextKey.QuestResult_OpenEpisodeInfo_Message, string.Concat(names));
        Open(SoundDataKey.SE0113, onClosed);
    }
}
