/*
 * Tells which side a member's mind has tipped to, in words and with one of two pictures, and calls
 * back once closed.
 */
namespace Velda;

/// <summary>The balance of a member's mind has tipped to the other side.</summary>
public class QuestResultDialogChangeMind : QuestResultDialog
{
    [SceneField] Label m_MessageLabel = null!;
    [SceneField] SceneNode m_ChengeToLights = null!;
    [SceneField] SceneNode m_ChengeToShadows = null!;

    public void Open(MIND_SCALE_TYPE pattern, uint charaId, Action onClosed)
    {
        // Every value but SHADOW shows as light, so the caller has to leave out NONE beforehand,
        // as QuestResultSceneExp.AddMember does.
        var isShadow = pattern == MIND_SCALE_TYPE.SHADOW;
        var side = isShadow ? SystemTextKey.Common_Mind_Shadow : SystemTextKey.Common_Mind_Light;
        m_MessageLabel.SetText(
            SystemTextKey.QuestResult_MindBalance_Message, CharaMstTable.FindRow(charaId)?.CharaName ?? "", side.ToText());
        m_ChengeToLights.SetActive(!isShadow);
        m_ChengeToShadows.SetActive(isShadow);
        Open(SoundDataKey.SE0505, onClosed);
    }
}
