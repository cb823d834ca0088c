namespace Velda;

/// <summary>A dialog of the result that only tells something: it comes with a sound, and the result waits until it has closed.</summary>
public abstract class QuestResultDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_BtnClose = null!;

    protected override void SetUp() => m_BtnClose.OnClick(() => Close());

    protected void Open(SoundDataKey sound, Action onClosed)
    {
        if (sound != SoundDataKey.NONE) sound.Play();
        mClosedOnce = onClosed;
        Open();
    }
}

/// <summary>The faces of characters in a centred row.</summary>
public class FaceRow
{
    [SceneField] Grid m_Grid = null!;
    [SceneField] SpriteWidget[] m_SprFace = [];

    public void Show(IEnumerable<uint> charaIds)
    {
        var images = charaIds.Select(CharaImageMstTable.FindRow).NotNull().ToList();
        for (var i = 0; i < m_SprFace.Length; i++)
        {
            m_SprFace[i].SetActive(i < images.Count);
            if (i < images.Count) m_SprFace[i].SetAtlasSprite(images[i].RaceSubAtlasName, images[i].RaceSubSpriteName, snap: false, null);
        }
        m_Grid.Reposition();
    }
}

/// <summary>Copies of an icon in a grid. More than it has room for are made smaller.</summary>
public class IconGrid
{
    [SceneField] Grid m_Grid = null!;
    [SceneField] RewardIcon m_Original = null!;
    [SceneField] int m_Rows = 1;

    /// <summary>To be called once.</summary>
    public List<T> Fill<T>(IReadOnlyList<QuestResultItemDataSet> lines, Action<T, QuestResultItemDataSet> show) where T : RewardIcon
    {
        var icons = new List<T>();
        foreach (var line in lines)
        {
            icons.Add(SceneNodeUtils.InstantiateWithoutCloneFitParent<T>(m_Original.Node, m_Grid.Transform)!);
            icons[^1].SetActive(true);
            show(icons[^1], line);
        }
        Arrange(lines.Count);
        return icons;
    }

    public void Fill(IReadOnlyList<QuestResultItemDataSet> lines) => Fill<RewardIcon>(lines, static (icon, line) => icon.SetIcon(line));

    /// <summary>Each column more shrinks the icons, and so makes room for more rows as well.</summary>
    void Arrange(int count)
    {
        var usualColumns = m_Grid.MaxPerLine;
        int RowsAt(int columns) => m_Rows * columns / usualColumns;

        while (m_Grid.MaxPerLine * RowsAt(m_Grid.MaxPerLine) < count) m_Grid.MaxPerLine++;
        m_Grid.Transform.LocalScale *= (float)usualColumns / m_Grid.MaxPerLine;
        m_Grid.Reposition();
    }
}
