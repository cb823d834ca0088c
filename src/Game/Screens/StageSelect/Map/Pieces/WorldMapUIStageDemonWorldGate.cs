/*
 * Adds a locked look to a stage marker, used while the stage is closed but a temple is open. A
 * locked gate can still be clicked, and answers with a dialog instead of selecting the stage.
 */
namespace Velda;

/// <summary>The gate: it rises, locked, when the temples open, and is a stage when they are cleared.</summary>
public class WorldMapUIStageDemonWorldGate : WorldMapUIStage
{
    [SceneField] uint[] m_TempleStageList = [];

    public override void SetLock(Action? onComplete) => Become(State.Lock, onComplete);

    public override void Appear(Action? onComplete)
    {
        // The state changes only when the clip ends and SetLock runs, so labels and button are
        // switched off by hand until then.
        ShowLabels(false);
        EnableButton(false);
        SoundDataKey.SE0118.Play();
        m_Animation.Play("Appear", () => SetLock(onComplete));
    }

    protected override void Close(QUEST_RANK questRank, Action onComplete)
    {
        // One temple open at this rank is enough; a temple without data counts as closed.
        if (m_TempleStageList.Any(id => MngQuestData.GetStageData(id)?.IsOpen(questRank) == true)) SetLock(onComplete);
        else SetOff(onComplete);
    }

    protected override void PlayOpenSE() => SoundDataKey.SE0115.Play();

    protected override void DoOnClick()
    {
        if (m_State == State.On) base.DoOnClick();
        else if (m_State == State.Lock) SayLocked();
    }

    static void SayLocked() => Dialog.Tell(SystemTextKey.Quest_WorldMapStage_DemonWorldGate_Lock_Dialog_Title,
        SystemTextKey.Quest_WorldMapStage_DemonWorldGate_Lock_Dialog_Message);

    /// <summary>Called by the clips.</summary>
    void PlayEarthquake() => World.Map.PlayMapAnimation(WorldMapUIMap.Animation.Earthquake_DemonWorldGate_Open, null);
}
