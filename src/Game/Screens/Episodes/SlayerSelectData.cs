namespace Velda;

/// <summary>
/// A slayer's episodes as the library lists them: those that the server has sent, and locked ones that the player may know of.
/// </summary>
public sealed record SlayerSelectData(uint CharaId)
{
    public string CharaName => CharaMstTable.FindRow(CharaId)?.CharaName ?? "";

    public string ImageName => CharaImageMstTable.FindRow(CharaId)?.EpisodeSlayerSelectSpriteName ?? "";

    public bool IsNew => Private.Concat(Profile).Concat(Special).Any(static episode => episode.IsNew);

    /// <summary>There is nothing to list on any tab.</summary>
    public bool IsInvalidEpisode => !Enum.GetValues<UIEpisodeTab.TAB_TYPE>().SelectMany(EpisodeDatas).Any();

    EpisodeDetailDataWithMst[] Private => MngEpisodeData.GetPrivateEpisodeData(CharaId)?.DetailData ?? [];
    EpisodeDetailDataWithMst[] Profile => MngEpisodeData.GetProfileEpisodeData(CharaId)?.DetailData ?? [];
    EpisodeDetailDataWithMst[] Special => MngEpisodeData.GetSpecialEpisodeData(CharaId)?.DetailData ?? [];

    public bool HasRoute(MIND_SCALE_TYPE mind) => Array.Exists(Private, episode => episode.SubTypeId == (uint)mind);

    /// <summary>A special one is kept secret until the player holds what opens it.</summary>
    public IEnumerable<EpisodeDetailDataWithMst> EpisodeDatas(UIEpisodeTab.TAB_TYPE tab) => tab switch
    {
        UIEpisodeTab.TAB_TYPE.PROFILE => Profile.Concat(EpisodeUtils.Unsent(EPISODE_TYPE.PROFILE, CharaId, Profile)),
        UIEpisodeTab.TAB_TYPE.SPECIAL =>
            Special.Concat(EpisodeUtils.Unsent(EPISODE_TYPE.SPECIAL, CharaId, Special)
                .Where(episode => episode.Mst.OpenCondition.Any(CanUnLock))),
        _ => Private,
    };

    /// <summary>Which gifts open the episode, and how many were given; none when no row says so.</summary>
    public string? ProfileCondition(EpisodeDetailDataWithMst episode)
    {
        if (CharaProfileMstTable.Instance.Find(row => row.EpisodeId == episode.EpisodeId) is not { ProfileId: var id }) return null;
        if (EpisodeUtils.ProfileOpenMst(id) is not { } gifts) return null;
        var given = MngCharaData.FindCharaDetailData(CharaId)?.chara_profile_data.FirstOrDefault(entry => entry.profile_id == id)?.now_count
            ?? 0;
        var condition = EpisodeUtils.ProfileEpisodeOpenConditionText(id).Replace("\n", "");
        var count = SystemTextKey.SpiritAwake_NotHasUseMaterial.ToText(given, gifts.NeedGiftAmount);
        return $"{SystemTextKey.Episode_ProfileEpisode_OpenCondition.ToText(CharaName, condition)}\n({count})";
    }

    /// <summary>The gift or the card that opens the episode; none when it is neither.</summary>
    public string? SpecialCondition(EpisodeDetailDataWithMst episode)
    {
        var id = episode.Mst.OpenCondition.FirstOrDefault();
        if (FindOwnGift(id) is { } gift) return SystemTextKey.Episode_SpecialEpisode_OpenCondition_Gift.ToText(gift.ItemName, CharaName);
        return FindCardBefore(id) is { } card
            ? SystemTextKey.Episode_SpecialEpisode_OpenCondition_EvoCard.ToText(CharaName, card.CardName)
            : null;
    }

    /// <summary>The card from which another one awakens.</summary>
    static CardMst? FindCardBefore(uint cardId) => CardMstTable.FindRow(cardId) is { } card ? CardMstTable.FindRow(card.SameCardId) : null;

    bool CanUnLock(uint id) =>
        FindOwnGift(id) != null || FindCardBefore(id) is { } card && MngCardData.List.Any(owned => owned.CardId == card.CardId);

    /// <summary>A gift that the player holds, and that is meant for this slayer.</summary>
    GiftMst? FindOwnGift(uint itemId) =>
        MngInventoryData.FindGiftData(itemId) != null && GiftMstTable.FindRow(itemId) is { CharaId: [var first, ..] } gift
            && first == CharaId
            ? gift
            : null;
}
