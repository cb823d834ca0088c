/*
 * Runs crimsons through their life from pooled objects. SetupNormalCrimsonArmat loads the figures
 * and fills the pools, Startup opens the rush, and SpawnCrimson takes a free object from its pool
 * into mActiveCrimsons. TapCrimson only reports what a stroke meets; damage is dealt by
 * GiveDamage, whose callback OnExplode moves the crimson to mDeadCrimsons. OnUpdate gives objects
 * back once they are Inactive, and after Stop it reports the end when both lists are empty.
 */
using Velda.Race;

namespace CrimsonRush;

/// <summary>Owns the crimsons of a rush: lets them in, finds those that a stroke or a blast meets, and takes them back.</summary>
/// <remarks>All places are those of the field, this component's node.</remarks>
public sealed class CrimsonManager : CachableSceneComponent
{
    public const int ACTIVE_CRIMSON_LIMIT = 10;
    /// <summary>
    /// Keys of mKinds. Normal figures take 0, 1, 2 and so on by their place in the array, so up to
    /// 100 of them stay clear of these two.
    /// </summary>
    const int BOMB_CRIMSON_ID = 100, GOLD_CRIMSON_ID = 200;

    /// <summary>Of each kind, this many are made while the screen is covered.</summary>
    const int Stock = 5;

    [SceneField] CrimsonRushSettings mSettings = null!;
    [SceneField] CharacterArmatManager mArmatMgr = null!;
    [SceneField] CrimsonRushUIHpMakerMgr mTargetMgr = null!;
    [SceneField] BasicCrimson mEmptyCrimsonObject = null!, mEmptyBombCrimson = null!, mEmptyGoldCrimson = null!;

    readonly List<BasicCrimson> mActiveCrimsons = [], mDeadCrimsons = [];
    readonly Dictionary<int, Kind> mKinds = [];
    int mNormalCrimsonNum, mMissCount;
    State mState;

    enum State { Idle, Running, End, Ended }

    sealed record Kind(BasicCrimson Template, ArmatMst Figure, List<BasicCrimson> Made);

    /// <summary>In every frame in which it runs and no crimson is about.</summary>
    public Action? OnEmpty { get; set; }

    /// <summary>A stroke has cut one; the runner's blow will do this damage.</summary>
    public Action<CrimsonBase, int>? OnRegistTargetCrimson { get; set; }

    /// <summary>A blast has killed one.</summary>
    public Action<CrimsonBase>? OnAddScoreAndCombo { get; set; }

    public Action<BasicCrimson>? OnBossAppear { get; set; }
    public Action<int, int>? OnBossHpChanged { get; set; }

    /// <summary>It was stopped and the last has gone. Tells how many left unharmed.</summary>
    public Action<int>? OnEnded { get; set; }

    public bool IsSpawning => mState == State.Running;
    public IReadOnlyList<BasicCrimson> ActiveCrimsons => mActiveCrimsons;
    public int ActiveCrimsonNum => mActiveCrimsons.Count;
    public bool IsExistEnterCrimson => mActiveCrimsons.Exists(static crimson => crimson.Move.IsAppearSync);
    public bool IsExistEnteredCrimson => mActiveCrimsons.Exists(static crimson => !crimson.Move.IsAppearSync);

    public void SetupNormalCrimsonArmat(ArmatMst[] figures, Action onCompleted)
    {
        mNormalCrimsonNum = figures.Length;
        figures.ForEach((figure, key) => mKinds[key] = new(mEmptyCrimsonObject, figure, []));
        mKinds[BOMB_CRIMSON_ID] = new(mEmptyBombCrimson, ArmatMstTable.Require(mEmptyBombCrimson.ArmatId), []);
        mKinds[GOLD_CRIMSON_ID] = new(mEmptyGoldCrimson, ArmatMstTable.Require(mEmptyGoldCrimson.ArmatId), []);
        // Make needs the loaded figure, so the stock is filled only when the loads have ended.
        // Call SpawnCrimson after onCompleted.
        MultiTask.Play(mKinds.Values.SelectTask(kind => ended => mArmatMgr.LoadArmat(kind.Figure, ended)), () =>
        {
            foreach (var kind in mKinds.Values)
                while (kind.Made.Count < Stock) Make(kind);
            onCompleted();
        });
    }

    public void Startup() => (mState, mMissCount) = (State.Running, 0);

    /// <summary>Sends away all that are not cut.</summary>
    public void Exit() => mActiveCrimsons.ForEach(static crimson => crimson.Exit());

    public void Stop()
    {
        Exit();
        // Before Startup the state stays Idle, so OnEnded does not fire for a rush that never ran.
        if (IsSpawning) mState = State.End;
    }

    /// <param name="isNotExit">It stays until it is cut.</param>
    public void SpawnCrimson(CrimsonRushAppearSettings group, CrimsonRushAppearSetting slot, float delay, bool isNotExit)
    {
        var path = Array.Find(mSettings.mMoveParameter.mSegments, path => path.mID == slot.mID);
        if (ActiveCrimsonNum >= ACTIVE_CRIMSON_LIMIT || path == null) return;
        if (!mKinds.TryGetValue(LotteryCrimsonType(group, slot), out var kind)) return;
        // RemoveNotExistCrimson frees an object by turning its node off. If none is free, the pool
        // grows past Stock.
        var crimson = kind.Made.Find(static made => !made.GetActive()) ?? Make(kind);
        var bossScale = Array.Find(mSettings.mBossCrimsonScale, static row => row.mCharaSizeType == CHARA_SIZE_TYPE.SIZE_S)?.mScale ?? 1f;
        mActiveCrimsons.Add(crimson);
        crimson.SetLife(group.mHp);
        crimson.SetMoveParameter(group, slot, path, delay);
        crimson.StartUp(isPlayLoop: false);
        crimson.SetBoss(group.mIsBoss, bossScale);
        (crimson.Move.IsIdleMove, crimson.Move.IsNotExit) = (group.mIsBoss, isNotExit);
        if (group.mIsBoss) OnBossAppear?.Invoke(crimson);
    }

    /// <summary>A piece of a stroke.</summary>
    public void TapCrimson(Vector2 start, Vector2 end)
    {
        // The list itself is walked here, so a handler of OnRegistTargetCrimson must not add or
        // remove active crimsons, or the loop throws.
        foreach (var crimson in mActiveCrimsons)
        {
            if (!CanHit(crimson) || DistanceToSegment(crimson.Middle, start, end) > crimson.Radius) continue;
            // A boss loses by the length of the stroke piece: with a factor of 2 and a piece 3.5
            // long, 7. Another crimson gets its whole life as damage.
            OnRegistTargetCrimson?.Invoke(
                crimson, crimson.IsBoss ? (int)(mSettings.mCorrectBossDamage * Vector2.Distance(start, end)) : crimson.Life);
            mTargetMgr.AddCrimson(crimson);
            if (!crimson.IsBoss) crimson.StopAnim();
        }
    }

    public void GiveDamage(CrimsonBase crimson, int damage)
    {
        crimson.Hit(OnExplode, damage);
        SoundDataKey.SE1130.Play();
        if (crimson.IsBoss) OnBossHpChanged?.Invoke(Math.Max(0, crimson.Life), crimson.BossLifeMax);
    }

    public void SetWorldTimeScale(float scale)
    {
        foreach (var crimson in mActiveCrimsons.Concat(mDeadCrimsons)) crimson.SetTimeScale(scale);
    }

    protected override void OnUpdate()
    {
        // Checked before the removals below, so when the last crimson goes in this frame, OnEmpty
        // fires in the next.
        if (IsSpawning && ActiveCrimsonNum == 0) OnEmpty.Call();
        RemoveNotExistCrimson(mActiveCrimsons);
        RemoveNotExistCrimson(mDeadCrimsons);
        if (mState != State.End || ActiveCrimsonNum + mDeadCrimsons.Count > 0) return;
        mState = State.Ended;
        OnEnded?.Invoke(mMissCount);
    }

    static bool CanHit(CrimsonBase crimson) => crimson is { IsAlive: true, IsInvincible: false };

    static float DistanceToSegment(Vector2 point, Vector2 start, Vector2 end)
    {
        var way = end - start;
        // The share of the way at which the segment is nearest to the point, held within its ends.
        // From (0,0) to (10,0), the point (13,4) gives 1.3, held to 1, so the distance is 5. A
        // piece without length counts as its start, which avoids 0/0.
        var share = way == Vector2.Zero ? 0f : Math.Clamp(Vector2.Dot(point - start, way) / way.LengthSquared(), 0f, 1f);
        return Vector2.Distance(point, start + way * share);
    }

    int LotteryCrimsonType(CrimsonRushAppearSettings group, CrimsonRushAppearSetting slot)
    {
        // Percent chance of a special one. With 5 for gold and 20 for bombs, a bomb slot gives a
        // bomb on 25 of 100 rolls and never gold, while another slot gives gold on 5. A boss
        // always has a normal figure.
        var chance = group.mIsBoss ? 0 : mSettings.mProbSpawnGold + (slot.mIsBombCrimson ? mSettings.mProbSpawnBomb : 0);
        // With no normal figures this gives key 0, which mKinds then lacks, and SpawnCrimson drops
        // out.
        if (RandomUtils.Range(100) >= chance) return RandomUtils.Range(Math.Max(1, mNormalCrimsonNum));
        return slot.mIsBombCrimson ? BOMB_CRIMSON_ID : GOLD_CRIMSON_ID;
    }

    BasicCrimson Make(Kind kind)
    {
        var crimson = Instantiate(kind.Template, Transform);
        crimson.SetArmat(mArmatMgr.CreateCharacterArmat(kind.Figure, 0, BattleCharacter.FRONT_LAYER, isShadowBone: false));
        kind.Made.Add(crimson);
        return crimson;
    }

    void OnExplode(CrimsonBase crimson)
    {
        // It leaves the active list before HitOfBomb runs, so a bomb does not meet itself.
        mActiveCrimsons.Remove((BasicCrimson)crimson);
        mDeadCrimsons.Add((BasicCrimson)crimson);
        mTargetMgr.RemoveCrimson(crimson);
        if (crimson.Type == CrimsonType.Gold) SoundDataKey.SE1053.Play();
        if (crimson.Type == CrimsonType.Bomb) HitOfBomb(crimson);
    }

    /// <summary>A bomb that is caught in it goes off in turn.</summary>
    void HitOfBomb(CrimsonBase bomb)
    {
        SoundDataKey.SE1201.Play();
        // GiveDamage can lead back into OnExplode, which changes mActiveCrimsons, so a copy is
        // walked. CanHit is asked anew for each, as a further bomb may have killed it meanwhile.
        foreach (var crimson in mActiveCrimsons.ToArray())
        {
            if (!CanHit(crimson) || Vector2.Distance(crimson.Middle, bomb.Middle) > bomb.BombRange + crimson.Radius) continue;
            GiveDamage(crimson, crimson.Life);
            OnAddScoreAndCombo?.Invoke(crimson);
        }
    }

    void RemoveNotExistCrimson(List<BasicCrimson> crimsons)
    {
        // Backwards, so that RemoveAt does not shift entries still to be visited.
        for (var i = crimsons.Count - 1; i >= 0; i--)
        {
            if (crimsons[i] is not { LifeState: CrimsonBase.State.Inactive } gone) continue;
            crimsons.RemoveAt(i);
            gone.SetActive(false);
            mTargetMgr.RemoveCrimson(gone);
            if (!gone.IsDestroyed) mMissCount++;
        }
    }
}
