/*
 * Shortens common work with System.Xml: loading a document, finding an element by tag, reading
 * attributes and querying node lists with predicates.
 */
using System.Xml;

namespace DvkLibrary;

/// <summary>Loads XML documents.</summary>
public static class XmlDocumentUtils
{
    public static XmlDocument Load(string filename)
    {
        var document = new XmlDocument();
        document.Load(filename);
        return document;
    }
}

/// <summary>Finds elements of XML documents.</summary>
public static class XmlDocumentExtensions
{
    /// <summary>
    /// Takes the first match in document order, or null when no element has the name.
    /// </summary>
    public static XmlNode? GetElementByTagName(this XmlDocument self, string name) => self.GetElementsByTagName(name).Item(0);
}

/// <summary>Reads attributes of XML nodes.</summary>
public static class XmlNodeExtensions
{
    /// <summary>
    /// For attributes that must be there: a missing one, or a node that bears none, such as text,
    /// ends in a NullReferenceException.
    /// </summary>
    public static string ValueAt(this XmlNode self, string name) => self.Attributes![name]!.Value;

    /// <summary>
    /// A missing attribute and an empty one both give an empty string.
    /// </summary>
    public static string ValueAtOrDefault(this XmlNode self, string name) => self.Attributes?[name]?.Value ?? "";
}

/// <summary>Filters lists of XML nodes.</summary>
public static class XmlNodeListExtensions
{
    /// <summary>
    /// Cast gives the untyped list an element type, so the inner call is LINQ's; the filter runs
    /// only as the result is enumerated.
    /// </summary>
    public static IEnumerable<XmlNode> Where(this XmlNodeList self, Func<XmlNode, bool> predicate) => self.Cast<XmlNode>().Where(predicate);

    public static IEnumerable<XmlNode> Where(this XmlNodeList self, Func<XmlNode, int, bool> predicate) =>
        self.Cast<XmlNode>().Where(predicate);

    /// <summary>
    /// Throws an InvalidOperationException when nothing matches.
    /// </summary>
    public static XmlNode First(this XmlNodeList self, Func<XmlNode, bool> predicate) => self.Cast<XmlNode>().First(predicate);

    public static XmlNode? FirstOrDefault(this XmlNodeList self, Func<XmlNode, bool> predicate) =>
        self.Cast<XmlNode>().FirstOrDefault(predicate);
}
