namespace Velda;

/// <summary>How far the player has come in the tutorial. The server keeps the step and tells of every change.</summary>
public static partial class MngTutorialData
{
    /// <summary>None until the server has named it.</summary>
    public static TUTORIAL_ID TutorialId { get; private set; }

    /// <summary>The tutorial reached its end during this run of the game.</summary>
    public static bool IsClear { get; set; }

    public static bool IsEnd => TutorialId == TUTORIAL_ID.END;
    public static bool IsSynchronized => TutorialId != TUTORIAL_ID.NONE;
    public static bool IsTutorialRace => TutorialId is TUTORIAL_ID.RACE1 or TUTORIAL_ID.RACE2;

    public static void Init() => (TutorialId, IsClear) = (TUTORIAL_ID.NONE, false);

    public static void InitClearFlg() => IsClear = false;

    public static void RegisterNotify() =>
        Protocol.ClientProtocol.Recv_player_info_notify_completed(static notify => Follow((TUTORIAL_ID)notify.player_data.tutorial_id));

    static void Follow(TUTORIAL_ID step)
    {
        // The first step that the server names says where the player is, not that anything was finished.
        if (IsSynchronized && !IsEnd && step == TUTORIAL_ID.END) IsClear = true;
        TutorialId = step;
    }
}
