namespace Velda.Race;

/// <summary>A phase of the race.</summary>
public abstract class RaceState : IState<RaceManager>
{
    protected static ProductionManager Director => ProductionManager.Instance;
    protected static RaceConfigDataManager Config => RaceConfigDataManager.Instance;
    protected static RaceResultCollectionSystem Collection => ProductionManager.CollectionSystem;
    protected static RaceStageManager Stage => ProductionManager.RaceStageManager;
    protected static CharacterManager Characters => ProductionManager.CharacterManager;
    protected static EffectManager Effects => EffectManager.Instance!;
    protected static RaceTimeSettings Times => RaceConfigDataManager.RaceTimeSettings;

    public virtual void begin(RaceManager race) { }
    public virtual void update(RaceManager race) { }
    public void end(RaceManager race) { }
}

public sealed class AwakeState : RaceState
{
    public override void begin(RaceManager race) => Director.EnableInputSystem(false);
}

public class RunState : RaceState
{
    public override void update(RaceManager race)
    {
        if (ProductionManager.IsGameEnd) race.ChangeState(RACE_STATE.END);
    }
}

/// <summary>No race enters it at present: bosses are fought in the run.</summary>
public sealed class BossState : RunState;
