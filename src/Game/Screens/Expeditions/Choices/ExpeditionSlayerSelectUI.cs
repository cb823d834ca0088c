/*
 * Lists the characters and reports the chosen one through OnSelected. Each Fill fetches the list
 * anew, and the rows read it by index. CharaImageCache must be set before, since every row takes
 * its picture from there.
 */
using Common;

namespace Velda;

/// <summary>All characters, favourites first, to choose the one who goes.</summary>
public class ExpeditionSlayerSelectUI : ExpeditionScreen
{
    public class ScrollUI : MultilineScrollUI<ExpeditionSlayerUI>;

    [SceneField] ScrollUI mScrollUI = new();

    List<CharaDataWithMst> mList = [];

    public Action<CharaDataWithMst>? OnSelected { get; set; }
    public CharacterBustupImageCache CharaImageCache { get; set; } = null!;

    protected override void OnWake() => mScrollUI.mInitializedItem = data => FillRow(data.mValue, data.mIndex);

    protected override void Fill(Action onCompleted)
    {
        mList = MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithIn);
        // Rows are created only while there are none; later their number stays and just their
        // content is renewed.
        if (mScrollUI.List.Count == 0)
        {
            mScrollUI.ClearAndCreate(mList.Count, onCompleted);
            return;
        }
        mScrollUI.Refill();
        onCompleted();
    }

    void FillRow(ExpeditionSlayerUI row, int index)
    {
        var chara = mList[index];
        row.SetUI(chara, CharaImageCache.Get(chara.CharaId), () => OnSelected.Call(chara));
    }
}
