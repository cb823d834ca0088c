using System.Xml;
using System.Xml.Linq;

namespace Velda.Engine;

/// <summary>Reads the scene, template and data files that people write.</summary>
/// <remarks>
/// <code>
/// &lt;scene&gt;
///   &lt;node name="Hello" position="0 100"&gt;
///     &lt;SpriteWidget sprite="CommonUI:common_panel" width="300" height="80"/&gt;
///     &lt;use template="UI/Common/Button" name="Ok" id="ok"&gt;
///       &lt;at path="Caption"&gt;&lt;Label text="はい"/&gt;&lt;/at&gt;
///     &lt;/use&gt;
///     &lt;Greeting button="@ok"/&gt;
///   &lt;/node&gt;
/// &lt;/scene&gt;
/// </code>
/// Elements in lower case are structure: node, use (a template with overrides), at (a node inside it). All others are components.
/// An override with as="Derived" makes the template's component one of that class, with the fields that it has.
/// </remarks>
public sealed class SceneXml(Func<string, SceneData?> findTemplate)
{
    static readonly string[] s_transformFields = ["position", "rotation", "scale"];

    public SceneData ReadScene(string text, string file)
    {
        var scene = new SceneData();
        foreach (var element in Parse(text, file).Elements()) scene.Roots.Add(ReadNode(element, file));
        return scene;
    }

    /// <summary>Reads a settings object: one element, named after its class.</summary>
    public static RecordData ReadAsset(string text, string file) => ReadRecord(Parse(text, file), file, isOverride: false);

    internal static XElement Parse(string text, string file)
    {
        try
        {
            return XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException exception)
        {
            throw new SceneFileException(new SourcePlace(file, exception.LineNumber), exception.Message);
        }
    }

    NodeData ReadNode(XElement element, string file) => element.Name.LocalName switch
    {
        "node" => Fill(new NodeData { Place = PlaceOf(element, file) }, element, file, isOverride: false),
        "use" => ReadUse(element, file),
        var other => throw new SceneFileException(PlaceOf(element, file), $"<node> or <use> expected, not <{other}>"),
    };

    NodeData ReadUse(XElement element, string file)
    {
        var path = element.Attribute("template")?.Value ?? throw new SceneFileException(PlaceOf(element, file), "<use> needs a template");
        var template = findTemplate(path) ?? throw new SceneFileException(PlaceOf(element, file), $"there is no template \"{path}\"");
        var node = template.Roots[0];
        node.IsTemplate = true;
        node.Id = null;
        node.Place = PlaceOf(element, file);
        return Fill(node, element, file, isOverride: true);
    }

    NodeData Fill(NodeData node, XElement element, string file, bool isOverride)
    {
        foreach (var attribute in element.Attributes()) FillAttribute(node, attribute, file, isOverride);
        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "node" or "use":
                    node.Children.Add(ReadNode(child, file));
                    break;
                case "at" when isOverride:
                    Fill(FindInside(node, child, file), child, file, isOverride: true);
                    break;
                case var name when char.IsUpper(name[0]):
                    Merge(node, ReadRecord(child, file, isOverride), isOverride);
                    break;
                case var other:
                    throw new SceneFileException(PlaceOf(child, file), $"<{other}> is unknown here");
            }
        }
        return node;
    }

    static void FillAttribute(NodeData node, XAttribute attribute, string file, bool isOverride)
    {
        var value = attribute.Value;
        switch (attribute.Name.LocalName)
        {
            case "name": node.Name = value; break;
            case "id": node.Id = value; break;
            case "tag": node.Tag = value; break;
            case "layer": node.Layer = value; break;
            case "active": node.Active = value == "true"; break;
            case "template" or "path" when isOverride: break;
            case var name when s_transformFields.Contains(name):
                var field = new FieldData { Name = name, Text = value, IsOverride = isOverride, Place = PlaceOf(attribute, file) };
                Merge(node, new RecordData { Class = "Transform", Fields = { field }, Place = field.Place }, isOverride: true);
                break;
            case var other: throw new SceneFileException(PlaceOf(attribute, file), $"a node has no attribute \"{other}\"");
        }
    }

    static NodeData FindInside(NodeData node, XElement at, string file)
    {
        var path = at.Attribute("path")?.Value ?? throw new SceneFileException(PlaceOf(at, file), "<at> needs a path");
        foreach (var name in path.Split('/'))
            node = node.Children.Find(child => child.Name == name)
                ?? throw new SceneFileException(PlaceOf(at, file), $"the template has no node \"{path}\"");
        return node;
    }

    /// <summary>An override changes the fields of the component that is there; anything else is one more component.</summary>
    static void Merge(NodeData node, RecordData component, bool isOverride)
    {
        var present = isOverride ? node.Components.Find(c => c.Class == component.Class) : null;
        if (present == null)
        {
            node.Components.Add(component);
            return;
        }
        foreach (var field in component.Fields)
        {
            present.Fields.RemoveAll(old => old.Name == field.Name);
            if (field.Name == "as") present.Class = field.Text;
            else present.Fields.Add(field);
        }
    }

    internal static RecordData ReadRecord(XElement element, string file, bool isOverride = false)
    {
        var record = new RecordData { Class = element.Name.LocalName, Place = PlaceOf(element, file) };
        foreach (var attribute in element.Attributes())
            record.Fields.Add(new FieldData
            {
                Name = attribute.Name.LocalName,
                Text = attribute.Value,
                IsOverride = isOverride,
                Place = PlaceOf(attribute, file),
            });
        foreach (var child in element.Elements())
            record.Fields.Add(new FieldData
            {
                Name = child.Name.LocalName,
                Text = child.HasElements ? "" : child.Value,
                Items = ReadItems(child, file),
                IsOverride = isOverride,
                Place = PlaceOf(child, file),
            });
        return record;
    }

    /// <summary>A list's entries; an element with attributes is itself the one record that its field holds.</summary>
    /// <remarks>They look for ids where their field does: within an override they are no overrides again.</remarks>
    static List<RecordData>? ReadItems(XElement field, string file)
    {
        if (field.HasAttributes) return [ReadRecord(field, file)];
        return field.HasElements ? field.Elements().Select(item => ReadRecord(item, file)).ToList() : null;
    }

    internal static SourcePlace PlaceOf(IXmlLineInfo at, string file) => new(file, at.LineNumber);
}
