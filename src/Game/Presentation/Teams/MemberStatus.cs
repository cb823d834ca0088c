namespace Velda;

/// <summary>The line below a character that shows either the rank or one value.</summary>
public class MemberStatus
{
    [SceneField] Label? mSlayerRankLabel;

    /// <summary>The value stands below its icon in the tree.</summary>
    [SceneField] SpriteWidget? mStatusIconUI;
    [SceneField] Label? mStatusTextUI;

    /// <param name="type">NONE for the rank.</param>
    public void Show(CharaDataWithMst? chara, TARGET_STATUS_TYPE type)
    {
        var isRank = type == TARGET_STATUS_TYPE.NONE;
        mSlayerRankLabel.SetActive(chara != null && isRank);
        mStatusIconUI.SetActive(chara != null && !isRank);
        if (chara == null) return;
        mSlayerRankLabel.SetText(chara.ToRankText());
        if (isRank) return;
        mStatusIconUI.SetSpriteName(type.ToSpriteName());
        mStatusTextUI.SetText(chara.GetTotal(type));
    }
}
