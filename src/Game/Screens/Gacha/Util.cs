namespace Gacha;

/// <summary>Whether a gacha can be drawn, and with how many tickets.</summary>
public static class Util
{
    public enum GachaCheckCode
    {
        Valid = 0,
        InvalidData = 1,
        LimitOver = 2,
        NotEnoughPoints = 3,
    }

    /// <summary>A ticket pays for any gacha that takes one, whatever else it costs.</summary>
    public static GachaCheckCode CheckGacha(GachaDataWithMst? gachaData) => gachaData switch
    {
        null => GachaCheckCode.InvalidData,
        { IsLimited: true, RemainCount: 0 } => GachaCheckCode.LimitOver,
        _ when GetTicketCount(gachaData) > 0 => GachaCheckCode.Valid,
        { GachaType: GACHA_TYPE.TICKET } => GachaCheckCode.NotEnoughPoints,
        _ when gachaData.ConsumptionType.GetOwnAmount() < gachaData.Cost => GachaCheckCode.NotEnoughPoints,
        _ => GachaCheckCode.Valid,
    };

    public static bool IsGachaValid(GachaDataWithMst? gachaData) => CheckGacha(gachaData) == GachaCheckCode.Valid;

    /// <summary>Null when the server doesn't offer it any more.</summary>
    public static GachaDataWithMst? Find(uint gachaId) => MngGachaData.GachaList.FirstOrDefault(gacha => gacha.GachaId == gachaId);

    public static ItemDataWithMst? GetTicketItemData(uint gachaId) =>
        Find(gachaId) is { } gacha ? MngInventoryData.FindItemData(gacha.Mst.TicketItemId) : null;

    public static ItemDataWithMst? GetTicketItemData(GachaDataWithMst gachaData) => GetTicketItemData(gachaData.GachaId);

    public static uint GetTicketCount(GachaDataWithMst gachaData) => GetTicketItemData(gachaData)?.Amount ?? 0;

    /// <summary>True for a failure, which is shown to the player by its name.</summary>
    public static bool ErrorCheck(RESULT_CODE resultCode, Action? onCloseErrorDialog)
    {
        if (resultCode == RESULT_CODE.SUCCESS) return false;
        Dialog.CreateErrorDialog(LocalTextKey.Common_Error_Title_0001.ToText(), $"{resultCode}", onCloseErrorDialog, isFade: true)?.Open();
        return true;
    }

    public static void OpenLineup(GachaDataWithMst gachaData) =>
        Dialog.OpenGachaLineup(gachaData.GachaName, gachaData.Mst.LineupLink, null);
}

public static class Constants
{
    /// <summary>The most tickets that one draw takes.</summary>
    public const uint RunLimit = 10;
}

/// <summary>A draw that the player asks for.</summary>
/// <param name="TicketId">0 when it is paid with the gacha's currency.</param>
public sealed record DrawRequest(GachaDataWithMst GachaData, uint RunCount, uint TicketId)
{
    /// <summary>With tickets for as long as the player has some, and with as many of them as are allowed.</summary>
    public static DrawRequest For(GachaDataWithMst gachaData, bool isMultipleRun)
    {
        var tickets = Util.GetTicketCount(gachaData);
        if (tickets == 0) return new(gachaData, 1, 0);

        var runs = isMultipleRun ? Math.Min(tickets, Constants.RunLimit) : 1;
        if (gachaData.IsLimited) runs = Math.Clamp(gachaData.RemainCount, 1, runs);
        return new(gachaData, runs, gachaData.Mst.TicketItemId);
    }
}
