namespace Workshop;

public static class Proc
{
    /// <summary>The steps of the workshop. The two exchanges are choices of the facility menu only: both open a purchase.</summary>
    public enum ID
    {
        Unknown = -1,
        Facility,
        ItemShop,
        ItemShop_Purchase,
        ItemShop_Sell,
        OrbPiecesExchange,
        PhantomPointExchange,
        Item,
        Workshop,
        EquipChange,
        EquipMake_Select,
        EquipMake_Detail,
        EquipMake_Melt,
        EquipMake_Result,
        EquipMake_Trace,
        EquipMake_Race,
        EquipMake_Expedition,
        EquipEnhance_Base,
        EquipEnhance_Preview,
        EquipEnhance_Material,
        EquipEnhance_Result,
        EquipSell,
        EquipAlbum,
        Count,
        EquipMake = EquipMake_Select,
        EquipEnhance = EquipEnhance_Base,
    }
}
