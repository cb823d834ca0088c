namespace Velda;

/// <summary>Adds up the values of a character and of what it wears, straight from the server's records.</summary>
public static class CharacterParameterUtil
{
    public record struct CreateParam(int Hp, int Atk, int Def);

    /// <summary>What is missing adds nothing. Passive skills and the card don't count here.</summary>
    public static CreateParam CreateViewParam(
        CharaData? charaData, CharaEquipData? equipWeapon, CharaEquipData? equipProtecter, CharaEquipData? equipAccessory)
    {
        var param = new CreateParam();
        CreateBasicParam(ref param, charaData);
        foreach (var equip in (CharaEquipData?[])[equipWeapon, equipProtecter, equipAccessory]) AddEqipParam(ref param, equip);
        return param;
    }

    /// <summary>Replaces what was there.</summary>
    public static void CreateBasicParam(ref CreateParam param, CharaData? chara)
    {
        if (chara != null) param = new((int)chara.chara_hp, (int)chara.chara_attack, (int)chara.chara_defense);
    }

    public static void AddEqipParam(ref CreateParam param, CharaEquipData? equip)
    {
        if (equip == null) return;
        param = new(param.Hp + (int)equip.equip_hp, param.Atk + (int)equip.equip_attack, param.Def + (int)equip.equip_defense);
    }
}
