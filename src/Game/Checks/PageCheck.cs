/*
 * Builds a button for each page to try: fixed ones, then one per lineup link and one per event
 * with a page, as the master tables hold them. A made-up news entry is kept first, and the news
 * button reads MngNewsData.MainNewsData only when it is clicked.
 */
namespace Velda;

/// <summary>A screen for developers, which opens each of the web pages, and one that doesn't exist.</summary>
public class PageCheck : CheckScene
{
    [SceneField] CheckButtons m_buttons = null!;

    protected override void Show(Action onCompleted)
    {
        MngNewsData.Keep(new RecvGetNewsInfoNotify { news_data = [new NewsData("news_main.html", 1)] });

        m_buttons.Add("お知らせ", static () => Dialog.OpenHomeNews(MngNewsData.MainNewsData, null));
        m_buttons.Add("ヘルプ", static () => Dialog.OpenHelp(SystemTextKey.Html_Help_FileName.ToText(), null));
        m_buttons.Add("クレジット", static () => Dialog.OpenCredit(SystemTextKey.Html_Credit_FileName.ToText(), null));
        m_buttons.Add("利用規約", static () => Dialog.OpenKiyaku(null));
        m_buttons.Add("特商法", static () => Dialog.OpenTokusho(null));
        m_buttons.Add("資金決済法", static () => Dialog.OpenShikin(null));
        // Rows that share a link give one button, under the name of the first: links a, a and b
        // make two. Rows without a link are left out.
        foreach (var gacha in GachaMstTable.Instance.Where(static row => row.LineupLink != "").DistinctBy(static row => row.LineupLink))
            m_buttons.Add(gacha.GachaName, () => Dialog.OpenGachaLineup(gacha.GachaName, gacha.LineupLink, null));
        foreach (var row in EventMstTable.Instance.Where(static row => row.HtmlFileName != ""))
            m_buttons.Add(row.EventName, () => Dialog.OpenEventDetail(row.EventId));
        m_buttons.Add("ないページ", static () => Dialog.OpenHelp("missing.html", null));
        onCompleted();
    }
}
