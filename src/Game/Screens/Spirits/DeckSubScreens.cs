namespace Velda;

/// <summary>A spirit screen as a sub-screen of the deck, for hosts that count their sub-screens.</summary>
public abstract class CharaDeckSpiritScene : LocalSceneBase
{
    bool m_isOpen;

    /// <summary>The player leaves the screen.</summary>
    public Action? OnFinished { get; set; }

    /// <summary>Does nothing while the screen is open.</summary>
    public void LoadScene(Action? onCompleted)
    {
        if (m_isOpen) return;
        m_isOpen = true;
        SceneLoader.AddDeepScene();
        Open(onCompleted);
    }

    public void DestroyScene()
    {
        m_isOpen = false;
        SceneLoader.SubDeepScene();
        Close();
    }

    protected abstract void Open(Action? onCompleted);

    protected abstract void Close();
}

public class CharaDeckSpiritMenuScene : CharaDeckSpiritScene
{
    protected override void Open(Action? onCompleted) => SpiritMenuUI.CreateSceneAdditive(menu =>
    {
        menu.SetUI(SpiritMenuType.TOP, SpiritMenuType.TOP);
        onCompleted.Call();
    }, OnFinished);

    protected override void Close() => SpiritMenuUI.DestroyScene(null);
}

public class CharaDeckSpiritSupportScene : CharaDeckSpiritScene
{
    protected override void Open(Action? onCompleted) => SpiritSupportUIRoot.CreateSceneAdditive(_ => onCompleted.Call(), OnFinished);

    protected override void Close() => SpiritSupportUIRoot.DestroyScene(null);
}
