/*
 * Runs the item page of the result. Init creates the boxes and has to come before ExistsReward and
 * Run, which both read them. Run queues the gold, the boxes, a member's wish and the overflow
 * notice, leaving out what does not apply. RunReward is a queue within that queue: it shows the
 * boxes, opens them in turn, waits for a tap and sends them to the bag.
 */
namespace Velda;

/// <summary>The second page of the result: the gold, and the treasure boxes, which open one by one and fly into the bag.</summary>
public class QuestResultSceneItem : QuestResultSubScene
{
    const int GoldSet = 0, RewardSet = 1;

    [SceneField] UINumberRoller m_Gold = null!;
    [SceneField] IconGrid m_RewardItemGrid = new();
    [SceneField] IconGrid m_DropItemGrid = new();
    [SceneField] SuctionBag m_Bag = null!;
    [SceneField] QuestResultEffectCharaRequest m_CharaRequest = new();

    /// <summary>In the order in which they open.</summary>
    List<QuestResultUIDropItem> m_boxes = [];

    public bool ExistsReward => Data.GetAddedGold() > 0 || m_boxes.Count > 0;

    public void Init()
    {
        m_Gold.Set(0);
        // Rewards come first, then drops and equipment recipes, which share the second grid. Init
        // must run only once, since each Fill adds new icons to its grid.
        m_boxes =
        [
            .. Fill(m_RewardItemGrid, Data.GetResultItemDataSetArray()),
            .. Fill(m_DropItemGrid, [.. Data.GetDropItemDataSetArray(), .. Data.GetEquipSetRecipeDataSetList()]),
        ];
        Tweens.WaitToShow(GoldSet);
        Tweens.WaitToShow(RewardSet);

        static List<QuestResultUIDropItem> Fill(IconGrid grid, QuestResultItemDataSet[] lines) =>
            grid.Fill<QuestResultUIDropItem>(lines, static (box, line) => box.Init(line));
    }

    public void Run(bool opensRewardOverflowDialog, Action onComplete)
    {
        var tasks = new SingleTask();
        // The gold set also appears with 0 gold if there are boxes.
        if (ExistsReward) tasks.Add(ended => RunNumber(GoldSet, m_Gold, Data.GetAddedGold(), ended));
        if (m_boxes.Count > 0) tasks.Add(RunReward);
        if (Data.CharaRequestData is { } wish) tasks.Add(ended => m_CharaRequest.Run(wish, ended));
        if (opensRewardOverflowDialog) tasks.Add(Dialog.SomeRewardOverflow);
        tasks.Play(onComplete);
    }

    void RunReward(Action onComplete)
    {
        var tasks = new SingleTask { ShowBoxes, EndPhase };
        foreach (var box in m_boxes) tasks.Add(ended => Open(box, ended));
        tasks.Add(EndPhase);
        if (Data.GetEquipSetRecipeDataSetList().Length > 0)
            tasks.Add(static ended => NavigationUI.PlayFirstNavi(FirstNaviKey.EquipSet, ended));
        tasks.Add(WaitForTap);
        tasks.Add(Collect);
        tasks.Add(m_Bag.Hide);
        tasks.Add(EndPhase);
        tasks.Play(onComplete);
    }

    void ShowBoxes(Action onShown)
    {
        // The grid and the bag appear together, so a skip has to finish both.
        OnSkip(() =>
        {
            Tweens.SkipShow(RewardSet);
            m_Bag.SkipShow();
        });
        new MultiTask { ended => Tweens.Show(RewardSet, forwards: true, ended), m_Bag.Show }.Play(onShown);
    }

    void Open(QuestResultUIDropItem box, Action onOpen)
    {
        // Asked when each box's turn comes, not when the queue is built, so hurrying halfway
        // through affects the boxes that are still closed.
        if (IsHurried)
        {
            box.OpenImmediately();
            onOpen();
            return;
        }
        // Registered before the opening starts, so that a skip already reaches this box.
        OnSkip(box.SkipOpen);
        box.Open(onOpen);
    }

    void Collect(Action onCollected)
    {
        OnSkip(m_Bag.SkipSuck);
        m_Bag.SuckReward(m_boxes, onCollected);
    }
}
