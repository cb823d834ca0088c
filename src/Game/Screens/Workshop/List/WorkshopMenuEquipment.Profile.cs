using SortCriterion = Velda.SORT_CRITERION;

namespace Workshop;

public partial class WorkshopMenuEquipment
{
    [Flags]
    public enum Feature
    {
        None = 0,
        DecideButton = 1 << 0,

        /// <summary>The first entry stands for no piece.</summary>
        RemoveButton = 1 << 1,
        RecommendButton = 1 << 2,
        SortButton = 1 << 3,

        /// <summary>The tabs.</summary>
        DisplayFilter = 1 << 4,

        /// <summary>Arrows compare each piece with the one that is chosen at first.</summary>
        DisplayStatusDiff = 1 << 5,
        DisplayMaterial = 1 << 6,
        DisplayEquipCount = 1 << 7,
        BlockLocked = 1 << 8,
        BlockExpedition = 1 << 9,
    }

    /// <summary>What a list is for. It belongs to the list's user; the list writes the tab that the player chooses into it.</summary>
    public sealed class Profile
    {
        /// <summary>The name under which its order is saved.</summary>
        public string MenuName { get; init; } = "";
        public Feature Features { get; init; }
        public int SelectLimitLower { get; init; }
        public int SelectLimitUpper { get; init; } = 1;

        // What the player hears when he chooses one too many.
        public SystemTextKey SelectLimitTitle { get; init; }
        public SystemTextKey SelectLimitMessage { get; init; }

        /// <summary>For whom values are counted, with the bonuses of sets.</summary>
        public uint CharaId { get; init; }

        /// <summary>The set that a piece would complete.</summary>
        public uint FullEquipSetId { get; init; }
        public EQUIP_TYPE EquipType { get; set; } = EQUIP_TYPE.WEAPON;

        /// <summary>None lists them all.</summary>
        public WEAPON_TYPE WeaponType { get; set; }
        public WorkshopEquipMenuTab.TabGroup TabGroup { get; init; }
        public SystemTextKey TextNoItem { get; init; } = SystemTextKey.Equip_None;
        public RARITY RecommendRarityLimit { get; init; } = RARITY.RARE2;

        /// <summary>What is missed least comes first.</summary>
        public Comparison<EquipDataWithMst> RecommendCompare { get; init; } = static (a, b) =>
            (a.Rarity, a.Rank).CompareTo((b.Rarity, b.Rank));
        public Predicate<EquipDataWithMst>? DisplayEquipIf { get; init; }

        /// <summary>Why a piece can't be chosen; null when it can.</summary>
        public Func<EquipDataWithMst, SelectionBlock?>? BlockOf { get; init; }

        public bool HasFeature(Feature feature) => (Features & feature) != 0;

        public bool Lists(EquipDataWithMst piece) => piece.EquipType == EquipType
            && (WeaponType == WEAPON_TYPE.NONE || piece.WeaponType == WeaponType)
            && (!piece.IsMaterial || HasFeature(Feature.DisplayMaterial))
            && DisplayEquipIf?.Invoke(piece) != false;

        public SelectionBlock? FindBlock(EquipDataWithMst piece) => BlockOf?.Invoke(piece)
            ?? (HasFeature(Feature.BlockLocked) && piece.IsLocked ? new(WorkshopMenuEquipmentItem.Tag.Locked)
            : HasFeature(Feature.BlockExpedition) && piece.IsExpedtion ? new SelectionBlock(WorkshopMenuEquipmentItem.Tag.Expedition)
            : null);

        public uint ValueOf(EquipDataWithMst piece, TARGET_STATUS_TYPE type) =>
            piece.GetSumParam(CharaId, type, piece.SetId == FullEquipSetId);

        /// <summary>Blocked pieces keep their end of the list in both directions.</summary>
        public IEnumerable<EquipDataWithMst> Sort(IEnumerable<EquipDataWithMst> pieces, SortDialog.SortRule rule)
        {
            var groups = pieces.OrderBy(piece => FindBlock(piece)?.Sort ?? SelectionBlock.SortOption.Normal);
            return rule.IsAscending ? groups.ThenBy(KeyOf) : groups.ThenByDescending(KeyOf);

            (ulong, uint, ulong) KeyOf(EquipDataWithMst piece) => (rule.SortCriterion switch
            {
                SortCriterion.OBTAIN => piece.EquipUniqueId,
                SortCriterion.RANK => piece.Rank,
                SortCriterion.RARITY => (ulong)piece.Rarity,
                SortCriterion.ATTACK => ValueOf(piece, TARGET_STATUS_TYPE.ATTACK),
                SortCriterion.DEFENSE => ValueOf(piece, TARGET_STATUS_TYPE.DEFENSE),
                _ => 0,
            }, piece.EquipId, piece.EquipUniqueId);
        }

        public bool Offers(SortCriterion criterion) => criterion switch
        {
            SortCriterion.OBTAIN or SortCriterion.RANK or SortCriterion.RARITY => true,
            SortCriterion.ATTACK => EquipType == EQUIP_TYPE.WEAPON,
            SortCriterion.DEFENSE => EquipType == EQUIP_TYPE.ARMOR,
            _ => false,
        };
    }

    /// <summary>Masks a piece, says why, and where in the list it stands.</summary>
    public sealed record SelectionBlock(WorkshopMenuEquipmentItem.Tag Tag,
        SelectionBlock.SortOption Sort = SelectionBlock.SortOption.Normal)
    {
        public enum SortOption
        {
            ForceHead,
            Normal,
            ForceTail,
        }
    }
}
