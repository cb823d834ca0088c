using Velda;

namespace Fibra;

// The address of a news page, which lies with the resources.
partial class NewsData
{
    string? m_DirUrl;

    public bool IsMain => is_main != 0;

    public string ToNewsDirUrl() => m_DirUrl ??= Protocol.ResourcesUrl(isCachingUrl: false) + "Editor/html/news/";

    public string ToNewsUrl() => ToNewsDirUrl() + news_filename;
}
