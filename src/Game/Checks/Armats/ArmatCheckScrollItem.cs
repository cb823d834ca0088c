namespace Velda;

/// <summary>A row of a developer's list: a text, an id, and what a tap does.</summary>
public class ArmatCheckScrollItem : ScrollItemBehaviour
{
    public Action? mOnClick;

    [SceneField] UIButtonEvent mBtn = null!;
    [SceneField] Label mText = null!;
    int mId;

    public void SetData(int id, string name) => (mId, mText.Text) = (id, name);

    public uint GetId() => (uint)mId;

    protected override void OnWake() => mBtn.OnClick(() => mOnClick.Call());
}

/// <summary>A list of such rows, with a bar when they don't all fit.</summary>
public class ArmatCheckScrollUI : MultilineScrollUI<ArmatCheckScrollItem>
{
    const int RowsInView = 4;

    [SceneField] SceneNode mBar = null!;

    public readonly record struct Row(long Id, string Name, Action? OnClick = null);

    public void Show(IEnumerable<Row> rows, Action? onCompleted)
    {
        var all = rows.ToList();
        mInitializedItem = data =>
        {
            var (id, name, onClick) = all[data.mIndex];
            data.mValue.SetData((int)id, name);
            data.mValue.mOnClick = onClick;
        };
        mBar.SetActive(all.Count > RowsInView);
        ClearAndCreate(all.Count, onCompleted);
    }
}
