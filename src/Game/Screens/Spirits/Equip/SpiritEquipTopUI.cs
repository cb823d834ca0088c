/*
 * Lists the slayers in rows that are reused while scrolling. InitUI fetches the list and prepares
 * the busts before the rows are made; UpdateUI fills the present rows again from the same list.
 * Bind ties a row's events once, and Fill gives it its slayer.
 */
namespace Velda;

/// <summary>The slayers, each with the card that they wear.</summary>
public class SpiritEquipTopUI : SpiritPanel
{
    public class ScrollUI : MultilineScrollUI<SpiritEquipSlayerUI>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] CharacterBustupImageCache mCharaImageCache = null!;

    List<CharaDataWithMst> mList = [];

    public Action<CharaDataWithMst>? OnSelect { get; set; }

    public void InitUI(Action onComp)
    {
        mList = MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithIn);
        mCharaImageCache.Create(mList.Select(static slayer => slayer.CharaId), null);
        mScrollUI.ClearAndCreate(mList.Count, onComp);
    }

    /// <summary>The list stays where it is.</summary>
    public void UpdateUI(Action onComp)
    {
        mScrollUI.Refill();
        onComp();
    }

    protected override void OnWake()
    {
        mScrollUI.mCreated = data => Bind(data.mValue);
        mScrollUI.mInitializedItem = data => Fill(data.mValue);
    }

    void Bind(SpiritEquipSlayerUI row)
    {
        // Data is read at the tap, not here, because the row may hold another slayer by then.
        row.OnReleased = row.OnClickIcon = () => OnSelect?.Invoke(row.Data!);
        row.OnLongPressIcon = () => row.OpenDetail(() => Fill(row));
    }

    void Fill(SpiritEquipSlayerUI row)
    {
        // The row's index points into mList, so the list and the number of rows must agree.
        var slayer = mList[row.Index];
        row.SetUI(slayer, slayer.ToCardData(), mCharaImageCache.Get(slayer.CharaId));
    }
}
