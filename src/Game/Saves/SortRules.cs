namespace Velda;

/// <summary>What the cards and equipment in a list are sorted by.</summary>
public enum SORT_CRITERION
{
    NONE = 0,
    OBTAIN = 1,
    RANK = 2,
    RARITY = 3,
    ATTACK = 4,
    DEFENSE = 5,
    LUCK = 6,
    CHARACTER = 7,
}

public partial class SortDialog
{
    /// <summary>How a list of cards or equipment is sorted, and what of it shows.</summary>
    public class SortRule : ISortRule<SortRule>
    {
        public SORT_CRITERION SortCriterion = SORT_CRITERION.OBTAIN;
        public bool IsAscending = true;

        /// <summary>By <see cref="WEAPON_TYPE"/>.</summary>
        public bool[] WeaponTypes = [false, true, true, true, true, true, true];
        public bool DisplaysMaterial = true;

        public void Set(SortRule rule) =>
            (SortCriterion, IsAscending, WeaponTypes, DisplaysMaterial) =
                (rule.SortCriterion, rule.IsAscending, [.. rule.WeaponTypes], rule.DisplaysMaterial);
    }
}

public partial class SlayerRoomUI
{
    public enum SORT_TYPE
    {
        None = -1,
        Get = 0,
        Rarity = 1,
        Balance = 2,
        Possessions = 3,
    }

    public enum SORT_ORDER
    {
        None = -1,
        Ascending = 0,
        Descending = 1,
    }

    /// <summary>How the gifts for a slayer are sorted.</summary>
    public class SortRule : ISortRule<SortRule>
    {
        public SORT_TYPE SortType = SORT_TYPE.None;
        public SORT_ORDER SortOrder = SORT_ORDER.None;

        public void Set(SortRule rule) => (SortType, SortOrder) = (rule.SortType, rule.SortOrder);
    }
}

public partial class SubMenuProfile_DegreeDialog
{
    public enum SORT_TYPE
    {
        None = -1,
        CharaId = 0,
        Rarity = 1,
    }

    public enum SORT_ORDER
    {
        None = -1,
        Ascending = 0,
        Descending = 1,
    }

    /// <summary>How the player's titles are sorted.</summary>
    public class SortRule : ISortRule<SortRule>
    {
        public SORT_TYPE SortType = SORT_TYPE.None;
        public SORT_ORDER SortOrder = SORT_ORDER.None;

        public void Set(SortRule rule) => (SortType, SortOrder) = (rule.SortType, rule.SortOrder);
    }
}

public enum ExpeditionSortParam
{
    NONE = -1,
    Open = 0,
    Difficulty = 1,
    Area = 2,
    COUNT = 3,
}

/// <summary>How expeditions are sorted, and which difficulties show.</summary>
public class ExpeditionSortRule : ISortRule<ExpeditionSortRule>
{
    public bool[] Difficulty = [true, true, true, true, true, true];
    public ExpeditionSortParam Param = ExpeditionSortParam.Open;
    public bool IsAscending = true;

    public void Set(ExpeditionSortRule rule) => (Difficulty, Param, IsAscending) = ([.. rule.Difficulty], rule.Param, rule.IsAscending);
}

/// <summary>A choice that can take over another's values.</summary>
public interface ISortRule<in TRule>
{
    void Set(TRule rule);
}
