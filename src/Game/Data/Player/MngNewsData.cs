namespace Common;

/// <summary>The news that the server names.</summary>
public static class MngNewsData
{
    /// <summary>The entry with the news' top page.</summary>
    public static NewsData? MainNewsData { get; private set; }

    public static void RegisterNotify() => Protocol.ClientProtocol.Recv_get_news_info_notify_completed(Keep);

    public static void Keep(RecvGetNewsInfoNotify notify) => MainNewsData = Array.Find(notify.news_data, static news => news.IsMain);
}
