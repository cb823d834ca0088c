namespace Velda;

/// <summary>A step of one of the map's scripts.</summary>
abstract record WorldMapCommand
{
    /// <summary>The script goes on as soon as this has started.</summary>
    public bool IsContinue { get; init; }

    /// <summary>Whether touches are kept from the map from here on; null leaves it as it is.</summary>
    public virtual bool? EnableTouchGaurd => true;

    public virtual void Load(Action onComplete) => onComplete();

    public abstract void Execute(WorldMapUIMap map, Action? onComplete);
}

sealed record WorldMapCommandWait(float Duration) : WorldMapCommand
{
    public override void Execute(WorldMapUIMap map, Action? onComplete) => RoutineUtils.CallWaitForSeconds(map, Duration, onComplete);
}

sealed record WorldMapCommandZoom(float ScaleTo, float Duration) : WorldMapCommand
{
    public override void Execute(WorldMapUIMap map, Action? onComplete) => map.ZoomTo(ScaleTo, null, Duration, onComplete);
}

sealed record WorldMapCommandFocus(Vector2 PositionTo, float Duration) : WorldMapCommand
{
    public override void Execute(WorldMapUIMap map, Action? onComplete) => map.Focus(PositionTo, Duration, onComplete);
}

sealed record WorldMapCommandFade(Action<Action?> Fade) : WorldMapCommand
{
    public override void Execute(WorldMapUIMap map, Action? onComplete) => Fade(onComplete);
}

/// <summary>Does something to the marker of a stage; with a stage of 0, to all markers.</summary>
sealed record WorldMapCommandStage(WorldMapUIWorld World, uint StageId, Action<WorldMapUIStage, Action> Operation) : WorldMapCommand
{
    public override void Load(Action onComplete)
    {
        if (WorldMapStageMstTable.FindRow(StageId) is { VirtualFlag: not 0 } row) World.AddVirtualStage(row, onComplete);
        else onComplete();
    }

    public override void Execute(WorldMapUIMap map, Action? onComplete)
    {
        var markers = StageId == 0 ? World.StageList : new[] { World.GetVirtualStage(StageId), World.GetStage(StageId) }.NotNull();
        MultiTask.Play(markers.SelectTask(marker => ended => Operation(marker, ended)), onComplete);
    }
}

sealed record WorldMapCommandEffect(WorldMapEffectMst Row, SceneNode Root, Vector2 Position) : WorldMapCommand
{
    readonly OnDemand<WorldMapUIEffect> m_Effect = new(Row.BlueprintPath);

    public override void Load(Action onComplete) => m_Effect.Get(Root.Transform, effect =>
    {
        effect.Transform.LocalPosition = new Vector3(Position, 0f);
        onComplete();
    });

    public override void Execute(WorldMapUIMap map, Action? onComplete) => m_Effect.Value!.Play(onComplete);
}

sealed record WorldMapCommandAdv(EpisodeMst Episode) : WorldMapCommand
{
    public override bool? EnableTouchGaurd => false;

    public override void Execute(WorldMapUIMap map, Action? onComplete)
    {
        Log.Info($"WorldMap ADV : {Episode.ScriptName}[{Episode.EpisodeName}]");
        StageSelectProc.PlayStoryOver(map, Episode.ScriptName, onComplete);
    }
}

/// <param name="BgmName">Null for silence. A name that no cue has means the screen's own music.</param>
sealed record WorldMapCommandBgm(string? BgmName) : WorldMapCommand
{
    public override bool? EnableTouchGaurd => null;

    public override void Execute(WorldMapUIMap map, Action? onComplete)
    {
        if (BgmName == null) MwSoundManager.StopBGM("", fadeout: false, null);
        else if (!StageSelectMusic.TryPlay(BgmName)) StageSelectMusic.PlayBGM();
        onComplete.Call();
    }
}

sealed record WorldMapCommandUI(bool Activates) : WorldMapCommand
{
    public override bool? EnableTouchGaurd => null;

    public override void Execute(WorldMapUIMap map, Action? onComplete)
    {
        map.ActivateUI(Activates);
        onComplete.Call();
    }
}

/// <summary>An effect of the map's scripts; its animator has the state "Play".</summary>
public class WorldMapUIEffect : SceneComponent
{
    [SceneField] AnimatorHandler m_Animator = null!;

    /// <summary>It plays once, and is gone when its last sparks are.</summary>
    public void Play(Action? onComplete) => m_Animator.Play("Play", () =>
    {
        Node.SetActive(false);
        onComplete.Call();
    });
}
