namespace Velda.Race;

/// <summary>Tells on the ground who is who: a golden ring lies below the player's runner, a red one below whom it fights.</summary>
public sealed class GroundRings : SceneComponent
{
    [SceneField] PlayerController mPlayer = null!;
    [SceneField] Transform mOwn = null!;
    [SceneField] Transform mFoe = null!;

    protected override void OnLateUpdate()
    {
        var runner = ProductionManager.Instance.IsCrimsonRush ? null : mPlayer.CurPlayer;
        Place(mOwn, runner);
        Place(mFoe, runner is { ActionMode: CHARACTER_MODE.BATTLE } ? runner.BattleTarget : null);
    }

    static void Place(Transform ring, BattleCharacter? fighter)
    {
        var isShown = fighter is { IsActive: true, IsReady: true, IsDead: false };
        ring.Node.SetActive(isShown);
        if (!isShown) return;
        ring.Position = fighter!.ShadowBonePosition;
        ring.LocalScale = new Vector3(new Vector2((int)fighter.BattleData.Size * 0.4f + 0.6f), 1f);
    }
}
