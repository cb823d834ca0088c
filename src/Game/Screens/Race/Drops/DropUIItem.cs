/*
 * Takes coins, chests and race items through one shared routine, from the spot where they fell to
 * their counter. Subclasses supply the waiting place and what is credited; their Setup has to run
 * before the drop is counted. Credit comes on arrival or early through OnSkipObtain, and a flag
 * keeps it to once per drop.
 */
using System.Collections;

namespace Velda.Race;

/// <summary>
/// Base of the drops that gather by themselves: they bounce where they fell, hop to the runner, and fly on to their counter.
/// </summary>
public abstract class DropUIItem : DropBaseItem
{
    const float PRE_GET_WAIT_TIME = 0.6f;
    const float GetTime = 0.3f;

    [SceneField] DropItemMove mMover = null!;

    bool mIsCounted;

    /// <summary>Where it waits, from the runner's middle.</summary>
    protected abstract Vector3 PrePosition { get; }

    /// <param name="spot">On the course.</param>
    /// <param name="goal">In the interface.</param>
    public void OnDrop(Vector3 spot, Vector3 goal)
    {
        // A reused drop still has the flag set from its last life and would otherwise credit
        // nothing.
        mIsCounted = false;
        Play(Gather(spot with { Z = 0f }, goal));
    }

    public override void OnSkipObtain()
    {
        // The caller goes through the whole pool, and drops lying unused in it must not count.
        if (!Node.ActiveSelf) return;
        Count();
        AllReset();
    }

    protected abstract void MyOnObtain();

    IEnumerator Gather(Vector3 spot, Vector3 goal)
    {
        // Converts the spot anew each frame, so the drop stays on its place on the course if the
        // camera moves. The first check comes a frame after the animation was started.
        do
        {
            Transform.LocalPosition = Drops.ConvertUIScreen(spot);
            yield return null;
        }
        while (IsDropping);

        var beside = Drops.GetPlayerPosition() + PrePosition;
        // With the control point on the goal the path is straight and slows down: at half the
        // time, three quarters are done.
        yield return RaceWait.For(ended => mMover.StartPointMove(Transform.LocalPosition, beside, beside, ended));
        yield return RaceWait.Seconds(PRE_GET_WAIT_TIME);
        // The control point has the start's X and the goal's Y, so it rises or sinks first and
        // then turns sideways. From (0, 0) to (4, 6) it passes (1, 4.5) at halftime.
        yield return RaceWait.For(ended => mMover.StartPointMove(beside, goal, beside with { Y = goal.Y }, ended));
        // Counted before the closing animation, so a skip during that only puts the drop away.
        Count();
        PlayState("Get");
        yield return Wait.Seconds(GetTime);
    }

    void Count()
    {
        if (!mIsCounted) MyOnObtain();
        mIsCounted = true;
    }
}

public class DropCoin : DropUIItem
{
    int mCoinNum;

    protected override Vector3 PrePosition => RaceSettings.Current.DropCointPrePosition;

    public void Setup(int coinNum) => mCoinNum = coinNum;

    protected override void MyOnObtain() => ProductionManager.CollectionSystem.AddCoinNum(mCoinNum);
}

public class DropTreasureBox : DropUIItem
{
    [SceneField] SpriteWidget mIcon = null!;

    protected override Vector3 PrePosition => RaceSettings.Current.DropTreasurePrePosition;

    public void Setup(RARITY rarity) => mIcon.SetSpriteName(rarity.ToTreasureBoxSpriteName());

    protected override void MyOnObtain() => ProductionManager.CollectionSystem.AddTreasureBox();
}

public class DropRaceItem : DropUIItem
{
    [SceneField] SpriteWidget mIcon = null!;

    uint mRaceItemId;

    protected override Vector3 PrePosition => RaceSettings.Current.DropRaceItemPrePosition;

    public void Setup(ItemMst item)
    {
        mRaceItemId = item.ItemId;
        mIcon.SetAtlasSprite(item.IconAtlasName, item.IconSpriteName, snap: false, null);
    }

    protected override void MyOnObtain() => Drops.GetNewRaceItem(mRaceItemId);
}
