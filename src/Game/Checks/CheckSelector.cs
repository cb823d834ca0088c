namespace Velda;

/// <summary>A button that opens a list, and a label with what was chosen from it. Of a pair, one is open at a time.</summary>
public class CheckSelector : SceneComponent
{
    [SceneField] UIButtonEvent mButtonUI = null!;
    [SceneField] Label mLabelUI = null!;
    [SceneField] CheckList mScrollUI = null!;
    [SceneField] CheckSelector? mOther;

    /// <summary>One entry is chosen at once.</summary>
    public void Offer<T>(IEnumerable<T> entries, Func<T, string> nameOf, Action<T> onChosen, int chosen = 0)
    {
        var all = entries.ToList();
        mScrollUI.Show(all, nameOf, Choose, chosen);
        if (all.Count > 0) Choose(all[chosen]);

        void Choose(T entry)
        {
            mLabelUI.Text = nameOf(entry);
            Close();
            onChosen(entry);
        }
    }

    public void Close() => mScrollUI.SetActive(false);

    protected override void OnWake() => mButtonUI.OnClick(() =>
    {
        if (mOther != null) mOther.Close();
        mScrollUI.SetActive(true);
    });
}
