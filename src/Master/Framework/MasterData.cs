using System.Xml;

namespace MasterCreator;

/// <summary>Design rows before they are converted: the text of each cell by the name of its column.</summary>
public sealed class MasterData
{
    public readonly List<Dictionary<string, string>> mList;

    public MasterData(List<Dictionary<string, string>> rows) => mList = rows;

    /// <summary>Takes every element of that name as a row, and its children as cells.</summary>
    public MasterData(XmlDocument document, string classNameNode) : this(
        [.. document.GetElementsByTagName(classNameNode).Cast<XmlNode>().Select(static row =>
            row.ChildNodes.OfType<XmlElement>().ToDictionary(static cell => cell.Name, static cell => cell.FirstChild?.Value ?? ""))])
    { }
}
