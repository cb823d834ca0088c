/*
 * Draws one slot and passes the player's taps on it to whoever filled it. SetUI picks one of three
 * views: locked, empty or journey. A journey gets a countdown, which OnUpdate advances until
 * UpdateTime finds it over, swaps the running view for the completed one and drops it. The button
 * handlers are hooked up once in OnWake and read the callback that SetUI stored last.
 */
namespace Velda;

/// <summary>A slot in the list: locked, empty, or with a character who is on the way or has come back.</summary>
public class ExpeditionSlotUI : ScrollItemBehaviour
{
    /// <summary>What the player wants of a slot.</summary>
    public enum Result
    {
        SELECT = 0,
        RETIRE = 1,
        COMPLETE_NOW = 2,
        UNLOCK = 3,
        CONFIRM_RESULT = 4,
    }

    [SceneField] Label mLabelIndex = null!;

    /// <summary>By <see cref="Result"/>.</summary>
    [SceneField] UIButtonEvent[] mButtons = [];

    [SceneField] SceneNode mExpeditionEmptyUIRoot = null!;
    [SceneField] SceneNode mExpeditionLockedUIRoot = null!;
    [SceneField] Label mLabelComment = null!;

    /// <summary>Character and place, with one of the two below.</summary>
    [SceneField] SceneNode mJourneyRoot = null!;
    [SceneField] SceneNode mExpeditionUIRoot = null!;
    [SceneField] SceneNode mExpeditionCompleteUIRoot = null!;
    [SceneField] CharacterBustupImage mCharaImage = null!;
    [SceneField] SpriteWidget mPlaceImage = null!;
    [SceneField] Label mTitle = null!;
    [SceneField] Label mComment = null!;
    [SceneField] Label mRemainTime = null!;
    [SceneField] ProgressBar mProgress = null!;

    ExpeditionSlotUIData mData = null!;
    Action<Result>? mReleased;

    /// <summary>None unless the expedition runs.</summary>
    ExpeditionCountdown? m_countdown;

    /// <summary>
    /// May be called again on the same item with another slot. The countdown is cleared first, so
    /// that one left from an earlier journey does not go on ticking over a locked or empty slot.
    /// </summary>
    public void SetUI(ExpeditionSlotUIData slot, Action<Result> onReleased)
    {
        (mData, mReleased, m_countdown) = (slot, onReleased, null);
        mLabelIndex.SetText(slot.mPosition);
        mExpeditionLockedUIRoot.SetActive(!slot.mIsUnLocked);
        mExpeditionEmptyUIRoot.SetActive(slot is { mIsUnLocked: true, mData: null });
        mJourneyRoot.SetActive(slot is { mIsUnLocked: true, mData: not null });
        if (!slot.mIsUnLocked) ShowLock();
        else if (slot.mData != null) ShowJourney(slot.mData);
    }

    /// <summary>For a guide to point at; none unless the expedition runs.</summary>
    public UIButtonEvent? GetCompleteNowButtonForTutorial() => m_countdown == null ? null : mButtons[(int)Result.COMPLETE_NOW];

    protected override void OnWake()
    {
        // The enum value is the index, so the button array needs an entry for each Result, in that
        // order. The callback is looked up at the tap, not here, where none is set yet.
        foreach (var wish in Enum.GetValues<Result>()) mButtons[(int)wish].OnClick(() => mReleased.Call(wish));
    }

    protected override void OnUpdate()
    {
        if (m_countdown?.Advance() == true) UpdateTime(m_countdown);
    }

    void ShowLock()
    {
        mLabelComment.SetText(SystemTextKey.Expedition_Info, mData.mReleaseRank, ExpeditionDataUtil.GetUnlockCost());
        mButtons[(int)Result.UNLOCK].SetGrayoutInChildren(!mData.mCanUnlock, isColliderEnable: mData.mCanUnlock);
    }

    void ShowJourney(ExpeditionData journey)
    {
        var mission = ExpeditionMstTable.Require(journey.expedition_id);
        // An item refilled with the same character keeps its picture instead of loading it again.
        if (mCharaImage.LoadId != journey.chara_id) mCharaImage.SetCharaImageUpdate(journey.chara_id, null);
        mTitle.SetText(mission.ExpeditionName);
        mPlaceImage.SetAtlasSprite(mission.ExpeditionAtlasName, mission.ExpeditionSpriteName, snap: false, null);
        Say(ExpeditionDataText.GetIdComment());
        // Stored before UpdateTime runs, since that sets the field back to null when the
        // expedition is already over.
        m_countdown = new(mData);
        // The answer is ignored here: the time has to be drawn at once, whether or not it counts
        // as changed.
        m_countdown.Advance();
        UpdateTime(m_countdown);
    }

    void UpdateTime(ExpeditionCountdown countdown)
    {
        mExpeditionUIRoot.SetActive(!countdown.IsOver);
        mExpeditionCompleteUIRoot.SetActive(countdown.IsOver);
        // The completed mark goes into the slot object shared with the list, so the list's owner
        // sees it too. Without a countdown OnUpdate has nothing more to do.
        if (countdown.IsOver)
        {
            (mData.mIsCompleted, m_countdown) = (true, null);
            Say(ExpeditionDataText.GetIdCompleted());
            return;
        }
        mRemainTime.SetText(
            countdown.ToText(SystemTextKey.SlayerSelect_BadConditionRemainTime_mm, SystemTextKey.SlayerSelect_BadConditionRemainTime_hhmm));
        var journey = mData.mData!;
        var duration = ExpeditionMstTable.Require(journey.expedition_id).ExpeditionTime;
        // The share of the time that has passed: 900 seconds into an expedition of 3600 gives
        // 0.25. The cast comes before the division, so the fraction is kept.
        mProgress.Value = (float)(UNIXTime.NowUnixTime - journey.expedition_start_time) / duration;
    }

    void Say(ExpeditionDataText.ID line) => mComment.SetText(ExpeditionDataText.LineOf(mData.mData!.chara_id, line));
}
