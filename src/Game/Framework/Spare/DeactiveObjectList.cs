namespace Velda;

/// <summary>Switches nodes off when its screen starts: people leave them on to see them while they lay out the scene.</summary>
public class DeactiveObjectList : SceneComponent
{
    [SceneField] SceneNode[] m_List = [];

    protected override void OnWake() => Deactive();

    public void Deactive()
    {
        foreach (var node in m_List)
            if (node != null) node.SetActive(false);
    }
}
