/*
 * Fetches the characters and teams, pulls them into a scene's data object and shows the first team
 * on either of two local scenes. SetUp must run after both requests, because it reads what they
 * brought. ChangeTo does each switch and also writes out the team again.
 */
namespace Velda.DebugCheck;

/// <summary>Fetches copies of the teams, and lets the first team's leader be pulled out of his copy. The game's own teams stay.</summary>
public class DeckCopiesCheck : DeskScene
{
    [SceneField] CharaDeckSceneData m_data = null!;
    [SceneField] LocalSceneBase m_teams = null!;
    [SceneField] LocalSceneBase m_shift = null!;
    [SceneField] Label m_team = null!;
    [SceneField] FormationShiftDragAndDrop m_card = null!;
    LocalSceneBase? m_shown;

    protected override bool NeedsPlayer => true;

    protected override void Show(Action onCompleted) => new SingleTask
    {
        UserFormationDataManager.Instance.SendGetCharaInfo,
        UserFormationDataManager.Instance.SendGetCharaDeck,
        FormationBackUIRoot.SetBg,
        SetUp,
    }.Play(onCompleted);

    protected override void SetUp()
    {
        m_data.DataPull();
        m_data.CurrentDeckId = UserFormationDataManager.Instance.Formation.GetAll()[0].TeamId;
        // Whatever the drop reports, place 1 of the shown team is set to character 0; ChangeTo
        // then renews the text.
        m_card.OnDroped = _ =>
        {
            m_data.SetDeckMember(m_data.CurrentDeckId, 1, 0);
            ChangeTo(m_teams);
        };
        Buttons.Add("切り替え", () => ChangeTo(m_shown == m_teams ? m_shift : m_teams));
        ChangeTo(m_teams);
    }

    /// <summary>
    /// Lets go of the fetched data when the screen is left.
    /// </summary>
    protected override void DoOnDestroy() => UserFormationDataManager.Release();

    void ChangeTo(LocalSceneBase next)
    {
        // Empty places are kept and appear as a dash, because no character row is found for them.
        m_team.Text = string.Join('\n', m_data.GetDeckMember(m_data.CurrentDeckId, withoutEmpty: false)!
            .Select(static place => $"{place.position_id}: {CharaDeckSceneData.GetCharaMst(place.chara_id)?.CharaName ?? "-"}"));
        var settings = FormationSettings.Data!;
        LocalSceneChanger.ChangeScene(m_shown, next, settings.EaseType, settings.EaseSec, null);
        // Set last, since the changer needs the scene shown until now; that is null the first
        // time.
        m_shown = next;
    }
}
