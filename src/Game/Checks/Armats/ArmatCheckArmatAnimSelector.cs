/*
 * Lists the motions or actions that suit the chosen kind of figure, and plays the tapped one with
 * its timer and effect. The root calls SetupChangeAttackEventKey for each new figure, then one of
 * the two Create methods, which fill the list through Show. A tap goes to Play, and the end of the
 * motion to OnEndAnim. Events from the figure itself lead to PlayNextAttack and PlayAttackEffect,
 * which are governed by the flags that Show and Play have set.
 */
using Velda.Race;
using Row = Velda.ArmatCheckScrollUI.Row;

namespace Velda;

/// <summary>The motions of the figure on show: by themselves, or as actions with their effects.</summary>
public class ArmatCheckArmatAnimSelector : ArmatCheckSelector
{
    const string FirstAttack = "attack01", AttackPrefix = "attack0";
    /// <summary>
    /// AttackEffectId of a character is read in groups of this size, one group for each body index.
    /// </summary>
    const int EffectsPerWeapon = 3;

    /// <summary>These belong to items, not to a motion.</summary>
    const uint FirstItemEffect = 23030001, LastItemEffect = 23030005;

    static readonly string[] s_notForBosses = ["walk", "chargeattack01", "down01", "down02", "down03"];

    [SceneField] Label mUIItemName = null!;
    [SceneField] ActionData[] mActionList = [];
    [SceneField] UIButtonEvent mLoopBtnEvent = null!;
    [SceneField] ArmatCheckTimer mAnimTimer = null!;
    [SceneField] ActiveSkillEffectManager mAcvSkillEffMgr = null!;

    ACTION_TYPE mSelectedActionType = ACTION_TYPE.Common;
    bool mIsLoop, mIsPlayEffect = true, mIsPlayContinuousAtk;
    EffectObject? mPlayingEffect;
    int mNormalAttackCount;

    public class ActionData
    {
        [SceneField("number")] public int mActionId = -1;
        [SceneField("name")] public string mActionName = "";

        /// <summary>The motion.</summary>
        [SceneField("key")] public string mActionKey = "";
        [SceneField("type")] public ACTION_TYPE mActionType = ACTION_TYPE.None;
        [SceneField("effect")] public EffectData mEffectData = new();
        [SceneField] public uint mActiveSkillId;
    }

    public class EffectData
    {
        /// <summary>
        /// With 0 there is no effect to play.
        /// </summary>
        [SceneField("key")] public uint mId;

        /// <summary>None and Common are for everybody.</summary>
        [SceneField] public ACTION_TYPE mType = ACTION_TYPE.None;

        /// <summary>It is ended with the motion.</summary>
        [SceneField] public bool mIsLoop;
        /// <summary>
        /// The effect waits for OnEndAnim, so in a looped motion, which returns early there, it
        /// does not start.
        /// </summary>
        [SceneField] public bool mIsPlayAfterMotion;
    }

    /// <summary>
    /// Selection.CharaId holds a slayer's id or an enemy's, so the enemy table is asked only while
    /// enemies are listed.
    /// </summary>
    EnemyMst? Enemy => mSelectedActionType == ACTION_TYPE.Enemy ? Selection.Enemy : null;

    bool IsBoss => Enemy is { Isboss: not 0 };

    public void SetActive(bool isActive)
    {
        Node.SetActive(isActive);
        mAnimTimer.SetActive(isActive);
    }

    public void CreateMotionScrollUI(ACTION_TYPE type, Action? onComp = null) =>
        Show(type, "モーション一覧", playsEffects: false, onComp, action =>
            !(IsBoss && s_notForBosses.Contains(action.mActionKey)) && action.mEffectData.mId is < FirstItemEffect or > LastItemEffect);

    /// <summary>
    /// An action without an effect is still listed if its key goes on after the prefix: "attack01"
    /// passes, "attack0" alone does not.
    /// </summary>
    public void CreateActionScrollUI(ACTION_TYPE type, Action? onComp = null) => Show(type, "アクション一覧", playsEffects: true, onComp, action =>
        Suits(action.mEffectData)
        && (action.mEffectData.mId != 0 || action.mActionKey.Length > AttackPrefix.Length && action.mActionKey.StartsWith(AttackPrefix)));

    /// <summary>Lets a new figure chain its blows and show their effects.</summary>
    public void SetupChangeAttackEventKey(CharacterArmat figure)
    {
        // The character is looked up once, here, so a figure left standing as a clone keeps its
        // own combo and effects. Selection.CharaId must therefore be set before this call. The two
        // flags are read anew whenever the conditions are evaluated.
        var chara = Selection.Chara;
        figure.RegistEventTrigger("OnNextAttack", next => PlayNextAttack(figure, chara, next.Int), () => mIsPlayContinuousAtk);
        figure.RegistEventTrigger("OnAttackEffect", blow => PlayAttackEffect(chara, blow.Int), () => mIsPlayEffect);
    }

    protected override void OnWake() => mLoopBtnEvent.OnClick(ToggleLoop);

    bool Suits(EffectData effect) => effect.mType is ACTION_TYPE.None or ACTION_TYPE.Common || effect.mType == mSelectedActionType;

    void Show(ACTION_TYPE type, string title, bool playsEffects, Action? onComp, Func<ActionData, bool> isListed)
    {
        (mSelectedActionType, mUIItemName.Text, mIsPlayEffect) = (type, title, playsEffects);
        var own = mActionList.Where(action => action.mActionType == type || action.mActionType == ACTION_TYPE.Common);
        // The filters read mSelectedActionType, which is why it is set first. An enemy's skills
        // are added after the filter, so they appear in both lists, whatever their effect.
        var actions = own.Where(isListed).Concat(SkillsOfEnemy());
        mScrollUI.Show(actions.Select(action => new Row(action.mActionId, action.mActionName, () => Play(action))), onComp);
        EndEffect();
    }

    IEnumerable<ActionData> SkillsOfEnemy()
    {
        foreach (var id in Enemy?.ActionAiList ?? [])
        {
            // An unknown action falls back to skill 0. If no skill is found, or it names no
            // motion, the action is logged and left out.
            var skill = ActiveSkillMstTable.FindRow(EnemyAiMstTable.FindRow(id)?.ExecutionSkillId ?? 0);
            if (skill is not { MotionNames: [var motion, ..] })
            {
                Log.Warning($"The enemy's action {id} has no skill with a motion");
                continue;
            }
            yield return new ActionData
            {
                mActionId = mActionList.Length + 1,
                mActionName = skill.ActiveSkillName,
                mActionKey = motion,
                mActionType = ACTION_TYPE.Enemy,
                mActiveSkillId = skill.ActiveSkillId,
                mEffectData = new() { mId = skill.SubEffectId, mType = ACTION_TYPE.Enemy },
            };
        }
    }

    void Play(ActionData action)
    {
        (mUIId.Text, mUIName.Text) = ($"{action.mActionId}", action.mActionName);
        var figure = Selection.CharacterArmat;
        if (figure == null) return;
        mAnimTimer.Begin();
        // A boss's effect is run by this manager and not kept in mPlayingEffect, so EndEffect
        // would not reach it.
        mAcvSkillEffMgr.Stop(0);
        if (mIsPlayEffect && !action.mEffectData.mIsPlayAfterMotion)
        {
            if (action.mActionType == ACTION_TYPE.Enemy && IsBoss) PlayBossEffect(action);
            else PlayEffect(action.mEffectData);
        }
        // The tapped blow counts as combo[0], so the next one is taken from combo[1].
        mNormalAttackCount = 1;
        mIsPlayContinuousAtk = mSelectedActionType == ACTION_TYPE.Player
            && action is { mActionKey: FirstAttack, mActionType: ACTION_TYPE.Common };
        // The end of the motion must be judged by the mode it was started in, so a copy is kept:
        // ToggleLoop may change the field meanwhile.
        var isLoop = mIsLoop;
        figure.PlayBody(action.mActionKey, isLoop, () => OnEndAnim(action.mEffectData, isLoop));
    }

    void OnEndAnim(EffectData effect, bool isLoop)
    {
        // A looped motion only restarts the frame count here; its effect is left running.
        if (isLoop)
        {
            mAnimTimer.Begin();
            return;
        }
        mAnimTimer.Stop();
        if (effect.mIsLoop) EndEffect();
        if (effect.mIsPlayAfterMotion && mIsPlayEffect) PlayEffect(effect);
    }

    void PlayNextAttack(CharacterArmat figure, CharaMst? chara, int named)
    {
        var combo = chara == null ? null : WeaponCategoryMstTable.FindRow(chara.WeaponType)?.AttackComboId;
        // Without a combo the comparison with null is false, and the blow named by the event is
        // played. With a combo of 3, the count goes 1, 2 and then stops at 3.
        if (mNormalAttackCount >= combo?.Length) return;
        var next = combo == null ? named : (long)combo[mNormalAttackCount++];
        figure.PlayBody($"attack{next:D2}", isLoop: false, () =>
        {
            mAnimTimer.Stop();
            mIsPlayContinuousAtk = false;
        });
    }

    void PlayAttackEffect(CharaMst? chara, int blow)
    {
        // Blows count from 1: body index 1 and blow 2 give 3 * 1 + 2 - 1 = 4, the fifth entry. An
        // enemy uses its first entry for all blows. An entry out of range gives 0, which ends in
        // the warning.
        var id = Enemy?.AttackEffectId.FirstOrDefault()
            ?? chara?.AttackEffectId.ElementAtOrDefault(
                EffectsPerWeapon * CharacterArmatManager.GetBodyIndex(chara, Selection.Equip) + blow - 1);
        if (id > 0) PlayEffect((uint)id);
        else Log.Warning($"There is no effect for the blow {blow}");
    }

    void PlayEffect(EffectData effect)
    {
        // The last effect ends even if the new one is for another kind of figure or has no id.
        EndEffect();
        if (Suits(effect) && effect.mId != 0) PlayEffect(effect.mId);
    }

    /// <summary>
    /// The effect may arrive later, so mPlayingEffect is set only when it has started.
    /// </summary>
    void PlayEffect(uint id) => ArmatCheckRoot.PlayEffect(id, Transform, effect => mPlayingEffect = effect);

    void PlayBossEffect(ActionData action)
    {
        mAcvSkillEffMgr.SetSortingLayerName(ArmatCheckRoot.SortingLayer);
        mAcvSkillEffMgr.PlayEffect(0, action.mActiveSkillId, action.mEffectData.mId, ArmatCheckRoot.EffectOrder, Vector2.Zero, 1f);
    }

    void EndEffect()
    {
        if (mPlayingEffect != null) mPlayingEffect.ForceEnd();
        mPlayingEffect = null;
    }

    void ToggleLoop()
    {
        // This holds from the next tap on; a motion already playing keeps its mode.
        mIsLoop = !mIsLoop;
        mLoopBtnEvent.UISprite.SetSpriteName(mIsLoop ? "startup_basic_btn_1_on" : "startup_basic_btn_1_off");
        mLoopBtnEvent.Node.GetComponentInChildren<Label>()!.Text = mIsLoop ? "ループする" : "ループしない";
    }
}
