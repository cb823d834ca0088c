namespace Velda;

/// <summary>Which features of the game are open to the player, and what there is to say about the others.</summary>
public static class SubTutorialIdExtensions
{
    public static SUB_TUTORIAL_STATUS GetStatus(this SUB_TUTORIAL_ID id) => MngSubTutorialData.GetStatus(id);

    public static bool IsLock(this SUB_TUTORIAL_ID id) => id.GetStatus() == SUB_TUTORIAL_STATUS.LOCK;
    public static bool IsDoing(this SUB_TUTORIAL_ID id) => id.GetStatus() == SUB_TUTORIAL_STATUS.DOING;
    public static bool IsUnlock(this SUB_TUTORIAL_ID id) => id.GetStatus() == SUB_TUTORIAL_STATUS.UNLOCK;

    static TutorialSaveData Marks => SaveDataManager.Instance.TutorialSaveData;

    public static bool IsReadSubtutorial(this SUB_TUTORIAL_ID id) => Marks.IsReadSubTutorial(id);

    public static void SaveReadSubTutorial(this SUB_TUTORIAL_ID id)
    {
        Marks.SetReadSubtutorialId(id);
        Marks.Save();
    }

    /// <summary>Explains what the feature's present state means. That it has opened is told once.</summary>
    public static void OpenDialog(this SUB_TUTORIAL_ID id, Action? onClosed) => id.OpenDialog(id.GetStatus(), onClosed);

    public static void OpenDialog(this SUB_TUTORIAL_ID id, SUB_TUTORIAL_STATUS status, Action? onClosed)
    {
        var isKnown = status == SUB_TUTORIAL_STATUS.UNLOCK && id.IsReadSubtutorial();
        if (isKnown || !id.OpenTextureDialog(status, onClosed) && !id.OpenTextDialog(status, onClosed)) onClosed.Call();
    }

    /// <summary>The pictures of the present state, whether or not the player has seen them.</summary>
    public static void OpenTextureDialog(this SUB_TUTORIAL_ID id, Action? onClosed)
    {
        if (!id.OpenTextureDialog(id.GetStatus(), onClosed)) onClosed.Call();
    }

    /// <summary>The text of the present state, whether or not the player has read it.</summary>
    public static void OpenTextDialog(this SUB_TUTORIAL_ID id, Action? onClosed)
    {
        if (!id.OpenTextDialog(id.GetStatus(), onClosed)) onClosed.Call();
    }

    /// <summary>With pictures. False, without a call, when there are none.</summary>
    public static bool OpenTextureDialog(this SUB_TUTORIAL_ID id, SUB_TUTORIAL_STATUS status, Action? onClosed)
    {
        var row = SubTutorialTextureMstTable.Instance.FirstOrDefault(row => row.SubTutorialId == id && row.SubTutorialStatus == status);
        if (row != null) NavigationUI.SetDispTexture(row.NaviTextureKey, () => End(id, status, onClosed));
        return row != null;
    }

    /// <summary>False, without a call, when there is nothing to say.</summary>
    public static bool OpenTextDialog(this SUB_TUTORIAL_ID id, SUB_TUTORIAL_STATUS status, Action? onClosed)
    {
        var row = SubTutorialTextMstTable.Instance.FirstOrDefault(row => row.SubTutorialId == id && row.SubTutorialStatus == status);
        if (row != null) Dialog.Tell(row.Title, row.Text, () => End(id, status, onClosed));
        return row != null;
    }

    /// <summary>Only that something has opened is remembered: what is missing is explained each time.</summary>
    static void End(SUB_TUTORIAL_ID id, SUB_TUTORIAL_STATUS status, Action? onClosed)
    {
        if (status == SUB_TUTORIAL_STATUS.UNLOCK) id.SaveReadSubTutorial();
        onClosed.Call();
    }
}
