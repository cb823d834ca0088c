using Adv;

namespace Velda.DebugCheck;

/// <summary>A screen for developers, which plays the short talks of the episodes of the kind NPC.</summary>
public class NpcTalkCheck : CheckScene
{
    [SceneField] SceneNode mUIRoot = null!;
    [SceneField] UIScrollWrap mScrollUI = null!;

    protected override void Show(Action onCompleted)
    {
        AdvScriptCheckItem.Fill(mScrollUI, EpisodeMstTable.Instance.Where(static row => row.EpisodeType == EPISODE_TYPE.NPC)
            .Select(row => ($"{row.EpisodeName}\n{row.EpisodeId}", (Action)(() => BeginNpcTalk(row)))));
        onCompleted();
    }

    void BeginNpcTalk(EpisodeMst mst) => GoLoader.LoadOverlay<NpcTalkMain>(NpcTalkMain.ASSET_PATH, talk =>
    {
        if (talk == null) return;
        mUIRoot.SetActive(false);
        talk.Play(mst.EpisodeId, () =>
        {
            Destroy(talk.Node);
            mUIRoot.SetActive(true);
        });
    });
}
