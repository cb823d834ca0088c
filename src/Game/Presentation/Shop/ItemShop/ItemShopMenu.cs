namespace ItemShop;

/// <summary>The column of buttons that lead to the shops.</summary>
public class ItemShopMenu : SceneComponent
{
    [SceneField] ItemShopMenuItem[] m_ShopHandleList = [];

    public Action<Shop>? RequestOpenShop { get; set; }

    public void Show(Action? onComplete)
    {
        Node.SetActive(true);
        MultiTask.Play(m_ShopHandleList.SelectTask(static item => item.Show), onComplete);
    }

    public void Hide(Action? onComplete) => MultiTask.Play(m_ShopHandleList.SelectTask(static item => item.Hide), () =>
    {
        Node.SetActive(false);
        onComplete.Call();
    });

    protected override void OnWake()
    {
        foreach (var item in m_ShopHandleList) item.NotifyClick = shop => RequestOpenShop.Call(shop);
    }
}

/// <summary>The button of one shop, which slides in from the right.</summary>
public class ItemShopMenuItem : SceneComponent
{
    [SceneField] Shop m_Shop;
    /// <summary>From where it hides to where it stands; the fade goes with it.</summary>
    [SceneField] PositionTween m_TweenPosition = null!;
    [SceneField] AlphaTween m_TweenAlpha = null!;
    [SceneField] UIButtonEvent m_ButtonEvent = null!;
    [SceneField] SceneNode m_OnSaleMark = null!;

    public Action<Shop>? NotifyClick { get; set; }

    /// <summary>The members' shop is not for those of the lowest status.</summary>
    public bool IsInvalid() => m_Shop == Shop.PurchaseSpecial
        && MngUserData.GetQ3idStatusData.q3id_status <= Q3idStatusMstTable.Instance.Min(static row => row.Status);

    public void Show(Action onComplete)
    {
        Node.SetActive(!IsInvalid());
        m_OnSaleMark.SetActive(ShopDataDictionary.Get(m_Shop) is { } shop && Util.IsOnSale(shop.ShopId, shop.ConsumptionType));
        Slide(forward: true, onComplete);
    }

    public void Hide(Action onComplete) => Slide(forward: false, () =>
    {
        Node.SetActive(false);
        onComplete();
    });

    protected override void OnWake() => m_ButtonEvent.OnClick(() => NotifyClick.Call(m_Shop));

    void Slide(bool forward, Action onComplete)
    {
        if (!IsRunning)
        {
            onComplete();
            return;
        }

        m_TweenPosition.Finished.Set(onComplete);
        foreach (var tween in (WidgetTween[])[m_TweenPosition, m_TweenAlpha]) tween.Restart(forward);
    }
}
