namespace Velda;

/// <summary>How a character's rank and values are named in lists.</summary>
public static class CharaPresentation
{
    public static string ToRankText(this CharaDataWithMst chara) => $"Rank {chara.SlayerRank}";

    /// <summary>With card and equipment; 0 for what is neither health, attack nor defense.</summary>
    public static long GetTotal(this CharaDataWithMst chara, TARGET_STATUS_TYPE type) => type switch
    {
        TARGET_STATUS_TYPE.HP => chara.GetTotalHp(),
        TARGET_STATUS_TYPE.ATTACK => chara.GetTotalAttack(),
        TARGET_STATUS_TYPE.DEFENSE => chara.GetTotalDefense(),
        _ => 0,
    };

    public static void ShowFace(this SpriteWidget sprite, CharaDataWithMst chara) =>
        sprite.SetAtlasSprite(chara.RaceSubImageIconAtlasName, chara.RaceSubImageIconSpriteName, snap: false, null);
}
