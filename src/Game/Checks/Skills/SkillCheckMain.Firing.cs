/*
 * Takes a skill from the pick to the end of its motion. OnSelectScrollSkillItem checks that the
 * user is free and preloads, then Fire starts a common skill with ReadySkill or a special one with
 * PlayCutInSkill. After that the events wired in ListenToSkills move the figures, and Rest brings
 * the user back to idling. m_isLoading and mIsSpecial block further picks in the meantime.
 * ListenToSkills needs the skill manager to exist.
 */
using Velda.Race;

namespace Velda.SkillManagerTest;

// Fires a skill, and lets the figures do what the skill's manager asks for.
public partial class SkillCheckMain
{
    const int MAX_HP = 100, MIN_HP = 1;

    [SceneField] SkillCheckCutInSkipBtn mChangeCutInSkipBtn = null!;
    [SceneField] ArmatCheckTimer mMotionTimer = null!;
    uint mActiveSkillId;
    bool mIsSpecial;

    /// <summary>A figure or a skill is on its way.</summary>
    bool m_isLoading;
    UNIQUE_ID m_user;

    /// <summary>
    /// Free means idling or without any motion. m_isLoading is shared with the replacing of
    /// figures, so a skill can't start while a figure is being swapped.
    /// </summary>
    bool CanPlay(UNIQUE_ID id) => !m_isLoading && !mIsSpecial && (mArmatDataMgr.IsWait(id) || mArmatDataMgr.IsNullAnim(id));

    void ListenToSkills()
    {
        mMotionTimer.SetActive(true);
        mActiveSkillMgr.mChangedMotion += (id, motion) => Move((UNIQUE_ID)id, motion);
        mActiveSkillMgr.mCompleted += (id, _) =>
        {
            // Takes back what Fire set up for a special skill: the flag, the raised sort order and
            // the frozen figures.
            mIsSpecial = false;
            mArmatDataMgr.RevertSortOrder();
            mArmatDataMgr.ResumeAll();
            Rest((UNIQUE_ID)id);
        };
        mActiveSkillMgr.mHit += (_, target, effect, isLast) => OnHit((UNIQUE_ID)target, effect.EffectType, isLast);
        mActiveSkillMgr.mOnSelfDamage += (id, _, hasMotion) =>
        {
            if (hasMotion) mArmatDataMgr.PlayDamageMotion((UNIQUE_ID)id);
        };
        mActiveSkillMgr.mChangedTimeScale += scale => mArmatDataMgr.SetTimeScale(m_user, scale);
    }

    /// <summary>
    /// A common skill is set off by its user's motion when that reaches this event; a special one
    /// has already been started by Fire. The event hangs on the figure, so a replaced figure must
    /// be registered again.
    /// </summary>
    void RegisterAnimationEvent(CharaArmatSetting setting) => mArmatDataMgr.RegisterEvent(setting.mUniqueId, "OnNextProduction", () =>
    {
        if (!mIsSpecial) mActiveSkillMgr.PlaySkill(CastOf(setting));
    });

    /// <summary>
    /// The lane is the slayer's, whoever fires. Sort order and position are read at the moment of
    /// the call.
    /// </summary>
    SkillCast CastOf(CharaArmatSetting user) => new(user.mCharaId, (int)user.mUniqueId, CharaData(UNIQUE_ID.Slayer).mLaneId,
        mActiveSkillId, "Front", mArmatDataMgr.GetSortOrder(user.mUniqueId), mArmatDataMgr.GetCharaPos(user.mUniqueId));

    void OnSelectScrollSkillItem(uint skillId, SKILL_TYPE type)
    {
        var user = CharaData(type);
        if (!CanPlay(user.mUniqueId)) return;
        (mActiveSkillId, m_user, m_isLoading) = (skillId, user.mUniqueId, true);
        var slayerId = CharaData(UNIQUE_ID.Slayer).mCharaId;
        // An enemy's skill borrows the slayer's card too. The table must hold a card for the
        // slayer, since First throws without one.
        var card = new CardDataWithMst(CardMstTable.Instance.First(row => row.CharaId.Contains(slayerId)));
        // Only the first skill of a card has a cut-in.
        card.Data.active_skill = mChangeCutInSkipBtn.IsSkip ? [] : [skillId];
        new SingleTask { ended => mActiveSkillMgr.PreLoad([card], ended), ended => mActiveSkillMgr.PreLoad([skillId], ended) }
            .Play(() => Fire(user, card));
    }

    void Fire(CharaArmatSetting user, CardDataWithMst card)
    {
        // The preload may end after this screen is gone.
        if (this == null) return;
        (m_isLoading, mIsSpecial) = (false, ActiveSkillMstTable.Require(mActiveSkillId).IsSpecialSkill);
        mMotionTimer.Begin();
        if (!mIsSpecial)
        {
            mActiveSkillMgr.ReadySkill(CastOf(user), 1f);
            return;
        }
        // The figures are raised before CastOf reads the sort order, so that the cut-in gets the
        // raised value. All but the user then stand still until they are hit or the skill is
        // completed.
        mArmatDataMgr.SetCutInSortOrder();
        mArmatDataMgr.Pause(m_user);
        var cast = CastOf(user);
        mActiveSkillMgr.PlayCutInSkill(
            DrawBattleParam(), card, cast.UniqueId, cast.LaneId, mActiveSkillId, cast.SortOrder, mArmatDataMgr.GetTransform(m_user));
    }

    /// <summary>Some skills branch by the health that is left.</summary>
    static BattleParameter DrawBattleParam()
    {
        var health = new BattleParameter(new BasicParameter { MaxHp = MAX_HP, LimitHp = MAX_HP });
        // Drawn anew for each special skill, so firing the same one again can take another branch.
        health.SetCurHp(RandomUtils.Range(MIN_HP, MAX_HP));
        return health;
    }

    /// <summary>A common skill ends with its motion, or at once without one; a special skill says when it is over.</summary>
    void Move(UNIQUE_ID id, string motion)
    {
        // PlayMotion returns without calling back when the name is blank, so the end has to be
        // reported here.
        if (string.IsNullOrWhiteSpace(motion)) OnEnded();
        else mArmatDataMgr.PlayMotion(id, motion, isLoop: false, OnEnded);

        void OnEnded()
        {
            // The flag is read when the motion ends, not when it starts.
            if (!mIsSpecial) Rest(id);
        }
    }

    void Rest(UNIQUE_ID id)
    {
        mArmatDataMgr.PlayIdleMotion(id);
        mMotionTimer.Stop();
    }

    void OnHit(UNIQUE_ID target, EFFECT_TYPE effect, bool isLast)
    {
        // Healing and buffs call for no reaction, so a frozen target stays frozen.
        if (effect is EFFECT_TYPE.HEAL or EFFECT_TYPE.BUFF) return;
        // The target may have been frozen for a special skill, and its reaction couldn't be seen
        // without this.
        mArmatDataMgr.Resume(target);
        // A debuff goes before isLast: even as the last hit it plays the third damage motion and
        // not the death.
        if (effect == EFFECT_TYPE.DEBUFF) mArmatDataMgr.PlayDamage3Motion(target);
        else if (isLast) mArmatDataMgr.PlayDeathMotion(target);
        else mArmatDataMgr.PlayDamageMotion(target);
    }
}
