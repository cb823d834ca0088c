/*
 * Turns a scene tree or a single settings record into bytes and back by recursion: nodes hold
 * records and child nodes, records hold fields, and a field may hold records again. Each call
 * makes its own Writer or Reader, whose table of texts lives for that call alone. The bytes carry
 * no marks of what follows, so a Read method must take values in the very order and type in which
 * its Write twin puts them. Places in source files are not written.
 */
namespace Velda.Engine;

/// <summary>The compact form of scenes, templates and settings that the content build writes and the game reads.</summary>
public static class SceneDataFormat
{
    public static byte[] Write(SceneData scene) => Write(writer => writer.List(scene.Roots, WriteNode));

    public static byte[] Write(RecordData asset) => Write(writer => WriteRecord(writer, asset));

    public static SceneData ReadScene(ReadOnlyMemory<byte> data)
    {
        var scene = new SceneData();
        var reader = new Reader(data);
        reader.List(scene.Roots, ReadNode);
        return scene;
    }

    public static RecordData ReadAsset(ReadOnlyMemory<byte> data) => ReadRecord(new Reader(data));

    static byte[] Write(Action<Writer> write)
    {
        using var stream = new MemoryStream();
        write(new Writer(stream));
        return stream.ToArray();
    }

    static void WriteNode(Writer writer, NodeData node)
    {
        writer.Text(node.Name);
        // A null Id or Layer goes out as an empty text and TextOrNull makes it null again, so an
        // empty one comes back as null too.
        writer.Text(node.Id ?? "");
        writer.Text(node.Tag);
        writer.Text(node.Layer ?? "");
        writer.Flags(node.Active, node.IsTemplate);
        writer.List(node.Components, WriteRecord);
        writer.List(node.Children, WriteNode);
    }

    static NodeData ReadNode(Reader reader)
    {
        // The assignments run in the order written here, which must stay that of WriteNode, or a
        // text lands in the wrong property.
        var node = new NodeData { Name = reader.Text(), Id = reader.TextOrNull(), Tag = reader.Text(), Layer = reader.TextOrNull() };
        (node.Active, node.IsTemplate) = reader.Flags();
        reader.List(node.Components, ReadRecord);
        reader.List(node.Children, ReadNode);
        return node;
    }

    static void WriteRecord(Writer writer, RecordData record)
    {
        writer.Text(record.Class);
        writer.List(record.Fields, static (writer, field) =>
        {
            writer.Text(field.Name);
            writer.Text(field.Text);
            // The second flag tells a null list from an empty one. ScenePreparation treats them
            // differently: only when Items is null does it look for a reference in Text.
            writer.Flags(field.IsOverride, field.Items != null);
            if (field.Items != null) writer.List(field.Items, WriteRecord);
        });
    }

    static RecordData ReadRecord(Reader reader)
    {
        var record = new RecordData { Class = reader.Text() };
        reader.List(record.Fields, static reader =>
        {
            var field = new FieldData { Name = reader.Text(), Text = reader.Text() };
            (field.IsOverride, var hasItems) = reader.Flags();
            if (hasItems) reader.List(field.Items = [], ReadRecord);
            return field;
        });
        return record;
    }

    /// <summary>Writes each different text once and its number from then on.</summary>
    sealed class Writer(Stream stream)
    {
        readonly BinaryWriter m_writer = new(stream);
        readonly Dictionary<string, int> m_texts = [];

        public void Text(string text)
        {
            if (m_texts.TryGetValue(text, out var number))
            {
                m_writer.Write7BitEncodedInt(number);
                return;
            }
            // The next free number says that the text itself follows: "A", "B", "A" become 0 A, 1
            // B, 0.
            m_writer.Write7BitEncodedInt(m_texts.Count);
            m_texts.Add(text, m_texts.Count);
            m_writer.Write(text);
        }

        public void Flags(bool first, bool second) => m_writer.Write((byte)((first ? 1 : 0) | (second ? 2 : 0)));

        public void List<T>(List<T> items, Action<Writer, T> write)
        {
            m_writer.Write7BitEncodedInt(items.Count);
            foreach (var item in items) write(this, item);
        }
    }

    sealed class Reader(ReadOnlyMemory<byte> data)
    {
        readonly BinaryReader m_reader = new(new MemoryStream(data.ToArray(), writable: false));
        readonly List<string> m_texts = [];

        public string Text()
        {
            var number = m_reader.Read7BitEncodedInt();
            // Numbers are given in the order of first use, so one equal to the count is new and
            // must be added before the lookup; a larger one throws there.
            if (number == m_texts.Count) m_texts.Add(m_reader.ReadString());
            return m_texts[number];
        }

        public string? TextOrNull() => Text() is { Length: > 0 } text ? text : null;

        public (bool First, bool Second) Flags()
        {
            var flags = m_reader.ReadByte();
            return ((flags & 1) != 0, (flags & 2) != 0);
        }

        public void List<T>(List<T> items, Func<Reader, T> read)
        {
            for (var left = m_reader.Read7BitEncodedInt(); left > 0; left--) items.Add(read(this));
        }
    }
}
