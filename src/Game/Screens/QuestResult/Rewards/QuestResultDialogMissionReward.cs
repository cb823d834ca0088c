namespace Velda;

public enum QuestResultMissionState
{
    None = 0,
    Clear = 1,

    /// <summary>The last missions of the course have been achieved.</summary>
    Complete = 2,
    TowerClear = 3,
    TowerChallenge = 4,
}

/// <summary>What the missions of a course have brought, or a floor of the tower.</summary>
public class QuestResultDialogMissionReward : QuestResultDialog
{
    [SceneField] IconGrid m_ItemGrid = new();
    [SceneField] Label m_Comment = null!;
    [SceneField] ResultTelop[] m_Telop = [];

    /// <summary>The banner of a state.</summary>
    public class ResultTelop
    {
        [SceneField] public QuestResultMissionState State { get; private set; }
        [SceneField] public SceneNode TelopObj { get; private set; } = null!;
    }

    public void Open(QuestResultMissionState missionState, QuestResultItemDataSet[] rewards, Action onClosed)
    {
        var (banner, comment) = missionState switch
        {
            QuestResultMissionState.TowerChallenge => (missionState, SystemTextKey.QuestResult_Reward_Challenge),
            QuestResultMissionState.TowerClear => (missionState, SystemTextKey.QuestResult_Reward_FirstClear),
            _ => (QuestResultMissionState.None, SystemTextKey.QuestResult_Reward_Mission),
        };
        foreach (var telop in m_Telop) telop.TelopObj.SetActive(telop.State == banner);
        m_Comment.SetText(comment);
        m_ItemGrid.Fill(rewards);
        Open(SoundDataKey.SE0604, onClosed);
    }
}
