/*
 * Shows one stage on the map and turns its status at a quest rank into a look. Create sets the id
 * and pictures, then SwitchQuestRank sets the tags and wishes and ends in SetOn or Close. Both
 * normally pass through Become, which calls ShowLabels and so decides whether the wish icon is
 * seen.
 */
namespace Velda;

/// <summary>
/// The marker of a stage: lit where the player can go, with a tag for how far he has come, and the wishes that wait there.
/// </summary>
public class WorldMapUIStage : WorldMapUIObject
{
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] SpriteWidget m_NameplateSprite = null!;
    [SceneField] SceneNode m_StatusNew = null!;
    [SceneField] SpriteWidget m_StatusSprite = null!;
    [SceneField] ScroungeIcon? m_CharReq;

    public uint StageId { get; protected set; }

    public virtual void Create(WorldMapStageMst row, QUEST_RANK questRank, Action onComplete)
    {
        // SwitchQuestRank looks the stage up by this id, so it has to be set first.
        StageId = row.StageId;
        m_CharReq!.OnClick = () => World.Map.NotifySelectCharReq(World.QuestRank);
        new MultiTask
        {
            ended => m_Icon.SetAtlasSprite(row.IconAtlasName, row.IconSpriteName, snap: true, ended),
            ended => m_NameplateSprite.SetAtlasSprite(row.NameplateAtlasName, row.NameplateSpriteName, snap: true, ended),
            ended => SwitchQuestRank(questRank, ended),
        }.Play(onComplete);
    }

    public override void SwitchQuestRank(QUEST_RANK questRank, Action onComplete)
    {
        // A stage without data counts as NONE.
        var status = MngQuestData.GetStageData(StageId)?.GetQuestStatus(questRank) ?? QUEST_STATUS.NONE;
        m_StatusNew.SetActive(status == QUEST_STATUS.NEW_RACE);
        m_StatusSprite.SetActive(status.IsClear());
        m_StatusSprite.SetSpriteNameAndSnap(status == QUEST_STATUS.ALL_COMPLETE ? "worldmap_icon_complete" : "worldmap_icon_clear");
        // The wishes must be in place before SetOn, whose ShowLabels call checks their count.
        // Become makes that call even if the state stays the same, so a change of rank updates the
        // icon too.
        m_CharReq!.Init(Wishes.At(questRank).Where(wish => wish.StageId == StageId));
        if (status.IsOpen()) SetOn(onComplete);
        else Close(questRank, onComplete);
    }

    public void DisplayCharaRequest(bool displays)
    {
        if (m_CharReq != null) m_CharReq.SetActive(displays && m_State == State.On && m_CharReq.RequestCount > 0);
    }

    /// <summary>How it looks while the stage isn't open.</summary>
    protected virtual void Close(QUEST_RANK questRank, Action onComplete) => SetOff(onComplete);

    /// <summary>
    /// Become sets m_State before it calls this, so DisplayCharaRequest already tests the new
    /// state.
    /// </summary>
    protected override void ShowLabels(bool shows)
    {
        base.ShowLabels(shows);
        DisplayCharaRequest(shows);
    }

    protected override void DoOnClick() => World.Map.SelectStage(StageId);
}
