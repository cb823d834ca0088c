/*
 * Routes race news to three pools of display objects. The status calls choose a text and hand it
 * to Announce, which moves the stack down and puts the new line at its top; both individual rank
 * calls end in ShowRank. These and the commentary show nothing while IsAnnounce is false, whereas
 * the leader's line depends on IsEnableRankState. Taking a status line hides the attributes'
 * table, and CheckAnnounceEnd decides when it comes back.
 */
namespace Velda.Race;

/// <summary>Shows the announcements of a race: a stack of status lines, the commentary, and changes of rank.</summary>
public sealed class AnnounceUI : SceneComponent
{
    public const int RANK_TOP = 1;
    public const float STATUS_BASE_POS_Y = 240f;
    public const float STATUS_MOVE_POS = -54f;
    const int MostLines = 3;

    readonly List<AnnounceStatusUI> mStatusPool = [];
    readonly List<AnnounceCommentaryUI> mCommentaryPool = [];
    readonly List<AnnounceRankUI> mIndividualRankPool = [];

    /// <summary>The oldest first.</summary>
    readonly List<AnnounceStatusUI> mStatusList = [];

    [SceneField] AnnounceStatusUI mBaseStatusUI = null!;
    [SceneField] AnnounceCommentaryUI mBaseCommentaryUI = null!;
    [SceneField] AnnounceRankUI mBaseRankUI = null!;
    [SceneField] Vector3 mRankAboveFighter;

    /// <summary>At the left edge; mirrored at the right one.</summary>
    [SceneField] Vector3 mRankBesideMarker;

    /// <summary>The line that names the leader of a boss battle; the others stack below it.</summary>
    AnnounceStatusUI? mRankStatusUI;
    AnnounceCommentaryUI? mCommentaryUI;

    /// <summary>
    /// Starts false, so news is dropped until this is set. Setting it to false also clears the
    /// status lines and the commentary at once, but doesn't touch rank pop-ups that are already
    /// showing.
    /// </summary>
    public bool IsAnnounce
    {
        get;
        set
        {
            field = value;
            if (!value) AllClear();
        }
    }

    public bool IsCommentaryUI => mCommentaryUI is { IsFrameOut: false };
    public bool IsEnableRankState { get; private set; }

    /// <summary>
    /// Passes no direction, so isUp reaches the line as null; only the effect call below tells a
    /// rise from a fall.
    /// </summary>
    public void CallAnnounceItemStatus(uint charaId, TARGET_STATUS_TYPE type) => Announce(charaId, type switch
    {
        TARGET_STATUS_TYPE.HP => SystemTextKey.RaceAnnoune_Status_0008,
        TARGET_STATUS_TYPE.MP => SystemTextKey.RaceAnnoune_Status_0009,
        TARGET_STATUS_TYPE.ABNORMAL_STATUS => SystemTextKey.RaceAnnoune_Cured,
        _ => SystemTextKey.RaceAnnoune_Unset,
    });

    public void CallAnnounceEffectStatus(uint charaId, TARGET_STATUS_TYPE type, bool isUp) => Announce(charaId, type switch
    {
        TARGET_STATUS_TYPE.ATTACK => SystemTextKey.RaceAnnoune_Status_0001,
        TARGET_STATUS_TYPE.DEFENSE => SystemTextKey.RaceAnnoune_Status_0002,
        TARGET_STATUS_TYPE.SPEED => SystemTextKey.RaceAnnoune_Status_0007,
        _ => SystemTextKey.RaceAnnoune_Unset,
    }, isUp);

    public void CallAnnounceAbnormalStatus(uint charaId, ABNORMAL_STATUS ailment) => Announce(charaId, ailment switch
    {
        ABNORMAL_STATUS.POISON => SystemTextKey.RaceAnnoune_Abnormal_0001,
        ABNORMAL_STATUS.DEADLY_POISON => SystemTextKey.RaceAnnoune_Abnormal_0002,
        ABNORMAL_STATUS.BURNING => SystemTextKey.RaceAnnoune_Abnormal_0003,
        ABNORMAL_STATUS.DARKNESS => SystemTextKey.RaceAnnoune_Abnormal_0004,
        ABNORMAL_STATUS.CHARM => SystemTextKey.RaceAnnoune_Abnormal_0005,
        ABNORMAL_STATUS.FATIGUE => SystemTextKey.RaceAnnoune_Abnormal_0006,
        ABNORMAL_STATUS.STUN => SystemTextKey.RaceAnnoune_Abnormal_0007,
        ABNORMAL_STATUS.FROZEN => SystemTextKey.RaceAnnoune_Abnormal_0008,
        ABNORMAL_STATUS.DOWN => SystemTextKey.RaceAnnoune_Abnormal_0009,
        ABNORMAL_STATUS.SLEEP => SystemTextKey.RaceAnnoune_Abnormal_0010,
        ABNORMAL_STATUS.PARALYSIS => SystemTextKey.RaceAnnoune_Abnormal_0011,
        ABNORMAL_STATUS.PETRIFICATION => SystemTextKey.RaceAnnoune_Abnormal_0012,
        _ => SystemTextKey.RaceAnnoune_Unset,
    });

    public void CallAnnounceDropBornusStatus(uint charaId) => Announce(charaId, SystemTextKey.RaceAnnoune_DropBonus);

    public void EnableRankState(uint charaId)
    {
        // Must come before the call below, which returns early without it; it also makes the
        // AllClear in there keep the attributes' table hidden.
        IsEnableRankState = true;
        CallAnnounceRankStatus(RANK_TOP, charaId);
    }

    public void CallAnnounceRankStatus(int rank, uint charaId)
    {
        // Only the leader is named here: rank 1 passes, rank 2 and beyond are ignored.
        if (rank > RANK_TOP || !IsEnableRankState) return;
        if (mRankStatusUI == null)
        {
            // The stack may have a line at 240, the height the leader is about to take, so it is
            // emptied first. The leader's line is kept out of mStatusList, so later clears and
            // shifts pass it by.
            AllClear();
            mRankStatusUI = TakeLine(STATUS_BASE_POS_Y);
            mRankStatusUI.OnlyFrameIn();
        }
        mRankStatusUI.SetRankSprite(charaId, CharaMstTable.Require(charaId).CharaName);
    }

    public void DisableRankState()
    {
        AllClear();
        mRankStatusUI.SetActive(false);
    }

    public void CallAnnounceCommentary(AnnounceCommentaryUI.ANNOUNCE_TYPE type, uint charaId = 0)
    {
        if (!IsAnnounce) return;
        // The old commentary leaves while the new one enters, which is why the pool is stocked
        // with two.
        mCommentaryUI?.FrameOut(null);
        mCommentaryUI = mCommentaryPool.TakeFree(mBaseCommentaryUI);
        mCommentaryUI.SetText(type, charaId);
        mCommentaryUI.FrameIn(null);
    }

    /// <summary>
    /// The player's own fighter is passed on as 0 instead of its id, the same value the marker's
    /// pop-up uses.
    /// </summary>
    public AnnounceRankUI? CallAnnounecIndividualCharacterRank(PlayerCharacter chara, int rankNum, bool isUp, Action? onEnded) =>
        ShowRank(chara.UITrans, mRankAboveFighter, chara.IsPlayer ? 0 : chara.GetCharaID, rankNum, isUp, onEnded);

    public AnnounceRankUI? CallAnnounecIndividualScreenRank(Transform marker, int rankNum, bool isUp, Action? onEnded)
    {
        // The sign is taken in this component's own space: with an offset X of 50, a marker at
        // -300 gets +50 and one at 300 gets -50. A marker exactly in the middle counts as right.
        var inwards = Transform.ToLocal(marker.Position).X < 0f ? 1f : -1f;
        return ShowRank(marker, mRankBesideMarker with { X = mRankBesideMarker.X * inwards }, 0, rankNum, isUp, onEnded);
    }

    /// <summary>All but the leader's line.</summary>
    public void AllClear()
    {
        mStatusList.ForEach(static line => line.AllReset());
        mStatusList.Clear();
        mCommentaryUI?.AllReset();
        mCommentaryUI = null;
        CheckAnnounceEnd();
    }

    protected override void OnWake()
    {
        // Room for the full stack and one more: the leader's line, or the newest while the oldest
        // is still leaving.
        mStatusPool.Stock(mBaseStatusUI, MostLines + 1);
        mCommentaryPool.Stock(mBaseCommentaryUI, 2);
        mIndividualRankPool.Stock(mBaseRankUI, 4);
    }

    /// <summary>The lines take the place of the attributes' table.</summary>
    static void ShowAttributes(bool isShown) => ProductionManager.Instance?.SafeSetEnableAttributeUI(isShown);

    void Announce(uint charaId, SystemTextKey text, bool? isUp = null)
    {
        if (!IsAnnounce) return;
        // Lines that have gone are dropped first, so they neither count towards MostLines nor get
        // moved.
        mStatusList.RemoveAll(static line => line.IsFrameOut);
        // Makes room at the top. Without a leader, lines at 240, 186 and 132 go to 186, 132 and
        // 78, and the new one takes 240; the one at 78 is then sent off.
        foreach (var older in mStatusList) older.AddLocalPosition(0f, STATUS_MOVE_POS);
        if (mStatusList.Count >= MostLines) mStatusList[0].FrameOut(null);

        // With a leader's line at 240 the stack begins one step lower, at 186.
        var line = TakeLine(mRankStatusUI == null ? STATUS_BASE_POS_Y : STATUS_BASE_POS_Y + STATUS_MOVE_POS);
        line.SetSprite(charaId, text.ToText(), isUp);
        line.FrameIn(CheckAnnounceEnd);
        mStatusList.Add(line);
    }

    AnnounceStatusUI TakeLine(float y)
    {
        ShowAttributes(false);
        var line = mStatusPool.TakeFree(mBaseStatusUI);
        line.SetLocalPositionY(y);
        return line;
    }

    void CheckAnnounceEnd()
    {
        // An empty list passes too, so AllClear brings the table back, except in the leader's
        // mode, where it stays hidden.
        if (mStatusList.TrueForAll(static line => line.IsFrameOut)) ShowAttributes(!IsEnableRankState);
    }

    AnnounceRankUI? ShowRank(Transform beside, Vector3 offset, uint charaId, int rankNum, bool isUp, Action? onEnded)
    {
        if (!IsAnnounce)
        {
            // The caller's callback still runs, at once, so whatever waits for the pop-up to end
            // isn't held up.
            onEnded.Call();
            return null;
        }
        var popUp = mIndividualRankPool.TakeFree(mBaseRankUI);
        popUp.SetSprite(beside, offset, charaId, rankNum, isUp, onEnded);
        return popUp;
    }
}
