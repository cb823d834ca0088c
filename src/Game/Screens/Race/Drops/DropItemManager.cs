namespace Velda.Race;

/// <summary>Makes what falls out of enemies and boxes, and knows where on the screen each kind belongs.</summary>
public class DropItemManager : RaceSystem<DropItemManager>
{
    /// <summary>A stone bursts into one flight for each skill button.</summary>
    public const int SkillSlots = 3;

    static readonly Rect FlightBends = Rect.FromCorners(new(-200f, -200f), new(200f, -30f));

    [SceneField] Camera mInGameCamera = null!;
    [SceneField] ScreenRoot mInGameUIRoot = null!;

    /// <summary>Stones lie on the course; all else flies over the interface.</summary>
    [SceneField] Transform mCourseTrans = null!;
    [SceneField] Transform mInterfaceTrans = null!;

    [SceneField] SceneNode[] mBaseSkillBallArray = [];
    [SceneField] SceneNode[] mBaseSkillBallEffectArray = [];
    [SceneField] SceneNode[] mBaseCoinArray = [];
    [SceneField] SceneNode[] mBaseTreasureBoxArray = [];
    [SceneField] SceneNode[] mBaseRaceItemArray = [];

    [SceneField] Transform[] mSkillBallTargetArray = [];
    [SceneField] Transform? mCoinTarget;
    [SceneField] Transform? mTreasureBoxTarget;
    [SceneField] Transform? mRaceItemTarget;

    /// <summary>How far ahead stones are thrown where the camera stands still: backwards, for they would leave the picture.</summary>
    [SceneField] float mStillThrowScale = -0.3f;

    PoolSystem<DropSkillBall> mSkillBallPool = null!;
    PoolSystem<SkillBallMove> mSkillBallEffectPool = null!;
    PoolSystem<DropCoin> mCoinPool = null!;
    PoolSystem<DropTreasureBox> mTreasureBoxPool = null!;
    PoolSystem<DropRaceItem> mRaceItemPool = null!;
    Action<float, int, DropSkillBall.COLOR_TYPE>? mSkillRecoveryFunc;

    /// <summary>How far stones are thrown ahead.</summary>
    public float ThrowScale => ProductionManager.Exists && !Player.IsBossBattle ? 1f : mStillThrowScale;

    static PlayerController Player => ProductionManager.CharacterManager.PlayerCtrl;

    /// <param name="func">Gets the seconds, the slot and the colour of each flight that arrives.</param>
    public void RegistRecoveryFunc(Action<float, int, DropSkillBall.COLOR_TYPE>? func) => mSkillRecoveryFunc = func;

    /// <summary>From the course to the interface.</summary>
    public Vector3 ConvertUIScreen(Vector3 position) => MovementUtility.GetWgtScreenPos(position, mInGameCamera, mInGameUIRoot);

    /// <summary>From the course to the small units in which stones are drawn.</summary>
    public Vector3 ConvertInGameScreen(Vector3 position) => mCourseTrans.ToLocal(position);

    public Vector3 GetPlayerPosition() => ProductionManager.Exists ? ConvertUIScreen(Player.CurPlayer!.HalfHeight) : Vector3.Zero;

    public void CreateCoin(Vector3 basePosition, int addCount)
    {
        if (addCount < 1) return;
        SoundDataKey.SE1053.Play();
        var coin = Take(mCoinPool);
        coin.Setup(addCount);
        coin.OnDrop(basePosition, PlaceOf(mCoinTarget!));
    }

    public void CreateTreasureBox(Vector3 basePosition, RARITY rarity)
    {
        SoundDataKey.SE1053.Play();
        var box = Take(mTreasureBoxPool);
        box.Setup(rarity);
        box.OnDrop(basePosition, PlaceOf(mTreasureBoxTarget!));
    }

    public void CreateRaceItem(int itemBoxIndex, Vector3 basePosition)
    {
        if (ItemMstTable.FindRow(GetItemBoxContent(itemBoxIndex)) is not { } row) return;
        Player.CurPlayer!.PlayVoice(SoundDataKey.CV1001_300150, false);
        var item = Take(mRaceItemPool);
        item.Setup(row);
        item.OnDrop(basePosition, PlaceOf(mRaceItemTarget!));
    }

    public static uint GetItemBoxContent(int index) =>
        RaceConfigDataManager.Instance.ItemBoxArray.ElementAtOrDefault(index) is { } box ? RaceConfigDataManager.GetBoxItemId(box) : 0;

    public void GetNewRaceItem(uint itemId)
    {
        if (ProductionManager.Exists) Player.Items.GetRaceItem(itemId);
    }

    /// <summary>A stone of any colour and size, which its caller drops.</summary>
    public DropSkillBall CreateSkillBall()
    {
        var stone = Take(mSkillBallPool, RandomUtils.Range(mBaseSkillBallArray.Length));
        stone.SetSkillBall(RandomUtils.Random(DropSkillBall.Colors));
        return stone;
    }

    public void CreateSkillBallEffect(int type, Vector3 startPos, float time, int slot, DropSkillBall.COLOR_TYPE color)
    {
        if (slot == 0) SoundDataKey.SE1060.Play();
        var bend = new Vector3(
            RandomUtils.Range(FlightBends.Min.X, FlightBends.Max.X), RandomUtils.Range(FlightBends.Min.Y, FlightBends.Max.Y), 0f);
        var flight = Take(mSkillBallEffectPool, type);
        flight.ChangeSprite(color);
        flight.StartPointMove(startPos, PlaceOf(mSkillBallTargetArray[slot]), bend, () =>
        {
            flight.SetActive(false);
            mSkillRecoveryFunc.Call(time, slot, color);
        });
    }

    /// <summary>Counts the coins and chests that are still in the air.</summary>
    public void SkipDropMove()
    {
        foreach (var drop in mCoinPool.GetAllPoolList().Concat<DropBaseItem>(mTreasureBoxPool.GetAllPoolList())) drop.OnSkipObtain();
    }

    protected override void OnCreated()
    {
        mSkillBallPool = MakePool<DropSkillBall>(mCourseTrans, mBaseSkillBallArray, ready: 5);
        mSkillBallEffectPool = MakePool<SkillBallMove>(mInterfaceTrans, mBaseSkillBallEffectArray, ready: 5 * SkillSlots);
        mCoinPool = MakePool<DropCoin>(mInterfaceTrans, mBaseCoinArray, ready: 2);
        mTreasureBoxPool = MakePool<DropTreasureBox>(mInterfaceTrans, mBaseTreasureBoxArray, ready: 2);
        mRaceItemPool = MakePool<DropRaceItem>(mInterfaceTrans, mBaseRaceItemArray, ready: 1);
    }

    /// <param name="ready">As many of each as one enemy tends to need are made before the race.</param>
    static PoolSystem<T> MakePool<T>(Transform parent, SceneNode[] templates, int ready) where T : SceneComponent
    {
        var pool = new PoolSystem<T>(parent);
        for (var key = 0; key < templates.Length; key++)
        {
            pool.RegistBaseObj(key, templates[key]);
            pool.Stock(key, ready);
        }
        return pool;
    }

    static T Take<T>(PoolSystem<T> pool, int key = 0) where T : SceneComponent
    {
        var taken = pool.GetPoolObject(key)!;
        taken.ResetLocalScale();
        return taken;
    }

    Vector3 PlaceOf(Transform target) => mInterfaceTrans.ToLocal(target.Position) with { Z = 0f };
}
