/*
 * Walks through the rows of CharaMstTable and shows one at a time on a living figure. DoAwake
 * wires the buttons, and Show draws the first row by a step of 0. Both go through Turn, which
 * keeps the place in m_place.
 */
namespace Velda;

/// <summary>A screen for developers, to see how a character moves, speaks and changes faces.</summary>
public class FigureCheck : CheckScene
{
    /// <summary>As the stories call them.</summary>
    static readonly string[] s_faces = ["base", "smile", "joy", "laugh", "anger", "resolve", "sad", "cry", "surprise", "shy", "pain", "sleep"];

    [SceneField] LivingFigure m_figure = null!;
    [SceneField] Label m_name = null!;
    [SceneField] UIButtonEvent m_last = null!;
    [SceneField] UIButtonEvent m_next = null!;
    [SceneField] UIButtonEvent m_speak = null!;
    [SceneField] CheckButtons m_faces = null!;

    int m_place;

    protected override void DoAwake()
    {
        m_last.OnClick(() => Turn(-1));
        m_next.OnClick(() => Turn(1));
        m_speak.OnClick(() => m_figure.IsSpeaking = !m_figure.IsSpeaking);
        foreach (var face in s_faces) m_faces.Add(face, () => m_figure.SetFace(face));
    }

    protected override void Show(Action onCompleted) => Turn(0, onCompleted);

    void Turn(int step, Action? onShown = null)
    {
        var everyone = CharaMstTable.Instance;
        // Adding Count keeps the place from going below zero: with 5 rows, a step of -1 from 0
        // gives (0 - 1 + 5) % 5 = 4, the last row. The table must have a row.
        m_place = (m_place + step + everyone.Count) % everyone.Count;
        var chara = everyone.ElementAt(m_place);
        m_name.SetText($"{chara.CharaId} {chara.CharaName}");
        m_figure.Show(chara.CharaId, isUnwell: false, () => onShown.Call());
    }
}
