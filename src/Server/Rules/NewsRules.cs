namespace Velda.Server;

/// <summary>The news pages that the home screen shows.</summary>
static class NewsRules
{
    /// <summary>Another number than the last one marks the news as new.</summary>
    public const uint Version = 1;

    public static NewsData[] Pages => [new("news_main.html", 1)];
}
