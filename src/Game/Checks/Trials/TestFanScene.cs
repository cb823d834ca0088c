namespace TestFanScene;

/// <summary>Waits for the client's start-up, and lets its item send itself a drag.</summary>
public class Root : DeskScene
{
    [SceneField] Item m_item = null!;

    protected override void Show(Action onCompleted)
    {
        PointerListener.Of(m_item.Node).Dragged = static way => Log.Info($"OnDrag {way}");
        Buttons.Add(nameof(Item.Hoge), m_item.Hoge);
        Global.InitializeStream.Take(1).Subscribe(_ => onCompleted()).AddTo(this);
    }
}

/// <summary>Tries the message of a drag without a finger.</summary>
public class Item : SceneComponent
{
    public void Hoge()
    {
        Log.Info(Name);
        foreach (var handler in Node.GetComponents<IDragHandler>()) handler.OnDrag(Vector2.Zero);
    }
}
