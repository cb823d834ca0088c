namespace Velda;

/// <summary>A screen for developers, which opens each of the web pages, and one that doesn't exist.</summary>
public class PageCheck : CheckScene
{
    [SceneField] Grid m_buttons = null!;
    [SceneField] UIButtonEvent m_button = null!;

    protected override void Show(Action onCompleted)
    {
        var resources = ServerConfig.GetResourceServerUrl(default);
        Protocol.SetResourcesEntryPoint(resources, resources);
        MngNewsData.Keep(new RecvGetNewsInfoNotify { news_data = [new NewsData("news_main.html", 1)] });

        Add("お知らせ", static () => Dialog.OpenHomeNews(MngNewsData.MainNewsData, null));
        Add("ヘルプ", static () => Dialog.OpenHelp(SystemTextKey.Html_Help_FileName.ToText(), null));
        Add("クレジット", static () => Dialog.OpenCredit(SystemTextKey.Html_Credit_FileName.ToText(), null));
        Add("利用規約", static () => Dialog.OpenKiyaku(null));
        Add("特商法", static () => Dialog.OpenTokusho(null));
        Add("資金決済法", static () => Dialog.OpenShikin(null));
        foreach (var gacha in GachaMstTable.Instance.Where(static row => row.LineupLink != "").DistinctBy(static row => row.LineupLink))
            Add(gacha.GachaName, () => Dialog.OpenGachaLineup(gacha.GachaName, gacha.LineupLink, null));
        foreach (var row in EventMstTable.Instance) Add(row.EventName, () => Dialog.OpenEventDetail(row.EventId));
        Add("ないページ", static () => Dialog.OpenHelp("missing.html", null));
        m_buttons.Reposition();
        onCompleted();
    }

    void Add(string caption, Action onClick)
    {
        var button = Instantiate(m_button, m_buttons.Transform);
        button.Node.GetComponentInChildren<Label>(includeInactive: true).SetText(caption);
        button.OnClick(onClick);
        button.SetActive(true);
    }
}
