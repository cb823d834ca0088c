namespace Velda;

/// <summary>Whom a motion or an effect of the figure check belongs to.</summary>
public enum ACTION_TYPE { None = -1, Player, Enemy, Common }

/// <summary>What is chosen in the figure check.</summary>
public class ArmatCheckDataMgr : CSingletonSceneComponent<ArmatCheckDataMgr>
{
    public CharacterArmat? CharacterArmat { get; set; }

    /// <summary>While an enemy shows, the enemy's id.</summary>
    public uint CharaId { get; set; }

    /// <summary>0 for the character's own weapon.</summary>
    public uint EquipId { get; set; }
    public uint CostumeId { get; set; }

    public CharaMst? Chara => CharaMstTable.FindRow(CharaId);
    public EnemyMst? Enemy => EnemyMstTable.FindRow(CharaId);
    public EquipMst? Equip => EquipMstTable.FindRow(EquipId);
}
