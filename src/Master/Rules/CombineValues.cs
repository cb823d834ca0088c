namespace Velda;

/// <summary>Gold for each material card.</summary>
public static class CCombineCardCost
{
    public const int NORMAL = 50, DISCOUNT = 25;
}

/// <summary>More gold for each level of the card that grows.</summary>
public static class CCombineCardCostCorrection
{
    public const int NORMAL = 25, DISCOUNT = 25;
}

/// <summary>The percent of a material card's experience that is passed on.</summary>
public static class CCombineCardExpValue
{
    public const int NORMAL = 100, FEVER = 150;
}

/// <summary>The percent of the experience that an outcome brings a card.</summary>
public static class CCombineCardSuccess
{
    public const int NORMAL = 100, GREAT = 130;
}

/// <summary>Percent more from a piece of the same attribute.</summary>
public static class CCombineEquipAttributeCombineValue
{
    public const int NORMAL = 20, FEVER = 80;
}

/// <summary>The percent of a material piece's experience that is passed on.</summary>
public static class CCombineEquipExpValue
{
    public const int NORMAL = 100, FEVER = 150;
}

/// <summary>Percent more from the very same kind of piece.</summary>
public static class CCombineEquipSameEquipCombineValue
{
    public const int NORMAL = 50, FEVER = 70;
}

/// <summary>The percent of the experience that an outcome brings a piece.</summary>
public static class CCombineEquipSuccess
{
    public const int NORMAL = 100, GREAT = 150;
}

/// <summary>Percent more from a piece for the same weapon.</summary>
public static class CCombineEquipWeaponTypeCombineValue
{
    public const int NORMAL = 20, FEVER = 80;
}

/// <summary>The percent that a material of the same type brings.</summary>
public static class CEquipTypeCombineValue
{
    public const int NORMAL = 150, FEVER = 200;
}
