/*
 * Lists the player's characters as rows that report a SlayerSelectData when clicked. The first
 * CreateScrollUI sorts the characters and creates the rows; as long as rows exist, later calls
 * only refresh their marks. Both paths lead to onComp, on which the caller waits.
 */
namespace Velda;

/// <summary>The player's characters, in a row. It is built once, so that it stays where it was scrolled to.</summary>
public class SlayerSelectList : SceneComponent
{
    public class SlayerScrollUI : MultilineScrollUI<SlayerSelectListItem>;

    [SceneField] SlayerScrollUI mSlayerScrollUI = new();

    public Action<SlayerSelectData>? OnSelect { get; set; }

    /// <summary>Those who have left come last.</summary>
    static CharaDataWithMst[] CharaDatas =>
        [.. MngCharaData.List.OrderBy(static chara => chara.ReleaseFlag == IS_RELEASE_FLAG.LEAVE ? uint.MaxValue : chara.CharaId)];

    /// <summary>
    /// False for null too; a main character who has left still counts as enabled.
    /// </summary>
    public static bool IsEnable(CharaDataWithMst chara) => chara is { CharaType: CHARA_TYPE.MAIN, ReleaseFlag: not IS_RELEASE_FLAG.CLOSE };

    public void CreateScrollUI(Action onComp)
    {
        if (mSlayerScrollUI.List.Count > 0)
        {
            foreach (var item in mSlayerScrollUI.List) item.UpdateNewIcon();
            onComp();
            return;
        }
        // Read once, because each read sorts anew and the rows' indexes must fit one array.
        // Someone who has left sorts as uint.MaxValue: ids 7, 3 (left) and 5 come out as 5, 7, 3.
        var characters = CharaDatas;
        // OnSelect is read at the click, so it may be set after the rows were made.
        mSlayerScrollUI.mInitializedItem = data => data.mValue.UpdateUI(characters[data.mIndex], slayer => OnSelect?.Invoke(slayer));
        mSlayerScrollUI.ClearAndCreate(characters.Length, onComp);
    }
}

/// <summary>A character, with a mark while one of their episodes is unread.</summary>
public class SlayerSelectListItem : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent m_Button = null!;
    [SceneField] SpriteWidget m_NewIcon = null!;
    [SceneField] SpriteWidget m_SlayerImage = null!;
    [SceneField] Label m_Name = null!;

    SlayerSelectData m_slayer = null!;
    Action<SlayerSelectData>? m_onSelect;

    public void UpdateUI(CharaDataWithMst chara, Action<SlayerSelectData> onSelect)
    {
        (m_slayer, m_onSelect) = (new(chara.CharaId), onSelect);
        m_SlayerImage.SetSpriteName(m_slayer.ImageName);
        m_Name.SetText(m_slayer.CharaName);
        var hasLeft = chara.ReleaseFlag == IS_RELEASE_FLAG.LEAVE;
        // Someone who has left is grey and takes no clicks. This has to precede UpdateNewIcon,
        // which reads IsGrayout to keep the mark off such rows.
        m_Button.SetGrayoutInChildren(hasLeft, isColliderEnable: !hasLeft);
        UpdateNewIcon();
    }

    public void UpdateNewIcon() => m_NewIcon.SetActive(!m_Button.IsGrayout && m_slayer.IsNew);

    protected override void OnWake() => m_Button.OnClick(() => m_onSelect?.Invoke(m_slayer));
}
