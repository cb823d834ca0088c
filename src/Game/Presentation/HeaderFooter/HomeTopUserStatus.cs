/*
 * Shows the player's figures in the header and counts stamina forward between server answers.
 * SetPlayerData stores the server's count and works out the second at which stamina will be full;
 * OnUpdate then calls UpdateTime about once a second. That derives the current stamina from the
 * time left and doesn't add up points, so late or missed ticks cause no drift. Values are held in
 * reactive properties, whose subscriptions, made in Init, update the labels.
 */
using System.Globalization;

namespace Velda;

/// <summary>The header: rank, money, orbs, and stamina that comes back while the player watches.</summary>
/// <remarks>Between two answers of the server, the stamina shown here is the one that counts.</remarks>
public class HomeTopUserStatus : HeaderStatus
{
    const int SecondsPerMinute = 60;

    [SceneField] UIButtonEvent? m_StaminagBtn;
    [SceneField] UIButtonEvent? m_BillingBtn;
    [SceneField] Label m_RankLabel = null!;
    [SceneField] UINumberRoller m_MoneyLabel = null!;
    [SceneField] UINumberRoller m_OrbLabel = null!;
    [SceneField] UINumberRoller m_NextExpLabel = null!;
    [SceneField] SpriteWidget m_NextExpProgress = null!;
    [SceneField] Label m_StaminaLabel = null!;
    [SceneField] SpriteWidget m_StaminaProgress = null!;
    [SceneField] SpriteWidget m_OverStaminaProgress = null!;
    [SceneField] Label m_StaminaRecoveryTimeLabel = null!;

    /// <summary>Of the current figure while it is above the maximum.</summary>
    [SceneField] Color m_StaminaOverColor = Color.White;

    readonly ReactiveProperty<uint> m_Rank = new(0);
    readonly ReactiveProperty<uint> m_Money = new(0);
    readonly ReactiveProperty<uint> m_Orb = new(0);
    readonly ReactiveProperty<uint> m_NextExp = new(0);
    readonly ReactiveProperty<uint> m_Stamina = new(0);
    readonly ReactiveProperty<long> m_StaminaRecoveryTime = new(0);

    /// <summary>For one point.</summary>
    int RECOVERY_TIME_SEC = 5 * SecondsPerMinute;

    /// <summary>The second at which the player is rested; 0 when he is.</summary>
    long m_StaminaMaxRecoveryTime;
    /// <summary>
    /// The remaining seconds handled last. UpdateTime returns early on the same number; -1 can't
    /// occur as a remainder and so forces a pass.
    /// </summary>
    long m_DiffCheck;
    uint m_MaxStamina;
    /// <summary>
    /// Stays as the server sent it; points gained since are added on top. It may exceed the
    /// maximum: with 60 of 50 the unsigned difference wraps, its cast to int gives -10, and Missing
    /// makes that 0.
    /// </summary>
    uint m_ServerNowStamina;
    float m_SinceTick;
    bool m_IsInitialized;

    public override uint Orb => m_Orb.Value;
    public override uint Money => m_Money.Value;
    public override uint Stamina => m_Stamina.Value;
    /// <summary>
    /// Seconds until stamina is full, not until the next point.
    /// </summary>
    public override long StaminaRecoveryTime => m_StaminaRecoveryTime.Value;

    /// <summary>Points that were missing when the server last counted.</summary>
    int Missing => Math.Max(0, (int)(m_MaxStamina - m_ServerNowStamina));

    public override void Init()
    {
        MngUserData.UpdatePlayerDataEvent += SetPlayerData;
        // Fills the values before anything subscribes, so the labels start from real figures and
        // don't roll up from 0.
        SetPlayerData(MngUserData.GetPlayerData);
        BindButton(m_BillingBtn, BillingDialogManager.Open);
        BindButton(m_StaminagBtn, StaminaCheck.Open);
        m_Rank.Subscribe(rank => m_RankLabel.SetText(rank)).AddTo(this);
        Roll(m_MoneyLabel, m_Money);
        Roll(m_OrbLabel, m_Orb);
        Roll(m_NextExpLabel, m_NextExp);
        m_Stamina.Subscribe(ShowStamina).AddTo(this);
        m_StaminaRecoveryTime.Subscribe(ShowRecoveryTime).AddTo(this);
        m_IsInitialized = true;
    }

    protected override void OnUpdate()
    {
        m_SinceTick += Clock.RealDelta;
        if (m_SinceTick < 1f) return;
        // Keeps the fraction: 1.25 becomes 0.25. After a stall of 3.4 seconds there is just one
        // update, which is enough since UpdateTime reads the clock.
        m_SinceTick %= 1f;
        if (m_StaminaMaxRecoveryTime != 0) UpdateTime();
    }

    protected override void OnDestroyed()
    {
        // Init does the subscribing, so without it there is nothing to undo.
        if (m_IsInitialized) MngUserData.UpdatePlayerDataEvent -= SetPlayerData;
    }

    public void SetPlayerData(PlayerData data)
    {
        // Without a usable setting the term is 0, which GetGained and ShowRecoveryTime check
        // before dividing.
        RECOVERY_TIME_SEC = ConfigKey.STAMINA_RECOVER_TERM.ToIntOrDefault(0);
        (m_MaxStamina, m_ServerNowStamina) = (data.stamina_max, data.stamina);
        (m_Rank.Value, m_Money.Value, m_Orb.Value) = (data.user_rank, data.money, MngUserData.GetPlayerTotalBillingPoint);
        SetExp(data.user_rank, data.exp);
        m_Stamina.Value = data.stamina;
        // At 47 of 50 with a term of 300, three points are missing and stamina is full 900 seconds
        // after the last recovery. The cast to long keeps the product from overflowing.
        m_StaminaMaxRecoveryTime = Missing > 0 ? data.stamina_last_recover_time + (long)Missing * RECOVERY_TIME_SEC : 0;
        // The same number of seconds may now mean another stamina.
        m_DiffCheck = -1;
        UpdateTime();
    }

    /// <summary>Counts the stamina that has come back since the server last counted.</summary>
    public override void UpdateTime()
    {
        var remain = Math.Max(0, m_StaminaMaxRecoveryTime - UNIXTime.NowUnixTime);
        if (remain == m_DiffCheck) return;
        m_DiffCheck = remain;
        // Starts from the server's count each time, so repeating it can't count a point twice.
        if (Missing > 0 && m_StaminaMaxRecoveryTime != 0) m_Stamina.Value = m_ServerNowStamina + GetGained(remain);
        m_StaminaRecoveryTime.Value = remain;
        // Marks the player as rested, which stops the calls from OnUpdate. It has to follow the
        // stamina update, which is skipped when this is 0.
        if (remain == 0) m_StaminaMaxRecoveryTime = 0;
    }

    /// <summary>One point for each whole term that is over.</summary>
    uint GetGained(long remain)
    {
        if (remain == 0 || RECOVERY_TIME_SEC <= 0) return (uint)Missing;
        // With 3 missing, a term of 300 and 500 seconds left, 400 have passed, which makes one
        // point.
        var elapsed = (long)Missing * RECOVERY_TIME_SEC - remain;
        // If the local clock is behind the server's, the elapsed time can be negative; without the
        // lower limit the cast to uint would give a huge number.
        return (uint)Math.Max(0, elapsed / RECOVERY_TIME_SEC);
    }

    public override void SetTouchEnable(bool isEnable)
    {
        foreach (var button in new[] { m_StaminagBtn, m_BillingBtn })
            if (button != null) button.SetGrayoutInChildren(!isEnable);
        SetTouchEnableWithOutGrayOut(isEnable);
    }

    public override void SetTouchEnableWithOutGrayOut(bool isEnable)
    {
        foreach (var button in new[] { m_StaminagBtn, m_BillingBtn })
            if (button != null) button.SetEnableCollider(isEnable);
    }

    static void BindButton(UIButtonEvent? button, Action onClick)
    {
        // The buttons are optional: a header without one simply has nothing to bind.
        if (button == null) return;
        button.mAskIfCanClick = static () => SceneBase.IsLoadedAll;
        button.OnClick(onClick);
    }

    /// <summary>What is there from the start shows at once; changes run.</summary>
    void Roll(UINumberRoller label, ReactiveProperty<uint> number)
    {
        label.Set(number.Value);
        // Subscribing delivers the current value first. Set has just shown that one, so it is
        // skipped and only later changes roll.
        number.Skip(1).Subscribe(value => label.Change(value)).AddTo(this);
    }

    void SetExp(uint rank, uint exp)
    {
        // Needs the rows of this rank and the next. At the highest rank there is no next, so the
        // bar is full and 0 is left.
        if (LevelupPlayerMstTable.FindRow(rank) is { } now && LevelupPlayerMstTable.FindRow(rank + 1) is { } next)
        {
            m_NextExp.Value = next.UserNeedExp - exp;
            // Experience is a running total. If this rank starts at 1000 and the next at 1500,
            // then 1200 leaves 300 to go and fills 200 / 500 = 0.4 of the bar.
            m_NextExpProgress.SetFillAmount((exp - now.UserNeedExp) / (float)(next.UserNeedExp - now.UserNeedExp));
            return;
        }
        m_NextExp.Value = 0;
        m_NextExpProgress.SetFillAmount(1f);
    }

    void ShowStamina(uint stamina)
    {
        var isOver = stamina > m_MaxStamina;
        // Only the current figure is coloured, by markup within the label's text, as in 60/50.
        m_StaminaLabel.SetText(isOver ? $"[{m_StaminaOverColor.EncodeColor()}]{stamina}[-]/{m_MaxStamina}" : $"{stamina}/{m_MaxStamina}");
        m_OverStaminaProgress.SetActive(isOver);
        m_StaminaProgress.SetFillAmount(m_MaxStamina == 0 ? 0f : stamina / (float)m_MaxStamina);
    }

    /// <summary>The time until the next point.</summary>
    void ShowRecoveryTime(long remain)
    {
        m_StaminaRecoveryTimeLabel.SetActive(remain != 0);
        if (remain == 0) return;
        // With 500 seconds left and a term of 300, the next point is 200 seconds away, shown as
        // 03:20.
        var toNext = RECOVERY_TIME_SEC > 0 ? remain % RECOVERY_TIME_SEC : remain;
        var (minutes, seconds) = Math.DivRem(toNext, SecondsPerMinute);
        m_StaminaRecoveryTimeLabel.SetText(string.Create(CultureInfo.InvariantCulture, $"{minutes:00}:{seconds:00}"));
    }
}
