namespace Velda.StageEditor;

/// <summary>The names of an enumeration of patterns, and the value that a block has now.</summary>
public readonly record struct PatternChoice(string[] Names, int Value)
{
    public static PatternChoice Of<T>(T? pattern) where T : struct, Enum =>
        new(Enum.GetNames<T>(), pattern is { } value ? Convert.ToInt32(value) : PatternSettingDialog.None);
}

/// <summary>Asks for the item, enemy or crimson setting of a block: a pattern, or none, in each of its lists.</summary>
public class PatternSettingDialog : OkCancelDialog
{
    public const int None = -1;
    public const string NoneText = "なし";

    [SceneField] Label mUIBlockIndex = null!;
    [SceneField] ChoiceList[] mLists = [];
    [SceneField] UIButtonEvent mClearButton = null!;

    /// <param name="choices">One for each list, whose first row stands for <see cref="None"/>.</param>
    public void Open(int block, PatternChoice[] choices, Action<int[]> onOk)
    {
        mUIBlockIndex.Text = $"{block}";
        Open(onCancel: null, () => onOk(Array.ConvertAll(mLists, static list => list.Selected + None)));
        foreach (var (list, choice) in mLists.Zip(choices)) list.Show([NoneText, .. choice.Names], choice.Value - None);
    }

    protected override void SetUp()
    {
        base.SetUp();
        mClearButton.OnClick(() => mLists.ForEach(static list => list.Select(0)));
    }
}
