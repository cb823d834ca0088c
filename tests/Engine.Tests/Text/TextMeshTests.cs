/*
 * Checks when TextMesh regards a text as final and how many quads it writes. A mesh remembers the
 * write before, so the order of writes in a test matters: a changed scale or position makes the
 * result provisional, and repeating it makes it final. Writing replaces what the draw item held,
 * so one item serves for many writes.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class TextMeshTests : DrawTest
{
    readonly TextLayout m_layout = new();
    readonly TextStyle m_style = new() { Size = 20, Effect = TextEffect.Outline };
    readonly TextMesh m_mesh = new();

    void Write(DrawItem item, float scale) => m_mesh.Write(item, m_layout, m_style, Matrix3x2.CreateScale(scale), pixelsPerUnit: 1);

    [Fact]
    public void LettersArePaintedAnewOnceATextStandsStill()
    {
        m_layout.Build("あい", m_style, default);
        var item = new DrawItem();
        Write(item, 1);
        Assert.True(m_mesh.IsFinal);
        // An outlined letter takes two quads of four vertices, so two letters make four quads.
        Assert.Equal(4, item.VertexCount / 4);

        Write(item, 1.5f);
        Assert.False(m_mesh.IsFinal);
        Write(item, 2);
        Assert.False(m_mesh.IsFinal);
        Write(item, 2);
        Assert.True(m_mesh.IsFinal);
    }

    [Fact]
    public void GlidesWhileItMovesAndRestsOnWholePixels()
    {
        m_layout.Build("あ", m_style, default);
        var item = new DrawItem();
        // 0.6 comes twice: the first write still counts as movement, the second as rest. The very
        // first write has nothing to differ from and rests at once.
        foreach (var (x, rests) in new[] { (0f, true), (0.3f, false), (0.6f, false), (0.6f, true) })
        {
            m_mesh.Write(item, m_layout, m_style, Matrix3x2.CreateTranslation(x, 0), pixelsPerUnit: 1);
            Assert.Equal((rests, rests), (item.SnapsToPixels, m_mesh.IsFinal));
        }
    }

    [Fact]
    public void ShowsAsManyLettersAsAsked()
    {
        m_layout.Build("あいうえお", m_style, default);
        m_mesh.VisibleLetters = 2;
        var item = new DrawItem();
        Write(item, 1);
        Assert.Equal(4, item.VertexCount / 4);
    }

    [Fact]
    public void ManyNewLettersComeOverSeveralFrames() => VirtualScreen.Run(() =>
    {
        m_layout.Build(string.Concat(Enumerable.Range(0x4e00, 2000).Select(code => (char)code)), m_style, new(0, 0, 1000, 0));
        var item = new DrawItem();
        var frames = 0;
        do
        {
            // A frame takes in only a part of the 2000 new letters, so the loop has to step the
            // window between writes. The bound of 1000 ends it should the mesh never become final.
            Window.Step(1f / 60f);
            Write(item, 1);
            frames++;
        }
        while (!m_mesh.IsFinal && frames < 1000);

        Assert.InRange(frames, 5, 999);
        Assert.Equal(4000, item.VertexCount / 4);
    });
}
