/*
 * Fills in the icon side of ProfileChoiceDialog, which handles selection and the record of what
 * has been seen. Fetch collects the owned icons, ShowOwned lists them, and Send reports the choice
 * together with the icons seen.
 */
namespace Velda;

/// <summary>The icons that the player owns, to choose the one that others see.</summary>
public class SubMenuProfile_IconChangeDialog : ProfileChoiceDialog
{
    [SceneField] PlayerProfileIcon m_MainIcon = null!;

    protected override void OpenEvent()
    {
        base.OpenEvent();
        if (PlayerIconMstTable.FindRow(CurrentId) is { } icon) m_MainIcon.SetIcon(icon, isNew: false, null, null);
    }

    protected override uint GetCurrentId(PlayerData player) => player.icon_id;

    protected override void Fetch(Action<RESULT_CODE> onAnswered) => Protocol.ClientProtocol
        .Recv_icon_list_notify_completed_once(notify =>
        {
            // The icons come in a notification apart from the answer; they must be added before
            // onAnswered leads to ShowOwned.
            foreach (var icon in notify.icon_data) Add(icon.icon_id, icon.is_read_flag);
        })
        .Recv_get_icon_list_r_completed_once(answer => onAnswered(answer.ResultCode))
        .send_get_icon_list();

    /// <summary>
    /// Walks the master table, so an owned id without a row there is left out; SortId sets the
    /// order.
    /// </summary>
    protected override void ShowOwned() =>
        ShowItems(PlayerIconMstTable.Instance.Where(icon => IsOwned(icon.IconId)).OrderBy(static icon => icon.SortId)
            .Select(static icon => icon.IconId));

    protected override void Send(uint id, uint[] readIds) => Protocol.ClientProtocol.send_update_player_icon(id, readIds);
}
