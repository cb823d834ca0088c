/*
 * Announces the player's new rank in a dialog, followed by a second one if that rank is the
 * maximum. Run reads rank and limits from the scene data, and the dialog turns each limit that
 * GetPlayerRankupParams returns into a line of text.
 */
namespace Velda;

/// <summary>Tells the player of the new rank, and that it is the highest if it is.</summary>
public class QuestResultEffectRankupPlayer
{
    [SceneField] QuestResultDialogRankupPlayer m_Dialog = null!;

    public void Run(Action onComplete)
    {
        var data = QuestResultSceneData.Instance;
        var rank = data.PlayerUpdateData.Current.Rank;
        var tasks = new SingleTask { ended => m_Dialog.Open(rank, data.GetPlayerRankupParams(), ended) };
        // Added only at the top rank, so at any lower one the queue ends when the first dialog
        // closes.
        if (rank >= data.PlayerUpdateData.MaxRank)
            tasks.Add(static ended => Dialog.Tell(
                SystemTextKey.QuestResult_MaxRank_Title, SystemTextKey.QuestResult_MaxRank_Player, ended));
        tasks.Play(onComplete);
    }
}

/// <summary>The player's new rank, and the limits that have risen with it.</summary>
public class QuestResultDialogRankupPlayer : QuestResultDialog
{
    [SceneField] Label m_LblRank = null!;
    [SceneField] Label m_LblParam = null!;

    public void Open(uint rank, PlayerParamSet[] upParams, Action onClosed)
    {
        var lines = upParams.Select(
            static limit => SystemTextKey.QuestResult_UserRankUp_UpdateParam.ToText(GetParamName(limit.Param), limit.Value));
        m_LblRank.SetText(SystemTextKey.QuestResult_UserRankUp_UpdateRank, rank);
        // The general message is always the last line, so the label has text even when no limit
        // has risen.
        m_LblParam.SetText(string.Join('\n', lines.Append(SystemTextKey.QuestResult_UserRankUp_Message.ToText())));
        Open(SoundDataKey.SE0605, onClosed);
    }

    /// <summary>
    /// The last arm catches everything else, so a new kind of limit would be named as Expedition
    /// until it gets an arm of its own.
    /// </summary>
    static string GetParamName(PlayerParam param) => param switch
    {
        PlayerParam.Stamina => SystemTextKey.QuestResult_UserRankUp_UpdateParam_Stamina.ToText(),
        PlayerParam.Friend => SystemTextKey.QuestResult_UserRankUp_UpdateParam_Friend.ToText(),
        _ => SystemTextKey.QuestResult_UserRankUp_UpdateParam_Expedition.ToText(),
    };
}
