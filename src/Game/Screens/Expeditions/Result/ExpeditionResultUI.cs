/*
 * Shows step by step what a collected expedition has brought, and waits for the player's OK. SetUI
 * fills the fixed parts and then plays one sequence: build the reward cells, show the screen,
 * present the gains if there is a record, perhaps offer a friend request, hide, and call onNext.
 * WaitForOk stands in the middle and holds the sequence until the button is pressed. The caller
 * must call Close afterwards, which switches the node off and brings back the header and footer.
 */
using Common;

namespace Velda;

/// <summary>What an expedition has brought, one thing after another; then the rewards fly into the bag.</summary>
public class ExpeditionResultUI : SceneComponent
{
    /// <summary>
    /// Seconds. The pauses and the filling of the gauge are measured in it, so the rewards get 2 *
    /// 0.5 = 1 second before the gold appears.
    /// </summary>
    const float Beat = 0.5f;

    public class ScrollUI : MultilineScrollUI<QuestResultUIDropScrollItem>;

    [SceneField] MenuTween mMotion = null!;
    [SceneField] Label mExpeditionName = null!;
    [SceneField] DifficultyLamps mDifficultyStar = null!;

    /// <summary>By <see cref="EXPEDITION_RESULT"/>.</summary>
    [SceneField] SceneNode[] mResultImage = [];
    [SceneField] CharacterBustupImage mCharaImage = null!;
    [SceneField] Label mCharaName = null!;
    [SceneField] Label mRankNumber = null!;
    [SceneField] SpriteWidget mExpGauge = null!;
    [SceneField] Label mGetLoveRankNumber = null!;
    [SceneField] Label mGold = null!;
    [SceneField] Label mFriendBonus = null!;
    [SceneField] string mRewordNumberFormat = "{0}";
    [SceneField] SceneNode mErrorText = null!;
    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] UIButtonEvent mButtonOK = null!;
    [SceneField] SuctionBag mSuctionBag = null!;
    [SceneField] ExpeditionFriendRequestUI mFriendDialog = null!;

    CharaDataWithMst m_chara = null!;
    ExpeditionResult mResult = null!;
    /// <summary>
    /// Replaced whenever WaitForOk runs, so the one listener added in OnWake serves each showing.
    /// </summary>
    Action? mOnClickOk;

    MenuTween OkMotion => mButtonOK.GetComponent<MenuTween>()!;

    /// <param name="slot">As it was before the result was collected.</param>
    /// <param name="result">None when the server has sent no record of it.</param>
    /// <param name="onNext">Called when the screen has left.</param>
    public void SetUI(ExpeditionData slot, ExpeditionResult? result, bool isTutorial, Action onNext)
    {
        (m_chara, mResult) = (MngCharaData.FindAtCharaId(slot.chara_id)!, result ?? new());
        Node.SetActive(true);
        HeaderFooterManager.Instance.SetActive(false);
        mMotion.WaitToShow();
        mButtonOK.SetActive(false);
        mErrorText.SetActive(result == null);
        // The place in the array is compared with the result's number. Without a record nothing
        // equals null, so all the pictures stay off, as they do in the rehearsal.
        foreach (var (value, picture) in mResultImage.Index()) picture.SetActive(!isTutorial && value == result?.expedition_result);
        SetExpeditionInfo(ExpeditionMstTable.Require(slot.expedition_id));
        SetCharaInfo();
        HideGains();

        // The cells are built before the screen moves in, and stay hidden until OpenRewards.
        var tasks = new SingleTask { CreateRewards, mMotion.Show };
        if (result == null) tasks.Add(WaitForOk);
        else AddPresentation(tasks);
        // Looks at the first partner alone, and at the slot from before collecting. It comes after
        // the gains but before Hide, so the offer is made while this screen still stands.
        if (result != null && !isTutorial && slot.friend_expedition_data is [{ friend_status: (int)FRIEND_STATUS.NONE } stranger, ..])
            tasks.Add(ended => mFriendDialog.Offer(stranger, ended));
        tasks.Add(mMotion.Hide);
        tasks.Play(onNext);
    }

    /// <summary>
    /// Kept apart from the end of SetUI, so that the caller can fetch fresh data before the bars
    /// return.
    /// </summary>
    public void Close()
    {
        Node.SetActive(false);
        HeaderFooterManager.Instance.SetActive(true);
    }

    protected override void OnWake()
    {
        mButtonOK.OnClick(() => mOnClickOk.Call());
        // The cell reads mResult by its index, so SetUI must set the result before CreateRewards
        // runs.
        mScrollUI.mInitializedItem = data => data.mValue.Item.Init(new QuestResultItemDataSet(mResult.reward_data[data.mIndex]));
    }

    void SetExpeditionInfo(ExpeditionMst mission)
    {
        mExpeditionName.SetText(mission.ExpeditionName);
        mDifficultyStar.Show(mission.ExpeditionLevel);
    }

    /// <summary>
    /// LocalExp already holds the gain. With a gain of 30, LocalExp 50 and 100 needed, the gauge
    /// starts at (50 - 30) / 100 = 0.2 and fills to 0.5. With LocalExp 10 the gain has crossed into
    /// a new rank: the gauge shows full first, then drops to 0, because -0.2 is clamped, and ends
    /// at 0.1.
    /// </summary>
    void SetCharaInfo()
    {
        mCharaImage.SetCharaImageUpdate(m_chara.CharaId, null);
        mCharaName.SetText(m_chara.CharaName);
        mRankNumber.SetText(m_chara.SlayerRank);
        // A gain that reaches into a new rank starts from the full gauge of the last.
        if (mResult.reward_love_exp > m_chara.LocalExp) mExpGauge.SetFillAmount(1f);
        else SetExpGauge(0f);
    }

    /// <param name="progress">How much of the gain has flowed in. At the highest rank the gauge stays full.</param>
    void SetExpGauge(float progress) => mExpGauge.SetFillAmount(m_chara.LocalNeedExp == 0
        ? 1f
        : Math.Clamp((m_chara.LocalExp - mResult.reward_love_exp * (1f - progress)) / m_chara.LocalNeedExp, 0f, 1f));

    /// <summary>
    /// The labels may still be on from an earlier showing; ShowGain turns them on again in turn.
    /// </summary>
    void HideGains()
    {
        mGetLoveRankNumber.SetActive(false);
        mGold.SetActive(false);
        mFriendBonus.SetActive(false);
    }

    /// <summary>
    /// Scrolling is off until WaitForOk, so the list stands still during the presentation.
    /// </summary>
    void CreateRewards(Action ended) => mScrollUI.ClearAndCreate(mResult.reward_data.Length, () =>
    {
        mScrollUI.SetEnabled(false);
        foreach (var cell in mScrollUI.List) cell.SetActive(false);
        ended();
    });

    void AddPresentation(SingleTask tasks)
    {
        tasks.Add(() => ShowGain(mGetLoveRankNumber, mResult.reward_love_exp, SoundDataKey.SE0603));
        tasks.Add(ended => Tween.Value(0f, 1f, Beat, SetExpGauge).OwnedBy(this).With(Ease.Linear).OnComplete(ended));
        tasks.Add(OpenRewards);
        tasks.Add(Wait(2 * Beat));
        tasks.Add(() => ShowGain(mGold, mResult.reward_money, SoundDataKey.SE0119));
        tasks.Add(Wait(Beat));
        tasks.Add(() => ShowGain(mFriendBonus, mResult.reward_friend_bonus_money, SoundDataKey.SE0119));
        // Asked while the sequence is being built, not when it plays. That works because the
        // character's totals already include the gain.
        if (m_chara.TotalExp >= m_chara.TotalNeedExp)
        {
            tasks.Add(Wait(Beat));
            tasks.Add(TellLoveIsFull);
        }
        tasks.Add(Wait(Beat));
        tasks.Add(WaitForOk);
        tasks.Add(mSuctionBag.Show);
        tasks.Add(FlyRewards);
        tasks.Add(mSuctionBag.Hide);
        // Read before anything has played, so the request that collected the result must have set
        // it by then.
        if (MngExpeditionData.IsResultRewardOverflow) tasks.Add(Dialog.SomeRewardOverflow);
    }

    /// <summary>
    /// Gives back a step and starts nothing itself; the time runs from when the sequence reaches
    /// it.
    /// </summary>
    Action<Action> Wait(float seconds) => ended => RoutineUtils.CallWaitForSeconds(this, seconds, ended);

    void ShowGain(Label label, uint amount, SoundDataKey sound)
    {
        label.SetText(mRewordNumberFormat, amount);
        label.SetActive(true);
        sound.Play();
    }

    void OpenRewards()
    {
        SoundDataKey.SE0107.Play();
        foreach (var cell in mScrollUI.List)
        {
            cell.SetActive(true);
            cell.Item.OpenExpeditionResult();
        }
    }

    static void TellLoveIsFull(Action ended) => Dialog.CreateConfirmDialog(
        SystemTextKey.TouchSkinship_Dialog_LoveMaxTitle.ToText(), SystemTextKey.TouchSkinship_Dialog_LoveMaxMessage.ToText(),
        ended, isFade: true)?.Open();

    void WaitForOk(Action ended)
    {
        mScrollUI.SetEnabled(true);
        mButtonOK.SetEnableCollider(true);
        OkMotion.Show(null);
        // The button's collider goes off at the first press, so that ended is not called twice.
        // Scrolling and the buttons of the cells are stopped too, because the icons are about to
        // fly off. The sequence goes on when the button has moved out.
        mOnClickOk = () =>
        {
            mScrollUI.SetEnabled(false);
            foreach (var cell in mScrollUI.List) cell.Item.EnableButton(false);
            mButtonOK.SetEnableCollider(false);
            OkMotion.Hide(ended);
        };
    }

    /// <summary>The icons leave their cells for the bag, and would stay in it.</summary>
    void FlyRewards(Action ended)
    {
        // A list of its own, so that the icons destroyed afterwards are the very ones that were
        // sent to the bag.
        var icons = mScrollUI.List.Select(static cell => cell.Item).ToList();
        mSuctionBag.SuckReward(icons, () =>
        {
            icons.ForEach(static icon => icon.Node.Destroy());
            ended();
        });
    }
}
