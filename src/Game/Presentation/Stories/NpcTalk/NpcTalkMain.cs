/*
 * Loads an episode's lines, then walks through them in a routine that hands each line to both
 * sides and its text to the talk window. Each line takes two waits: one until the text is complete
 * or touched, one for the touch that moves on. With no lines the window closes at once and the
 * callback still comes.
 */
using System.Collections;

namespace Velda;

/// <summary>Plays only the spoken lines of an episode, in a small window over the present screen.</summary>
public class NpcTalkMain : SceneComponent
{
    public const string ASSET_PATH = "UI/Scenens/WorldMap/NpcTalkUI.blueprint";

    [SceneField] NpcTalkDataManager m_data = null!;
    [SceneField] SceneNode mRootObj = null!;
    [SceneField] NpcTalkCharaUI mSlayerUI = null!;
    [SceneField] NpcTalkCharaUI mNpcUI = null!;
    [SceneField] Home.TalkUI mTalkUI = null!;
    [SceneField] SceneNode mSkipCursor = null!;

    public void Play(uint episodeId, Action? onCompleted) => m_data.LoadScript(episodeId, () =>
    {
        Node.SetActive(true);
        StartRoutine(Talk(m_data.ScriptContentList, onCompleted));
    });

    IEnumerator Talk(IReadOnlyList<NpcTalkScriptContent> lines, Action? onCompleted)
    {
        mRootObj.SetActive(true);
        // SetUI gives a face only to the side that speaks, so without this a talk opened by an NPC
        // would lack the slayer's.
        if (lines.FirstOrDefault(static line => !line.IsNpc) is { } first) mSlayerUI.SetCharaImage(first.Name);
        foreach (var line in lines)
        {
            mSkipCursor.SetActive(false);
            mSlayerUI.SetUI(line);
            mNpcUI.SetUI(line);
            mTalkUI.Talk(line.Serif, "", isOverrideVoice: true, null);
            // Yielding before the first look keeps the touch that closed the last line from also
            // completing this text.
            do yield return null;
            while (!Input.HasNewTouch && !mTalkUI.IsComplete);
            mTalkUI.ShowAllText();
            mSkipCursor.SetActive(true);
            do yield return null;
            while (!Input.HasNewTouch);
        }
        Node.SetActive(false);
        onCompleted.Call();
    }
}
