/*
 * Runs the login bonus ceremony from a static list that has to be filled through SetLoginBonusData
 * before the scene loads its content. DoLoadContent turns that list into one queue of steps:
 * bonuses with IsNotice come first and get the full card, the rest only show their rewards. Each
 * bonus is claimed from the server before anything of it is shown as received, and leaves the list
 * once the claim is accepted. At the end of the queue, End calls the stored callback and then
 * unloads the scene if LoadScene laid it over another, or else loads Home.
 */
namespace Velda;

/// <summary>Hands out the day's login bonuses: the stamp card with its seal, then each reward by itself.</summary>
public class LoginBonusUIRoot : SceneBase
{
    /// <summary>
    /// The queue waits for these lengths and doesn't ask the animator whether a state has ended. A
    /// clip that outlasts its number is cut short by the next step.
    /// </summary>
    const float CardPause = 0.5f, OpenSeconds = 1f, StampSeconds = 1f, CloseSeconds = 0.5f;

    /// <summary>Those that the player has yet to see.</summary>
    static List<LoginBonusDataWithMst> m_LoginBonusList = [];
    /// <summary>
    /// Static, like the list and the flag, because LoadScene sets it before the scene's own
    /// instance is there.
    /// </summary>
    static Action? m_OnComplete;

    /// <summary>It lies over the screen that has called it.</summary>
    static bool m_IsAddScene;

    [SceneField] SceneNode m_RewardUI = null!;
    [SceneField] LoginBonusRewardIcon[] m_Icons = [];
    [SceneField] LoginBonusConfirmDialog m_ConfirmDialog = null!;
    [SceneField] Label m_TermLabel = null!;
    [SceneField] Animator m_Animator = null!;

    /// <summary>Asks for a tap.</summary>
    [SceneField] SceneNode m_Telop = null!;
    [SceneField] Widget m_FadeSprite = null!;
    [SceneField] PictureWidget m_TitleTexture = null!;
    [SceneField] PictureWidget m_BGTexture = null!;

    /// <summary>What the player had of each of the day's rewards before they came.</summary>
    int[] m_Held = [];

    public static bool IsLoginBonus => m_LoginBonusList.Count > 0;

    /// <summary>
    /// Replaces what was in the list, so bonuses from an earlier call are gone.
    /// </summary>
    public static void SetLoginBonusData(LoginBonusData[] datas) =>
        m_LoginBonusList = [.. datas.Select(static data => new LoginBonusDataWithMst(data))];

    public static void RemoveLoginBonusData(uint loginBonusId) => m_LoginBonusList.RemoveAll(bonus => bonus.LoginBonusId == loginBonusId);

    /// <summary>Shows them over the present screen.</summary>
    public static void LoadScene(Action? onComplete)
    {
        (m_IsAddScene, m_OnComplete) = (true, onComplete);
        LevelLoader.LoadAdditiveAllowActivation(SceneName.LoginBonus, null, _ => End());
    }

    public static void UnLoad() => LevelLoader.UnLoad(SceneName.LoginBonus, null);

    protected override void DoAwake()
    {
        m_RewardUI.SetActive(false);
        m_Telop.SetActive(false);
        m_FadeSprite.SetActive(false);
        m_BGTexture.SetActive(false);
        m_TitleTexture.SetActive(false);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        SoundDataKey.BGM_MENU.PlayBgm();
        var tasks = new SingleTask();
        // Both loops only queue steps and are over before Play, so Receive can take a bonus off
        // the list later without disturbing the enumeration.
        foreach (var bonus in m_LoginBonusList.Where(static bonus => bonus.IsNotice)) AddCard(tasks, bonus);
        foreach (var bonus in m_LoginBonusList.Where(static bonus => !bonus.IsNotice)) AddGift(tasks, bonus);
        tasks.Play(() =>
        {
            End();
            onCompleted();
        });
    }

    protected override void DoOnDestroy()
    {
        // Drops even what was not claimed, so IsLoginBonus is false after the scene has gone,
        // until new data is set.
        m_LoginBonusList.Clear();
        (m_IsAddScene, m_OnComplete) = (false, null);
    }

    static void End()
    {
        // Both values are copied before the callback runs, since the callback may set the static
        // fields anew. Clearing m_OnComplete first also means that a second End can't call it
        // twice.
        var (isAdded, completed) = (m_IsAddScene, m_OnComplete);
        m_OnComplete = null;
        completed.Call();
        if (isAdded) UnLoad();
        else SceneLoader.LoadScene(SceneName.Home);
    }

    /// <summary>The whole ceremony: the card opens, the seal falls, a tap closes it.</summary>
    void AddCard(SingleTask tasks, LoginBonusDataWithMst bonus)
    {
        var board = bonus.GetRewardData(m_Icons.Length);
        // The index is -1 when no reward on the board matches the count; then no icon is marked as
        // today and no seal falls. With login counts 1 to 7 on the board and a count of 3, today
        // is 2: icons 0 and 1 are already stamped, and icon 2 waits for its seal.
        var today = Array.FindIndex(board, reward => reward.LoginCount == bonus.NowLoginCount);
        tasks.Add(ended => ShowPicture(m_BGTexture, bonus.BgTextureName, ended));
        tasks.Add(ended => ShowPicture(m_TitleTexture, bonus.TitleTextureName, ended));
        // The claim stands before the card opens, so the seal falls only for a bonus that the
        // server has accepted.
        tasks.Add(ended => Receive(bonus, ended));
        tasks.Add(ended => FillBoard(bonus, board, today, ended));
        tasks.Add(Wait(CardPause));
        tasks.Add(() => m_FadeSprite.SetActive(true));
        tasks.Add(() => Play("RewardList_open"));
        tasks.Add(Wait(OpenSeconds));
        tasks.Add(() => Stamp(today));
        tasks.Add(Wait(StampSeconds));
        tasks.Add(() =>
        {
            m_Telop.SetActive(true);
            Play("tap_telop_loop");
        });
        tasks.Add(ended => RoutineUtils.CallWaitForCondition(this, static () => Input.HasNewTouch, ended));
        tasks.Add(() =>
        {
            m_Telop.SetActive(false);
            Play("RewardList_close");
        });
        tasks.Add(Wait(CloseSeconds));
        tasks.Add(ended => ShowRewards(bonus, ended));
    }

    void AddGift(SingleTask tasks, LoginBonusDataWithMst bonus)
    {
        tasks.Add(ended => Receive(bonus, ended));
        tasks.Add(ended => ShowRewards(bonus, ended));
    }

    /// <summary>
    /// Gives back a step and starts nothing: the time runs from the moment the queue reaches it,
    /// not from when it is added.
    /// </summary>
    Action<Action> Wait(float seconds) => ended => RoutineUtils.CallWaitForSeconds(this, seconds, ended);

    void Play(string state)
    {
        // DoAwake has hidden the card, so the first state to be played also brings it out.
        m_RewardUI.SetActive(true);
        m_Animator.Play(state);
    }

    void ShowPicture(PictureWidget widget, string name, Action ended) => TextureLoader.LoadLoginBonusTexture(name, texture =>
    {
        // The widget appears only once it has its picture, and the queue goes on only after that.
        widget.SetTexture(texture);
        widget.SetActive(true);
        ended();
    }).AddTo(this);

    void Receive(LoginBonusDataWithMst bonus, Action ended)
    {
        // Has to be counted before the request, as ShowRewards compares it with what the player
        // has afterwards. Both walk GetNowRewardData by index, so its order must stay the same
        // between the two.
        m_Held = Array.ConvertAll(bonus.GetNowRewardData(), AmountOf);
        Dialog.SendUntilAccepted(
            onAnswered => Protocol.ClientProtocol
                .Recv_get_login_bonus_r_completed_once(answer => onAnswered(answer.ResultCode))
                .send_get_login_bonus(bonus.LoginBonusId),
            () =>
            {
                RemoveLoginBonusData(bonus.LoginBonusId);
                ended();
            });
    }

    static int AmountOf(LoginBonusRewardMst reward) => RewardUtils.GetOwnsAmount(reward.RewardType, reward.DetailId);

    void FillBoard(LoginBonusDataWithMst bonus, LoginBonusRewardMst[] board, int today, Action ended)
    {
        m_TermLabel.SetText(bonus.IsDispDate ? bonus.GetLoginBonusTerm() : "");
        var icons = new MultiTask();
        for (var i = 0; i < m_Icons.Length; i++)
        {
            var icon = m_Icons[i];
            icon.SetActive(i < board.Length);
            // Sets the resting state of each icon, so today's stays unstamped until Stamp presses
            // it. Icons beyond the end of the board are hidden and load nothing.
            icon.SetStampActive(i < today);
            icon.SetToday(i == today);
            if (i >= board.Length) continue;
            var reward = board[i];
            icons.Add(loaded => icon.SetIcon(bonus, reward, loaded));
        }
        icons.Play(ended);
    }

    /// <summary>A card without today's reward is shown without a seal.</summary>
    void Stamp(int today)
    {
        if (m_Icons.ElementAtOrDefault(today) is not { } icon) return;
        SoundDataKey.SE0117.Play();
        icon.Press();
        Play("RewardList_shake");
    }

    void ShowRewards(LoginBonusDataWithMst bonus, Action ended)
    {
        // A gift has had no card to turn this on, so it is done here for both kinds.
        m_FadeSprite.SetActive(true);
        var rewards = new SingleTask();
        // A shortfall against the sum of old amount and reward means that something didn't fit.
        // With 95 held and 10 given, 100 now is less than 105, so the overflow dialog follows that
        // reward's own; 105 would pass without it.
        foreach (var (i, reward) in bonus.GetNowRewardData().Index())
        {
            rewards.Add(closed => m_ConfirmDialog.Open(bonus, reward, closed));
            // The answer doesn't say what went to the present box.
            if (reward.RewardType.NeedsRoom() && AmountOf(reward) < m_Held[i] + reward.Amount)
                rewards.Add(closed => Dialog.RewardOverflow(reward.RewardType, reward.DetailId, closed));
        }
        rewards.Play(ended);
    }
}
