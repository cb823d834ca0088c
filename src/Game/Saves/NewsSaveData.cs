/*
 * Keeps one mark for each page parameter, for a single news file at a time. Adding or removing
 * under another file name first drops all marks, even if the parameter is then blank or unknown.
 * Nothing here writes to disk.
 */
namespace Velda;

/// <summary>Which pages of the news were read. The marks belong to one news file and go with it.</summary>
public class NewsSaveData
{
    public string FileName = "";
    public List<NewsReadData> ReadData = [];

    public class NewsReadData
    {
        public string Params = "";
        public bool IsRead;
    }

    public void AddParam(string fileName, string param, bool is_read)
    {
        UseFile(fileName);
        if (string.IsNullOrWhiteSpace(param)) return;
        var mark = ReadData.Find(data => data.Params == param);
        if (mark == null) ReadData.Add(mark = new NewsReadData { Params = param });
        mark.IsRead = is_read;
    }

    public void RemoveParam(string fileName, string param)
    {
        UseFile(fileName);
        if (ReadData.Find(data => data.Params == param) is { } mark) ReadData.Remove(mark);
    }

    /// <summary>
    /// Joins every mark, read or not, without escaping: "a=1" and "b=2" give "?a=1&amp;b=2".
    /// </summary>
    public string ToQuery() => ReadData.Count == 0 ? "" : "?" + string.Join('&', ReadData.Select(data => data.Params));

    public void Clear() => (FileName, ReadData) = ("", []);

    void UseFile(string fileName)
    {
        if (fileName != FileName) (FileName, ReadData) = (fileName, []);
    }
}
