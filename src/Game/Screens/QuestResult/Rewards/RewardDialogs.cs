namespace Velda;

/// <summary>What a course gives once, for being finished.</summary>
public class QuestResultDialogGetFirstClearReward : QuestResultDialog
{
    [SceneField] IconGrid m_Grid = new();

    public void Open(QuestResultItemDataSet[] rewardItems, Action onClosed)
    {
        m_Grid.Fill(rewardItems);
        Open(SoundDataKey.SE0604, onClosed);
    }
}

/// <summary>The feathers that a judgment has left.</summary>
public class QuestResultDialogGetJudgmentFeather : QuestResultDialog
{
    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] Label m_Message = null!;

    public void Open(RewardData feathers, Action onClosed)
    {
        m_Icon.SetIcon(feathers, null, null, null);
        m_Message.SetText(SystemTextKey.QuestResult_GetJudgmentFeather_Message, feathers.amount);
        Open(SoundDataKey.SE0107, onClosed);
    }
}

/// <summary>Fame has opened an episode of the stage.</summary>
public class QuestResultDialogKingdomEpisode : QuestResultDialog
{
    [SceneField] Label m_LblText = null!;

    public void Open(string kingdomName, Action onClosed)
    {
        m_LblText.SetText(SystemTextKey.QuestResult_OpenEpisode_Message, kingdomName);
        Open(SoundDataKey.SE0113, onClosed);
    }
}

/// <summary>How the points of a race in a ranking event add up.</summary>
public class QuestResultDialogRankingEvent : QuestResultDialog
{
    [SceneField] Label m_ClearPoint = null!;
    [SceneField] Label m_RaceResultPoint = null!;
    [SceneField] Label m_TimeBonus = null!;
    [SceneField] Label m_BuffBonus = null!;
    [SceneField] Label m_TotalPoint = null!;

    /// <param name="points">For the clear, the place, the time and the team's bonus.</param>
    public void Open(uint[] points, Action onClosed)
    {
        var bonus = points.ElementAtOrDefault(3);
        m_ClearPoint.SetText($"{points.ElementAtOrDefault(0):N0} Pt.");
        m_RaceResultPoint.SetText($"{points.ElementAtOrDefault(1):N0} Pt.");
        m_TimeBonus.SetText($"+ {points.ElementAtOrDefault(2):N0} Pt.");
        m_BuffBonus.SetText($"+ {bonus:N0} Pt.");
        if (bonus != 0) m_BuffBonus.SetColorType(UILabelColorType.EVENT_POINT_EVENT_BONUS);
        m_TotalPoint.SetText($"{points.Sum(static part => part):N0} Pt.");
        Open(SoundDataKey.NONE, onClosed);
    }
}

/// <summary>A single new recipe. Its icon shows what can be made of it.</summary>
public class QuestResultDialogGetRecipe : QuestResultDialog
{
    [SceneField] RewardIcon m_ItemIcon = null!;
    [SceneField] Label m_Message = null!;

    public void Open(QuestResultItemDataSet rewardItem, Action onClosed)
    {
        var recipe = RecipeMstTable.FindRow(rewardItem.DetailId);
        m_Message.SetText(SystemTextKey.QuestResult_GetRecipe_Message, recipe?.RecipeName ?? "unknown");
        m_ItemIcon.SetIcon(rewardItem, () =>
        {
            if (EquipMstTable.FindRow(recipe?.EquipId ?? 0) is { } piece) DetailDialog.Open(piece, sortOrder: GetPanel!.SortingOrder + 1);
        });
        Open(SoundDataKey.SE0107, onClosed);
    }
}
