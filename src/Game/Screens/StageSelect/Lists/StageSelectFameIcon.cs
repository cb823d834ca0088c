/*
 * Shows the level, progress and picture of a stage's fame, or hides the whole node. Setup fetches
 * the fame by stage id, and without a record it shows level 1 and an empty gauge.
 */
namespace Velda;

/// <summary>How famous the player is in a stage. Hidden in stages that know no fame.</summary>
public class StageSelectFameIcon : SceneComponent
{
    [SceneField] Label m_LvLabel = null!;
    [SceneField] SpriteWidget m_StageIcon = null!;
    [SceneField] UIGauge m_Gauge = null!;
    [SceneField] SceneNode m_MaxLvIcon = null!;

    public void Setup(StageDataWithMst? stageData)
    {
        Node.SetActive(stageData is { ExistsFame: true });
        if (stageData is not { ExistsFame: true }) return;
        var fame = MngEpisodeData.GetKingdomEpisodeData(stageData.StageId);
        var share = fame == null ? 0f : ShareOf(fame);
        m_LvLabel.SetText(fame?.EpisodeLv ?? 1);
        m_Gauge.Set(share);
        // A missing record gives a share of 0, so fame is not null once the first test has passed.
        m_MaxLvIcon.SetActive(share >= 1f && fame!.EpisodeLv == fame.EpisodeMaxLv);
        if (WorldMapStageMstTable.FindRow(stageData.StageId) is { } row)
            m_StageIcon.SetAtlasSprite(row.IconAtlasName, row.IconSpriteName, snap: false, null);
    }

    static float ShareOf(EpisodeDataWithMst fame)
    {
        // With a base of 100, a need of 300 and 150 gained, this is 50 / 200 = 0.25.
        var (have, need) = ((float)fame.EpisodeExp - fame.EpisodeBaseExp, (float)fame.EpisodeNeedExp - fame.EpisodeBaseExp);
        return need > 0f ? Math.Clamp(have / need, 0f, 1f) : 1f;
    }
}
