/*
 * Shows the talk window, the profile lists and the dialogs of the slayer room for one fixed
 * character. Show sets the current character before anything else, then adds the buttons and fills
 * the panels. The screen counts as ready only when the list of entries has been shown.
 */
namespace Velda;

/// <summary>A screen for developers, which shows what of the slayer room is seldom or never seen in play.</summary>
public class RoomCheck : CheckScene
{
    const uint Slayer = 10000002, Quartz = 203001;

    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] SerifWindow m_talk = null!;
    [SceneField] SlayerProfileDetailList m_entries = null!;
    [SceneField] SlayerProfileExplanation m_explanation = null!;
    [SceneField] UseConfirmDialog m_use = null!;
    [SceneField] SlayerGiftDialogLoveRankUp m_love = null!;

    protected override void Show(Action onCompleted)
    {
        SlayerRoomDataManager.CurrentCharaID = Slayer;
        m_buttons.Add("親密度 満タン", () => m_love.Open(90, 100, 30, isSlayerRankMax: false, static () => { }));
        m_buttons.Add("ランク 最大", () => m_love.Open(100, 100, 0, isSlayerRankMax: true, static () => { }));
        m_buttons.Add("使用の確認", () => m_use.Open("確認", "白の声水晶を使いますか？", REWARD_TYPE.MATERIAL, Quartz, 2, 5, "個", null, null));
        m_buttons.Add("一覧を出しなおす", () =>
        {
            // Each panel is shown again from the callback of its own Hide, so neither waits for
            // the other.
            m_explanation.Hide(() => m_explanation.Show(null));
            m_entries.Hide(() => m_entries.Show(null));
        });
        m_talk.SetAutoRefresh(true);
        m_talk.InitSerif(Slayer);
        m_explanation.Set(Slayer);
        // Choosing an entry makes the talk window change its line; the end of the setup shows the
        // list, and that in turn calls onCompleted.
        m_entries.Setup((_, _) => m_talk.ChangeTalk(), () => m_entries.Show(onCompleted));
    }
}
