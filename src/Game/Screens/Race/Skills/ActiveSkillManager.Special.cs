/*
 * Runs a special skill as a chain of steps, each of which starts the next by calling its onEnded.
 * PlayCutInSkill builds a SpecialSkill, whose targets and number of blows are settled at that
 * moment. Play then asks for the stage object: with an animator the steps run and the clips call
 * back through ISkillStage to strike, move the user and lead the camera; without one,
 * StrikeUnstaged deals the blows at once. Both ways end in Complete, which tells the manager's
 * listeners.
 */
namespace Velda.Race;

public sealed partial class ActiveSkillManager
{
    /// <summary>How far the camera stands back from a single target of each size.</summary>
    [SceneField] float[] mOrthoGraphicsSizeList = [1f, 1f, 1.1f, 1.3f];

    /// <summary>
    /// Stages a special skill; the first skill of a card opens with its cut-in. Whoever calls has stopped the other fighters.
    /// </summary>
    public void PlayCutInSkill(
        BattleParameter battleParam, CardDataWithMst cardData, int uniqueId, uint laneId, uint activeSkillId, int sortOrder,
        Transform trans)
    {
        var cast = new SkillCast(
            cardData.GetEquipCharaId(), uniqueId, laneId, activeSkillId, mSortingLayerName, sortOrder, trans.Position.AsVector2());
        var hasCutIn = cardData.ActiveSkillIdsSV.FirstOrDefault() == activeSkillId;
        // A null card means no cut-in. With skills 101 and 102 on a card, 101 opens with it and
        // 102 does not.
        new SpecialSkill(this, cast, cast.Skill.GetFirstSkillEffectData(battleParam)!, trans).Play(hasCutIn ? cardData : null);
    }

    /// <summary>One special skill, from the first look at its user to the camera's return.</summary>
    sealed class SpecialSkill(ActiveSkillManager manager, SkillCast cast, SkillEffectData effect, Transform user) : ISkillStage
    {
        readonly ActiveSkillMst m_skill = cast.Skill;
        readonly ActiveSkillCameraManager m_camera = manager.mCameraManager;

        /// <summary>The camera looks at the first: one on the user's own lane, and the nearest.</summary>
        readonly SkillTargetData[] m_targets = [.. manager.Search(cast, effect, manager.IsBossMode)
            .OrderBy(target => (target.LaneId != cast.LaneId, MathF.Abs(target.Position.X - cast.StartPos.X)))];
        /// <summary>
        /// Drawn once, because the sound, the rounds of the strike and the unstaged blows must
        /// agree on it. An empty list means one blow.
        /// </summary>
        readonly uint m_attackCount = cast.Skill.AttackCount is [] ? 1 : RandomUtils.Random(cast.Skill.AttackCount);
        ActiveSkillObject m_body = null!;
        ActiveSkillAnimator m_acts = null!;
        bool m_isStriking;

        CHARA_SIZE_TYPE TargetSize => effect.IsOneTargetType && m_targets is [var only] ? only.CharaSizeType : CHARA_SIZE_TYPE.NONE;
        /// <summary>
        /// The size serves as the index, so the list must follow the numeric order of
        /// CHARA_SIZE_TYPE and have an entry for each value used. Several targets, or none, count
        /// as NONE.
        /// </summary>
        float CameraScale => manager.mOrthoGraphicsSizeList[(int)TargetSize];

        public void Play(CardDataWithMst? cutInCard)
        {
            manager.mObjectManager.Pause();
            manager.mEffectManager.Pause();
            manager.mEffectManager.SetSortOrder(cast.SortOrder);
            manager.mCutInActiveSkillId = cast.ActiveSkillId;
            // Has to come before any camera move: later zooms are multiples of the size stored
            // here, and PlayEnd returns to the stored place.
            m_camera.SetStartPosition();
            manager.mHitTarget?.Invoke([.. m_targets.Select(static target => target.UniqueId)]);
            manager.mObjectManager.GetActiveSkillObject(m_skill, m_skill.SubEffectId, cast.UniqueId, cast.LaneId, body =>
            {
                if (body != null && body.Animator != null) Stage(body, body.Animator, cutInCard);
                else StrikeUnstaged();
            });
        }

        public void OnHit(bool isLast)
        {
            // One call from a clip strikes every target.
            foreach (var target in m_targets) manager.OnHit(cast, target, effect, isLast, isPlayHitEffect: true);
        }

        public void OnSelfDamage(bool enabledDamageMotion)
        {
            if (effect.HpCost > 0) manager.mOnSelfDamage?.Invoke(cast.UniqueId, effect, enabledDamageMotion);
        }

        public void OnTargetEffect()
        {
            foreach (var target in m_targets.Where(static target => target.Exists))
                manager.mEffectManager.PlayTargetEffect(target, m_skill);
        }

        /// <summary>
        /// TurnBack undoes this.
        /// </summary>
        public void OnMoveChara() => user.Position = m_body.Transform.Position;

        public void OnChangeTimeScale(float timeScale)
        {
            manager.mTimeScale = timeScale;
            manager.SetTimeScale();
            manager.mChangedTimeScale?.Invoke(timeScale);
        }

        public void OnUpdateCamera(Vector2 offset, float scale)
        {
            // Only the striking act is scaled to the target's size. With an entry of 1.3, an
            // offset of (1, 0) becomes (1.3, 0) and a zoom of 0.5 becomes 0.65.
            var distance = m_isStriking ? CameraScale : 1f;
            m_camera.SetMove(offset * distance, scale * distance);
            manager.mCutIn?.SetFadeLocalPosition(m_camera.CameraPos);
        }

        void Stage(ActiveSkillObject body, ActiveSkillAnimator acts, CardDataWithMst? cutInCard)
        {
            (m_body, m_acts, acts.Stage) = (body, acts, this);
            body.SetLocalPosition(cast.StartPos);
            body.SetSortOrder(cast.SortingLayerName, cast.SortOrder);
            // The order matters: the stage must be back at the user before the end act, and it is
            // put away only after the camera has returned. A step that never calls its onEnded
            // would halt the chain before Complete.
            new SingleTask
            {
                ended => Open(cutInCard, ended),
                Ready,
                TurnToTargets,
                Strike,
                TurnBack,
                ended => m_acts.PlayEndState(() => Move(m_skill.EndMotionName), ended),
                StrikeFurther,
                m_camera.PlayEnd,
                body.Deactivate,
            }.Play(Complete);
        }

        /// <summary>A skill without a stage must not leave the race frozen.</summary>
        void StrikeUnstaged()
        {
            // There is no stage to show a motion, so the cost is taken without one. With three
            // blows, left runs 3, 2, 1 and only the third is the last.
            OnSelfDamage(enabledDamageMotion: false);
            for (var left = m_attackCount; left > 0; left--) OnHit(isLast: left == 1);
            StrikeFurther();
            Complete();
        }

        void Open(CardDataWithMst? cutInCard, Action onEnded)
        {
            // The focus and the cut-in run side by side, and the next step waits for both.
            var steps = new MultiTask { ended => m_camera.PlayFocus(cast.StartPos, ended) };
            manager.mCutIn?.ShowFade(m_camera.CameraPos);
            if (cutInCard != null && manager.mCutIn is { } cutIn)
            {
                SoundDataKey.SE1073.Play();
                steps.Add(ended => cutIn.Play(cutInCard, cast.ActiveSkillId, ended));
            }
            steps.Play(onEnded);
        }

        void Ready(Action onEnded)
        {
            // A skill has a sound for each of its branches, or for each number of blows.
            var variant = m_skill.IsDivergeSkill ? effect.Index : Array.LastIndexOf(m_skill.AttackCount, m_attackCount);
            // With AttackCount [2, 3, 5] and three blows the variant is 1, the second cue. An
            // empty AttackCount gives -1, for which ElementAtOrDefault returns null, and the first
            // cue is used.
            PlayActiveSkillSe(m_skill.SeCueName.ElementAtOrDefault(variant) ?? m_skill.SeCueName.FirstOrDefault());
            PlayCharaSound(cast.CharaId, isForce: true, m_skill.CueNames);
            SoundDataKey.SE1072.Play();
            manager.mEffectManager.PlayAttributeEffect(m_skill, effect.AttributeType, cast);
            m_body.SetActive(true);
            m_acts.PlayReadyState(() => Move(m_skill.ReadyMotionName), onEnded);
        }

        void TurnToTargets(Action onEnded)
        {
            // Without focus or targets, the camera and the stage stay at the user.
            if (!effect.IsFocus || m_targets is not [var first, ..])
            {
                onEnded();
                return;
            }
            // A large target at (4, 1) is aimed at (4, 1.6), a small one at (4, 0.7).
            var aim = first.Position + new Vector2(0f, first.Height);
            // A stage without the marker node gets no offset and the zoom of the focus.
            var view = m_acts.SuccessCameraOffset ?? new Vector3(0f, 0f, m_camera.DefaultOrthoGraphicScale);
            m_body.SetLocalPosition(aim);
            // For a whole group the camera takes its size from how far the targets are spread, so
            // the marker's zoom is not used.
            if (effect.IsAllTargetType) m_camera.PlayMove(m_targets, view.AsVector2(), onEnded);
            else m_camera.PlayMove(aim, view.AsVector2() * CameraScale, view.Z * CameraScale, onEnded);
        }

        void Strike(Action onEnded)
        {
            // Set before the act begins, so that its camera updates are scaled from the start; a
            // failed act keeps a scale of 1.
            m_isStriking = m_targets.Length > 0;
            if (!m_isStriking) m_acts.PlayFailedState(() => Move(m_skill.FailedMotionName), onEnded);
            else m_acts.PlaySuccessState(
                effect.Index, (int)m_attackCount, TargetSize, () => Move(m_skill.GetSuccessMotionName(effect.Index)), onEnded);
        }

        void TurnBack(Action onEnded)
        {
            m_isStriking = false;
            // Z is kept, since StartPos has only x and y.
            user.Position = new Vector3(cast.StartPos, user.Position.Z);
            // For one target the camera travels back first and the stage follows on arrival.
            // Otherwise the stage returns at once and the camera waits for the end act or PlayEnd.
            if (!effect.IsOneTargetType)
            {
                BringStageBack();
                return;
            }
            var view = m_acts.EndCameraOffset ?? new Vector3(0f, 0f, m_camera.DefaultOrthoGraphicScale);
            m_camera.PlayMove(cast.StartPos, view.AsVector2(), view.Z, BringStageBack);

            void BringStageBack()
            {
                m_body.SetLocalPosition(cast.StartPos);
                onEnded();
            }
        }

        void StrikeFurther()
        {
            // The skill's remaining effects land here, after the staged blows and without hit
            // effects; a skill that has none passes an empty list.
            manager.OnForceHit(cast, m_skill.GetOtherSkillEffectDatas() ?? [], manager.IsBossMode, isPlayHitEffect: false);
            manager.mCutIn?.HideFade();
        }

        void Complete()
        {
            // Cleared before the callback: a listener that starts another special skill sets the
            // id anew, and clearing it afterwards would wipe that.
            manager.mCutInActiveSkillId = 0;
            manager.SetTimeScale();
            manager.mCompleted?.Invoke(cast.UniqueId, cast.ActiveSkillId);
        }

        void Move(string motion) => manager.mChangedMotion?.Invoke(cast.UniqueId, motion);
    }
}
