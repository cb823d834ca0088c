namespace Velda;

/// <summary>A day of the stamp card.</summary>
public class LoginBonusRewardIcon : SceneComponent
{
    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] SpriteWidget m_IconBaseSprite = null!;
    [SceneField] Label m_Number = null!;
    [SceneField] SceneNode m_Stamp = null!;

    // Together they bring the seal down.
    [SceneField] ScaleTween m_StampFall = null!;
    [SceneField] AlphaTween m_StampFade = null!;

    /// <summary>Shines behind the day that has come.</summary>
    [SceneField] SceneNode m_Today = null!;
    [SceneField] ParticleSystem m_Burst = null!;

    public void SetIcon(LoginBonusDataWithMst bonus, LoginBonusRewardMst reward, Action onLoaded)
    {
        m_Number.SetText(SystemTextKey.LoginBonusDays, reward.LoginCount);
        m_Icon.SetIcon(reward, null, null, () =>
        {
            // Each bonus has its own base for the things that it brings.
            m_IconBaseSprite.SetSpriteName(bonus.IconBaseSpriteName);
            onLoaded();
        });
    }

    public void SetToday(bool isToday) => m_Today.SetActive(isToday);

    /// <summary>For days that are over.</summary>
    public void SetStampActive(bool isActive)
    {
        m_Stamp.SetActive(isActive);
        ShowReward(!isActive);
        (m_StampFall.Enabled, m_StampFade.Enabled) = (false, false);
        (m_StampFall.Value, m_StampFade.Value) = (m_StampFall.To, m_StampFade.To);
    }

    /// <summary>Today's seal falls on the card.</summary>
    public void Press()
    {
        m_Stamp.SetActive(true);
        m_Burst.Play();
        ShowReward(false);
        m_StampFall.Restart();
        m_StampFade.Restart();
    }

    /// <summary>Below a seal the reward is a memory.</summary>
    void ShowReward(bool isWaiting) => m_Icon.GetComponent<Widget>()!.Alpha = isWaiting ? 1f : 0.3f;
}
