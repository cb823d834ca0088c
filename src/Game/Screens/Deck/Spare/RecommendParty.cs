/*
 * Chooses members, main cards, equipment and support cards, and returns them as ids ready to be
 * sent. Build first lets CreateRecommendCharaData pick members one at a time, taking each pick and
 * its pieces out of the pools. CreateSuportCardData needs that finished list, because a card
 * picked as a main card must not be offered as support too. The Includes switches decide, for each
 * kind, whether it is chosen anew or stays as it is.
 */
namespace Velda;

/// <summary>Builds the strongest team for one value, from what the player allows.</summary>
public sealed class RecommendParty(TeamDataWithMst team, TARGET_STATUS_TYPE paramType)
{
    /// <summary>All characters may join; else the team keeps its members.</summary>
    public bool IncludesSlayers { get; init; }
    /// <summary>
    /// When off, each character keeps the card they carry, and one who carries none cannot be
    /// picked.
    /// </summary>
    public bool IncludesMainSpirits { get; init; }

    /// <summary>The support cards are chosen anew, and may become main cards.</summary>
    public bool IncludesSupportSpirits { get; init; }
    public bool IncludesEquipment { get; init; }

    /// <summary>Also pieces that somebody wears.</summary>
    public bool IncludesAllEquipment { get; init; }
    /// <summary>
    /// Limits weapons only. An empty list keeps every weapon out of the free pieces, while other
    /// equipment is unaffected.
    /// </summary>
    public ATTRIBUTE_TYPE[] WeaponAttributes { get; init; } = [];

    /// <summary>A character with what they would carry.</summary>
    sealed record RecommendCharaData(CharaDataWithMst CharaData, CardDataWithMst CardData, EquipDataWithMst[] Pieces)
    {
        public long GetParam(TARGET_STATUS_TYPE type) =>
            Pieces.Sum(piece => piece.GetParam(type)) + CharaData.GetParam(type) + CardData.GetParam(type);

        public long GetTotalParam() =>
            Pieces.Sum(static piece => piece.GetTotalParam()) + CharaData.GetTotalParam() + CardData.GetTotalParam();
    }

    public RecommendTeamData Build()
    {
        var members = CreateRecommendCharaData();
        return new RecommendTeamData
        {
            team_id = team.TeamId,
            chara_id = [.. members.Select(static member => member.CharaData.CharaId)],
            card_uniqid = [.. members.Select(static member => member.CardData.CardUniqueId)],
            support_card_uniqid = [.. CreateSuportCardData(members).Select(static card => card.CardUniqueId)],
            recommend_chara_equip_data = [.. members.SelectMany(static member =>
                member.Pieces.Select(piece => new RecommendCharaEquipData(member.CharaData.CharaId, piece.EquipUniqueId)))],
        };
    }

    /// <summary>The strongest takes the best of what is left, then the next.</summary>
    List<RecommendCharaData> CreateRecommendCharaData()
    {
        var candidates = IncludesSlayers ? MngCharaData.CharaList(SortFlag.Normal, LeaveCharaFlag.WithIn) : [.. team.ToCharaDatas()];
        // Characters on an expedition are dropped only when all may join; a team that keeps its
        // members keeps those as well. Whoever has no usable card goes in both cases, which is
        // what allows the CardFor(chara)! below.
        candidates.RemoveAll(chara => IncludesSlayers && chara.IsExpedition || CardFor(chara) == null);
        var (pieces, members) = (FreePieces(), new List<RecommendCharaData>());
        // Ends early when the candidates run out, so the result can have fewer members than the
        // team has places.
        while (members.Count < CMaxValue.IN_TEAM_CHARA_MAX && candidates.Count > 0)
        {
            // Combinations are made anew in each round, since the pool of pieces has shrunk. The
            // tuple compares the wanted value first and the total only on a tie: of 500 with total
            // 900 and 500 with total 950, the second wins.
            var best = candidates.Select(chara => new RecommendCharaData(chara, CardFor(chara)!, BestFor(chara, pieces)))
                .MaxBy(member => (member.GetParam(paramType), member.GetTotalParam()))!;
            // Comes after the ranking on purpose of the result: the member is listed with what
            // they already wear. With equipment switched off FreePieces is empty, so members have
            // been compared by character and card alone.
            if (!IncludesEquipment || best.CharaData.IsExpedition) best = best with { Pieces = [.. best.CharaData.ToEquipDatas()] };
            members.Add(best);
            candidates.Remove(best.CharaData);
            // A piece can go to one member only. Cards need no such pool, because a newly chosen
            // card belongs to the one character named by its MainCharaId.
            pieces.RemoveAll(best.Pieces.Contains);
        }
        return members;
    }

    /// <summary>Who is on an expedition keeps what they carry.</summary>
    CardDataWithMst? CardFor(CharaDataWithMst chara) => !IncludesMainSpirits || chara.IsExpedition
        ? chara.ToCardData()
        : BestCards().FirstOrDefault(card => card.MainCharaId == chara.CharaId && (IncludesSupportSpirits || !card.IsSupport())
            && (card.GetEquipCharaData() ?? chara) == chara);

    /// <summary>
    /// The query is lazy: each caller that walks through it filters and sorts the cards again.
    /// </summary>
    IEnumerable<CardDataWithMst> BestCards() => MngCardData.ReleasedCharaCardList.Where(static card => !card.IsConmbinMtl)
        .OrderByDescending(card => (card.GetParam(paramType), card.GetTotalParam()));

    /// <summary>The best first.</summary>
    List<EquipDataWithMst> FreePieces() => [.. MngEquipData.List
        .Where(piece => IncludesEquipment && (IncludesAllEquipment || !piece.IsEquipped) && !piece.IsMaterial && !piece.IsExpedtion)
        .Where(piece => !piece.IsWeapon || WeaponAttributes.Contains(piece.AttributeType))
        .OrderByDescending(piece => (piece.GetParam(paramType), piece.GetTotalParam()))];

    /// <summary>
    /// Relies on the pieces coming best first, as DistinctBy keeps the first of each EquipType.
    /// Type 2 worth 90, type 1 worth 70 and type 2 worth 60 become the 70 and the 90. The weapon
    /// test must stand before it, or a strong weapon that doesn't suit the character would hide a
    /// weaker one that does.
    /// </summary>
    static EquipDataWithMst[] BestFor(CharaDataWithMst chara, List<EquipDataWithMst> pieces) => [.. pieces
        .Where(piece => !piece.IsWeapon || piece.WeaponType == chara.WeaponType)
        .DistinctBy(static piece => piece.EquipType).OrderBy(static piece => piece.EquipType)];

    /// <summary>All cards that nobody will wear, the best first: the server takes as many as have room.</summary>
    IEnumerable<CardDataWithMst> CreateSuportCardData(List<RecommendCharaData> members) => !IncludesSupportSpirits
        ? MngSupportCardData.GetCardDatas().NotNull()
        : BestCards().Where(card => !members.Exists(member => member.CardData == card)
            && (!card.IsEquipped() || members.Exists(member => member.CharaData == card.GetEquipCharaData())));
}
