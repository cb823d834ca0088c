/*
 * Runs a duel from the first clash to the parting. StartCloseCombat gives both fighters their
 * opening order, then either lets a timer decide or stages the duel with camera, pause and
 * tapping. Both ways end in OnBarrageEnd, reached by enough taps or by the timer, which passes the
 * result to the function stored at the start. That function parts the fighters and, after a staged
 * duel, sets the race going again.
 */
namespace Velda.Race;

/// <summary>A duel: two fighters lock blades, and the player has a moment to tap his way through.</summary>
public sealed class CloseCombatSystem : SceneComponent
{
    const float DuelZoom = 4f, ZoomInSeconds = 0.3f, ZoomOutSeconds = 0.5f;
    const string Repelled = "barrage03", Beaten = "barrage04";

    [SceneField] BarrageEvent? mBarrageEvent;
    [SceneField] Transform? mBarrageUITrans;
    [SceneField] Animator? mCountAnimator;
    [SceneField] SpriteWidget? mCountSprite;

    /// <summary>That of a rival: nobody taps and nothing shows, so the time always runs out.</summary>
    [SceneField] bool mIsAuto;
    /// <summary>
    /// Null except while the barrage runs, which is also how OnClickEvent knows whether a tap
    /// counts.
    /// </summary>
    EventTimer? mTimer;
    /// <summary>
    /// Taps so far; cleared when a duel ends, not when one begins.
    /// </summary>
    int mBarrageCount;
    Action<bool>? mResultNoticeFunc;

    static RaceSettings Settings => RaceSettings.Current;

    public void StartCloseCombat(PlayerCharacter player, BattleCharacter target)
    {
        player.OrderCloseCombat_0();
        target.OrderCloseCombat_0();
        if (!mIsAuto)
        {
            StageDuel(player, target, ProductionManager.Instance);
            return;
        }
        mResultNoticeFunc = win => Part(player, target, win, null);
        player.OrderCloseCombat_1(StartTimer);
        target.OrderCloseCombat_1(null);
    }

    public void OnClickEvent()
    {
        if (mTimer == null) return;
        // Shows what is still missing: with 10 taps to win, the third one shows 7.
        SetCountSprite(Settings.BarrageWinCount - ++mBarrageCount);
        if (mBarrageCount >= Settings.BarrageWinCount) OnBarrageEnd(win: true);
    }

    public void OnBarrageEnd(bool win)
    {
        // Taken out and cleared before it is called, so the result is reported once and a duel
        // begun from within the call keeps its own function.
        var notice = mResultNoticeFunc;
        (mResultNoticeFunc, mTimer, mBarrageCount) = (null, null, 0);
        mBarrageEvent.SetActive(false);
        mBarrageUITrans.SetActive(false);

        // The last number is seen to fade.
        if (!win) mCountAnimator.SetActive(false);
        notice?.Invoke(win);
    }

    protected override void OnWake()
    {
        if (mBarrageEvent != null) mBarrageEvent.OnClickEvent += OnClickEvent;
    }

    protected override void OnUpdate() => mTimer?.Update();

    static void Part(PlayerCharacter player, BattleCharacter target, bool win, Action? onCompleted)
    {
        // If the player refuses the order, completion is called from here; otherwise the race
        // would stay paused after a staged duel.
        if (!player.OrderCloseCombat_2(win, Repelled, onCompleted)) onCompleted.Call();
        // The target is never told that it won: when the player loses, both get the same repelled
        // motion.
        target.OrderCloseCombat_2(win: false, win ? Beaten : Repelled, null);
    }

    void StageDuel(PlayerCharacter player, BattleCharacter target, ProductionManager director)
    {
        // The flag, the pause and the stopped race timer belong together; the last callback in
        // Decide releases all three.
        director.IsSpecialProduction = true;
        ProductionManager.CharacterManager.SetProductionPause([player.UniqueId, target.UniqueId], true);
        ProductionManager.CollectionSystem.StopRaceTimer();
        mResultNoticeFunc = win => Decide(player, target, win, director);

        // Halfway between the two along the course: at X 2 and 6 the camera goes to 4.
        var middle = player.HalfHeight with { X = (player.Position.X + target.Position.X) / 2f };
        ProductionManager.VeldaRaceCamera.OnZoomAndPosition(DuelZoom, middle, ZoomInSeconds, () =>
        {
            mBarrageUITrans.SetActive(true);
            target.OrderCloseCombat_1(null);
            // Only the player's order carries the callback, so the barrage and its timer start
            // once for the pair.
            player.OrderCloseCombat_1(() =>
            {
                // This loop and the effect below run until Decide ends them; the effect must be
                // removed under the same id.
                SoundDataKey.SE1016.PlayLoop();
                StartBarrage();
                player.LoopPlayCharacterEffect(Settings.CloseCombatEffectId_1, isFront: true);
            });
        });
    }

    void Decide(PlayerCharacter player, BattleCharacter target, bool win, ProductionManager director)
    {
        var camera = ProductionManager.VeldaRaceCamera;
        SoundDataKey.SE1016.StopFadeOut();
        (win ? SoundDataKey.SE1018 : SoundDataKey.SE1017).Play();
        if (win) camera.OnZoomAndPosition(Settings.MaxCameraSize, player.Position + new Vector3(3f, 0f, 0f), ZoomOutSeconds);
        player.RemoveCharacterEffect(Settings.CloseCombatEffectId_1);
        Part(player, target, win, () =>
        {
            // After a win the counter is still showing, since OnBarrageEnd hides it only after a
            // loss.
            mCountAnimator.SetActive(false);
            ProductionManager.CharacterManager.SetProductionPause(CharacterManager.PAUSE_TARGET.PATTERN_OTHERS, false);
            ProductionManager.CollectionSystem.StartRaceTimer();
            director.IsSpecialProduction = false;
            camera.ReturnToRunner(ZoomOutSeconds);
        });
    }

    void StartBarrage()
    {
        mBarrageEvent.SetActive(true);
        mCountAnimator.SetActive(true);
        SetCountSprite(Settings.BarrageWinCount);
        // Taps count from here on, once the counter shows its full number.
        StartTimer();
    }

    void StartTimer() => mTimer = new EventTimer(Settings.BarrageTime, () => OnBarrageEnd(win: false));

    void SetCountSprite(int count)
    {
        mCountSprite.SetSpriteName($"race_duel_barrage_count_{count}");
        // At 0 the winning animation takes the place of the counting one.
        mCountAnimator!.Play(count > 0 ? "Barrage_Count" : "Barrage_Won");
    }
}
