/*
 * Fills one dialog in one of three ways, chosen by the reward type, and opens it. The Fill methods
 * set the texts and the picture and report whether there was something to show. If there wasn't,
 * Open calls closeAct at once and no dialog appears, so a caller that waits for it still goes on.
 */
namespace Velda;

/// <summary>Tells of a new title, a new icon, or of what friends have paid for the player's characters.</summary>
public class HomeGetConfirmDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OkButtonEvent = null!;
    [SceneField] Label m_GetLabel = null!;
    [SceneField] Label m_InfoLabel = null!;
    [SceneField] RewardIcon m_IconObj = null!;

    /// <summary>The plate that shows a title.</summary>
    [SceneField] SpriteWidget m_TitleBase = null!;
    [SceneField] Label m_TitleName = null!;

    protected override void SetUp() => m_OkButtonEvent.OnClick(() => Close());

    /// <summary>What isn't in the tables is passed over.</summary>
    public void Open(REWARD_TYPE rewardType, uint id, uint amount, Action closeAct)
    {
        // The id matters only for icons and titles, the amount only for money. A row that isn't
        // found ends its arm with false before the Fill method runs.
        var isFilled = rewardType switch
        {
            REWARD_TYPE.MONEY => FillBonus(amount),
            REWARD_TYPE.ICON => PlayerIconMstTable.FindRow(id) is { } icon && FillIcon(icon),
            REWARD_TYPE.TITLE => PlayerTitleMstTable.FindRow(id) is { } title && FillTitle(title),
            _ => false,
        };
        if (!isFilled)
        {
            closeAct();
            return;
        }
        // Icon and plate exclude each other, and both are set on each opening because the last one
        // may have shown the other kind.
        m_IconObj.SetActive(rewardType != REWARD_TYPE.TITLE);
        m_TitleBase.SetActive(rewardType == REWARD_TYPE.TITLE);
        mClosedOnce = closeAct;
        SoundDataKey.SE0113.Play();
        Open();
    }

    bool FillBonus(uint times)
    {
        Title = SystemTextKey.Home_GetFriendBonus_Title.ToText();
        m_GetLabel.SetText(SystemTextKey.Home_GetFriendBonus_Message, times);
        m_InfoLabel.SetText(SystemTextKey.Home_GetFriendBonus_Info);
        // Here the amount is a number of times, not a sum: 3 times at a configured bonus of 100
        // show 300 money. Without a usable setting the sum is 0.
        m_IconObj.SetIcon(REWARD_TYPE.MONEY, 0, times * (uint)ConfigKey.EXPEDITION_FRIEND_BONUS.ToIntOrDefault(0), 0, null, null, null);
        return true;
    }

    bool FillIcon(PlayerIconMst icon)
    {
        Title = SystemTextKey.Home_GetIcon_Title.ToText();
        m_GetLabel.SetText(icon.TitleDesc);
        m_InfoLabel.SetText(SystemTextKey.Home_GetIcon_Info, icon.TitleName);
        m_IconObj.SetIcon(REWARD_TYPE.ICON, icon.IconId, 0, 0, null, null, null);
        return true;
    }

    bool FillTitle(PlayerTitleMst title)
    {
        Title = SystemTextKey.Home_GetTitle_Title.ToText();
        m_GetLabel.SetText(title.TitleDesc);
        m_InfoLabel.SetText(SystemTextKey.Home_GetTitle_Info);
        m_TitleName.SetText(title.TitleName);
        m_TitleBase.SetSpriteName(title.Rarity.ToPlayerTitleSpriteName());
        return true;
    }
}
