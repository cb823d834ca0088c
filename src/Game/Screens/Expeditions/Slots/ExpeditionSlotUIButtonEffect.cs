namespace Velda;

/// <summary>Lets an effect in a list play only while its place is within the list's view.</summary>
public class ExpeditionSlotUIButtonEffect : SceneComponent
{
    [SceneField] SceneNode mTarget = null!;

    Panel mArea = null!;

    protected override void OnStart() => mArea = Node.GetComponentInParent<Panel>()!;

    protected override void OnUpdate() => mTarget.SetActive(mArea.Shows(new Vector2(Transform.Position.X, Transform.Position.Y)));
}
