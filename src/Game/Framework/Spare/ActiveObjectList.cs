namespace Velda;

/// <summary>Switches nodes on when its screen starts: people leave them off to see what lies behind them.</summary>
public class ActiveObjectList : SceneComponent
{
    [SceneField] SceneNode[] m_List = [];

    protected override void OnWake() => Active();

    public void Active()
    {
        foreach (var node in m_List)
            if (node != null) node.SetActive(true);
    }
}
