namespace Gacha;

/// <summary>The entry at the top of the menu that leads to the gachas which only tickets pay for.</summary>
public class GachaMenuEventTicket : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent m_Button = null!;
    [SceneField] GachaEventTicketListDialog m_ListDialog = null!;

    public Action<DrawRequest>? RequestGacha { get; set; }

    public static bool ExistsTicket => GetValidTicketGachaList().Count > 0;

    public static List<GachaDataWithMst> GetValidTicketGachaList() =>
        [.. MngGachaData.GachaList.Where(static gacha => gacha.GachaType == GACHA_TYPE.TICKET && Util.GetTicketCount(gacha) > 0)];

    public void CloseListDialog() => m_ListDialog.CloseImmediately();

    protected override void OnWake() => m_Button.OnClick(OpenListDialog);

    void OpenListDialog() =>
        m_ListDialog.Open(GetValidTicketGachaList(), gacha => RequestGacha.Call(DrawRequest.For(gacha, isMultipleRun: false)));
}
