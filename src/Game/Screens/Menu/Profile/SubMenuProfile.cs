/*
 * Shows the player's names, comment, title and icon, and opens a dialog to change each of them, or
 * to see the orb balance. OnWake fills the widgets once and then subscribes SetPlayerData to the
 * update event of MngUserData. The dialogs hand nothing back to this panel: a change shows here
 * when that event brings the new record. OnDestroyed ends the subscription.
 */
namespace Velda;

/// <summary>How others see the player. Each part has a dialog that changes it; the screen follows the server's record.</summary>
public class SubMenuProfile : SubMenuScreenBase
{
    [SceneField] UIButtonEvent m_PlayerNameChangeBtn = null!;
    [SceneField] UIButtonEvent m_NameChangeBtn = null!;
    [SceneField] UIButtonEvent m_DegreeChangeBtn = null!;
    [SceneField] UIButtonEvent m_IconChangeBtn = null!;
    [SceneField] UIButtonEvent m_CommentChangeBtn = null!;
    [SceneField] UIButtonEvent m_BillingInfoBtn = null!;
    [SceneField] SubMenuProfile_BillingInfoDialog m_BillingInfoDialog = null!;
    [SceneField] SubMenuProfile_NameChangeDialog m_NameChangeDialog = null!;
    [SceneField] SubMenuProfile_IconChangeDialog m_IconChangeDialog = null!;
    [SceneField] SubMenuProfile_CommentChangeDialog m_CommentChangeDialog = null!;
    [SceneField] SubMenuProfile_DegreeDialog m_DegreeChangeDialog = null!;
    [SceneField] Label m_PlayerNameLabel = null!;
    [SceneField] Label m_PlayerNickNameLabel = null!;
    [SceneField] Label m_CommentLabel = null!;
    [SceneField] Label m_DegreeLabel = null!;
    [SceneField] SpriteWidget m_DegreeBase = null!;
    [SceneField] PlayerProfileIcon m_Icon = null!;

    protected override void OnWake()
    {
        // The event tells only of later updates, so the record at hand has to be shown first.
        SetPlayerData(MngUserData.GetPlayerData);
        MngUserData.UpdatePlayerDataEvent += SetPlayerData;
        m_PlayerNameChangeBtn.OnClick(() => m_NameChangeDialog.Open(SubMenuProfile_NameChangeDialog.NameType.PlayerName));
        m_NameChangeBtn.OnClick(() => m_NameChangeDialog.Open(SubMenuProfile_NameChangeDialog.NameType.NickName));
        m_DegreeChangeBtn.OnClick(m_DegreeChangeDialog.Open);
        m_IconChangeBtn.OnClick(m_IconChangeDialog.Open);
        m_CommentChangeBtn.OnClick(m_CommentChangeDialog.Open);
        m_BillingInfoBtn.OnClick(m_BillingInfoDialog.Open);
    }

    /// <summary>
    /// The event belongs to MngUserData and not to this panel; without this line it would go on
    /// calling SetPlayerData on destroyed widgets.
    /// </summary>
    protected override void OnDestroyed() => MngUserData.UpdatePlayerDataEvent -= SetPlayerData;

    void SetPlayerData(PlayerData player)
    {
        m_PlayerNameLabel.SetText(player.user_name);
        m_PlayerNickNameLabel.SetText(player.user_nickname);
        m_CommentLabel.SetText(player.comment);
        // An id without a row in the table leaves the previous title text and base in place; the
        // icon below follows the same rule.
        if (PlayerTitleMstTable.FindRow(player.title_id) is { } title)
        {
            m_DegreeLabel.SetText(title.TitleName);
            m_DegreeBase.SetSpriteName(title.Rarity.ToPlayerTitleSpriteName());
        }
        if (PlayerIconMstTable.FindRow(player.icon_id) is { } icon) m_Icon.SetIcon(icon, isNew: false, null, null);
    }
}
