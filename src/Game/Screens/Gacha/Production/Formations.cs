namespace Gacha;

/// <summary>Brings its children to their places one after another, however many a draw needs. A clip says how far it is.</summary>
public abstract class Formation : SceneComponent
{
    /// <summary>The share of the whole time that one child is on its way.</summary>
    [SceneField] float m_Way = 0.5f;

    protected int Count { get; private set; }

    /// <summary>0 before the first child sets out, 1 when the last has arrived.</summary>
    [SceneField]
    public float Progress
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Arrange();
        }
    }

    public T[] SlotsOf<T>() where T : class => Node.GetComponentsInChildren<T>(includeInactive: true).ToArray();

    /// <summary>Hides the children that aren't needed.</summary>
    public void SetCount(int count)
    {
        Count = Math.Min(count, Transform.Children.Count);
        for (var i = 0; i < Transform.Children.Count; i++) Transform.Children[i].Node.SetActive(i < Count);
        Arrange();
    }

    /// <param name="share">How much of its way the child has come.</param>
    protected abstract void Place(Transform child, int index, float share);

    void Arrange()
    {
        var way = Count > 1 ? m_Way : 1f;
        var interval = (1f - way) / Math.Max(Count - 1, 1);
        for (var i = 0; i < Count; i++) Place(Transform.Children[i], i, Math.Clamp((Progress - interval * i) / way, 0f, 1f));
    }
}

/// <summary>Souls wind down from above into a ring; one alone comes to rest in the middle.</summary>
public class SoulFormation : Formation
{
    const float Height = 1000f, Turns = 0.6f, Swing = 130f;

    [SceneField] Vector2 m_Radius;

    protected override void Place(Transform child, int index, float share)
    {
        var left = 1f - Ease.OutCubic.Apply(share);
        var radius = Count > 1 ? m_Radius : new Vector2(Swing * left);
        var (sin, cos) = MathF.SinCos(MathF.Tau * ((float)index / Count + Turns * left));
        child.LocalPosition = new Vector3(sin * radius.X, cos * radius.Y + Height * left * left, 0f);
    }
}

/// <summary>Results pop up in centred rows; the fewer they are, the larger.</summary>
public class ResultFormation : Formation
{
    [SceneField] Vector2 m_Cell;

    protected override void Place(Transform child, int index, float share)
    {
        var (columns, size) = Count switch
        {
            1 => (1, 2.7f),
            2 => (2, 1.9f),
            4 => (2, 1.55f),
            <= 6 => (3, 1.33f),
            _ => (4, 1f),
        };
        // The short row is the first: the best results come last, and get the full ones.
        var rows = (Count + columns - 1) / columns;
        var gaps = rows * columns - Count;
        var (row, column) = Math.DivRem(index + gaps, columns);
        var x = column - (columns - 1 + (row == 0 ? gaps : 0)) / 2f;
        child.LocalPosition = new Vector3(new Vector2(x, (rows - 1) / 2f - row) * m_Cell * size, 0f);
        child.LocalScale = new Vector3(new Vector2(size * Ease.OutBack.Apply(share)), 1f);
    }
}
