/*
 * Reports the finished game to the server and then plays the closing scene.
 * SendTouchSkinshipResult collects the rewards and the overflow flag from the answers and hands
 * them to TouchSkinshipEnd, which queues only the steps that apply. PresentRewards runs a queue of
 * its own inside one of those steps. Steps that take time are given a callback to report their
 * end.
 */
using static Velda.Puppet2DConst;

namespace Velda;

// After the game: the server's word, the treasure box, the closing line and the love that was gained.
partial class TouchSkinshipUIRoot
{
    [SceneField] SceneNode m_ClearBg = null!, m_ClearEffectHighRarity = null!;
    [SceneField] AnimatorHandler m_TreasureDropAnimation = null!;
    [SceneField] SpriteWidget m_TreasureBoxSprite = null!;
    [SceneField] UIButtonEvent m_NextButton = null!;
    [SceneField] TouchSkinshipRewardDialog m_RewardDialog = null!;
    [SceneField] TouchSkinship_LoveRankDialog m_ResultDialog = null!;

    uint m_BeforeExp;

    /// <summary>Nothing is shown to who has retired. The game has been paid for: a refused result may be sent again.</summary>
    void SendTouchSkinshipResult(Action onCompleted)
    {
        // Who retires sends the default pair, mode 0 with experience 0, and not what the gauge had
        // reached.
        var (mode, experience) = m_IsForceTerminate
            ? default
            : (m_CurrentSkinshipMode, TouchRules.Experience(m_CurrentSkinshipMode, m_Gauge.Value));
        // Strokes in fever count as fractions of a touch, so the total is rounded up: 12.3 is sent
        // as 13.
        var touches = mode == TOUCH_SKINSHIP_MODE.FEVER ? (uint)MathF.Ceiling(m_TotalTouchCount) : 0;
        // Both locals are filled by the handlers in Send and read only once the result is
        // accepted. Without a reward notice the array stays empty and no treasure box is shown.
        RewardData[] rewards = [];
        var hasOverflow = false;
        Dialog.SendUntilAccepted(Send, m_IsForceTerminate ? onCompleted : () => TouchSkinshipEnd(rewards, hasOverflow, onCompleted));

        // Each attempt registers its one-time handlers again, and does so before the request goes
        // out, so that the answer finds them.
        void Send(Action<RESULT_CODE> onAnswer) => Protocol.ClientProtocol
            .Recv_touch_skinship_reward_list_notify_completed_once(notify => rewards = notify.reward_data)
            .Recv_update_touch_skinship_r_completed_once(answer =>
            {
                hasOverflow = answer.goto_present_box.HasGoneToPresentBox();
                onAnswer(answer.ResultCode);
            })
            .send_update_touch_skinship(CharaId, (int)mode, experience, touches);
    }

    void TouchSkinshipEnd(RewardData[] rewards, bool hasOverflow, Action onCompleted)
    {
        var steps = new SingleTask();
        if (m_IsTutorial) steps.Add(static ended => MngTutorialData.SendUpdateTutorial(TUTORIAL_ID.GIFT, ended));
        if (rewards.Length > 0) steps.Add(ended => PresentRewards(rewards, ended));
        if (hasOverflow) steps.Add(ended => TellOverflow(rewards, ended));
        steps.Add(SayEnd);
        steps.Add(ended => RoutineUtils.CallWaitForSeconds(this, 0.5f, ended));
        // The closing line stays in view until this button is used; only then does the balloon
        // make room for the love result.
        steps.Add(ended => WaitFor(m_NextButton, ended));
        steps.Add(m_SerifWindow.Hide);
        steps.Add(ended => m_ResultDialog.Open(Chara, hasRecovered: m_ConditionId != 0, m_BeforeExp, ended));
        steps.Play(onCompleted);
    }

    /// <summary>
    /// Needs at least one reward, as Max has no result for an empty array; TouchSkinshipEnd checks
    /// the length first.
    /// </summary>
    void PresentRewards(RewardData[] rewards, Action onCompleted)
    {
        // The best reward decides for all: a single RARE4 among lesser ones brings the high rarity
        // effect and the second sound.
        var best = rewards.Max(RewardUtils.GetRarity);
        var isRare = best >= RARITY.RARE4;
        m_TreasureBoxSprite.SpriteName = best.ToTreasureBoxSpriteName();
        m_ClearBg.SetActive(true);
        m_ClearEffectHighRarity.SetActive(isRare);
        m_Puppet2DRoot.ModeChange(TOUCH_SKINSHIP_MODE.NORMAL, m_ModeChangeTime);
        m_Puppet2DRoot.SetMotion(Motion_Surprise, Expression_Kiss, returnsToIdle: false);
        SoundDataKey.SE0409.Play(isRare ? static () => SoundDataKey.SE0410.Play() : null);
        new SingleTask
        {
            ended => Say(TOUCH_SKINSHIP_SERIF_TYPE.GET_REWARD, overridesVoice: true, ended),
            () => m_Puppet2DRoot.SetMotion(Motion_Idle, Expression_Shy, returnsToIdle: false),
            ended => RoutineUtils.CallWaitForSeconds(this, 1f, ended),
            () =>
            {
                // Backgrounds of the later modes and the balloon go before the box drops, so that
                // they don't show along with it.
                m_ApproachBg.SetActive(false);
                m_FeverBg.SetActive(false);
                m_SerifWindow.Hide();
                SoundDataKey.SE0405.Play();
            },
            ended => m_TreasureDropAnimation.Play("TreasureBox_Drop", ended),
            () => m_TreasureDropAnimation.SetActive(false),
            ended => m_RewardDialog.Open(rewards, ended),
        }.Play(onCompleted);
    }

    static void TellOverflow(RewardData[] rewards, Action ended)
    {
        // Only one flag is kept, not which reward overflowed, so a reward can be named only when
        // it is the sole one. Several, or none, get the general notice.
        if (rewards is [var only]) Dialog.RewardOverflow(only, ended);
        else Dialog.SomeRewardOverflow(ended);
    }
}
