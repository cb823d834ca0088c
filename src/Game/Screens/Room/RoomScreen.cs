namespace Velda;

/// <summary>A screen that the room hosts. The room blocks all input while it comes and goes.</summary>
public abstract class RoomScreen : SceneComponent
{
    [SceneField] MenuTweenManager m_MenuTween = null!;

    protected SlayerRoomUIRoot Room { get; private set; } = null!;

    protected static uint CharaId => SlayerRoomDataManager.CurrentCharaID;

    public void Show(SlayerRoomUIRoot room, Action onComp)
    {
        Room = room;
        Node.SetActive(true);
        m_MenuTween.WaitToShow();
        new SingleTask { Fill, m_MenuTween.Show, OnShown }.Play(onComp);
    }

    public void Hide(Action onComp) => new SingleTask { Leave, m_MenuTween.Hide, () => Node.SetActive(false) }.Play(onComp);

    /// <summary>Before each showing, for the room's present slayer.</summary>
    protected abstract void Fill(Action ended);

    protected virtual void OnShown(Action ended) => ended();

    /// <summary>Before each hiding.</summary>
    protected virtual void Leave(Action ended) => ended();
}
