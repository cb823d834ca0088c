namespace Velda;

/// <summary>Lists the costumes of a character to be tried on. One that has never been picked is marked as new.</summary>
public class CharaCostumeSelectDialog : StandardDialog
{
    public class ScrollUI : MultilineScrollUI<CharaCostumeSelectListItem>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] UIButtonEvent mBtnClose = null!;

    CharaCostumeMst[] m_costumes = [];
    CharaCostumeMst? mSelectedMst;
    Action<CharaCostumeMst>? mOnSelectItem;
    Action<CharaCostumeMst?>? mOnCloseDlg;

    /// <summary>Lies over the figure, which the dialog's shade would keep from being tapped.</summary>
    [SceneField] public UIButtonEvent FigureButton { get; private set; } = null!;

    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;
    static List<uint> Seen => Options.m_CloudData!.m_NewCostumeIdList;

    /// <param name="onClose">Told the choice when the closing begins.</param>
    public void Open(uint costumeId, CharaCostumeData[] costumes, Action<CharaCostumeMst> onSelect,
        Action<CharaCostumeMst?> onClose, Action onClosed)
    {
        m_costumes = [.. costumes.Select(static owned => CharaCostumeMstTable.FindRow(owned.chara_costume_id)).NotNull()];
        (mSelectedMst, mOnSelectItem, mOnCloseDlg, mClosedOnce) = (CharaCostumeMstTable.FindRow(costumeId), onSelect, onClose, onClosed);
        Open();
        mScrollUI.ClearAndCreate(m_costumes.Length);
    }

    protected override void SetUp()
    {
        mBtnClose.OnClick(() => Close());
        mScrollUI.mCreated = data => data.mValue.OnSelected = OnSelectItem;
        mScrollUI.mInitializedItem = data => Fill(data.mValue);
    }

    protected override void CloseEvent() => mOnCloseDlg?.Invoke(mSelectedMst);

    void Fill(CharaCostumeSelectListItem row)
    {
        var costume = m_costumes[row.Index];
        row.Init(costume, isNew: !Seen.Contains(costume.CharaCostumeId));
        row.SetSelect(costume == mSelectedMst);
    }

    void OnSelectItem(CharaCostumeMst costume)
    {
        mSelectedMst = costume;
        if (!Seen.Contains(costume.CharaCostumeId))
        {
            Seen.Add(costume.CharaCostumeId);
            Options.Save();
        }
        mScrollUI.Refill();
        mOnSelectItem?.Invoke(costume);
    }
}

/// <summary>A costume in the list.</summary>
public class CharaCostumeSelectListItem : ScrollItemBehaviour
{
    [SceneField] Label mName = null!;
    [SceneField] SpriteWidget mNewIcon = null!;
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] Common_Button_5_Settings m_ButtonSettings = null!;

    public CharaCostumeMst? Mst { get; private set; }
    public Action<CharaCostumeMst>? OnSelected { get; set; }

    /// <summary>The everyday look, which has no picture of its own, is never new.</summary>
    public void Init(CharaCostumeMst costume, bool isNew)
    {
        Mst = costume;
        mName.SetText(costume.CostumeName);
        mNewIcon.SetActive(isNew && costume.CostumeTextureName != "");
    }

    public void SetSelect(bool isSelected)
    {
        m_ButtonSettings.SetButton(mButton, isSelected);
        mButton.SetEnableCollider(!isSelected);
    }

    protected override void OnWake() => mButton.OnClick(() => OnSelected?.Invoke(Mst!));
}
