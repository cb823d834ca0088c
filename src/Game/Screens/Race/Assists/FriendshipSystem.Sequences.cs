/*
 * Plays an assist between two players as nested coroutines. OnStartFriendshipEvent starts Play,
 * which chooses a sequence by Mode, waits for it, then closes the event and calls back. The
 * sequences share their steps: cut-in, zoom, entrance, guard and exit, each finished before the
 * next begins. The players are released from their pause at the entrance, the enemy just before
 * the guard or the rush. The help mode taken at the entrance has to be released at the end with
 * the same isMain.
 */
using System.Collections;
using Velda.Judgment;

namespace Velda.Race;

// The three assists as they are played: two faces, a close-up, the helper's entrance, the deed and the exit.
partial class FriendshipSystem
{
    const float ZoomInTime = 0.3f, ZoomOutTime = 0.5f;

    /// <summary>A guard whose blow never comes, as when the enemy is stunned, gives up after this long.</summary>
    const float LongestGuard = 4f;

    [SceneField] SimpleAnimator mGuardTelop = null!;
    [SceneField] SimpleAnimator mChainTelop = null!;

    /// <summary>The helper's panel, and that of the other, which plays both.</summary>
    [SceneField] BornusCutInUI mHelpCutIn = null!;
    [SceneField] BornusCutInUI mSelfCutIn = null!;

    static VeldaRaceCamera Camera => ProductionManager.VeldaRaceCamera;

    /// <param name="self">The one who is helped.</param>
    public void OnStartFriendshipEvent(PlayerCharacter self, PlayerCharacter help, Action? onCompleted) =>
        StartRoutine(Play(self, help, onCompleted));

    IEnumerator Play(PlayerCharacter self, PlayerCharacter help, Action? onCompleted)
    {
        // A target that is missing, dead or no enemy skips the sequence, but the lines after it
        // still run, so the caller gets its callback either way.
        if (self.BattleTarget is EnemyCharacter { IsDead: false } enemy)
        {
            yield return Mode switch
            {
                FRIEND_SHIP_MODE.SELF_HELP => OnSelfHelpSeq(self, help, enemy),
                FRIEND_SHIP_MODE.SELF_CHAIN => OnSelfChainSeq(self, help, enemy),
                _ => OnRivalHelpSeq(self, help, enemy),
            };
        }
        Characters.CharacterUpdate();
        // Before the callback, so that whatever the caller starts next comes after the event has
        // been closed.
        End();
        onCompleted.Call();
    }

    IEnumerator OnSelfHelpSeq(PlayerCharacter self, PlayerCharacter help, EnemyCharacter enemy)
    {
        yield return OnCutInSeq(self.GetCharaID, help.GetCharaID);
        yield return OnCameraCenterZoom(self, enemy);
        yield return OnApperHelpChara(self, help, isMain: false);
        // No hit handler: the blow merely ends the wait here, whereas the rival's sequence also
        // works out damage for the helper.
        yield return GuardRutine(self, help, enemy, null);
        // In boss mode OnCameraCenterZoom did nothing, so there is no zoom to take back. The way
        // back isn't waited for and overlaps with the exit.
        if (!self.IsBossMode) Camera.ReturnToRunner(ZoomOutTime);
        yield return OnExitHelpChara(help, mFriendShipSettings.HelpEndOffset_X);
        help.ReleaseHelpMode(isMain: false);
    }

    IEnumerator OnSelfChainSeq(PlayerCharacter self, PlayerCharacter help, EnemyCharacter enemy)
    {
        yield return OnCutInSeq(self.GetCharaID, help.GetCharaID);
        Camera.Play();
        yield return OnCameraCenterZoom(self, enemy);
        yield return OnApperHelpChara(self, help, isMain: false);

        mChainTelop.Play(null);
        // The target has to be set before the helper is ordered to attack, and the enemy let out
        // of its pause before its rush is ordered, since the next step waits for both.
        help.ChangeBattleTarget(enemy);
        enemy.ProductionPauseSwitch(false);
        yield return RaceWait.For(new MultiTask { help.OrderHelpAttack, enemy.OrderChargeBreakRush }.Play);
        // Checked when both the attack and the rush are over, and before the enemy is sent back to
        // idle.
        enemy.CheckChargeBreakRushDead();
        // Else its fall would leave it stunned, as a broken charge does.
        enemy.SafeOrderIdle();
        Director.IsSpecialProduction = true;
        help.ResetBattleTarget();
        yield return OnExitHelpChara(help, mFriendShipSettings.HelpEndOffset_X);
        help.ReleaseHelpMode(isMain: false);
    }

    IEnumerator OnRivalHelpSeq(PlayerCharacter rival, PlayerCharacter help, EnemyCharacter enemy)
    {
        // Kept because the entrance moves the helper next to the rival. Unlike in the other two
        // sequences, the helper is put back here after the exit.
        var initPos = help.Position;
        // The ids are swapped compared with the other sequences: here the helper has the self
        // line, and the one who is helped has the answer.
        yield return OnCutInSeq(help.GetCharaID, rival.GetCharaID);
        yield return OnCameraCenterZoom(rival, enemy);
        yield return OnApperHelpChara(rival, help, isMain: true);
        yield return GuardRutine(rival, help, enemy, hit =>
        {
            // The guard rate has to be in force while the damage is worked out, and is reset right
            // after so that it doesn't reach later hits.
            help.BattleParam.ExecuteActionGuardRate();
            AttackUtility.HelpGuardDamage(help, hit);
            help.BattleParam.ResetActionGuardRate();
        });
        yield return OnExitHelpChara(help, mFriendShipSettings.RivalHelpEndOffset_X);

        help.Trans.LocalPosition = initPos;
        help.SafeOrderIdle();
        Camera.ReturnToRunner(ZoomOutTime);
        // Lasts as long as the camera takes to return, so the help mode ends when the view is back
        // on the runner.
        yield return Wait.Seconds(ZoomOutTime);
        help.ReleaseHelpMode(isMain: true);
    }

    /// <summary>Without a line for each of the two there is no cut-in.</summary>
    IEnumerator OnCutInSeq(uint selfCharaId, uint helpCharaId)
    {
        var (own, answer) =
            (GetRaceTextMst(selfCharaId, helpCharaId, isSelf: true), GetRaceTextMst(helpCharaId, selfCharaId, isSelf: false));
        // Leaves before any sound or texture, so there is nothing to release on this path.
        if (own == null || answer == null) yield break;
        SoundDataKey.SE1073.Play();
        // Both faces are loaded before the cut-in starts, because one animation shows the two.
        yield return RaceWait.For(ended => mSelfCutIn.SetTexture(selfCharaId, CharacterImage.VIEW_PATTERN.JUDGMENT, ended));
        yield return RaceWait.For(ended => mHelpCutIn.SetTexture(helpCharaId, CharacterImage.VIEW_PATTERN.JUDGMENT, ended));
        mSelfCutIn.SetText(own.Text);
        mHelpCutIn.SetText(answer.Text);
        // Counts the calls that the cut-in makes while it plays; OnCutInSound chooses by this
        // number.
        var sounds = 0;
        yield return RaceWait.For(ended => mSelfCutIn.PlayCutIn(() => OnCutInSound(++sounds, answer.VoiceName, own.VoiceName), ended));
        mSelfCutIn.ReleaseTexture();
        mHelpCutIn.ReleaseTexture();
    }

    /// <summary>
    /// Call 1 plays SE1073 and the voices, call 2 nothing, call 3 and later SE1168. The second
    /// voice is started from the callback of the first, so the two don't begin together. The caller
    /// passes the answer first, so the partner is heard before the self line.
    /// </summary>
    static void OnCutInSound(int number, string firstVoice, string secondVoice)
    {
        if (number >= 3) SoundDataKey.SE1168.Play();
        if (number != 1) return;
        SoundDataKey.SE1073.Play();
        MwSoundManager.PlayVoice(firstVoice, isOverride: false, () => MwSoundManager.PlayVoice(secondVoice, isOverride: true));
    }

    /// <summary>The line for this very partner, or else the one for anybody.</summary>
    RaceCutinTextSlayerMst? GetRaceTextMst(uint charaId, uint targetId, bool isSelf) => RaceCutinTextSlayerMstTable.Instance
        .Where(row => row.CharaId == charaId && row.CutinType == Mode.ToCutinType() && (row.OperationFlg != 0) == isSelf)
        .Where(row => row.TargetCharaId == targetId || row.TargetCharaId == 0).MaxBy(static row => row.TargetCharaId);

    static IEnumerator OnCameraCenterZoom(PlayerCharacter self, EnemyCharacter enemy)
    {
        if (self.IsBossMode) yield break;
        // Half the horizontal gap, raised by the half height of the player: for X positions 2 and
        // 8 the gap adds 3. Abs keeps the value from turning negative when the enemy has the
        // smaller X.
        var between = self.HalfHeight + Vector3.UnitX * MathF.Abs(self.Position.X - enemy.Position.X) / 2f;
        Camera.OnZoomAndPosition(RaceSettings.Current.ChargeBreakZoom, between, ZoomInTime);
        yield return Wait.Seconds(ZoomInTime);
    }

    IEnumerator OnApperHelpChara(PlayerCharacter self, PlayerCharacter help, bool isMain)
    {
        // Lifted first, because the gesture at the end is waited for and the helper has to be able
        // to move. The enemy isn't part of this and is released later.
        Characters.CharacterPause(CHARACTER_TYPE.PLAYER, false);
        help.ChangeHelpMode(self, isMain);
        help.Trans.LocalPosition = self.Position + new Vector3(mFriendShipSettings.HelpOffsetPos, 0f);
        // Brings the characters up to date after the jump, before the battle display is moved to
        // the helper.
        Characters.CharacterUpdate();
        help.UpdateBattleUIPosition();
        yield return RaceWait.For(ended => help.OrderGesture("change02", isLoop: false, ended));
    }

    /// <summary>
    /// The distance is counted along X from where the helper stands now; a negative one leads the
    /// other way.
    /// </summary>
    static IEnumerator OnExitHelpChara(PlayerCharacter help, float distance) =>
        RaceWait.For(ended => help.OrderStepMove(help.Position + Vector3.UnitX * distance, ended));

    /// <summary>The enemy strikes anew, and the helper stands in the way.</summary>
    IEnumerator GuardRutine(PlayerCharacter self, PlayerCharacter help, EnemyCharacter enemy, Action<AttackData>? onHit)
    {
        var isWaiting = true;
        mGuardTelop.Play(null);
        help.OrderHelpGuard(self);
        // Guard and callback are in place before the enemy is released. A blow that came earlier
        // would go unnoticed, and the loop would wait out its full time.
        self.SetHelperDamageCallback(hit =>
        {
            onHit.Call(hit);
            // Set after onHit, so the damage is settled by the time the loop sees the hit.
            isWaiting = false;
        });
        enemy.ProductionPauseSwitch(false);
        enemy.SafeOrderIdle();
        enemy.OrderAttack();
        // Ends on the blow, on the death of the enemy or after 4 seconds of race time, whichever
        // comes first. With a Delta of 0.5 that is eight frames.
        for (var left = LongestGuard; isWaiting && !enemy.IsDead && left > 0f; left -= RaceTimeManager.Delta) yield return null;

        // Removed on each way out of the loop, so that a later blow doesn't call into a guard that
        // is over.
        self.SetHelperDamageCallback(null);
        help.ReleaseHelpGuard(self);
        // A dead enemy needs no pause after its blow, so the sequence goes straight on.
        if (!enemy.IsDead) yield return Wait.Seconds(mFriendShipSettings.GuardWaitTime);
    }
}
