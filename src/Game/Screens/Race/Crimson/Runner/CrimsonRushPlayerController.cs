/*
 * Moves the slayer through a queue of places while attack clips follow one another. AddTarget
 * starts the chain, UpdateMove goes to the first entry and drops it on arrival, and PlayNextAttack
 * keeps the clips going on the figure's own events, whatever the distance. When the queue is empty
 * and ForcePlayAttackMotion is off, OnUpdate calls Stop. After the chain, MoveEndPoint uses the
 * same queue for the way home and SetResultState sets the last pose. Setup must run before all of
 * these.
 */
using Velda.Race;

namespace CrimsonRush;

/// <summary>The slayer of the rush, who dashes from one cut crimson to the next in a chain of blows.</summary>
/// <remarks>It is a double of the race's runner, who waits unseen, and so is found afterwards just as it was left.</remarks>
public sealed class CrimsonRushPlayerController : CachableSceneComponent
{
    const float AtHome = 0.1f;

    static readonly string[] s_attacks = ["attack01", "attack02", "attack03"];

    static readonly SoundDataKey[] s_voices =
        [SoundDataKey.CV1001_300050, SoundDataKey.CV1001_300060, SoundDataKey.CV1001_300070, SoundDataKey.CV1001_300080];

    [SceneField] CrimsonRushSettings mSettings = null!;
    [SceneField] CrimsonRushPlayerGhost mGhost = null!;
    [SceneField] EffectObject mSwing = null!;
    [SceneField] float mPlayerWalkSpeed = 4f, mAnimationTimeScale = 1.33f;

    readonly List<TargetInfo> mTargetInfoList = [];
    CharacterArmat mArmat = null!;
    CharaMst mCharaMst = null!;
    Vector2 mPlayerPosition;
    Action? mOnMoveEnd;
    int mAnimationIndex;
    bool mIsBeginAtkMotion;

    record struct TargetInfo(Vector2 Position, float Wait);

    /// <summary>Keeps the blows coming between two targets.</summary>
    public bool ForcePlayAttackMotion { get; set; }

    /// <summary>On the field.</summary>
    public Vector2 PlayerPos => Transform.LocalPosition.AsVector2();

    /// <param name="makeFigure">Gives a new figure of the slayer, dressed and armed.</param>
    public void Setup(CharaMst chara, Func<CharacterArmat> makeFigure)
    {
        (mCharaMst, mArmat, mPlayerPosition) = (chara, makeFigure(), PlayerPos);
        mArmat.Transform.SetParent(Transform, keepWorld: false);
        mArmat.SetLayerRecursively(RaceLayers.Fighters);
        mArmat.SetTimeScale(mAnimationTimeScale);
        mArmat.RegistEventTrigger("OnAttackEffect", _ => OnSwing());
        mArmat.RegistEventTrigger("OnNextAnimation", _ => PlayNextAttack());
        mGhost.Setup(mArmat, makeFigure);
        MoveTo(PlayerPos);
        Rest();
    }

    public void AddTarget(Vector2 position, float wait)
    {
        mTargetInfoList.Add(new(position, wait));
        // Later targets only join the queue. The first sets the index to -1, so that
        // PlayNextAttack begins with attack01.
        if (mIsBeginAtkMotion) return;
        (mIsBeginAtkMotion, mAnimationIndex) = (true, -1);
        PlayNextAttack();
        mGhost.Begin();
    }

    public void RemoveTargetPos(Vector2 position)
    {
        for (var i = 0; i < mTargetInfoList.Count; i++)
        {
            // An exact comparison: give the very position that AddTarget was given. Only the first
            // match goes.
            if (mTargetInfoList[i].Position != position) continue;
            mTargetInfoList.RemoveAt(i);
            return;
        }
    }

    public void SetWorldTimeScale(float scale) => mArmat.SetWorldTimeScale(scale);

    public void Stop()
    {
        mTargetInfoList.Clear();
        ForcePlayAttackMotion = mIsBeginAtkMotion = false;
        mGhost.End();
    }

    /// <summary>Runs back to where it began.</summary>
    public void MoveEndPoint(Action onArrived)
    {
        // Once set, mOnMoveEnd makes UpdateMove take the walking speed and AtHome as its reach.
        // The queue should be empty here, since reaching an earlier entry would call onArrived
        // too.
        mOnMoveEnd = onArrived;
        mTargetInfoList.Add(new(mPlayerPosition, 0f));
        mArmat.PlayBody("run01", isLoop: true);
    }

    public void SetResultState(ResultRank rank)
    {
        Transform.LocalScale = Vector3.One;
        // Setup gave the figure mAnimationTimeScale for the fight; the poses run at normal speed.
        mArmat.SetTimeScale(1f);
        if (rank == ResultRank.Poor) Wait();
        else mArmat.PlayBody("joy", isLoop: false, Wait);

        void Wait() => mArmat.PlayBody("wait", isLoop: true);
    }

    protected override void OnUpdate()
    {
        if (mTargetInfoList.Count > 0) UpdateMove(RaceTimeManager.Delta);
        else if (mIsBeginAtkMotion && !ForcePlayAttackMotion) Stop();
    }

    void UpdateMove(float seconds)
    {
        var (position, wait) = mTargetInfoList[0];
        var (speed, reach) = mOnMoveEnd == null ? (mSettings.mCharaMoveSpeed, mSettings.mHitDistance) : (mPlayerWalkSpeed, AtHome);
        // Only the first entry's wait runs down, so waits add up along the queue.
        if (wait > 0f)
        {
            mTargetInfoList[0] = new(position, wait - seconds);
            return;
        }

        // The sign turns the figure to its target. With equal X it would be 0 and flatten the
        // figure, so the old facing is kept.
        if (position.X != PlayerPos.X) Transform.LocalScale = new(MathF.Sign(position.X - PlayerPos.X), 1f, 1f);
        if (Vector2.Distance(position, PlayerPos) >= reach)
        {
            // Covers a share of the distance left, so it slows as it nears: speed 12 over a
            // sixtieth of a second is a fifth. With such shares it would not quite arrive, hence
            // the test against reach.
            MoveTo(Vector2.Lerp(PlayerPos, position, MathF.Min(1f, speed * seconds)));
            return;
        }

        mTargetInfoList.RemoveAt(0);
        mOnMoveEnd.Call();
    }

    void MoveTo(Vector2 place)
    {
        this.SetLocalPosition(place);
        mArmat.SetSortOrder(CrimsonBase.OrderAt(place.Y), BattleCharacter.FRONT_LAYER);
    }

    void Rest() => mArmat.PlayBody("fightingstance", isLoop: true);

    /// <summary>A chain that has ended lets its last blow run out.</summary>
    void PlayNextAttack()
    {
        if (!mIsBeginAtkMotion) return;
        mAnimationIndex = (mAnimationIndex + 1) % s_attacks.Length;
        // The next blow comes from the OnNextAnimation event or else from the clip's end, which
        // also leads to rest when the chain is over.
        mArmat.PlayBody(s_attacks[mAnimationIndex], isLoop: false, () =>
        {
            if (mIsBeginAtkMotion) PlayNextAttack();
            else Rest();
        });
    }

    void OnSwing()
    {
        mSwing.Play(Vector3.Zero, null);
        MwSoundManager.PlayCharaSound(mCharaMst.SoundPrefixName, RandomUtils.Random(s_voices).toString());
        // No weapon row, or no sound at this place in the chain, means no hit sound.
        if (WeaponCategoryMstTable.FindRow(mCharaMst.WeaponType)?.HitSoundNames.ElementAtOrDefault(mAnimationIndex) is { } cue)
            MwSoundManager.PlaySound(cue);
    }
}
