/*
 * Opens a scrolling list of characters and hands the chosen id to OnSelect after closing. Open
 * hides the list, OpenEvent fetches the characters and fills the picture cache, and only then are
 * cells refilled or created and faded in. Cells read m_charas by index, so it has to be replaced
 * before they are filled. The simpler item class at the end keeps just an id and reports it when
 * tapped.
 */
namespace Velda;

/// <summary>Lets the player pick one of his characters. It opens again where it was left.</summary>
public class CharaSelectDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/Common/Dialog/CharaSelectDialog.blueprint";

    public class ScrollUI : MultilineScrollUI<CharaScrollItemUI>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] Panel mScrollUIPanel = null!;
    [SceneField] UIButtonEvent mCloseButton = null!;
    [SceneField] CharacterBustupImageCache mCharaImageCache = null!;

    CharaScrollItemUI.TYPE mType = CharaScrollItemUI.TYPE.None;
    List<CharaDataWithMst> m_charas = [];

    /// <summary>Called when the dialog has closed.</summary>
    public Action<uint>? OnSelect { get; set; }

    public void Open(CharaScrollItemUI.TYPE type)
    {
        mType = type;
        // Hidden until the pictures are ready, so that the cells of the last opening are not seen
        // with old content.
        mScrollUIPanel.Alpha = 0f;
        Open();
    }

    public void EnableInput(bool isEnabled) => mCloseButton.SetEnableCollider(isEnabled);

    protected override void SetUp()
    {
        mCloseButton.OnClick(() => Close());
        // Each cell is wired when created, and the id is read at the tap, so a refilled cell
        // reports the character it shows now.
        mScrollUI.mCreated = data => data.mValue.OnReleased = () => OnClickItem(data.mValue.CharaData!.CharaId);
        mScrollUI.mInitializedItem = data => Fill(data.mValue);
    }

    protected override void OpenEvent()
    {
        var charas = MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithIn);
        Frame!.FitToRows(charas.Count);
        mCharaImageCache.Create(charas.Select(static chara => chara.CharaId), () =>
        {
            // Compared before m_charas is replaced. With 12 characters before and 12 now, the
            // cells are reused and the place in the list is kept; with 13 they are created anew.
            var hasCells = charas.Count == m_charas.Count;
            m_charas = charas;
            if (hasCells) Refill();
            else mScrollUI.ClearAndCreateExactly(charas.Count, ShowList);
        });
    }

    void Refill()
    {
        mScrollUI.Refill();
        mScrollUI.ResetCurrentMomentum();
        ShowList();
    }

    void ShowList() => AlphaTween.Begin(mScrollUIPanel.Node, 0.12f, 1f);

    void Fill(CharaScrollItemUI cell) => cell.SetUI(m_charas[cell.Index], mType, mCharaImageCache.Get(m_charas[cell.Index].CharaId), null);

    void OnClickItem(uint charaId) => Close(() => OnSelect.Call(charaId));
}

/// <summary>The plainest cell for a character: it only tells who was tapped.</summary>
public class CharaSelectDialogItem : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent mButton = null!;
    uint mCharaId;

    public Action<uint>? OnSelect { get; set; }

    public void SetUI(CharaDataWithMst charaData) => mCharaId = charaData.CharaId;

    /// <summary>
    /// Reads the id at the tap, so SetUI may be called again without wiring the button anew.
    /// </summary>
    protected override void OnWake() => mButton.OnClick(() => OnSelect.Call(mCharaId));
}
