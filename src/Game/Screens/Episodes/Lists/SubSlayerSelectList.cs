/*
 * Lists the side characters of the master table, in its order, whether or not they have stories.
 * SetUI creates the rows anew on each call, and each row asks MngEpisodeData for its character's
 * group to choose between locked and open. A click passes on the CharaMst, for locked rows too, so
 * the listener has to tell them apart.
 */
namespace Velda;

/// <summary>All side characters, also those of whom nothing has been told yet.</summary>
public class SubSlayerSelectList : SceneComponent
{
    public class SlayerScrollUI : MultilineScrollUI<SubSlayerSelectListItem>;

    [SceneField] SlayerScrollUI mScrollUI = new();

    public Action<CharaMst>? OnSelect { get; set; }

    /// <summary>
    /// False for an id that has no row in the table.
    /// </summary>
    public static bool IsSubChara(uint charaId) => CharaMstTable.FindRow(charaId) is { CharaType: CHARA_TYPE.SUB or CHARA_TYPE.EXTRA };

    public void SetUI(Action onComp)
    {
        var characters = CharaMstTable.Instance.FindAll(static row => IsSubChara(row.CharaId));
        // OnSelect is read here, when a row is filled, and not at the click, so it has to be set
        // before SetUI.
        mScrollUI.mInitializedItem = data => data.mValue.SetUI(characters[data.mIndex], OnSelect);
        mScrollUI.ClearAndCreate(characters.Count, onComp);
    }
}

/// <summary>A side character, before the place where they are met.</summary>
public class SubSlayerSelectListItem : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] SpriteWidget mBg = null!;
    [SceneField] SpriteWidget mNewIcon = null!;
    [SceneField] SpriteWidget mCharaImage = null!;
    [SceneField] Label mCharaName = null!;
    [SceneField] SpriteWidget mLockIcon = null!;

    Action? m_onSelect;

    public void SetUI(CharaMst chara, Action<CharaMst>? onSelect)
    {
        m_onSelect = () => onSelect?.Invoke(chara);
        var group = MngEpisodeData.GetSubEpisodeData(chara.CharaId);
        // Locked when there is no group, and also when the group is there but holds no episode.
        var isLocked = group is not { DetailData: [_, ..] };
        mLockIcon.SetActive(isLocked);
        mButton.SetGrayoutInChildren(isLocked);
        mNewIcon.SetActive(group is { IsNew: true });
        // Both sprite names are made from the id: character 12 needs episode_sub_chara_12 and
        // episode_sub_base_12.
        mCharaImage.SetSpriteName($"episode_sub_chara_{chara.CharaId}");
        mBg.SetSpriteName($"episode_sub_base_{chara.CharaId}");
        mCharaName.SetText(chara.CharaName);
    }

    protected override void OnWake() => mButton.OnClick(() => m_onSelect.Call());
}
