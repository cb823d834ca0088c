/*
 * Plays NPC talks through NpcTalkMain, loaded as an overlay. One scene lists the episodes, hides
 * during the chosen talk and destroys it at its end; the other starts a fixed episode when shown.
 */
namespace Velda.DebugCheck;

/// <summary>Plays the short talks of the episodes of the kind NPC.</summary>
public class NpcTalkCheck : DeskScene
{
    [SceneField] CheckList mScrollUI = null!;

    protected override void SetUp() => mScrollUI.Show(EpisodeMstTable.Instance.Where(static row => row.EpisodeType == EPISODE_TYPE.NPC),
        static row => $"{row.EpisodeId}\n{row.EpisodeName}", BeginNpcTalk);

    void BeginNpcTalk(EpisodeMst mst) => GoLoader.LoadOverlay<NpcTalkMain>(NpcTalkMain.ASSET_PATH, talk =>
    {
        // Loading ends later: it may have brought nothing, or this scene may be gone.
        if (talk == null || this == null) return;
        Node.SetActive(false);
        talk.Play(mst.EpisodeId, () =>
        {
            Destroy(talk.Node);
            Node.SetActive(true);
        });
    });
}

/// <summary>Plays one fixed talk of the world map.</summary>
public class NPCTalkTest : DeskScene
{
    const uint Episode = 10101002;

    protected override void Show(Action onCompleted) => GoLoader.LoadOverlay<NpcTalkMain>(NpcTalkMain.ASSET_PATH, talk =>
    {
        if (talk != null) talk.Play(Episode, null);
        // Reported even without a talk, so that whoever waits can go on.
        onCompleted();
    });
}
