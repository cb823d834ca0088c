/*
 * Shows the workshop's button column and reports which entry the player picks. WorkshopTopMenu
 * hooks up each WorkshopTopMenuItem on waking; a click passes that item's process ID and equipment
 * type to SendSelectProcInfo, whose owner decides what opens. Show and Hide slide the items
 * together and call back once the slides have ended.
 */
namespace Workshop;

/// <summary>The column of buttons beside the clerk.</summary>
public class WorkshopTopMenu : SceneComponent
{
    public enum Item
    {
        Change,
        MakeWeapon,
        MakeArmor,
        Enhance,
        Sell,
        Dictionary,
    }

    /// <summary>By <see cref="Item"/>.</summary>
    [SceneField] WorkshopTopMenuItem[] m_Items = [];

    public Action<Proc.ID, EQUIP_TYPE>? SendSelectProcInfo { get; set; }

    /// <summary>
    /// The enum value is the index, so the scene array must keep the order of Item: MakeWeapon
    /// reads m_Items[1].
    /// </summary>
    public UIButtonEvent GetButtonForTutorial(Item item) => m_Items[(int)item].Button;

    public void Show(Action onComplete)
    {
        Node.SetActive(true);
        Slide(comes: true, onComplete);
    }

    public void Hide(Action onComplete) => Slide(comes: false, () =>
    {
        // The node goes dark only after the slide; earlier, the buttons would vanish at once.
        Node.SetActive(false);
        onComplete();
    });

    protected override void OnWake()
    {
        // The delegate is looked up at click time, so the owner may set it after waking.
        foreach (var item in m_Items) item.Button.OnClick(() => SendSelectProcInfo?.Invoke(item.ProcId, item.EquipType));
    }

    void Slide(bool comes, Action onComplete) => MultiTask.Play(m_Items.SelectTask(item => ended => item.Slide(comes, ended)), onComplete);
}

/// <summary>A button that slides in from the right, and fades meanwhile.</summary>
public class WorkshopTopMenuItem : SceneComponent
{
    [SceneField] public Proc.ID ProcId { get; private set; }
    [SceneField] public EQUIP_TYPE EquipType { get; private set; }

    public UIButtonEvent Button => GetComponent<UIButtonEvent>()!;

    public void Slide(bool comes, Action onComplete)
    {
        var way = GetComponent<PositionTween>()!;
        // Only the position tween reports the end; the fade runs beside it unobserved.
        way.Finished.Set(onComplete);
        foreach (var tween in (WidgetTween[])[way, GetComponent<AlphaTween>()!]) tween.Restart(comes);
    }
}
